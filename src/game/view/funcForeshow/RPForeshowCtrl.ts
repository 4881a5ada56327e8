/** A badge for each announced function whose gift waits. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { FuncForeshowProxy } from '../../../model/funcForeshow/FuncForeshowProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** The function has opened, and its gift is still there. */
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

class ForeshowCtrl extends RPBaseCtrl {
  private readonly fn = new ForeshowFn(this, eFnId.foreshow);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.foreshow, () => this.init());
    wishes.uiSwitch?.set(eFnId.foreshow, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  getPath(fnId: number) {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.foreshow), fnId);
  }
}

export const RPForeshowCtrl = new ForeshowCtrl();
