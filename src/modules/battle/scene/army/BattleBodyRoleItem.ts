import { brushText, colors, inkText, outline } from '#controls/kit';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { sizes } from './formation';
import { pieceBody, pieceOf } from './piece';

const SIZE = sizes.leader;
/** Keeps names off the pieces. */
const GAP = 5;

/** The player who leads an army, in front of it. */
export class BattleBodyRoleItem extends pieceOf(
  viewOf(
    dialog(
      'BattleBodyRoleItem',
      { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5 },
      pieceBody(
        SIZE,
        brushText('RName', { text: '伍长', centerX: 0, centerY: 0, ...outline(5) }),
        inkText('Name', {
          fontSize: 22,
          color: colors.ink.number,
          ...outline(5),
        }),
      ),
    ),
  ),
) {
  setLeader(nickname: string, side: number): void {
    this.setSide(side);
    this.#placeName(nickname, side === 1);
  }

  /** Both leaders meet in the middle: one name stands below and one above, and long ones reach towards the enemy. */
  #placeName(nickname: string, isOwn: boolean): void {
    const { Name } = this;
    Name.text = nickname;
    const behind = Math.max(0, (SIZE - Name.width) / 2);
    Name.x = isOwn ? behind : SIZE - Name.width - behind;
    Name.y = isOwn ? SIZE + GAP : -Name.height - GAP;
  }
}
