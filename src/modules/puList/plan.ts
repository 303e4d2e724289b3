import { ground } from '#controls/kit';
import { box, type Definition, type Group, list } from '#engine/layout';
import type { View, ViewClass } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';

/** How much of the page the panel takes, with the gap above it. */
export const PANEL = 100;

/** What a plan pays back, and below it the panel where it is bought. */
export const planList = <const Name extends string, Cell extends View>(
  name: Name,
  itemRender: ViewClass<Cell>,
) => list(name, { left: 2, right: 2, top: 0, bottom: PANEL, itemRender, repeatX: 1, gapY: 8 });

export const planPanel = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  ...children: C
) => box(name, { left: 0, right: 0, bottom: 0, height: PANEL - 8 }, ground('plate_ink'), ...children);

/** What all rows pay back together, of what each names first. */
export const paidBack = (rows: readonly { rewards?: string }[]): number =>
  rows.reduce((sum, { rewards }) => sum + (ResourceHelper.itemStrToValueAtOnce(rewards)?.num ?? 0), 0);
