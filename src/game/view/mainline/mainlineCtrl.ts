/** Badge of the story (剧情): appears while a passed stage has a reward to claim. */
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
