/** Tells once a day what the reception is about. */
import { NodeEvent } from '../../../engine';
import { FeastEnterDialogUI } from '../../../gen/ui/ui/feast/FeastEnterDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonProxy } from '../../../model/common/CommonProxy';

/** When she last saw it. */
export const ENTERED = 'FeastTime';

export class FeastEnterDialog extends BaseMediator<FeastEnterDialogUI> {
  static override readonly NAME = 'FeastEnterDialog';
  override readonly layout = FeastEnterDialogUI;

  override onInitUI() {
    this.view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    CommonProxy.re.dayFirstUpdate(ENTERED);
  }
}
