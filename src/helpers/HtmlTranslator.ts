/** Pieces of HTML text. */
export const HtmlTranslator = {
  toFormat: (text: string, color: string, size = 0): string =>
    `<font color='${color}'${size ? `size='${size}'` : ''}>${text}</font>`,

  Space: (count = 1): string => '&nbsp;'.repeat(count),

  /** For what players have written: shows it as it is. */
  escape: (text: string): string =>
    text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;'),
};
