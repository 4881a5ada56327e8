/** Badges (red dots) of the feature preview (新功能预告): one for each feature whose gift can be claimed. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { FuncForeshowProxy } from '../../../model/funcForeshow/FuncForeshowProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** Returns true if the feature is open and its gift isn't claimed yet. */
export function isGiftWaiting(fnId: number) {
  const info = FuncForeshowProxy.re.getInfo(fnId);
  return !!info && info.state !== TaskState.Finished && OpenMgr.checkOpenId(fnId);
}

class ForeshowFn extends RPBaseFn<ForeshowCtrl> {
  protected override onCheck() {
    for (const { refId } of FunctionOpenRefMgr.it.getForeshowRefs()) {
      this.toggle(isGiftWaiting(refId), this.owner.getPath(refId));
    }
    return true;
  }
}

class ForeshowCtrl extends RPFnCtrl {
  override readonly follows: Follows<ForeshowCtrl> = { throttle: ['FuncForeShowReward', 'FuncForeShowInfo'] };
  protected readonly fn = new ForeshowFn(this, eFnId.foreshow);

  getPath(fnId: number) {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.foreshow), fnId);
  }
}

export const RPForeshowCtrl = new ForeshowCtrl();
