/** Tells the player, wherever she is, that her main task is done and a reward waits in the city. */
import { timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ResultsLagMgr } from '../../../model/session/ResultsLagMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';

const SOON = 500;

export class MainTaskTipMgr {
  static get it() {
    return single(this);
  }

  /** The last task that was told of. */
  private told = 0;

  /** A new session begins. */
  init() {
    this.told = 0;
    timer.clearAll(this);
    EventCenter.ED.on(CmdCode.TaskInfoVobc, this, this.onTasks);
  }

  private onTasks() {
    const task = finished();
    if (!task || task.taskRefId === this.told) return;
    this.told = task.taskRefId;
    ResultsLagMgr.it.lag(this, this.tell);
  }

  /** A battle or a contest tells first how it ends, and who comes in has the stage for himself. */
  private tell() {
    // She has claimed it meanwhile, or left.
    if (!finished()) return;
    if (FightProxy.re.isRequestFight || !DialogViewManager.ins().isIdle) return timer.once(SOON, this, this.tell);
    // In the city its strip glows, whatever dialog stands before it.
    if (!ViewMgr.it.getMediator('MainCityView')?.isVisible()) UIHelper.showTips('主线任务已完成，回城领赏');
  }
}

/** The main task, once its reward waits. */
function finished() {
  const task = TaskProxy.re.getFirstMainTask();
  return task?.state === TaskState.Achieved ? task : undefined;
}
