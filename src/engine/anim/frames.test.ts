/*
 * Checks the nodes that show frames, cells or cropped parts of pictures. Files come from `files`
 * through a replaced `loader.fetchFile`, and `run` moves the held clock before it steps the stage.
 * The animation tests follow time and late or missing files. The others load `digits.png` first,
 * so that sizes and texture frames can be read without waiting, and compare them with exact pixel
 * positions.
 */
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { cellsOf } from '../assets/cells';
import { loader } from '../assets/Loader';
import { Clip } from '../Clip';
import { clock } from '../Clock';
import { Cover } from '../Cover';
import { FontClip } from '../FontClip';
import { stage } from '../Stage';
import { FrameAnimation } from './FrameAnimation';

const files: Record<string, unknown> = {
  'a.ani': { frames: ['1.png', '2.png', '3.png'], interval: 100 },
  'digits.png': createCanvas(100, 20),
};
// Entries are looked up by exact path, and a path without an entry is rejected like a missing
// file.
for (const name of ['1', '2', '3']) files[`${name}.png`] = createCanvas(10, 10);

const run = (ms: number) => {
  clock.move(ms);
  stage.step();
};

beforeEach(() => {
  clock.hold();
  stage.step();
  vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => files[url] ?? Promise.reject(new Error(url)));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

it('plays an animation once, pauses it while it is not on the stage, and reports its end', async () => {
  const ended = vi.fn();
  const animation = stage.addChild(new FrameAnimation()).playOnce(ended);
  await new Promise((loaded) => animation.load('a.ani', '', loaded));
  const shown = () => animation.texture?.label;
  // With 100 ms per frame, 150 ms falls within the second frame.
  run(150);
  expect(shown()).toBe('2.png');
  stage.removeChild(animation);
  run(5000);
  stage.addChild(animation);
  // The 5000 ms off the stage don't count: 150 + 60 = 210 ms, which is early in the third frame.
  run(60);
  expect([shown(), ended.mock.calls.length]).toEqual(['3.png', 0]);
  // At 310 ms, the three frames are over. The further 1000 ms must not report the end again.
  run(100);
  run(1000);
  expect([shown(), ended.mock.calls.length]).toEqual(['3.png', 1]);
});

it('starts an animation with the frames that have loaded, and adds the others later', async () => {
  let arrive = () => {};
  // The promise keeps the request for this frame open until `arrive` is called. Its executor runs
  // at once, so `arrive` is already replaced when the test needs it.
  files['late.png'] = new Promise((come) => (arrive = () => come(createCanvas(10, 10))));
  files['slow.ani'] = { frames: ['1.png', 'late.png', '3.png'] };
  loader.patience = 20;
  const animation = stage.addChild(new FrameAnimation('slow.ani')).play();
  for (let tenth = 0; tenth < 40; tenth++) {
    run(100);
    // Lets pending promise callbacks run between the steps, since moving the held clock doesn't
    // run them.
    await new Promise(setImmediate);
  }
  loader.patience = 0;
  expect(animation.total).toBe(2);
  arrive();
  await vi.waitFor(() => expect(animation.total).toBe(3));
});

it('reports the end of an animation even if its file can not be loaded', async () => {
  const ended = vi.fn();
  const animation = new FrameAnimation('none.ani').playOnce(ended);
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(1));
  animation.playOnce(ended);
  // The file has already failed, so a step without any elapsed time is enough to report the end
  // again.
  run(0);
  expect(ended).toHaveBeenCalledTimes(2);
});

it('shows one cell of a picture by its index, and numbers whose digits are cells of a picture', async () => {
  await loader.loadAsync('digits.png');
  const clip = new Clip('digits.png', 10, 1);
  // Ten columns in a picture 100 wide give cells of 10, so cell 7 starts at x = 70.
  clip.index = 7;
  expect([clip.width, clip.texture?.frame.x]).toEqual([10, 70]);
  const digits = new FontClip('digits.png');
  digits.value = '4 02';
  // Digits of 10 with a spacing of -2 start 8 apart: 0, 8 and 16, which makes the width 26. The
  // space in the value takes up no room.
  digits.spaceX = -2;
  const places = () => digits.quads.map(({ texture, bounds }) => [texture.frame.x, bounds.minX]);
  expect([digits.width, places()]).toEqual([
    26,
    [
      [40, 0],
      [0, 8],
      [20, 16],
    ],
  ]);
  // The box is 100 wider than the 26 of the digits, so aligning right moves the first digit to x =
  // 100.
  digits.width = 126;
  digits.align = 'right';
  expect(places()[0]).toEqual([40, 100]);
});

it('crops a picture to fill its box without distorting it', async () => {
  await loader.loadAsync('digits.png');
  const cover = new Cover('digits.png');
  const shown = () => {
    const { x, y, width, height } = cover.texture!.frame;
    return [x, y, width, height];
  };
  expect([cover.width, shown()]).toEqual([100, [0, 0, 100, 20]]);
  // The height already fits at scale 1, so 40 of the 100 columns are kept, from x = (100 - 40) / 2
  // = 30.
  cover.size(40, 20);
  expect([cover.width, shown()]).toEqual([40, [30, 0, 40, 20]]);
  const { source } = cover.texture!;
  const listeners = source.listenerCount('resize');
  // Filling a width of 200 needs scale 2, so only 10 of the 20 rows fit, from y = 5.
  cover.size(200, 20);
  expect(shown()).toEqual([0, 5, 100, 10]);
  // Each new size cuts another part from the picture. If the picture kept a listener for each part, memory would leak.
  expect(source.listenerCount('resize')).toBe(listeners);
});

it('crops a new picture even if it has the same size and atlas as the previous one', async () => {
  await loader.loadAsync('digits.png');
  // Both cells are 50 × 20 and share a source; only their position in it differs. A square of 20
  // is cut from the middle of each: 15, and 50 + 15 = 65.
  const [left, right] = cellsOf(loader.getTexture('digits.png')!, 2, 1);
  const cover = new Cover().size(20, 20);
  const shown = [left, right].map((picture) => {
    cover.texture = picture;
    return cover.texture?.frame.x;
  });
  expect(shown).toEqual([15, 65]);
});
