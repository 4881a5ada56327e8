/** Badge (red dot) of the mail button: shown while a message is unread or has items to claim. */
import { eFnId } from '../../../core/defs/eFnId';
import { EmailProxy } from '../../../model/email/EmailProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class EmailFn extends RPBaseFn {
  protected override onCheck() {
    const isOn = EmailProxy.re.getEmailList().some(({ isWaiting }) => isWaiting);
    return this.toggle(isOn, this.prePath());
  }
}

class EmailCtrl extends RPFnCtrl {
  override readonly follows: Follows<EmailCtrl> = {
    throttle: ['EmailList', 'EmailRead', 'EmailReceive', 'EmailDelete', 'EmailAddBc', 'EmailExpire'],
  };
  protected readonly fn = new EmailFn(this, eFnId.email);
}

export const emailCtrl = new EmailCtrl();
