/**
 * Opens other players' profiles and private chats. Also returns the paths that identify badges (red dots) on the
 * friends screen (好友).
 */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import type { Node } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { type ChatPartner, ChatUtils } from '../chat/ChatUtils';
import { GlobalData } from '../player/GlobalData';

export class FriendUtil {
  /** Opens another player's profile. Does nothing for the logged-in player. */
  static showPlayerDetail(playerId: number, serverId: number, tapped?: Node) {
    if (isOther(playerId)) ViewMgr.it.pushFrom(tapped, 'OtherPlayerDescDialog', [playerId, serverId]);
  }

  /** Opens the profile of a player on the same server. */
  static showPlayerDetailView(playerId: number, tapped?: Node) {
    if (isOther(playerId)) ViewMgr.it.pushFrom(tapped, 'OtherPlayerDescDialog', [playerId]);
  }

  static openFriendView(argument?: unknown) {
    ViewMgr.it.pushByName('FriendView', argument === undefined ? [] : [argument]);
  }

  /** Opens a private chat with `player`, and shows the portrait from `player.personality` there. */
  static chatSomeone(player: ChatPartner, playerId = 0) {
    ChatUtils.addPrivatrChat(player, playerId);
  }

  /** Opens a private chat with `player`, and shows the portrait from `player.playerPersonality` there. */
  static chatSomeone1(player: ChatPartner, playerId = 0) {
    ChatUtils.addPrivateChat(player, playerId);
  }

  // ---- badge paths (see `RPPathMgr`)

  static rpBasePath() {
    return RPPathMgr.prePath(eFnId.friend);
  }

  static rpPathGift() {
    return RPPathMgr.p3(FriendUtil.rpBasePath(), RPPath.FRIEND_LIST, 'gift');
  }

  static rpPathRecived() {
    return RPPathMgr.p3(FriendUtil.rpBasePath(), RPPath.FRIEND_LIST, 'recived');
  }

  static rpPathInvite() {
    return RPPathMgr.p2(FriendUtil.rpBasePath(), RPPath.FRIEND_NEW_INVITE);
  }

  static rpAddViewPath() {
    return RPPathMgr.p3(FriendUtil.rpPathInvite(), 'rp_1', 'rp_2');
  }
}

const isOther = (playerId: number) => playerId > 0 && playerId !== GlobalData.player.playerId;
