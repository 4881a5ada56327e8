/** Tells the player on any screen that the main task is finished, and that its reward can be claimed in the city. */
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

  /** ID of the last finished task that the player was told about. */
  private told = 0;

  /** Starts to follow the main tasks. Runs whenever the city screen is created, for example after the login. */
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

  /**
   * Shows the message that the main task is finished. If a battle is running or a pop-up is open, tries again a little
   * later.
   */
  private tell() {
    // The player may have claimed the reward or logged out since the task was finished.
    if (!finished()) return;
    if (FightProxy.re.isRequestFight || !DialogViewManager.ins().isIdle) return timer.once(SOON, this, this.tell);
    // No message is needed in the city, because the main task glows there.
    if (!ViewMgr.it.getMediator('MainCityView')?.isVisible()) UIHelper.showTips('主线任务已完成，回城领赏');
  }
}

/** Returns the main task if its reward can be claimed. */
function finished() {
  const task = TaskProxy.re.getFirstMainTask();
  return task?.state === TaskState.Achieved ? task : undefined;
}
