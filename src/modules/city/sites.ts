import { goldBar, ground, inkNumberText, inkText, redDot } from '#controls/kit';
import { box, button, each, group, image, tab } from '#engine/layout';

/** The buildings on the picture of the city, in the order of their numbers. */
export const sites = [
  'Government',
  'House',
  'Support',
  'College',
  'Training',
  'Drugstore',
  'Blacksmith',
  'TrainingGround',
] as const;
export type Site = (typeof sites)[number];

/** The middle of each plot, how much of the building above it takes taps, and how high its time hangs. */
const plots: Record<Site, { x: number; y: number; above: number; time: number }> = {
  Government: { x: 298, y: 138, above: 100, time: 66 },
  House: { x: 190, y: 258, above: 62, time: 48 },
  Support: { x: 494, y: 168, above: 62, time: 48 },
  College: { x: 104, y: 162, above: 84, time: 52 },
  Training: { x: 404, y: 260, above: 62, time: 29 },
  Drugstore: { x: 499, y: 348, above: 62, time: 24 },
  Blacksmith: { x: 99, y: 346, above: 62, time: 46 },
  TrainingGround: { x: 298, y: 362, above: 62, time: 44 },
};

export const plotOf = (site: Site) => plots[site];

/** That of the forge. */
export const CHIMNEY = { x: 151, y: 252 } as const;

/** How far a plate with the name stands below the middle of its plot. */
const NAME = 32;

/**
 * The city from above. Its buildings are the tabs (`TabBar`); over them hang their names, what keeps them closed
 * (`…LimitTips`), the time of what they are doing and a red dot.
 */
export const townMap = () =>
  box(
    'Town',
    { x: 12, top: 36, width: 596, height: 440, clips: true },
    image('Ground', { skin: 'sprites/City/city.jpg' }),
    image('Chosen', { skin: 'images/Town/chosen.png', anchorX: 0.5, anchorY: 0.5 }),
    tab(
      'TabBar',
      {},
      each(sites, (site) => {
        const { x, y, above } = plots[site];
        return button(site, { x: x - 75, y: y - above, width: 150, height: above + 64 });
      }),
    ),
    each(sites, (site) =>
      image(`${site}Scaffold`, {
        skin: 'images/Town/scaffold.png',
        x: plots[site].x - 75,
        y: plots[site].y - 62,
        visible: false,
        tappable: false,
      }),
    ),
    each([1, 2, 3], (puff) =>
      image(`Smoke${puff}`, {
        skin: 'images/Town/smoke.png',
        x: CHIMNEY.x,
        y: CHIMNEY.y,
        alpha: 0,
        anchorX: 0.5,
        anchorY: 0.5,
        tappable: false,
      }),
    ),
    each(sites, (site) => {
      const { x, y, time } = plots[site];
      return group(
        box(
          `${site}Plate`,
          { anchorX: 0.5, x, y: y + NAME, height: 30 },
          ground('toast', { left: -11, right: -11 }),
          inkText(`${site}Name`, { centerX: 0, centerY: 0, fontSize: 20 }),
          inkText(`${site}LimitTips`, { centerX: 0, centerY: 0, fontSize: 18 }),
          redDot(`${site}Red`, { right: -22, top: -10 }),
        ),
        box(
          `${site}Working`,
          { anchorX: 0.5, tappable: false, x, y: y - time, width: 116, height: 38, visible: false },
          ground('toast'),
          goldBar(`${site}Progress`, { left: 12, right: 12, bottom: 4, width: undefined, height: 8 }),
          inkNumberText(`${site}ProgressTime`, { text: '00:00:00', centerX: 0, top: 3, fontSize: 20 }),
        ),
      );
    }),
  );
