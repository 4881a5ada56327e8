/** Tab page with the daily tasks, and the chests that players can open with the points from these tasks. */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { DailyTaskViewUI } from '../../../../gen/ui/ui/task/DailyTaskViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { CmdTaskType } from '../../../../runtime/net/protocol/enums';
import { DailyTaskItem } from '../item/DailyTaskItem';
import type { DailyTaskRewardItem } from '../item/DailyTaskRewardItem';
import { dailyRows } from './taskRows';

export class DailyTaskView extends BaseSubMediator<DailyTaskViewUI> {
  static override readonly NAME = 'DailyTaskView';
  override readonly layout = DailyTaskViewUI;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid206, () => {
      const task = this.view.listTask.getCell<DailyTaskItem>(0);
      return task && (task.btnClaim.visible ? task.btnClaim : task.btnGo);
    });
  }

  override byTabChanged() {
    this.showChests();
    const { listTask } = this.view;
    const rows = dailyRows();
    GameUtil.setList(listTask, rows, DailyTaskItem);
    EmptyTip.checkTip(!rows.length, '今日暂无任务，明日零点再来', listTask);
  }

  private showChests() {
    const { lbPoints, barPoints, boxChests } = this.view;
    const points = TaskProxy.re.getDailyPoint();
    const rows = TaskProxy.re.getPhaseRewardRefs(CmdTaskType.dailyType);
    const needs = rows.map(({ needActive }) => ItemUtils.design2itemList(needActive)[0].count);
    lbPoints.text = `${Lang.p789}:${points}`;
    barPoints.value = stepsReached(points, needs) / boxChests.children.length;
    for (const [index, chest] of (boxChests.children as DailyTaskRewardItem[]).entries()) {
      chest.visible = index < rows.length;
      if (chest.visible) chest.setData(rows[index]);
    }
  }
}

/**
 * Returns how many chests the player can open with their points. The fraction is the progress towards the next chest:
 * 1.5 is halfway from the first to the second.
 */
export function stepsReached(points: number, needs: readonly number[]) {
  const next = needs.findIndex((need) => points <= need);
  if (next < 0) return needs.length;
  const before = needs[next - 1] ?? 0;
  return next + (points - before) / (needs[next] - before);
}
