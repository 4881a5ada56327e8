/** A task of the card-flip activity. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { FlopTaskItemUI } from '../../../../gen/ui/ui/flop/item/FlopTaskItemUI';
import type { DayTaskRef } from '../../../../model/activity/dayTaskTables';
import { FlopProxy } from '../../../../model/flop/FlopProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { ItemBox } from '../../item/item/ItemBox';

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
    const state = re.getTaskState(row.refId);
    const progress = re.getTaskGuage(row.refId);
    const target = Math.trunc(Number(JSON.parse(row.finishCondition).target));
    this.lbDesc.text = row.desc;
    this.lbProgress.text = `${MathUtil.brief(progress)}/${MathUtil.brief(target)}`;
    this.bar.value = progress / target;
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(row.reward), ItemBox);
    const [canTake, isTaken] = [state === TaskState.Achieved, state === TaskState.Finished];
    this.imgBg.skin = canTake ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.btnGo.visible = state === TaskState.Accepted;
    this.btnGo.disabled = row.targetLocation <= 0;
    this.btnTake.visible = !this.btnGo.visible;
    this.btnTake.disabled = this.btnTake.gray = isTaken;
    this.btnTake.label = isTaken ? Lang.p201 : Lang.p343;
    RPMgr.setIcon(canTake, this.btnTake);
  }

  private take({ target }: PointerEvent) {
    BeMgr.it.bindCode(target, CmdCode.FlopTakeTaskReward);
    FlopProxy.re.sendFlopTakeTaskReward(this.row.refId);
  }
}
