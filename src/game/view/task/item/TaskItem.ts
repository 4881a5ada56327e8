/** List entry for a daily task or an achievement. Its button opens the screen for the task, or claims the reward. */
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import type { eItem } from '../../../../core/defs/eItem';
import { longToNumber } from '../../../../core/util/longToNumber';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { TaskItemUI } from '../../../../gen/ui/ui/task/item/TaskItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';
import type { TaskRow } from '../sub/taskRows';

/**
 * Draws a row in three steps (rewards, progress, state) and keeps it for the two button handlers.
 * Subclasses supply the item that counts as points and the way progress is written, while the
 * state alone decides which button, background and badge are visible. `setData` must store the row
 * first, because the state step and both handlers read it.
 */
const DONE_ALPHA = 0.6;

export abstract class TaskItem extends TaskItemUI {
  /** Item that stands for task points. The points are shown apart from the task's other rewards. */
  protected abstract readonly point: eItem;
  private row!: TaskRow;

  constructor() {
    super();
    this.btnClaim.on(NodeEvent.Tap, this, this.claim);
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  protected abstract showProgress(progress: number, count: number): void;

  setData(row: TaskRow) {
    this.row = row;
    const { ref, task } = row;
    this.lbDesc.text = ref.desc;
    this.showRewards(ref.reward);
    // The progress is converted first, so that subclasses can compare and divide plain numbers.
    this.showProgress(longToNumber(task.progress), ref.count);
    this.showState(task.state);
    // `$f4` identifies the list entry in the log of the player's taps.
    for (const button of [this.btnClaim, this.btnGo]) Object.assign(button, { $f4: BeVoF4Type.TASK + ref.id });
  }

  private showRewards(reward: string) {
    const items = ItemUtils.design2itemList(reward);
    // Takes the last matching entry only. With point entries of 10 and then 20, the label shows
    // +20 and the 10 stays among the goods. Without a match, the label shows +0 and the goods list
    // keeps all items.
    const points = items.findLast(({ itemRefId }) => itemRefId === this.point);
    this.imgPoint.skin = new ItemVO(this.point).getItemIcon();
    this.lbPoint.text = `+${points?.count ?? 0}`;
    listGoods(
      this.listReward,
      items.filter((item) => item !== points),
    );
  }

  private showState(state: TaskState) {
    // At most one of the two flags is true. If both are false, the task is still under way.
    const [canClaim, isDone] = [state === TaskState.Achieved, state === TaskState.Finished];
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.alpha = isDone ? DONE_ALPHA : 1;
    this.btnClaim.visible = canClaim;
    // A target that isn't a positive number hides the button, because there is no screen to open.
    // This covers text that isn't a number too, since NaN > 0 is false.
    this.btnGo.visible = !canClaim && !isDone && Number(this.row.ref.targetLocation) > 0;
    this.imgDone.visible = isDone;
    this.boxProgress.visible = !isDone;
    RPMgr.setIcon(canClaim, this.btnClaim);
  }

  private claim() {
    const { type, taskRefId } = this.row.task;
    TaskProxy.re.taskReward(type, taskRefId);
  }

  private go(event: PointerEvent) {
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(this.row.ref.targetLocation), event);
  }
}
