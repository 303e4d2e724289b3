/*
 * Shows one maze as a row: name, coloured state label, description and at most one of two buttons
 * that share a place on the right. The row's record arrives as Data and commitData puts it on the
 * nodes, while initEvent passes clicks on with that record. The row judges nothing itself; whoever
 * listens decides what a click may do.
 */
import { colors, heading, kit, mainButton, paperText, plainButton } from '#controls/kit';
import type { TextKey } from '#data/content';
import { box, caption, htmlText, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';

export type MazeState = 'next' | 'walked' | 'cleared' | 'locked';

export interface MazeRow {
  id: number;
  name: string;
  state: MazeState;
}

/**
 * Text key and paper colour of the label by state. A maze that is next has neither, so commitData
 * falls back to no label and the plain text colour.
 */
const states = {
  next: undefined,
  walked: ['maze_attacking', 'good'],
  cleared: ['maze_cleared', 'soft'],
  locked: ['maze_notunlocking', 'bad'],
} as const;

/** A maze in the list. It fires "enter" and "sweep" with its record. */
export class MazeListItemRender extends viewOf(
  box(
    'MazeListItemRender',
    { width: 584, height: 82 },
    image('Frame', { skin: kit('row'), left: 0, right: 0, top: 0, bottom: 0, tappable: true }),
    heading('Name', { left: 18, top: 9 }),
    paperText('State', { left: 150, top: 12, fontSize: 20 }),
    htmlText('Information', { left: 18, top: 45, fontSize: 20, color: colors.paper.soft }),
    plainButton('Up', caption('maze_allattack'), { right: 14, centerY: 0, width: 110, height: 56 }),
    mainButton('Enter', caption('maze_enter'), { right: 14, centerY: 0, width: 110, height: 56 }),
  ),
) {
  declare Data: MazeRow;

  override initEvent(): void {
    // The frame stays tappable in all states, so "enter" also comes from locked and cleared rows,
    // where the button is hidden. The listener has to tell the states apart.
    for (const node of [this.Frame, this.Enter])
      node.addEventListener('click', this, () => this.dispatchEvent('enter', [this.Data]));
    this.Up.addEventListener('click', this, () => this.dispatchEvent('sweep', [this.Data]));
  }

  override commitData(): void {
    const { id, name, state } = this.Data;
    const [key, color] = states[state] ?? [];
    this.Frame.skin = kit(state === 'walked' ? 'row_selected' : 'row');
    this.Name.text = name;
    this.State.text = key ? DataManager.GetLanguage(key) : '';
    this.State.color = colors.paper[color ?? 'text'];
    // Needs the new name in place first, since it is measured here: a name 120 wide puts the label
    // at 154.
    this.State.left = this.Name.textWidth + 34;
    this.Information.html = DataManager.GetLanguage(`space_desc_${id}` as TextKey).replaceAll('￥', '#');
    this.Up.visible = state === 'cleared';
    this.Enter.visible = state === 'next' || state === 'walked';
    this.Name.alpha = this.Information.alpha = state === 'locked' ? 0.6 : 1;
  }
}
