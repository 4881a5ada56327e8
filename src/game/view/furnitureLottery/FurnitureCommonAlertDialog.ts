/** An alert that can open while another one is still closing: the stack keeps one screen of each name. */
import { CommonAlertDialog } from '../../../mg/view/tips/CommonAlertDialog';

export class FurnitureCommonAlertDialog extends CommonAlertDialog {
  static override readonly NAME = 'FurnitureCommonAlertDialog';
}
