/**
 * Entry for one kind of goals, such as social goals, on the wheel in `MakeTotalTargetDialog`. It has a badge while the
 * player can claim a reward for such a goal.
 */
import { MakeTotalTargetName } from '../../../../core/defs/Labels';
import { RPMgr } from '../../../../framework/RPMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class MakeTotalTargetItem extends ChoicePlate {
  override $varName = 'MakeTotalTargetItem';

  setData(type: number, selected: boolean) {
    this.selected = selected;
    this.show(MakeTotalTargetName[type], `ui/makeMoney/kind_${type}.png`);
    RPMgr.setIcon(TaskProxy.re.isMakeMoneyTargetTypeRed(type), this);
  }

  copy() {
    return new MakeTotalTargetItem();
  }
}
