/** Tests which atlases stay in memory, and which files are saved on the device when the client runs as a mini-game. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { RefLoader } from '../../core/config/RefLoader';
import { NotifyName } from '../../core/defs/NotifyName';
import { FrameAnimation, Image, loader, Node, Skeleton, skeletonCache, stage } from '../../engine';
import { serveFiles } from '../../engine/testing/files';
import { AppFacade } from '../../framework/AppFacade';
import { host } from '../../framework/host';
import { forgetSingles } from '../../framework/single';
import { AssetVO, EnumAsset } from './AssetVO';
import { AutoAssetMgr } from './AutoAssetMgr';
import { ResManager } from './ResManager';
import { WxLocalFile } from './WxLocalFile';

/**
 * Maps each atlas address to the pictures in it. `beforeEach` uses this one table both for the
 * served files and for the loader's atlas configuration, so the two can't disagree.
 */
const atlases = {
  'res/atlas/ui/dress.atlas': ['ui/dress/a.png', 'ui/dress/b.png'],
  'res/atlas/ui/common.atlas': ['ui/common/frame.png'],
};
const DRESS = 'res/atlas/ui/dress.atlas';
/**
 * Waits five real milliseconds, so that loads the test can't await, such as those started by `new
 * Image(...)`, have time to finish.
 */
const settle = () => new Promise((done) => setTimeout(done, 5));
const held = () => [...loader.atlases.keys()];
const assets = () => AutoAssetMgr.it;

beforeEach(() => {
  // Runs before `init`, so that the manager set up below doesn't start with references counted in
  // an earlier test.
  forgetSingles();
  loader.fetchFile = serveFiles(atlases);
  loader.atlasConfig = atlases;
  AutoAssetMgr.it.init();
});
afterEach(() => {
  // The stage and the loader are shared by the tests. A listener left behind would still react in
  // the next test, and a leftover file would show up in `held()`.
  stage.hooks.offAllCaller(AutoAssetMgr.it);
  for (const path of loader.list()) loader.drop(path);
});

describe('an atlas', () => {
  it('is removed when the last screen that uses it closes, unless it always stays in memory', async () => {
    // Each view shows a different picture of the dress atlas, and both show the same frame of the
    // common atlas.
    const [first, second] = ['ui/dress/a.png', 'ui/dress/b.png'].map((skin) => {
      const view = new Node();
      view.addChild(new Image(skin), new Image('ui/common/frame.png'));
      return view;
    });
    await settle();
    first.destroy();
    assets().clearAsset('First');
    // `second` still shows `ui/dress/b.png`, so closing `first` must not remove the atlas that
    // both pictures come from.
    expect(held()).toContain(DRESS);
    second.destroy();
    assets().clearAsset('Second');
    // No view uses the common atlas any more either, but it is the one that always stays in
    // memory.
    expect(held()).toEqual(['res/atlas/ui/common.atlas']);
    expect(assets().dump(false)).toEqual([]);
  });

  it('that loads after its screen has closed is removed when the next screen closes', async () => {
    const image = new Image('ui/dress/a.png');
    // Destroys the image before its atlas has arrived. The first `clearAsset` therefore has
    // nothing loaded to remove, and the atlas arrives unused. Only the second `clearAsset` can
    // remove it.
    image.destroy();
    assets().clearAsset();
    await settle();
    expect(held()).toEqual([DRESS]);
    assets().clearAsset();
    expect([held(), loader.list()]).toEqual([[], []]);
  });

  // Each row holds the end of the title, the `dispose` argument, and the atlases still held right
  // after the call. In both cases the skin is emptied, and the next `clearAsset` leaves nothing.
  it.each([
    ['at once', true, []],
    ['only with the next screen', false, [DRESS]],
  ])('that a picture no longer shows is removed %s', async (_, dispose, expected) => {
    const image = new Image('ui/dress/a.png');
    await settle();
    assets().removerAssetRef(image.skin, image, dispose);
    expect([image.skin, held()]).toEqual(['', expected]);
    assets().clearAsset();
    expect(held()).toEqual([]);
  });
});

it('counts only open screens when it checks whether an atlas is in use', () => {
  const [shown, ...closed] = [new Node(), new Node(), new Node()];
  const asset = new AssetVO().init(DRESS, EnumAsset.Image);
  for (const node of [shown, ...closed]) asset.addRef(node);
  for (const node of closed) node.destroy();
  // Three references are added and two of their nodes destroyed, so the number in parentheses in
  // the dump must be 1.
  expect([asset.isInUse(), asset.dump()]).toEqual([true, expect.stringContaining('(1)')]);
});

