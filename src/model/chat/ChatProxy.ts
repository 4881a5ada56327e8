/**
 * State and requests of the chat: messages in channels such as the guild's, and pranks that players play on each other.
 * Also sends private messages.
 */
import { GameServerMsgRefMgr } from '../../core/config/GameServerMsgRefMgr';
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { InputMgr } from '../../core/util/InputMgr';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { escapeMarkup } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { copyMessage } from '../../framework/copyMessage';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdChatBC,
  CmdChatLastReadInfo,
  CmdChatPlayer,
  CmdChatRevokeBC,
  CmdGetChatRspMsg,
  CmdGetPrivateChatInfoRspMsg,
  CmdPrivateChatInfo,
} from '../../gen/proto/chat_pb';
import type { CmdPrankInfo } from '../../gen/proto/player_pb';
import { EffectHelper } from '../../mg/effect/EffectHelper';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel, ChatType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { NoticeVO } from '../notice/NoticeVO';
import { GlobalData } from '../player/GlobalData';
import { type ChatLine, markupOf } from './ChatLine';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { createCmdChat, createPlayer } from './chatRecords';
import { reportChat } from './chatReport';
import { MsgUtil } from './MsgUtil';

declare global {
  interface NewsBodies {
    [CmdCode.PlayerPrankBc]: CmdPrankInfo;
    [CmdCode.ChatBc]: CmdChatBC | undefined;
    [CmdCode.ChatRevokeBc]: undefined;
  }
}

const { World, Guild, Private, System, Rolling, Horn, RollingAndWorld, RollingAndSystem, privateRolling } = ChatChannel;
const { kuaFu, kuaFuRankActivity } = ChatChannel;

type Prank = Pick<CmdPrankInfo, 'targetId' | 'prankOptId' | 'startTime' | 'endTime' | 'counts'>;

const NOBODY = -1;
/** Kind of notice for announcements to a single player. */
const PRIVATE_NOTICE = 6;
/** Constants that limit how many messages of a channel are kept. All other channels use "chatMaxNum". */
const caps: Partial<Record<ChatChannel, string>> = {
  [System]: 'sysChatMaxNum',
  [kuaFu]: 'RemoteChatMax',
  [kuaFuRankActivity]: 'RemoteChatMax',
};

export class ChatProxy extends BaseProxy {
  static override readonly NAME = 'ChatProxy';

  static get re() {
    return registered(this);
  }

  /** Messages of each channel, the oldest first. */
  private readonly lines = new Map<ChatChannel, ChatLine[]>();
  private readonly unread = new Map<ChatChannel, number>();
  /** Active pranks, by the ID of the victim. */
  private readonly pranks = new Map<number, Prank>();

  override onRegister() {
    const client = SocketClient.it;
    client.on(CmdCode.ChatBc, this, this.onChat);
    client.on(CmdCode.ChatRevokeBc, this, this.onRevoke);
    client.on(CmdCode.ChatAllBc, this, this.onCleared);
    client.on(CmdCode.PlayerPrankBc, this, this.onPrank);
    EventCenter.ED.on(NotifyName.PrankCheck, this, this.dropPranks);
    EventCenter.ED.on(CmdCode.GuildExit, this, this.leaveGuild);
  }

  override clear() {
    this.lines.clear();
    this.unread.clear();
    this.pranks.clear();
  }

  // ---- stored messages and pranks

  getChannelChats(...channels: ChatChannel[]): ChatLine[] {
    const all = channels.map((channel) => this.lines.get(channel) ?? []);
    return all.length === 1 ? all[0].slice() : all.flat();
  }

  /** Returns the messages of some channels. If `activityId` isn't empty, returns only those about this activity. */
  getActivityChats(activityId: string, ...channels: ChatChannel[]) {
    const all = this.getChannelChats(...channels);
    return activityId ? all.filter((chat) => chat.activityId === activityId) : all;
  }

  getChannelNotReadCount(channel: ChatChannel) {
    return this.unread.get(channel) ?? 0;
  }

  getPrank(playerId: number) {
    return this.pranks.get(playerId) ?? null;
  }

  /** Returns false while the operator has closed the chat. */
  isChat() {
    const closed = String(GameConfig.gameConfig().channelJsonConfigs?.chatStartEndTime ?? '');
    const [start, end] = closed.split('#');
    return !closed || !TimerUtils.checkOverTime(start, end);
  }

  // ---- sending messages

