import { brushText, colors, inkText } from '#controls/kit';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { sizes } from './formation';
import { groundOf, pieceBody, pieceOf } from './piece';

const SIZE = sizes.leader;

/** The player who leads an army, in front of it. */
export class BattleBodyRoleItem extends pieceOf(
  viewOf(
    dialog(
      'BattleBodyRoleItem',
      { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5 },
      pieceBody(
        SIZE,
        brushText('RName', { text: '伍长', centerX: 0, centerY: 0, stroke: 5, strokeColor: '#1a0f08' }),
        inkText('Name', {
          centerX: 0,
          y: SIZE,
          fontSize: 22,
          color: colors.ink.number,
          stroke: 5,
          strokeColor: '#1a0f08',
        }),
      ),
    ),
  ),
) {
  setLeader(nickname: string, side: number): void {
    this.direction = side;
    this.Bg.skin = groundOf(side);
    this.Name.text = nickname;
  }
}
