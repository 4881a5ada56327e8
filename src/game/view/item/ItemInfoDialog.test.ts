/** Tests of the dialog about an item, where players use items, sell them, take them apart and combine them. */
import { beforeEach, expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import type { List, TextInput } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * The tests rely on the amounts that a new test player owns. There is one CHEST, for example, so
 * using it once removes the last one.
 */
const [CHEST, CHOICE, VASE, SHIRT, MAP] = [200901, 200902, 200904, 200905, 200906];
/** Item whose only source is a feature that the player hasn't unlocked yet. */
const CARD = 800001;
let player: TestPlayer;
let server: GameServer;

// A new game for each test keeps spent items and prepared server answers out of the next one.
beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 2 } }));
});

/**
 * `flags` are `operates` and `showsSources`. Both default to true here because the dialog shows
 * its use and sell buttons only if both are set.
 */
const open = (refId: number, ...flags: boolean[]) =>
  player.open('ItemInfoDialog', [new ItemVO(refId, player.owns(refId)), ...(flags.length ? flags : [true, true])]);

/**
 * Returns what the field holds after typing, which differs from `text` when the number is out of
 * range.
 */
function type(text: string) {
  const input = player.find<TextInput>('input');
  input.typed(text);
  return input.text;
}

it('uses the chosen number of items, and closes the dialog when none is left', async () => {
  await open(eItem.SILVER_SURFACE);
  // The player owns 5, so 0 is raised to 1 and 12 is lowered to 5. The 3 comes last and stays in
  // the field, so the tap on `btnUse` spends 3 and leaves 2.
  const typed = ['0', '12', '3'].map(type);
  const coins = player.owns(eItem.DOLLAR);
  const [, worth] = [typed, player.text('labMoneyNum')];
  await player.tap('btnUse');
  expect([typed, player.owns(eItem.DOLLAR) - coins >= Number(worth), player.owns(eItem.SILVER_SURFACE)]).toEqual([
    ['1', '5', '3'],
    true,
    2,
  ]);
  await player.close();
  await open(CHEST);
  await player.tap('btnUse');
  expect([player.owns(CHEST), player.screen]).toEqual([0, 'ItemRewardDialog']);
});

it('keeps the item when the server refuses the request, so that the player can try again', async () => {
  server.answer(CmdCode.ItemUse, error(103));
  await open(CHEST);
  await player.tap('btnUse');
  expect([player.owns(CHEST), player.screen, player.tip()]).toEqual([1, 'ItemInfoDialog', '功能尚未开启']);
  // `null` lifts the refusal. The second tap works only because the dialog stayed open after the
  // first.
  server.answer(CmdCode.ItemUse, null);
  await player.tap('btnUse');
  expect(player.owns(CHEST)).toBe(0);
});

// Columns after the name: item, button in this dialog, dialog that it opens, confirming button
// there, item gained, amount gained, amount left. Selling and taking apart share `btnDecompose`.
it.each([
  ['sold', VASE, 'btnDecompose', 'ItemUseDialog', 'btnUse', eItem.DOLLAR, 15 * 10, 0],
  ['taken apart', SHIRT, 'btnDecompose', 'ItemCloseBranchDialog', 'btnUse', eItem.NEEDLEWORK, 2 * 3, 0],
  ['combined', MAP, 'btnCompose', 'ItemComposeDialog', 'btnCompose', CHEST, 1, 0],
])('items can be %s', async (_, refId, button, dialog, confirm, gain, gained, left) => {
  await open(refId);
  await player.tap(button);
  expect(player.screen).toBe(dialog);
  // Chooses the whole stack, since every row expects 0 items left.
  await player.tap('btnMax');
  const before = player.owns(gain);
  await player.tap(confirm);
  const got = player.owns(gain) - before;
  // `got` can be slightly more than `gained`, because the player's shops earn coins during the test.
  expect([got >= gained && got < gained + 10, player.owns(refId)]).toEqual([true, left]);
});

it('gives the player the gift that they choose from several', async () => {
  await open(CHOICE);
  await player.tap('btnUse');
  await player.choose('listGifts', 1);
  await player.tap('btnUse');
  expect([player.owns(eItem.OLD_CITY_ITEM2), player.owns(CHOICE), player.screen]).toEqual([20, 0, 'ItemRewardDialog']);
});

it('opens the feature that gives the item, but keeps the dialog open if the feature is locked', async () => {
  await open(eItem.SILVER_SURFACE);
  await player.tap('btnGO', { row: 0 });
  const reached = player.screen;
  await player.close();
  await open(CARD);
  // Nothing should open here, so the test waits before it looks at the screen. A check right after
  // the tap would miss a screen that opens with a delay.
  tap(player.find('btnGO', { row: 0 }));
  await player.wait(400);
  expect([reached, player.screen]).toEqual(['TaskView', 'ItemInfoDialog']);
  // A locked feature stays in the list. Only ids without a row in the table of links are left out.
  expect(player.find<List>('listChannel').array).toEqual([eGetWay.SoulmateMeetCard]);
});

it('shows no buttons and no sources if the caller hides them', async () => {
  // `btnUse` needs both flags, `imgNum` needs the first and `boxChannel` the second.
  await open(CHEST, false, false);
  expect(['btnUse', 'boxChannel', 'imgNum'].map((name) => player.sees(name))).toEqual([false, false, false]);
});
