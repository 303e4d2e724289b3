import type { Stage } from '../Stage';
import { fontRevision, setMeasureText } from '../text';
import { Batch } from './Batch';
import { readColor } from './colors';
import { Device, type Stats } from './Device';
import { Letters } from './Letters';
import { Matrix } from './Matrix';
import { Mirror, type Surroundings } from './Mirror';
import { Sheets } from './Sheet';
import { Sketch } from './Sketch';

/** Draws a stage into a canvas, and only when something on it has changed. */
export class Renderer {
  #stage: Stage;
  #background: [red: number, green: number, blue: number, alpha: number];
  #device = new Device();
  #batch = new Batch();
  #letters = new Letters();
  #sheets = new Sheets(() => this.#paintAnew());
  #sketch = new Sketch(this.#letters, this.#sheets);
  #fonts = -1;
  /** Grows when everything has to be drawn anew. */
  #age = 0;
  #outdated = true;
  #canvas: Surroundings = {
    matrix: new Matrix(),
    scrollX: 0,
    scrollY: 0,
    clip: { left: 0, top: 0, right: 0, bottom: 0 },
    alpha: 1,
    tone: undefined,
  };

  constructor(stage: Stage, background: string) {
    this.#stage = stage;
    const color = readColor(background);
    this.#background = [(color & 255) / 255, ((color >> 8) & 255) / 255, ((color >> 16) & 255) / 255, 1];
    setMeasureText(this.#letters.measure);
  }

  get stats(): Readonly<Stats> {
    return this.#device.stats;
  }

  /** Fails when the browser can't draw; `refused` hears it when that turns out later. */
  start(canvas: HTMLCanvasElement, refused: (reason: Error) => void): void {
    this.#device.start(canvas, refused);
    canvas.addEventListener('webglcontextlost', () => {
      this.#sheets.clear();
      this.#startAnew();
    });
  }

  /** Fits the stage's width into a canvas of this size in pixels. */
  resize(width: number, height: number): void {
    const scale = width / this.#stage.width;
    this.#device.resize(width, height);
    this.#batch.scale = scale;
    this.#sketch.scale = scale;
    this.#canvas.matrix.a = scale;
    this.#canvas.matrix.d = scale;
    this.#canvas.clip = { left: 0, top: 0, right: width, bottom: height };
    this.#startAnew();
  }

  /** Draws a frame if there is anything new to see. */
  render(): void {
    if (this.#fonts !== fontRevision()) this.#startAnew();
    if ((!this.#stage.changed && !this.#outdated) || this.#device.isLost) return;
    this.#outdated = false;
    // The place of the stage itself is the canvas's place in the page.
    this.#canvas.scrollX = this.#stage.x;
    this.#canvas.scrollY = this.#stage.y;
    const root = Mirror.of(this.#stage);
    root.update(false, this.#age);
    this.#batch.begin();
    root.draw(this.#batch, this.#sketch, this.#canvas);
    this.#letters.upload(this.#device.upload);
    this.#device.draw(this.#batch, this.#background);
    this.#sheets.tidy(this.#batch.frame);
  }

  #startAnew(): void {
    this.#fonts = fontRevision();
    this.#letters.clear();
    this.#paintAnew();
  }

  #paintAnew(): void {
    this.#age += 1;
    this.#outdated = true;
  }
}
