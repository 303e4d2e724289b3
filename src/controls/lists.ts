import type { List } from '#engine/List';
import type { View } from '#engine/View';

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
