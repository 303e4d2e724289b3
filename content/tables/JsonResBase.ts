/*
 * Describes the currencies and other counted resources, keyed by fixed ids that have gaps. Look
 * them up by id and not by name: 99904 and 99935 are both called 粮草 and share an icon, but differ
 * in quality and text.
 */
import { table } from '../table';

interface Resource {
  name: string;
  info: string;
  desc: string;
  quality: number;
  head_icon: string;
}

/**
 * Writes one text into both info and desc, so the two cannot drift apart; a resource that needs
 * different texts has to override one of them.
 */
const resource = (name: string, quality: number, head_icon: string, info: string): Resource => ({
  name,
  quality,
  head_icon,
  info,
  desc: info,
});

/** What a player holds as a number and not as things in the bag. */
export default table<Resource>({
  99901: resource('银币', 3, 'two-coins', '最常用的货币，强化装备、招募兵马都离不开它。'),
  99902: resource('元宝', 6, 'ingot', '珍贵的货币，可购买各类稀有物品。'),
  99903: resource('将魂', 4, 'soul', '蕴含名将之力的精魄，用于提升武将等级。'),
  99904: resource('粮草', 2, 'wheat', '兵马未动，粮草先行。'),
  99906: resource('擒魂', 4, 'soul-vessel', '擒获名将时凝聚的魂力。'),
  99907: resource('声望', 4, 'laurels', '竞技场与官印坊带来的名声，可在声望商铺兑换物品。'),
  99908: resource('军团贡献', 4, 'tower-flag', '为军团出力所得，可在军团商店兑换物品。'),
  99911: resource('经验', 3, 'upgrade', '积累阅历，提升角色等级。'),
  99921: resource('勋章', 5, 'medal', '战功的证明。'),
  99925: resource('决斗之魂', 5, 'crossed-swords', '强者对决后留下的战意。'),
  99928: resource('商票', 4, 'ticket', '集市中通行的票据。'),
  99930: resource('战功', 5, 'star-medal', '奋勇杀敌的功绩。'),
  99935: resource('粮草', 3, 'wheat', '兵马未动，粮草先行。由主城的民居产出，用于营建与研习。'),
  99937: resource('兵力', 3, 'spears', '攻城略地的根本。'),
  99940: resource('友情点', 3, 'hearts', '好友互赠所得，可在银币商铺兑换物品。'),
});
