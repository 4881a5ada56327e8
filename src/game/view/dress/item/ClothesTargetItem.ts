/** List entry for a wardrobe goal (衣饰目标), which has a whole suit as its reward. */
import { ClothesTargetItemUI } from '../../../../gen/ui/ui/dress/item/ClothesTargetItemUI';
import type { ClothesTargetRef } from '../../../../model/dress/ClothesTargetMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';

/**
 * Fills the entry from the goal's configuration, and takes the mark for a finished goal from the
 * player's task of the same ID. Selection is switched separately, without reading the task again.
 */
export class ClothesTargetItem extends ClothesTargetItemUI {
  override $varName = 'ClothesTargetItem';

  setData({ id, icon, name }: ClothesTargetRef) {
    this.imgItemIcon.skin = PathUtil.getSuitIcon(icon);
    // A goal without task info counts as unfinished, because `undefined` doesn't equal `Finished`.
    this.imgGot.visible = TaskProxy.re.getTaskInfo(CmdTaskType.clothesTarget, id)?.state === TaskState.Finished;
    this.lblTaskName.text = name;
  }

  select(selected: boolean) {
    this.imgSel.visible = selected;
  }
}
