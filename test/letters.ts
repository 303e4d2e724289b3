import { mailsOf } from '#server/mail';
import type { Player } from '#server/state';

/** What a player's letters say. Tests look for a sentence, since a new day brings letters of its own. */
export const lettersTo = (player: Player): string =>
  mailsOf(player)
    .map(({ text }) => text)
    .join('\n');