it("doesn't keep visitors in memory who have left the city, even if no screen closes", () => {
  const asset = new AssetVO().init(DRESS, EnumAsset.Image);
  // Neither `isInUse` nor `clearAsset` is called here, so the references to destroyed nodes have
  // to go without such a check.
  for (let visitor = 0; visitor < 100; visitor++) {
    const node = new Node();
    asset.addRef(node);
    node.destroy();
  }
  // Up to two leftover references are accepted. If the dump contained no number, the result would
  // be NaN, which also fails the comparison.
  expect(Number(/\((\d+)\)/.exec(asset.dump())?.[1])).toBeLessThan(3);
});

it('keeps unused backgrounds until pictures take up too much memory, then frees their pixels at once', async () => {
  const freed: string[] = [];
  // Closing a picture records its address in `freed`. Every file of another kind is answered with
  // a description whose only frame is `ui/bg/c.jpg`, so the animation and the image `other` share
  // that picture.
  loader.fetchFile = async (url, kind) =>
    kind === 'image' ? { width: 8, height: 8, close: () => freed.push(url) } : { frames: ['ui/bg/c.jpg'] };
  const [shown, closed] = [new Image('ui/bg/a.jpg'), new Image('ui/bg/b.jpg')];
  const [played, other] = [new FrameAnimation('ani/c.ani'), new Image('ui/bg/c.jpg')];
  const old = new Image('ui/bg/d.jpg');
  await settle();
  // A new version of the game has put this picture into an atlas.
  loader.atlasConfig = { 'res/atlas/ui/bg.atlas': ['ui/bg/d.jpg'] };
  // Has the same address as `old`, but is created after the configuration has changed, so one
  // address is in use both as a single file and as part of an atlas.
  const current = new Image('ui/bg/d.jpg');
  for (const node of [closed, other, old]) node.destroy();
  assets().clearAsset();
  // `b.jpg` is unused by now, but memory use is low, so it stays loaded and no pixels are freed.
  expect([loader.list(), freed]).toEqual([expect.arrayContaining(['ui/bg/a.jpg', 'ui/bg/b.jpg', 'ui/bg/c.jpg']), []]);
  // Pretends that textures take up 300 × 1,048,576 = 314,572,800 bytes. The real getter is
  // restored before the next check, so a failure there can't pass the false size on to later
  // tests.
  const size = vi.spyOn(loader, 'gpuBytes', 'get').mockReturnValue(300 * 2 ** 20);
  assets().clearAsset();
  size.mockRestore();
  // Only `b.jpg` goes: `a.jpg` is still shown, `c.jpg` belongs to the animation that is still
  // playing, and `current` still shows `d.jpg`.
  expect([loader.getTexture('ui/bg/b.jpg'), freed]).toEqual([null, ['ui/bg/b.jpg']]);
  for (const node of [shown, played, current]) node.destroy();
});

it('removes an animation that is not shown any more, but keeps its atlas if another animation uses it', async () => {
  const manager = ResManager.ins();
  await loader.loadAsync(['ani/a.ani', 'ani/b.ani', 'ani/item/order4.ani', DRESS]);
  // `a.ani` is cited twice and `b.ani` once, all with the same atlas. After one removal `a.ani`
  // still has one citation left, so the first `release` must keep it.
  for (const ani of ['ani/a.ani', 'ani/a.ani', 'ani/b.ani']) manager.addCite(ani, DRESS);
  // `order4.ani` is loaded but was never cited, and `unknown.ani` isn't even loaded. Removing a
  // citation that doesn't exist must not throw, and `order4.ani` must still be loaded at the end.
  for (const ani of ['ani/a.ani', 'ani/item/order4.ani', 'ani/unknown.ani']) manager.removeCite(ani);
  manager.release('');
  expect(loader.get('ani/a.ani')).toBeTruthy();
  manager.removeCite('ani/a.ani');
  manager.release('');
  // The last citation of `a.ani` is gone, but `b.ani` still needs the atlas.
  expect([loader.get('ani/a.ani'), held()]).toEqual([undefined, [DRESS]]);
  manager.removeCite('ani/b.ani');
  manager.release('');
  expect([held(), loader.get('ani/item/order4.ani')]).toEqual([[], expect.anything()]);
});

it('sends the memory warning before it removes unused skeletons', async () => {
  const shown = new Skeleton('a.sk');
  // Loads `b.sk` into the cache without a node that shows it, so it is the unused skeleton, while
  // `a.sk` is in use.
  await skeletonCache.load('b.sk');
  await settle();
  const seen: unknown[] = [];
  const owner = {};
  // Notes at the moment of the warning whether `b.sk` is still cached. `true` here and `null`
  // after the event together prove the order.
  AppFacade.dsp.on(NotifyName.MemoryWarn, owner, (level: number) => seen.push(level, !!skeletonCache.get('b.sk')));
  stage.hooks.event('onMemoryWarning', [10]);
  AppFacade.dsp.offAllCaller(owner);
  expect([...seen, !!skeletonCache.get('a.sk'), skeletonCache.get('b.sk')]).toEqual([10, true, true, null]);
  shown.destroy();
});

