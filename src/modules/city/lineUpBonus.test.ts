/*
 * Plays two features of the city as a grown player and checks what they add to the fighter's
 * attributes and to the power: a hero stationed on the support platform, and a formation of the
 * training ground. Both tests share one game and one player, so what the first leaves behind is
 * the start of the second. Steps go through the screen or the model, wait for the text or state
 * that shows the outcome, and then compare readings of strength().
 */
import { expect, test, vi } from 'vitest';
import { HeroState } from '#data/HeroState';
import type { HeroValue } from '#data/messages/hero';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { profileOf } from '#server/core/profile';
import { floorOf, winFloor } from '#server/floors';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { after } from '../../../test/global/player';
import { cityModel } from './CityModel';
import { CityTrainingGroundPopup } from './formations/CityTrainingGroundPopup';
import { CitySupportPopup } from './platform/CitySupportPopup';

const game = await startFeature(startGrownPlayer, 'HangupThree', 'City');
const { said, screen, see, tapAll } = game;
const model = () => cityModel()!;
const fighter = (): HeroValue => DataManager.getHeroByPid(DataManager.userValue.hpid)!.heroValue!;
const strength = () => {
  const { pattack = 0, mattack = 0, hp = 0, pdef = 0, mdef = 0 } = fighter();
  return { pattack, mattack, hp, pdef, mdef, power: DataManager.userValue.battleNum };
};
/** The client has heard of every change. */
async function checkTold(): Promise<void> {
  // Takes the numbers as the client has them now, loads the player's data anew and expects the
  // same again. A change that the server made without telling the client would show up here as a
  // difference.
  const known = strength();
  await after('EnterGameRequestCompleteEvent', () => GlobalModel.instance.DoInitializeData());
  expect(strength()).toEqual(known);
}

test('a stationed hero passes a share of its attributes to the line-up, as long as it stays', async () => {
  model().doGetGovernment();
  model().doGetSupport();
  model().doGetSupportInfo();
  CitySupportPopup.Show();
  await see('派遣武将驻守，为上阵武将助阵');
  await see('点将台等级5级开启');
  const alone = strength();

  tapAll('Add');
  // Read while the heroes to choose from are on the screen, because the name of the stationed hero
  // is looked up in these texts after the choice.
  const chosen = screen.texts();
  tapAll('选择');
  await see('下阵');
  await see('上阵武将获得');
  expect(strength().pattack).toBeGreaterThan(alone.pattack);
  expect(strength().hp).toBeGreaterThan(alone.hp);
  const [stationed] = DataManager.Heros.filter(({ state }) => state === HeroState.Stationed);
  expect(chosen.join()).toContain(stationed!.heroValue!.heroName);
  await checkTold();

  screen.tap('下阵', 2);
  await see('派遣武将驻守，为上阵武将助阵');
  expect(strength()).toEqual(alone);
  expect(DataManager.getHeroByPid(stationed!.heroValue!.pid)!.state).toBe(HeroState.Idle);
  await checkTold();
  expect(said).toEqual([]);
  tapAll('beside');
});

test('a formation rises with its scrolls up to the level of the ground, and fights with all that it has', async () => {
  const home = ModuleManager.getModelByName('HangupThree')!;
  home.doGetHangupFloorInfo(floorOf(game.player));
  model().doGetTrainingGround();
  await vi.waitFor(() => expect([home.curFloorValue, model().trainingGround]).not.toContain(undefined));
  CityTrainingGroundPopup.Show();
  await see('玄武阵卷');
  const scrolls = (): number => ownedOf({ bid: 6, id: 19211 });
  const before = { ...strength(), scrolls: scrolls() };
  tapAll('升级');
  await see('3级');
  expect(scrolls()).toBe(before.scrolls - 2);
  expect(strength().pdef).toBe(before.pdef + 3);

  tapAll('出战');
  await see('出战中');
  // The 3 from the upgrade stay, and going into battle adds 2 * 15 = 30, so the defence is now 33
  // above the first reading.
  expect(strength().pdef).toBe(before.pdef + 3 + 2 * 15);
  await checkTold();

  tapAll('升级');
  await see('4级');
  tapAll('升级');
  // splice(0) empties the list while reading it, so the later check for another message doesn't
  // find this one again.
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['阵法等级不能超过校场等级，请先升级校场']));
  // The price of the formation before is no basis for this one.
  screen.tap('凤凰阵');
  screen.tap('升级');
  await see('凤凰阵卷');
  expect(ownedOf({ bid: 6, id: 19212 })).toBe(500);
  tapAll('天覆阵');
  await see('通过第170关后开启');
  model().doGetTrainingGroundInfoArraying(19208);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['阵法尚未解锁']));

  const { power } = strength();
  // Puts the player just short of floor 170, which the closed formation names as its condition.
  // The win and the gift of that floor then have to raise the power without another request to the
  // training ground.
  profileOf(game.player).floor_star = 169;
  winFloor(game.player);
  home.doHangupFloorGift(170);
  await vi.waitFor(() => expect(strength().power).toBeGreaterThan(power));
});
