/**
 * Tests of characters in clothes: what they wear when files load in any order, and how they fit into boxes on the
 * screen.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { table } from '../../../sandbox/tables';
import { Box, loader, skeletonCache, stage } from '../../engine';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import type { SoulmateClothingRef } from '../plot/config/SoulmateClothingRefMgr';
import { DressHelper } from './DressHelper';
import type { DressModelBox } from './DressModelBox';
import { DressProxy } from './DressProxy';
import { FRAME_HEIGHT, FRAME_WIDTH } from './figure';

/** Ids of wardrobe items: two tops, a skirt, two dresses and a background picture. */
const [TOP, TOP2, SKIRT, DRESS, DRESS2, MOON] = [504001, 504002, 505001, 506004, 506008, 515111];

/**
 * Replaced before each test. The helpers below wait through it, so they work only inside a running
 * test.
 */
let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game());
  // Drops the skeletons that earlier tests loaded. Otherwise a garment could come from the cache,
  // and tests that delay or fail its file would have no effect.
  skeletonCache.release(true);
});

const boxOf = (width = FRAME_WIDTH, height = FRAME_HEIGHT) =>
  stage.addChild(Object.assign(new Box(), { width, height }) as Box);
/**
 * Lists the labels of the drawn textures, sorted so that drawing order doesn't matter. A garment's
 * label is its ID. "hidden_0" is the underwear that shows without a top, and "hidden_1" the one
 * that shows without a skirt. A dress covers both.
 */
const shown = (model: DressModelBox) => model.skeleton.quads.map(({ texture }) => texture.label).sort();

/**
 * Puts a dressed character into a box, and returns the character. If `clothes` is null, it wears the player's outfit.
 */
async function dressed(clothes: number[] | null, box = boxOf()) {
  let model: DressModelBox | undefined;
  DressHelper.putModelWithClothes(box, clothes, (figure: DressModelBox) => {
    model = figure;
  });
  // Gives files that aren't held back time to load. If the callback still hasn't run, the cast
  // below hides that the result is undefined.
  await player.wait(200);
  return model as DressModelBox;
}

/** Delays the files of one garment or male character until the returned function is called. */
function holdBack(id: number) {
  const { fetchFile } = loader;
  // The empty function satisfies the compiler, which can't tell that the promise runs its callback
  // at once and sets `letIn` before it is returned.
  let letIn = () => {};
  const wait = new Promise<void>((resolve) => {
    letIn = resolve;
  });
  loader.fetchFile = async (path, ...rest) => {
    // Matches the ID anywhere in the path, so each file of the garment waits while the others load
    // normally. After the release, later requests pass straight through, because the promise stays
    // resolved.
    if (path.includes(String(id))) await wait;
    return fetchFile.call(loader, path, ...rest);
  };
  return letIn;
}

