import type { CatchItemValue } from '#data/messages/catchItem';
import type { ResourceValue } from '#data/messages/common';
import type { DirectValue } from '#data/messages/direct';
import type { EquipValue } from '#data/messages/equip';
import type { FoodValue } from '#data/messages/food';
import type { GuideInfoResponse } from '#data/messages/guide';
import type { GenuineValue } from '#data/messages/halo';
import type { HeroInfo } from '#data/messages/hero';
import type { HeroFragmentInfo } from '#data/messages/heroFragment';
import type { CheckPlayerInfoResponse } from '#data/messages/leaderboard';
import type { TaskInfoResponse } from '#data/messages/mission';
import type { AccChargeGiftInfoResponse, ActivityValue } from '#data/messages/pulist';
import type {
  ArtifactValue,
  PetgodValue,
  StoneNewValue,
  StoneValue,
  TreasureValue,
} from '#data/messages/stone';
import type { TemperamentFragmentValue } from '#data/messages/temperament';
import type {
  BusinessBuyInfoResponse,
  BusinessFinanceInfoResponse,
  BusinessInfoResponse,
  BusinessSellInfoResponse,
} from '#data/messages/transaction';
import type { MapMarkerData } from '#data/markers';
import type { ServerList } from '#data/ServerList';
import type { HeroTeamData, HeroTeamSelectData, HeroUpData } from '#data/teams';
import { UserValue } from '#data/UserValue';

/** The notice of the chosen server, shown before and after entering. */
export interface Notice {
  /** HTML. */
  content: string;
  /** Two parts joined by "#"; a second part other than 0 keeps players out. */
  reward?: string;
}

/**
 * What the game knows of the player. Screens read and change these records in place, so replies and pushes write into
 * them too and never put others in their stead.
 */
export class Store {
  channelJson: ServerList | undefined;
  /** The player's level by server id, and under "defaultServer" the id of the server entered last. */
  nearChannelJson: Record<string, number> | undefined;
  Notice: Notice | undefined;
  Vercode = '';
  /** The invitation text; "{0}" takes the player's code. */
  Cpcode = '';
  characterId = 0;
  playName = '';
  recommendNumber = 0;
  ifRecommendNumber = 0;
  officerLevel = 0;

  readonly userValue = new UserValue();

  Heros: HeroInfo[] = [];
  heroTeamData: HeroTeamData | undefined;
  HeroTeams: HeroTeamSelectData[] = [];
  /** The six battle positions of the current team, once the teams have arrived. */
  upHeros: HeroUpData[] | undefined;
  /** 1 for each assist slot that is open. */
  Assist: number[] = [];
  HeroMaxNum = 0;
  EquipMaxNum = 0;
  HaloMaxNum = 0;
  StoneMaxNum = 0;

  Equips: EquipValue[] = [];
  /** Treasures. */
  Weapons: TreasureValue[] = [];
  /** Stones of the six stone slots. */
  Dharms: StoneNewValue[] = [];
  Artifactss: ArtifactValue[] = [];
  /** Mounts. */
  Petgods: PetgodValue[] = [];
  /** The old rune stones. */
  readonly Stone: { readonly values: StoneValue[] } = { values: [] };
  /** Halos. */
  HaloTeams: GenuineValue[] = [];
  CurrentHalo: GenuineValue | undefined;

  /** Consumable items. */
  Directs: DirectValue[] = [];
  FoodItems: FoodValue[] = [];
  CatchItems: CatchItemValue[] = [];
  HeroFragments: HeroFragmentInfo[] = [];
  /** Fragments of temperaments. */
  FragmentItems: TemperamentFragmentValue[] = [];

  /** The activity list. */
  PuList: ActivityValue[] | undefined;
  taskInfo: TaskInfoResponse | undefined;
  guide: GuideInfoResponse | undefined;
  straightPackageInfo: AccChargeGiftInfoResponse | undefined;
  increaseGift = 0;

  businessInfo: BusinessInfoResponse | undefined;
  businessSell: BusinessSellInfoResponse | undefined;
  transaction: BusinessBuyInfoResponse | undefined;
  timeBill: BusinessFinanceInfoResponse | undefined;

  /** Markers of the world map by map level and marker id. */
  readonly MapMarkers = new Map<number, Map<number, MapMarkerData>>();
  /** How many sieges the player may still start, and how many run. */
  readonly mapBattleNum = { remainSiegeNum: 0, fightingNum: 0 };

  /** True while the dialogues play tutorial steps, false while they play an idle floor's story. */
  initialDialogue = true;
  /** 1 for the text before a floor's battle, 2 for the one after it. */
  descDialogue = 0;
  /** Whether a dialogue waits for a story battle. */
  dialogue = false;

  /** Whether the player waits for a ranked match; line-ups stay as they are meanwhile. */
  isMathQueue = false;
  RankLevel = 0;
  /** The line-up of the player looked at last. */
  Leaderboard: CheckPlayerInfoResponse | undefined;
  crossServiceArenaReward: ResourceValue[] = [];
}

export const store = new Store();

// Pushes and screens hold on to the lists, so setting one fills the list that is there.
for (const [name, list] of Object.entries(store) as [string, unknown][]) {
  if (!Array.isArray(list)) continue;
  Object.defineProperty(store, name, {
    get: () => list,
    set(records: unknown[]) {
      list.splice(0, list.length, ...records);
    },
  });
}
