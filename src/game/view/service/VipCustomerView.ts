/** Dialog that tells players about customer service for VIPs (贵宾客服). */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { VipCustomerViewUI } from '../../../gen/ui/ui/service/VipCustomerViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/**
 * Opening the dialog is what marks it as seen: `onInitUI` stores a value in the player's saved
 * data unless one is there already. A tap on the box passes the tapped node to `BeMgr` under this
 * dialog's name and then destroys the dialog.
 */
export class VipCustomerView extends BaseMediator<VipCustomerViewUI> {
  static override readonly NAME = 'VipCustomerView';
  static override readonly fnId = eFnId.vipCustomer;
  override readonly layout = VipCustomerViewUI;

  override init() {
    super.init();
    this.toDialog(false, true);
  }

  override onInitUI() {
    this.view.box.on(NodeEvent.Tap, this, this.onTap);
    // Saves that the player has seen this dialog, so that its badge disappears.
    if (CommonProxy.re.getValue(CommonName.VipCustomerShow) !== null) return;
    // The request is sent only while nothing is stored, because any value other than null ends the
    // method above.
    CommonProxy.re.sendPlayerAppendInfoSave(CommonName.VipCustomerShow, '1');
  }

  private onTap({ target }: PointerEvent) {
    // Comes before `destroy`, so that the tapped node is read while the dialog still exists.
    BeMgr.it.bindView(VipCustomerView.NAME, BeTransVO.create(target));
    this.destroy();
  }
}
