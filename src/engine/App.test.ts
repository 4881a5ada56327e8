/** Tests of drawing on the screen: after the WebGL context was lost, and on a zoomed web page. */
import { CanvasSource } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { App } from './App';
import { clock } from './Clock';
import { device, runOn } from './device/current';
import { Node } from './Node';
import { takesTaps } from './nodeAt';
import { stage } from './Stage';
import { pass } from './testing/pass';
import { Label } from './text/Label';

/**
 * Keeps the device that was current when the tests were loaded, because `start` puts a fake one in
 * its place and `afterEach` must bring this one back.
 */
const page = device;
afterEach(() => {
  stage.setRenderer(undefined);
  clock.release();
  runOn(page);
});

/** Starts an app with a fake renderer. Tests set `context.isLost` to pretend that the WebGL context is lost. */
async function start(onDark?: (isDark: boolean) => void) {
  const canvas = new EventTarget();
  const context = { isLost: false };
  const render = vi.fn();
  const renderer = { canvas, context, render, resize() {}, resetState() {}, resolution: 1 };
  const openRenderer = async () => renderer as never;
  // `nextFrame` does nothing, so the frame loop of the app never runs by itself. A frame happens
  // only when a test steps the stage or lets time pass.
  runOn({ ...page, openRenderer, watchFingers() {}, showCanvas() {}, nextFrame() {} });
  await App.start({ stageSize: () => ({ width: 750, height: 1334 }), onDark });
  return { canvas, context, render };
}

it('draws nothing while the WebGL context is lost, and draws again once it is restored', async () => {
  // An app doesn't draw an empty stage, so without this label even the first step would render
  // nothing.
  const text = stage.addChild(new Label('鹿'));
  const { canvas, context, render } = await start();
  stage.step();
  context.isLost = true;
  // Changes a node, so that only the lost context can be the reason why the next step doesn't
  // render.
  text.x = 5;
  stage.step();
  const before = render.mock.calls.length;
  context.isLost = false;
  canvas.dispatchEvent(new Event('webglcontextrestored'));
  stage.step();
  text.destroy();
  expect([before, render.mock.calls.length]).toEqual([1, 2]);
});

it('ignores taps while the WebGL context is lost, and calls onDark if it stays lost', async () => {
  clock.hold();
  const onDark = vi.fn();
  const { context } = await start(onDark);
  const button = stage.addChild(new Node());
  button.size(100, 100);
  button.mouseEnabled = true;
  context.isLost = true;
  // The limit is 300 frames, or 5 seconds at 60 frames per second. The jump of a minute below must
  // not count towards it, so `onDark` is still silent after these 4 seconds and one more.
  pass(4000);
  // The web page is in the background for a while: time passes, but no frames run.
  clock.move(60_000);
  pass(1000);
  expect([takesTaps(button), onDark.mock.calls]).toEqual([false, []]);
  pass(2000);
  context.isLost = false;
  pass(1000);
  expect([takesTaps(button), onDark.mock.calls]).toEqual([true, [[true], [false]]]);
  button.destroy();
});

it('fits the canvas to the web page again after the player has zoomed the page', async () => {
  const canvas = Object.assign(new EventTarget(), { style: { width: '', height: '' }, width: 1, height: 1 });
  const source = new CanvasSource({ resource: canvas as never, autoDensity: true, resolution: 2 });
  const renderer = {
    canvas,
    resize: source.resize.bind(source),
    // Must be a getter: `resize` changes the resolution from 2 to 3, and with the old value the
    // width would come out as 1200 / 2 = 600 instead of 1200 / 3 = 400.
    get resolution() {
      return source.resolution;
    },
  };
  let screen = { width: 600, height: 1200, pixelRatio: 2 };
  const openRenderer = async () => renderer as never;
  runOn({ ...page, openRenderer, watchFingers() {}, showCanvas() {}, nextFrame() {}, screen: () => screen });
  const app = await App.start({ stageSize: () => ({ width: 750, height: 1500 }) });
  // 600 × 2 and 400 × 3 are both 1200 pixels, and both heights give 2400, so only the CSS size has
  // to change.
  screen = { width: 400, height: 800, pixelRatio: 3 };
  app.fit();
  expect(canvas.style).toEqual({ width: '400px', height: '800px' });
});
