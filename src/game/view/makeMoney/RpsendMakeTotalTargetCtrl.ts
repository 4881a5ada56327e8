/** A badge for each total target that can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { TargetTaskRefMgr } from '../../../model/task/TargetTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';

class TotalTargetFn extends RPBaseFn<TotalTargetCtrl> {
  protected override onCheck() {
    for (const { refId, targetType } of TargetTaskRefMgr.it.getTargetTaskRefs()) {
      const isDue = TaskProxy.re.getTaskInfo(CmdTaskType.targetTask, refId)?.state === TaskState.Achieved;
      this.toggle(isDue, RPPathMgr.p3(this.prePath(), targetType, refId));
    }
    return true;
  }
}

class TotalTargetCtrl extends RPBaseCtrl {
  private readonly fn = new TotalTargetFn(this, eFnId.MakeTotalTarge);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.MakeTotalTarge, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.MakeTotalTarge, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RpsendMakeTotalTargetCtrl = new TotalTargetCtrl();
