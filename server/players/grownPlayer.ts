import { heroes } from '#content/heroes';
import { qualities } from '#content/table';
import charges from '#content/tables/JsonCharge';
import lessons from '#content/tables/JsonGuideNews';
import { anvils, drawing, moulds, prescription } from '#content/workshops';
import { Building } from '#data/buildings';
import { ResourceType } from '#data/ResourceType';
import { addHero, heroesOf, joinTeam } from '../belongings/heroes';
import { pieceKinds, stackKinds } from '../belongings/kinds';
import { takePart } from '../championship/newcomer';
import { contactsOf } from './friends';
// The city learns from items, whoever asks for this player.
import '../modules/cityCollege';
import '../modules/cityWorkshops';
import { missDays } from '../modules/checkIn';
import { buildEarlier } from '../modules/sites';
import { beatenIn } from '../modules/dailyTreasure';
import { sendFirstErrands } from '../modules/expedition';
import { clearMazes } from '../modules/maze';
import { startTrading } from '../modules/globalMarket';
import { passWaves } from '../modules/passGame';
import { climbTo } from '../modules/trialTower';
import { startNewPlayer } from './newPlayer';
import { paidOf } from '../purchases';
import { GuildPlace } from '#data/guild';
import { houses, raise } from '../buildings';
import { apply, appoint, guildOf, guildWith, join } from '../guild/guilds';
import { joinLadder } from '../ladder';
import { learn } from '../belongings/itemLessons';
import { holdSince } from '../mines/mines';
import { give, updatePower } from '../rewards';
import { neededExp, profileOf, resources } from '../core/profile';
import { startEarlier } from '../sevenDays';
import { exhaust } from '../stamina';
import type { Player } from '../core/state';
import { strangers } from './strangers';
import { countTask, lessonRewards, lessonsDone, task } from '../tasks';
import { newPiece, outfitOf } from '../belongings/things';
import type { Piece } from '../belongings/pieceStats';

const LEVEL = 70;
/** The events of the first days have gone on for a while, and nobody has signed in. */
const DAYS_BEFORE = 2;

const MATCH_LEVEL = 48;
/** Equals are near, and some places above can still be won. */
const LADDER_PLACE = 25;

/** Heroes of each quality that are free for every use. */
const SPARE_HEROES = 10;

/** A character who has seen everything, so that late features can be reached at once. */
export function startGrownPlayer(player: Player): void {
  startNewPlayer(player, { nickname: '常胜将军', sex: 1, role: 3 });
  finishTasks(player);
  startEarlier(player, DAYS_BEFORE);
  missDays(player, DAYS_BEFORE);
  const profile = profileOf(player);
  for (const field of Object.values(resources)) Object.assign(profile, { [field]: 5_000_000 });
  Object.assign(profile, {
    level: LEVEL,
    exp: 0,
    max_exp: neededExp(LEVEL),
    vip: 6,
    vip_point: 8_000,
    morale: '500000',
    soldier_num: '50000',
    floor_star: 160,
    start_day: 30,
    godjade: MATCH_LEVEL,
    pay_money: Object.keys(charges),
  });

  paidOf(player).yuan = profile.vip_point / 10;
  exhaust(player, 12);

  addFighters(player);
  for (const quality of qualities) addSpareHeroes(player, quality);
  addThings(player);
  addMaterials(player);
  furnishWorkshops(player);
  sendFirstErrands(player);
  clearMazes(player, 2);
  buildCity(player);
  Object.assign(beatenIn(player), { 1: 19, 2: 13 });
  meetOthers(player);
  leadGuild(player);
  joinLadder(player, LADDER_PLACE);
  startTrading(player);
  holdSince(player, 2, 25);
  buildEarlier(player);
  climbTo(player, 61, 40);
  passWaves(player, 2);
  updatePower(player);
  takePart(player);
}

/** Some friends, of whom the first have sent gifts, and somebody who wants to be one. */
function meetOthers(player: Player): void {
  const others = strangers.map(({ id }) => id);
  Object.assign(contactsOf(player), {
    friends: others.slice(0, 6),
    gifts: others.slice(0, 3),
    applications: others.slice(6, 8),
    blacklist: others.slice(9, 10),
  });
}

