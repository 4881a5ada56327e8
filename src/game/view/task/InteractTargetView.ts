/** Screen with social tasks (互动目标), such as making friends: a list of rewards, and the task for the selected reward. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InteractTargetViewUI } from '../../../gen/ui/ui/task/InteractTargetViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { InteractTargetMgr, type InteractTargetRef } from '../../../model/task/InteractTargetMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { interactTargetCtrlFn } from './interactTargetCtrlFn';
import { InteractTargetItem } from './item/InteractTargetItem';
import { showTargetButton } from './targetButton';

/**
 * Leads the player through the social tasks one group at a time. The screen requests the tasks
 * when it opens, and once they have arrived, `update` loads the current group, selects a reward
 * and sets up the list, while `show` fills in the details of the selected row. List, arrows and
 * button share `rows` and `selected`, so an index is only valid for the group loaded last. The
 * button either claims a reward or closes the screen and jumps to where the task can be done. When
 * no group is left, `update` closes the screen.
 */
const { interactTarget } = CmdTaskType;
/**
 * `IN_SIGHT` is the number of entries that fit into the list at once. Only a longer list can be
 * dragged and gets arrows.
 */
const [IN_SIGHT, CELL] = [5, 132];
/** How many list entries stay visible before the selected one when the list scrolls to it. */
const BEFORE = 2;

const taskOf = ({ id }: InteractTargetRef) => TaskProxy.re.getTaskInfo(interactTarget, id);
/**
 * False for a task that `TaskProxy` doesn't know.
 */
const isAchieved = (row: InteractTargetRef) => taskOf(row)?.state === TaskState.Achieved;

/** Returns the first group of tasks in which the player hasn't claimed all rewards. */
function openStage(): InteractTargetRef[] {
  const { it } = InteractTargetMgr;
  const first = TaskProxy.re.getTaskInfos(interactTarget).find(({ state }) => state !== TaskState.Finished);
  // Undefined if no unfinished task is found. No numbered group matches that, so the result is an
  // empty list, on which `update` closes the screen.
  const stage = first && it.getRefById(first.taskRefId)?.group;
  // `filter` creates a new array, so sorting it doesn't change the order of the shared `refArr`.
  return it.refArr.filter(({ group }) => group === stage).sort((a, b) => a.sort - b.sort);
}

export class InteractTargetView extends BaseMediator<InteractTargetViewUI> {
  static override readonly NAME = 'InteractTargetView';
  static override readonly fnId = eFnId.interactTarget;
  override readonly layout = InteractTargetViewUI;

