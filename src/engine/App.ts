/** Puts the stage on the device's screen: the renderer, its size and sharpness, the pointer and the frame loop. */
import 'pixi.js/unsafe-eval';
import type { Renderer } from 'pixi.js';
import { forgetCached, needsRedraw, refreshCached } from './cachedNodes';
import { device } from './device/current';
import { framePace } from './framePace';
import type { Node } from './Node';
import { StageBoundary } from './Pointer';
import { stage } from './Stage';
import { timer } from './Timer';

const FRAME_RATE = 60;
/** A graphics card that is lost for so many frames may never come back. A page that is put away has none: phones take its card meanwhile. */
const LONGEST_LOSS = 5 * FRAME_RATE;

export interface AppOptions {
  /** Where the canvas goes; the page's body by default. */
  parent?: HTMLElement;
  canvas?: HTMLCanvasElement;
  /** The stage's size in design units, from the room on the page. */
  stageSize: (pageWidth: number, pageHeight: number) => { width: number; height: number };
  /** Fills the page and distorts, instead of keeping proportions. */
  exactFit?: boolean;
  /** The colour behind everything; without one the page shows through. */
  background?: number;
  /** Hears that the graphics card stays away, so that nothing can be seen; and that it is back. */
  onDark?: (isDark: boolean) => void;
}

export class App {
  /** Page points for each design unit. */
  scale = 1;
  /** The canvas lost what it showed. */
  private isBlank = true;
  private isUnused = true;
  private isLost = false;

  private constructor(
    readonly renderer: Renderer,
    private readonly options: AppOptions,
  ) {}

  static async start(options: AppOptions): Promise<App> {
    const { width, height, pixelRatio } = device.screen();
    const renderer = await device.openRenderer({
      preference: 'webgl',
      canvas: options.canvas,
      background: options.background ?? 0,
      backgroundAlpha: options.background === undefined ? 0 : 1,
      antialias: false,
      autoDensity: true,
      resolution: sharpness(pixelRatio),
      width,
      height,
    });
    const app = new App(renderer, options);
    app.open();
    return app;
  }

  private open() {
    const { renderer, options } = this;
    device.watchFingers(renderer, new StageBoundary());
    const canvas = renderer.canvas as HTMLCanvasElement;
    device.showCanvas(canvas, options.parent);
    stage.canvas = canvas;
    this.fit();
    device.onResize(() => this.fit());
    canvas.addEventListener('webglcontextrestored', () => this.startAnew());
    device.onReturn(() => {
      this.isBlank = true;
    });
    stage.setRenderer(() => this.draw());
    const isDue = framePace(FRAME_RATE);
    const frame = (now: number) => {
      device.nextFrame(frame);
      if (isDue(now)) stage.step();
    };
    device.nextFrame(frame);
  }

  /** The graphics card has dropped all pictures: what the renderer believes to be in place there is gone. */
  private startAnew() {
    this.renderer.resetState();
    forgetCached();
    this.isBlank = true;
  }

  private draw() {
    const { renderer } = this;
    const isLost = 'context' in renderer && renderer.context.isLost;
    if (isLost !== this.isLost) this.darken(isLost);
    // What is made for a lost card would stay broken when it is back.
    if (isLost) return;
    if (!this.isBlank && !needsRedraw(stage.renderGroup)) return;
    // Until there is something to see, the page shows its own picture.
    if (this.isUnused && !showsAnything(stage)) return;
    this.isUnused = false;
    this.isBlank = false;
    refreshCached(renderer.resolution * Math.max(stage.scaleX, stage.scaleY));
    renderer.render(stage);
  }

  /** What she can't see she must not tap. */
  private darken(isLost: boolean) {
    this.isLost = isLost;
    stage.mouseEnabled = !isLost;
    timer.frameOnce(isLost ? LONGEST_LOSS : 1, this, this.tellDark, [isLost]);
  }

  private tellDark(isDark: boolean) {
    this.options.onDark?.(isDark);
  }

  /** Takes the screen's size as it is now; the stage follows and says so. */
  fit() {
    const { width, height, pixelRatio } = device.screen();
    const size = this.options.stageSize(width, height);
    const scaleX = width / size.width;
    const scaleY = height / size.height;
    this.scale = Math.min(scaleX, scaleY);
    this.renderer.resize(width, height, sharpness(pixelRatio));
    this.spread();
    this.isBlank = true;
    stage.scale.set(this.options.exactFit ? scaleX : this.scale, this.options.exactFit ? scaleY : this.scale);
    stage.pos((width - size.width * stage.scaleX) / 2, (height - size.height * stage.scaleY) / 2);
    stage.size(size.width, size.height);
    stage.hooks.event('resize', [size.width, size.height]);
  }

  /** Zooming a page changes the points that its pixels fill, not their number: the renderer takes that for no change. */
  private spread() {
    const { canvas, resolution } = this.renderer;
    // Hosts' canvases have no style, and fill the screen.
    if (!canvas.style) return;
    canvas.style.width = `${canvas.width / resolution}px`;
    canvas.style.height = `${canvas.height / resolution}px`;
  }
}

function showsAnything(node: Node): boolean {
  return node.visible && (!!node.renderPipeId || node.children.some(showsAnything));
}

/** Beyond 3 pixels a point nobody sees a difference, and the picture costs more. */
function sharpness(pixelRatio: number) {
  return Math.min(pixelRatio, 3);
}
