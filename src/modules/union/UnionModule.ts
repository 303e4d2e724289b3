import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { UnionController } from './UnionController';
import { UnionView } from './UnionView';

/** The list of guilds, for players without one. */
export default class UnionModule extends Module<'Union', Model, UnionView, UnionController> {
  constructor() {
    super('Union');
  }

  protected override make() {
    return {
      model: new Model(),
      view: UnionView.create<UnionView>(),
      controller: new UnionController(),
    };
  }
}
