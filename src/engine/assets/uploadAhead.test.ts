/** Tests of pictures that are uploaded to the graphics card before they are drawn. */
import type { TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { device, runOn } from '../device/current';
import { textureFrom } from './textures';
import { setUpload } from './uploadAhead';

it('uploads one picture to the graphics card each time the device is idle, and skips dropped pictures', () => {
  const page = device;
  const tasks: (() => void)[] = [];
  const uploaded: TextureSource[] = [];
  // Collects the idle tasks, so that the test decides when the device is idle. Has to come before
  // `textureFrom`, which queues nothing without `whenIdle` and an upload function.
  runOn({ ...page, whenIdle: (run) => tasks.push(run) });
  setUpload((source) => uploaded.push(source));
  const [first, dropped, last] = ['a', 'b', 'c'].map(
    (name) => textureFrom({ width: 1, height: 1 }, name, false).source,
  );
  dropped.unload();
  // Only the first picture queued a task. Uploading it queues the next one, because the last
  // picture still waits.
  tasks.shift()?.();
  const afterOne = [...uploaded];
  while (tasks.length) tasks.shift()?.();
  runOn(page);
  expect([afterOne, uploaded]).toEqual([[first], [first, last]]);
});
