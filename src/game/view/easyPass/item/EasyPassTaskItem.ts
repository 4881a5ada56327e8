/** Base class of the list entries for daily and weekly tasks of the battle pass. */
import { eItem } from '../../../../core/defs/eItem';
import { longToNumber } from '../../../../core/util/longToNumber';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdTaskVO } from '../../../../gen/proto/task_pb';
import { EasyPassTaskItemUI } from '../../../../gen/ui/ui/easyPass/item/EasyPassTaskItemUI';
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import type { EasyPassDailyTaskRef, EasyPassTaskRef } from '../../../../model/easyPass/easyPassTables';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { type CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';
import { stillCounts } from '../../activity/claimRow';
import { flightPoint } from '../flightPoint';

/**
 * Fills a list entry from the server's task record and the data row that a subclass looks up by
 * the task's ID. The entry keeps that row, because a later tap on either button needs it: one
 * claims the reward, the other leads to the place where the task is done. The task's state decides
 * what is visible, so the claim button, the go button and the done mark never show together.
 */
const DONE_ALPHA = 0.6;

export abstract class EasyPassTaskItem extends EasyPassTaskItemUI {
  protected abstract readonly type: CmdTaskType;
  private row: EasyPassTaskRef | undefined;

  constructor() {
    super();
    this.imgPoint.skin = PathUtil.getItem(String(eItem.EASY_PASS_EXP));
    this.btnTake.on(NodeEvent.Tap, this, this.take);
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  /** Returns the task's data row. */
  protected abstract rowOf(refId: number): EasyPassTaskRef | EasyPassDailyTaskRef | undefined;

  /** Returns the progress as text. */
  protected abstract write(progress: number): string;

  setData({ taskRefId, state, progress }: CmdTaskVO) {
    const row = this.rowOf(taskRefId);
    // Stored even when there is no row, so that a hidden entry can't act on the task it showed
    // before.
    this.row = row;
    this.visible = !!row;
    if (!row) return;
    // The condition is JSON text. Number accepts the target both as a number and as a numeric
    // string.
    const target = Number(JSON.parse(row.finishCondition).target);
    const done = longToNumber(progress);
    const [canTake, isDone] = [state === TaskState.Achieved, state === TaskState.Finished];
    this.lbDesc.text = row.desc;
    this.lbProgress.visible = !isDone;
    this.lbProgress.text = `${this.write(done)}/${this.write(target)}`;
    // A fraction: 3 of 5 fills the bar to 0.6.
    this.bar.value = done / target;
    this.lbPoint.text = `+${row.reward}`;
    // Not every row type has this field, so its presence is tested first.
    this.imgSpecial.visible = 'special' in row && row.special === 1;
    this.imgBg.skin = canTake ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbDesc.alpha = this.imgPoint.alpha = this.lbPoint.alpha = isDone ? DONE_ALPHA : 1;
    this.btnTake.visible = canTake;
    this.btnGo.visible = !canTake && !isDone && stillCounts(EasyPassProxy.re.info?.activityId ?? '');
    this.imgDone.visible = isDone;
    RPMgr.setIcon(canTake, this.btnTake);
  }

  private take() {
    const { row } = this;
    if (!row) return;
    const { re } = EasyPassProxy;
    // The amount and the label's position are stored before the request goes out, so they are
    // already in place when the answer is handled.
    re.tempNum = row.reward;
    re.tempPoint = flightPoint(this.lbPoint);
    re.sendDynamicTaskReward(this.type, row.refId);
  }

  private go(event: PointerEvent) {
    if (this.row) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(this.row.targetLocation, 10), event);
  }
}
