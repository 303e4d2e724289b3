/*
 * Runs a market shared by all players of a world, and each player's own stall. Lots sit in one
 * array per world, which is restocked when it is first asked for on a new day. Goods put up leave
 * the seller's bag and exist only as a lot until they are bought, settled or taken down. A
 * purchase takes the gold, shrinks the lot, hands over the goods and pays the seller. Demand from
 * strangers is worked out only when sellers look at their own stall, and daily upkeep is charged
 * at the same moment.
 */
import { amount, growthPill, inGold, inSilver } from '#content/items';
import { worthOfEquipment, worthOfItems } from '#content/market';
import equipment from '#content/tables/JsonItemArm';
import items from '#content/tables/JsonItemDirect';
import { global } from '#data/addresses/global';
import { listingFee, OPENING_FEE, returnFee, SALE_TIME, shelf } from '#data/marketFees';
import { ActionResult, ResourceValue } from '#data/messages/common';
import type { EquipValue } from '#data/messages/equip';
import { BusinessFinanceValue, BusinessValue } from '#data/messages/transaction';
import { ResourceType as type } from '#data/ResourceType';
import { type Amount, priceAt } from '../amounts';
import type { Piece } from '../belongings/pieceStats';
import {
  foundPiece,
  newPid,
  piecesOf,
  pushThings,
  removePieces,
  stacksOf,
  valueOf,
} from '../belongings/things';
import { daily, dateOf, now, onClocks, today } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record, type World } from '../core/state';
import { sendMail } from '../mail';
import { strangers } from '../players/strangers';
import { paidOf, passLeft } from '../purchases';
import { canPay, give, needRoom, take } from '../rewards';

/** One lot of goods on sale. */
interface Listing extends Amount {
  /**
   * The lot's own number; buyers and sellers name it as `pid` in their requests.
   */
  upPid: number;
  /** 0 for the merchants of the system. */
  seller: number;
  /**
   * In gold, for one.
   */
  price: number;
  /** What merchants ask at other times. */
  usualPrice?: number;
  /**
   * When it was put up; the time on sale and the wait for a buyer both count from here.
   */
  inTime: number;
  /** The number that the goods had in the seller's bag. */
  tid: number;
  /** Equipment is sold as it was trained. */
  piece?: Piece;
  /** The part of the map in which invented sellers offer it; players' goods are offered everywhere. */
  area?: number;
  /** Whether the market takes what nobody has bought in time. */
  isBoughtBack?: boolean;
}

/** A trade, and the gold that it brought; below 0 for what was bought. */
interface Bill extends Amount {
  time: number;
  gold: number;
}

/**
 * Kept with the world, so all its players share the lots and the counter; the stall below is kept
 * with the player.
 */
const marketOf = record('market', (_world: World) => ({ nextPid: 1, day: '', listings: [] as Listing[] }));
const stallOf = record('stall', () => ({
  isOpen: 0,
  openTime: 0,
  slots: shelf.free,
  /** Silver owed. */
  arrears: 0,
  bills: [] as Bill[],
}));
/**
 * Counts trades, not goods: 20 of something bought at once are one purchase.
 */
const purchasesOf = daily('marketPurchases', () => ({ made: 0 }));
/**
 * Also set when the upkeep was spared or became a debt; it means that today is dealt with.
 */
const upkeepOf = daily('marketUpkeep', () => ({ isPaid: false }));

/** Silver for every day on which the stall is visited. */
const UPKEEP = 30_000;
const PURCHASES = 10;
/**
 * The oldest bills drop out beyond this.
 */
const MOST_BILLS = 200;
/** Players trade with each other once they have paid so much, in yuan. */
const TRADERS_PAID = 6;
/** So long after they were put up, fairly priced goods find a buyer. */
const SOLD_AFTER = 600;
/** What the tutorial buys, for nothing. */
const TUTORIAL_GOODS = growthPill;

const hasPass = (player: Player): boolean => passLeft(player) > 0;

/**
 * After 3 purchases 7 are left, or 17 with the pass. It can fall below 0 when the pass ends after
 * more than 10, so callers must test for less than 1.
 */
const purchasesLeft = (player: Player): number =>
  PURCHASES * (hasPass(player) ? 2 : 1) - purchasesOf(player).made;

