/**
 * List entry for a message in the player's mail. Its icons show whether it is unread, and whether it has items to
 * claim.
 */
import { eEMAIL_READ_STATE } from '../../../../core/defs/eEMAIL_READ_STATE';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { EmailItemUI } from '../../../../gen/ui/ui/email/item/EmailItemUI';
import type { EmailData } from '../../../../model/email/EmailData';
import { countDown } from '../../common/countDown';

/** Opacity of messages that are read and have no items to claim. */
const DONE = 0.6;

export class EmailItem extends EmailItemUI {
  setData(email: EmailData) {
    this.lbTitle.text = email.vo.title;
    this.lbDate.text = TimerUtils.timeFormat(Number(email.vo.sendTime), 'yyyy-MM-dd');
    this.imgUnread.visible = email.readType === eEMAIL_READ_STATE.UNREAD;
    this.imgRead.visible = !this.imgUnread.visible;
    this.imgGift.visible = email.hasGift;
    this.alpha = email.isWaiting ? 1 : DONE;
    const caption = `${Lang.p366}：`;
    const textOf = (left: number) => caption + TimerUtils.leftTimer(left, Lang.m243);
    countDown(this.lbTimeLeft, () => email.endTime, caption + Lang.p365, textOf);
  }
}
