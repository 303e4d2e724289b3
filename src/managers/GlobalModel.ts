import { speakThrough } from '#framework/speaker';
import { activities, openActivities } from './global/activities';
import { envelopes, openEnvelopes } from './global/envelopes';
import { gear, openGear } from './global/gear';
import { heroes, openHeroes } from './global/heroes';
import { initialRequests } from './global/initialData';
import { items, openItems } from './global/items';
import { kyushu, openKyushu } from './global/kyushu';
import { map, openMap } from './global/map';
import { market, openMarket } from './global/market';
import { model } from './global/model';
import { openOthers, others } from './global/others';
import { openPlayer, player } from './global/player';
import { openPurchases, purchases } from './global/purchases';
import { openSession, session } from './global/session';
import { openShop, shop } from './global/shop';
import { openTasks, tasks } from './global/tasks';
import { openTowns, towns } from './global/towns';
import { ModuleManager } from './ModuleManager';

/** Where a module opens and where it leads back to: "module,tab,sub-tab|module,tab,sub-tab". */
let returnPath = '';

const instance = Object.assign(model, {
  ...session,
  ...initialRequests,
  ...player,
  ...heroes,
  ...gear,
  ...items,
  ...shop,
  ...activities,
  ...purchases,
  ...envelopes,
  ...tasks,
  ...market,
  ...map,
  ...towns,
  ...kyushu,
  ...others,

  /** Listens to the server, once and for the whole run. */
  initialize(): void {
    speakThrough({ reconnect: session.disAndReConnect });
    openSession();
    openPlayer();
    openHeroes();
    openGear();
    openItems();
    openShop();
    openActivities();
    openPurchases();
    openEnvelopes();
    openTasks();
    openMarket();
    openMap();
    openTowns();
    openKyushu();
    openOthers();
  },

  /** What the home screen wants to know once it is shown. */
  DoInitializeAfterData(): void {
    activities.doOnlineRewards();
    activities.doGetUpgradeGift();
    activities.doGetIncreaseGift();
    envelopes.doRedBag();
    shop.doGetShopSilver();
    session.offerLostBattle();
  },

  modelNameAndIndex(path: string): void {
    returnPath = path;
  },
  getModule: (): string => returnPath,

  isZuqThreeName: () => 'HangupThree' as const,
  isZuqThreeView: () => ModuleManager.getViewByName('HangupThree'),
  isZuqThreeModel: () => ModuleManager.getModelByName('HangupThree'),
});

/** What belongs to no single feature: the events of the whole game, and the requests that many screens make. */
export const GlobalModel = { instance };
