/** A kind of targets on the wheel, with a badge while one of them can be claimed. */
import { MakeTotalTargetName } from '../../../../core/defs/Labels';
import { RPMgr } from '../../../../framework/RPMgr';
import { MakeTotalTargetItemUI } from '../../../../gen/ui/ui/makeMoney/item/MakeTotalTargetItemUI';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import type { CircularCell } from '../../common/component/CircularSelector';

export class MakeTotalTargetItem extends MakeTotalTargetItemUI implements CircularCell {
  override $varName = 'MakeTotalTargetItem';
  readonly radius = 84;
  private isSelected = false;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.imgBg.skin = `ui/makeMoney/zjmb_05${selected ? '' : '_1'}.png`;
  }

  setData(type: number, selected: boolean) {
    this.selected = selected;
    this.lbName.text = MakeTotalTargetName[type];
    RPMgr.setIcon(TaskProxy.re.isMakeMoneyTargetTypeRed(type), this);
  }

  copy() {
    return new MakeTotalTargetItem();
  }
}
