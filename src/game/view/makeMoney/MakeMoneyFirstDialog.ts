/** Dialog that explains once that players get a reward each time their shops reach a certain income (赚钱目标). */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { MakeMoneyFirstDialogUI } from '../../../gen/ui/ui/makeMoney/MakeMoneyFirstDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { MakeMoneyTargetDialog } from './MakeMoneyTargetDialog';

/**
 * Shows a text from the game's constants and a button that closes the dialog. It saves a flag as
 * soon as it is set up, and `finalClose` leads on to `MakeMoneyTargetDialog`.
 */
export class MakeMoneyFirstDialog extends BaseMediator<MakeMoneyFirstDialogUI> {
  static override readonly NAME = 'MakeMoneyFirstDialog';
  override readonly layout = MakeMoneyFirstDialogUI;

  override onInitUI() {
    this.view.lbTip.text = GameUtil.getConstantRefValue('MoneyTargetTip');
    this.view.btnGo.on(NodeEvent.Tap, this, () => this.destroy());
    // Saved on opening rather than on the tap, so the flag doesn't depend on how the dialog is
    // closed. The value is a string, not a boolean.
    CommonProxy.re.sendPlayerAppendInfoSave('FirstOpenMakeMoneyTarget', 'false');
  }

  override finalClose() {
    ViewMgr.it.push(MakeMoneyTargetDialog);
  }
}
