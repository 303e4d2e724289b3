import type { Address } from '#data/addresses/address';
import type { Message } from '#data/codec';
import type { LocationData } from '#data/markers';
import type { chatRecord, PushMessageValue } from '#data/messages/chat';
import type { EquipMasterResponse } from '#data/messages/equip';
import type { HeroAttributeResponse } from '#data/messages/hero';
import type { KyushuGetInfoResponse } from '#data/messages/kyushu';
import type { EventValue } from '#data/messages/map';
import type {
  CheckPlayerSimpleInfoResponse,
  PlayerScoreGetResponse,
  PlayerScoreInfoResponse,
  PlayerTitleInfoResponse,
  ServerRedGiftInfoResponse,
} from '#data/messages/player';
import type {
  AccOnlineRewardInfoResponse,
  AccSuperFirstPayInfoResponse,
  GetUpgradeGiftInfoResponse,
} from '#data/messages/pulist';
import type { ShopSilverValue, ShopValue } from '#data/messages/shop';
import { Model } from '#framework/Model';
import type { GlobalEvents } from './events';

/** What several features share, and the events of the whole game. The files beside this one add its requests. */
class GlobalState extends Model<GlobalEvents> {
  /** The home screen has been shown, so that a long absence leads back to the login. */
  isLogin = false;
  /** The game was entered again after a lost connection. */
  isReConnect = false;

  // Notes that an opener leaves; the opened screen reads them once and sets them back.
  /** Tab or sub-screen of the next module. */
  gotoModuleType = -1;
  /** Activity at which the hub opens. */
  isPulistId = -1;
  /** Kind of leaderboard. */
  isModelType = -1;
  isTypeOpen = -1;
  isCityHuang = 0;
  /** A tutorial step waits behind the level-up gift. */
  isFbMax = false;
  /** An officer's story follows the shown rewards. */
  isTarget = false;
  /** The next result of an idle floor starts its tutorial step. */
  isGuideBool10706 = false;
  /** Off while the notice of a level-up is open. */
  isRedBool = true;
  /** Whether the line-up's training popup is refreshed, not that of a single hero. */
  isFormationBool = true;
  /** The map is loaded anew on its next opening. */
  isWorld = false;
  /** A new character gets its name: this is no renaming. */
  isNaming = false;

  // The last replies of their kind
  playerSimple: CheckPlayerSimpleInfoResponse | undefined;
  heroAttribute: HeroAttributeResponse | undefined;
  equipMasters: EquipMasterResponse | undefined;
  playerTitle: PlayerTitleInfoResponse | undefined;
  playerScore: PlayerScoreGetResponse | undefined;
  playerScoreInfo: PlayerScoreInfoResponse | undefined;
  shopInfo: ShopValue[] | undefined;
  silverValues: ShopSilverValue[] | undefined;
  redBag: ServerRedGiftInfoResponse | undefined;
  onlineRewardsInfo: AccOnlineRewardInfoResponse | undefined;
  superFirstrecharge: AccSuperFirstPayInfoResponse | undefined;
  upgradeGiftInfoResponse: GetUpgradeGiftInfoResponse | undefined;
  kyushuGetInfo: KyushuGetInfoResponse | undefined;
  chatMessage: PushMessageValue | undefined;
  chatRecord: chatRecord[] | undefined;
  chatRecordFamily: chatRecord[] | undefined;

  /** Highest and lowest price of the goods being put up for sale, and what the system pays for one. */
  goldTop = 0;
  goldButt = 0;
  goldDese = 0;

  /** Where the device has found itself since the server took the last position. */
  geoPosition: LocationData | undefined;
  /** The public monster being fought, which can be caught afterwards. */
  worldMarker: EventValue | undefined;
}

export const model = new GlobalState();

/** Handles every reply that grants its request. One that came twice, or unasked, has no request. */
export const onGranted: typeof model.onGranted = (address, handle, refused) =>
  model.onGranted(address, handle, refused);

type Kept<R> = { [Name in keyof GlobalState]: R extends GlobalState[Name] ? Name : never }[keyof GlobalState];
/** Events that say all by their name. */
export type BareEvent = {
  [N in keyof GlobalEvents]: GlobalEvents[N] extends [] ? N : never;
}[keyof GlobalEvents];

/** Keeps the newest granted reply under this name and fires the event. */
export function keep<R extends Message>(address: Address<R>, name: Kept<R>, event: BareEvent): void {
  onGranted(address, (reply) => {
    Object.assign(model, { [name]: reply });
    model.dispatchEvent(event);
  });
}
