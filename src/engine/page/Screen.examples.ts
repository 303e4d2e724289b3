/*
 * Builds two scenes for the screen, one to look at and one to operate, and exports the functions
 * that make them under their titles. Small helpers create a node, set its properties and add its
 * children in one expression, so a scene reads as a nested tree. The drawing scene first registers
 * its own pictures, painted on a canvas, and then puts scaling, mirroring, rotation, filters,
 * transparency, stacking and clipping side by side.
 */
import { Image } from '../Image';
import { Label } from '../Label';
import { Node } from '../Node';
import { Panel } from '../Panel';
import { pictures } from '../Picture';
import { TextInput } from '../TextInput';

/**
 * Four rows of five, for red, green, blue and alpha. The first three are alike, so the colours
 * come out equal: full red gives 0.4 in each, full blue 0.2. Alpha stays as it is.
 */
const GREY = [0.4, 0.4, 0.2, 0, 0, 0.4, 0.4, 0.2, 0, 0, 0.4, 0.4, 0.2, 0, 0, 0, 0, 0, 1, 0];

function make<N extends Node>(node: N, props: Partial<N>, ...children: Node[]): N {
  Object.assign(node, props);
  for (const child of children) node.addChild(child);
  return node;
}

function area(color: string, props: Partial<Node>, ...children: Node[]): Node {
  const node = make(new Node(), props, ...children);
  // Has to follow make, because the rectangle takes the width and height that the props have just
  // set.
  node.graphics.rectangle(0, 0, node.width, node.height, color);
  return node;
}

const image = (skin: string, props: Partial<Image>): Image => make(new Image(), { skin, ...props });

/** "edged.png" is red with a blue edge that keeps its width, "halves.png" is green on the left, white on the right. */
function addPictures(): void {
  // One canvas holds both pictures: the edged one from x 0 to 20, the halves from 30 to 50, with
  // empty columns between them.
  const canvas = new OffscreenCanvas(60, 20);
  const pen = canvas.getContext('2d')!;
  const fill = (color: string, x: number, y: number, width: number, height: number): void => {
    pen.fillStyle = color;
    pen.fillRect(x, y, width, height);
  };
  fill('#0000ff', 0, 0, 20, 20);
  // Leaves 4 pixels of blue on each side, which the grid of the picture below repeats.
  fill('#ff0000', 4, 4, 12, 12);
  fill('#00ff00', 30, 0, 10, 20);
  fill('#ffffff', 40, 0, 10, 20);
  const source = { pixels: canvas.transferToImageBitmap(), width: 60, height: 20 };
  const size = { width: 20, height: 20 };
  pictures.add({ ...size, path: 'edged.png', source, frame: { ...size, x: 0, y: 0 }, grid: [4, 4, 4, 4] });
  pictures.add({ ...size, path: 'halves.png', source, frame: { ...size, x: 30, y: 0 } });
}

function drawing(): Node {
  addPictures();
  const [width, height] = [40, 40];
  // The rows reach from -50 to 250 in a panel 200 wide, and together are 160 high against its 120,
  // so there is something to clip. The inner panel does the same with a 200 by 200 area in 100 by
  // 40.
  const rows = ['#ff0000', '#00ff00', '#0000ff', '#000000'].map((color, row) =>
    area(color, { x: -50, y: row * height, width: 300, height }),
  );
  const inner = make(
    new Panel(),
    { x: 50, y: 100, width: 100, height },
    area('#ffff00', { width: 200, height: 200 }),
  );
  // The red and blue squares near the end overlap between x 360 and 380. Red is added first but
  // has the higher zOrder, so the overlap shows which of the two orders counts.
  return area(
    '#ffffff',
    { width: 640, height: 1136 },
    area('#000000', { x: 20, y: 20, width, height, alpha: 0.4 }),
    image('edged.png', { x: 80, y: 20, width: 100, height: 60 }),
    image('edged.png', { x: 500, y: 20, width: 10, height: 10 }),
    image('halves.png', { x: 220, y: 20, scaleX: -1 }),
    image('halves.png', { x: 250, y: 40, rotation: 90, anchorX: 0.5, anchorY: 0.5 }),
    make(new Node(), { x: 280, y: 20, filters: [GREY] }, image('edged.png', { width, height })),
    area('#ff0000', { x: 340, y: 20, width, height, zOrder: 1 }),
    area('#0000ff', { x: 360, y: 20, width, height, alpha: 1.1 }),
    make(new Panel(), { x: 20, y: 100, width: 200, height: 120, scrollY: 60 }, ...rows, inner),
    make(new Label(), { text: '田田', fontSize: 50, color: '#ff0000', right: 100, top: 100 }),
  );
}

/** Counts taps and takes a name of up to four letters or Chinese characters. */
function controls(): Node {
  const taps = make(new Label(), { text: '0', fontSize: 40, x: 100, y: 200, tappable: true });
  // A plain function, since `this` is to be the label given as second argument. The label's text
  // is itself the counter: "0" is read as a number and becomes "1".
  taps.addEventListener('click', taps, function () {
    this.text = `${Number(this.text) + 1}`;
  });
  const name = make(new TextInput(), { x: 100, y: 400, width: 200, height: 40, maxLength: 4 });
  name.accept = 'a-z\u4e00-\u9fff';
  return area('#ffffff', { width: 640, height: 1136 }, taps, name);
}

export default { 'Screen drawing': drawing, 'Screen controls': controls };
