/** A letter in the mailbox: sealed or opened, and whether a gift waits in it. */
import { Second } from '../../../../core/defs/Constants';
import { eEMAIL_READ_STATE } from '../../../../core/defs/eEMAIL_READ_STATE';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import { EmailItemUI } from '../../../../gen/ui/ui/email/item/EmailItemUI';
import type { EmailData } from '../../../../model/email/EmailData';

/** Pale, as there is nothing left to do. */
const DONE = 0.6;

export class EmailItem extends EmailItemUI {
  setData(email: EmailData) {
    this.lbTitle.text = email.vo.title;
    this.lbDate.text = TimerUtils.timeFormat(Number(email.vo.sendTime), 'yyyy-MM-dd');
    this.imgUnread.visible = email.readType === eEMAIL_READ_STATE.UNREAD;
    this.imgRead.visible = !this.imgUnread.visible;
    this.imgGift.visible = email.hasGift;
    this.alpha = email.isWaiting ? 1 : DONE;
    timer.loop(Second, this, this.showTimeLeft, [email]);
    this.showTimeLeft(email);
  }

  private showTimeLeft(email: EmailData) {
    this.lbTimeLeft.text = `${Lang.p366}：${email.timeLeft}`;
  }
}
