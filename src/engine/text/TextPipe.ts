/**
 * Extension of PixiJS that draws texts. Paints them as sharply as the screen can show them. Equal texts share a
 * texture.
 */
import {
  BatchableSprite,
  Bounds,
  CanvasPool,
  type Container,
  DOMAdapter,
  ExtensionType,
  extensions,
  GCManagedHash,
  getPo2TextureFromSource,
  type Instruction,
  type InstructionSet,
  type Renderer,
  type Texture,
} from 'pixi.js';
import { stage } from '../Stage';
import { fontsVersion } from './fonts';
import type { TextNode, TextPart } from './TextNode';
import { returnTexture, TextSheet } from './TextSheet';

/** Texture with a painted text. All nodes that show the same text use it. */
interface Painted {
  texture: Texture;
  /** Shared texture that contains this one. Null if the text has a texture of its own. */
  sheet: TextSheet | null;
  users: number;
}

/** Rectangles with which a renderer shows a node's text. Each rectangle contains a part of the text. */
class Quads {
  quads: BatchableSprite[] = [];
  keys: string[] = [];
  version = -1;
  sharpness = 0;
  fonts = -1;

  destroy() {
    for (const quad of this.quads) quad.destroy();
    this.quads = [];
  }
}

/** Instruction that copies newly painted texts from the canvas to the graphics card, which then draws them. */
const UPLOAD = { renderPipeId: 'textLines' } as Instruction;

/** Largest width of a texture that all phones allow, in pixels. */
const WIDEST = 4096;

type Drawn = TextNode & { _gpuData: Record<number, Quads | null> };

