/** Badge (red dot) of customer service for VIPs. It shows until the player has opened the dialog. */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CustomerProxy } from '../../../model/service/CustomerProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';

/**
 * `CustomerProxy` decides whether the badge is due, `VipCustomerFn` writes the answer to the
 * badge's path, and `VipCustomerCtrl` requests the checks. The saved value `VipCustomerShow`,
 * named in `follows`, is the link to the dialog that stores it.
 */
class VipCustomerFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(CustomerProxy.re.hasVipCustomerRp(), this.prePath());
  }
}

class VipCustomerCtrl extends RPBaseCtrl {
  override readonly follows: Follows<VipCustomerCtrl> = { throttle: [savedKey(CommonName.VipCustomerShow)] };
  private readonly fn = new VipCustomerFn(this, eFnId.vipCustomer);

  /**
   * Requests a check at the start as well, so that the badge doesn't have to wait for a change of
   * the saved value.
   */
  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const vipCustomerCtrl = new VipCustomerCtrl();
