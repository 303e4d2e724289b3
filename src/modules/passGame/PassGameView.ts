/*
 * Lets the player look through the difficulties, fight or sweep one, and see its ranks and
 * rewards. A tap on a tab sets selected, redraws and sends a request; the reply comes back through
 * show. Between the two, the model still holds the info of the difficulty before, so code that
 * depends on one difficulty compares bossId with selected first. Leaving the view sets selected
 * back to 0, which leaves the next choice to the server.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { backTo } from '#controls/hall/hall';
import { LineupPreView } from '#controls/heroes/LineupPreView';
import {
  brushText,
  ground,
  heading,
  inkButton,
  inkText,
  mainButton,
  numberText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { rankCell } from '#controls/rankCell';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { hasCost } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { ride } from '#data/challenges';
import type { PassBattleRankInfo } from '#data/messages/modules/passGame';
import { box, caption, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { priceAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { PassGameModel } from './PassGameModel';
import { type Difficulty, PassGameTypeRender } from './PassGameTypeRender';

/** Five places; without an own one there is room for another. */
const RANKS = 236;

/**
 * Used for the ranks and for the player's own row, so both read alike: the wave, two spaces, then
 * the time.
 */
const scoreOf = ({ waveNum, timeCost }: PassBattleRankInfo): string =>
  `${text('passgame_djb', waveNum)}  ${StringHelper.formatTime1(timeCost)}`;

