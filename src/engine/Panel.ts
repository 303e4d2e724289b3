import { ScrollArea } from './ScrollArea';

/** A clipped area with content of any kind that scrolls when it does not fit. Fires "scrolled" while it moves. */
export class Panel extends ScrollArea {
  scrollToTop(): void {
    this.scrollTo(0);
  }

  scrollToEnd(): void {
    this.scrollTo(this.scrollEnd);
  }

  protected override scrolled(): void {
    this.dispatchEvent('scrolled');
  }
}