  protected override _isEventSwitch = true;
  private rows: InteractTargetRef[] = [];
  private selected = -1;
  /** True once the server has sent the tasks. Until then, this screen ignores other messages about tasks. */
  private isListed = false;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid200, this.view.btn);
  }

  override onInitUI() {
    const { btn, imgPrize, btnLeft, btnRight, list, boxDetail } = this.view;
    // There is nothing to show before the server replies. `update` reveals the details later, and
    // `showArrows` decides about the arrows.
    boxDetail.visible = btnLeft.visible = btnRight.visible = false;
    btn.on(NodeEvent.Tap, this, this.act);
    imgPrize.on(NodeEvent.Tap, this, this.showPrize);
    btnLeft.on(NodeEvent.Tap, this, () => this.scrollBy(-1));
    btnRight.on(NodeEvent.Tap, this, () => this.scrollBy(1));
    list.scrollBar.changeHandler = () => this.showArrows();
    // This request removes the social tasks from `TaskProxy` until the server replies.
    TaskProxy.re.requestTaskInfoByType([interactTarget]);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.TaskInfoList]: () => {
      this.isListed = true;
      this.update();
    },
    // Claiming a reward can complete the group, so the whole list is set up again and not just one
    // row.
    [CmdCode.TaskReward]: () => {
      if (this.isListed) this.update();
    },
    [CmdCode.TaskInfoVobc]: ({ taskInfo }) => {
      // The message can also be about other kinds of tasks.
      if (this.isListed && taskInfo.some(({ type }) => type === interactTarget)) this.update();
    },
    // Updates only the selected reward. `update` could select another reward whenever the player's items change.
    [CmdCode.ItemBc]: () => this.rows.length && this.show(this.selected),
  };

  // ---- list of rewards

  private update() {
    const { list, boxDetail } = this.view;
    this.rows = openStage();
    const { rows } = this;
    // Runs before the early return, so that the badges also learn about the empty list after the
    // last group.
    interactTargetCtrlFn.toggleRows(rows.map(isAchieved));
    if (!rows.length) return this.destroy();
    boxDetail.visible = true;
    // A task that the client has no data for counts as still open.
    const isOpen = (row: InteractTargetRef) => (taskOf(row)?.state ?? TaskState.Accepted) === TaskState.Accepted;
    const achieved = rows.findIndex(isAchieved);
    // A reward that can be claimed comes first, then the first open task, and index 0 if there is
    // neither. For the states finished, accepted, achieved this selects index 2, although the task
    // at index 1 is still open.
    this.selected = achieved < 0 ? Math.max(0, rows.findIndex(isOpen)) : achieved;
    GameUtil.setListItemMiddle(list, rows.length, IN_SIGHT, CELL);
    list.scrollBar.disableDrag = rows.length <= IN_SIGHT;
    const select = (index: number) => this.show(index);
    // Reads the field at each call, so the `list.refresh()` in `show` is enough to move the mark
    // to another cell.
    const isSelected = (index: number) => index === this.selected;
    GameUtil.setSelectableList(list, rows, InteractTargetItem, select, isSelected, this.markCell.bind(this));
    // With index 4 selected, the list starts at 2. For 0 and 1 the difference would be negative,
    // so it starts at 0.
    list.scrollTo(Math.max(0, this.selected - BEFORE));
    this.show(this.selected);
    this.showArrows();
  }

  private markCell(cell: InteractTargetItem, index: number) {
    // The badge belongs to the row and not to the cell, so a cell is bound to the path of the row
    // that it currently shows.
    RPMgr.rebind(cell, interactTargetCtrlFn.getRowPath(index), null, { top: 9, right: 11 });
  }

  private scrollBy(cells: number) {
    const { list } = this.view;
    // The last start index that still fills the view: 7 rows give 2, while 5 or fewer give 0, so
    // the arrows can't scroll past the end.
    const last = Math.max(0, this.rows.length - IN_SIGHT);
    list.tweenTo(MathUtil.clamp(list.startIndex + cells, 0, last));
  }

  private showArrows() {
    const { list, btnLeft, btnRight } = this.view;
    const { value, max } = list.scrollBar;
    const first = list.startIndex;
    const isLong = this.rows.length > IN_SIGHT;
    // At position 0 nothing is hidden on the left, and at `max` nothing is hidden on the right.
    btnLeft.visible = isLong && value > 0;
    btnRight.visible = isLong && value < max;
    // An arrow carries a badge if a reward that can be claimed is out of sight on its side. With 7
    // rows and `first` at 1, the left arrow looks at index 0 and the right one at index 6.
    RPMgr.setIcon(this.rows.slice(0, first).some(isAchieved), btnLeft, null, { top: 20, right: 6 });
    RPMgr.setIcon(this.rows.slice(first + IN_SIGHT).some(isAchieved), btnRight, null, { top: 20, right: 6 });
  }

  // ---- selected reward

  private show(index: number) {
    const { list, lbPrize, lbCount, lbDesc, lbProgress, imgPrize, btn } = this.view;
    // Must be set before `list.refresh()`, which would otherwise mark the previous cell.
    this.selected = index;
    const row = this.rows[index];
    const task = taskOf(row);
    // Only the first item of a reward appears on this screen.
    const [prize] = ItemUtils.design2itemList(row.reward);
    const progress = longToNumber(task?.progress);
    list.refresh();
    // Puts each character on its own line, so that the name reads from top to bottom.
    lbPrize.text = [...prize.itemName].join('\n');
    lbCount.text = `${Lang.p317}:${prize.count}`;
    imgPrize.skin = prize.getItemIcon();
    lbDesc.text = row.desc;
    lbProgress.text = `(${progress}/${row.count})`;
    lbProgress.color = progress >= row.count ? '#3c8a4a' : '#f64b4b';
    showTargetButton(btn, task?.state);
  }

  private showPrize(event: PointerEvent) {
    // Before the tasks arrive there is no selected row, so both the row and the prize may be
    // missing here.
    const [prize] = ItemUtils.design2itemList(this.rows[this.selected]?.reward);
    if (prize) ItemUtils.showCustomItemDetailWithLog(prize, event);
  }

  private act(event: PointerEvent) {
    const row = this.rows[this.selected];
    // `selected` is -1 until the first `update`, so an early tap on the button does nothing.
    if (!row) return;
    if (isAchieved(row)) {
      BeMgr.it.bindCode(event.target, CmdCode.TaskReward, `任务ID:${row.id}`);
      // Nothing on the screen changes yet. The list is updated when the server's reply reaches
      // `reactions`.
      TaskProxy.re.taskReward(interactTarget, row.id);
      return;
    }
    // Closes this screen before the jump opens the next one. `row` was read earlier and stays
    // usable afterwards.
    this.destroy();
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(row.targetLocation, 10), event);
  }
}
