/*
 * Types out the pages of a story text one after another over a dark full-screen frame.
 * `commitData` splits the text into a queue, `#next` takes pages from its front, and taps on the
 * frame either complete the current page or move on. Running out of pages closes the popup, as
 * does the skip text.
 */
import { box, dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { inkSoftText } from './kit';
import { popup } from './Popup';
import { TypedText } from './TypedText';

/** Tells the opening of the story, page by page, while the game is entered behind it. */
export class DialogueOtherPopup extends popup(
  viewOf(
    dialog(
      'DialogueOtherPopup',
      { width: 640, height: 1136, zOrder: 10 },
      box(
        'DialogueFrame',
        { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
        image('', { skin: 'sprites/Background/login.png', alpha: 0.3, left: 0, right: 0, top: 0, bottom: 0 }),
        label('DialogueContent', {
          fontSize: 34,
          color: '#f7e9c8',
          wrap: true,
          leading: 26,
          left: 140,
          right: 40,
          top: 730,
        }),
      ),
      inkSoftText('', { text: '点击继续', fontSize: 22, left: 140, top: 980 }),
      inkSoftText('Skip', { text: '跳过剧情', fontSize: 22, underline: true, right: 40, bottom: 56 }),
    ),
  ),
  { life: 'kept', opening: false, closing: false, overlay: false, closedBy: ['Skip'] },
) {
  /** 999 is the opening of the whole story. */
  static Show = (id: 999) => DialogueOtherPopup.open(id);
  #text = new TypedText(this.DialogueContent);
  #pages: string[] = [];

  override initUI(): void {
    // The picture in the frame has an alpha of 0.3, so this dark ground is what dims it.
    this.DialogueFrame.graphics.rectangle(0, 0, this.width, this.height, '#0b0705');
  }

  override initEvent(): void {
    this.DialogueFrame.addEventListener('click', this, this.onClickDialogue);
    // The typed text is itself the listener, so `stop` runs on it and typing ends when the popup
    // leaves the display.
    this.addEventListener('removed', this.#text, this.#text.stop);
  }

  override commitData(): void {
    // Splitting anew at each opening refills the queue that `#next` empties: 'a|b' gives two
    // pages, and the tap after the second closes the popup.
    this.#pages = DataManager.GetLanguage('commom_open').split('|');
    this.#next();
  }

  /** The first tap shows the whole page, the second one turns it. */
  protected onClickDialogue(): void {
    if (this.#text.hurry()) this.#next();
  }

  #next(): void {
    const page = this.#pages.shift();
    // Compares with undefined because an empty page is still a page; only an empty queue ends the
    // story.
    if (page === undefined) this.close();
    else this.#text.type(page);
  }
}
