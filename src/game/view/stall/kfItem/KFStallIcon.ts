/** Picture and name of a stall in the cross-server market, at the top of its dialogs. */
import { KFStallIconUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallIconUI';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { showPlate } from './marketLook';

export class KFStallIcon extends KFStallIconUI {
  setData(stall: KFStallVO) {
    showPlate(this, stall);
    this.showHp(false);
  }

  /**
   * Shows how much health the defenders of a slot have left, from 0 to 1. A star means that they recover once after a
   * defeat.
   */
  showHp(isVisible: boolean, value = 0, hasStar = false) {
    this.bar.visible = isVisible;
    this.bar.value = value;
    this.imgStar.visible = hasStar;
  }
}
