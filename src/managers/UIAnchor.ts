import type { Node } from '#engine/Node';
import { GameConfig } from './GameConfig';

type Axis = 'start' | 'center' | 'end';

/** Where a view hangs, by the code that callers hand over: horizontal, then vertical. */
const anchors: readonly (readonly [Axis, Axis])[] = [
  ['start', 'end'],
  ['start', 'center'],
  ['start', 'start'],
  ['center', 'start'],
  ['end', 'start'],
  ['end', 'center'],
  ['end', 'end'],
  ['center', 'end'],
  ['center', 'center'],
];

/** Fits views to screens that are higher than the design. */
export const UIFullAnchor = {
  BottomLeft: 0,
  Left: 1,
  TopLeft: 2,
  Top: 3,
  TopRight: 4,
  Right: 5,
  BottomRight: 6,
  Bottom: 7,
  Center: 8,

  SetSizeFull(view: Node): void {
    if (GameConfig.designAspect <= 1) return;
    view.width = GameConfig.winWidth * GameConfig.designAspect;
    view.height = GameConfig.gameHeight;
  },

  /** Fills the height and keeps the view's proportions. */
  SetHeightFull(view: Node): void {
    view.width = (view.width * GameConfig.gameHeight) / view.height;
    view.height = GameConfig.gameHeight;
  },

  SetScaleFull(view: Node): void {
    view.scale = Math.max(GameConfig.designAspect, 1);
  },

  /** Lets anchors alone place the view. */
  Reposition(view: Node, anchor = 3, dx = 0, dy = 0): void {
    const place = anchors[anchor];
    if (!place) return;
    const [horizontal, vertical] = place;
    const rest = GameConfig.winHeight - GameConfig.gameHeight;
    const at = (is: boolean, value: number): number | undefined => (is ? value : undefined);
    Object.assign(view, {
      x: 0,
      y: 0,
      left: at(horizontal === 'start', dx),
      centerX: at(horizontal === 'center', dx),
      right: at(horizontal === 'end', dx),
      top: at(vertical === 'start', dy),
      centerY: at(vertical === 'center', dy - rest / 2),
      bottom: at(vertical === 'end', dy + rest),
    });
  },
};

/** Places popups between a strip at the top and one at the bottom. */
export const UIPopupAnchor = {
  SetCenterPopup(view: Node, top: number, bottom: number, offset: number): void {
    view.x = view.width / 2;
    view.y = (GameConfig.gameHeight - top - bottom) / 2 + offset;
  },

  SetScale(view: Node, top: number, bottom: number): void {
    view.scale = Math.min((GameConfig.gameHeight - top - bottom) / view.height, 1);
  },
};
