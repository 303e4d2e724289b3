import type { Node } from '#engine/Node';
import type { View, ViewClass } from '#engine/View';
import { speaker } from '#framework/speaker';

/** Shows one page of a screen at a time. The code of each is fetched when it is first shown. */
export class PageHolder<Page extends View> {
  #place: Node;
  #wanted: object | undefined;
  page: Page | undefined;

  constructor(place: Node) {
    this.#place = place;
  }

  /** `prepare` gives the page what it needs before it comes on display. */
  async show(
    load: () => Promise<{ default: ViewClass<Page> }>,
    prepare: (page: Page) => void,
  ): Promise<void> {
    this.close();
    const wanted = (this.#wanted = {});
    let Class: ViewClass<Page> | undefined;
    await speaker.load([{ desc: '', run: async () => void (Class = (await load()).default) }]);
    // The player may have gone on meanwhile.
    if (!Class || this.#wanted !== wanted || !this.#place.stage) return;
    this.page = Class.create<Page>();
    prepare(this.page);
    this.#place.addChild(this.page);
  }

  close(): void {
    this.page?.destroy();
    this.page = this.#wanted = undefined;
  }
}
