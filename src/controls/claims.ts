import { ClaimState } from '#data/ClaimState';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { group, view } from '#engine/layout';
import { HItemListRender4 } from './items/strips';
import { fit } from './items/itemCell';
import { buttonLooks, claimButton, colors, ground, heading, numberText } from './kit';
import { pulse } from './pulse';

/** What the button says before, while and after a reward can be claimed. */
export type ClaimCaptions = readonly [open: string, claim: string, claimed: string];

interface ClaimButton {
  /** One of `ClaimState`. */
  state: number;
  captions?: ClaimCaptions;
  /** Whether the button leads to where the reward is earned; otherwise it waits, used up. */
  leads?: boolean;
  /** Whether a tap tells why there is nothing to claim. */
  explains?: boolean;
}

const looks = [buttonLooks.plain, buttonLooks.claim, buttonLooks.done] as const;

/** Draws a `claimButton` in one of its three states. */
export function showClaimButton(
  button: Button,
  {
    state,
    leads = false,
    explains = false,
    captions = [leads ? '前往' : '未达成', '领取', '已领取'],
  }: ClaimButton,
): void {
  const isClaimable = state === ClaimState.claimable;
  const look = explains && state === ClaimState.open ? buttonLooks.waiting : (looks[state] ?? looks[0]);
  Object.assign(button, look, {
    label: captions[state] ?? captions[0],
    disabled: !isClaimable && !explains && !(state === ClaimState.open && leads),
    labelDisabledColor: state === ClaimState.claimed ? buttonLooks.done.labelColor : '#5c5648',
  });
  pulse(button, isClaimable);
}

export interface Claim extends ClaimButton {
  title: string;
  /** "kind,id,count|…" */
  rewards: string;
  /** How far the player is, and how far they have to get; or what else stands there, such as how often it can be claimed. */
  progress?: readonly [done: number, needed: number] | string;
}

/** From the strip's left edge to the row's, and the button's width with what is around it. */
const LEFT = 18;
const RIGHT = 148;

/**
 * A reward for something that the player does: title, progress, the rewards and the button that claims them. It stands in
 * a cell of 100 height; `showClaim` fills it. The nodes can have other names.
 */
export const claimRow = <
  const Title extends string = 'Title',
  const Progress extends string = 'Progress',
  const Rewards extends string = 'Rewards',
  const Claim extends string = 'BtnClaim',
>({
  title = 'Title' as Title,
  progress = 'Progress' as Progress,
  rewards = 'Rewards' as Rewards,
  claim = 'BtnClaim' as Claim,
}: { title?: Title; progress?: Progress; rewards?: Rewards; claim?: Claim } = {}) =>
  group(
    ground('row'),
    heading(title, { left: LEFT, top: 14 }),
    numberText(progress, { right: RIGHT, top: 16, fontSize: 20 }),
    view(rewards, HItemListRender4, { left: LEFT, top: 50 }),
    claimButton(claim, '', { width: 116, height: 56, right: 16, centerY: 0 }),
  );

interface ClaimRow {
  Title: Label;
  Progress?: Label;
  Rewards: HItemListRender4;
  BtnClaim: Button;
}

export function showClaim({ Title, Progress, Rewards, BtnClaim }: ClaimRow, claim: Claim): void {
  const { title, rewards, progress } = claim;
  const room = Title.parent!.width - LEFT - RIGHT;
  if (Progress) {
    if (typeof progress === 'object') {
      const [done, needed] = progress;
      Progress.text = `${done}/${needed}`;
      Progress.color = colors.paper[done >= needed ? 'good' : 'bad'];
    } else {
      Progress.text = progress ?? '';
      Progress.color = colors.paper.soft;
    }
  }
  Title.text = title;
  fit(Title, room - (Progress?.text ? Progress.textWidth + 12 : 0), [24, 18]);
  Rewards.setData(undefined, rewards, room, 40);
  showClaimButton(BtnClaim, claim);
}
