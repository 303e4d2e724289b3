/*
 * Runs the guild's fight against a boss on each floor, whose life all members wear down together.
 * A member deals damage by a fight or by a sweep that repeats the last blow; both spend a try, are
 * rewarded through rewardFor and reach the boss through strike. The damage dealt on a floor makes
 * its ranking, and the first few there can be honoured by others. Members can also buy boosts for
 * the guild's fights, and leaders can rally it in chat.
 */
import { inSilver, list } from '#content/items';
import floors from '#content/tables/JsonFamilyBOSS';
import { unionJoin } from '#data/addresses/unionJoin';
import { BattleType } from '#data/battles';
import { cheers, dungeonTries, GuildPlace, SILVER_A_DAMAGE } from '#data/guild';
import { FamilyHurtValue } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { priceAt } from '../amounts';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import type { Player } from '../core/state';
import { boss as bossOf } from '../fight/lineUps';
import { fights, type Outcome } from '../fights';
import { heroShownBy, mainRecord } from '../guild/cards';
import {
  cheer,
  dungeonWeek,
  floorOf,
  isOver,
  lifeOn,
  noteRally,
  reachedBy,
  spiritOf,
  wear,
} from '../guild/dungeon';
import { type Guild, guildOf, membership, showOthers } from '../guild/guilds';
import { attackers } from '../rankings';
import { give, take } from '../rewards';
import { dailyTries } from '../tries';
import { writeToGuild } from './chat';

const ROUNDS = 10;
/**
 * So many from the top of a floor's ranking are shown with the floor, and only they can be
 * honoured.
 */
const HONOURED = 3;
const SHOWN = 50;

const tries = dailyTries('guildDungeon', { free: 3, most: 1, ...dungeonTries });
/**
 * Holds floor and character joined as in "4_17", so one member can honour another once a day on
 * each floor.
 */
const honoursOf = daily('guildHonours', () => ({ given: [] as string[] }));

mainRecord.push((_player, guild) => ({ foolt: reachedBy(guild) }));
// Looked at before and after each request: whatever the request sees belongs to this week.
light(Slot.guildDungeon, (player) => {
  dungeonWeek.settle(player.world);
  const guild = guildOf(player.world, player.id);
  const { left, purchases } = tries.of(player);
  return guild !== undefined && left > 0 && purchases === dungeonTries.forSale && !isOver(guild);
});

/**
 * The ranking as this player sees it: state is 1 for those whom the player can still honour today,
 * and 0 for the player and for those already honoured. The handler that gives honours relies on
 * it.
 */
const ranking = (player: Player, guild: Guild, id: number): FamilyHurtValue[] => {
  const { damage, honours } = floorOf(guild, id);
  const { given } = honoursOf(player);
  return attackers(player.world, damage)
    .slice(0, SHOWN)
    .map(
      ({ rank, role, damage: hurt }) =>
        new FamilyHurtValue({
          rank,
          role,
          hurtNum: String(hurt),
          stateNum: honours[role.id] ?? 0,
          state: Number(role.id !== player.id && !given.includes(`${id}_${role.id}`)),
          ...heroShownBy(player.world, role.id),
        }),
    );
};

/** A floor that the guild has reached. */
function seen(guild: Guild, id: number): number {
  // Floor numbers come from the client, so both unknown floors and those still ahead of the guild
  // are refused.
  if (!floors[id] || id > reachedBy(guild)) refuse('union_scxytgboss');
  return id;
}

handle(unionJoin.familyCopyInfoReq, ({ foolt, type }, player) => {
  const { guild } = membership(player);
  // Type 1 asks for a certain floor; everything else gets the one the guild has reached.
  const id = type === 1 ? seen(guild, foolt) : reachedBy(guild);
  const { life, left } = lifeOn(guild, id);
  const { boosts, boostLeft, rallyPause } = spiritOf(guild);
  const { left: battleNum, purchases: buyNum } = tries.of(player);
  // What the next sweep deals, whose silver the player reads.
  const isBattleNum = Math.min(floorOf(guild, id).blows[player.id] ?? 0, left);
  return {
    topFloor: id,
    hp: life,
    remHp: left,
    isBattleNum,
    isac: boosts,
    isacTime: boostLeft,
    buildTime: rallyPause,
    battleNum,
    buyNum,
    values: ranking(player, guild, id).slice(0, HONOURED),
  };
});

/** What a member gets for having harmed the boss of a floor, and for its last blow. */
function rewardFor(id: number, damage: number, isLast: boolean): string {
  const { battleRew, killRew } = floors[id]!;
  const silver = inSilver(Math.ceil(damage * SILVER_A_DAMAGE));
  // The table writes a single silver where the share for damage belongs. The first such entry is
  // replaced by the silver worked out above, which is rounded up.
  const forDamage = battleRew.replace(inSilver(1), silver);
  return isLast ? list(forDamage, killRew) : forDamage;
}

