/** Screen with the wardrobe goals (衣饰目标): tasks with suits as rewards. A character wears the selected goal's suit. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothesTargetViewUI } from '../../../gen/ui/ui/dress/ClothesTargetViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ClothesTargetMgr, type ClothesTargetRef } from '../../../model/dress/ClothesTargetMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { isOnlyCoins } from '../../../model/item/isOnlyCoins';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { showTargetButton } from '../task/targetButton';
import { clothesTargetCtrlFn } from './clothesTargetCtrlFn';
import { ClothesTargetItem } from './item/ClothesTargetItem';

const { clothesTarget } = CmdTaskType;
/** Number of goals that are visible at the same time, and the width of each. */
const [IN_SIGHT, CELL] = [3, 143];
/** Milliseconds of loading before the loading icon appears. */
const PATIENCE = 200;
const TURN = 1000;

const taskOf = ({ id }: ClothesTargetRef) => TaskProxy.re.getTaskInfo(clothesTarget, id);
const isAchieved = (row: ClothesTargetRef) => taskOf(row)?.state === TaskState.Achieved;

function openTargets(): ClothesTargetRef[] {
  const rows = TaskProxy.re
    .getTaskInfos(clothesTarget)
    .filter(({ state }) => state !== TaskState.Finished)
    .flatMap(({ taskRefId }) => ClothesTargetMgr.it.getRefById(taskRefId) ?? []);
  const inOrder = Compare.start((row: ClothesTargetRef) => taskOf(row)?.state ?? 0)
    .then(({ sort }) => sort)
    .end();
  return rows.sort(inOrder);
}

export class ClothesTargetView extends BaseMediator<ClothesTargetViewUI> {
  static override readonly NAME = 'ClothesTargetView';
  static override readonly fnId = eFnId.clothesTarget;
  override readonly layout = ClothesTargetViewUI;

  private rows: ClothesTargetRef[] = [];
  private selected = -1;
  /** True once the goals have loaded or failed to load. Before that, an empty list must not close the screen. */
  private isAnswered = false;
  /** Counts the suits that this screen loads. The loading icon disappears only when the latest suit has loaded. */
  private asked = 0;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid217, this.view.btn);
  }

  override onInitUI() {
    this.view.btn.on(NodeEvent.Tap, this, this.onAction);
    const answered = () => {
      this.isAnswered = true;
      if (!this._isClose) this.update();
    };
    // If the request fails, the screen shows the list of goals that the proxy loaded earlier.
    TaskProxy.re.requestTaskInfoByType([clothesTarget]).then(answered, answered);
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.TaskInfoList, CmdCode.TaskReward, CmdCode.TaskInfoVobc], () => {
      if (this.isAnswered) this.update();
    }),
    [CmdCode.ItemBc]: (changed) => {
      // Coins change all the time, and each update would load the character's clothes again.
      if (this.isAnswered && !isOnlyCoins(changed)) this.update();
    },
  };

  override onClose() {
    super.onClose();
    this.asked++;
    Tween.clearAll(this.view.viewLoading);
  }

  // ---- list of wardrobe goals

  private update() {
    const { list } = this.view;
    this.rows = openTargets();
    clothesTargetCtrlFn.toggleRows(this.rows.map(isAchieved));
    if (!this.rows.length) return this.destroy();
    list.width = Math.min(this.rows.length, IN_SIGHT) * (CELL + list.spaceX) - list.spaceX;
    const select = (index: number) => {
      if (index !== this.selected) this.show(index);
    };
    const isSelected = (index: number) => index === this.selected;
    GameUtil.setSelectableList(list, this.rows, ClothesTargetItem, select, isSelected, this.markRow.bind(this));
    const before = this.selected;
    // At first, selects a goal whose reward can be claimed, even if goals in progress come before it in the list.
    if (this.selected < 0) this.selected = this.rows.findIndex(isAchieved);
    // A goal is removed from the list when its reward is claimed. If it was the last one, selects the goal before it.
    const index = Math.min(Math.max(0, this.selected), this.rows.length - 1);
    // Scrolls only to a new selection, so that updates don't move the list.
    if (index !== before) list.scrollTo(index);
    this.show(index);
  }

  private markRow(cell: ClothesTargetItem, index: number) {
    RPMgr.rebind(cell, clothesTargetCtrlFn.getRowPath(index), null, { top: 9, right: 11 });
  }

  // ---- selected wardrobe goal

  private show(index: number) {
    const { lblItemName, lblTaskDesc, lblTargetNum, viewStar, list } = this.view;
    const row = this.rows[index];
    const [reward] = ItemUtils.design2itemList(row.reward);
    const suitId = DressUtil.getSuitIdByItemId(reward?.itemRefId ?? 0);
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    const progress = Number(taskOf(row)?.progress ?? 0);
    this.selected = index;
    list.refresh();
    lblItemName.text = [...(suit?.name ?? '')].join('\n');
    lblTaskDesc.text = row.desc;
    lblTargetNum.text = `(${progress}/${row.count})`;
    lblTargetNum.color = progress >= row.count ? '#3c8a4a' : '#f64b4b';
    DressUtil.setStarByCount(viewStar, suit?.order ?? 0, true);
    showTargetButton(this.view.btn, taskOf(row)?.state);
    this.showSuit(suit?.clothingRefIds ?? []);
  }

  private showSuit(clothes: readonly number[]) {
    const { boxAvatar, viewLoading } = this.view;
    const asked = ++this.asked;
    let isLoaded = false;
    DressHelper.putModelWithClothes(boxAvatar, clothes, () => {
      if (asked !== this.asked) return;
      isLoaded = true;
      viewLoading.visible = false;
      Tween.clearAll(viewLoading);
    });
    timer.once(PATIENCE, this, () => {
      if (isLoaded || asked !== this.asked) return;
      viewLoading.visible = true;
      viewLoading.rotation = 0;
      Tween.to(viewLoading, { rotation: 360 }, TURN, { repeat: true });
    });
  }

  private onAction(event: PointerEvent) {
    const row = this.rows[this.selected];
    if (!row) return;
    if (isAchieved(row)) {
      BeMgr.it.bindCode(event.target, CmdCode.TaskReward, `任务ID:${row.id}`);
      TaskProxy.re.taskReward(clothesTarget, row.id);
      return;
    }
    ViewMgr.it.popByName(ClothesTargetView.NAME);
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(row.targetLocation, 10), event);
  }
}
