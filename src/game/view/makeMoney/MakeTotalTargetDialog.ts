/**
 * Dialog for long-term goals (总目标), such as recruiting ten talents (staff members). The player selects one of five
 * kinds of goals on a wheel.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { MakeTotalTargetImgTalent, MakeTotalTargetImgTitle } from '../../../core/defs/Images';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { MakeTotalTargetDialogUI } from '../../../gen/ui/ui/makeMoney/MakeTotalTargetDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { type TargetTaskRef, TargetTaskRefMgr } from '../../../model/task/TargetTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { showTargetButton } from '../task/targetButton';
import { MakeTotalTargetItem } from './item/MakeTotalTargetItem';
import { TargetTabItem } from './item/TargetTabItem';
import { showTarget } from './targetDetail';

/**
 * Shows a wheel of goal types, a list of the selected type's goals, and the details of one goal
 * with its button. `type` and `selected` hold the state: the wheel sets the first through
 * `chooseType`, which resets the second and calls `show`. `show` may move the selection to a
 * claimable goal before it redraws everything, whereas a tap on a tab runs only `showChosen`. The
 * configured rows are joined with the player's tasks by `taskOf`, and `chosen` does this anew on
 * each access, so details and taps use current data.
 */
const TYPES = [1, 2, 3, 4, 5];
const WHEEL = 534;

const taskOf = ({ refId }: TargetTaskRef) => TaskProxy.re.getTaskInfo(CmdTaskType.targetTask, refId);

export class MakeTotalTargetDialog extends BaseMediator<MakeTotalTargetDialogUI> {
  static override readonly NAME = 'MakeTotalTargetDialog';
  static override readonly fnId = eFnId.MakeTotalTarge;
  override readonly layout = MakeTotalTargetDialogUI;

  protected override _isEventSwitch = true;
  private wheel!: CircularSelector;
  private type = TYPES[0];
  private selected = 0;

  override onInitUI() {
    const { view } = this;
    view.btnTake.on(NodeEvent.Tap, this, this.act);
    this.wheel = CircularComponentBuilder.build(view, WHEEL, new MakeTotalTargetItem());
    // Both handlers are set before `array` and `selectedIndex`, so they are in place for any
    // drawing or selecting which those assignments set off.
    this.wheel.renderHander = (cell: MakeTotalTargetItem, index: number) =>
      cell.setData(TYPES[index], TYPES[index] === this.type);
    this.wheel.selectHander = (index: number) => this.chooseType(TYPES[index]);
    this.wheel.array = TYPES;
    // Opens on the first type with something to claim. If only type 3 is lit, the index is 2; if
    // none is, `findIndex` returns -1, which becomes 0, the first type.
    const lit = TYPES.findIndex((type) => TaskProxy.re.isMakeMoneyTargetTypeRed(type));
    this.wheel.selectedIndex = Math.max(0, lit);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.TaskReward]: () => this.show(),
    [CmdCode.TaskInfoVobc]: ({ taskInfo }) => {
      // Goals are tasks of the type `targetTask`. Tasks of other types change all the time. Don't call `show` for them,
      // because it may select another goal.
      if (taskInfo.some(({ type }) => type === CmdTaskType.targetTask)) this.show();
    },
  };

  private get rows() {
    return TargetTaskRefMgr.it.getTargetTypeTaskRefs(this.type);
  }

  private chooseType(type: number) {
    this.type = type;
    // The old index belongs to another type's list, so it must not carry over.
    this.selected = 0;
    this.show();
  }

  /** Draws the dialog again, and selects a goal whose reward can be claimed, if there is one. */
  private show() {
    const { view, rows } = this;
    // A goal without a task gets `undefined` here, which counts as neither finished nor achieved.
    const states = rows.map((row) => taskOf(row)?.state);
    const achieved = states.indexOf(TaskState.Achieved);
    // The first claimable goal wins, then the present selection if that row exists, then row 0.
    // With Finished, Accepted, Achieved and index 1 selected, the selection moves to 2.
    this.selected = achieved >= 0 ? achieved : this.selected in rows ? this.selected : 0;
    // The cells compare their type with `this.type`, so the wheel has to be refreshed after that
    // changes.
    this.wheel.refresh();
    const tabs = rows.map(({ title }, index) => ({
      title,
      isDone: states[index] === TaskState.Finished,
      hasNews: states[index] === TaskState.Achieved,
    }));
    GameUtil.setSelectableList(
      view.listTab,
      tabs,
      TargetTabItem,
      (index: number) => {
        // Doesn't call `show`, which would jump back to a claimable goal and keep the player from
        // looking at any other.
        this.selected = index;
        this.showChosen();
      },
      (index: number) => index === this.selected,
    );
    view.listTab.scrollTo(Math.max(0, this.selected - 1));
    view.imgKind.skin = MakeTotalTargetImgTitle[this.type];
    view.imgFigure.skin = MakeTotalTargetImgTalent[this.type];
    // Goals whose reward is still unclaimed count, too: 3 finished and 1 achieved out of 10 give
    // 4/10.
    view.lbCount.text = `已达成 ${tabs.filter(({ isDone, hasNews }) => isDone || hasNews).length}/${tabs.length}`;
    this.showChosen();
  }

  /**
   * Null if the type has no goals or the selected goal has no task; the details and the button are
   * then hidden, and taps are ignored.
   */
  private get chosen() {
    const row = this.rows.at(this.selected);
    const task = row && taskOf(row);
    return task ? { row, task, progress: longToNumber(task.progress), need: row.finishCondition.target } : null;
  }

  private showChosen() {
    const { view, chosen } = this;
    view.boxDetail.visible = view.btnTake.visible = !!chosen;
    if (!chosen) return;
    const { row, task, progress, need } = chosen;
    showTarget(view, row, progress, need);
    // Progress decides as well as the state: at 10 of 10, the button offers the reward even if the
    // task's state isn't `Achieved` yet. The badge follows the state alone.
    const canClaim = progress >= need && task.state < TaskState.Finished;
    const hasNews = task.state === TaskState.Achieved;
    showTargetButton(view.btnTake, canClaim ? TaskState.Achieved : task.state, { hasNews });
    // The button stays enabled after the reward is claimed: a tap then tells the player so.
    view.btnTake.disabled = false;
  }

  /**
   * Finished tasks are handled first, because their progress may still meet the need and would
   * otherwise request the reward again. An unreached goal leads to its `targetLocation`; without
   * one, the tap does nothing.
   */
  private act(event: PointerEvent) {
    if (!this.chosen) return;
    const { row, task, progress, need } = this.chosen;
    if (task.state >= TaskState.Finished) UIHelper.showTips(Lang.w177);
    else if (progress >= need) TaskProxy.re.taskReward(CmdTaskType.targetTask, task.taskRefId);
    else if (row.targetLocation) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(row.targetLocation), event);
  }
}
