/*
 * Draws one tactic from the model's list and sends the player's choices back to the model. Apart
 * from its controls it keeps just a place in the list sorted by id; the getters work out the
 * tactic, its table row and the price anew on each read. commitData picks one of two frames by
 * whether the tactic is learnt, then leaves to drawPages what depends on the player's belongings.
 * Clicks on strengthening and unlocking are checked here first, and the display changes when the
 * model reports the answer.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { celebrate } from '#controls/gear/celebrate';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import {
  brushText,
  chips,
  colors,
  goldBar,
  ground,
  heading,
  inkSoftText,
  inkText,
  kit,
  mainButton,
  numberText,
  outline,
  paperText,
  pictureButton,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { pulse } from '#controls/pulse';
import { DropForwardAlert } from '#controls/sources/DropForwardAlert';
import { hasGold } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { ResourceValue } from '#data/messages/common';
import type { TemperamentValue } from '#data/messages/modules/temperament';
import { ResourceType } from '#data/ResourceType';
import { goldForExperience, TacticPayment } from '#data/tactics';
import { box, caption, checkBox, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ownedOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { gainsOf, TacticGain } from './TacticGain';
import type { TemperamentModel } from './TemperamentModel';
import { TemperamentOpenPopup } from './TemperamentOpenPopup';

/**
 * Shared by the card, the frames and the right arrow, which is placed from the right edge: 584 -
 * 42 = 542.
 */
const WIDTH = 584;
/**
 * The state of a tactic that is learnt; any other value is drawn as locked.
 */
const LEARNT = 1;

