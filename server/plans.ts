import charges from '#content/tables/JsonCharge';
import { onceEach } from './claims';
import { refuse } from './core/handlers';
import { type Player, record } from './core/state';
import { sellers } from './purchases';

/** What is bought once and pays back whenever the player has come further, by the number that has to be reached. */
export function plan(
  name: string,
  gains: Readonly<Record<number, string>>,
  isReached: (player: Player, needed: number) => boolean,
) {
  const kept = record(name, () => ({ isBought: false }));
  const isBought = (player: Player): boolean => kept(player).isBought;
  const buy = (player: Player, pay = (): void => {}): void => {
    if (isBought(player)) refuse('puList_ygm');
    pay();
    kept(player).isBought = true;
  };
  return {
    ...onceEach(`${name}Gains`, gains, (player, needed) => isBought(player) && isReached(player, needed)),
    isBought,
    buy,
    /** Sells it for money, by a row of JsonCharge and the number that payments name it by. */
    sellFor(charge: number, number: number): void {
      sellers.push((player, { params, product }) => {
        if (params !== number || product !== charges[charge]!.charge_id) return undefined;
        buy(player);
        return '';
      });
    },
  };
}
