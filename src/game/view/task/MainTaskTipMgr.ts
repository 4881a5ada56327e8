/** Tells the player, wherever she is, that her main task is done and a reward waits in the city. */
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** Over these the task shows by itself. */
const atHome = ['MainCityView', 'MainTaskDialogView'];

export class MainTaskTipMgr {
  static get it() {
    return single(this);
  }

  /** The last task that was told of. */
  private told = 0;

  /** A new session begins. */
  init() {
    this.told = 0;
    EventCenter.ED.on(CmdCode.TaskInfoVobc, this, this.onTasks);
  }

  private onTasks() {
    const task = TaskProxy.re.getFirstMainTask();
    if (task?.state !== TaskState.Achieved || task.taskRefId === this.told) return;
    this.told = task.taskRefId;
    if (!atHome.includes(ViewMgr.it.getTop()?.getMediatorName() ?? '')) UIHelper.showTips('主线任务已完成，回城领赏');
  }
}
