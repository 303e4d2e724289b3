/*
 * Joins the model, view and controller of the home screen into the module HangupThree, names its
 * scene and atlas, and has ModuleManager open it by its view.
 */
import { moduleOf } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';
import { HangupThreeController } from './HangupThreeController';
import { HangupThreeModel } from './HangupThreeModel';
import { HangupThreeView } from './HangupThreeView';

/** The home screen and the idle floors. */
export default moduleOf('HangupThree', HangupThreeModel, HangupThreeView, HangupThreeController, {
  scenes: ['HangupThreeModule'],
  hasAtlas: true,
  open: (view) => ModuleManager.openByView(view, undefined, true, false, false),
});
