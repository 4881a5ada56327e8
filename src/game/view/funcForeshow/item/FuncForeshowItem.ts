/** Tab for one feature in the preview of features that open later. */
import { type FunctionForeshowRef, FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { RPMgr } from '../../../../framework/RPMgr';
import { FuncForeshowItemUI } from '../../../../gen/ui/ui/funcForeshow/item/FuncForeshowItemUI';
import { RPForeshowCtrl } from '../RPForeshowCtrl';

/**
 * Shows one feature as a tab button with its name and a badge; the owner of the tabs decides which
 * one is selected.
 */
export class FuncForeshowItem extends FuncForeshowItemUI {
  override $varName = 'FuncForeshowItem';

  setData({ refId }: FunctionForeshowRef) {
    this.btnTab.label = FunctionOpenRefMgr.it.getFunctionOpenRefById(refId)?.name ?? '';
    // Uses the same path that `ForeshowFn` toggles for this `refId`, so the badge follows the
    // state of this feature's gift.
    RPMgr.rebind(this, RPForeshowCtrl.getPath(refId));
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
