/*
 * Draws one mine, named by its `Spot`, from what the model knows of it, and lets the player take
 * it, leave it or protect it. `commitData` sets what changes with an answer: holder, sizes and
 * buttons. `tick` then fills in what changes with time and runs again each second while the popup
 * is open, reckoning from the age of the last answer. A click on `Occupy` goes through `occupy`,
 * which may ask a question first, to `take`, which starts the fight or the taking.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { goOnAt } from '#controls/GuidePopup';
import { fit } from '#controls/items/itemCell';
import {
  buttonLooks,
  dialogPaper,
  ground,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { pulse } from '#controls/pulse';
import { serverName } from '#controls/serverName';
import { showTitle } from '#controls/titles';
import { mine } from '#data/addresses/mine';
import type { OreHolePageInfoValue } from '#data/messages/modules/mine';
import { earned, lossAfter, type Spot, type Yield, yieldsOf } from '#data/mines';
import { box, caption, dialog, image } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsSince } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { buyAttack } from './buyAttack';
import { MineCardsPopup } from './MineCardsPopup';
import type { MineModel } from './MineModel';
import { LAST_PAGE, mineOf, pictureOf } from './mines';

const HOUR = 3600;
const TUTORIAL = 12904;
/**
 * Heights of the paper without and with a holder, then that of the holder's box. For the player's
 * own mine on the last page both lose `STRENGTH`: the paper is 540 - 44 = 496 high and the box 200
 * - 44 = 156.
 */
const FREE = 330;
const HELD = 540;
const HOLDER = 200;
/** The line about the holder's strength, with the room around it. */
const STRENGTH = 44;

/**
 * Compares the three numbers, since the same mine is told of in separate objects: on its page,
 * alone, and as the player's own.
 */
const isSame = (one: Spot, other: Spot): boolean =>
  one.regionId === other.regionId && one.pageId === other.pageId && one.pagePos === other.pagePos;

