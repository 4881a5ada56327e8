/**
 * Alert of the furniture draw. It has its own name because only one screen of each name can be open, and it may open
 * while another alert is still closing.
 */
import { CommonAlertDialog } from '../../../mg/view/tips/CommonAlertDialog';

export class FurnitureCommonAlertDialog extends CommonAlertDialog {
  static override readonly NAME = 'FurnitureCommonAlertDialog';
}
