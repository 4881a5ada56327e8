/** A task of a clothing activity. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingTaskItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingTaskItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import type { ClothingTask } from '../../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { dressButton } from '../../common/dressButton';
import { ItemBox } from '../../item/item/ItemBox';

export class NormalClothingTaskItem extends NormalClothingTaskItemUI {
  override $varName = 'NormalClothingTaskItem';
  private task!: ClothingTask;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(task: ClothingTask) {
    this.task = task;
    const [canClaim, isClaimed] = [task.state === TaskState.Achieved, task.state === TaskState.Finished];
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbDesc.text = task.desc;
    this.lbProgress.text = `(${MathUtil.brief(task.progress)}/${MathUtil.brief(task.targetValue)})`;
    this.lbProgress.color = canClaim || isClaimed ? ColorConsts.GREEN10 : ColorConsts.RED8;
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(task.reward), ItemBox);
    if (canClaim) dressButton(this.btnTake, 'main', Lang.p655);
    else if (isClaimed) dressButton(this.btnTake, 'off', Lang.p653);
    else dressButton(this.btnTake, 'way', Lang.Lang.l9);
    this.btnTake.gray = isClaimed;
    // Some come by themselves.
    this.btnTake.visible = canClaim || isClaimed || !!task.targetLocation;
    RPMgr.setIcon(canClaim, this.btnTake);
  }

  private onTap(event: PointerEvent) {
    const { activityId, ref, state, targetLocation } = this.task;
    if (state === TaskState.Finished) return UIHelper.showTips(Lang.p653);
    if (state === TaskState.Achieved) {
      BeMgr.it.bindCode(event.target, CmdCode.NormalClothingTakeTaskReward);
      void NormalClothingProxy.re.requestNormalClothingTakeTaskReward(activityId, ref.refId);
    } else if (targetLocation) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(targetLocation), event);
  }
}
