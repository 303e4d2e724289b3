import { BattleConst } from '../../BattleConst';
import type { Point } from '../Troops';

/** The area of one army. */
export const area = { width: 290, height: 214 };

/** How large the pieces are, before distance makes them smaller. Guards stand in a crowd: theirs overlap. */
export const sizes = { leader: 78, hero: 70, guard: 66 };

export interface Place extends Point {
  scale: number;
}
export interface Formation {
  leader: Place;
  heroes: Place[];
  partners: Place[];
  guards: Place[];
}

/** Where everybody stands on the plan: upper left corners, seen from above. `front` is the edge towards the enemy. */
const plans = [
  {
    front: 512,
    leader: BattleConst.BATTLE_ONNER_HERO_ROLE_POS,
    heroes: BattleConst.BATTLE_ONNER_HERO_UP_HERO_POS,
    partners: BattleConst.BATTLE_ONNER_HERO_UP_PARTNER_POS,
    guards: BattleConst.BATTLE_ONNER_HERO_UP_DEFHERO_POS,
  },
  {
    front: 32,
    leader: BattleConst.BATTLE_ENEMY_HERO_ROLE_POS,
    heroes: BattleConst.BATTLE_ENEMY_HERO_UP_HERO_POS,
    partners: BattleConst.BATTLE_ENEMY_HERO_UP_PARTNER_POS,
    guards: BattleConst.BATTLE_ENEMY_HERO_UP_DEFHERO_POS,
  },
] as const;
const MIDDLE_ROW = 235;
const GUARD_PITCH = 52;

/** By `battleVisual`: how deep the army stands on the plan, and how large its first and last rank are drawn. */
const views = [
  { depth: 245, near: 1.02, far: 0.9 },
  { depth: 395, near: 0.94, far: 0.48 },
  { depth: 512, near: 0.75, far: 0.38 },
] as const;

/** The places of an army, which gets smaller towards the back so that all of it can be seen. */
export function formation(side: number, battleVisual: number): Formation {
  const plan = plans[side - 1]!;
  const { depth, near, far } = views[battleVisual - 1] ?? views[0];
  const slope = (near - far) / depth;
  const place = (corner: Point, size: number): Place => {
    const back = Math.abs(plan.front - corner.x - size / 2);
    const scale = near - slope * back;
    const way = (near - (slope * back) / 2) * back;
    return {
      x: side === 1 ? area.width - way : way,
      y: area.height / 2 + (corner.y + size / 2 - MIDDLE_ROW) * scale,
      scale,
    };
  };
  return {
    leader: place(plan.leader, sizes.leader),
    heroes: plan.heroes.map((corner) => place(corner, sizes.hero)),
    partners: plan.partners.map((corner) => place(corner, sizes.hero)),
    guards: plan.guards.map((corner) => place(corner, GUARD_PITCH)),
  };
}
