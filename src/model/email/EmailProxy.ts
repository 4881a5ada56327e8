/** State and requests of mail (邮件). A message counts as read, claimed or deleted once the server has confirmed it. */
import { eEMAIL_STATE } from '../../core/defs/eEMAIL_STATE';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type { CmdEmailAddBC, CmdEmailListRspMsg, CmdEmailReceiveRspMsg, CmdEmailVO } from '../../gen/proto/email_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { EmailData } from './EmailData';

declare global {
  interface NewsBodies {
    [CmdCode.EmailReceive]: CmdEmailReceiveRspMsg;
  }
}

export class EmailProxy extends BaseProxy {
  static override readonly NAME = 'EmailProxy';

  static get re() {
    return registered(this);
  }

  /** Messages in the order in which they arrived. */
  private emails: EmailData[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.EmailAddBc, this, this.onAdded);
    EventCenter.ED.on(NotifyName.EmailExpire, this, this.onExpired);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.EmailList, fn: (reply: CmdEmailListRspMsg) => this.onList(reply) };
  }

  override clear() {
    this.emails = [];
  }

  // ---- stored mail

  getEmailList(): readonly EmailData[] {
    return this.emails;
  }

  getEmail(emailId: number) {
    return this.emails.find((email) => email.emailId === emailId) ?? null;
  }

  /** Adds messages. Those that the client already has are updated. */
  setEmail(records: readonly CmdEmailVO[]) {
    for (const record of records) {
      const known = this.getEmail(record.emailId);
      if (known) known.vo = record;
      else this.emails.push(new EmailData(record));
      ExpireTimerProxy.re.add(record.expireTime, { name: NotifyName.EmailExpire, body: record.emailId });
    }
  }

  setEmailState(emailId: number, state: eEMAIL_STATE) {
    this.getEmail(emailId)?.setState(state);
  }

  removeEmail(emailId: number) {
    const email = this.getEmail(emailId);
    if (!email) return;
    this.emails = this.emails.filter((other) => other !== email);
    email.destroy();
  }

  // ---- requests

  async cmdEmailReadReqMsg(emailId: number) {
    const reply = await SocketClient.it.send(CmdCode.EmailRead, { emailId });
    this.setEmailState(reply.emailId, eEMAIL_STATE.READ);
    this.sendNotification(CmdCode.EmailRead);
  }

  /** Claims the items of one message, or of all messages if no ID is given. */
  async cmdEmailReceiveReqMsg(emailId?: number) {
    const reply = await SocketClient.it.send(CmdCode.EmailReceive, { emailId });
    for (const id of reply.receiveIds) this.setEmailState(id, eEMAIL_STATE.RECEIVE);
    showGains(reply.reward);
    this.sendNotification(CmdCode.EmailReceive, reply);
  }

  /** Deletes one message, or all messages if no ID is given. */
  async cmdEmailDeleteReqMsg(emailId?: number) {
    const { deleteIds } = await SocketClient.it.send(CmdCode.EmailDelete, { emailId });
    for (const id of deleteIds) this.removeEmail(id);
    this.sendNotification(CmdCode.EmailDelete);
  }

  // ---- replies and pushes

  private onList({ email }: CmdEmailListRspMsg) {
    this.setEmail(email);
    this.sendNotification(CmdCode.EmailList);
  }

  private onAdded({ email }: CmdEmailAddBC) {
    if (email) this.setEmail([email]);
    this.sendNotification(CmdCode.EmailAddBc);
  }

  private onExpired(emailId: number) {
    const email = this.getEmail(emailId);
    // The server may have given the message more time since this timer was set.
    if (email && email.vo.expireTime <= TimerUtils.serverTime) this.removeEmail(emailId);
  }
}
