/** A web page, in a browser or in the native shell. */
import 'pixi.js/events';
import 'pixi.js/filters';
import { autoDetectRenderer, DOMAdapter, getTestContext, mapFormatToGlInternalFormat, WebGLRenderer } from 'pixi.js';
import { fetchFile } from '../assets/fetchFile';
import { stage } from '../Stage';
import { PageField } from '../text/PageField';
import type { Device } from './Device';
import { readPageSound } from './pageSounds';

/** Only Firefox widens the letters that it thickens, and long texts would lose their ends: there a font serves as a bold one, too. */
const fontTraits = /Firefox/.test(globalThis.navigator?.userAgent) ? { weight: '100 900' } : {};

export const page: Device = {
  /** The renderer of nearly every device comes with the script; which other one there is, only the rest has to find out. */
  async openRenderer(options) {
    const canvas = options.canvas ?? takeEarlyCanvas() ?? document.createElement('canvas');
    const context = lendContext(canvas as HTMLCanvasElement);
    try {
      // The renderer would try for ever to find out what a lost card can do.
      if (context?.isContextLost()) throw new Error('the graphics card is gone');
      const renderer = new WebGLRenderer();
      await withoutCompressed(context, () => renderer.init({ ...options, canvas, manageImports: false }));
      page.readyForCompressed = () => learnCompressed(renderer);
      return renderer;
    } catch {
      // There is a third kind, which would leave out the client's texts and frames: better none.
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
    // Only styles are told.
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

  // Some phones drop the picture of a page that was put away.
  onReturn: (run) => globalThis.document?.addEventListener?.('visibilitychange', run),
  nextFrame: (run) => requestAnimationFrame(run),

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

/** The page itself opened one while the scripts were still read: the graphics card takes a moment for it. Lost since then, it never comes back. */
function takeEarlyCanvas() {
  const page = globalThis as { earlyCanvas?: HTMLCanvasElement };
  const canvas = page.earlyCanvas;
  delete page.earlyCanvas;
  return canvas?.getContext('webgl2')?.isContextLost() ? undefined : canvas;
}

/** PixiJS would open a second context, only to ask what the card can do: the first one knows. */
function lendContext(canvas: HTMLCanvasElement) {
  // As the renderer would open it, and as the page's own script did.
  const context = canvas.getContext('webgl2', { antialias: false, stencil: true });
  if (!context) return null;
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as never });
  getTestContext();
  DOMAdapter.set(adapter);
  return context;
}

/** Asking the graphics card for each compressed format takes a while, and most players get no such textures. */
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

/** What the renderer does at its start, once more with all formats. */
function learnCompressed({ gl, context, texture }: WebGLRenderer) {
  delete page.readyForCompressed;
  const { getExtensions } = context as unknown as { getExtensions(): void };
  getExtensions.call(context);
  const { _mapFormatToInternalFormat: known } = texture as unknown as { _mapFormatToInternalFormat: object };
  Object.assign(known, mapFormatToGlInternalFormat(gl, context.extensions));
}
