/*
 * Plays the pass in a started game with a grown player, and checks stateOfTier by itself with a
 * table. The played tests share one game from beforeAll; the later ones call enterAs first to
 * begin with a grown player again. They act by tapping labels and wait with see or until, because
 * replies and deliveries take time.
 */
import { beforeAll, expect, test } from 'vitest';
import { RewardStatus } from '#data/messages/modules/pass';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { now } from '#server/core/clock';
import { profileOf, pushValues } from '#server/core/profile';
import { payments } from '#server/modules/globalPurchases';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import type { PassView } from './PassView';
import { stateOfTier } from './tierState';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Pass');
});

test('reached tiers pay once, and the super pass pays for all of them when it is delivered', async () => {
  game.open('Pass');
  await game.see('一键领取');
  game.tapAll('一键领取');
  await game.see('获得以下奖励');
  game.tapAll('beside');
  expect(DataManager.userValue.ext_icon[Slot.battlePass]).toBe(0);
  // A new level renews the list where the player has scrolled to.
  const { PassList } = ModuleManager.getViewByName('Pass') as PassView;
  // At the top, tier 1 is in sight. Had the renewed list jumped to the tier of level 75, it would
  // begin around index 13 and "LV.1" would be gone.
  PassList.scrollTo(0);
  // Kept to compare by identity: commitData assigns a new array on each draw, so a different one
  // shows that the new level was drawn.
  const tiers = PassList.array;
  profileOf(game.player).level = 75;
  pushValues(game.player, 'level');
  await until(() => PassList.array !== tiers);
  expect(game.screen.texts()).toContain('LV.1');

  game.tapAll('解锁超级通行证');
  // Read after the first claims, so that the difference below holds just what the super pass
  // brings: 16 * 80 = 1280.
  const { gold } = DataManager.userValue;
  game.tapAll('￥98 购买');
  await game.see('确认支付');
  game.tapAll('确认支付');
  await game.see('超级通行证已开通');
  // Sixteen tiers up to level 75, 80 gold each.
  expect(DataManager.userValue.gold - gold).toBe(16 * 80);
  game.tapAll('beside');
  expect(game.screen.texts()).not.toContain('解锁超级通行证');
});

test('a super pass that is delivered late is there, and nothing else is taken for it', async () => {
  await game.enterAs(startGrownPlayer);
  // Emptied because the first test has already brought up the message that must be absent below.
  game.said.length = 0;
  game.open('Pass');
  await game.see('解锁超级通行证');
  game.tapAll('解锁超级通行证');
  // Reports some other purchase while the popup for the super pass is open; the pass must not be
  // announced for it.
  GlobalModel.instance.dispatchEvent('monthlyBuyCard', ['1', 6, 60, 6, '']);
  expect(game.said).not.toContain('超级通行证已开通');

  // Delays the delivery, so the player first reads that the payment succeeded and hears of the
  // arrival later.
  payments.seconds = 1;
  game.tapAll('￥98 购买');
  await game.see('确认支付');
  game.tapAll('确认支付');
  await until(() => game.said.includes('支付成功，到账后会通知您'));
  // This object is shared by the tests, so the delay would otherwise last into the next ones.
  payments.seconds = 0;
  game.tapAll('beside');
  await game.see('购买成功');
  game.tapAll('beside');
  await until(() => !game.screen.texts().includes('解锁超级通行证'));
});

test('when a pass ends under the eyes of the player, the next one is shown', async () => {
  await game.enterAs(startGrownPlayer);
  game.open('Pass');
  await game.see('解锁超级通行证');
  // The pass ends two seconds from now. The unlock button goes while it is valid and comes back
  // once the countdown has run out and the model has asked again.
  Object.assign(game.player.records['pass']!, { isSuper: true, until: now() + 2 });
  game.open('Pass');
  await until(() => !game.screen.texts().includes('解锁超级通行证'));
  await game.see('解锁超级通行证');
});

// Each row gives a tier, isSuper, hasEarlier and the fields expected of the state. The player's
// current tier is 10 throughout, so 15 is out of reach and 5 is an earlier one. Tier 10 with
// nStatus 1 shows what hasEarlier decides: claimAll with it, claim without.
test.for<[string, Partial<RewardStatus>, boolean, boolean, object]>([
  ['above the player', { id: 15 }, false, false, {}],
  ['the first, without the pass', { id: 1, nStatus: 2 }, false, false, { action: 'unlock' }],
  ['open below the player', { id: 5, nStatus: 1 }, false, true, { action: 'claim' }],
  [
    'claimed below the player',
    { id: 5, nStatus: 2 },
    false,
    true,
    { action: 'unlock', isNormalClaimed: true },
  ],
  ['the current one while others are open', { id: 10, nStatus: 1 }, false, true, { action: 'claimAll' }],
  ['the current one alone', { id: 10, nStatus: 1 }, false, false, { action: 'claim' }],
  ['with the pass, half claimed', { id: 5, nStatus: 1, sStatus: 2 }, true, false, { action: 'claim' }],
  ['with the pass, claimed', { id: 5, nStatus: 2, sStatus: 2 }, true, false, { isDone: true }],
])('a tier %s', ([, tier, isSuper, hasEarlier, expected]) => {
  // toMatchObject compares just the fields that a row names.
  const state = stateOfTier(new RewardStatus(tier), { current: 10, isSuper, hasEarlier });
  expect(state).toMatchObject(expected);
});
