/*
 * Shows a treasure or a stone with its level, stats and effect, whether or not the player owns it.
 * The `bid` of the goods picks an entry of `kinds`, whose functions hide the difference between
 * the two tables and message types. `commitData` then looks up the table row, tries to find the
 * player's own piece by `tid`, and takes level and stats from that piece or else falls back to the
 * row.
 */
import type { StoneNewValue, TreasureValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import type { GoodsData } from '#data/selection';
import { box, dialog, each, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { DataManager } from '#managers/DataManager';
import { dialogPaper, ground, heading, numberText, paperText, qualityColor, softText } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { stoneEffect, treasureSkill } from './effects';
import { statsIn, statsOf } from './kinds';
import { pieceHead, showPiece } from './layouts';

const edges = { left: 34, right: 34 };

interface Kind {
  table: 'JsonTreasure' | 'JsonFushiNew';
  owned: (pid: number) => TreasureValue | StoneNewValue | undefined;
  idOf: (piece: TreasureValue | StoneNewValue) => number;
  effect: (id: number, level: number) => string;
  titles: readonly [title: string, effect: string];
}

/**
 * Keyed by `bid`. Goods of another type find no entry here, and `commitData` then returns before
 * it draws.
 */
const kinds: Readonly<Record<number, Kind>> = {
  [ResourceType.TreasureBid]: {
    table: 'JsonTreasure',
    owned: DataManager.getWeaponByPid,
    // The cast holds because `commitData` passes in only what `owned` of the same entry has
    // returned.
    idOf: (piece) => (piece as TreasureValue).treasureId,
    // `treasureSkill` gives an empty string when no skill is awakened, and the line then says so
    // instead of staying blank.
    effect: (id, level) => treasureSkill(id, level) || '无技能',
    titles: ['宝物信息', '技能'],
  },
  [ResourceType.StoneNewBid]: {
    table: 'JsonFushiNew',
    owned: DataManager.getDharmByPid,
    idOf: (piece) => (piece as StoneNewValue).stoneId,
    effect: stoneEffect,
    titles: ['符石信息', '效果'],
  },
};

/** One of the player's treasures or stones, or a kind of them. */
export class WeaponShowPopup extends popup(
  viewOf(
    dialog(
      'WeaponShowPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '', width: 560, height: 500 },
        box(
          '',
          { ...edges, top: 90, height: 118 },
          ground('row'),
          pieceHead({ left: 14, centerY: 0, size: 80 }),
          paperText('Level', { right: 16, top: 12 }),
          softText('Info', { left: 102, right: 14, top: 48, wrap: true }),
        ),
        heading('', { text: '基础属性', left: 38, top: 220 }),
        box(
          '',
          { ...edges, top: 254, height: 86 },
          ground('row'),
          each([0, 1, 2, 3], (stat) =>
            group(
              paperText(`NumericDesc${stat}`, {
                left: 20 + (stat % 2) * 236,
                top: 14 + Math.floor(stat / 2) * 34,
              }),
              numberText(`NumericDescNum${stat}`, {
                left: 76 + (stat % 2) * 236,
                top: 14 + Math.floor(stat / 2) * 34,
              }),
            ),
          ),
        ),
        heading('Title2', { left: 38, top: 352 }),
        box(
          '',
          { ...edges, top: 386, height: 76 },
          ground('row'),
          paperText('SkillDesc', { left: 20, right: 14, top: 12, wrap: true }),
        ),
      ),
    ),
  ),
  { opening: false, closing: false },
) {
  /** `tid` names one of the player's pieces; those that are not theirs are shown as the tables have them. */
  static Show = (data: GoodsData) => WeaponShowPopup.open(data);
  declare Data: GoodsData;

  override commitData(): void {
    const { bid = 0, id = 0, tid = 0 } = this.Data.resourceValue ?? {};
    const kind = kinds[bid];
    const row = kind && DataManager.getJsonItem(kind.table, id);
    if (!row) return;
    const owned = kind.owned(tid);
    // The piece counts only if it is of the kind asked for: if `tid` leads to stone 12 while `id`
    // is 15, `piece` stays undefined and the popup shows row 15 with level 0.
    const piece = owned && kind.idOf(owned) === id ? owned : undefined;
    const item = itemOf({ bid, id });
    const level = piece?.level ?? 0;
    showTitle(this.Title, kind.titles[0]);
    this.Title2.text = kind.titles[1];
    showPiece(this, item, item?.name ?? '', 250);
    this.Level.text = `等级：${level}`;
    this.Info.text = item?.info ?? '';
    const stats = piece ? statsOf(piece) : statsIn(row.attr);
    // Names and values are filled by the same index, so each pair of labels describes one stat.
    // With three stats the fourth pair is emptied.
    statLabels(this).forEach((label, index) => (label.text = stats[index]?.name ?? ''));
    valueLabels(this).forEach((label, index) => (label.text = stats[index]?.value ?? ''));
    this.SkillDesc.text = kind.effect(id, level);
    this.Level.color = this.SkillDesc.color = qualityColor(row.quality, 'paper');
  }
}

/**
 * Labels 0 to 3 stand in two columns: stat 3 has its name at left 20 + 236 = 256 and top 14 + 34 =
 * 48.
 */
const statLabels = (view: WeaponShowPopup) => numbered(view, 'NumericDesc', 0, 4);
const valueLabels = (view: WeaponShowPopup) => numbered(view, 'NumericDescNum', 0, 4);
