/** Tab for the pack of one VIP level, on the screen that sells these packs for real money. */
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
    this.btnTab.label = StringUtil.format(Lang.m83, this.row.vipLevel);
    this.imgSoldOut.visible = VipProxy.re.isBuyChargeGift(this.row.vipLevel);
  }

  setSelected(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
