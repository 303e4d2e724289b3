/*
 * Draws buttons, tabs, chips and the signs that go on round buttons. A look from buttonLooks names
 * the materials, and button or roundButton stacks them from rim to gloss and hands that body to
 * raised, which adds the shadow or presses it down. Both states keep size and outset, so they can
 * be swapped without moving anything. Tabs and chips only know selected or not.
 */
import { cinnabar, disc, fade, gold, line, notched, path, plate, shadow, type Attributes } from '../look';
import { all, type Recipe } from '../picture';

interface ButtonLook {
  /**
   * The bare id of a material; the functions wrap it in url(#...) themselves.
   */
  face: string;
  /**
   * A complete paint, unlike the face: a colour or a whole url reference, used as it stands.
   */
  rim: string;
  /** The fine line inside the face. */
  trim: string;
}

export const buttonLooks = {
  main: { face: 'cinnabar', rim: 'url(#goldLine)', trim: gold.light },
  plain: { face: 'goldPaper', rim: '#7d5a22', trim: '#9a7434' },
  jade: { face: 'jade', rim: 'url(#goldLine)', trim: '#d8f0dc' },
  ink: { face: 'ink', rim: 'url(#goldLine)', trim: gold.plain },
  grey: { face: 'grey', rim: '#7b7464', trim: '#8f8876' },
} satisfies Record<string, ButtonLook>;

/** Standing above its ground, or held down: darker, and 2 lower on a shorter shadow. */
const raised = (width: number, height: number, radius: number, held: boolean, body: string) =>
  held
    ? `${shadow(width, height, radius, { drop: 2, blur: 1, opacity: 0.35 })}
      <g transform="translate(0 2)">${body}${plate(width, height, 0, radius, { fill: '#3d1c04', opacity: 0.3 })}</g>`
    : shadow(width, height, radius, { drop: 4, blur: 2, opacity: 0.5 }) + body;

/** Serves all heights from 40 up. */
export function button({ face, rim, trim }: ButtonLook, held = false): Recipe {
  // The grid keeps 18 at the top and 20 at the bottom, 38 in all, so at a height of 40 there are
  // still 2 left to stretch.
  const [width, height] = [120, 60];
  return {
    width,
    height,
    grid: [18, 18, 20, 18],
    outset: [3, 6, 9, 6],
    svg: raised(
      width,
      height,
      11,
      held,
      `${plate(width, height, 0, 11, { fill: rim })}
      ${plate(width, height, 2, 9, { fill: '#2a1409' })}
      ${plate(width, height, 3, 8, { fill: `url(#${face})` })}
      ${plate(width, height, 3.75, 7.25, line('url(#gloss)', 1.5))}
      ${notched(width, height, 7, 4, line(trim, 1, { opacity: 0.5 }))}`,
    ),
  };
}

/** Where taps choose among several: paper-brown, and cinnabar for the one that is open. */
export function tab(selected: boolean): Recipe {
  const [width, height] = [120, 54];
  // Is 20 taller than the tab, so the lower round corners lie outside the picture. The clip cuts
  // at the height of 54, which gives a flat foot; it starts at -3 to spare the shadow above.
  const shape = (inset: number, radius: number, look: Attributes) =>
    plate(width, height + 20, inset, radius, look);
  const face = selected
    ? `
      ${shadow(width, height + 20, 10, { drop: 0, blur: 1, opacity: 0.5 })}
      ${shape(0, 10, { fill: 'url(#goldLine)' })}
      ${shape(1.5, 8.5, { fill: cinnabar.dark })}
      ${shape(2.5, 8, { fill: 'url(#cinnabar)' })}
      ${shape(3.25, 7.5, line('url(#gloss)', 1.5))}
      <rect y="${height - 3}" width="${width}" height="3" fill="${cinnabar.deep}"/>`
    : `
      ${shape(0, 10, { fill: '#a98a54' })}
      ${shape(1, 9, { fill: 'url(#tab)' })}
      ${shape(1.5, 8.5, line('#fff4d6', 1, { opacity: 0.35 }))}
      <rect y="${height - 8}" width="${width}" height="8" fill="url(#foot)"/>`;
  return {
    width,
    height,
    grid: [14, 14, 10, 14],
    outset: [3, 0, 0, 0],
    svg: `
      <defs>${fade('foot', ['#5b3d12', 0], ['#5b3d12', 0.4])}<clipPath id="cut"><rect y="-3" width="${width}" height="${height + 3}"/></clipPath></defs>
      <g clip-path="url(#cut)">${face}</g>`,
  };
}

/** The same choice as a plate of its own, for steps, filters and server lists. */
export const chip = (selected: boolean): Recipe => ({
  width: 90,
  height: 46,
  grid: all(14),
  outset: [2, 4, 6, 4],
  svg: `
    ${shadow(90, 46, 9, { drop: 2, blur: 1, opacity: 0.4 })}
    ${plate(90, 46, 0, 9, { fill: selected ? 'url(#goldLine)' : '#8a6a35' })}
    ${plate(90, 46, 1.5, 7.5, { fill: selected ? 'url(#cinnabar)' : 'url(#tab)' })}
    ${plate(90, 46, 2.25, 7, line('url(#gloss)', 1.5))}`,
});

/**
 * Half the size as radius makes shadow and pressed shade round. The sign is inserted unscaled and
 * moves with the body when held; the look's trim has no use here.
 */
export function roundButton(size: number, { face, rim }: ButtonLook, sign: string, held = false): Recipe {
  return {
    width: size,
    height: size,
    outset: [3, 6, 9, 6],
    svg: raised(
      size,
      size,
      size / 2,
      held,
      `${disc(size, 0, { fill: rim })}
      ${disc(size, 2, { fill: '#2a1409' })}
      ${disc(size, 3.2, { fill: `url(#${face})` })}
      ${disc(size, 4, line('url(#gloss)', 1.5))}
      ${sign}`,
    ),
  };
}

/**
 * Further attributes come last and so override the round ends and joins.
 */
const stroke = (d: string, color: string, width: number, more: Attributes = {}) =>
  path(d, line(color, width, { 'stroke-linecap': 'round', 'stroke-linejoin': 'round', ...more }));

/**
 * A dark copy, 1 lower and 1.5 wider, lies under the sign and makes it look cut in: a cross of 3.4
 * gets a shade of 4.9.
 */
const engraved = (d: string, color: string, width: number) =>
  `<g transform="translate(0 1)">${stroke(d, '#2a0a04', width + 1.5, { opacity: 0.45 })}</g>${stroke(d, color, width)}`;

/**
 * Coordinates count from the button's corner, so each sign suits one size: the cross runs from 17
 * to 33, its middle at 25, and sits centred on a button of 50; plus and minus are centred at 28,
 * for one of 56.
 */
export const signs = {
  cross: engraved('M17 17 L33 33 M33 17 L17 33', '#fbe9c6', 3.4),
  plus: engraved('M28 17 V39 M17 28 H39', '#4b3620', 5),
  minus: engraved('M17 28 H39', '#4b3620', 5),
  next: engraved('M20 14 L31 24 L20 34', gold.light, 4.5),
  question: `<letters x="20" y="20" size="26" hand="bold" fill="#4b3620">?</letters>`,
};
