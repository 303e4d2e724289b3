/*
 * Paints the scenery of the workshops as SVG recipes: whole rooms, an animated fire, and the
 * separate tools and pieces. The smithy, the seal room and the terrace pass their contents to
 * `room`, which adds the frame, the clipping and the darkened edges; the drill ground has another
 * size and builds its frame itself. The smithy and the seal room place their hearth and their work
 * around the same two x positions. Within a picture the strings are painted in order, so
 * backgrounds come first and light is laid between the things it should cover and those it should
 * not.
 */
import { cinnabar, fade, gold, icon, ink, line, mix, path, plate, written, type Attributes } from '../look';
import { all, type Recipe, type Recipes } from '../picture';
import { frames } from './effects';
import { chance, mountains, sun } from './landscape';
import { eightSigns } from './trigrams';

/**
 * One full circle in radians, so that phases in the fire can be counted in whole turns.
 */
const TURN = Math.PI * 2;

/** The room above a workshop's controls. The fire burns at the left, the work stands in the middle. */
const [WIDTH, HEIGHT] = [552, 230];
/**
 * The x of the hearth in both rooms. The smithy's oven spans 84 to either side, from 34 to 202,
 * but its stones start at a fixed x and cover about 8 to 252, so a large change here would uncover
 * part of the oven.
 */
const FIRE = 118;
/**
 * The x of the anvil and of the press. The tools on the smithy's wall and the shelves of the seal
 * room have their own fixed positions and do not follow it.
 */
const WORK = 316;

/** One tongue of a fire: its foot, half its width, its height, and how far its tip leans over. */
function tongue(x: number, width: number, height: number, lean: number, color: string): string {
  const foot = 134;
  // Turns a share of the height into y, which shrinks on the way up: for a height of 100, 0.4
  // gives 94.0.
  const at = (share: number) => (foot - height * share).toFixed(1);
  // Only the tip and the curve's handles near it use this x. The foot stays where it is while the
  // upper part sways.
  const tip = x + lean;
  return path(
    `M${x - width} ${foot} C${x - width * 1.2} ${at(0.4)} ${tip - width * 0.3} ${at(0.6)} ${tip} ${at(1)} C${tip + width * 0.35} ${at(0.62)} ${x + width * 1.2} ${at(0.35)} ${x + width} ${foot} Z`,
    { fill: color },
  );
}

