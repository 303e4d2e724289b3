import { Node } from '#engine/Node';
import type { Screen } from '#engine/page/Screen';
import { readableTexts } from './drawn';
import { allExamples, findExample, galleryExamples } from './examples';
import { idle, watchLoads } from './idle';
import { gallery, sheetFor } from './sheet';
import { findTapPoint, tappableNames } from './tap';
import { clearLayers, prepareWorkbench } from './workbench';

declare global {
  interface Window {
    /** Only on pages opened with "?inspect" or "?inspect=examples". */
    inspect?: Inspect;
  }
}

/** Eyes and hands for tests and pictures. */
export interface Inspect {
  /** Every text that can be read on screen, from the bottom to the top. */
  texts(): string[];
  /** Names of everything that takes taps now. */
  tappable(): string[];
  /** Presses the middle of the topmost node with this text or name; false when it isn't there or covered. */
  tap(textOrName: string): boolean;
  /** Replaces the text of the field with this name, as a player would do it; false when it can't be tapped. */
  type(name: string, text: string): boolean;
  /** On pages opened with "?inspect=examples": shows one in place of the one before; false when there is none. */
  open(name: string): Promise<boolean>;
  /** Holds the game and moves it on by this time only. */
  step(ms: number): Promise<void>;
  /** Names of all examples. */
  names(): Promise<string[]>;
  /** Lets the game's time run ahead until nothing loads any more, and nothing moves or 3 seconds have passed. */
  idle(): Promise<void>;
  screen: Screen;
}

const FRAME = 1000 / 60;

/** Pages for "examples" show nothing else; on all others the game runs. */
export async function offerInspect(screen: Screen, what: string): Promise<void> {
  const { stage, canvas } = screen;
  const { height } = stage;
  let shown: Node | undefined;
  watchLoads();
  if (what === 'examples') await prepareWorkbench(stage);

  const press = (textOrName: string): boolean => {
    const point = findTapPoint(stage, textOrName);
    if (!point || !stage.takes(point.x, point.y)) return false;
    const { x: clientX, y: clientY } = screen.toPage(point.x, point.y);
    const event = { clientX, clientY, pointerId: 1, isPrimary: true, bubbles: true, cancelable: true };
    canvas.dispatchEvent(new PointerEvent('pointerdown', { ...event, buttons: 1 }));
    canvas.dispatchEvent(new PointerEvent('pointerup', event));
    return true;
  };

  window.inspect = {
    texts: () => readableTexts(stage).map(({ text }) => text),
    tappable: () => tappableNames(stage),
    tap: press,
    type(name, text) {
      if (!press(name)) return false;
      const field = document.activeElement;
      if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return false;
      field.value = text;
      field.dispatchEvent(new Event('input', { bubbles: true }));
      field.blur();
      return true;
    },
    async open(name) {
      const make =
        name === 'gallery' ? async () => gallery(stage, await galleryExamples()) : await findExample(name);
      if (!make) return false;
      shown?.destroy();
      clearLayers(stage);
      stage.height = height;
      const result = await make();
      shown = result instanceof Node && !result.stage ? sheetFor(stage, result) : undefined;
      // The sheet with the whole kit is higher than the screen.
      if (shown) stage.height = stage.addChildAt(shown, 0).height;
      return true;
    },
    names: async () => ['gallery', ...Object.keys(await allExamples())],
    async step(ms) {
      screen.running = false;
      for (let left = ms; left > 0; left -= FRAME) {
        screen.frame(Math.min(left, FRAME));
        // What waits for a motion's end goes on before the next frame, as in the game.
        await new Promise((resolve) => setTimeout(resolve));
      }
    },
    idle: () => idle(stage),
    screen,
  };
}
