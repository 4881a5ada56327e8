/** Tab page with the tasks of the lantern fair (走马灯会). */
import { GameUtil } from '../../../../core/util/GameUtil';
import { onAny } from '../../../../framework/Mediator';
import { CyclicityTaskViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityTaskViewUI';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityTaskRef } from '../../../../model/cyclicity/cyclicityTables';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { CyclicityActivityTaskItem } from '../item/CyclicityActivityTaskItem';
import { CyclicityPage } from './CyclicityPage';

/**
 * Ranks the task states for the list: claimable tasks come first and finished ones last. `draw`
 * sorts by this rank on every update, so a task moves down as soon as its reward is taken. Because
 * claimable tasks are on top, the page opens at the first entry.
 */
const order: readonly TaskState[] = [TaskState.Achieved, TaskState.UnAccepted, TaskState.Accepted, TaskState.Finished];

export class CyclicityTaskView extends CyclicityPage<CyclicityTaskViewUI> {
  static override readonly NAME = 'CyclicityTaskView';
  override readonly layout = CyclicityTaskViewUI;
  protected readonly place = 2;

  protected draw() {
    const { re } = CyclicityActivityProxy;
    // A state missing from `order` would get -1 and sort above the claimable tasks, so a new state
    // must be added there.
    const placeOf = ({ refId }: CyclicityActivityTaskRef) => order.indexOf(re.getTaskState(refId));
    // Equal states are sorted by `refId`: accepted tasks 4 and 2 and achieved task 7 become 7, 2,
    // 4.
    const rows = re.getRef('cyclicityActivityTaskRef').sort((a, b) => placeOf(a) - placeOf(b) || a.refId - b.refId);
    GameUtil.setList(this.view.list, rows, CyclicityActivityTaskItem);
    return 0;
  }

  protected override readonly reactions = onAny(
    [CmdCode.CyclicityActivityTakeTaskReward, CmdCode.CyclicityActivityTaskUpdateBc],
    () => this.draw(),
  );
}
