/*
 * Sends each formation request from the client's model to a running server, and checks that both
 * hold the same heroes, team and gear once the answer has come. The tests share one player and run
 * in order, so each case starts from what the ones before have left. truth reads the server's
 * state and shown the client's, both in the same shape; agree does the step, waits for its event
 * and compares the two.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { HeroInfo } from '#data/messages/hero';
import { ResourceType as type } from '#data/ResourceType';
import { speakThrough } from '#framework/speaker';
import { DataManager as data } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { FormationConst as Const, type FormationEvents } from '#modules/formation/FormationConst';
import type { FormationModel } from '#modules/formation/FormationModel';
import FormationModule from '#modules/formation/FormationModule';
import { heroesOf, heroInfo, type OwnedHero, teamInfo } from '#server/belongings/heroes';
import { piecesOf } from '#server/belongings/things';
import type { Player } from '#server/core/state';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadContent } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { enterGame } from '../global/player';

let server: GameServer;
let player: Player;
let model: FormationModel;
const toast = vi.fn();

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await loadContent();
  speakThrough({ toast });
  server = await startGameServer();
  await server.connect();
  ModuleManager.provide('Formation', () => Promise.resolve(FormationModule));
  // The model is there before the player enters, and the server is connected before that; the
  // player is taken last, when both sides can speak to each other.
  model = (await ModuleManager.registerModule('Formation'))!.model as FormationModel;
  player = await enterGame(startGrownPlayer);
  // Every level-up works out.
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
});
afterAll(() => server.close());

/**
 * Pairs the kind under which the server keeps its pieces with the name of the client's list for
 * it. A kind that is missing here is not compared.
 */
const gear = [
  [type.EquipBid, 'Equips'],
  [type.TreasureBid, 'Weapons'],
  [type.StoneNewBid, 'Dharms'],
  [type.ArtifactBid, 'Artifactss'],
  [type.PetgodBid, 'Petgods'],
  [type.GenuineEnergyBid, 'HaloTeams'],
] as const;

/** Replies don't tell a hero's remaining life. */
const told = (hero: HeroInfo): object =>
  Object.assign({}, hero, { heroValue: Object.assign({}, hero.heroValue, { remainHp: 0 }) });

/** Heroes, the current team, and who wears what, as the server has them and as the client shows them. */
const truth = () => ({
  heroes: heroesOf(player).heroes.map((hero) => told(heroInfo(player, hero))),
  team: Object.assign({}, teamInfo(player, heroesOf(player).current), { battleNum: 0 }),
  gear: gear.map(([kind]) => piecesOf(player, kind).map(({ pid, heroPid }) => [pid, heroPid])),
});
/**
 * Has to keep the shape and order of truth, as lists are compared place by place. battleNum is set
 * to 0 on both sides, which takes it out of the comparison.
 */
const shown = () => ({
  heroes: data.Heros.map(told),
  team: Object.assign({}, data.getCurHeroTeam()!.teamInfo, { battleNum: 0 }),
  gear: gear.map(([, list]) => data[list].map(({ pid, heroPid }) => [pid, heroPid])),
});

/** Does something, waits for the event that answers it, and compares what both sides have then. */
async function agree(event: keyof FormationEvents, act: () => void): Promise<unknown[]> {
  const heard = vi.fn();
  // Listens before acting, so that the answer can't be missed.
  model.once(event, {}, heard);
  act();
  await until(() => heard.mock.calls.length > 0);
  // Compares everything and not just the hero concerned, so a side effect that one side has
  // forgotten fails as well.
  expect(shown()).toEqual(truth());
  return heard.mock.calls[0] as unknown[];
}

/**
 * Searches at the moment of the call: a hero who has just been placed is no longer idle, so the
 * next call finds another one.
 */
const idle = (which: (hero: OwnedHero) => boolean = () => true): OwnedHero =>
  heroesOf(player).heroes.find((hero) => heroInfo(player, hero).state === 8 && which(hero))!;
const free = (kind: number) => piecesOf(player, kind).find(({ heroPid }) => heroPid === 0)!.pid;
/**
 * Places count from 1, the list from 0: fighter(3) reads upHeros[2]. An empty place would throw.
 */
const fighter = (place = 2): number => data.upHeros![place - 1]!.heroInfo!.heroValue!.pid;
/** A hero of whom there are more. */
const copies = (): number[] => {
  const { heroes } = heroesOf(player);
  const isCopied = ({ id }: OwnedHero): boolean => heroes.filter((other) => other.id === id).length >= 3;
  // Returns all heroes with the id of an idle one that exists at least three times. The star case
  // below improves the first of them and uses up the second.
  return heroes.filter(({ id }) => id === idle(isCopied).id).map(({ pid }) => pid);
};

