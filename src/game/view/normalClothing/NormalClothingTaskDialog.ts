/** Dialog with the tasks of a clothing activity (节气华裳), where players win a suit. Each kind of task has a tab. */
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { NormalClothingTaskDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingTaskDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { NormalClothingTabItem } from './item/NormalClothingTabItem';
import { NormalClothingTaskItem } from './item/NormalClothingTaskItem';

/**
 * Shows one tab for each kind of task and, below, the sorted tasks of the chosen kind. The chosen
 * kind is kept in `type`, which `onInitUI` sets before the first `draw` and `choose` changes on a
 * tap. Server messages call `draw` alone, so the player stays on the same tab even if another one
 * gets a badge.
 */
declare global {
  interface ScreenArgs {
    NormalClothingTaskDialog: NormalClothingActivityVO;
  }
}

/**
 * Labels of the tabs by kind of task. A kind without an entry here shows its number instead.
 */
const names: Readonly<Record<number, string>> = { 1: '营生', 2: '雅事' };
/** Order of the tasks in the list: those with a reward to claim come first, and claimed ones last. */
const order: readonly TaskState[] = [TaskState.Achieved, TaskState.Accepted, TaskState.UnAccepted, TaskState.Finished];

export class NormalClothingTaskDialog extends BaseMediator<NormalClothingTaskDialogUI> {
  static override readonly NAME = 'NormalClothingTaskDialog';
  override readonly layout = NormalClothingTaskDialogUI;

  private type = 0;

  private get state() {
    return this.getArgs<'NormalClothingTaskDialog'>();
  }

  override onInitUI() {
    const { taskTypes } = this.state;
    // Opens the first tab that has a badge, or the first tab if none has one.
    this.type = taskTypes.find((type) => this.state.hasTaskTypeRedPoint(type)) ?? taskTypes[0];
    this.draw();
  }

  private draw() {
    const { state, view } = this;
    const tabs = state.taskTypes.map((type) => ({
      name: names[type] ?? String(type),
      hasNews: state.hasTaskTypeRedPoint(type),
    }));
    GameUtil.setSelectableList(
      view.listTab,
      tabs,
      NormalClothingTabItem,
      (index: number) => this.choose(state.taskTypes[index]),
      (index: number) => state.taskTypes[index] === this.type,
    );
    // Sorts a copy, because `sort` would otherwise reorder the array that `getTasks` returned.
    // States Finished, Accepted, Achieved have the indexes 3, 1, 0, so they are shown as Achieved,
    // Accepted, Finished. Tasks with equal states keep their order, and a state missing from
    // `order` would get -1 and come first.
    const tasks = [...state.getTasks(this.type)].sort((a, b) => order.indexOf(a.state) - order.indexOf(b.state));
    GameUtil.setList(view.list, tasks, NormalClothingTaskItem);
  }

  private choose(type: number) {
    this.type = type;
    this.draw();
    // Done here and not in `draw`, so that an update from the server doesn't itself send the list
    // back to the top.
    this.view.list.scrollTo(0);
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.NormalClothingTaskInfo, CmdCode.NormalClothingTakeTaskReward, CmdCode.NormalClothingTaskBc],
    () => this.draw(),
  );
}
