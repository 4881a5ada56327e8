/** The badge of the card-flip activity: a pack or a task's reward waits, or a card can be turned. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

class FlopFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = FlopProxy;
    if (!re.isOpen()) return this.toggle(false, this.prePath());
    const { stage } = re;
    if (!stage) return true;
    return this.toggle(re.hasGiftRed() || re.hasTaskRed() || ItemUtils.isCostEnough(stage.cost), this.prePath());
  }
}

class FlopCtrl extends RPBaseCtrl {
  private readonly fn = new FlopFn(this, eFnId.Flop);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Flop, () => this.init());
    wishes.uiSwitch?.set(eFnId.Flop, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    if (DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Flop)) this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const flopCtrl = new FlopCtrl();
