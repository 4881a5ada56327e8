/**
 * Tests of the friends screen: adding and deleting friends, daily gifts, flowers, and the dialog about another player.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { circleOf } from '../../../../sandbox/game/friendship';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { OtherPlayer } from '../../../../sandbox/game/OtherPlayer';
import { constant } from '../../../../sandbox/tables';
import { Minute, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Lang } from '../../../core/text/Lang';
import type { Image, List, TextInput } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { FriendApplyDeed } from '../../../model/friend/deeds';
import type { FriendInfo } from '../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { GameMgr } from '../../../model/session/GameMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { PlayerAction } from './item/PlayerActionItem';

/**
 * Plays the friends screen against a sandbox server, with the player on the client side and other
 * players acting through server commands. The three variables are shared by the tests and set anew
 * before each one, so no friendship carries over. Each test starts on the friends screen without
 * friends; those that need one call the befriend helper first. Waits between steps let messages
 * from the other side arrive before the screen is checked.
 */
let player: TestPlayer;
let server: GameServer;
let friend: OtherPlayer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', args: TabArgs.create({ tabIndex: MainCityTab.Building }) }));
  friend = await server.join('friend');
  // The position of the friends icon isn't fixed here, so the setup searches the icon list by
  // function id. Each entry is a tuple whose first element carries that id.
  const icons = player.find<List>('listRight').array as [{ refId: number }][];
  await player.choose(
    'listRight',
    icons.findIndex(([{ refId }]) => refId === eFnId.friend),
  );
});

/**
 * Reads the data behind a list, not its drawn cells, so the result has the list's order and
 * includes rows outside the visible area.
 */
const names = (list: string) => (player.find<List>(list).array as FriendInfo[]).map(({ nickname }) => nickname);

/**
 * Makes a friendship through the real screens: the other player applies, and the player accepts in
 * the first row of the second tab. It works on whoever the shared variable holds at that moment,
 * so a test can assign another player and call it again. It starts from the friends screen and
 * ends there.
 */
async function befriend() {
  await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
  await player.wait(Second);
  await player.tap('btnAdd');
  await player.tap('item1');
  await player.tap('btnYes', { list: 'listPlayer', row: 0 });
  await player.close();
}

it('finds a player by name, sends one friend request, and lists the friend once it is accepted', async () => {
  // Without friends, the button for sending gifts is hidden, not just gray.
  expect([player.screen, player.sees('btnSendAll')]).toEqual(['FriendView', false]);
  await player.tap('btnAdd');
  const recommended = names('listPlayer');
  player.find<TextInput>('inputName').text = '无名氏';
  await player.tap('btnSearch');
  expect(player.tip()).toBe(Lang.languageFriend.friendSearchNotExist);
  // The failed search has left the recommended players in the list, so the first row can still be
  // asked. The comparison below also shows that a sent request doesn't remove its row.
  await player.tap('btnYes', { list: 'listPlayer', row: 0 });
  expect([player.tip(), names('listPlayer')]).toEqual([Lang.languageFriend.friendApplySent, recommended]);
  player.find<TextInput>('inputName').text = '温小炉';
  await player.tap('btnSearch');
  expect(names('listPlayer')).toEqual(['温小炉']);
  await player.tap('btnYes', { list: 'listPlayer', row: 0 });
  expect(player.tip()).toBe(Lang.languageFriend.friendApplySent);
  // A second request to the same player must give a different tip from the first one.
  await player.tap('btnYes', { list: 'listPlayer', row: 0 });
  expect(player.tip()).toBe(Lang.kk23);
  await player.close();
  // Nothing in the test accepts the request: the sandbox player does so within this half minute.
  await player.wait(Minute / 2);
  expect([names('listFriend'), player.sees('btnSendAll')]).toEqual([['温小炉'], true]);
});

it('sends and claims the daily gifts, and shows a badge for each', async () => {
  await befriend();
  await player.wait(Second);
  // Collects the badges of both buttons at two moments. Before any gift the pair is true and
  // false; after both sides have sent one it is false and true.
  const seen = [player.hasBadge('btnSendAll'), player.hasBadge('btnGetAll')];
  await player.tap('btnSendAll');
  await friend.ask(CmdCode.FriendSendGift);
  await player.wait(Second);
  seen.push(player.hasBadge('btnSendAll'), player.hasBadge('btnGetAll'));
  // Takes the friend's gift through the row, so that nothing is left for the button that claims
  // all. That button then answers with the tip for having no gift to claim.
  await player.tap('btnGift', { list: 'listFriend', row: 0 });
  await player.tap('btnGetAll');
  expect([...seen, player.tip()]).toEqual([true, false, false, true, Lang.w81]);
});

