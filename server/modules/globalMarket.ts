import { amount, growthPill, inGold, inSilver } from '#content/items';
import prices from '#content/tables/JsonConsumeItem';
import equipment from '#content/tables/JsonItemArm';
import items from '#content/tables/JsonItemDirect';
import { global } from '#data/addresses/global';
import { type ActionResult, ResourceValue } from '#data/messages/common';
import type { EquipValue } from '#data/messages/equip';
import { BusinessFinanceValue, BusinessValue } from '#data/messages/transaction';
import { ResourceType as type } from '#data/ResourceType';
import { daily, now, today } from '../clock';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { paidOf } from '../purchases';
import { type Amount, give, take } from '../rewards';
import { type Player, record, type World } from '../state';
import { strangers } from '../strangers';
import { foundPiece, type Piece, piecesOf, pushThings, removePieces, stacksOf, valueOf } from '../things';

/** One lot of goods on sale. */
interface Listing extends Amount {
  upPid: number;
  /** 0 for the merchants of the system. */
  seller: number;
  price: number;
  inTime: number;
  /** The number that the goods had in the seller's bag. */
  tid: number;
  /** Equipment is sold as it was trained. */
  piece?: Piece;
}

const marketOf = record('market', (_world: World) => ({ nextPid: 1, day: '', listings: [] as Listing[] }));
const stallOf = record('stall', () => ({
  isOpen: 0,
  slots: 4,
  /** Silver owed. */
  arrears: 0,
  bills: [] as { day: string; bid: number; id: number; num: number; gold: number }[],
}));
const purchasesOf = daily('marketPurchases', () => ({ left: 10 }));

const STALL_FEE = 3_000_000;
const MOST_SLOTS = 10;
/** Players trade with each other once they have paid so much, in yuan. */
const TRADERS_PAID = 6;
/** So long after they were put up, fairly priced goods find a buyer. */
const SOLD_AFTER = 600;
/** What the tutorial buys, for nothing. */
const TUTORIAL_GOODS = growthPill;

const tradable = (table: Readonly<Record<string, { id: number; isSubmit: number }>>): number[] =>
  Object.values(table)
    .filter((row) => row.isSubmit === 1)
    .map(({ id }) => id);

/** What a piece is worth, in gold. */
const worthOf = (bid: number, id: number): number =>
  bid === type.EquipBid ? 50 * 3 ** (equipment[id]!.quality - 4) : 5 * 2 ** items[id]!.quality;

/** Every day merchants and invented players put up new goods. */
function listingsOf(world: World): Listing[] {
  const market = marketOf(world);
  if (market.day !== today()) {
    market.day = today();
    market.listings = market.listings.filter(({ seller }) => world.players.has(seller));
    const offer = (seller: number, bid: number, id: number, num: number): unknown =>
      market.listings.push({
        ...{ upPid: market.nextPid++, seller, bid, id, num, tid: 0, inTime: now() },
        price: Math.ceil(worthOf(bid, id) * (seller ? 0.9 : 1.1)),
        ...(bid === type.EquipBid && { piece: foundPiece(bid, id) }),
      });
    for (const id of tradable(items)) offer(0, type.DirectBid, id, 20);
    for (const [index, id] of tradable(equipment).entries()) {
      offer(0, type.EquipBid, id, 1);
      offer(strangers[index]!.id, type.EquipBid, id, 1);
    }
    for (const [index, id] of tradable(items).entries()) offer(strangers[index]!.id, type.DirectBid, id, 5);
  }
  return market.listings;
}

const shown = ({ upPid, seller, bid, id, num, tid, price, inTime, piece }: Listing): BusinessValue =>
  new BusinessValue({
    ...{ upPid, buyGold: price, inTime, isSys: Number(seller === 0) },
    ...gradeOf(bid, piece),
    res: new ResourceValue({ bid, id, num, tid }),
  });

function gradeOf(bid: number, piece: Piece | undefined): { strength: number; params: string } {
  const { strength = 0, strengthAttr = '' } = piece ? (valueOf(bid, piece) as EquipValue) : {};
  return { strength, params: strengthAttr };
}

handle(global.businessInfo, (_request, player) => ({
  isOpen: stallOf(player).isOpen,
  passcheckDay: Math.ceil(profileOf(player).endu_left_time / (24 * 60 * 60)),
  arrearsNum: stallOf(player).arrears,
  cnum: purchasesOf(player).left,
  isGc: 0,
}));

handle(global.businessGoods, ({ isSys }, player) => ({
  values: listingsOf(player.world)
    .filter(({ seller }) => seller !== player.id && (seller === 0) === (isSys === 1))
    .map(shown),
}));

handle(global.businessBuy, ({ pid, num, buyGold }, player): Partial<ActionResult> | void => {
  const { ext_First: firsts } = profileOf(player);
  if (pid === TUTORIAL_GOODS && firsts[0] === 1) {
    firsts[0] = 0;
    give(player, amount('item', TUTORIAL_GOODS));
    return;
  }
  const listings = listingsOf(player.world);
  const listing = listings.find(({ upPid }) => upPid === pid) ?? refuse('28_2_6');
  if (listing.price !== buyGold) refuse('28_2_12');
  if (num < 1 || num > listing.num) refuse('28_2_8');
  if (purchasesOf(player).left < 1) refuse('shop_insufficientfrequency');
  if (listing.seller && paidOf(player).yuan < TRADERS_PAID)
    return { result: false, msg: '28_2_14', gold: TRADERS_PAID };
  take(player, inGold(listing.price), num);
  purchasesOf(player).left -= 1;
  listing.num -= num;
  if (listing.num === 0) listings.splice(listings.indexOf(listing), 1);
  hand(player, listing, num);
  paySeller(player.world, listing, num);
});

