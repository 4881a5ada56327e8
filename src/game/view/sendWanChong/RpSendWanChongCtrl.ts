/** Badges (red dots) of the pet egg gifts (万宠相送), one for each gift, shown while the player can claim it. */
import { eFnId } from '../../../core/defs/eFnId';
import { SendWanChongProxy } from '../../../model/sendWanChong/SendWanChongProxy';
import { SendWanChongRefMgr } from '../../../model/sendWanChong/SendWanChongRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class SendWanChongFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of SendWanChongRefMgr.it.getSendWanChongRefs())
      this.toggle(SendWanChongProxy.re.canClaim(row), RPPathMgr.p2(this.prePath(), row.refId));
    return true;
  }
}

class SendWanChongCtrl extends RPFnCtrl {
  override readonly follows: Follows<SendWanChongCtrl> = { throttle: ['SendWanChongReward', 'PlayerBc'] };
  protected readonly fn = new SendWanChongFn(this, eFnId.SendWanChong);
}

export const RpSendWanChongCtrl = new SendWanChongCtrl();
