/*
 * Trains one worn treasure or stone: it shows what the next level brings and costs, and sends the
 * requests to level up, take off or exchange. What differs between the two kinds sits in a
 * `Training`, chosen by the `kind` in `Data`, so the class has one flow for both. Results are not
 * returned to the caller but arrive as events heard in `initEvent`. An exchange therefore takes
 * two steps: the chosen piece waits in `#chosen` until `getWeaponStoneData` comes, and only then
 * replaces the one in `Data`.
 */
import type { StoneNewValue, TreasureValue } from '#data/messages/stone';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { CostLine } from '../cost';
import { ExplainPopup } from '../dialogs/ExplainPopup';
import { growthPanel, showGrowth } from '../growth';
import { colors, costLine, dialogPaper, ground, mainButton, paperText, plainButton, softText } from '../kit';
import { popup } from '../Popup';
import { TapGuard } from '../TapGuard';
import { celebrate } from './celebrate';
import { stoneEffect, treasureSkill } from './effects';
import { GearKind, gearKinds, statsOf, treasureStage } from './kinds';
import { pieceHead, showPiece } from './layouts';
import { WeaponSelectPopup } from './WeaponSelectPopup';

const PUT_ON = 1;
const TAKE_OFF = 2;
/** A request goes out at most once in this time. */
const PAUSE = 350;
const edges = { left: 40, right: 40 };

type Piece = TreasureValue | StoneNewValue;

/** What a level tells of a piece, and what distinguishes treasures from stones when they are trained. */
interface Training {
  row: (piece: Piece) => { name: string; quality: number; desc: string; add_attr: string } | undefined;
  /**
   * The item cost and the silver cost, joined by `|`. Undefined or empty means that there is no
   * further level.
   */
  cost: (quality: number, level: number) => string | undefined;
  name: (piece: Piece) => string;
  effect: (piece: Piece, level: number) => string;
  hint: string;
  now: string;
  next: string;
  rules: 'dharm_info' | 'weapon_info';
  levelUp: (pid: number) => void;
  /**
   * Hero and place are read from `piece`, while `pid` names the piece to put on or take off. In an
   * exchange these are two different pieces.
   */
  dress: (piece: Piece, way: number, pid: number) => void;
  unworn: number;
  title: string;
}

/**
 * Looked up again for each request. If there is no model, the `?.` at the callers drops the
 * request silently.
 */
const formation = () => ModuleManager.getModelByName('Formation');

/**
 * Every kind other than treasure is trained as a stone. The `Training` is built anew at each call,
 * so its texts are looked up when needed and not while the module loads.
 */
const trainingOf = (kind: number): Training => (kind === GearKind.treasure ? treasures() : stones());

const treasures = (): Training => {
  const idOf = (piece: Piece) => (piece as TreasureValue).treasureId;
  const row = (piece: Piece) => DataManager.getJsonItem('JsonTreasure', idOf(piece));
  return {
    row,
    cost: (quality, level) => treasureStage(quality, level)?.cost,
    name(piece) {
      const { name = '', quality = 1, type_desc = '' } = row(piece) ?? {};
      // A treasure's name carries the step and layer of the stage that its level falls in, not the
      // level itself. Without a stage both are undefined.
      const { step, layer_level } = treasureStage(quality, piece.level) ?? {};
      const [word, sort] = [name, type_desc].map(StringHelper.unicodeDecode);
      return text('formation_newfbmz', word, step, layer_level, sort);
    },
    effect: (piece, level) => treasureSkill(idOf(piece), level),
    hint: '',
    now: text('formation_curattrlabel'),
    next: text('formation_newfbxjsx'),
    rules: 'weapon_info',
    levelUp: (pid) => GlobalModel.instance.doWeaponLevel(pid, 1),
    dress: ({ heroPid, pos }, way, pid) => formation()?.doHeroTreasure(heroPid, pid, pos, way),
    unworn: WeaponSelectPopup.FILTER_UP_WEAPON,
    title: text('formation_newfbxz'),
  };
};