/** A fire that burns for ever; the last picture leads back to the first. */
export const fire = (): Recipes =>
  frames(12, (share) => {
    // One sheet of seven tongues side by side. The fire stacks four of them, from a wide red one
    // of height 112 to a narrow pale one of height 32, and they must be painted in that order or
    // the red would hide the core.
    const layer = (color: string, width: number, height: number, seed: number) =>
      Array.from({ length: 7 }, (_, index) => {
        // The seeds 3, 11, 23 and 41 leave different remainders when divided by 7, so no two
        // tongues in the whole fire pass the same number to `chance`. A new layer needs a seed
        // that keeps this true.
        const phase = chance(index * 7 + seed);
        // Even tongues beat once in a loop and odd ones twice. The factor has to be a whole
        // number: only then is the sine at share 1 the same as at share 0, and the loop closes
        // without a jump.
        const beat = Math.sin((share * (1 + (index % 2)) + phase) * TURN);
        // Shapes the sheet like a hill: 1 for the fourth tongue, falling to about 0.32 for the
        // first and the last.
        const middle = 1 - Math.abs(index - 3) / 4.4;
        // A sway of up to 7 to each side, plus a steady lean inwards: the first tongue leans 6 to
        // the right, the last 6 to the left.
        const lean = Math.sin((share + phase) * TURN) * 7 + (3 - index) * 2;
        // Tongues stand 0.82 of `width` apart although each foot is twice `width` wide, so they
        // overlap without gaps. The beat scales the height between 0.66 and 1.02; the tallest
        // reaches about 114, which puts its tip near y 20, still inside the picture.
        return tongue(
          60 + (index - 3) * width * 0.82,
          width,
          height * middle * (0.84 + beat * 0.18),
          lean,
          color,
        );
      }).join('');
    const sparks = Array.from({ length: 9 }, (_, index) => {
      // Each spark climbs once in a loop from its own starting point; the remainder sends it back
      // to the bottom when it passes 1.
      const rise = (share + chance(index + 70)) % 1;
      // The sway depends on `rise` and not on `share`, so a spark follows the same path on every
      // climb.
      const x = 60 + (chance(index + 31) - 0.5) * 60 + Math.sin((rise + chance(index)) * TURN) * 6;
      // Opacity is 0 at both ends of the climb and 1 halfway, which hides the leap from y 4 back
      // to y 120. The radius shrinks from 1.9 towards 0.9 and never gets to zero.
      return `<circle cx="${x.toFixed(1)}" cy="${(120 - rise * 116).toFixed(1)}" r="${(1.9 - rise).toFixed(2)}" fill="#ffd98a" opacity="${Math.sin(rise * Math.PI).toFixed(2)}"/>`;
    });
    return {
      width: 120,
      height: 140,
      svg: `
        <defs><radialGradient id="heat" cx="0.5" cy="0.78" r="0.5"><stop offset="0" stop-color="#ff9a3c" stop-opacity="0.75"/><stop offset="1" stop-color="#e0401c" stop-opacity="0"/></radialGradient></defs>
        <rect width="120" height="140" fill="url(#heat)"/>
        <g filter="url(#blur2)">${layer('#c9361a', 15, 112, 3)}</g>
        <g filter="url(#blur1)">${layer('#f07a26', 12, 88, 11)}${layer('#ffc24d', 9, 60, 23)}</g>
        ${layer('#fff1bf', 5.5, 32, 41)}${sparks.join('')}`,
    };
  });

/** Light that falls on everything near a fire. */
const warmth = (x: number, y: number, radius: number) => `
  <defs><radialGradient id="warm${x}"><stop offset="0" stop-color="#ffb060" stop-opacity="0.75"/><stop offset="0.4" stop-color="#f07a26" stop-opacity="0.3"/><stop offset="1" stop-color="#c9361a" stop-opacity="0"/></radialGradient></defs>
  <circle cx="${x}" cy="${y}" r="${radius}" fill="url(#warm${x})"/>`;

/**
 * The gold plate lies below everything, and what the clip leaves free of it shows as the rim.
 * Because of the clip a scene may run past the edges: the smithy's long beam ends at 576 in a room
 * 552 wide. The dusk and the blurred dark line come after `things` and so shade all of them.
 * Contents share one SVG with the ids `room` and `dusk` and must not define these again.
 */
const room = (things: string): Recipe => ({
  width: WIDTH,
  height: HEIGHT,
  svg: `
    <defs><clipPath id="room">${plate(WIDTH, HEIGHT, 2, 9)}</clipPath>${fade('dusk', ['#0b0704', 0.55], ['#0b0704', 0], ['#0b0704', 0], ['#0b0704', 0.5])}</defs>
    ${plate(WIDTH, HEIGHT, 0, 11, { fill: 'url(#goldLine)' })}
    <g clip-path="url(#room)">
      ${things}
      <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#dusk)"/>
      ${plate(WIDTH, HEIGHT, 1, 10, line('#000', 9, { filter: 'url(#blur5)', opacity: 0.6 }))}
    </g>`,
});

const wood: Attributes = { fill: '#3a2414', stroke: '#170d06', 'stroke-width': 1.5 };
/**
 * x and y are the upper left corner. A `look` that is passed in replaces `wood` as a whole, so it
 * has to bring its own stroke. The light strip is 4 shorter than the beam, which must therefore be
 * wider than that.
 */
const beam = (x: number, y: number, width: number, height: number, look: Attributes = wood) =>
  `<g transform="translate(${x} ${y})">${plate(width, height, 0, 2, look)}<rect x="2" y="1.5" width="${width - 4}" height="1.3" fill="#b98450" opacity="0.35"/></g>`;

