/*
 * Ties the model's answers to the three pages of the view. Being shown turns the view to the tab
 * kept in the return path, and a refresh asks for the breakthrough and replacement records, whose
 * answers redraw their pages. Finished actions redraw the page concerned first and then show what
 * was gained.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import { HeroBreakSuccessPopup } from './HeroBreakSuccessPopup';
import type { HeroBreakModel } from './HeroBreakModel';
import type { HeroBreakView } from './HeroBreakView';

export class HeroBreakController extends Controller<HeroBreakModel, HeroBreakView> {
  override initialize(): void {
    const { model, view } = this;
    const { Breakthrough, Replacement, Exchange } = view;
    view.addEventListener('added', this, () => view.turnTo(returnPath.arrive('HeroBreak').tab));
    view.addEventListener('removed', returnPath, returnPath.leave);
    // The second event also comes after a cost was handed in, so this covers the ticks on the
    // costs too.
    for (const event of ['HeroLimitUpInfoEvent', 'HeroLimitUpSelectEvent'] as const)
      model.addEventListener(event, Breakthrough, Breakthrough.invalidNow);
    model.addEventListener('HeroLimitUpGetEvent', this, this.onBreakthroughOver);
    model.addEventListener('HeroExchangeInfoEvent', Replacement, Replacement.invalidNow);
    model.addEventListener('HeroExchangeBuyEvent', this, (values) => {
      Replacement.forget();
      Replacement.invalidNow();
      RewardPopup.Show(values, text('置换'), text('获得以下物品'));
    });
    model.addEventListener('HeroConvertEvent', this, (values) => {
      Exchange.invalidNow();
      RewardPopup.Show(values, text('兑换'), text('获得以下物品'));
    });
  }

  override refresh(): void {
    // Those who were chosen there may have gone with an answer that was lost.
    this.view.Exchange.invalidNow();
    this.model.doHeroLimitUpInfo();
    this.model.doHeroExchangeInfo();
  }

  protected onBreakthroughOver(values: ResourceValue[], isRaised: boolean): void {
    this.view.Breakthrough.invalidNow();
    // A raised hero is expected as the first value. With an empty list, or after a reset, the
    // plain list of gains is shown instead.
    const [hero] = values;
    if (isRaised && hero) HeroBreakSuccessPopup.Show(hero);
    else RewardPopup.Show(values, text('formation_newtpcz'), text('获得以下物品'));
  }
}