it('sends no gifts above the daily limit, even if some friends have got none', async () => {
  await befriend();
  // Replaces the shared friend, so that the next call adds a second one and the list holds two
  // friends without a gift.
  friend = await server.join('another');
  await befriend();
  // Uses up the daily limit except for one gift.
  server.use(player.record, 'friendPointsSent', Infinity, 'day', 190);
  // With one gift left and two friends waiting, one friend gets nothing. The button must turn gray
  // all the same; its color follows the friends' canSendGift flags, so the limit has to show in
  // those flags too.
  await player.tap('btnSendAll');
  await player.wait(Second);
  expect([player.hasBadge('btnSendAll'), player.find('btnSendAll').gray]).toEqual([false, true]);
});

it('sends flowers to a friend, and tells both players what they gain', async () => {
  await befriend();
  await player.tap('btnFlower', { list: 'listFriend', row: 0 });
  expect(player.screen).toBe('ItemFlowerUseDialog');
  await player.tap('btnUse');
  await player.wait(Second);
  // The dialog is the sender's side of the result, and the message that the friend has heard is
  // the receiver's side.
  expect([player.screen, friend.heard(CmdCode.FriendValueBc)[0].itemRefId]).toEqual([
    'ItemFlowerGiveDialog',
    eItem.AFLOWER,
  ]);
  await player.close();
  await player.open('FriendFlowerView');
  await player.choose('listTab', 1);
  expect([player.text('lbCaption'), player.sees('btnBack')]).toEqual([Lang.xf81, false]);
});

it('shows received flowers one by one once the player is back in the city, and sends some back', async () => {
  const flowers = { itemRefId: eItem.AFLOWER, itemCount: 1 };
  // Both messages arrive together and differ only in the sender, so the names show in which order
  // the dialogs come.
  for (const sender of [
    { playerId: 101, nickname: '盛一篮' },
    { playerId: 102, nickname: '温小炉' },
  ])
    server.push(player.id, CmdCode.FriendValueBc, { ...flowers, sender });
  await player.wait(Second);
  // The friends screen is still on top here, which proves that the flowers wait. Closing it brings
  // up the first sender, and closing that dialog brings up the second.
  const before = player.screen;
  await player.close();
  await player.wait(Second);
  const first = player.text('lbName');
  await player.close();
  await player.wait(Second);
  const second = player.text('lbName');
  // Returns flowers from the second dialog, so the target must be the second sender and not the
  // first.
  await player.tap('btnReturn');
  expect([before, first, second, player.text('lbTarget')]).toEqual(['FriendView', '盛一篮', '温小炉', '赠予 温小炉']);
});

it('deletes the selected friends, but nobody if the player cancels', async () => {
  await befriend();
  await player.tap('btnDelete');
  await player.choose('listFriend', 0);
  // The friend is already ticked at this point, so cancelling must drop the tick as well as leave
  // the mode.
  await player.tap('btnCancel');
  expect(names('listFriend').length).toBe(1);
  await player.tap('btnDelete');
  await player.choose('listFriend', 0);
  await player.tap('btnConfirm');
  // Exactly one deletion message also proves that the cancelled attempt sent nothing.
  expect([names('listFriend'), friend.heard(CmdCode.FriendDeleteBc).length]).toEqual([[], 1]);
  // A friend who is added again gets no second mail, and doesn't count towards tasks again.
  const me = player.record;
  // A function, because the same two counts are taken before and after the second friendship: what
  // the server has summed up for tasks, and how many mails the friend has received.
  const gained = () => [server.sum(me, 'befriend'), friend.heard(CmdCode.EmailAddBc).length];
  const before = gained();
  await befriend();
  expect([names('listFriend').length, ...gained()]).toEqual([1, ...before]);
});

