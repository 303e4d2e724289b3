import rows, { FLOORS, TRIES } from '#content/tables/JsonDayTreasure';
import { dailyTreasure } from '#data/addresses/dailyTreasure';
import { BattleType } from '#data/battles';
import { SWEEP_LEVEL } from '#data/challenges';
import { FLOOR_BASE } from '#data/floors';
import { DayTreasureValue } from '#data/messages/modules/dailyTreasure';
import { Slot } from '#data/Slot';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { floorLineUp } from '../fight/floors';
import { fights } from '../fights';
import { give } from '../rewards';
import { dailyTries } from '../tries';

/** Whoever has just passed the idle floor that opens one may still lose there. */
const HARDER = 1.1;

const types = [...new Set(Object.values(rows).map(({ new_type }) => new_type))];
const tries = Object.fromEntries(
  types.map((type) => [type, dailyTries(`dungeon${type}`, { free: TRIES, forSale: 5, price: 7023 })]),
);

/** How many floors of each dungeon the player has beaten. */
export const beatenIn = record('dungeons', (): Record<number, number> => ({ 1: 0, 2: 0, 3: 0 }));

const rowOf = (type: number, floor: number) => rows[type * 100 + floor]!;
const isOpen = (player: Player, type: number, floor: number): boolean =>
  profileOf(player).floor_star >= rowOf(type, floor).open_lv;

/** The player stands at the first floor that isn't beaten or, until that one opens, at the last one that is. */
function floorOf(player: Player, type: number): number {
  const beaten = beatenIn(player)[type]!;
  return beaten === FLOORS || (beaten > 0 && !isOpen(player, type, beaten + 1)) ? beaten : beaten + 1;
}

const isBeaten = (player: Player, type: number): boolean => floorOf(player, type) === beatenIn(player)[type];

function shown(player: Player, type: number): DayTreasureValue {
  const { left, purchases } = tries[type]!.of(player);
  return new DayTreasureValue({
    type,
    cnum: left,
    bnum: purchases,
    isMopUp: Number(isBeaten(player, type)),
    tableId: rowOf(type, floorOf(player, type)).id,
  });
}

/** The tries of a dungeon that the player may enter. */
function triesIn(player: Player, type: number) {
  if (!tries[type] || !isOpen(player, type, floorOf(player, type))) return refuse('dailyTreasure_notopen');
  return tries[type];
}

light(Slot.dailyDungeon, (player) =>
  types
    .filter((type) => isOpen(player, type, 1))
    .reduce((sum, type) => sum + tries[type]!.of(player).left, 0),
);

handle(dailyTreasure.dailytreasure, (_request, player) => ({
  values: types.map((type) => shown(player, type)),
}));

handle(dailyTreasure.purchases, ({ type, buyNum }, player) => {
  triesIn(player, type).buy(player, buyNum);
  return { value: shown(player, type) };
});

handle(dailyTreasure.challenge, ({ type, cpid }, player) => {
  const open = triesIn(player, type);
  const floor = floorOf(player, type);
  const enemy = floorLineUp(FLOOR_BASE + rowOf(type, floor).open_lv, HARDER);
  const decided = (won: boolean): string => {
    const beaten = beatenIn(player)[type]!;
    // Whoever tries a new floor doesn't lose what the last one brings, which can't be fought any more.
    if (!won) return beaten && beaten < floor ? rowOf(type, beaten).rewards : '';
    if (!isBeaten(player, type)) {
      beatenIn(player)[type] = floor;
      if (!isBeaten(player, type)) open.refill(player);
    }
    return rowOf(type, floor).rewards;
  };
  open.spendOn(player, () =>
    fights.start(player, { battleType: BattleType.dungeon, chosen: cpid, enemy, decided }),
  );
  return {};
});

/** Uses up all tries at a floor that was beaten. */
handle(dailyTreasure.sweeping, ({ type }, player) => {
  const { of, spend } = triesIn(player, type);
  if (profileOf(player).level < SWEEP_LEVEL || !isBeaten(player, type)) refuse('请先通过该关卡');
  const { left } = of(player);
  spend(player, left);
  return { values: give(player, rowOf(type, floorOf(player, type)).rewards, left) };
});
