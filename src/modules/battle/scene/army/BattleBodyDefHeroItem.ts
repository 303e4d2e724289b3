import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { sizes } from './formation';
import { pieceBody, pieceOf } from './piece';

const SIZE = sizes.guard;

/** One of the many in the last ranks of an army; it has no name. */
export class BattleBodyDefHeroItem extends pieceOf(
  viewOf(
    dialog(
      'BattleBodyDefHeroItem',
      { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5 },
      pieceBody(SIZE, image('', { skin: 'images/Battle/soldier.png', centerX: 0, centerY: 0 })),
    ),
  ),
) {
  override initUI(): void {
    super.initUI();
    // Too small to be read on one so far away.
    this.DeadLabel.text = '';
  }
}