  /** Checks a message that the player has typed, and sends it. */
  async sendSendChat(
    channel: ChatChannel,
    type: ChatType,
    text: string,
    targetPlayerId = NOBODY,
    extParam = '',
    targetServerId = 0,
  ) {
    if (!this.isChat()) return UIHelper.showTips(Lang.w199);
    if (channel === Private && targetPlayerId === NOBODY) return UIHelper.showTips(Lang.p11);
    const length = StringUtil.getUtf8len(text);
    const most = GameUtil.getConstantRefNumber('CHAT_MSG_MAX_LEN');
    if (length < GameUtil.getConstantRefNumber('CHAT_MSG_MIN_LEN') || length > most) {
      return UIHelper.showTips(Lang.p111 + most + Lang.p112);
    }
    const { result, msg } = await InputMgr.msgSecCheck(text);
    if (!result) return UIHelper.showTips(Lang.p536);
    const request = {
      channel,
      type,
      msg,
      targetServerId,
      ...(targetPlayerId !== NOBODY && { targetPlayerId }),
      ...(extParam && { extParam }),
    };
    const takeBack = channel === Private ? this.showOwn(msg, targetPlayerId) : null;
    try {
      await SocketClient.it.send(CmdCode.SendChat, request);
    } catch {
      // Removes the private message that was shown before it was sent. The player has already seen the error.
      return takeBack?.();
    }
    this.sendNotification(CmdCode.SendChat);
    void reportChat(channel, text, channel === Private ? String(targetPlayerId) : '');
  }

  /** Shows the player's private message before the server has answered. Returns a function that removes it again. */
  private showOwn(msg: string, partnerId: number) {
    const chat = privateLine(self(), { msg });
    ChatPrivateProxy.re.addMessage(partnerId, chat);
    EventCenter.eventAll(NotifyName.CHAT_INFO_PRIVATE_UPDATE, chat);
    return () => {
      ChatPrivateProxy.re.removeMessage(partnerId, chat);
      EventCenter.eventAll(NotifyName.CHAT_INFO_PRIVATE_UPDATE, chat);
    };
  }

  /** Asks the server to post a message that it makes from one of its templates. */
  async sendChatRefMsgReqMsg(msgRefId: number, channel: ChatChannel, targetId = NOBODY, extData = '') {
    const request = { msgRefId, channel, ...(targetId !== NOBODY && { targetId }), ...(extData && { extData }) };
    await SocketClient.it.send(CmdCode.ChatRefMsg, request);
    this.sendNotification(CmdCode.ChatRefMsg);
  }

  // ---- public channels

  async sendGetChat(channel: ChatChannel, extParam = '') {
    const reply = await SocketClient.it.send(CmdCode.GetChat, { channel, extParam }, true);
    this.takeChannel(reply);
  }

  /** Deletes the messages of the guild that the player has left. */
  private leaveGuild() {
    this.lines.delete(Guild);
    this.unread.delete(Guild);
    EventCenter.eventAll(CmdCode.GetChat, { channels: [Guild] });
  }

  private takeChannel({ chats, lastReadInfos }: CmdGetChatRspMsg) {
    const [first] = chats;
    if (first) this.lines.set(first.channel, []);
    for (const chat of chats) this.store(chat);
    for (const info of lastReadInfos) this.setUnread(info);
    if (first?.channel === World || first?.channel === Private) for (const chat of chats) this.takePrankOf(chat);
    const channels = [...new Set([...chats, ...lastReadInfos].map(({ channel }) => channel))];
    EventCenter.eventAll(CmdCode.GetChat, { channels });
  }

  private setUnread({ channel, notReadCount }: CmdChatLastReadInfo) {
    this.unread.set(channel, notReadCount);
  }

  /** Marks all messages of a channel as read. */
  async sendSetChatRead(channel: ChatChannel) {
    const last = this.lines.get(channel)?.at(-1);
    if (!last) return;
    const request = { channel, senderId: last.sender?.playerId ?? 0, sendTime: last.sendTime };
    await SocketClient.it.send(CmdCode.SetChatRead, request, true);
    this.unread.set(channel, 0);
    EventCenter.eventAll(CmdCode.SetChatRead);
  }

  // ---- private conversations

  async sendGetPrivateChatTab() {
    const { PrivateChatTabs } = await SocketClient.it.send(CmdCode.GetPrivateChatTab, {}, true);
    ChatPrivateProxy.re.addPlayes(PrivateChatTabs);
    EventCenter.eventAll(NotifyName.CHAT_GET_PRIVATE_TAB);
  }

  async sendGetPrivateChatInfo(targetPlayerId: number, targetServerId: number) {
    this.takeConversation(await SocketClient.it.send(CmdCode.GetPrivateChatInfo, { targetPlayerId, targetServerId }));
  }

  private takeConversation({ targetChatPlayer, privateChatInfos }: CmdGetPrivateChatInfoRspMsg) {
    ChatPrivateProxy.re.removeMessages();
    if (targetChatPlayer) {
      const told = [...privateChatInfos].sort((a, b) => Number(a.sendTime - b.sendTime));
      for (const info of told) {
        const isOwn = info.id === GlobalData.player.playerId;
        ChatPrivateProxy.re.addMessage(targetChatPlayer.playerId, privateLine(isOwn ? self() : targetChatPlayer, info));
      }
    }
    EventCenter.eventAll(NotifyName.CHAT_ADD_PRIVATE_LIST);
  }

