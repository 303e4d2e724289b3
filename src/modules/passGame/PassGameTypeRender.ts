/*
 * Draws one difficulty as a tab from a plain record. It keeps no state: the view builds new
 * records for each draw, and commitData copies name and selection onto the button.
 */
import { colors, kit } from '#controls/kit';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';

export interface Difficulty {
  id: number;
  name: string;
  selected: boolean;
}

/**
 * Shared by box and button, so the button fills its cell.
 */
const SIZE = { width: 100, height: 54 } as const;

/** A difficulty among the others. */
export class PassGameTypeRender extends viewOf(
  box(
    'PassGameTypeRender',
    SIZE,
    button('BtnBossName', {
      ...SIZE,
      skin: kit('tab'),
      labelSize: 22,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    }),
  ),
) {
  declare Data: Difficulty;

  override commitData(): void {
    this.BtnBossName.label = this.Data.name;
    this.BtnBossName.selected = this.Data.selected;
  }
}
