/** Functions for all screens that show the chat: channels, messages, links and private conversations. */
import { eCHAT_TAB } from '../../core/defs/eCHAT_TAB';
import { eGameServerMsgRefId } from '../../core/defs/eGameServerMsgRefId';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdChatVO } from '../../gen/proto/chat_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { ChatChannel } from '../../runtime/net/protocol/enums';
import { GlobalData } from '../player/GlobalData';
import type { Personality } from '../player/PlayerData';
import { type ChatLine, linkOf, markupOf } from './ChatLine';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { followLink } from './chatLinks';
import { createCmdChat, createPlayer } from './chatRecords';
import { MsgUtil } from './MsgUtil';

/** The other player in a private conversation. */
export interface ChatPartner {
  playerId: number;
  nickname: string;
  vipLevel: number;
  level: number;
  serverId: number;
  /** Portrait, frame and title. Some records have this field, others `playerPersonality`. */
  personality?: readonly Personality[];
  playerPersonality?: readonly Personality[];
}

const { World, kuaFu, Guild, Private, System, kuaFuRankActivity, kuaFuInvest, kuaFuStall } = ChatChannel;

/** Channels in which players write. */
const talk = new Set<ChatChannel>([World, kuaFu, Guild, Private, kuaFuRankActivity, kuaFuInvest, kuaFuStall]);

const channels: Readonly<Record<eCHAT_TAB, ChatChannel>> = {
  [eCHAT_TAB.KF]: kuaFu,
  [eCHAT_TAB.WORLD]: World,
  [eCHAT_TAB.GUILD]: Guild,
  [eCHAT_TAB.SYSTEM]: System,
  [eCHAT_TAB.PRIVATE]: Private,
};

export class ChatUtils {
  /** Font size of system messages. */
  static readonly CHAT_FONTSIZE_COM = 22;
  /** Channels that each tab shows. The index is a value of `eCHAT_TAB`. */
  static readonly chatChannels = Object.values(channels).map((channel) => [channel]);

  static chatTabToChannel(tab: eCHAT_TAB): ChatChannel[] {
    return ChatUtils.chatChannels[tab];
  }

  static chatTabToSendChannel(tab: eCHAT_TAB): ChatChannel {
    return channels[tab];
  }

  // ---- messages and their links

  static isSelf({ sender }: CmdChatVO) {
    return !!sender && sender.playerId === GlobalData.player.playerId;
  }

  /** Returns the text of a message as markup. For channels in which players can't write, returns `otherwise`. */
  static parseMsg(chat: ChatLine, otherwise = '') {
    return talk.has(chat.channel) ? MsgUtil.parse(markupOf(chat)) : otherwise;
  }

  /** Returns the text of a system message, which is markup already. */
  static parseMsgCommon(_chat: CmdChatVO, text: string) {
    return text;
  }

  /** Returns the newest system messages. */
  static getSysChat(count = 10) {
    return ChatProxy.re.getChannelChats(System).slice(-count);
  }

  static filtrateChat<T extends CmdChatVO>(chats: readonly T[]) {
    return chats.filter((chat) => !ChatUtils.isInvestment(chat));
  }

  /** Returns true if the message links to a treasure appraisal (鉴宝), or if its link can't be read. */
  static isInvestment(chat: CmdChatVO) {
    if (!chat.data.includes('type')) return false;
    const link = linkOf(chat);
    return !link || link.type === eGameServerMsgRefId.jianBao;
  }

  static setChatRead(chats: readonly CmdChatVO[]) {
    for (const chat of chats) chat.isRead = true;
  }

  static onLink(name: string, chat: ChatLine) {
    followLink(name, chat);
  }

  // ---- creating messages and conversations

  static readonly createCmdChat = createCmdChat;
  static readonly createPlayer = createPlayer;

  // ---- opening private conversations

  /** Opens a private conversation with `player`, whose portrait must be in the field `personality`. */
  static addPrivatrChat(player: ChatPartner, playerId = 0) {
    addPartner(player, player.personality);
    openChat(playerId || player.playerId);
    EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, [player.playerId, player.serverId]);
  }

  /** Opens a private conversation with `player`, whose portrait must be in the field `playerPersonality`. */
  static addPrivateChat(player: ChatPartner, playerId = 0) {
    addPartner(player, player.playerPersonality);
    // `openChat` returns true if the chat screen was already open. Only then does the screen need this event to show
    // the conversation.
    if (openChat(playerId || player.playerId)) {
      EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, [player.playerId, player.serverId]);
    }
  }
}

/**
 * Adds a player to the list of private conversations. Also stores `serverId`, because the player may be on another game
 * server.
 */
function addPartner(player: ChatPartner, personality: readonly Personality[] = []) {
  const { playerId, nickname, vipLevel, level, serverId } = player;
  if (ChatPrivateProxy.re.getPlayer(playerId)) return;
  const now = TimerUtils.serverTime;
  const partner = createPlayer(playerId, nickname, vipLevel, true, '', now, personality, level, 0, serverId);
  ChatPrivateProxy.re.addPlayes([partner]);
}

/** Opens the private tab of the chat screen. Returns true if the screen was already open. */
function openChat(playerId: number) {
  const wasOpen = !!ViewMgr.it.getMediator('ChatDialogView');
  ViewMgr.it.pushByName('ChatDialogView', wasOpen ? [eCHAT_TAB.PRIVATE] : [eCHAT_TAB.PRIVATE, playerId]);
  return wasOpen;
}
