/** List entry for a task of the sky gift. Tasks give points, with which the player opens chests of rewards. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { SkyGiftLivenessItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftLivenessItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftActiveTaskRef } from '../../../../model/skyGift/skyGiftTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';

/**
 * Draws one task row and sends the requests of its two buttons. The constructor attaches the tap
 * handlers once, and they read `row` and `activityId` at the time of the tap. The same entry can
 * therefore be filled again with another task without adding handlers. Progress and state come
 * from the activity's record in the proxy, with 0 and `UnAccepted` as the fallbacks.
 */
export class SkyGiftLivenessItem extends SkyGiftLivenessItemUI {
  override $varName = 'SkyGiftLivenessItem';
  private row: SkyGiftActiveTaskRef | null = null;
  private activityId = '';

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, () =>
      SkyGiftProxy.re.sendSkyGiftActiveTaskReward(this.activityId, this.row?.refId ?? 0),
    );
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.row?.targetLocation ?? 0, event),
    );
  }

  setActiveTaskData(row: SkyGiftActiveTaskRef, activityId: string) {
    this.row = row;
    this.activityId = activityId;
    const state = SkyGiftProxy.re.getSkyGiftActivityVO(activityId);
    const progress = state?.getSkyGiftActiveTaskInfoProgress(row.refId) ?? 0;
    const target = targetOf(row.finshConditior);
    showReward(this, row.taskdesc, row.reward);
    this.lbPoints.text = `活跃度+${row.value}`;
    this.lbVip.text = `${progress}/${target}`;
    // The cap keeps the bar at full length when the player did more than was asked: 7 of 5 would
    // give 1.4. The label still shows 7/5.
    this.bar.value = Math.min(progress / target, 1);
    const taskState = state?.getSkyGiftActiveTaskInfoState(row.refId) ?? TaskState.UnAccepted;
    showState(this, taskState, stillCounts(activityId), { waits: Lang.p905 });
    this.btnGo.label = Lang.p342;
    // Has to come after `showState`, so that it reads `imgDone` as set for this task and not for
    // the one drawn before.
    this.bar.visible = !this.imgDone.visible;
  }
}
