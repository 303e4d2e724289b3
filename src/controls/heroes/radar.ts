import { box, each } from '#engine/layout';
import type { Node } from '#engine/Node';
import { softText } from '../kit';
import { statNames } from './stats';

/** A base value of so much reaches the corner of the chart, and growth leads a little beyond it. */
const FULL = 130;
const MOST = 150 / FULL;
const CHART = { width: 240, height: 250 };
const RADIUS = 82;

/** The corners of the chart clockwise from the upper left, each with its attribute. */
const corners = [0, 1, 3, 5, 4, 2].map((stat, corner) => {
  const angle = ((corner * 60 - 120) * Math.PI) / 180;
  return { stat, x: Math.cos(angle) * RADIUS, y: Math.sin(angle) * RADIUS };
});

/** Labels grow away from the chart and stand clear of values beyond the corner. */
const besideCorner = (stat: number) => {
  const { x, y } = corners.find((corner) => corner.stat === stat)!;
  const isAtSide = Math.abs(y) < 1;
  return {
    fontSize: 18,
    align: 'center' as const,
    anchorX: isAtSide ? Number(x < 0) : 0.5,
    anchorY: isAtSide ? 0.5 : Number(y < 0),
    x: CHART.width / 2 + x * 1.2,
    y: CHART.height / 2 + y * 1.18,
  };
};

/** Where a hero's six values are drawn as a chart, each corner with a label: `HpLabel` and the like. */
export const radar = (place: { left?: number; right?: number; top: number }) =>
  box(
    'GrownImg',
    { ...place, ...CHART },
    each(statNames, (name, stat) => softText(`${name}Label`, besideCorner(stat))),
  );

/** Draws base values and what they have grown by; nothing unless there are six of each. */
export function drawRadar({ graphics }: Node, base: readonly number[], growth: readonly number[]): void {
  graphics.clear();
  if (base.length < corners.length || growth.length < corners.length) return;
  const around = (sizeOf: (stat: number) => number): number[] =>
    corners.flatMap(({ stat, x, y }) => [
      CHART.width / 2 + x * sizeOf(stat),
      CHART.height / 2 + y * sizeOf(stat),
    ]);
  graphics.polygon(
    around(() => 1),
    '#e9d9b0',
    '#b89a5e',
  );
  graphics.polygon(
    around((stat) => Math.min((base[stat]! + growth[stat]!) / FULL, MOST)),
    '#8fbf7a',
    '#3f7d5c',
  );
  graphics.polygon(
    around((stat) => Math.min(base[stat]! / FULL, 1)),
    '#e8c552',
    '#94700a',
  );
}
