/** Widths of four edges in design pixels. */
export type Edges = readonly [top: number, right: number, bottom: number, left: number];

/** How a picture is drawn: SVG in design pixels, whose origin is the upper left corner of the picture's box. */
export interface Recipe {
  width: number;
  height: number;
  svg: string;
  /** A picture of the same size that lies below; it is drawn once for all that share it. */
  below?: Recipe;
  /** Lets the wind move it like a hanging cloth: how far the wave has run, from 0 to 1. */
  sway?: number;
  /** Edges that keep their size when the picture is stretched. */
  grid?: Edges;
  /** How far shadows and glows reach beyond the box; the box alone counts for layout and taps. */
  outset?: Edges;
  /** Light that fades so slowly that players would see steps if some of its shades were left out. */
  isSoft?: boolean;
}

export type Recipes<Name extends string = string> = Record<Name, Recipe>;

export const qualities = [1, 2, 3, 4, 5, 6, 7] as const;
export type Quality = (typeof qualities)[number];

/** A picture for each number, named prefix + number. */
export function numbered<const Prefix extends string, N extends number>(
  prefix: Prefix,
  numbers: readonly N[],
  recipe: (number: N) => Recipe,
): Recipes<`${Prefix}${N}`> {
  return Object.fromEntries(
    numbers.map((number) => [prefix + number, recipe(number)]),
  ) as Recipes<`${Prefix}${N}`>;
}

const companions = ['', '_pressed', '_selected', '_disabled', '_bar'];

/** The name of a picture without the state that it shows. */
export const plain = (name: string): string => name.replace(/_(pressed|selected|disabled|bar)$/, '');

/** The same drawings under further names; the states of a button and the filling of a bar come with them. */
export function renamed<Kit extends Recipes, const Names extends Record<string, keyof Kit & string>>(
  kit: Kit,
  names: Names,
): Recipes<keyof Names & string> {
  const pairs = Object.entries(names).flatMap(([name, of]) =>
    companions.flatMap((suffix) => {
      const recipe = (kit as Recipes)[of + suffix];
      return recipe ? [[name + suffix, recipe]] : [];
    }),
  );
  return Object.fromEntries(pairs) as Recipes<keyof Names & string>;
}

export const all = (edge: number): Edges => [edge, edge, edge, edge];
