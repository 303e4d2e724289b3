/*
 * Shows the six battlefields of the guild war and leads on to its other windows. The fields are
 * built from two lists of the same length, numbers for the member names and fields for the
 * headings, and set out in two columns. initEvent connects each field and button with the popup it
 * opens. The page does not hide itself but fires "close" for whoever shows it.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { backButton, ground, heading, numberText, paperText, plainButton, softText } from '#controls/kit';
import { box, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { UnionBattleMeleePopup } from './UnionBattleMeleePopup';
import { UnionBattleRankPopup } from './UnionBattleRankPopup';
import { UnionBattleRewPopup } from './UnionBattleRewPopup';

/**
 * Matched to numbers by position, so both lists must keep the same length and order.
 */
const fields = ['虎牢关', '官渡', '赤壁', '汉中', '夷陵', '五丈原'] as const;
/**
 * Kept as literals so that Render1 to Render6 and the names inside them are known to the type
 * checker. The index gives the position: number 4 has index 3, so it stands at left 297 and top 92
 * + 122 = 214, in the second column of the second row.
 */
const numbers = [1, 2, 3, 4, 5, 6] as const;

/** One of the six battlefields. */
const field = <const N extends (typeof numbers)[number]>(n: N, index: number) =>
  box(
    `Render${n}`,
    {
      left: (index % 2) * 297,
      top: 92 + Math.floor(index / 2) * 122,
      width: 291,
      height: 114,
      tappable: true,
    },
    ground('row'),
    box(
      `ItemNameBox${n}`,
      { left: 18, right: 18, top: 14, height: 32 },
      heading(`ItemDesc${n}`, { text: fields[index]!, left: 0, top: 0 }),
      softText(`ItemLevel${n}`, { text: `第${n}战场`, right: 0, top: 4 }),
    ),
    box(
      `DescBox${n}`,
      { left: 18, right: 18, bottom: 16, height: 28 },
      softText(`DescText${n}`, { text: '参战人数', left: 0, top: 2 }),
      numberText(`DescNum${n}`, { text: '0', right: 0, top: 0 }),
    ),
  );

/** The war of the guilds on its six battlefields. */
export default class UnionBattlePopup extends viewOf(
  dialog(
    'UnionBattlePopup',
    { left: 0, right: 0, top: 0, bottom: 0 },
    box(
      'HeiBox',
      { left: 0, right: 0, top: 0, height: 84 },
      box(
        'FamilyBox',
        { left: 4, top: 4, width: 270, height: 32 },
        paperText('FamilyDesc', { text: '占领军团：', left: 0, top: 0 }),
        heading('FamilyName', { text: '虚位以待', left: 116, top: -2 }),
      ),
      box(
        'UserBox',
        { left: 290, top: 4, width: 240, height: 32 },
        paperText('UserDesc', { text: '最强战将：', left: 0, top: 0 }),
        heading('UserName', { text: '虚位以待', left: 116, top: -2 }),
      ),
      box(
        'TimeBox',
        { left: 4, top: 46, width: 540, height: 28 },
        softText('TimeDesc1', { text: '军团战尚未开始', left: 0, top: 0 }),
        softText('TimeDesc2', { left: 200, top: 0 }),
        softText('TimeDesc3', { left: 380, top: 0 }),
      ),
    ),
    each(numbers, field),
    plainButton('BtnRew', '奖励', { left: 0, bottom: 0 }),
    plainButton('BtnDesc', '排名', { centerX: 0, bottom: 0 }),
    plainButton('BtnInfo', '规则', { right: 0, bottom: 0 }),
    backButton({ right: 0, top: 0 }),
  ),
) {
  override initEvent(): void {
    // Written out one by one, so the compiler notices a name that does not exist. The popup is
    // opened without being told which field was tapped.
    for (const one of [this.Render1, this.Render2, this.Render3, this.Render4, this.Render5, this.Render6])
      one.addEventListener('click', this, () => UnionBattleMeleePopup.open());
    this.BtnRew.addEventListener('click', this, () => UnionBattleRewPopup.open());
    // BtnDesc leads to the ranking, in spite of its name; the rules are behind BtnInfo.
    this.BtnDesc.addEventListener('click', this, () => UnionBattleRankPopup.open());
    this.BtnInfo.addEventListener('click', this, () => ExplainPopup.Show(text('union_battleinfo')));
    // Only an event, since this class is built without popup() and whoever shows the page has to
    // take it away.
    this.BtnClose.addEventListener('click', this, () => this.dispatchEvent('close'));
  }
}
