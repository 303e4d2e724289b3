/*
 * Draws the world boss window and lets the player fight, inspire and buy more fights. commitData
 * draws everything from the model's bossInfo and passes on to drawNumbers, which also runs alone
 * when only numbers have changed. A countdown asks for the full state when it runs out, and a
 * separate timer polls for life and ranks while the window is open. The buttons check the known
 * state before they send, and what they change shows only once a reply has reached the model.
 */
import { Countdown } from '#controls/Countdown';
import { CustomAlert } from '#controls/CustomAlert';
import { backTo } from '#controls/hall/hall';
import {
  brushText,
  colors,
  ground,
  heading,
  inkNumberText,
  inkSoftText,
  inkText,
  lifeBar,
  mainButton,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { fit } from '#controls/items/itemCell';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { hasCost } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { mapBoss } from '#data/addresses/mapBoss';
import type { BossDamageRankInfo } from '#data/messages/modules/mapBoss';
import { box, caption, each, hbox, image } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { numbered } from '#helpers/parts';
import { priceAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { BossState, type MapBossModel } from './MapBossModel';

/**
 * Only the figure after the slash in BattleNum; what holds back an attack is remainFightNum.
 */
const FIGHTS = 10;
/**
 * The number under which priceAt finds the cost of buying fights.
 */
const PRICE = 7103;
/**
 * The first poll comes a little sooner after opening than the later ones follow each other.
 */
const FIRST_POLL = 9000;
const POLL = 10_000;
/**
 * `as const` keeps the numbers as literal types, so that names such as `Rank${place}` are known
 * parts of the view. The length is also the most places that are drawn.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** Marks the player among the others. */
const OWN = '#b2f979';

/** The boss, what the player can do against it, and who has hurt it most. */
export class MapBossView extends moduleWindow(
  viewOf(
    windowLayout(
      'MapBossModule',
      { title: caption('mapboss_title') },
      image('Picture', { left: 18, top: 84, width: 584, height: 156 }),
      hbox(
        'NameBox',
        { left: 36, top: 96, height: 40, gap: 6, align: 'middle' },
        brushText('Name'),
        inkText('NameDesc', { fontSize: 20 }),
      ),
      inkText('BossDescs', { left: 36, top: 146, fontSize: 20 }),
      hbox('TimeBox', { left: 36, top: 200, gap: 4 }, inkText('TimeDesc'), inkNumberText('Time')),

      paperText('BossDeath', {
        text: caption('mapboss_bosssw'),
        centerX: 0,
        top: 250,
        color: colors.paper.good,
      }),
      heading('Next', { centerX: 0, top: 284 }),
      heading('NameHpDesc', { left: 24, top: 250, fontSize: 22 }),
      numberText('HpDesc', { right: 24, top: 250 }),
      lifeBar('HpPro', { left: 18, right: 18, top: 282 }),
      box(
        'Inspire',
        { left: 18, top: 314, width: 286, height: 84 },
        ground('row'),
        heading('InspireNum', { left: 16, top: 14, fontSize: 22 }),
        softText('InspireGold', { left: 16, top: 46 }),
        plainButton('BtnInspire', '鼓舞', { right: 12, centerY: 0, width: 116 }),
      ),
      box(
        'BattleBox',
        { right: 18, top: 314, width: 290, height: 84 },
        ground('row'),
        paperText('BattleNumDesc', { text: caption('mapboss_zdcs'), left: 14, top: 10, fontSize: 20 }),
        numberText('BattleNum', { left: 14, top: 44 }),
        pictureButton('BtnAdd', 'btn_plus', { left: 82, top: 34, width: 46, height: 46 }),
      ),
      mainButton('BtnBattle', caption('mapboss_zf'), { y: 356, width: 132 }),

      box(
        '',
        { left: 8, right: 8, top: 408, bottom: 8 },
        ground('plate_ink'),
        brushText('RankTitle', { text: caption('mapboss_shph'), left: 18, top: 12, fontSize: 28 }),
        inkText('RankRew', {
          text: caption('mapboss_ckjl'),
          right: 20,
          top: 6,
          height: 48,
          valign: 'middle',
          underline: true,
          tappable: true,
        }),
        inkSoftText('NoArr', { centerX: 0, top: 140, fontSize: 22 }),
        each(PLACES, (place, index) =>
          box(
            `RankBox${place}`,
            { x: index < 5 ? 16 : 310, y: 62 + (index % 5) * 44, width: 278, height: 40 },
            inkText(`Rank${place}`, { left: 0, width: 32, align: 'center', fontSize: 20, centerY: 0 }),
            inkText(`RankName${place}`, { left: 40, fontSize: 20, centerY: 0 }),
            inkText(`RankBattle${place}`, { right: 4, fontSize: 20, centerY: 0 }),
          ),
        ),
      ),
    ),
  ),
) {
  /**
   * `declare` narrows the type and creates no field; a real field here would overwrite the
   * inherited one when the view is built.
   */
  declare model: MapBossModel;
  /**
   * Hands the seconds left to drawTime, and asks for the full state when they are used up. The
   * reply leads back to commitData, which starts it again.
   */
  #time = new Countdown(
    this,
    (seconds) => this.drawTime(seconds),
    () => this.model.doGetBossInfo(),
  );
  /**
   * Counted from 1 in the names but from 0 in the array: #rows[0] is RankBox1.
   */
  #rows = numbered<MapBossView, 'RankBox'>(this, 'RankBox', 1, PLACES.length);

  override initEvent(): void {
    this.BtnBattle.addEventListener('click', this, this.attack);
    this.BtnInspire.addEventListener('click', this, this.inspire);
    this.BtnAdd.addEventListener('click', this, this.buy);
    this.RankRew.addEventListener('click', this, this.showRewards);
    // Polling starts whenever the window is added and is ended by clear when it is removed, so a
    // closed window does not go on asking.
    this.addEventListener('added', this, () => timer.once(FIRST_POLL, this, this.poll));
    this.addEventListener('removed', this, this.clear);
  }

  override commitData(): void {
    const { bossInfo } = this.model;
    // Until the first reply the window stays as it was laid out.
    if (!bossInfo) return;
    const row = DataManager.getJsonItem('JsonBoss', bossInfo.bossId);
    const name = StringHelper.unicodeDecode(row?.name);
    this.Picture.skin = `sprites/MapBoss/${bossInfo.bossId}.jpg`;
    this.Name.text = `${name}：`;
    this.Name.color = qualityColor(row?.quality ?? 1, 'ink');
    this.NameDesc.text = anyLine();
    this.BossDescs.text = text('mapboss_descs', name);
    this.BossDeath.visible = bossInfo.openState === BossState.fallen;
    this.NameHpDesc.text = name + text('mapboss_xl');
    this.TimeDesc.text = text(this.#isHere ? 'mapboss_jsdjs' : 'mapboss_tfsj');
    // Life, inspiration and fights are shown only while the boss is there. At other times the
    // heading with the time of its next coming takes their place.
    for (const part of [this.NameHpDesc, this.HpPro, this.HpDesc, this.Inspire, this.BattleBox])
      part.visible = this.#isHere;
    this.Next.visible = !this.#isHere;
    // At 526 the button stands at the right end of the battle box; with the boxes hidden it moves
    // to the middle.
    this.BtnBattle.x = this.#isHere ? 526 : 310;
    this.drawNumbers();
    // Started here and not in drawNumbers, so a poll that brings new numbers leaves the countdown
    // running as it is.
    this.#time.start(secondsLeft(bossInfo, bossInfo.nextTime));
  }

  override close(): void {
    backTo('Play');
  }

  /** Draws what changes while the boss is there. */
  drawNumbers(): void {
    // The 'changed' event calls this method directly, past the check in commitData, so it needs
    // its own.
    const { bossInfo } = this.model;
    if (!bossInfo) return;
    const { hp = '0', remainHp = '0', inspireNum, remainFightNum, rankInfo } = bossInfo;
    this.HpDesc.text = `${remainHp}/${hp}`;
    // Life comes as text and is turned into a share: 3000000 of 12000000 gives 0.25. A full life
    // of 0 is replaced by 1, because 0 / 0 would give NaN.
    this.HpPro.value = Number(remainHp) / (Number(hp) || 1);
    // Each inspiration counts for ten percent, so 2 of them read +20%.
    this.InspireNum.text = `${text('mapboss_gj')}+${inspireNum * 10}%`;
    const [price = ''] = ItemNameHelper.GetNameColor(undefined, true, this.#inspiration);
    this.InspireGold.text = price;
    this.BattleNum.text = `${remainFightNum}/${FIGHTS}`;
    this.NoArr.text = rankInfo.length ? '' : text('mapboss_zwsj');
    // With four entries the first four boxes show and the other six are hidden.
    this.#rows.forEach((row, index) => (row.visible = index < rankInfo.length));
    // Entries beyond the tenth are cut off, as there are no labels for them.
    rankInfo.slice(0, PLACES.length).forEach((one, index) => this.#drawPlace(PLACES[index]!, one));
  }

  #drawPlace(
    place: (typeof PLACES)[number],
    { rank, nickName = '', hurtNum = '', characterId }: BossDamageRankInfo,
  ) {
    const [number, name, hurt] = [this[`Rank${place}`], this[`RankName${place}`], this[`RankBattle${place}`]];
    // This is the rank that the server gave; the place only picks the labels.
    number.text = String(rank);
    name.text = nickName;
    hurt.text = hurtNum;
    // The damage has to be set first, because its width decides how much room the name gets: a
    // damage 68 wide leaves 160 of the 228.
    fit(name, 228 - hurt.textWidth, [20, 16]);
    // Set at every draw, because a row that held the player may hold somebody else next time.
    const color = characterId === DataManager.userValue.id ? OWN : colors.ink.text;
    for (const label of [number, name, hurt]) label.color = color;
  }

  protected drawTime(seconds: number): void {
    // Both labels are filled at each tick. While the boss is there, Time counts down and Next is
    // hidden; otherwise Time holds a fixed text and Next tells the time.
    const time = StringHelper.formatTime1(seconds);
    this.Time.text = this.#isHere ? time : text('mapboss_mtsj');
    this.Next.text = text('mapboss_next', time);
  }

  protected attack(): void {
    // Without bossInfo the boss counts as away, so an early tap gets that message and sends
    // nothing.
    const { openState = BossState.away, remainFightNum = 0, remainHp } = this.model.bossInfo ?? {};
    // The state is checked before the fights left, so a player with no fights still hears that the
    // boss has fallen. Life is checked on its own, since a refresh can bring it to 0 while
    // openState still says that the boss is here.
    if (openState === BossState.fallen) speaker.toast(text('mapboss_bosssw'));
    else if (openState !== BossState.here) speaker.toast(text('mapboss_bosswkq'));
    else if (remainFightNum <= 0) speaker.toast(text('mapboss_tzscbz'));
    else if (Number(remainHp) <= 0) speaker.toast(text('mapboss_bosssw'));
    else this.model.fight.send({});
  }

  protected inspire(): void {
    // While the full state is being fetched, inspireNum may be about to change, and the cost is
    // looked up by it.
    if (!this.model.bossInfo || this.model.isAsking(mapBoss.GetBossInfo)) return;
    // No cost means that the table has no further inspiration, so the limit is reached. Otherwise
    // hasCost has to agree before anything is sent.
    if (!this.#inspiration) speaker.toast(text('mapboss_gwsx'));
    else if (hasCost(this.#inspiration)) this.model.doGetBossIns();
  }

  protected buy(): void {
    // An unknown state and 0 purchases left end in the same message.
    if (!this.model.bossInfo?.remainBuyNum) return speaker.toast(text('mapboss_gmtzsx'));
    const info = priceAt(PRICE);
    const [price = ''] = ItemNameHelper.GetNameColor(undefined, true, info);
    CustomAlert.Show({
      title: text('mapboss_gmsc'),
      text: text('mapboss_hfgmcs', price),
      cancel: '',
      // The cost is checked when the player confirms, not when the alert opens, since what the
      // player owns can change in between.
      done: (isConfirmed) => isConfirmed && hasCost(info) && this.model.doGetBossBuy(),
    });
  }

  protected showRewards(): void {
    // Both functions are taken off DataManager and called on their own, so they must not depend on
    // `this`.
    const { getJson, getJsonItem } = DataManager;
    PlaceRewardsPopup.Show({
      title: text('mapboss_jl'),
      rows: Object.values(getJson('JsonBossReward')).map(({ ranking, rewards_item }) => ({
        places: ranking,
        rewards: rewards_item,
      })),
      extra: {
        title: text('mapboss_jsjl'),
        rewards: getJsonItem('JsonBoss', this.model.bossInfo?.bossId ?? 0)?.kill_rewards ?? '',
      },
    });
  }

  protected poll(): void {
    // Nothing is asked while the boss is away, but the timer below is set again in either case, so
    // the polling picks up by itself once the boss is here.
    if (this.#isHere) LoadServiceBar.instance.quietly(() => this.model.doGetBossRefresh());
    timer.once(POLL, this, this.poll);
  }

  protected clear(): void {
    // The timer is found by the same pair of object and method that it was set with. The popup
    // belongs to this window and is closed along with it.
    timer.clear(this, this.poll);
    PlaceRewardsPopup.Hide();
  }

  get #isHere(): boolean {
    // False as well while nothing is known of the boss.
    return this.model.bossInfo?.openState === BossState.here;
  }

  /** What the next inspiration costs, or nothing when there is none. */
  get #inspiration(): string | undefined {
    // With inspireNum at 2, row 3 is read. Past the last row the result is undefined, which
    // inspire takes as the limit.
    return DataManager.getJsonItem('JsonBossIns', (this.model.bossInfo?.inspireNum ?? 0) + 1)?.cost;
  }
}

function anyLine(): string {
  // split gives at least one piece and the rounded-down index stays below the length, so there is
  // a line to return: three lines give an index of 0, 1 or 2.
  const lines = StringHelper.unicodeDecode(DataManager.getJsonItem('JsonBoss', 1)?.desc).split('|');
  return lines[Math.floor(Math.random() * lines.length)]!;
}
