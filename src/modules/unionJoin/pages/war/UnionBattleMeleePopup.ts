/*
 * Lays out the window of one battlefield, with the player's counts in two columns at the top and a
 * list of places below. The helper counted builds each pair of words and number. Its const type
 * parameters keep the given names as literal types, so each name can become a typed member of the
 * view. commitData only sets how many rows the list has; what a row says comes from its layout.
 */
import { closeButton, dialogPaper, ground, heading, numberText, plainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';

/**
 * The number of rows in the list.
 */
const PLACES = 4;

/** What is counted of the player, under names of its own. */
const counted = <const Name extends string, const Label extends string, const Count extends string>(
  [name, label, count]: readonly [Name, Label, Count],
  words: string,
  left: number,
  top: number,
) =>
  box(
    name,
    { left, top, width: 230, height: 30 },
    softText(label, { text: words, left: 0, top: 0 }),
    numberText(count, { text: '0', left: 110, top: -2 }),
  );

/**
 * Has no commitData, so each row keeps the texts written here and does not depend on its entry in
 * the list. The button starts out disabled.
 */
class UnionBattleMeleeRender extends viewOf(
  box(
    'UnionBattleMeleeRender',
    { width: 540, height: 80 },
    ground('row'),
    heading('NameDesc', { text: '虚位以待', left: 18, top: 10 }),
    softText('FamilyName', { text: '【本军团】', left: 12, bottom: 10 }),
    softText('StateDesc', { text: '正常', left: 280, top: 14 }),
    softText('IsFamily', { text: '本军团', left: 280, bottom: 10 }),
    plainButton('BtnBattle', '挑战', { right: 14, centerY: 0, width: 110, height: 56, disabled: true }),
  ),
) {}

/** Who fights on one battlefield. */
export class UnionBattleMeleePopup extends popup(
  viewOf(
    dialog(
      'UnionBattleMeleePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '混战', close: 'BoxClose', width: 600, height: 640 },
        closeButton(),
        counted(['RankBox', 'RankDesc', 'RankNum'], '当前排名：', 40, 92),
        counted(['IntegralBox', 'IntegralDesc', 'IntegralNum'], '当前积分：', 300, 92),
        counted(['KillBox', 'KillDesc', 'KillNum'], '击败人数：', 40, 126),
        counted(['StatusBox', 'StatusDesc', 'StatusNum'], '剩余状态：', 300, 126),
        counted(['BuffBox', 'BuffDesc', 'BuffNum'], '战意加成：', 40, 160),
        softText('InfoDesc', { text: '击败敌军可获得积分', left: 300, top: 160 }),
        list('BattleList', {
          left: 30,
          right: 30,
          top: 204,
          bottom: 34,
          itemRender: UnionBattleMeleeRender,
          repeatX: 1,
          gapY: 8,
        }),
      ),
    ),
  ),
  { closedBy: ['BoxClose', 'BtnClose'] },
) {
  override commitData(): void {
    // Gives [0, 0, 0, 0]. Only the length matters, since the rows do not read the zeros. fill is
    // needed because Array(4) alone has empty slots, which many array methods skip.
    this.BattleList.array = Array<number>(PLACES).fill(0);
  }
}
