/** Tests the wardrobe: finding clothes, and taking apart those that the player owns more than once. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { garments } from '../../../../sandbox/tables/support/garments';
import { ClothingStyleRefMgr } from '../../../core/config/ClothingStyleRefMgr';
import { eItem } from '../../../core/defs/eItem';
import type { TextInput } from '../../../engine';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the wardrobe as a player would, by tapping and typing, and then compares texts, the open
 * screen and the items owned. Before each test, game starts with the wardrobe open and supplies
 * the player and the server. Each test collects what it sees on the way and checks it at the end,
 * because later taps replace tips and lists.
 */
const [NEEDLEWORK, TWICE] = [200067, 501001];
const HAIR = 1;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'DressWardrobeView' }));
});

/**
 * Reads the data of the list and not its cells, so garments outside the visible part count too.
 */
const names = () => {
  const { array } = player.find<TextInput & { array: { name: string }[] }>('list');
  return array.map(({ name }) => name);
};
const search = async (text: string) => {
  await player.tap('btnSearch');
  // The first tap on btnSearch opens the search screen, and this one switches to the search by
  // name. The last tap below starts the search.
  await player.tap('btnName');
  player.find<TextInput>('txtSearchKey').text = text;
  await player.tap('btnSearch');
};

it('counts the garments that the player owns, and shows all others in grey', async () => {
  const [owned, all] = [player.text('txtGuage'), player.text('txtTotalGuage')];
  const first = player.find('imgIcon', { list: 'list', row: 0 }).gray;
  await player.choose('list', 0);
  const hair = garments.filter(({ type }) => type === HAIR);
  // Row 0 isn't grey because owned garments come first. The total is taken from the sandbox's
  // table instead of a fixed number.
  expect([owned, all, first, player.screen]).toEqual(['9', `/${hair.length}`, false, 'DressDetailView']);
});

it('finds clothes by name until the search is closed, and remembers the search text on the device', async () => {
  const before = names().length;
  await search('没有这样的衣服');
  const stays = [player.screen, player.tip()];
  // A search without results stays on the search screen, so it has to be closed before the next
  // search can start from the wardrobe.
  await player.tap('btnClose');
  await search('柳芽');
  const found = names();
  await player.tap('btnClose');
  expect([stays, found, names().length]).toEqual([['DressSearchView', '没有符合条件的结果'], ['柳芽垂鬟'], before]);
  await player.tap('btnSearch');
  await player.tap('btnName');
  await player.choose('listName', 0);
  // Row 0 holds the older of the two texts, which shows that a search without results is
  // remembered too.
  expect(player.find<TextInput>('txtSearchKey').text).toBe('没有这样的衣服');
});

it('keeps only the last four styles that were selected', async () => {
  await player.tap('btnSearch');
  const rows = ClothingStyleRefMgr.it.getAllRefs();
  // Selects five styles, one more than allowed. The first, index 0, has to drop out, which leaves
  // 1 to 4.
  for (const index of [0, 1, 2, 3, 4]) await player.choose('list1', index);
  const marks = rows.map((_, row) => player.sees('imgSelect', { list: 'list1', row }));
  // Turns the flags into the indexes of the selected rows. An empty array adds nothing to the
  // result.
  expect(marks.flatMap((isOn, index) => (isOn ? index : []))).toEqual([1, 2, 3, 4]);
});

it('takes apart all garments that the player owns twice, and leaves one of each', async () => {
  const thread = () => player.owns(NEEDLEWORK);
  const before = thread();
  await player.tap('btnDecompose');
  // The first tap opens the screen for taking clothes apart. This one confirms with nothing
  // selected, which must only give a tip.
  await player.tap('btnDecompose');
  const nothing = player.tip();
  // One more and one less cancel out, so the count must be 0 again.
  for (const button of ['btnMore', 'btnLess']) await player.tap(button);
  const taken = player.text('txtSelected');
  await player.tap('boxAll');
  await player.tap('btnTips');
  await player.close();
  // Changes the bag while garments are selected. The selection of 5 must survive that.
  server.give(player.record, [[eItem.DOLLAR, 1]]);
  await player.wait(100);
  const chosen = player.text('txtSelected');
  await player.tap('btnDecompose');
  await player.wait(500);
  expect([nothing, taken, chosen]).toEqual(['未选择要分解的服装', '0', '5']);
  // Five spare garments give 5 NEEDLEWORK, counted as a difference so that the initial stock
  // doesn't matter. One TWICE must be left.
  expect([thread() - before, player.owns(TWICE)]).toEqual([5, 1]);
});
