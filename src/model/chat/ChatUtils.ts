/** What every place with chat needs: which channels a tab shows, how records are made, how a line reads, and where its links lead. */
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

/** Whom a chat can be opened with. */
export interface ChatPartner {
  playerId: number;
  nickname: string;
  vipLevel: number;
  level: number;
  serverId: number;
  personality?: readonly Personality[];
  playerPersonality?: readonly Personality[];
}

const { World, kuaFu, Guild, Private, System, kuaFuRankActivity, kuaFuInvest, kuaFuStall } = ChatChannel;

/** Where players talk. */
const talk = new Set<ChatChannel>([World, kuaFu, Guild, Private, kuaFuRankActivity, kuaFuInvest, kuaFuStall]);

const channels: Readonly<Record<eCHAT_TAB, ChatChannel>> = {
  [eCHAT_TAB.KF]: kuaFu,
  [eCHAT_TAB.WORLD]: World,
  [eCHAT_TAB.GUILD]: Guild,
  [eCHAT_TAB.SYSTEM]: System,
  [eCHAT_TAB.PRIVATE]: Private,
};

export class ChatUtils {
  /** Of system lines. */
  static readonly CHAT_FONTSIZE_COM = 22;
  /** By the tab that shows them. */
  static readonly chatChannels = Object.values(channels).map((channel) => [channel]);

  static chatTabToChannel(tab: eCHAT_TAB): ChatChannel[] {
    return ChatUtils.chatChannels[tab];
  }

  static chatTabToSendChannel(tab: eCHAT_TAB): ChatChannel {
    return channels[tab];
  }

  // ---- lines

  static isSelf({ sender }: CmdChatVO) {
    return !!sender && sender.playerId === GlobalData.player.playerId;
  }

  /** A line's text as markup; other channels than those where players talk have the given one. */
  static parseMsg(chat: ChatLine, otherwise = '') {
    return talk.has(chat.channel) ? MsgUtil.parse(markupOf(chat)) : otherwise;
  }

  /** A system line's text, which is markup already. */
  static parseMsgCommon(_chat: CmdChatVO, text: string) {
    return text;
  }

  /** The last ones that the system said. */
  static getSysChat(count = 10) {
    return ChatProxy.re.getChannelChats(System).slice(-count);
  }

  static filtrateChat<T extends CmdChatVO>(chats: readonly T[]) {
    return chats.filter((chat) => !ChatUtils.isInvestment(chat));
  }

  /** The line shares an appraisal. */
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

  // ---- records

  static readonly createCmdChat = createCmdChat;
  static readonly createPlayer = createPlayer;

  // ---- a private chat with somebody

  /** With a record that names what she wears `personality`. */
  static addPrivatrChat(player: ChatPartner, playerId = 0) {
    addPartner(player, player.personality);
    openChat(playerId || player.playerId);
    EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, [player.playerId, player.serverId]);
  }

  /** With a record that names it `playerPersonality`. */
  static addPrivateChat(player: ChatPartner, playerId = 0) {
    addPartner(player, player.playerPersonality);
    // A window that has just opened opens the conversation by itself.
    if (openChat(playerId || player.playerId)) {
      EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, [player.playerId, player.serverId]);
    }
  }
}

/** Her server comes along, or the answer would go to a stranger. */
function addPartner(player: ChatPartner, personality: readonly Personality[] = []) {
  const { playerId, nickname, vipLevel, level, serverId } = player;
  if (ChatPrivateProxy.re.getPlayer(playerId)) return;
  const now = TimerUtils.serverTime;
  const partner = createPlayer(playerId, nickname, vipLevel, true, '', now, personality, level, 0, serverId);
  ChatPrivateProxy.re.addPlayes([partner]);
}

/** Brings the chat's window to its private tab; tells whether it was open already. */
function openChat(playerId: number) {
  const wasOpen = !!ViewMgr.it.getMediator('ChatDialogView');
  ViewMgr.it.pushByName('ChatDialogView', wasOpen ? [eCHAT_TAB.PRIVATE] : [eCHAT_TAB.PRIVATE, playerId]);
  return wasOpen;
}