/** Something of iron that the fire lights from the left. */
const dark = (name: string, x: number, y: number, size: number, turn = 0) => `
  <g transform="rotate(${turn} ${x} ${y})">
    ${icon(name, x + 2, y + 2, size, { fill: '#080503', opacity: 0.7 })}
    ${icon(name, x - 1, y - 1, size, { fill: '#d78b4c', opacity: 0.75 })}
    ${icon(name, x, y, size, { fill: '#2b2420' })}
  </g>`;

/** A wall of rough stones, each a little different. */
const stones = (left: number, top: number, columns: number, rows: number, color: string) =>
  Array.from({ length: rows * columns }, (_, index) => {
    const [column, row] = [index % columns, Math.floor(index / columns)];
    // Every second row moves 12 to the left, nearly half a stone, so the joints do not line up.
    // Steps of 26 and 17 leave gaps of 1.5 around the stones. In the smithy's wall of 9 columns
    // stone 10 is column 1 of row 1 and lies at 34, 11.
    const x = left + column * 26 - (row % 2) * 12;
    // Adding the row to the index still gives each stone of a wall its own number, and with it its
    // own shade.
    return `<rect x="${x}" y="${top + row * 17}" width="24.5" height="15.5" rx="4" fill="${mix(color, '#0b0704', chance(index + row) * 0.45)}"/>`;
  }).join('');

/** A smithy at night: the furnace, the anvil on its block, tools on the wall. */
export const smithy = (): Recipe =>
  room(`
    <defs>
      ${fade('wall', '#1d130c', '#3a2517', '#2a1a10')}${fade('floor', '#2c1b10', '#120b06')}
      <clipPath id="mouth">${path(`M${FIRE - 46} 196 V136 C${FIRE - 46} 96 ${FIRE + 46} 96 ${FIRE + 46} 136 V196 Z`, {})}</clipPath>
      <clipPath id="oven">${path(`M${FIRE - 84} 200 V120 C${FIRE - 80} 84 ${FIRE - 44} 74 ${FIRE - 36} 40 L${FIRE - 34} -4 H${FIRE + 34} L${FIRE + 36} 40 C${FIRE + 44} 74 ${FIRE + 80} 84 ${FIRE + 84} 120 V200 Z`, {})}</clipPath>
    </defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#wall)"/>
    ${[0, 1, 2, 3].map((index) => beam(216 + index * 108, -4, 12, 190)).join('')}
    ${beam(196, 34, 380, 11)}
    <g clip-path="url(#oven)"><rect width="${WIDTH}" height="${HEIGHT}" fill="#170e08"/>${stones(20, -6, 9, 13, '#70543a')}</g>
    ${['flat-hammer', 'broadsword', 'sharp-halberd', 'shield', 'gear-hammer'].map((tool, index) => `${path(`M${242 + index * 64} 44 v14`, line('#120a05', 2))}${dark(tool, 242 + index * 64, 78, 44, index % 2 ? 180 : 0)}`).join('')}
    <rect y="182" width="${WIDTH}" height="48" fill="url(#floor)"/>
    ${warmth(FIRE, 150, 190)}
    <g clip-path="url(#mouth)"><rect width="${WIDTH}" height="${HEIGHT}" fill="#120703"/>${warmth(FIRE + 1, 190, 80)}</g>
    ${path(`M${FIRE - 50} 196 V136 C${FIRE - 50} 90 ${FIRE + 50} 90 ${FIRE + 50} 136 V196`, line('#4b3323', 9))}
    ${path(`M${FIRE - 45} 196 V136 C${FIRE - 45} 96 ${FIRE + 45} 96 ${FIRE + 45} 136 V196`, line('#ffb060', 1.4, { opacity: 0.7 }))}
    ${[-34, -17, 0, 18, 35].map((x, index) => `<ellipse cx="${FIRE + x}" cy="${193 - (index % 2) * 4}" rx="13" ry="9" fill="#1a0d07"/>`).join('')}
    ${beam(FIRE - 62, 195, 124, 13, { fill: '#4b3323', stroke: '#170d06', 'stroke-width': 1.5 })}
    <ellipse cx="${WORK}" cy="214" rx="72" ry="12" fill="#070402" opacity="0.6"/>
    ${path(`M${WORK - 40} 176 L${WORK - 46} 214 Q${WORK} 224 ${WORK + 46} 214 L${WORK + 40} 176 Z`, { fill: '#4a2f1b', stroke: '#150b05', 'stroke-width': 2 })}
    ${path(`M${WORK - 30} 182 L${WORK - 34} 214 M${WORK - 12} 183 L${WORK - 13} 217 M${WORK + 8} 183 L${WORK + 9} 217 M${WORK + 27} 182 L${WORK + 31} 214`, line('#24150b', 2))}
    ${dark('anvil', WORK, 156, 112)}
    ${dark('full-wood-bucket', 450, 188, 62)}
    ${dark('coal-pile', 514, 196, 60)}`);