/** Passes that bosses hold in waves, and who has come farthest there. */
export class PassGameView extends moduleWindow(
  viewOf(
    windowLayout(
      'PassGameModule',
      { title: caption('passgame_hjzl') },
      list('TypeList', {
        left: 18,
        top: 84,
        width: 520,
        height: 54,
        gapX: 5,
        itemRender: PassGameTypeRender,
        repeatY: 1,
        vertical: false,
      }),
      pictureButton('BtnInfo', 'btn_help', { right: 22, top: 84, width: 54, height: 54 }),
      box(
        '',
        { left: 18, right: 18, top: 146, height: 150 },
        image('Picture', { skin: 'sprites/PassGame/pass.jpg', left: 0, top: 0, width: 584, height: 150 }),
        brushText('BossName', { left: 22, top: 18, fontSize: 44 }),
        inkText('BattleDesc', { left: 24, bottom: 16, fontSize: 20 }),
        inkButton('BtnOneRew', caption('passgame_stjl'), { right: 12, top: 12, width: 150 }),
        inkButton('BtnRew', caption('passgame_jl'), { right: 12, bottom: 12, width: 150 }),
      ),
      list('RankList', {
        left: 18,
        right: 18,
        top: 304,
        height: RANKS,
        gapY: 4,
        itemRender: rankCell<PassBattleRankInfo>('PassGameRankRender', (one) => ({
          place: one.rank,
          name: one.playerName ?? '',
          score: scoreOf(one),
        })),
        repeatX: 1,
      }),
      softText('NoRank', { text: caption('passgame_zwpm'), centerX: 0, top: 400, fontSize: 22 }),
      box(
        'MainBox',
        { left: 18, right: 18, top: 546, height: 44 },
        ground('row_selected'),
        heading('MainRank', { left: 0, width: 84, centerY: 0, align: 'center' }),
        heading('MainName', { left: 84, centerY: 0 }),
        numberText('MainRankNum', { right: 16, centerY: 0 }),
      ),
      plainButton('BtnBattleFast', caption('passgame_kstf'), { x: 166, y: 630, width: 220 }),
      softText('GoldNum', { x: 166, y: 676, anchorX: 0.5, anchorY: 0.5 }),
      mainButton('BtnBattle', caption('passgame_tf'), { x: 444, y: 642, width: 250, height: 76 }),
      heading('NoDesc', { text: caption('passgame_tgsyg'), centerX: 0, top: 630 }),
    ),
  ),
) {
  declare model: PassGameModel;
  /** The difficulty that the player looks at; 0 until the server has chosen one. */
  selected = 0;

  override initEvent(): void {
    onPick(this.TypeList, this, this.select);
    onPick(this.RankList, this, showLineUp);
    this.BtnBattle.addEventListener('click', this, this.fight);
    this.BtnBattleFast.addEventListener('click', this, this.sweep);
    this.BtnOneRew.addEventListener('click', this, this.showFirstReward);
    this.BtnRew.addEventListener('click', this, this.showRewards);
    this.BtnInfo.addEventListener('click', this, () => ExplainPopup.Show(text('passgame_info')));
    this.addEventListener('removed', this, this.clear);
  }

  /** What was asked for has come. */
  show(asked: number): void {
    // Just a request without a difficulty takes over the server's choice. A late reply to an
    // earlier tap therefore can't move the selection.
    if (!asked) this.selected = this.model.passGetInfo!.bossId;
    this.invalidNow();
  }

  /**
   * Draws in three stages: the tabs need no reply, the attempts need any reply, and the rest needs
   * the reply for the selected difficulty.
   */
  override commitData(): void {
    const { selected } = this;
    const { passGetInfo: info } = this.model;
    this.TypeList.array = difficulties().map(({ id, name }): Difficulty => ({
      id,
      name: StringHelper.unicodeDecode(name),
      selected: id === selected,
    }));
    if (!info) return;
    this.BattleDesc.text = text('passgame_tzcs', info.remainFightNum, ride.tries);
    // The info is still that of another difficulty. Going on would show its ranks under the newly
    // selected tab; the reply on its way draws again.
    if (info.bossId !== selected) return;
    this.BossName.text = StringHelper.unicodeDecode(
      DataManager.getJsonItem('JsonPassBattle', selected)?.name,
    );
    // The reward for the first pass is offered until the difficulty has been passed.
    this.BtnOneRew.visible = info.isPass !== 1;
    this.RankList.array = info.showRank;
    this.NoRank.visible = info.showRank.length === 0;
    this.#drawOwn();

    const isOpen = this.#isOpen;
    for (const part of [this.BtnBattle, this.BtnBattleFast, this.GoldNum]) part.visible = isOpen;
    this.NoDesc.visible = !isOpen;
    // Takes the first entry of the result as the price text, or an empty text if there is none.
    [this.GoldNum.text = ''] = ItemNameHelper.GetNameColor(undefined, true, priceAt(ride.sweep));
  }

  override close(): void {
    backTo('Play');
  }

  #drawOwn(): void {
    const { historyNum, mineRank } = this.model.passGetInfo!;
    // Without a fight in the history, mineRank is not used and the own row stays empty and hidden.
    const own = historyNum > 0 ? mineRank : undefined;
    this.MainBox.visible = own !== undefined;
    // The taller list takes the room of the hidden own row: 304 + 236 + 48 = 588, just above that
    // row's lower edge at 546 + 44 = 590.
    this.RankList.height = own ? RANKS : RANKS + 48;
    this.MainRank.text = own ? String(own.rank) : '';
    this.MainName.text = own ? text('passgame_w') : '';
    this.MainRankNum.text = own ? scoreOf(own) : '';
  }

  /**
   * The difficulty after the highest passed one is open too: with maxPass 2, difficulty 3 is open
   * and 4 is closed. Before any info, maxPass counts as 0.
   */
  get #isOpen(): boolean {
    return this.selected <= (this.model.passGetInfo?.maxPass ?? 0) + 1;
  }

  /**
   * The selection is set first, because commitData marks the tab by it. That draw shows the tap at
   * once, without waiting for the reply.
   */
  protected select({ id }: Difficulty): void {
    this.selected = id;
    this.commitData();
    this.model.doPassBattleGetInfo(id);
  }

  /**
   * A closed difficulty is reported before used up attempts, so the player reads the reason that
   * more attempts wouldn't change. The attempts are taken off in the model, once the first wave
   * has begun.
   */
  protected fight(): void {
    const { passGetInfo: info } = this.model;
    if (!info) return;
    if (!this.#isOpen) speaker.toast(text('passgame_tgsyg'));
    else if (info.remainFightNum > 0) this.model.doPassBattleFight(this.selected);
    else speaker.toast(text('passgame_tzcsyw'));
  }

  /**
   * Sweeping needs, in this order, info that fits the selection, a wave reached earlier, an
   * attempt left and the price. The first condition that fails ends it, and the model is asked
   * just after the player confirms.
   */
  protected sweep(): void {
    const { selected } = this;
    const { bossId, mineRank: own, remainFightNum = 0 } = this.model.passGetInfo ?? {};
    // What the player has reached in the difficulty that was tapped last is still on its way.
    if (bossId !== undefined && bossId !== selected) return;
    // Covers a missing own rank, a wave of 0 and the time before any info has come.
    if (!own?.waveNum) return speaker.toast(text('passgame_xytfhcnks'));
    if (remainFightNum <= 0) return speaker.toast(text('passgame_tzcsyw'));
    // Checked before the question, so nobody is asked to confirm a sweep that they can't pay for.
    if (!hasCost(priceAt(ride.sweep))) return;
    CustomAlert.Show({
      title: text('passgame_kstf'),
      text: text('passgame_kstfjl'),
      note: text('passgame_lszgbc', own.waveNum, StringHelper.formatTime1(own.timeCost)),
      confirm: text('passgame_qd'),
      cancel: text('passgame_qx'),
      closable: false,
      // Uses the difficulty read when the sweep was tapped, not this.selected, which may have
      // changed since. It stays the one whose wave and time the note shows.
      done: (isSure) => isSure && this.model.doPassBattleMopUp(selected),
    });
  }

  /**
   * Without a table row or a first reward in it, as for selected 0, no popup opens.
   */
  protected showFirstReward(): void {
    const rewards = DataManager.getJsonItem('JsonPassBattle', this.selected)?.first_reward;
    if (rewards)
      PlaceRewardsPopup.Show({
        title: text('passgame_stjl'),
        rows: [{ places: text('passgame_djb', ride.waves), rewards }],
      });
  }

  protected showRewards(): void {
    // Rows are looked up by difficulty and wave: wave 2 of difficulty 3 has the key "3_2". A wave
    // without a row is left out, but the others keep their own numbers.
    const rows = Array.from({ length: ride.waves }, (_, index) => index + 1).flatMap((wave) => {
      const row = DataManager.getJsonItem('JsonPassBattleReward', `${this.selected}_${wave}`);
      return row ? [{ places: text('passgame_djb', wave), rewards: row.reward }] : [];
    });
    // With no row at all there is no popup.
    if (rows.length)
      PlaceRewardsPopup.Show({ title: text('passgame_jl'), rows, note: text('passgame_zgjl') });
  }

  /** The next visit begins where the server says. */
  protected clear(): void {
    this.selected = 0;
  }
}

/**
 * An id of 0 is left out, as 0 means here and in the requests that no difficulty was chosen.
 */
const difficulties = () => Object.values(DataManager.getJson('JsonPassBattle')).filter(({ id }) => id > 0);

/**
 * A rank may come without a name; the preview then gets an empty one.
 */
const showLineUp = ({ playerId, playerName = '' }: PassBattleRankInfo) =>
  LineupPreView.Show(playerId, playerName);
