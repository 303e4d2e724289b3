/*
 * Lets the player pick one of five regions, scout its targets and raid the found ones. Choosing a
 * tab goes through turnTo, which checks the level, stores #region and asks the server; the answers
 * come back as events, and commitData redraws the page from kyushuGetInfo in GlobalModel. The
 * rows' buttons call scout and meet with their index in that list. A raid passes through
 * WorldFalseAttackPopup and the hero selection before its request goes out.
 */
import { global } from '#data/addresses/global';
import type { HeroSelectData } from '#data/selection';
import { caption, each, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { numbered } from '#helpers/parts';
import { priceAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { CostLine } from '#controls/cost';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { chips, colors, costLine, heading, pictureButton, plainButton } from '#controls/kit';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { hasCost } from '#controls/sources/UseItemAlert';
import { windowLayout } from '#controls/window';
import { KyushuTarget, targetState } from './KyushuTarget';
import { WorldFalseAttackPopup } from './WorldFalseAttackPopup';

/**
 * Serves both the region tabs and the target rows. Row 1 stands at y 192 and row 5 at 192 + 4 * 97
 * = 580.
 */
const slots = [1, 2, 3, 4, 5] as const;
/** Rows of the prices that belong to no shop. */
const price = { tries: 7106, targets: 7107 };

/** Five regions with targets that are scouted first and raided then. */
export class WorldFalsePopup extends popup(
  viewOf(
    windowLayout(
      'WorldFalsePopup',
      { title: caption('common_jzdl') },
      chips('ButtonTab', slots.map(String), { left: 92, top: 80, width: 82 }),
      pictureButton('Tjin', 'btn_help', { right: 14, top: 76, width: 54, height: 54 }),
      hbox(
        '',
        { left: 22, top: 140, height: 44, gap: 10, align: 'middle' },
        heading('BattleNum', { fontSize: 22 }),
        pictureButton('BtnAdd', 'btn_plus', { width: 44, height: 44 }),
      ),
      each(slots, (slot) => view(`Render${slot}`, KyushuTarget, { x: 18, y: 192 + (slot - 1) * 97 })),
      hbox(
        '',
        { right: 20, top: 140, height: 44, gap: 10, align: 'middle' },
        costLine({ name: 'Gold', count: 'GoldNum' }),
        plainButton('BtnGold', caption('common_map_sx'), { width: 96, height: 44, labelSize: 20 }),
      ),
    ),
  ),
  asPage,
) {
  static Show = () => showPage(WorldFalsePopup);
  /**
   * Counts from 1, while the indexes of ButtonTab count from 0.
   */
  #region = 1;
  #cost = new CostLine(this.Gold, this.GoldNum);
  #targets = numbered<WorldFalsePopup, 'Render'>(this, 'Render', 1, slots.length);

  override initUI(): void {
    // The ids have to lie within the tabs, 1 to 5: id 1 names tab 0, and an id without a tab would
    // throw here.
    for (const { id, name } of Object.values(DataManager.getJson('JsonWorldnewOpen')))
      this.ButtonTab.items[id - 1]!.label = StringHelper.unicodeDecode(name);
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.ButtonTab.selectHandler = (index) => this.turnTo(index + 1);
    this.Tjin.addEventListener('click', this, () => ExplainPopup.Show(text('common_falseworld')));
    this.BtnAdd.addEventListener('click', this, this.buyTries);
    this.BtnGold.addEventListener('click', this, this.renewTargets);
    for (const [index, target] of this.#targets.entries()) {
      target.BtnScout.addEventListener('click', this, this.scout, [index]);
      target.BtnAttack.addEventListener('click', this, this.meet, [index]);
    }
    for (const event of [
      'JiuzhouKyushuInfoEvent',
      'JiuzhouKyushuDetectEvent',
      'JiuzhouKyushuRaidEvent',
      'JiuzhouKyushuRefreshEvent',
      'JiuzhouKyushuBuyEvent',
    ] as const)
      this.hear(instance, event, this.commitData);
    // Goes by way of the tab, whose selectHandler is turnTo, so asking anew takes the same level
    // check as a tap.
    keepAsking(this, () => this.ButtonTab.select(this.#region - 1));
    this.addEventListener('removed', instance, instance.clearKyushuGet);
  }

  override commitData(): void {
    const world = GlobalModel.instance.kyushuGetInfo;
    this.#cost.draw(priceAt(price.targets));
    // Without an answer, or with fewer than five targets, the remaining rows get undefined and
    // KyushuTarget hides them.
    this.#targets.forEach((target, index) => (target.Data = world?.kyushuDetectValue[index]));
    this.BattleNum.text = world ? text('common_map_zccs', world.detectNum, world.detectNumMax) : '';
    this.BattleNum.color = world?.detectNum ? colors.paper.text : colors.paper.bad;
  }

  override close(): void {
    super.close();
    // The hub that it belongs to.
    ModuleManager.openByClass('Battlefield', undefined, false, true, false);
  }

  protected turnTo(region: number): void {
    const needed = DataManager.getJsonItem('JsonWorldnewOpen', region)?.level_limit ?? 0;
    // A player of level 29 is turned away where 30 is needed; 30 itself will do. The tab goes back
    // to #region, which hasn't changed yet.
    if (DataManager.userValue.level < needed) {
      speaker.toast(text('common_map_djbz', needed));
      return this.ButtonTab.show(this.#region - 1);
    }
    // Set before the answer arrives, so until then kyushuGetInfo may hold targets of the former
    // region; #isAsking keeps scout, meet and renewTargets from using them.
    this.#region = region;
    GlobalModel.instance.doJiuzhouKyushuInfo(region);
  }

  /** What is shown may be another region, or nothing yet. */
  get #isAsking(): boolean {
    return GlobalModel.instance.isAsking(global.kyushuInfo);
  }

  protected scout(slot: number): void {
    if (this.#isAsking) return;
    const { detectNum = 0, kyushuDetectValue = [] } = GlobalModel.instance.kyushuGetInfo ?? {};
    // Missing information counts as no tries left. The slot is filled when a click leads here, as
    // the button shows in a row that has Data.
    if (detectNum <= 0) speaker.toast(text('common_map_zccsyw'));
    else GlobalModel.instance.duJiuzhouKyushuDetect(this.#region, kyushuDetectValue[slot]!.serialNum);
  }

  protected meet(slot: number): void {
    const target = GlobalModel.instance.kyushuGetInfo?.kyushuDetectValue[slot];
    // Also covers a missing target, as undefined isn't found.
    if (this.#isAsking || target?.detectState !== targetState.found) return;
    const {
      playerFamilyName: familyName = '',
      playerName = '',
      playerLevel: level,
      buildId,
      serialNum,
    } = target;
    const rewards = DataManager.getJsonItem('JsonWorldnew', buildId)?.reward ?? '';
    // Keeps the serialNum of the target shown, so a list redrawn in the meantime can't shift the
    // raid to another slot.
    const done = (): void => this.#raid(serialNum);
    WorldFalseAttackPopup.Show({ familyName, playerName, level, rewards, done });
  }

  protected buyTries(): void {
    const world = GlobalModel.instance.kyushuGetInfo;
    if (!world) return;
    // The limit on purchases is checked first, then whether the tries are full: with 5 of 5
    // nothing can be bought.
    if (world.remainBuyNum <= 0) speaker.toast(text('common_map_gmcsyw'));
    else if (world.detectNum >= world.detectNumMax) speaker.toast(text('common_map_zczdz'));
    else
      this.#ask(price.tries, 'common_map_zcscgm', 'common_map_buytitle', () =>
        GlobalModel.instance.doJiuzhouKyushuBuy(),
      );
  }

  protected renewTargets(): void {
    if (this.#isAsking) return;
    const world = GlobalModel.instance.kyushuGetInfo;
    // Refused when scouts are on their way to every target; states 1, 1, 1, 1, 0 still allow it.
    // An empty list counts as all under way, whereas missing information doesn't.
    const isUnderWay = world?.kyushuDetectValue.every(
      ({ detectState }) => detectState === targetState.scouted,
    );
    if (isUnderWay) speaker.toast(text('common_map_wfsx'));
    else
      this.#ask(price.targets, 'common_map_gxzt', 'common_map_sx', () =>
        GlobalModel.instance.doJiuzhouKyushuRefresh(this.#region),
      );
  }

  /** Names the price first. */
  #ask(
    row: number,
    question: 'common_map_zcscgm' | 'common_map_gxzt',
    title: 'common_map_buytitle' | 'common_map_sx',
    pay: () => void,
  ): void {
    // Taken once, so the price in the question is the one that hasCost checks after the player
    // agrees.
    const cost = priceAt(row);
    const [name] = ItemNameHelper.GetNameColor(undefined, true, cost);
    const done = (isSure: boolean): void => {
      if (isSure && hasCost(cost)) pay();
    };
    speaker.alert({
      title: text(title),
      text: text(question, name),
      cancel: text('common_cancelabel'),
      done,
    });
  }

  #raid(serialNum: number): void {
    const send = (heroes: HeroSelectData[]): void =>
      GlobalModel.instance.doJiuzhouKyushuRaid(
        this.#region,
        serialNum,
        BattleHelper.getFightHeroListStr(heroes),
      );
    // The request goes out when the selection hands over its heroes, turned into one string.
    HeroFightSelectPopup.Show(undefined, send);
  }
}
