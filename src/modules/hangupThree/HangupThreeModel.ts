import { hangupThree } from '#data/addresses/hangupThree';
import { ClaimState } from '#data/ClaimState';
import { FLOOR_BASE } from '#data/floors';
import type { ActionResult, ResourceValue } from '#data/messages/common';
import type { HangupFloorFightRequest } from '#data/messages/modules/battle';
import type {
  GetHangupInfoResponse,
  GetHangupOfflineRewardResponse,
  GetHangupRewardResponse,
  HangupFloorGiftRequest,
  HangupFloorGiftResponse,
  HangupFloorInfoResponse,
  HangupFloorMopupResponse,
  HangupFloorStarRequest,
  HangupFloorStarResponse,
  HangupPassRewardRequest,
  HangupPassRewardResponse,
  HangupRewardPush,
  HangupValue,
} from '#data/messages/modules/hangupThree';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { Logger } from '#engine/Logger';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { mergeRewards } from '#helpers/rewards';
import type { TextKey } from '#data/content';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { HangupThreeConst as Const, type HangupThreeEvents } from './HangupThreeConst';
import { sortPassRewards } from './passRewards';

/** The idle floors: where the player stands, what the idle fight brings, and all rewards of the road. */
export class HangupThreeModel extends Model<HangupThreeEvents> {
  /** The player's floor, and the seconds until the idle fight pays again. */
  hangupValue: HangupValue | undefined;
  /** All about that floor. */
  curFloorValue: HangupFloorInfoResponse | undefined;
  /** The chapter of the rewards for passed floors that was loaded last. */
  hangupPassReward: HangupPassRewardResponse | undefined;
  /** How many floors these rewards cover. */
  fooltTopNum = 0;
  /** The last income of the idle fight, as a reward text. */
  rewStr = '';
  /** What the idle fight has brought since the player last looked. */
  earned: ResourceValue[] = [];
  /** The heroes of the last fight for a floor, as its request names them. */
  lineUp: string | undefined;
  #chapter = 0;

  override initialize(): void {
    this.onGranted(hangupThree.getHangupInfo, this.onInfo);
    this.onGranted(hangupThree.getHangupFloorInfo, this.onFloor);
    this.onGranted(hangupThree.hangupFloorFight, this.onFight);
    this.onGranted(hangupThree.getHangupFloorMopup, this.onMopup);
    this.onGranted(hangupThree.getHangupFloorGift, this.onGift, this.onGiftRefused);
    this.onGranted(hangupThree.getHangupFloorStar, this.onStar);
    this.onGranted(hangupThree.getHangupReward, this.onReward);
    this.onGranted(hangupThree.getHangupClearReq, this.onPassRewards);
    this.onGranted(hangupThree.getHangupOfflineReq, this.onOffline);
    this.onGranted(
      hangupThree.levelPresent,
      (present) => this.dispatchEvent(Const.LEVEL_PRESENT, [present]),
      () => this.dispatchEvent(Const.LEVEL_PRESENT_REFUSED),
    );
    this.register(hangupThree.pushHangupReward, this.onIncome);
  }

  /** Collects what the idle fight has brought, and tells where the player stands. */
  doGetHangupInfo(): void {
    this.request(hangupThree.getHangupInfo);
  }
  doGetHangupFloorInfo(floor: number, difficulty = 1): void {
    this.request(hangupThree.getHangupFloorInfo, { floor, difficulty });
  }
  /** `cpid` names the heroes, as `BattleHelper.getFightHeroListStr` writes them. */
  doHangupFloorFight(floor: number, difficulty: number, cpid: string): void {
    this.lineUp = cpid;
    const token = EncodeHelper.SignKey([cpid, DataManager.userValue.id, floor, difficulty].join(''));
    this.request(hangupThree.hangupFloorFight, { floor, difficulty, cpid, token });
  }
  /** Whether the player has asked for a fight that is still on its way. */
  get awaitsFight(): boolean {
    return this.isAsking(hangupThree.hangupFloorFight);
  }
  doHangupFloorMopup(floor: number, difficulty = 1): void {
    this.request(hangupThree.getHangupFloorMopup, { floor, difficulty });
  }
  /** Claims the gift for so many floors. */
  doHangupFloorGift(star: number): void {
    this.request(hangupThree.getHangupFloorGift, { star });
  }
  doHangupFloorStar(star: number, isUp = 0): void {
    this.request(hangupThree.getHangupFloorStar, { star, isUp });
  }
  /** Claims the income of the time away: 1 once, 2 twice, 3 five times. */
  doHangupReward(getType: number, isAdv = 0): void {
    this.request(hangupThree.getHangupReward, { getType, isAdv });
  }
  doHangupClear(chapter: number): void {
    this.request(hangupThree.getHangupClearReq, { type: chapter });
  }
  doHangupOffline(): void {
    this.request(hangupThree.getHangupOfflineReq);
  }
  /** Asks for what the levels since the last time bring. */
  doLevelPresent(): void {
    this.request(hangupThree.levelPresent);
  }

  /** The idle fight pays again. */
  onHangupHandler(): void {
    Logger.log('挂机倒计时结束，领取奖励');
    this.doGetHangupInfo();
  }

  /** A battle has ended. */
  iscloseHandler(): void {
    this.onHangupHandler();
    this.dispatchEvent(Const.SHOWCLEAR_BATTLE, [true]);
  }

