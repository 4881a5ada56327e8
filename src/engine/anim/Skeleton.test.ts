/*
 * Checks skeletons from loading to drawing, with files and time under the tests' control. A
 * replacement for `loader.fetchFile` serves the entries of `files`, and `run` moves the held clock
 * and then steps the stage, so the pose at a given millisecond can be predicted. `shown` reads the
 * resulting pictures in drawing order. The tests share one skeleton cache, so nodes must be
 * destroyed before it is emptied.
 */
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader';
import { clock } from '../Clock';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import type { RawSkeleton } from './dragonBones';
import { Skeleton } from './Skeleton';
import { skeletonCache } from './skeletonCache';

/**
 * Places pictures of 10 × 10 side by side, so two fill a canvas of 20 × 10. `imagePath` is
 * relative to the folder of the skeleton file: `red/sk.txt` gets `red/sk.png`.
 */
const atlas = (...names: string[]) => [
  {
    imagePath: 'sk.png',
    SubTexture: names.map((name, index) => ({ name, x: index * 10, y: 0, width: 10, height: 10 })),
  },
];

/**
 * Test character with moving parts, in the format of skeleton files. In 10 frames, the body turns by 90° and the hand
 * changes from a fist to an open palm.
 */
const figure: RawSkeleton = {
  frameRate: 10,
  armature: [
    {
      bone: [
        { name: 'body', transform: { x: 100, y: 50 } },
        { name: 'arm', parent: 'body', transform: { x: 20 } },
      ],
      slot: [
        { name: 'hand', parent: 'arm' },
        { name: 'coat', parent: 'body', displayIndex: -1 },
      ],
      skin: [{ slot: [{ name: 'hand', display: [{ name: 'fist' }, { name: 'palm' }] }] }],
      animation: [
        {
          name: 'wave',
          duration: 10,
          bone: [
            {
              name: 'body',
              rotateFrame: [
                { duration: 10, tweenEasing: 0 },
                { duration: 0, rotate: 90 },
              ],
            },
          ],
          slot: [
            {
              name: 'hand',
              displayFrame: [
                { duration: 5, value: 0 },
                { duration: 5, value: 1 },
              ],
            },
          ],
        },
        { name: 'still', duration: 1 },
      ],
    },
  ],
  textureAtlas: atlas('fist', 'palm'),
};

/**
 * Parts are matched by slot name alone, so the bone `root` needs no counterpart in `figure`, whose
 * own `coat` slot is empty.
 */
const coat = (name: string): RawSkeleton => ({
  armature: [
    {
      bone: [{ name: 'root' }],
      slot: [{ name: 'coat', parent: 'root' }],
      skin: [{ slot: [{ name: 'coat', display: [{ name }] }] }],
    },
  ],
  textureAtlas: atlas(name),
});

const files: Record<string, unknown> = {
  'a.sk': figure,
  'sk.png': createCanvas(20, 10),
  'red/sk.txt': coat('red'),
  'red/sk.png': createCanvas(20, 10),
  'blue/sk.txt': coat('blue'),
  'blue/sk.png': createCanvas(20, 10),
};
let asked: string[] = [];

/**
 * A slot without a picture adds no quad, so an empty array means that nothing is drawn.
 */
const shown = (skeleton: Skeleton) => skeleton.quads.map((quad) => quad.texture.label);
const run = (ms: number) => {
  clock.move(ms);
  stage.step();
};

beforeEach(() => {
  asked = [];
  clock.hold();
  stage.step();
  vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => {
    asked.push(url);
    return files[url] ?? Promise.reject(new Error(url));
  });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  stage.destroyChildren();
  // Must follow the destruction of the nodes, which brings the reference counts to 0. A template
  // left in the cache would keep the next test from requesting its file again.
  skeletonCache.release(true);
  clock.release();
});

it('continues the animation of a hidden skeleton, but updates the pictures only once it is visible', async () => {
  const room = stage.addChild(new Node());
  const skeleton = room.addChild(new Skeleton());
  await skeleton.load('a.sk');
  skeleton.play('wave');
  room.visible = false;
  // The palm replaces the fist at frame 5, or 500 ms. The time passes that point here, but
  // `advance` doesn't call `pose` while a parent is hidden.
  run(600);
  const hidden = shown(skeleton);
  room.visible = true;
  // The time is now 700 ms, so the palm appears. If it had stood still while hidden, it would be
  // 100 ms, still within the fist's frames.
  run(100);
  expect([hidden, shown(skeleton)]).toEqual([['fist'], ['palm']]);
});