it('keeps the selected friend while friend requests arrive, and removes the request of a new friend', async () => {
  const other = await server.join('other');
  // Both requests are waiting before the add screen opens, so one tap on the accept button makes
  // two friends.
  for (const one of [friend, other]) await one.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
  await player.wait(Second);
  await player.tap('btnAdd');
  await player.tap('item1');
  await player.tap('btnAcceptAll');
  await player.close();
  // Picks the second row, because the first is selected by default and would prove nothing.
  await player.choose('listFriend', 1);
  // The selected row has a different background skin. Comparing the skins of both rows shows where
  // the selection is without naming a skin.
  const chosen = () => [0, 1].map((row) => player.find<Image>('imgBg', { list: 'listFriend', row }).skin);
  const before = chosen();
  // Another player sends a friend request. The player sends one back, and the other player accepts it.
  const third = await server.join('third');
  await third.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
  await player.wait(Second);
  // The new request must light the badge without moving the selection.
  expect([chosen(), player.hasBadge('btnAdd')]).toEqual([before, true]);
  // Calls the proxy directly, as the path through the screen isn't the point here. Once the third
  // player accepts this request, their own pending one must vanish too, which puts out the badge.
  await FriendProxy.re.requestFriendApply(third.id, 0);
  await third.ask(CmdCode.FriendApplyOpera, { type: FriendApplyDeed.Accept, playerId: player.id });
  await player.wait(Second);
  expect([names('listFriend').length, player.hasBadge('btnAdd')]).toEqual([3, false]);
  // After the player deletes a friend, the first friend in the list is selected.
  await player.tap('btnDelete');
  await player.choose('listFriend', 2);
  await player.tap('btnConfirm');
  // The earlier skins were plain, then selected. In reverse order they mean that the first row is
  // now the selected one.
  expect([names('listFriend').length, chosen()]).toEqual([2, before.toReversed()]);
});

it('says that the player’s own list of friends is full when they send requests to everybody at once', async () => {
  await player.tap('btnAdd');
  const most = constant('FRIEND_MAX_SIZE');
  const { friends } = circleOf(server, player.record);
  // Writes friends straight into the server's record up to the limit, which is quicker than making
  // each friendship. The keys run from -1 down to minus the limit, apart from the positive ids
  // that the other tests use.
  for (let id = 1; id <= most; id++) friends[-id] = { value: 0, gift: false };
  await player.tap('btnAll');
  expect(player.tip()).toBe('好友数已达到上限，无法添加好友');
});

it('copies the guild’s name from a player card, and disables the star tower link for other servers', async () => {
  // Replaces the clipboard call, so that the test can read the copied text from the mock.
  const copy = vi.spyOn(GameMgr.it, 'copyText2Clipboard').mockResolvedValue();
  const led = [];
  // The other server comes first, because its expected result is that no tip has appeared yet. On
  // the player's own server, 1, the same tap does give a tip.
  for (const serverId of [2, 1]) {
    const info = { playerId: 7, nickname: '温小炉', serverId, guildName: '同福商会' };
    // Prepares the same card for both commands, so the dialog gets it whichever of the two the
    // client sends.
    for (const code of [CmdCode.OtherPlayerDesc, CmdCode.RemoteOtherPlayerDesc] as const) server.answer(code, { info });
    await player.open('OtherPlayerDescDialog', [7, serverId]);
    await player.tap('viewStarTitle');
    led.push(player.tip());
  }
  // Row 6 is the guild, the last of the seven facts on the card and the one with a text to copy.
  await player.choose('listFacts', 6);
  expect([led, copy.mock.lastCall]).toEqual([[undefined, '角色等级12级开启'], ['同福商会']]);
});

it('lets players develop products only with friends on their own server', async () => {
  const seen = [];
  for (const [serverId, isFriend] of [
    [2, true],
    [1, false],
    [1, true],
  ] as const) {
    const info = { playerId: 7, nickname: '温小炉', serverId, friend: isFriend };
    for (const code of [CmdCode.OtherPlayerDesc, CmdCode.RemoteOtherPlayerDesc] as const) server.answer(code, { info });
    await player.open('OtherPlayerDescDialog', [7, serverId]);
    const actions = player.find<List>('listActions').array as PlayerAction[];
    const index = actions.findIndex(({ name }) => name === '研 制');
    // The index is -1 if the card has no such button, as for a friend on another server. The
    // screen then stays as it is.
    if (index >= 0) await player.choose('listActions', index);
    seen.push([player.screen, player.tip()]);
  }
  // The last case still reports the tip of the second one, because opening the invitation shows no
  // new tip to replace it.
  expect(seen).toEqual([
    ['OtherPlayerDescDialog', undefined],
    ['OtherPlayerDescDialog', Lang.w84],
    ['InviteDialog', Lang.w84],
  ]);
});
