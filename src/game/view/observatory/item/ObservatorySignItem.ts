/** List entry for the daily sign-in of the observatory (观星), a timed activity: shows the reward for one day. */
import { ObservatorySignItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatorySignItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ObservatorySignRef } from '../../../../model/observatory/observatoryTables';

export class ObservatorySignItem extends ObservatorySignItemUI {
  override $varName = 'ObservatorySignItem';

  setData({ day, reward }: ObservatorySignRef, isTaken: boolean, isToday: boolean) {
    this.lbDay.text = `第${day}天`;
    this.cell.setData(ItemUtils.design2itemList(reward)[0] ?? null);
    this.cell.alpha = isTaken ? 0.5 : 1;
    this.imgTaken.visible = isTaken;
    this.imgBg.skin = isToday ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }
}
