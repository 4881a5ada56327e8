/** Badge for the clothing rerun (旧梦重裳), where earlier activities take place again. Shown if one of them has a badge. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

/**
 * Combines the red-point states of the three kinds of earlier activities into one badge for the
 * rerun. The controller starts each update, the function object computes and toggles the badge,
 * and an event then tells open screens to refresh theirs.
 */
const { EncoreActivity } = eFnId;

class EncoreFn extends RPBaseFn<ClothingReturnCtrl> {
  protected override onCheck() {
    return true;
  }

  showRPMain() {
    const { re } = ClothingReturnProxy;
    // One kind with news is enough; the later checks are skipped once one is true.
    const isOn = re.geReturnConstellationRed() || re.getClothingReturnSolartermsRed() || re.getCollectWordMainRed();
    this.toggle(isOn, this.prePath());
  }
}

class ClothingReturnCtrl extends RPFnCtrl {
  protected readonly fn = new EncoreFn(this, EncoreActivity);

  override throttle() {
    this.fn.throttle();
    this.showRPMain();
  }

  /**
   * The badge is toggled before the event goes out, so that listeners already find its new state.
   */
  showRPMain() {
    this.fn.showRPMain();
    EventCenter.eventAll(NotifyName.ClothingReturnRed);
  }
}

export const clothingReturnCtrl = new ClothingReturnCtrl();
