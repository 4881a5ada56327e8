/** Tests which log records are sent to the operator's log server, and when. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Global } from '../../core/defs/Global';
import { gameContext } from '../../core/util/gameContext';
import { clock, timer } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { forgetSingles } from '../../framework/single';
import { GameConfig } from '../boot/GameConfig';
import { WindowMgr } from '../boot/WindowMgr';
import { FlumeClient } from './FlumeClient';
import { LogEvent } from './LogEvent';

/**
 * One intercepted request to the log server. The test decides with `answer` when it ends and
 * whether it succeeds, so it can hold requests open.
 */
interface Post {
  url: string;
  records: any[];
  answer: (ok: boolean) => Promise<unknown>;
}
let posts: Post[];
let account: { openId: string; wxOpenId?: string } | undefined;
const server = { id: 12, openTime: 0 };

/**
 * Waits until pending promise callbacks have run, so that `FlumeClient` has already reacted to an
 * answer when the test goes on.
 */
const settle = () => new Promise(setImmediate);
/**
 * One string per request. Errors are listed by message, because their records have no
 * `event_type`.
 */
const types = () => posts.map(({ records }) => records.map((record) => record.event_type ?? record.message).join());

beforeEach(() => {
  forgetSingles();
  clock.hold();
  posts = [];
  account = undefined;
  gameContext.account = () => account ?? null;
  gameContext.loginServer = () => server;
  vi.spyOn(HttpRequest, 'fetch').mockImplementation((url, init) => {
    // Each `body` is itself a JSON string, so records are parsed twice: first the batch, then
    // every body.
    const events = JSON.parse(String(init?.body)) as { headers: object; body: string }[];
    return new Promise((resolve) => {
      const answer = (ok: boolean) => {
        resolve(new Response('', { status: ok ? 200 : 503 }));
        return settle();
      };
      posts.push({ url: String(url), records: events.map(({ body }) => JSON.parse(body)), answer });
    });
  });
  Object.assign(Global, { isFlumeOpen: true, isFlumeSendNow: false, isLocal: false });
  FlumeClient.setUrl('main', 'backup');
});

afterEach(async () => {
  // `FlumeClient` counts running requests in a static field, so an unanswered one would take up a
  // slot in the next test. An answer can release waiting records as a new request. The loop
  // reaches that one too, because it is added to `posts` before the loop goes on.
  for (const post of posts) await post.answer(true);
  FlumeClient.setUrl();
  clock.release();
});

