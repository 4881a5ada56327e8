/** One of a day's tabs, ticked off once nothing is left to do there. */
import { RPMgr } from '../../../../framework/RPMgr';
import { SevenDayActivityTaskTabItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityTaskTabItemUI';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayGoalTypeRef } from '../../../../model/sevenDayActivity/sevenDayTables';

export class SevenDayActivityTaskTabItem extends SevenDayActivityTaskTabItemUI {
  override $varName = 'SevenDayActivityTaskTabItem';

  setData({ days, type, typeName }: SevenDayGoalTypeRef) {
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    this.btnTab.label = typeName;
    this.imgDone.visible = state.checkTaskTabFinish(days, type);
    RPMgr.setIcon(state.checkTaskTabCanReward(days, type), this);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
