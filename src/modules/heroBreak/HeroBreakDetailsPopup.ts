/*
 * Compares a hero with the one it evolves into, side by side, and tells the two skills of the
 * later form. The popup is opened with the id of the current hero; the follower is found through
 * that hero's row. Both columns are laid out by the same helper and filled by the same loop, which
 * turns the base values into text by way of one table of lines.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { colors, dialogPaper, ground, heading, kit, paperText, qualityColor, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { TextKey } from '#data/content';
import { firstStats } from '#data/heroStats';
import { box, caption, dialog, each, group, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** What is told of a hero, and where it stands among the base values; rates are kept in hundredths of a percent. */
const lines: readonly (readonly [key: TextKey, place: number, isRate?: boolean])[] = [
  ['formation_newsm', 0],
  ['formation_newgj', 1],
  ['formation_newwf', 3],
  ['formation_newff', 4],
  ['formation_newtpmz', 6, true],
  ['formation_newtpbj', 8, true],
  ['formation_newtpsb', 7, true],
  ['formation_newtpkb', 9, true],
];

/**
 * Height of one line of values; the line at index 3 stands at 252 + 3 * 30 = 342.
 */
const PITCH = 30;

/**
 * Builds one column, with the number in the member names: 1 is the hero as it is, on the left, and
 * 2 what it becomes, on the right and in green. The eight indices must match the entries of
 * `lines`.
 */
const side = <const Side extends 1 | 2>(number: Side) =>
  group(
    view(`Card${number}`, HeroCard, { centerX: number === 1 ? -140 : 140, top: 88 }),
    heading(`Name${number}`, { centerX: number === 1 ? -140 : 140, top: 206 }),
    each([0, 1, 2, 3, 4, 5, 6, 7], (line) =>
      paperText(`Numeric${number}_${line}`, {
        left: number === 1 ? 78 : 358,
        top: 252 + line * PITCH,
        ...(number === 2 && { color: colors.paper.good, bold: true }),
      }),
    ),
  );

/** What a breakthrough changes in a hero. */
export class HeroBreakDetailsPopup extends popup(
  viewOf(
    dialog(
      'HeroBreakDetailsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('formation_newtpjxxq'), width: 580, height: 720 },
        box('', { left: 30, right: 30, top: 240, height: 260 }, ground('row')),
        side(1),
        side(2),
        image('', { skin: kit('arrow'), centerX: 0, top: 132 }),
        heading('DetailsDesc', { text: caption('formation_newtpxxxx'), left: 36, top: 516 }),
        softText('SkillDesc', { left: 36, right: 36, top: 550, wrap: true, leading: 2 }),
        softText('SkillInfo', { left: 36, right: 36, top: 620, wrap: true, leading: 2 }),
      ),
    ),
  ),
  { life: 'kept', opening: false, closing: false },
) {
  /** With the kind of hero that is to be raised. */
  static Show(heroId?: number): void {
    // Undefined and 0 both open nothing, so a caller may pass the id of a hero that is not there.
    if (heroId) HeroBreakDetailsPopup.open(heroId);
  }
  declare Data: number;

  override commitData(): void {
    const now = DataManager.getJsonItem('JsonHero', this.Data);
    const next = DataManager.getJsonItem('JsonHero', now?.evolve_next ?? 0);
    // A hero without a follower has nothing to compare, so the drawing ends before any text is
    // touched.
    if (!now || !next) return;
    for (const [number, row] of [
      [1, now],
      [2, next],
    ] as const) {
      this[`Card${number}`].Data = { id: row.id, quality: row.hero_quality };
      // Both columns carry the current hero's name; the colour alone tells them apart.
      this[`Name${number}`].text = StringHelper.unicodeDecode(now.name);
      this[`Name${number}`].color = qualityColor(row.hero_quality, 'paper');
      const values = firstStats(row.base_value_all);
      // Line and place differ: the label at index 6 shows the value at place 7, because `lines`
      // decides the order on screen.
      numbered<HeroBreakDetailsPopup, `Numeric${typeof number}_`>(this, `Numeric${number}_`, 0, 8).forEach(
        (label, line) => (label.text = written(lines[line]!, values)),
      );
    }
    const infoOf = (skill: string): string =>
      StringHelper.unicodeDecode(DataManager.getJsonItem('JsonSkill', skill)?.info);
    this.SkillDesc.text = infoOf(next.normalskill_id);
    this.SkillInfo.text = infoOf(next.rageskill_id);
    // Has to come after the first text is set, since its height depends on it. A text 48 high puts
    // the second at 550 + 48 + 10 = 608.
    this.SkillInfo.top = 550 + this.SkillDesc.textHeight + 10;
  }
}

/**
 * Makes one label from a caption with a gap for the number. A place that the values lack counts as
 * 0.
 */
function written([key, place, isRate]: (typeof lines)[number], values: readonly number[]): string {
  const value = values[place] ?? 0;
  const words = DataManager.GetLanguage(key);
  // A rate of 1250 becomes 1250 / 100 = 12.5 and gets a percent sign behind the caption; a plain
  // value of 1250 is put in as it is.
  return isRate
    ? StringHelper.stringFormat(`${words}%`, [` ${(value / 100).toFixed(1)}`])
    : StringHelper.stringFormat(words, [` ${value}`]);
}
