import { ScrollArea } from './ScrollArea';

/** A clipped area with content of any kind that scrolls when it does not fit. */
export class Panel extends ScrollArea {
  scrollToTop(): void {
    this.scrollTo(0);
  }

  scrollToEnd(): void {
    this.scrollTo(this.scrollEnd);
  }
}
