/*
 * Lets players seize mines, hold them against others and carry home what they gain. The holdings
 * belong to the world and name a holder by id; this code reads them for the map, and attacks
 * change them through settle, decide and vacate. An attack names the holder that the player saw,
 * which catches a map that has gone stale. Cards bought for praise, gain and protection change the
 * player's own record or the holding directly.
 */
import { inSilver } from '#content/items';
import vipRights from '#content/tables/JsonVip';
import { mine } from '#data/addresses/mine';
import { BattleType } from '#data/battles';
import { attackForSale } from '#data/mines';
import {
  MailValue,
  OreHolePageInfoValue,
  OreHoleRankValue,
  OreHoleUserInfoValue,
} from '#data/messages/modules/mine';
import { amountsOf, priceAt } from '../amounts';
import { now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { updateRedDots } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { Feat, rankingOf } from '../mines/feats';
import {
  decide,
  defendersOf,
  gainsOf,
  holdingsOf,
  type Mine,
  mineAt,
  minesOn,
  ownMine,
  pagesOf,
  settle,
  vacate,
} from '../mines/mines';
import { storiesOf, tell, wordsOf } from '../mines/stories';
import { roleOf } from '../players/strangers';
import { give, take } from '../rewards';
import { dailyTries } from '../tries';

const GATE = 52;
const FREE_ATTACKS = 5;
const RANKED = 50;

/** The cards, as rows of JsonConsumeItem. */
const PRAISE = 7008;
const GAIN = 7009;
const PROTECTION = 7010;

const HOUR = 3600;
const PROTECTED = 8 * HOUR;
const BOOSTED = 24 * HOUR;
const BOOST = 10;
const BEST_PRAISE = 100;

/**
 * The tries are offered up to the highest limit of any vip row; the player's own limit is checked
 * when buying.
 */
const most = Math.max(...Object.values(vipRights).map((rights) => rights.factory_fighttime));
const attacks = dailyTries('mine', { free: FREE_ATTACKS, forSale: most, ...attackForSale });
/**
 * purchases counts those still for sale. If most were 20 and 17 were left, the player would have
 * bought 3.
 */
const boughtBy = (player: Player): number => most - attacks.of(player).purchases;
const praiseOf = record('minePraise', () => ({ value: 0 }));

const addressOf = ({ r_id, page, pos }: Mine) => ({ regionId: r_id, pageId: page, pagePos: pos });
/** Nobody is seen to hold a mine for no time at all: that means something else. */
const heldFor = (since: number): number => Math.max(1, now() - since);

function placeOf(world: World, one: Mine): OreHolePageInfoValue {
  const place = { ...addressOf(one), type: one.r_id };
  const holding = holdingsOf(world)[one.id];
  // A free mine shows just its address and type.
  if (!holding) return new OreHolePageInfoValue(place);
  const [gold, silver] = gainsOf(one, holding);
  return new OreHolePageInfoValue({
    ...place,
    hasTime: heldFor(holding.since),
    roleValue: roleOf(world, holding.by),
    itemNum: gold!.num,
    silverNum: silver!.num,
    addNum: boostNow(holding).percent,
    pretactNum: Math.max(0, holding.protectedUntil - now()),
  });
}

/**
 * Boosts that have ended stay in the list and are passed over. With none running, until is the
 * present, so the time left comes out as 0.
 */
const boostNow = ({ boosts }: { boosts: readonly { percent: number; until: number }[] }) =>
  boosts.find(({ until }) => until > now()) ?? { percent: 0, until: now() };

handle(mine.getMine, ({ regionId, pageId }, player) => {
  const { world } = player;
  const own = ownMine(player);
  // A player without a mine is treated as a holder without boosts.
  const boost = boostNow(own?.holding ?? { boosts: [] });
  return {
    totalPage: pagesOf(regionId),
    pageInfo: minesOn(regionId, pageId).map((one) => placeOf(world, one)),
    fightNum: attacks.of(player).left,
    buyNum: boughtBy(player),
    focuNum: praiseOf(player).value,
    addNum: boost.percent,
    addNumTime: boost.until - now(),
    ownInfo: new OreHoleUserInfoValue(
      own ? { ...addressOf(own.mine), hasTime: heldFor(own.holding.since) } : { regionId: 0 },
    ),
  };
});

handle(mine.getSeeMine, (spot, { world }) => ({
  pageValue: placeOf(world, mineAt(spot) ?? refuse('请求无法读取')),
}));

handle(mine.getOccupyMine, ({ pid, cpid, ...spot }, player) => {
  requireOpen(player, GATE);
  const { world, id } = player;
  const wanted = mineAt(spot) ?? refuse('请求无法读取');
  const holding = holdingsOf(world)[wanted.id];
  // A pid of 0 stands for a free mine. If somebody took or left the mine since the player looked,
  // the ids differ and the attack is refused; so is one on the player's own mine.
  if ((holding?.by ?? 0) !== pid || pid === id) refuse('mine_changed');
  // A free mine needs no fight and costs no attack.
  if (!holding) return settle(world, wanted, id);
  // Checked before spendOn, so a protected mine costs no attack either.
  if (holding.protectedUntil > now()) refuse('mine_protected');
  const { won, key } = attacks.spendOn(player, () =>
    fights.decide(player, {
      battleType: BattleType.mine,
      chosen: cpid,
      enemy: defendersOf(world, holding),
      decided: (isWon) => (isWon ? inSilver(profileOf(player).level * 200) : ''),
    }),
  );
  // The fight alone changes no holding; its result is handed on here, with the key under which it
  // can be found.
  decide(world, wanted, { attacker: id, won, key });
  // A holder who is not among the world's players has no red dots to update.
  const holder = world.players.get(pid);
  if (holder) updateRedDots(holder);
});

handle(mine.getRetreatMine, (spot, player) => {
  const own = ownMine(player);
  // Compares the objects themselves, so mineAt and ownMine must hand out the same one for a mine.
  // A copy would make each retreat fail.
  if (!own || own.mine !== mineAt(spot)) return refuse('mine_changed');
  // The gains come from giving up the holding, so this precedes both the story and the payment.
  const gains = vacate(player.world, own.mine);
  tell(player, ['收矿而归', true], `你离开${own.mine.name}，带走${wordsOf(gains)}。`);
  return { values: give(player, gains) };
});

handle(mine.getBuyMineOccupyTimes, (_request, player) => {
  // The limit is that of the player's vip row, which may be lower than the number on offer.
  if (boughtBy(player) >= vipRights[profileOf(player).vip]!.factory_fighttime) refuse('mine_runout');
  attacks.buy(player);
  return { fightNum: attacks.of(player).left, buyNum: boughtBy(player) };
});

handle(mine.getSeeMineMail, (_request, player) => ({
  mails: storiesOf(player).map(
    ({ title, text, isGood, key, at }) =>
      new MailValue({ ctitle: title, text, state: Number(isGood), info: key, time: onClocks(at) }),
  ),
}));

handle(mine.getMinePromotePublicPraise, (_request, player) => {
  const praise = praiseOf(player);
  // Checked before the card is taken. From 0 it takes ten cards of 10 each to reach 100.
  if (praise.value >= BEST_PRAISE) refuse('mine_publicpraiseoverflow');
  take(player, priceAt(PRAISE));
  praise.value += 10;
  return { focuNum: praise.value };
});

handle(mine.getMineGainOrProtect, ({ type, itemId }, player) => {
  const { holding } = ownMine(player) ?? refuse('mine_notoccupy');
  if (type === 2) {
    take(player, priceAt(PROTECTION));
    // Protection adds up: with 1 hour left a card makes it 9 hours. If it has run out, the 8 hours
    // count from now.
    holding.protectedUntil = Math.max(now(), holding.protectedUntil) + PROTECTED;
    return { protectTime: holding.protectedUntil - now() };
  }
  const grade = itemId || 1;
  // The grade picks one card from the row, counted from 1, and 0 means the first. Grade 2 takes
  // the second card and gives 20 percent.
  const card = amountsOf(priceAt(GAIN))[grade - 1] ?? refuse('请求无法读取');
  // Unlike protection, boosts do not add up: a new one has to wait until the last has ended.
  if (boostNow(holding).percent) refuse('mine_boosted');
  take(player, [card]);
  holding.boosts.push({ percent: grade * BOOST, from: now(), until: now() + BOOSTED });
  return { addNum: grade * BOOST, addNumTime: BOOSTED };
});

handle(mine.getMineRank, ({ type, regionId }, { world }) => {
  const isKnown = Object.values(Feat).includes(type) && pagesOf(regionId) > 0;
  // An unknown feat or region is refused without asking for a ranking.
  const ranking = isKnown ? rankingOf(world, type, regionId) : refuse('请求无法读取');
  return {
    ranks: ranking
      .slice(0, RANKED)
      .map(
        ({ rank, role, damage }) =>
          new OreHoleRankValue({ rank, role, battleNum: role.battleNum, value: damage }),
      ),
  };
});
