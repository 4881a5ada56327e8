/** Tests the wish tree (许愿树), a prize draw where players win clothes. */
import { beforeEach, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { WishType } from '../../../core/defs/WishType';
import { type Node, NodeEvent } from '../../../engine';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays through the screen with a simulated player and game server, and compares item counts,
 * texts and the current screen after each step. Before each test, a new game opens on the diamond
 * page with 4 letters, 2,000 diamonds, and no silver or wish cards; the expected amounts are
 * counted from there. Random numbers are fixed so that rewards can be repeated. `player` and
 * `server` are shared by the tests but replaced each time.
 */
const { WISH_DIAMOND_COIN: LETTER, WISH_TREE_COIN: COIN, DIAMONDS, WISH_CARD } = eItem;
const { DIAMAND, CARD } = WishType;

let player: TestPlayer;
let server: GameServer;

/**
 * Closes screens until the tree is in front, waits, and looks again, because another screen may
 * open during the wait. It returns only if the tree is still in front afterwards.
 */
async function backToTree() {
  do {
    while (player.screen !== 'WishTreeView') await player.close();
    await player.wait(500);
  } while (player.screen !== 'WishTreeView');
}

beforeEach(async () => {
  // Makes players draw the most common rewards.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  const items = { [LETTER]: 4, [DIAMONDS]: 2_000, [COIN]: 0, [WISH_CARD]: 0 };
  ({ player, server } = await game({ player: { level: 6, items }, open: 'WishTreeView', args: [DIAMAND] }));
  // Lets the tests draw without writing a wish first. The test for writing turns this off again.
  UserLocalStore.setSkipWishAni(true);
  return () => vi.restoreAllMocks();
});

it('has one free draw, spends wish letters before diamonds, and gives a four-star garment within ten draws', async () => {
  await player.tap('btnOnce');
  // The free draw leaves letters and diamonds untouched and brings one wish card.
  expect([[LETTER, DIAMONDS, WISH_CARD].map(player.owns), player.screen]).toEqual([
    [4, 2_000, 1],
    'WishTreeDressDetailDialog',
  ]);
  await backToTree();
  expect([player.sees('lblFree'), player.text('fontClipNum')]).toEqual([false, '9']);
  // Four letters pay for four of the ten draws. The other six cost 100 diamonds each, hence 600.
  expect([player.text('lblTen1'), player.text('lblTen2')]).toEqual(['4', '600']);
  await player.tap('btnTen');
  // 2,000 - 600 leaves 1,400 diamonds, and ten more wish cards join the one from the free draw.
  expect([LETTER, DIAMONDS, WISH_CARD].map(player.owns)).toEqual([0, 1_400, 11]);
  // One of the ten draws has given the guaranteed four-star garment.
  expect(WishTreeProxy.re.reward2).toHaveLength(1);
  await backToTree();
  expect(player.text('lbDiamondNum')).toContain('90');
});

it('lowers the price of ten draws as soon as the VIP level is high enough', async () => {
  expect(player.text('lblTen2')).toBe('600');
  server.give(player.record, [[eItem.VIP_EXP, 1_000]]);
  await player.wait(500);
  // 600 falls to 540, a tenth less, while the screen stays open.
  expect([GlobalData.player.vipLevel >= 2, player.text('lblTen2')]).toEqual([true, '540']);
});

it('asks for confirmation before a draw costs diamonds, and refuses draws beyond the daily limit', async () => {
  await player.tap('btnOnce');
  await backToTree();
  // These draws use up the four letters, so the next single draw has to be paid with diamonds.
  for (let wish = 0; wish < 4; wish++) await WishTreeProxy.re.sendWishTreeReq(DIAMAND, 2);
  await backToTree();
  await player.tap('btnOnce');
  expect(player.screen).toBe('CommonAlertDialog');
  await player.tap('btnConfirm');
  // One draw has cost 100 diamonds, and only after the confirmation.
  expect([LETTER, DIAMONDS].map(player.owns)).toEqual([0, 1_900]);
  await backToTree();
  // Provides far more than nine rounds at 1,000 diamonds need, so that the refusal below comes
  // from the daily limit and not from a lack of diamonds.
  server.give(player.record, [[DIAMONDS, 20_000]]);
  await player.wait(100);
  for (let wish = 0; wish < 9; wish++) await WishTreeProxy.re.sendWishTreeReq(DIAMAND, 3);
  await backToTree();
  const before = player.owns(DIAMONDS);
  await player.tap('btnTen');
  expect([player.tip(), player.owns(DIAMONDS)]).toEqual(['钻石抽取次数不足', before]);
  // These requests don't go through the button, so they show that the limit holds without its
  // check.
  await expect(WishTreeProxy.re.sendWishTreeReq(DIAMAND, 3)).rejects.toBeTruthy();
  await expect(WishTreeProxy.re.sendWishTreeReq(DIAMAND, 1)).rejects.toBeTruthy();
});

it('gives a prize after the player has written a wish with a finger, but not after a tap', async () => {
  UserLocalStore.setSkipWishAni(false);
  await player.tap('btnOnce');
  const sheet = player.find('boxDraw');
  expect(player.sees('lbHint')).toBe(true);
  sheet.emit(NodeEvent.Down, {} as never);
  sheet.emit(NodeEvent.Up, {} as never);
  // Pressing and lifting without a move counts as a tap: the sheet and its hint stay, and no wish
  // card has arrived.
  expect([sheet.visible, player.sees('lbHint'), player.owns(WISH_CARD)]).toEqual([true, true, 0]);
  // The move between pressing and lifting is what makes this a written wish.
  for (const event of [NodeEvent.Down, NodeEvent.Move, NodeEvent.Up]) sheet.emit(event, {} as never);
  await player.wait(500);
  expect([sheet.visible, player.owns(WISH_CARD)]).toEqual([false, 1]);
});

it('requires wish silver at the second wish tree, and wish cards for a separate prize pool', async () => {
  await player.tap('btnRight');
  // The second tree has a free draw of its own. It must be used up before the missing silver can
  // matter.
  await player.tap('btnOnce');
  await backToTree();
  await player.tap('btnOnce');
  expect([player.tip(), player.screen]).toEqual(['许愿银不足', 'WishTreeView']);
  await player.tap('btnCard');
  await player.tap('btnConfirm');
  expect([player.tip(), player.screen]).toEqual(['心愿卡不足', 'WishTreeCardDialog']);
  await player.close();
  server.give(player.record, [[WISH_CARD, 10]]);
  await player.wait(100);
  await player.tap('btnCard');
  await player.tap('btnConfirm');
  // The ten cards just given are exactly the price, so none are left.
  expect([player.owns(WISH_CARD), WishTreeProxy.re.poolInfoRefId]).toEqual([0, CARD]);
  expect(WishTreeProxy.re.reward2).toHaveLength(1);
});

it('opens the shop for wish cards, and shows the garments in a prize pool', async () => {
  await player.tap('btnShop');
  expect(player.screen).toBe('DressShopView2');
  await player.close();
  await player.tap('btnPreview');
  await player.tap('btnSingle');
  // This pool has no garments outside suits, so the tab for single garments shows its empty
  // message.
  expect(player.sees('lbEmpty')).toBe(true);
  await player.close();
});

it('takes no items if the server refuses a draw, and offers a free draw again the next day', async () => {
  server.answer(CmdCode.WishTree, error(104, '次数'));
  await player.tap('btnOnce');
  expect([[LETTER, DIAMONDS, WISH_CARD].map(player.owns), player.screen, player.sees('lblFree')]).toEqual([
    [4, 2_000, 0],
    'WishTreeView',
    true,
  ]);
  // Lifts the prepared refusal. The same tap now succeeds, so the refused attempt did not use up
  // the free draw.
  server.answer(CmdCode.WishTree, null);
  await player.tap('btnOnce');
  await backToTree();
  expect(player.sees('lblFree')).toBe(false);
  await player.wait(Day);
  expect(player.sees('lblFree')).toBe(true);
});

it('shows a list of all rewards after the player has skipped the screens that show each garment', async () => {
  // The result of this request is not important here, and a rejection must not end the test.
  await WishTreeProxy.re.sendWishTreeReq(CARD, 2, true).catch(() => {});
  // Replaces the 0.999 from the setup, so that this draw gives ten garments, which are then shown
  // one by one.
  vi.mocked(Math.random).mockReturnValue(0);
  await player.tap('btnTen');
  expect([player.screen, WishTreeProxy.re.reward2.length]).toEqual(['DressDetailView', 10]);
  const topOf = (name: string) => player.find<Node>(name).toGlobal({ x: 0, y: 0 }).y;
  expect(topOf('btnSkip')).toBe(topOf('btnNext'));
  await player.tap('btnSkip');
  // Dialogs about suits can lie on top of the list of rewards, so they are closed first.
  while (player.screen === 'DressClothingSuitDialog') await player.close();
  expect(player.screen).toBe('WishTreeDressDetailDialog');
});
