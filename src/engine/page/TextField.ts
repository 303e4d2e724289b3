import { LINE_HEIGHT } from '../text';
import type { TextEditor, TextInput } from '../TextInput';
import type { Screen } from './Screen';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Lays a real field of the page over the one that is being typed into: it brings keyboard, caret and input method. */
export class TextField implements TextEditor {
  #screen: Screen;
  #input: TextInput | undefined;
  #field: Field | undefined;
  #remove = (): void => {};
  #composing = false;

  constructor(screen: Screen) {
    this.#screen = screen;
    const style = document.createElement('style');
    style.textContent = '::placeholder { color: var(--prompt); opacity: 1 }';
    document.head.append(style);
  }

  edit(input: TextInput): void {
    if (this.#input === input) return;
    if (this.#input) this.leave(this.#input);
    const field = makeField(input);
    field.addEventListener('input', () => this.#take());
    field.addEventListener('compositionstart', () => (this.#composing = true));
    field.addEventListener('compositionend', () => {
      this.#composing = false;
      this.#take();
    });
    field.addEventListener('keydown', (event) => {
      const { key, isComposing, keyCode } = event as KeyboardEvent;
      // Enter also confirms what an input method has put together; some browsers tell only by the number 229.
      if (key === 'Enter' && !isComposing && keyCode !== 229 && !input.multiline) field.blur();
    });
    field.addEventListener('blur', () => this.leave(input));
    this.#input = input;
    this.#field = field;
    this.#remove = this.#screen.place(field, input);
    input.editing = true;
    this.#screen.stage.addEventListener('frame', this, this.follow);
    field.focus();
  }

  leave(input: TextInput): void {
    if (this.#input !== input) return;
    this.#composing = false;
    this.#take();
    this.#input = undefined;
    this.#screen.stage.removeEventListener('frame', this, this.follow);
    this.#remove();
    input.editing = false;
  }

  /** The game may set another text while the player types. */
  protected follow(): void {
    const field = this.#field!;
    if (!this.#composing && field.value !== this.#input!.text) field.value = this.#input!.text;
  }

  /** Hands what was typed to the game and takes back what the field does not allow. */
  #take(): void {
    if (this.#composing) return;
    const field = this.#field!;
    const typed = field.value;
    const kept = this.#input!.type(typed);
    if (kept === typed) return;
    const caret = (field.selectionStart ?? typed.length) - (typed.length - kept.length);
    field.value = kept;
    field.setSelectionRange(Math.max(caret, 0), Math.max(caret, 0));
  }
}

function makeField(input: TextInput): Field {
  const field = document.createElement(input.multiline ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement) {
    field.type = input.password ? 'password' : 'text';
    field.enterKeyHint = 'done';
  }
  field.value = input.text;
  field.placeholder = input.prompt;
  field.style.setProperty('--prompt', input.promptColor);
  field.autocomplete = 'off';
  field.autocapitalize = 'off';
  field.spellcheck = false;
  if (input.accept === '0-9') field.inputMode = 'numeric';
  Object.assign(field.style, {
    font: `${input.fontSize}px/${LINE_HEIGHT} "${input.font}", sans-serif`,
    color: input.color,
    textAlign: input.align,
    boxSizing: 'border-box',
    // The page sets letters closer, and a little lower, than the game does.
    fontKerning: 'none',
    margin: '-0.06em 0 0',
    padding: '0',
    border: '0',
    outline: 'none',
    resize: 'none',
    background: 'none',
    userSelect: 'text',
    webkitUserSelect: 'text',
  });
  return field;
}
