import { heroes } from '#content/heroes';
import { advancePill, amount, experience, inSilver, list, recruitOrder } from '#content/items';
import { enemies } from '../fight/lineUps';
import { fights } from '../fights';
import { route } from '../http';

const rewards = list(
  inSilver(5000),
  amount('resource', experience, 50),
  amount('item', advancePill, 3),
  amount('equipment', 30103),
);
const lucky = amount('item', recruitOrder, 2);

/**
 * Starts a battle of any type for a player who is in the game, so that every battle and result screen can be looked at:
 * `fetch('/dev/battle', { method: 'POST', body: new URLSearchParams({ type: '7', lost: '1' }) })`. `heroes` is the number of
 * enemies; `ranks` adds partners and guards to an army (types 2, 10 and 19).
 */
route('post', '/dev/battle', ['type', 'lost', 'heroes', 'ranks', 'player'], (wanted, { world }) => {
  const player = [...world.players.values()].find(
    ({ id, session }) => session && (!wanted.player || id === Number(wanted.player)),
  );
  if (!player) return { result: 0, msg: 'Nobody is in the game.' };
  const some = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ id: heroes[(index * 7) % heroes.length]!.id }));
  // Whoever is far too strong or too weak decides the fight.
  const strength = wanted.lost ? 5000 : 0.2;
  const enemy = enemies('演武对手', some(Math.min(Number(wanted.heroes) || 3, 6)), strength);
  if (wanted.ranks) {
    enemy.partners = enemies('', some(10)).heroes;
    enemy.guards = enemies('', some(16)).heroes;
  }
  fights.start(player, {
    battleType: Number(wanted.type) || 3,
    enemy,
    lucky,
    decided: (won) => (won ? rewards : ''),
  });
  return { result: 1, msg: '' };
});
