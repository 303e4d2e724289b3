/*
 * Makes two popups out of one layout with a title, a wrapped text and a button. The helper builds
 * the view from the name of the dialog, its title and its text; the classes add only the way to
 * open them.
 */
import { dialogPaper, mainButton, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';

const rest = (name: string, title: string, info: string) =>
  viewOf(
    dialog(
      name,
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title, height: 260 },
        paperText('Info', { text: info, left: 44, right: 44, top: 100, align: 'center', wrap: true }),
        mainButton('Confirm', '确定', { centerX: 0, bottom: 32 }),
      ),
    ),
  );

export class SpaceBattleRecoveryPopup extends popup(
  rest('SpaceBattleRecoveryPopup', '休整', '在营地休整，恢复全队生命。'),
) {
  static Show = () => SpaceBattleRecoveryPopup.open();
}

export class SpaceBattleResurrectionPopup extends popup(
  rest('SpaceBattleResurrectionPopup', '复活', '在医帐救治一名阵亡的武将。'),
) {
  static Show = () => SpaceBattleResurrectionPopup.open();
}
