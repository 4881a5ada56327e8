/** Loads and stores the player's friends (好友), friend requests, gifts and flowers. Also loads data of other players. */
import { FriendListType } from '../../core/defs/FriendListType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { Compare } from '../../core/util/Compare';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import { escapeMarkup } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdFriendApplyBC,
  CmdFriendApplyListRspMsg,
  CmdFriendApplyOperaRspMsg,
  CmdFriendApplyRspMsg,
  CmdFriendBecomeBC,
  CmdFriendCountVO,
  CmdFriendListRspMsg,
  CmdFriendReceiveFlowerBC,
  CmdFriendValueBC,
  CmdOtherBattleTalentRspMsg,
  CmdOtherBuildInfoRspMsg,
  CmdOtherHomeInfoRspMsg,
  CmdOtherPlayerDescVO,
  CmdOtherPlayerModelRspMsg,
  CmdRemoteOtherBattleTalentRspMsg,
  CmdRemoteOtherBuildInfoRspMsg,
  CmdRemoteOtherHomeInfoRspMsg,
} from '../../gen/proto/friend_pb';
import type { CmdClothingCustomizeInfo } from '../../gen/proto/player_pb';
import { AccountManager } from '../../login/account/AccountManager';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { FriendApplyDeed, FriendDeed } from './deeds';
import { FriendFlowerVO } from './FriendFlowerVO';
import { FriendInfo, type FriendRecord } from './FriendInfo';

declare global {
  interface NewsBodies {
    [CmdCode.OtherPlayerDesc]: [card: CmdOtherPlayerDescVO | undefined, isHere: boolean];
    [CmdCode.OtherPlayerModel]: CmdOtherPlayerModelRspMsg;
    [CmdCode.OtherBuildInfo]: CmdOtherBuildInfoRspMsg | CmdRemoteOtherBuildInfoRspMsg;
    [CmdCode.OtherBattleTalent]: CmdOtherBattleTalentRspMsg | CmdRemoteOtherBattleTalentRspMsg;
    [CmdCode.FriendApply]: CmdFriendApplyRspMsg;
    [CmdCode.OtherHomeInfo]: CmdOtherHomeInfoRspMsg | CmdRemoteOtherHomeInfoRspMsg;
  }
}

/** Identifies a player. `serverId` is 0 if the player is on the same server as the logged-in player. */
export interface PlayerRef {
  playerId: number;
  serverId: number;
}

const { Friend, Black, Delete, Recommend, Invite, Search } = FriendListType;
const ALL = -1;

const isOnlineFirst = (info: FriendInfo) => (info.isOnline ? 0 : 1);

/**
 * Order in which lists are stored: players who are online, then the closest friends, then those who were online most
 * recently.
 */
const asReceived = Compare.start(isOnlineFirst)
  .then((info: FriendInfo) => info.friendValue)
  .reverse()
  .then((info: FriendInfo) => info.offlineTime)
  .reverse()
  .end();

/** Order in which friends are shown: players who are online, then the closest friends, then the strongest. */
const asShown = Compare.start(isOnlineFirst)
  .then((info: FriendInfo) => info.friendValue)
  .reverse()
  .then((info: FriendInfo) => info.power)
  .reverse()
  .end();

export class FriendProxy extends BaseProxy {
  static override readonly NAME = 'FriendProxy';

  static get re() {
    return registered(this);
  }

  readonly friendListDic = new Map<FriendListType, FriendInfo[]>();
  /** Number of gifts that the player has claimed today. */
  totalRewardGiftNum = 0;
  /** Points (`eItem.FriendNum`) from the gifts that the player has claimed today. */
  totalRewardPointNum = 0;
  /** Points (`eItem.FriendNum`) that friends get from the gifts that the player has sent today. */
  totalSendPointNum = 0;
  private readonly _friendFlowerVO = new FriendFlowerVO((playerId) => this.getFriendInfo(playerId));

