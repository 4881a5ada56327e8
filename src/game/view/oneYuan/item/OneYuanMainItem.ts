/**
 * List entry for one day's reward, and whether the player can claim it or has claimed it. Players pay one yuan for
 * rewards on several days.
 */
import { OneYuanMainItemUI } from '../../../../gen/ui/ui/oneYuan/item/OneYuanMainItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { OneYuanState } from '../../../../model/oneYuan/OneYuanState';
import type { OneYuanDayRef } from '../../../../model/oneYuan/oneYuanTables';

export interface OneYuanDay {
  state: OneYuanState;
  row: OneYuanDayRef;
}

export class OneYuanMainItem extends OneYuanMainItemUI {
  override $varName = 'OneYuanMainItem';

  setData({ state, row }: OneYuanDay) {
    const { refId, name, reward, mark } = row;
    this.lbName.text = name;
    const isDue = state.isDue(refId);
    // Highlighted rewards keep their background when they can be claimed.
    const isPraised = mark === 1;
    this.imgBg.skin = `ui/oneYuan/yyhl_jl_0${isPraised ? 2 : isDue ? 3 : 1}.png`;
    this.lbName.color = isPraised ? '#fff3d6' : '#5a3a22';
    this.lbReady.color = isPraised ? '#ffd977' : '#b23a22';
    this.cell.setData(ItemUtils.design2itemList(reward)[0]);
    this.lbReady.visible = isDue;
    this.imgDone.visible = state.isClaimed(refId);
  }
}
