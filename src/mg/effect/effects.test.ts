/** Tests of skeletons and frame animations that play as effects, with and without their files. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock, Label, loader, Node, Skeleton, stage } from '../../engine';
import { serveFiles } from '../../engine/testing/files';
import { pass } from '../../engine/testing/pass';
import { press, release, tap } from '../../engine/testing/pointer';
import { forgetSingles } from '../../framework/single';
import { ResManager } from '../../runtime/assets/ResManager';
import { LayerMgr } from '../view/common/LayerMgr';
import { AniMgr } from './AniMgr';
import { EffectHelper } from './EffectHelper';
import { EffectParams } from './EffectParams';
import { LabelScrollEffect } from './LabelScrollEffect';

/**
 * All tests can share this point, because `create` copies x and y out of it.
 */
const origin = { x: 0, y: 0 };
const effect = (path: string, loop = false) => EffectParams.create(path, origin, '', loop);
/**
 * Given both to the fake file server and to `loader.atlasConfig` below, so that the two agree on
 * which atlas holds the frame.
 */
const atlases = { 'res/atlas/effect/glow.atlas': ['ani/glow.png'] };
/**
 * Waits in real time, so that the promises of started loads can continue.
 */
const settle = () => new Promise((done) => setTimeout(done, 10));
const names = (node: Node) => node.children.map(({ name }) => name);
let parent: Node;
let ends: number;
/**
 * Counts calls instead of setting a flag, so a second call would also fail a test.
 */
const ended = () => ends++;

/**
 * The order matters: an effect can't start to play before its file has arrived, so time that
 * passes earlier wouldn't count for it.
 */
async function settleAndPass(ms: number) {
  await settle();
  pass(ms);
}

beforeEach(() => {
  forgetSingles();
  clock.hold();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Paths that contain "missing" have no file. Setting this before each test also undoes a
  // replacement made by a test.
  loader.fetchFile = serveFiles(atlases, (url) => url.includes('missing'));
  loader.atlasConfig = atlases;
  LayerMgr.it.init();
  parent = LayerMgr.it.uiLayer.addChild(new Node());
  ends = 0;
});
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

describe('effects', () => {
  it.each([
    ['a skeleton', () => EffectHelper.playSpine(effect('a/b'), parent, ended), 'effect/a/b.sk'],
    ['a frame animation', () => EffectHelper.playOnceAtlas(effect('glow'), parent, ended), 'ani/glow.ani'],
  ])('%s plays once, disappears, and calls `ended`', async (_, play, name) => {
    play();
    await settle();
    expect([names(parent), ends]).toEqual([[name], 0]);
    await settleAndPass(200);
    expect([names(parent), ends]).toEqual([[], 1]);
  });

  it.each([
    ['a skeleton', () => EffectHelper.playSpine(effect('missing'), parent, ended)],
    ['a frame animation', () => EffectHelper.playOnceAtlas(effect('missing'), parent, ended)],
  ])('%s whose file is missing calls `ended` all the same', async (_, play) => {
    play();
    await settleAndPass(100);
    expect([names(parent), ends]).toEqual([[], 1]);
  });

  it('a missing file leaves out its effect and those after it in the list, but not those before it', async () => {
    // The third file is missing, so 1 and 2 appear. Effect 4 is left out, although its own file
    // could be served.
    EffectHelper.playSpineBatch([effect('1'), effect('2'), effect('missing'), effect('4')], parent, ended);
    await settle();
    expect([names(parent), ends]).toEqual([['effect/1.sk', 'effect/2.sk'], 0]);
  });

  it.each([
    ['a looping effect appears when its late file arrives', true, ['effect/late.sk']],
    ['a short effect is left out if its file is late', false, []],
  ])("%s, and `ended` doesn't wait for it", async (_, loop, expected) => {
    // Keeps the old function in a constant, because the replacement below would otherwise call
    // itself without end.
    const { fetchFile } = loader;
    let arrive = () => {};
    // A promise runs its function at once, so `arrive` already resolves `line` when the next
    // statement runs.
    const line = new Promise<void>((come) => (arrive = come));
    loader.fetchFile = (...file) => line.then(() => fetchFile(...file));
    loader.patience = 20;
    EffectHelper.playSpine(EffectParams.create('late', { x: 0, y: 0 }, '', loop), parent, ended);
    // Passes five seconds in separate rounds, so that promises which continue after one round can
    // act before the next.
    for (let second = 0; second < 5; second++) await settleAndPass(1000);
    expect([names(parent), ends]).toEqual([[], 1]);
    arrive();
    await settleAndPass(10);
    // `beforeEach` doesn't reset this value, so it would otherwise carry over to later tests.
    loader.patience = 0;
    expect([names(parent), ends]).toEqual([expected, 1]);
  });

  it('an animation is added to a node only once, and its atlas is released after the node is destroyed', async () => {
    // The second call comes before the first has loaded anything, so the duplicate must be noticed
    // while the load is still pending.
    void EffectHelper.putAtlasEffect('glow', parent, 0, 0);
    void EffectHelper.putAtlasEffect('glow', parent, 0, 0);
    await settleAndPass(100);
    expect(names(parent)).toEqual(['ani/glow.ani']);
    // The same release is made twice. The atlas survives the first because the node still exists,
    // and goes with the second.
    ResManager.ins().release('');
    expect(loader.atlases.size).toBe(1);
    parent.destroy();
    ResManager.ins().release('');
    expect([loader.atlases.size, loader.list()]).toEqual([0, []]);
  });
});

