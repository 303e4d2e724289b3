/*
 * Puts a parent and child on a stage while one of the parent's listeners throws, and checks that
 * the remaining listeners still run, parent first, and that the child knows its stage.
 */
import { expect, test, vi } from 'vitest';
import { Node } from './Node';
import { Stage } from './Stage';

test('a listener that fails keeps the event from nobody else, and the display whole', () => {
  // The stub counts what is queued but never runs it.
  const uncaught = vi.spyOn(globalThis, 'queueMicrotask').mockImplementation(() => {});
  const heard = vi.fn();
  const screen = new Node();
  const part = screen.addChild(new Node());
  screen.addEventListener('added', screen, () => {
    throw new Error('broken');
  });
  screen.addEventListener('added', heard, heard, ['screen']);
  part.addEventListener('added', heard, heard, ['part']);
  const stage = new Stage(640, 1136);
  stage.addChild(screen);
  expect([heard.mock.calls, part.stage]).toEqual([[['screen'], ['part']], stage]);
  expect(uncaught).toHaveBeenCalledTimes(1);
  uncaught.mockRestore();
});