  async sendReadPrivateChat(targetPlayerIds: readonly number[]) {
    await SocketClient.it.send(CmdCode.ReadPrivateChat, { targetPlayerIds: [...targetPlayerIds] }, true);
    EventCenter.eventAll(CmdCode.ReadPrivateChat);
  }

  async sendClearPrivateChat(playerId: number) {
    const { targetPlayerId } = await SocketClient.it.send(CmdCode.ClearPrivateChat, { targetPlayerId: playerId });
    ChatPrivateProxy.re.removePrivateNotReadCount(playerId);
    ChatPrivateProxy.re.removePlayer(targetPlayerId);
    EventCenter.eventAll(NotifyName.CHAT_GET_PRIVATE_TAB);
  }

  // ---- pushes from the server

  private onChat(push: CmdChatBC) {
    const { chat } = push;
    if (!chat) return;
    this.store(chat);
    if (chat.channel === Private) {
      EventCenter.eventAll(NotifyName.CHAT_INFO_PRIVATE_UPDATE, chat);
    } else {
      this.unread.set(chat.channel, this.getChannelNotReadCount(chat.channel) + 1);
      this.sendNotification(NotifyName.CHAT_INFO_UPDATE, chat);
    }
    EventCenter.eventAll(CmdCode.ChatBc, push);
  }

  private onRevoke(push: CmdChatRevokeBC) {
    if (push.channel === Private) {
      ChatPrivateProxy.re.serMsgRevoke(push);
      this.sendGetPrivateChatTab();
    } else {
      const chat = this.getChannelChats(push.channel).find(
        ({ sender, sendTime }) => sender?.playerId === push.senderId && sendTime === push.sendTime,
      );
      if (chat) chat.isRevoke = true;
      this.sendGetChat(push.channel);
    }
    EventCenter.eventAll(CmdCode.ChatRevokeBc);
  }

  private onCleared({ channel }: { channel: ChatChannel }) {
    this.lines.set(channel, []);
    this.sendGetChat(channel);
    this.sendNotification(CmdCode.ChatAllBc);
  }

  // ---- saving messages

  private store(chat: ChatLine) {
    fillTemplate(chat);
    if (chat.channel === Private) this.storePrivate(chat);
    else if (chat.channel === privateRolling) {
      announce(eNOTICE_TYPE.ROLL_CUSTOM, NoticeVO.createSystem(markupOf(chat), PRIVATE_NOTICE));
    } else if ([Horn, Rolling, RollingAndWorld, RollingAndSystem].includes(chat.channel)) this.storeBroadcast(chat);
    else this.append(chat);
  }

  private append(chat: ChatLine) {
    const kept = this.lines.get(chat.channel) ?? [];
    const cap = GameUtil.getConstantRefNumber(caps[chat.channel as ChatChannel] ?? 'chatMaxNum');
    if (kept.length >= cap) kept.shift();
    kept.push(chat);
    this.lines.set(chat.channel, kept);
  }

  private storePrivate(chat: ChatLine) {
    const { sender, msg, isMarkup, sendTime, isRead } = chat;
    if (!sender || sender.playerId === GlobalData.player.playerId) return;
    const conversations = ChatPrivateProxy.re;
    const { playerId, playerName, vipLevel, playerPersonality, level, serverId } = sender;
    conversations.addMessage(playerId, chat);
    const partner = conversations.getPlayer(playerId);
    if (partner) {
      if (playerId !== conversations.currentPlayer) partner.notReadCount++;
      return;
    }
    const args = [
      playerId,
      playerName,
      vipLevel,
      isRead,
      msg,
      sendTime,
      playerPersonality,
      level,
      1,
      serverId,
    ] as const;
    conversations.addPlayes([Object.assign(createPlayer(...args), { isMarkup })]);
  }

  /** Lets a message scroll across the screen. Most of these messages are also added to a channel. */
  private storeBroadcast(chat: ChatLine) {
    const { channel, sender, sendTime } = chat;
    const text = broadcastText(chat);
    const notice =
      channel === Horn
        ? NoticeVO.createCustom(StringUtil.format('{0}:{1}', escapeMarkup(sender?.playerName), text))
        : NoticeVO.createSystem(text);
    announce(eNOTICE_TYPE.ROLL_SYSTEM, notice);
    if (channel === Rolling) return;
    const isSystem = channel === RollingAndSystem;
    const line = createCmdChat(isSystem ? System : World, text, 0, [], ChatType.NormalMsg, '', 0, 0, '', 0, sendTime);
    Object.assign(line, { isMarkup: true, sender: channel === Horn ? sender : undefined });
    if (!isSystem) line.data = chat.data;
    this.append(line);
  }

