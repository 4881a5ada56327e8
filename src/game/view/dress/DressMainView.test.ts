/** Tests the dress-up screen: putting on clothes, saving outfits, and submitting them to outfit contests. */
import { beforeEach, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { ClothingRef } from '../../../core/config/ClothingRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type List, stage, tapNode } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { AppFacade } from '../../../framework/AppFacade';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { DressMainView } from './DressMainView';

/** A dress, a top and a skirt that new players own. */
const [DRESS, TOP, SKIRT] = [506004, 504002, 505002];
/** Index of the tab that contains dresses, tops and skirts. */
const CLOTHES = 2;
/**
 * Passed as `stageId`, the second screen argument. A value other than 0 makes the view call
 * `calcBest` when it opens, and again when a new garment arrives.
 */
const CONTEST = 4;
/** A dress that scores well in the outfit contest `CONTEST`. */
const GALA = 506131;

/**
 * Both are replaced before each test, so clothes given to a player or answers set on a server
 * don't carry over to the next test.
 */
let player: TestPlayer;
let server: GameServer;

// Each test starts in the main city, which is why a closed dress-up screen is expected to lead
// back to `MainCityView`.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

/**
 * Copies the array before sorting, because `sort` works in place and would reorder the outfit that
 * the view itself uses.
 */
const look = () => [...(ViewMgr.it.getMediator('DressMainView') as DressMainView).modelClothes].sort();
/**
 * Goes through the notification instead of the list. The view treats a single ID as a toggle, so a
 * garment that is already worn would come off. Several IDs are put on together.
 */
const putOn = async (...ids: number[]) => {
  AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, ids);
  await player.wait(300);
};
/**
 * Gets the type from the thousands of the ID: 506004 / 1000 rounds down to 506, and 506 - 500 = 6,
 * a dress. Likewise, 504002 gives 4 for a top and 505002 gives 5 for a skirt.
 */
const types = () => look().map((id) => Math.floor(id / 1000) - 500);

it("marks the worn garments, and takes off those that can't be worn with a new one", async () => {
  await player.open('DressMainView', [DressType.Normal]);
  const first = types();
  expect(player.text('lbSj')).toBe(String(DressProxy.re.getOwnedClothesNum()));
  await player.choose('listType', CLOTHES);
  await player.tap('btnTab', { list: 'listTab', row: 2 });
  await player.choose('list', 0);
  // Both results are read before the top is put on, because that step changes the outfit and the
  // mark in the list.
  const dressed = types();
  const marked = player.sees('imgSelect', { list: 'list', row: 0 });
  await putOn(TOP);
  expect(first).toContain(4);
  expect([dressed.includes(6), dressed.includes(4), dressed.includes(5), marked]).toEqual([true, false, false, true]);
  expect([types().includes(6), look().includes(TOP)]).toEqual([false, true]);
  expect(player.sees('imgSelect', { list: 'list', row: 0 })).toBe(false);
});

it('closes the list of clothes when the player taps beside it', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await player.choose('listType', CLOTHES);
  const offered = [player.sees('viewClothes'), player.sees('listType')];
  await player.tap('boxAvatar');
  expect([offered, player.sees('viewClothes'), player.sees('listType')]).toEqual([[true, false], false, true]);
});

it('shows a garment on the character within two frames after the tap, if its file is loaded', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await player.choose('listType', CLOTHES);
  await player.tap('btnTab', { list: 'listTab', row: 2 });
  const dresses = player.find<List>('list');
  const { refId } = dresses.array[0] as ClothingRef;
  // Looks at what the character's skeleton really draws, not at the list of worn IDs, so the test
  // fails if only the data changes.
  const shown = () => DressHelper.modelFemale!.skeleton.quads.some(({ texture }) => texture.label === String(refId));
  // The first choice puts the dress on, which also gets its file loaded, and the second takes it
  // off. Only the third tap, below, is measured in frames.
  await player.choose('list', 0);
  const isThere = shown();
  await player.choose('list', 0);
  const isOff = !shown();
  // Taps the cell directly, so that the loop below decides how many frames go by before the check.
  tapNode(dresses.getCell(0)!);
  for (const _ of [1, 2]) {
    // Lets waiting promise callbacks run before the next frame is drawn.
    await new Promise((next) => setTimeout(next));
    pass(16);
  }
  expect([isThere, isOff, shown()]).toEqual([true, true, true]);
});