// The steps are functions because idle, free and fighter must look at the state when their case
// runs, not when the table is built. Order matters too: a character is rolled before it is
// adopted, and the first hero of team 2 comes after the change to it.
it.each<[what: string, event: keyof FormationEvents, act: () => void]>([
  ['a new hero', Const.HERO_UP_SUCCESS_EVENT, () => model.doHeroUp(2, idle().pid)],
  ['another one in the same place', Const.HERO_UP_SUCCESS_EVENT, () => model.doHeroUp(2, idle().pid)],
  [
    'one whom a screen has promised the gear',
    Const.HERO_UP_SUCCESS_EVENT,
    () => {
      // Kept, since both calls have to mean the same hero.
      const { pid } = idle();
      model.oneStoneHlao(fighter(3), pid);
      model.doHeroUp(2, pid);
    },
  ],
  ['a level', Const.HERO_LEVEL_UP_SUCCESS_EVENT, () => model.doHeroLevelUp(fighter(3), 1)],
  ['five levels', Const.HERO_LEVEL_UP_SUCCESS_EVENT, () => model.doHeroLevelUp(fighter(3), 5)],
  [
    'a look at the next level',
    Const.HERO_LEVEL_UP_SUCCESS_EVENT,
    () => model.doHeroLevelUp(fighter(3), 1, 1),
  ],
  [
    'a seal',
    Const.HERO_LEVEL_UP_RATE_SUCCESS_EVENT,
    () => {
      // Changed on the server alone; the answer has to bring the client to the same value as the
      // seal leaves there.
      heroesOf(player).heroes.find(({ pid }) => pid === fighter(5))!.upRate = 60;
      model.doHeroLevelUpRate(fighter(5), 1, 12078);
    },
  ],
  ['an advance', Const.HERO_RELIVE_UP_SUCCESS_EVENT, () => model.doHeroReliveUp(fighter(1), [])],
  [
    'a look at the next advance',
    Const.HERO_RELIVE_NEXT_SUCCESS_EVENT,
    () => model.doHeroReliveNext(fighter()),
  ],
  [
    'a star for a copy',
    Const.HERO_UP_STARREW_EVENT,
    () => model.doHeroUpStar(copies()[0]!, copies().slice(1, 2)),
  ],
  ['a look at the next star', Const.HERO_HERO_EVOLVE_EVENT, () => model.doHeroEvolve(fighter(), 1, '', 1)],
  ['growth', Const.HERO_EQUIP_GROWN_UP_EVENT, () => model.doHeroGrownUp(fighter(), '3,0,0,0,0,2')],
  ['a gift', Const.HERO_HERO_INTIMACY_UP_EVENT, () => model.doHeroIntimacyUp(fighter(), 18005)],
  [
    'all gifts that it takes',
    Const.HERO_HERO_INTIMACY_UP_EVENT,
    () => model.doHeroIntimacyUp(fighter(), 0, 1),
  ],
  ['bought favour', Const.HERO_HERO_INTIMACY_UP_EVENT, () => model.doHeroIntimacyUp(fighter(), 0, 0, 1)],
  ['a rolled character', Const.HERO_EQUIP_CHA_WASH_EVENT, () => model.doHeroChaWash(fighter(), 0, 0)],
  ['and its adoption', Const.HERO_EQUIP_CHA_WASH_EVENT, () => model.doHeroChaWash(fighter(), 0, 0, 1)],
  ['the end of its rebirths', Const.HERO_RELIFE_EVENT, () => model.doHeroRelifeBack(fighter())],
  [
    'no equipment',
    Const.HERO_EQUIP_SUCCESS_EVENT,
    () => {
      // Asks for a piece that the fighter wears on the server, as there must be something to take
      // off.
      const { pid } = piecesOf(player, type.EquipBid).find(({ heroPid }) => heroPid === fighter())!;
      model.doHeroEquip(fighter(), 2, pid);
    },
  ],
  ['the best equipment', Const.HERO_EQUIP_SUCCESS_EVENT, () => model.doHeroEquip(fighter(), 3)],
  ['stronger equipment', Const.HERO_EQUIP_ONE_LEVEL_EVENT, () => model.doHeroEquipOneLevel(fighter())],
  [
    'a treasure',
    Const.HERO_WEAPON_EVENT,
    () => model.doHeroTreasure(fighter(), free(type.TreasureBid), 1, 1),
  ],
  ['a stone', Const.HERO_DHARM_EVENT, () => model.doHeroStoneNew(fighter(), free(type.StoneNewBid), 3, 1)],
  ['an artifact', Const.HERO_FETISH_EVENT, () => model.doHeroArtifact(fighter(), free(type.ArtifactBid), 1)],
  ['a mount', Const.HERO_MOUNT_EVENT, () => model.doHeroPetgod(fighter(), free(type.PetgodBid), 1)],
  [
    'a halo',
    Const.HERO_HALO_SUCCESS_EVENT,
    () => model.doHeroHalo(fighter(), 1, free(type.GenuineEnergyBid), 1),
  ],
  ['another team', Const.HERO_TEAM_CHANGE_SUCCESS_EVENT, () => model.doHeroTeamChange(2)],
  ['its first hero', Const.HERO_UP_SUCCESS_EVENT, () => model.doHeroUp(4, idle().pid)],
  ['one more team', Const.HERO_TEAM_UNLOCK_SUCCESS_EVENT, () => model.doHeroTeamUnlock(3)],
])('client and server agree after %s', async (_what, event, act) => {
  await agree(event, act);
});

it('tells why a level-up did not work out, and makes the next one more likely', async () => {
  // The cases above end with team 2, which has a single hero. fighter reads the current team, so
  // place 6 is filled only after going back.
  await agree(Const.HERO_TEAM_CHANGE_SUCCESS_EVENT, () => model.doHeroTeamChange(1));
  const hero = heroesOf(player).heroes.find(({ pid }) => pid === fighter(6))!;
  hero.upRate = 50;
  // Replaces the lasting 0.1 for one call: with upRate 50, a roll of 0.9 is too high, while 0.1
  // would have worked out.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.9);
  toast.mockClear();
  await agree(Const.HERO_LEVEL_UP_FAIL_EVENT, () => model.doHeroLevelUp(hero.pid, 1));
  // The failure adds 5 to the 50, and is told once; the toasts of earlier cases were cleared
  // above.
  expect([toast.mock.calls, hero.upRate]).toEqual([[['升级失败']], 55]);
});
