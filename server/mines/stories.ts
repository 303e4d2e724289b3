import resources from '#content/tables/JsonResBase';
import type { Amount } from '../amounts';
import { now } from '../core/clock';
import { type Player, record } from '../core/state';
import { sendMail } from '../mail';

/** What has happened to a player's mines, and to those that the player wanted. */
interface Story {
  title: string;
  text: string;
  isGood: boolean;
  /** Shows the fight again; empty when there was none. */
  key: string;
  at: number;
}

const KEPT = 30;

const kept = record('mineStories', () => ({ stories: [] as Story[] }));
export const storiesOf = (player: Player): readonly Story[] => kept(player).stories;

export function tell(
  player: Player,
  [title, isGood]: readonly [title: string, isGood: boolean],
  text: string,
  { key = '', at = now() }: { key?: string; at?: number } = {},
): void {
  const own = kept(player);
  own.stories = [{ title, text, isGood, key, at }, ...own.stories].slice(0, KEPT);
}

/** "元宝12、银币3000", without what there is none of. */
export function wordsOf(amounts: readonly Amount[]): string {
  const brought = amounts.filter(({ num }) => num > 0);
  return (brought.length ? brought : amounts.slice(-1))
    .map(({ id, num }) => `${resources[id]!.name}${num}`)
    .join('、');
}

/** For what a player's mine has brought when somebody else or another mine ends it. */
export const send = (player: Player, title: string, text: string, amounts: readonly Amount[]): void =>
  sendMail(
    player,
    title,
    text,
    amounts
      .filter(({ num }) => num > 0)
      .map(({ bid, id, num }) => [bid, id, num].join())
      .join('|'),
  );
