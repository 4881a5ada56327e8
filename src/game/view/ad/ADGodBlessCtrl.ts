/**
 * Badges (red dots) for the advertisement rewards: one for rewards to claim, and one after each login if the player can
 * still watch advertisements today.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { ADGodBlessProxy } from '../../../model/ad/ADGodBlessProxy';
import { AdRefMgr } from '../../../model/ad/AdRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class ADGodBlessFn extends RPBaseFn {
  protected override onCheck() {
    const isOn = AdRefMgr.it.getAdRefs().some(({ count }) => ADGodBlessProxy.re.isCanReward(count));
    return this.toggle(isOn, RPPathMgr.p2(this.prePath(), RPPathMgr.Other));
  }
}

class Ctrl extends RPFnCtrl {
  override readonly follows: Follows<Ctrl> = { throttle: ['AdInfo', 'AdWatch', 'AdGetReward'] };
  protected readonly fn = new ADGodBlessFn(this, eFnId.ADGodBless);

  override init() {
    if (!this.fn.isUse()) return;
    this.fn.throttle();
    const { limit, count } = ADGodBlessProxy.re;
    this.toggle(limit > count, RPPathMgr.p2(this.fn.prePath(), RPPathMgr.None));
  }

  override recheck() {
    this.throttle();
  }
}

export const ADGodBlessCtrl = new Ctrl();
