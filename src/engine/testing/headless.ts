/** Lets the engine run without a page: canvases and images from a native canvas, the rest of the browser as far as the engine reads it. */
import './globals';
import { createCanvas, Image } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => createCanvas(1, 1).getContext('2d').constructor as never,
  getWebGLRenderingContext: () => class {} as never,
  getNavigator: () => ({ userAgent: 'headless', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: (url, options) => fetch(url, options),
  parseXML: () => {
    throw new Error('no XML without a page');
  },
});
