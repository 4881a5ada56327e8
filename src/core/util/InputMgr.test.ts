/*
 * Runs `InputMgr.msgSecCheck` through its three stages: the operator's server, the platform, then
 * the client's own word list. The tests replace functions on the shared `gameContext` and set
 * `host.isMiniGame`, so both are put back after each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock, timer } from '../../engine';
import { host } from '../../framework/host';
import { bbLog } from '../../runtime/log/loggers';
import { CommonUtils } from './CommonUtils';
import { gameContext } from './gameContext';
import { InputMgr } from './InputMgr';

const untouched = { ...gameContext };

beforeEach(() => {
  // A new array for each test also makes `InputMgr` rebuild its filter, which it caches by the
  // identity of this list.
  CommonUtils.ShieldWordRef = ['*', '', 'Fake', '骗子', '骗子们'].map((v, k) => ({ k, v }));
});

afterEach(() => {
  Object.assign(gameContext, untouched);
  host.isMiniGame = false;
  vi.restoreAllMocks();
});

describe('blocked words', () => {
  it.each([
    [' Good Day ', true, 'Good Day'],
    ['骗子', false, '**'],
    ['Two FAKES, one fake', false, 'two ****s, one ****'],
    ['骗子们', false, '**们'],
    // Texts that contain an emoticon code, such as #12#, aren't checked.
    ['骗子#12#', true, '骗子#12#'],
    ['* **', true, '* **'],
  ])('are masked in "%s"', async (text, result, msg) => {
    expect(await InputMgr.msgSecCheck(text)).toEqual({ result, msg });
  });
});

// Only `state` 1 makes the platform's answer count. In the last case `code` is 0, but `state` 0
// discards it, so the word list masks the text as "**".
it.each([
  ['passes it', { code: 0, count: '骗子', state: 1 }, { result: true, msg: '骗子' }],
  ['masks it', { code: 5, count: '#####', state: 1 }, { result: false, msg: '#####' }],
  ['leaves it to the game', { code: 0, count: '骗子', state: 0 }, { result: false, msg: '**' }],
])('lets the platform check a text first: the platform %s', async (_, verdict, answer) => {
  gameContext.channel = () => ({ checkUserInput: (_text, _source, done) => done(JSON.stringify(verdict)) });
  expect(await InputMgr.msgSecCheck('骗子')).toEqual(answer);
});

it("checks the blocked words if the platform doesn't answer", async () => {
  clock.hold();
  gameContext.channel = () => ({ checkUserInput() {} });
  const check = InputMgr.msgSecCheck('骗子');
  // Lets `msgSecCheck` get past its first await, so that its timer starts before the clock moves.
  await Promise.resolve();
  // As long as `PATIENCE`. The timer then answers "{}", which has no `state`, so the word list
  // decides.
  clock.move(5000);
  timer.update();
  expect(await check).toEqual({ result: false, msg: '**' });
  clock.release();
});

it.each([
  [
    'agrees',
    async (_: string, { openId }: { openId: string }) => ({ code: 200, content: openId === 'at the host' ? '0' : 1 }),
    { result: true, msg: '你好' },
  ],
  ['refuses', async () => ({ code: 200, content: 1 }), { result: false, msg: '你好' }],
  ['says nothing', async () => null, { result: false, msg: '你好' }],
  ['is out of reach', () => Promise.reject(new Error('timeout')), { result: false, msg: '你好' }],
])('lets the operator server check texts in mini-games: the backend %s', async (_, post, answer) => {
  vi.spyOn(bbLog, 'error').mockReturnValue();
  host.isMiniGame = true;
  Object.assign(gameContext, {
    post,
    wordCheckUrl: () => 'https://office/words',
    // The backend that agrees returns "0" only if `wxOpenId` arrives as the request's `openId`.
    account: () => ({ openId: '', wxOpenId: 'at the host' }),
  });
  expect(await InputMgr.msgSecCheck(' 你好 ')).toEqual(answer);
});

it('distinguishes emoji from Chinese characters', () => {
  // The two emoji cover both ranges of the pattern: U+1F600 is in the first, U+1F680 in the
  // second.
  expect(['掌柜', '😀', '🚀'].map(InputMgr.isHaveEmoji)).toEqual([false, true, true]);
});
