/**
 * Tab for the tasks and packs of one day in the seven-day festival. It looks like a tag on a string, and hangs lower
 * while it is selected.
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { Tween } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SevenDayActivityDayTabItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityDayTabItemUI';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';

const DROP = 30;
const DROP_TIME = 200;

export class SevenDayActivityDayTabItem extends SevenDayActivityDayTabItemUI {
  override $varName = 'SevenDayActivityDayTabItem';
  private isSelected = false;

  setData(day: number) {
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    this.lbDay.text = StringUtil.format(Lang.p649, GameUtil.numberToChinese(day));
    this.boxTab.gray = day > state.getDayNum();
    this.imgDone.visible = state.checkDayTabFinish(day);
    RPMgr.setIcon(state.checkDayTabCanReward(day), this.boxTab, null, { top: 6, right: -4 });
  }

  select(selected: boolean) {
    this.imgSelected.visible = selected;
    this.lbDay.color = selected ? '#fff3d6' : '#5a3a22';
    if (selected === this.isSelected) return;
    this.isSelected = selected;
    Tween.clearAll(this.boxTab);
    Tween.to(this.boxTab, { y: selected ? DROP : 0 }, DROP_TIME);
  }
}