const tradable = (table: Readonly<Record<string, { id: number; isSubmit: number }>>): number[] =>
  Object.values(table)
    .filter((row) => row.isSubmit === 1)
    .map(({ id }) => id);

/** What strangers pay for one, in gold. */
const worthOf = (bid: number, id: number): number =>
  (bid === type.EquipBid ? worthOfEquipment[equipment[id]?.quality ?? 0] : worthOfItems[id]) ?? 0;

/** What the market gives for goods that found no buyer. */
const buyBackOf = (bid: number, id: number): number => Math.floor(worthOf(bid, id) * 0.3);

const AREAS = 5;
/**
 * Town 302 lies in area 3, and 507 in area 0.
 */
const areaOf = (town: number): number => Math.floor(town / 100) % AREAS;

/** Every day merchants and invented players put up new goods, in each part of the map others. */
function listingsOf(world: World): Listing[] {
  const market = marketOf(world);
  if (market.day !== today()) {
    // Lots of merchants and invented sellers go, as neither are among the world's players;
    // players' lots stay. The counter runs on, so a number seen yesterday cannot hit a different
    // lot today.
    market.day = today();
    market.listings = market.listings.filter(({ seller }) => world.players.has(seller));
    for (let area = 0; area < AREAS; area += 1) stock(market, area);
  }
  return market.listings;
}

function stock(market: { nextPid: number; listings: Listing[] }, area: number): void {
  const goods = [
    ...tradable(equipment).map((id) => ({ bid: type.EquipBid, id, num: 1 })),
    ...tradable(items).map((id) => ({ bid: type.DirectBid, id, num: 20 })),
  ];
  // The index runs on from equipment to items. Together with the area it decides who offers what
  // at which price, so the pattern is the same every day.
  for (const [index, { bid, id, num }] of goods.entries()) {
    // Each call takes a new number and makes a piece of its own, so two lots of the same goods
    // share nothing.
    const offer = (listing: Pick<Listing, 'seller' | 'num' | 'price' | 'usualPrice'>): unknown =>
      market.listings.push({
        upPid: market.nextPid++,
        bid,
        id,
        tid: 0,
        inTime: now(),
        area,
        ...(bid === type.EquipBid && { piece: foundPiece(bid, id) }),
        ...listing,
      });
    const worth = worthOf(bid, id);
    // Nobody sells for less than others pay.
    const usualPrice = Math.ceil(worth * 1.3);
    const isCheap = (index + area) % 4 === 0;
    // A remainder of 0 leaves the goods to an invented seller, 1 to the merchant, and 2 to both.
    // For a worth of 10 the merchant asks 13, or 11 when cheap.
    if ((index + area) % 3 > 0)
      offer({ seller: 0, num, price: isCheap ? Math.ceil(worth * 1.1) : usualPrice, usualPrice });
    // The area shifts the choice, so the same goods have other sellers elsewhere; the remainder
    // wraps round the list.
    const seller = strangers[(index + area * 9) % strangers.length]!.id;
    // A quarter of the merchant's number, rounded up: 5 of 20, or 1 of 1. The price is 1 to 1.3
    // times the worth; for a worth of 10 and a remainder of 2 it is 12.
    if ((index + area) % 3 !== 1)
      offer({ seller, num: Math.ceil(num / 4), price: Math.ceil(worth * (1 + ((index + area) % 4) / 10)) });
  }
}

/**
 * Being past its time only hides a lot from buyers. A player's lot stays in the array until it is
 * settled or taken down.
 */
const isOnSale = ({ inTime }: Listing): boolean => now() - inTime < SALE_TIME;

/**
 * The price goes out as buyGold, and the buyer has to send the same number back.
 */
const shown = ({ upPid, seller, bid, id, num, tid, price, usualPrice, inTime, piece }: Listing) =>
  new BusinessValue({
    upPid,
    buyGold: price,
    originalPrice: usualPrice ?? 0,
    inTime: onClocks(inTime),
    isSys: Number(seller === 0),
    ...gradeOf(bid, piece),
    res: new ResourceValue({ bid, id, num, tid }),
  });

/**
 * Stacks have no piece and get empty values. The cast holds because the pieces traded here are
 * equipment.
 */
