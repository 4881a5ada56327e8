/** Opens what concerns another player, wherever she is shown: her card, a chat with her; and the friends' badge paths. */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import type { Node } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { type ChatPartner, ChatUtils } from '../chat/ChatUtils';
import { GlobalData } from '../player/GlobalData';

export class FriendUtil {
  /** Her card; the player herself has none. */
  static showPlayerDetail(playerId: number, serverId: number, tapped?: Node) {
    if (isOther(playerId)) ViewMgr.it.pushFrom(tapped, 'OtherPlayerDescDialog', [playerId, serverId]);
  }

  /** The card of a player of this server. */
  static showPlayerDetailView(playerId: number, tapped?: Node) {
    if (isOther(playerId)) ViewMgr.it.pushFrom(tapped, 'OtherPlayerDescDialog', [playerId]);
  }

  static openFriendView(argument?: unknown) {
    ViewMgr.it.pushByName('FriendView', argument === undefined ? [] : [argument]);
  }

  /** With a record that names what she wears `personality`, as lists of friends do. */
  static chatSomeone(player: ChatPartner, playerId = 0) {
    ChatUtils.addPrivatrChat(player, playerId);
  }

  /** With a record that names it `playerPersonality`, as cards do. */
  static chatSomeone1(player: ChatPartner, playerId = 0) {
    ChatUtils.addPrivateChat(player, playerId);
  }

  // ---- badge paths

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