it('shows one spark for each tap, and none after scrolling', async () => {
  EffectHelper.init();
  parent.size(200, 200).mouseEnabled = true;
  const sparks = () => LayerMgr.it.topLayer.children.length;
  tap(parent, 50, 60);
  // The tap has already begun to load the file, and `showSpark` ignores calls until it is there.
  // So one spark appears, at the tap's position.
  EffectHelper.showClickEffect();
  await settle();
  const [spark] = LayerMgr.it.topLayer.children;
  expect([sparks(), spark.x, spark.y]).toEqual([1, 50, 60]);
  await settleAndPass(200);
  // The pointer moves from y 10 to y 150 before it is released, which counts as scrolling.
  press(parent, 10, 10);
  release(10, 150);
  expect(sparks()).toBe(0);
  // No waiting is needed here: the file is loaded, so `showSpark` reaches `addChild` without a
  // pause. It takes the stopped spark from `spares`, hence the same object.
  tap(parent);
  expect(LayerMgr.it.topLayer.children[0]).toBe(spark);
});

it('loads another file into a skeleton, and plays it even if the requested motion is missing', async () => {
  const figure = parent.addChild(new Skeleton());
  // Both requests are made before either file arrives, and the later one must win.
  for (const name of ['title/first', 'title/other.sk']) AniMgr.it.changeSpine(figure, name, 'TitleView');
  await settle();
  expect([figure.url, figure.isPlaying]).toEqual(['title/other.sk', true]);
});

describe('a rolling number', () => {
  const roll = (from: number, to: number) => {
    // The position is set before the roll starts, because `startVerticalScroll` reads the label's
    // y as the place to return to.
    const labels = [0, 1].map(() => parent.addChild(new Label()).pos(0, 100) as Label);
    LabelScrollEffect.startVerticalScroll(labels[0], labels[1], from, to, 2);
    return labels;
  };
  const shown = (labels: Label[]) => labels.map(({ text, y, alpha }) => [text, y, alpha]);
  const still = [
    ['40', 100, 1],
    ['', 100, 0],
  ];

  it('shows values in between while it rolls, and ends in its original position', () => {
    const labels = roll(150, 40);
    // From 150 to 40 takes 12 steps. After 600 of 2000 ms, `quadOut` has covered about 0.51 of the
    // way, or 6.1 steps, so the label shows about 150 - 110 * 6 / 12 = 95.
    pass(600);
    const passed = Number(labels[0].text);
    expect([passed < 150, passed > 40]).toEqual([true, true]);
    // Makes 2100 ms in total, just past the end of the roll.
    pass(1500);
    expect(shown(labels)).toEqual(still);
  });

  it('shows its final value at once when it is stopped', () => {
    const labels = roll(150, 40);
    pass(600);
    LabelScrollEffect.clearAll(...labels);
    // A tween that was still running would overwrite the final value during this time.
    pass(100);
    expect(shown(labels)).toEqual(still);
  });
});
