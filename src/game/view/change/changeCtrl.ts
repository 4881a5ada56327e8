/** Badge for new entries in the change log (变更消息), which lists changes of the player's income and power. */
import { eFnId } from '../../../core/defs/eFnId';
import { eRpSkinType } from '../../../framework/RPFactory';
import { ChangeProxy, ChangeType } from '../../../model/change/ChangeProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class ChangeFn extends RPBaseFn {
  protected override onCheck() {
    const isNew = ChangeProxy.re.isNew(ChangeType.Power) || ChangeProxy.re.isNew(ChangeType.Income);
    this.toggle(isNew, this.prePath(), { skinType: eRpSkinType.newType });
    return true;
  }
}

class ChangeCtrl extends RPFnCtrl {
  override readonly follows: Follows<ChangeCtrl> = { throttle: ['ChangeMsg'] };
  protected readonly fn = new ChangeFn(this, eFnId.change);
}

export const changeCtrl = new ChangeCtrl();
