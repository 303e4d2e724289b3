import { heroes } from '#content/heroes';
import { qualities } from '#content/table';
import charges from '#content/tables/JsonCharge';
import { ResourceType } from '#data/ResourceType';
import { addHero, heroesOf, joinTeam } from './heroes';
import { pieceKinds, stackKinds } from './kinds';
import { startNewPlayer } from './newPlayer';
import { updatePower } from './rewards';
import { neededExp, profileOf, resources } from './profile';
import type { Player } from './state';
import { newPid, newPiece, type Piece, stacksOf } from './things';

const LEVEL = 70;

/** Heroes of each quality that are free for every use. */
const SPARE_HEROES = 10;

/** A character who has seen everything, so that late features can be reached at once. */
export function startGrownPlayer(player: Player): void {
  startNewPlayer(player, { nickname: '常胜将军', sex: 1, role: 3 });
  const profile = profileOf(player);
  for (const field of Object.values(resources)) Object.assign(profile, { [field]: 5_000_000 });
  Object.assign(profile, {
    ...{ level: LEVEL, exp: 0, max_exp: neededExp(LEVEL), vip: 6, vip_point: 10_000 },
    ...{ morale: '1000', soldier_num: '50000', floor_star: 60, start_day: 30 },
    pay_money: Object.keys(charges),
  });

  addFighters(player);
  for (const quality of qualities) addSpareHeroes(player, quality);
  addThings(player);
  updatePower(player);
}

/** Five famous heroes join the player's own, each in full gear. */
function addFighters(player: Player): void {
  const famous = heroes.filter(({ quality }) => quality >= 6).slice(0, 5);
  for (const { id } of famous) addHero(player, id);
  for (const [index, hero] of heroesOf(player).heroes.entries()) {
    Object.assign(hero, { level: LEVEL - index * 5, advance: 5, rebirth: 1, favour: 3 });
    joinTeam(player, hero.pid, index + 1);
    dress(player, hero.pid, 6 - (index % 3));
  }
}

function dress(player: Player, heroPid: number, quality: number): void {
  for (const [number, { table }] of Object.entries(pieceKinds)) {
    const rows = Object.entries(table as Record<string, { quality: number; minor_type?: number }>);
    for (const [id, row] of rows.filter(([, { quality: own }]) => own === quality)) {
      const piece = newPiece(player, Number(number), Number(id));
      Object.assign(piece, { heroPid, pos: row.minor_type ?? 1, level: 20, refineLevel: 5 });
    }
  }
}

function addSpareHeroes(player: Player, quality: number): void {
  const fitting = heroes.filter((hero) => hero.quality === quality && hero.id < 10401);
  // The first of them comes three times, for what takes copies of one hero.
  const [first] = fitting;
  if (!first) return;
  const chosen = [first, first, ...fitting].slice(0, SPARE_HEROES);
  for (const { id } of chosen) addHero(player, id);
}

/** Every countable thing, and two spare pieces of everything that can be worn; one of them is well trained. */
function addThings(player: Player): void {
  for (const [kind, { table }] of Object.entries(stackKinds)) {
    const ids = Object.keys(table).map(Number);
    stacksOf(player, Number(kind)).push(...ids.map((id) => ({ pid: newPid(player), id, num: 500 })));
  }
  for (const [kind, { table }] of Object.entries(pieceKinds)) {
    for (const id of Object.keys(table).map(Number)) newPiece(player, Number(kind), id);
    const best = newPiece(player, Number(kind), Math.max(...Object.keys(table).map(Number)));
    train(best, Number(kind));
  }
}

function train(piece: Piece, kind: number): void {
  const nearTheTop = { [ResourceType.EquipBid]: LEVEL * 2 - 1, [ResourceType.ArtifactBid]: 99 }[kind] ?? 59;
  Object.assign(piece, { level: nearTheTop, refineLevel: 29, star: 4 });
}
