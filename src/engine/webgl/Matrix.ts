/** Where a node's own pixels end up: x' = a x + c y + tx, y' = b x + d y + ty. */
export class Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  /** Becomes the way from the pixels of a node to the screen: first to its scrolled container, then on. */
  combine(around: { matrix: Matrix; scrollX: number; scrollY: number }, place: Matrix): void {
    const outer = around.matrix;
    const x = place.tx - around.scrollX;
    const y = place.ty - around.scrollY;
    this.a = outer.a * place.a + outer.c * place.b;
    this.b = outer.b * place.a + outer.d * place.b;
    this.c = outer.a * place.c + outer.c * place.d;
    this.d = outer.b * place.c + outer.d * place.d;
    this.tx = outer.a * x + outer.c * y + outer.tx;
    this.ty = outer.b * x + outer.d * y + outer.ty;
  }
}
