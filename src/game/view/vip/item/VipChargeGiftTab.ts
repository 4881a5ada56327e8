/** The tab of a gift that a VIP level sells for money. */
import type { VipLimitGiftRef } from '../../../../core/config/VipLevelRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { VipChargeGiftTabUI } from '../../../../gen/ui/ui/vip/item/VipChargeGiftTabUI';
import { VipProxy } from '../../../../model/vip/VipProxy';

export class VipChargeGiftTab extends VipChargeGiftTabUI {
  override $varName = 'VipChargeGiftTab';
  private row: VipLimitGiftRef | null = null;

  setData(row: VipLimitGiftRef) {
    this.row = row;
    this.update();
  }

  update() {
    if (!this.row) return;
    this.lbName.text = StringUtil.format(Lang.m83, this.row.vipLevel);
    this.imgSoldOut.visible = VipProxy.re.isBuyChargeGift(this.row.vipLevel);
  }

  setSelected(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/vip/zhigou_btn_01.png' : 'ui/vip/zhigou_btn_02.png';
    this.lbName.color = selected ? '#fff3d6' : '#8a5a2a';
  }
}
