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
