/** Device functions for a client that runs in a web page, either in a browser or in the native shell (phone app). */
import 'pixi.js/events';
import 'pixi.js/filters';
import { autoDetectRenderer, DOMAdapter, getTestContext, mapFormatToGlInternalFormat, WebGLRenderer } from 'pixi.js';
import { fetchFile } from '../assets/fetchFile';
import { stage } from '../Stage';
import { PageField } from '../text/PageField';
import type { Device } from './Device';
import { readPageSound } from './pageSounds';

/**
 * If a font has no bold letters, Firefox makes its own. They are wider, so long texts would be cut off. Firefox doesn't
 * make them if the font claims to include all weights.
 */
const fontTraits = /Firefox/.test(globalThis.navigator?.userAgent) ? { weight: '100 900' } : {};

export const page: Device = {
  /**
   * Tries WebGL first, because the script already contains the WebGL renderer. Other renderers are downloaded only if
   * WebGL fails.
   */
  async openRenderer(options) {
    const canvas = options.canvas ?? takeEarlyCanvas() ?? document.createElement('canvas');
    const context = lendContext(canvas as HTMLCanvasElement);
    try {
      // PixiJS would never finish testing a graphics context that is lost.
      if (context?.isContextLost()) throw new Error('the graphics context is lost');
      const renderer = new WebGLRenderer();
      await withoutCompressed(context, () => renderer.init({ ...options, canvas, manageImports: false }));
      page.readyForCompressed = () => learnCompressed(renderer);
      return renderer;
    } catch {
      // Only allow renderers with WebGL or WebGPU. PixiJS has another one, but it can't draw skeletons or pictures with
      // a `sizeGrid`.
      return autoDetectRenderer({ ...options, preference: ['webgl', 'webgpu'] });
    }
  },

  showCanvas(canvas, parent) {
    if (!canvas.isConnected) (parent ?? document.body).appendChild(canvas);
  },

  screen: () => ({
    width: globalThis.innerWidth || 750,
    height: globalThis.innerHeight || 1334,
    pixelRatio: globalThis.devicePixelRatio || 1,
  }),

  signs() {
    const { document } = globalThis;
    if (!document?.body) return { top: 0, bottom: 0 };
    // Only CSS knows the sizes of the notch and the home bar, so an invisible element is used to measure them.
    const ruler = document.createElement('div');
    ruler.style.cssText =
      'position: fixed; visibility: hidden; padding: env(safe-area-inset-top, 0) 0 env(safe-area-inset-bottom, 0)';
    document.body.appendChild(ruler);
    const { paddingTop, paddingBottom } = getComputedStyle(ruler);
    ruler.remove();
    return { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 };
  },

  onResize: (run) => globalThis.addEventListener?.('resize', run),

  onFault(run) {
    globalThis.addEventListener?.('error', (event) => run(event.error ?? event.message));
    globalThis.addEventListener?.('unhandledrejection', ({ reason }) => run(reason));
  },

  // Some phones clear the canvas while the page is in the background.
  onReturn: (run) => globalThis.document?.addEventListener?.('visibilitychange', run),
  nextFrame: (run) => requestAnimationFrame(run),
  // Must be a getter: with a calculated property, the mini-game's build would contain the code for web pages.
  get whenIdle(): Device['whenIdle'] {
    return globalThis.requestIdleCallback && ((run, timeout) => requestIdleCallback(() => run(), { timeout }));
  },

  watchFingers({ events }, boundary) {
    Object.assign(events, { rootBoundary: boundary });
  },

  openKeyboard: (input) => (stage.canvas ? new PageField(input, stage.canvas) : undefined),

  get hasSound() {
    return typeof document !== 'undefined';
  },
  readSound: readPageSound,

  fetchFile,
  request: (url, init) => fetch(url, init),
  openSocket: (address) => new WebSocket(address),

  async addFont(family, file) {
    if (typeof FontFace === 'undefined') return false;
    document.fonts.add(await new FontFace(family, file, fontTraits).load());
    return true;
  },

  get store() {
    return globalThis.localStorage;
  },
};

/**
 * index.html creates a canvas early, because opening its graphics context takes a moment. Returns this canvas, unless
 * its graphics context is lost.
 */
function takeEarlyCanvas() {
  const page = globalThis as { earlyCanvas?: HTMLCanvasElement };
  const canvas = page.earlyCanvas;
  delete page.earlyCanvas;
  return canvas?.getContext('webgl2')?.isContextLost() ? undefined : canvas;
}

/**
 * Opens the canvas's graphics context, and lets PixiJS run its WebGL tests there. Otherwise PixiJS would open a second
 * context for these tests.
 */
function lendContext(canvas: HTMLCanvasElement) {
  // These options must be the same as in PixiJS and index.html.
  const context = canvas.getContext('webgl2', { antialias: false, stencil: true });
  if (!context) return null;
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as never });
  getTestContext();
  DOMAdapter.set(adapter);
  return context;
}

/**
 * Runs a function, and hides compressed texture formats from PixiJS meanwhile. Testing each format takes a while, and
 * few players need them.
 */
async function withoutCompressed(context: WebGL2RenderingContext | null, run: () => Promise<void>) {
  if (!context) return run();
  const ask = context.getExtension.bind(context);
  const getExtension = (name: string) => (name.includes('compress') ? null : ask(name));
  Object.assign(context, { getExtension });
  try {
    await run();
  } finally {
    Object.assign(context, { getExtension: ask });
  }
}

/** Makes the renderer detect texture formats again, this time including the compressed ones. */
function learnCompressed({ gl, context, texture }: WebGLRenderer) {
  delete page.readyForCompressed;
  const { getExtensions } = context as unknown as { getExtensions(): void };
  getExtensions.call(context);
  const { _mapFormatToInternalFormat: known } = texture as unknown as { _mapFormatToInternalFormat: object };
  Object.assign(known, mapFormatToGlInternalFormat(gl, context.extensions));
}
