import type { Tracks } from '#engine/KeyAnimation';

/** How a workshop looks, and what moves there. */
export interface Scene {
  picture: `sprites/${string}`;
  fire: { x: number; y: number; scale: number };
  /** Where the thing stands that is being made, by its foot; and what the master practises on. */
  work: { x: number; y: number };
  blank: `sprites/${string}`;
  /** Lies on the bench as long as nothing is chosen. */
  plan: `sprites/${string}`;
  tool: { skin: `sprites/${string}`; x: number; y: number; anchorX: number; anchorY: number };
  /** How the tool moves while something is being made. */
  move: Tracks;
}

/** A hammer on an anvil. */
export const smithy: Scene = {
  picture: 'sprites/Workshops/smithy.png',
  fire: { x: 70, y: 89, scale: 0.8 },
  work: { x: 316, y: 124 },
  blank: 'sprites/Workshops/billet.png',
  plan: 'sprites/ItemIcon/sword-mold.png',
  tool: { skin: 'sprites/Workshops/hammer.png', x: 436, y: 92, anchorX: 1, anchorY: 0.5 },
  move: {
    rotation: [
      [0, 38],
      [12, 44],
      [20, 0],
      [24, 6],
      [48, 38],
    ],
  },
};

/** A press that comes down on the seals. */
export const sealRoom: Scene = {
  picture: 'sprites/Workshops/sealRoom.png',
  fire: { x: 88, y: 145, scale: 0.5 },
  work: { x: 316, y: 178 },
  blank: 'sprites/Workshops/blankSeal.png',
  plan: 'sprites/ItemIcon/scroll-quill.png',
  tool: { skin: 'sprites/Workshops/press.png', x: 316, y: 2, anchorX: 0.5, anchorY: 0 },
  move: {
    y: [
      [0, 2],
      [40, 26],
      [64, 26],
      [90, 2],
      [100, 2],
    ],
  },
};
