import { Module } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';
import { HangupThreeController } from './HangupThreeController';
import { HangupThreeModel } from './HangupThreeModel';
import { HangupThreeView } from './HangupThreeView';

/** The home screen and the idle floors. */
export default class HangupThreeModule extends Module<
  'HangupThree',
  HangupThreeModel,
  HangupThreeView,
  HangupThreeController
> {
  constructor() {
    super('HangupThree');
  }

  override get scenes() {
    return ['HangupThreeModule'];
  }
  override get hasAtlas() {
    return true;
  }

  override open(): void {
    ModuleManager.openByView(this.view!, undefined, true, false, false);
  }

  protected override make() {
    return {
      model: new HangupThreeModel(),
      view: HangupThreeView.create<HangupThreeView>(),
      controller: new HangupThreeController(),
    };
  }
}
