/** The badge of the mail icon: a letter is unread, or a gift waits in one. */
import { eFnId } from '../../../core/defs/eFnId';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class EmailFn extends RPBaseFn {
  protected override onCheck() {
    const isOn = EmailProxy.re.getEmailList().some(({ isWaiting }) => isWaiting);
    return this.toggle(isOn, this.prePath());
  }
}

class EmailCtrl extends RPBaseCtrl {
  private readonly fn = new EmailFn(this, eFnId.email);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.email, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.email, (open) => {
      this.fn.checkByUI(open);
      // Deleting a letter is no news for badges: the icon follows once the mailbox closes.
      if (!open) this.throttle();
    });
    return wishes;
  }

  override init() {
    this.fn.check();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const emailCtrl = new EmailCtrl();
