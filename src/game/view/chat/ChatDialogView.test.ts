/** Tests the chat: sending and receiving messages in public channels and in private conversations. */
import { beforeEach, describe, expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { OtherPlayer } from '../../../../sandbox/game/OtherPlayer';
import { Second } from '../../../core/defs/Constants';
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Lang } from '../../../core/text/Lang';
import type { Label, Node, TextInput } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { ChatLine } from '../../../model/chat/ChatLine';
import { ChatPrivateProxy } from '../../../model/chat/ChatPrivateProxy';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { FriendApplyDeed } from '../../../model/friend/deeds';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, ChatType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { ChatContainerBase } from './ChatContainerBase';
import { countedLength, fitting, stammered, withFace } from './chatText';

/**
 * Drives the chat screens through a simulated player, server and friend. Each test begins with a
 * new game, started by `enter` or by `game` directly, which fills the three shared variables that
 * the helpers use. Messages come from the player through `send`, from the friend through `say`, or
 * straight from the server through `server.push`. The waits give messages and scrolling time to
 * take effect, and let the pause between two messages pass. After that, `page` finds the list on
 * screen and `lines` reads its texts for comparison.
 */
const { World, Guild, Private, System } = ChatChannel;
const { KF } = eCHAT_TAB;

let player: TestPlayer;
let server: GameServer;
let friend: OtherPlayer;

async function enter(tab = eCHAT_TAB.WORLD) {
  // The parentheses are needed, because a statement that starts with a brace would be read as a
  // block.
  ({ player, server } = await game({ open: 'ChatDialogView', args: [tab] }));
  friend = await server.join('friend');
}

/** Returns the list of messages that is visible now. */
function page(): ChatContainerBase {
  // Searches depth-first and skips everything below an invisible node. The screen keeps the page
  // of each opened tab and merely hides it, so without this check the search could return the list
  // of another tab.
  const find = (node: Node): ChatContainerBase | undefined => {
    if (!node.visible) return undefined;
    if (node instanceof ChatContainerBase) return node;
    for (const child of node.children as Node[]) {
      const found = find(child);
      if (found) return found;
    }
    return undefined;
  };
  return find(player.find('boxList')) as ChatContainerBase;
}
/**
 * Reads the data of the list and not its cells, so messages that are scrolled out of view are
 * included.
 */
const lines = () => page().array.map(({ msg }: ChatLine) => msg);

/**
 * Doesn't wait for the pause between messages, so a test that sends twice has to wait 5 seconds
 * itself, unless it wants the refusal.
 */
async function send(text: string) {
  player.find<TextInput>('inputMsg').text = text;
  await player.tap('btnSend');
}

/** Sends a message as the friend. Waits first, because the server refuses messages that follow too quickly. */
async function say(msg: string, channel = World, targetPlayerId = 0) {
  await player.wait(5 * Second);
  await friend.ask(CmdCode.SendChat, { channel, type: ChatType.NormalMsg, msg, targetPlayerId });
}

