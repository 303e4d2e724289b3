/*
 * Asks for the key of a battle record and passes the typed text to the 'Battle' model, which takes
 * over from there. The dialog opens on the top layer and hides itself before it calls the model.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { dialogPaper, inputField, mainButton } from '../kit';
import { popup } from '../Popup';

/** Shows a battle again by the key of its record. */
export class CheckBattleView extends popup(
  viewOf(
    dialog(
      'CheckBattleView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '查看战报', height: 290 },
        inputField('Record', { centerX: 0, top: 108, width: 452, prompt: '请输入战报' }),
        mainButton('BtnCheck', '确定', { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
) {
  static Show = () => CheckBattleView.open(undefined, LayerManager.top);

  override initEvent(): void {
    this.BtnCheck.addEventListener('click', this, this.check);
  }

  protected check(): void {
    this.hide();
    // The text goes on as it was typed, even when it is empty. Without a 'Battle' model the tap
    // only closes the dialog.
    ModuleManager.getModelByName('Battle')?.doCheckBattleRecord(this.Record.text);
  }
}
