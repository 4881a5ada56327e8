/** Tests the message that the web page shows while the graphics card can't draw the game. */
import { afterEach, expect, it, vi } from 'vitest';
import { clock, stage } from '../engine';
import { device, runOn } from '../engine/device/current';
import { pass } from '../engine/testing/pass';
import { openPage } from './openPage';

/**
 * Taken while the file loads, before the test calls `runOn`, so that `afterEach` can put the
 * original device back.
 */
const page = device;
afterEach(() => {
  stage.setRenderer(undefined);
  clock.release();
  runOn(page);
  vi.unstubAllGlobals();
});

it('keeps the message about a bad connection when the graphics card works again', async () => {
  // Visible and with a text other than `DARK`, so `onDark` may neither replace the text, which
  // needs a hidden button, nor hide the button, which needs the text `DARK`.
  const fault = { hidden: false, textContent: '网络不通畅，请重试' };
  vi.stubGlobal('document', { getElementById: () => fault, addEventListener() {} });
  const context = { isLost: true };
  const renderer = { canvas: new EventTarget(), context, render() {}, resize() {}, resolution: 1 };
  const openRenderer = async () => renderer as never;
  runOn({ ...page, openRenderer, watchFingers() {}, showCanvas() {}, nextFrame() {} });
  await openPage();
  clock.hold();
  pass(7000);
  // The renderer holds this same object, so the change reaches it without a new renderer.
  context.isLost = false;
  pass(100);
  expect(fault).toEqual({ hidden: false, textContent: '网络不通畅，请重试' });
});