describe('in public channels', () => {
  beforeEach(() => enter());

  it('scrolls to the end after sending a message, wherever the list was before', async () => {
    for (let line = 0; line < 12; line++) await say(`第${line}句`);
    await player.wait(Second);
    page().scrollTo(0);
    await player.wait(Second);
    // Records that the list has really left its end. Otherwise the test would also pass if sending
    // didn't scroll at all.
    const before = page().isScrollBottom();
    await send('我也来了');
    await player.wait(Second);
    expect([before, page().isScrollBottom()]).toEqual([false, true]);
  });

  it('shows the newest messages as soon as it opens', async () => {
    for (let line = 0; line < 12; line++) await say(`第${line}句`);
    await player.close();
    ViewMgr.it.pushByName('ChatDialogView', [eCHAT_TAB.WORLD]);
    // The wait is kept short, since the end has to be visible almost at once and not only after
    // the list has settled.
    await player.wait(20);
    const { scrollBar, content, height } = page();
    expect([scrollBar.scrolls, page().isScrollBottom(), (content.mask as Node).height]).toEqual([true, true, height]);
  });

  it('sends a message to all players and clears the field, but keeps the text of a refused message', async () => {
    await send('新到的料子');
    expect([friend.heard(CmdCode.ChatBc)[0].chat?.msg, lines().at(-1), player.text('inputMsg')]).toEqual([
      '新到的料子',
      '新到的料子',
      '',
    ]);
    // Comes within 5 seconds of the first message, so the screen refuses it with a tip before
    // anything is sent to the server.
    await send('还有一句');
    expect([player.tip(), player.text('inputMsg')]).toEqual([Lang.p292, '还有一句']);
    await player.wait(5 * Second);
    // Now the pause is over and the message does reach the server, which answers with an error.
    // The field is cleared only when a message is accepted, so the text has to stay.
    server.answer(CmdCode.SendChat, error(103));
    await player.tap('btnSend');
    expect(player.text('inputMsg')).toBe('还有一句');
  });

  it("keeps the part of a text that didn't fit into one message, even after another screen sends a message", async () => {
    await send('长'.repeat(50));
    expect([lines().at(-1), player.text('inputMsg')]).toEqual(['长'.repeat(40), '长'.repeat(10)]);
    await player.wait(5 * Second);
    // Bypasses the text field, as another screen would. The chat still reacts to the accepted
    // message, but nothing of its own is pending by then: the typed text and the rest are both
    // empty, so the 10 characters in the field are left as they are.
    await ChatProxy.re.sendSendChat(World, ChatType.NormalMsg, '同贺');
    expect(player.text('inputMsg')).toBe('长'.repeat(10));
  });

  it('follows new messages if the end of the list is visible, but not if the player reads older ones', async () => {
    for (let count = 0; count < 12; count++) await say(`第${count}句`);
    await player.wait(Second);
    expect(page().isScrollBottom()).toBe(true);
    await say('最后一句');
    await player.wait(Second);
    expect(page().isScrollBottom()).toBe(true);
    // Moves the list to its start, as if the player were reading old messages. The next message
    // has to be added to the data without moving the scroll bar from 0.
    page().scrollBar.value = 0;
    await say('又一句');
    await player.wait(Second);
    expect([page().scrollBar.value, lines().at(-1)]).toEqual([0, '又一句']);
  });

  it('gives each message the height that was measured for it', async () => {
    // Covers a short text, a long one that is repeated, a row of emoticons, and markup that was
    // typed as text.
    const texts = ['茶', '三十年前这条街，一半是水，一半是月亮。'.repeat(2), '[笑][笑][笑][笑][笑][笑][笑]', '<br>'];
    for (const text of texts) await say(text);
    // Pushed straight from the server, because this message has no sender and so can't come from
    // `say`.
    server.push(player.id, CmdCode.ChatBc, {
      chat: { channel: World, msg: '没有人说的话', sendTime: 9_999_999_999_999n },
    });
    await player.wait(Second);
    const list = page();
    const cells = list.cells.filter(({ visible }) => visible);
    const tops = cells.map(({ y }) => y);
    // The distance between the tops of two neighbours, less the spacing, is the height reserved
    // for the upper one. With tops at 0 and 50 and a spacing of 10, that is 40.
    const gaps = tops.slice(1).map((top, index) => top - tops[index] - list.spaceY);
    // Makes sure that there is something to compare, as two empty arrays would be equal too.
    expect(gaps.length).toBeGreaterThan(3);
    // Leaves out the last cell, which has no neighbour below it to measure against.
    expect(gaps).toEqual(cells.slice(0, -1).map(({ height }) => height));
  });
});

describe('in private conversations', () => {
  beforeEach(async () => {
    await enter();
    // Friendship takes two steps: the friend applies, and the player accepts once the application
    // has had time to arrive.
    await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
    await player.wait(20);
    await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll);
    await player.wait(20);
  });

  // A function and not a constant, because the friend list is filled only when `beforeEach` has
  // run.
  const partner = () => FriendProxy.re.getFriendList()[0];

  it('starts a conversation with a friend, and counts unread messages once the player has returned to the list', async () => {
    // Index 4 is the private tab if the cross-server tab is present and takes index 0. It opens
    // with the list of conversations, where there is nothing to type into yet.
    await player.choose('listTab', 4);
    expect(player.sees('inputMsg')).toBe(false);
    await player.tap('btnAddPartner');
    await player.choose('listFriend', 0);
    await send('在吗');
    await say('在', Private, player.id);
    await player.wait(Second);
    expect([player.text('lbPartner'), lines()]).toEqual([`正在和掌柜${friend.id}聊天`, ['在吗', '在']]);
    await player.tap('btnReturn');
    // Arrives while the list of conversations is shown, so it has to count as unread, unlike the
    // reply above that was seen in the open conversation.
    await say('还在吗', Private, player.id);
    await player.wait(Second);
    expect([
      player.sees('btnSend'),
      player.text('lbMsg'),
      player.text('lbCount', { list: 'listPartner', row: 0 }),
    ]).toEqual([false, '还在吗', '1']);
  });

  it('opens a private conversation from another screen, even if the chat shows a public channel', async () => {
    FriendUtil.chatSomeone(partner(), partner().playerId);
    await player.wait(Second);
    await send('从名帖来的');
    expect([player.text('lbPartner'), lines()]).toEqual([`正在和掌柜${friend.id}聊天`, ['从名帖来的']]);
    // Messages that were visible count as read, even if the player closes the whole chat.
    await say('看见了', Private, player.id);
    await player.close();
    // Requests the conversations again before the unread messages are counted.
    await ChatProxy.re.sendGetPrivateChatTab();
    expect(ChatPrivateProxy.re.getPrivateNotReadCount()).toBe(0);
    FriendUtil.chatSomeone(partner(), partner().playerId);
    await player.wait(Second);
    expect([player.screen, lines()]).toEqual(['ChatDialogView', ['从名帖来的', '看见了']]);
    // Leaves the conversation, changes to another tab and comes back. The private tab then has to
    // show its list, without the button to send, and not reopen the last partner.
    await player.tap('btnReturn');
    await player.choose('listTab', 0);
    await player.choose('listTab', 4);
    await player.wait(Second);
    expect(player.sees('btnSend')).toBe(false);
  });

  it('warns of messages that look like fraud, and asks before it deletes a conversation', async () => {
    await say('我帮你代充', Private, player.id);
    await player.wait(Second);
    FriendUtil.chatSomeone(partner(), partner().playerId);
    await player.wait(Second);
    expect(player.sees('lbWarning')).toBe(true);
    await player.tap('btnReturn');
    await player.tap('btnDelete', { list: 'listPartner', row: 0 });
    // The deletion takes effect only after this confirmation. The chat then has to be the current
    // screen again, with no conversation left to list.
    await player.tap('btnConfirm');
    expect([player.screen, player.sees('listPartner')]).toEqual(['ChatDialogView', false]);
  });
});

