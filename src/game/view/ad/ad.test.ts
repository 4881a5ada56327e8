/** Tests that the player gets one reward for each advertisement, and only after watching it to the end. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Day, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { host } from '../../../framework/host';
import { ADGodBlessProxy } from '../../../model/ad/ADGodBlessProxy';
import { ADProxy } from '../../../model/ad/ADProxy';
import { type SdkCallback, SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
/** Callbacks of the advertisements that are playing. Calling one ends its advertisement. */
let playing: SdkCallback[];

/**
 * Answer of the host app for an advertisement that was watched to the end.
 */
const seen = { isAdReady: 1, success: 1 };
const BARGAIN = ADProxy.CUOSHANGMENGPIAO;

// Each test starts with a new game and no advertisements playing. The dialog shows its
// advertisement box only in a mini-game, so `isMiniGame` is set here.
beforeEach(async () => {
  ({ player } = await game({ player: { level: 10 } }));
  playing = [];
  host.isMiniGame = true;
  SdkPlatform.instance = Object.assign(new SdkPlatform(), {
    isOpenAD: () => true,
    watchAD: (callback: SdkCallback) => playing.push(callback),
  });
});

// `host` is shared by the whole module, so the flag would otherwise stay set after these tests.
afterEach(() => {
  host.isMiniGame = false;
});

it('gives one extra bargaining attempt a day for an advertisement, not two if the host app reports it twice', async () => {
  await player.open('CommonBuySelectAdDialog', [eItem.CUOSHANGMENGPIAO, eItem.BargainNum]);
  const before = player.owns(eItem.BargainNum);
  expect(player.text('lblWatchAd')).toBe('观影增加1次');
  await player.tap('btnWatchAd');
  // The second tap comes while the first advertisement is still playing, and must not start
  // another.
  await player.tap('btnWatchAd');
  expect(playing).toHaveLength(1);
  // The answer may arrive as JSON text or as an object. Both forms are sent for the same
  // advertisement, and together they may give only one attempt.
  playing[0](JSON.stringify(seen));
  playing[0](seen);
  await player.wait(100);
  expect([player.owns(eItem.BargainNum) - before, player.text('lblWatchAd'), player.tip()]).toEqual([
    1,
    '今日已观影',
    '议价次数+1',
  ]);
  // The day's advertisement is used up, so the tap shows a tip and the number of started
  // advertisements stays at 1.
  await player.tap('btnWatchAd');
  expect([playing.length, player.tip()]).toEqual([1, '今日已观影，明天再来']);
  await player.wait(Day);
  expect(ADProxy.re.canWatchAD(BARGAIN)).toBe(true);
});

// The cases are an advertisement that wasn't ready, one closed early without a message, which
// shows no tip, and one whose message from the host app becomes the tip.
it.each([
  [{ isAdReady: 0, success: 0 }, '广告还没准备好，请重试'],
  [{ isAdReady: 1, success: 0 }, undefined],
  [{ isAdReady: 1, success: 0, msg: '广告太短' }, '广告太短'],
])('gives no reward if the host app answers %j, and lets the player try again', async (answer, tip) => {
  const done = vi.fn();
  ADProxy.re.watchAD(BARGAIN, done);
  playing[0](answer);
  await player.wait(100);
  // A `lastADWatchId` of 0 means that no advertisement is pending. Without this reset, the second
  // `watchAD` below would not be certain to start.
  expect([player.tip(), done.mock.calls.length, ADProxy.re.lastADWatchId]).toEqual([tip, 0, 0]);
  ADProxy.re.watchAD(BARGAIN, done);
  playing[1](seen);
  await player.wait(100);
  expect(done).toHaveBeenCalledOnce();
});

it('allows another advertisement if the host app never answers, and ignores answers after logout', async () => {
  const done = vi.fn();
  ADProxy.re.watchAD(BARGAIN, done);
  // No answer is sent during these two minutes, so the pending advertisement has to be dropped by
  // the passing of time alone.
  await player.wait(2 * Minute);
  expect(ADProxy.re.lastADWatchId).toBe(0);
  ADProxy.re.watchAD2(done);
  await player.leave();
  // Answers both advertisements, the one that was dropped and the one still pending at logout.
  // Neither may reach `done`.
  for (const answer of playing) answer(seen);
  await player.wait(100);
  expect(done).not.toHaveBeenCalled();
});

it('gives a reward for each advertisement, and an extra reward for several on one day', async () => {
  await player.open('ADGodBlessMain');
  const before = player.owns(eItem.DIAMONDS);
  // Five advertisements with 10 diamonds each make the 50 expected below, and bring the count to
  // the daily limit.
  for (let watched = 0; watched < 5; watched++) {
    await player.tap('btnWatch');
    playing[watched](seen);
    await player.wait(1000);
    await player.close();
  }
  expect([player.text('lbCount'), player.owns(eItem.DIAMONDS) - before]).toEqual(['5/5', 50]);
  await player.tap('btnWatch');
  expect([playing.length, player.tip()]).toEqual([5, '今日观看广告次数已达上限']);
  // Claims the extra reward in the second row, for two advertisements on one day. It adds 20
  // diamonds to the 50, which makes 70.
  await player.tap('lbCount', { row: 1 });
  expect([ADGodBlessProxy.re.isReceive(2), player.owns(eItem.DIAMONDS) - before]).toEqual([true, 70]);
  // The same extra reward can't be claimed a second time.
  await expect(ADGodBlessProxy.re.sendAdGetReward(2)).rejects.toBeTruthy();
});
