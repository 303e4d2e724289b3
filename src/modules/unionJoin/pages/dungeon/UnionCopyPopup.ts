/*
 * Shows one dungeon floor with its boss, its top three damagers, its rewards and the player's
 * tries, under a strip of all floors. The page asks for the floor that wish() names, take() notes
 * how far the guild has got, and commitData() draws the answer. Picking a floor, giving an order
 * or having a sweep refused asks again, so the server's answer stays the source of what is shown.
 * Fights and sweeps need a try; without one they lead to an offer to buy it, and the purchase then
 * carries on with what the player wanted.
 */
import { askingPage } from '#controls/askingPage';
import { Countdown } from '#controls/Countdown';
import { HeroCard } from '#controls/heroes/HeroCard';
import { HItemListRender4 } from '#controls/items/strips';
import {
  backButton,
  colors,
  ground,
  heading,
  lifeBar,
  mainButton,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  softText,
  starRow,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { unionJoin } from '#data/addresses/unionJoin';
import type { TextKey } from '#data/content';
import { cheers, dungeonTries, GuildPlace, SILVER_A_DAMAGE } from '#data/guild';
import type { FamilyCopyInfoResponse } from '#data/messages/modules/unionJoin';
import { box, caption, dialog, each, group, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { HeroHelper } from '#helpers/HeroHelper';
import { numbered } from '#helpers/parts';
import { amountAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { type FloorCell, UnionCopyRender } from './UnionCopyRender';
import { UnionCopyRankingPopup } from './UnionCopyRankingPopup';

/**
 * Sent as the `type` of familyCopyActiReq, so the numbers must match what the server expects.
 */
const Order = { cheer: 1, rally: 2 };
const BUTTON = { bottom: 0, width: 141 } as const;

/** The dungeon that the whole guild climbs: each floor is kept by a boss whom its members wear down together. */
export default class UnionCopyPopup extends askingPage(
  unionJoin.familyCopyInfoReq,
  viewOf(
    dialog(
      'UnionCopyPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('CopyList', {
        left: 0,
        right: 56,
        top: 0,
        height: 70,
        itemRender: UnionCopyRender,
        repeatY: 1,
        gapX: 6,
        vertical: false,
      }),
      backButton({ right: 0, top: 12 }),
      box(
        '',
        { left: 0, right: 0, top: 80, height: 152 },
        ground('row'),
        view('Select', HeroCard, { left: 16, top: 20 }),
        heading('BoosName', { left: 116, top: 18 }),
        starRow(18, { left: 116, top: 54 }),
        lifeBar('Bfb', { left: 116, top: 84, width: 190 }),
        paperText('JdlText', { left: 116, top: 110 }),
        softText('NoText', { text: caption('union_scshpmqs'), left: 334, top: 20 }),
        paperText('ReakLevel', {
          text: caption('union_scdjckxxxx'),
          right: 16,
          top: 8,
          height: 44,
          valign: 'middle',
          fontSize: 20,
          underline: true,
          tappable: true,
        }),
        each([1, 2, 3], (place) =>
          group(
            paperText(`Name${place}`, { left: 334, top: 22 + place * 30, fontSize: 20 }),
            numberText(`BattckNum${place}`, { right: 16, top: 22 + place * 30, fontSize: 20 }),
          ),
        ),
      ),
      softText('JsText', { text: caption('union_scjsjl'), left: 4, top: 252 }),
      view('Item2', HItemListRender4, { left: 96, top: 244 }),
      softText('ShText', { text: caption('union_scshjl'), left: 4, top: 304 }),
      view('Item1', HItemListRender4, { left: 96, top: 296 }),
      softText('SweepHint', { text: caption('union_xtzzsd'), left: 4, top: 304, visible: false }),
      plainButton('BtnRlok', caption('union_scphjl'), { right: 0, top: 248, width: 136 }),
      softText('Renewal', { text: caption('union_mzycx'), centerX: 0, bottom: 66, visible: false }),
      box(
        'Actions',
        { left: 0, right: 0, bottom: 0, height: 186 },
        paperText('BattckText', { left: 4, top: 14 }),
        softText('JjTime', { right: 4, top: 16 }),
        paperText('Num', { left: 4, top: 64 }),
        pictureButton('BtnBuy', 'btn_plus', { left: 150, top: 48, width: 56, height: 56 }),
        softText('BuyNum', { left: 216, top: 66 }),
        plainButton('BtnBattck', caption('union_scjh'), { ...BUTTON, left: 0 }),
        plainButton('BtnHj', caption('union_scjjhj'), { ...BUTTON, left: 149 }),
        plainButton('Btns', caption('union_scsd'), { ...BUTTON, right: 149 }),
        mainButton('Btntz', caption('union_sctz'), { ...BUTTON, right: 0 }),
      ),
    ),
  ),
) {
  declare model: UnionJoinModel;
  /** A floor that the guild has left behind; 0 for the one that it has reached. */
  #past = 0;
  /** Whether the one that it has reached is beaten, as only the last one stays. */
  #isOver = false;
  /** The one that the list was last turned to, as it is whenever the guild gets further. */
  #listed = 0;
  /**
   * Both clocks redraw through drawSpirit, which writes the two order lines together, and their
   * other callback asks the server for fresh times.
   */
  #cheered = new Countdown(
    this,
    () => this.drawSpirit(),
    () => this.ask(),
  );
  #rallied = new Countdown(
    this,
    () => this.drawSpirit(),
    () => this.ask(),
  );

  override initEvent(): void {
    onPick(this.CopyList, this, this.choose);
    // The floor is read at the click, so the ranking belongs to the floor shown at that moment,
    // also when it is a past one.
    this.ReakLevel.addEventListener('click', this, () =>
      UnionCopyRankingPopup.open({ model: this.model, floor: this.Data.topFloor }),
    );
    this.BtnRlok.addEventListener('click', this, this.showRewards);
    this.BtnBuy.addEventListener('click', this, this.buy);
    this.BtnBattck.addEventListener('click', this, this.cheer);
    this.BtnHj.addEventListener('click', this, this.rally);
    this.Btns.addEventListener('click', this, this.sweep);
    this.Btntz.addEventListener('click', this, this.challenge);
  }

  /**
   * With #past at 4 this asks for floor 4 with type 1. With 0 it sends floor 0 and type 0, which
   * leaves it to the server to name the floor the guild has reached.
   */
  override wish(): object {
    return { foolt: this.#past, type: Number(this.#past > 0) };
  }

  /**
   * Only an answer about the reached floor may update the guild's progress; one about a past floor
   * would set it back. Both values are stored before the base class takes the answer, because
   * #drawFloors reads them to tell beaten floors from open ones.
   */
  override take(info: FamilyCopyInfoResponse): void {
    const { familyMainInfo } = this.model;
    if (!this.#past) this.#isOver = !info.remHp;
    if (!this.#past && familyMainInfo) familyMainInfo.foolt = info.topFloor;
    super.take(info);
  }

  override commitData(): void {
    const { topFloor, hp = 0, remHp = 0, isBattleNum = 0, buyNum, battleNum, values } = this.Data;
    // A floor that the table does not know leaves the page as it was.
    const row = DataManager.getJsonItem('JsonFamilyBOSS', topFloor);
    if (!row) return;
    // A missing remHp counts as 0, thus as a beaten boss.
    const isAlive = remHp > 0;
    this.#drawFloors();
    this.Select.Data = { id: row.heros_Id, quality: row.boss_quality, level: row.hero_level };
    this.BoosName.text = text('union_scdjzmz', topFloor, row.name);
    HeroHelper.SetHeroStarQualif(row.boss_quality, this);
    // Without a total the bar is set to 0, which avoids dividing by zero.
    this.Bfb.value = hp ? remHp / hp : 0;
    // Rounding up keeps a living boss from showing 0%: 1 of 1000 left is 0.1 and reads 1%.
    this.JdlText.text = isAlive ? `${Math.ceil((remHp * 100) / hp)}%` : text('union_yjs');
    this.JdlText.color = colors.paper[isAlive ? 'text' : 'bad'];
    // Places count from 1 and `values` from 0, so values[0] goes to Name1 and BattckNum1. A place
    // that nobody holds gets a stock text and no damage.
    const names = numbered<UnionCopyPopup, 'Name'>(this, 'Name', 1, 3);
    numbered<UnionCopyPopup, 'BattckNum'>(this, 'BattckNum', 1, 3).forEach((damage, index) => {
      const { role, hurtNum } = values[index] ?? {};
      names[index]!.text = role?.nickname ?? text('union_scxyyd');
      damage.text = role ? StringHelper.formatNumber7(Number(hurtNum)) : '';
    });

    this.Item2.setData(undefined, row.killRew, 340, 40);
    // The silver earned so far replaces the amount in the table's own silver entry: with 250
    // earned, "9,99901,1" becomes "9,99901,250". An empty reward string becomes that entry alone,
    // while a string with other rewards but no silver entry stays unchanged.
    const silver = Math.ceil(isBattleNum * SILVER_A_DAMAGE);
    // ShText and SweepHint stand on the same spot, so their conditions exclude each other: silver
    // earned, or none yet. With the boss beaten neither shows.
    this.ShText.visible = this.Item1.visible = isAlive && silver > 0;
    this.SweepHint.visible = isAlive && !silver;
    // Damage pays silver also where the table names no other reward.
    if (silver)
      this.Item1.setData(undefined, row.battleRew.replace(/9,99901,\d+|^$/, `9,99901,${silver}`), 480, 40);
    // The whole block of tries, orders and buttons goes away with the boss, and Renewal takes its
    // place.
    this.Actions.visible = isAlive;
    this.Renewal.visible = !isAlive;
    this.Num.text = text('union_scfbsycs', battleNum);
    this.BuyNum.text = text('union_scsygmcs', buyNum);
    // A sweep needs damage the player has already done to this boss.
    this.Btns.disabled = isBattleNum <= 0;
    this.#startClocks();
  }

  #drawFloors(): void {
    const { topFloor } = this.Data;
    // The model holds the guild's floor, while topFloor may be a past one that the player is
    // looking at; it serves only until the model has its info.
    const reached = this.model.familyMainInfo?.foolt ?? topFloor;
    // With 7 reached, floor 6 is beaten and floor 8 closed. Floor 7 itself is open until #isOver
    // says that its boss has fallen too.
    const stateOf = (id: number): FloorCell['state'] => {
      if (id > reached) return 'closed';
      return id < reached || (id === reached && this.#isOver) ? 'beaten' : 'open';
    };
    const rows = Object.values(DataManager.getJson('JsonFamilyBOSS'));
    const cells = rows.map((row) => ({ row, isShown: row.id === topFloor, state: stateOf(row.id) }));
    // The extra cell has no row, which UnionCopyRender draws as a closed floor still to come and
    // choose() ignores.
    this.CopyList.array = [...cells, { isShown: false, state: 'closed' }] satisfies FloorCell[];
    // Redrawing must not pull the strip away from where the player has scrolled it, so it turns
    // only when the reached floor changes. Floor 7 is at index 6, and the opening animation runs
    // just the first time, while #listed is still 0.
    if (this.#listed === reached) return;
    this.CopyList.scrollToIndex(reached - 1);
    if (!this.#listed) ControlsHelper.startListAnimation(this.CopyList, 0);
    this.#listed = reached;
  }

  /**
   * Runs on every draw, so a clock follows the newest answer and one with no time left is stopped.
   * The closing drawSpirit() writes the texts even when neither clock runs.
   */
  #startClocks(): void {
    const { isacTime, buildTime } = this.Data;
    for (const [clock, seconds] of [
      [this.#cheered, isacTime],
      [this.#rallied, buildTime],
    ] as const) {
      const left = secondsLeft(this.Data, seconds);
      if (left > 0) clock.start(left);
      else clock.stop();
    }
    this.drawSpirit();
  }

  protected drawSpirit(): void {
    const { isac, isacTime, buildTime } = this.Data;
    const left = (seconds: number): string =>
      StringHelper.formatTime1(Math.ceil(secondsLeft(this.Data, seconds)));
    // The bonus is the number of cheers times the percentage of one: 3 cheers at 5 each would read
    // 15. Without a running time it is shown as 0, whatever isac says.
    this.BattckText.text = isacTime
      ? text('union_scqygjlsxsj', isac * cheers.percent, left(isacTime))
      : text('union_scqygjlzj', 0);
    this.BattckText.color = colors.paper[isacTime ? 'good' : 'soft'];
    // An empty text means that no rally is cooling down, the same condition by which rally() lets
    // a new one through.
    this.JjTime.text = buildTime ? text('union_jjlqsj', left(buildTime)) : '';
  }

  protected choose({ row }: FloorCell): void {
    if (!row) return;
    const reached = this.model.familyMainInfo?.foolt ?? 1;
    // Floors ahead of the guild are only answered with a toast, and the page keeps the floor it
    // shows.
    if (row.id > reached) return speaker.toast(text('union_scxytgboss'));
    // The reached floor is stored as 0 and not by its number, so that wish() asks for it as the
    // current one and take() goes on updating the progress. With 7 reached, picking 4 stores 4 and
    // picking 7 stores 0.
    this.#past = row.id < reached ? row.id : 0;
    this.ask();
  }

  protected showRewards(): void {
    // The rewards are those of the floor shown; its table row must exist here, unlike in
    // commitData, which checks for it.
    const row = DataManager.getJsonItem('JsonFamilyBOSS', this.Data.topFloor)!;
    PlaceRewardsPopup.Show({
      title: text('union_scphjl'),
      rows: ([1, 2, 3, 4, 5] as const).map((tier) => ({
        places: row[`ReankNum${tier}`],
        rewards: row[`Reward${tier}`],
      })),
    });
  }

  protected challenge(): void {
    // It hands itself on as `wanted`, so the fight starts by itself once a try has been bought.
    if (this.Data.battleNum <= 0) return this.#offer('union_scdbosstzcstz', this.challenge);
    this.model.dungeonFight.send({ floor: this.Data.topFloor });
  }

  protected sweep(): void {
    if (this.Data.battleNum <= 0) return this.#offer('union_scdbosstzcs', this.sweep);
    // Somebody else may have beaten the boss meanwhile.
    const refused = (): void => this.ask();
    // The request names no floor. A refusal asks for the page again, which brings the boss's
    // present state.
    this.act(unionJoin.familyCopyMopupReq, {}, { rewards: ['union_scrsdjl', 'union_scrgxnhdyxjl'], refused });
  }

  protected buy(): void {
    // The toast appears only while tries are left and more can be bought. With none left to buy
    // the call goes on to #offer, which has its own message for that.
    if (this.Data.battleNum > 0 && this.Data.buyNum > 0) speaker.toast(text('union_zxwstzscgm'));
    else this.#offer('union_scdbosstzcsgm');
  }

  /** `wanted` is what the try is for. */
  #offer(question: TextKey, wanted?: () => void): void {
    // Each is dearer than the one before.
    if (this.model.isAsking(unionJoin.familyCopyBuyReq)) return;
    // buyNum is how many tries may still be bought. It is kept here because the answer to the
    // dialog comes later, when Data may have changed.
    const { buyNum, isBattleNum = 0 } = this.Data;
    if (buyNum <= 0) return speaker.toast(text('union_scgmcsbz'));
    // forSale - buyNum is the number already bought. With 5 for sale, 3 left, a first price of 20
    // and a rise of 10, the next costs 20 + 2 * 10 = 40.
    const { forSale, price: first, rise } = dungeonTries;
    const price = amountAt(first) + (forSale - buyNum) * rise;
    // The damage note belongs to the sweep alone, told by comparing the function itself. So
    // sweep() must pass `this.sweep` and not an arrow function around it, or the note would
    // vanish.
    speaker.alert({
      title: text('union_scgmtzsc'),
      text: text(question, price),
      cancel: '',
      closable: true,
      ...(wanted === this.sweep && {
        note: text('union_shanghaijisuan', StringHelper.formatNumber6(isBattleNum)),
      }),
      // The price agreed to holds only for the buyNum it was worked out from. If that has changed,
      // the wanted action starts over: it makes a new offer, or goes ahead if a try is there by
      // now.
      done: (isSure) => {
        if (!isSure) return;
        // An answer that was lost with the connection may have made it dearer meanwhile.
        if (this.Data.buyNum !== buyNum) (wanted ?? this.buy).call(this);
        else if (hasGold(price)) this.#buyTry(wanted);
      },
    });
  }

  /**
   * Sends the purchase of a single try and corrects the counts on success without asking for the
   * page again.
   */
  #buyTry(wanted?: () => void): void {
    this.act(
      unionJoin.familyCopyBuyReq,
      { buyNum: 1 },
      {
        // The counts change before `wanted` runs, because challenge() and sweep() first look at
        // battleNum and would offer another try at 0.
        change: (shown) => {
          shown.battleNum += 1;
          shown.buyNum -= 1;
          speaker.toast(text('union_scgmcg'));
          wanted?.call(this);
        },
      },
    );
  }

  protected cheer(): void {
    // The limit is tested before the dialog, so nobody is asked to pay for a cheer that cannot
    // count.
    if (this.Data.isac >= cheers.most) return speaker.toast(text('union_jlsx'));
    const price = amountAt(cheers.price);
    speaker.alert({
      title: text('union_scts'),
      text: text('union_scxhztsgjl', price),
      cancel: '',
      closable: true,
      note: text('union_scjhghcygjl'),
      // Gold is checked after the player agrees, and the order is sent only if it suffices.
      done: (isSure) => isSure && hasGold(price) && this.#order(Order.cheer, 'union_scjhcg'),
    });
  }

  protected rally(): void {
    // Ordinary members may not rally, and nobody may while an earlier rally is still cooling down.
    // Unlike a cheer it has no price, so no gold is checked.
    if (DataManager.userValue.family_place === GuildPlace.member) return speaker.toast(text('union_zyfqjj'));
    if (this.Data.buildTime) return speaker.toast(text('union_zxjjlq'));
    speaker.alert({
      title: text('union_scts'),
      text: text('union_scfcjjtsxx'),
      cancel: '',
      done: (isSure) => isSure && this.#order(Order.rally, 'union_scryxqtcyfs'),
    });
  }

  /**
   * Common end of cheer() and rally(). It asks for the page again instead of counting here, as the
   * new bonus and the times for the clocks come from the server.
   */
  #order(type: number, done: TextKey): void {
    const change = (): void => {
      speaker.toast(text(done));
      this.ask();
    };
    this.act(unionJoin.familyCopyActiReq, { type }, { change });
  }
}
