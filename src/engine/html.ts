/*
 * Turns marked-up text into runs of plain text, each with a finished style. A single pass cuts the
 * string into tags, comments and text, while a stack holds the styles of the tags still open, with
 * the base style at its foot. An opening tag pushes a changed copy of the top style, a closing tag
 * cuts the stack back, and text takes the style that is on top at that moment.
 */
import type { TextRun, TextStyle } from './text';

const ENTITIES: Record<string, string> = {
  nbsp: '\u00a0',
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  apos: "'",
};

/** Letters of texts from outside grow no larger, whatever they ask for. */
const LARGEST = 100;

/**
 * Reads the few tags that texts of the game use: span with a style, font with colour and size, b, u and br. Other
 * tags are dropped, their text stays.
 */
export function readHtml(html: string, base: TextStyle): TextRun[] {
  const runs: TextRun[] = [];
  const open: { tag: string; style: TextStyle }[] = [{ tag: '', style: base }];
  const add = (text: string): void => {
    if (text) runs.push({ text, style: open.at(-1)!.style });
  };
  // The last alternative keeps a lone angle bracket as text: "1 < 2" comes as "1 ", "<" and " 2".
  for (const [piece] of html.matchAll(/<\/?[a-zA-Z][^>]*>|<!--[^]*?-->|[^<]+|</g)) {
    const tag = /^<(\/?)([a-zA-Z]+)([^>]*)>$/.exec(piece);
    if (!tag) {
      if (!piece.startsWith('<!--')) add(decodeEntities(piece));
      continue;
    }
    const [, closing, rawName, attributes = ''] = tag;
    const name = rawName!.toLowerCase();
    if (name === 'br' || (name === 'p' && closing)) add('\n');
    else if (closing) closeTag(open, name);
    else if (!attributes.endsWith('/'))
      open.push({ tag: name, style: styled(name, attributes, open.at(-1)!.style) });
  }
  return runs;
}

/**
 * Ends the innermost tag of that name with all that was opened inside it: if b was opened within
 * font, closing font ends both. Without a partner nothing changes, and the base entry at 0 stays,
 * so there is always a style on top.
 */
function closeTag(open: { tag: string }[], name: string): void {
  const at = open.findLastIndex((entry) => entry.tag === name);
  if (at > 0) open.length = at;
}

function decodeEntities(text: string): string {
  // Both &#65; and &#x41; give A. Unknown names stay as written, as do numbers above 0x10ffff, for
  // which fromCodePoint would throw.
  return text.replace(/&(#?\w+);/g, (whole, name: string) => {
    if (Object.hasOwn(ENTITIES, name)) return ENTITIES[name]!;
    const code = /^#x/i.test(name) ? Number.parseInt(name.slice(2), 16) : Number(name.slice(1));
    return name.startsWith('#') && code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}

function styled(tag: string, attributes: string, style: TextStyle): TextStyle {
  // A copy, because the outer tag and the runs already made hold the style that was passed in.
  const result = { ...style };
  if (tag === 'b' || tag === 'strong') result.bold = true;
  if (tag === 'u') result.underline = true;
  const attribute = (name: string): string | undefined =>
    new RegExp(`${name}\\s*=\\s*(?:'([^']*)'|"([^"]*)"|([^\\s'">]+))`, 'i')
      .exec(attributes)
      ?.slice(1)
      .find((value) => value !== undefined);
  const color = attribute('color');
  if (color) result.color = color;
  const size = Number.parseInt(attribute('size') ?? '', 10);
  if (size > 0) result.size = size;
  // Declarations are applied after the attributes, so they win where both set a colour or size.
  for (const declaration of (attribute('style') ?? '').split(';')) {
    const [key = '', value = ''] = declaration.split(/:(.*)/s).map((part) => part.trim());
    if (value) applyDeclaration(result, key.toLowerCase(), value);
  }
  result.size = Math.min(result.size, LARGEST);
  return result;
}

function applyDeclaration(style: TextStyle, key: string, value: string): void {
  if (key === 'color') style.color = value;
  else if (key === 'stroke') style.stroke = Number.parseFloat(value) || 0;
  else if (key === 'strokecolor') style.strokeColor = value;
  else if (key === 'font-weight') style.bold = value === 'bold';
  else if (key === 'text-decoration') style.underline = value === 'underline';
  else if (key === 'font-size') style.size = Number.parseFloat(value) || style.size;
  else if (key === 'font') {
    const [, size, family] = /^(?:bold\s+)?([\d.]+)px\s+(.+)$/.exec(value) ?? [];
    if (size) style.size = Number.parseFloat(size);
    if (family) style.font = family;
  }
}
