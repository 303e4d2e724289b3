/*
 * Lays out the window for draws and turns taps into requests. The chosen tab picks an entry of
 * `pools`, from which `onSelectTabbar` sets places, texts and prizes before `commitData` fills the
 * four offers with plans. A tap works out its plan afresh, and `#take` checks price and room
 * before the model asks for the draw. Two countdowns redraw the single special offer and the
 * advert button between answers.
 */
import { Countdown } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { DrawOffer } from '#controls/draws/DrawOffer';
import { goOnAt, GuidePopup } from '#controls/GuidePopup';
import { ground, heading, numberText, pictureButton, plainButton, softText, tabs } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { ResultCard } from '#controls/rewards/ResultCard';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { lightTabs } from '#controls/tabs';
import { moduleWindow, windowLayout } from '#controls/window';
import { gashapon } from '#data/addresses/gashapon';
import { Payment, specialDraw } from '#data/draws';
import { Slot } from '#data/Slot';
import { box, caption, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { roomFor } from '#helpers/bagRoom';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { GashaponExchangePopup } from './GashaponExchangePopup';
import type { GashaponModel } from './GashaponModel';
import { GashaponPreviewPopup } from './GashaponPreviewPopup';
import { freePlan, generalPlan, halfPriceTip, type Plan, specialPlan } from './plans';
import { contentOf, pools } from './pools';

export const ADVERT = 2;
const TEN = 10;
const HEROES = 0;
/**
 * Points shown for one draw, so ten read 100. This feeds the tips alone; the balance comes from
 * `integralNum`.
 */
const POINTS = 10;

/** The draws that a tab is for stand large at the top, the others small below them. */
const large = { y: 278, height: 188 };
const small = { y: 502, height: 108 };
/**
 * The columns stay put, while `onSelectTabbar` assigns `y` and `height` by tab.
 */
const columns = { One: 18, Ten: 314 };

/** Heroes and equipment are drawn here, one or up to ten at a time. */
export class GashaponView extends moduleWindow(
  viewOf(
    windowLayout(
      'GashaponModule',
      { title: caption('gashapon_gashapon') },
      tabs('TabBar', [caption('gashapon_herorecruitment'), caption('gashapon_equiptreasurehunt')], {
        x: 18,
        y: 84,
        width: 160,
      }),
      pictureButton('Explain', 'btn_help', { right: 24, top: 90 }),
      softText('MainPreview', {
        text: caption('gashapon_preview'),
        right: 84,
        top: 84,
        height: 50,
        valign: 'middle',
        underline: true,
      }),
      box(
        'Banner',
        { left: 18, right: 18, top: 138, height: 134, tappable: true },
        ground('plate_ink'),
        each([1, 2, 3, 4, 5], (place) =>
          view(`Prize${place}`, ResultCard, { x: 20 + (place - 1) * 110, y: 3, tappable: false }),
        ),
      ),
      view('SpecialRecruitmentOne', DrawOffer, { x: columns.One }),
      view('SpecialRecruitmentTen', DrawOffer, { x: columns.Ten }),
      view('GeneralRecruitmentOne', DrawOffer, { x: columns.One }),
      view('GeneralRecruitmentTen', DrawOffer, { x: columns.Ten }),
      heading('Title1', { left: 24, top: 470 }),
      softText('Tips1', { left: 132, top: 473 }),
      softText('GeneralPreview', { right: 26, top: 473, underline: true }),
      numberText('Have', { left: 26, bottom: 40 }),
      plainButton('AdvertisementTen', '', { centerX: 24, bottom: 18, width: 216, height: 56 }),
      softText('AdvertisementTips', {
        text: caption('gashapon_advertisementtips'),
        fontSize: 18,
        left: 26,
        bottom: 16,
      }),
      plainButton('Exchange', caption('gashapon_exchange'), {
        right: 22,
        bottom: 18,
        width: 150,
        height: 56,
      }),
    ),
  ),
) {
  declare model: GashaponModel;
  #tab = HEROES;
  /**
   * Redraws the single special offer while the wait runs, and asks for the state again at its end,
   * so that the server's answer confirms the free draw.
   */
  #free = new Countdown(
    this,
    () => this.#drawSpecialOne(),
    () => this.model.doGetGashapon(),
  );
  /** To the next advert that may be watched. */
  #advert = new Countdown(this, (seconds) => this.#drawAdverts(seconds));

  override initEvent(): void {
    this.TabBar.selectHandler = (tab) => this.onSelectTabbar(tab);
    this.Explain.addEventListener('click', this, () => ExplainPopup.Show(text('gashapon_info')));
    this.Exchange.addEventListener('click', this, () => GashaponExchangePopup.Show(this.model));
    // The row is read at the tap, so these listeners stay right when the tab changes.
    for (const node of [this.MainPreview, this.Banner])
      node.addEventListener('click', this, () => GashaponPreviewPopup.Show(this.#mainRow));
    this.GeneralPreview.addEventListener('click', this, () =>
      GashaponPreviewPopup.Show(this.#pool.lesser.row),
    );
    this.SpecialRecruitmentOne.Draw.addEventListener('click', this, this.takeSpecial, [1]);
    this.SpecialRecruitmentTen.Draw.addEventListener('click', this, this.takeSpecial, [TEN]);
    this.GeneralRecruitmentOne.Draw.addEventListener('click', this, this.takeGeneral, [1]);
    this.GeneralRecruitmentTen.Draw.addEventListener('click', this, this.takeGeneral, [TEN]);
    this.AdvertisementTen.addEventListener('click', this, this.takeForAdverts);
    // What the player owns can change while the window is open, and prices, counts and the mark on
    // the tab depend on it.
    for (const change of ['UpdatePushResources', 'ForMationEvent'] as const)
      this.hear(GlobalModel.instance, change, this.invalidNow);
  }

  /**
   * The `!` holds because `onSelectTabbar` lets no index through that has no entry in `pools`.
   */
  get #pool() {
    return pools[this.#tab]!;
  }
  get #isHeroes(): boolean {
    return this.#tab === HEROES;
  }
  /** The pool of the large draws. */
  get #mainRow(): number {
    // Heroes show the special draws large, equipment the ordinary ones, and the banner follows
    // suit.
    return this.#isHeroes ? this.#pool.special : this.#pool.general;
  }
  /** Until the next free draw; unknown before the server has told. */
  get #freeSeconds(): number {
    const { gashapon } = this.model;
    // Rounding up keeps the draw from looking free too early: 0.3 seconds left still count as 1.
    // `Infinity` does the same while there is no state yet.
    return gashapon ? Math.ceil(secondsLeft(gashapon, gashapon.freeRemainTime)) : Infinity;
  }

  onSelectTabbar(tab: number): void {
    // A tab without a pool, such as 2, falls back to heroes.
    this.#tab = pools[tab] ? tab : HEROES;
    this.TabBar.show(this.#tab);
    // The two pairs swap places: on heroes the special draws stand at 278 and the ordinary ones at
    // 502, on equipment the other way round.
    for (const count of ['One', 'Ten'] as const) {
      Object.assign(this[`SpecialRecruitment${count}`], this.#isHeroes ? large : small);
      Object.assign(this[`GeneralRecruitment${count}`], this.#isHeroes ? small : large);
    }
    const { title, tips } = this.#pool.lesser;
    this.Title1.text = text(title);
    this.Tips1.text = text(tips);
    this.GeneralPreview.text = text('gashapon_preview');
    // Sorted best first, so the banner gets the top five; a pool with fewer leaves the last places
    // with undefined `Data`.
    const best = contentOf(this.#mainRow);
    numbered<GashaponView, 'Prize'>(this, 'Prize', 1, 5).forEach(
      (prize, index) => (prize.Data = best[index]),
    );
    this.commitData();
    goOnAt(11803, 10702);
  }

  override commitData(): void {
    const { gashapon } = this.model;
    this.Have.text = text('gashapon_currentpoint') + String(gashapon?.integralNum ?? 0);
    this.#drawSpecialOne();
    this.#drawSpecialTen();
    this.#drawGeneral();
    // `#drawAdverts` is reached through this countdown alone, so it is started even without a
    // state, then with 0.
    this.#advert.start(gashapon ? secondsLeft(gashapon, gashapon.advRemainTime) : 0);
    // The offers above can be drawn without a state, but the free wait and the mark can't be told
    // yet and stay as they were.
    if (!gashapon) return;
    if (this.#freeSeconds > 0) this.#free.start(this.#freeSeconds);
    else this.#free.stop();
    // Taken from heroes and not from `#pool`, so the mark stays right while the equipment tab is
    // open.
    const { pool, special } = pools[HEROES];
    // A draw waits if it is free or if at least one item is there to pay for it; `specialPlan`
    // turns to gold when the item doesn't suffice.
    const waits = this.#freeSeconds === 0 || specialPlan(pool, special, 1).draw.isItem !== Payment.gold;
    lightTabs(this.TabBar, [waits, false]);
    GlobalModel.instance.redChange(Slot.freeDraw, Number(waits));
  }

  #planSpecial(count: 1 | 10): Plan {
    // Just the single special draw of heroes can be free; the other special draws go by item or
    // gold.
    const isFree = this.#isHeroes && count === 1 && this.#freeSeconds === 0;
    return isFree ? freePlan() : specialPlan(this.#pool.pool, this.#pool.special, count);
  }

  #drawSpecialOne(): void {
    const wait = this.#freeSeconds;
    const must = this.model.gashapon?.mustNum;
    // Both 0 and `Infinity` give an empty text, which `time &&` below passes on in place of the
    // countdown tip.
    const time = Number.isFinite(wait) && wait > 0 ? StringHelper.formatTime1(wait) : '';
    // The middle tip has three cases: empty before the state is known, the number of draws still
    // to go, such as 29, or the text for a count that has reached 0.
    const tips = [
      text('gashapon_pointone') + String(POINTS),
      must === undefined ? '' : must > 0 ? text('gashapon_surplusmust', must) : text('gashapon_mustget'),
      time && text('gashapon_countdownoffreenumbers', time),
    ];
    // On equipment the spread of `false` adds nothing, so neither `isMain` nor tips are set. On
    // heroes this offer is the main one while free, and the ten take over during the wait, so the
    // two don't stand out together.
    this.SpecialRecruitmentOne.Data = {
      ...this.#planSpecial(1),
      caption: text(this.#pool.specialOne),
      ...(this.#isHeroes && { isMain: wait === 0, tips }),
    };
  }

  #drawSpecialTen(): void {
    const tips = [
      text('gashapon_pointten') + String(POINTS * TEN),
      text('gashapon_mustoneget'),
      halfPriceTip(),
    ];
    this.SpecialRecruitmentTen.Data = {
      ...this.#planSpecial(TEN),
      caption: text(this.#pool.specialTen),
      ...(this.#isHeroes && { isMain: this.#freeSeconds > 0, tips }),
    };
  }

  #drawGeneral(): void {
    const { one, ten, some, general } = this.#pool;
    // The third part of `get_res` is the amount named in the tip: "1,2,50" would give 50. Without
    // a row or a third part there are no tips.
    const extra = DataManager.getJsonItem('JsonShopSummon', general)?.get_res.split(',')[2];
    const tips = extra ? [text('gashapon_ordinaryqualityequip'), text('gashapon_experiencegive', extra)] : [];
    const many = this.#planGeneral(TEN);
    // With 3 items the button reads as three draws, with 1 as a single one. With none the plan
    // still counts 10, so the text for ten is used.
    const counted = many.count === 1 ? text(one) : text(some, many.count);
    const isMain = !this.#isHeroes;
    this.GeneralRecruitmentOne.Data = { ...this.#planGeneral(1), caption: text(one), tips };
    this.GeneralRecruitmentTen.Data = {
      ...many,
      isMain,
      tips,
      caption: many.count < TEN ? counted : text(ten),
    };
  }

  #planGeneral(most: number): Plan {
    return generalPlan(this.#pool.pool, this.#pool.general, most);
  }

  protected takeSpecial(count: 1 | 10): void {
    // One may be free: nobody pays before that is known.
    if (!this.model.gashapon || this.model.isAsking(gashapon.getGashapon)) return;
    if (count === 1) goOnAt(11804);
    // `#take` has to stand first, since it is what asks for the draw: with the count tested first,
    // ten would never be requested.
    if (!this.#take(this.#planSpecial(count)) && count === 1) GuidePopup.Hide();
  }

  protected takeGeneral(most: number): void {
    this.#take(this.#planGeneral(most));
  }

  /** Prices and counts are those of this moment. Tells whether the draw was asked for. */
  #take({ draw, count, cost }: Plan): boolean {
    const { bid, full } = this.#pool;
    // Plans that are free or paid by adverts carry no `cost` and skip this check.
    if (cost && !UseItemAlert.CheckShow(...cost)) return false;
    // Compared with the whole count, so ten draws with room for two are refused outright and not
    // cut down to two.
    if (roomFor(bid) < count) {
      LabelAlert.Show(text(full));
      return false;
    }
    this.model.doGetGashaponReward(draw);
    return true;
  }

  /** Only one platform has adverts that pay for draws. */
  #drawAdverts(wait: number): void {
    const { advWatchNum = 0, advNeedNum = 0, isAdvSummon = 0 } = this.model.gashapon ?? {};
    // Without a state `isAdvSummon` counts as 0, so platform and tab alone decide whether the
    // button shows.
    this.AdvertisementTen.visible = this.AdvertisementTips.visible =
      GameConfig.os === 'qq' && this.#isHeroes && isAdvSummon === 0;
    // After 1 of 3 adverts the label ends in " 1/3"; once enough are watched the counter goes away
    // and the tap draws.
    const watched = advWatchNum < advNeedNum ? ` ${advWatchNum}/${advNeedNum}` : '';
    this.AdvertisementTen.label = wait ? StringHelper.formatTime1(wait) : text('gashapon_freeten') + watched;
    this.AdvertisementTen.disabled = wait > 0;
  }

  protected takeForAdverts(): void {
    const { advWatchNum = 0, advNeedNum = 0 } = this.model.gashapon ?? {};
    // A tap asks for an advert until enough are watched, and then takes the ten. That plan has no
    // `cost`, and `#take` doesn't read its `price` and `canPay`.
    if (advWatchNum < advNeedNum) PlatformManager.instance.Advert({ type: ADVERT, exData: 1 });
    else this.#take({ draw: specialDraw(TEN, Payment.adverts), count: TEN, price: '', canPay: true });
  }

  override close(): void {
    super.close();
    goOnAt(10705);
  }
}
