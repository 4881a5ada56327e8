/** Dialog that explains how to get a payment link from customer service (支付教程). */
import { Lang } from '../../../core/text/Lang';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import type { AlertFields } from '../../../mg/view/tips/alertArgs';
import { CommonAlertDialog } from '../../../mg/view/tips/CommonAlertDialog';

/**
 * Reuses the common alert and changes only how it is filled: fixed texts, a single button, and
 * instructions written into the alert's HTML field after the base class has done its part.
 */
declare global {
  interface ScreenArgs {
    PayTipsDialog: readonly ['', confirm: () => void];
  }
}

const TEXT = { fontSize: 24, color: '#8a6a4a', align: 'left', leading: 20 } as const;

export class PayTipsDialog extends CommonAlertDialog {
  static override readonly NAME = 'PayTipsDialog';

  protected override fill(fields: AlertFields) {
    // The fixed values come after the spread, so they win over the caller's.
    super.fill({ ...fields, title: Lang.zz28, confirmTitle: Lang.zz30, isSingleBtn: true });
    const { htmlContent, lb1 } = this.view;
    htmlContent.style = TEXT;
    htmlContent.size(450, 150);
    htmlContent.pos(100, lb1.y + 100);
    ToolHtmlText.setHtml(htmlContent, Lang.zz29);
  }
}
