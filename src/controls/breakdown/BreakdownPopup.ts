/*
 * Lets the player pick heroes or gear from a filtered list and asks the server what giving them up
 * yields. Choosing a kind selects its first filter, which rebuilds the offers and empties the
 * choice. Taps then move offers in and out of the choice, whose ids go out through GlobalModel.
 * The answer returns as "resolveEvent" and leads to a preview, a confirmation or the rewards,
 * depending on what was asked and whether the choice is still the same.
 */
import type { ResourceValue } from '#data/messages/common';
import { box, caption, dialog, group, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import {
  backdrop,
  chips,
  frame,
  ground,
  heading,
  mainButton,
  paperText,
  plainButton,
  qualityColor,
  softText,
  tabs,
} from '../kit';
import { LabelAlert } from '../LabelAlert';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { RewardPopup } from '../rewards/RewardPopup';
import { showTitle } from '../titles';
import { BreakdownRewPopup } from './BreakdownRewPopup';
import { BreakdownRewViewPopup } from './BreakdownRewViewPopup';
import { OfferCell } from './OfferCell';
import { kinds, MOST, type Offer, sorted, textsOf } from './offers';

const HEROES = 0;
const EQUIPMENT = 1;
/** Of all that the names of qualities are written for. */
const FIRST_QUALITY = 2;

/** Gives up heroes and gear for materials: the player chooses, sees what it would bring, and confirms. */
export class BreakdownPopup extends popup(
  viewOf(
    dialog(
      'BreakdownPopup',
      { width: 640, height: 1136 },
      backdrop(),
      box(
        '',
        { left: 14, right: 14, top: 60, bottom: 60, tappable: true },
        frame('分解'),
        tabs('ItemTab', ['武将', '装备', '宝物', '符石', '神物'], { x: 26, y: 84, width: 106, pitch: 114 }),
        softText('FjText', { left: 26, right: 26, top: 152, wrap: true }),
        chips('HeroTab', ['全', '蜀', '魏', '吴', '群', '枭'], { x: 26, y: 188, width: 84, pitch: 95 }),
        chips('QueryTab', ['', '', '', '', ''], { x: 26, y: 188, width: 104, pitch: 114 }),
        paperText('HeroNum', { left: 26, top: 248 }),
        paperText('FrText', { right: 26, top: 248 }),
        group(
          box(
            '',
            { left: 20, right: 20, top: 284, bottom: 112 },
            ground('hollow'),
            list('BorList', {
              itemRender: OfferCell,
              gapX: 8,
              gapY: 8,
              left: 10,
              right: 10,
              top: 10,
              bottom: 10,
            }),
            heading('Texts', { centerX: 0, centerY: 0 }),
          ),
        ),
        plainButton('BtnKsfr', caption('breakdown_kuaisufangrui'), { left: 24, bottom: 28 }),
        plainButton('BtnCk', caption('breakdown_chakan'), { centerX: 0, bottom: 28 }),
        mainButton('BtnXj', '分解', { right: 24, bottom: 28 }),
      ),
    ),
  ),
  { life: 'kept', opening: false, closing: false },
) {
  /** With the index of the tab: heroes, equipment, treasures, stones, artifacts. */
  static Show = (kind = HEROES) => BreakdownPopup.open(kind);
  /**
   * `declare` gives the inherited property a type without creating a field, which could overwrite
   * the value the base class keeps there.
   */
  declare Data: number;
  #kind = HEROES;
  /**
   * Index in the visible row of filters: for heroes the race, with 0 for all, for the other kinds
   * a step in quality.
   */
  #filter = 0;
  #offers: Offer[] = [];
  /** In the order in which they were chosen. */
  #chosen: Offer[] = [];
  /** Whether the answer to the last question is to be confirmed, and not only looked at. */
  #isGivingUp = false;

  override initUI(): void {
    this.ItemTab.items.forEach((item, kind) => (item.label = DataManager.GetLanguage(kinds[kind]!.name)));
    // The tab's index is the number of the race, so tab 1 reads restraint_race1. A text that isn't
    // found leaves the label blank.
    this.HeroTab.items.forEach(
      (item, race) => (item.label = DataManager.findLanguage(`restraint_race${race}`) ?? ''),
    );
  }

  override initEvent(): void {
    this.ItemTab.selectHandler = (kind) => this.#showKind(kind);
    this.HeroTab.selectHandler = (filter) => this.#showFiltered(filter);
    this.QueryTab.selectHandler = (filter) => this.#showFiltered(filter);
    onPick(this.BorList, this, this.choose);
    this.BtnKsfr.addEventListener('click', this, this.chooseFirst);
    this.BtnCk.addEventListener('click', this, this.ask, [false]);
    this.BtnXj.addEventListener('click', this, this.ask, [true]);
    // Answers are heard only while the popup is on display; one that comes after it was removed
    // opens nothing.
    this.addEventListener('added', this, this.listen);
    this.addEventListener('removed', this, this.stopListening);
  }

  override commitData(): void {
    // Selecting the tab runs its handler, #showKind, and from there the whole list is filled.
    this.ItemTab.select(this.Data);
  }

  #showKind(kind: number): void {
    // Set first, because #qualityOf and the filter's handler below read it.
    this.#kind = kind;
    const { action, hint } = textsOf(kind);
    showTitle(this.Title, action);
    this.BtnXj.label = action;
    this.FjText.text = hint;
    this.HeroTab.visible = kind === HEROES;
    this.QueryTab.visible = kind !== HEROES;
    // The first name belongs to quality 2. For equipment the first tab is quality 3 and takes the
    // second name; a quality beyond the names gets an empty label.
    const names = DataManager.GetLanguage('breakdown_jlxianjwb').split(',');
    this.QueryTab.items.forEach((item, index) => {
      const quality = this.#qualityOf(index);
      item.label = names[quality - FIRST_QUALITY] ?? '';
      item.labelColor = qualityColor(quality, 'paper');
    });
    // Goes on to #showFiltered through the tab's handler, so the offers are drawn without a
    // further call.
    (kind === HEROES ? this.HeroTab : this.QueryTab).select(0);
  }

  #showFiltered(filter: number): void {
    this.#filter = filter;
    this.#showOffers();
    this.BorList.scrollTo(0);
    ControlsHelper.startListAnimation(this.BorList, 10);
  }

  #showOffers(): void {
    const { none, available } = textsOf(this.#kind);
    this.#offers = sorted(kinds[this.#kind]!.offers().filter((offer) => this.#fits(offer)));
    // The choice must not outlive the list it was made from, or things no longer in view would be
    // sent to the server.
    this.#chosen = [];
    this.BorList.array = this.#offers;
    this.Texts.text = this.#offers.length ? '' : none;
    // Locked offers stay in the list but aren't counted as available, since choose() turns them
    // down.
    this.HeroNum.text = available(this.#offers.filter(({ isLocked }) => !isLocked).length);
    this.#showCount();
  }

  /** The player's own hero stands only among those of its side. */
  #fits({ quality, hero }: Offer): boolean {
    // What has no hero is sorted by quality alone.
    if (!hero) return quality === this.#qualityOf(this.#filter);
    if (this.#filter === 0) return hero.pid !== DataManager.userValue.hpid;
    // A hero without a row in JsonHero yields undefined, which equals no filter, so it appears
    // only under the first tab.
    return DataManager.getJsonItem('JsonHero', hero.id)?.race_new === this.#filter;
  }

  /** Equipment of the lowest quality is not worth a list. */
  #qualityOf(filter: number): number {
    // The first tab means quality 2, for equipment 3; the fifth means 6, for equipment 7.
    return filter + FIRST_QUALITY + (this.#kind === EQUIPMENT ? 1 : 0);
  }

  #showCount(): void {
    this.FrText.text = textsOf(this.#kind).chosen(this.#chosen.length);
  }

  protected choose(record: unknown, index: number): void {
    const offer = record as Offer;
    // Locked offers and a full choice return early, before the flag is turned, so isChosen and
    // #chosen keep saying the same.
    if (offer.isLocked) return void LabelAlert.Show(textsOf(this.#kind).locked);
    if (offer.isChosen) this.#chosen = this.#chosen.filter((other) => other !== offer);
    else if (this.#chosen.length < MOST) this.#chosen.push(offer);
    else return void LabelAlert.Show(DataManager.GetLanguage('breakdown_axzydsx'));
    offer.isChosen = !offer.isChosen;
    // Only the tapped cell is drawn again; the list may have no cell for the index.
    this.BorList.getCell(index)?.commitData();
    this.#showCount();
  }

  /** Fills up what can still be chosen, from the top of the list. */
  protected chooseFirst(): void {
    const left = MOST - this.#chosen.length;
    if (left === 0) return void LabelAlert.Show(DataManager.GetLanguage('breakdown_axzydsx'));
    // Earlier picks count towards the limit and are kept. If fewer offers are free than there is
    // room, all of those are taken.
    const added = this.#offers.filter(({ isLocked, isChosen }) => !isLocked && !isChosen).slice(0, left);
    for (const offer of added) offer.isChosen = true;
    this.#chosen.push(...added);
    this.BorList.refresh();
    this.#showCount();
  }

  /**
   * Ids in the order of choosing. showResult compares this string, so "7,12" and "12,7" count as
   * different choices.
   */
  get #pids(): string {
    return this.#chosen.map(({ pid }) => pid).join(',');
  }

  /** Asks the server what the chosen things would bring. */
  protected ask(isGivingUp: boolean): void {
    // Remembered for showResult, as the answer doesn't say whether it was meant as a preview or as
    // the step before giving up.
    this.#isGivingUp = isGivingUp;
    if (this.#chosen.length) {
      // Kinds count from 0 here but from 1 in the request, so equipment goes out as 2; showResult
      // subtracts the 1 again.
      GlobalModel.instance.doResolve(this.#pids, this.#kind + 1, 0);
      return;
    }
    const { noneChosen } = textsOf(this.#kind);
    LabelAlert.Show(isGivingUp ? noneChosen : DataManager.GetLanguage('breakdown_dqwxzdx'));
  }

  protected listen(): void {
    GlobalModel.instance.addEventListener('resolveEvent', this, this.showResult);
  }
  protected stopListening(): void {
    GlobalModel.instance.removeEventListener('resolveEvent', this, this.showResult);
  }

  /**
   * Handles both answers: what was done, and what would be gained. If the kind or the ids differ
   * from the present choice, the values are dropped and the question is put again with the same
   * intent, provided something is still chosen.
   */
  protected showResult(values: ResourceValue[], isDone: number, type: number, pids: string): void {
    // Takes the words from the kind in the answer, not from the open tab, which may have changed
    // since.
    const { result } = textsOf(type - 1);
    if (isDone) {
      RewardPopup.Show(values, result, DataManager.GetLanguage('breakdown_hdyxzy'));
      // Reads the offers anew and thereby clears the choice that has just been used up.
      this.#showOffers();
    } else if (type !== this.#kind + 1 || pids !== this.#pids) {
      // The choice has changed before the answer came: nothing else is given up.
      if (this.#chosen.length) this.ask(this.#isGivingUp);
    } else if (this.#isGivingUp) {
      // At this point the ids and type of the answer match the choice on display, so the player
      // confirms exactly what the values were worked out for.
      BreakdownRewPopup.Show(values, pids, type);
    } else {
      BreakdownRewViewPopup.Show(values, result);
    }
  }
}
