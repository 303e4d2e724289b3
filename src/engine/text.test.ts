/*
 * Checks how text is broken into lines and placed, how an input field cuts what it paints, and how
 * HTML becomes styled runs. The layout tests state exact widths and positions, which rest on a
 * Chinese character being as wide as its font size and a Latin letter about half that. The HTML
 * tests look only at text and changed styles.
 */
import { expect, test, vi } from 'vitest';
import { readHtml } from './html';
import { layoutText, plainText } from './text';
import { TextInput } from './TextInput';

const style = { ...plainText, size: 20 };

/** The texts of the lines that these runs are broken into. */
function linesOf(text: string, width: number, align: 'left' | 'center' = 'left'): string[] {
  const lines = new Map<number, string>();
  // Runs with the same y count as one line. This holds only while all have one size, since a
  // smaller run beside a bigger one gets another y.
  for (const run of layoutText([{ text, style }], { width, wrap: true, align }).runs)
    lines.set(run.y, (lines.get(run.y) ?? '') + run.text);
  return [...lines.values()];
}

// In the second case three characters would fill 60, but the comma would then begin the next line,
// so 三 moves down with it.
test.each([
  ['Chinese breaks anywhere', '一二三四五六七', 60, ['一二三', '四五六', '七']],
  ['closing marks stay with what they close', '一二三，四五', 60, ['一二', '三，四', '五']],
  ['words stay whole', '等级 level up now', 90, ['等级 ', 'level up', 'now']],
  ['a word longer than the line is cut', 'abcdefghij', 55, ['abcde', 'fghij']],
  ['line breaks of the text are kept', '一\n二三', 60, ['一', '二三']],
])('%s', (_, text, width, lines) => {
  expect(linesOf(text, width)).toEqual(lines);
});

test.each([
  ['one line', false, ['一二三']],
  ['several lines', true, ['一二三', '四五六']],
])('a field of %s shows no more of a long text than it has room for', (_, multiline, lines) => {
  // A width of 70 has room for three characters of 20, and a height of 60 for two lines of 26.
  const input = Object.assign(new TextInput(), { fontSize: 20, width: 70, height: 60, multiline });
  input.text = '一二三四五六七八九十';
  const text = vi.fn();
  input.paint({ text, picture: vi.fn(), rectangle: vi.fn(), polygon: vi.fn() });
  expect(text.mock.calls[0]![0].runs.map((run: { text: string }) => run.text)).toEqual(lines);
});

test('centred lines leave no single character on the last one', () => {
  // Filling the first line to 160 would take eight characters and leave 置 alone with its full
  // stop, so the ten are split five and five.
  expect(linesOf('次数在每日零点重置。', 160, 'center')).toEqual(['次数在每日', '零点重置。']);
  expect(linesOf('消耗 refreshed 一次', 120, 'center')).toEqual(['消耗 ', 'refreshed', '一次']);
});

test('lines are aligned in the room they have and sit on one foot when sizes differ', () => {
  const big = { ...style, size: 40 };
  const { runs, height, width } = layoutText(
    [
      { text: '大', style: big },
      { text: '小\n右', style },
    ],
    { width: 100, align: 'right', leading: 4 },
  );
  // The first line is 40 + 20 wide and starts at 100 - 60 = 40. The second begins at 56: 52 for
  // the line of size 40, plus 4 of leading.
  expect(runs.map(({ x, y }) => [x, y])).toEqual([
    [40, 0],
    [80, 20.6],
    [80, 56],
  ]);
  // The width is that of the widest line, not the 100 available; the height is 52 + 4 + 26.
  expect([width, height]).toEqual([60, 82]);
});

const read = (html: string) =>
  readHtml(html, style).map(({ text, style: used }) => {
    // Keeps only what differs from the base style, so a value that equals it, or is ignored, does
    // not appear in the tables.
    const changed = Object.entries(used).filter(([key, value]) => value !== style[key as keyof typeof style]);
    return [text, Object.fromEntries(changed)];
  });

// Broken input must still give text: an unknown entity stays as written, a lone < is a run of its
// own, a closing tag that matches nothing leaves the underline on, and a huge size is held at 100.
test.each([
  [
    `<span style='stroke:2;strokeColor:#000000;color:#fff;font:26px py;font-weight:bold'>关羽</span>说`,
    [
      ['关羽', { stroke: 2, color: '#fff', size: 26, bold: true }],
      ['说', {}],
    ],
  ],
  [
    `<font color='#51702f'size='24'>胜<b>利</b></font>`,
    [
      ['胜', { color: '#51702f', size: 24 }],
      ['利', { color: '#51702f', size: 24, bold: true }],
    ],
  ],
  [
    'a&lt;b&gt;&nbsp;&amp;&#20803;&bad;<br/>c',
    [
      ['a<b>\u00a0&元&bad;', {}],
      ['\n', {}],
      ['c', {}],
    ],
  ],
  [
    '<script>alert(1)</script><a href="x">去<!-- no --></a> 1 < 2',
    [
      ['alert(1)', {}],
      ['去', {}],
      [' 1 ', {}],
      ['<', {}],
      [' 2', {}],
    ],
  ],
  [
    '<u>一</font>二</u>三',
    [
      ['一', { underline: true }],
      ['二', { underline: true }],
      ['三', {}],
    ],
  ],
  [`<font size='99999'>大</font>`, [['大', { size: 100 }]]],
])('%s', (html, runs) => {
  expect(read(html)).toEqual(runs);
});
