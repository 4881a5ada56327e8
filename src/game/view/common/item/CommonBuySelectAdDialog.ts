/** Fills a counted resource up where an advertisement may bring one as well. */
import { CommonBuySelectDialog } from './CommonBuySelectDialog';

declare global {
  interface ScreenArgs {
    CommonBuySelectAdDialog: [use: number, counted: number];
  }
}

export class CommonBuySelectAdDialog extends CommonBuySelectDialog {
  static override readonly NAME = 'CommonBuySelectAdDialog';
}
