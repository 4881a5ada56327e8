/** Tests of mail: messages are sent, read and deleted, and their items are claimed. */
import { beforeEach, describe, expect, it } from 'vitest';
import { type Letter, sendLetter } from '../../../../sandbox/game/features/email';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { MailRef } from '../../../../sandbox/tables/email';
import { Day, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import type { EmailData } from '../../../model/email/EmailData';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays through the mail screens against the sandbox server. Each test starts with a new player
 * who has 500 diamonds, the mail screen open and one unread welcome message that holds 50 more.
 * That message counts in the expected lists and totals, and the first letter a test sends gets ID
 * 2. Many tests collect what they see at several moments in an array and compare it in one go at
 * the end.
 */
const GIFT: Letter = { title: '答谢', text: '请收下。', goods: '1_100002_20' };
const NOTICE: Letter = { title: '告示', text: '明日休市。' };
const BRIEF = 2 * Second;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // The parentheses make this an assignment to the outer variables; without them the brace would
  // open a block.
  ({ player, server } = await game({ open: 'EmailView' }));
});

/** Titles of the listed messages, from top to bottom. */
const titles = () => player.find<List>('listEmail').array.map(({ vo }) => vo.title);

/**
 * Hands over all letters at once, then waits so that the client has received them before the test
 * goes on.
 */
async function send(...letters: Letter[]) {
  for (const letter of letters) sendLetter(server, player.record, letter);
  await player.wait(20);
}

const badge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.email));

async function confirmDeletion() {
  await player.tap('btnDelAll');
  await player.tap('btnConfirm');
}

it('opens the mail screen from its button on the city screen', async () => {
  // The setup has already opened the mail screen, so it is closed first to show that the button
  // opens it.
  await player.close();
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
  await player.tap(`MainCitySmallIconItem${eFnId.email}`);
  expect(player.screen).toBe('EmailView');
});

it('welcomes new players with a message, whose badge disappears when its items are claimed', async () => {
  const seen = [badge(), player.text('lbGifts'), player.owns(eItem.DIAMONDS)];
  await player.choose('listEmail', 0);
  await player.tap('btnGet');
  // The reward dialog now covers the list. Closing it leads straight back to EmailView, which
  // shows that the message's own dialog has closed by itself.
  seen.push(player.screen);
  await player.close();
  seen.push(player.screen, badge(), player.text('lbGifts'), player.owns(eItem.DIAMONDS));
  expect(seen).toEqual([true, '1', 500, 'ItemRewardDialog', 'EmailView', false, '0', 550]);
});

it('lists unread messages first, then those with unclaimed items, and the newest first in each group', async () => {
  // Sends the letters one by one, with a wait after each, so that their order of arrival is clear.
  for (const letter of [NOTICE, GIFT, { ...NOTICE, title: '又一则告示' }]) await send(letter);
  // Reads the three new messages, so that only the welcome message stays unread.
  for (let read = 0; read < 3; read++) {
    // A message that has been read drops below the unread ones, so index 0 is a different message
    // each time.
    await player.choose('listEmail', 0);
    await player.close();
  }
  // The welcome message is unread, the gift is read but unclaimed, and the two notices follow with
  // the newer one on top.
  expect(titles()).toEqual(['初到临江城，请收下这份见面礼', '答谢', '又一则告示', '告示']);
});

it('adds up the items of several messages', async () => {
  await send(GIFT, GIFT);
  await player.tap('btnGetAll');
  const ids = player.find<List>('listItem').array.map(({ itemRefId }) => itemRefId);
  // The list is as long as its set of distinct IDs only if no item appears twice.
  expect([player.screen, ids.length]).toEqual(['ItemRewardDialog', new Set(ids).size]);
});

it('gives the items of each message only once, even if the player then claims the items of all messages', async () => {
  await send(GIFT, NOTICE);
  await player.choose('listEmail', 0);
  await player.tap('btnGet');
  await player.close();
  await player.tap('btnGetAll');
  await player.close();
  // 500 at the start, 50 from the welcome message and 20 from the gift make 570.
  const afterAll = player.owns(eItem.DIAMONDS);
  await player.tap('btnGetAll');
  const tips = [player.tip()];
  // Sends the claim directly, without the screen, to check that the server itself refuses to give
  // the gift again.
  tips.push(await player.refusal(EmailProxy.re.cmdEmailReceiveReqMsg(2)));
  expect([afterAll, player.owns(eItem.DIAMONDS), ...tips]).toEqual([570, 570, '当前无邮件领取', '附件已经领取过了']);
});

