import { ease } from '#engine/Ease';
import { Tween } from '#engine/Tween';
import type { HangupThreeView } from './HangupThreeView';

/** Widths of the chat: beside mail and friends, and when they are folded away behind it. */
const widths = { narrow: 250, wide: 426 };
const [AWAY, BACK] = [100, 200];

/** Folds mail and friends away, so that the chat has more room. */
export class Contacts {
  #view: HangupThreeView;
  #isFolded = false;

  constructor(view: HangupThreeView) {
    this.#view = view;
    view.BtnFeatures.addEventListener('click', this, this.toggle);
  }

  toggle(): void {
    const { ChatFrame, BtnFeatures, Mail, Friend } = this.#view;
    this.#isFolded = !this.#isFolded;
    const [width, ms] = this.#isFolded ? [widths.wide, AWAY] : [widths.narrow, BACK];
    BtnFeatures.rotation = this.#isFolded ? -90 : 90;
    for (const node of [ChatFrame, BtnFeatures, Mail, Friend]) Tween.clear(node);
    Tween.to(ChatFrame, { width }, ms, ease.quadOut);
    Tween.to(BtnFeatures, { x: width + 18 }, ms, ease.quadOut);
    for (const entry of [Mail, Friend]) {
      entry.visible = true;
      Tween.to(entry, { alpha: Number(!this.#isFolded) }, ms, ease.linear, () => {
        entry.visible = !this.#isFolded;
      });
    }
  }
}
