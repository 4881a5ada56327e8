/** Badges of the privilege cards (特权令), shown while the player can claim a card's daily reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { PrivilegeProxy } from '../../../model/privilege/PrivilegeProxy';
import { PrivilegeRefMgr } from '../../../model/privilege/PrivilegeRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Sets one badge per privilege card and checks them again when the card data changes, when a daily
 * reward is claimed or when a card is paid for.
 */
class PrivilegeFn extends RPBaseFn {
  protected override onCheck() {
    // Goes through all cards, not just the waiting ones, so that a badge is also switched off once
    // its reward has been claimed.
    for (const { refId } of PrivilegeRefMgr.it.getCardRefs())
      this.toggle(PrivilegeProxy.re.isWaiting(refId), RPPathMgr.p2(this.prePath(), refId));
    return true;
  }
}

class PrivilegeCtrl extends RPFnCtrl {
  override readonly follows: Follows<PrivilegeCtrl> = {
    throttle: ['PrivilegeCardInfo', 'PrivilegeCardDailyReward', 'PrivilegeCardPayBc'],
  };
  protected readonly fn = new PrivilegeFn(this, eFnId.Privilege);
}

export const RPPrivilegeCtrl = new PrivilegeCtrl();
