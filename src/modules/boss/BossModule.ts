import { Module } from '#framework/Module';
import { BossController } from './BossController';
import { BossModel } from './BossModel';
import { BossView } from './BossView';

export default class BossModule extends Module<'Boss', BossModel, BossView, BossController> {
  constructor() {
    super('Boss');
  }

  protected override make() {
    return {
      model: new BossModel(),
      view: BossView.create<BossView>(),
      controller: new BossController(),
    };
  }
}
