/*
 * Plays the formation's client model against a test server and checks that both end up with the
 * same hero in the same position. The tests share one player and run in order, so the second
 * starts from the team that the first left behind. Each changes the client's position string by
 * hand, sends the matching request, and waits with until before it compares.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { HeroState } from '#data/HeroState';
import { heroesOf } from '#server/belongings/heroes';
import type { Player } from '#server/core/state';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';

let player: Player;
beforeAll(async () => {
  // Three heroes, so that positions are free.
  const game = await startFeature((player) => {
    startGrownPlayer(player);
    // The surplus heroes lose their positions first, while team.up still names them; the next
    // statement then turns their places in it to 0.
    const team = heroesOf(player).teams[0]!;
    for (const pid of team.up.slice(3)) team.positions[team.positions.indexOf(pid)] = 0;
    team.up = team.up.map((pid, place) => (place < 3 ? pid : 0));
  }, 'Formation');
  ({ player } = game);
});
/**
 * Looked up at each call, so that no test holds on to team info that a reply has since replaced.
 */
const team = () => DataManager.getCurHeroTeam()!.teamInfo!;

test('who replaces a hero that has moved stands where it stood, for client and server', async () => {
  const model = ModuleManager.getModelByName('Formation')!;
  const positions = pidsIn(team().teamPosHerosPid);
  const mover = pidsIn(team().upHerosPid)[1]!;
  positions[positions.indexOf(mover)] = 0;
  // Index 5 in the list is position 6 in the request below, which counts from 1.
  positions[5] = mover;
  team().teamPosHerosPid = positions.join();
  model.doHeroTeamPos(mover, 6, 1);

  const { pid } = DataManager.Heros.find(({ state }) => state === HeroState.Idle)!.heroValue!;
  model.doHeroUp(1, pid);
  await until(() => pidsIn(team().upHerosPid)[1] === pid);
  // Kept before the server is asked again, so that the client's own result is what gets compared
  // with the server's.
  const shown = team().teamPosHerosPid;
  let isTold = false;
  GlobalModel.instance.once('getTeamInfoSuccess', {}, () => (isTold = true));
  GlobalModel.instance.doGetTeam();
  await until(() => isTold);
  expect([pidsIn(shown)[5], shown]).toEqual([pid, team().teamPosHerosPid]);
});

test('who moves heroes while an exchange is under way sees them in the end where they fight', async () => {
  const model = ModuleManager.getModelByName('Formation')!;
  const game = GlobalModel.instance;
  const move = (from: number, to: number): void => {
    const positions = pidsIn(team().teamPosHerosPid);
    // Whatever stands at the target changes places with the mover; a free position is simply a 0
    // that moves back.
    [positions[from], positions[to]] = [positions[to]!, positions[from]!];
    team().teamPosHerosPid = positions.join();
    model.doHeroTeamPos(positions[to]!, to + 1, 1);
  };
  const [leader, replaced] = pidsIn(team().upHerosPid);
  const { pid } = DataManager.Heros.find(({ state }) => state === HeroState.Idle)!.heroValue!;
  const ask = game.doGetTeam.bind(game);
  let isMoved = false;
  // The refusal asks for the team; before that answer comes, the player moves somebody else.
  const asking = vi.spyOn(game, 'doGetTeam').mockImplementation(() => {
    ask();
    if (isMoved) return;
    // Set before the move, so that later calls only ask and the player moves just once.
    isMoved = true;
    const positions = pidsIn(team().teamPosHerosPid);
    move(positions.indexOf(leader!), positions.indexOf(0));
  });
  model.doHeroUp(1, pid);
  const positions = pidsIn(team().teamPosHerosPid);
  // Nothing is awaited between the exchange and this move, so it goes out while the exchange is
  // still unanswered.
  move(positions.indexOf(replaced!), positions.indexOf(0));

  const places = () => heroesOf(player).teams[0]!.positions.join();
  await until(() => isMoved && places().split(',').includes(String(pid)));
  await until(() => team().teamPosHerosPid === places());
  asking.mockRestore();
  expect(pidsIn(places())).toContain(leader);
});