/** Who holds a mine, what it brings and has brought, and what the player can do about it. */
export class MineSeePopup extends popup(
  viewOf(
    dialog(
      'MineSeePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Frame',
        { title: '', width: 560 },
        image('Picture', { left: 34, top: 92, width: 170, height: 116 }),
        softText('Yield', { text: caption('mine_yield'), left: 230, top: 96 }),
        paperText('Produce1', { left: 230, top: 130 }),
        numberText('Num1', { left: 300, top: 130 }),
        paperText('Produce2', { left: 230, top: 164 }),
        numberText('Num2', { left: 300, top: 164 }),
        box(
          'Occupied',
          { left: 24, right: 24, top: 226, height: HOLDER },
          ground('row'),
          softText('Play', { text: caption('mine_occupier'), left: 20, top: 16 }),
          paperText('PlayerInformation', { left: 130, top: 14 }),
          softText('OccupyTime', { text: caption('mine_occupytime'), left: 20, top: 54 }),
          paperText('Time', { left: 130, top: 52 }),
          softText('EstimateBattleNum', { text: caption('mine_combateffectiveness'), left: 20, top: 92 }),
          paperText('BattleNum', { left: 130, top: 90 }),
          box(
            'Produced',
            { left: 20, right: 0, bottom: 26, height: 31 },
            softText('ProducedResources', { text: caption('mine_producedresources'), top: 3 }),
            numberText('ItemNum', { left: 110, fontSize: 24 }),
            numberText('SilverNum', { left: 256, fontSize: 24 }),
          ),
        ),
        plainButton('AddProtect', '', { left: 36, bottom: 32, width: 234 }),
        plainButton('Retreat', '', { right: 36, bottom: 32, width: 234 }),
        mainButton('Occupy', '', { centerX: 0, bottom: 32, width: 234 }),
      ),
    ),
  ),
) {
  static Show = (model: MineModel, spot: Spot) => MineSeePopup.open({ model, spot });
  declare Data: { model: MineModel; spot: Spot };

  override initEvent(): void {
    this.Occupy.addEventListener('click', this, this.occupy);
    this.Retreat.addEventListener('click', this, () => this.Data.model.doGetRetreatMine(this.Data.spot));
    this.AddProtect.addEventListener('click', this, () => MineCardsPopup.Show(this.Data.model, 'protection'));
    // Listening and counting begin when the popup is added. The timer must be cleared with the
    // same pair, `this` and `this.tick`, that `start` gives it.
    this.addEventListener('added', this, this.start);
    this.addEventListener('removed', this, () => timer.clear(this, this.tick));
    keepAsking(this, () => this.Data.model.doGetSeeMine(this.Data.spot));
  }

  protected start(): void {
    this.hear(this.Data.model, 'seen', this.commitData);
    this.hear(this.Data.model, 'changed', this.follow);
    timer.loop(1000, this, this.tick);
    goOnAt(TUTORIAL);
  }

  /** The pages of other mines don't tell who has taken this one, but that it is no longer the player's. */
  protected follow(): void {
    this.commitData();
    const { model, spot } = this.Data;
    // Either the player holds no mine now, or holds another one.
    const isLost = !model.mine?.ownInfo || !isSame(model.mine.ownInfo, spot);
    // `#isOwn` still says yes while the last word on this mine names the player, so that word is
    // out of date and the mine is asked about again. Once an answer names somebody else or nobody,
    // this is false and the asking ends.
    if (isLost && this.#isOwn) model.doGetSeeMine(spot);
  }

  /**
   * Works before anything is known of the mine too: name, picture and yields come from the tables
   * by the spot alone, and only the holder's part and the buttons wait for `place`.
   */
  override commitData(): void {
    const { spot } = this.Data;
    const place = this.#place;
    const row = mineOf(spot);
    const holder = place?.roleValue;
    const isOwn = this.#isOwn;
    showTitle(this.Title, row?.name ?? '');
    this.Picture.skin = pictureOf(row?.quality ?? 2);
    const [gold, silver] = this.#yields;
    // `num` is what comes in over `seconds`, so it is brought to one hour: 240 in 86400 seconds
    // gives 240 * 3600 / 86400 = 10.
    const hourly = ({ num, seconds }: Yield) => `${Math.round((num * HOUR) / seconds)}${text('mine_hourly')}`;
    this.Produce1.text = text('common_goldlabel');
    this.Produce2.text = text('common_silverlabel');
    this.Num1.text = hourly(gold);
    this.Num2.text = hourly(silver);

    this.Occupied.visible = holder !== undefined;
    // Its holder isn't told how strong the guards of the last mine are.
    const isGuarded = !(isOwn && spot.pageId === LAST_PAGE);
    this.EstimateBattleNum.visible = this.BattleNum.visible = isGuarded;
    this.Occupied.height = HOLDER - (isGuarded ? 0 : STRENGTH);
    this.Frame.height = holder ? HELD - (isGuarded ? 0 : STRENGTH) : FREE;
    this.PlayerInformation.text = holder
      ? `Lv${holder.level} ${holder.nickname} ${serverName(holder.serverId)}`
      : '';
    fit(this.PlayerInformation, 370, [22, 18]);
    // Until it is known who holds the mine, there is nothing to decide.
    this.Occupy.visible = place !== undefined && !isOwn;
    // With a holder it is a snatch, without one a plain taking.
    this.Occupy.label = text(holder ? 'mine_snatch' : 'mine_occupy');
    this.Retreat.visible = this.AddProtect.visible = isOwn;
    // Fills the lines that depend on time at once, rather than a second later.
    this.tick();
  }

  /** Draws what goes on while the player looks. */
  protected tick(): void {
    const place = this.#place;
    // Without a holder there is nothing to count, and `commitData` has hidden the box with these
    // lines.
    if (!place?.roleValue) return;
    const { hasTime, pretactNum, roleValue } = place;
    // The answer's times were right when it came, so its age is added: a `hasTime` of 9000 told 30
    // seconds ago makes 9030 now.
    const since = secondsSince(place);
    const held = hasTime + since;
    // Of a place without a time the server doesn't know since when it is held.
    this.Time.text = StringHelper.formatTime1(hasTime && held);
    // A share between none and all, growing dearer to the holder with the time held: a loss of
    // 0.25 turns a strength of 1000 into 750 and is written as 25. Without a loss the bracket is
    // left out.
    const loss = lossAfter(DataManager.getJson('JsonOreholeOverLoad'), held);
    const power = StringHelper.formatNumber6(Math.round((roleValue.battleNum ?? 0) * (1 - loss)));
    const weary = text('mine_combateffectivenessweaken', Math.round(loss * 100));
    this.BattleNum.text = loss ? `${power}（${weary}）` : power;

    const [gold, silver] = this.#yields;
    this.ItemNum.text = `${text('common_goldlabel')} ${produced(place, gold, place.itemNum, since)}`;
    this.SilverNum.text = `${text('common_silverlabel')} ${produced(place, silver, place.silverNum, since)}`;
    // After `silver.seconds` there is no more to wait for. The button then changes its words and
    // looks and pulses, but a click still does the same: it leaves the mine.
    const isFull = held >= silver.seconds;
    this.Retreat.label = text(isFull ? 'mine_complete' : 'mine_giveup');
    Object.assign(this.Retreat, buttonLooks[isFull ? 'claim' : 'plain']);
    pulse(this.Retreat, isFull);
    // What is left of the protection, rounded up so that its last part of a second still counts:
    // 60 told 12.5 seconds ago leaves 47.5, shown as 48. At 0 or below the label offers protection
    // again.
    const safe = Math.ceil(pretactNum - since);
    this.AddProtect.label =
      safe > 0 ? text('mine_protecting', StringHelper.formatTime1(safe)) : text('mine_protect');
  }

  /** What the server has told of this mine last. */
  get #place(): OreHolePageInfoValue | undefined {
    // The mine may be known twice, from a look at it alone and from its page. `flat` joins the
    // single value and the array, an unknown one adding nothing, and the youngest of those that
    // match wins. Undefined means that nothing is known yet.
    const { model, spot } = this.Data;
    return [model.pageValue ?? [], model.mine?.pageInfo ?? []]
      .flat()
      .filter((known) => isSame(known, spot))
      .toSorted((one, other) => secondsSince(one) - secondsSince(other))[0];
  }

  get #isOwn(): boolean {
    // Without a known holder the left side is undefined, so a free mine doesn't pass for the
    // player's.
    return this.#place?.roleValue?.id === DataManager.userValue.id;
  }

  get #yields(): ReturnType<typeof yieldsOf> {
    const { spot } = this.Data;
    // The amounts belong to the mine, but the times in which they come belong to its region, so
    // both tables are needed.
    const { output_time = '' } = DataManager.getJsonItem('JsonOrehole', spot.regionId) ?? {};
    return yieldsOf(mineOf(spot)?.output ?? '', output_time);
  }

  protected occupy(): void {
    const { model } = this.Data;
    const place = this.#place;
    // 0 stands for a free mine from here on, in the choice of text, in `take` and in what is sent.
    const pid = place?.roleValue?.id ?? 0;
    // A second click while the first is still on its way does nothing.
    if (model.isAsking(mine.getOccupyMine)) return;
    // The fight that the player still watches may have won one already.
    if (!model.hasMine && (pid || !model.fight.isOn)) return this.take(pid);
    // Comes here when the player already holds a mine, or wants a free one while a fight is still
    // on. A mine under protection is refused before the question is put.
    if (place && place.pretactNum > secondsSince(place)) return speaker.toast(text('mine_protected'));
    CustomAlert.Show({
      title: '',
      text: text(pid ? 'mine_ifgiveup' : 'mine_occupyed'),
      cancel: '',
      done: (isSure) => isSure && this.take(pid),
    });
  }

  /** From whom the player has decided to take it: others may come while the question is open. */
  protected take(pid: number): void {
    const { model, spot } = this.Data;
    // The spot may be a whole entry of a page, so only the three numbers that name the mine are
    // passed on.
    const { regionId, pageId, pagePos } = spot;
    // Taking from somebody needs an attack. With none left the purchase is offered instead, and
    // the player has to click again afterwards. A free mine needs none.
    if (pid && !model.mine?.fightNum) return buyAttack(model);
    // Set before either way is taken, so that the model knows the mine sought by the time an
    // answer comes.
    model.sought = { regionId, pageId, pagePos };
    if (!pid) return model.fight.take({ regionId, pageId, pagePos, pid });
    model.fight.send({ regionId, pageId, pagePos, pid });
    // The fight is to be seen.
    this.hide();
  }
}

/** What it has brought by now. The server tells whole numbers; behind them stands what its time has brought. */
function produced(
  { hasTime, addNum }: OreHolePageInfoValue,
  one: Yield,
  told: number,
  since: number,
): number {
  // Say the time told had brought 10.6 and the server tells 10. The floors agree, so counting goes
  // on from 10.6. If 1.5 have come since and `addNum` is 20, that makes 1.8 more, and 12.4 is
  // shown as 12; from 10 it would have been 11. If the server tells 14 instead, its number is the
  // base: 15.8, shown as 15.
  const before = earned(one, hasTime);
  const more = (earned(one, hasTime + since) - before) * (1 + addNum / 100);
  return Math.floor((Math.floor(before) === told ? before : told) + more);
}
