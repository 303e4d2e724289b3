/*
 * Builds the dialog that sets the two sides of a fight next to each other, with a line for the
 * reward below. One helper makes the places of either side, so both share the same grid and differ
 * only in part names, caption and left edge.
 */
import { dialogPaper, ground, heading, numberText, paperText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, each, image, type Words } from '#engine/layout';
import { viewOf } from '#engine/View';

const places = [1, 2, 3, 4, 5, 6] as const;

/**
 * Six places in two columns: odd ones left, even ones right. Place 4 has column 3 % 2 = 1 and row
 * floor(3 / 2) = 1, so it stands at left + 116 and top 222. The const type parameters keep the
 * prefixes as literals, from which the casts form part names such as Pos4.
 */
const side = <const Pos extends string, const Name extends string>(
  pos: Pos,
  name: Name,
  caption: Words,
  left: number,
) =>
  each(places, (place) =>
    box(
      '',
      {
        left: left + ((place - 1) % 2) * 116,
        top: 160 + Math.floor((place - 1) / 2) * 62,
        width: 110,
        height: 54,
      },
      ground('row'),
      image(`${pos}${place}` as `${Pos}${1 | 2 | 3 | 4 | 5 | 6}`, { left: 0, right: 0, top: 0, bottom: 0 }),
      paperText(`${name}${place}` as `${Name}${1 | 2 | 3 | 4 | 5 | 6}`, {
        text: caption,
        centerX: 0,
        centerY: 0,
        fontSize: 20,
      }),
    ),
  );

/** Both sides of a fight on the way, and what it brings. */
export class SpaceBattleDetailsPopup extends popup(
  viewOf(
    dialog(
      'SpaceBattleDetailsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '战斗', height: 440 },
        heading('PlayerName', { text: '玩家名字', left: 36, top: 90 }),
        numberText('PlayerBattleNum', { text: '玩家战斗力', left: 36, top: 122, fontSize: 20 }),
        heading('MonsterName', { text: '敌方名字', left: 284, top: 90 }),
        numberText('MonsterBattleNum', { text: '敌方战斗力', left: 284, top: 122, fontSize: 20 }),
        side('Pos', 'MyHeroName', '我方武将', 36),
        side('OtherPos', 'OtherHeroName', '敌方武将', 284),
        softText('RewardName', { text: '战斗奖励', left: 36, top: 364 }),
      ),
    ),
  ),
) {
  static Show = () => SpaceBattleDetailsPopup.open();
}
