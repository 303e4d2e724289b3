/*
 * Shows what the guild has donated today, a chest for each goal of the day and the gears to donate
 * by. commitData() draws everything from this.Data, the answer to familyConstructReq. build() and
 * BtnRew() send their requests through act() and describe in `change` how the reply alters what is
 * shown. Chest states are read with #stateOf() and raised with #settle(), both working on
 * familyDayDonate.
 */
import { askingPage } from '#controls/askingPage';
import { backButton, heading, jadeBar, numberText, paperText, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { pulse } from '#controls/pulse';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { unionJoin } from '#data/addresses/unionJoin';
import { ClaimState } from '#data/ClaimState';
import { MOST_DONATIONS } from '#data/guild';
import { button, box, caption, dialog, each, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { type UnionJoinModel, unionLevelNum } from '../../UnionJoinModel';
import { type Construction, UnionContributionRender } from './UnionContributionRender';

/**
 * The width of the progress bar, and the scale by which the chests are placed along it.
 */
const BAR = 500;
const rewards = ['union_scrgxjl', 'union_scrgxnhdyxjl'] as const;

/** Members build the guild up, and all of them are rewarded for what comes together on a day. */
export default class UnionContributionPopup extends askingPage(
  unionJoin.familyConstructReq,
  viewOf(
    dialog(
      'UnionContributionPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      heading('Level', { left: 4, top: 4 }),
      softText('UnionNum', { left: 190, top: 8 }),
      backButton({ right: 0, top: 0 }),
      paperText('DayText', { text: caption('union_sjrtj'), left: 4, top: 46 }),
      numberText('DayNum', { left: 110, top: 46 }),
      softText('LabText', { text: caption('union_smtgxycldsx'), left: 190, top: 50 }),
      box(
        '',
        { left: 24, top: 112, width: BAR, height: 24 },
        jadeBar('ProgBar', { left: 0, right: 0, height: 24 }),
        each([1, 2, 3], (goal) =>
          button(
            `Buy${goal}`,
            {
              skin: 'images/HangupThree/chest.png',
              width: 62,
              height: 58,
              anchorX: 0.5,
              anchorY: 0.5,
              centerY: 0,
            },
            numberText(`BuyNum${goal}`, { fontSize: 20, centerX: 0, bottom: -26 }),
          ),
        ),
      ),
      list('ConList', {
        left: 2,
        right: 2,
        top: 184,
        bottom: 44,
        itemRender: UnionContributionRender,
        repeatX: 1,
        gapY: 8,
      }),
      paperText('MainNum', { left: 4, bottom: 8 }),
      paperText('MainJsNum', { right: 4, bottom: 8 }),
    ),
  ),
) {
  declare model: UnionJoinModel;
  /**
   * Chests, counts and goalRows() share one index, so Buy1 and BuyNum1 belong to the first goal.
   */
  #chests = [this.Buy1, this.Buy2, this.Buy3];
  #counts = [this.BuyNum1, this.BuyNum2, this.BuyNum3];

  override initEvent(): void {
    hearCells(this.ConList, 'build', this, this.build);
    for (const [index, chest] of this.#chests.entries())
      chest.addEventListener('click', this, this.BtnRew, [index]);
  }

  override commitData(): void {
    const { todayDonateNum, remainDonateNum } = this.Data;
    const { level = 0 } = this.model.familyMainInfo?.family ?? {};
    // Stops at the highest level: if that is 10, a guild of level 10 reads row 10, as there is no
    // row 11.
    const next = DataManager.getJsonItem('JsonGuildLevelup', Math.min(level + 1, unionLevelNum()));
    this.Level.text = text('union_sghdj', level);
    this.UnionNum.text = text('union_sxydjsx', next?.num);
    this.DayNum.text = String(todayDonateNum);
    this.MainNum.text = text('union_wdgxz', DataManager.userValue.donate_num);
    this.MainJsNum.text = text('union_jscs', remainDonateNum, MOST_DONATIONS);

    const goals = goalRows();
    // The last goal stands for the full bar, so the table needs at least one row and its largest
    // goal at the end.
    const full = goals.at(-1)!.donate_today;
    this.ProgBar.value = todayDonateNum / full;
    for (const [index, { id, donate_today }] of goals.entries()) {
      const state = this.#stateOf(id);
      this.#counts[index]!.text = String(donate_today);
      // With goals of 20, 50 and 100 the chests stand at 100, 250 and 500; their anchor centres
      // them on these points.
      this.#chests[index]!.x = (BAR * donate_today) / full;
      // A claimed chest is faded, one that can be claimed pulses, and an open one does neither.
      this.#chests[index]!.alpha = state === ClaimState.claimed ? 0.55 : 1;
      pulse(this.#chests[index]!, state === ClaimState.claimable);
    }
    const gears = Object.values(DataManager.getJson('JsonFamilyDonate'));
    showRows(
      this.ConList,
      gears.map((row) => ({ row, isLeft: remainDonateNum > 0 })),
    );
  }

  protected build({ row }: Construction): void {
    this.act(
      unionJoin.familyConstructBuyReq,
      { gearId: row.id },
      {
        rewards,
        change: (shown, reply) => {
          // The donation also raises the guild's level and experience, which the hall and the head
          // take from the model.
          this.model.grow(reply);
          shown.remainDonateNum -= 1;
          shown.todayDonateNum = reply.todayDonateNum;
          // One donation can reach several goals at once, so all are checked; #settle() keeps
          // those already claimed as they are.
          for (const { id, donate_today } of goalRows())
            if (reply.todayDonateNum >= donate_today) this.#settle(id, ClaimState.claimable);
        },
      },
    );
  }

  /**
   * Opens for every state of the chest, as the popup also tells what is inside. If the entry's
   * state is 0, the count is compared instead: 60 donated for a goal of 50 gives 1.
   */
  protected BtnRew(index: number): void {
    const { id, donate_today, family_rew } = goalRows()[index]!;
    const request = { gearId: id };
    RewardDisplayPopup.Show({
      title: text('union_scrgxjl'),
      rewards: family_rew,
      // The count decides, also where the entry doesn't know of it yet.
      state: this.#stateOf(id) || Number(this.Data.todayDonateNum >= donate_today),
      captions: [text('puList_wdc'), text('puList_lq'), text('puList_ylq')],
      // Sends the claim only if the popup was closed by claiming; any other way of closing it
      // changes nothing.
      closed: (claims) =>
        claims &&
        this.act(unionJoin.familyConstructRewReq, request, {
          rewards,
          change: () => this.#settle(id, ClaimState.claimed),
        }),
    });
  }

  /** One of `ClaimState`. */
  #stateOf = (goal: number): number => this.#goal(goal)?.isGet ?? ClaimState.open;
  /**
   * A state only ever rises, which relies on the values of ClaimState growing from open to
   * claimed. A goal without an entry is passed over.
   */
  #settle(goal: number, state: number): void {
    const shown = this.#goal(goal);
    if (shown) shown.isGet = Math.max(shown.isGet, state);
  }
  /**
   * Reads this.Data at each call, so it finds the entries of the latest answer. Without an entry
   * #stateOf() falls back to open.
   */
  #goal = (id: number) => this.Data.familyDayDonate.find(({ gearId }) => gearId === id);
}

/**
 * Cut to three, as the layout has three chests and commitData() would find none for a fourth row.
 */
const goalRows = () => Object.values(DataManager.getJson('JsonFamilyDonateRew')).slice(0, 3);