it('counts no unread guild messages after the player has been removed from the guild', async () => {
  await enter();
  const line = (sendTime: number) => ({ channel: Guild, msg: '明日开会', sendTime: BigInt(sendTime) });
  // 14 messages are more than the 10 that may be unread before the button `btnUnread` appears.
  // Each gets a send time of its own.
  for (let at = 1; at <= 14; at++) server.push(player.id, CmdCode.ChatBc, { chat: line(at) });
  await player.wait(20);
  await player.open('ChatDialogView', [eCHAT_TAB.GUILD]);
  // Has to be true, or the missing button at the end would prove nothing about leaving the guild.
  const before = player.sees('btnUnread');
  server.push(player.id, CmdCode.GuildExit, {});
  await player.wait(100);
  expect([before, player.sees('btnUnread')]).toEqual([true, false]);
});

it('lists the servers that share the cross-server chat', async () => {
  await enter(KF);
  await player.tap('lbAllServers');
  expect([0, 1, 2].map((row) => player.text('lbName', { row }))).toEqual(['1服', '2服', '3服']);
});

it('shows the last message in the city, and opens the chat when it is tapped', async () => {
  // Starts in the city instead of the chat, so it can't use `enter` and has to set the shared
  // variables itself.
  ({ player, server } = await game({ open: 'MainCityView', args: TabArgs.create({ tabIndex: MainCityTab.Building }) }));
  friend = await server.join('friend');
  await player.wait(3 * Second);
  await say('路过');
  await player.wait(20);
  expect(player.find<Label>('lbLine').text).toContain('路过');
  await player.tap('boxChatPreview');
  expect([player.screen, lines().at(-1)]).toEqual(['ChatDialogView', '路过']);
});

it('opens the player card of a player whose name is tapped in a system message', async () => {
  await enter(eCHAT_TAB.SYSTEM);
  server.push(player.id, CmdCode.ChatBc, {
    chat: { channel: System, msgRefId: 1, msgParams: ['101', '盛一篮', '5'], sendTime: 1n },
  });
  await player.wait(Second);
  // Raises the link event on the label directly, so the test doesn't depend on where the name is
  // drawn within the text.
  player.find('lbMsg').event('link', ['playerId_101']);
  await player.wait(Second);
  expect([player.screen, player.text('lbName')]).toEqual(['OtherPlayerDescDialog', '盛一篮']);
});

it('counts the length of a text, shortens it, adds emoticons and makes it stammer', async () => {
  await enter();
  const face = { refId: 1, faceHead: 'face1', faceinstead: '[笑]' };
  // Three Chinese characters and two Latin letters count as 8, which is 3 × 2 + 2. 50 Chinese
  // characters are cut to 40. The emoticon isn't added to the 117 letters, whose length stays the
  // same.
  expect([countedLength('三个字ab'), fitting('字'.repeat(50)).length, withFace('x'.repeat(117), face).length]).toEqual([
    8, 40, 117,
  ]);
  // A single character has nothing to repeat and stays as it is.
  expect(['a', 'ab', 'abcd'].map(stammered)).toEqual(['a', 'a......aab', 'a......aa......bc......ccd']);
});
