/** List entry for one of the treasure tasks (周天进宝), with the player's progress and the reward. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ZhouTianItemUI } from '../../../../gen/ui/ui/zhouTian/item/ZhouTianItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { ZhouTianProxy } from '../../../../model/zhouTian/ZhouTianProxy';
import type { ZhouTianJinBaoRef } from '../../../../model/zhouTian/zhouTianTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showReward, showState, targetOf } from '../../activity/claimRow';

/**
 * Fills one row with a task's text, reward, progress and state, and handles its two buttons.
 * `setData` keeps the task and the activity ID, and the tap handlers read them later, so a row
 * that the list reuses acts on the task it currently shows. Claiming just sends a request; the row
 * changes when it is given its data again.
 */
const [REACHED, UNDER_WAY] = ['#3c8a4a', '#b23a22'];

export class ZhouTianItem extends ZhouTianItemUI {
  override $varName = 'ZhouTianItem';
  private task: ZhouTianJinBaoRef | null = null;
  private activityId = '';

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
    // Both handlers are added once here, not in `setData`, which runs at each redraw and would
    // stack them up.
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.task?.targetLocation ?? 0, event),
    );
  }

  setData(task: ZhouTianJinBaoRef, activityId: string) {
    this.task = task;
    this.activityId = activityId;
    const state = ZhouTianProxy.re.getZhouTianActivityVO(activityId);
    const target = targetOf(task.finishCondition);
    // Without data for the activity, the task counts as 0 done and, below, as not accepted.
    const progress = state?.getZhouTianProgress(task.refId) ?? 0;
    showReward(this, task.desc, task.reward);
    this.lbVip.text = StringUtil.format(Lang.x136, progress, target);
    this.lbVip.color = progress >= target ? REACHED : UNDER_WAY;
    showState(this, state?.getZhouTianState(task.refId) ?? TaskState.UnAccepted, true);
  }

  private claim() {
    if (!this.task) return;
    void ZhouTianProxy.re.sendZhouTianJinBaoTaskReward(this.activityId, this.task.refId);
  }
}
