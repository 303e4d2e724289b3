import { inGold } from '#content/items';
import { global } from '#data/addresses/global';
import { ResourceValue } from '#data/messages/common';
import { ServerRedGiftValue } from '#data/messages/player';
import type { Amount } from '../amounts';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { entering, leaving } from '../core/Session';
import { type Player, record } from '../core/state';
import { serverOf } from '../players/characters';
import { give } from '../rewards';

/** Every ten minutes somebody gives an envelope to all. Two can be opened, the next is empty, and then they expire. */
const EVERY = 600;
const OPENED = 2;
const LASTS = 3;
const SHOWN = 6;
const givers = ['刘皇叔', '曹丞相', '江东孙郎', '水镜先生', '洛阳富商'];

/** Older ones that nobody has opened are gone. */
const MOST_DROPPED = 20;

const CLAIMED = 0;
const OPEN = 1;
const EMPTY = 2;
const EXPIRED = 3;

const envelopesOf = record('envelopes', () => ({
  claimed: [] as number[],
  nextDrop: 1,
  /** Envelopes that fell over the home screen and were not opened yet. */
  dropped: {} as Record<number, Amount[]>,
}));

/** The envelope of these ten minutes; those before it have lower numbers. */
const newest = (): number => Math.floor(now() / EVERY);

function statusOf(player: Player, envelope: number): number {
  if (envelopesOf(player).claimed.includes(envelope)) return CLAIMED;
  const age = newest() - envelope;
  if (age < OPENED) return OPEN;
  return age < LASTS ? EMPTY : EXPIRED;
}

const remainingOf = (envelope: number): number => Math.max(0, (envelope + LASTS) * EVERY - now());

handle(global.redBag, (_request, player) => ({
  redValues: Array.from({ length: SHOWN }, (_, age) => {
    const redgiftPid = newest() - age;
    return new ServerRedGiftValue({
      redgiftPid,
      playerServerId: serverOf(player),
      playerName: givers[redgiftPid % givers.length]!,
      giftStatus: statusOf(player, redgiftPid),
      remainTime: remainingOf(redgiftPid),
    });
  }),
}));

const refusals: Partial<Record<number, string>> = {
  [CLAIMED]: '已领取过该红包',
  [EMPTY]: '该红包已被领完',
  [EXPIRED]: '该红包已过期',
};

handle(global.redBagReceive, ({ redgiftPid }, player) => {
  const reason = redgiftPid > newest() ? '请求无法读取' : refusals[statusOf(player, redgiftPid)];
  if (reason) refuse(reason);
  const { claimed } = envelopesOf(player);
  claimed.push(redgiftPid);
  claimed.splice(0, claimed.length - SHOWN);
  const gold = 5 + Math.floor(Math.random() * 20);
  const values = give(player, inGold(gold));
  return { giftStatus: CLAIMED, remainTime: remainingOf(redgiftPid), values };
});

const telling = new WeakMap<Player, ReturnType<typeof later>>();

/** The client asks for the list when it enters, and then whenever it hears of a new one. */
function tellOfNext(player: Player): void {
  const tell = (): void => {
    player.push(global.pushServerRedGift, { pushType: 1 });
    tellOfNext(player);
  };
  telling.set(player, later(player, EVERY - (now() % EVERY), tell));
}
entering.push(tellOfNext);
leaving.push((player) => clearTimeout(telling.get(player)));

/** Lets an envelope fall over the home screens of everybody but its giver. */
export function dropEnvelope(giver: Player, what: Amount[]): void {
  for (const player of giver.world.players.values()) {
    if (player === giver || !player.session) continue;
    const envelopes = envelopesOf(player);
    const redId = envelopes.nextDrop++;
    delete envelopes.dropped[redId - MOST_DROPPED];
    envelopes.dropped[redId] = what;
    const values = what.map((amount) => new ResourceValue(amount));
    player.push(global.pushDropRed, { characterId: giver.id, redId, values });
  }
}

handle(global.dropRedGet, ({ redId }, player) => {
  const { dropped } = envelopesOf(player);
  const what = dropped[redId] ?? refuse('该红包已过期');
  delete dropped[redId];
  return { values: give(player, what) };
});
