/**
 * Entry for one kind of total goals (总目标) on the wheel where the player selects one. It has a badge while a reward can
 * be claimed.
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
