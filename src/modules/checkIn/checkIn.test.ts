/*
 * Checks the calendar from two sides. The first test plays a running game through its screen, as
 * one long story in which each step builds on the days and gold left by the step before. The other
 * two put requests straight to the server code for a fresh player and look at free days and at the
 * turn from one calendar to the next. Days go by through `pass`, which is given hours, so 24 is
 * one day.
 */
import { expect, test } from 'vitest';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { World } from '#server/core/state';
import { addFreeDays } from '#server/modules/checkIn';
import { checkIn } from '#data/addresses/checkIn';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { type CheckInModel, DayState } from './CheckInModel';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import { wire } from '../../../test/wire';

test('days are signed once, missed ones are made up for gold after the free ones, and the red dot follows', async () => {
  const game = await startFeature(startGrownPlayer, 'Courtesy', 'CheckIn');
  // Compared with 1, so a missing entry counts as no dot.
  const isRed = (): boolean => DataManager.userValue.ext_icon[Slot.checkIn] === 1;
  const open = async (): Promise<void> => {
    game.open('CheckIn');
    await game.see('第10天');
  };
  await open();
  expect(isRed()).toBe(true);
  game.tapAll('签到');
  await game.see('签到成功');
  game.tapAll('beside');
  expect(game.screen.texts()).toContain('今日已签到');
  expect(isRed()).toBe(false);

  // Signing in time has used up one of two free days.
  pass(24 * 4);
  await open();
  await game.see('可补签');
  const { gold } = DataManager.userValue;
  game.tapAll('第6天');
  // One free day is left for five missed ones: (5 - 1) * 20 = 80 for all, while a single day is
  // covered by the free one.
  await game.see('全部补签：80 元宝只补签这一天：免费');
  game.tapAll('全部补签');
  await game.see('签到成功');
  const received = 50;
  expect(DataManager.userValue.gold).toBe(gold - 80 + received);
  game.tapAll('beside', '签到');
  await game.see('签到成功');
  // The day signed at the start, five made up and today give 7.
  expect(game.screen.texts()).toContain('本期已签到 7 天');

  // Midnight passes while the calendar is open.
  game.tapAll('beside');
  pass(24);
  await open();
  await game.see('签到');
  // The screen still offers the day that has just ended. The first tap therefore brings up a
  // calendar in which that day is missed, and the second tap signs the new day.
  pass(24);
  game.tapAll('签到');
  await game.see('可补签');
  game.tapAll('签到');
  await game.see('签到成功');

  // It passes while the player thinks, and one day more is missed.
  game.tapAll('beside');
  const calendar = ModuleManager.getModelByName('CheckIn') as unknown as CheckInModel;
  // Gives NaN while no such price is on the screen. That equals nothing, so the wait below goes on
  // until the new question appears.
  const asked = () => Number(/全部补签：(\d+)/.exec(game.screen.texts().join())?.[1]);
  pass(24 * 3);
  game.open('CheckIn');
  await game.see('可签到');
  game.tapAll(`第${calendar.signData!.values.findLast(({ state }) => state === DayState.missed)!.id}天`);
  const price = asked();
  pass(24);
  game.tapAll('全部补签');
  // The one day more adds 20 to the price, so the agreement leads to a second question and not to
  // a payment.
  await until(() => {
    game.screen.pass(600);
    return asked() === price + 20;
  });
  // Nobody is asked twice for the same price.
  game.tapAll('全部补签');
  await game.see('签到成功');

  // The last day can be claimed again by an advert like all others.
  game.tapAll('beside');
  pass(24 * 17);
  game.open('CheckIn');
  await game.see('可签到');
  game.tapAll('签到');
  await game.see('签到成功');
  expect(game.screen.texts()).toContain('再领一次');

  // What the last visit knew is no basis for a price, also when it was told after that.
  game.tapAll('beside');
  // The answer is held back until the calendar has been left, so it reaches the model with no
  // visit waiting for it.
  wire.isHeld = true;
  game.open('CheckIn');
  game.tapAll('beside');
  wire.release();
  await until(() => calendar.signData !== undefined);
  wire.isHeld = true;
  game.open('CheckIn');
  // The model has a calendar by now, yet no day may be drawn before this visit's own answer.
  expect(game.screen.texts().join()).not.toMatch(/第\d+天/);
  wire.release();
  await game.see('可补签');
});

test('missed days that a card makes free go on into the next calendar until they are used', () => {
  const { player } = otherPlayer(new World(), '晚归人');
  const free = () => askAs(player, checkIn.checkIn, {}).passcheckFreeNum;
  const sign = (day: number) => askAs(player, checkIn.signNorma, { day, isPatch: 0 });
  expect(free()).toBe(2);
  addFreeDays(player, 3);
  for (const day of [1, 2, 3]) {
    sign(day);
    pass(24);
  }
  // 2 + 3 free days less the three signed ones leave 2.
  expect(free()).toBe(2);
  pass(24 * 30);
  // The new calendar brings 2 of its own, on top of the 2 carried over.
  expect(free()).toBe(4);
  pass(24 * 30);
  // Still 4 and not 6: a calendar's own free days lapse with it, and the 2 from the card go on.
  expect(free()).toBe(4);
});

test('the last day of a calendar can be signed, and the next one begins on the day after', () => {
  const { player } = otherPlayer(new World(), '有恒人');
  const days = () => askAs(player, checkIn.checkIn, {}).values;
  const last = days().length;
  pass(24 * (last - 1));
  askAs(player, checkIn.signNorma, { day: last, isPatch: 0 });
  // Day 1 is refused while the last day is running; the same request goes through a day later.
  // There it needs no `expect`, since a throw would fail the test.
  expect(() => askAs(player, checkIn.signNorma, { day: 1, isPatch: 0 })).toThrow();
  pass(24);
  askAs(player, checkIn.signNorma, { day: 1, isPatch: 0 });
});
