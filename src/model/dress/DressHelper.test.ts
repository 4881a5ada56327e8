/** Figures in boxes: what they wear, in whatever order the files come in. */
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

/** Plain pieces: two tops, a skirt, two dresses, and what stands around her. */
const [TOP, TOP2, SKIRT, DRESS, DRESS2, MOON] = [504001, 504002, 505001, 506004, 506008, 515111];

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game());
  skeletonCache.release(true);
});

const boxOf = (width = FRAME_WIDTH, height = FRAME_HEIGHT) =>
  stage.addChild(Object.assign(new Box(), { width, height }) as Box);
const shown = (model: DressModelBox) => model.skeleton.quads.map(({ texture }) => texture.label).sort();

/** A figure in a box of her own, dressed. */
async function dressed(clothes: number[] | null, box = boxOf()) {
  let model: DressModelBox | undefined;
  DressHelper.putModelWithClothes(box, clothes, (figure: DressModelBox) => {
    model = figure;
  });
  await player.wait(200);
  return model as DressModelBox;
}

/** From now on a file comes in only when it is let in. */
function holdBack(id: number) {
  const { fetchFile } = loader;
  let letIn = () => {};
  const wait = new Promise<void>((resolve) => {
    letIn = resolve;
  });
  loader.fetchFile = async (path, ...rest) => {
    if (path.includes(String(id))) await wait;
    return fetchFile.call(loader, path, ...rest);
  };
  return letIn;
}

describe('a dressing', () => {
  it.each([
    ['nothing', [], ['hidden_0', 'hidden_1']],
    ['a top', [TOP], ['504001', 'hidden_1']],
    ['a dress', [DRESS], ['506004']],
    ['the later of two tops, and nothing that has no row', [TOP, TOP2, SKIRT, 599999], ['504002', '505001']],
  ])('puts on %s', async (_, clothes, parts) => {
    expect(shown(await dressed(clothes))).toEqual(parts);
  });

  it("puts on the player's own look, and leaves scenery out where it is asked to", async () => {
    const look = DressProxy.re.getDressClothes().map(String).sort();
    expect(shown(await dressed(null))).toEqual(look);
    const model = await dressed([TOP, MOON]);
    const all = shown(model);
    DressHelper.setModelClothes(model, [TOP, MOON], null, true);
    await player.wait(200);
    expect([all, shown(model)]).toEqual([
      ['504001', '515111', 'hidden_1'],
      ['504001', 'hidden_1'],
    ]);
  });

  it('that was asked for last wins, and every handler runs', async () => {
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

  it('of two boxes at once fills both', async () => {
    const [a, b] = await Promise.all([dressed([TOP]), dressed([DRESS])]);
    expect([shown(a), shown(b)]).toEqual([['504001', 'hidden_1'], ['506004']]);
  });
});

it('shows the companion who was asked for last, however slow the first one is', async () => {
  const [slow, quick] = table<SoulmateClothingRef>('SoulmateClothingRef').map(({ refId }) => refId);
  const letIn = holdBack(slow);
  const box = boxOf();
  const came: number[] = [];
  for (const refId of [slow, quick]) DressHelper.putMaleModel(refId, box, () => came.push(refId));
  await player.wait(200);
  letIn();
  await player.wait(200);
  expect([came, box.children.length]).toEqual([[quick], 1]);
});

it('shows her once she has her place, though her files are there at once', async () => {
  await dressed([TOP]);
  const box = boxOf(FRAME_WIDTH / 4, FRAME_HEIGHT / 4);
  DressHelper.putModelCallback(box, null);
  const model = box.getChildAt(0) as DressModelBox;
  const isDrawn = [model.skeleton.quads.length > 0, model.visible];
  await player.wait(0);
  isDrawn.push(model.visible);
  expect(isDrawn).toEqual([true, false, true]);
});

describe('one garment', () => {
  it('takes off what shares its place or clashes with it, both ways', async () => {
    const model = await dressed([TOP, SKIRT]);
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

  it('is not put on once another has taken its place', async () => {
    const model = await dressed([]);
    const letIn = holdBack(DRESS);
    DressHelper.putOnClothes(model, DRESS);
    DressHelper.putOnClothes(model, DRESS2);
    await player.wait(50);
    letIn();
    await player.wait(50);
    expect(shown(model)).toEqual(['506008']);
  });

  it('comes off with its place, and scenery stays away where it is skipped', async () => {
    const model = await dressed([TOP, MOON]);
    // Another top, but the one that is worn goes.
    const off = [DressHelper.takeOffClothes(model, TOP2), DressHelper.takeOffClothes(model, 0)];
    off.push(...DressHelper.putOnClothes(model, MOON, true));
    expect([off, shown(model)]).toEqual([
      [TOP2, undefined, MOON],
      ['hidden_0', 'hidden_1'],
    ]);
  });
});

it('zooms each time from the same size, while her fade goes on', async () => {
  const box = boxOf(FRAME_WIDTH / 2, FRAME_HEIGHT);
  const model = await dressed([TOP], box);
  const place = () => [model.scaleX, model.x, model.y].map((value) => Math.round(value * 100) / 100);
  const before = place();
  DressHelper.setModelClothes(model, [SKIRT]);
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  const close = place();
  DressHelper.focusOn(model, SKIRT);
  await player.wait(600);
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  expect([before, place(), model.skeleton.alpha]).toEqual([[0.5, 160, 1060], close, 1]);
  DressHelper.resetFocus(model);
  expect(place()).toEqual(before);
});

it('follows her box to another size, also while she is seen up close', async () => {
  const place = (model: DressModelBox) =>
    [model.scaleX, model.x, model.y].map((value) => Math.round(value * 100) / 100);
  const [small, large] = [boxOf(FRAME_WIDTH / 2, FRAME_HEIGHT / 2), boxOf()];
  const [turned, model] = [await dressed([TOP], small), await dressed([TOP], large)];
  small.size(FRAME_WIDTH, FRAME_HEIGHT);
  const standing = [place(turned), place(model)];
  DressHelper.focusOn(turned, TOP);
  await player.wait(600);
  small.size(FRAME_WIDTH / 2, FRAME_HEIGHT / 2);
  large.size(FRAME_WIDTH / 2, FRAME_HEIGHT / 2);
  DressHelper.focusOn(model, TOP);
  await player.wait(600);
  expect([standing[0], place(turned)]).toEqual([standing[1], place(model)]);
});

it('dresses nobody after the logout', async () => {
  const model = await dressed([TOP]);
  await player.leave();
  expect([model.destroyed, DressHelper.modelList.size]).toEqual([true, 0]);
  await player.enter('tester');
  expect(shown(await dressed([DRESS]))).toEqual(['506004']);
});
