/*
 * Builds paired popup effects from functions that describe a view's hidden state. Opening tweens
 * from that state to the view's present values, closing tweens towards it, and both hand `done` to
 * the tween.
 */
import { ease, type Ease } from '#engine/Ease';
import { Tween, type TweenValues } from '#engine/Tween';
import type { PopupEffect, View } from '#engine/View';
import { GameConfig } from './GameConfig';

type Hidden = (view: View) => TweenValues<View>;

const faded: Hidden = () => ({ alpha: 0 });
/**
 * A view at y 300 drops in from 200 and leaves towards 200.
 */
const above: Hidden = (view) => ({ y: view.y - 100, alpha: 0 });
const shrunk: Hidden = () => ({
  x: GameConfig.gameWidth / 2,
  y: GameConfig.gameHeight / 2,
  scaleX: 0,
  scaleY: 0,
});

/** Fading as well, it leaves no speck in the middle. */
const gone: Hidden = (view) => ({ ...shrunk(view), alpha: 0 });

const open =
  (from: Hidden, ms: number, how: Ease): PopupEffect =>
  (view, done) => {
    // An earlier close may have left these at 0, and the tween would then end there.
    view.alpha = 1;
    view.scale = 1;
    Tween.from(view, from(view), ms, how, done);
  };
const close =
  (to: Hidden, ms: number, how: Ease): PopupEffect =>
  (view, done) =>
    void Tween.to(view, to(view), ms, how, done);

/** Ways in which popups open and close. */
export const UICustomEffect = {
  alphaPopupEffect: open(faded, 300, ease.backOut),
  alphaCloseEffect: close(faded, 300, ease.strongOut),
  yPosDown100PopupEffect: open(above, 200, ease.linear),
  yPosDown100CloseEffect: close(above, 200, ease.linear),
  scalePopupEffect: open(shrunk, 300, ease.backOut),
  scaleCloseEffect: close(gone, 300, ease.strongOut),
};
