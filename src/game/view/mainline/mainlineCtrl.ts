/** The badge of the story: a passed level's box waits. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class MainlineFn extends RPBaseFn {
  protected override onCheck() {
    this.toggle(MainlineProxy.re.hasReward(), MainlineProxy.re.getMainlineRPPath());
    return true;
  }
}

class MainlineCtrl extends RPFnCtrl {
  protected readonly fn = new MainlineFn(this, eFnId.main);

  checkRedPoint() {
    this.fn.check();
  }
}

export const mainlineCtrl = new MainlineCtrl();
