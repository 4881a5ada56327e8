/**
 * Entry for one kind of goals in the dialog for total goals (总目标), with a badge while one of their rewards can be
 * claimed.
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