/** Gives goods to whoever has bought them, or taken them back. */
function hand(player: Player, { bid, id, piece }: Listing, num: number): number {
  if (!piece) {
    give(player, [{ bid, id, num }]);
    return stacksOf(player, bid).find((stack) => stack.id === id)?.pid ?? 0;
  }
  give(player, [{ bid, id, num: 1 }]);
  const owned = piecesOf(player, bid).at(-1)!;
  Object.assign(owned, piece, { pid: owned.pid, heroPid: 0 });
  pushThings(player, bid, [owned]);
  return owned.pid;
}

function paySeller(world: World, { seller, bid, id, price }: Listing, num: number): void {
  const owner = world.players.get(seller);
  if (!owner) return;
  const gold = price * num;
  give(owner, inGold(gold));
  stallOf(owner).bills.push({ day: today(), bid, id, num, gold });
}

// The player's own stall

handle(global.businessSellInfo, (_request, player) => {
  const listings = listingsOf(player.world);
  const own = listings.filter(({ seller }) => seller === player.id);
  for (const listing of own) {
    if (now() - listing.inTime < SOLD_AFTER || listing.price > worthOf(listing.bid, listing.id)) continue;
    listings.splice(listings.indexOf(listing), 1);
    paySeller(player.world, listing, listing.num);
  }
  return {
    openTime: now(),
    fee: 0,
    upNum: stallOf(player).slots,
    upValues: sellable(player),
    sellValues: own.filter((listing) => listings.includes(listing)).map(shown),
  };
});

function sellable(player: Player): BusinessValue[] {
  const pieces = piecesOf(player, type.EquipBid).filter(
    ({ id, heroPid, isBind }) => equipment[id]!.isSubmit && !heroPid && !isBind,
  );
  const stacks = stacksOf(player, type.DirectBid).filter(({ id }) => items[id]!.isSubmit);
  return [
    ...pieces.map(
      (piece) =>
        new BusinessValue({
          ...gradeOf(type.EquipBid, piece),
          res: new ResourceValue({ bid: type.EquipBid, id: piece.id, num: 1, tid: piece.pid }),
        }),
    ),
    ...stacks.map(
      ({ pid, id, num }) =>
        new BusinessValue({ res: new ResourceValue({ bid: type.DirectBid, id, num, tid: pid }) }),
    ),
  ];
}

handle(global.businessPrice, ({ id }) => {
  if (!(id in equipment || id in items)) refuse('商品已下架');
  const price = Math.ceil(worthOf(id in equipment ? type.EquipBid : type.DirectBid, id));
  return { price, highestPrice: price * 2, lowestPrice: Math.ceil(price / 2), buyBackPrice: 0 };
});

handle(global.GtransactionSellUpReq, ({ bid, id, tid, num, buyGold }, player) => {
  const stall = stallOf(player);
  const listings = listingsOf(player.world);
  const goods = sellable(player).find(({ res }) => res?.bid === bid && res.tid === tid && res.id === id);
  if (!stall.isOpen || stall.arrears) refuse('摊位尚未开启');
  if (listings.filter(({ seller }) => seller === player.id).length >= stall.slots) refuse('货架已满');
  if (!goods || num < 1 || num > goods.res!.num) refuse('商品数量不足');
  const worth = worthOf(bid, id);
  if (buyGold < Math.ceil(worth / 2) || buyGold > Math.ceil(worth) * 2) refuse('价格超出范围');
  take(player, inGold(feeOf(player, num * buyGold)));
  const piece = bid === type.EquipBid ? piecesOf(player, bid).find(({ pid }) => pid === tid) : undefined;
  if (piece) removePieces(player, bid, [tid]);
  else take(player, [{ bid, id, num }]);
  const upPid = marketOf(player.world).nextPid++;
  const inTime = now();
  listings.push({
    upPid,
    seller: player.id,
    bid,
    id,
    num,
    tid,
    price: buyGold,
    inTime,
    ...(piece && { piece }),
  });
  return { orders: upPid, coldTime: inTime };
});

/** The market keeps a part of what the goods shall bring; with the pass it is less. */
const feeOf = (player: Player, total: number): number =>
  profileOf(player).endurace ? Math.max(Math.floor(total * 0.04), 1) : Math.ceil(total * 0.08);

handle(global.businessSellDown, ({ pid }, player) => {
  const listings = listingsOf(player.world);
  const listing =
    listings.find(({ upPid, seller }) => upPid === pid && seller === player.id) ?? refuse('28_2_6');
  listings.splice(listings.indexOf(listing), 1);
  return { orders: hand(player, listing, listing.num) };
});

handle(global.businessStall, (_request, player) => {
  if (stallOf(player).isOpen) refuse('摊位已开启');
  take(player, inSilver(STALL_FEE));
  stallOf(player).isOpen = 1;
});
handle(global.businessSlot, (_request, player) => {
  const stall = stallOf(player);
  if (stall.slots >= MOST_SLOTS) refuse('已达到上限');
  take(player, prices[7014]!.info, stall.slots - 3);
  stall.slots += 1;
});
handle(global.businessArrears, (_request, player) => {
  const stall = stallOf(player);
  take(player, inSilver(stall.arrears));
  stall.arrears = 0;
});
handle(global.businessBill, ({ timeStr }, player) => ({
  values: stallOf(player)
    .bills.filter(({ day }) => day === timeStr)
    .map(
      ({ bid, id, num, gold }) =>
        new BusinessFinanceValue({ name: profileOf(player).nickname, num, gold, itemId: id, bid }),
    ),
}));
