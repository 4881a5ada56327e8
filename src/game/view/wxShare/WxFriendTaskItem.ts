/** What the player gets once her invited friends have come so far. */
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { WxFriendTaskItemUI } from '../../../gen/ui/ui/wxShare/WxFriendTaskItemUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ShareTaskRef } from '../../../model/wxShare/shareTables';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { ItemBox } from '../item/item/ItemBox';

const CLAIM = { skin: 'ui/common/btn_small_red.png', labelColors: '#fff3d6' };
const PLAIN = { skin: 'ui/common/btn_small_plain.png', labelColors: '#5a3a22' };
const DONE_ALPHA = 0.6;

export class WxFriendTaskItem extends WxFriendTaskItemUI {
  private row!: ShareTaskRef;

  constructor() {
    super();
    this.btnClaim.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: ShareTaskRef) {
    this.row = row;
    const { count = 0, state = TaskState.Accepted } = WxShareMgr.it.getShareTaskVO(row.refId) ?? {};
    const [canClaim, isDone] = [state === TaskState.Achieved, state === TaskState.Finished];
    this.lbDesc.text = row.desc;
    this.lbProgress.text = `(${count}/${row.count})`;
    this.lbProgress.color = canClaim || isDone ? ColorConsts.GREEN1 : ColorConsts.RED;
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(row.reward), ItemBox);
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.alpha = isDone ? DONE_ALPHA : 1;
    this.imgDone.visible = isDone;
    this.btnClaim.visible = !isDone;
    Object.assign(this.btnClaim, canClaim ? CLAIM : PLAIN, { label: canClaim ? Lang.p200 : Lang.p905 });
    RPMgr.setIcon(canClaim, this.btnClaim);
  }

  private claim({ target }: PointerEvent) {
    BeMgr.it.bindCode(target, CmdCode.ShareTaskReward);
    WxShareProxy.re.sendCmdShareTaskReward(this.row.refId);
  }
}
