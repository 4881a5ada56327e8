/** Badges of the lucky wheels, which players spin for prizes. Shown while the player has a free spin left today. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { timer } from '../../../engine';
import { LuckyTurnProxy } from '../../../model/luckyTurn/LuckyTurnProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class LuckyTurnFn extends RPBaseFn {
  protected override onCheck() {
    const wheel = LuckyTurnProxy.re.getAcviyityVo(this.fnId);
    const isFree = !!wheel && (wheel.turns?.dailyFreeCount ?? 0) <= 0;
    return this.toggle(isFree, RPPathMgr.p2(this.prePath(), RPPathMgr.Other));
  }
}

class LuckyTurnCtrl extends RPFnCtrl {
  override readonly follows: Follows<LuckyTurnCtrl> = { throttle: ['LuckyTurnInfo', 'LuckyTurnDigs'] };
  protected readonly fn = new LuckyTurnFn(this, eFnId.LuckyTurn);
  private readonly second = new LuckyTurnFn(this, eFnId.LuckyTurn159);

  override collect() {
    const wishes = super.collect();
    wishes.uiFnOpen?.set(this.second.fnId, () => this.onOpen());
    return wishes;
  }

  /**
   * Waits one second before it checks the badges, because the data of the wheels loads after the list of activities.
   */
  override init() {
    timer.once(Second, this, this.throttle);
  }

  override throttle() {
    super.throttle();
    this.second.throttle();
  }
}

export const RPLuckyTurnCtrl = new LuckyTurnCtrl();
