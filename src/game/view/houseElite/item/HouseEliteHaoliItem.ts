/** Tab button for a large reward in the club for paying players. Shows how much players must pay to get it. */
import { Lang } from '../../../../core/text/Lang';
import { RPMgr } from '../../../../framework/RPMgr';
import { HouseEliteHaoliItemUI } from '../../../../gen/ui/ui/houseElite/item/HouseEliteHaoliItemUI';
import type { HouseEliteTaskRef } from '../../../../model/houseElite/HouseEliteActivityVO';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { stateOf } from '../sub/HouseElitePage';

export class HouseEliteHaoliItem extends HouseEliteHaoliItemUI {
  override $varName = 'HouseEliteHaoliItem';

  /** Hides this button if `task` is undefined. */
  setData(task: HouseEliteTaskRef | undefined, isSelected: boolean) {
    this.visible = !!task;
    if (!task) return;
    this.lbName.text = task.title;
    this.lbNeed.text = `满${task.needCount}${Lang.local_money_name}`;
    this.lbName.color = isSelected ? '#fff3d6' : '#5a3a22';
    this.lbNeed.color = isSelected ? '#fff3d6' : '#8a6a4a';
    this.imgBg.skin = `ui/houseElite/lxhl_05${isSelected ? '' : '_1'}.png`;
    RPMgr.setIcon(stateOf(task.refId) === TaskState.Achieved, this);
  }
}
