/** Tests notices (公告) from the operator: which ones open, in which order, and what opens after them. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { channelDocument } from '../../../sandbox/backend/samples';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { clock, type Label, type Panel } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { LayerMgr } from '../../mg/view/common/LayerMgr';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { CmdCode } from '../../runtime/net/CmdCode';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { OffLineUtils } from '../offLine/OffLineUtils';
import { GlobalData } from '../player/GlobalData';
import { NoticeProxy } from './NoticeProxy';
import { type NoticeRecord, NoticeVO } from './NoticeVO';

const { GAME, LOGIN, GROUP_CHANNEL, ROLL_SYSTEM } = eNOTICE_TYPE;
const HOUR = 3_600_000;

let player: TestPlayer;
let server: GameServer;
/** Notices on the operator's web server, or null if it can't be reached. */
let notices: NoticeRecord[] | null;
/**
 * Form fields of each request to the notice address, recorded even if that request then fails. The
 * activity test uses the length to prove that asking twice loads the notices once.
 */
let asked: URLSearchParams[];
const startChain = vi.spyOn(OffLineUtils, 'openOffLine');

// Each test gets a new game, and the switches that decide whether notices open are set back to
// "on". `notices` isn't reset here and keeps its value from the test before, so a test that loads
// notices must set it first.
beforeEach(async () => {
  ({ player, server } = await game());
  GameConfig.parseConfig(channelDocument('test'));
  GlobalData.player.activityNoticeSwitch = true;
  Global.isAudit = false;
  startChain.mockReset();
  asked = [];
  // Answers all requests with the same list, whatever their address. `notices` is read when the
  // request arrives, so a test can still set it after this setup.
  HttpRequest.fetch = async (url, init) => {
    const fields = new URLSearchParams(String(init?.body));
    if (String(url).includes(GameConfig.noticeUrl)) asked.push(fields);
    // The real fetch also rejects with a TypeError if the network fails, so the code under test
    // takes its normal error path.
    if (!notices) throw new TypeError('no network');
    return new Response(JSON.stringify({ noticeList: notices }));
  };
});

/**
 * By default, a notice is valid from an hour ago until an hour from now, measured when this
 * function is called. `more` is spread last, so it can replace any field. Scrolling notices need
 * this for `content`, because they use plain text instead of JSON with a list of pages.
 */
const notice = (id: number, type: eNOTICE_TYPE, more: Partial<NoticeRecord> = {}): NoticeRecord => ({
  id,
  type,
  startTime: clock.now() - HOUR,
  endTime: clock.now() + HOUR,
  content: JSON.stringify({ list: [{ title: `notice ${id}`, content: `text ${id}` }] }),
  ...more,
});
/**
 * An end time in the distant past. Passed as `more`, it replaces the default end, which is an hour
 * ahead.
 */
const over = { endTime: 1 };

/**
 * The wait leaves time for the request to finish and a screen to open before the test looks at the
 * result.
 */
async function ask(eventName: string) {
  EventCenter.event(NotifyName.NOTICE, { eventName });
  await player.wait(400);
}

