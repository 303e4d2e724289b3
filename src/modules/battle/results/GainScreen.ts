/*
 * Splits the rewards of a battle into a silver box, an experience box and a list of the remaining
 * items. The rewards getter prepares one list from the result, and drawVictory divides it among
 * the three. Level and progress come from the player's data instead, so only the gained amounts
 * depend on the result.
 */
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { ProgressBar } from '#engine/ProgressBar';
import type { View, ViewClass } from '#engine/View';
import { mergeRewards } from '#helpers/rewards';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import type { ResultClass } from './ResultScreen';
import { type RewardMembers, type RewardNodes, rewardScreen } from './RewardScreen';
import type { Way } from './ways';

interface Nodes extends RewardNodes {
  SilverBox: Node;
  SilverLabel: Label;
  Silver: Label;
  ExpBox: Node;
  ExpLabel: Label;
  Exp: Label;
  ExpTop: Label;
  ExpPercent: Label;
  ExpProgress: ProgressBar;
  Level: Label;
}

const HIGHEST_LEVEL = 200;

/** The base of the screens that show silver and experience as gains of their own, apart from the items. */
export function gainScreen<B extends ViewClass<View & Nodes>>(
  Base: B,
  way: Way,
): ResultClass<B, RewardMembers> {
  class GainScreen extends rewardScreen(Base as ViewClass<View & Nodes>, way) {
    /** What luck has brought counts as well, unless there was nothing else. */
    override get rewards(): readonly ResourceValue[] {
      const { rewards = [], luckyRewards = [] } = this.result ?? {};
      // The length is tested before the filter: a sole reward of 0 still lets a lucky 5 through,
      // while an empty list gives nothing.
      return rewards.length ? mergeRewards([...rewards, ...luckyRewards].filter(({ num }) => num > 0)) : [];
    }

    override drawVictory(): void {
      const { rewards } = this;
      this.showItems(rewards.filter((value) => !isGain(value, SILVER) && !isGain(value, EXPERIENCE)));
      // Takes the first match only, while the item list leaves out every silver entry, so this
      // counts on one merged entry per resource.
      this.#drawSilver(rewards.find((value) => isGain(value, SILVER))?.num ?? 0);
      this.#drawExperience(rewards.find((value) => isGain(value, EXPERIENCE))?.num ?? 0);
    }

    #drawSilver(amount: number): void {
      this.SilverBox.visible = amount > 0;
      this.Silver.text = `+${StringHelper.formatNumber(amount)}`;
    }

    /** With the way to the next level, as far as there is one. */
    #drawExperience(amount: number): void {
      const { level, exp, max_exp: most, mcard } = DataManager.userValue;
      const isFull = level >= HIGHEST_LEVEL;
      // Testing for a positive maximum avoids dividing by zero. With 150 of 400 the share is
      // 0.375, shown as 37% because rounding down keeps 100% for a full bar.
      const share = isFull ? 1 : most > 0 ? exp / most : 0;
      this.ExpBox.visible = amount > 0;
      this.Exp.text = isFull ? '' : `+${StringHelper.formatNumber(amount)}`;
      this.ExpTop.visible = !isFull && mcard > 0;
      this.ExpProgress.value = share;
      this.ExpPercent.text = `${Math.floor(share * 100)}%`;
      this.Level.text = `Lv.${level}`;
    }
  }
  return GainScreen as unknown as ResultClass<B, RewardMembers>;
}

const SILVER = ResourceType.SilverID;
const EXPERIENCE = ResourceType.ExpID;
/**
 * Both fields must match, so an item of another bid that shares the id stays in the item list.
 */
const isGain = ({ bid, id }: ResourceValue, gain: number): boolean =>
  bid === ResourceType.ResourceBid && id === gain;
