/*
 * Draws a layer as a net of tappable nodes and opens what lies on those within reach. The cells
 * and the rule for neighbours come from layer, the popup for a type from popups, and the data of a
 * cell from JsonSpaceBattle. HERE says where the player stands; drawing and tapping both test
 * against it, so what looks reachable is also what reacts.
 */
import { heading, kit, mainButton, plainButton } from '#controls/kit';
import { moduleWindow, windowLayout } from '#controls/window';
import { each, image, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { cells, isNext, spotOf } from './layer';
import { popups } from './popups';
import { SpaceBattleArrayPopup } from './SpaceBattleArrayPopup';
import { SpaceBattleBuffPopup } from './SpaceBattleBuffPopup';

const CELL = { width: 160, height: 78 } as const;
/**
 * Measured from one node to the next, so 186 - 160 = 26 stay free across and 100 - 78 = 22 down.
 */
const PITCH = { x: 186, y: 100 } as const;
const MIDDLE = 292;

/**
 * Gives the top left corner of a cell. Cell 4 is the first of three in row 2, so aside is -1: x =
 * 292 - 186 - 80 = 26 and y = 6 + 200 = 206.
 */
const placeOf = (cell: number) => {
  const { row, aside } = spotOf(cell);
  return { x: MIDDLE + aside * PITCH.x - CELL.width / 2, y: 6 + row * PITCH.y };
};

/** Where the player stands, and on which layer. */
const HERE = { cell: 2, layer: 1 } as const;

/** A way through nodes, of which each brings something else. */
export class SpaceBattleView extends moduleWindow(
  viewOf(
    windowLayout(
      'SpaceBattleModule',
      { title: '征途' },
      panel(
        'BoxPanel',
        { left: 18, right: 18, top: 84, bottom: 100 },
        each(cells, (cell) =>
          image(
            `Checkpoint${cell}`,
            { ...placeOf(cell), ...CELL, tappable: true },
            image(`CurrentPos${cell}`, { left: 0, right: 0, top: 0, bottom: 0 }),
            heading(`CheckpointName${cell}`, { centerX: 0, centerY: 0 }),
          ),
        ),
      ),
      plainButton('Shop', '商店', { left: 20, bottom: 24 }),
      plainButton('Gain', '加成', { centerX: 0, bottom: 24 }),
      mainButton('Arraying', '布阵', { right: 20, bottom: 24 }),
    ),
  ),
) {
  /**
   * In these three lists index 0 belongs to cell 1. That holds as long as the cells are numbered
   * from 1 without a gap.
   */
  #nodes = numbered<SpaceBattleView, 'Checkpoint'>(this, 'Checkpoint', 1, cells.length);
  #names = numbered<SpaceBattleView, 'CheckpointName'>(this, 'CheckpointName', 1, cells.length);
  #marks = numbered<SpaceBattleView, 'CurrentPos'>(this, 'CurrentPos', 1, cells.length);

  override initEvent(): void {
    for (const [index, node] of this.#nodes.entries())
      node.addEventListener('click', this, this.visit, [index + 1]);
    this.Arraying.addEventListener('click', this, () => SpaceBattleArrayPopup.Show());
    this.Gain.addEventListener('click', this, () => SpaceBattleBuffPopup.Show());
  }

  override commitData(): void {
    for (const [index, cell] of cells.entries()) {
      this.#names[index]!.text = StringHelper.unicodeDecode(rowOf(cell)?.name);
      this.#marks[index]!.skin = cell === HERE.cell ? kit('select') : '';
      // From cell 2, half a step left of the middle, the way leads to 4 and 5; cell 6 is one and a
      // half steps off and stays plain.
      this.#nodes[index]!.skin = kit(isNext(HERE.cell, cell) ? 'row_selected' : 'row');
      this.#nodes[index]!.alpha = cell === HERE.cell || isNext(HERE.cell, cell) ? 1 : 0.6;
    }
  }

  protected visit(cell: number): void {
    const row = rowOf(cell);
    // A tap on a cell without data, out of reach or of a type that popups doesn't know does
    // nothing.
    if (row && isNext(HERE.cell, cell)) popups[row.type]?.Show();
  }
}

/**
 * The table counts on through the layers: with 19 cells in each, layer 1 has the rows 1 to 19 and
 * layer 2 would start at 20.
 */
const rowOf = (cell: number) =>
  DataManager.getJsonItem('JsonSpaceBattle', cell + (HERE.layer - 1) * cells.length);
