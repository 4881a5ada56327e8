/** List entry with a task for the next merchant rank, its progress, and a button to do it or to claim its reward. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { IdentityTaskItemUI } from '../../../../gen/ui/ui/identity/item/IdentityTaskItemUI';
import type { IdentityTaskVO } from '../../../../model/identity/IdentityTaskVO';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';
import { IdentityRewardItem } from './IdentityRewardItem';

/**
 * Draws a task with its progress and rewards, and shows the button that fits the task's state.
 * `setData` keeps the task, and the tap handlers read it later, so an entry that is filled again
 * acts on the task it was given last. Claiming only sends the request: the buttons stay as they
 * are until `setData` runs again.
 */
const { UnAccepted, Accepted, Achieved, Finished } = TaskState;

export class IdentityTaskItem extends IdentityTaskItemUI {
  override $varName = 'IdentityTaskItem';
  private task: IdentityTaskVO | null = null;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, this.go);
    this.btnClaim.on(NodeEvent.Tap, this, this.claim);
  }

  /**
   * Reads the result off the button, which `setData` shows only in the Achieved state, so call it
   * after `setData`.
   */
  get canClaim() {
    return this.btnClaim.visible;
  }

  setData(task: IdentityTaskVO) {
    this.task = task;
    const { desc, count, targetLocation } = task.getTaskRef();
    // Caps the progress at the target: 12 with a count of 10 becomes 10, and the figures turn
    // green because 10 is no longer below the count.
    const progress = Math.min(task.getTaskProgress(), count);
    const color = progress < count ? '#eb2f2f' : '#00a11a';
    const figures = `(${MathUtil.brief(progress)}/${MathUtil.brief(count)})`;
    ToolHtmlText.setHtml(this.txtDesc, `${desc}<font color="${color}">${figures}</font>`);
    GameUtil.setList(this.listReward, task.getReward(), IdentityRewardItem);
    const state = task.getTaskState();
    // At most one of the three buttons shows. An accepted task without a `targetLocation` shows
    // none, as there is nowhere to go.
    this.btnState.visible = state === Finished || state === UnAccepted;
    this.btnState.label = state === Finished ? Lang.p478 : Lang.a33;
    this.btnGo.visible = state === Accepted && !!targetLocation;
    this.btnClaim.visible = state === Achieved;
  }

  private go(event: PointerEvent) {
    // Reads the number at the start of the text, so '12' gives 12. The button is visible only for
    // tasks with a `targetLocation`.
    const id = Number.parseInt(this.task?.getTaskRef().targetLocation ?? '', 10);
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(id, event);
  }

  private claim() {
    if (!this.task) return;
    TaskProxy.re.taskReward(CmdTaskType.identityTask, this.task.getTaskRef().id);
  }
}