describe('login notice', () => {
  it.each([
    ['opens when it has loaded', () => [notice(1, LOGIN)], 'NoticeLoginView'],
    ['stays closed if it has expired', () => [notice(1, LOGIN, over)], 'LoginView'],
    [
      'opens although it has expired, if there is a valid notice for a group of platforms',
      () => [notice(1, LOGIN, over), notice(2, GROUP_CHANNEL)],
      'NoticeLoginView',
    ],
    ['stays closed if there is only a notice for a group of platforms', () => [notice(2, GROUP_CHANNEL)], 'LoginView'],
    ['stays closed without a message if it fails to load', () => null, 'LoginView'],
  ])('%s', async (_, list, screen) => {
    // The table holds functions because it is built before `beforeEach` runs. The notices must
    // take their times from the clock as it is during the test.
    notices = list();
    await player.open('LoginView');
    await ask(NotifyName.NOTICE_SEND_LOGIN);
    expect([player.screen, player.tip()]).toEqual([screen, undefined]);
  });

  it('keeps the login notice closed while an app store reviews the app', async () => {
    Global.isAudit = true;
    notices = [notice(1, LOGIN)];
    await player.open('LoginView');
    await ask(NotifyName.NOTICE_SEND_LOGIN);
    expect(player.screen).toBe('LoginView');
  });

  // No screen is opened here, which stands for a player who has left the login screen. The notice
  // is still stored, so the length is 1 although nothing opens.
  it('keeps the login notice closed if it arrives after the player has entered the game', async () => {
    notices = [notice(1, LOGIN)];
    await ask(NotifyName.NOTICE_SEND_LOGIN);
    expect([player.screen, NoticeProxy.re.getNotices(LOGIN).length]).toEqual(['', 1]);
  });

  it('scrolls to the page of a chosen tab, and loads only pictures that are visible', async () => {
    // Forty lines of text push each picture far down its page. At the start even the first picture
    // is out of sight, so none may have a texture yet.
    const page = (n: number) => ({
      title: `page ${n}`,
      content: `${'<p>line</p>'.repeat(40)}<img src="ui/common/picture${n}.png" width="100" height="100">`,
    });
    const vo = new NoticeVO(notice(1, LOGIN, { content: JSON.stringify({ list: [1, 2, 3, 4].map(page) }) }));
    await player.open('NoticeLoginView', vo);
    const panel = player.find<Panel>('panelHtml');
    const pictures = () =>
      (panel.content.children as Label[]).map(({ runs }) => runs.some(({ image }) => image?.texture));
    expect(pictures()).toEqual([false, false, false, false]);
    expect([player.sees('imgL'), player.sees('imgR')]).toEqual([false, true]);
    await player.choose('list', 2);
    await player.wait(100);
    // Indexes start at 0, so choosing 2 selects page 3. The panel must scroll to the top of the
    // third label.
    expect(panel.vScrollBar.value).toBe((panel.content.children as Label[])[2].y);
    panel.vScrollBar.value = panel.vScrollBar.max;
    await player.wait(100);
    expect([player.sees('imgL'), player.sees('imgR')]).toEqual([true, false]);
    expect(pictures().at(-1)).toBe(true);
  });
});

describe('notices about activities', () => {
  // Notice 2 occurs twice, with starts 3 and 9 hours ago, but must open once. With either start it
  // is the oldest, followed by notice 3 (2 hours) and notice 1 (1 hour).
  it('opens notices one after another, the oldest first, and the other pop-ups after them', async () => {
    const at = (hours: number) => ({ startTime: clock.now() - hours * HOUR });
    const switched = vi.fn((request: { flag?: boolean }) => ({ flag: request.flag }));
    server.answer(CmdCode.ActivityNoticeSwitch, switched);
    notices = [notice(1, GAME, at(1)), notice(2, GAME, at(3)), notice(2, GAME, at(9)), notice(3, GAME, at(2))];
    await ask(NotifyName.NOTICE_SEND_ACTIVITY);
    const seen: string[] = [];
    // The limit of 9 ends the loop if confirming doesn't close the dialog. The comparison of
    // titles then fails, instead of the test hanging.
    while (player.screen === 'NoticeActivityDialog' && seen.length < 9) {
      seen.push(player.text('lbTitle'));
      expect(startChain).not.toHaveBeenCalled();
      await player.tap('btnConfirm');
    }
    expect(seen).toEqual(['notice 2', 'notice 3', 'notice 1']);
    expect([switched.mock.calls[0][0].flag, startChain.mock.calls.length]).toEqual([true, 1]);
    await ask(NotifyName.NOTICE_SEND_ACTIVITY);
    expect(asked).toHaveLength(1);
  });

  // In the second row, notice 1 is still valid but stays closed, because only the latest notice
  // counts and notice 2 has expired.
  it.each([
    ['there is none', () => [], true],
    ['the latest has expired', () => [notice(1, GAME), notice(2, GAME, over)], true],
    ['the player has turned them off', () => [notice(1, GAME)], false],
    ['they fail to load', () => null, true],
  ])('opens the other pop-ups at once if %s', async (_, list, isWanted) => {
    GlobalData.player.activityNoticeSwitch = isWanted;
    notices = list();
    await ask(NotifyName.NOTICE_SEND_ACTIVITY);
    expect([player.screen, startChain.mock.calls.length]).toEqual(['', 1]);
  });

  it('closes and deletes the notices when the player logs out', async () => {
    notices = [notice(1, GAME), notice(2, GAME)];
    await ask(NotifyName.NOTICE_SEND_ACTIVITY);
    await player.leave();
    expect([player.screen, NoticeProxy.re.getNotices(GAME)]).toEqual(['', []]);
  });
});

