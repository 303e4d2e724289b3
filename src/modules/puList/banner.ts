import { ground, inkNumberText, inkSoftText, inkText } from '#controls/kit';
import type { Label } from '#engine/Label';
import { box, caption, type Definition, type Group, hbox } from '#engine/layout';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

/** How much of an activity's page its banner takes, with the gap below it. */
export const BANNER = 84;

/** The head of an activity: what it is about, and `below` that how long it goes on. */
export const banner = <const Desc extends string, const C extends readonly (Definition | Group)[]>(
  desc: Desc,
  ...below: C
) =>
  box(
    '',
    { left: 0, right: 0, top: 0, height: BANNER - 8 },
    ground('plate_ink'),
    inkText(desc, {
      left: 16,
      right: 16,
      align: 'center',
      valign: 'middle',
      ...(below.length ? { top: 10, height: 28 } : { top: 0, bottom: 0 }),
    }),
    ...below,
  );

const LINE = { centerX: 0, top: 42, height: 24, align: 'middle' } as const;

/** From when to when an activity goes on; `showPeriod` fills the two labels. */
export const periodLine = <
  const Caption extends string,
  const Start extends string,
  const End extends string,
>(
  heading: Caption,
  start: Start,
  end: End,
) =>
  hbox(
    '',
    { ...LINE, gap: 0 },
    inkSoftText(heading, { text: caption('puList_hdsj') }),
    inkSoftText('', { text: '：' }),
    inkNumberText(start, { fontSize: 20 }),
    inkNumberText(end, { fontSize: 20 }),
  );

export function showPeriod(start: Label, end: Label, period: { startTime: number; endTime: number }): void {
  start.text = text('puList_z', StringHelper.formatTime5(period.startTime));
  end.text = StringHelper.formatTime5(period.endTime);
}

/** How long an activity still goes on: `countdownLabel(this.Time, () => this.ask(), timeLeft)`. */
export const timeLine = <const Name extends string>(name: Name) =>
  inkNumberText(name, { ...LINE, fontSize: 20, valign: 'middle', align: 'center' });

export const timeLeft = (seconds: number): string =>
  seconds > 0 ? text('puList_hdsysj', shortest(seconds)) : text('puList_hdyjs');

const DAY = 24 * 3600;
/** No days are told where there are none. */
export const shortest = (seconds: number): string =>
  seconds < DAY ? StringHelper.formatTime1(seconds) : StringHelper.formatTime2(seconds);
