/**
 * Tab for one type of tasks or packs on one day of the seven-day festival. It has a tick when all of them are claimed
 * or sold out.
 */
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
