import { beforeAll, expect, test } from 'vitest';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { HeroState } from '#data/HeroState';
import { heroesOf } from '#server/heroes';
import { startGrownPlayer } from '#server/grownPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';

beforeAll(async () => {
  // Three heroes, so that positions are free.
  await startFeature((player) => {
    startGrownPlayer(player);
    const team = heroesOf(player).teams[0]!;
    for (const pid of team.up.slice(3)) team.positions[team.positions.indexOf(pid)] = 0;
    team.up = team.up.map((pid, place) => (place < 3 ? pid : 0));
  }, 'Formation');
});
const team = () => DataManager.getCurHeroTeam()!.teamInfo!;

test('who replaces a hero that has moved stands where it stood, for client and server', async () => {
  const model = ModuleManager.getModelByName('Formation')!;
  const positions = pidsIn(team().teamPosHerosPid);
  const mover = pidsIn(team().upHerosPid)[1]!;
  positions[positions.indexOf(mover)] = 0;
  positions[5] = mover;
  team().teamPosHerosPid = positions.join();
  model.doHeroTeamPos(mover, 6, 1);

  const { pid } = DataManager.Heros.find(({ state }) => state === HeroState.Idle)!.heroValue!;
  model.doHeroUp(1, pid);
  await until(() => pidsIn(team().upHerosPid)[1] === pid);
  const shown = team().teamPosHerosPid;
  let isTold = false;
  GlobalModel.instance.once('getTeamInfoSuccess', {}, () => (isTold = true));
  GlobalModel.instance.doGetTeam();
  await until(() => isTold);
  expect([pidsIn(shown)[5], shown]).toEqual([pid, team().teamPosHerosPid]);
});
