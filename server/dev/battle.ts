import { heroes } from '#content/heroes';
import { advancePill, amount, experience, inSilver, list, recruitOrder } from '#content/items';
import { BattleType } from '#data/battles';
import { route } from '../core/http';
import { enemies, lineUpOf, powerOfLineUp } from '../fight/lineUps';
import { fights } from '../fights';

const rewards = list(
  inSilver(5000),
  amount('resource', experience, 50),
  amount('item', advancePill, 3),
  amount('equipment', 30103),
);
const lucky = amount('item', recruitOrder, 2);
const cards = [lucky, inSilver(800), amount('item', advancePill)] as const;

/**
 * Starts a battle of any type for a player who is in the game, so that every battle and result screen can be looked at:
 * `fetch('/dev/battle', { method: 'POST', body: new URLSearchParams({ type: '7', lost: '1' }) })`. `heroes` is the number of
 * enemies; `ranks` adds partners and guards to an army (types 2, 10 and 19), `cards` three cards to turn to a general result (type 8).
 */
route('post', '/dev/battle', ['type', 'lost', 'heroes', 'ranks', 'cards', 'player'], (wanted, { world }) => {
  const player = [...world.players.values()].find(
    ({ id, session }) => session && (!wanted.player || id === Number(wanted.player)),
  );
  if (!player) return { result: 0, msg: 'Nobody is in the game.' };
  const some = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ id: heroes[(index * 7) % heroes.length]!.id }));
  const team = some(Math.min(Number(wanted.heroes) || 3, 6));
  // Strong or weak enough to decide the fight, but not in a blow.
  const share = wanted.lost ? 4 : 0.4;
  const strength = (share * powerOfLineUp(lineUpOf(player))) / powerOfLineUp(enemies('', team));
  const enemy = enemies('演武对手', team, strength);
  if (wanted.ranks) {
    enemy.partners = enemies('', some(10)).heroes;
    enemy.guards = enemies('', some(16)).heroes;
  }
  fights.start(player, {
    battleType: Number(wanted.type) || BattleType.idleFloor,
    enemy,
    ...(wanted.cards ? { cards } : { lucky }),
    decided: (won) => (won ? rewards : ''),
  });
  return { result: 1, msg: '' };
});
