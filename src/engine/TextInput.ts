import { Change, Node, observe } from './Node';
import type { Painter } from './Painter';
import { layoutText, LINE_HEIGHT, plainText, type TextStyle, widthOf } from './text';

/** Lets the player type into a field; the page, or whatever hosts the game, brings its own keyboard. */
export interface TextEditor {
  edit(input: TextInput): void;
  leave(input: TextInput): void;
}

export class TextInput extends Node {
  /** Set by the host. Without one a field only shows its text. */
  static editor: TextEditor | undefined;

  declare text: string;
  declare prompt: string;
  declare promptColor: string;
  declare maxLength: number;
  /** Characters that may be typed, as the inside of a character class: "0-9a-zA-Z". */
  declare accept: string;
  declare multiline: boolean;
  declare password: boolean;
  declare font: string;
  declare fontSize: number;
  declare color: string;
  declare align: 'left' | 'center' | 'right';
  /** Whether the host shows its own field over this one. */
  declare editing: boolean;

  constructor() {
    super();
    this.tappable = true;
    this.addEventListener('click', this, this.focus);
    this.addEventListener('removed', this, this.blur);
  }

  focus(): void {
    TextInput.editor?.edit(this);
  }

  blur(): void {
    if (this.editing) TextInput.editor?.leave(this);
  }

  /** Takes what was typed or pasted, as far as the field allows it. */
  type(typed: string): string {
    const allowed = this.accept ? typed.replace(new RegExp(`[^${this.accept}]`, 'g'), '') : typed;
    const line = this.multiline ? allowed : allowed.replace(/[\r\n]+/g, ' ');
    const text = Array.from(line).slice(0, this.maxLength).join('');
    if (text !== this.text) {
      this.text = text;
      this.dispatchEvent('input');
    }
    return text;
  }

  override paint(painter: Painter): void {
    super.paint(painter);
    if (this.editing) return;
    const shown = this.text
      ? this.password
        ? '•'.repeat(Array.from(this.text).length)
        : this.text
      : this.prompt;
    const style: TextStyle = {
      ...plainText,
      font: this.font,
      size: this.fontSize,
      color: this.text ? this.color : this.promptColor,
    };
    const { width, height, multiline, align } = this;
    const line = multiline ? shown : this.#beginning(shown, style);
    const text = layoutText([{ text: line, style }], { width, wrap: multiline, align });
    if (!multiline) return painter.text(text, 0, (height - text.height) / 2);
    const lowest = height - style.size * LINE_HEIGHT;
    painter.text({ ...text, runs: text.runs.filter(({ y }) => y <= lowest) }, 0, 0);
  }

  /** As much of a line as there is room for. The host's own field scrolls, this one shows how the text begins. */
  #beginning(line: string, style: TextStyle): string {
    const characters = Array.from(line);
    let room = this.width + 1;
    const end = characters.findIndex((character) => (room -= widthOf(character, style)) < 0);
    return end < 0 ? line : characters.slice(0, end).join('');
  }
}

observe(
  TextInput,
  {
    text: '',
    prompt: '',
    promptColor: '#a08c66',
    maxLength: Number.POSITIVE_INFINITY,
    accept: '',
    multiline: false,
    password: false,
    font: plainText.font,
    fontSize: 22,
    color: '#3b2a18',
    align: 'left',
    editing: false,
  },
  Change.Drawing,
);
