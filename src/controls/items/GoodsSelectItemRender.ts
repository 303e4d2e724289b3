/*
 * Draws one owned thing as a cell with frame, picture, name, count and marks. Each change of data
 * empties the cell, fills in what all kinds share, and then hands over to one method for heroes,
 * equipment, direct items or hero fragments. Those methods take their details from the player's
 * records and the tables in `DataManager`, so a cell shows the state at the time it was drawn.
 */
import type { TableRow, TextKey } from '#data/content';
import { ItemUse } from '#data/ItemUse';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import type { GoodsData } from '#data/selection';
import { animation, dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, type Item, itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { showGrade } from '../gear/equipment';
import { colors, kit, qualityColor, qualitySkin } from '../kit';
import { fit } from './itemCell';

const outline = { fontSize: 18, stroke: 3, strokeColor: '#140b05', bold: true } as const;

/** Kinds that the bag keeps in stacks tell their count even when it is 1. */
const stacked = new Set<number>([
  ResourceType.DirectBid,
  ResourceType.HeroFragmentBid,
  ResourceType.CatchItemBid,
]);

/** Something that the player owns, in the bag and wherever one of several things is chosen. */
export class GoodsSelectItemRender extends viewOf(
  dialog(
    'GoodsSelectItemRender',
    { width: 136, height: 136 },
    // The frame of what is selected lies around it.
    image('Border', { left: 4, right: 4, top: 4, bottom: 4 }),
    image('Icon', { centerX: 0, top: 12, width: 92, height: 92 }),
    label('Trade', { left: 12, top: 10, color: colors.ink.number, text: '可交易', ...outline }),
    label('Use', { right: 12, top: 10, color: colors.ink.good, ...outline }),
    label('State', { left: 12, top: 10, ...outline }),
    label('Level', { left: 12, bottom: 38, color: colors.ink.text, ...outline }),
    label('Num', { right: 12, bottom: 38, color: '#ffffff', ...outline, fontSize: 20 }),
    label('Name', {
      left: 11,
      right: 11,
      bottom: 11,
      height: 26,
      align: 'center',
      valign: 'middle',
      ...outline,
    }),
    image('Select', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0, tappable: false }),
    animation('ani1', {
      tracks: {
        Select: {
          alpha: [
            [0, 1],
            [30, 0.4],
            [60, 1],
          ],
        },
      },
    }),
  ),
) {
  declare Data: GoodsData | undefined;

  override initUI(): void {
    // Painted once, since the name's box keeps its size; hiding the label hides this band too.
    this.Name.graphics.rectangle(0, 0, this.Name.width, this.Name.height, '#0d0906', 0.62);
  }

  override commitData(): void {
    const value = this.Data?.resourceValue;
    const item = value && itemOf({ bid: value.bid, id: value.id, heroName: value.heroName });
    this.#clear();
    if (!value || !item) return;
    // A hero's own `ctype` wins over the table's quality. When it is 0 or not a number, the
    // table's quality stands.
    const quality = (value.bid === ResourceType.HeroBid && Number(value.ctype)) || item.quality;
    this.Border.skin = qualitySkin('item_bg', quality);
    this.#drawIcon(item);
    // A count of 1 shows for stacked kinds and stays blank for the others.
    this.Num.text = value.num > 1 || stacked.has(value.bid) ? StringHelper.formatNumber(value.num) : '';
    this.Name.color = qualityColor(quality, 'ink');
    this.#write(item.name);
    this.#mark(Boolean(this.Data?.selected));
    // Must come after the shared part: heroes and equipment rewrite the name and take the
    // selection mark off again.
    if (value.bid === ResourceType.HeroBid) this.#drawHero(value.tid, item);
    else if (value.bid === ResourceType.EquipBid) this.#drawEquipment(value.tid, item);
    else if (value.bid === ResourceType.DirectBid) this.#drawUses(value);
    else if (value.bid === ResourceType.HeroFragmentBid) this.#drawPieces(value);
  }

  /**
   * Resets everything that only some kinds write, such as `Level` and `Use`; otherwise a cell
   * given new data would keep texts of the item before.
   */
  #clear(): void {
    this.Border.skin = kit('slot');
    this.Icon.skin = '';
    for (const text of [this.Name, this.Num, this.Level, this.State, this.Use]) text.text = '';
    this.Name.visible = false;
    this.Trade.visible = false;
    this.#mark(false);
  }

  /** Heads bear a name, which the texts around them must not hide. */
  #drawIcon(item: Item): void {
    const isHead = item.folder === 'HeadIcon';
    const size = isHead ? 72 : 92;
    // A head of 72 starting at 27 ends at 99, just where the name's band begins (136 - 11 - 26).
    Object.assign(this.Icon, { skin: iconOf(item), width: size, height: size, top: isHead ? 27 : 12 });
  }

  #write(name: string): void {
    this.Name.visible = true;
    this.Name.text = name;
    // The name is 114 wide, which leaves 108 here. A text 120 wide at size 20 is set to 18; below
    // 15 it doesn't shrink.
    fit(this.Name, this.Name.width - 6, [20, 15]);
  }

  #mark(selected: boolean): void {
    this.Select.visible = selected;
    // The pulse loops, so it has to be stopped when the mark goes.
    if (selected) this.ani1.play(0, true);
    else this.ani1.stop();
  }

  #drawHero(pid: number, item: Item): void {
    this.#mark(false);
    const level = DataManager.getHeroByPid(pid)?.heroValue?.level;
    // Replaces the plain name and fits it again, as the level makes it longer. Without a record of
    // the hero the plain name stays.
    if (level) this.#write(`${item.name} ${level}级`);
    const fights = DataManager.upHeros?.some(({ heroInfo }) => heroInfo?.heroValue?.pid === pid);
    this.State.text = fights ? DataManager.GetLanguage('bag_state') : '';
    this.State.color = colors.ink.good;
  }

  #drawEquipment(pid: number, item: Item): void {
    this.#mark(false);
    const piece = DataManager.getEquipByPid(pid);
    // Without a record the plain name stays, and level and grade remain empty from the reset.
    if (!piece) return;
    this.#write(item.name + (piece.refineLevel > 0 ? `+${piece.refineLevel}` : ''));
    this.Level.text = `Lv.${piece.level}`;
    showGrade(this.State, piece, 'ink');
  }

  #drawPieces({ id, num }: ResourceValue): void {
    // A fragment without a table row needs Infinity pieces, so it is never announced as ready. If
    // 50 are needed, 49 show nothing and 50 show the hint.
    const needed = DataManager.getJsonItem('JsonHeroFragment', id)?.need_num ?? Infinity;
    this.Use.text = num >= needed ? DataManager.GetLanguage('common_cansynthesis') : '';
  }

  #drawUses({ id, tid, num }: ResourceValue): void {
    const row = DataManager.getJsonItem('JsonItemDirect', id)!;
    // Needs both the table's flag and a nonzero `bindNum` in the player's own record; a missing
    // record hides the label.
    this.Trade.visible = row.isSubmit === 1 && Boolean(DataManager.getDirectByPid(tid)?.bindNum);
    const hint = useOf(row, num);
    this.Use.text = hint ? DataManager.GetLanguage(hint) : '';
  }
}

/** What can be done with it now; nothing where the player would be refused. */
function useOf(
  {
    id,
    minor_type,
    need_item_num = 0,
    need_item = 0,
    use_level = 0,
    vip_limit = 0,
  }: TableRow<'JsonItemDirect'>,
  num: number,
): TextKey | undefined {
  const { level, vip } = DataManager.userValue;
  // These refusals come before the kind is looked at, so they hold for all kinds. While there is
  // no City module, nothing counts as learnt.
  if (level < use_level || vip < vip_limit || ModuleManager.getModelByName('City')?.hasLearnt(id))
    return undefined;
  switch (minor_type) {
    case ItemUse.Material:
    case ItemUse.Token:
      return undefined;
    case ItemUse.Fragment:
    case ItemUse.HeroFragment:
      // A row without `need_item_num` counts as needing 0, so any number of pieces is enough.
      return num >= need_item_num ? 'common_cansynthesis' : undefined;
    case ItemUse.Key:
      // A key depends on owning the other item that its row names, not on its own count.
      return DataManager.getDirectByIdNum(need_item) ? 'common_canuse' : undefined;
    default:
      return 'common_canuse';
  }
}
