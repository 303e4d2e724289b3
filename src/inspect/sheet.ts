import { Label } from '#engine/Label';
import { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import type { Examples } from './examples';

const INK = '#2a2118';
const MARGIN = 16;
const GAP = 20;
const CAPTION = 24;
/** What is higher than a dialog has to be looked at by itself. */
const HIGHEST = 360;

/** Lays a component on an ink ground, in the middle unless it fills the stage. */
export function sheetFor(stage: Stage, component: Node): Node {
  const sheet = ground(stage.width, Math.max(stage.height, component.height));
  sheet.addChild(component);
  if (component.width < stage.width) component.centerX = 0;
  if (component.height < stage.height) component.centerY = 0;
  return sheet;
}

/** All components in rows, each above its name; as high as it has to be. */
export async function gallery(stage: Stage, examples: Examples): Promise<Node> {
  const pieces: Node[] = [];
  let [x, y, rowHeight] = [MARGIN, MARGIN, 0];
  for (const [name, example] of Object.entries(examples)) {
    const component = await example();
    if (!(component instanceof Node) || component.height > HIGHEST) continue;
    const caption = Object.assign(new Label(), { text: name, fontSize: 14, color: '#cdb98e' });
    const width = Math.max(component.width, caption.width);
    if (x > MARGIN && x + width > stage.width - MARGIN) {
      x = MARGIN;
      y += rowHeight + GAP;
      rowHeight = 0;
    }
    Object.assign(component, { x: x + component.originX, y: y + component.originY });
    Object.assign(caption, { x, y: y + component.height + CAPTION - caption.height });
    pieces.push(component, caption);
    x += width + GAP;
    rowHeight = Math.max(rowHeight, component.height + CAPTION);
  }
  const sheet = ground(stage.width, Math.max(stage.height, y + rowHeight + MARGIN));
  for (const piece of pieces) sheet.addChild(piece);
  return sheet;
}

function ground(width: number, height: number): Node {
  const node = Object.assign(new Node(), { width, height, tappable: true });
  node.graphics.rectangle(0, 0, width, height, INK);
  return node;
}
