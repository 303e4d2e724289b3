/*
 * Checks how popups live, close and share the screen, on a real `Stage` whose time and taps the
 * tests drive themselves. `noteClass` builds a small popup with the options under test; what
 * `Popup.ts` remembers between calls outlives a test, while the stage is new for each.
 */
import { beforeEach, expect, it } from 'vitest';
import { box, dialog, label } from '#engine/layout';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { LayerManager } from '#managers/LayerManager';
import { GlobalModel } from '#managers/GlobalModel';
import { keepAsking, popup, type PopupOptions } from './Popup';

/**
 * `Close` fills the whole note and is among the default names in `closedBy`, so a tap anywhere on
 * it closes.
 */
const layout = dialog(
  'Note',
  { width: 640, height: 1136 },
  box('Close', { width: 640, height: 1136 }),
  label('Text', { x: 100, y: 100 }),
);

let stage: Stage;
beforeEach(() => {
  stage = new Stage(640, 1136);
  LayerManager.layerInitialize(stage);
});

/**
 * Each call makes a new class, and single popups are remembered by class, so no test gets a note
 * from another.
 */
function noteClass(options: PopupOptions<'Close'>) {
  return class Note extends popup(viewOf(layout), options) {
    declare Data: { text: string; closed?: () => void };
    static Show(text: string, closed?: () => void) {
      return this.open({ text, closed });
    }
    override commitData(): void {
      this.Text.text = this.Data.text;
    }
    /**
     * Counts calls of `close`, not of `hide`: it runs before the check of `isOpen`, so a second
     * tap that got through would show.
     */
    override close(): void {
      this.Data.closed?.();
      super.close();
    }
  };
}
const tap = () => {
  stage.pointerDown(300, 700);
  stage.pointerUp(300, 700);
};

// Columns: the life, how many views two calls of `Show` give, and whether a closed view comes
// back. Only "kept" stays remembered after `gone`.
it.each([
  ['kept', 1, true],
  ['single', 1, false],
  ['many', 2, false],
] as const)('a popup that is %s', (life, atOnce, sameAgain) => {
  const Note = noteClass({ life });
  const first = Note.Show('one');
  const second = Note.Show('two');
  expect(new Set([first, second]).size).toBe(atOnce);
  expect(second.Text.text).toBe('two');
  expect(Note.current()).toBe(life === 'many' ? undefined : first);

  second.hide();
  stage.update(400);
  stage.update(16);
  expect(second.stage).toBeUndefined();
  expect(Note.current()).toBeUndefined();
  expect(Note.Show('three') === second).toBe(sameAgain);
});

it('can be closed by one tap only, however long it takes to go', () => {
  const Note = noteClass({});
  let closed = 0;
  Note.Show('', () => (closed += 1));
  stage.update(400);
  tap();
  stage.update(50);
  // Comes while the note is still closing.
  tap();
  expect(closed).toBe(1);
});

it('is made anew after something else has taken it away', () => {
  const Note = noteClass({});
  const note = Note.Show('one');
  // Skips `hide`; only the `removed` event can make the class forget this view.
  note.destroy();
  expect(Note.Show('two')).not.toBe(note);
});

it('says that it can be closed only while nothing lies above it', () => {
  const Hinted = class extends popup(viewOf(dialog('Hinted', {}, box('CloseTips'))), { life: 'many' }) {};
  const hints = (popups: { CloseTips: { alpha: number } }[]) =>
    popups.map(({ CloseTips }) => CloseTips.alpha);
  const [lower, upper] = [Hinted.open(), Hinted.open()] as const;
  const question = noteClass({}).Show('?');
  // The question has no `CloseTips` but is topmost, so neither hint shows.
  expect(hints([lower, upper])).toEqual([0, 0]);
  question.hide();
  expect(hints([lower, upper])).toEqual([0, 1]);
  upper.hide();
  expect(hints([lower])).toEqual([1]);
});

it('closes after a lost connection, unless it asks anew or what it says stays true', () => {
  const [sale, reward] = [noteClass({}), noteClass({ outlasts: true })];
  const asking = class extends noteClass({}) {
    override initEvent(): void {
      keepAsking(this, () => {});
    }
  };
  const open = [sale, reward, asking].map((Note) => Note.Show(''));
  GlobalModel.instance.dispatchEvent('reEntered');
  // The sale has the default overlay and therefore doesn't outlast; the reward never listens, and
  // the third is spared because it asks anew.
  expect(open.map(({ isOpen }) => isOpen)).toEqual([false, true, true]);
});
