/** Tests of the wardrobe: getting clothes, saving outfits, upgrading suits, and requests that the server refuses. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GameError } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { ClothingStageRefMgr } from '../../core/config/ClothingStageRefMgr';
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { AppFacade } from '../../framework/AppFacade';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { DressProxy } from './DressProxy';
import { starsFor, totalOf } from './judge';
import { OutfitJudge } from './outfits';
import { SuitProxy } from './SuitProxy';

let player: TestPlayer;
let server: GameServer;

// Each test asks `game()` for its own player and server, so garments, suits and saved outfits
// don't carry over through these two variables.
beforeEach(async () => {
  ({ player, server } = await game());
});

// Two tests spy on `AppFacade.it.sendNotification`. Without this, the spy and its recorded calls
// would stay in place for the next test.
afterEach(() => {
  vi.restoreAllMocks();
});

const SUIT = 111;
/**
 * A function instead of a constant, so that the suit table is read while a test runs and not when
 * the module loads.
 */
const pieces = () => ClothingSuitRefMgr.it.getClothingSuitRefById(SUIT)!.clothingRefIds;

/**
 * Gives one of each garment. The wait lets the server's pushes reach the proxies before the test
 * reads them.
 */
async function gain(...refIds: number[]) {
  server.give(
    player.record,
    refIds.map((refId) => [refId, 1]),
  );
  await player.wait(20);
}

/** Resolves to "ok", or to the code of the server's error reply. */
const answerOf = (request: Promise<unknown>) =>
  request.then(
    () => 'ok',
    (code) => (code instanceof GameError ? code.code : code),
  );

it('gives new players suitable clothes for each outfit contest, none of them marked as new', () => {
  const wardrobe = DressProxy.re;
  expect([wardrobe.getOwnedClothesNum(), wardrobe.checkHasNewClothes(), wardrobe.getAllOwnedSuitNum()]).toEqual([
    60,
    false,
    0,
  ]);
  expect([wardrobe.getCollocationPlanIndex(), wardrobe.getCollocationPlan().length]).toEqual([1, 1]);
  // Contest `id` is compared with the next one. For 8, `(8 % 8) + 1` wraps around to 1, so all
  // eight contests have a partner.
  for (let id = 1; id <= 8; id++) {
    const stage = ClothingStageRefMgr.it.getClothingStageRefById(id)!;
    const stars = (look: number[]) => starsFor(totalOf(OutfitJudge.it.judge(look, stage)), stage);
    wardrobe.calcBest(id);
    // The IDs must be read before the next `calcBest`, which replaces the list.
    const best = wardrobe.getBestList().map(({ refId }) => refId);
    // The best clothes for the next contest score too little in this one.
    wardrobe.calcBest((id % 8) + 1);
    const other = wardrobe.getBestList().map(({ refId }) => refId);
    expect([id, stars(best), stars(other)]).toEqual([id, 1, 0]);
  }
});

it('marks new garments, and gives the reward for a complete suit only once', async () => {
  const wardrobe = DressProxy.re;
  const before = wardrobe.getDressTotal();
  // One garment is held back. The suit must not count as owned until `first` arrives too.
  const [first, ...rest] = pieces();
  await gain(...rest);
  expect([wardrobe.isGetSuit(SUIT), wardrobe.checkIsNewClothes(rest[0])]).toEqual([false, true]);
  await gain(first);
  expect([wardrobe.getSuitInfo(SUIT)?.canReward, wardrobe.getDressTotal() > before]).toEqual([true, true]);
  const diamonds = player.owns(eItem.DIAMONDS);
  await wardrobe.requestClothingSuitReward(SUIT);
  const again = await answerOf(wardrobe.requestClothingSuitReward(SUIT));
  // The difference is taken after both claims, so 80 also shows that the refused claim (1907) paid
  // nothing.
  expect([player.owns(eItem.DIAMONDS) - diamonds, wardrobe.getSuitInfo(SUIT)?.canReward, again]).toEqual([
    80,
    false,
    1907,
  ]);
  // Sends one request for each marked garment. After the wait, the list of marks is the one from
  // the server's replies.
  wardrobe.setSuitChecked(SUIT);
  await player.wait(20);
  expect(wardrobe.checkHasNewClothes()).toBe(false);
  // Leaving and entering again reloads the state, which shows that the server has stored the claim
  // and the cleared marks.
  await player.leave();
  await player.enter('tester');
  expect([DressProxy.re.getSuitInfo(SUIT)?.canReward, DressProxy.re.checkHasNewClothes()]).toEqual([false, false]);
});