/** One tactic at a time: what it brings, and below it how it is learnt, or how the level of all of them rises. */
export class TemperamentView extends moduleWindow(
  viewOf(
    windowLayout(
      'TemperamentModule',
      { title: caption('temperament_temperament') },
      chips('TabList', [caption('temperament_tab')], { x: 18, y: 86, width: 130 }),
      pictureButton('Help', 'btn_help', { right: 24, top: 84 }),
      box(
        'Card',
        { x: 18, y: 140, width: WIDTH, height: 142 },
        ground('plate_ink'),
        box(
          '',
          { left: 4, right: 4, top: 4, bottom: 4, clips: true },
          image('', { skin: 'images/Controls/trigrams.png', centerX: 0, centerY: 0, alpha: 0.28 }),
        ),
        brushText('NameLittle', { fontSize: 46, centerX: 0, top: 14, ...outline(3) }),
        inkText('Selected', {
          text: caption('temperament_selected'),
          color: colors.ink.good,
          centerX: 0,
          top: 92,
        }),
        inkSoftText('Locked', { text: caption('temperament_locked'), fontSize: 22, centerX: 0, top: 92 }),
        plainButton('Select', caption('temperament_select'), { centerX: 0, top: 84, width: 140, height: 48 }),
        pictureButton('LeftMoveLittle', 'btn_next', { x: 42, y: 71, scaleX: -1.3, scaleY: 1.3 }),
        pictureButton('RightMoveLittle', 'btn_next', { x: WIDTH - 42, y: 71, scaleX: 1.3, scaleY: 1.3 }),
      ),
      box(
        '',
        { x: 18, y: 290, width: WIDTH, height: 132 },
        ground('hollow'),
        list('AttributeList', {
          itemRender: TacticGain,
          repeatX: 2,
          gapX: 8,
          gapY: 4,
          left: 12,
          right: 12,
          top: 8,
          bottom: 8,
        }),
      ),
      heading('LV', { x: 24, y: 434 }),
      box(
        '',
        { x: 140, y: 434, width: 456, height: 28 },
        goldBar('Exp', { width: 456, centerY: 0 }),
        inkText('ExpValue', { fontSize: 18, centerX: 0, centerY: 0, ...outline(3) }),
      ),
      box(
        'StrengthenFrame',
        { x: 18, y: 470, width: WIDTH, height: 216 },
        ground('row'),
        softText('Strengthen', { text: caption('temperament_strengthening'), left: 14, top: 8 }),
        list('StrengthenList', {
          itemRender: GoodsItemRender,
          vertical: false,
          gapX: 8,
          left: 12,
          right: 12,
          top: 36,
          height: 100,
        }),
        paperText('Nothing', { text: caption('temperament_nothing'), centerX: 0, top: 74 }),
        checkBox('OrNotDiamondStrengthening', { skin: kit('check'), left: 14, bottom: 18 }),
        paperText('DiamondStrengthening', {
          text: caption('temperament_diamondstrengthening'),
          left: 62,
          bottom: 34,
          fontSize: 20,
        }),
        numberText('Price', { left: 62, bottom: 8, fontSize: 20 }),
        mainButton('AllStrengthen', caption('temperament_onebondstrengthening'), {
          right: 14,
          bottom: 8,
          width: 200,
        }),
      ),
      box(
        'UnlockFrame',
        { x: 18, y: 470, width: WIDTH, height: 216 },
        ground('row'),
        view('Fragment', GoodsItemRender, { left: 60, top: 34 }),
        heading('TemperamentName', { left: 190, top: 44 }),
        numberText('ProgressValue', { left: 190, top: 82, fontSize: 28 }),
        softText('Needed', { left: 60, bottom: 26 }),
        mainButton('Unlock', caption('temperament_unlock'), { right: 14, bottom: 8, width: 200 }),
      ),
    ),
  ),
) {
  declare model: TemperamentModel;
  /** The place of the tactic that is shown, in the order of their ids. */
  #num = 0;

  /**
   * Both frames start hidden because drawPages goes by their visibility: a change heard before
   * commitData has found a tactic and its row then draws nothing.
   */
  override initUI(): void {
    this.Fragment.Name.visible = false;
    this.StrengthenFrame.visible = false;
    this.UnlockFrame.visible = false;
  }

  override initEvent(): void {
    // The one tab leads back to the tactic that is in use.
    this.TabList.selectHandler = () => this.showActive();
    this.LeftMoveLittle.addEventListener('click', this, this.turnPage, [-1]);
    this.RightMoveLittle.addEventListener('click', this, this.turnPage, [1]);
    this.Select.addEventListener('click', this, this.onClickSelect);
    this.AllStrengthen.addEventListener('click', this, this.onClickAllStrengthen);
    this.Unlock.addEventListener('click', this, this.onClickUnlock);
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('temperament_info')));
    // These changes go to drawPages alone. It renews counts, price and colours, while the list of
    // gains keeps its scroll position, which commitData would set again.
    for (const change of ['UpdatePushResources', 'ForMationEvent'] as const)
      this.hear(GlobalModel.instance, change, this.drawPages);
  }

  get #tactics(): TemperamentValue[] {
    // toSorted makes a copy, so the model's list keeps its own order and a place means the same
    // tactic in whatever order the entries arrived.
    return this.model.temperamentValue.toSorted((one, other) => one.id - other.id);
  }
  get #shown(): TemperamentValue | undefined {
    // Undefined as long as the list is empty, for instance before the first answer.
    return this.#tactics[this.#num];
  }
  get #row() {
    return DataManager.getJsonItem('JsonTemperaments', this.#shown?.id ?? 0);
  }
  /** The tactic whose highest level has to be reached before this one can be learnt. */
  get #before() {
    // open_limit is used as the id of another tactic, not as a level.
    return DataManager.getJsonItem('JsonTemperaments', this.#row?.open_limit ?? 0);
  }
  get #price(): number {
    // Priced by the experience that is still missing: at 30 of 100, gold is asked for 70.
    return goldForExperience(this.model.temperamentMaxExp - this.model.temperamentExp);
  }

  /** Turns to the tactic in use, or else to the first one. */
  showActive(): void {
    // findIndex gives -1 when no tactic is in use; without the lower bound of 0 there would be no
    // shown tactic at all.
    this.#num = Math.max(
      this.#tactics.findIndex(({ isOn }) => isOn === 1),
      0,
    );
    this.invalidNow();
  }
  /** Shows by itself what the tactic brings. */
  Show(): void {
    TemperamentOpenPopup.Show(this.#shown?.id ?? 0, this.model.temperamentLevel);
  }
  protected turnPage(by: number): void {
    // Paging stops at the ends instead of wrapping round: with three tactics, a step of 1 from
    // place 2 stays at 2.
    this.#num = Math.min(Math.max(this.#num + by, 0), this.#tactics.length - 1);
    this.invalidNow();
  }

  override commitData(): void {
    const tactic = this.#shown;
    const row = this.#row;
    this.TabList.show(-1);
    // Until the first answer there is no tactic, and leaving here keeps both frames hidden as
    // initUI set them.
    if (!tactic || !row) return;
    const isLearnt = tactic.state === LEARNT;
    this.NameLittle.text = StringHelper.unicodeDecode(row.name);
    // A tactic that is not learnt gets the colour of quality 1, whatever its own quality is.
    this.NameLittle.color = qualityColor(isLearnt ? row.quality : 1, 'ink');
    this.LeftMoveLittle.visible = this.#num > 0;
    this.RightMoveLittle.visible = this.#num < this.#tactics.length - 1;
    // Exactly one of these three is visible: Locked while the tactic is not learnt, otherwise
    // Selected or Select depending on isOn. They share the same spot on the card, so the
    // conditions must go on excluding each other.
    this.Locked.visible = !isLearnt;
    this.Selected.visible = isLearnt && tactic.isOn === 1;
    this.Select.visible = isLearnt && tactic.isOn !== 1;

    const { temperamentLevel: level, temperamentExp: exp, temperamentMaxExp: most } = this.model;
    this.AttributeList.array = gainsOf(row, level);
    // The list counts from 0 and levels from 1, so level 5 scrolls to index 4; the lower bound
    // keeps level 0 at index 0.
    this.AttributeList.scrollToIndex(Math.max(level - 1, 0));
    this.LV.text = `LV:${level}`;
    // A maximum of 0 stands for the top level: the bar is full, the text says so, and nothing is
    // divided by 0. Below the top, 30 of 120 fills a quarter.
    this.Exp.value = most > 0 ? exp / most : 1;
    this.ExpValue.text = most > 0 ? `${exp}/${most}` : text('temperament_top');
    this.StrengthenFrame.visible = isLearnt;
    this.UnlockFrame.visible = !isLearnt;
    // Has to follow the two lines that set the frames' visibility, since drawPages chooses by it.
    this.drawPages();
  }

  /** What the player has for it. */
  protected drawPages(): void {
    if (this.StrengthenFrame.visible) this.#drawStrengthening();
    else if (this.UnlockFrame.visible) this.#drawUnlocking();
  }

  // Raising the level

  /** Pages of tactics that are learnt already: only those are used up for the level. */
  get #usable(): number[] {
    // Gives the ids of the pages, not of the tactics; a tactic without a table row adds a 0.
    return this.#tactics
      .filter(({ state }) => state === LEARNT)
      .map(({ id }) => DataManager.getJsonItem('JsonTemperaments', id)?.fragment_id ?? 0);
  }

  #drawStrengthening(): void {
    const pages = DataManager.FragmentItems;
    // All of FragmentItems is listed here, whether or not the tactics they belong to are learnt;
    // the pulse at the end looks for usable ones.
    this.StrengthenList.array = pages.map(
      ({ fragmentId: id, num }) => new ResourceValue({ bid: ResourceType.TacticsBid, id, num }),
    );
    this.Nothing.visible = pages.length === 0;
    this.Price.text = `${text('shop_diamonds')}：${this.#price}`;
    this.Price.color = colors.paper[this.#price <= DataManager.userValue.gold ? 'good' : 'bad'];
    // The row is taken as given because commitData shows this frame only after it has found one.
    const { open_lv } = this.#row!;
    // open_lv serves twice: as the highest shared level that this tactic allows and as the lowest
    // player level that it asks for. With an open_lv of 10, tactics at level 9 can rise for a
    // player of level 10, but not for one of level 9, and not once the tactics stand at 10
    // themselves.
    const canRise = this.model.temperamentLevel < open_lv && DataManager.userValue.level >= open_lv;
    // The button pulses for usable pages only; having enough gold does not set it off.
    pulse(this.AllStrengthen, canRise && pages.some(({ fragmentId }) => this.#usable.includes(fragmentId)));
  }

  protected onClickAllStrengthen(): void {
    // The checkbox decides how the level is paid for. Gold is compared with the price of the
    // missing experience, whereas for pages it is enough here that there are some.
    const isForGold = this.OrNotDiamondStrengthening.selected;
    if (isForGold && !hasGold(this.#price)) return;
    if (!isForGold && !DataManager.FragmentItems.length) return speaker.toast(text('temperament_nothing'));
    // Without a row the limit is 0, which a level of 0 already meets, so the click ends in the
    // next toast and nothing is sent.
    const { open_lv = 0 } = this.#row ?? {};
    if (this.model.temperamentLevel >= open_lv) return speaker.toast(text('temperament_upperlevellimit'));
    if (DataManager.userValue.level < open_lv)
      return speaker.toast(text('temperament_characterinsufficientgrade'));
    this.model.doGetStrengthTemperament(TacticPayment[isForGold ? 'gold' : 'fragments']);
  }

  showStrengthened(hasRisen: boolean): void {
    // The new level is drawn before the label is celebrated.
    this.invalidNow();
    if (hasRisen) celebrate(text('temperament_raised'), [this.LV]);
  }

  // Learning and choosing

  /** The pages of the tactic that is shown, and how many the player has. */
  get #pages() {
    // The defaults let onClickUnlock read this getter before it has made sure that there is a row.
    const { fragment_id: id = 0, fragment_nums: needed = 0 } = this.#row ?? {};
    const value = new ResourceValue({ bid: ResourceType.TacticsBid, id, num: 1 });
    return { value, needed, owned: ownedOf(value) };
  }

  #drawUnlocking(): void {
    const { value, needed, owned } = this.#pages;
    const { name, quality, open_lv } = this.#row!;
    this.Fragment.Data = value;
    this.TemperamentName.text = StringHelper.unicodeDecode(name);
    this.TemperamentName.color = qualityColor(quality, 'paper');
    // Owning no pages never counts as enough here, even where none are needed.
    const isEnough = owned > 0 && owned >= needed;
    this.ProgressValue.text = `${owned}/${needed}`;
    this.ProgressValue.color = colors.paper[isEnough ? 'good' : 'bad'];
    const isGrown = DataManager.userValue.level >= open_lv;
    // Without a tactic before this one the level is 0: the shorter text is chosen, and the
    // comparison of levels for the colour holds by itself.
    const level = this.#before?.open_lv ?? 0;
    this.Needed.text = level
      ? text('temperament_needLevel', open_lv, level)
      : text('temperament_need', open_lv);
    this.Needed.color = colors.paper[isGrown && this.model.temperamentLevel >= level ? 'soft' : 'bad'];
    pulse(this.Unlock, isEnough && isGrown);
  }

  protected onClickUnlock(): void {
    const row = this.#row;
    const { value, needed, owned } = this.#pages;
    if (!row) return;
    // The checks run from pages to the player's level to the tactic before, and the first that
    // fails ends the click, so one obstacle is named at a time. With 15 of 20 pages the alert for
    // the missing item opens and nothing is sent.
    if (owned < needed) return void DropForwardAlert.Show(value);
    if (DataManager.userValue.level < row.open_lv)
      return speaker.toast(text('temperament_characterinsufficientgrade'));
    const before = this.#before;
    // The tactic before must have been raised to its own limit: if that is 10, a shared level of 9
    // is refused with its name, and 10 passes. Where no tactic comes before, the check is skipped.
    if (before && this.model.temperamentLevel < before.open_lv)
      return speaker.toast(text('temperament_insufficientgrade', StringHelper.unicodeDecode(before.name)));
    this.model.doGetUnlockTemperament(row.id);
  }

  protected onClickSelect(): void {
    // Nothing is marked as in use yet; the model changes the flags when the answer comes.
    if (this.#shown) this.model.doGetSelectTemperament(this.#shown.id);
  }

  showUnlocked({ id }: TemperamentValue): void {
    this.#celebrateTactic('temperament_learnt', id);
  }
  showSelected({ id }: TemperamentValue): void {
    this.#celebrateTactic('temperament_chosen', id);
  }
  /**
   * The common end of learning and choosing. The model has patched its list before it sends either
   * event, so the redraw already shows the new state when the name is celebrated. An id without a
   * row gives an empty name.
   */
  #celebrateTactic(said: 'temperament_learnt' | 'temperament_chosen', id: number): void {
    this.invalidNow();
    const { name = '' } = DataManager.getJsonItem('JsonTemperaments', id) ?? {};
    celebrate(text(said, StringHelper.unicodeDecode(name)), [this.NameLittle]);
  }
}