const stones = (): Training => {
  const idOf = (piece: Piece) => (piece as StoneNewValue).stoneId;
  const row = (piece: Piece) => DataManager.getJsonItem('JsonFushiNew', idOf(piece));
  return {
    row,
    // Quality and level together form the key: quality 4 at level 12 reads row `4_12`. A missing
    // row gives undefined, which `commitData` takes for the top level.
    cost: (quality, level) => DataManager.getJsonItem('JsonFushiUpLevel', `${quality}_${level}`)?.cost,
    name(piece) {
      // Only the attribute's name is wanted, the part before the full-width colon. It does not
      // depend on the level, so level 1 will do.
      const [effect] = stoneEffect(idOf(piece), 1).split('：');
      return text('formation_newfsdjmz', StringHelper.unicodeDecode(row(piece)?.name), piece.level, effect);
    },
    effect: (piece, level) => stoneEffect(idOf(piece), level),
    hint: text('formation_newfshqtj'),
    now: text('formation_newfsdqjc'),
    next: text('formation_newfsxjjc'),
    rules: 'dharm_info',
    levelUp: (pid) => GlobalModel.instance.doStoneNewLevel(pid, 1),
    dress: ({ heroPid, pos }, way, pid) => formation()?.doHeroStoneNew(heroPid, pid, pos, way),
    unworn: WeaponSelectPopup.FILTER_UP_DHARM,
    title: text('formation_newfsxz'),
  };
};

