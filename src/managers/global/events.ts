import type { PushPinnacleSettInfo } from '#data/messages/champion';
import type { ResourceValue } from '#data/messages/common';
import type { FriendApplyResponse, PushFriendOnline } from '#data/messages/friend';
import type { PushFamilyApplyResponse, PushPlotInfo } from '#data/messages/push';
import type { PushDropRedInfo } from '#data/messages/red';

/** What the events of the whole game carry. Listeners may take fewer values. */
export interface GlobalEvents {
  onPlatformInitComplete: [];
  /** Everything that the home screen needs of the player is there. */
  EnterGameRequestCompleteEvent: [];
  /** A new day has begun, or answers were missed: what is on display asks for its data again. */
  askAgain: [];
  /** A fight is over, the player has reached a level, or a purchase was delivered: what is open may say more now. */
  gained: [];
  /** The game was entered again after a lost connection, and all that it holds of the player is up to date. */
  reEntered: [];
  /** The connection was lost in this battle, and it can be resumed. */
  RecoverBattleReadyTips: [battleKey: string];

  // The player
  RefreshUserData: [];
  /** Fires once for every pushed value. */
  UpdatePushResources: [];
  playerLevelUp: [oldLevel: number];
  playerSilver: [oldSilver: number];
  playerGold: [oldGold: number];
  /** The team has grown stronger or weaker. */
  playerPower: [oldPower: number];
  /** 1 renamed, 2 feedback accepted, 3 code exchanged, 4 description accepted, 5 head changed. */
  PersonalPlayerEvent: [change: 1 | 2 | 3 | 4 | 5, values?: ResourceValue[]];
  HeadIconRecha: [];
  TypeRedDisplay: [slot: number];
  playerRedSuccessEvent: [];
  playerTitleSuccessEvent: [];
  getPlayScoreSuccessEvent: [];
  getPlayScoreInfoSuccessEvent: [];
  getCheckNickNameSuccessEvent: [];
  GetCheckPlayerSimpleSuccessEvent: [];
  LeaderboardGet: [];
  BuyBagNumSuccessEvent: [];
  getCreatGiftSuccessEvent: [values: ResourceValue[]];
  UpdateGeolocationPos: [];

  // Heroes and gear
  getTeamInfoSuccess: [];
  getAssistTeamSuccess: [];
  getAssistUpdateSuccess: [];
  getHeroAttSuccess: [];
  HeroUpLevel: [];
  ForMationEvent: [];
  pushEquipUpData: [];
  StoneBuyCard: [];
  equipStrengthSuccess: [];
  equipRefineSuccess: [];
  equipEnchantSuccess: [];
  equipGemStoneSuccess: [];
  getEquipMasterSuccess: [];
  getWeaponStoneData: [];
  getWeaponLevelEvent: [];
  getStoneNewLevelEvent: [];
  getArtifactDataEvent: [step: GearStep, pid: number];
  getPetgodDataEvent: [step: GearStep, pid: number];
  getHaloUpLevelSuccesEvent: [];
  getHaloReliveSuccesEvent: [];
  resolveEvent: [values: ResourceValue[], view: number, type: number, pids: string];

  // Items and shops
  getDirectSuccess: [];
  getUseDirectSuccess: [values: ResourceValue[]];
  getShopInfoSuccessEvent: [];
  getBuyShopSuccess: [values: ResourceValue[]];
  // The player goes elsewhere for a missing item: what covers the way closes.
  getShopSliverSuccess: [];
  getBuyShopSliverSuccess: [values: ResourceValue[]];
  receiveGlod: [values: ResourceValue[], isCrit: number];
  buyglod: [values: ResourceValue[], left: number];

  // Activities and purchases
  /** A purchase was paid for; it is delivered now or later. */
  rechargeTaken: [params: number];
  /** A purchase was delivered; `rewards` lists what a package brought. */
  monthlyBuyCard: [chargeId: string, money: number, gold: number, params: number, rewards: string];
  pulistTemporary: [];
  OnlineRewardsUpSuccessEvent: [];
  OnlineRewardsReceiveUpSuccessEvent: [values: ResourceValue[]];
  SuperFirstRechargeUpSuccessEvent: [];
  SuperFirstRechargeRewardUpSuccessEvent: [values: ResourceValue[]];
  GAccpulistSuccess: [];
  UpgradeGiftSuccessEvent: [];
  IncreaseGiftSuccessEvent: [];
  /** An advert has ended. */
  AdvertEvent: [type: number, exData: unknown, success: boolean];
  /** The server has counted a watched advert. */
  AdvertEventModel: [type: number, watched: number, remainTime: number, values: ResourceValue[]];
  redBagSuccessEvent: [];
  redBagReceiveSuccessEvent: [values: ResourceValue[]];
  pushRedEvent: [envelope: PushDropRedInfo];

  // Tasks
  GmissionUpSuccessEvent: [];
  GachievementGetUpSuccessEvent: [];
  GetGuideInfoSuccess: [];
  GetGuideRewardSuccess: [values: ResourceValue[]];
  GetGuideInfoTuisong: [];
  getPlotUpSuccessEvent: [plot: PushPlotInfo];
  getUpgradeBuildSuccessEvent: [values: ResourceValue[]];

  // The market
  GtransactionInfoSu: [];
  GtransactionBuySi: [];
  GtransactionBuyNo: [];
  GtransactionSellUpSu: [];
  GtransactionSellDOWNSu: [];
  GtransactionOpenGzSu: [];
  TransferData: [price: number];
  RefreshData: [];

  // The maps
  RemoveMapNearInfo: [ids: number[]];
  UpdateMapNearInfo: [];
  UpdateMapWildInfo: [];
  BattleFailure: [];
  GetTownInfoEvent: [pid: number, type: number];
  CatchMonsterInfo: [flag: number];
  JiuzhouKyushuInfoEvent: [];
  JiuzhouKyushuDetectEvent: [];
  JiuzhouKyushuRaidEvent: [];
  JiuzhouKyushuRefreshEvent: [];
  JiuzhouKyushuBuyEvent: [];

  // Other players
  GetChatSuccessEvent: [];
  getChatRecordSuccess: [];
  getChatRecordFamilySuccess: [];
  GetFriendAddSuccessEvent: [];
  addfriend: [characterId: number];
  GetAddPlayerBlackSuccessEvent: [characterId: number];
  getFriendApplyUpSuccessEvent: [answer: FriendApplyResponse];
  getFriendOnlineUpSuccessEvent: [friend: PushFriendOnline];
  GetMailPushSuccessEvent: [];
  /** Red dots of chat, mail or friends may have changed. */
  ContactRed: [];
  /** Parts joined by "|", each a text and its colour joined by ",". */
  pushBoardRess: [text: string];
  /** An application to a guild was refused. */
  GunionApplyEvent: [pid: number, type: number];
  GotoUnion: [];
  unionPushEvent: [change: PushFamilyApplyResponse];
  /** What the last season of the championship has brought the player. */
  championshipResult: [result: PushPinnacleSettInfo];

  // Fired by the features themselves
  battleStart: [];
  battleFinish: [won: boolean];
  battleError: [];
  /** New data of the current idle floor have arrived. */
  hangup_floor_event: [];
  CityListRad: [];
}

/** What was done to an artifact or mount: 1 levelled up, 2 refined, 3 a star added, 4 cultivated. */
export type GearStep = 1 | 2 | 3 | 4;
