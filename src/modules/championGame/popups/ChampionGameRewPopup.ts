/*
 * Tells the player the rank, the matches played and the matches won that a settlement message
 * holds. The layout makes three pairs of caption and number from two parallel arrays, and
 * commitData fills the numbers and the player's name.
 */
import { dialogPaper, heading, numberText, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { PushPinnacleSettInfo } from '#data/messages/champion';
import { dialog, each, group, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';

const lines = ['排名：', '比赛场数：', '胜利场数：'] as const;
/**
 * Goes with the captions above by index, so both arrays need the same order and length. Each name
 * yields two labels, such as PmDesc and PmNum, in rows at 96, 140 and 184; commitData relies on
 * these names.
 */
const names = ['Pm', 'Bs', 'Sl'] as const;

/** What the last season has brought the player. */
export class ChampionGameRewPopup extends popup(
  viewOf(
    dialog(
      'ChampionGameRewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '上期冠军赛结算', width: 540, height: 350 },
        each(names, (name, index) =>
          group(
            paperText(`${name}Desc`, { text: lines[index]!, right: 290, top: 96 + index * 44, fontSize: 24 }),
            numberText(`${name}Num`, { left: 270, top: 96 + index * 44, fontSize: 24 }),
          ),
        ),
        hbox(
          '',
          { centerX: 0, top: 240, height: 36, gap: 8, align: 'middle' },
          heading('McDesc', { text: '恭喜' }),
          numberText('Name', { fontSize: 26 }),
        ),
        heading('CjDesc', { text: '获得以上成就', centerX: 0, top: 282 }),
      ),
    ),
  ),
  { outlasts: true },
) {
  static Show = (result: PushPinnacleSettInfo) => ChampionGameRewPopup.open(result);
  declare Data: PushPinnacleSettInfo;

  override commitData(): void {
    const { rank, matchNum, winNum } = this.Data;
    this.PmNum.text = String(rank);
    this.BsNum.text = String(matchNum);
    this.SlNum.text = String(winNum);
    // The name comes from the player's own data, as the other three values come from the message.
    this.Name.text = DataManager.userValue.nickname;
  }
}
