/** An alert above all other screens: a second question may come up while the first one stands. */
import { ELayerType } from '../common/ELayerType';
import { CommonAlertDialog } from './CommonAlertDialog';

export class CommonAlertTopDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'CommonAlertTopDialog';

  override getLayerType() {
    return ELayerType.Top;
  }
}
