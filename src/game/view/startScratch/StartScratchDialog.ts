/** Dialog for the scratch gift (刮刮有礼), which players can claim once after their first payment. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { StartScratchDialogUI } from '../../../gen/ui/ui/startScratch/StartScratchDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { StartScratchRechargeGiftRefMgr } from '../../../model/startScratch/StartScratchRechargeGiftRefMgr';
import { SCRATCH_GIFT, StartScratchRechargeProxy } from '../../../model/startScratch/StartScratchRechargeProxy';
import { listGoods } from '../item/item/listGoods';

/**
 * Lists the goods of the scratch gift and lets the player claim them. Whether this is possible
 * comes from the proxy, which is asked twice: at the start for the look of the button, and again
 * at the tap, because the answer can change while the dialog is open.
 */
const PER_ROW = 5;

export class StartScratchDialog extends BaseMediator<StartScratchDialogUI> {
  static override readonly NAME = 'StartScratchDialog';
  static override readonly fnId = eFnId.StartScratchRechargeGift;
  override readonly layout = StartScratchDialogUI;

  override onInitUI() {
    const { list, btnGo } = this.view;
    const reward = StartScratchRechargeGiftRefMgr.it.getRef(SCRATCH_GIFT)?.reward;
    listGoods(list, reward);
    ViewTipsHelper.listItemToCenter(list, PER_ROW);
    const isOpen = StartScratchRechargeProxy.re.isOpen();
    // A gray button keeps its tap handler, so that claim() can show a tip instead of doing
    // nothing.
    btnGo.gray = !isOpen;
    RPMgr.setIcon(isOpen, btnGo);
    btnGo.on(NodeEvent.Tap, this, this.claim);
  }

  private async claim() {
    const { re } = StartScratchRechargeProxy;
    if (!re.isOpen()) return UIHelper.showTips(Lang.x115);
    // Closes the dialog only after the request has succeeded. If it is rejected, the next line
    // doesn't run, and the player can try again.
    await re.sendStartScratchRechargeGiftGetMsg(SCRATCH_GIFT);
    this.destroy();
  }
}
