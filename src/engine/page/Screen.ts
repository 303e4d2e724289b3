import { host } from '../host';
import type { Node } from '../Node';
import { Renderer } from '../webgl/Renderer';
import type { Stage } from '../Stage';
import { TextInput } from '../TextInput';
import { Tween } from '../Tween';
import { ScreenPointer } from './ScreenPointer';
import { TextField } from './TextField';

/** More pixels than this for one of the page's can't be told apart, but have to be drawn. */
const FINEST = 3;
const FRAME = 1000 / 60;
/** After a pause the game goes on nearly where it was, instead of jumping ahead. */
const LONGEST_STEP = 200;
/** How long the full frame rate lasts after a touch when the stage saves power. */
const AWAKE = 1000;
/** Nobody sees how often something is drawn that only breathes, and nobody waits for an answer after so long. */
const RESTING = { after: 5000, frame: 1000 / 20 };

interface ScreenOptions {
  stage: Stage;
  background: string;
  refused: (reason: Error) => void;
}

/** The game's place in the page: its canvas, the frame loop, touches, and page elements laid over it. */
export class Screen {
  readonly stage: Stage;
  readonly canvas = document.createElement('canvas');
  readonly renderer: Renderer;
  /** Fails when the browser can't draw the game. */
  readonly ready: Promise<void>;
  /** Whether frames follow each other by themselves. */
  running = true;

  #holder = document.createElement('div');
  #placed = new Map<HTMLElement, Node>();
  #pointer: ScreenPointer;
  #lastFrame = 0;
  /** Upper left corner of the canvas in the page, and how large the page shows a pixel of the stage. */
  #left = 0;
  #top = 0;
  #scale = 1;
  #fitted = '';

  /** `refused` hears when only the first picture shows that the game can't be drawn here. */
  constructor({ stage, background, refused }: ScreenOptions) {
    this.stage = stage;
    this.renderer = new Renderer(stage, background);
    this.#holder.style.cssText = `position:fixed;inset:0;overflow:hidden;touch-action:none;
      user-select:none;-webkit-user-select:none;-webkit-touch-callout:none;-webkit-tap-highlight-color:transparent`;
    this.canvas.style.position = 'absolute';
    this.#holder.append(this.canvas);
    document.body.append(this.#holder);
    this.#pointer = new ScreenPointer(this);
    TextInput.editor = new TextField(this);
    host.lay = (element, node) => this.place(element, node);
    document.addEventListener('visibilitychange', () => this.#showOrHide());
    this.#measure();
    this.ready = this.#start(refused);
  }

  /** Moves the game on and draws it. */
  frame(ms: number): void {
    try {
      this.stage.update(ms);
    } finally {
      this.#fit();
      this.renderer.render();
      for (const [element, node] of this.#placed) this.#lay(element, node);
    }
  }

  /** Keeps a page element over a node; its own pixels are those of the node. Returns what takes it away. */
  place(element: HTMLElement, node: Node): () => void {
    element.style.position = 'absolute';
    element.style.inset = '0 auto auto 0';
    element.style.transformOrigin = '0 0';
    this.#placed.set(element, node);
    this.#lay(element, node);
    this.#holder.append(element);
    return () => {
      this.#placed.delete(element);
      element.remove();
      // Browsers move the page to show what is being typed, and not all of them move it back.
      scrollTo(0, 0);
      this.#holder.scrollTo(0, 0);
    };
  }

  /** Where a point of the stage is in the page. */
  toPage(x: number, y: number): { x: number; y: number } {
    return { x: this.#left + x * this.#scale, y: this.#top + y * this.#scale };
  }

  toStage(x: number, y: number): { x: number; y: number } {
    return { x: (x - this.#left) / this.#scale, y: (y - this.#top) / this.#scale };
  }

  async #start(refused: ScreenOptions['refused']): Promise<void> {
    this.renderer.start(this.canvas, (reason) => {
      this.running = false;
      refused(reason);
    });
    new ResizeObserver(() => this.#resized()).observe(this.#holder);
    requestAnimationFrame(this.#loop);
  }

  #loop = (now: number): void => {
    requestAnimationFrame(this.#loop);
    const ms = now - this.#lastFrame;
    // Frames come a little early or late.
    if (!this.running || ms < this.#frameTime(now - this.#pointer.lastTouch) - FRAME / 2) return;
    this.#lastFrame = now;
    this.frame(Math.min(ms, LONGEST_STEP));
  };

  /** How far frames may lie apart when nothing was touched for so long. */
  #frameTime(untouched: number): number {
    if (untouched > RESTING.after && Tween.count === 0) return RESTING.frame;
    return this.stage.frameRate === 'mouse' && untouched > AWAKE ? 2 * FRAME : 0;
  }

  #measure(): void {
    this.stage.clientWidth = this.#holder.clientWidth;
    this.stage.clientHeight = this.#holder.clientHeight;
  }

  /** Runs before the page is shown in its new size, so that no empty frame is seen. */
  #resized(): void {
    const { clientWidth, clientHeight } = this.stage;
    const { clientWidth: width, clientHeight: height } = this.#holder;
    if (width === clientWidth && (height === clientHeight || this.#isKeyboardOpen())) return;
    this.#measure();
    this.stage.dispatchEvent('resize');
    this.frame(0);
  }

  /** A phone's keyboard takes its room from the page. The game keeps its size meanwhile. */
  #isKeyboardOpen(): boolean {
    return this.#holder.contains(document.activeElement) && matchMedia('(pointer: coarse)').matches;
  }

  #showOrHide(): void {
    this.stage.hidden = document.hidden;
    if (document.hidden) this.stage.pointerCancel();
    this.stage.dispatchEvent('visibilitychange');
  }

  /** Gives the canvas a whole number of the screen's own pixels. */
  #fit(): void {
    const { scaleMode, x, y, width, height, clientWidth, clientHeight } = this.stage;
    const ratio = Math.min(devicePixelRatio, FINEST);
    const now = [scaleMode, x, y, width, height, clientWidth, clientHeight, ratio].join();
    if (now === this.#fitted || !clientWidth || !clientHeight) return;
    this.#fitted = now;
    const fillWidth = clientWidth / width;
    const scale = scaleMode === 'showall' ? Math.min(fillWidth, clientHeight / height) : fillWidth;
    const onScreen = (length: number): number => Math.round(length * ratio);
    const [columns, rows] = [onScreen(width * scale), onScreen(height * scale)];
    const top = scaleMode === 'showall' ? (clientHeight - height * scale) / 2 : 0;
    this.#left = onScreen((clientWidth - width * scale) / 2 + x) / ratio;
    this.#top = onScreen(top + y) / ratio;
    this.#scale = columns / ratio / width;
    this.renderer.resize(columns, rows);
    const style = { left: this.#left, top: this.#top, width: columns / ratio, height: rows / ratio };
    for (const [name, value] of Object.entries(style)) this.canvas.style.setProperty(name, `${value}px`);
  }

  #lay(element: HTMLElement, node: Node): void {
    const place = (x: number, y: number): { x: number; y: number } => {
      const point = node.localToGlobal(x, y);
      return this.toPage(point.x, point.y);
    };
    const [origin, right, down] = [place(0, 0), place(1, 0), place(0, 1)];
    const steps = [right, down].flatMap((point) => [point.x - origin.x, point.y - origin.y]);
    element.style.width = `${node.width}px`;
    element.style.height = `${node.height}px`;
    element.style.transform = `matrix(${[...steps, origin.x, origin.y].join()})`;
    element.style.visibility = node.stage ? 'visible' : 'hidden';
  }
}