it("shows why the items can't be claimed, and lets the player try again", async () => {
  await player.choose('listEmail', 0);
  // Makes the server refuse claims until the answer is set back to null below.
  server.answer(CmdCode.EmailReceive, error(103));
  await player.tap('btnGet');
  const refused = [player.tip(), player.screen, player.owns(eItem.DIAMONDS)];
  server.answer(CmdCode.EmailReceive, null);
  // Taps the same dialog again, which works only because a refused claim leaves it open.
  await player.tap('btnGet');
  expect([...refused, player.owns(eItem.DIAMONDS)]).toEqual(['功能尚未开启', 'EmailDetailView', 500, 550]);
});

it('deletes all messages except those with unclaimed items', async () => {
  await send(NOTICE, GIFT);
  // Deletes the notice. The gift and the welcome message stay, because their items are unclaimed.
  await confirmDeletion();
  const spared = titles();
  // Nothing can be deleted now, so the player is told to claim the items first.
  await confirmDeletion();
  const refusal = player.tip();
  await player.tap('btnGetAll');
  await player.close();
  // With all items claimed, this empties the mail, and both the list and the content box
  // disappear.
  await confirmDeletion();
  expect([spared.length, spared[0], refusal, player.sees('listEmail'), player.sees('boxContent')]).toEqual([
    2,
    '答谢',
    '请先领取附件，再删除邮件',
    false,
    false,
  ]);
});

it('removes the badge when the unread messages are deleted', async () => {
  // Claims the welcome message first, so that only the notice can light the badge.
  await player.tap('btnGetAll');
  await player.close();
  await send(NOTICE);
  // Gives the badge time to update before it is read.
  await player.wait(400);
  const before = badge();
  await confirmDeletion();
  await player.close();
  await player.wait(400);
  expect([before, badge()]).toEqual([true, false]);
});

it('delivers messages that were sent while the player was offline', async () => {
  // Kept from before the player leaves, because the letter is addressed to this record.
  const { record } = player;
  await player.leave();
  sendLetter(server, record, NOTICE);
  await player.enter('tester');
  await player.open('EmailView');
  // The letter is newer than the welcome message and also unread, so it comes first.
  expect(titles()[0]).toBe('告示');
});

// The second case takes its expected texts from the mail table, so it still holds when they are
// reworded there.
it.each([
  ['the usual ones', {}, ['亲爱的掌柜：', '南唐商会']],
  ["its template's", { template: 1 }, [MailRef[0].mailHead, MailRef[0].signature]],
])('shows the greeting and the signature of a message: %s', async (_, more, expected) => {
  await send({ ...NOTICE, ...more });
  await player.choose('listEmail', 0);
  expect([player.text('lbMailHead'), player.text('lbSignature')]).toEqual(expected);
});

it('shows player names as they were typed, even if they look like markup', async () => {
  // The tags around the placeholder are markup and vanish from the text, while the tag inside the
  // inserted name has to stay visible.
  await send({ title: '喜结好友', text: '<b>{0}</b>与你成了好友。', values: ['<b>沈'] });
  await player.choose('listEmail', 0);
  expect(player.text('htmlContent')).toBe('<b>沈与你成了好友。');
});

describe('a message that expires', () => {
  // Runs after the outer setup and leaves the dialog of the short-lived message open.
  beforeEach(async () => {
    // The lifetime is given in days, so two seconds become a small fraction of a day.
    await send({ ...NOTICE, days: BRIEF / Day });
    await player.choose('listEmail', 0);
  });

  it('disappears from the list of messages, and its dialog closes with a notice', async () => {
    await player.wait(BRIEF);
    // Only the welcome message is left.
    expect([player.tip(), player.screen, titles().length]).toEqual(['此邮件已过期', 'EmailView', 1]);
  });

  it('stays in the list of messages if the server postpones its expiry', async () => {
    const { vo } = EmailProxy.re.getEmail(2) as EmailData;
    // Pushes a copy of the message that differs only in expiring a day later. The time is a
    // bigint, so the day has to be converted before it is added.
    server.push(player.id, CmdCode.EmailAddBc, { email: { ...vo, expireTime: vo.expireTime + BigInt(Day) } });
    // Waits past the original expiry, which must no longer close the dialog.
    await player.wait(BRIEF);
    expect([player.screen, EmailProxy.re.getEmailList().length]).toEqual(['EmailDetailView', 2]);
  });
});
