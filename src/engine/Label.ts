/*
 * Draws a text and measures it through one cached layout, which is made when something first asks
 * for it. Size, painting and line positions all read that layout, so they agree with each other. A
 * change to an observed property drops it, and the next reader has it built again from `runs()`.
 */
import { Change, Node, observe } from './Node';
import type { Painter } from './Painter';
import { fontRevision, layoutText, plainText, type TextLayout, type TextRun, type TextStyle } from './text';

/** A text in one style. Its size is right as soon as the text is set. */
export class Label extends Node {
  declare text: string;
  declare font: string;
  declare fontSize: number;
  declare bold: boolean;
  declare color: string;
  declare stroke: number;
  declare strokeColor: string;
  declare underline: boolean;
  declare underlineColor: string | undefined;
  declare align: 'left' | 'center' | 'right';
  declare valign: 'top' | 'middle' | 'bottom';
  /** Breaks lines at the label's width. */
  declare wrap: boolean;
  declare leading: number;

  #layout: TextLayout | undefined;
  #layoutWidth: number | undefined;
  #layoutFonts = -1;

  /** The placed lines of the text. */
  get layout(): TextLayout {
    // Only a width given from outside goes into the layout. The content's own width is read from
    // the layout, so using it here would go in a circle.
    const width = this.hasFixedWidth ? this.width : undefined;
    if (!this.#layout || this.#layoutWidth !== width || this.#layoutFonts !== fontRevision()) {
      this.#layoutWidth = width;
      this.#layoutFonts = fontRevision();
      this.#layout = layoutText(this.runs(), {
        width,
        wrap: this.wrap,
        align: this.align,
        leading: this.leading,
      });
    }
    return this.#layout;
  }

  /** Size of the text itself, whatever size the label was given. */
  get textWidth(): number {
    return this.layout.width;
  }
  get textHeight(): number {
    return this.layout.height;
  }

  get style(): TextStyle {
    const { font, fontSize: size, bold, color, stroke, strokeColor, underline, underlineColor } = this;
    return { font, size, bold, color, stroke, strokeColor, underline, underlineColor };
  }

  override paint(painter: Painter): void {
    super.paint(painter);
    const free = this.height - this.layout.height;
    // `free` is the height that the text leaves over: a label of 100 with 40 of text starts at 30
    // for the middle and at 60 for the bottom.
    painter.text(this.layout, 0, this.valign === 'top' ? 0 : this.valign === 'bottom' ? free : free / 2);
  }

  /** Forgets the placed lines. */
  relayout(): void {
    // Dropped before `invalidate`, so that whoever measures the label from there on gets the new
    // text.
    this.#layout = undefined;
    this.invalidate(Change.Layout | Change.Drawing);
  }

  protected runs(): TextRun[] {
    return [{ text: String(this.text ?? ''), style: this.style }];
  }

  protected override contentWidth(): number {
    return this.layout.width;
  }
  protected override contentHeight(): number {
    return this.layout.height;
  }
}

// Even a new colour has to drop the lines, because the style is handed to the layout within the
// runs.
observe(
  Label,
  {
    text: '',
    font: plainText.font,
    fontSize: plainText.size,
    bold: false,
    color: plainText.color,
    stroke: 0,
    strokeColor: plainText.strokeColor,
    underline: false,
    underlineColor: undefined,
    align: 'left',
    valign: 'top',
    wrap: false,
    leading: 0,
  },
  (label) => label.relayout(),
);
