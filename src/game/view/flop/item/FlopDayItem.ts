/** Tab for one day of tasks in the card flip (妙手翻牌), an activity where players turn over cards for rewards. */
import { FlopDayItemUI } from '../../../../gen/ui/ui/flop/item/FlopDayItemUI';
import { FlopProxy } from '../../../../model/flop/FlopProxy';
import { showDayTab } from '../../activity/showDayTab';

export class FlopDayItem extends FlopDayItemUI {
  override $varName = 'FlopDayItem';

  setData(day: number) {
    showDayTab(this, day, FlopProxy.re);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbDay.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
