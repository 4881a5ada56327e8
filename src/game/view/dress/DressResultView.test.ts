/**
 * Tests the result screen of an outfit contest: with animations, with skipped animations, and with missing animation
 * files.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, it, vi } from 'vitest';
import { type Label, loader } from '../../../engine';
import { CmdClothingBattleInfoSchema } from '../../../gen/proto/clothing_pb';
import { CmdItemVOSchema } from '../../../gen/proto/item_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { MainlineEventClothes } from '../../../model/mainline/events/MainlineEventClothes';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Drives the result screen through a simulated player and checks what is on the screen and how
 * often the closing callback ran. Before each test, the shared callback forgets its calls and a
 * new player starts in the main city. A test opens the screen with `end`, lets time pass, and then
 * taps or reads controls. `serveAnimations` has to come before `end`, because the screen requests
 * its files as soon as it opens; tests that leave it out cover missing files.
 */
let player: TestPlayer;
const closed = vi.fn();
const diamonds = [create(CmdItemVOSchema, { itemRefId: 100002, count: 20n, itemType: 1 })];

beforeEach(async () => {
  closed.mockClear();
  ({ player } = await game({ open: 'MainCityView' }));
});

/** Answers requests for animation files with made-up ones, because tests don't have the real files. */
function serveAnimations() {
  // Keeps the original function, which still answers all other paths. It has lost its object here,
  // hence the `call` with `loader` below.
  const { fetchFile } = loader;
  loader.fetchFile = async (path, kind, ...rest) => {
    if (path.endsWith('.ani')) return { frames: [0, 1].map((frame) => `effect/x/${frame}.png`), interval: 50 };
    if (path.endsWith('.atlas')) return { frames: {}, meta: { image: '', prefix: '' } };
    return fetchFile.call(loader, path, kind, ...rest);
  };
}

/**
 * The stars don't follow from the scores: a test may combine them freely. Scores get the style ids
 * 1, 2, 3 and so on in their order.
 */
function end(star: number, ...scores: number[]) {
  const scoreInfo = scores.map((score, index) => ({ styleRefId: index + 1, score: BigInt(score) }));
  const verdict = create(CmdClothingBattleInfoSchema, { look: { clothingRefId: [506004] }, star, scoreInfo });
  DressUtil.openDressResultView(4, verdict, diamonds, closed);
}

/** Waits one second at a time, because animations load their files only between two calls of `player.wait`. */
async function seconds(count: number) {
  for (let second = 0; second < count; second++) await player.wait(1000);
}

/** Returns the number of lit stars. */
const lit = () => [3, 2, 1].filter((place) => !player.find<Label>(`boxRank${place}`).gray).length;

it('lights two of three stars, adds up all scores, and shows the reward once', async () => {
  serveAnimations();
  // Seven scores, although only six fly in: the total has to be 310, while the first six add up to
  // 308.
  end(2, 210, 60, 20, 10, 5, 3, 2);
  // Six scores need 100 + 6 * 200 + 500 = 1800 ms before they even gather, so no star can be lit
  // after one second.
  await seconds(1);
  const early = [lit(), player.sees('btnNext')];
  await seconds(8);
  const reward = player.screen;
  await player.close();
  expect([...early, reward, lit(), player.text('txtTotalScore')]).toEqual([0, false, 'ItemRewardDialog', 2, '310']);
  await player.tap('btnNext');
  // Closing the screen must not open the reward a second time, or the main city wouldn't be in
  // front. The single call also shows that one tap doesn't run the callback twice.
  expect([player.screen, closed.mock.calls]).toEqual(['MainCityView', [[true]]]);
});

it('skips the animations after a tap, and closes after another tap', async () => {
  serveAnimations();
  end(3, 210, 60);
  await seconds(1);
  await player.tap('boxAvatar');
  // Stars light up 500 ms after their flowers open, even when the animations are skipped.
  await seconds(1);
  await player.close();
  // Score lines count from 0, so `txtScore1` holds the second score.
  const seen = [lit(), player.text('txtScore1')];
  await player.tap('boxAvatar');
  await seconds(1);
  expect([...seen, player.screen]).toEqual([3, '华贵:60', 'MainCityView']);
  expect(closed.mock.calls).toEqual([[true]]);
});

it.each([
  [1, true],
  [0, false],
])('can be closed with %i stars if the files of the animations are missing', async (star, hasPassed) => {
  end(star, 12);
  await seconds(4);
  await player.close();
  await player.tap('btnNext');
  expect(closed.mock.calls).toEqual([[hasPassed]]);
});

it.each([
  ['closes by itself', 'the story', MainlineEventClothes.NAME, false],
  ['stays open', 'a soulmate', 'SoulmateFlowerDialog', true],
])('%s after a contest for %s during automatic play', async (_, __, from, stays) => {
  MainLineAutoFightMgr.it.autoFight = true;
  DressUtil.openDressLevelView(4, null, from);
  await player.wait(500);
  // The contest has to be won, because the screen doesn't close by itself without a star. The two
  // cases differ only in where the contest was opened from.
  end(2, 210, 60);
  await seconds(3);
  expect(!!ViewMgr.it.getMediator('DressResultView')).toBe(stays);
});