/**
 * Fights and sweeps both end here. It can change how much life is left, so whatever a reward
 * depends on has to be read before.
 */
function strike(player: Player, guild: Guild, damage: number): void {
  wear(player.world, guild, player.id, damage);
  showOthers(player);
}

handle(unionJoin.familyCopyFightReq, ({ floor, cpid }, player) => {
  const { guild } = membership(player);
  // Others may have beaten this floor while the player was choosing, so only the floor reached now
  // can be fought.
  if (floor !== reachedBy(guild) || isOver(guild)) refuse('union_yjsxj');
  const { heros_Id: id, hero_level: level, boss_quality: stars, name } = floors[floor]!;
  // The boss enters with what is left of its life, so each fight goes on from where the guild
  // stands.
  const { life, left } = lifeOn(guild, floor);
  // Boosts add up instead of multiplying: if each were worth 10 percent, three would make 1.3.
  const order = {
    battleType: BattleType.guildDungeon,
    chosen: cpid,
    rounds: ROUNDS,
    isFeat: true,
    boost: 1 + spiritOf(guild).boosts * (cheers.percent / 100),
    enemy: bossOf(name, { id, level, stars }, { hp: life, left }),
    // This reads outcome, which has no value until decide has returned, so it must not be called
    // before then.
    decided: () => rewardFor(floor, outcome.damage, outcome.won),
  };
  // The fight runs inside spendOn, which ties the spent try to it.
  const outcome: Outcome = tries.spendOn(player, () => fights.decide(player, order));
  strike(player, guild, outcome.damage);
});

/** Repeats the member's last fight with the same boss. */
handle(unionJoin.familyCopyMopupReq, (_request, player) => {
  const { guild } = membership(player);
  const id = reachedBy(guild);
  // Blows are kept for each floor, so a member has to fight a new boss once before sweeping it.
  const damage = floorOf(guild, id).blows[player.id] ?? 0;
  // Checked before the try is spent, so a refused sweep costs none.
  if (isOver(guild) || !damage) refuse('union_yjsxj');
  tries.spend(player);
  const { left } = lifeOn(guild, id);
  // Never more than the boss has left: a blow of 500 against 300 deals 300. As that equals what
  // was left, it also earns the reward for the last blow.
  const dealt = Math.min(damage, left);
  const values = give(player, rewardFor(id, dealt, dealt === left));
  strike(player, guild, dealt);
  // Asked anew, since the blow may have taken the guild to the next floor.
  return { curFloor: reachedBy(guild), values };
});

handle(unionJoin.familyCopyBuyReq, ({ buyNum }, player) => {
  // Called for its check alone: tries are bought only by members.
  membership(player);
  tries.buy(player, buyNum);
});

handle(unionJoin.familyCopyActiReq, ({ type }, player) => {
  // Any member can buy a boost, but rally asks for a higher place.
  if (type === 2) return rally(player);
  const { guild } = membership(player);
  // Tested before paying, so nobody pays for a boost beyond the most that count.
  if (spiritOf(guild).boosts >= cheers.most) refuse('union_jlsx');
  take(player, priceAt(cheers.price));
  cheer(guild);
  showOthers(player);
});

function rally(player: Player): void {
  const { guild } = membership(player, GuildPlace.vice);
  // The pause belongs to the guild, so a rally by one leader holds back the others too.
  if (spiritOf(guild).rallyPause) refuse('union_zxjjlq');
  noteRally(guild);
  const id = reachedBy(guild);
  writeToGuild(
    player.world,
    guild.id,
    player.id,
    `军团副本第${id}层的${floors[id]!.name}尚未击破，速来集结！`,
  );
  showOthers(player);
}

handle(unionJoin.familyCopyRankReq, ({ floor }, player) => {
  const { guild } = membership(player);
  return { values: ranking(player, guild, seen(guild, floor)) };
});

handle(unionJoin.familyCopyWorsReq, ({ pid, floor }, player) => {
  const { guild } = membership(player);
  const first = ranking(player, guild, seen(guild, floor)).slice(0, HONOURED);
  // Refuses whoever is not among the first, the player's own row and a second honour on the same
  // day, all by the state that ranking has worked out.
  if (!first.some(({ role, state }) => role!.id === pid && state === 1)) refuse('请求无法读取');
  // Has to be written just as ranking looks it up, or the same member could be honoured again.
  honoursOf(player).given.push(`${floor}_${pid}`);
  const { honours } = floorOf(guild, floor);
  // This count stays with the floor and is seen by the whole guild, unlike the list above, which
  // is the player's own.
  honours[pid] = (honours[pid] ?? 0) + 1;
});
