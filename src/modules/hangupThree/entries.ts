import type { EntryPicture } from '#controls/roundEntry';
import { activityConditions } from '#data/activityConditions';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';

/** A way from the home screen into a feature. */
export interface HomeEntry {
  /** What it opens: a module or a popup. */
  name: string;
  skin: EntryPicture;
  label: string;
  /** Its open condition; 0 for none. */
  id: number;
  /** The tab, or the activity in the hub. */
  value: number;
  /** Slots of the player's record: 1 lights the red dot, -1 hides the entry. */
  istype: readonly number[];
  /** When it can be used, as a time of `Date.now()`; for entries with a countdown. */
  readyAt?: number | undefined;
  /** 1 lets it glow. */
  Special?: number;
  /** It sells something. */
  isPaid?: boolean;
  /** What else has to be so. */
  isThere?(): boolean;
}

/** Editions that sell the highest VIP level. */
const vipEditions = ['corvane_android_bt_fv', 'corvane_ios_bt_fv'];
const HIGHEST_VIP = 21;
const sellsHighestVip = (): boolean =>
  vipEditions.includes(GameConfig.LOGIN_PLATFORM) && DataManager.userValue.vip < HIGHEST_VIP;

const entry = (
  name: string,
  label: string,
  id: number,
  istype: readonly number[] = [],
  more: Partial<HomeEntry> = {},
): HomeEntry => ({ name, skin: name as EntryPicture, label, id, value: 0, istype, ...more });

/** An offer of the activity hub; it is there while the server runs that activity. */
const activity = (value: number, label: string, skin: EntryPicture): HomeEntry =>
  entry('PuList', label, activityConditions[value] ?? 0, [], { value, skin });

const onlineRewards = entry('OnlineRewardsPopup', '在线奖励', 3, [Slot.onlineRewards]);

/** The server has told when the next reward for staying comes. */
export function noteOnlineRewards(): void {
  const { rewards, ctime = 0 } = GlobalModel.instance.onlineRewardsInfo ?? {};
  onlineRewards.readyAt = rewards ? Date.now() + ctime * 1000 : undefined;
}

/** Offers and events, on the left. */
export const offers: readonly HomeEntry[] = [
  entry('SuperFirstRechargePopup', '超级首充', 72, [Slot.firstRecharge], { Special: 1, isPaid: true }),
  onlineRewards,
  entry('CheckIn', '每日签到', 11, [Slot.checkIn]),
  entry('SevenDayCarnival', '七日狂欢', 25, Slot.sevenDays),
  entry('SevenDayCompetition', '七日竞赛', 26, [Slot.sevenDayCompetition]),
  entry('RechargePopup', '充值', 24, [], { isPaid: true }),
  activity(1063, '战斗福利', 'Battle'),
  activity(1059, '等级礼包', 'LevelGift'),
  activity(1019, '幸运转盘', 'Turntable'),
  activity(1056, '特权礼包', 'VipGift'),
  activity(1016, '特权月卡', 'MonthCard'),
  activity(1004, '成长计划', 'HeroBreak'),
  entry('TradeCardPopup', '集市月卡', 71, [Slot.marketPass]),
  entry('RechargePopup', '满V礼包', 0, [], { isPaid: true, isThere: sellsHighestVip }),
];

/** Features, on the right; those of higher levels show when they open. */
export const features: readonly HomeEntry[] = [
  entry('Mission', '每日任务', 48, [Slot.dailyTasks]),
  entry('Gashapon', '寻宝', 39, [Slot.freeDraw]),
  entry('Synthesis', '合成', 12),
  entry('Transaction', '集市', 71),
  entry('MysteriousShop', '神秘商人', 84),
  entry('Halo', '光环', 105),
  entry('WorldFalsePopup', '九州', 124, [Slot.kyushu]),
];

/** Contests of all servers, in the order of their buttons. */
export const contests = [
  entry('CrossServiceArena', '跨服竞技', 123),
  entry('ChampionGame', '巅峰冠军', 126, Slot.championship),
] as const;

/** The buttons that always stand on the home screen, in the order of their names. */
export const fixed = [
  entry('Pass', '通行证', 74, [Slot.battlePass]),
  entry('RecommendNumberPopup', '推荐有礼', 0),
  entry('PuList', '精彩活动', 21, [Slot.activities[0]]),
  entry('PuList', '福利活动', 22, [Slot.welfare], { value: 1, skin: 'welfare' }),
  entry('Straight', '直充礼包', 77, [Slot.straightPackage]),
] as const;

/** Every activity has an id above this; smaller values are categories of the hub. */
const FIRST_ACTIVITY = 1000;

/** When a closed entry opens, which stands where its picture will be; empty once it is open. */
export function openingOf({ id }: HomeEntry): string {
  const condition = DataManager.getJsonItem('JsonOpenConditions', id);
  if (!condition || isFeatureOpen(id)) return '';
  const { open_point, open_day } = condition;
  return DataManager.userValue.level < open_point
    ? text('limitLevel_djkf', open_point)
    : text('limitLevel_tskf', open_day);
}

export const pictureOf = (one: HomeEntry) =>
  `images/City/${openingOf(one) ? 'home_n' : one.skin}.png` as const;

/** Offers come with the player's level and go with their activity. */
export function isOffered(offer: HomeEntry): boolean {
  const { id, value, isThere } = offer;
  if ((id !== 0 && !isFeatureOpen(id)) || isThere?.() === false) return false;
  return (value < FIRST_ACTIVITY || runningActivity(value) !== undefined) && !isHidden(offer);
}

const runningActivity = (id: number) => DataManager.PuList?.find(({ activityId }) => activityId === id);

/** The server takes entries away by their slots; what is sold goes where nobody can pay. */
export const isHidden = ({ istype, isPaid }: HomeEntry): boolean =>
  (isPaid === true && !GameConfig.isPay) ||
  istype.some((slot) => DataManager.userValue.ext_icon[slot] === -1);

export function isRed({ id, value, istype }: HomeEntry): boolean {
  if (id !== 0 && !isFeatureOpen(id)) return false;
  const { ext_icon: slots } = DataManager.userValue;
  return istype.some((slot) => slots[slot] === 1) || runningActivity(value)?.red === 1;
}
