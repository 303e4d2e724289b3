/*
 * Shows and trains the single piece that a hero wears, through five tabs: an overview, three steps
 * that share one layout, and cultivation. The hero comes in through commitData, which looks up the
 * worn piece; selecting a tab then leads to onCommanderTab, which draws it from that piece. Taps
 * send requests through the kind, and the answers come back through upDataFact or dressed, which
 * select a tab again and so redraw. Cultivation keeps itself going: an answer starts a timer, and
 * the timer sends the next request. The two classes at the end differ in their kind and in the
 * name under which they hear of a change of dress.
 */
import { celebrate } from '#controls/gear/celebrate';
import { showBond } from '#controls/gear/bondLines';
import { cell, HIGHEST_QUALITY, milestonesOf, type GrownPiece, type Milestone } from '#controls/gear/grown';
import { FormationFetishPopup } from '#controls/gear/FormationFetishPopup';
import { statsOf } from '#controls/gear/kinds';
import { showPiece } from '#controls/gear/layouts';
import { WeaponSelectPopup } from '#controls/gear/WeaponSelectPopup';
import { CostLine } from '#controls/cost';
import { FormationPropertyPopup } from '#controls/dialogs/FormationPropertyPopup';
import { showGrowth } from '#controls/growth';
import { colors } from '#controls/kit';
import { useUp } from '#controls/precious';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { lightTabs } from '#controls/tabs';
import { TapGuard } from '#controls/TapGuard';
import { ResourceValue } from '#data/messages/common';
import type { HeroInfo } from '#data/messages/hero';
import { FormationPropertyData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import { GoodsData } from '#data/selection';
import type { Label } from '#engine/Label';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesIn, attributesText, attributeText } from '#helpers/attributes';
import { itemOf, ownedOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { GearStep } from '#managers/global/events';
import type { TrainingTab } from '../training';
import { grownLayout } from './grownLayout';
import { artifactTraining, mountTraining, type TrainedKind } from './grownKinds';

/**
 * Passed to kind.dress as its last argument, to tell the two directions apart.
 */
const PUT_ON = 1;
const TAKE_OFF = 2;
/** A request goes out at most once in this time. */
const PAUSE = 350;
/** Between two cultivations that follow each other by themselves. */
const NEXT_CULTIVATION = 1000;
/**
 * Positions in FetishTab. Positions 1 to 4 are also the step numbers that upDataFact receives, so
 * the order of the tabs cannot change alone.
 */
const OVERVIEW = 0;
const STAR = 3;
const CULTIVATION = 4;

/** Trains the one artifact or mount of a hero. It takes the hero as its data and asks for nothing else. */
abstract class GrownTab extends viewOf(grownLayout) implements TrainingTab {
  declare Data: HeroInfo | undefined;
  protected abstract readonly kind: TrainedKind;
  /**
   * Looked up in commitData and dressed and kept until the next of these; undefined while the hero
   * wears nothing of this kind.
   */
  #piece: GrownPiece | undefined;
  #heroPid = 0;
  /** What the next star will use up. */
  #materials: number[] = [];
  #guard = new TapGuard();
  /**
   * Both cost lines write into labels of the view, so these must exist before the fields are set.
   * #showCount writes into the labels of #item as well.
   */
  #item = new CostLine(this.ItemDesc1, this.ItemNum1);
  #silver = new CostLine(this.ItemDesc2, this.ItemNum2);

  override initUI(): void {
    const { texts, refining } = this.kind;
    this.FetishAttrTitle.text = text(texts.stats);
    this.TalentTitle.text = text(texts.talent);
    this.CharTitle.text = text(texts.character);
    this.FettersTitle.text = text(texts.bond);
    this.TfDesc.text = text(texts.details);
    this.NoDesc.text = text(texts.none);
    // In the order of the tabs: the third name, at position 2, is the one that differs between the
    // kinds.
    const names = ['formation_newswzl', 'gear_advance', refining, 'gear_star', 'gear_cultivate'] as const;
    this.FetishTab.items.forEach((item, index) => (item.label = text(names[index]!)));
  }

  override initEvent(): void {
    this.FetishTab.selectHandler = this.onCommanderTab.bind(this);
    this.BtnNo.addEventListener('click', this, this.choose);
    this.BtnReplace.addEventListener('click', this, this.choose);
    this.BtnRemove.addEventListener('click', this, this.takeOff);
    this.BtnMaterial.addEventListener('click', this, this.chooseMaterial);
    this.BtnUpData.addEventListener('click', this, this.onBtnUpData);
    this.TfDesc.addEventListener('click', this, this.showDetails);
    this.StarInfo.addEventListener('click', this, this.onStarInfo);
    this.addEventListener('removed', this, this.clear);
  }

  /**
   * Another hero starts at the overview, while fresh data for the same hero keeps the open tab.
   * With tab 3 open, the same pid selects 3 again and another pid selects 0; a selectedIndex of
   * -1, with no tab chosen, is raised to 0. Without a hero the pid is 0.
   */
  override commitData(): void {
    const pid = this.Data?.heroValue?.pid ?? 0;
    this.#piece = this.kind.wornBy(pid);
    const isOther = pid !== this.#heroPid;
    this.#heroPid = pid;
    this.FetishTab.select(isOther ? OVERVIEW : Math.max(this.FetishTab.selectedIndex, OVERVIEW));
  }

  /** A piece was put on or taken off. */
  protected dressed(): void {
    this.#piece = this.kind.wornBy(this.#heroPid);
    this.FetishTab.select(OVERVIEW);
  }

  /** A piece was trained: 1 its level, 2 refinement, 3 star, 4 cultivation. */
  upDataFact(step: GearStep, pid: number): void {
    // The player may have turned to another hero, or away from the step, before the answer came.
    if (!this.stage || pid !== this.#piece?.pid) return;
    // Must be read before the select below, after which the selected tab would equal the step in
    // any case. Cultivation goes on only if the player was still on its tab when the answer came.
    const goesOn = step === CULTIVATION && this.FetishTab.selectedIndex === step;
    this.FetishTab.select(step);
    const said = [
      'formation_newjjcg',
      this.kind.texts.refinedSuccess,
      'formation_newsxcg',
      'formation_newpycg',
    ] as const;
    // Comes after the select, so that the value labels are already redrawn. Steps count from 1 and
    // the list from 0: step 3 takes 'formation_newsxcg'.
    celebrate(text(said[step - 1]!), valueLabels(this));
    if (goesOn) timer.once(NEXT_CULTIVATION, this, this.cultivateOn);
  }

  /** Nothing goes on unseen. */
  clear(): void {
    timer.clear(this, this.cultivateOn);
    this.#materials = [];
    this.FetishTab.show(OVERVIEW);
  }

  /**
   * Runs for each selected tab. Leaving cultivation stops the waiting timer, while a redraw of
   * cultivation itself lets it run. Without a piece there is nothing to train, so the selection
   * goes back to the overview; that second call passes the check and draws the empty state.
   */
  onCommanderTab(index: number): void {
    if (index !== CULTIVATION) timer.clear(this, this.cultivateOn);
    if (!this.#piece && index !== OVERVIEW) return this.FetishTab.select(OVERVIEW);
    // They were chosen for the piece that was worn then.
    this.#materials = [];
    this.#draw(index);
    FormationRedAlert.instance.refreshHeroType(this.kind.red);
    this.isRed();
  }

  isRed(): void {
    // The kind reports on four steps counted from 0, while tab 0 is the overview and stays unlit.
    // If ready[1] alone is true, tab 2 lights up, and the button pulses while tab 2 is open. On
    // the overview the index is -1, which finds nothing and gives false.
    const ready = this.kind.steps(this.#heroPid);
    lightTabs(this.FetishTab, [false, ...[0, 1, 2, 3].map((step) => ready[step] ?? false)]);
    pulse(this.BtnUpData, ready[this.FetishTab.selectedIndex - 1] ?? false);
  }

  // What is shown

  #draw(index: number): void {
    const piece = this.#piece;
    this.FetishBox1.visible = piece !== undefined && index === OVERVIEW;
    this.FetishBox2.visible = index !== OVERVIEW;
    this.FetishBox3.visible = !piece;
    this.TfDesc.visible = piece !== undefined;
    this.StarInfo.visible = this.StarDescBox.visible = index === STAR;
    // Without a piece the item stays undefined and the name empty; the boxes set above then leave
    // FetishBox3 to be seen, and the drawing ends before any step.
    const item = piece && itemOf({ bid: this.kind.bid, id: this.kind.idOf(piece) });
    showPiece(this, item, item?.name ?? '', 320);
    this.FetishLevelDesc.text = piece
      ? text('formation_newswnr', piece.level, piece.refineLevel, piece.star, text(this.kind.refining))
      : '';
    if (!piece) return;
    if (index === OVERVIEW) this.#drawOverview(piece);
    else if (index === CULTIVATION) this.#drawCultivation(piece);
    else this.#drawStep(piece, index);
  }

  #drawOverview(piece: GrownPiece): void {
    const stats = statsOf(piece);
    statLabels(this).forEach((label, index) => (label.text = attributeText(stats[index]!, ' ')));
    const { talents, characteristics } = milestonesOf(this.kind, this.#quality(piece));
    // The comparison is strict and find takes the first match, so the milestones must be sorted by
    // level. With milestones at 10, 20 and 30, a piece of level 10 is told about 20, and one of
    // level 30 gets the closing text.
    const isAhead = ({ level }: Milestone): boolean => level > piece.level;
    const [talent, characteristic] = [talents.find(isAhead), characteristics.find(isAhead)];
    announce(
      [this.Talent1, this.Talent2, this.Talent3],
      talent,
      talent ? text('formation_newswtflevel', talent.number) : text('formation_newswtfu'),
    );
    announce(
      [this.Char1, this.Char2, this.Char3],
      characteristic,
      characteristic ? text('formation_newswtxlevel', characteristic.level) : text('formation_newswhdsytx'),
    );
    showBond(this, this.kind, this.kind.idOf(piece));
  }

  /** Level, refinement and star are told in the same way, each from its own table. */
  #drawStep(piece: GrownPiece, index: number): void {
    const { texts, refining } = this.kind;
    const step = this.#step(piece, index);
    // The present row gives the current gains and also the price of the step; the next row gives
    // the gains after it. Without a next row the piece is at the top: the button gives way to
    // Title2 and no costs are drawn.
    const [now, next] = [step.row(0), step.row(1)];
    const column = (row: object | undefined) => attributesIn(cell(row, step.gains));
    showGrowth(
      this,
      { title: text(step.title, step.value), attributes: column(now) },
      next && { title: text(step.title, step.value + 1), attributes: column(next) },
    );
    this.PromptDesc.text = index === 2 ? text(texts.refiningNote) : '';
    this.BtnUpData.label = text((['gear_advance', refining, 'gear_star'] as const)[index - 1]!);
    this.BtnUpData.visible = next !== undefined;
    this.Title2.visible = next === undefined;
    this.BtnMaterial.visible = index === STAR && next !== undefined;
    // The price depends on quality: quality 3 reads the column cons_3. A cell 'a|b' gives a to the
    // item line and b to the silver line. An empty cell splits into one empty string, which the
    // filter drops.
    const costs = next
      ? cell(now, `cons_${this.#quality(piece)}`)
          .split('|')
          .filter(Boolean)
      : [];
    // Set on every draw, because #showCount switches the underline of this same label off.
    this.ItemDesc1.underline = true;
    this.#item.draw(costs[0]);
    this.#silver.draw(costs[1]);
    // Has to follow the cost lines: #drawStar puts the count of chosen pieces over what #item has
    // drawn.
    if (index === STAR) this.#drawStar(piece, next);
  }

  #drawStar(piece: GrownPiece, next: object | undefined): void {
    const bonus = cell(next, 'extra_attr');
    this.StarDesc1.text = bonus && text('formation_newjx', piece.star + 1);
    this.StarDesc2.text = attributesText(bonus);
    if (next) this.#showCount(this.Name.text, this.#materials.length, this.#needed(piece));
  }

  #drawCultivation(piece: GrownPiece): void {
    // Without a row for this level both limits are 0 and the button stays hidden.
    const { trans_num: most = 0, trans_lock_num: lock = 0 } = this.#levelRow(piece.level) ?? {};
    showGrowth(this, { title: text('formation_curattrlabel'), attributes: statsOf(piece) });
    // Full means that the count has reached its limit and the level has reached the lock. With a
    // limit of 5, a lock at level 20 and a piece of level 10 cultivated 5 times, it is not full:
    // the prompt names level 20 and the limit there, the button stays, and a tap on it ends in the
    // toast of #canCultivate.
    const isFull = lock <= piece.level && piece.trans >= most;
    this.PromptDesc.text = isFull
      ? text('gear_top')
      : text('formation_newswpynr', lock, this.#levelRow(lock)?.trans_num);
    this.BtnUpData.label = text('formation_newswzdpy');
    this.BtnUpData.visible = most > 0 && !isFull;
    this.Title2.visible = this.BtnMaterial.visible = false;
    // One cultivation costs one item, shown in the second line. The first line is drawn without a
    // cost and then filled with the count, in that order, since both write into the same labels.
    this.#silver.draw(`${this.#cultivationKey},1`);
    this.#item.draw();
    this.#showCount(text('formation_newswpycs'), piece.trans, most);
  }

  /** Where no item is paid, the first line counts something else. */
  #showCount(name: string, count: number, needed: number): void {
    const { text: color, good } = colors.paper;
    Object.assign(this.ItemDesc1, { visible: true, text: name, color, underline: false });
    const numbers = { text: `${count}/${needed}`, color: count >= needed ? good : color };
    Object.assign(this.ItemNum1, { visible: true, ...numbers });
  }

  /**
   * Takes index 1 to 3 only; #draw sends the overview and cultivation elsewhere. The row function
   * counts from the present value, so for a piece of level 7 row(1) looks up 8.
   */
  #step(piece: GrownPiece, index: number) {
    const { levels, refinements, stars, gains } = this.kind;
    const quality = this.#quality(piece);
    const [table, value, title] = (
      [
        [levels, piece.level, 'formation_newswjj'],
        [refinements, piece.refineLevel, 'formation_dsj'],
        [stars, piece.star, 'formation_dsx'],
      ] as const
    )[index - 1]!;
    const row = (more: number): object | undefined => DataManager.getJsonItem(table, value + more);
    return { row, value, title, gains: index === 2 ? `attr_${quality}` : gains(piece, quality) };
  }

  /**
   * Picks the columns cons_ and attr_, so it is capped at HIGHEST_QUALITY. A piece without a table
   * row counts as quality 1.
   */
  #quality(piece: GrownPiece): number {
    const quality = DataManager.getJsonItem(this.kind.table, this.kind.idOf(piece))?.quality ?? 1;
    return Math.min(quality, HIGHEST_QUALITY);
  }
  #levelRow(level: number) {
    return DataManager.getJsonItem(this.kind.levels, level);
  }
  /**
   * The number stands in the row of the present star, not of the one to be reached.
   */
  #needed({ star }: GrownPiece): number {
    return DataManager.getJsonItem(this.kind.stars, star)?.cons_num ?? 0;
  }
  get #cultivationKey(): string {
    return `${ResourceType.DirectBid},${this.kind.item}`;
  }

  // What is tapped

  protected onBtnUpData(): void {
    const piece = this.#piece;
    if (!piece) return;
    const { kind } = this;
    const index = this.FetishTab.selectedIndex;
    // A star is paid with chosen pieces, so their number is checked here instead of the cost
    // lines.
    if (index === STAR) {
      const needed = this.#needed(piece);
      if (this.#materials.length < needed)
        return speaker.toast(text('gear_starShort', this.Name.text, needed));
    } else if (!this.#silver.check() || !this.#item.check()) return;
    if (index === CULTIVATION && !this.#canCultivate(piece))
      return speaker.toast(text('formation_newswpysx'));
    // Asked last, so that a tap refused for its price or limit does not reach the guard. A tap
    // that passes also drops the waiting cultivation, or the timer would send a second request
    // soon after it.
    if (!this.#guard.pass(PAUSE)) return;
    timer.clear(this, this.cultivateOn);
    if (index === 1) kind.levelUp(piece.pid);
    if (index === 2) kind.refine(piece.pid);
    if (index === STAR) this.#addStar(piece);
    if (index === CULTIVATION) kind.cultivate(piece.pid);
  }

  #addStar(piece: GrownPiece): void {
    const { kind } = this;
    const { name = '', quality = 1 } = itemOf({ bid: kind.bid, id: kind.idOf(piece) }) ?? {};
    // The list is replaced and not changed in place wherever a choice is made or cleared. The
    // callback therefore still sends the pieces named here, even if a tab change empties
    // #materials before it runs.
    const materials = this.#materials;
    useUp(
      materials.map(() => ({ name, quality })),
      () => kind.addStar(piece.pid, materials),
    );
  }

  /** One tap goes on cultivating for as long as the player watches and can pay. */
  protected cultivateOn(): void {
    // Sends at most one request and sets no timer after it; the next round starts in upDataFact
    // when the answer comes. If the items run out or the limit is reached, nothing is sent and the
    // chain ends until the next tap.
    const piece = this.#piece;
    if (!piece || !this.stage || this.FetishTab.selectedIndex !== CULTIVATION) return;
    // Other popups may lie over the tab: it waits until they are gone.
    if (!this.#isSeen) return timer.once(NEXT_CULTIVATION, this, this.cultivateOn);
    const owned = ownedOf({ bid: ResourceType.DirectBid, id: this.kind.item });
    if (owned > 0 && this.#canCultivate(piece)) this.kind.cultivate(piece.pid);
  }

  get #isSeen(): boolean {
    // Asks the stage which node lies at the middle of the button. For a button of 200 by 60 that
    // is the point (100, 30), turned into stage coordinates; a node outside this tab means that
    // something covers it.
    const { width, height } = this.BtnUpData;
    const { x, y } = this.BtnUpData.localToGlobal(width / 2, height / 2);
    return this.contains(this.stage?.nodeAt(x, y));
  }

  #canCultivate({ level, trans }: GrownPiece): boolean {
    return trans < (this.#levelRow(level)?.trans_num ?? 0);
  }

  protected choose(): void {
    const { picker, texts } = this.kind;
    WeaponSelectPopup.Show(this, this.wear, [picker.unworn], [], text(texts.choose), picker.kind);
  }
  /**
   * Does nothing without a hero, whose pid is then 0. The tab itself changes later, when dressed
   * looks the piece up again.
   */
  protected wear({ pid }: GrownPiece): void {
    if (this.#heroPid) this.kind.dress(this.#heroPid, pid, PUT_ON);
  }
  protected takeOff(): void {
    if (this.#piece) this.kind.dress(this.#heroPid, this.#piece.pid, TAKE_OFF);
  }

  /** Only pieces that nobody wears and nothing was spent on. */
  protected chooseMaterial(): void {
    const { picker, texts, idOf } = this.kind;
    if (!this.#piece) return;
    const filters = [picker.unworn, picker.untrained, picker.same];
    const title = text(texts.choose);
    const id = idOf(this.#piece);
    WeaponSelectPopup.Show(this, this.useUp, filters, [], title, picker.kind, undefined, id);
  }
  protected useUp({ pid }: GrownPiece): void {
    // Draws directly instead of selecting the tab again, because onCommanderTab would empty the
    // choice just made.
    this.#materials = [pid];
    if (this.#piece) this.#draw(this.FetishTab.selectedIndex);
  }

  protected showDetails(): void {
    const { bid, idOf } = this.kind;
    if (!this.#piece) return;
    const resourceValue = new ResourceValue({ bid, id: idOf(this.#piece), tid: this.#piece.pid });
    FormationFetishPopup.Show(Object.assign(new GoodsData(), { resourceValue }));
  }

  protected onStarInfo(): void {
    const star = this.#piece?.star ?? 0;
    // One line per star that brings a bonus, told by the first attribute alone; stars without one
    // are left out. For a piece of 3 stars, ids 1 to 3 get state 1 and id 4 gets state 0. Without
    // a piece the star is 0.
    const rows = Object.values(DataManager.getJson(this.kind.stars)).flatMap(({ id, extra_attr }) => {
      const [bonus] = attributesIn(extra_attr);
      if (!bonus) return [];
      const desc = text('formation_newsxnr', id, bonus.name, `+${bonus.value}`);
      return Object.assign(new FormationPropertyData(), { desc, state: Number(star >= id) });
    });
    FormationPropertyPopup.Show(text('formation_newsxsx'), text('formation_newsxsxkdj'), rows);
  }
}

const statLabels = (view: GrownTab) => numbered(view, 'FetishAttr', 1, 4);
const valueLabels = (view: GrownTab) => numbered(view, 'Numeric', 0, 4);

/** What comes next, what it brings and when. */
function announce(
  [name, gain, level]: readonly [Label, Label, Label],
  next: Milestone | undefined,
  title: string,
) {
  // The title stays when nothing is ahead, and the other two labels are emptied so that no older
  // text remains.
  name.text = title;
  gain.text = next ? attributesText(next.gain) : '';
  level.text = next ? text('formation_newswjh', next.level) : '';
}

/** The artifact of a hero. */
export class FormationDFetishView extends GrownTab {
  /**
   * A getter is already there while the base class is being built; a field of this class would be
   * set only afterwards.
   */
  protected get kind(): TrainedKind {
    return artifactTraining;
  }
  addartifact(): void {
    this.dressed();
  }
}

/** The mount of a hero. */
export class FormationDMountView extends GrownTab {
  protected get kind(): TrainedKind {
    return mountTraining;
  }
  addPetgod(): void {
    this.dressed();
  }
}
