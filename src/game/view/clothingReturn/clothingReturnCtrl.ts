/** The encore's badge sums up those of the activities that it takes over. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

const { EncoreActivity } = eFnId;

class EncoreFn extends RPBaseFn<ClothingReturnCtrl> {
  protected override onCheck() {
    return true;
  }

  showRPMain() {
    const { re } = ClothingReturnProxy;
    const isOn = re.geReturnConstellationRed() || re.getClothingReturnSolartermsRed() || re.getCollectWordMainRed();
    this.toggle(isOn, this.prePath());
  }
}

class ClothingReturnCtrl extends RPBaseCtrl {
  private readonly fn = new EncoreFn(this, EncoreActivity);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(EncoreActivity, () => this.throttle());
    wishes.uiSwitch?.set(EncoreActivity, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
    this.showRPMain();
  }

  showRPMain() {
    this.fn.showRPMain();
    EventCenter.eventAll(NotifyName.ClothingReturnRed);
  }
}

export const clothingReturnCtrl = new ClothingReturnCtrl();