function gradeOf(bid: number, piece: Piece | undefined): { strength: number; params: string } {
  const { strength = 0, strengthAttr = '' } = piece ? (valueOf(bid, piece) as EquipValue) : {};
  return { strength, params: strengthAttr };
}

/** An open stall costs something on every day on which it is visited; holders of the pass are spared. Gives what to say of it. */
function payUpkeep(player: Player): string {
  const stall = stallOf(player);
  const upkeep = upkeepOf(player);
  if (!stall.isOpen || upkeep.isPaid) return '';
  // Set before the pass and the silver are looked at, so whatever follows happens once a day.
  upkeep.isPaid = true;
  if (hasPass(player)) return '';
  if (canPay(player, inSilver(UPKEEP))) {
    take(player, inSilver(UPKEEP));
    // The text spells out the sum, so it must change together with UPKEEP.
    return '已支付今日店铺维护资金3万银币';
  }
  // Debts add up, 60,000 after two such days, and no goods can be put up until they are paid.
  stall.arrears += UPKEEP;
  return '银币不足，今日店铺维护资金已记为欠款';
}

// A day of the pass that has begun counts in full: 90,000 seconds are shown as 2 days.
handle(global.businessInfo, (_request, player) => ({
  isOpen: stallOf(player).isOpen,
  passcheckDay: Math.ceil(passLeft(player) / (24 * 60 * 60)),
  arrearsNum: stallOf(player).arrears,
  cnum: purchasesLeft(player),
  isGc: 1,
}));

// Players' lots have no area, so the fallback makes them match whichever town was asked for. The
// player's own lots are left out.
handle(global.businessGoods, ({ pid, isSys }, player) => ({
  values: listingsOf(player.world)
    .filter(({ seller }) => seller !== player.id && (seller === 0) === (isSys === 1))
    .filter((listing) => (listing.area ?? areaOf(pid)) === areaOf(pid) && isOnSale(listing))
    .map(shown),
}));

handle(global.businessBuy, ({ pid, num, buyGold }, player): Partial<ActionResult> | void => {
  const { ext_First: firsts } = profileOf(player);
  // Here `pid` is the id of an item and not of a lot. Clearing the flag first makes this a single
  // gift, and it does not count as a purchase.
  if (pid === TUTORIAL_GOODS && buyGold === 0 && firsts[0] === 1) {
    firsts[0] = 0;
    give(player, amount('item', TUTORIAL_GOODS));
    return;
  }
  const listings = listingsOf(player.world);
  const listing = listings.find(({ upPid }) => upPid === pid) ?? refuse('28_2_6');
  if (!isOnSale(listing) || listing.seller === player.id) refuse('28_2_6');
  // The buyer pays only the price that they were shown.
  if (listing.price !== buyGold) refuse('28_2_12');
  if (num < 1 || num > listing.num) refuse('28_2_8');
  if (purchasesLeft(player) < 1) refuse('transaction_gmcsyw');
  needRoom(player, [{ ...listing, num }]);
  // Applies to lots of invented sellers too, as only merchants have seller 0. The answer carries
  // the sum needed, which a plain refusal would not.
  if (listing.seller && paidOf(player).yuan < TRADERS_PAID)
    return { result: false, msg: '28_2_14', gold: TRADERS_PAID };
  take(player, inGold(listing.price), num);
  purchasesOf(player).made += 1;
  listing.num -= num;
  // Only the array loses the lot; the object is still needed by the calls below.
  if (listing.num === 0) listings.splice(listings.indexOf(listing), 1);
  hand(player, listing, num);
  noteTrade(player, listing, num, -listing.price * num);
  // Does nothing for merchants and invented sellers, who have no account in the world.
  paySeller(player.world, listing, num);
});

/** Gives goods to whoever has bought them, or taken them back. */
function hand(player: Player, { bid, id, piece }: Listing, num: number): number {
  // Stacks merge into what the player owns, so the pid returned is that of the whole stack.
  if (!piece) {
    give(player, [{ bid, id, num }]);
    return stacksOf(player, bid).find((stack) => stack.id === id)?.pid ?? 0;
  }
  give(player, [{ bid, id, num: 1 }]);
  // Relies on give adding the new piece at the end of the list.
  const owned = piecesOf(player, bid).at(-1)!;
  // The training of the sold piece is laid over the new one. The last object wins, so the piece
  // keeps the pid it has in its new bag and is worn by nobody.
  Object.assign(owned, piece, { pid: owned.pid, heroPid: 0 });
  // Sent again, because the piece was changed after give had added it.
  pushThings(player, bid, [owned]);
  return owned.pid;
}

