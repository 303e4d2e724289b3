import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { View, type Made, type PopupEffect, type ViewClass } from '#engine/View';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UICustomEffect } from '#managers/UICustomEffect';

export interface PopupOptions<Name = string> {
  /** "single" (one at a time, made anew after it closed), "kept" for the whole run, or "many" at once. */
  life?: 'single' | 'kept' | 'many';
  /** How it comes and goes; false for at once. */
  opening?: PopupEffect | false;
  closing?: PopupEffect | false;
  /** Whether notices wait until it is closed. Those that darken the screen are read. */
  isRead?: boolean;
  /** Whether it darkens the screen below, and whether it is put in the middle. */
  overlay?: boolean;
  center?: boolean;
  /** Nodes that close it when they are tapped; by default `Close` and `BtnClose`, as far as it has them. */
  closedBy?: readonly Name[];
  /**
   * Whether it stays open when the game was entered again after a lost connection: what it says can't be outdated, or it
   * follows the player's data by itself. Those that ask anew (`keepAsking`) stay, too.
   */
  outlasts?: boolean;
}

/** What every popup can do. */
export interface PopupMembers {
  readonly isOpen: boolean;
  /** The player closes it. Override this for what follows from it, and end with `super.close()`. */
  close(): void;
  /** Takes it away; from this moment on it takes no taps. */
  hide(): void;
}

interface PopupStatics {
  /** Shows the popup with its data, on the uppermost layer unless another one is given. */
  open<V extends View & PopupMembers>(this: ViewClass<V>, data?: V['Data'], layer?: Node): V;
  /** The popup while it is open; none for those of which there can be many. */
  current<V extends View & PopupMembers>(this: ViewClass<V>): V | undefined;
  Hide(): void;
}

export type PopupClass<B extends ViewClass> = (new (made: Made) => InstanceType<B> & PopupMembers) &
  Pick<typeof View, 'create'> &
  PopupStatics;

/** Those that ask anew for what they show. */
const asking = new WeakSet<View>();

/** Asks for what a popup shows: whenever it comes on display, at midnight, and after a lost connection. */
export function keepAsking(view: View, ask: () => void): void {
  asking.add(view);
  view.addEventListener('added', view, ask);
  view.hear(GlobalModel.instance, 'askAgain', ask);
}

/** The one popup of each class, where there is only one. */
const ones = new Map<unknown, View & PopupMembers>();

/** Those that the player reads and closes. */
const read = new Set<View>();
/** What closes may open something else. */
const SETTLED = 300;
const notices: (() => void)[] = [];
function goOn(): void {
  if (read.size === 0) notices.shift()?.();
  if (read.size === 0 && notices.length > 0) timer.once(SETTLED, notices, goOn);
}

/** Whether something is open that the player reads and closes. */
export const isReading = (): boolean => read.size > 0;

/** Notices that come by themselves cover nothing that the player reads: this runs when no popup is open any more. */
export function whenUncovered(act: () => void): void {
  if (read.size === 0 && notices.length === 0) act();
  else notices.push(act);
}

/** Those that darken the screen, from the bottom to the top. Only the topmost one says that it can be closed. */
const stack: (View & { CloseTips?: Node })[] = [];

/** The player goes elsewhere: takes away all that lies over the screens. */
export function hidePopups(): void {
  for (const view of stack.toReversed()) (view as View & PopupMembers).hide();
}

function putOnTop(view: View): void {
  takeOut(view);
  stack.push(view);
  hint();
}
function takeOut(view: View): void {
  const at = stack.indexOf(view);
  if (at < 0) return;
  stack.splice(at, 1);
  hint();
}
const hint = (): void =>
  stack.forEach(({ CloseTips }, index) => {
    if (CloseTips) CloseTips.alpha = index === stack.length - 1 ? 1 : 0;
  });

/**
 * The base of a popup. Its class gives `Show` the arguments that callers know, and draws `Data` in `commitData`:
 *
 *     class ExplainPopup extends popup(viewOf(dialog('ExplainPopup', …)), { life: 'kept' }) {
 *       static Show = (text: string) => ExplainPopup.open({ text });
 */
export function popup<B extends ViewClass>(
  Base: B,
  options: PopupOptions<keyof InstanceType<B>> = {},
): PopupClass<B> {
  const { life = 'single', overlay = true, center = true, closedBy = ['Close', 'BtnClose'] } = options;
  const { outlasts = !overlay, isRead = overlay } = options;
  const { opening = UICustomEffect.scalePopupEffect, closing = UICustomEffect.scaleCloseEffect } = options;
  let made = 0;

  class Popup extends (Base as ViewClass) implements PopupMembers {
    isOpen = false;

    close(): void {
      this.hide();
    }

    hide(): void {
      if (!this.isOpen) return;
      this.gone();
      CustomPopUpManager.removeDialog(this, life !== 'kept');
    }

    /** What it shows or sells may have changed, and what it has asked for may be done. */
    endWithConnection(): void {
      if (!asking.has(this)) this.hide();
    }

    /** Runs also when something else takes it off the display. */
    gone(): void {
      this.isOpen = false;
      takeOut(this);
      if (read.delete(this)) timer.once(SETTLED, notices, goOn);
      if (life !== 'kept' && ones.get(this.constructor) === this) ones.delete(this.constructor);
    }

    static open(this: ViewClass<Popup>, data?: unknown, layer = LayerManager.modal): Popup {
      const view = (ones.get(this) as Popup | undefined) ?? make(this);
      // One that was still closing comes on display anew, and asks anew for what it shows.
      if (!view.isOpen || view.parent !== layer) view.removeSelf();
      view.isOpen = true;
      if (life !== 'many') ones.set(this, view);
      view.Data = data;
      if (overlay) putOnTop(view);
      if (isRead) read.add(view);
      CustomPopUpManager.addDialog(view, layer, overlay, center);
      return view;
    }

    static current(): View | undefined {
      const one = ones.get(this);
      return one?.isOpen ? one : undefined;
    }

    static Hide(): void {
      ones.get(this)?.hide();
    }
  }

  function make(Class: ViewClass<Popup>): Popup {
    const view = Class.create<Popup>();
    if (life === 'many') view.name += made++;
    view.popupEffect = opening || undefined;
    view.closeEffect = closing || undefined;
    const nodes = view as unknown as Partial<Record<keyof InstanceType<B>, Node>>;
    for (const name of closedBy as (keyof InstanceType<B>)[]) {
      nodes[name]?.addEventListener('click', view, view.close);
    }
    view.addEventListener('removed', view, view.gone);
    if (!outlasts) view.hear(GlobalModel.instance, 'reEntered', view.endWithConnection);
    return view;
  }

  return Popup as unknown as PopupClass<B>;
}
