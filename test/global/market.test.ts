/*
 * Trades at the shop and at the player's own stall on a local server, and checks that the client's
 * lists follow each trade. Requests go through the shared game model and are awaited by their
 * events, one event for success and another for refusal. The stall test then asks for the lists
 * anew and compares them with what the client had worked out by itself.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { BusinessValue } from '#data/messages/transaction';
import { speakThrough } from '#framework/speaker';
import { DataManager as data } from '#managers/DataManager';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadContent } from '../content';
import { type GameServer, startGameServer } from '../gameServer';
import { after, enterGame, game, stopClock } from './player';

let server: GameServer;
const said: string[] = [];

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  stopClock();
  await loadContent();
  speakThrough({ toast: (text) => void said.push(text) });
  server = await startGameServer();
  await server.connect();
  await enterGame(startGrownPlayer);
});
afterAll(() => server.close());

const visitShop = () => after('GtransactionInfoSu', () => game.doTransaction(0, 1, ''));
const visitStall = () => after('GtransactionInfoSu', () => game.doBusinessSellInfo());
/**
 * Sorted text makes two lists equal when they hold the same goods, in whatever order they come.
 */
const amounts = (list: BusinessValue[]): string[] =>
  list.map(({ res }) => [res!.bid, res!.id, res!.tid, res!.num].join()).sort();

test('goods leave the shop as they are bought', async () => {
  game.doBusinessInfo();
  await visitShop();
  // More than two, so that something is left after the first purchase. With 5 on sale, 2 are
  // bought, 5 are refused, the remaining 3 are bought, and then even 1 is too many.
  const goods = data.transaction!.values.find(({ res }) => res!.num > 2)!;
  const { upPid, buyGold } = goods;
  // Copied now, because goods.res.num goes down with each purchase.
  const { id, num } = goods.res!;
  const owned = data.getDirectByIdNum(id);

  await after('GtransactionBuySi', () => game.doBusinessBuy(upPid, 2, buyGold));
  expect([goods.res!.num, data.getDirectByIdNum(id), data.businessInfo!.cnum]).toEqual([
    num - 2,
    owned + 2,
    9,
  ]);
  await after('GtransactionBuyNo', () => game.doBusinessBuy(upPid, num, buyGold));
  expect(said).toEqual([`商品数量不足${num}个`]);
  await after('GtransactionBuySi', () => game.doBusinessBuy(upPid, num - 2, buyGold));
  // Goods that have run out leave the list instead of staying with an amount of 0.
  expect(data.transaction!.values).not.toContain(goods);
  await after('GtransactionBuyNo', () => game.doBusinessBuy(upPid, 1, buyGold));
  expect(said.at(-1)).toBe('商品已售空');
});

test('the own stall shows what the server would tell anew', async () => {
  game.doSellOpen();
  await visitStall();
  const { length: onSale } = data.businessSell!.sellValues;
  const sell = async (wanted: number, num: number): Promise<void> => {
    const { res } = data.businessSell!.upValues.find((goods) => goods.res!.bid === wanted)!;
    const { bid, id, tid } = res!;
    const [price] = await after('TransferData', () => game.doBusGlod(id));
    // A num of 0 stands for the whole amount that is left.
    await after('GtransactionSellUpSu', () => game.doBusSellUp(bid, id, tid, num || res!.num, price, 0));
  };
  const check = async (): Promise<void> => {
    const shown = data.businessSell!;
    // Turned into text before the visit, whose answer renews the lists.
    const [goods, listings] = [amounts(shown.upValues), amounts(shown.sellValues)];
    await visitStall();
    expect([goods, listings]).toEqual([
      amounts(data.businessSell!.upValues),
      amounts(data.businessSell!.sellValues),
    ]);
  };

  await sell(6, 3);
  await sell(6, 0);
  const pieces = data.Equips.length;
  await sell(1, 1);
  expect(data.Equips).toHaveLength(pieces - 1);
  await check();
  // Listings made by this test follow the onSale ones that were there before. The slice is a copy,
  // so taking goods down cannot upset the loop.
  for (const { upPid } of data.businessSell!.sellValues.slice(onSale))
    await after('GtransactionSellDOWNSu', () => game.doBusSellDown(upPid));
  expect(data.Equips).toHaveLength(pieces);
  await check();
});
