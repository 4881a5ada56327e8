/** List entry for a task in the card flip (妙手翻牌), an activity where players turn over cards for rewards. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FlopTaskItemUI } from '../../../../gen/ui/ui/flop/item/FlopTaskItemUI';
import type { DayTaskRef } from '../../../../model/activity/dayTaskTables';
import { FlopProxy } from '../../../../model/flop/FlopProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { showProgress, showReward, showState, targetOf } from '../../activity/claimRow';

/**
 * Shows a task's reward, progress and state, and lets the player claim it or go where it can be
 * done. The tap handlers are attached once, in the constructor, and read the row stored by
 * `setData`, so they act on the task now on display. Claiming just sends the request;
 * `FlopTaskView` redraws the entry when the answer comes.
 */
export class FlopTaskItem extends FlopTaskItemUI {
  override $varName = 'FlopTaskItem';
  private row!: DayTaskRef;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.take);
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.row.targetLocation, event),
    );
  }

  setData(row: DayTaskRef) {
    this.row = row;
    const { re } = FlopProxy;
    const [progress, target] = [re.getTaskGuage(row.refId), targetOf(row.finishCondition)];
    showReward(this, row.desc, row.reward);
    showProgress(this, progress, target);
    // A `targetLocation` of 0 means that there is no place to send the player to.
    showState(this, re.getTaskState(row.refId), row.targetLocation > 0, { waits: Lang.p905 });
    // Progress can exceed the target: 7 of 5 would be 1.4 and is cut to 1, while 2 of 5 gives 0.4.
    this.bar.value = Math.min(progress / target, 1);
    // Comes after `showState`, so that it goes by the done mark as it stands for this row.
    this.bar.visible = !this.imgDone.visible;
  }

  private take() {
    FlopProxy.re.sendFlopTakeTaskReward(this.row.refId);
  }
}
