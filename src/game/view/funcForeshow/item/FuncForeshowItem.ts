/** An announced function in the row above its picture. */
import { type FunctionForeshowRef, FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { RPMgr } from '../../../../framework/RPMgr';
import { FuncForeshowItemUI } from '../../../../gen/ui/ui/funcForeshow/item/FuncForeshowItemUI';
import { RPForeshowCtrl } from '../RPForeshowCtrl';

export class FuncForeshowItem extends FuncForeshowItemUI {
  override $varName = 'FuncForeshowItem';

  setData({ refId }: FunctionForeshowRef) {
    const path = RPForeshowCtrl.getPath(refId);
    this.btnTab.label = FunctionOpenRefMgr.it.getFunctionOpenRefById(refId)?.name ?? '';
    RPMgr.removeNode(path);
    RPMgr.setNode(this, path);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
