/** What the stage's renderer is asked for while its graphics card comes and goes, and its page is zoomed. */
import { CanvasSource } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { App } from './App';
import { device, runOn } from './device/current';
import { stage } from './Stage';
import { Label } from './text/Label';

const page = device;
afterEach(() => {
  stage.setRenderer(undefined);
  runOn(page);
});

it('draws nothing while the graphics card is away, and all once it is back', async () => {
  const canvas = new EventTarget();
  const context = { isLost: false };
  const render = vi.fn();
  const renderer = { canvas, context, render, resize() {}, resetState() {}, resolution: 1 };
  const openRenderer = async () => renderer as never;
  runOn({ ...page, openRenderer, watchFingers() {}, showCanvas() {}, nextFrame() {} });
  const text = stage.addChild(new Label('鹿'));
  await App.start({ stageSize: () => ({ width: 750, height: 1334 }) });
  stage.step();
  context.isLost = true;
  text.x = 5;
  stage.step();
  const before = render.mock.calls.length;
  context.isLost = false;
  canvas.dispatchEvent(new Event('webglcontextrestored'));
  stage.step();
  text.destroy();
  expect([before, render.mock.calls.length]).toEqual([1, 2]);
});

it('fills a page that is zoomed', async () => {
  const canvas = Object.assign(new EventTarget(), { style: { width: '', height: '' }, width: 1, height: 1 });
  const source = new CanvasSource({ resource: canvas as never, autoDensity: true, resolution: 2 });
  const renderer = {
    canvas,
    resize: source.resize.bind(source),
    get resolution() {
      return source.resolution;
    },
  };
  let screen = { width: 600, height: 1200, pixelRatio: 2 };
  const openRenderer = async () => renderer as never;
  runOn({ ...page, openRenderer, watchFingers() {}, showCanvas() {}, nextFrame() {}, screen: () => screen });
  const app = await App.start({ stageSize: () => ({ width: 750, height: 1500 }) });
  screen = { width: 400, height: 800, pixelRatio: 3 };
  app.fit();
  expect(canvas.style).toEqual({ width: '400px', height: '800px' });
});
