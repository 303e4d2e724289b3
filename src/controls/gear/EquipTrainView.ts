/*
 * Lets the player strengthen, refine, enchant and set gems in one worn piece, or exchange it or
 * take it off. Each part has a draw method that looks up the rows for the present and the next
 * level, fills its cost line and, except for gems, stores in `#steps` how many levels can be paid
 * for. The tap handlers rely on that: they check the cost line, then send the stored number
 * through GlobalModel. Success comes back as an event, which redraws everything and celebrates.
 * Drawing must therefore come before tapping, and again whenever the player's resources change.
 */
import type { EquipValue } from '#data/messages/equip';
import { EquipTrainData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import type { Button } from '#engine/Button';
import { box, caption, dialog, each, group, list, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesIn, attributesText, attributeText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text, writeTexts } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { affordableSteps, CostLine, priceOfSteps } from '../cost';
import { fit } from '../items/itemCell';
import {
  chips,
  colors,
  costLine,
  dialogPaper,
  ground,
  heading,
  mainButton,
  paperText,
  plainButton,
  softText,
} from '../kit';
import { popup } from '../Popup';
import { EquipTrainRender } from '../rows/attributeRows';
import { TapGuard } from '../TapGuard';
import { celebrate } from './celebrate';
import { columnsOf, equipRowOf, gemsOf, gemSum, showGrade, suitText, totals } from './equipment';
import { EquipSelectPopup } from './EquipSelectPopup';
import { pieceHead, showPiece } from './layouts';

/**
 * The two values of `way` in `#dress`, sent on to `doHeroEquip` as they are.
 */
const PUT_ON = 1;
const TAKE_OFF = 2;
/** A request goes out at most once in this time. */
const PAUSE = 350;
/** Refining brings a bonus with every tenth level. */
const MILESTONE = 10;
/**
 * Bounds only the list of bonuses, which looks at 200 / 10 = 20 levels. Refining itself ends where
 * the table has no next row.
 */
const REFINEMAX = 200;

const part = { left: 22, right: 22 };
const line = { left: 16, fontSize: 20 };
/**
 * The button takes 12 + 148 = 160 from the right edge, so the sums at 168 keep 8 clear of it. A
 * change of width has to be made in both.
 */
const act = { right: 12, width: 148, height: 54, labelSize: 22 };
/** Beside the button, what all of its steps cost together. */
const sum = { right: 168, fontSize: 18, align: 'right' } as const;
/**
 * `place` is spread last, so a section can override the common edges.
 */
const section = (place: Props<Node>) => ({ ...part, ...place });

/** The columns of the four gems. */
const gems = [
  { gain: 'atk_attr', cost: 'atk_cost' },
  { gain: 'hp_attr', cost: 'hp_cost' },
  { gain: 'def_attr', cost: 'def_cost' },
  { gain: 'mdef_attr', cost: 'mdef_cost' },
] as const;

/** Makes a worn piece of equipment stronger in four ways, exchanges it or takes it off. */
export class EquipTrainView extends popup(
  viewOf(
    dialog(
      'EquipTrainView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '装备培养', width: 600, height: 1016 },
        box(
          '',
          section({ top: 78, height: 108 }),
          ground('row'),
          pieceHead({ left: 12, centerY: 0, size: 80 }),
          paperText('Grade', { right: 92, top: 14, fontSize: 18, bold: true }),
          softText('TotalDesc', { right: 14, top: 14 }),
          each([0, 1, 2, 3], (stat) =>
            group(
              paperText(`Numeric${stat}`, { left: 102 + stat * 114, top: 46, fontSize: 19, bold: true }),
              softText(`NumericZ${stat}`, { left: 102 + stat * 114, top: 74, fontSize: 18 }),
            ),
          ),
        ),
        box(
          '',
          section({ top: 192, height: 84 }),
          ground('row'),
          paperText('StringDesc', { ...line, top: 12 }),
          costLine({ name: 'StringItemDesc', count: 'StringItemNum', left: 16, top: 36 }),
          softText('StrengTopDesc', { ...line, top: 46 }),
          softText('StrengSum', { ...sum, top: 46 }),
          mainButton('BtnStreng', caption('formation_newzbqh'), { ...act, centerY: 0 }),
        ),
        box(
          '',
          section({ top: 282, height: 176 }),
          ground('row'),
          paperText('RefineDesc', { ...line, top: 12 }),
          costLine({ name: 'RefineItemDesc', count: 'RefineItemNum', left: 16, top: 36 }),
          costLine({ name: 'RefineGoldDesc', count: 'RefineNum', left: 208, top: 36 }),
          softText('RefineTopDesc', { ...line, top: 46 }),
          softText('RefineSum', { ...sum, right: 14, top: 14, leading: 8 }),
          heading('RefineAddDesc', { ...line, top: 84 }),
          list('RefineAddList', { itemRender: EquipTrainRender, left: 122, right: 12, top: 84, height: 72 }),
          plainButton('BtnRefine', caption('formation_newswjl'), { ...act, bottom: 14 }),
        ),
        box(
          '',
          section({ top: 464, height: 128 }),
          ground('row'),
          heading('EnchantTitle', { ...line, top: 12 }),
          costLine({ name: 'EnchantDesc', count: 'EnchantNum', left: 84, top: 1 }),
          softText('EnchantDq', { ...line, top: 52 }),
          softText('EnchantXj', { ...line, top: 86 }),
          each([1, 2], (place) =>
            group(
              paperText(`EnchantAttro${place}`, { fontSize: 20, left: 84 + (place - 1) * 150, top: 52 }),
              paperText(`EnchantAttrt${place}`, {
                fontSize: 20,
                left: 84 + (place - 1) * 150,
                top: 86,
                color: colors.paper.good,
              }),
            ),
          ),
          softText('EnchantSum', { ...sum, top: 12 }),
          plainButton('BtnEnchant', caption('formation_newzbzl'), { ...act, centerY: 0 }),
        ),
        box(
          '',
          section({ top: 598, height: 136 }),
          ground('row'),
          chips('GemstoneTab', ['', '', '', ''], { left: 12, top: 10, width: 126, pitch: 135 }),
          paperText('GemstoneAttr', { ...line, top: 68 }),
          costLine({ name: 'GemstoneDesc', count: 'GemstoneNum', left: 16, top: 90 }),
          plainButton('BtnGemstone', caption('gear_gem'), { ...act, bottom: 12 }),
        ),
        box(
          '',
          section({ top: 740, height: 144 }),
          ground('row'),
          heading('EquipSuitTitle', { ...line, top: 12 }),
          each([1, 2, 3], (bonus) =>
            group(
              softText(`EquipSuitDesc${bonus}`, { ...line, top: 16 + bonus * 29 }),
              softText(`EquipSuitAttr${bonus}`, { left: 102, top: 16 + bonus * 29 }),
            ),
          ),
        ),
        plainButton('BtnRemove', caption('gear_takeOff'), { left: 90, bottom: 36, width: 180 }),
        plainButton('BtnReplace', caption('gear_replace'), { right: 90, bottom: 36, width: 180 }),
      ),
    ),
  ),
  { opening: false, closing: false, outlasts: true },
) {
  static Show = (equip: EquipValue) => EquipTrainView.open(equip);
  declare Data: EquipValue;
  /**
   * One guard serves all four kinds of request, so they share the pause between them.
   */
  #guard = new TapGuard();
  /**
   * The cost lines wrap labels of the layout, which have to exist by the time these fields are set
   * up.
   */
  #strengthening = new CostLine(this.StringItemDesc, this.StringItemNum);
  #refining = {
    item: new CostLine(this.RefineItemDesc, this.RefineItemNum),
    silver: new CostLine(this.RefineGoldDesc, this.RefineNum),
  };
  #enchanting = new CostLine(this.EnchantDesc, this.EnchantNum);
  /**
   * Drawn for the chosen gem only, so its check speaks for that gem and not for the other three.
   */
  #gem = new CostLine(this.GemstoneDesc, this.GemstoneNum);
  /** How many levels the next request asks for. */
  #steps = { level: 0, refineLevel: 0, enchant: 0 };

  override initUI(): void {
    // These texts do not depend on the piece, so they are written once here and left alone by
    // `commitData`.
    writeTexts(this, {
      TotalDesc: 'formation_newswzsx',
      StrengTopDesc: 'formation_newzbqhtop',
      RefineTopDesc: 'formation_newzbjltop',
      RefineAddDesc: 'formation_newzbjljc',
      EnchantTitle: 'formation_newzbzl',
      EnchantDq: 'formation_newzbdq',
      EnchantXj: 'formation_newzbxji',
      EquipSuitTitle: 'formation_newzbtzsx',
      EquipSuitDesc1: 'formation_lianjiantao',
      EquipSuitDesc2: 'formation_sijiantao',
      EquipSuitDesc3: 'formation_liujiantao',
    });
    this.GemstoneTab.show(0);
  }

  override initEvent(): void {
    const game = GlobalModel.instance;
    this.BtnStreng.addEventListener('click', this, this.strengthen);
    this.BtnRefine.addEventListener('click', this, this.refine);
    this.BtnEnchant.addEventListener('click', this, this.enchant);
    this.BtnGemstone.addEventListener('click', this, this.raiseGem);
    this.BtnReplace.addEventListener('click', this, this.replace);
    this.BtnRemove.addEventListener('click', this, this.takeOff);
    // Choosing another gem changes nothing outside its own section, so the rest is not drawn
    // again.
    this.GemstoneTab.selectHandler = () => this.#drawGems();
    this.hear(game, 'equipStrengthSuccess', () => this.#succeed(text('gear_strengthened'), this.NumericZ0));
    this.hear(game, 'equipRefineSuccess', () => this.#succeed(text('formation_newjlcg'), this.NumericZ1));
    this.hear(game, 'equipGemStoneSuccess', () => this.#succeed(text('gear_gemRaised'), this.NumericZ2));
    this.hear(game, 'equipEnchantSuccess', () => this.#succeed(text('gear_enchanted'), this.NumericZ3));
    // What the player owns decides the cost lines, the number of steps and the sums, so a change
    // of resources has to redraw them even though the piece is the same.
    this.hear(game, 'UpdatePushResources', this.invalidNow);
    // After a lost connection the server may know of a step whose answer never came.
    this.hear(game, 'EnterGameRequestCompleteEvent', this.invalidNow);
  }

  override commitData(): void {
    // The draw methods do more than show: three of them also set `#steps`. Leaving one out would
    // let its button send a number worked out for an earlier state.
    this.#drawTotals();
    this.#drawStrengthening();
    this.#drawRefining();
    this.#drawEnchanting();
    this.#drawGems();
    this.#drawSuit();
  }

  /**
   * `level` is the label of the one figure that rose; the totals are celebrated with it, since a
   * step of any of the four kinds may change them.
   */
  #succeed(said: string, level: Node): void {
    // The redraw is asked for before the celebration, which is meant for the new figures. Nothing
    // in this class writes those into `Data`; they have to be in the piece when the event arrives.
    this.invalidNow();
    celebrate(said, [level, ...totalLabels(this)]);
  }

  // What is tapped

  protected strengthen(): void {
    // The guard comes last in the condition, so a tap that fails on the cost does not use up the
    // pause.
    if (!this.#strengthening.check() || !this.#guard.pass(PAUSE)) return;
    const { pid, level } = this.Data;
    // At twice the player's level the button is still there, but a tap only tells the reason. With
    // a player of level 30, a piece at 59 can rise and one at 60 cannot.
    if (level < mostLevels()) GlobalModel.instance.doEquipStrength(pid, this.#steps.level);
    else speaker.toast(text('formation_newzbdjbndyzj'));
  }

  protected refine(): void {
    const { item, silver } = this.#refining;
    // Silver is checked before the item, so when both are short only the check of silver runs. A
    // step count of 0 stops the request as well.
    if (!silver.check() || !item.check() || !this.#steps.refineLevel || !this.#guard.pass(PAUSE)) return;
    GlobalModel.instance.doEquipRefine(this.Data.pid, this.#steps.refineLevel);
  }

  protected enchant(): void {
    // As with refining, the count stored by the last drawing is what goes out, and 0 sends
    // nothing.
    if (!this.#enchanting.check() || !this.#steps.enchant || !this.#guard.pass(PAUSE)) return;
    GlobalModel.instance.doEquipEnchant(this.Data.pid, this.#steps.enchant);
  }

  protected raiseGem(): void {
    if (!this.#gem.check() || !this.#guard.pass(PAUSE)) return;
    // The index of the tab is sent as the gem, so the tabs have to keep the order in which the
    // server counts gems. No step count goes along.
    GlobalModel.instance.doEquipGemStone(this.Data.pid, this.GemstoneTab.selectedIndex);
  }

  protected replace(): void {
    // The slot limits the choice to pieces that fit in the same place. A piece without a table row
    // has none, and the choice is not opened.
    const slot = equipRowOf(this.Data)?.minor_type;
    if (!slot) return;
    const { FILTER_UP_EQUIP } = EquipSelectPopup;
    const [title, button] = [text('formation_equipintitlelabel'), text('formation_equipinlabel')];
    EquipSelectPopup.Show(this, this.wearInstead, [FILTER_UP_EQUIP], slot, title, button);
  }
  /**
   * The handler may be called without a piece; then nothing is sent and this popup stays open.
   */
  protected wearInstead(piece?: EquipValue): void {
    if (piece) this.#dress(PUT_ON, piece.pid);
  }
  protected takeOff(): void {
    this.#dress(TAKE_OFF, this.Data.pid);
  }

  /**
   * Both ways take the hero and the slot from the piece shown here; only `pid` differs, being the
   * new piece when putting on and the present one when taking off.
   */
  #dress(way: number, pid: number): void {
    const slot = equipRowOf(this.Data)?.minor_type;
    if (!slot) return;
    // The popup hides right after the call and does not wait for an answer, because the piece it
    // shows is about to leave the hero.
    ModuleManager.getModelByName('Formation')?.doHeroEquip(this.Data.heroPid, way, pid, slot);
    this.hide();
  }

  // What is shown

  #drawTotals(): void {
    const piece = this.Data;
    const item = itemOf({ bid: ResourceType.EquipBid, id: piece.equipId });
    showPiece(this, item, text('formation_newdsp', item?.name, equipRowOf(piece)?.qualifications), 260);
    showGrade(this.Grade, piece, 'paper');
    // Labels and `totals` are matched by index. The layout has Numeric0 to Numeric3, so `totals`
    // can have at most four entries.
    totalLabels(this).forEach((label, index) => {
      const [stat, key] = totals[index]!;
      label.text = text(key, StringHelper.formatNumber7(piece[stat]));
      // The columns stand 114 apart, so a width of 104 keeps a gap of 10 between long numbers.
      fit(label, 104, [19, 15]);
    });
    this.NumericZ0.text = text('formation_newzbqhlevel', piece.level);
    this.NumericZ1.text = text('formation_newzbjllevel', piece.refineLevel);
    this.NumericZ2.text = text('formation_newzblslevel', gemSum(piece));
    this.NumericZ3.text = text('formation_newzbzllevel', piece.enchant);
  }

  #drawStrengthening(): void {
    const { level } = this.Data;
    // Step 0 is the row of the present level and step 1 the next one; undefined means that the
    // table ends there.
    const at = (step: number) => DataManager.getJsonItem('JsonEquipStrength', this.#key(level + step));
    // The price of a step stands in the row it starts from, and counts only if the row it leads to
    // exists. From level 10 to 11 the cost is read from row 10, and the last row's cost is not
    // used.
    const costOf = (step: number) => (at(step + 1) ? inSilver(at(step)!.cost) : undefined);
    const { gains } = columnsOf(this.Data);
    const [name, now] = [text('formation_newzbqh'), attributesText(at(0)?.[gains] ?? '')];
    const next = at(1);
    this.StringDesc.text = next
      ? text('formation_newzbqhnr', name, now, attributesText(next[gains]))
      : text('formation_newzbjlnrs', name, now);
    // The line shows the price of a single step; what several cost together goes to `StrengSum`.
    this.#strengthening.draw(costOf(0));
    // Two limits meet here, silver and the player's level. With silver for 5 steps, a limit of 60
    // and a piece at 57, the request asks for min(5, 3) = 3. A piece above the limit gives 0 and
    // not a negative number.
    this.#steps.level = Math.min(affordableSteps(costOf), Math.max(mostLevels() - level, 0));
    this.StrengTopDesc.visible = !next;
    // Depends on the table alone, so the button stays while silver or the player's level is what
    // stops the piece.
    this.BtnStreng.visible = next !== undefined;
    count(this.BtnStreng, this.#steps.level, text('formation_newzbqhcs', this.#steps.level), name);
    this.StrengSum.text = sumOf(costOf, this.#steps.level);
  }

  #drawRefining(): void {
    const { refineLevel } = this.Data;
    const at = (step: number) => DataManager.getJsonItem('JsonEquipRefine', this.#key(refineLevel + step));
    // Unlike that of strengthening, this cost is already written as text, possibly several costs
    // parted by `|`, and needs no wrapping in silver.
    const costOf = (step: number) => at(step + 1) && at(step)?.cost;
    const { gains } = columnsOf(this.Data);
    const [name, now] = [text('formation_newswjl'), attributesText(at(0)?.[gains] ?? '')];
    const next = at(1);
    this.RefineDesc.text = next
      ? text('formation_newzbjlnr', name, now, attributesText(next[gains]))
      : text('formation_newzbjlnrs', name, now);
    const costs = costOf(0)?.split('|') ?? [];
    // The two costs are told apart by what they are, not by their order in the table. If one is
    // missing, its line is drawn with undefined.
    this.#refining.item.draw(costs.find((cost) => !isResource(cost)));
    this.#refining.silver.draw(costs.find(isResource));
    // No limit by the player's level applies here: only the price and the end of the table hold
    // the number down.
    this.#steps.refineLevel = affordableSteps(costOf);
    this.RefineTopDesc.visible = !next;
    this.BtnRefine.visible = next !== undefined;
    count(
      this.BtnRefine,
      this.#steps.refineLevel,
      text('formation_newzbjlcs', this.#steps.refineLevel),
      name,
    );
    this.RefineSum.text = sumOf(costOf, this.#steps.refineLevel);
    this.#drawMilestones();
  }

  /** The list begins so that the next bonus can be seen. */
  #drawMilestones(): void {
    const { refineLevel } = this.Data;
    const { milestone } = columnsOf(this.Data);
    // Gives 10, 20 and so on up to 200, since the index counts from 0.
    const levels = Array.from({ length: REFINEMAX / MILESTONE }, (_, index) => (index + 1) * MILESTONE);
    const rows = levels.flatMap((level) => {
      const gain = DataManager.getJsonItem('JsonEquipRefine', this.#key(level))?.[milestone];
      // A level without a bonus adds no row, so the place of a row in the list does not tell its
      // level.
      if (!gain) return [];
      const bonus = attributesText(gain);
      const isReached = level <= refineLevel;
      // A bonus that is reached stands alone; one still to come is written with the level it
      // needs.
      const name = isReached ? bonus : text('formation_newzbjljh', bonus, level);
      return Object.assign(new EquipTrainData(), { name, state: Number(isReached) });
    });
    this.RefineAddList.array = rows;
    // Counts the reached rows and starts three before their end. At level 57, with a bonus at
    // every tenth level, five are reached and the list starts at index 2: the rows for 30, 40 and
    // 50 stand above the one for 60. With three or fewer reached it starts at the top.
    this.RefineAddList.scrollToIndex(Math.max(rows.filter(({ state }) => state).length - 3, 0));
  }

  #drawEnchanting(): void {
    const { enchant } = this.Data;
    const at = (step: number) => DataManager.getJsonItem('JsonEquipEnchant', this.#key(enchant + step));
    const costOf = (step: number) => at(step + 1) && at(step)?.cost;
    const { gains } = columnsOf(this.Data);
    // Mapping two rows gives two lists, empty where a row is missing, so reading index 0 or 1
    // below yields undefined at worst, which `written` turns into an empty text.
    const [now, next] = [at(0), at(1)].map((row) => attributesIn(row?.[gains] ?? ''));
    const written = (attribute?: { name: string; value: string }) =>
      attribute ? attributeText(attribute) : '';
    this.EnchantAttro1.text = written(now![0]);
    this.EnchantAttro2.text = written(now![1]);
    this.EnchantAttrt1.text = written(next![0]);
    this.EnchantAttrt2.text = written(next![1]);
    this.EnchantXj.visible = next!.length > 0;
    this.#enchanting.draw(costOf(0));
    this.#steps.enchant = affordableSteps(costOf);
    // Goes by the cost and not by the next row alone: a row without a cost hides the button too.
    this.BtnEnchant.visible = costOf(0) !== undefined;
    const { enchant: steps } = this.#steps;
    count(this.BtnEnchant, steps, text('formation_newzbzldj', steps), text('formation_newzbzl'));
    this.EnchantSum.text = sumOf(costOf, steps);
  }

  #drawGems(): void {
    const levels = gemsOf(this.Data);
    // The names come as one text parted by commas and are matched by index with the levels, the
    // tabs and `gems`. All four have to keep the same order.
    const names = text('formation_newzblsnr').split(',');
    this.GemstoneTab.items.forEach(
      (item, gem) => (item.label = names[gem] + text('formation_newzblsdj', levels[gem])),
    );
    // A negative index, as when no tab is chosen, is drawn as the first gem.
    const chosen = Math.max(this.GemstoneTab.selectedIndex, 0);
    const { gain, cost } = gems[chosen]!;
    // Gems have one table for all pieces, keyed by the level alone, so `#key` with its quality is
    // not used here.
    const now = DataManager.getJsonItem('JsonEquipGemstone', levels[chosen]!);
    const next = DataManager.getJsonItem('JsonEquipGemstone', levels[chosen]! + 1);
    const present = attributesText(now?.[gain] ?? '');
    this.GemstoneAttr.text = next
      ? text('formation_newzblsdjnr', present, attributesText(next[gain]))
      : text('formation_newzbdqls', present);
    // Without a next row the line gets undefined, even if the present row still has a cost.
    this.#gem.draw(next && now?.[cost]);
    this.BtnGemstone.visible = next !== undefined;
  }

  #drawSuit(): void {
    const suit = equipRowOf(this.Data)?.suit ?? 0;
    const row = DataManager.getJsonItem('JsonEquipSuitNew', suit);
    // Counts what the hero of this piece wears of the same set, this piece included as long as it
    // is in the hero's list.
    const worn = DataManager.getEquipListWithHeroPid(this.Data.heroPid).filter(
      (piece) => equipRowOf(piece)?.suit === suit,
    ).length;
    const bonuses = [row?.ast_attr1, row?.ast_attr2, row?.ast_attr3];
    suitLabels(this).forEach((label, index) => {
      const bonus = bonuses[index];
      label.text = bonus ? suitText(bonus) : text('formation_wsxjc');
      // With three pieces worn, the bonuses at index 0 and 1, which need 2 and 3, turn good and
      // the one that needs 4 stays soft. A missing bonus is soft whatever is worn.
      label.color = colors.paper[bonus && worn >= index + 2 ? 'good' : 'soft'];
    });
  }

  /**
   * Three of the tables are keyed by quality and level together: quality 4 at level 12 gives
   * `4_12`.
   */
  #key(level: number): string {
    return `${equipRowOf(this.Data)?.quality}_${level}`;
  }
}

/**
 * `numbered` takes the first number and then how many, so this starts at Numeric0.
 */
const totalLabels = (view: EquipTrainView) => numbered(view, 'Numeric', 0, totals.length);
const suitLabels = (view: EquipTrainView) => numbered(view, 'EquipSuitAttr', 1, 3);

/** Pieces rise to twice the player's level. */
const mostLevels = (): number => 2 * DataManager.userValue.level;

/**
 * The table of strengthening holds a bare number. This gives it the form `bid,id,count` that the
 * other costs have, so the cost helpers can read it.
 */
const inSilver = (count: number): string => `${ResourceType.ResourceBid},${ResourceType.SilverID},${count}`;
/**
 * A cost that cannot be read as a value is not a resource, and `#drawRefining` then takes it for
 * the item.
 */
const isResource = (cost: string): boolean =>
  ResourceHelper.itemStrToValueAtOnce(cost)?.bid === ResourceType.ResourceBid;

/**
 * With 0 steps the button bears the plain name of the action, so it does not offer to do something
 * 0 times.
 */
function count(button: Button, steps: number, several: string, one: string): void {
  button.label = steps > 0 ? several : one;
}

/**
 * For a single step the cost line already says it all, so a sum appears only from 2 steps on, with
 * each kind of cost on its own line.
 */
const sumOf = (costOf: (step: number) => string | undefined, steps: number): string =>
  steps > 1 ? text('gear_stepsCost', steps) + priceOfSteps(costOf, steps).join('\n') : '';
