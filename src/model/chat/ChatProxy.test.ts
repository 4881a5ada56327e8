/** Tests sending and receiving chat messages, pranks on players, and reports of messages to an outside service. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import type { OtherPlayer } from '../../../sandbox/game/OtherPlayer';
import { Minute, Second } from '../../core/defs/Constants';
import { NotifyName } from '../../core/defs/NotifyName';
import { CommonUtils } from '../../core/util/CommonUtils';
import { EventCenter } from '../../framework/EventCenter';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { settings } from '../../runtime/boot/settings';
import { CmdCode } from '../../runtime/net/CmdCode';
import { Http } from '../../runtime/net/Http';
import { ChatChannel, ChatType } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { FriendApplyDeed } from '../friend/deeds';
import { FriendProxy } from '../friend/FriendProxy';
import type { NoticeVO } from '../notice/NoticeVO';
import { GlobalData } from '../player/GlobalData';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { ChatUtils } from './ChatUtils';

const { World, Private, System, Guild, Horn, RollingAndWorld, RollingAndSystem } = ChatChannel;

/**
 * These three variables are set anew before each test, so a test can change the game's state
 * through them without handing it on in these variables.
 */
let player: TestPlayer;
let server: GameServer;
let friend: OtherPlayer;

beforeEach(async () => {
  // The parentheses are needed because a statement that starts with a brace would be read as a
  // block, not as a destructuring assignment.
  ({ player, server } = await game());
  friend = await server.join('friend');
});

/**
 * Passes the stored text as the fallback of `parseMsg`, which returns its second argument for
 * channels in which players can't write, such as `System`. Also serves as the caller key of the
 * notice listener below.
 */
const texts = (channel: ChatChannel) =>
  ChatProxy.re.getChannelChats(channel).map((chat) => ChatUtils.parseMsg(chat, chat.msg));
/**
 * Pushes a chat message as if the server had sent it. The spread comes last, so a test can
 * override the default type.
 */
const hear = async (chat: object) => {
  server.push(player.id, CmdCode.ChatBc, { chat: { type: ChatType.NormalMsg, ...chat } });
  await player.wait(20);
};
/**
 * Takes the same path as typed text, with all checks of `sendSendChat`. That method catches a
 * refusal by the server, so this promise resolves even then, and tests have to look at the tip or
 * at what the friend heard.
 */
const say = (text: string, channel = World, to?: number) =>
  ChatProxy.re.sendSendChat(channel, ChatType.NormalMsg, text, to);

it('sends a message to all other players, and shows typed markup as plain text', async () => {
  await say('<b>便宜</b>卖[笑]');
  // The message travels as it was typed. Markup is escaped only when the text is prepared for
  // display, as the next check shows.
  expect(friend.heard(CmdCode.ChatBc).map(({ chat }) => chat?.msg)).toEqual(['<b>便宜</b>卖[笑]']);
  expect(texts(World).at(-1)).toMatch(/^&lt;b&gt;便宜&lt;\/b&gt;卖<img src="[^"]+face1.png" /);
});

it('puts a message on one line, and refuses several messages within a few seconds', async () => {
  // Asks the server directly as the friend, so the checks in `ChatProxy` don't run and the
  // server's own rules are tested.
  const flood = (msg: string) => friend.ask(CmdCode.SendChat, { channel: World, type: 1, msg });
  // A run of line breaks becomes a single space, and the Unicode line separator counts as a line
  // break too.
  await flood('一\r\n\n二\u2028三');
  expect(texts(World).at(-1)).toBe('一 二 三');
  await flood('四');
  await flood('五');
  await expect(flood('六')).rejects.toMatchObject({ code: 9008 });
  await player.wait(10 * Second);
  await flood('七');
});

// The first text is one character over the limit of 120. The guild message passes the checks in
// `sendSendChat`, so its refusal comes from sending the request. The other three are refused
// before a request is sent.
it.each([
  ['too long', 'x'.repeat(121), World, '最长不能超出120个字符'],
  ['with a blocked word', '出售外挂', World, '输入含有敏感字眼，请重新输入'],
  ['to a guild, from a player without one', '大家好', Guild, '玩家未加入商会'],
  ['private, but to nobody', '在吗', Private, '请选择私聊对象'],
])('tells the player why a message is refused: %s', async (_, text, channel, tip) => {
  CommonUtils.ShieldWordRef = [{ k: 1, v: '外挂' }];
  await say(text, channel);
  await player.wait(20);
  expect([player.tip(), friend.heard(CmdCode.ChatBc).length]).toEqual([tip, 0]);
});

