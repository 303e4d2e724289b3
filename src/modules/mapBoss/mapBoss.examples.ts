/*
 * Opens the boss window with made-up states in place of the server's. The model's doGetBossInfo is
 * replaced before the window opens, so whatever asks for the state gets the given values.
 */
import { BossDamageRankInfo, GetBossInfoResponse } from '#data/messages/modules/mapBoss';
import type { Values } from '#data/codec';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import MapBossModule from './MapBossModule';

async function open(values: Values<GetBossInfoResponse>): Promise<void> {
  const { model } = await loadModule(MapBossModule);
  // The server's boss comes and goes with its clock.
  model.doGetBossInfo = () => {
    // The defaults describe a boss that is here; values are spread last, so an example names only
    // what differs.
    model.bossInfo = new GetBossInfoResponse({
      bossId: 1,
      openState: 1,
      nextTime: 1234,
      hp: '12000000',
      remainHp: '7654321',
      remainFightNum: 10,
      remainBuyNum: 10,
      inspireNum: 2,
      ...values,
    });
    // Storing bossInfo draws nothing by itself; the view waits for this event, as after a real
    // reply.
    model.dispatchEvent('arrived');
  };
  ModuleManager.openByClass('MapBoss', undefined, false, false, false);
}

/**
 * Ten places with damage falling from 123.4 to 113.7 and on. The second entry has a characterId of
 * its own, and the fourth a long name that tests how the row fits.
 */
const rankInfo = Array.from(
  { length: 10 },
  (_, index) =>
    new BossDamageRankInfo({
      rank: index + 1,
      nickName: index === 3 ? '南宫无忌破虏侯' : '赵子龙',
      hurtNum: `${(1234 - index * 97) / 10}万`,
      characterId: index === 1 ? 1 : 0,
    }),
);

export default {
  MapBoss: () => open({ rankInfo }),
  'MapBoss, away': () => open({ bossId: 2, openState: 0, rankInfo: rankInfo.slice(0, 4) }),
  'MapBoss, fallen': () => open({ bossId: 3, openState: 2, rankInfo: [] }),
  'MapBoss, fourth': () => open({ bossId: 4, rankInfo: [] }),
};