describe('when the client runs as a mini-game inside a host app', () => {
  /** Texts of the files that are saved on the device, by path. */
  let files: Map<string, string>;
  /** Texts of the files that can be downloaded, by address. */
  let network: Record<string, string>;
  // Addresses passed to `downloadFile`, in order. Its length tells how often the network was used.
  let asked: string[];
  const texts = new Map<string, string>();

  beforeEach(() => {
    files = new Map();
    network = { 'ui.1.json': '{"a":1}' };
    asked = [];
    texts.clear();
    loader.versions = { 'ui.json': 'ui.1.json' };
    host.isMiniGame = true;
    WxLocalFile.basePath = '';
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => texts.get(key) ?? null,
      setItem: (key: string, text: string) => texts.set(key, text),
    });
    // Calls back at once, before the host function returns, with either `success` or `fail`.
    const answer = (is: boolean, { success, fail }: any, result: unknown = {}) => (is ? success(result) : fail({}));
    vi.stubGlobal('wx', {
      env: { USER_DATA_PATH: 'device' },
      getFileSystemManager: () => ({
        // Throws as if the folder were missing, so the code under test also goes through creating
        // it.
        accessSync() {
          throw new Error('no folder yet');
        },
        mkdirSync() {},
        access: (options: any) => answer(files.has(options.path), options),
        readFile: (options: any) => answer(files.has(options.filePath), options, { data: files.get(options.filePath) }),
        // `Map.delete` returns false for an unknown path, so deleting a missing file is reported
        // as a failure.
        unlink: (options: any) => answer(files.delete(options.filePath), options),
        // The map is emptied while the arguments are evaluated, so the files are already gone when
        // `success` runs.
        rmdir: (options: any) => answer(options.dirPath === 'device/', options, files.clear()),
      }),
      downloadFile({ url, filePath, success }: any) {
        asked.push(url);
        // As with a real download, an error page is written to the file too, and `success` is
        // called even for status 404. The caller has to check the status and delete the file.
        files.set(filePath, network[url] ?? 'not found');
        success({ statusCode: url in network ? 200 : 404 });
      },
    });
  });
  afterEach(() => {
    host.isMiniGame = false;
    loader.versions = {};
    vi.unstubAllGlobals();
  });

  const read = async () => {
    // Removes the file from the loader's memory, so that the content has to come from the device
    // or the network.
    loader.drop('ui.json');
    await new Promise<void>((done) => WxLocalFile.load('ui.json', done, 'json'));
    return loader.get('ui.json');
  };

  it('downloads each version of a file once, and keeps only the latest', async () => {
    // The second read finds the saved copy, so only one address has been asked for.
    expect([await read(), await read(), asked]).toEqual([{ a: 1 }, { a: 1 }, ['ui.1.json']]);
    loader.versions = { 'ui.json': 'ui.2.json' };
    network = { 'ui.2.json': '{"a":2}' };
    // The saved copy of version 1 must be gone, or old versions would pile up on the device.
    expect([await read(), [...files.keys()]]).toEqual([{ a: 2 }, ['device//ui.2.json']]);
  });

  it('downloads files again after the player has cleared the saved ones', async () => {
    await read();
    expect([await WxLocalFile.clear(), files.size]).toEqual([true, 0]);
    // One download for the first read and one for the read after clearing.
    expect([await read(), asked.length]).toEqual([{ a: 1 }, 2]);
  });

  // An empty file and one that was cut off. Both exist on the device, so checking for existence
  // alone isn't enough.
  it.each(['', '{"a":'])('replaces a saved file if its text is "%s"', async (broken) => {
    files.set('device//ui.1.json', broken);
    expect([await read(), asked.length]).toEqual([{ a: 1 }, 1]);
  });

  it('deletes an incomplete file with data tables, so that the next startup downloads it again', async () => {
    const [table, copy] = ['ref/ref0.json', 'device//ref0.json'];
    files.set(copy, '{"A":[1,"ref');
    network[table] = '{"A":[1,"refId",7]}';
    const start = async () => {
      await WxLocalFile.cacheFile(table, table);
      await RefLoader.it.loadRef();
    };
    // The first start leaves no copy behind. The second then finds none, downloads the full text,
    // and gets the row `{ refId: 7 }` from it.
    await start();
    expect(files.has(copy)).toBe(false);
    await start();
    expect([files.get(copy), RefLoader.it.get('A')]).toEqual([network[table], [{ refId: 7 }]]);
  });

  it("goes on without a file that can't be downloaded, and doesn't save the error page", async () => {
    network = {};
    // A single read asks the network twice before it gives up, and the "not found" text isn't left
    // on the device.
    expect([await read(), asked.length, files.size]).toEqual([undefined, 2, 0]);
    vi.stubGlobal('wx', undefined);
    // Even without a host object `load` has to call back, otherwise this line would wait until the
    // test times out.
    expect(await read()).toBe(undefined);
  });
});
