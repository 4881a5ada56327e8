/**
 * Environment of a client that runs as a mini-game: a host app offers a canvas and functions of its own, but no web
 * page.
 */
import 'pixi.js/events';
import 'pixi.js/filters';
import { CanvasSource, DOMAdapter, EventSystem, extensions, ImageSource, WebGLRenderer } from 'pixi.js';
import type { Device } from '../Device';
import { fetchHostFile } from './files';
import { watchFingers } from './fingers';
import { HostKeyboard, watchKeyboard } from './HostKeyboard';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';
import { openSocket, request } from './net';
import { readHostSound, resumeSounds } from './sounds';

const host = () => miniGameHost() as MiniGameHost;

const windowInfo = () => host().getWindowInfo?.() ?? host().getSystemInfoSync();

let screenCanvas: HTMLCanvasElement | undefined;

/** Returns the canvas that the player sees. It is the first one that the host app creates. */
function takeScreen(): HTMLCanvasElement {
  if (!screenCanvas) {
    screenCanvas = host().createCanvas();
    screenCanvas.addEventListener ??= () => {};
  }
  return screenCanvas;
}

/**
 * Prepares PixiJS for drawing without a web page. Host apps have no classes for canvases and images, so PixiJS has to
 * recognise both by their properties.
 */
function drawWithoutPage() {
  extensions.remove(EventSystem);
  const isCanvas = (thing: any) => typeof thing?.getContext === 'function';
  Object.assign(CanvasSource, { test: isCanvas });
  Object.assign(ImageSource, { test: (thing: any) => !isCanvas(thing) && thing?.width > 0 && 'src' in thing });
  /** Recognises WebGL 1 contexts, which lack `createVertexArray`. */
  const firstGl = { [Symbol.hasInstance]: (gl: any) => !gl.createVertexArray };
  const context2D = { [Symbol.hasInstance]: (context: any) => typeof context?.fillText === 'function', prototype: {} };
  DOMAdapter.set({
    createCanvas(width = 1, height = 1) {
      takeScreen();
      return Object.assign(host().createCanvas(), { width, height });
    },
    createImage: () => host().createImage(),
    getCanvasRenderingContext2D: () => context2D as never,
    getWebGLRenderingContext: () => firstGl as never,
    getNavigator: () => ({ userAgent: '', gpu: null }),
    getBaseUrl: () => '',
    getFontFaceSet: () => null,
    fetch: request as never,
    parseXML: () => {
      throw new Error("can't parse XML without a web page");
    },
  });
}

drawWithoutPage();

export const miniGame: Device = {
  async openRenderer(options) {
    const renderer = new WebGLRenderer();
    try {
      await renderer.init({ ...options, canvas: takeScreen(), manageImports: false });
    } catch (error) {
      // Without a renderer, the game can't draw a message, so the host app shows it.
      host().showModal?.({ title: '', content: '当前设备无法显示游戏画面，请升级或更换设备', showCancel: false });
      throw error;
    }
    return renderer;
  },

  showCanvas() {},

  screen() {
    const { windowWidth, windowHeight, pixelRatio } = windowInfo();
    return { width: windowWidth, height: windowHeight, pixelRatio };
  },

  signs() {
    const { windowHeight, safeArea } = windowInfo();
    return safeArea ? { top: safeArea.top, bottom: windowHeight - safeArea.bottom } : { top: 0, bottom: 0 };
  },

  onResize: (run) => host().onWindowResize?.(run),

  onReturn(run) {
    host().onShow?.(() => {
      resumeSounds();
      run();
    });
    // After a phone call or an alarm, the game is visible again a moment before the host app allows sounds.
    host().onAudioInterruptionEnd?.(resumeSounds);
  },

  onFault(run) {
    host().onError?.(run);
    host().onUnhandledRejection?.(({ reason }) => run(reason));
  },

  nextFrame: (run) => requestAnimationFrame(run),
  watchFingers(_, boundary) {
    watchKeyboard();
    watchFingers(boundary);
  },
  openKeyboard: (input) => new HostKeyboard(input),
  hasSound: true,
  readSound: readHostSound,
  fetchFile: fetchHostFile,
  request,
  openSocket,
  // Fonts can't be added here. Instead, `loadTextFont` asks the host app to load them.
  addFont: async () => false,

  store: {
    getItem: (key) => (host().getStorageSync(key) as string) || null,
    setItem: (key, text) => host().setStorageSync(key, text),
    removeItem: (key) => host().removeStorageSync(key),
  },
};