it('scrolls notices from the operator and the chat one at a time', async () => {
  // Undefined means that no notice is on the screen, because the label can't be found then.
  const line = () => LayerMgr.it.tipsLayer.findByName<Label>('lbLine')?.text;
  notices = [notice(1, ROLL_SYSTEM, { content: 'the first' })];
  server.push(player.id, CmdCode.NoticeNewBc, {});
  await player.wait(400);
  expect(line()).toBeUndefined();
  // Notices wait until the city screen is open and the new-player guide has stopped.
  await player.open('MainCityView');
  callByName('GuideMgr', 'setRunnig', true);
  await player.wait(2000);
  expect(line()).toBeUndefined();
  callByName('GuideMgr', 'setRunnig', false);
  await player.wait(2000);
  const own = NoticeVO.createCustom('the second');
  const args = { nType: own.type, notice: own, hasNotice: true };
  EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  // Checked directly after the chat notice is added: it has to queue behind the running one, not
  // replace it.
  expect(line()).toBe('the first');
  await player.wait(6000);
  expect(line()).toBe('the second');
  // The notice is hidden and stops while the mail screen is open. It continues to scroll when that screen closes.
  const isSeen = () => LayerMgr.it.tipsLayer.findByName('lbLine')?.parent?.parent?.visible;
  await player.open('EmailView');
  // This wait is longer than a notice needs to cross the screen. If the notice only became
  // invisible but went on scrolling, it would be gone when the mail screen closes.
  await player.wait(10_000);
  const isSeenOverMail = isSeen();
  await player.close();
  await player.wait(100);
  expect([isSeenOverMail, isSeen(), line()]).toEqual([false, true, 'the second']);
  await player.wait(10_000);
  expect(line()).toBeUndefined();
});

it('scrolls operator notices over other screens and before chat messages, but no expired notices', async () => {
  // Returns an empty string both for a hidden notice and for none at all, so the first and third
  // results below don't tell these cases apart.
  const seen = () => {
    const line = LayerMgr.it.tipsLayer.findByName<Label>('lbLine');
    return line?.parent?.parent?.visible ? line.text : '';
  };
  const chat = (text: string) => {
    const own = NoticeVO.createCustom(text);
    const args = { nType: own.type, notice: own, hasNotice: true };
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  };
  await player.open('MainCityView');
  await player.closeUntil('MainCityView');
  await player.open('EmailView');
  chat('some gossip');
  await player.wait(2000);
  const lines = [seen()];
  // This notice arrives after the gossip but is shown first, because the queue inserts operator
  // notices before the first one that isn't official. It also shows over the mail screen, where
  // the gossip stays hidden.
  notices = [notice(1, ROLL_SYSTEM, { content: 'the server closes at noon' })];
  server.push(player.id, CmdCode.NoticeNewBc, {});
  await player.wait(2000);
  lines.push(seen());
  await player.wait(10_000);
  lines.push(seen());
  // After an hour the waiting gossip has expired. The queue drops it before it picks the next
  // notice, so "other gossip" is the first chat message to appear.
  await player.wait(HOUR);
  chat('other gossip');
  await player.close();
  await player.wait(2000);
  lines.push(seen());
  expect(lines).toEqual(['', 'the server closes at noon', '', 'other gossip']);
});
