/** Draws the stage on the screen: creates the renderer, fits it to the screen size, and runs the frame loop. */
import 'pixi.js/unsafe-eval';
import './usedBatches';
import type { Renderer } from 'pixi.js';
import { setUpload } from './assets/uploadAhead';
import { forgetCached, needsRedraw, refreshCached } from './cachedNodes';
import { device } from './device/current';
import { frequentFilters } from './Filters';
import { framePace } from './framePace';
import type { Node } from './Node';
import { StageBoundary } from './Pointer';
import { stage } from './Stage';
import { timer } from './Timer';

const FRAME_RATE = 60;
/**
 * Number of frames without a WebGL context after which `onDark` is called. Phones often take the context away from web
 * pages in the background. That time doesn't count, because no frames run then.
 */
const LONGEST_LOSS = 5 * FRAME_RATE;

export interface AppOptions {
  /** Element to which the canvas is added; the body by default. */
  parent?: HTMLElement;
  canvas?: HTMLCanvasElement;
  /** Returns the size of the stage in layout pixels for a given size of the web page. */
  stageSize: (pageWidth: number, pageHeight: number) => { width: number; height: number };
  /** True if the stage is stretched to fill the screen, even if that distorts it. */
  exactFit?: boolean;
  /** Background colour. If undefined, the canvas is transparent. */
  background?: number;
  /**
   * Called with true if the WebGL context stays lost and the player sees nothing, then with false when the context is
   * restored.
   */
  onDark?: (isDark: boolean) => void;
}

export class App {
  /** CSS pixels per layout pixel. */
  scale = 1;
  /**
   * True if the stage must be drawn again even though no node has changed, for example after the screen was resized.
   */
  private isBlank = true;
  /** True until the stage has been drawn for the first time. */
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
    setUpload((source) => {
      if (!this.isContextLost) renderer.texture.initSource(source);
    });
    const isDue = framePace(FRAME_RATE);
    const frame = (now: number) => {
      device.nextFrame(frame);
      if (isDue(now)) stage.step();
    };
    device.nextFrame(frame);
  }

  /** Compiles the shaders of grey and of pressed nodes, so that the first tap doesn't have to wait for them. */
  private prepareFilters() {
    const { renderer } = this;
    if (!('context' in renderer) || renderer.context.isLost) return;
    for (const filter of frequentFilters()) renderer.shader.bind(filter, true);
  }

  /** Resets the renderer after the WebGL context was restored, because all textures in the old context are lost. */
  private startAnew() {
    this.renderer.resetState();
    forgetCached();
    this.isBlank = true;
  }

  private draw() {
    const { renderer } = this;
    const isLost = this.isContextLost;
    if (isLost !== this.isLost) this.darken(isLost);
    // Don't draw now: textures that are created in a lost context would stay broken after it is restored.
    if (isLost) return;
    if (!this.isBlank && !needsRedraw(stage.renderGroup)) return;
    // Don't draw an empty stage: until there is something to show, the web page shows its own loading picture.
    if (this.isUnused && !showsAnything(stage)) return;
    if (this.isUnused) device.whenIdle?.(() => this.prepareFilters());
    this.isUnused = false;
    this.isBlank = false;
    refreshCached(renderer.resolution * Math.max(stage.scaleX, stage.scaleY));
    renderer.render(stage);
  }

  private get isContextLost() {
    return 'context' in this.renderer && this.renderer.context.isLost;
  }

  /**
   * Turns taps off while the WebGL context is lost, because the player sees nothing. Calls `onDark` if it stays lost.
   */
  private darken(isLost: boolean) {
    this.isLost = isLost;
    stage.mouseEnabled = !isLost;
    timer.frameOnce(isLost ? LONGEST_LOSS : 1, this, this.tellDark, [isLost]);
  }

  private tellDark(isDark: boolean) {
    this.options.onDark?.(isDark);
  }

  /** Fits the renderer and the stage to the current screen size, and sends "resize" to `stage.hooks`. */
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

  /**
   * Sets the CSS size of the canvas. PixiJS doesn't do this when a web page is zoomed, because the number of pixels
   * stays the same.
   */
  private spread() {
    const { canvas, resolution } = this.renderer;
    // If the game runs inside a host app instead of a browser, the canvas has no style and always fills the screen.
    if (!canvas.style) return;
    canvas.style.width = `${canvas.width / resolution}px`;
    canvas.style.height = `${canvas.height / resolution}px`;
  }
}

function showsAnything(node: Node): boolean {
  return node.visible && (!!node.renderPipeId || node.children.some(showsAnything));
}

/** Limits the resolution: more pixels would look the same, but take longer to draw. */
function sharpness(pixelRatio: number) {
  return Math.min(pixelRatio, 3);
}
