import { dialog, label, panel } from '#engine/layout';
import { Logger } from '#engine/Logger';
import { viewOf } from '#engine/View';
import { LayerManager } from '#managers/LayerManager';
import { inkButton, pictureButton } from '../kit';
import { popup } from '../Popup';

/** Characters that are kept; older ones go. */
const LONGEST = 20_000;

/** The log on the screen, for devices without a console. It listens from its first opening on. */
export class DebugPopup extends popup(
  viewOf(
    dialog(
      'DebugPopup',
      { width: 640, height: 1136, passThrough: true },
      panel(
        'TxtPanel',
        { left: 10, right: 10, top: 10, bottom: 10, tappable: false },
        label('TxtLabel', { width: 620, wrap: true, fontSize: 20, color: '#ff8a70' }),
      ),
      pictureButton('Close', 'btn_close', { right: 0, top: 0, width: 60, height: 60 }),
      inkButton('BtnClear', '清理', { right: 10, bottom: 10, width: 98 }),
    ),
  ),
  { life: 'kept', opening: false, closing: false, overlay: false },
) {
  static Show(): void {
    const popup = DebugPopup.open(undefined, LayerManager.battle);
    Logger.copy = (text) => popup.addLog(text);
  }

  override initEvent(): void {
    this.BtnClear.addEventListener('click', this, this.clear);
  }

  /** Puts the text behind what is there, without a line break of its own. */
  addLog(text: string): void {
    this.TxtLabel.text = (this.TxtLabel.text + text).slice(-LONGEST);
    this.TxtPanel.refresh();
    this.TxtPanel.scrollToEnd();
  }

  clear(): void {
    this.TxtLabel.text = '';
    this.TxtPanel.refresh();
  }
}
