import { inGold } from '#content/items';
import { global } from '#data/addresses/global';
import { ResourceValue } from '#data/messages/common';
import { ServerRedGiftValue } from '#data/messages/player';
import { now } from '../clock';
import { handle, refuse } from '../handlers';
import { type Amount, give } from '../rewards';
import { type Player, record } from '../state';

/** Every ten minutes somebody gives an envelope to all; the one before has been emptied by then. */
const EVERY = 600;
const givers = ['刘皇叔', '曹丞相', '江东孙郎', '水镜先生', '洛阳富商'];

/** Older ones that nobody has opened are gone. */
const MOST_DROPPED = 20;

const CLAIMED = 0;
const OPEN = 1;
const EMPTY = 2;

const envelopesOf = record('envelopes', () => ({
  claimed: [] as number[],
  nextDrop: 1,
  /** Envelopes that fell over the home screen and were not opened yet. */
  dropped: {} as Record<number, Amount[]>,
}));

handle(global.redBag, (_request, player) => {
  const { claimed } = envelopesOf(player);
  const current = Math.floor(now() / EVERY);
  const remainTime = EVERY - (now() % EVERY);
  return {
    redValues: [current, current - 1].map((redgiftPid) => {
      const status = redgiftPid === current ? OPEN : EMPTY;
      const giftStatus = claimed.includes(redgiftPid) ? CLAIMED : status;
      const playerName = givers[redgiftPid % givers.length]!;
      return new ServerRedGiftValue({ redgiftPid, playerName, playerServerId: 1, giftStatus, remainTime });
    }),
  };
});

handle(global.redBagReceive, ({ redgiftPid }, player) => {
  const { claimed } = envelopesOf(player);
  if (redgiftPid !== Math.floor(now() / EVERY)) refuse('该红包已被领完');
  if (claimed.includes(redgiftPid)) refuse('已领取过该红包');
  claimed.push(redgiftPid);
  claimed.splice(0, claimed.length - 2);
  const gold = 5 + Math.floor(Math.random() * 20);
  const values = give(player, inGold(gold));
  return { giftStatus: CLAIMED, remainTime: EVERY - (now() % EVERY), values };
});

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
