/*
 * Checks that the resources made by the sandbox work from the cache up to the client. The first
 * group connects the real client loader to `readResource` instead of the network, and the last
 * group sends HTTP requests to `resourceHandler` on a local server. The tests between them cover
 * picture sizes, damaged or deleted cache files and crashed workers. The cache tests take names
 * and places from `currentPlan` and change files in the cache folder itself, then expect reading
 * to give the same bytes as before.
 */
import { rmSync, truncateSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { FontConst } from '../../src/core/defs/FontConst';
import { loader, Skeleton } from '../../src/engine';
import { bitmapFont } from '../../src/engine/text/fonts';
import { currentPlan, readResource, root } from './resources';
import { resourceHandler } from './serve';
import { kept } from './stamps';
import { Workshop } from './Workshop';
import { gather } from './wanted';

/** Time limit in milliseconds. Files that aren't in the cache yet take long to make. */
const patience = 120_000;

describe('client loader', () => {
  beforeAll(async () => {
    // Stands in for the network: each kind of file is returned in the form that the loader gets,
    // such as a decoded picture or parsed JSON.
    loader.fetchFile = async (url, kind) => {
      const content = (await readResource(url))!;
      if (kind === 'image') return loadImage(content);
      return kind === 'json' ? JSON.parse(content.toString()) : kind === 'text' ? content.toString() : content.buffer;
    };
    // `names` maps a path to the name under which `readResource` finds the file, as the cache
    // tests below also use it.
    loader.versions = (await currentPlan()).names;
    loader.atlasConfig = JSON.parse(String(await readResource('fileconfig.json')));
  }, patience);

  it('loads pictures from an atlas, with their size in layout pixels', async () => {
    await loader.loadAsync('ui/common/frame.png');
    const { width, height, source } = loader.getTexture('ui/common/frame.png')!;
    // The picture has more pixels than its layout size, so the width must stay 160 although the
    // resolution is above 1.
    expect([width, height, source.resolution > 1]).toEqual([160, 160, true]);
    // This picture was not requested. It is there because it came with the atlas of the first one.
    expect(loader.getTexture('ui/common/btn_red.png')).not.toBeNull();
  });

  it('has digits in every bitmap font', async () => {
    await FontConst.loadBMFont();
    const names = Object.values(FontConst).filter((value): value is string => typeof value === 'string');
    const missing = names.filter((name) => name !== FontConst.font && !bitmapFont(name)?.chars['8']);
    // The count guards against an empty list of names, with which nothing could be missing and the
    // test would pass without checking a font.
    expect([names.length > 10, missing]).toEqual([true, []]);
  });

  it("loads the player's character, the data tables, the layouts and the fonts", async () => {
    const figure = new Skeleton();
    expect(await figure.load('dress/newModelFemale/sk.txt')).toBe(true);
    expect(figure.quads.map((quad) => quad.texture.label)).toContain('hidden_0');
    for (const path of ['ref/ref0.json', 'ref/preRef.json', 'ui.json', 'preui.json', 'font/fz.ttf', 'font/hky.ttf']) {
      expect(await loader.read(path, { cache: false }), path).toBeTruthy();
    }
  });
});

it('makes a picture in the largest size in which a layout shows it', () => {
  const shown = (skin: string, size: number) => ({ type: 'Image', props: { skin, width: size, height: size } });
  const [chest, coin] = ['ui/climbing/chest.png', 'ui/item/100001.png'];
  // The largest size stands in the middle, so keeping just the first or the last size would give
  // 76 or 90 instead of 140.
  const scene = { type: 'Box', child: [shown(chest, 76), shown(chest, 140), shown(chest, 90), shown(coin, 44)] };
  const { sizes } = gather({ scene }, 'sandbox/assets');
  // `sizes` doesn't contain the coin, because the coin is an item, and code may show items in their normal size.
  expect([...sizes]).toEqual([[chest, { width: 140, height: 140 }]]);
});

// 0 leaves an empty file, and 100 leaves the start of a compressed file that breaks off.
it.each([0, 100])(
  'makes a picture again if only %i bytes of it are left in the cache',
  { timeout: patience },
  async (size) => {
    const { names, files } = await currentPlan();
    const name = names['single/godBuy/bg.png'];
    // Read before the damage, to have the expected bytes and to be sure that the cache file
    // exists, because `truncateSync` fails without one.
    const whole = await readResource(name);
    truncateSync(join(root, kept, `${files[name].place}.gz`), size);
    expect(await readResource(name)).toEqual(whole);
  },
);

it('writes a text file again for the next page load if the cache was deleted', { timeout: patience }, async () => {
  const { names, files } = await currentPlan();
  const name = names['vnLangRef.json'];
  const whole = await readResource(name);
  rmSync(join(root, kept, `${files[name].place}.gz`));
  // Stands for the next page load. The name from the first plan stays in use, so the file must
  // come back under the same name.
  await currentPlan();
  expect(await readResource(name)).toEqual(whole);
});

it('starts another worker process after one has crashed', { timeout: patience }, async () => {
  const workshop = new Workshop(process.cwd());
  // `order` starts the worker before it returns, so the loop below already finds it in `workers`.
  const lost = workshop.order({ path: 'ui/item/never built.png' });
  for (const worker of workshop.workers) worker.kill('SIGKILL');
  // Waiting for the failure also waits for the worker's exit, and by then `Workshop` has removed
  // it from `workers`. The next order thus finds no running worker and starts one at once.
  await expect(lost).rejects.toThrow('without an answer');
  expect(await workshop.order({ path: 'ui/item/never built.png' })).toHaveProperty('place');
  workshop.close();
});

describe('resource requests', () => {
  let server: Server;
  const ask = (path: string, headers = {}) =>
    fetch(`http://localhost:${(server.address() as AddressInfo).port}${path}`, { headers });

  beforeAll(async () => {
    server = createServer(async (request, response) => {
      // 418 marks requests that the handler left to others, which keeps them apart from the 404
      // that it sends itself for unknown resources.
      if (!(await resourceHandler(request, response))) response.writeHead(418).end();
    });
    // Port 0 lets the system choose a free port, which `ask` reads from the server for each
    // request.
    await new Promise<void>((done) => server.listen(0, done));
  });

  afterAll(() => server.close());

  // In the path outside the resources, the slashes are written as %2f, because `fetch` would
  // resolve a plain "../" before sending the request.
  it.each([
    ['a picture that is not in the plan', '/res/ui/item/never%20built.png', 200],
    ['a garment', '/res/dress/newClothes/99/sk.txt', 200],
    ['an unknown file', '/res/nothing', 404],
    ['a path outside the resources', '/res/..%2f..%2fpackage.json', 418],
    ['a path of another handler', '/index.html', 418],
  ])('answers a request for %s', async (_, path, status) => {
    expect((await ask(path)).status).toBe(status);
  });

  it('sends no content if the client already has the file', async () => {
    const first = await ask('/res/ui/item/some.png');
    const mark = first.headers.get('etag')!;
    // Sending the ETag back tells the server which content the client has, and 304 is the answer
    // without a body.
    expect((await ask('/res/ui/item/some.png', { 'If-None-Match': mark })).status).toBe(304);
  });

  it("makes garments whose skeleton slots all exist in the player's character", async () => {
    const part = await (await ask('/res/dress/newClothes/40005/sk.txt')).json();
    const figure = await (await ask('/res/dress/newModelFemale/sk.txt')).json();
    const slots = (file: typeof part) => file.armature[0].slot.map((slot: { name: string }) => slot.name);
    // The garment may use fewer slots than the character, but none that the character lacks.
    expect(slots(figure)).toEqual(expect.arrayContaining(slots(part)));
  });
});
