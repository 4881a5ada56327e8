/** Button on a soulmate's screen that opens another screen, such as the soulmate's profile. */
import { NodeEvent } from '../../../../../engine';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SoulmatePlayerMainBtnItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmatePlayerMainBtnItemUI';
import type { SoulmatePlayerFunctionVO } from '../../SoulmatePlayerFunctionVO';

/**
 * Shows the name, picture and badge of one function and runs its `onJump` on a tap. The tap
 * handler is attached once and looks up the current `row`, so `setData` can be called repeatedly
 * without adding handlers.
 */
export class SoulmatePlayerMainBtnItem extends SoulmatePlayerMainBtnItemUI {
  override $varName = 'SoulmatePlayerMainBtnItem';
  private row: SoulmatePlayerFunctionVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => this.row?.onJump());
  }

  setData(row: SoulmatePlayerFunctionVO) {
    this.row = row;
    this.txtName.text = row.name;
    this.img.skin = row.skin;
    // An entry without a badge path must release the binding, or it would keep the badge of the
    // row shown before.
    if (row.rpPath) RPMgr.rebind(this, row.rpPath, null, { top: 0 });
    else RPMgr.release(this);
  }
}
