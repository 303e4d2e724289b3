import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { PlayView } from './PlayView';

export default class PlayModule extends Module<'Play', Model, PlayView, HallController> {
  constructor() {
    super('Play');
  }

  protected override make() {
    return { model: new Model(), view: PlayView.create<PlayView>(), controller: new HallController() };
  }
}