describe('dressing a character', () => {
  // In the last case, `TOP2` takes the slot of `TOP` because it comes later, and 599999 is
  // dropped. Top and skirt are then both covered, so no underwear is expected.
  it.each([
    ['nothing', [], ['hidden_0', 'hidden_1']],
    ['a top', [TOP], ['504001', 'hidden_1']],
    ['a dress', [DRESS], ['506004']],
    ['the later of two tops, and no unknown garments', [TOP, TOP2, SKIRT, 599999], ['504002', '505001']],
  ])('puts on %s', async (_, clothes, parts) => {
    expect(shown(await dressed(clothes))).toEqual(parts);
  });

  it('hides the underwear below a dress of a character that is dressed only once', async () => {
    let model: DressModelBox | undefined;
    DressHelper.putModelCallbackNotOnlyOne(boxOf(), (figure: DressModelBox) => {
      model = figure;
      DressHelper.setModelClothesNotOnly(figure, [DRESS]);
    });
    await player.wait(200);
    expect(shown(model as DressModelBox)).toEqual(['506004']);
  });

  it("puts on the player's own outfit, and leaves out backgrounds on request", async () => {
    // The expected labels come from the proxy, so the test doesn't depend on what the test player
    // happens to wear.
    const look = DressProxy.re.getDressClothes().map(String).sort();
    expect(shown(await dressed(null))).toEqual(look);
    const model = await dressed([TOP, MOON]);
    // Read now, because the next call changes the same character.
    const all = shown(model);
    DressHelper.setModelClothes(model, [TOP, MOON], null, true);
    await player.wait(200);
    expect([all, shown(model)]).toEqual([
      ['504001', '515111', 'hidden_1'],
      ['504001', 'hidden_1'],
    ]);
  });

  // The second outfit isn't held back, so its callback runs first. The dress arrives afterwards
  // and still runs its own callback, but must not replace the newer outfit.
  it('shows only the last outfit if two are loading, but runs both callbacks', async () => {
    const model = await dressed([TOP]);
    const letIn = holdBack(DRESS);
    let ended = '';
    DressHelper.setModelClothes(model, [DRESS], () => (ended += 'first '));
    DressHelper.setModelClothes(model, [TOP2, SKIRT], () => (ended += 'second '));
    await player.wait(200);
    letIn();
    await player.wait(200);
    expect([ended, shown(model)]).toEqual(['second first ', ['504002', '505001']]);
  });

  it('dresses two characters at the same time', async () => {
    const [a, b] = await Promise.all([dressed([TOP]), dressed([DRESS])]);
    expect([shown(a), shown(b)]).toEqual([['504001', 'hidden_1'], ['506004']]);
  });
});

it('shows only the last soulmate that was requested, even if an earlier one finishes loading later', async () => {
  const [slow, quick] = table<SoulmateClothingRef>('SoulmateClothingRef').map(({ refId }) => refId);
  const letIn = holdBack(slow);
  const box = boxOf();
  const came: number[] = [];
  for (const refId of [slow, quick]) DressHelper.putMaleModel(refId, box, () => came.push(refId));
  await player.wait(200);
  letIn();
  await player.wait(200);
  // Unlike an outfit that was overtaken, an overtaken soulmate doesn't run its callback, and the
  // box holds just one figure.
  expect([came, box.children.length]).toEqual([[quick], 1]);
});

it('hides a character until it is positioned, even if its files are already loaded', async () => {
  // Loads the files beforehand, so that the next character has its textures as soon as it is
  // created.
  await dressed([TOP]);
  const box = boxOf(FRAME_WIDTH / 4, FRAME_HEIGHT / 4);
  DressHelper.putModelCallback(box, null);
  const model = box.getChildAt(0) as DressModelBox;
  // Read before any waiting: the textures are there, but the character is still invisible. It
  // appears after the wait below, once it has its place in the box.
  const isDrawn = [model.skeleton.quads.length > 0, model.visible];
  await player.wait(0);
  isDrawn.push(model.visible);
  expect(isDrawn).toEqual([true, false, true]);
});

