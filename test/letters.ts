import type { Player } from '#server/core/state';
import { mailsOf } from '#server/mail';

/** What a player's letters say. Tests look for a sentence, since a new day brings letters of its own. */
export const lettersTo = (player: Player): string =>
  mailsOf(player)
    .map(({ text }) => text)
    .join('\n');
