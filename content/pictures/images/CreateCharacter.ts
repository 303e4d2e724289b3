/*
 * Draws the two cards for choosing a character, each with its text over a wash in the colour of a
 * quality.
 */
import { name } from '../kit/heroes';
import { wash } from '../kit/items';
import { line, plate } from '../look';
import { all, type Quality, type Recipe } from '../picture';

/** Two characters in great brush strokes before wet ink. */
function card(text: string, quality: Quality): Recipe {
  // Everything below is measured from these two, so the text stays centred, here at 100 and 118,
  // if the card's size changes.
  const [width, height] = [200, 236];
  return {
    width,
    height,
    outset: all(2),
    svg: `
      <defs><clipPath id="card">${plate(width, height, 3, 12)}</clipPath></defs>
      ${plate(width, height, 0, 14, { fill: '#0e0a06' })}
      ${plate(width, height, 1, 13, { fill: 'url(#goldLine)' })}
      <g clip-path="url(#card)">
        ${wash(quality, width, height, 40 + quality)}
        ${plate(width, height, 3, 12, line('#000', 14, { filter: 'url(#blur5)', opacity: 0.6 }))}
        ${name(text, width / 2, height / 2, 92)}
      </g>`,
  };
}

/** Who a player can be. */
export default { boy: card('儿郎', 3), girl: card('巾帼', 7) };
