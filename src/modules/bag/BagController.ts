/*
 * Keeps the bag's view in step with what the player owns. Being added to the screen opens the tab
 * that the return path names; changes from elsewhere redraw it through drawSoon, and the answers
 * to using items and buying room redraw it at once and tell the player.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { timer } from '#engine/Timer';
import { Controller } from '#framework/Controller';
import type { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { BagUsePopup } from './BagUsePopup';
import type { BagView } from './BagView';

/** What the player owns may have changed. */
const changes = [
  ...(['getDirectSuccess', 'HeroUpLevel', 'ForMationEvent', 'pushEquipUpData', 'StoneBuyCard'] as const),
  ...(['getTeamInfoSuccess', 'resolveEvent'] as const),
];

export class BagController extends Controller<Model, BagView> {
  override initialize(): void {
    const { view } = this;
    const game = GlobalModel.instance;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', returnPath, returnPath.leave);
    for (const change of changes) view.hear(game, change, this.drawSoon, this);
    // Items are used and room is bought from other screens, too; nobody else tells what has come of it.
    game.addEventListener('getUseDirectSuccess', this, this.onUsed);
    game.addEventListener('BuyBagNumSuccessEvent', this, this.onRoomBought);
  }

  protected onViewStart(): void {
    this.view.openTab(returnPath.arrive('Bag').tab);
  }

  override refresh(): void {
    // Comes first, since it may switch the tab that is then drawn.
    this.view.openPopup();
    this.view.invalidNow();
  }

  protected onUsed(values: ResourceValue[]): void {
    // The popup that asked for the count stays open after most confirmations; this closes it once
    // the items are granted.
    BagUsePopup.Hide();
    this.draw();
    RewardPopup.Show(values, text('bag_get'), text('bag_getlist'));
  }

  protected onRoomBought(): void {
    this.draw();
    speaker.toast(text('bag_expansionsuccess'));
  }

  protected drawSoon(): void {
    // Leaves the drawing to a timer without delay instead of doing it inside the event that told
    // of the change.
    timer.once(0, this, this.draw);
  }
  protected draw(): void {
    // Off the stage there is nothing to redraw; onViewStart opens a tab, which reads the goods
    // anew.
    if (this.view.stage) this.view.invalidNow();
  }
}
