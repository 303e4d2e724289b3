import { beforeEach, expect, test, vi } from 'vitest';
import { passGame } from '#data/addresses/passGame';
import { trialTower } from '#data/addresses/trialTower';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/clock';
import { enemies } from '#server/fight/lineUps';
import { fights, finish, replay, runningFight } from '#server/fights';
import { startGrownPlayer } from '#server/grownPlayer';
import { mailsOf } from '#server/mail';
import { profileOf } from '#server/profile';
import { floorHeldBy, masterOf } from '#server/towerFloors';
import { startFeature } from '../../../test/feature';
import { otherPlayer } from '../../../test/otherPlayer';

const { open, player, said, screen, see, tapAll, loseAnswer } = await startFeature(
  startGrownPlayer,
  ...(['Play', 'Battlefield', 'TrialTower', 'PassGame'] as const),
);
const { world } = player;
const young = otherPlayer(world, '破阵子');
Object.assign(profileOf(young.player), { level: 30 });

/** Decides who wins the next fights. */
let strength = 0;
const { start, decide } = fights;
const foe = () => enemies('对手', [{ id: 10412, level: 50 }], strength);
vi.spyOn(fights, 'start').mockImplementation((one, order) => start(one, { ...order, enemy: foe() }));
vi.spyOn(fights, 'decide').mockImplementation((one, order) => decide(one, { ...order, enemy: foe() }));
beforeEach(() => {
  strength = 0;
  said.length = 0;
});

/** Fights to the end, as the battle does. */
async function fightOut(): Promise<void> {
  await vi.waitFor(() => runningFight(player));
  finish(player, runningFight(player));
}
/** The player leaves the result. */
async function leave(won: boolean): Promise<void> {
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [won]);
}
const slot = (index: number): number | undefined => DataManager.userValue.ext_icon[index];
const texts = (): string => screen.texts().join();

test('a won floor leads to the next one, and a lost one stays', async () => {
  open('TrialTower');
  await see('今日可挑战：10次');
  const { soul } = DataManager.userValue;
  tapAll('挑战');
  await fightOut();
  await leave(true);
  await vi.waitFor(() => expect(ModuleManager.getModelByName('TrialTower')).toMatchObject({ groupTop: 65 }));
  await see('今日可挑战：9次');
  expect(DataManager.userValue.soul).toBe(soul);
  expect(young.ask(trialTower.trialTower, {}).curFloor).toBe(1);

  strength = 1000;
  tapAll('挑战');
  await fightOut();
  await leave(false);
  await see('今日可挑战：8次');
  expect(slot(Slot.trialTower)).toBe(8);
});
