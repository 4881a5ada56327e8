/** Sample data with which `npm run shot` draws the screens of the chat, with messages of every kind. */
import { create } from '@bufbuild/protobuf';
import { Minute } from '../../src/core/defs/Constants';
import { eCHAT_TAB } from '../../src/core/defs/eCHAT_TAB';
import { eGameServerMsgRefId as Kind } from '../../src/core/defs/eGameServerMsgRefId';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { Box } from '../../src/engine';
import { EventCenter } from '../../src/framework/EventCenter';
import { ChatKFActPreview } from '../../src/game/view/chat/ChatKFActPreview';
import { CmdChatBCSchema, CmdGetPrivateChatInfoRspMsgSchema } from '../../src/gen/proto/chat_pb';
import { CmdPlayerPrankBCSchema } from '../../src/gen/proto/friend_pb';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ChatPrivateProxy } from '../../src/model/chat/ChatPrivateProxy';
import { ChatProxy } from '../../src/model/chat/ChatProxy';
import { createPlayer } from '../../src/model/chat/chatRecords';
import { GlobalData } from '../../src/model/player/GlobalData';
import { GameConfig } from '../../src/runtime/boot/GameConfig';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { ChatChannel, ChatType, CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { cast } from '../game/cast';

/**
 * The exported functions prepare chat state in shared singletons and return the arguments with
 * which a chat screen opens, such as a tab and a partner's ID. Public messages go through `say()`,
 * which raises the socket event for a chat broadcast, and from there they reach the channel lists
 * of `ChatProxy`. Private chats take another path: `partners()` fills `ChatPrivateProxy` directly
 * and replaces a request method of `ChatProxy`. The singletons outlive a single sample, so
 * `talk()` and `partners()` clear old records before they add new ones.
 */
const { World, System, kuaFu } = ChatChannel;

const face = (refId: number) => [{ type: 1, refId }];

/**
 * IDs start at 101, which maps to index 0 of `cast`, so 112 reads `cast[11]`. An ID without an
 * entry there makes the destructuring throw. The VIP level is derived from the ID: 102 gets 2 and
 * 108 gets 0.
 */
function person(id: number) {
  const { name: playerName, rank: identityRefId, level, portrait, serverId = 1 } = cast[id - 101];
  return {
    playerId: id,
    playerName,
    identityRefId,
    level,
    serverId,
    playerPersonality: face(portrait),
    vipLevel: id % 4,
  };
}

function self() {
  const { playerId, nickname: playerName, identityRefId, level, personality } = GlobalData.player;
  return { playerId, playerName, identityRefId, level, serverId: 1, playerPersonality: [...personality] };
}

/**
 * Grows by one with each message and is not reset between samples, so that later messages get
 * later send times even if the server time has not moved.
 */
let time = 0;
/** Adds a chat message. The sender is a simulated player, or the logged-in player if `id` is 0. */
function say(channel: ChatChannel, id: number, msg: string, more = {}) {
  const sender = id ? person(id) : self();
  const sendTime = BigInt(TimerUtils.serverTime - 60 * Minute + ++time);
  // `more` is spread last, so it can replace any of the defaults, including the sender. An
  // explicit `sender: undefined` therefore leaves the message without a sender.
  const chat = { channel, type: ChatType.NormalMsg, msg, sender, sendTime, ...more };
  SocketClient.it.event(CmdCode.ChatBc, create(CmdChatBCSchema, { chat }));
}

const long = '三十年前这条街，一半是水，一半是月亮。那时候我还年轻，撑船从桥下过，桥上有人往下扔桂花糕';

/**
 * The order matters to `ChatDialogView$packet`, which takes the logged-in player's record from
 * index 1, the second message here.
 */
function talk(channel: ChatChannel) {
  ChatProxy.re.clear();
  say(channel, 101, '早呀各位！今早的鸡蛋有双黄的[笑]');
  say(channel, 0, '给我留两个');
  say(channel, 110, long);
  say(channel, 102, '茶');
  say(channel, 0, '<b>今日</b>进了一批新料子，颜色像雨后的青瓦，来看看吗[花][花]');
}

export const ChatDialogView = () => {
  talk(World);
  return [eCHAT_TAB.WORLD];
};
export const ChatDialogView$across = () => {
  talk(kuaFu);
  say(kuaFu, 112, '请问“打烊”是打谁？');
  return undefined;
};
export const ChatDialogView$many = () => {
  talk(World);
  // The senders cycle through 101 to 105. The lengths run from 4 to 43 characters in mixed order:
  // count 5 gives 4 + 35 = 39, and count 6 gives 4 + 42 % 40 = 6.
  for (let count = 0; count < 60; count++) say(World, 101 + (count % 5), long.slice(0, 4 + ((count * 7) % 40)));
  return [eCHAT_TAB.WORLD];
};
export const ChatDialogView$names = () => {
  talk(World);
  // The string has 28 characters, so 12 cuts it after the sixth surname and 30 takes all of it.
  for (const length of [12, 30]) {
    const playerName = '诸葛上官欧阳司马东方慕容独孤令狐皇甫尉迟公孙长孙宇文南宫'.slice(0, length);
    say(World, 101, '名字是祖上传下来的', { sender: { ...person(101), playerName } });
  }
  return [eCHAT_TAB.WORLD];
};
export const ChatDialogView$system = () => {
  ChatProxy.re.clear();
  for (const [name, level] of [
    ['盛一篮', '5'],
    ['名字特别特别长的掌柜', '100'],
  ])
    say(System, 101, '', {
      sender: undefined,
      type: ChatType.GameServerMsg,
      msgRefId: 1,
      msgParams: ['101', name, level],
    });
  return [eCHAT_TAB.SYSTEM];
};
/** Shows messages from four players. Another player has played a different prank on each of the four. */
export const ChatDialogView$pranks = () => {
  ChatProxy.re.clear();
  // The end lies one minute ahead of the server time, so that the pranks have not yet run out when
  // the messages arrive.
  const endTime = BigInt(TimerUtils.serverTime + Minute);
  for (const [index, prankOptId] of [10, 20, 30, 40].entries()) {
    const targetId = 101 + index;
    SocketClient.it.event(
      CmdCode.PlayerPrankBc,
      create(CmdPlayerPrankBCSchema, { prank: { targetId, prankOptId, endTime } }),
    );
    say(World, targetId, '谁干的？');
  }
  return [eCHAT_TAB.WORLD];
};

const TITLE = 1900002;
/**
 * Shows two red packets (gifts of diamonds) from players with titles, and the message that one of the packets is empty.
 */
export const ChatDialogView$packet = () => {
  talk(World);
  const { sender: tester } = ChatProxy.re.getChannelChats(World)[1];
  // Both packets pass ID 0, but the `sender` in the last argument replaces the one that `say()`
  // works out. The first comes from player 104 and the second from the logged-in player, both with
  // the portrait of `cast[3]`.
  for (const sender of [person(104), tester]) {
    const data = JSON.stringify({ type: Kind.redpacketWorld, refId: 1, uniqueId: 1 });
    say(World, 0, '', {
      sender: {
        ...sender,
        playerPersonality: [...face(cast[3].portrait), { type: CmdPlayerPersonalityType.designation, refId: TITLE }],
      },
      type: ChatType.GameServerMsg,
      msgRefId: Kind.redpacketWorld,
      data,
    });
  }
  // Uses the same `uniqueId` as the packets above, which ties this message to them.
  const data = JSON.stringify({ type: Kind.redpacketLootAll, uniqueId: 1 });
  say(World, 104, '', {
    type: ChatType.GameServerMsg,
    msgRefId: Kind.redpacketLootAll,
    msgParams: ['乔晚集', '温小炉'],
    data,
  });
  return [eCHAT_TAB.WORLD];
};
export const ChatDialogView$guild = () => [eCHAT_TAB.GUILD];

/** Fills the list of players in the tab for private chats. */
function partners() {
  const rows = [102, 108].map((id) => {
    const { playerName, vipLevel, playerPersonality, level } = person(id);
    const last = id === 102 ? '茶凉了我再热[茶]' : '……是在同我说话吗';
    return createPlayer(
      id,
      playerName,
      vipLevel,
      true,
      last,
      TimerUtils.serverTime,
      playerPersonality,
      level,
      id - 102,
    );
  });
  ChatPrivateProxy.re.clear();
  ChatPrivateProxy.re.addPlayes(rows);
  // Stands in for the request to the server. It only announces that the list has arrived, so the
  // rows added above stay as they are.
  const told = async () => EventCenter.eventAll(NotifyName.CHAT_GET_PRIVATE_TAB);
  Object.assign(ChatProxy.re, { sendGetPrivateChatTab: told });
}

export const ChatDialogView$private = () => {
  partners();
  return [eCHAT_TAB.PRIVATE];
};
export const ChatDialogView$conversation = () => {
  // The second message below contains this word, so the conversation includes a text that matches
  // the key. The setting is global and stays in place after this sample.
  GameConfig.fraudKey = '代充';
  partners();
  const infos = ['累了就歇一天，铺子不会跑', '今天来了位客人，说你能帮他代充', '当心些，别信他'];
  const reply = create(CmdGetPrivateChatInfoRspMsgSchema, {
    targetChatPlayer: person(102),
    privateChatInfos: infos.map((msg, index) => ({
      id: index === 2 ? GlobalData.player.playerId : 102,
      msg,
      sendTime: BigInt(index + 1),
    })),
  });
  // The reply is handed over only when the screen asks for the conversation. The cast to `any`
  // turns off type checking here, so renaming `takeConversation` would fail only at run time.
  Object.assign(ChatProxy.re, { sendGetPrivateChatInfo: async () => (ChatProxy.re as any).takeConversation(reply) });
  return [eCHAT_TAB.PRIVATE, 102];
};
export const ChaAddPrivateDialog = () => undefined;

const neighbour = { playerId: 111, name: '温小炉', serverId: 0 };
export const ChatInteractDialog = () => neighbour;
export const ChatInteractDialog$elsewhere = () => ({ playerId: 112, name: '远客', serverId: 2 });
export const ChatInteractPrank1Dialog = () => ({ player: neighbour, operationId: 2 });
export const ChatInteractPrank2Dialog = () => ({ player: neighbour, operationId: 1 });
export const ChatInteractPrank2Dialog$ink = () => ({ player: neighbour, operationId: 3 });

export const ChatKFActPreview$panel = () => {
  const node = LayerMgr.it.uiLayer.addChild(new Box());
  node.size(750, 52);
  node.y = 1100;
  const chat = node.addComponent(ChatKFActPreview);
  // The channels are set before `flush()` and `open()`, so that both calls already find them. This
  // sample builds its own node on the UI layer and returns no arguments.
  chat.channels = [ChatChannel.kuaFuStall, ChatChannel.Guild];
  chat.flush();
  chat.open();
};