describe('the log server', () => {
  it('gets records in batches of 20, and all waiting records after an error or after 30 s', async () => {
    for (let i = 0; i < 19; i++) LogEvent.refreshGame();
    expect(posts).toEqual([]);
    LogEvent.guideStart();
    expect(posts[0].records.length).toBe(20);
    await posts[0].answer(true);
    LogEvent.loadingPre();
    // An error doesn't wait for the batch to fill: it takes the queued `loading_pre` along in the
    // same request, in order.
    LogEvent.logException('broken');
    expect(types()[1]).toBe('loading_pre,broken');
    await posts[1].answer(true);
    LogEvent.refreshGame();
    clock.move(30_000);
    timer.update();
    expect(types()[2]).toBe('refresh_game');
  });

  it('is replaced by the backup server if a request fails, and gets at most two requests at a time', async () => {
    Global.isFlumeSendNow = true;
    for (const kind of ['1', '2', '3', '4']) LogEvent.loadingAsset(kind);
    expect(types()).toEqual(['1', '2']);
    // The retry at the backup address keeps the slot of the failed request, so records 3 and 4 go
    // on waiting. Only when the retry has failed too does the slot become free, and both leave in
    // one batch.
    await posts[0].answer(false);
    expect([posts[2].url, ...types()]).toEqual(['backup', '1', '2', '1']);
    await posts[2].answer(false);
    expect(types().slice(3)).toEqual(['3,4']);
  });

  it.each([
    ['logging was switched off', () => Object.assign(Global, { isFlumeOpen: false })],
    ['the server had no address', () => FlumeClient.setUrl()],
  ])('never gets records that were made while %s', (_, close) => {
    close();
    LogEvent.refreshGame();
    FlumeClient.setUrl('main');
    Global.isFlumeOpen = true;
    // An error sends the whole queue, so a record kept from the closed period would show up here.
    LogEvent.logException('later');
    expect(types()).toEqual(['later']);
  });

  it('never gets secrets', () => {
    // The quote inside `loginToken` is escaped once more with each `JSON.stringify`. Masking that
    // stopped at the first quote would leave `y z` behind.
    const answer = JSON.stringify({
      result: {
        openId: 'me',
        loginToken: 'x"y z',
        serverSign: 'hush',
        sessionid: 'hush',
        sessionId: 'hush',
        extInfo: { a: 'hush' },
      },
    });
    LogEvent.SDKLoginCompleted(true, answer);
    LogEvent.logException(
      'at http://host/?sign=hush&sessionid=hush&design=1 extInfo={hush}sign=hush %22pushToken%22%3A%22hush%22',
      3,
      JSON.stringify({ answer }),
    );
    const sent = JSON.stringify(posts);
    expect(sent).not.toMatch(/hush|x\\*"y|y z/);
    // `design=1` has to survive although it ends in `sign=1`: only whole parameter names count.
    expect(posts[0].records[1].message).toBe(
      'at http://host/?sign=***&sessionid=***&design=1 extInfo=***sign=*** %22pushToken%22%3A%22***%22',
    );
  });
});

describe('a log record', () => {
  const record = () => posts[0].records[0];

  // The last three columns are the expected IDs in the client event, the opening event and the
  // error. With equal `openId` and `wxOpenId`, only the client event leaves out the account and
  // keeps the bare user type 7.
  it.each([
    ['nobody is logged in', undefined, '7', '7', '7'],
    ['the account has its own ID', { openId: 'me' }, '7_me', '7_me', '7_me'],
    ['the account ID comes from the host app', { openId: 'me', wxOpenId: 'me' }, '7', '7_me', '7_me'],
  ])('contains the right account ID if %s', (_, known, event, opening, template) => {
    Global.isSdkLogin = true;
    vi.spyOn(GameConfig, 'gameConfig').mockReturnValue({ userType: 7 });
    account = known;
    LogEvent.send({ eventType: 'a' });
    LogEvent.sendClientEventOpen({ eventType: 'b' });
    LogEvent.logException('c');
    expect(posts[0].records.map(({ account_id }) => account_id)).toEqual([event, opening, template]);
  });

  it('contains the device data from the page address', async () => {
    const device = encodeURIComponent(JSON.stringify({ device_id: 'd1', model: 'M' }));
    WindowMgr.ins().url = `http://x/?deviceParams=${device}&versionName=V1.2.3&netOperator=中国移动&totalInternalBlockSize=3145728`;
    // Device data is cached in a static field, so without `true` the data read by an earlier test
    // could remain in use.
    LogEvent.getDeviceParams(true);
    Global.isFlumeSendNow = true;
    LogEvent.sendClientEventOpen({ eventType: 'a', msg: '1+1' });
    // 3145728 bytes / 2^20 = 3 megabytes. The address gives no available size, which is expected
    // as `0`.
    expect(record()).toMatchObject({
      device_id: 'd1',
      model: 'M',
      client_pkg_ver: '1.2.3',
      provider: 'China Mobile',
      total_space: '3',
      available_space: '0',
      extra: '1+1',
    });
    // The same text is expected with its plus sign in an opening event, but with a space in a
    // client event.
    LogEvent.clickStartGame('1+1');
    expect(posts[1].records[0].extra).toBe('1 1');
  });

  it('has a new session ID after the previous session has ended', () => {
    LogEvent.sessionId = '';
    LogEvent.refreshGame();
    const first = LogEvent.sessionId;
    LogEvent.sessionId = '';
    LogEvent.logException('x');
    LogEvent.refreshGame();
    const count = Number(first.slice(first.lastIndexOf('_') + 1));
    // The prefix stays the same for all sessions, and only the number at the end grows. It rises
    // by one in total, although two records follow the reset.
    expect(LogEvent.sessionId).toBe(first.replace(/\d+$/, String(count + 1)));
    expect(record().session_id).toBe(first);
  });
});
