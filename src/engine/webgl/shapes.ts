export type Point = readonly [x: number, y: number];
type Triangle = readonly [Point, Point, Point];

/** Cuts a polygon whose edges do not cross into triangles, one corner after the other. */
export function triangles(polygon: readonly Point[]): Triangle[] {
  const left = [...polygon];
  const turn = Math.sign(
    polygon.reduce((sum, a, i) => sum + cross(a, polygon[(i + 1) % polygon.length]!), 0),
  );
  const found: Triangle[] = [];
  while (left.length > 2) {
    const at = left.findIndex((corner, i) => {
      const before = left.at(i - 1)!;
      const after = left[(i + 1) % left.length]!;
      const side = turn * area(before, corner, after);
      return side >= 0 && !left.some((point) => isInside(point, before, corner, after, turn));
    });
    const ear = Math.max(at, 0);
    found.push([left.at(ear - 1)!, left[ear]!, left[(ear + 1) % left.length]!]);
    left.splice(ear, 1);
  }
  return found;
}

/** The four corners of a straight line; it is a little longer than its ends, so that bends close. */
export function lineBetween(from: Point, to: Point, width: number): [Point, Point, Point, Point] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
  const x = ((to[0] - from[0]) / length) * (width / 2);
  const y = ((to[1] - from[1]) / length) * (width / 2);
  return [
    [from[0] - x + y, from[1] - y - x],
    [to[0] + x + y, to[1] + y - x],
    [to[0] + x - y, to[1] + y + x],
    [from[0] - x - y, from[1] - y + x],
  ];
}

const cross = (a: Point, b: Point): number => a[0] * b[1] - a[1] * b[0];

/** Twice the area; its sign tells which way round the corners go. */
const area = (a: Point, b: Point, c: Point): number =>
  (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]);

const isInside = (point: Point, a: Point, b: Point, c: Point, turn: number): boolean =>
  turn * area(a, b, point) > 0 && turn * area(b, c, point) > 0 && turn * area(c, a, point) > 0;
