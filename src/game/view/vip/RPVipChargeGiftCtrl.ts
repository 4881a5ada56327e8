/**
 * Badge for the VIP packs that are sold for real money. It is on if the player can buy one of them, and goes off for
 * the rest of the day when the player opens the screen with the packs.
 */
import { VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class VipChargeGiftFn extends RPBaseFn {
  protected override onCheck() {
    const isLeft = VipLevelRefMgr.it
      .getVipLimitGiftRefs()
      .some(({ vipLevel }) => vipLevel <= GlobalData.player.vipLevel && !VipProxy.re.isBuyChargeGift(vipLevel));
    return this.toggle(isLeft && CommonProxy.re.getIsDayFirst(CommonName.VipChargeGiftRP), this.prePath());
  }
}

class VipChargeGiftCtrl extends RPFnCtrl {
  override readonly follows: Follows<VipChargeGiftCtrl> = {
    throttle: ['VIP_LEVEL_CHANGE', savedKey(CommonName.VipChargeGiftRP)],
  };
  protected readonly fn = new VipChargeGiftFn(this, eFnId.VipChargeGift);
}

export const RPVipChargeGiftCtrl = new VipChargeGiftCtrl();
