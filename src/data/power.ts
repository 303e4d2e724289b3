interface Strength {
  hp?: number;
  pattack?: number;
  mattack?: number;
  pdef?: number;
  mdef?: number;
}

/**
 * How strong a hero is in a fight. Life, attack and defence help each other there, so none of them alone makes much of it:
 * of two teams the one that shows clearly more wins.
 */
export function powerOf({ hp = 0, pattack = 0, mattack = 0, pdef = 0, mdef = 0 }: Strength): number {
  const attack = Math.max(pattack, mattack);
  return Math.floor(Math.cbrt(hp * attack * (attack + (pdef + mdef) / 2)));
}
