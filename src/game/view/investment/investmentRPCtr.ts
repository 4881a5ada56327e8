/**
 * Badges (red dots) for product development (研制坊), where players pay to develop products and sell them with a partner.
 * Shown while the player can develop a product, claim a reward or accept an invitation.
 */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eState } from '../../../core/defs/eState';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';
import { RPInvestmentPath } from './RPInvestmentPath';

/**
 * Two badges are kept current here, one for waiting rewards and invitations and one for the owned
 * amount of an item. The messages under `throttle` in `follows` lead to the function object, whose
 * `onCheck` refreshes both badges. A change in the item count leads straight to
 * `getCheckInvestCount`, so it touches the count badge alone.
 */
class InvestmentFn extends RPBaseFn<InvestmentCtrl> {
  protected override onCheck() {
    this.owner.getCheckInvestCount();
    const { re } = InvestmentProxy;
    // One listed product with an unclaimed reward is enough. With three listed products whose
    // `isReciveReward` is true, true and false, `waits` is true, and the badge shows even without
    // an invitation.
    const waits = re.getTypeInvestmentInfoVOs1(eState.listing).some(({ isReciveReward }) => !isReciveReward);
    this.toggle(waits || re.getInvitedsInfoVOs().length > 0, RPInvestmentPath.rewardBasePath());
    return true;
  }
}

class InvestmentCtrl extends RPBaseCtrl {
  override readonly follows: Follows<InvestmentCtrl> = {
    throttle: [
      'InvestmentPersonalInvited',
      'InvestmentList',
      'InvestmentBegin',
      'InvestmentInfoBc',
      'InvestmentReward',
      'InvestmentRewardOneKey',
      'InvestmentListingTogether',
    ],
    getCheckInvestCount: [itemCount(eItem.INJECTION_NUM)],
  };
  private readonly fn = new InvestmentFn(this, eFnId.investor);

  override init() {
    // Requests a first check. Without it, the badges would wait for the first message or item
    // change.
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  getCheckInvestCount() {
    // While the function isn't in use, the method returns before `toggle`, so the count badge
    // keeps its last state.
    if (!this.isUse(eFnId.investor)) return;
    const isEnough = RpRefMgr.it.greaterEqual(ItemUtils.getResItemNum(eItem.INJECTION_NUM), EnumRp.Investment);
    this.toggle(isEnough, RPInvestmentPath.countPath());
  }
}

export const investmentRPCtr = new InvestmentCtrl();