/** Rows of finished seals on a shelf, each with its mark. */
const shelf = (x: number, y: number, signs: readonly string[]) => `
  ${signs
    .map((sign, index) => {
      const left = x + 10 + index * 36;
      const color = [cinnabar.light, '#4f7f68', '#b08a4a', '#77604a'][(index + signs.length) % 4]!;
      return `<g transform="translate(${left} ${y - 34})">
        ${path('M8 12 C8 2 18 2 18 12 L18 16 H8 Z', { fill: mix(color, '#ffffff', 0.15) })}
        <rect x="2" y="15" width="22" height="19" rx="2" fill="${color}" stroke="#160c06" stroke-width="1.2"/>
        ${written(sign, 13, 25, 14, { fill: '#fff3d6', hand: 'bold' })}</g>`;
    })
    .join('')}
  ${beam(x, y, 36 * signs.length + 14, 8)}`;

/** The seal maker's room: a pot of wax on the fire, the press, and shelves full of seals. */
export const sealRoom = (): Recipe =>
  room(`
    <defs>${fade('wall', '#4a3522', '#775636', '#5b4028')}${fade('floor', '#3a2515', '#1a0f08')}${fade('paper', '#f6e3b4', '#e3bf7c')}${fade('bronze', '#c79a55', '#7a5526', '#3c270f')}</defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#wall)"/>
    <g transform="translate(26 18)">
      <rect width="184" height="108" fill="url(#paper)"/>
      ${path('M0 0 H184 V108 H0 Z M46 0 V108 M92 0 V108 M138 0 V108 M0 36 H184 M0 72 H184', line('#2f1c0e', 5))}
    </g>
    ${shelf(394, 62, ['官', '印', '王', '侯'])}${shelf(394, 118, ['玉', '金', '铜', '木'])}
    <rect y="182" width="${WIDTH}" height="48" fill="url(#floor)"/>
    ${warmth(FIRE, 168, 130)}
    <ellipse cx="${FIRE}" cy="212" rx="64" ry="10" fill="#070402" opacity="0.6"/>
    ${path(`M${FIRE - 44} 140 L${FIRE - 56} 210 M${FIRE + 44} 140 L${FIRE + 56} 210`, line('#1c110a', 8, { 'stroke-linecap': 'round' }))}
    ${path(`M${FIRE - 54} 112 H${FIRE + 54} C${FIRE + 58} 152 ${FIRE + 34} 164 ${FIRE} 164 C${FIRE - 34} 164 ${FIRE - 58} 152 ${FIRE - 54} 112 Z`, { fill: 'url(#bronze)', stroke: '#1c110a', 'stroke-width': 2 })}
    <ellipse cx="${FIRE}" cy="112" rx="56" ry="9" fill="#6d4a20" stroke="#1c110a" stroke-width="2"/><ellipse cx="${FIRE}" cy="112" rx="47" ry="6" fill="${cinnabar.light}"/>
    ${path(`M${FIRE - 46} 132 C${FIRE - 20} 142 ${FIRE + 20} 142 ${FIRE + 46} 132`, line(gold.light, 2, { opacity: 0.6 }))}
    <ellipse cx="${WORK}" cy="214" rx="84" ry="11" fill="#070402" opacity="0.6"/>
    ${beam(WORK - 64, 22, 14, 176)}${beam(WORK + 50, 22, 14, 176)}${beam(WORK - 74, 14, 148, 22)}
    <rect x="${WORK - 7}" y="6" width="14" height="36" fill="#8a6a45" stroke="#170d06"/>
    ${beam(WORK - 78, 178, 156, 16, { fill: '#5a3b22', stroke: '#170d06', 'stroke-width': 1.5 })}
    ${beam(WORK - 68, 194, 14, 22)}${beam(WORK + 54, 194, 14, 22)}
    ${icon('scroll-unfurled', 440, 190, 58, { fill: '#ead7a6' })}${icon('stamper', 506, 188, 50, { fill: cinnabar.light })}`);