/** The first guild takes the player as its president, whom others ask to be let in. */
function leadGuild({ id, world }: Player): void {
  const guild = guildWith(world, 1);
  if (!guild) return;
  join(world, guild, id);
  appoint(world, guild, id, GuildPlace.president);
  for (const stranger of strangers.filter((other) => !guildOf(world, other.id)).slice(0, 2))
    apply(world, guild, stranger.id);
}

/** All lessons are learnt and one daily task is done; the rewards of one each still wait. */
function finishTasks(player: Player): void {
  const done = lessonsDone(player);
  for (const { id, pro_num } of Object.values(lessons)) done[id] = pro_num;
  for (const { id } of Object.values(lessons).slice(0, -1)) lessonRewards.claim(player, id);
  countTask(player, task.shop);
}

/** Five famous heroes join the player's own, each in full gear. */
function addFighters(player: Player): void {
  const famous = heroes.filter(({ quality }) => quality >= 6).slice(0, 5);
  const [own] = heroesOf(player).heroes;
  for (const [index, hero] of [own!, ...famous.map(({ id }) => addHero(player, id))].entries()) {
    Object.assign(hero, { level: LEVEL - index * 5, advance: 5, rebirth: 1, favour: 3 });
    joinTeam(player, hero.pid, index + 1);
    dress(player, hero.pid, 6 - (index % 3));
  }
}

function dress(player: Player, heroPid: number, quality: number): void {
  for (const { kind, id, pos } of outfitOf(quality))
    Object.assign(newPiece(player, kind, id), { heroPid, pos, level: 20, refineLevel: 5, isBind: 1 });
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
  for (const [kind, { table }] of Object.entries(stackKinds))
    give(
      player,
      Object.keys(table).map((id) => ({ bid: Number(kind), id: Number(id), num: 500 })),
    );
  for (const [kind, { table }] of Object.entries(pieceKinds)) {
    for (const id of Object.keys(table).map(Number)) newPiece(player, Number(kind), id);
    const best = newPiece(player, Number(kind), Math.max(...Object.keys(table).map(Number)));
    train(best, Number(kind));
  }
}

/** Plain gear to make better things of, and somebody who was trained for nothing. */
function addMaterials(player: Player): void {
  const plain = { [ResourceType.EquipBid]: [30102, 30202, 30103], [ResourceType.StoneBid]: [14001, 14002] };
  for (const [kind, ids] of Object.entries(plain))
    for (const id of ids) for (let count = 0; count < 6; count += 1) newPiece(player, Number(kind), id);
  addHero(player, 10013, { level: 12, advance: 2 });
}

/** A city that has grown for a while, with some books in its college. */
function buildCity(player: Player): void {
  raise(player, Building.hall, 6);
  raise(player, Building.platform, 4);
  raise(player, Building.barracks, 5);
  raise(player, Building.formationGround, 3);
  for (const house of houses) raise(player, Building.houses, 6 - house, house);
  for (const book of [13301, 13302, 13303, 13305, 13201, 13311]) learn(player, book);
}

/** The workshops know most of what they can make, and have some stations of each grade but the best. */
function furnishWorkshops(player: Player): void {
  const learnt = [drawing.arms, drawing.famousArms, prescription.wood, prescription.metal];
  for (const item of [...learnt, ...anvils.slice(0, 3), ...moulds.slice(0, 3)]) learn(player, item);
}

function train(piece: Piece, kind: number): void {
  const nearTheTop = { [ResourceType.EquipBid]: LEVEL * 2 - 1, [ResourceType.ArtifactBid]: 99 }[kind] ?? 59;
  // Other gear takes no copies for stars, and would give some back when it is recast.
  const { ArtifactBid, PetgodBid, GenuineEnergyBid } = ResourceType;
  const star = { [ArtifactBid]: 4, [PetgodBid]: 4, [GenuineEnergyBid]: 4 }[kind] ?? 0;
  Object.assign(piece, { level: nearTheTop, refineLevel: 29, star, isBind: 1 });
}
