/** The badge of the mail icon: a letter is unread, or a gift waits in one. */
import { eEMAIL_READ_STATE } from '../../../core/defs/eEMAIL_READ_STATE';
import { eFnId } from '../../../core/defs/eFnId';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class EmailFn extends RPBaseFn {
  protected override onCheck() {
    const emails = EmailProxy.re.getEmailList();
    const isWaiting = emails.some(({ readType, hasGift }) => readType === eEMAIL_READ_STATE.UNREAD || hasGift);
    this.toggle(isWaiting, this.prePath());
    return true;
  }
}

class EmailCtrl extends RPBaseCtrl {
  private readonly fn = new EmailFn(this, eFnId.email);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.email, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.email, (open) => this.fn.checkByUI(open));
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
