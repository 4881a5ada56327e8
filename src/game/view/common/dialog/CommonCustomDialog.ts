/**
 * Dialog that asks for a confirmation. It has its own name, so that it can open while a `CommonAlertDialog` is open.
 */
import type { Callback } from '../../../../engine';
import { toAlertArgs } from '../../../../mg/view/tips/alertArgs';
import { CommonAlertDialog } from '../../../../mg/view/tips/CommonAlertDialog';

declare global {
  interface ScreenArgs {
    CommonCustomDialog: readonly [text: string, title?: string, confirm?: Callback | null];
  }
}

export class CommonCustomDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'CommonCustomDialog';

  override dealArgs([content, title, confirmCallback]: [string, string?, (Callback | null)?]) {
    return toAlertArgs({ content, title, confirmCallback });
  }
}
