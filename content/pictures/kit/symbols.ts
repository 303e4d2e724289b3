import type { Table } from '../../table';
import { icon } from '../look';
import { all, type Recipe, type Recipes } from '../picture';
import { entry } from './items';

/** White on nothing, to lie on an item's frame: both have the same size. */
export const itemSymbol = (name: string): Recipe => ({
  width: 92,
  height: 92,
  outset: all(-13),
  svg: `
    <g transform="translate(0 2)">${icon(name, 46, 46, 62, { fill: '#140b04', opacity: 0.5 })}</g>
    ${icon(name, 46, 46, 62, { fill: 'url(#pearl)' })}`,
});

/** The symbols that a column of a table names. */
export const symbolsIn = <Row extends object>(rows: Table<Row>, column: keyof Row): Recipes =>
  Object.fromEntries(
    Object.values(rows).map((row) => [String(row[column]), itemSymbol(String(row[column]))]),
  );

/** A way into a feature: its symbol in light gold on a round of ink. */
export const entryWith = (name: string): Recipe =>
  entry(`
    <g transform="translate(0 1.5)">${icon(name, 32, 32, 39, { fill: '#0e0a06', opacity: 0.7 })}</g>
    ${icon(name, 32, 32, 39, { fill: 'url(#goldFace)' })}`);

/** A symbol on the navigation, where the open entry is the brighter one. */
export const navigation = (name: string, open: boolean): Recipe => ({
  width: 44,
  height: 44,
  svg: `
    <g transform="translate(0 1.2)">${icon(name, 22, 22, 42, { fill: '#0e0a06', opacity: 0.7 })}</g>
    ${icon(name, 22, 22, 42, { fill: open ? 'url(#pearl)' : 'url(#goldFace)' })}`,
});
