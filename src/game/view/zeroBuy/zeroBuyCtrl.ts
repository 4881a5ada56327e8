/**
 * Badges (red dots) of the refunded packs (零元购), whose price players get back after some days. Shown if a refund or a
 * daily reward can be claimed, or if the player hasn't looked at a pack yet.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { ZeroBuyProxy } from '../../../model/zeroBuy/ZeroBuyProxy';
import { type ZeroBuyRef, ZeroBuyRefMgr } from '../../../model/zeroBuy/ZeroBuyRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/** Key under which the server stores that the player has looked at a pack. */
export const zeroBuySeen = (refId: number) => `ZeroBuy${refId}`;

export const zeroBuyBadge = (refId: number) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.zeroBuy), RPPathMgr.fnId(refId));

class ZeroBuyFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of ZeroBuyRefMgr.it.getZeroBuyRefs()) this.toggle(isWaiting(row), zeroBuyBadge(row.refId));
    return true;
  }
}

function isWaiting(row: ZeroBuyRef) {
  const { re } = ZeroBuyProxy;
  if (re.getZeroBuyInfo(row.refId)) return re.isRefundDue(row) || re.isDailyRewardDue(row);
  return row.vipLevel <= GlobalData.player.vipLevel && CommonProxy.re.getJson(zeroBuySeen(row.refId), true);
}

class ZeroBuyCtrl extends RPFnCtrl {
  override readonly follows: Follows<ZeroBuyCtrl> = {
    checkTabState: [
      'VIP_LEVEL_CHANGE',
      'ZeroBuyInfo',
      'ZeroBuy',
      'ZeroBuyPayBc',
      'ZeroBuyReturnReward',
      'ZeroBuyDailyReward',
    ],
  };
  protected readonly fn = new ZeroBuyFn(this, eFnId.zeroBuy);

  checkTabState() {
    this.throttle();
  }
}

export const zeroBuyCtrl = new ZeroBuyCtrl();
