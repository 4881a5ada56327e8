/** Data tables of mail: its button on the city screen, the greeting and signature of messages, and error messages. */
import type { MailRef as Mail } from '../../src/core/config/MailRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { smallIcon, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.email, { ...smallIcon, name: '邮件', icon: 'email', order: 2, getWayRefId: 262 }),
];

export const MailRef: Mail[] = [{ refId: 1, mailHead: '新来的掌柜，万福：', signature: '南唐商会 会首' }];

export const ResultCodeRef: Result[] = [
  { refId: 1701, tip: '此邮件已不在邮箱中' },
  { refId: 1702, tip: '附件已经领取过了' },
  { refId: 1703, tip: '请先领取附件，再删除邮件' },
];
