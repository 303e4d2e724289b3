/*
 * Runs a boss that all players of a world strike together, with one visit kept for the world.
 * Nothing here runs on a timer: each look at the visit goes through visitOf, which pays a finished
 * visit and starts the next one when its hour has come. The damage of real players is stored,
 * while that of invented players is worked out anew from the time the boss has stayed. A fight
 * reads the life left from both, adds its own damage and, if it is won, ends the visit and pays at
 * once.
 */
import { heroes } from '#content/heroes';
import { inSilver } from '#content/items';
import bosses from '#content/tables/JsonBoss';
import inspirations from '#content/tables/JsonBossIns';
import rewards from '#content/tables/JsonBossReward';
import { mapBoss } from '#data/addresses/mapBoss';
import { BattleType } from '#data/battles';
import { BossDamageRankInfo } from '#data/messages/modules/mapBoss';
import { rowAt } from '#data/places';
import { Slot } from '#data/Slot';
import { midnight, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { boss as bossOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { sendMail } from '../mail';
import { attackers, type Damage, firstBlows, payPlaces, strike, totalOf } from '../rankings';
import { take } from '../rewards';
import { dailyTries } from '../tries';

const ROUNDS = 10;
const LIFE = 12_000_000;
const SHOWN = 10;
/** It comes with every hour and stays for half of it. */
const BETWEEN = 3600;
const STAY = 1800;
const GATE = 112;
/** Who stands for it on the field. */
const FIGURE = heroes.findLast(({ quality }) => quality === 7)!.id;
const title = '世界首领';

const State = { away: 0, here: 1, fallen: 2 };

const tries = dailyTries('worldBoss', { free: 10, forSale: 10, price: 7103 });

interface Visit {
  /** When the boss came. */
  since: number;
  /** When it fell; 0 while it lives. */
  fellAt: number;
  /** What real players have done to it. */
  damage: Damage;
  /**
   * Keeps a visit from being paid twice: a fallen boss is paid at the last blow, but visitOf still
   * meets that visit until the hour ends.
   */
  isPaid: boolean;
}

const newVisit = (): Visit => ({ since: lastHour(), fellAt: 0, damage: {}, isPaid: false });
/**
 * Hours count from midnight. At 7500 seconds after it, 7500 % 3600 is 300, so the boss came 300
 * seconds ago.
 */
const lastHour = (): number => now() - ((now() - midnight()) % BETWEEN);

const kept = record('worldBoss', (_world: World) => newVisit());
/** Inspirations last as long as the boss stays. */
const inspired = record('inspired', () => ({ since: 0, steps: 0 }));

/** The last visit, whose attackers are paid as soon as it is over and somebody looks. */
function visitOf(world: World): Visit {
  const visit = kept(world);
  // Paying must come before the next line, which overwrites the damage that the places are worked
  // out from.
  if (!visit.isPaid && stateOf(visit) !== State.here) pay(world, visit);
  if (visit.since !== lastHour()) Object.assign(visit, newVisit());
  return visit;
}

function stateOf({ since, fellAt }: Visit): number {
  // A fallen boss stays fallen for the rest of its hour, even after the half hour in which it
  // could be struck.
  if (fellAt) return State.fallen;
  return now() < since + STAY ? State.here : State.away;
}

/** Invented players strike, too, all the time that the boss is there. */
function damageOf(visit: Visit): Damage {
  const { since, fellAt, damage } = visit;
  // Time stops at the fall or after the half hour, so a late look pays by the same figures. After
  // 900 seconds the invented players are given 12,000,000 * 900 / 1800 = 6,000,000 to share.
  const stayed = Math.min((fellAt || now()) - since, STAY);
  return { ...firstBlows((LIFE * stayed) / STAY, idOf(visit), SHOWN - 1), ...damage };
}

/**
 * A living boss keeps at least 1, even if the damage adds up to more than its life, because only a
 * won fight sets fellAt.
 */
const leftOf = (visit: Visit): number => (visit.fellAt ? 0 : Math.max(1, LIFE - totalOf(damageOf(visit))));
/**
 * The bosses take turns by the hour, with ids from 1. If there were 5 of them, hour 12 would bring
 * 1 + 12 % 5 = 3.
 */
const idOf = ({ since }: Visit): number => 1 + (Math.floor(since / BETWEEN) % Object.keys(bosses).length);

function stepsOf(player: Player): { steps: number } {
  const own = inspired(player);
  const { since } = visitOf(player.world);
  // Steps from an earlier visit are dropped when they are next read. The stored record itself is
  // returned, so what a caller adds to it is kept.
  return own.since === since ? own : Object.assign(own, { since, steps: 0 });
}

function pay(world: World, visit: Visit): void {
  visit.isPaid = true;
  const { name } = bosses[idOf(visit)]!;
  payPlaces(
    world,
    attackers(world, damageOf(visit)).map(({ role }) => role.id),
    {
      title,
      text: (place) => `你在讨伐${name}时伤害排名第${place}，奖励请查收。`,
      rewardOf: (place) => rowAt(Object.values(rewards), place, ({ ranking }) => ranking)?.rewards_item,
    },
  );
}

const ranking = (world: World, visit: Visit): BossDamageRankInfo[] =>
  attackers(world, damageOf(visit))
    .slice(0, SHOWN)
    .map(
      ({ rank, damage, role: { id: characterId, nickname: nickName, serverId } }) =>
        new BossDamageRankInfo({ rank, characterId, nickName, serverId, hurtNum: inTenThousands(damage) }),
    );

/**
 * Rounds down to a tenth: 12,345 gives 12 / 10, shown as 1.2万.
 */
const inTenThousands = (count: number): string =>
  count < 1e4 ? String(count) : `${Math.floor(count / 1e3) / 10}万`;

/** The boss while it can be struck. */
function present(player: Player): Visit {
  requireOpen(player, GATE);
  const visit = visitOf(player.world);
  // Both refusals mean that there is nothing to strike; fellAt tells a beaten boss from one that
  // has left.
  if (stateOf(visit) !== State.here) refuse(visit.fellAt ? 'mapboss_bosssw' : 'mapboss_bosswkq');
  return visit;
}

light(Slot.challenges[0], (player) => {
  if (stateOf(visitOf(player.world)) !== State.here) return 0;
  return tries.of(player).left > 0 ? 1 : -1;
});

handle(mapBoss.GetBossInfo, (_request, player) => {
  const visit = visitOf(player.world);
  const { left, purchases } = tries.of(player);
  const state = stateOf(visit);
  return {
    bossPid: 1,
    bossId: idOf(visit),
    openState: state,
    nextTime: visit.since + (state === State.here ? STAY : BETWEEN) - now(),
    hp: String(LIFE),
    remainHp: String(leftOf(visit)),
    rankInfo: ranking(player.world, visit),
    remainFightNum: left,
    remainBuyNum: purchases,
    inspireNum: stepsOf(player).steps,
  };
});

handle(mapBoss.GetBossRefresh, (_request, { world }) => {
  const visit = visitOf(world);
  return { remainHp: String(leftOf(visit)), rankInfo: ranking(world, visit) };
});

handle(mapBoss.GetBossBuy, (_request, player) => {
  present(player);
  tries.buy(player);
  return { remainFightNum: tries.of(player).left };
});

handle(mapBoss.GetBossIns, (_request, player) => {
  present(player);
  const own = stepsOf(player);
  // The row after the present step holds its price. When there is none, the refusal comes before
  // anything is taken.
  const { cost } = inspirations[own.steps + 1] ?? refuse('mapboss_gwsx');
  take(player, cost);
  own.steps += 1;
  return { inspireNum: own.steps };
});

handle(mapBoss.GetBossFight, ({ cpid }, player) => {
  const visit = present(player);
  const { level } = profileOf(player);
  const { name } = bosses[idOf(visit)]!;
  const order = {
    battleType: BattleType.worldBoss,
    chosen: cpid,
    rounds: ROUNDS,
    boost: 1 + stepsOf(player).steps / 10,
    enemy: bossOf(name, { id: FIGURE, level }, { hp: LIFE, left: leftOf(visit) }),
    decided: () => inSilver(level * 200),
    isFeat: true,
  };
  // The fight is decided within the call, so its damage can be added to the visit right away.
  const { won, damage } = tries.spendOn(player, () => fights.decide(player, order));
  // Must come before pay, or the last blow would be missing from the places.
  strike(visit.damage, player.id, damage);
  if (won) {
    // From here on stateOf says fallen and leftOf says 0, also in the answer below.
    visit.fellAt = now();
    sendMail(player, title, `你给了${name}最后一击，奖励请查收。`, bosses[idOf(visit)]!.kill_rewards);
    pay(player.world, visit);
  }
  return {
    remainHp: String(leftOf(visit)),
    remainFightNum: tries.of(player).left,
    rankInfo: ranking(player.world, visit),
  };
});