it('wears a saved outfit, and keeps the old one if the server refuses the new one', async () => {
  const wardrobe = DressProxy.re;
  const worn = wardrobe.getDressClothes();
  wardrobe.calcBest(4);
  const look = wardrobe.getBestList().map(({ refId }) => refId);
  const news = vi.spyOn(AppFacade.it, 'sendNotification');
  // Picks the bodies of one notification from all that pass through the spy. `flatMap` flattens
  // one level, so the extra brackets keep each outfit as a single entry.
  const heard = () =>
    news.mock.calls.flatMap(([name, body]) => (name === NotifyName.DRESS_CLOTHES_CHANGED ? [body] : []));
  const [unknown, unowned] = [599999, pieces()[0]];
  // In order: an ID that isn't a garment, a garment that the player doesn't own, a duplicate, and
  // an outfit with too few garments. They give 1901, 1902, 1903 and 1913. Saving to slot 2, which
  // is still locked, gives 1904.
  const refused = [[...look, unknown], [...look, unowned], [...look, look[0]], [look[0]]];
  const answers = [];
  for (const clothes of refused) answers.push(await answerOf(wardrobe.requestClothingSaveCustomizeInfo(1, clothes)));
  answers.push(await answerOf(wardrobe.requestClothingSaveCustomizeInfo(2, look)));
  expect([answers, wardrobe.getDressClothes(), heard()]).toEqual([[1901, 1902, 1903, 1913, 1904], worn, []]);

  // Slot 1 is already the chosen one, so saving notifies once. Slot 2 below notifies twice, for
  // the saved look and for the changed slot, which makes three in total.
  await wardrobe.requestClothingSaveCustomizeInfo(1, look);
  expect(heard()).toEqual([look]);
  await wardrobe.requestClothingUnlockIndex();
  await wardrobe.requestClothingSaveCustomizeInfo(2, worn);
  expect([heard().length, wardrobe.getCollocationPlanIndex()]).toEqual([3, 2]);
  // The server returns the chosen slot's outfit at the next login, so `look` is expected there and
  // not `worn`, which is in slot 2.
  await wardrobe.requestClothingChooseFavorite(1);
  await player.leave();
  expect(DressProxy.re.getDressClothes()).toEqual([]);
  await player.enter('tester');
  expect(DressProxy.re.getDressClothes()).toEqual(look);
});

it('upgrades a suit to the next level and the next step (阶), if the player has the right materials', async () => {
  const suits = SuitProxy.re;
  const need = [{ itemId: eItem.CLOTH, count: 3 }];
  // Refused with 1906, because the player doesn't own the suit yet. No cloth is spent.
  const early = await answerOf(suits.sendSuitLevelUp(SUIT, need));
  await gain(...pieces());
  await suits.sendSuitLevelUp(SUIT, need);
  const { level, curExp } = suits.getInfo(SUIT);
  // The first level needs 50 experience, and the second one 100.
  expect([early, level, curExp, player.tip(), player.owns(eItem.CLOTH)]).toEqual([1906, 2, 0, '经验+150', 7]);
  // Seven pieces of cloth are left, so eight are too many (102). Diamonds are refused as a
  // material (1901), and neither request changes the level.
  const poor = await answerOf(suits.sendSuitLevelUp(SUIT, [{ itemId: eItem.CLOTH, count: 8 }]));
  const wrong = await answerOf(suits.sendSuitLevelUp(SUIT, [{ itemId: eItem.DIAMONDS, count: 8 }]));
  expect([poor, wrong, suits.getInfo(SUIT).level]).toEqual([102, 1901, 2]);
  // The step costs four pieces of cloth: 7 - 4 = 3.
  await suits.sendSuitStageUp(SUIT);
  expect([suits.getInfo(SUIT).stage, player.owns(eItem.CLOTH)]).toEqual([1, 3]);
});

it('copies outfits of other players, and deletes the copies', async () => {
  const wardrobe = DressProxy.re;
  const news = vi.spyOn(AppFacade.it, 'sendNotification');
  // Reads the body of the latest notification. This works because each request sends its
  // notification before its promise resolves.
  const answer = () => news.mock.lastCall?.[1] as any;
  await wardrobe.send1916(101);
  const look: number[] = answer().clothingInfo.look.clothingRefId;
  await wardrobe.sendOtherPlayerClothingSave(101, look);
  await wardrobe.sendOtherPlayerClothingList();
  const [saved] = answer().infos;
  expect([look.length > 5, saved.clothingRefIds]).toEqual([true, look]);
  await wardrobe.sendOtherPlayerClothingDelete(saved.uniqueId);
  // The copy is already gone, so deleting it a second time is refused.
  expect(await answerOf(wardrobe.sendOtherPlayerClothingDelete(saved.uniqueId))).toBe(1911);
});
