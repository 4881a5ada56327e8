/** Tests the height of screens on phones with and without a notch and a home bar. */
import { afterEach, expect, it, vi } from 'vitest';
import { device, Node } from '../engine';
import { ScreenAdapter } from './ScreenAdapter';

// The sizes are static and outlive a test. The mocks must go first, because `init` reads the
// device again.
afterEach(() => {
  vi.restoreAllMocks();
  ScreenAdapter.init();
});

// At a width of 375, one unit is two layout pixels. The very long phone has a stage of 2000 and a
// home bar of 68. Of the remaining 1932 a screen gets 1820, which leaves 56 above it, so the notch
// of 88 covers only 32.
it.each([
  ['a phone without a notch', [375, 667], [0, 0], { y: 0, height: 1334, headH: 0 }],
  ['a phone with a notch and a home bar', [375, 812], [44, 34], { y: 0, height: 1556, headH: 88 }],
  ['a host app whose safe area ends below its window', [375, 700], [44, -34], { y: 0, height: 1400, headH: 88 }],
  ['a very long phone, with bars above and below', [375, 1000], [44, 34], { y: 56, height: 1820, headH: 32 }],
])('fits screens into the visible height on %s', (_, [width, height], [top, bottom], expected) => {
  vi.spyOn(device, 'screen').mockReturnValue({ width, height, pixelRatio: 1 });
  vi.spyOn(device, 'signs').mockReturnValue({ top, bottom });
  ScreenAdapter.init();
  const page = new Node();
  ScreenAdapter.adjust(page);
  expect({ y: page.y, height: page.height, headH: ScreenAdapter.headH }).toEqual(expected);
});