  /** The idle fight shows this gain; silver flies into the bar. */
  gotoRew(value?: ResourceValue): void {
    if (value?.id === ResourceType.SilverID) this.dispatchEvent(Const.ADD_GOLD_HANGUP, [value.id, value.num]);
  }

  extIconRad(slot = -1, value = -1): void {
    this.#mark(slot, value);
    this.dispatchEvent(Const.EXTIOC_ACC_EVENT);
  }
  cityRad(slot: number, value: number): void {
    if (this.#mark(slot, value)) this.dispatchEvent(Const.CITY_LIST_RED);
  }

  /** Brings the rewards for passed floors into order, after one of them was claimed. */
  passSortState(claimed = -1): void {
    const held = this.hangupPassReward;
    if (!held) return;
    for (const reward of held.values) if (reward.id === claimed) reward.state = ClaimState.claimed;
    const isRed = sortPassRewards(held, this.#chapter);
    GlobalModel.instance.redChange(Slot.passedFloors, Number(isRed));
  }

  protected onInfo({ hangupValue }: GetHangupInfoResponse): void {
    if (!hangupValue) return;
    this.hangupValue = hangupValue;
    DataManager.userValue.floor_star = passedBefore(hangupValue.gid);
    Logger.log(`当前关数：${hangupValue.gid}`);
    this.dispatchEvent(Const.GET_HANGUP_INFO_EVENT);
  }

  protected onFloor(reply: HangupFloorInfoResponse): void {
    this.curFloorValue = reply;
    if (this.hangupValue) this.hangupValue.gid = reply.floor;
    DataManager.userValue.floor_star = passedBefore(reply.floor);
    this.dispatchEvent(Const.GET_HANGUP_FLOOR_INFO_EVENT);
  }

  protected onFight(_: ActionResult, request?: HangupFloorFightRequest): void {
    const battle = ModuleManager.getModelByName('Battle');
    if (battle) battle.parameter = request;
    GlobalModel.instance.once('battleFinish', this, this.onFought);
    Logger.log('关卡挑战成功！');
  }

  protected onFought(won: boolean): void {
    const fought = ModuleManager.getModelByName('Battle')?.parameter as HangupFloorFightRequest | undefined;
    if (!won || !fought || !DataManager.getJsonItem('JsonHangup', fought.floor)) return;
    const next = fought.floor + 1;
    // The result screen may have asked for it already.
    if (this.curFloorValue?.floor !== next) this.doGetHangupFloorInfo(next, fought.difficulty);
  }

  protected onIncome({ rewards }: HangupRewardPush): void {
    if (!rewards) return;
    Logger.log('进入挂机战斗，战斗结束后刷新角色信息');
    this.rewStr = rewards;
    this.earned = mergeRewards([...this.earned, ...ResourceHelper.itemStrToValue(rewards)!]);
    GlobalModel.instance.doUpdateCharacter();
  }

  protected onMopup({ values }: HangupFloorMopupResponse): void {
    if (this.curFloorValue) this.curFloorValue.cnum -= 1;
    showRewards('hangup_fastmopuplabel', 'hangup_lqkssdcg', values);
    this.dispatchEvent(Const.GET_HANGUP_FLOOR_MOPUP_EVENT);
  }

  protected onGift(reply: HangupFloorGiftResponse, request?: HangupFloorGiftRequest): void {
    this.doGetHangupFloorInfo(reply.floor);
    this.passSortState(request?.star);
    this.dispatchEvent(Const.GET_HANGUP_FLOOR_GIFT_EVENT, [reply.values]);
  }

  protected onGiftRefused(): void {
    this.dispatchEvent(Const.GET_HANGUP_FLOOR_GIFT_FAIL_EVENT);
  }

  protected onStar(reply: HangupFloorStarResponse, request?: HangupFloorStarRequest): void {
    if (this.curFloorValue && request) this.curFloorValue.starCollect = request.star;
    showRewards('hangup_collectstarlabel', 'hangup_getstarrewardtipslabel', reply.values);
    this.dispatchEvent(Const.GET_HANGUP_FLOOR_STAR_EVENT);
  }

  protected onReward({ values }: GetHangupRewardResponse): void {
    showRewards('挂机奖励', '恭喜您获得以下物品', values);
    const { gj } = DataManager.userValue;
    if (gj) gj.mtime = 0;
    this.dispatchEvent(Const.GET_HANGUP_SXJL_EVENT);
  }

  protected onPassRewards(reply: HangupPassRewardResponse, request?: HangupPassRewardRequest): void {
    this.#chapter = Number(request?.type ?? 1);
    this.hangupPassReward = reply;
    reply.values.sort((one, other) => one.id - other.id);
    this.passSortState();
    this.dispatchEvent(Const.GET_HANGUP_CLEAR_EVENT);
  }

  protected onOffline({ gj }: GetHangupOfflineRewardResponse): void {
    DataManager.userValue.gj = gj;
    this.dispatchEvent(Const.GET_HANGUP_OFFLINE_EVENT);
  }

  /** Sets a red dot that the player's record has; tells whether it does. */
  #mark(slot: number, value: number): boolean {
    const { ext_icon: slots } = DataManager.userValue;
    if (slots[slot] === undefined) return false;
    slots[slot] = value;
    return true;
  }
}

/** How many floors lie behind the player at this one. */
const passedBefore = (floor: number): number => floor - FLOOR_BASE - 1;

function showRewards(title: TextKey, text: TextKey, values: ResourceValue[]): void {
  speaker.rewards(DataManager.GetLanguage(title), DataManager.GetLanguage(text), values);
}