describe('a single garment', () => {
  it('replaces a top and a skirt with a dress, and the dress with another top', async () => {
    const model = await dressed([TOP, SKIRT]);
    // The returned IDs are the garments that gave up their slots. The second call already returns
    // the dress, although no time has passed for loading, so slots change hands at once and only
    // the picture follows later.
    const off = [DressHelper.putOnClothes(model, DRESS), DressHelper.putOnClothes(model, DRESS)];
    await player.wait(50);
    const inDress = shown(model);
    off.push(DressHelper.putOnClothes(model, TOP2));
    await player.wait(50);
    expect([off, inDress, shown(model)]).toEqual([
      [[TOP, SKIRT], [DRESS], [DRESS]],
      ['506004'],
      ['504002', 'hidden_1'],
    ]);
  });

  it("isn't shown if another garment takes the same slot before the first one has loaded", async () => {
    const model = await dressed([]);
    const letIn = holdBack(DRESS);
    DressHelper.putOnClothes(model, DRESS);
    DressHelper.putOnClothes(model, DRESS2);
    await player.wait(50);
    // The first dress finishes loading after it has lost its slots to `DRESS2`, so its late
    // arrival must change nothing.
    letIn();
    await player.wait(50);
    expect(shown(model)).toEqual(['506008']);
  });

  it('replaces the old ones only when it has loaded, even if it is taken off before', async () => {
    const model = await dressed([TOP, SKIRT]);
    const letIn = holdBack(DRESS);
    DressHelper.putOnClothes(model, DRESS);
    await player.wait(50);
    const before = shown(model);
    // The dress took both slots when it was put on, even though the old clothes were still drawn.
    // Taking it off therefore leaves the slots empty and doesn't bring back the top and skirt.
    DressHelper.takeOffClothes(model, DRESS);
    await player.wait(50);
    const without = shown(model);
    DressHelper.putOnClothes(model, DRESS);
    letIn();
    await player.wait(50);
    expect([before, without, shown(model)]).toEqual([['504001', '505001'], ['hidden_0', 'hidden_1'], ['506004']]);
  });

  it("doesn't delay other garments while it loads", async () => {
    const model = await dressed([TOP]);
    const letIn = holdBack(TOP2);
    DressHelper.putOnClothes(model, TOP2);
    // The skirt doesn't share a slot with either top, so it appears at once, while the old top
    // stays on until `TOP2` has loaded.
    DressHelper.putOnClothes(model, SKIRT);
    await player.wait(50);
    const before = shown(model);
    letIn();
    await player.wait(50);
    expect([before, shown(model)]).toEqual([
      ['504001', '505001'],
      ['504002', '505001'],
    ]);
  });

  it('waits while the character must keep a dress on that it would replace', async () => {
    const model = await dressed([DRESS]);
    const letIn = holdBack(TOP);
    DressHelper.putOnClothes(model, TOP);
    // The skirt is ready, but showing it would mean removing the dress, which still has to cover
    // the place of the delayed top. Both new garments therefore appear together.
    DressHelper.putOnClothes(model, SKIRT);
    await player.wait(50);
    const before = shown(model);
    letIn();
    await player.wait(50);
    expect([before, shown(model)]).toEqual([['506004'], ['504001', '505001']]);
  });

  it("takes off those that it replaces and shows the underwear if its file can't be loaded", async () => {
    const model = await dressed([DRESS]);
    const { fetchFile } = loader;
    loader.fetchFile = async (path, ...rest) => {
      // Fails only for the top, so the skirt still loads. The dress must not stay on forever
      // waiting for the top: "hidden_0" fills the gap.
      if (path.includes(String(TOP))) throw new Error('no such file');
      return fetchFile.call(loader, path, ...rest);
    };
    DressHelper.putOnClothes(model, TOP);
    DressHelper.putOnClothes(model, SKIRT);
    await player.wait(50);
    expect(shown(model)).toEqual(['505001', 'hidden_0']);
  });

  it('is put on with the next outfit if its file could not be loaded before', async () => {
    const model = await dressed([DRESS]);
    const { fetchFile } = loader;
    loader.fetchFile = async () => {
      throw new Error('no connection');
    };
    DressHelper.putOnClothes(model, TOP);
    await player.wait(50);
    const before = shown(model);
    loader.fetchFile = fetchFile;
    // The file is requested again here, which shows that a failed load isn't remembered as final.
    DressHelper.setModelClothes(model, [TOP]);
    await player.wait(50);
    expect([before, shown(model)]).toEqual([
      ['hidden_0', 'hidden_1'],
      ['504001', 'hidden_1'],
    ]);
  });

  it('shows the underwear that it leaves uncovered at once, even while a missing garment is requested again', async () => {
    const { fetchFile } = loader;
    loader.fetchFile = async (path, ...rest) => {
      if (path.includes(String(MOON))) throw new Error('no connection');
      return fetchFile.call(loader, path, ...rest);
    };
    const model = await dressed([DRESS, MOON]);
    loader.fetchFile = fetchFile;
    const letIn = holdBack(MOON);
    // Changing one garment also requests the missing background again. That request is held back,
    // but the background covers no underwear, so the top and "hidden_1" must not wait for it.
    DressHelper.putOnClothes(model, TOP);
    await player.wait(50);
    const before = shown(model);
    letIn();
    await player.wait(50);
    expect([before, shown(model)]).toEqual([
      ['504001', 'hidden_1'],
      ['504001', '515111', 'hidden_1'],
    ]);
  });

  it("leaves an empty slot when taken off, and isn't put on if it is a background that should be hidden", async () => {
    const model = await dressed([TOP, MOON]);
    // This also takes off `TOP`, because both tops are worn in the same slot.
    const off = [DressHelper.takeOffClothes(model, TOP2), DressHelper.takeOffClothes(model, 0)];
    // The returned ID is the background that was worn until now. The new one is hidden on request,
    // so the slot ends up empty.
    off.push(...DressHelper.putOnClothes(model, MOON, true));
    expect([off, shown(model)]).toEqual([
      [TOP2, undefined, MOON],
      ['hidden_0', 'hidden_1'],
    ]);
  });
});

