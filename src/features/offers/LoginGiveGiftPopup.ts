/*
 * Lists the gifts of the first eight days and leads to the activity that `SIGN_IN` names. The list
 * is fixed text, laid out from `days` when the class is declared, so nothing is filled in on
 * opening.
 */
import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { jumpToActivity } from '#controls/hud/activityJump';
import { colors, dialogPaper, ground, heading, mainButton, numberText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { hidePopup } from '#controls/popups';

const SIGN_IN = 1023;

/**
 * The order sets place and names: the first entry becomes `Day1` and `Tips2`, since `Tips1` is the
 * line above the list. Gifts that begin with 稀有 stand out in another colour.
 */
const days = [
  ['第一天：', '元宝、精炼石'],
  ['第二天：', '稀有金将-张飞'],
  ['第三天：', '橙七绝防具'],
  ['第四天：', '大量武将培养材料'],
  ['第五天：', '橙七绝武器'],
  ['第六天：', '大量元宝'],
  ['第七天：', '稀有金将-郭嘉'],
  ['第八天：', '大量武将培养材料'],
] as const;
/**
 * Height of one row. Eight rows make a box of 8 * 48 + 16 = 400; the paper's own height is fixed
 * and doesn't grow with `days`.
 */
const PITCH = 48;

/** Tells what the first eight days bring. */
export class LoginGiveGiftPopup extends popup(
  viewOf(
    dialog(
      'LoginGiveGiftPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '登录大礼', width: 540, height: 640 },
        numberText('Tips1', { text: '八日寻访，日日有惊喜', centerX: 0, top: 84, fontSize: 28 }),
        box(
          '',
          { left: 40, right: 40, top: 132, height: days.length * PITCH + 16 },
          ground('row'),
          ...days.flatMap(([day, gift], index) => [
            softText(`Day${index + 1}`, { text: day, left: 40, top: 18 + index * PITCH, fontSize: 22 }),
            heading(`Tips${index + 2}`, {
              text: gift,
              left: 160,
              top: 18 + index * PITCH,
              fontSize: 22,
              color: gift.startsWith('稀有') ? colors.paper.number : colors.paper.text,
            }),
          ]),
        ),
        mainButton('GoTo', '前往', { centerX: 0, bottom: 28, width: 220 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => LoginGiveGiftPopup.open();

  override initEvent(): void {
    this.GoTo.addEventListener('click', this, this.goThere);
  }

  protected goThere(): void {
    // Closed by name, together with this dialog, so that none of the three stays open when the
    // activity is shown.
    for (const name of ['SuperfirstreChargeTipsPopup', 'MonthlyCardVTipsPopup'] as const) hidePopup(name);
    this.hide();
    jumpToActivity(SIGN_IN);
  }
}