/**
 * `paid` is for one, and differs from the asking price only when the market buys back.
 */
function paySeller(world: World, listing: Listing, num: number, paid = listing.price): void {
  const { seller, bid, id } = listing;
  const owner = world.players.get(seller);
  if (!owner) return;
  const gold = paid * num;
  give(owner, inGold(gold));
  noteTrade(owner, listing, num, gold);
  const { name } = bid === type.EquipBid ? equipment[id]! : items[id]!;
  // The prices tell both cases apart: asking starts at half the worth, while buying back gives
  // three tenths.
  const end = paid === listing.price ? '售出' : '由系统回收';
  sendMail(owner, '集市账单', `${name}×${num}已${end}，所得${gold}元宝已入账。`);
}

function noteTrade(player: Player, { bid, id }: Listing, num: number, gold: number): void {
  const stall = stallOf(player);
  stall.bills = [...stall.bills, { time: now(), bid, id, num, gold }].slice(-MOST_BILLS);
}

// The player's own stall

/** What was sold meanwhile, or is taken by the market. */
function settle(player: Player): void {
  const listings = listingsOf(player.world);
  // The filter makes a copy, so lots can be removed from the array during the loop.
  for (const listing of listings.filter(({ seller }) => seller === player.id)) {
    const { bid, id, num, price, inTime, isBoughtBack } = listing;
    // Tested before the time on sale, so a fairly priced lot brings its full price even if the
    // seller returns long after it ran out.
    const isWanted = now() - inTime >= SOLD_AFTER && price <= worthOf(bid, id);
    // An overpriced lot stays while it is on sale, and afterwards too unless the seller agreed to
    // buying back.
    if (!isWanted && (isOnSale(listing) || !isBoughtBack)) continue;
    listings.splice(listings.indexOf(listing), 1);
    // At a worth of 100, a lot priced at 100 brings 100 apiece; one priced at 150 ends up with the
    // market for 30 apiece.
    paySeller(player.world, listing, num, isWanted ? price : buyBackOf(bid, id));
  }
}

handle(global.businessSellInfo, (_request, player) => {
  // Must run first, so that lots just sold are missing from the answer.
  settle(player);
  const { openTime, slots } = stallOf(player);
  return {
    actionResult: new ActionResult({ result: true, msg: payUpkeep(player) }),
    openTime: onClocks(openTime),
    fee: hasPass(player) ? 0 : UPKEEP,
    upNum: slots,
    upValues: sellable(player),
    sellValues: listingsOf(player.world)
      .filter(({ seller }) => seller === player.id)
      .map(shown),
  };
});

/**
 * Worn or bound equipment is left out. Putting goods up checks against this same list, so nothing
 * can be offered that is not shown here.
 */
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
  const bid = id in equipment ? type.EquipBid : type.DirectBid;
  // A worth of 0 means that nobody trades in it, hence `||` and not `??`.
  const price = worthOf(bid, id) || refuse('商品已下架');
  // The same limits are checked again when goods are put up, so both places must change together.
  // A price of 25 allows 13 to 50.
  const [highestPrice, lowestPrice] = [price * 2, Math.ceil(price / 2)];
  return { price, highestPrice, lowestPrice, buyBackPrice: buyBackOf(bid, id) };
});