// The setting has the form `start#end` and names the time in which the chat is closed. The last
// two rows place the test clock after 08:00 on 5 March and before 6 March. The rows with only one
// of the two times expect a closed chat, though that end has passed and that start is still to
// come.
it.each([
  ['', true],
  ['#2026-03-04 00:00:00', false],
  ['2026-03-06 00:00:00#', false],
  ['2026-03-05 00:00:00#2026-03-06 00:00:00', false],
  ['2026-03-05 00:00:00#2026-03-05 08:00:00', true],
])('checks whether the operator has closed the chat: "%s"', (chatStartEndTime, isOpen) => {
  GameConfig.gameConfig().channelJsonConfigs = { chatStartEndTime };
  expect(ChatProxy.re.isChat()).toBe(isOpen);
});

describe('messages of a channel', () => {
  it('keeps only the newest messages of a channel, and counts the unread ones', async () => {
    await ChatProxy.re.sendGetChat(World);
    // Sends one message more than the 200 that are kept, so `append` drops the message "1" and the
    // list starts with "2".
    for (let sendTime = 1n; sendTime <= 201n; sendTime++)
      server.push(player.id, CmdCode.ChatBc, { chat: { channel: World, msg: String(sendTime), sendTime } });
    await player.wait(20);
    const lines = ChatProxy.re.getChannelChats(World);
    // Has to be read before `sendSetChatRead`, which sets the count to 0. The count grows with
    // each push and isn't capped like the list, so it exceeds 200.
    const unread = ChatProxy.re.getChannelNotReadCount(World);
    await ChatProxy.re.sendSetChatRead(World);
    expect([lines.length, lines[0].msg, unread > 200, ChatProxy.re.getChannelNotReadCount(World)]).toEqual([
      200,
      '2',
      true,
      0,
    ]);
  });

  it('loads a channel again when a message is withdrawn or the server clears the channel', async () => {
    await say('说错了');
    const { sendTime } = ChatProxy.re.getChannelChats(World).at(-1) ?? {};
    server.push(player.id, CmdCode.ChatRevokeBc, { channel: World, senderId: player.id, sendTime });
    // `onRevoke` marks the stored message and then loads the channel again. A reply without
    // messages leaves the stored list as it is, so the mark can still be checked.
    server.answer(CmdCode.GetChat, {});
    await player.wait(20);
    expect(ChatProxy.re.getChannelChats(World).at(-1)?.isRevoke).toBe(true);
    // `onCleared` empties the list itself before it loads the channel, because an empty reply
    // wouldn't replace the old messages.
    server.push(player.id, CmdCode.ChatAllBc, { channel: World });
    await player.wait(20);
    expect(texts(World)).toEqual([]);
  });
});

describe('announcements', () => {
  let notices: string[];
  beforeEach(() => {
    notices = [];
    // The listener writes to the shared variable `notices`, so one left over from the previous
    // test would add each notice a second time.
    EventCenter.ED.offAllCaller(texts);
    EventCenter.ED.on(NotifyName.NOTICE, texts, ({ args }: { args: { notice: NoticeVO } }) =>
      notices.push(args.notice.content),
    );
  });

  it('makes system messages from a template, and escapes the player names in them', async () => {
    // The parameters are escaped before they go into the template, so the template's own tags work
    // while those in a name show as text.
    await hear({ channel: System, msgRefId: 1, msgParams: ['7', '<沈>', '5'] });
    expect(texts(System)[0]).toContain('<a href="playerId_7"><font color="#3a6ea5">&lt;沈&gt;</font></a>');
  });

  // The columns after the name are the channel of the push, the channel that stores the line, the
  // scrolling text, the stored text and the stored sender. Only `Horn` puts the name before the
  // scrolling text and keeps the sender with the line.
  it.each([
    ['written by a player', Horn, World, '沈&lt;i&gt;:甩卖&lt;u&gt;', '甩卖&lt;u&gt;', '沈<i>'],
    ['for the world channel', RollingAndWorld, World, '甩卖&lt;u&gt;', '甩卖&lt;u&gt;', undefined],
    ['for the system channel', RollingAndSystem, System, '甩卖&lt;u&gt;', '甩卖&lt;u&gt;', undefined],
  ])('shows an announcement as scrolling text and in a channel: %s', async (_, channel, tab, notice, line, speaker) => {
    await hear({ channel, msg: '甩卖<u>', sender: { playerId: 5, playerName: '沈<i>' } });
    const last = ChatProxy.re.getChannelChats(tab).at(-1);
    expect([notices, last && ChatUtils.parseMsg(last, last.msg), last?.sender?.playerName]).toEqual([
      [notice],
      line,
      speaker,
    ]);
  });
});

it('puts values into an announcement by the server, but not into one by a player', async () => {
  // `data` is split at "&" and its parts fill the two placeholders in order. Splitting comes
  // before escaping, since escaped text contains "&" itself.
  const announcement = { channel: RollingAndWorld, msg: '%s开张，全场%s折', data: '<沈>&9' };
  await hear(announcement);
  await hear({ ...announcement, sender: { playerId: 5 } });
  expect(texts(World).slice(-2)).toEqual(['&lt;沈&gt;开张，全场9折', '%s开张，全场%s折']);
});

