import { Module } from '#framework/Module';
import { HeroBreakController } from './HeroBreakController';
import { HeroBreakModel } from './HeroBreakModel';
import { HeroBreakView } from './HeroBreakView';

/** What golden heroes can become: red ones, others, or materials. */
export default class HeroBreakModule extends Module<
  'HeroBreak',
  HeroBreakModel,
  HeroBreakView,
  HeroBreakController
> {
  constructor() {
    super('HeroBreak');
  }

  protected override make() {
    return {
      model: new HeroBreakModel(),
      view: HeroBreakView.create<HeroBreakView>(),
      controller: new HeroBreakController(),
    };
  }
}
