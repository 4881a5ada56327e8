/** Alert that can be confirmed only after some seconds, so that the player reads it. */
import { Lang } from '../../../core/text/Lang';
import { type PointerEvent, timer } from '../../../engine';
import type { AlertFields } from './alertArgs';
import { CommonAlertDialog } from './CommonAlertDialog';

export class CommonTimerAlertDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'CommonTimerAlertDialog';

  private seconds = 0;
  private readyLabel = '';

  protected override fill(fields: AlertFields) {
    // Callers of this alert pass the number of seconds as `isSingleBtn`, which is a flag in other alerts.
    const { isSingleBtn: seconds, ...rest } = fields as AlertFields & { isSingleBtn?: unknown };
    super.fill(rest);
    this.readyLabel = fields.btnConfirmTitle || Lang.p300;
    this.seconds = Number(seconds) || 0;
    timer.clear(this, this.count);
    this.view.btnConfirm.disabled = this.view.btnConfirm.gray = this.seconds > 0;
    if (this.seconds <= 0) return;
    this.showSeconds();
    timer.loop(1000, this, this.count);
  }

  private count() {
    this.seconds--;
    this.showSeconds();
  }

  private showSeconds() {
    const { btnConfirm } = this.view;
    if (this.seconds > 0) {
      btnConfirm.label = this.seconds + Lang.p93;
      return;
    }
    timer.clear(this, this.count);
    btnConfirm.disabled = btnConfirm.gray = false;
    btnConfirm.label = this.readyLabel;
  }

  protected override onClickConfirm(event?: PointerEvent) {
    if (this.seconds <= 0) super.onClickConfirm(event);
  }

  override onClose() {
    timer.clear(this, this.count);
    super.onClose();
  }
}
