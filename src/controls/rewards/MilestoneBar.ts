import { ClaimState } from '#data/ClaimState';
import { box, button, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { goldBar, heading, numberText, outline } from '../kit';
import { pulse } from '../pulse';

const PLACES = 6;
const LEFT = 22;
const WIDTH = 490;

interface MilestoneBarData {
  done: number;
  /** Where each chest stands, and its `ClaimState`. The last one ends the bar. */
  chests: readonly { at: number; state: number }[];
  /** What stands below a chest in each state. */
  captions: readonly [string, string, string];
}

/**
 * How far something has got, with up to six chests on the way. A tap on one fires "look" with its place. `Track` lies behind
 * them, for who lists them all.
 */
export class MilestoneBar extends viewOf(
  box(
    'MilestoneBar',
    { width: 584, height: 76 },
    box('Track', { left: 0, right: 0, top: 0, height: 76 }),
    goldBar('Progress', { x: LEFT, y: 46, width: WIDTH }),
    each([0, 1, 2, 3, 4, 5] as const, (place) =>
      button(
        `Sche${place}`,
        { skin: 'images/HangupThree/chest.png', width: 62, height: 58, y: 47, anchorX: 0.5, anchorY: 0.5 },
        numberText(`Num${place}`, { fontSize: 20, centerX: 0, top: -20 }),
        heading(`Lab${place}`, { fontSize: 20, centerX: 0, top: 36, color: '#ffffff', ...outline(4) }),
      ),
    ),
  ),
) {
  declare Data: MilestoneBarData;

  override initEvent(): void {
    numbered<MilestoneBar, 'Sche'>(this, 'Sche', 0, PLACES).forEach((chest, index) =>
      chest.addEventListener('click', this, () => this.dispatchEvent('look', [index])),
    );
  }

  override commitData(): void {
    const { done, chests, captions } = this.Data;
    const full = chests.at(-1)?.at ?? 0;
    const counts = numbered<MilestoneBar, 'Num'>(this, 'Num', 0, PLACES);
    const labels = numbered<MilestoneBar, 'Lab'>(this, 'Lab', 0, PLACES);
    this.Progress.value = full ? Math.min(1, done / full) : 0;
    numbered<MilestoneBar, 'Sche'>(this, 'Sche', 0, PLACES).forEach((node, index) => {
      const chest = chests[index];
      node.visible = chest !== undefined;
      pulse(node, chest?.state === ClaimState.claimable);
      if (!chest) return;
      node.x = LEFT + (WIDTH * chest.at) / full;
      node.alpha = chest.state === ClaimState.claimed ? 0.55 : 1;
      counts[index]!.text = String(chest.at);
      labels[index]!.text = captions[chest.state as 0 | 1 | 2] ?? '';
    });
  }
}
