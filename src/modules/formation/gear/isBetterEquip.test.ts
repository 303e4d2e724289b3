/*
 * Checks the order in which two swords are compared, each case changing one sword and leaving the
 * other plain.
 */
import { beforeAll, expect, it } from 'vitest';
import { EquipValue } from '#data/messages/equip';
import { loadContent } from '../../../../test/content';
import { isBetterEquip } from './isBetterEquip';

// Grades come from the game's tables; without them both swords would count as grade 0.
beforeAll(loadContent);

/** Swords of two grades. */
const [PLAIN, FINE] = [30102, 30105];
const sword = (changes: Partial<EquipValue> = {}) =>
  new EquipValue({ pid: 1, equipId: PLAIN, level: 10, refineLevel: 2, gemstone: '1,0,0,0', ...changes });

// Gems count by their sum: "1,0,0,0" and "0,1,0,0" both make 1, so moving a gem changes nothing.
it.each<[what: string, changes: Partial<EquipValue>, isBetter: boolean]>([
  ['an equal one', {}, false],
  ['a finer one of a lower level', { equipId: FINE, level: 1 }, true],
  ['a higher level', { level: 11, refineLevel: 0 }, true],
  ['a lower level with more refinement', { level: 9, refineLevel: 9 }, false],
  ['less refinement with better gems', { refineLevel: 1, gemstone: '9,0,0,0' }, false],
  ['other gems, even fewer', { gemstone: '0,0,0,0' }, true],
  ['the same gems in other places', { gemstone: '0,1,0,0' }, false],
  ['another enchantment', { enchant: 1 }, true],
])('is %s worth a look?', (_what, changes, isBetter) => {
  expect(isBetterEquip(sword(changes), sword())).toBe(isBetter);
});
