/*
 * Builds the nodes that the pieces of an army share, and gives a view made from them the power to
 * fall and rise. `pieceBody` lays out the nodes and `pieceOf` extends a view class that has them,
 * so both depend on the same names. A fall greys `Body`, shows the label and fades `Content`; a
 * rise takes back all three.
 */
import { outline } from '#controls/kit';
import { glide, moving, type Motions } from '#controls/fight/motions';
import type { Image } from '#engine/Image';
import { box, type Definition, type Group, image, label } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { Made, View, ViewClass } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';

/** A warrior of an army, who can fall and rise again. */
export interface Piece extends Motions {
  isFallen: boolean;
  setSide(side: number): void;
  fall(speed: number): void;
  rise(): void;
}

/** What all pieces are made of: a round ground in the colour of the side, and what tells the piece apart. */
export const pieceBody = <const Face extends readonly (Definition | Group)[]>(size: number, ...face: Face) =>
  box(
    'Root',
    { x: size / 2, y: size / 2, width: size, height: size, anchorX: 0.5, anchorY: 0.5 },
    box(
      'Content',
      { width: size, height: size },
      box('Body', { width: size, height: size }, image('Bg', { width: size, height: size }), ...face),
      label('DeadLabel', {
        text: '阵亡',
        centerX: 0,
        centerY: 0,
        fontSize: 28,
        bold: true,
        color: '#ff8a70',
        ...outline(4),
        visible: false,
      }),
    ),
  );

type Parts = Record<'Root' | 'Content' | 'Body' | 'DeadLabel', Node> & { Bg: Image };

export function pieceOf<B extends ViewClass<View & Parts>>(
  Base: B,
): (new (made: Made) => InstanceType<B> & Piece) & Pick<typeof View, 'create'> {
  class Fallible extends moving(Base as ViewClass<View & Parts>) implements Piece {
    isFallen = false;

    override destroy(): void {
      // The fade may still be running, and must not go on with a node that is gone.
      Tween.clear(this.Content);
      super.destroy();
    }

    setSide(side: number): void {
      this.direction = side;
      this.Bg.skin = `images/Battle/${side === 1 ? 'atk_bg' : 'def_bg'}.png`;
    }

    fall(speed: number): void {
      // A second call while fallen changes nothing, so the fade isn't started again.
      if (this.isFallen) return;
      this.isFallen = true;
      this.DeadLabel.visible = true;
      this.Body.filters = ColorHelper.GetGrayScaleFilter();
      // The label lies beside `Body` in `Content`: it keeps its colour but fades along. At speed 2
      // the two times are 250 and 500.
      void glide(this.Content, { alpha: 0 }, 500 / speed, undefined, 1000 / speed);
    }

    rise(): void {
      this.isFallen = false;
      this.DeadLabel.visible = false;
      this.Body.filters = undefined;
      // Stopped before alpha is set back, or a fade under way would lower it again.
      Tween.clear(this.Content);
      this.Content.alpha = 1;
    }
  }
  return Fallible as never;
}
