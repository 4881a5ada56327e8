/** Badges (red dots) of the dividend funds (商股分红), shown while the player can claim a fund's daily reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { InvestFundProxy } from '../../../model/investFund/InvestFundProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export function isDue(refId: number) {
  const fund = InvestFundProxy.re.getInvestFundVO(refId);
  return !!fund && !fund.isPaidToday;
}

class InvestFundFn extends RPBaseFn<InvestFundCtrl> {
  /** IDs of the funds whose badge is on. They are kept so that the badges of finished funds can be turned off. */
  private lit: number[] = [];

  protected override onCheck() {
    const due = InvestFundProxy.re.getCurInvestFundTypeRefs().flatMap(({ refId }) => (isDue(refId) ? refId : []));
    for (const refId of new Set([...this.lit, ...due]))
      this.toggle(due.includes(refId), RPPathMgr.p2(this.prePath(), refId));
    this.lit = due;
    return true;
  }
}

class InvestFundCtrl extends RPBaseCtrl {
  override readonly follows: Follows<InvestFundCtrl> = {
    throttle: ['InvestFundInfo', 'InvestFundReward', 'InvestFundBc'],
  };
  private readonly fn = new InvestFundFn(this, eFnId.InvestFund);

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPInvestFundCtrl = new InvestFundCtrl();