  override onRegister() {
    this.emptyLists();
    const client = SocketClient.it;
    client.on(CmdCode.FriendRewardGiftBc, this, this.onGift);
    client.on(CmdCode.FriendDeleteBc, this, this.onDeleted);
    client.on(CmdCode.FriendBecomeBc, this, this.onBecome);
    client.on(CmdCode.FriendApplyBc, this, this.onApplied);
    client.on(CmdCode.FriendValueBc, this, this.onFlowers);
    client.on(CmdCode.FriendReceiveFlowerBc, this, this.onFlowerLog);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.FriendList, fn: (reply: CmdFriendListRspMsg) => this.takeFriendList(reply) },
      { cmdCode: CmdCode.FriendApplyList, fn: (reply: CmdFriendApplyListRspMsg) => this.takeApplyList(reply) },
    ];
  }

  /** Loads the friends again at midnight, because players can then send each other new gifts. */
  override async dealOClock() {
    await this.requestFriendList(Friend);
  }

  override clear() {
    this.emptyLists();
    this.takeCounts();
    this._friendFlowerVO.clear();
  }

  private emptyLists() {
    for (const type of [Friend, Black, Delete, Recommend, Invite, Search]) this.friendListDic.set(type, []);
  }

  // ---- friends and other lists of players

  async requestFriendList(type: FriendListType) {
    this.takeFriendList(await SocketClient.it.send(CmdCode.FriendList, { type }));
  }

  private takeFriendList(reply: CmdFriendListRspMsg) {
    const { sendInfo, getInfo, sendLog, getLog } = reply;
    this._friendFlowerVO.setFriendFlower(sendInfo, getInfo, sendLog, getLog);
    this.postFriendList(reply);
  }

  postFriendList({ type, friend, countInfo }: CmdFriendListRspMsg) {
    this.takeCounts(countInfo);
    if (type === Friend) {
      this.takeList(Friend, friend);
      this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
      this.sendNotification(NotifyName.FRIEND_OPERATE);
    } else if (type === Black) {
      this.takeList(Black, friend);
      this.sendNotification(NotifyName.FRIEND_BLACK);
    }
    const badges = badgeControllers.get('friendCtrl') as { checkSendFlowers?(): void } | undefined;
    badges?.checkSendFlowers?.();
  }

  private takeList(type: FriendListType, records: readonly FriendRecord[]) {
    const list = records.map(FriendInfo.parse).sort(asReceived);
    this.friendListDic.set(type, list);
    EventCenter.eventAll(CmdCode.FriendList, list);
  }

  private takeCounts(counts?: CmdFriendCountVO) {
    this.totalRewardGiftNum = counts?.rewardGiftCount ?? 0;
    this.totalRewardPointNum = counts?.rewardPointCount ?? 0;
    this.totalSendPointNum = counts?.sendPointCount ?? 0;
  }

  // ---- search for new friends

  async requestRecommendList() {
    const { recommend } = await SocketClient.it.send(CmdCode.FriendRecommendList);
    this.takeList(Recommend, recommend);
    this.sendNotification(CmdCode.FriendRecommendList);
  }

  /** Searches for a player by name or id. Returns true if there is one. */
  async requestFriendFind(search: string, serverId: number) {
    const who = GlobalData.player.playerId;
    const { info } = await SocketClient.it.send(CmdCode.FriendFind, { search, serverId, who });
    if (!info) UIHelper.showTips(Lang.languageFriend.friendSearchNotExist);
    else {
      this.takeList(Search, [info]);
      this.sendNotification(CmdCode.FriendFind);
    }
    return !!info;
  }

  async requestFriendApply(playerId: number, serverId: number) {
    if (isMe(playerId)) return UIHelper.showTips(Lang.languageFriend.friendAddMyself);
    const reply = await SocketClient.it.send(CmdCode.FriendApply, { player: { playerId, serverId } });
    UIHelper.showTips(Lang.languageFriend.friendApplySent);
    this.markApplied([reply.playerId]);
    EventCenter.eventAll(CmdCode.FriendApply, reply);
  }

  async sendFriendApplyOneKey(players: readonly PlayerRef[]) {
    const { playerIds } = await SocketClient.it.send(CmdCode.FriendApplyOneKey, { players: [...players] });
    UIHelper.showTips(Lang.zz114);
    this.markApplied(playerIds);
    this.sendNotification(CmdCode.FriendApplyOneKey);
  }

  private markApplied(playerIds: readonly number[]) {
    for (const info of [...this.getList(Recommend), ...this.getList(Search)]) {
      if (playerIds.includes(info.playerId)) info.hadApplied = true;
    }
  }

  // ---- friend requests, removed and blocked players

  async requestFriendApplyList() {
    this.takeApplyList(await SocketClient.it.send(CmdCode.FriendApplyList));
  }

  private takeApplyList({ apply }: CmdFriendApplyListRspMsg) {
    this.takeList(Invite, apply);
    this.sendNotification(CmdCode.FriendApplyList);
    this.sendNotification(NotifyName.FRIEND_OPERATE);
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
  }

  async requestFriendApplyOpera(type: FriendApplyDeed, playerId = ALL) {
    const isOne = type === FriendApplyDeed.Accept || type === FriendApplyDeed.Refuse;
    const asked = this.getList(Invite);
    const answer = SocketClient.it.send(CmdCode.FriendApplyOpera, isOne ? { type, playerId } : { type });
    // Loads the list again right after `AcceptAll`, because new friend requests may arrive at the same time.
    if (type === FriendApplyDeed.AcceptAll) this.requestFriendApplyList();
    try {
      this.takeApplyOpera(await answer, asked);
    } catch (error) {
      // Loads the list again, because the other player may have withdrawn the friend request.
      this.requestFriendApplyList();
      throw error;
    }
  }

  private takeApplyOpera(reply: CmdFriendApplyOperaRspMsg, asked: readonly FriendInfo[]) {
    const isOne = reply.type === FriendApplyDeed.Accept || reply.type === FriendApplyDeed.Refuse;
    const settled = isOne ? asked.filter(({ playerId }) => playerId === reply.playerId) : asked;
    if (!settled.length) return;
    if (reply.type === FriendApplyDeed.Accept || reply.type === FriendApplyDeed.AcceptAll) {
      // `AcceptAll` leaves out players whose own friend list is full.
      const friends = isOne ? settled : settled.filter(({ playerId }) => this.getFriendInfo(playerId));
      for (const { nickname } of friends) UIHelper.showTips(Lang.kk26, undefined, escapeMarkup(nickname));
    }
    this.drop(
      Invite,
      settled.map(({ playerId }) => playerId),
    );
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(CmdCode.FriendApplyOpera, reply);
  }

  /** Deletes friends, adds players to the block list, or takes them off it. */
  async requestFriendOpera(type: FriendDeed, players: readonly PlayerRef[]) {
    if (type === FriendDeed.Ban && players.some(({ playerId }) => isMe(playerId))) {
      return UIHelper.showTips(Lang.languageFriend.friendBlackMyself);
    }
    const reply = await SocketClient.it.send(CmdCode.FriendOpera, { type, players: [...players] });
    this.drop(type === FriendDeed.Unban ? Black : Friend, reply.playerId);
    // Players on the block list can't become friends, so their friend requests are removed.
    if (type === FriendDeed.Ban) this.drop(Invite, reply.playerId);
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(NotifyName.FRIEND_OPERATE);
  }

  private drop(type: FriendListType, playerIds: readonly number[]) {
    this.friendListDic.set(
      type,
      this.getList(type).filter(({ playerId }) => !playerIds.includes(playerId)),
    );
  }

  // ---- daily gifts

  /** Claims the gift from one friend, or the gifts from all friends if `playerId` is missing. */
  async requestFriendRewardGift(playerId = ALL) {
    if (this.isRewardTooMuch()) return UIHelper.showTips(Lang.languageFriend.friendRewardTooMuck);
    const reply = await SocketClient.it.send(CmdCode.FriendRewardGift, playerId === ALL ? {} : { playerId });
    this.takeCounts(reply.countInfo);
    showGainTips(reply.reward);
    for (const friend of this.friendsFor(reply.playerId)) friend.canRewardGift = false;
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(NotifyName.FRIEND_INTERRACTION);
  }

  /** Sends today's gift to one friend, or to all friends if `playerId` is missing. */
  async requestFriendSendGift(playerId = ALL) {
    if (this.isSendTooMuch()) return UIHelper.showTips(Lang.languageFriend.friendSendTooMuck);
    const reply = await SocketClient.it.send(CmdCode.FriendSendGift, playerId === ALL ? {} : { playerId });
    for (const friend of reply.playerId.flatMap((id) => this.friendsFor(id))) friend.canSendGift = false;
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(NotifyName.FRIEND_INTERRACTION);
    UIHelper.showTips(Lang.x129);
  }

  /** Returns the friend with this id, or all friends if the id isn't above 0. */
  private friendsFor(playerId: number) {
    return this.getFriendList().filter((friend) => playerId <= 0 || friend.playerId === playerId);
  }

  async requestFlowerLogRead() {
    await SocketClient.it.send(CmdCode.FlowerLogRead);
  }

  // ---- messages from the server

  private onGift({ playerId }: { playerId: number }) {
    const friend = this.getFriendInfo(playerId);
    if (friend) friend.canRewardGift = true;
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(NotifyName.FRIEND_INTERRACTION);
  }

  private onDeleted({ playerId }: { playerId: number }) {
    this.drop(Friend, [playerId]);
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
    EventCenter.eventAll(NotifyName.FRIEND_OPERATE);
  }

  private onBecome({ info }: CmdFriendBecomeBC) {
    if (!info) return;
    const friend = FriendInfo.parse(info);
    this.drop(Friend, [friend.playerId]);
    this.getFriendList().push(friend);
    // Removes this friend's request to the logged-in player, because both players may have asked each other.
    this.drop(Invite, [friend.playerId]);
    EventCenter.eventAll(NotifyName.FRIEND_OPERATE);
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
  }

  private onApplied(push: CmdFriendApplyBC) {
    const applied = this.getList(Invite);
    if (push.apply && !applied.some(({ playerId }) => playerId === push.apply?.baseInfo?.playerId)) {
      const list = [...applied, FriendInfo.parse(push.apply)].sort(asReceived);
      this.friendListDic.set(Invite, list);
      EventCenter.eventAll(CmdCode.FriendList, list);
    }
    EventCenter.eventAll(NotifyName.FRIEND_OPERATE, push);
    this.sendNotification(NotifyName.REDPOINT_FRIEND_CHECK);
  }

  private onFlowers({ sender, target, friendValue, itemRefId, itemCount, reward }: CmdFriendValueBC) {
    const isSender = isMe(sender?.playerId ?? 0);
    const partner = isSender ? target : sender;
    const value = longToNumber(friendValue);
    const args = [partner, itemRefId, itemCount, value, reward[0]] as const;
    if (isSender) ViewMgr.it.pushByName('ItemFlowerGiveDialog', args);
    else DialogViewManager.ins().pushCityNews('ItemFlowerReceiveDialog', args);
    const friend = this.getFriendInfo(partner?.playerId ?? 0);
    if (friend) friend.friendValue = value;
    EventCenter.eventAll(NotifyName.FRIEND_INTERRACTION);
  }

  private onFlowerLog({ log }: CmdFriendReceiveFlowerBC) {
    if (log) this._friendFlowerVO.setCmdFriendReceiveFlowerBC(log);
    this.sendNotification(CmdCode.FriendReceiveFlowerBc);
  }

  // ---- data about other players

  isSameServer(serverId: number) {
    return AccountManager.ins().getLoginServer()?.id === serverId;
  }

  private isHere(serverId: number) {
    return !serverId || this.isSameServer(serverId);
  }

  async reqOtherPlayerModel(playerId: number) {
    const reply = await SocketClient.it.send(CmdCode.OtherPlayerModel, { playerId });
    this.sendNotification(CmdCode.OtherPlayerModel, reply);
  }

  /** Loads another player's profile, and sends it with the event `OtherPlayerDesc`. */
  sendOtherPlayerDesc(playerId: number, serverId = 0) {
    if (playerId > 0) void this.fetchOtherPlayerDesc(playerId, serverId);
  }

  private async fetchOtherPlayerDesc(playerId: number, serverId: number) {
    const isHere = this.isHere(serverId);
    const { info } = isHere
      ? await SocketClient.it.send(CmdCode.OtherPlayerDesc, { playerId })
      : await SocketClient.it.send(CmdCode.RemoteOtherPlayerDesc, { playerId, serverId });
    EventCenter.eventAll(CmdCode.OtherPlayerDesc, [info, isHere]);
  }

  async sendOtherBuildInfo(playerId: number, serverId = 0) {
    const reply = this.isHere(serverId)
      ? await SocketClient.it.send(CmdCode.OtherBuildInfo, { playerId })
      : await SocketClient.it.send(CmdCode.RemoteOtherBuildInfo, { playerId, serverId });
    EventCenter.eventAll(CmdCode.OtherBuildInfo, reply);
    return reply;
  }

  async sendOtherBattleTalent(playerId: number, serverId = 0) {
    const reply = this.isHere(serverId)
      ? await SocketClient.it.send(CmdCode.OtherBattleTalent, { playerId })
      : await SocketClient.it.send(CmdCode.RemoteOtherBattleTalent, { playerId, serverId });
    EventCenter.eventAll(CmdCode.OtherBattleTalent, reply);
  }

  async sendOtherHomeInfo(playerId: number, serverId = 0) {
    const reply = this.isHere(serverId)
      ? await SocketClient.it.send(CmdCode.OtherHomeInfo, { playerId })
      : await SocketClient.it.send(CmdCode.RemoteOtherHomeInfo, { playerId, serverId });
    EventCenter.eventAll(CmdCode.OtherHomeInfo, reply);
  }

  /**
   * Returns the clothes of the outfit with this index, or of the first outfit if no clothes are saved under the index.
   */
  findFavoriteLook(outfits: readonly CmdClothingCustomizeInfo[], index: number): number[] {
    const favorite = outfits.find((outfit) => outfit.index === index && outfit.look) ?? outfits[0];
    return favorite?.look?.clothingRefId ?? [];
  }

  // ---- friends, and limits for gifts

  getFriendList() {
    return this.getList(Friend);
  }

  getList(type: FriendListType) {
    return this.friendListDic.get(type) ?? [];
  }

  getSortFriendList() {
    return [...this.getFriendList()].sort(asShown);
  }

  getOnlineFriend() {
    return this.getFriendList().filter(({ isOnline }) => isOnline);
  }

  getOnlineFriendNum() {
    return this.getOnlineFriend().length;
  }

  /** Returns null if the player isn't a friend. */
  getFriendInfo(playerId: number) {
    return this.getFriendList().find((friend) => friend.playerId === playerId) ?? null;
  }

  hasApplyFriend() {
    return this.getList(Invite).length > 0;
  }

  canGetGift() {
    return !this.isRewardTooMuch() && this.getFriendList().some(({ canRewardGift }) => canRewardGift);
  }

  canSend() {
    return !this.isSendTooMuch() && this.getFriendList().some(({ canSendGift }) => canSendGift);
  }

  /** Returns true if the player can't claim more gifts today. */
  isRewardTooMuch() {
    return (
      isReached(this.totalRewardGiftNum, 'FRIEND_GIFT_REWARD_LIMIT') &&
      isReached(this.totalRewardPointNum, 'FRIEND_POINT_REWARD_LIMIT')
    );
  }

  isSendTooMuch() {
    return isReached(this.totalSendPointNum, 'FRIEND_POINT_SEND_LIMIT');
  }

  /** Returns true if the player has reached the maximum number of friends. */
  isFull() {
    return isReached(this.getFriendList().length, 'FRIEND_MAX_SIZE');
  }

  getFriendFlowerVO() {
    return this._friendFlowerVO;
  }
}

const isMe = (playerId: number) => playerId === GlobalData.player.playerId;

/** Returns true if `count` has reached the limit `key` from the data tables. A missing limit is never reached. */
const isReached = (count: number, key: string) => count >= GameUtil.getConstantRefNumber(key);