handle(global.GtransactionSellUpReq, ({ bid, id, tid, num, buyGold, isGc }, player) => {
  const stall = stallOf(player);
  const listings = listingsOf(player.world);
  const owned = sellable(player).find(({ res }) => res?.bid === bid && res.tid === tid && res.id === id);
  if (!stall.isOpen) refuse('店铺尚未开启');
  if (stall.arrears) refuse('请先缴清维护资金');
  // Counts lots, whatever their size, including those past their time that are not settled yet.
  if (listings.filter(({ seller }) => seller === player.id).length >= stall.slots) refuse('货架已满');
  if (!owned || num < 1 || num > owned.res!.num) refuse('商品数量不足');
  const worth = worthOf(bid, id);
  if (buyGold < Math.ceil(worth / 2) || buyGold > worth * 2) refuse('价格超出范围');
  // The fee depends on the whole lot's price and is paid before the goods leave the bag, so if it
  // cannot be paid they stay there.
  take(player, inGold(listingFee(num * buyGold, hasPass(player))));
  // Fetched before it is removed from the bag, since the lot has to carry its training along.
  const piece = bid === type.EquipBid ? piecesOf(player, bid).find(({ pid }) => pid === tid) : undefined;
  if (piece) removePieces(player, bid, [tid]);
  else take(player, [{ bid, id, num }]);
  // Stacks get no `piece` at all, which is how the handover later tells them from equipment.
  const goods = { bid, id, num, tid, price: buyGold, isBoughtBack: isGc === 1, ...(piece && { piece }) };
  const { upPid, inTime } = putUp(player, goods);
  return { orders: upPid, coldTime: onClocks(inTime) };
});

function putUp(player: Player, goods: Omit<Listing, 'upPid' | 'seller' | 'inTime'>): Listing {
  const listings = listingsOf(player.world);
  // No area is set, which is what offers the lot everywhere.
  const listing = { ...goods, upPid: marketOf(player.world).nextPid++, seller: player.id, inTime: now() };
  listings.push(listing);
  return listing;
}

handle(global.businessSellDown, ({ pid }, player) => {
  const listings = listingsOf(player.world);
  const listing =
    listings.find(({ upPid, seller }) => upPid === pid && seller === player.id) ?? refuse('商品已售出');
  // Only what is still unsold counts.
  const fee = inGold(returnFee(listing.num * listing.price));
  // Nobody loses their goods for want of the fee.
  if (canPay(player, fee)) take(player, fee);
  listings.splice(listings.indexOf(listing), 1);
  // The goods may come back under another pid, so the client is told the new one.
  return { orders: hand(player, listing, listing.num) };
});

/** The first day is paid with the opening. */
export function openStall(player: Player): void {
  // Slots, debts and bills are left as they are.
  Object.assign(stallOf(player), { isOpen: 1, openTime: now() });
  upkeepOf(player).isPaid = true;
}

/** For a player who has traded before: some bills, and a piece that asks for more than anybody pays. */
export function startTrading(player: Player): void {
  const [bid, id] = [type.EquipBid, 30107];
  openStall(player);
  const sold = { bid: type.DirectBid, id: 12186 };
  stallOf(player).bills = [
    { ...sold, time: now() - 24 * 60 * 60, num: 5, gold: 400 },
    { ...sold, time: now(), num: 3, gold: 240 },
    { time: now(), bid, id, num: 1, gold: worthOf(bid, id) },
  ];
  // Twice the worth is the highest price allowed. Being above the worth it is never sold to
  // strangers, and without isBoughtBack the market does not take it either.
  const price = worthOf(bid, id) * 2;
  // This piece was never in the bag, so it needs a number of its own for `tid`.
  putUp(player, { bid, id, num: 1, tid: newPid(player), price, piece: foundPiece(bid, id) });
}

handle(global.businessStall, (_request, player) => {
  if (stallOf(player).isOpen) refuse('店铺已开启');
  take(player, inSilver(OPENING_FEE));
  openStall(player);
});
handle(global.businessSlot, (_request, player) => {
  const stall = stallOf(player);
  if (stall.slots >= shelf.most) refuse('已达到上限');
  // The price rises with every slot: the first one beyond the free ones counts once, the second
  // twice.
  take(player, priceAt(7014), stall.slots + 1 - shelf.free);
  stall.slots += 1;
});
handle(global.businessArrears, (_request, player) => {
  const stall = stallOf(player);
  // The debt is cleared only after paying, so it remains if the silver is refused.
  take(player, inSilver(stall.arrears));
  stall.arrears = 0;
});
// Times are put on the clients' clocks before the dates are compared, so a bill falls on the day
// that the player saw. The name sent is the player's own, not that of the other side.
handle(global.businessBill, ({ timeStr }, player) => ({
  values: stallOf(player)
    .bills.filter(({ time }) => dateOf(onClocks(time)) === timeStr)
    .map(
      ({ bid, id, num, gold }) =>
        new BusinessFinanceValue({ name: profileOf(player).nickname, num, gold, itemId: id, bid }),
    ),
}));