it('zooms in on a garment to the same size each time, and lets new clothes finish fading in', async () => {
  const box = boxOf(FRAME_WIDTH / 2, FRAME_HEIGHT);
  const model = await dressed([TOP], box);
  // Rounds to two decimals, so that tiny floating-point differences don't fail the comparison.
  const place = () => [model.scaleX, model.x, model.y].map((value) => Math.round(value * 100) / 100);
  const before = place();
  DressHelper.setModelClothes(model, [SKIRT]);
  // Zooms while the skirt is still fading in. The empty filter list at the end shows that the zoom
  // didn't cut the fade short.
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  const close = place();
  DressHelper.focusOn(model, SKIRT);
  await player.wait(600);
  // Returns to the top from another close-up. The result must equal `close`, so the zoom can't
  // depend on the scale from which it starts.
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  // The box has half the frame's width but its full height, and the scale is 0.5, so the tighter
  // side decides.
  expect([before, place(), model.skeleton.filters]).toEqual([[0.5, 160, 1060], close, []]);
  DressHelper.resetFocus(model);
  expect(place()).toEqual(before);
});

it('fits a character into its box again when the box is resized, even while zoomed in', async () => {
  const place = (model: DressModelBox) =>
    [model.scaleX, model.x, model.y].map((value) => Math.round(value * 100) / 100);
  const [small, large] = [boxOf(FRAME_WIDTH / 2, FRAME_HEIGHT / 2), boxOf()];
  // `turned` goes through the resizing, and `model` serves as the reference for each box size, so
  // no coordinates need to be written down.
  const [turned, model] = [await dressed([TOP], small), await dressed([TOP], large)];
  small.size(FRAME_WIDTH, FRAME_HEIGHT);
  const standing = [place(turned), place(model)];
  DressHelper.focusOn(turned, TOP);
  await player.wait(600);
  // `turned` is zoomed in when its box shrinks, while `model` zooms in only after its box has
  // shrunk. Both must end up in the same place.
  small.size(FRAME_WIDTH / 2, FRAME_HEIGHT / 2);
  large.size(FRAME_WIDTH / 2, FRAME_HEIGHT / 2);
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  expect([standing[0], place(turned)]).toEqual([standing[1], place(model)]);
});

it('destroys all characters at logout, and dresses new ones after the next login', async () => {
  const model = await dressed([TOP]);
  await player.leave();
  // Checks the list as well as the character, because a destroyed figure that stayed in
  // `modelList` would carry over into the next login.
  expect([model.destroyed, DressHelper.modelList.size]).toEqual([true, 0]);
  await player.enter('tester');
  expect(shown(await dressed([DRESS]))).toEqual(['506004']);
});
