/*
 * Draws a skin with a centred caption and picks both looks from the button's current state. Mouse
 * events only flip a private pressed flag and ask for a new drawing; the picture and the text
 * colour are worked out when they are read, so no look is stored that could go stale. The check
 * box builds on this by flipping `selected` on a click and then telling its listeners.
 */
import { Change, observe } from './Node';
import { Image } from './Image';
import type { Painter } from './Painter';
import { pictures, type Picture } from './Picture';
import { layoutText, plainText, type TextStyle } from './text';

/** Edges around a button's text: top, right, bottom, left. */
type Padding = readonly [top: number, right: number, bottom: number, left: number];

/**
 * A picture with a text that takes taps. Its looks stand beside the skin: "x.png" goes with "x_selected.png",
 * "x_pressed.png" and "x_disabled.png" as far as they exist.
 */
export class Button extends Image {
  /**
   * `declare` creates no field on the instance; the starting values stand in the `observe` call
   * below the class, so a new property needs an entry there too.
   */
  declare label: string;
  declare labelFont: string;
  declare labelSize: number;
  declare labelBold: boolean;
  declare labelColor: string;
  /** Text colours that differ in these states. */
  declare labelSelectedColor: string | undefined;
  declare labelDisabledColor: string | undefined;
  declare labelStroke: number;
  declare labelStrokeColor: string;
  declare labelPadding: Padding;
  declare selected: boolean;
  /** Shown used up; takes no taps. */
  declare disabled: boolean;

  #pressed = false;

  constructor() {
    super();
    this.tappable = true;
    this.addEventListener('mousedown', this, this.pressDown);
    this.addEventListener('mouseup', this, this.pressUp);
    this.addEventListener('mouseout', this, this.pressUp);
  }

  override get picture(): Picture | undefined {
    // Without a loaded picture for the state, the plain skin stays.
    return this.#stateSkin() ?? super.picture;
  }

  override get catchesTaps(): boolean {
    return !this.disabled && super.catchesTaps;
  }

  override paint(painter: Painter): void {
    super.paint(painter);
    if (!this.label) return;
    const [top, right, bottom, left] = this.labelPadding;
    const width = this.width - left - right;
    const text = layoutText([{ text: this.label, style: this.#labelStyle() }], { width, align: 'center' });
    // Centres the text in the height that the padding leaves: height 60, top 10, bottom 0 and a
    // text of 30 put it at 10 + 20 / 2 = 20.
    painter.text(text, left, top + (this.height - top - bottom - text.height) / 2);
  }

  protected pressDown(): void {
    this.#press(true);
  }

  protected pressUp(): void {
    this.#press(false);
  }

  #press(pressed: boolean): void {
    // Letting go and then leaving the button both end here; the second changes nothing and costs
    // no drawing.
    if (this.#pressed === pressed) return;
    this.#pressed = pressed;
    this.invalidate(Change.Drawing);
  }

  #stateSkin(): Picture | undefined {
    // The first state that holds wins, so a selected button doesn't look pressed.
    const state = this.disabled
      ? 'disabled'
      : this.selected
        ? 'selected'
        : this.#pressed
          ? 'pressed'
          : undefined;
    return state && pictures.get(this.skin.replace(/(\.\w+)$/, `_${state}$1`));
  }

  #labelStyle(): TextStyle {
    const color =
      (this.disabled ? this.labelDisabledColor : this.selected ? this.labelSelectedColor : undefined) ??
      this.labelColor;
    return {
      ...plainText,
      font: this.labelFont,
      size: this.labelSize,
      bold: this.labelBold,
      color,
      stroke: this.labelStroke,
      strokeColor: this.labelStrokeColor,
    };
  }
}

observe(
  Button,
  {
    label: '',
    labelFont: plainText.font,
    labelSize: 24,
    labelBold: true,
    labelColor: '#3b2a18',
    labelSelectedColor: undefined,
    labelDisabledColor: undefined,
    labelStroke: 0,
    labelStrokeColor: '#000000',
    labelPadding: [0, 0, 0, 0],
    selected: false,
    disabled: false,
  },
  Change.Layout | Change.Drawing,
);

/** A button that keeps its state and turns it with every tap. */
export class CheckBox extends Button {
  constructor() {
    super();
    this.addEventListener('click', this, this.toggle);
  }

  /**
   * Flips the state before the event goes out, so listeners of 'change' read the new value;
   * setting `selected` from code sends no such event here.
   */
  protected toggle(): void {
    this.selected = !this.selected;
    this.dispatchEvent('change');
  }
}
