/** List entry for a task in the glazed pagoda (琉璃宝塔), an activity where players draw prizes floor by floor. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GlazedPagodaTaskItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaTaskItemUI';
import type { DayTaskRef } from '../../../../model/activity/dayTaskTables';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { showProgress, showReward, showState, targetOf } from '../../activity/claimRow';

/**
 * Draws one task with its reward, progress and state, mostly through helpers shared with other
 * activity lists. The two tap handlers are attached once, in the constructor, and read `row` at
 * the time of the tap, so they follow the entry when `setData` gives it another task.
 */
export class GlazedPagodaTaskItem extends GlazedPagodaTaskItemUI {
  override $varName = 'GlazedPagodaTaskItem';
  private row: DayTaskRef | null = null;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.row?.targetLocation ?? 0, event),
    );
    this.btnTake.on(NodeEvent.Tap, this, () => GlazedPagodaProxy.re.sendTakeTask(this.row?.refId ?? 0));
  }

  setData(row: DayTaskRef) {
    this.row = row;
    const { re } = GlazedPagodaProxy;
    const [progress, target] = [re.getTaskGuage(row.refId), targetOf(row.finishCondition)];
    showReward(this, row.desc, row.reward);
    showProgress(this, progress, target);
    // The last argument tells whether the task has a place that the go button can lead to.
    showState(this, re.getTaskState(row.refId), row.targetLocation > 0);
    this.btnGo.label = Lang.p342;
    // Progress can exceed the target: 3 of 5 fills 0.6 of the bar, and 7 of 5 still fills it just
    // once.
    this.bar.value = Math.min(progress / target, 1);
    // Keep this after `showState`: it reads `imgDone`, which this class never sets itself.
    this.bar.visible = !this.imgDone.visible;
  }
}
