/*
 * Draws one row of the ladder and reports taps on its buttons. `ArenaView` builds an `Entry` per
 * player and hears the two events, while the row itself decides which button fits the player
 * shown. Rows get new data again and again, so `commitData` sets each text, colour and visibility
 * anew.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { fit } from '#controls/items/itemCell';
import { GoodsItemRender5 } from '#controls/items/lines';
import { ground, heading, mainButton, plainButton, softText } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { placeColor } from '#controls/rankCell';
import { ArenaEntry, BEST_PLACES, FIRST_BARRED } from '#data/arena';
import type { ArenaValue } from '#data/messages/modules/arena';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

/** Somebody on the ladder, as the player can meet them. */
export interface Entry {
  value: ArenaValue;
  /**
   * The same in all rows of a list; it is needed to tell whether the best places are barred.
   */
  ownRank: number;
  /** Whether a fight could be paid for. */
  hasTries: boolean;
}

/** The list shows half a row more than fit, so that players see that there are others. */
const HEIGHT = 74;
/**
 * Column of rank and score; name and heroes begin where it ends.
 */
const PLACE = 92;
const HEROES = 6;
/**
 * Six times 60 make 360, so the heroes reach from 92 to 452 and stay clear of the button, which
 * begins at 584 - 12 - 112 = 460.
 */
const HERO = 60;

/** Six of them have to fit into a row. */
class HeroName extends GoodsItemRender5 {
  override initUI(): void {
    this.width = HERO;
  }
}

/** An entry of the ladder. It fires "challenge" and "sweep" with its record; a tap on the name shows the line-up. */
export class ArenaListItemRender extends viewOf(
  box(
    'ArenaListItemRender',
    { width: 584, height: HEIGHT },
    ground('row'),
    heading('Rank', { left: 0, width: PLACE, top: 9, align: 'center' }),
    softText('Score', { left: 0, width: PLACE, top: 42, align: 'center', fontSize: 18 }),
    heading('Name', { left: PLACE, top: 0, height: 38, valign: 'middle', underline: true, tappable: true }),
    softText('Effectiveness', { right: 140, top: 9 }),
    list('ArenaListline', {
      left: PLACE,
      top: 34,
      width: HEROES * HERO,
      height: 40,
      itemRender: HeroName,
      repeatY: 1,
      vertical: false,
    }),
    mainButton('ChallengeButton', caption('arena_challenge'), { right: 12, centerY: 0, width: 112 }),
    plainButton('AllChallengeButton', caption('arena_allchallenge'), { right: 12, centerY: 0, width: 112 }),
  ),
) {
  /**
   * `declare` gives the inherited field a type without creating one that would hide its value.
   */
  declare Data: Entry;

  override initEvent(): void {
    // `Data` is read at the tap, not when the listener is added, so a reused row sends the record
    // it shows now.
    this.ChallengeButton.addEventListener('click', this, () => this.dispatchEvent('challenge', [this.Data]));
    this.AllChallengeButton.addEventListener('click', this, () => this.dispatchEvent('sweep', [this.Data]));
    this.Name.addEventListener('click', this, this.showLineUp);
  }

  override commitData(): void {
    const { value, ownRank, hasTries } = this.Data;
    const { nickname = '', rank, points, battleNum = 0, state, heros } = value;
    this.Rank.text = String(rank);
    this.Rank.color = this.Name.color = placeColor(rank);
    this.Score.text = `${points}分`;
    this.Effectiveness.text = text('arena_combateffectiveness') + StringHelper.formatNumber(battleNum);
    this.Name.text = nickname;
    // The name gets what the strength leaves over: with a text 120 wide that is 584 - 92 - 150 -
    // 120 = 222. As the strength ends 140 from the right edge, a gap of 10 remains between them.
    fit(this.Name, this.width - PLACE - 150 - this.Effectiveness.textWidth, [24, 18]);
    // The heroes are turned into resources, since that is what the inherited cell draws; their
    // quality goes into `tid`.
    this.ArenaListline.array = heros.map(
      ({ heroId: id, heroQuality: tid, heroName }) =>
        new ResourceValue({ bid: ResourceType.HeroBid, id, tid, heroName, num: 0 }),
    );
    // From `FIRST_BARRED` on down, players cannot challenge the places up to `BEST_PLACES`. Such a
    // row shows neither button.
    const isBarred = rank <= BEST_PLACES && ownRank >= FIRST_BARRED;
    this.ChallengeButton.visible = state === ArenaEntry.ahead && !isBarred;
    // Both buttons lie on the same spot. As they need different states, at most one is visible.
    this.AllChallengeButton.visible = state === ArenaEntry.behind;
    // Called with false as well, so that a reused row does not keep the pulse of its former entry.
    pulse(this.ChallengeButton, this.ChallengeButton.visible && hasTries);
    pulse(this.AllChallengeButton, this.AllChallengeButton.visible && hasTries);
  }

  protected showLineUp(): void {
    const { arenaId, nickname } = this.Data.value;
    LineupPreView.Show(arenaId, nickname);
  }
}
