import { box, button, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { inkText, kit, redDot } from '../kit';
import { type Entry, isRed } from './entries';
import { currentEntry } from './navigation';

const width = 80;
const height = 74;

/** One main entry below the screen: brighter on red while its window is shown. */
export class CitySubNavigationsItemRender extends viewOf(
  dialog(
    'CitySubNavigationsItemRender',
    { width, height },
    button(
      'button',
      { skin: kit('nav'), width, height, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
      box(
        '',
        { centerX: 0, top: 6, width: 44, height: 40 },
        image('Icon', { width: 40, height: 40, centerX: 0 }),
        redDot('Red', { right: -10, top: -4 }),
      ),
      inkText('labelname', { fontSize: 20, centerX: 0, top: 46 }),
    ),
  ),
) {
  declare Data: Entry;

  override commitData(): void {
    const { name, label } = this.Data;
    this.name = name;
    this.labelname.text = DataManager.GetLanguage(label);
    this.onRender();
  }

  /** Draws what changes while the entry stays: its red dot, and whether it is the open one. */
  onRender(): void {
    this.Red.visible = isRed(this.Data);
    this.openSelect(this.Data.name === currentEntry());
  }

  openSelect(isOpen: boolean): void {
    this.button.selected = isOpen;
    this.Icon.skin = `images/City/nav_${this.Data.name}${isOpen ? '_selected' : ''}.png`;
    this.labelname.color = isOpen ? '#fff6e0' : '#d8c49a';
  }
}
