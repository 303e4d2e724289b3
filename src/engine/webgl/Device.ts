import { type Batch, VERTEX_BYTES } from './Batch';
import type { Upload } from './Letters';
import { fragment, TEXTURES, TONES, vertex } from './shader';
import type { Sheet } from './Sheet';

/** What the drawing cost: frames and texture uploads so far, draw calls of the newest frame. */
export interface Stats {
  frames: number;
  drawCalls: number;
  uploads: number;
}

/** Where the program takes the size of the screen and the colour matrices. */
interface Uniforms {
  size: WebGLUniformLocation | null;
  tones: WebGLUniformLocation | null;
}

/** Hands finished batches to the graphics card. */
export class Device {
  readonly stats: Stats = { frames: 0, drawCalls: 0, uploads: 0 };
  #gl!: WebGL2RenderingContext;
  #program!: WebGLProgram;
  /** Known from the first picture on: the browser builds the program while the game is still loading. */
  #uniforms: Uniforms | undefined;
  #refused!: (reason: Error) => void;
  /** Areas that the graphics card knows the corners of. */
  #quads = 0;
  #tones = new Float32Array(TONES * 20);

  /** Fails when the browser has no WebGL 2. `refused` hears later that the graphics card can't run the program. */
  start(canvas: HTMLCanvasElement, refused: (reason: Error) => void): void {
    this.#refused = refused;
    const context = canvas.getContext('webgl2', { alpha: false, depth: false });
    if (!context) throw new Error('This browser can not draw the game: it has no WebGL 2');
    this.#gl = context;
    // Otherwise the browser would never give a lost graphics card back.
    canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
    canvas.addEventListener('webglcontextrestored', () => this.#prepare());
    this.#prepare();
  }

  /** Whether the browser has taken the graphics card away; it gives it back later. */
  get isLost(): boolean {
    return this.#gl.isContextLost();
  }

  resize(width: number, height: number): void {
    Object.assign(this.#gl.canvas, { width, height });
  }

  readonly upload: Upload = (sheet, canvas, top, rows) => {
    const gl = this.#gl;
    this.#bind(sheet, 0);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, canvas.width, rows, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    this.stats.uploads += 1;
  };

  draw(batch: Batch, clearColor: [number, number, number, number]): void {
    const gl = this.#gl;
    const { width, height } = gl.canvas;
    this.stats.frames += 1;
    this.stats.drawCalls = batch.draws.length;
    gl.viewport(0, 0, width, height);
    gl.clearColor(...clearColor);
    gl.clear(gl.COLOR_BUFFER_BIT);
    if (batch.quads === 0) return;
    this.#uniforms ??= this.#useProgram();
    if (!this.#uniforms) return;
    gl.uniform2f(this.#uniforms.size, width, height);
    gl.bufferData(gl.ARRAY_BUFFER, batch.data, gl.STREAM_DRAW, 0, (batch.quads * 4 * VERTEX_BYTES) / 4);
    if (this.#quads < batch.quads) {
      this.#quads = batch.quads * 2;
      gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, quadIndices(this.#quads), gl.STATIC_DRAW);
    }
    for (const { first, quads, sheets, tones } of batch.draws) {
      sheets.forEach((sheet, index) => this.#bind(sheet, index));
      tones.forEach((tone, index) => this.#tones.set(tone, index * 20));
      if (tones.length) gl.uniform4fv(this.#uniforms.tones, this.#tones);
      gl.drawElements(gl.TRIANGLES, quads * 6, gl.UNSIGNED_INT, first * 6 * 4);
    }
  }

  /** All that a graphics card needs to know once, and again after it was lost. */
  #prepare(): void {
    const gl = this.#gl;
    this.#program = gl.createProgram();
    for (const [kind, source] of [
      [gl.VERTEX_SHADER, vertex],
      [gl.FRAGMENT_SHADER, fragment],
    ] as const) {
      const shader = gl.createShader(kind)!;
      gl.shaderSource(shader, source);
      gl.compileShader(shader);
      gl.attachShader(this.#program, shader);
    }
    gl.linkProgram(this.#program);
    this.#uniforms = undefined;
    this.#quads = 0;
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    const part = (at: number, count: number, kind: number, offset: number, isShare = false): void => {
      gl.enableVertexAttribArray(at);
      gl.vertexAttribPointer(at, count, kind, isShare, VERTEX_BYTES, offset);
    };
    part(0, 2, gl.FLOAT, 0);
    part(1, 2, gl.FLOAT, 8);
    part(2, 4, gl.UNSIGNED_BYTE, 16, true);
    part(3, 2, gl.UNSIGNED_SHORT, 20);
    gl.enable(gl.BLEND);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  }

  /** Waits until the program is built and switches it on; none when there is no graphics card that runs it. */
  #useProgram(): Uniforms | undefined {
    const gl = this.#gl;
    const program = this.#program;
    if (!gl.getProgramParameter(program, gl.LINK_STATUS)) {
      // One that is lost right now says nothing about what it can do.
      if (!this.isLost) this.#refused(new Error(`Can't draw the game: ${gl.getProgramInfoLog(program)}`));
      return undefined;
    }
    gl.useProgram(program);
    const textures = Int32Array.from({ length: TEXTURES }, (_, index) => index);
    gl.uniform1iv(gl.getUniformLocation(program, 'uTextures'), textures);
    return {
      size: gl.getUniformLocation(program, 'uSize'),
      tones: gl.getUniformLocation(program, 'uTones'),
    };
  }

  #bind(sheet: Sheet, unit: number): void {
    const gl = this.#gl;
    gl.activeTexture(gl.TEXTURE0 + unit);
    if (sheet.texture) return gl.bindTexture(gl.TEXTURE_2D, sheet.texture);
    const texture = gl.createTexture();
    sheet.texture = texture;
    sheet.release = () => gl.deleteTexture(texture);
    gl.bindTexture(gl.TEXTURE_2D, texture);
    const { pixels, size, hasMipmaps } = sheet;
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, hasMipmaps ? gl.LINEAR_MIPMAP_LINEAR : gl.LINEAR);
    if (pixels) gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    else gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA8, size, size);
    if (hasMipmaps) gl.generateMipmap(gl.TEXTURE_2D);
    // The card has them now.
    sheet.pixels = undefined;
    if (pixels) this.stats.uploads += 1;
  }
}

/** Two triangles for each four corners. */
function quadIndices(quads: number): Uint32Array {
  return Uint32Array.from(
    { length: quads * 6 },
    (_, i) => Math.floor(i / 6) * 4 + [0, 1, 2, 0, 2, 3][i % 6]!,
  );
}
