/** Alert above all other screens. It can ask a second question while a `CommonAlertDialog` is open. */
import { ELayerType } from '../common/ELayerType';
import { CommonAlertDialog } from './CommonAlertDialog';

export class CommonAlertTopDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'CommonAlertTopDialog';

  override getLayerType() {
    return ELayerType.Top;
  }
}
