/** Screen with each day's tasks in the glazed pagoda (琉璃宝塔), an activity where players draw prizes floor by floor. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { onAny } from '../../../framework/Mediator';
import { GlazedPagodaTaskDialogUI } from '../../../gen/ui/ui/glazedPagoda/GlazedPagodaTaskDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { GlazedPagodaProxy } from '../../../model/glazedPagoda/GlazedPagodaProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { inOrder } from '../activity/claimRow';
import { GlazedPagodaDayItem } from './item/GlazedPagodaDayItem';
import { GlazedPagodaTaskItem } from './item/GlazedPagodaTaskItem';

/**
 * Shows a row of day tabs and, below it, the tasks of the day at index `selected` in `days`.
 * Opening the screen selects today's tab, and tapping a tab goes through `choose`, which refuses
 * days that are not open yet. Both end in `showTasks`, which builds the task list from the table
 * and the current task states. Replies about tasks run it again without changing the selected day.
 */
export class GlazedPagodaTaskView extends BaseMediator<GlazedPagodaTaskDialogUI> {
  static override readonly NAME = 'GlazedPagodaTaskView';
  override readonly layout = GlazedPagodaTaskDialogUI;

  private readonly days = GlazedPagodaProxy.re.getAllDays();
  private selected = 0;

  override onInitUI() {
    const today = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.GlazedPagoda)?.day ?? 1;
    // Turns the day number, which counts from 1, into an index within `days`. With 7 days, day 3
    // gives index 2, and day 9 gives 6, the last tab. The lower bound keeps the index at 0 if
    // there are no days.
    this.selected = Math.max(0, Math.min(this.days.length, today) - 1);
    GameUtil.setSelectableList(
      this.view.listDay,
      [...this.days],
      GlazedPagodaDayItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.selected,
    );
    this.showTasks();
  }

  private choose(index: number) {
    const day = this.days[index];
    // Returns before `selected` changes, so the tasks on screen still belong to the marked tab.
    if (!GlazedPagodaProxy.re.isDayOpen(day)) return UIHelper.showTips(StringUtil.format(Lang.t2, day));
    this.selected = index;
    this.view.listDay.refresh();
    this.showTasks();
    // Another day's tasks start at the top. This is done here and not in `showTasks`, which also
    // runs after a reward is taken, when the player has not changed the day.
    this.view.listTask.scrollTo(0);
  }

  private showTasks() {
    const { re } = GlazedPagodaProxy;
    const rows = re
      .getRef(GlazedPagodaProxy.glazedPagodaTaskRef)
      .filter(({ days }) => days === this.days[this.selected]);
    // The order depends on each task's state, so the list has to be built anew when a state
    // changes. Refreshing the entries would leave them in their old places.
    const tasks = inOrder(rows, ({ refId }) => re.getTaskState(refId));
    GameUtil.setList(this.view.listTask, tasks, GlazedPagodaTaskItem);
  }

  protected override readonly reactions = onAny(
    [CmdCode.GlazedPagodaTakeTaskReward, CmdCode.GlazedPagodaTaskUpdateBc],
    () => {
      // The tabs are refreshed too, since they are drawn from the same proxy as the tasks.
      this.view.listDay.refresh();
      this.showTasks();
    },
  );
}
