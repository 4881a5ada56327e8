/*
 * Runs the loader against an in-memory table of files, checking which addresses it requests, in
 * which order, and what it keeps. A replaced `fetchFile` answers from `files` and logs each
 * address in `asked`; both are renewed before each test. Most tests create their own `Loader`, so
 * contents and jobs don't leak between them. Tests that depend on time hold the clock, move it by
 * hand and step the stage to fire timers, with `setImmediate` letting pending promises finish in
 * between.
 */
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from '../Clock';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import { timer } from '../Timer';
import type { AtlasData } from './atlas';
import { compressedPage } from './compressed';
import { LineError } from './fetchFile';
import { Loader, loader } from './Loader';

let files: Record<string, unknown> = {};
let asked: string[] = [];

/**
 * Keys of `files` are final addresses, with base path and version. The address is logged before
 * the lookup, so failed attempts count too. A missing file rejects with an ordinary `Error`, not a
 * `LineError`, so the loader treats it as absent and doesn't suspect the connection.
 */
function serve(target: Loader) {
  target.fetchFile = async (url) => {
    asked.push(url);
    return files[url] ?? Promise.reject(new Error(`404 ${url}`));
  };
  return target;
}

// The shared `loader` gets new files here but keeps the contents it has already loaded. Tests that
// use it therefore need paths that no earlier test has loaded.
beforeEach(() => {
  files = {};
  asked = [];
  serve(loader);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

describe('loading', () => {
  it('requests a missing file twice, then calls complete once', async () => {
    const own = serve(new Loader());
    files['a.json'] = { a: 1 };
    const ends: boolean[] = [];
    await own.loadAsync(['a.json', 'b.json'], { complete: (all: boolean) => ends.push(all) });
    expect(ends).toEqual([false]);
    expect(own.get('a.json')).toEqual({ a: 1 });
    // With `retries` at 1, the queue makes two attempts, so the missing file appears twice and the
    // good one once.
    expect(asked).toEqual(['a.json', 'b.json', 'b.json']);
  });

  it('loads ten files at a time, urgent ones first, even if they became urgent while they waited', async () => {
    const own = new Loader();
    const open: (() => void)[] = [];
    own.fetchFile = (url) => {
      asked.push(url);
      return new Promise((resolve) => open.push(() => resolve('text')));
    };
    // Ten files fill all slots of the queue, so everything requested afterwards has to wait.
    const early = Array.from({ length: 10 }, (_, index) => `early${index}`);
    own.load([...early, 'later', 'maybe', 'preloaded'], { priority: 4 });
    own.load('now');
    // This joins the waiting job and lowers its priority number from 4 to 2. The queue compares
    // numbers only when a slot becomes free, so the change still counts.
    own.load('preloaded', { priority: 2 });
    await new Promise(setImmediate);
    expect(asked).toEqual(early);
    while (open.length) {
      open.shift()!();
      await new Promise(setImmediate);
    }
    // The priorities are now 1, 2, 4 and 4. Equal ones keep the order in which they were
    // requested.
    expect(asked.slice(10)).toEqual(['now', 'preloaded', 'later', 'maybe']);
  });

  it('reports a cancelled file as not loaded, and does not keep its content', async () => {
    const own = serve(new Loader());
    files['a.txt'] = 'text';
    const waiting = own.loadAsync('a.txt');
    own.cancel('a.txt');
    expect(await waiting).toBe(false);
    // `cancel` answers the caller at once, while the job's own work is still running. This pause
    // lets that work end, so that anything it stored would show up in the list.
    await new Promise(setImmediate);
    expect(own.list()).toEqual([]);
  });

  it('requests the version of a file that is listed in the manifest', async () => {
    const own = serve(new Loader());
    own.basePath = 'https://cdn.test/';
    own.versions = { 'role/sk.png': 'role/sk.3fa9c1.png', 'role/skin.png': 'role/skin.77aa01.png' };
    await own.loadAsync(['role/sk.png', 'https://other.test/a.txt']);
    // Neither file exists, so each address is logged twice; comparing sets ignores the repeats.
    expect(new Set(asked)).toEqual(new Set(['https://cdn.test/role/sk.3fa9c1.png', 'https://other.test/a.txt']));
  });

  it('reads the manifest again if a listed file is missing, and finds the file if it was renamed', async () => {
    const own = serve(new Loader());
    own.versions = { 'a.json': 'a.1.json', 'b.json': 'b.1.json' };
    const renewVersions = vi.fn(async () => {
      own.versions = { 'a.json': 'a.2.json', 'b.json': 'b.1.json' };
      return true;
    });
    own.renewVersions = renewVersions;
    files['a.2.json'] = { a: 2 };
    expect([await own.read('a.json'), await own.read('b.json'), await own.read('unlisted.json')]).toEqual([
      { a: 2 },
      null,
      null,
    ]);
    // One call each for "a.json" and "b.json". A file outside the manifest can't have been
    // renamed, so its failure doesn't cause another read.
    expect(renewVersions).toHaveBeenCalledTimes(2);
  });

  it('retries files of the manifest until the connection works again, but not a file that stays blocked', async () => {
    const own = serve(new Loader());
    own.versions = { 'a.json': 'a.1.json', 'ad.json': 'ad.1.json' };
    own.patience = 3;
    let isBroken = true;
    clock.hold();
    // The connection comes back after 6 seconds. Until then, the loader requests the files again every 3 seconds.
    const back = clock.now() + 6000;
    // Only this function ends the outage. The requests at 0, 3 and 6 seconds all fail, then the
    // renewal at 6 seconds returns true and the loader asks again without a pause. "a.json" now
    // loads; "ad.json" fails a fourth time, which uses up its patience of 3.
    own.renewVersions = async () => {
      isBroken = clock.now() < back;
      return !isBroken;
    };
    const { fetchFile } = own;
    own.fetchFile = (url, ...how) =>
      isBroken || url === 'ad.1.json' ? Promise.reject(new LineError()) : fetchFile(url, ...how);
    files['a.1.json'] = { a: 1 };
    // Failed requests must have set their timers before the clock jumps, or the jump would come
    // too early to fire them.
    const pause = async () => {
      await new Promise(setImmediate);
      clock.move(3000);
      stage.step();
    };
    const late = Promise.all([own.read('a.json'), own.read('ad.json')]);
    // Files outside the manifest are given up without waiting. If this one waited, the test would
    // hang here, because nothing moves the clock yet.
    expect(await own.read('https://other.test/b.json')).toBeNull();
    await pause();
    await pause();
    expect(await late).toEqual([{ a: 1 }, null]);
    clock.release();
  });

  it.each([
    ['a slow connection', 2000, { a: 1 }],
    ['a dead connection', 20_000, null],
  ])('stops waiting for a file only if no data arrives: %s', async (_, pace, expected) => {
    const own = new Loader();
    own.patience = 3;
    clock.hold();
    // Five parts arrive at multiples of `pace`. At 2000 the gaps stay below the limit of 3 seconds
    // and the file is complete after 10 seconds; at 20,000 nothing arrives during the test.
    own.fetchFile = (_url, _kind, _straight, heard) => {
      const parts = Array.from(
        { length: 5 },
        (_, part) => new Promise((come) => timer.once(pace * (part + 1), {}, come)),
      );
      for (const part of parts) void part.then(heard);
      return Promise.all(parts).then(() => ({ a: 1 }));
    };
    let content: unknown = 'none yet';
    void own.soon(own.read('a.json')).then((come) => {
      content = come;
    });
    // Covers 11 seconds in steps of 100 ms, the interval between two connection checks. Each check
    // sets the timer for the next one only after it has run, so a single big jump wouldn't do.
    for (let tenth = 0; tenth < 110; tenth++) {
      clock.move(100);
      stage.step();
      await new Promise(setImmediate);
    }
    clock.release();
    expect(content).toEqual(expected);
  });

  it.each([
    ['role/sk.png', true],
    ['role/sk2.3fa9c1.png', true],
    ['role/skin.png', false],
    ['https://cdn.test/role/sk.png', true],
  ])('decides by the name whether the colours of %s are multiplied by alpha: %s', async (path, multiplied) => {
    // No manifest is set, so the name alone decides.
    const own = serve(new Loader());
    files[path] = createCanvas(4, 4);
    await own.loadAsync(path);
    expect(own.getTexture(path)?.source.alphaMode === 'premultiplied-alpha').toBe(multiplied);
  });
});

describe('an atlas', () => {
  const atlas: AtlasData = {
    frames: {
      'a.png': { frame: { x: 0, y: 0, w: 20, h: 10 } },
      'b.png': {
        frame: { x: 0, y: 0, w: 20, h: 10, idx: 2 },
        spriteSourceSize: { x: 5, y: 5 },
        sourceSize: { w: 40, h: 30 },
      },
    },
    meta: { image: 'dress.png,dress1.png,dress2.png', prefix: 'ui/dress/' },
  };

  beforeEach(() => {
    files['atlas/dress.atlas'] = atlas;
    for (const page of ['dress', 'dress1', 'dress2']) files[`atlas/${page}.png`] = createCanvas(64, 64);
  });

  it('loads all atlas pages in order, gives frames their untrimmed size, and drops the frames with the atlas', async () => {
    const own = serve(new Loader());
    const progress: number[] = [];
    await own.loadAsync('atlas/dress.atlas', { progress: (part: number) => progress.push(part) });
    // The final 1 comes from the loader itself when the job ends. Rounding hides floating-point
    // noise.
    expect(progress.map((part) => Number(part.toFixed(2)))).toEqual([0.5, 0.6, 0.9, 1]);
    const frame = own.getTexture('ui/dress/b.png');
    expect([frame?.width, frame?.height, frame?.source.label]).toEqual([40, 30, 'atlas/dress2.png']);
    // Pictures on the same page share its memory, so each page counts once: 3 pages of 64 × 64
    // pixels with 4 bytes each make 49,152 bytes.
    expect([own.getAltasByUrl('ui/dress/b.png'), own.gpuBytes]).toEqual([['atlas/dress.atlas'], 3 * 64 * 64 * 4]);
    own.drop('atlas/dress.atlas');
    expect([own.list(), own.gpuBytes]).toEqual([[], 0]);
  });

  it('is loaded as a whole when one of its pictures is requested', async () => {
    const own = serve(new Loader());
    own.atlasConfig = { 'atlas/dress.atlas': ['ui/dress/a.png', 'ui/dress/b.png'] };
    await own.loadAsync(['ui/dress/a.png', 'ui/dress/b.png']);
    // A picture in an atlas stays loaded, even if a screen drops it.
    own.drop('ui/dress/a.png');
    await own.loadAsync('ui/dress/a.png');
    expect(own.getTexture('ui/dress/a.png')?.width).toBe(20);
    // One atlas file and three pages. Both pictures wait for the same atlas job, and the later
    // load is answered from memory.
    expect(asked).toHaveLength(4);
  });

  it.each([
    ['Android', { compressTextureAndroid: true }, 'a.ktx'],
    ['iPhone', { compressTextureIOS: true, astc: true }, 'a.ktx'],
    ['iPhone', { compressTextureAndroid: true }, 'a.png'],
    ['Windows', { compressTextureAndroid: true, compressTextureIOS: true, astc: true }, 'a.png'],
  ])('on %s with the atlas settings %o, loads the page %s', (agent, meta, page) => {
    expect(compressedPage('a.png', meta, agent)).toBe(page);
  });
});

describe('a picture', () => {
  it('is read from its ".png" file if a ".pvr" file is requested', async () => {
    files['ground.png'] = createCanvas(20, 30);
    // The loader tries "ground.jpg" first and turns to the ".png" file only when that fails.
    expect(await loader.read('ground.pvr')).toMatchObject({ width: 20, height: 30 });
  });

  it('shows the skin that was set last, even if an earlier one loads later', async () => {
    files['slow.png'] = createCanvas(10, 10);
    files['fast.png'] = createCanvas(20, 30);
    const image = new Image();
    const loaded = vi.fn();
    image.on(NodeEvent.Loaded, image, loaded);
    image.skin = 'slow.png';
    image.skin = 'fast.png';
    await loader.loadAsync(['slow.png', 'fast.png']);
    expect([image.skin, image.width, image.height, loaded.mock.calls.length]).toEqual(['fast.png', 20, 30, 1]);
    // A failed load leaves no texture, but `skin` still returns the path that was set.
    image.skin = 'none.png';
    await loader.loadAsync('none.png');
    expect([image.skin, image.texture]).toEqual(['none.png', null]);
  });
});
