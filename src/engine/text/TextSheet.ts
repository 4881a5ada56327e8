/**
 * Texture that many small texts share. The texts of a new screen are then uploaded to the graphics card all at once.
 */
import {
  CanvasPool,
  getPo2TextureFromSource,
  Rectangle,
  type Renderer,
  Texture,
  TexturePool,
  type TextureSource,
} from 'pixi.js';

type Context = CanvasRenderingContext2D;

const [WIDTH, HEIGHT] = [512, 256];
/** Size of the largest text that is painted on a sheet. Larger texts would leave too much of it empty. */
const [LARGEST_WIDTH, LARGEST_HEIGHT] = [WIDTH / 2, HEIGHT / 4];
/** Pixels between two texts. Without them, the smoothed edges of a text would take colour from the text beside it. */
const GAP = 2;

export class TextSheet {
  /** True if a text was painted since the last upload. */
  isDirty = false;
  private readonly pooled = CanvasPool.getOptimalCanvasAndContext(WIDTH, HEIGHT);
  private readonly whole: Texture;
  private isOpen = true;
  /** Number of texts on this sheet that nodes still use. */
  private users = 0;
  private x = 0;
  private y = 0;
  private lineHeight = 0;

  static fits(width: number, height: number) {
    return width <= LARGEST_WIDTH && height <= LARGEST_HEIGHT;
  }

  constructor(private readonly renderer: Renderer) {
    this.wipe();
    this.whole = getPo2TextureFromSource(this.pooled.canvas as HTMLCanvasElement, WIDTH, HEIGHT, 1);
  }

  /** Paints a text on a free part of the sheet. Returns its texture, or null if there is no room left. */
  paint(width: number, height: number, paint: (context: Context) => void): Texture | null {
    if (this.x + width > WIDTH) {
      this.y += this.lineHeight + GAP;
      this.x = this.lineHeight = 0;
    }
    if (this.y + height > HEIGHT) return null;
    const { x, y } = this;
    const context = this.pooled.context as Context;
    context.save();
    context.beginPath();
    context.rect(x, y, width + 1, height + 1);
    context.clip();
    context.translate(x, y);
    paint(context);
    context.restore();
    this.x += width + GAP;
    this.lineHeight = Math.max(this.lineHeight, height);
    this.users++;
    this.isDirty = true;
    return new Texture({ source: this.whole.source, frame: new Rectangle(x, y, width, height) });
  }

  upload() {
    if (!this.isDirty) return;
    this.isDirty = false;
    const source = this.whole.source as TextureSource;
    // Only one of these two calls uploads the canvas: the first one if the texture is already in graphics memory,
    // otherwise the second one.
    source.emit('update', source);
    this.renderer.texture.initSource(source);
  }

  /**
   * Uploads newly painted texts, and gives the canvas back to its pool. The texture goes back to its pool once no text
   * uses it.
   */
  close() {
    this.upload();
    this.isOpen = false;
    CanvasPool.returnCanvasAndContext(this.pooled);
    if (!this.users) this.giveBack();
  }

  /**
   * Frees the texture of a text. When no text is left, the sheet is cleared for new texts. After `close`, the sheet
   * gives its own texture back to the pool instead.
   */
  release(texture: Texture) {
    texture.destroy();
    if (--this.users > 0) return;
    if (this.isOpen) this.wipe();
    else this.giveBack();
  }

  private wipe() {
    const { canvas, context } = this.pooled;
    context.resetTransform();
    context.clearRect(0, 0, canvas.width, canvas.height);
    this.x = this.y = this.lineHeight = 0;
  }

  private giveBack() {
    returnTexture(this.whole);
  }
}

/** Removes the canvas from a texture, and gives the texture back to its pool. The canvas has a pool of its own. */
export function returnTexture(texture: Texture) {
  Object.assign(texture.source, { resource: null, uploadMethodId: 'unknown' });
  TexturePool.returnTexture(texture);
}
