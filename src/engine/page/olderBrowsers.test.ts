/*
 * Runs each added array method and the engine's own with the same arguments and expects equal
 * outcomes. The methods are called from arrayMethods directly, since the prototype keeps its own
 * where it has them.
 */
import { expect, test } from 'vitest';
import { arrayMethods } from './olderBrowsers';

const isSmall = (item: unknown): boolean => (item as number) < 3;
/**
 * Gives 10, 4, 2, 1, whereas sorting without it compares as text: 1, 10, 2, 4.
 */
const falling = (one: unknown, other: unknown): number => (other as number) - (one as number);

const cases: [name: keyof typeof arrayMethods, ...args: unknown[]][] = [
  ...[0, -1, -5, 4, 1.5].map((index): ['at', number] => ['at', index]),
  ...[isSmall, () => false].flatMap((check) => [
    ['findLast', check] as ['findLast', unknown],
    ['findLastIndex', check] as ['findLastIndex', unknown],
  ]),
  ['toReversed'],
  ['toSorted'],
  ['toSorted', falling],
  ['toSpliced', 1, 2, 7, 8, 9],
  ['toSpliced', -1],
  ['with', -2, 9],
];

test.each(cases)('an older browser gets the %s of newer ones', (name, ...args) => {
  const call = (method: unknown): unknown => {
    const list = [4, 1, 10, 2];
    // A new list for each call; it is returned too, so that a method changing it would show.
    return [Reflect.apply(method as () => unknown, list, args), list];
  };
  expect(call(arrayMethods[name])).toEqual(call(Array.prototype[name]));
});