it('updates the best outfit and the number of garments when the player gets a new garment', async () => {
  await player.open('DressMainView', [DressType.Level, CONTEST]);
  // A function, because the list has to be read again after the gift. `before` keeps the earlier
  // result.
  const best = () => DressProxy.re.getBestList().map(({ refId }) => refId);
  const before = best();
  const count = Number(player.text('lbSj'));
  server.give(player.record, [[GALA, 1]]);
  await player.wait(300);
  expect([before.includes(GALA), best().includes(GALA)]).toEqual([false, true]);
  expect(Number(player.text('lbSj'))).toBe(count + 1);
});

it('offers to save the outfit when the screen closes, and still has it after the next login', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await player.tap('btnSave');
  const unchanged = player.tip();
  // The reset leaves no clothes on, so the top alone makes an incomplete outfit and saving is
  // refused with the tip about the missing lower garment. The skirt then completes it.
  await player.tap('btnReset');
  await putOn(TOP);
  await player.tap('btnSave');
  const lacking = player.tip();
  await putOn(SKIRT);
  await player.tap('btnClose');
  const asked = player.screen;
  await player.tap('btnConfirm');
  expect([unchanged, lacking, asked, player.screen]).toEqual([
    '尚未更换衣服哦',
    '没有穿戴下衣',
    'CommonAlertDialog',
    'MainCityView',
  ]);
  // Logging in again under the same name shows that the outfit was stored by the server, not just
  // kept in memory.
  await player.leave();
  await player.enter('tester');
  expect(DressProxy.re.getDressClothes().sort()).toEqual([TOP, SKIRT]);
});

it('stays open and keeps the outfit if the server refuses to save it', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await putOn(DRESS);
  // The refusal makes the save promise reject, so the step that closes the screen never runs.
  server.answer(CmdCode.ClothingSaveCustomizeInfo, error(1902, '尚未拥有这件服饰'));
  await player.tap('btnClose');
  await player.tap('btnConfirm');
  expect([player.screen, look().includes(DRESS), player.tip()]).toEqual(['DressMainView', true, '尚未拥有这件服饰']);
});

it('closes if the server refuses to send the worn outfit, because the screen would have no buttons', async () => {
  server.answer(CmdCode.ClothingInfo, error(1));
  await player.open('DressMainView', [DressType.Normal]);
  await player.wait(500);
  expect(player.screen).toBe('MainCityView');
});

it.each([
  ['the wardrobe', DressType.Normal],
  ['an outfit contest', DressType.Level],
])('lets the player leave %s while the worn outfit is loading', async (_, mode) => {
  // The promise never settles, so the buttons stay hidden. Closing must then work at once in both
  // modes, without the question that a contest normally asks.
  const load = vi.spyOn(DressProxy.re, 'requestClothingInfo').mockReturnValue(new Promise(() => {}));
  await player.open('DressMainView', [mode, CONTEST]);
  await player.tap('btnClose');
  expect([load.mock.calls.length, player.screen]).toEqual([1, 'MainCityView']);
});

it('updates the score while the player changes clothes, and submits the outfit only once', async () => {
  const looks: number[][] = [];
  // Collects every submitted outfit, so a second submission would show up as a second entry.
  const handler = (clothes: number[]) => looks.push(clothes);
  await player.open('DressMainView', [DressType.Level, CONTEST, handler, 'story']);
  const score = () => Number(player.text('lbCurScore'));
  const bare = score();
  await putOn(TOP, SKIRT);
  const careless = score();
  await player.tap('btnAuto');
  const best = score();
  const verdict = Number(player.text('lbPerfectScore'));
  await player.tap('btnSave');
  // The first tap disables the button, so this one must have no effect.
  await player.tap('btnSave');
  expect([bare, careless < best, best > 0, verdict > best]).toEqual([0, true, true, true]);
  // Compares with the unsorted array, because the handler receives the garments in the order in
  // which the view holds them.
  expect(looks).toEqual([[...(ViewMgr.it.getMediator('DressMainView') as DressMainView).modelClothes]]);
  // Closing the screen gives up the outfit contest, and must not submit the outfit again.
  await player.tap('btnClose');
  await player.tap('btnConfirm');
  expect([player.screen, looks.length]).toEqual(['MainCityView', 1]);
});

it('hides the buttons for a preview, and shows them again after a tap', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await player.tap('btnPreview');
  const gone = player.sees('btnWardrobe');
  await player.tap('boxAvatar');
  expect([gone, player.sees('btnWardrobe')]).toEqual([false, true]);
});

it('stretches the background to the lower edge when the web page gets taller', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  ScreenAdapter.init(390, 844);
  stage.hooks.event('resize');
  const { y, displayHeight } = player.find('imgBG');
  const { contentH } = ScreenAdapter;
  // Restores the default size before the check, so that a failure here can't leave the changed
  // size behind for other tests. `contentH` is read before that.
  ScreenAdapter.init();
  expect(y + displayHeight).toBeGreaterThanOrEqual(contentH);
});