/**
 * After loading, the first animation, `wave`, already loops from 0 ms, so tests needn't call
 * `play`.
 */
async function figureOf(url = 'a.sk') {
  const skeleton = stage.addChild(new Skeleton());
  await skeleton.load(url);
  return skeleton;
}

describe('a skeleton', () => {
  it('moves its bones and changes its pictures over time', async () => {
    const skeleton = await figureOf();
    const hand = () => {
      const { tx, ty } = skeleton.quads[0].matrix;
      return [Math.round(tx), Math.round(ty), ...shown(skeleton)];
    };
    // The arm is at x = 100 + 20 and y = 50. The picture is centred on it, so its corner lies 5
    // further left and up: (115, 45).
    expect(hand()).toEqual([115, 45, 'fist']);
    // Just short of the full 1000 ms, at which a looping animation would wrap to its start and
    // show the fist again.
    run(999.9);
    // The body has turned by 90°, so the arm points down.
    expect(hand()).toEqual([105, 65, 'palm']);
  });

  it('stays on the last frame after playing once, and reports the end once', async () => {
    const skeleton = await figureOf();
    const ends = vi.fn();
    skeleton.on(NodeEvent.Stopped, skeleton, ends);
    skeleton.play('wave', false, 2);
    // An unknown name leaves the current animation running, and the rate stays at 2 because `play`
    // defaults to the current rate.
    skeleton.play('no such motion');
    // At double speed, 400 ms move the animation to 800 of 1000 ms, so it hasn't ended yet.
    run(400);
    expect([skeleton.playing, ends.mock.calls.length]).toEqual(['wave', 0]);
    run(5000);
    run(5000);
    expect([skeleton.isPlaying, shown(skeleton), ends.mock.calls.length]).toEqual([false, ['palm'], 1]);
  });

  it('shares one loaded file with other skeletons, and the file stays in memory while any of them uses it', async () => {
    // Both loads start before either has finished, so they must share one request.
    const [one, two] = await Promise.all([figureOf(), figureOf()]);
    expect(asked).toEqual(['a.sk', 'sk.png']);
    one.destroy();
    expect(skeletonCache.release(true)).toEqual([]);
    two.destroy();
    // Without `true`, a template that has only just become unused is kept.
    expect(skeletonCache.release()).toEqual([]);
    expect(skeletonCache.release(true)).toEqual(['a.sk']);
    expect(loader.getTexture('sk.png')).toBeNull();
  });

  it('ignores a file that loads after the skeleton was destroyed, and runs no callback for a missing file', async () => {
    const loaded = vi.fn();
    const late = new Skeleton();
    const loading = late.load('a.sk', loaded);
    late.destroy();
    expect(await loading).toBe(false);
    expect(await new Skeleton().load('none.sk', loaded)).toBe(false);
    expect(loaded).not.toHaveBeenCalled();
    // The template still reaches the cache, but the destroyed skeleton must not count as a user,
    // or the file could never be released.
    expect(skeletonCache.get('a.sk')?.referenceCount).toBe(0);
  });
});

describe('a skeleton with parts from other files', () => {
  it('shows added parts until they are removed, and lets code choose the picture of a slot', async () => {
    const skeleton = await figureOf();
    await skeleton.changeParts(['red/sk.txt', 'none/sk.txt']);
    expect(shown(skeleton)).toEqual(['fist', 'red']);
    // Removal happens before the first `await` in `changeParts`, so the red coat is gone at once,
    // while the blue one is still loading.
    const slow = skeleton.changeParts(['blue/sk.txt'], ['red/sk.txt']);
    expect(shown(skeleton)).toEqual(['fist']);
    // Remove the blue coat before its file has loaded.
    void skeleton.changeParts([], ['blue/sk.txt']);
    // When the blue file arrives, `addPart` finds that its path is no longer in `parts` and
    // doesn't put the coat on.
    await slow;
    expect(shown(skeleton)).toEqual(['fist']);
    // Null hides the slot, whereas undefined would hand the choice back to the animation.
    skeleton.setAttachment('hand', null);
    expect(shown(skeleton)).toEqual([]);
    skeleton.setAttachment('hand', 'palm');
    expect(shown(skeleton)).toEqual(['palm']);
  });
});
