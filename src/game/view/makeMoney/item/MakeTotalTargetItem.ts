/** A kind of targets on the wheel, with a badge while one of them can be claimed. */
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