export class TextPipe {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: 'textLines',
  };

  private readonly painted = new Map<string, Painted>();
  /**
   * Texture for small texts that have just appeared on the stage. If a text changes later, it gets a texture of its
   * own.
   */
  private sheet: TextSheet | null = null;
  private readonly texts: GCManagedHash<any>;

  constructor(private readonly renderer: Renderer) {
    this.texts = new GCManagedHash({
      renderer,
      type: 'renderable',
      name: 'textLines',
      onUnload: (text: Drawn) => this.release(text._gpuData[renderer.uid]?.keys),
    });
    renderer.runners.contextChange.add(this);
    stage.hooks.on('resize', this, this.repaint);
  }

  /**
   * Called when the WebGL context was replaced. The texts must be painted again, because their canvases have been
   * reused for other texts. They need a new sheet: PixiJS has forgotten the texture of the old one, and wouldn't upload
   * it when the sheet is full.
   */
  contextChange() {
    for (const text of Object.values(this.texts.items)) text?.unload();
    this.sheet?.close();
    this.sheet = null;
  }

  private repaint() {
    for (const text of Object.values(this.texts.items)) text?.onViewUpdate();
  }

  /**
   * Updates a text that has changed. Returns true if PixiJS must build its draw calls again. That isn't necessary if
   * only a texture was replaced.
   */
  validateRenderable(text: Drawn): boolean {
    const drawn = text._gpuData[this.renderer.uid];
    if (!drawn) return true;
    if (this.isCurrent(text, drawn)) return false;
    const count = drawn.quads.length;
    this.update(text, drawn);
    if (drawn.quads.length !== count) return true;
    return drawn.quads.some(
      (quad: BatchableSprite) => !quad._batch || !quad._batcher.checkAndUpdateTexture(quad, quad.texture),
    );
  }

  addRenderable(text: Drawn, instructions: InstructionSet) {
    const known = text._gpuData[this.renderer.uid];
    const drawn = known ?? this.start(text);
    if (!this.isCurrent(text, drawn)) this.update(text, drawn, !known);
    if (this.sheet?.isDirty && instructions.instructions[instructions.instructionSize - 1] !== UPLOAD)
      instructions.add(UPLOAD);
    for (const quad of drawn.quads) this.renderer.renderPipes.batch.addToBatch(quad, instructions);
  }

  /**
   * PixiJS calls this when it reaches the `UPLOAD` instruction. All texts of the frame have been painted by then, so a
   * single upload to the graphics card is enough.
   */
  execute() {
    this.sheet?.upload();
  }

  updateRenderable(text: Drawn) {
    for (const quad of text._gpuData[this.renderer.uid]?.quads ?? []) quad._batcher?.updateElement(quad);
  }

  private start(text: Drawn): Quads {
    const drawn = new Quads();
    text._gpuData[this.renderer.uid] = drawn;
    this.texts.add(text);
    return drawn;
  }

  private isCurrent(text: Drawn, drawn: Quads) {
    return drawn.version === text.version && drawn.sharpness === this.sharpness && drawn.fonts === fontsVersion;
  }

  /** Screen pixels per layout pixel, limited to a useful range. */
  private get sharpness() {
    return Math.min(4, Math.max(0.5, this.renderer.resolution * Math.max(stage.scaleX, stage.scaleY)));
  }

  private update(text: Drawn, drawn: Quads, isNew = false) {
    const sharpness = this.sharpness;
    const parts = text.parts().flatMap((part) => cut(part, sharpness));
    const old = drawn.keys;
    drawn.version = text.version;
    drawn.sharpness = sharpness;
    drawn.fonts = fontsVersion;
    drawn.keys = [];
    // First release the textures that only the old content of `text` needed, so that its new content can reuse them.
    const alone = old.filter(
      (key) => this.painted.get(key)?.users === 1 && !parts.some((part) => keyOf(part, sharpness) === key),
    );
    this.release(alone);
    parts.forEach((part, index) => {
      drawn.quads[index] ??= this.quad(text);
      this.show(drawn, drawn.quads[index], part, sharpness, isNew);
    });
    drawn.quads.length = parts.length;
    this.release(old.filter((key) => !alone.includes(key)));
  }

  private quad(text: Drawn) {
    const quad = new BatchableSprite();
    quad.renderable = text as unknown as Container;
    quad.transform = text.groupTransform;
    quad.bounds = new Bounds();
    return quad;
  }

  private show(drawn: Quads, quad: BatchableSprite, part: TextPart, sharpness: number, isNew: boolean) {
    const { x, y } = part;
    if (part.texture) {
      const { orig, trim } = part.texture;
      const [scaleX, scaleY] = [part.width / orig.width, part.height / orig.height];
      const shown = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
      const [left, top] = [x + shown.x * scaleX, y + shown.y * scaleY];
      quad.bounds = new Bounds(left, top, left + shown.width * scaleX, top + shown.height * scaleY);
      quad.texture = part.texture;
      quad.roundPixels = 0;
      return;
    }
    const key = keyOf(part, sharpness);
    drawn.keys.push(key);
    quad.texture = this.take(key, part, sharpness, isNew);
    const { frame } = quad.texture;
    quad.bounds = new Bounds(x, y, x + frame.width / sharpness, y + frame.height / sharpness);
    quad.roundPixels = 1;
  }

  private take(key: string, part: TextPart, sharpness: number, isNew: boolean): Texture {
    const known = this.painted.get(key);
    if (known) {
      known.users++;
      // A changed text adds no `UPLOAD` instruction, so it could be drawn before the sheet is uploaded. If it is in a
      // cached node, it would stay invisible.
      if (!isNew) known.sheet?.upload();
      return known.texture;
    }
    const [width, height] = [part.width, part.height].map((size) => Math.max(1, Math.ceil(size * sharpness - 1e-6)));
    const paint = (context: CanvasRenderingContext2D) => {
      context.scale(sharpness, sharpness);
      part.paint?.(context, sharpness);
    };
    const shared = isNew && TextSheet.fits(width, height) ? this.paintOnSheet(width, height, paint) : null;
    const texture = shared ?? this.paintAlone(width, height, paint);
    this.painted.set(key, { texture, sheet: shared && this.sheet, users: 1 });
    return texture;
  }

  private paintOnSheet(...text: Parameters<TextSheet['paint']>): Texture | null {
    const texture = this.sheet?.paint(...text);
    if (texture) return texture;
    this.sheet?.close();
    this.sheet = new TextSheet(this.renderer);
    return this.sheet.paint(...text);
  }

  private paintAlone(width: number, height: number, paint: (context: CanvasRenderingContext2D) => void): Texture {
    const pooled = CanvasPool.getOptimalCanvasAndContext(width, height);
    const context = pooled.context as CanvasRenderingContext2D;
    context.resetTransform();
    context.clearRect(0, 0, pooled.canvas.width, pooled.canvas.height);
    paint(context);
    const texture = getPo2TextureFromSource(pooled.canvas as HTMLCanvasElement, width, height, 1);
    this.renderer.texture.initSource(texture.source);
    CanvasPool.returnCanvasAndContext(pooled);
    return texture;
  }

  private release(keys: string[] = []) {
    for (const key of keys) {
      const painted = this.painted.get(key);
      if (!painted || --painted.users > 0) continue;
      this.painted.delete(key);
      const { texture, sheet } = painted;
      if (sheet) sheet.release(texture);
      else returnTexture(texture);
    }
  }

  destroy() {
    stage.hooks.offAllCaller(this);
    this.texts.destroy();
  }
}

/**
 * Creates a canvas that is kept in main memory, not on the graphics card. Each canvas is painted once and then copied,
 * which is faster from main memory.
 */
function createCanvasAndContext(width: number, height: number) {
  const canvas = DOMAdapter.get().createCanvas(width, height);
  return { canvas, context: canvas.getContext('2d', { willReadFrequently: true }) };
}

Object.assign(CanvasPool, { _createCanvasAndContext: createCanvasAndContext });

/**
 * Cuts a text that is too wide for a texture into pieces side by side. Cuts between two pixels, so that players don't
 * see it.
 */
function cut(part: TextPart, sharpness: number): TextPart[] {
  const widest = WIDEST / sharpness;
  const { x, width, key, paint } = part;
  if (!paint || width <= widest) return [part];
  return Array.from({ length: Math.ceil(width / widest) }, (_, index) => {
    const left = index * widest;
    return {
      ...part,
      x: x + left,
      width: Math.min(widest, width - left),
      key: `${left}|${key}`,
      paint: (context, sharpness) => {
        context.translate(-left, 0);
        paint(context, sharpness);
      },
    };
  });
}

function keyOf(part: TextPart, sharpness: number) {
  return `${sharpness}|${fontsVersion}|${part.width}x${part.height}|${part.key}`;
}

extensions.add(TextPipe);
