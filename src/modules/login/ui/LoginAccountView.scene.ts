/*
 * Lays out the account login: the shared account rows above two buttons. The confirmation row
 * covers 240 to 292, and the buttons begin at 420 - 30 - 62 = 328.
 */
import { backdrop, closeHint, mainButton, plainButton, plainFrame } from '#controls/kit';
import { box, dialog } from '#engine/layout';
import { accountFields } from './fields';

export default dialog(
  'LoginAccountView',
  { width: 640, height: 1136 },
  backdrop('BtnClose'),
  box(
    '',
    { width: 540, height: 420, centerX: 0, top: 420, tappable: true },
    plainFrame('登录'),
    ...accountFields(240),
    plainButton('BtnRegister', '注册', { left: 36, bottom: 30, width: 180, height: 62 }),
    mainButton('BtnConfirm', '登录', { right: 36, bottom: 30, width: 266, height: 62 }),
    closeHint('CloseLabel'),
  ),
);
