import { Node, observe } from './Node';

/** Puts its visible children side by side; each keeps its own place in the other direction unless `align` sets it. */
export class HBox extends Node {
  /** Room between two children; negative lets them overlap. */
  declare gap: number;
  declare align: 'none' | 'top' | 'middle' | 'bottom';

  override get arranges(): boolean {
    return true;
  }

  /** Places are worked out when asked for, so there is nothing to do but draw again. */
  refresh(): void {
    this.resized();
  }

  protected override placeX(child: Node): number | undefined {
    let x = 0;
    for (const other of this.children) {
      if (other === child) break;
      if (other.visible) x += other.width * other.scaleX + this.gap;
    }
    return x + child.originX * child.scaleX;
  }

  protected override placeY(child: Node): number | undefined {
    if (this.align === 'none') return super.placeY(child);
    const free = this.height - child.height;
    const top = this.align === 'top' ? 0 : this.align === 'bottom' ? free : free / 2;
    return top + child.originY;
  }

  protected override contentWidth(): number {
    const shown = this.children.filter((child) => child.visible);
    return Math.max(
      0,
      shown.reduce((sum, child) => sum + child.width * child.scaleX + this.gap, -this.gap),
    );
  }

  protected override contentHeight(): number {
    if (this.align === 'none') return super.contentHeight();
    return Math.max(0, ...this.children.map((child) => (child.visible ? child.height : 0)));
  }
}

observe(HBox, { gap: 0, align: 'none' }, (box) => box.refresh());