it('shows an announcement by a player as it was typed, unless it is only the ID of a template', async () => {
  // Only a text made up entirely of digits is looked up as a template, so the leading space keeps
  // the second one as typed.
  const typed = ['1点开店，%s', ' 1', '1'];
  for (const msg of typed) await hear({ channel: Horn, msg, sender: { playerId: 5 } });
  const [first, second, template] = texts(World).slice(-typed.length);
  // The third text is only compared with "1", so the test doesn't depend on the template's
  // wording.
  expect([first, second, template === '1']).toEqual([...typed.slice(0, 2), false]);
});

describe('private messages', () => {
  const conversation = () => ChatPrivateProxy.re.getChatInfos(friend.id).map(({ msg }) => msg);

  it('shows a private message at once, and removes it if the server refuses it', async () => {
    const seen: string[][] = [];
    // Records the conversation at each update: first with the message that `showOwn` has added,
    // then without it after the refusal.
    EventCenter.ED.on(NotifyName.CHAT_INFO_PRIVATE_UPDATE, seen, () => seen.push(conversation()));
    await say('在吗', Private, friend.id);
    await player.wait(20);
    expect([seen, player.tip()]).toEqual([[['在吗'], []], '需要添加为好友才可私聊']);
  });

  it('delivers private messages to friends, even if they are offline', async () => {
    await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
    await player.wait(20);
    await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll);
    await say('在吗', Private, friend.id);
    await friend.ask(CmdCode.SendChat, { channel: Private, type: 1, msg: '在', targetPlayerId: player.id });
    await player.wait(20);
    const partner = ChatPrivateProxy.re.getPlayer(friend.id);
    // Only the friend's message counts as unread. The player's own appears once, because
    // `storePrivate` ignores messages whose sender is the player.
    expect([conversation(), partner?.notReadCount, partner?.serverId]).toEqual([['在吗', '在'], 1, 1]);
    const targetPlayerId = player.id;
    await player.leave();
    await friend.ask(CmdCode.SendChat, { channel: Private, type: 1, msg: '人呢', targetPlayerId });
    await player.enter('tester');
    await ChatProxy.re.sendGetPrivateChatTab();
    await ChatProxy.re.sendGetPrivateChatInfo(friend.id, 1);
    // Loading a conversation doesn't mark it as read, so the message sent while the player was
    // away adds to the earlier unread one.
    expect([conversation(), ChatPrivateProxy.re.getPrivateNotReadCount()]).toEqual([['在吗', '在', '人呢'], 2]);
  });
});

it('ends a prank on time, and remembers how many more pranks the player can play', async () => {
  const endTime = BigInt(server.now() + Minute);
  const prank = { targetId: player.id, prankOptId: 3, endTime };
  server.push(player.id, CmdCode.PlayerPrankBc, { prank: { ...prank, counts: [2] } });
  // This push has no `counts`, so `keepOwnPrank` has to keep the 2 from the push before.
  server.push(player.id, CmdCode.PlayerPrankBc, { prank });
  await player.wait(Minute - Second);
  const before = ChatProxy.re.getPrank(player.id)?.prankOptId;
  // Moves from one second before the end to one second after it. A prank is still active at its
  // exact end time.
  await player.wait(2 * Second);
  // `dropPranks` removes the prank only from the proxy's map, so the counts in the player's data
  // outlive it.
  expect([before, ChatProxy.re.getPrank(player.id), GlobalData.player.prank?.counts]).toEqual([3, null, [2]]);
});

it('reports chat messages to the outside service that checks them, if its address is set', async () => {
  GameConfig.gameConfig().channelJsonConfigs = { isSdkEjWqChat: 1 };
  const calls: [string, Record<string, unknown>][] = [];
  vi.spyOn(Http, 'post').mockImplementation(async (url, fields) => {
    // Copies the fields, so later changes to the object can't alter what was recorded.
    calls.push([url, { ...fields }]);
    return { content: 'signed' };
  });
  settings.chatReport.url = 'https://watch.example';
  await say('大家好');
  // `sendSendChat` doesn't wait for the report, so the requests need time to run.
  await player.wait(20);
  settings.chatReport.url = '';
  await say('大家好');
  vi.restoreAllMocks();
  // One report takes two requests: the first fetches the signature, and the second submits the
  // message with it.
  expect(calls.map(([url]) => url.replace(/^\/api/, ''))).toEqual([
    '/client/tarnel/sign.do',
    'https://watch.example/api/index.php?m=index&a=submitChat',
  ]);
  expect(calls[1][1]).toMatchObject({ content: '大家好', sign: 'signed', roleId: String(player.id), chatUserId: '' });
});
