/*
 * Shows the halos that the step given as Data can bring, each with its chance in percent.
 * commitData goes through the entries of halosOn in their order and fills the numbered places with
 * them, finding each halo's id in the table by its quality.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { heading } from '#controls/kit';
import { halosOn } from '#data/blessing';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { dialog, each, group, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { DataManager } from '#managers/DataManager';

/**
 * The side of an item on the screen. Items are scaled to 84 / 100 = 0.84, and the share starts 84
 * + 6 = 90 into each pitch of 142, which leaves it 52.
 */
const CELL = 84;
const PITCH = 142;

/** The halos that a step brings, and how often. */
export class Yield extends viewOf(
  dialog(
    'Yield',
    { width: 3 * PITCH, height: CELL },
    each([0, 1, 2], (place) =>
      group(
        view(`Halo${place}`, GoodsItemRender, { x: place * PITCH, scaleX: CELL / 100, scaleY: CELL / 100 }),
        heading(`Share${place}`, { x: place * PITCH + CELL + 6, centerY: 0, fontSize: 20 }),
      ),
    ),
  ),
) {
  declare Data: number;

  override commitData(): void {
    const rows = Object.values(DataManager.getJson('JsonZhenQi'));
    const halos = numbered<Yield, 'Halo'>(this, 'Halo', 0, 3);
    const shares = numbered<Yield, 'Share'>(this, 'Share', 0, 3);
    // There are three places, so halosOn may give three entries at most; a fourth would find no
    // place to fill.
    halosOn(this.Data).forEach(({ quality, share }, place) => {
      // The first row of that quality is taken; if the table has none, the id is 0.
      const id = rows.find((row) => row.quality === quality)?.id ?? 0;
      halos[place]!.Data = new ResourceValue({ bid: ResourceType.GenuineEnergyBid, id, num: 1 });
      shares[place]!.text = `${share}%`;
    });
  }
}
