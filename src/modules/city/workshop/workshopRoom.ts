/*
 * Draws the picture at the top of a workshop and animates it. The scene supplies the pictures,
 * positions and tool movement, while showWork turns the state given by the popup into fire, tool,
 * piece and rays. The fire and the turning of the rays are started once in initUI; showWork merely
 * changes what is visible and whether the tool moves.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { kit } from '#controls/kit';
import { pulse } from '#controls/pulse';
import type { ResourceValue } from '#data/messages/common';
import { animation, box, dialog, frameAnimation, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import type { Scene } from './scenes';

/** The size of what is being made. */
const PRODUCT = 66;
/** How bright the fire burns while nobody works. */
const EMBERS = 0.45;

/**
 * The work position is the middle of the product's lower edge, as the anchors 0.5 and 1 say. The
 * rays are anchored at their centre, so they sit half a product higher: with work.y at 200 their
 * centre is at 200 - 33 = 167.
 */
const roomLayout = ({ picture, fire, work, blank, tool, move }: Scene) =>
  dialog(
    'WorkshopRoom',
    { width: 552, height: 230 },
    image('', { skin: picture, left: 0, right: 0, top: 0, bottom: 0 }),
    frameAnimation('Fire', { ...fire, tappable: false }),
    image('Rays', {
      skin: kit('rays'),
      width: 210,
      height: 210,
      anchorX: 0.5,
      anchorY: 0.5,
      x: work.x,
      y: work.y - PRODUCT / 2,
      tappable: false,
    }),
    image('Blank', { skin: blank, ...work, anchorX: 0.5, anchorY: 1 }),
    box(
      'Work',
      { ...work, width: PRODUCT, height: PRODUCT, anchorX: 0.5, anchorY: 1 },
      view('Product', GoodsItemRender, { scaleX: PRODUCT / 100, scaleY: PRODUCT / 100 }),
    ),
    image('Tool', { ...tool, tappable: false }),
    animation('Moves', { tracks: { Tool: move } }),
    animation('Turn', {
      tracks: {
        Rays: {
          rotation: [
            [0, 0],
            [900, 360],
          ],
        },
      },
    }),
  );

/**
 * A finished product has isDone set and isRunning unset; with neither flag the room is at rest.
 */
interface Work {
  isRunning: boolean;
  /** What is being made or waits to be fetched; without it the master practises. */
  product?: ResourceValue | undefined;
  isDone: boolean;
}

/** A workshop as the player looks into it: the fire, the tool, and what is being made. */
export const workshopRoom = (scene: Scene) =>
  class WorkshopRoom extends viewOf(roomLayout(scene)) {
    /**
     * The rays turn all the time, even while hidden, so showWork needs no more than their
     * visibility.
     */
    override initUI(): void {
      this.Product.IsShow = false;
      this.Product.Name.visible = false;
      void this.Fire.loadAtlas(GameConfig.getAnimationPath('fire'));
      this.Fire.play();
      this.Turn.play(0, true);
    }

    showWork({ isRunning, product, isDone }: Work): void {
      this.Fire.alpha = isRunning ? 1 : EMBERS;
      // The popup calls this on every redraw, so a movement that is already playing is left alone;
      // starting it again would make the tool jump.
      if (!isRunning) this.Moves.stop(0);
      else if (!this.Moves.isPlaying) this.Moves.play(0, true);
      // The blank stands for practice only, so it gives way as soon as there is a product.
      this.Blank.visible = isRunning && !product;
      this.Work.visible = product !== undefined;
      this.Product.Data = product;
      this.Rays.visible = isDone;
      pulse(this.Work, isDone);
    }
  };
