/**
 * Dialog that opens if the player lacks tickets for the furniture draw. It has its own name because another alert may
 * still be closing, and only one screen of each name can be open.
 */
import { CommonAlertDialog } from '../../../mg/view/tips/CommonAlertDialog';

export class FurnitureCommonAlertDialog extends CommonAlertDialog {
  static override readonly NAME = 'FurnitureCommonAlertDialog';
}
