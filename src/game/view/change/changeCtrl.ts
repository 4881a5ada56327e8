/** The badge of the change notices. */
import { eFnId } from '../../../core/defs/eFnId';
import { eRpSkinType } from '../../../framework/RPFactory';
import { ChangeProxy, ChangeType } from '../../../model/change/ChangeProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class ChangeFn extends RPBaseFn {
  protected override onCheck() {
    const isNew = ChangeProxy.re.isNew(ChangeType.Power) || ChangeProxy.re.isNew(ChangeType.Income);
    this.toggle(isNew, this.prePath(), { skinType: eRpSkinType.newType });
    return true;
  }
}

class ChangeCtrl extends RPBaseCtrl {
  private readonly fn = new ChangeFn(this, eFnId.change);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.change, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.change, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const changeCtrl = new ChangeCtrl();
