import { list } from '#content/items';
import { type Leftover, type Round, rounds } from './activities';
import { amountsOf, textOf } from './amounts';
import { asOf, midnight, now, period } from './core/clock';
import { type Player, record } from './core/state';
import { sendMail } from './mail';
import { merged } from './rewards';
import { settleSeasons } from './seasons';

/** Every round that ended by then is closed for the player. */
const closedOf = record('rounds', (player: Player) => ({ until: lastSeen(player) }));

/** Players' files that know nothing of rounds yet tell by what began anew every day when the player was last there. */
function lastSeen({ records }: Player): number {
  const { day } = (records['online'] ?? {}) as { day?: string };
  return day ? midnight(new Date(`${day}T12:00`).getTime() / 1000) : now();
}

/**
 * Ends what is over: contests for all players at once, then the player's rounds, in their order and each as of its last second.
 * What the player had earned and not claimed comes by mail. It runs before a new day forgets anything, and before the player
 * gets anything else.
 */
export function closeRounds(player: Player): void {
  settleSeasons(player.world);
  const closed = closedOf(player);
  const letters = new Map<string, Required<Leftover>>();
  for (;;) {
    const ends = asOf(closed.until, () => rounds.map((round) => endOf(player, round)));
    const end = Math.min(...ends.filter((one) => one > closed.until));
    if (end > now()) break;
    // First, since looking at the old round can bring us here again.
    closed.until = end;
    const left = asOf(end - 1, () =>
      rounds.filter((_, at) => ends[at] === end).flatMap((round) => leftBy(player, round)),
    );
    for (const letter of left) {
      const key = letter.title + letter.text;
      const rewards = list(letters.get(key)?.rewards ?? '', letter.rewards);
      if (letter.rewards) letters.set(key, { ...letter, rewards });
    }
  }
  for (const { title, text, rewards } of letters.values())
    sendMail(player, title, text, textOf(merged(amountsOf(rewards))));
}

const endOf = (player: Player, { close, ends, days }: Round): number => {
  if (!close) return Infinity;
  return ends ? ends(player) : days ? period(days).end : Infinity;
};

function leftBy(player: Player, { name, close }: Round): Required<Leftover>[] {
  const left = close!(player);
  const text = `${name}结束时尚未领取的奖励现已送达，请查收。`;
  const letters = typeof left === 'string' ? [{ rewards: left, text }] : left;
  return letters.map((letter) => ({ title: name, ...letter }));
}
