/*
 * Keeps the state of the pass's tiers and works out what can still be claimed. Answers and the
 * delivery of the super pass change the tiers in place, show the rewards, recount what is pending
 * and then send an event, in that order, because listeners read the recounted state. Reached tiers
 * are found by comparing their ids with the player's level.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { pass } from '#data/addresses/pass';
import { ClaimState } from '#data/ClaimState';
import type {
  BattlePassGetRequest,
  BattlePassGetResponse,
  BattlePassInfoResponse,
  RewardStatus,
} from '#data/messages/modules/pass';
import { Slot } from '#data/Slot';
import { Model } from '#framework/Model';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

/**
 * The id of the last tier, which the red dot treats apart.
 */
const TOP = 200;
/** The screen lists the first tier and every fifth one. */
const STEP = 5;

interface Events {
  battlePassInfoEvent: [];
  battlePassGetEvent: [];
  battlePassRewEvent: [];
}

/**
 * Read at each call, so a risen level counts without a new answer.
 */
const level = (): number => DataManager.userValue.level;

/** Rewards for the player's levels: some for everybody, others with the super pass. */
export class PassModel extends Model<Events> {
  battlePassInfo: BattlePassInfoResponse | undefined;
  /** Whether tiers below the player's level still hold something. */
  isQuan = false;
  #activity = { pid: 0, activityId: 0, isTotal: 0 };

  get pid(): number {
    return this.#activity.pid;
  }

  override initialize(): void {
    this.onGranted(pass.battlePassInfoReq, this.battlePassInfoCallback);
    this.onGranted(pass.battlePassGetReq, this.battlePassGetCallback);
  }

  /** The activity that the pass is. */
  pdi(pid: number, activityId: number, isTotal: number): void {
    this.#activity = { pid, activityId, isTotal };
  }

  doBattlePassInfo(): void {
    this.request(pass.battlePassInfoReq, this.#activity);
  }
  protected battlePassInfoCallback(reply: BattlePassInfoResponse): void {
    // Leaves the tiers 1, 5, 10 and so on. The order matters below, where tier 1 is looked for at
    // the front.
    reply.rewardStatus = reply.rewardStatus
      .filter(({ id }) => id === 1 || id % STEP === 0)
      .sort((a, b) => a.id - b.id);
    // The first tier has nothing for everybody.
    const [first] = reply.rewardStatus;
    // Marked as claimed, it neither counts as pending nor yields a reward when everything is
    // claimed.
    if (first?.id === 1) first.nStatus = ClaimState.claimed;
    this.battlePassInfo = reply;
    this.funIsQuan();
    this.dispatchEvent('battlePassInfoEvent');
  }

  /** Claims a tier, or with 0 all that the player has reached. */
  doBattlePassGet(id: number): void {
    this.request(pass.battlePassGetReq, { ...this.#activity, id });
  }
  protected battlePassGetCallback(_reply: BattlePassGetResponse, request?: BattlePassGetRequest): void {
    // The answer itself is not used: what was claimed is known from the request alone.
    if (!request) return;
    // At level 12, id 0 takes the tiers 1, 5 and 10, while id 5 takes that one.
    const rewards = this.#reached.filter(({ id }) => request.id === 0 || id === request.id);
    this.#enjoy(rewards.flatMap((tier) => this.#claim(tier)));
    this.funIsQuan();
    this.dispatchEvent('battlePassGetEvent');
  }

  /** The super pass was delivered, with the rewards of all tiers so far. */
  isGloy(): void {
    if (!this.battlePassInfo) return;
    // From here on the super rewards count in the claims and in what is pending.
    this.battlePassInfo.isSuper = 1;
    // The rewards for everybody keep their state and can still be claimed.
    for (const tier of this.#reached) tier.sStatus = ClaimState.claimed;
    this.#enjoy(this.#reached.map(({ id }) => rewardsOf(id).sRew));
    this.funIsQuan();
    this.dispatchEvent('battlePassRewEvent');
  }

  get #reached(): RewardStatus[] {
    return (this.battlePassInfo?.rewardStatus ?? []).filter(({ id }) => id <= level());
  }

  /**
   * Marks the tier and returns just what was open before, so a second claim yields nothing.
   * Without the super pass its reward is left open for later.
   */
  #claim(tier: RewardStatus): string[] {
    const { nRew, sRew } = rewardsOf(tier.id);
    const rewards: string[] = [];
    if (tier.nStatus !== ClaimState.claimed) rewards.push(nRew);
    tier.nStatus = ClaimState.claimed;
    if (this.battlePassInfo?.isSuper !== 1) return rewards;
    if (tier.sStatus !== ClaimState.claimed) rewards.push(sRew);
    tier.sStatus = ClaimState.claimed;
    return rewards;
  }

  #enjoy(rewards: readonly string[]): void {
    // Tiers may have an empty reward; these are dropped, and no popup comes when nothing remains.
    const values = rewards.filter(Boolean).join('|');
    if (values) RewardPopup.Show(StringHelper.formatTimeRew(values), text('pass_txz'), text('pass_nhdyxjl'));
  }

  /**
   * An arrow function, because it is handed to some() by itself and needs its this.
   */
  #isPending = ({ nStatus, sStatus }: RewardStatus): boolean =>
    nStatus !== ClaimState.claimed || (this.battlePassInfo?.isSuper === 1 && sStatus !== ClaimState.claimed);

  protected funIsQuan(): void {
    // Below the level, not up to it as in #reached: at level 10 the tiers 1 and 5 count, and tier
    // 10 does not.
    const earlier = (this.battlePassInfo?.rewardStatus ?? []).filter(({ id }) => id < level());
    this.isQuan = earlier.some(this.#isPending);
    // The last tier alone does not light the dot, though it does count for isQuan.
    const isPending = earlier.some((tier) => tier.id !== TOP && this.#isPending(tier));
    const top = this.battlePassInfo?.rewardStatus.find(({ id }) => id === TOP);
    const isOver = top?.nStatus === ClaimState.claimed && top.sStatus === ClaimState.claimed;
    // Something pending gives 1. Otherwise the slot gets -1 once both rewards of the last tier are
    // claimed, and 0 until then.
    GlobalModel.instance.redChange(Slot.battlePass, isPending ? 1 : isOver ? -1 : 0);
  }
}

/** What a tier brings; nothing when no table knows it. */
export const rewardsOf = (tier: number): { nRew: string; sRew: string } =>
  DataManager.getJsonItem('JsonPassRew', tier) ?? { nRew: '', sRew: '' };
