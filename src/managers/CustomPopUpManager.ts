import { Logger } from '#engine/Logger';
import { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { View } from '#engine/View';
import { GameConfig } from './GameConfig';

/** Makes what lies below a popup and covers the rest of the screen. */
type OverlayFactory = () => Node;

export const overlayOf =
  (color: string, alpha: number): OverlayFactory =>
  () => {
    const node = new Node();
    node.name = 'Overlay';
    node.width = GameConfig.gameWidth;
    node.height = GameConfig.gameHeight;
    node.graphics.rectangle(0, 0, node.width, node.height, color, alpha);
    return node;
  };

const popUps = new Map<string, View>();
const dialogs = new Map<string, View>();
const overlays = new Map<string, Node>();
/** Where views that are still opening will rest. */
const opening = new Map<View, Place>();
/** Views whose closing effect runs, with what ends it early. */
const closing = new Map<View, () => void>();

type Place = Pick<View, 'x' | 'y' | 'alpha' | 'scaleX' | 'scaleY'>;
const placeOf = ({ x, y, alpha, scaleX, scaleY }: View): Place => ({ x, y, alpha, scaleX, scaleY });

let stage: Node | undefined;

const defaultOverlayFactory = overlayOf('#000000', 0);
const blackOverlayFactory = overlayOf('#000000', 0.5);

/** Shows popups and dialogs, each under its own name. */
export const CustomPopUpManager = {
  overlayFactory: defaultOverlayFactory,

  /** Where views go that are given no layer. */
  set stage(node: Node) {
    stage = node;
  },

  /** Adds a view that places itself. Its overlay, if it has one, keeps taps from everything below. */
  addPopUp(view: View, parent: Node | undefined = stage, hasOverlay = false, factory?: OverlayFactory): void {
    const shown = popUps.get(view.name);
    if (shown && view.stage) return;
    endClosing(view);
    if (hasOverlay) coverBelow(view, parent, factory ?? CustomPopUpManager.overlayFactory).tappable = true;
    popUps.set(view.name, view);
    parent?.addChild(view);
    view.once('removed', view, forgetPopUp);
    GameConfig.refresh(view);
  },

  removePopUp(view: View | undefined, destroy = false): void {
    if (!view) Logger.log('Display pop-up is null!');
    else if (popUps.get(view.name) !== view) Logger.log('Display object is not a pop-up.');
    else CustomPopUpManager.doRemove(view, destroy);
  },

  /**
   * Opens a view with its effect, centred above a dark overlay. Taps beside it reach the screen below, but not while it
   * still grows: a hasty second tap would open it twice.
   */
  addDialog(
    view: View,
    parent: Node | undefined = stage,
    hasOverlay = true,
    center = true,
    effect = true,
    factory: OverlayFactory = blackOverlayFactory,
  ): void {
    endClosing(view);
    endOpening(view);
    removeOverlay(view.name);
    const cover = hasOverlay ? coverBelow(view, parent, factory) : undefined;
    if (cover) cover.tappable = false;
    dialogs.set(view.name, view);
    if (center && parent) CustomPopUpManager.setCenter(view, parent);
    parent?.addChild(view);
    if (!effect || !view.popupEffect) {
      view.onOpened();
      return;
    }
    opening.set(view, placeOf(view));
    if (cover) cover.tappable = true;
    view.popupEffect(view, () => {
      if (cover) cover.tappable = false;
      opening.delete(view);
      view.onOpened();
    });
  },

  /** Closes a dialog. From this moment on it takes no taps, so nothing in it can be pressed twice. */
  removeDialog(view: View | undefined, destroy = false, effect = true): void {
    if (!view) {
      Logger.log('Display dialog is null!');
      return;
    }
    if (dialogs.get(view.name) !== view) {
      Logger.log('Display object is not a dialog.');
      return;
    }
    dialogs.delete(view.name);
    removeOverlay(view.name);
    if (!effect || !view.closeEffect) {
      CustomPopUpManager.doRemove(view, destroy);
      return;
    }
    const rest = { ...(opening.get(view) ?? placeOf(view)), tappable: view.tappable };
    if (opening.delete(view)) Tween.clear(view);
    view.tappable = false;
    const restore = (): void => {
      closing.delete(view);
      Tween.clear(view);
      Object.assign(view, rest);
    };
    closing.set(view, restore);
    view.closeEffect(view, () => {
      if (closing.get(view) !== restore) return;
      CustomPopUpManager.doRemove(view, destroy);
      restore();
    });
  },

  doRemove(view: View, destroy = false): void {
    if (destroy) view.destroy();
    else view.removeSelf();
  },

  setCenter(view: View, parent: Node): void {
    view.x = Math.round(Math.floor(Math.trunc(parent.width - view.width) / 2) + view.originX);
    view.y = Math.round(Math.floor(Math.trunc(parent.height - view.height) / 2) + view.originY);
  },

  isShown: (name: string): boolean => popUps.has(name) || dialogs.has(name),
};

function coverBelow(view: View, parent: Node | undefined, factory: OverlayFactory): Node {
  removeOverlay(view.name);
  const cover = factory();
  overlays.set(view.name, cover);
  return parent?.addChild(cover) ?? cover;
}

function removeOverlay(name: string): void {
  overlays.get(name)?.destroy();
  overlays.delete(name);
}

function forgetPopUp(this: View): void {
  if (popUps.get(this.name) !== this) return;
  popUps.delete(this.name);
  removeOverlay(this.name);
}

/** A view that is shown again while it closes stays, at its full size. */
function endClosing(view: View): void {
  closing.get(view)?.();
}

function endOpening(view: View): void {
  const place = opening.get(view);
  if (!place) return;
  opening.delete(view);
  Tween.clear(view);
  Object.assign(view, place);
}
