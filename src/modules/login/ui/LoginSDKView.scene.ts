/*
 * Lays out a login with three ways in: by phone, by account and as a quick game. Each tab has a
 * pane in the strip `BoxMobile`, which lies inside a clipping box the size of a single pane.
 * Moving the strip therefore changes the pane that is seen; the layout itself only sets the start,
 * with the phone pane in view.
 */
import {
  backdrop,
  closeHint,
  colors,
  inputField,
  kit,
  mainButton,
  paperText,
  plainButton,
  plainFrame,
  softText,
} from '#controls/kit';
import { box, button, dialog, image, label } from '#engine/layout';
import { accountFields } from './fields';

/** The panes lie side by side in a strip that is moved along. */
const PITCH = 615;

/**
 * `caption` is the name of the label inside, and `text` is what it says. Tabs are 160 wide and 168
 * apart, so indexes 0, 1 and 2 give x 34, 202 and 370 with gaps of 8.
 */
const tab = <const Name extends string, const Caption extends string>(
  name: Name,
  caption: Caption,
  text: string,
  index: number,
) =>
  button(
    name,
    { skin: kit('tab'), x: 34 + index * 168, y: 92, width: 160, height: 54 },
    label(caption, { text, fontSize: 22, bold: true, centerX: 0, centerY: 0 }),
  );

/**
 * Size of the clipping box and of each pane in it. It must stay narrower than `PITCH`, or the edge
 * of the next pane would show; now 615 - 520 = 95 stay hidden between two.
 */
const pane = { width: 520, height: 310 };

/**
 * The panes begin at 0, 615 and 1230, so the strip has to stand at minus that x to show one. A
 * tab's index and its pane's place in the strip must agree.
 */
export default dialog(
  'LoginSDKView',
  { width: 640, height: 1136 },
  backdrop('BtnClose'),
  box(
    '',
    { width: 568, height: 490, centerX: 0, top: 350, tappable: true },
    plainFrame('手机登录'),
    tab('BtnPhone', 'BtnLab0', '手机登录', 0),
    tab('BtnAccount', 'BtnLab1', '账号登录', 1),
    tab('BtnFast', 'BtnLab2', '快速游戏', 2),
    image('', { skin: kit('divider'), left: 34, right: 34, top: 146, height: 4 }),
    box(
      '',
      { ...pane, clips: true, centerX: 0, top: 156 },
      box(
        'BoxMobile',
        { width: PITCH * 3, height: pane.height },
        box(
          'BoxPhone',
          pane,
          inputField('PhoneNum', {
            prompt: '请输入手机号',
            accept: '0-9',
            maxLength: 11,
            centerX: 0,
            y: 36,
            width: 468,
            height: 56,
          }),
          inputField('Verification', {
            prompt: '请输入验证码',
            accept: '0-9',
            maxLength: 6,
            left: 26,
            y: 108,
            width: 276,
            height: 56,
          }),
          plainButton('BtnVerification', '获取验证码', { right: 26, top: 107, width: 178, height: 58 }),
          mainButton('PhoneLogin', '登录', { centerX: 0, top: 206, width: 280, height: 66 }),
        ),
        box(
          'BoxAccount',
          { ...pane, x: PITCH },
          ...accountFields(150),
          plainButton('BtnRegister', '注册', { left: 26, top: 222, width: 180, height: 62 }),
          mainButton('BtnAccountLonin', '登录', { right: 26, top: 222, width: 266, height: 62 }),
        ),
        box(
          'BoxFast',
          { ...pane, x: PITCH * 2 },
          paperText('', { text: '快速注册账号密码由系统提供', centerX: 0, top: 44, bold: true }),
          softText('', { text: '玩家可在【账号登录】登录', centerX: 0, top: 88 }),
          softText('', {
            text: '快速游戏请务必记住账号密码，以防遗忘造成损失',
            color: colors.paper.number,
            centerX: 0,
            top: 122,
          }),
          mainButton('BtnFastLogin', '快速游戏', { centerX: 0, top: 190, width: 280, height: 66 }),
        ),
      ),
    ),
    closeHint(),
  ),
);
