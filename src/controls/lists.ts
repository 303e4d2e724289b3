import type { List } from '#engine/List';
import type { View } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';

/** Calls the handler with the record of every cell that is tapped, also of the same one again. */
export function onPick<V extends View, C>(
  list: List<V>,
  caller: C,
  handler: (this: C, record: V['Data'], index: number) => void,
): void {
  list.selectHandler = (index) => {
    if (index < 0) return;
    const record = list.selectedItem;
    list.selectedIndex = -1;
    handler.call(caller, record, index);
  };
}

/**
 * Shows records in a list that is as high as its rows; of more than `most`, half a row tells that there are others.
 * `pitch` is the way from one row to the next. Returns the height.
 */
export function fillRows<V extends View>(
  list: List<V>,
  records: readonly unknown[],
  { pitch, most }: { pitch: number; most: number },
): number {
  const rows = Math.ceil(records.length / (list.repeatX ?? 1));
  const hasMore = rows > most;
  list.height = Math.max(0, (hasMore ? most - 0.5 : rows) * pitch - list.gapY);
  list.clips = hasMore;
  list.scrollTo(0);
  list.array = records;
  return list.height;
}

/** Hears what the cells of a list fire; once for each event. Each draws itself whenever it gets another record. */
export function hearCells<V extends View, C>(
  list: List<V>,
  type: string,
  caller: C,
  handler: (this: C, record: V['Data']) => void,
): void {
  const draw = list.renderHandler ?? ((cell: V) => cell.commitData());
  list.renderHandler = (cell, index) => {
    cell.addEventListener(type, caller, handler);
    draw(cell, index);
  };
}

/** Fills a list. Rows come in one after the other where there were none. */
export function showRows<V extends View>(list: List<V>, records: readonly unknown[]): void {
  const isFirst = list.array.length === 0;
  list.array = records;
  if (isFirst) ControlsHelper.startListAnimation(list, 1);
}
