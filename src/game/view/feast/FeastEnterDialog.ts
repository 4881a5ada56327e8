/**
 * Dialog that explains the welcome feast (接风宴), for which guilds find ingredients and lay tables. It opens once a day.
 */
import { NodeEvent } from '../../../engine';
import { FeastEnterDialogUI } from '../../../gen/ui/ui/feast/FeastEnterDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonProxy } from '../../../model/common/CommonProxy';

/** Key under which the server stores when the player last saw this dialog. */
export const ENTERED = 'FeastTime';

export class FeastEnterDialog extends BaseMediator<FeastEnterDialogUI> {
  static override readonly NAME = 'FeastEnterDialog';
  override readonly layout = FeastEnterDialogUI;

  override onInitUI() {
    this.view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    CommonProxy.re.dayFirstUpdate(ENTERED);
  }
}
