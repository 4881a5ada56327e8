/** Tab with the name of a VIP level, on the screen that lists the benefits of all levels. */
import type { VipLevelRef } from '../../../../core/config/VipLevelRefMgr';
import { VipNameItemUI } from '../../../../gen/ui/ui/vip/item/VipNameItemUI';
import { GlobalData } from '../../../../model/player/GlobalData';

export class VipNameItem extends VipNameItemUI {
  setData({ refId, name, recommend }: VipLevelRef) {
    this.btnTab.label = name;
    this.imgCurrent.visible = refId === GlobalData.player.vipLevel;
    this.imgRecommend.visible = recommend === 1;
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
