/*
 * Lets members give envelopes of gold or silver to their guild, and others draw random shares from
 * them. A purchase is first noted in unsentOf; send then puts the envelope into the guild's list,
 * when the client asks, when the player enters the game or on joining a guild. put splits the sum
 * into shares at once, and draw moves them one by one from shares to takers. What an envelope is
 * to somebody is never stored but worked out by stateOf. Reading goes through kept, which gives a
 * guild of made-up players its first envelope.
 */
import { inGold, inSilver } from '#content/items';
import charges from '#content/tables/JsonCharge';
import packages from '#content/tables/JsonChargeGift';
import kinds from '#content/tables/JsonFamilyRed';
import { unionJoin } from '#data/addresses/unionJoin';
import {
  FamilyRedGiftRankValue,
  FamilyRedGiftValue,
  FamilyRobRedGiftContentValue,
  FamilyRobRedGiftInfoValue,
} from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { daily, midnight, now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import { entering } from '../core/Session';
import { type Player, record } from '../core/state';
import { mainRecord } from '../guild/cards';
import { type Guild, guildOf, joining, memberOf, membership, showOthers, showRedDots } from '../guild/guilds';
import { pastimes } from '../guild/life';
import { Deed, log } from '../guild/log';
import { sendMail } from '../mail';
import { strangerIds } from '../players/characters';
import { roleOf } from '../players/strangers';
import { sellers } from '../purchases';
import { give } from '../rewards';

type Kind = (typeof kinds)[number];

/**
 * Shares and takers together always number as many as were split, since draw only moves one from
 * the first to the second.
 */
interface Envelope {
  id: number;
  kind: number;
  giver: number;
  sentAt: number;
  /** What can still be taken. */
  shares: number[];
  takers: { id: number; share: number; time: number }[];
}

const OPEN_TIME = 24 * 3600;
/** More are kept while something can be taken from them. */
const KEPT = 30;
/** How many of each kind a member can give a day. */
const A_DAY = 3;
/**
 * The type of the kinds that hold silver; all others pay gold.
 */
const SILVER = 2;
/** What made-up members give. */
const USUAL = 2;
const State = { expired: 0, open: 1, taken: 2, empty: 3 };
/** What can still be taken is listed first. */
const order = [State.open, State.taken, State.empty, State.expired];

const envelopesOf = record('guildEnvelopes', (_guild: Guild) => ({
  /** A guild of made-up players begins with one of theirs. */
  hasBegun: false,
  last: 0,
  list: [] as Envelope[],
  given: {} as Record<number, { yuan: number; count: number }>,
}));
/**
 * Counts by kind what a player has bought today, whether or not it has reached a guild.
 */
const givenOf = daily('guildEnvelopesGiven', () => ({ of: {} as Record<number, number> }));
/** Kinds that were paid for. */
const unsentOf = record('unsentEnvelopes', () => ({ kinds: [] as number[] }));

/**
 * A kind names its package, the package names its charge, and the charge has the price.
 */
const priceOf = ({ red_index }: Kind): number =>
  Object.values(charges).find(({ charge_id }) => charge_id === packages[red_index]!.charge_id)!.price;
const leftToGive = (player: Player, { id }: Kind): number => A_DAY - (givenOf(player).of[id] ?? 0);

function kept(guild: Guild): ReturnType<typeof envelopesOf> {
  const all = envelopesOf(guild);
  if (all.hasBegun) return all;
  // Set even if no made-up member is found, so a guild gets this one chance only.
  all.hasBegun = true;
  const generous = guild.members.find(({ id }) => strangerIds.includes(id));
  // Before any other member can take from it.
  if (generous) put(guild, kinds[USUAL]!, generous.id, midnight());
  return all;
}

/**
 * Adds an envelope to the guild as of sentAt, which for made-up members may lie in the past. It
 * uses envelopesOf and not kept, because kept calls it.
 */
function put(guild: Guild, kind: Kind, giver: number, sentAt: number): void {
  const all = envelopesOf(guild);
  log(guild, Deed.guild, `发出了${kind.name}`, giver, sentAt);
  // Numbers only rise and are not taken from the length of the list, so one that was dropped is
  // never given out again.
  all.last += 1;
  const shares = split(kind.red_glod, kind.red_num);
  all.list.unshift({ id: all.last, kind: kind.id, giver, sentAt, shares, takers: [] });
  // Asked for id 0, so the answer does not depend on who has taken a share, and at the time of
  // sending instead of the present.
  const isOver = (envelope: Envelope): boolean => stateOf(envelope, 0, sentAt) !== State.open;
  // The newest stand first. With 31 in the list, only the one at place 30 is looked at, and it
  // goes if it is empty or expired.
  const surplus = all.list.filter((envelope, place) => place >= KEPT && isOver(envelope));
  all.list = all.list.filter((envelope) => !surplus.includes(envelope));
  const { yuan, count } = all.given[giver] ?? { yuan: 0, count: 0 };
  // Totals are kept apart from the list, so dropping old envelopes takes nothing from the ranking.
  all.given[giver] = { yuan: yuan + priceOf(kind), count: count + 1 };
}

/** By luck, each of at least 1 and of at most twice what everybody would get. */
function split(total: number, count: number): number[] {
  const shares: number[] = [];
  let left = total;
  for (let open = count; open > 1; open -= 1) {
    // One is held back for every share still open, so none comes out below 1 as long as the total
    // is at least the count. For 10 in 3 shares, a random 0.5 gives 1 + floor(7 / 3) = 3; from the
    // 7 left, 0.9 gives 1 + floor(4.5) = 5.
    const share = 1 + Math.floor((Math.random() * 2 * (left - open)) / open);
    shares.push(share);
    left -= share;
  }
  // The last share is the rest, 2 in that example, so the shares always add up to the total.
  return [...shares, left];
}

function stateOf({ sentAt, shares, takers }: Envelope, id: number, time = now()): number {
  // The order matters: who has taken a share sees it as taken even when the envelope is empty or
  // its time is up, and an emptied one never turns into an expired one.
  if (takers.some((taker) => taker.id === id)) return State.taken;
  if (!shares.length) return State.empty;
  // Sent at 1000, it is open up to 87399 and expired from 87400 on.
  return time < sentAt + OPEN_TIME ? State.open : State.expired;
}

/**
 * Callers must have found the envelope open for this id, since nothing here checks for a share or
 * for a second taking.
 */
function draw(envelope: Envelope, id: number, time = now()): number {
  const share = envelope.shares.pop()!;
  envelope.takers.push({ id, share, time });
  return share;
}

pastimes.push((guild, id, time) => {
  const all = kept(guild);
  // The newest that is still open for this member at that time. Only when there is none does the
  // member give one.
  const open = all.list.find((envelope) => stateOf(envelope, id, time) === State.open);
  if (open) draw(open, id, time);
  else put(guild, kinds[USUAL]!, id, time);
});

light(Slot.guildEnvelopes, ({ id, world }) => {
  const guild = guildOf(world, id);
  return guild !== undefined && kept(guild).list.some((envelope) => stateOf(envelope, id) === State.open);
});
mainRecord.push((player) => ({
  redValues: Object.values(kinds).map(
    (kind) => new FamilyRedGiftValue({ id: kind.id, cnum: leftToGive(player, kind) }),
  ),
}));

// Paid for now, and given to the guild when the payment has arrived.
sellers.unshift((player, { params, product }) => {
  const kind = Object.values(kinds).find(({ red_index }) => red_index === params);
  // Whatever is not an envelope gets undefined, which differs from the empty reward returned
  // below. The product has to match the package, so a kind cannot be had for another charge.
  if (!kind || packages[params]!.charge_id !== product) return undefined;
  membership(player);
  if (leftToGive(player, kind) <= 0) refuse('union_scrfhbcsyyw');
  const given = givenOf(player).of;
  // Counted at the purchase and not when it is sent, so envelopes that wait for a guild use up the
  // daily number too.
  given[kind.id] = (given[kind.id] ?? 0) + 1;
  unsentOf(player).kinds.push(kind.id);
  // Nothing is handed out yet: the rewards of the package come from send.
  return '';
});

/** Gives the guild an envelope that the player has paid for, and tells what the player gets for it. */
function send(player: Player, guild: Guild, id: number): string {
  const { kinds: unsent } = unsentOf(player);
  if (!unsent.includes(id)) return '';
  // Removes one entry only, so of two bought of the same kind the other stays unsent.
  unsent.splice(unsent.indexOf(id), 1);
  const kind = kinds[id]!;
  put(guild, kind, player.id, now());
  showRedDots(player.world, guild);
  showOthers(player);
  return packages[kind.red_index]!.rewards;
}

function sendAll(player: Player, guild: Guild): void {
  // Loops over a copy, because send takes entries out of the list: going through [1, 2] itself
  // would skip the 2. As an argument, send also runs before the mail is sent.
  for (const id of [...unsentOf(player).kinds])
    sendMail(player, '军团红包', `你的${kinds[id]!.name}已发给军团，奖励请查收。`, send(player, guild, id));
}
// The game was closed before it could ask for that, or the player had no guild by then.
entering.push((player) => {
  const guild = guildOf(player.world, player.id);
  if (guild) sendAll(player, guild);
});
joining.push(sendAll);

// One that was sent while the player was away brings nothing again.
handle(unionJoin.familyRedGiftReq, ({ redType }, player) => ({
  values: give(
    player,
    send(player, guildOf(player.world, player.id) ?? refuse('加入军团后，红包会自动发出'), redType),
  ),
}));

handle(unionJoin.unionRobRedGiftInfoReq, (_request, player) => {
  const { guild } = membership(player);
  // Each state is worked out once, so the order and the rows agree even if an envelope expires in
  // between. The sort is stable and keeps the newest first within a state.
  const rows = kept(guild).list.map((envelope) => ({ envelope, state: stateOf(envelope, player.id) }));
  return {
    values: rows
      .toSorted((one, other) => order.indexOf(one.state) - order.indexOf(other.state))
      .map(
        ({ envelope: { id, kind, giver }, state }) =>
          new FamilyRobRedGiftInfoValue({
            redPid: id,
            type: kind,
            state,
            place: memberOf(guild, giver)?.place ?? 0,
            nickname: roleOf(player.world, giver)?.nickname,
          }),
      ),
  };
});

/**
 * An envelope that has been dropped from the list is refused with the same message as an expired
 * one.
 */
const envelopeOf = (guild: Guild, id: number): Envelope =>
  kept(guild).list.find((envelope) => envelope.id === id) ?? refuse('union_scrygq');

/**
 * Open has no entry here, so a missing reason means that a share can be drawn.
 */
const refusals = {
  [State.expired]: 'union_scrygq',
  [State.taken]: 'union_scrylq',
  [State.empty]: 'union_scryqw',
} as const;

handle(unionJoin.unionRobRedGiftReq, ({ redPid }, player) => {
  const { guild } = membership(player);
  const envelope = envelopeOf(guild, redPid);
  const reason = refusals[stateOf(envelope, player.id)];
  if (reason) refuse(reason);
  // Follows the check without any waiting in between; otherwise two members could both go for the
  // last share.
  const share = draw(envelope, player.id);
  showOthers(player);
  return { values: give(player, kinds[envelope.kind]!.type === SILVER ? inSilver(share) : inGold(share)) };
});

handle(unionJoin.unionRobRedContentReq, ({ redPid }, player) => {
  const { guild } = membership(player);
  // Can be read in every state, also by members who took nothing.
  const { kind, sentAt, shares, takers } = envelopeOf(guild, redPid);
  return {
    type: kind,
    cnum: shares.length,
    redNum: shares.length + takers.length,
    redContent: kinds[kind]!.red_message,
    ctime: Math.max(0, sentAt + OPEN_TIME - now()),
    values: takers.map(
      ({ id, share, time }) =>
        new FamilyRobRedGiftContentValue({
          gold: share,
          getTime: onClocks(time),
          place: memberOf(guild, id)?.place ?? 0,
          nickname: roleOf(player.world, id)?.nickname,
        }),
    ),
  };
});

// Ranks givers by what their envelopes cost, not by how many they gave. The ids are keys of an
// object and therefore strings, so they are turned back into numbers to find the role.
handle(unionJoin.familyRedGiftRankInfo, (_request, player) => ({
  values: Object.entries(kept(membership(player).guild).given)
    .map(([id, given]) => ({ ...given, role: roleOf(player.world, Number(id)) }))
    .toSorted((one, other) => other.yuan - one.yuan)
    .map(
      ({ yuan, count, role }, index) =>
        new FamilyRedGiftRankValue({ rank: index + 1, redMoney: yuan, redNum: count, role }),
    ),
}));
