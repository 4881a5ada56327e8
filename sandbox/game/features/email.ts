/** Server side of mail (邮件): any feature can send a message with items to a player. The items can be claimed once. */
import { Day } from '../../../src/core/defs/Constants';
import { eEMAIL_STATE } from '../../../src/core/defs/eEMAIL_STATE';
import { escapeMarkup } from '../../../src/engine/text/escapeMarkup';
import type { CmdEmailVO } from '../../../src/gen/proto/email_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { summed } from '../goods';
import type { Player } from '../Player';

declare global {
  interface Deeds {
    /** Number of messages whose items the player has claimed. */
    letter: true;
  }
}

const GONE = 1701;
const CLAIMED = 1702;
const GIFT_WAITS = 1703;

export interface Letter {
  title: string;
  /** Text with markup such as `<br>`. Placeholders such as {0} are replaced by `values`. */
  text: string;
  /**
   * Texts for the placeholders, such as names that players have typed. They are escaped, so that they can't contain
   * markup.
   */
  values?: readonly unknown[];
  /** ID of a row in `MailRef`, if the message needs a special greeting and signature. */
  template?: number;
  /** Items that the player can claim, as text: "1_100002_50" is 50 diamonds. */
  goods?: string;
  /** Days until the message is deleted. The default is a week. */
  days?: number;
}

/** Message, as the server saves it. */
type Email = ReturnType<typeof write>;

interface Mailbox {
  lastId: number;
  emails: Email[];
}

const WELCOME: Letter = {
  template: 1,
  title: '初到临江城，请收下这份见面礼',
  text:
    '江畔又添一家新铺子，商会上下都为您高兴。<br><br>' +
    '开张头几日，先把<font color="#b23a22">伙计请齐</font>，再慢慢扩店；钱袋见底时，不妨来瞧瞧邮箱，各处的贺礼和补偿都会送到这里。<br><br>' +
    '随信附上薄礼一份，祝您生意兴隆。',
  goods: '1_100002_50,1_200118_1',
  days: 30,
};

/** Sends a message to a player. Players who are offline find it after their next login. */
export function sendLetter(server: GameServer, player: Player, letter: Letter) {
  const mailbox = mailboxOf(server, player);
  const email = write(letter, ++mailbox.lastId, server.now());
  mailbox.emails.push(email);
  server.tell(player, CmdCode.EmailAddBc, { email: record(email) });
}

export const handlers: Handlers = {
  [CmdCode.EmailList]: (_, { server, player }) => ({ email: mailboxOf(server, player).emails.map(record) }),

  [CmdCode.EmailRead]({ emailId }, call) {
    for (const email of chosen(call, emailId)) email.state ||= eEMAIL_STATE.READ;
    return { emailId };
  },

  [CmdCode.EmailReceive]({ emailId }, call) {
    const emails = chosen(call, emailId).filter(({ state }) => state !== eEMAIL_STATE.RECEIVE);
    if (!emails.length) throw error(CLAIMED);
    const reward = call.give(emails.map(({ attachment }) => attachment).join(','));
    for (const email of emails) email.state = eEMAIL_STATE.RECEIVE;
    call.server.count(call.player, 'letter', emails.length);
    return { receiveIds: idsOf(emails), reward };
  },

  [CmdCode.EmailDelete]({ emailId }, call) {
    const emails = chosen(call, emailId).filter(
      ({ attachment, state }) => !attachment || state === eEMAIL_STATE.RECEIVE,
    );
    if (!emails.length) throw error(GIFT_WAITS);
    const mailbox = mailboxOf(call.server, call.player);
    mailbox.emails = mailbox.emails.filter((email) => !emails.includes(email));
    return { deleteIds: idsOf(emails) };
  },
};

/** Returns the player's mailbox without expired messages. A new mailbox contains the welcome message. */
function mailboxOf(server: GameServer, player: Player) {
  const now = server.now();
  const mailbox = server.stateOf<Mailbox>(player, 'email', () => ({ lastId: 1, emails: [write(WELCOME, 1, now)] }));
  mailbox.emails = mailbox.emails.filter(({ expireTime }) => expireTime > now);
  return mailbox;
}

/** Returns the message with this ID or, if the request names no ID, all messages. */
function chosen({ server, player }: Call, emailId?: number) {
  const { emails } = mailboxOf(server, player);
  if (!emailId) return emails;
  const email = emails.find((email) => email.emailId === emailId);
  if (!email) throw error(GONE);
  return [email];
}

function write({ title, text, values = [], template = 0, goods = '', days = 7 }: Letter, emailId: number, now: number) {
  return {
    emailId,
    state: eEMAIL_STATE.UNREAD,
    title,
    content: text.replace(/\{(\d+)\}/g, (_, index) => escapeMarkup(values[index])),
    attachment: summed(goods),
    emailRefId: template,
    sendTime: now,
    expireTime: now + days * Day,
  };
}

function record(email: Email): Init<CmdEmailVO> {
  return { ...email, sendTime: BigInt(email.sendTime), expireTime: BigInt(email.expireTime) };
}

const idsOf = (emails: readonly Email[]) => emails.map(({ emailId }) => emailId);
