/** Dialog for income goals (赚钱目标): the player claims a reward each time their shops reach a certain income. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { MakeMoneyTargetDialogUI } from '../../../gen/ui/ui/makeMoney/MakeMoneyTargetDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { type DollarRewardRef, DollarRewardRefMgr } from '../../../model/task/DollarRewardRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { showTargetButton } from '../task/targetButton';
import { TargetTabItem } from './item/TargetTabItem';
import { showTarget } from './targetDetail';

/**
 * Lists income goals, shows the details of the selected one, and offers a button that claims its
 * reward or opens `MakeMoneyView`. The current goal, `getMoneyTask()`, divides the list: goals
 * with a lower `refId` count as claimed, and later ones can't be claimed yet, even if the income
 * is high enough. If there is no current goal, all count as claimed. Replies from the server go
 * through `choose` or `show`, which rebuild the list, while a tap on a tab only refreshes the
 * details through `showChosen`.
 */
const isClaimed = ({ refId }: DollarRewardRef) => {
  const current = TaskProxy.re.getMoneyTask();
  return !current || refId < current;
};
const isReached = ({ need }: DollarRewardRef) => TaskProxy.re.getMoneyProgress() >= need;
const isCurrent = ({ refId }: DollarRewardRef) => TaskProxy.re.getMoneyTask() === refId;

export class MakeMoneyTargetDialog extends BaseMediator<MakeMoneyTargetDialogUI> {
  static override readonly NAME = 'MakeMoneyTargetDialog';
  override readonly layout = MakeMoneyTargetDialogUI;

  /** Index of the selected goal, -1 if there is none. */
  private selected = -1;

  override onInitUI() {
    this.view.btnTake.on(NodeEvent.Tap, this, this.act);
    // Relies on goals being listed by `refId` from 1: goal 3 is at index 2. A current goal of 0
    // gives -1, so nothing is selected. This shows the data at hand; the reply to the request
    // below selects again.
    this.choose(TaskProxy.re.getMoneyTask() - 1);
    TaskProxy.re.sendDollarRewardInfo();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.DollarRewardInfo]: () => this.choose(TaskProxy.re.getMoneyTask() - 1),
    // Moves on to the goal after the selected one, but stays on the last row when there is no next
    // one.
    [CmdCode.DollarRewardTake]: () => this.choose(Math.min(this.selected + 1, this.rows.length - 1)),
    // Only redraws, so that the goal the player is looking at stays selected.
    [CmdCode.DollarRewardInfoBc]: () => this.show(),
  };

  private get rows() {
    return DollarRewardRefMgr.it.getAllRefs();
  }

  private choose(index: number) {
    this.selected = index;
    this.show();
    // Keeps the previous goal in sight: index 4 scrolls to 3, while 0 and -1 scroll to 0.
    this.view.listTab.scrollTo(Math.max(0, index - 1));
  }

  private show() {
    const { listTab, boxDetail, btnTake } = this.view;
    const tabs = this.rows.map((row) => ({
      title: row.title,
      isDone: isClaimed(row),
      hasNews: isCurrent(row) && isReached(row),
    }));
    const select = (index: number) => {
      this.selected = index;
      this.showChosen();
    };
    GameUtil.setSelectableList(listTab, tabs, TargetTabItem, select, (index: number) => index === this.selected);
    boxDetail.visible = btnTake.visible = this.selected >= 0;
    this.showChosen();
  }

  private showChosen() {
    const { view } = this;
    const row = this.rows[this.selected];
    if (!row) return;
    view.boxDetail.visible = view.btnTake.visible = true;
    showTarget(view, row, TaskProxy.re.getMoneyProgress(), row.need, Lang.w229);
    const reached = isReached(row) ? TaskState.Achieved : TaskState.Accepted;
    // Being claimed takes precedence, because the income may still meet the need of a goal claimed
    // earlier.
    showTargetButton(view.btnTake, isClaimed(row) ? TaskState.Finished : reached, {
      go: Lang.p792,
      hasNews: isCurrent(row),
    });
  }

  /**
   * The last branch handles goals that are reached but not current: either claimed already, or
   * waiting for an earlier goal to be claimed.
   */
  private act({ target }: PointerEvent) {
    const row = this.rows[this.selected];
    if (!isReached(row)) ViewMgr.it.pushFrom(target, 'MakeMoneyView');
    else if (isCurrent(row)) TaskProxy.re.sendDollarRewardTake();
    else UIHelper.showTips(Lang.w89);
  }
}
