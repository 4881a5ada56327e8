/** Cell for one day of the seven-day sign-in, with the most valuable item of its reward. */
import { SevenDaySignItemUI } from '../../../../gen/ui/ui/sevenDaySign/item/SevenDaySignItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { SevenDaySignProxy } from '../../../../model/welfare/SevenDaySignProxy';
import type { SevenSignRef } from '../../../../model/welfare/SevenSignRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/** The last day has two more pictures than the others. */
const LAST = 7;

export class SevenDaySignItem extends SevenDaySignItemUI {
  override $varName = 'SevenDaySignItem';

  setData({ refId, icon }: SevenSignRef) {
    const { re } = SevenDaySignProxy;
    this.boxItem.showTipsEnable = false;
    this.boxItem.setData(new ItemVO(Number(icon), 0));
    this.imgFeast.visible = this.imgGuest.visible = refId === LAST;
    this.imgDay.skin = PathUtil.getSevenSignDay(refId);
    this.imgStar.visible = refId === re.cumulativeLoginDays;
    this.imgTaken.visible = re.isReceiveAppointDay(refId);
    this.imgRed.visible = re.canReceive(refId);
  }

  select(isSelected: boolean) {
    this.imgBg.skin = PathUtil.getSevenSignSelect(isSelected);
  }
}
