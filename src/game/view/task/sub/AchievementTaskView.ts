/** Tab page with the achievements, and the next chest that the player can open with achievement points. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { AchievementTaskViewUI } from '../../../../gen/ui/ui/task/AchievementTaskViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { CmdTaskType } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';
import { AchievementTaskItem } from '../item/AchievementTaskItem';
import { achievementRows } from './taskRows';

const type = CmdTaskType.achievementType;

export class AchievementTaskView extends BaseSubMediator<AchievementTaskViewUI> {
  static override readonly NAME = 'AchievementTaskView';
  override readonly layout = AchievementTaskViewUI;

  /** Button of the first achievement in the list. The new-player guide points at it. */
  get firstButton() {
    const task = this.view.listTask.getCell<AchievementTaskItem>(0);
    return task && (task.btnClaim.visible ? task.btnClaim : task.btnGo);
  }

  override byTabChanged() {
    this.showChest();
    const { listTask } = this.view;
    const rows = achievementRows();
    GameUtil.setList(listTask, rows, AchievementTaskItem);
    EmptyTip.checkTip(!rows.length, '成就皆已圆满', listTask);
  }

  /** Shows the first chest that is still closed. If all are open, shows the last one. */
  private showChest() {
    const { chest, barPoints, lbPoints, listReward } = this.view;
    const rows = TaskProxy.re.getPhaseRewardRefs(type);
    const current = rows.find((row) => !TaskProxy.re.isTakePhaseReward(type, row.activeRewardRefId)) ?? rows.at(-1);
    if (!current) return;
    const [need] = ItemUtils.design2itemList(current.needActive);
    const points = TaskProxy.re.getAchievementPoint();
    chest.setData(current);
    barPoints.value = points / need.count;
    lbPoints.text = `${points}/${need.count}`;
    listGoods(listReward, current.reward);
  }
}
