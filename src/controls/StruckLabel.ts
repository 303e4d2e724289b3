import { Label } from '#engine/Label';
import type { Painter } from '#engine/Painter';
import { colors } from './kit';

const THICKNESS = 2;

/** What no longer holds, such as the price before a sale: a line crosses it out. */
export class StruckLabel extends Label {
  override paint(painter: Painter): void {
    super.paint(painter);
    const [line] = this.layout.runs;
    if (!line) return;
    const top = (this.textHeight - THICKNESS) / 2;
    painter.rectangle(line.x, top, line.width, THICKNESS, colors.paper.bad);
  }
}