/** What strikes the anvil; it turns around the end of its handle, at the right. */
export const hammer = (): Recipe => ({
  width: 104,
  height: 56,
  outset: all(3),
  svg: `
    <rect x="30" y="22" width="74" height="11" rx="5" fill="#7b5431" stroke="#170d06" stroke-width="2"/>
    <rect x="36" y="24" width="62" height="2" rx="1" fill="#e0b27c" opacity="0.7"/>
    ${path('M8 4 H34 L37 10 V46 L34 52 H8 L5 46 V10 Z', { fill: '#544a44', stroke: '#120b07', 'stroke-width': 2.5, 'stroke-linejoin': 'round' })}
    ${path('M10 7 V49', line('#e9b27c', 3, { opacity: 0.85 }))}${path('M7 44 H35', line('#2c2622', 2.5))}`,
});

/** The press with its screw; it comes down on what is being sealed. */
export const pressPlate = (): Recipe => ({
  width: 112,
  height: 84,
  outset: all(2),
  svg: `
    <rect x="49" y="0" width="14" height="62" fill="#a5845a" stroke="#170d06" stroke-width="1.5"/>
    ${path('M49 8 L63 13 M49 18 L63 23 M49 28 L63 33 M49 38 L63 43 M49 48 L63 53', line('#4b341d', 2.5))}
    <rect x="2" y="60" width="108" height="22" rx="4" fill="#6d4a2a" stroke="#170d06" stroke-width="1.5"/>
    <rect x="5" y="62" width="102" height="2" rx="1" fill="#e0b27c" opacity="0.6"/>
    <circle cx="56" cy="71" r="6" fill="url(#goldFill)" stroke="${ink.dark}"/>`,
});

/** Iron from the fire, on which the smith practises. */
export const billet = (): Recipe => ({
  width: 64,
  height: 22,
  outset: all(10),
  svg: `
    ${plate(64, 22, 0, 5, { fill: '#ff8a2c', filter: 'url(#blur5)', opacity: 0.9 })}
    ${plate(64, 22, 0, 4, { fill: '#e2571f' })}${plate(64, 22, 4, 3, { fill: '#ffc24d' })}${plate(64, 22, 8, 2, { fill: '#fff1bf' })}`,
});

/** A seal that has no owner yet. */
export const blankSeal = (): Recipe => ({
  width: 44,
  height: 46,
  svg: `
    ${path('M14 22 C12 4 32 4 30 22 Z', { fill: '#d8c39a', stroke: '#2a1a0d', 'stroke-width': 1.5 })}
    <rect x="3" y="20" width="38" height="25" rx="3" fill="#c4a873" stroke="#2a1a0d" stroke-width="1.5"/>
    <rect x="3" y="38" width="38" height="7" rx="2" fill="${cinnabar.light}"/>`,
});