  // ---- pranks between players

  /** Plays a prank on another player. */
  async sendPrankOther(targetId: number, prankOptId: number, targetServerId = 0) {
    const reply = await SocketClient.it.send(CmdCode.PrankOther, { targetId, prankOptId, targetServerId });
    if (reply.prank) keepOwnPrank(reply.prank);
    showGains(reply.reward);
    EffectHelper.playPrankEffect(prankOptId);
    this.sendNotification(CmdCode.PrankOther);
    return reply;
  }

  private onPrank({ prank }: { prank?: CmdPrankInfo }) {
    if (!prank) return;
    // The push at midnight contains no prank, only how many pranks the player can still play.
    if (prank.prankOptId) this.keepPrank(prank);
    if (prank.targetId === GlobalData.player.playerId) keepOwnPrank(prank);
    this.sendNotification(CmdCode.PlayerPrankBc, prank);
    this.sendNotification(CmdCode.ChatBc);
  }

  private takePrankOf({ sender }: ChatLine) {
    if (!sender || sender.prankOptId <= 0) return;
    const { playerId: targetId, prankOptId, startTime, endTime } = sender;
    this.keepPrank({ targetId, prankOptId, startTime, endTime, counts: [] });
  }

  private keepPrank(prank: Prank) {
    this.pranks.set(prank.targetId, prank);
    // The prank is still active at its end time, so the check has to come later.
    ExpireTimerProxy.re.add(prank.endTime + 1n, { name: NotifyName.PrankCheck });
  }

  private dropPranks() {
    for (const [playerId, { endTime }] of this.pranks) {
      if (Number(endTime) < TimerUtils.serverTime) this.pranks.delete(playerId);
    }
    this.sendNotification(CmdCode.ChatBc);
  }
}

type Speaker = Pick<
  CmdChatPlayer,
  'playerId' | 'playerName' | 'playerPersonality' | 'identityRefId' | 'vipLevel' | 'level'
>;

function self(): Speaker {
  const { playerId, nickname, personality, identityRefId, vipLevel, level } = GlobalData.player;
  return {
    playerId,
    playerName: nickname,
    playerPersonality: [...personality],
    identityRefId,
    vipLevel,
    level,
  } as Speaker;
}

/** Makes a private message from the server's record, or from a text that the player has just sent. */
function privateLine(speaker: Speaker, { msg, data, sendTime, isRevoke, serverId }: Partial<CmdPrivateChatInfo>) {
  const { playerId, playerName, playerPersonality, identityRefId, vipLevel, level } = speaker;
  const who = [playerId, playerPersonality, ChatType.NormalMsg, playerName, identityRefId, vipLevel] as const;
  return createCmdChat(Private, msg ?? '', ...who, data ?? '', level, sendTime, isRevoke, serverId);
}

/** Fills in the template of a message from the server. Messages without a template keep their text. */
function fillTemplate(chat: ChatLine) {
  const row = GameServerMsgRefMgr.it.getGameServerMsgRefById(chat.msgRefId);
  const template = chat.channel === System || chat.channel === Rolling ? row?.showMsg : row?.msg;
  if (!template) return;
  chat.msg = GameUtil.javaFormat2(template, chat.msgParams.map(escapeMarkup));
  chat.isMarkup = true;
}

/**
 * Returns the text as markup, with the values from `data`. A text that is only a number is the ID of a template. Other
 * texts by players stay as they were typed.
 */
function broadcastText(chat: ChatLine) {
  const row = /^\d+$/.test(chat.msg) ? GameServerMsgRefMgr.it.getGameServerMsgRefById(Number(chat.msg)) : null;
  const values = chat.data ? chat.data.split('&').map(escapeMarkup) : [];
  if (row) return MsgUtil.parseSystemMsg(MsgUtil.parseFace(row.msg), values.length ? values : [Lang.p12]);
  const isTyped = chat.channel === Horn || !!chat.sender;
  return isTyped || chat.isMarkup ? markupOf(chat) : MsgUtil.parseSystemMsg(markupOf(chat), values);
}

function announce(nType: eNOTICE_TYPE, notice: NoticeVO) {
  const args = { nType, notice, hasNotice: true };
  EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
}

/**
 * Stores the player's prank data. If the server hasn't sent `counts` (how many pranks the player can still play), keeps
 * the old `counts`.
 */
function keepOwnPrank(prank: CmdPrankInfo) {
  const { player } = GlobalData;
  const counts = prank.counts.length ? prank.counts : (player.prank?.counts ?? []);
  player.prank = { ...copyMessage(prank), counts };
}
