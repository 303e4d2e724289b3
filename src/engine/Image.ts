import { Change, Node, observe } from './Node';
import type { Painter } from './Painter';
import { pictures, type Grid, type Picture } from './Picture';

/** Shows one picture; without a size of its own it takes the picture's. A missing picture draws nothing. */
export class Image extends Node {
  /** Path of the picture; empty for none. */
  declare skin: string;
  /** Overrides the edges that the picture itself brings. */
  declare grid: Grid | undefined;

  /** The picture once it is loaded. */
  get picture(): Picture | undefined {
    return pictures.want(this.skin, this, this.arrived);
  }

  override destroy(): void {
    super.destroy();
    pictures.removeEventListener(this.skin, this, this.arrived);
  }

  override paint(painter: Painter): void {
    super.paint(painter);
    const { picture } = this;
    if (picture) painter.picture(picture, 0, 0, this.width, this.height, this.grid ?? picture.grid);
  }

  protected override contentWidth(): number {
    return this.picture?.width ?? 0;
  }
  protected override contentHeight(): number {
    return this.picture?.height ?? 0;
  }

  protected arrived(): void {
    if (!pictures.get(this.skin)) return;
    this.resized();
    this.dispatchEvent('loaded');
  }
}

observe(Image, { skin: '', grid: undefined }, Change.Layout | Change.Drawing);
