import type { TableRow } from '#data/content';
import { dialog, list } from '#engine/layout';
import type { List } from '#engine/List';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import type { ItemKey } from '#helpers/items';
import { conditionOf, isOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { goTo } from '../goTo';
import { GuidePopup } from '../GuidePopup';
import { ground, heading, numberText } from '../kit';
import { fillRows } from '../lists';
import { hidePopups } from '../Popup';

/** A way to get an item; its record is the way's id. */
export class WayIntroductionRander extends viewOf(
  dialog(
    'WayIntroductionRander',
    { width: 420, height: 54 },
    ground('row'),
    heading('Name', { left: 22, centerY: 0, fontSize: 22 }),
    numberText('GoLabel', { text: '前往', right: 22, centerY: 0, underline: true }),
  ),
) {
  declare Data: number;

  override commitData(): void {
    this.Name.text = StringHelper.unicodeDecode(wayOf(this.Data)?.module_name ?? '');
  }
}

const rows = { pitch: 62, most: 4 };

/** The ways to an item, below each other. */
export const wayList = list('IconList', {
  itemRender: WayIntroductionRander,
  centerX: 0,
  width: 420,
  gapY: rows.pitch - 54,
});

/** Gives the list its ways; returns the height that it takes. */
export const showWays = (ways: List<WayIntroductionRander>, ids: readonly number[]): number =>
  fillRows(ways, ids, rows);

/** What the tables say about getting an item. Rows for every item of a kind count only with `wholeKinds`. */
export function accessTo({ bid, id }: ItemKey, wholeKinds = false): TableRow<'JsonAccess'> | undefined {
  return Object.values(DataManager.getJson('JsonAccess')).find(({ major_type, item_id }) => {
    const ids = idsIn(item_id);
    return major_type === bid && (ids.includes(id) || (wholeKinds && ids[0] === 0));
  });
}

export const waysIn = (access: ReturnType<typeof accessTo>): number[] =>
  idsIn(access?.Access_ID ?? '').filter((id) => id > 0);

/** The ways to things of a kind, each with one of those that it brings. */
export function waysToKind(bid: number): Map<number, ItemKey> {
  const ways = new Map<number, ItemKey>();
  for (const row of Object.values(DataManager.getJson('JsonAccess')))
    for (const way of row.major_type === bid ? waysIn(row) : [])
      if (!ways.has(way)) ways.set(way, { bid, id: idsIn(row.item_id)[0]! });
  return ways;
}

const idsIn = (text: string): number[] => text.split(',').map((id) => Number.parseInt(id) || 0);
const wayOf = (id: number) => DataManager.getJsonItem('JsonAccessIcon', id);

/**
 * Takes the player along a way to what they want, and closes what lay above the screens. Tells whether they went; where the
 * place is not open yet, they read why. `tooLow` says in words of its own which level it takes.
 */
export function follow(id: number, wanted?: ItemKey, tooLow = ''): boolean {
  const way = wayOf(id);
  if (!way) return false;
  const condition = DataManager.getJsonItem('JsonOpenConditions', way.open_id) ?? conditionOf(way.module_ID);
  if (condition && !isOpen(condition)) {
    const { open_point: level, point_out: refusal } = condition;
    speaker.toast(
      tooLow && level ? StringHelper.stringFormat(tooLow, [level]) : StringHelper.unicodeDecode(refusal),
    );
    return false;
  }
  GuidePopup.Hide();
  hidePopups();
  ModuleManager.closeModelPopup();
  goTo(way.module_ID, way.index, wanted);
  return true;
}