/** The terrace on which heroes are called up: steps between banners, before the evening sky. */
export const terrace = (): Recipe =>
  room(`
    <defs>${fade('sky', '#5a2c20', '#b0603c', '#eab274')}${fade('step', '#a8906a', '#6e5a40')}</defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>
    ${sun(276, 104, 44)}
    ${mountains({ seed: 12, foot: 176, height: 110, pitch: 86, color: '#7a3f2c', mist: '#e2a468', depth: 30 }, WIDTH)}
    ${[0, 1, 2, 3, 4].map((index) => pennant(44 + index * 106, index)).join('')}
    ${[0, 1, 2, 3].map((row) => `<g transform="translate(${96 - row * 32} ${166 + row * 16})">${plate(360 + row * 64, 18, 0, 2, { fill: 'url(#step)', stroke: '#3a2a1a', 'stroke-width': 1.2 })}<rect x="3" y="1.5" width="${354 + row * 64}" height="1.5" fill="#ffe6b8" opacity="0.5"/></g>`).join('')}
    ${icon('drum', 62, 176, 54, { fill: '#3a120a' })}${icon('drum', 490, 176, 54, { fill: '#3a120a' })}`);

/**
 * `terrace` stands above this constant and uses it all the same, which works because it runs only
 * when called. A call to `terrace` while this module is still loading, before this line, would
 * throw.
 */
const pennant = (x: number, index: number): string => {
  const color = index % 2 ? '#33241a' : cinnabar.deep;
  // The lower edge of the cloth is drawn backwards and nearly repeats the wave of the upper one 50
  // further down. The writing is placed at the cloth's centre: x + 22 lies between x + 2 and x +
  // 42, and 67 between 42 and 92.
  return `
    <rect x="${x - 1.5}" y="34" width="4" height="140" fill="#2a170c"/>
    ${path(`M${x + 2} 42 C${x + 16} 36 ${x + 26} 50 ${x + 42} 42 V92 C${x + 26} 100 ${x + 16} 84 ${x + 2} 92 Z`, { fill: color, stroke: gold.dark, 'stroke-width': 1.5 })}
    ${written('将令', x + 22, 67, 18, { fill: '#f6dd9b', down: 'true' })}`;
};

/** The drill ground from above, ready for a formation. */
export const drillGround = (): Recipe => {
  const [width, height] = [372, 262];
  const [x, y] = [width / 2, height / 2];
  // Scales the ring of signs by 326 / 300, so its bars lie between about 91 and 125 from the
  // middle. That just fits between the circles of radius 89 and 127 below, and the three numbers
  // have to change together. The square is taller than the ground, but its corners are empty and
  // the ring itself is not cut off.
  const signs = 326;
  // The grain is noise made by the filter, not an image. Its colour matrix sets one brown for
  // every pixel and turns the noise's alpha into 1.4 times itself less 0.62, so anything below
  // about 0.44 vanishes and only patches remain. It is painted over the sand but under the circles
  // and signs, which stay clear.
  return {
    width,
    height,
    svg: `
      <defs>
        <clipPath id="room">${plate(width, height, 2, 9)}</clipPath>
        <radialGradient id="sand" cx="0.5" cy="0.45" r="0.7"><stop offset="0" stop-color="#f0dcae"/><stop offset="0.6" stop-color="#d3b27a"/><stop offset="1" stop-color="#8f6c42"/></radialGradient>
        <filter id="grain" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency="0.05 0.09" numOctaves="3" seed="8"/><feColorMatrix values="0 0 0 0 0.3  0 0 0 0 0.2  0 0 0 0 0.1  0 0 0 1.4 -0.62"/></filter>
      </defs>
      ${plate(width, height, 0, 11, { fill: 'url(#goldLine)' })}
      <g clip-path="url(#room)">
        <rect width="${width}" height="${height}" fill="url(#sand)"/>
        <rect width="${width}" height="${height}" filter="url(#grain)" opacity="0.5"/>
        <circle cx="${x}" cy="${y}" r="127" ${'fill="none"'} stroke="${ink.bar}" stroke-width="2" opacity="0.6"/>
        <circle cx="${x}" cy="${y}" r="89" ${'fill="none"'} stroke="${cinnabar.deep}" stroke-width="1.5" opacity="0.6"/>
        <g transform="translate(${x - signs / 2} ${y - signs / 2})" fill="${ink.bar}" opacity="0.75">${eightSigns(signs)}</g>
        ${plate(width, height, 1, 10, line('#000', 9, { filter: 'url(#blur5)', opacity: 0.45 }))}
      </g>`,
  };
};
