/*
 * Draws a day of the log as a tag with the date and one block of HTML text below it, a line for
 * each entry. The height follows from the text, so whoever stacks these sections has to set Data
 * first and read height afterwards.
 */
import { colors, ground, heading } from '#controls/kit';
import type { FamilyLogValue } from '#data/messages/modules/unionJoin';
import { box, htmlText } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HtmlTranslator } from '#helpers/HtmlTranslator';
import { StringHelper } from '#helpers/StringHelper';

/**
 * The tag is 40 high, which leaves 12 pixels between it and the text.
 */
const TOP = 52;

/** One day of the guild's log. */
export class UnionRecordingRender extends viewOf(
  box(
    'UnionRecordingRender',
    { width: 580 },
    box(
      '',
      { left: 0, width: 120, height: 40 },
      ground('row_selected'),
      heading('Time', { centerX: 0, centerY: 0 }),
    ),
    htmlText('IsText', {
      left: 12,
      top: TOP,
      width: 556,
      wrap: true,
      fontSize: 22,
      leading: 12,
      color: colors.paper.text,
    }),
  ),
) {
  /** With a kind, only its entries are shown; 0 for all. */
  declare Data: { day: FamilyLogValue; kind: number };

  override commitData(): void {
    const { day, kind } = this.Data;
    const shown = day.logs.filter(({ type }) => kind === 0 || type === kind);
    this.Time.text = StringHelper.formatTime9(day.day);
    // All entries share a single text field, so wrapped lines push the later ones down without any
    // layout of their own.
    this.IsText.html = shown
      .map(({ logTime, content = '' }) => {
        const time = HtmlTranslator.toFormat(StringHelper.formatTime10(logTime), colors.paper.number);
        return time + HtmlTranslator.Space(2) + content;
      })
      .join('<br>');
    // Measured after html is set, as textHeight depends on it. With 20 pixels of room below, a
    // text 100 high gives 52 + 100 + 20 = 172.
    this.height = TOP + this.IsText.textHeight + 20;
  }
}
