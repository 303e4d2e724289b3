import { list } from '#content/items';
import { type Leftover, type Round, rounds } from './activities';
import { amountsOf, textOf } from './amounts';
import { asOf, midnight, now, period } from './core/clock';
import { type Player, record } from './core/state';
import { mailsOf, sendMail } from './mail';
import { merged } from './rewards';

/** Every round that ended by then is closed for the player. */
const closedOf = record('rounds', (player: Player) => ({ until: lastSeen(player) }));

/** Players' files that know nothing of rounds yet tell by what began anew every day when the player was last there. */
function lastSeen({ records }: Player): number {
  const { day } = (records['online'] ?? {}) as { day?: string };
  return day ? midnight(new Date(`${day}T12:00`).getTime() / 1000) : now();
}

/**
 * Closes the rounds that are over, in their order and each as of its last second: what the player had earned and not claimed
 * comes by mail. It runs before a new day forgets anything, and before the player gets anything else.
 */
export function closeRounds(player: Player): void {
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
  for (const { title, text, rewards } of letters.values()) {
    // Whoever is away finds one letter, though others may have met them on many days.
    const waiting = mailsOf(player).find((mail) => mail.isNew && mail.title === title && mail.text === text);
    const info = textOf(merged(amountsOf(list(rewards, waiting?.info ?? ''))));
    if (waiting) Object.assign(waiting, { info, time: now() });
    else sendMail(player, title, text, info);
  }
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
