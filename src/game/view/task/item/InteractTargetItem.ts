/** List entry for a social task (互动目标): shows its reward, and whether the player has claimed it. */
import { InteractTargetItemUI } from '../../../../gen/ui/ui/task/item/InteractTargetItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { InteractTargetRef } from '../../../../model/task/InteractTargetMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';

/**
 * Fills the entry from a single config row, while the selection frame is switched separately
 * through `select`, so `setData` leaves the frame as it was.
 */
export class InteractTargetItem extends InteractTargetItemUI {
  override $varName = 'InteractTargetItem';

  setData({ id, name, reward }: InteractTargetRef) {
    const [prize] = ItemUtils.design2itemList(reward);
    this.imgQuality.skin = PathUtil.getItemQualityBg(prize.order);
    this.imgItem.skin = prize.getItemIcon();
    // Without any stored task info, the comparison is with undefined and gives false, so the
    // reward counts as not yet claimed.
    this.imgGot.visible = TaskProxy.re.getTaskInfo(CmdTaskType.interactTarget, id)?.state === TaskState.Finished;
    this.lbName.text = name;
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }
}
