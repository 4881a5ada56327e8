/** A day's tab over the tasks of the card-flip activity. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { RPMgr } from '../../../../framework/RPMgr';
import { FlopDayItemUI } from '../../../../gen/ui/ui/flop/item/FlopDayItemUI';
import { FlopProxy } from '../../../../model/flop/FlopProxy';

export class FlopDayItem extends FlopDayItemUI {
  override $varName = 'FlopDayItem';

  setData(day: number) {
    this.lbDay.text = StringUtil.format(Lang.p649, day);
    this.alpha = FlopProxy.re.isDayOpen(day) ? 1 : 0.6;
    RPMgr.setIcon(FlopProxy.re.canTakeDayTaskGift(day), this);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbDay.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
