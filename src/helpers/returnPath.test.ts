/*
 * Plays the part of a module's controller: store a path in GlobalModel, arrive, look at what is
 * kept for the next module, leave. GlobalModel and returnPath keep their state between the tests,
 * so each run first stores a path of its own.
 */
import { expect, test } from 'vitest';
import { GlobalModel } from '#managers/GlobalModel';
import { returnPath } from './returnPath';

test.for([
  ['', 0, '', ''],
  ['Synthesis,2,0|,0,0', 2, '', ''],
  ['Synthesis,1,0|Formation,4,0', 1, 'Formation,4,0|,0,0', ''],
  ['Synthesis,1,0|Synthesis,4,0', 1, '', ''],
  ['Halo,3,0|,0,0', 0, 'Halo,3,0|,0,0', 'Halo,3,0|,0,0'],
] as const)('the path "%s" leads to tab %i and leaves "%s"', ([path, tab, open, closed]) => {
  const { instance } = GlobalModel;
  instance.modelNameAndIndex(path);
  expect(returnPath.arrive('Synthesis').tab).toBe(tab);
  expect(instance.getModule()).toBe(open);
  returnPath.leave();
  expect(instance.getModule()).toBe(closed);
});

test('who leaves for another place arrives there', () => {
  GlobalModel.instance.modelNameAndIndex('Synthesis,1,0|Formation,4,0');
  returnPath.arrive('Synthesis');
  // This path differs from the one that arrive handed on, so leave keeps it and Halo still finds
  // its tab 3.
  GlobalModel.instance.modelNameAndIndex('Halo,3,0|,0,0');
  returnPath.leave();
  expect(returnPath.arrive('Halo').tab).toBe(3);
});
