/** List entry for a reward that players get when enough of their invited friends have reached a goal. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { WxFriendTaskItemUI } from '../../../gen/ui/ui/wxShare/WxFriendTaskItemUI';
import type { ShareTaskRef } from '../../../model/wxShare/shareTables';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState } from '../activity/claimRow';

export class WxFriendTaskItem extends WxFriendTaskItemUI {
  private row!: ShareTaskRef;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: ShareTaskRef) {
    this.row = row;
    const { count = 0, state = TaskState.Accepted } = WxShareMgr.it.getShareTaskVO(row.refId) ?? {};
    showReward(this, row.desc, row.reward);
    showProgress(this, count, row.count);
    showState(this, state, false, { waits: Lang.p905 });
    // Keeps the button enabled: if the goal isn't reached yet, the server's error message says so.
    this.btnTake.disabled = false;
  }

  private claim() {
    WxShareProxy.re.sendCmdShareTaskReward(this.row.refId);
  }
}
