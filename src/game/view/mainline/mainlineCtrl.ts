/** The badge of the story: a passed level's box waits. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class MainlineFn extends RPBaseFn {
  protected override onCheck() {
    this.toggle(MainlineProxy.re.hasReward(), MainlineProxy.re.getMainlineRPPath());
    return true;
  }
}

class MainlineCtrl extends RPBaseCtrl {
  private readonly fn = new MainlineFn(this, eFnId.main);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.main, () => this.fn.throttle());
    wishes.uiSwitch?.set(eFnId.main, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.fn.throttle();
  }

  checkRedPoint() {
    this.fn.check();
  }
}

export const mainlineCtrl = new MainlineCtrl();
