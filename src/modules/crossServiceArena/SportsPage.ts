/*
 * Shows the player's standing, the day's boxes and the list of opponents, all from one reply.
 * commitData spreads that reply over the parts, while taps leave the page as events for its owner
 * to act on. The boxes getter joins the two directions: it gives the order in which chests are
 * drawn and in which a tapped chest is looked up.
 */
import { HItemListRender4 } from '#controls/items/strips';
import { colors, ground, heading, pictureButton, plainButton, softText } from '#controls/kit';
import { hearCells } from '#controls/lists';
import { MilestoneBar } from '#controls/rewards/MilestoneBar';
import { boxSteps } from '#data/arena';
import { ClaimState } from '#data/ClaimState';
import type { CrossArenaInfoResponse, DailyBox } from '#data/messages/modules/crossServiceArena';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { OpponentRender } from './OpponentRender';
import { placeText, seasonReward } from './seasonReward';

/**
 * The last step stands for the whole bar and is the second number in the box heading. The list of
 * steps must not be empty.
 */
const FULL = boxSteps.at(-1)!;

/** Opponents of other servers, and what fighting them brings. It fires "challenge", "look" with a box, "buy" and "refresh". */
export class SportsPage extends viewOf(
  box(
    'CrossServiceArenaSportsView',
    { width: 584, height: 538 },
    box(
      '',
      { left: 0, right: 0, top: 0, height: 100 },
      ground('row'),
      heading('MyRank', { left: 18, top: 16 }),
      softText('MyAccumulate', { top: 19 }),
      hbox(
        'Add',
        { right: 12, top: 4, height: 52, gap: 8, align: 'middle', tappable: true },
        heading('GoodsNum', { fontSize: 22 }),
        pictureButton('', 'btn_plus', { width: 46, height: 46, tappable: false }),
      ),
      softText('RewardName', { left: 18, top: 62 }),
      view('RewardList', HItemListRender4, { left: 158, top: 54 }),
    ),
    heading('DayTreasure', { left: 4, top: 110, fontSize: 22 }),
    softText('EndTime', { right: 4, top: 112 }),
    view('Boxes', MilestoneBar, { left: 0, top: 138 }),
    list('FightList', {
      left: 0,
      right: 0,
      top: 222,
      height: 244,
      gapY: 5,
      itemRender: OpponentRender,
      repeatX: 1,
    }),
    plainButton('Refresh', caption('crossservicearena_refresh'), {
      left: 0,
      bottom: 0,
      width: 110,
      labelSize: 20,
    }),
  ),
) {
  declare Data: CrossArenaInfoResponse | undefined;

  override initUI(): void {
    this.EndTime.text = `${text('crossservicearena_endtime')}${text('crossservicearena_sunday')} 22:00`;
  }

  override initEvent(): void {
    // The rows fire their own event, and the page fires it again under the same name with the same
    // record.
    hearCells(this.FightList, 'challenge', this, (opponent) => this.dispatchEvent('challenge', [opponent]));
    // The bar reports a position, not a box id. It can be looked up in boxes because the chests
    // were made from the same sorted list; a position without a box is ignored.
    this.Boxes.addEventListener('look', this, (place) => {
      const box = this.boxes[place];
      if (box) this.dispatchEvent('look', [box]);
    });
    this.Add.addEventListener('click', this, () => this.dispatchEvent('buy'));
    this.Refresh.addEventListener('click', this, () => this.dispatchEvent('refresh'));
  }

  override commitData(): void {
    const { Data } = this;
    // Until the first reply the page stays as it was laid out.
    if (!Data) return;
    const { mineInfo, fightNumFree, boxPro, fightList } = Data;
    this.MyRank.text = text('crossservicearena_myrank') + placeText(mineInfo?.rank ?? 0);
    this.MyAccumulate.text = text('crossservicearena_accumulate') + (mineInfo?.points ?? 0);
    // Follows the rank text, so it has to come after that text is set: with the rank at 18 and 120
    // wide, the points start at 18 + 120 + 20 = 158.
    this.MyAccumulate.left = this.MyRank.left! + this.MyRank.textWidth + 20;
    this.GoodsNum.text = text('crossservicearena_surplusnumber') + fightNumFree;
    // The colour turns to "bad" only when no fights are left.
    this.GoodsNum.color = colors.paper[fightNumFree ? 'good' : 'bad'];
    this.RewardName.text = text(
      mineInfo?.rank ? 'crossservicearena_currentrankreward' : 'crossservicearena_unranked',
    );
    this.RewardList.setData(undefined, seasonReward(mineInfo?.rank ?? 0), 416, 36);
    this.DayTreasure.text = `${text('crossservicearena_daytreasure')} ${boxPro}/${FULL}`;
    // A chest shows the state from the server only once its step is reached. With a step of 5 and
    // a progress of 4 it is drawn as ClaimState.open whatever boxState says; at 5 its boxState
    // counts.
    this.Boxes.Data = {
      done: boxPro,
      chests: this.boxes.map(({ boxState }, index) => ({
        at: boxSteps[index]!,
        state: boxPro >= boxSteps[index]! ? boxState : ClaimState.open,
      })),
      captions: [
        text('crossservicearena_notachieved'),
        text('crossservicearena_receive'),
        text('crossservicearena_received'),
      ],
    };
    this.FightList.array = fightList;
  }

  /**
   * Sorted by id so that each box meets its own step by index, and cut to the number of steps so
   * that no index runs past them. toSorted makes a new array, so the reply keeps its order. Before
   * the first reply the result is empty.
   */
  get boxes(): DailyBox[] {
    return (this.Data?.dailyBox ?? [])
      .toSorted((one, other) => one.boxId - other.boxId)
      .slice(0, boxSteps.length);
  }
}