/** Takes a worn treasure or stone to the next level, exchanges it or takes it off. */
export class WeaponTrainView extends popup(
  viewOf(
    dialog(
      'WeaponTrainView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('gear_train'), width: 600, height: 720 },
        box(
          '',
          { ...edges, top: 88, height: 130 },
          ground('row'),
          pieceHead({ left: 12, top: 18, size: 80 }),
          softText('DescInfo', { left: 102, right: 14, top: 46, wrap: true }),
          softText('AttrDesc', { left: 102, bottom: 12, fontSize: 18 }),
        ),
        softText('Description', {
          text: '规则说明',
          underline: true,
          right: 34,
          top: 50,
          height: 36,
          valign: 'middle',
        }),
        growthPanel({ centerX: 0, top: 228 }),
        box(
          '',
          { ...edges, top: 432, height: 84 },
          ground('row'),
          paperText('Numeric4', { left: 16, top: 10, right: 16, fontSize: 20, wrap: true }),
          paperText('NumericDesc4', {
            left: 16,
            right: 16,
            top: 44,
            fontSize: 20,
            wrap: true,
            color: colors.paper.good,
          }),
        ),
        box(
          'ReBox',
          { ...edges, top: 524, height: 60 },
          ground('row'),
          costLine({ name: 'ItemName', count: 'ItemGold', left: 20, centerY: 0 }),
          costLine({ name: 'GoldName', count: 'Gold', left: 280, centerY: 0 }),
        ),
        softText('TopDesc', { text: caption('gear_top'), centerX: 0, top: 544 }),
        plainButton('BtnRemove', caption('gear_takeOff'), { left: 40, bottom: 36, width: 150 }),
        plainButton('BtnReplace', caption('gear_replace'), { centerX: 0, bottom: 36, width: 150 }),
        mainButton('BtnLevel', '升级', { right: 40, bottom: 36, width: 170 }),
      ),
    ),
  ),
  { opening: false, closing: false, outlasts: true },
) {
  /** `setData` is the kind: 0 a stone, 1 a treasure. */
  static Show = (data: Piece, setData: number) => WeaponTrainView.open({ piece: data, kind: setData });
  declare Data: { piece: Piece; kind: number };
  #guard = new TapGuard();
  #item = new CostLine(this.ItemName, this.ItemGold);
  #silver = new CostLine(this.GoldName, this.Gold);
  /** What will be shown once the hero wears it. */
  #chosen: Piece | undefined;

  override initEvent(): void {
    const game = GlobalModel.instance;
    this.Description.addEventListener('click', this, () => ExplainPopup.Show(text(this.#training.rules)));
    this.BtnLevel.addEventListener('click', this, this.levelUp);
    this.BtnRemove.addEventListener('click', this, this.takeOff);
    this.BtnReplace.addEventListener('click', this, this.replace);
    // Both events are heard whatever the kind, since both end in the same redraw and celebration.
    this.hear(game, 'getWeaponLevelEvent', this.succeed);
    this.hear(game, 'getStoneNewLevelEvent', this.succeed);
    this.hear(game, 'UpdatePushResources', this.invalidNow);
    // After a lost connection the server may know of a step whose answer never came.
    this.hear(game, 'EnterGameRequestCompleteEvent', this.invalidNow);
    this.hear(game, 'getWeaponStoneData', this.commitDataUpUI);
  }

  get #training(): Training {
    return trainingOf(this.Data.kind);
  }

  override commitData(): void {
    const { piece, kind } = this.Data;
    const training = this.#training;
    const row = training.row(piece);
    if (!row) return;
    const { bid, idOf } = gearKinds[kind]!;
    showPiece(this, itemOf({ bid, id: idOf(piece) }), training.name(piece), 400);
    this.DescInfo.text = StringHelper.unicodeDecode(row.desc);
    this.AttrDesc.text = training.hint;
    // `a|b` gives two costs, the first for the item line and the second for the silver line. Empty
    // parts are dropped, so an empty column also counts as the top level.
    const costs = training.cost(row.quality, piece.level)?.split('|').filter(Boolean) ?? [];
    const hasNext = costs.length > 0;
    const next = hasNext ? { title: training.next, attributes: statsOf(piece, row.add_attr) } : undefined;
    showGrowth(this, { title: training.now, attributes: statsOf(piece) }, next);
    const effect = training.effect(piece, piece.level);
    // At the top no further effect is computed, and the equal texts leave the second line empty.
    // The same happens when a treasure's skill stays as it is at the next level.
    const nextEffect = hasNext ? training.effect(piece, piece.level + 1) : effect;
    this.Numeric4.text = effect || '无技能';
    this.NumericDesc4.text = nextEffect === effect ? '' : `${training.next}　${nextEffect}`;
    this.#item.draw(costs[0]);
    this.#silver.draw(costs[1]);
    this.ReBox.visible = hasNext;
    this.TopDesc.visible = !hasNext;
    this.BtnLevel.disabled = !hasNext;
  }

  /**
   * The redraw is asked for before the labels flash, so that the eye is drawn to the new values.
   */
  protected succeed(): void {
    this.invalidNow();
    celebrate(text('gear_levelUp'), [this.Name, ...statLabels(this)]);
  }

  /** The hero wears what was chosen. */
  protected commitDataUpUI(): void {
    // The spread keeps `kind` and swaps only the piece. If the event comes while no choice is
    // waiting, `Data` stays as it is.
    if (this.#chosen) this.Data = { ...this.Data, piece: this.#chosen };
    this.#chosen = undefined;
  }

  protected levelUp(): void {
    // The checks stop at the first that fails and the guard is asked last, so a tap refused for
    // want of item or silver never reaches it.
    if (!this.#item.check() || !this.#silver.check() || !this.#guard.pass(PAUSE)) return;
    this.#training.levelUp(this.Data.piece.pid);
  }

  /**
   * Here the piece gives hero, place and `pid` alike. The view closes without waiting for an
   * answer, because it trains only what is worn.
   */
  protected takeOff(): void {
    const { piece } = this.Data;
    this.#training.dress(piece, TAKE_OFF, piece.pid);
    this.hide();
  }

  /** The other pieces of the hero keep their sorts for themselves. */
  protected replace(): void {
    const { piece, kind } = this.Data;
    const { owned, sortOf } = gearKinds[kind]!;
    const sort = sortOf!(piece);
    // Collects the sorts that may not be chosen. If the hero wears sorts 1, 2 and 3 and this piece
    // is of sort 2, `others` becomes 1 and 3: sort 2 stays open because its place is being
    // vacated. Pieces without a sort drop out through `?? []`.
    const others = owned()
      .filter(({ heroPid }) => heroPid === piece.heroPid)
      .flatMap((other) => sortOf!(other) ?? [])
      .filter((other) => other !== sort);
    const { unworn, title } = this.#training;
    WeaponSelectPopup.Show(this, this.wearInstead, [unworn], others, title, kind);
  }
  protected wearInstead(chosen: Piece): void {
    // Kept before the request goes out, so that the answer finds it. `Data` still holds the old
    // piece, whose hero and place the request needs.
    this.#chosen = chosen;
    this.#training.dress(this.Data.piece, PUT_ON, chosen.pid);
  }
}

/**
 * Stops at `Numeric3`, because `Numeric4` holds the effect text and is not part of the flash.
 */
const statLabels = (view: WeaponTrainView) => numbered(view, 'Numeric', 0, 4);
