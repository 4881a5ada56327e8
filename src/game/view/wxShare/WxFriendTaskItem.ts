/** What the player gets once her invited friends have come so far. */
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
    // The server's word tells her what is missing.
    this.btnTake.disabled = false;
  }

  private claim() {
    WxShareProxy.re.sendCmdShareTaskReward(this.row.refId);
  }
}
