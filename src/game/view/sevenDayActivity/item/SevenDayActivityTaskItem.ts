/** A task of the seven-day activity: leads to where it is done, then gives its reward. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdTaskVO } from '../../../../gen/proto/task_pb';
import { SevenDayActivityTaskItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityTaskItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayGoalTaskRef } from '../../../../model/sevenDayActivity/sevenDayTables';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { ItemBox } from '../../item/item/ItemBox';

/** The record comes along: rows are drawn over several frames, in which the state's may have gone. */
export interface SevenDayTaskRow {
  ref: SevenDayGoalTaskRef;
  task: CmdTaskVO;
}

export class SevenDayActivityTaskItem extends SevenDayActivityTaskItemUI {
  override $varName = 'SevenDayActivityTaskItem';
  private row!: SevenDayTaskRow;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  setData(row: SevenDayTaskRow) {
    this.row = row;
    const { ref, task } = row;
    const { reward, score } = SevenDayActivityDyProxy.re.getSevenDayVO().getRewardExceptScore(ref.reward);
    this.lbName.text = ref.desc;
    this.lbVip.text = StringUtil.format(Lang.p656, score);
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(reward), ItemBox);
    const [canClaim, isDone] = [task.state === TaskState.Achieved, task.state === TaskState.Finished];
    this.showProgress(canClaim, isDone);
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.btnGo.visible = !canClaim && !isDone;
    this.btnGo.label = Lang.p342;
    this.btnTake.visible = !this.btnGo.visible;
    this.btnTake.disabled = this.btnTake.gray = isDone;
    this.btnTake.label = isDone ? Lang.p653 : Lang.p655;
    RPMgr.setIcon(canClaim, this.btnTake);
  }

  private showProgress(canClaim: boolean, isDone: boolean) {
    const { ref, task } = this.row;
    const numbers = [longToNumber(task.progress), Number(JSON.parse(ref.finishCondition).target)];
    const text = isDone ? Lang.p201 : canClaim ? Lang.p478 : numbers.map((value) => MathUtil.brief(value)).join('/');
    this.lbProgress.text = `(${text})`;
    this.lbProgress.color = canClaim || isDone ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
  }

  private go(event: PointerEvent) {
    const { ref, task } = this.row;
    if (task.state !== TaskState.Accepted) return;
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(ref.targetLocation, 10), event);
  }

  private claim({ target }: PointerEvent) {
    const { task } = this.row;
    if (task.state !== TaskState.Achieved) return;
    const { re } = SevenDayActivityDyProxy;
    BeMgr.it.bindCode(target, CmdCode.SevenDayActivityTaskReward);
    re.sendCmdSevenDayActivityTaskRewardReqMsg(re.getSevenDayVO().getActivityId(), task.taskRefId);
  }
}
