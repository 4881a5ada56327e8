/** The way to give somebody flowers of the bag: only friends get them, and nobody whom the spokesman keeps from others gives any. */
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

export function sendFlowers({ playerId, nickname, serverId }: Receiver, from: Node) {
  if (tellKeptApart()) return;
  if (!FriendProxy.re.getFriendInfo(playerId)) return UIHelper.showTips(Lang.xf87);
  giveFlowersTo([playerId, nickname, serverId], from);
}

/** Whether the spokesman keeps her from giving flowers; then she is told so. */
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
