/** Dialog with each day's tasks in the card flip (妙手翻牌), an activity where players turn over cards for rewards. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { FlopTaskViewUI } from '../../../gen/ui/ui/flop/FlopTaskViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { inOrder } from '../activity/claimRow';
import { FlopDayItem } from './item/FlopDayItem';
import { FlopTaskItem } from './item/FlopTaskItem';

/**
 * Keeps one chosen day and lists its tasks. The day is picked on opening and changes when the
 * player taps the tab of an open day. Server messages refresh the tabs and rebuild the tasks, but
 * leave the chosen day alone.
 */
export class FlopTaskView extends BaseMediator<FlopTaskViewUI> {
  static override readonly NAME = 'FlopTaskView';
  override readonly layout = FlopTaskViewUI;

  private day = 0;

  override onInitUI() {
    const { re } = FlopProxy;
    const days = re.getAllDays();
    // Prefers the first day with something to claim, then the latest open day, then the first day.
    // With days 1 to 3 open and a reward waiting on day 2, it picks 2; once that is claimed, a new
    // opening picks 3.
    this.day = days.find((day) => re.canTakeDayTaskGift(day)) ?? days.findLast((day) => re.isDayOpen(day)) ?? days[0];
    GameUtil.setSelectableList(
      this.view.listDay,
      days,
      FlopDayItem,
      (index: number) => this.choose(days[index]),
      (index: number) => days[index] === this.day,
    );
    this.showTasks();
  }

  private choose(day: number) {
    if (!FlopProxy.re.isDayOpen(day)) return UIHelper.showTips(Lang.t6);
    // Must be set before `showTasks`, which filters by it.
    this.day = day;
    this.showTasks();
    // Done here and not in `showTasks`, so an update from the server doesn't ask the list to jump
    // to the top.
    this.view.listTask.scrollTo(0);
  }

  private showTasks() {
    const { re } = FlopProxy;
    const rows = re.getRef(FlopProxy.FlopTaskRef).filter(({ days }) => days === this.day);
    const tasks = inOrder(rows, ({ refId }) => re.getTaskState(refId));
    GameUtil.setList(this.view.listTask, tasks, FlopTaskItem);
  }

  protected override readonly reactions = onAny(
    [CmdCode.FlopInfo, CmdCode.FlopTakeTaskReward, CmdCode.FlopTaskUpdateBc],
    () => {
      this.view.listDay.refresh();
      // Rebuilt rather than refreshed, because a task's new state can change its place in the
      // order.
      this.showTasks();
    },
  );
}
