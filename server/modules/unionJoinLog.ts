/*
 * Answers a guild's log to its members, grouped by day as daysOf hands it over. A day is dated by
 * its first entry, so no group may be empty.
 */
import { unionJoin } from '#data/addresses/unionJoin';
import { FamilyLogDescValue, FamilyLogValue } from '#data/messages/modules/unionJoin';
import { onClocks } from '../core/clock';
import { handle } from '../core/handlers';
import type { World } from '../core/state';
import { membership } from '../guild/guilds';
import { daysOf, type LogEntry } from '../guild/log';
import { roleOf } from '../players/strangers';

handle(unionJoin.unionLogReq, (_request, player) => ({
  values: daysOf(membership(player).guild).map(
    (entries) =>
      new FamilyLogValue({
        day: onClocks(entries[0]!.time),
        logs: entries.map((entry) => lineOf(player.world, entry)),
      }),
  ),
}));

/**
 * The nickname goes right before the text; an entry without a member, or whose role isn't found,
 * shows the text alone.
 */
const lineOf = (world: World, { time, kind, who, what }: LogEntry): FamilyLogDescValue =>
  new FamilyLogDescValue({
    logTime: onClocks(time),
    type: kind,
    content: `${who === undefined ? '' : (roleOf(world, who)?.nickname ?? '')}${what}`,
  });
