/*
 * Draws the window of the event: a row of days, five tabs, the page of the open tab and the time
 * that is left. Each reply leads to commitData, which names the tabs, keeps or replaces the page
 * and starts the countdown. Choosing a day only sends a request; the page changes when the reply
 * is there. The pages read the day from the model themselves, so the view creates, redraws and
 * destroys them but hands them no data.
 */
import { Countdown } from '#controls/Countdown';
import { sayEventEnded } from '#controls/eventEnd';
import { softText, tabs } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { lightTabs } from '#controls/tabs';
import { modulePage, pageLayout } from '#controls/window';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type { AccSevenCarnivalValue } from '#data/messages/modules/sevenDayCarnival';
import { Slot } from '#data/Slot';
import { box, list } from '#engine/layout';
import { type View, viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { achievementsOf } from './day';
import { CheckInRender, HalfPriceRender, TopUpWelfare } from './gifts';
import { AchievementRender, AchievementRender1 } from './sets';
import { SetKind, type SevenDayModel } from './SevenDayModel';
import { SevenDayRender } from './SevenDayRender';

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/**
 * Places in the row of tabs, counted from 0. The pages, the names and the list of waiting claims
 * all follow this same order and have to be changed together.
 */
const RECHARGE = 1;
const HALF_PRICE = 4;
const TAB_WIDTH = 112;

const pages = [CheckInRender, TopUpWelfare, AchievementRender, AchievementRender1, HalfPriceRender] as const;

const isClaimable = (entry?: AccSevenCarnivalValue): boolean => entry?.state === ClaimState.claimable;

/** Seven days of gifts, rewards, exchanges and offers. */
export class SevenDayView extends modulePage(
  viewOf(
    pageLayout(
      'SevenDayModule',
      { title: '七日狂欢' },
      list('dayList', {
        left: 16,
        right: 16,
        top: 70,
        height: 54,
        itemRender: SevenDayRender,
        repeatY: 1,
        gapX: 6,
        vertical: false,
      }),
      tabs('Tabs', ['', '', '', '', ''], { x: 18, top: 132, width: TAB_WIDTH, pitch: TAB_WIDTH + 6 }),
      box('rend', { x: 18, y: 196, width: 584, height: 396 }),
      softText('time', { centerX: 0, bottom: 14 }),
    ),
  ),
) {
  declare model: SevenDayModel;
  #page: View | undefined;
  /**
   * True until the first reply after an opening is drawn, so that later replies neither scroll the
   * days nor repeat the animation.
   */
  #isFresh = true;
  /** The day that the open tab is about. */
  #day = 0;
  #time = new Countdown(
    this,
    (seconds) => (this.time.text = text('sevenDayCa_sysj', StringHelper.formatTime2(seconds))),
    () => this.#end(),
  );

  override initEvent(): void {
    this.dayList.selectHandler = (index) => this.onSelectTab(index);
    this.Tabs.selectHandler = (index) => this.onCommanderTab(index);
  }

  override commitData(): void {
    const { sevenCarni, sDay } = this.model;
    if (!sevenCarni) return;
    this.dayList.visible = this.Tabs.visible = true;
    this.#nameTabs();
    // A reply for the same day, such as after an exchange, leaves the player on the open tab.
    // Another day, or a page that is gone, starts at the first tab.
    if (this.#page && this.#day === sDay) this.redraw();
    else this.onCommanderTab(0);
    this.#day = sDay;
    if (this.#isFresh) {
      // With day 5 the list scrolls to index 4; the lower bound covers a day of 0.
      this.dayList.scrollToIndex(Math.max(0, sevenCarni.day - 1));
      ControlsHelper.startListAnimation(this.dayList, 0);
    }
    this.#isFresh = false;
    // Each reply starts the countdown anew from the time it brings.
    if (sevenCarni.remainTime > 0) this.#time.start(sevenCarni.remainTime);
    else this.#end();
  }

  protected redraw(): void {
    this.#page?.invalidNow();
    this.fiveRad();
  }

  /** Reward sets are named after what they ask for. Without payments there is no top-up tab. */
  #nameTabs(): void {
    const { type1, type2 } = this.model.sevenCarni!;
    const nameOf = (set: 1 | 2, kind: number): string => {
      // The first achievement of the group lends its name to the tab. Exchanges, and a group
      // without achievements, get the common caption.
      const [first] = kind === SetKind.achievements ? achievementsOf(set).values() : [];
      return first ? StringHelper.unicodeDecode(first.achievement_name) : text('sevenDayCa_dhjl');
    };
    const names = [
      ...[text('sevenDayCa_mrqd'), text('sevenDayCa_czfl'), nameOf(1, type1), nameOf(2, type2)],
      text('sevenDayCa_bjqg'),
    ];
    // Counts the visible tabs so far, so a hidden one leaves no gap: without payments the tab at
    // index 2 stands at 1 * 118 = 118 instead of 236.
    let place = 0;
    this.Tabs.items.forEach((tab, index) => {
      tab.label = names[index]!;
      tab.visible = index !== RECHARGE || GameConfig.isPay;
      tab.x = place * (TAB_WIDTH + 6);
      place += Number(tab.visible);
    });
  }

  onCommanderTab(index: number): void {
    this.Tabs.show(index);
    const { isType4Arr, sDay } = this.model;
    // Marked before fiveRad runs below, so the light of the offer goes out as soon as it is
    // opened. The check keeps a sDay of 0 from writing to index -1.
    if (index === HALF_PRICE && DAYS.includes(sDay)) isType4Arr[sDay - 1] = true;
    this.#page?.destroy();
    this.#page = this.rend.addChild(pages[index]!.create());
    this.#page.invalidNow();
    this.fiveRad();
  }

  protected onSelectTab(index: number): void {
    const { sevenCarni } = this.model;
    if (index < 0 || !sevenCarni) return;
    // The index is one less than the day: when sevenCarni.day is 3, indexes 0 to 2 can be opened
    // and index 3 is refused.
    if (sevenCarni.day <= index) {
      LabelAlert.Show(text('sevenDayCa_nokf'));
      this.dayList.selectedIndex = -1;
      return;
    }
    // Has to be set before the reply comes, because the model drops replies for a day other than
    // sDay.
    this.model.sDay = index + 1;
    this.model.doAccSevenCarnival(index + 1);
  }

  /** Lights what can be claimed: the tabs, the day and its entries elsewhere. */
  protected fiveRad(): void {
    const { sevenCarni, sDay, isType4Arr } = this.model;
    if (!sevenCarni) return;
    const { loginValue, chargeValue, type1, achi1Values, type2, achi2Values, buyValue } = sevenCarni;
    // Exchanges have a price, which could be paid at most times.
    const waits = (kind: number, entries: readonly AccSevenCarnivalValue[]): boolean =>
      kind === SetKind.achievements && entries.some(isClaimable);
    const waiting = [
      ...[isClaimable(loginValue), isClaimable(chargeValue)],
      ...[waits(type1, achi1Values), waits(type2, achi2Values)],
      isClaimable(buyValue) && !isType4Arr[sDay - 1],
    ];
    lightTabs(this.Tabs, waiting);
    // A sDay of 0 finds no slot, and then no mark is changed.
    const slot = Slot.sevenDays[sDay - 1];
    if (slot !== undefined) GlobalModel.instance.redChange(slot, Number(waiting.includes(true)));
    // Filled after the mark has been set, since the day buttons read the shown day and their marks
    // when they are drawn.
    this.dayList.array = [...DAYS];
  }

  rewReturn(rewards: readonly ResourceValue[]): void {
    // The model has already marked the claim in the day it holds, so drawing again is enough and
    // no request is needed.
    this.redraw();
    RewardPopup.Show(rewards, text('sevenDayCa_qtkh'), text('sevenDayCa_jl'));
  }

  /** The server doesn't tell of the day: the event is over. */
  closeButton(): void {
    this.#end();
  }

  #end(): void {
    this.#time.stop();
    this.time.text = text('sevenDayCa_hdjs');
    this.dayList.visible = this.Tabs.visible = false;
    this.#page?.destroy();
    this.#page = undefined;
    sayEventEnded(Slot.sevenDays);
  }

  /**
   * Drops the page and stops the countdown, and makes the next opening count as fresh.
   */
  clear(): void {
    this.#page?.destroy();
    this.#page = undefined;
    this.#isFresh = true;
    this.#time.stop();
    this.dayList.selectedIndex = -1;
  }
}
