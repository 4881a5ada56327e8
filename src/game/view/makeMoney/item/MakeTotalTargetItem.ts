/** One kind of total goals on the selection wheel, with a badge while the reward of such a goal can be claimed. */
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
