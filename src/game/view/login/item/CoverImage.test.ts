/** Tests the login screen's background picture when the device is turned or the window is resized. */
import { afterEach, expect, it } from 'vitest';
import { stage } from '../../../../engine';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';
import { CoverImage } from './CoverImage';

/**
 * Resizes the stage through `ScreenAdapter` and sends the resize event itself, in that order,
 * because the picture reads the adapter's measurements when the event arrives. The test turns the
 * display twice and expects the picture's middle to stay on the stage's middle.
 */
function turn(width: number, height: number) {
  const page = ScreenAdapter.init(width, height);
  stage.size(page.width, page.height);
  stage.hooks.event('resize', [page.width, page.height]);
}

afterEach(() => {
  stage.destroyChildren();
  turn(750, 1334);
});

it('stays centred when the size of a wide window changes', () => {
  const cover = stage.addChild(new CoverImage());
  cover.size(2400, 1624);
  cover.centerX = 0;
  const middles = [
    [844, 390],
    [1024, 1366],
  ].map(([width, height]) => {
    turn(width, height);
    return cover.x + cover.displayWidth / 2 - stage.width / 2;
  });
  expect(middles).toEqual([0, 0]);
});
