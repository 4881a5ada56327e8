/** Sample data with which `npm run shot` draws the screens of the mailbox and single messages. */
import { create } from '@bufbuild/protobuf';
import { Day } from '../../src/core/defs/Constants';
import { eEMAIL_STATE } from '../../src/core/defs/eEMAIL_STATE';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { type CmdEmailVO, CmdEmailVOSchema } from '../../src/gen/proto/email_pb';
import { EmailProxy } from '../../src/model/email/EmailProxy';
import type { Init } from '../../src/runtime/net/protocol/protocol';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // On claimed items, a stamp covers the number of items (`labNum`). This is intended.
  EmailDetailView$taken: { texts: ['labNum'] },
};

const { UNREAD, READ, RECEIVE } = eEMAIL_STATE;

const gift = { title: '中秋灯会答谢', attachment: '1_100002_200,1_200011_3,1_200127_9' };
const notice = { title: '集市将于明日辰时翻修', content: '翻修约需两个时辰，其间铺子照常进账。' };
const long = {
  title: '关于金陵城南十二坊联合举办百家铺子迎春赛会的通告',
  content: '街坊们都夸您的铺子<font color="#b23a22">货真价实</font>，童叟无欺。'.repeat(20),
  attachment: Array.from({ length: 9 }, (_, index) => `1_${100001 + (index % 2)}_${9 ** (index + 1)}`).join(','),
};

/** Replaces all messages in the mailbox. */
function fill(...emails: Init<CmdEmailVO>[]) {
  const now = TimerUtils.serverTime;
  const record = (email: Init<CmdEmailVO>, index: number) => {
    const [sendTime, expireTime] = [BigInt(now - index * Day), BigInt(now + 7 * Day)];
    return create(CmdEmailVOSchema, { emailId: index + 1, content: '秋月正圆。', sendTime, expireTime, ...email });
  };
  EmailProxy.re.clear();
  EmailProxy.re.setEmail(emails.map(record));
}

const open = (email: Init<CmdEmailVO>) => () => {
  fill(email);
  return EmailProxy.re.getEmail(1);
};

export const EmailView = () =>
  fill(
    { ...gift, state: RECEIVE },
    { ...notice, state: READ },
    { ...gift, state: READ },
    { ...gift, state: UNREAD },
    notice,
  );
export const EmailView$empty = () => fill();
export const EmailView$one = () => fill(notice);
export const EmailView$many = () => fill(...Array.from({ length: 300 }, () => long));

export const EmailDetailView = open(gift);
export const EmailDetailView$notice = open(notice);
export const EmailDetailView$taken = open({ ...gift, state: RECEIVE });
export const EmailDetailView$long = open(long);
