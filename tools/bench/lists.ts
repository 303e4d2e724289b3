import { box, label } from '#engine/layout';
import { List } from '#engine/List';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import type { Figure } from './figure';

const ROWS_IN_VIEW = 10;
const ROW_HEIGHT = 70;

let built = 0;
class Row extends viewOf(box('Row', { width: 600, height: ROW_HEIGHT }, label('Name'))) {
  override initUI(): void {
    built += 1;
  }
  override commitData(): void {
    this.Name.text = String(this.Data);
  }
}

/** A long list makes only the rows that can be seen, also while it is scrolled from end to end. */
export default function measureLists(): Promise<Figure[]> {
  const rows = new Stage(640, 1136).addChild(new List<Row>());
  Object.assign(rows, { width: 600, height: ROWS_IN_VIEW * ROW_HEIGHT, itemRender: Row });
  rows.array = Array.from({ length: 1000 }, (_, index) => index);
  for (let position = 0; position < rows.scrollEnd; position += 25) rows.scrollTo(position);
  return Promise.resolve([
    { name: 'rows built for a list of 1,000', value: built, unit: 'rows', budget: ROWS_IN_VIEW + 2 },
  ]);
}
