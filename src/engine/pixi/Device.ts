import {
  AbstractRenderer,
  Buffer,
  BufferUsage,
  CLEAR,
  DOMAdapter,
  GCSystem,
  Geometry,
  GlBufferSystem,
  GlContextSystem,
  GlGeometrySystem,
  GlProgram,
  GlRenderTargetSystem,
  GlShaderSystem,
  GlStateSystem,
  GlTextureSystem,
  GlUniformGroupSystem,
  RendererType,
  Shader,
  State,
  UniformGroup,
  ViewSystem,
  type WebGLOptions,
  type WebGLRenderer,
} from 'pixi.js';
import { Batch, VERTEX_BYTES } from './Batch';
import type { Upload } from './Letters';
import { fragment, TEXTURES, TONES, vertex } from './shader';

/** What the drawing cost: frames and texture uploads so far, draw calls of the newest frame. */
export interface Stats {
  frames: number;
  drawCalls: number;
  uploads: number;
}

/** The parts of PixiJS that are needed to draw triangles. Its own scene, texts, masks and filters stay out. */
const systems = [
  GCSystem,
  ViewSystem,
  GlContextSystem,
  GlBufferSystem,
  GlTextureSystem,
  GlRenderTargetSystem,
  GlGeometrySystem,
  GlUniformGroupSystem,
  GlShaderSystem,
  GlStateSystem,
].map((value) => ({ name: value.extension.name, value: value as never }));

type Systems = Pick<WebGLRenderer, 'context' | 'texture' | 'renderTarget' | 'geometry' | 'shader' | 'state'>;

/** Hands finished batches to the graphics card. */
export class Device {
  readonly stats: Stats = { frames: 0, drawCalls: 0, uploads: 0 };
  #pixi = new AbstractRenderer<unknown, WebGLOptions>({
    type: RendererType.WEBGL,
    name: 'webgl',
    systems,
    renderPipes: [],
    renderPipeAdaptors: [],
  }) as AbstractRenderer<unknown, WebGLOptions> & Systems;

  #gl: WebGL2RenderingContext | null = null;
  #state = State.for2d();
  #vertices = new Buffer({ data: new Float32Array(0), usage: BufferUsage.VERTEX, shrinkToFit: false });
  #geometry = quadGeometry(this.#vertices);
  #size = new UniformGroup({ uSize: { value: new Float32Array(2), type: 'vec2<f32>' } });
  #tones = new UniformGroup({
    uTones: { value: new Float32Array(TONES * 20), type: 'vec4<f32>', size: TONES * 5 },
  });
  #shader!: Shader;

  /** Fails when the browser has no WebGL 2. */
  async start(canvas: HTMLCanvasElement): Promise<void> {
    const context = canvas.getContext('webgl2', { alpha: false, stencil: true, depth: false });
    this.#gl = context;
    if (!context) throw new Error('This browser can not draw the game: it has no WebGL 2');
    this.#shader = new Shader({
      glProgram: programFor(context),
      resources: {
        size: this.#size,
        tones: this.#tones,
        samplers: new UniformGroup({
          uTextures: {
            value: Int32Array.from({ length: TEXTURES }, (_, i) => i),
            type: 'i32',
            size: TEXTURES,
          },
        }),
      },
    });
    this.#count(context);
    // Any other size would be given to the canvas, only to be replaced by the right one.
    const { width, height } = canvas;
    await this.#pixi.init({ canvas, context, width, height, gcActive: false, skipExtensionImports: true });
  }

  /** Whether the browser has taken the graphics card away; it gives it back later. */
  get isLost(): boolean {
    return this.#pixi.context.isLost;
  }

  resize(width: number, height: number): void {
    this.#pixi.view.resize(width, height, 1);
    this.#size.uniforms.uSize.set([width, height]);
  }

  readonly upload: Upload = ({ texture }, pixels, top) => {
    const gl = this.#gl!;
    // What is bound already would leave another texture active, which then took the pixels.
    this.#pixi.texture.unbind(texture);
    this.#pixi.texture.bind(texture, 0);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  };

  draw(batch: Batch, clearColor: [number, number, number, number]): void {
    const { view, renderTarget, shader, geometry, state, texture } = this.#pixi;
    this.stats.frames += 1;
    this.stats.drawCalls = 0;
    renderTarget.bind({
      target: view.renderTarget,
      clear: CLEAR.COLOR,
      clearColor,
    });
    if (batch.quads === 0) return;
    this.#fill(batch);
    for (const { first, quads, sheets, tones } of batch.draws) {
      tones.forEach((tone, index) => this.#tones.uniforms.uTones.set(tone, index * 20));
      shader.bind(this.#shader);
      geometry.bind(this.#geometry, this.#shader.glProgram);
      state.set(this.#state);
      sheets.forEach((sheet, index) => texture.bind(sheet.texture, index));
      geometry.draw('triangle-list', quads * 6, first * 6);
    }
  }

  #fill(batch: Batch): void {
    const index = this.#geometry.indexBuffer;
    if (index.data.length < batch.quads * 6) index.data = quadIndices(batch.quads * 2);
    this.#vertices.setDataWithSize(batch.data, (batch.quads * 4 * VERTEX_BYTES) / 4, true);
  }

  #count(gl: WebGL2RenderingContext): void {
    const counted = (name: 'drawElements' | 'texImage2D' | 'texSubImage2D', kind: keyof Stats): void => {
      const call = gl[name].bind(gl) as (...values: unknown[]) => void;
      gl[name] = (...values: unknown[]) => {
        this.stats[kind] += 1;
        call(...values);
      };
    };
    counted('drawElements', 'drawCalls');
    counted('texImage2D', 'uploads');
    counted('texSubImage2D', 'uploads');
  }
}

/** PixiJS would open another context to ask what shaders can do, which takes as long as opening the first one. */
function programFor(context: WebGL2RenderingContext): GlProgram {
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as never });
  const program = new GlProgram({ name: 'quads', vertex, fragment, preferredFragmentPrecision: 'highp' });
  DOMAdapter.set(adapter);
  return program;
}

function quadGeometry(buffer: Buffer): Geometry {
  const stride = VERTEX_BYTES;
  return new Geometry({
    attributes: {
      aPosition: { buffer, format: 'float32x2', stride, offset: 0 },
      aUV: { buffer, format: 'float32x2', stride, offset: 8 },
      aColor: { buffer, format: 'unorm8x4', stride, offset: 16 },
      aLook: { buffer, format: 'uint16x2', stride, offset: 20 },
    },
    indexBuffer: quadIndices(1024),
  });
}

/** Two triangles for each four corners. */
function quadIndices(quads: number): Uint32Array {
  return Uint32Array.from(
    { length: quads * 6 },
    (_, i) => Math.floor(i / 6) * 4 + [0, 1, 2, 0, 2, 3][i % 6]!,
  );
}
