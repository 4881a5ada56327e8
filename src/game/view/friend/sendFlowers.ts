/** Opens the dialog for giving flowers to another player, and checks whether the player may do so. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Node } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';

interface Receiver {
  playerId: number;
  nickname: string;
  serverId: number;
}

/**
 * Opens the dialog for giving flowers to a friend. Refuses if the receiver isn't a friend, or if the player is banned
 * from giving flowers.
 */
export function sendFlowers({ playerId, nickname, serverId }: Receiver, from: Node) {
  if (tellKeptApart()) return;
  if (!FriendProxy.re.getFriendInfo(playerId)) return UIHelper.showTips(Lang.xf87);
  giveFlowersTo([playerId, nickname, serverId], from);
}

/**
 * Returns true if the player with the title of spokesman has banned this player from giving flowers. Then also shows
 * how long the ban lasts.
 */
export function tellKeptApart() {
  const left = SpokesmanProxy.re.infoVO.bannedRestrictionTime;
  if (left <= 0) return false;
  UIHelper.showTips(Lang.x157);
  UIHelper.showTips(Lang.x158, undefined, TimerUtils.leftTime(left, 'hh:mm:ss'));
  return true;
}

export function giveFlowersTo(receiver: [playerId: number, nickname: string, serverId?: number], from: Node) {
  ViewMgr.it.pushFrom(from, 'ItemFlowerUseDialog', receiver);
}
