/**
 * Tests the dialog that shows a web page in a frame above the game: which addresses it opens, and that closing it
 * removes the frame.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { stage } from '../../../engine';
import { forgetSingles } from '../../../framework/single';
import { LayerMgr } from '../common/LayerMgr';
import { ViewMgr } from '../common/ViewMgr';
import { WebviewDialog } from './WebviewDialog';
import '../../../testing/layouts';

/**
 * Frames attached to the fake page body at the moment. A frame's `remove` empties the whole list,
 * which is enough because a test has at most one frame open.
 */
let frames: { id: string; src: string; style: Record<string, string>; remove(): void }[];

beforeEach(() => {
  forgetSingles();
  frames = [];
  const newFrame = () => ({ id: '', src: '', style: {}, remove: () => frames.splice(0) });
  vi.stubGlobal('document', {
    createElement: newFrame,
    body: { appendChild: (frame: (typeof frames)[0]) => frames.push(frame) },
    getElementById: (id: string) => frames.find((frame) => frame.id === id),
  });
  // At ratio 2 the window has 750 by 1334 device pixels, the same as the canvas below, so
  // `placeOnPage` finds no margin around the canvas.
  const page = { innerWidth: 375, innerHeight: 667, devicePixelRatio: 2 };
  for (const [name, value] of Object.entries(page)) vi.stubGlobal(name, value);
  stage.canvas = { width: 750, height: 1334 } as HTMLCanvasElement;
  LayerMgr.it.init();
  ViewMgr.it.init();
});
afterEach(() => {
  vi.unstubAllGlobals();
  stage.canvas = undefined;
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
});

// The pattern is anchored at the start, so a valid address later in a script address doesn't help.
// The leading space passes because the dialog trims first, and a host needs a dot unless it is
// localhost.
it.each([
  ['https://records.example.org/a?b=1', 1],
  ['javascript:alert(1)//https://records.example.org', 0],
  ['http://localhost:80/pay', 1],
  [' https://typed.example.org', 1],
  ['https://nohost', 0],
  ['records.example.org', 0],
])('%s opens %i frames', (url, count) => {
  ViewMgr.it.push(WebviewDialog, url);
  // A refused address makes the dialog destroy itself while it opens, so both counts are 0.
  expect([frames.length, ViewMgr.it.getMediatorCount()]).toEqual([count, count]);
  ViewMgr.it.pop();
  expect([frames.length, ViewMgr.it.getMediatorCount()]).toEqual([0, 0]);
});

it('leaves the same space on both sides of the web page', () => {
  ViewMgr.it.push(WebviewDialog, 'https://records.example.org');
  // With left at 20, the width is 375 - 2 * 20 = 335. The height 547 = 667 - 2 * 60 implies a top
  // of 60.
  expect(frames[0].style).toMatchObject({ left: '20px', width: '335px', height: '547px' });
});
