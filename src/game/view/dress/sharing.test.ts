/** Tests clothes recommended for outfit contests, outfits shared in the chat, and rewards for owning many clothes. */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { eGameServerMsgRefId } from '../../../core/defs/eGameServerMsgRefId';
import { Label, type Node } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { CmdChatVOSchema } from '../../../gen/proto/chat_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DATA_LINK, followLink } from '../../../model/chat/chatLinks';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { FriendApplyDeed } from '../../../model/friend/deeds';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * ID of the outfit contest, passed to `DressMainView` as its second argument together with
 * `DressType.Level`.
 */
const CONTEST = 4;

let player: TestPlayer;
let server: GameServer;

// Assigns both variables again before each test, so a test must read `player` and `server` when it
// runs and not keep a copy from outside.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8 } }));
});

// Reads the button of the first row twice, before and after the server gives the garment, and taps
// it in between. The figure must then wear exactly that one garment.
it('lets the player put on a recommended garment as soon as they own it', async () => {
  await player.open('DressMainView', [DressType.Level, CONTEST]);
  await player.tap('viewTarget');
  const row = { list: 'list', row: 0 };
  // `find` returns a general node, so the cast is needed to read the button's label.
  const lacking = (player.find('btn', row) as unknown as { label: string }).label;
  const name = player.text('txtName', row);
  // The row shows only a name, so the ID is looked up by that name. If no garment matched, item 0
  // would be given and the last expectation would fail.
  const garment = ClothingRefMgr.it.getAllRefs().find((one) => one.name === name);
  server.give(player.record, [[garment?.refId ?? 0, 1]]);
  // Leaves time for the new garment to reach the client before the button is tapped.
  await player.wait(100);
  await player.tap('btn', row);
  const worn = (player.find('btn', row) as unknown as { label: string }).label;
  const { modelClothes } = ViewMgr.it.getMediator('DressMainView') as unknown as { modelClothes: number[] };
  expect([lacking, worn, modelClothes]).toEqual(['获取', '已穿戴', [garment?.refId]]);
});

/**
 * Collects the labels of a node tree depth first, a parent before its children. It is needed where
 * a label can be recognized only by its text.
 */
const texts = (node: Node): Label[] => [...(node instanceof Label ? [node] : []), ...node.children.flatMap(texts)];

it('shares an outfit in the chat, then shows how long the player has to wait before the next one', async () => {
  // The friend joins before the outfit is shared, because the test reads the shared message from
  // what this second player hears.
  const friend = await server.join('friend');
  await player.open('DressMainView', [DressType.Normal]);
  await player.tap('btnShare');
  await player.wait(500);
  await player.tap('btnShare');
  await player.tap('btnWorld');
  // Takes the latest chat broadcast. If there was none, the fallback `{}` is parsed, so the test
  // fails at the comparison below and not with a parsing error.
  const { chat } = friend.heard(CmdCode.ChatBc).at(-1) ?? {};
  const link = JSON.parse(chat?.data ?? '{}');
  // `toEqual` also compares the order, so the link must list the garments in the same order as
  // `getDressClothes`.
  expect([link.type, link.clothingRefIds]).toEqual([103, DressProxy.re.getDressClothes()]);
  // After a successful share, the button for the world chat is hidden and the waiting time is
  // visible.
  expect([player.tip(), player.sees('btnWorld'), player.sees('lblTime1')]).toEqual(['分享成功', false, true]);
  await player.open('ChatDialogView', [eCHAT_TAB.WORLD]);
  const words = texts(ViewMgr.it.getTop()!.view).find((label) => label.text.includes('点开看看'));
  tap(words!, 20, 20);
  await player.wait(400);
  expect(player.screen).toBe('DressShareDialog');
});

// The friend's power is set only after the application is accepted. The dialog must therefore show
// 4321 and not a value remembered from when the friendship began.
it('shows the current power of friends in the dialog for sharing an outfit', async () => {
  const friend = await server.join('friend');
  await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
  await player.wait(100);
  await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll);
  server.figure(server.world.byId(friend.id)!, 'power', 4_321);
  await player.open('DressShareSelectDialog');
  expect(player.text('lbPower', { list: 'listFriend', row: 0 })).toBe('势力 4321');
});

// Follows a handmade link without going through the chat. Of the three entries, the number 7 and
// the text `../x` must be dropped, so the dialog's second argument holds only the garment that the
// player already wears.
it('ignores unknown garment IDs in a shared outfit', async () => {
  const [first] = DressProxy.re.getDressClothes();
  const data = JSON.stringify({ type: eGameServerMsgRefId.clothingShare, clothingRefIds: [first, 7, '../x'] });
  followLink(DATA_LINK, create(CmdChatVOSchema, { data, sender: { playerId: 101 } }));
  await player.wait(400);
  expect([player.screen, ViewMgr.it.getTop()?.getArgs()[1]]).toEqual(['DressShareDialog', [first]]);
});

it('gives a whole suit as the reward for a wardrobe goal', async () => {
  // Raises the player's `dress` count to 2, which meets the goal that is shown as `(2/2)` below.
  server.count(player.record, 'dress', 2);
  // The screen selects the goal whose reward can be claimed, although unfinished goals come before it in the list.
  await player.open('ClothesTargetView');
  const [name, wanted] = [player.text('lblItemName'), player.text('lblTargetNum')];
  await player.tap('btn');
  await player.wait(300);
  expect([name, wanted]).toEqual(['采\n薇', '(2/2)']);
  // The reward must arrive as suit 107 in the wardrobe, and no item 2000107 may remain among the
  // player's belongings.
  expect([DressProxy.re.isGetSuit(107), player.owns(2_000_107)]).toEqual([true, 0]);
});
