/** One message of the player's mail (邮件). */
import { create } from '@bufbuild/protobuf';
import { MailRefMgr } from '../../core/config/MailRefMgr';
import { eEMAIL_ACCESSORY_STATE } from '../../core/defs/eEMAIL_ACCESSORY_STATE';
import { eEMAIL_READ_STATE } from '../../core/defs/eEMAIL_READ_STATE';
import { eEMAIL_RECEIVE_STATE } from '../../core/defs/eEMAIL_RECEIVE_STATE';
import { eEMAIL_STATE } from '../../core/defs/eEMAIL_STATE';
import { Lang } from '../../core/text/Lang';
import { type CmdEmailVO, CmdEmailVOSchema } from '../../gen/proto/email_pb';
import { ItemUtils } from '../item/ItemUtils';

export class EmailData {
  constructor(public vo: CmdEmailVO) {}

  get emailId() {
    return this.vo.emailId;
  }

  get readType() {
    return this.vo.state === eEMAIL_STATE.UNREAD ? eEMAIL_READ_STATE.UNREAD : eEMAIL_READ_STATE.READ;
  }

  get accessoryType() {
    return this.vo.attachment.trim() ? eEMAIL_ACCESSORY_STATE.HAVE : eEMAIL_ACCESSORY_STATE.NONE;
  }

  get receiveType() {
    return this.vo.state === eEMAIL_STATE.RECEIVE ? eEMAIL_RECEIVE_STATE.ALREADY : eEMAIL_RECEIVE_STATE.NOT_YET;
  }

  /** True if the message contains items that the player hasn't claimed yet. */
  get hasGift() {
    return this.accessoryType === eEMAIL_ACCESSORY_STATE.HAVE && this.receiveType === eEMAIL_RECEIVE_STATE.NOT_YET;
  }

  /** True if the message is unread, or has items to claim. */
  get isWaiting() {
    return this.readType === eEMAIL_READ_STATE.UNREAD || this.hasGift;
  }

  get items() {
    return ItemUtils.design2itemList(this.vo.attachment.trim());
  }

  /** Time at which the message is deleted automatically, in milliseconds since 1970. */
  get endTime() {
    return Number(this.vo.expireTime);
  }

  getMailHead() {
    return this.template ? this.template.mailHead : this.vo.mailHead || Lang.m244;
  }

  getSignature() {
    return this.template ? this.template.signature : this.vo.signature || Lang.m245;
  }

  private get template() {
    return MailRefMgr.it.getMailRef(this.vo.emailRefId);
  }

  setState(state: eEMAIL_STATE) {
    this.vo.state = state;
  }

  /** Clears a deleted message. The object stays usable, because an open dialog may still show it. */
  destroy() {
    this.vo = create(CmdEmailVOSchema);
  }
}
