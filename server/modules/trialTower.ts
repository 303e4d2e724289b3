import { inSilver } from '#content/items';
import rows from '#content/tables/JsonTower';
import { trialTower } from '#data/addresses/trialTower';
import { BattleType } from '#data/battles';
import { FLOOR_BASE } from '#data/floors';
import { TowerRoleValue } from '#data/messages/modules/trialTower';
import { Slot } from '#data/Slot';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { floorLineUp } from '../fight/floors';
import { type LineUp, opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { floorsIn } from '../players/ranks';
import { roleOf } from '../players/strangers';
import { contest, floorHeldBy, heldFloors, holdFloor, masterOf, settlement, topFloor } from '../towerFloors';
import { dailyTries } from '../tries';

const GATE = 121;
/** Whoever has taken a floor from its master rests for so long. */
const REST = 1800;
/** The tower begins where the idle floors are when it opens. */
const FIRST = 25;
/** What leaders of every fifth floor have ahead of the others. */
const LEADER = 1.2;

const tries = dailyTries('tower', { free: 10 });
const climbOf = record('tower', () => ({ beaten: 0, restsUntil: 0 }));
/** The floor that the player fights next; above the top when all are beaten. */
const nextFloor = (player: Player): number => climbOf(player).beaten + 1;

light(Slot.trialTower, (player) => (nextFloor(player) > topFloor ? 0 : tries.of(player).left));

/** Lets the player stand above this floor, and hold another. */
export function climbTo(player: Player, beaten: number, held: number): void {
  climbOf(player).beaten = beaten;
  holdFloor(player.world, held, player.id);
}

/** How many floors a player has beaten. Invented ones have come as far as they do elsewhere, or hold a higher one. */
export function beatenBy(world: World, id: number): number {
  const player = world.players.get(id);
  if (player) return climbOf(player).beaten;
  return Math.min(Math.max(0, floorsIn(world, id) - FIRST, floorHeldBy(world, id)), topFloor);
}

const guardsOf = (floor: number): LineUp => ({
  ...floorLineUp(FLOOR_BASE + FIRST + floor, floor % 5 ? 1 : LEADER),
  nickname: rows[floor]!.tower_name + (floor % 5 ? '守塔卫士' : '镇塔首领'),
});

handle(trialTower.trialTower, (_request, player) => {
  const { world, id } = player;
  settlement.settle(world);
  return {
    curFloor: nextFloor(player),
    mineFLoor: floorHeldBy(world, id),
    fightTime: Math.max(0, climbOf(player).restsUntil - now()),
    towerRoles: heldFloors.flatMap((floorId) => {
      const role = roleOf(world, masterOf(world, floorId));
      return role
        ? new TowerRoleValue({ floorId, id: role.id, nickname: `${role.nickname}_${role.serverId}` })
        : [];
    }),
  };
});

handle(trialTower.challenge, ({ floor, cpid }, player) => {
  requireOpen(player, GATE);
  if (floor !== nextFloor(player) || floor > topFloor) refuse('12_2_6');
  if (!tries.of(player).left) refuse('trialTower_nonetries');
  tries.spendOn(player, () =>
    fights.start(player, {
      battleType: BattleType.tower,
      chosen: cpid,
      enemy: guardsOf(floor),
      decided(won) {
        if (!won) return '';
        climbOf(player).beaten = floor;
        return rows[floor]!.display_reward;
      },
    }),
  );
});

handle(trialTower.resetTower, ({ floor, characterId, cpid }, player) => {
  requireOpen(player, GATE);
  const { world, id } = player;
  if (!heldFloors.includes(floor) || floor > nextFloor(player)) refuse('12_7_5');
  const master = masterOf(world, floor);
  if (master !== characterId || master === id) refuse('12_7_8');
  if (!master) return holdFloor(world, floor, id);
  const climb = climbOf(player);
  if (climb.restsUntil > now()) refuse('12_7_7');
  const { won, key } = fights.decide(player, {
    battleType: BattleType.tower,
    chosen: cpid,
    enemy: opponentOf(world, master)!,
    decided: (isWon) => (isWon ? inSilver(profileOf(player).level * 200) : ''),
  });
  contest(world, floor, { rival: id, won, key });
  if (!won) return {};
  climb.restsUntil = now() + REST;
  return { coldTime: REST };
});
