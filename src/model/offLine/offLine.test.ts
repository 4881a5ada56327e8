/** Tests the pop-ups after the login: first the offline income (离线收益), then others. */
import { beforeEach, expect, it, vi } from 'vitest';
import { PlayerIdentityRef } from '../../../sandbox/tables/PlayerIdentityRef';
import { Second } from '../../core/defs/Constants';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { EnterGameProxy } from '../enterGame/EnterGameProxy';
import { GlobalData } from '../player/GlobalData';
import { OffLineUtils } from './OffLineUtils';

const HOUR = 3600;
const links = ['OFFLINE_VIEW_CLOSE', 'LIMIT_CARAVAN_GIFT_CLOSE', 'ACTIVITY_PUMP_CLOSE', 'WEI_XIN_CLOSE'] as const;

let player: TestPlayer;
const passed: string[] = [];

beforeEach(async () => {
  // `passed` is also the caller under which the recording listeners are registered, so this
  // removes those of the previous test. Otherwise each event would be recorded more than once.
  EventCenter.ED.offAllCaller(passed);
  const identities = PlayerIdentityRef.map((row) => ({ ...row, lastOfflineTime: 24 * HOUR }));
  ({ player } = await game({ player: { level: 2 }, tables: { PlayerIdentityRef: identities } }));
  passed.length = 0;
  // The last test sets this global flag, and it would otherwise stay set for any test that runs
  // after it.
  Global.isAudit = false;
  for (const link of links) EventCenter.ED.on(NotifyName[link], passed, () => passed.push(link));
  OffLineUtils.init();
  return () => EventCenter.ED.offAllCaller(single(OffLineUtils));
});

/**
 * `secondsAway` can also be a point in time in milliseconds, as one test shows. A speed of 60
 * coins a minute makes the income equal to the seconds counted: 7380 seconds are 123 minutes, so
 * 7380 coins.
 */
async function enter(secondsAway: number) {
  GlobalData.player.lastOfflineTime = secondsAway;
  GlobalData.player.makeMoneySpeed = 60;
  OffLineUtils.openOffLine();
  await player.wait(400);
}

it.each([
  [30 * HOUR, '01天06小时00分钟00秒', '24/24小时', '86400'],
  [7380, '02小时03分钟00秒', '2/24小时', '7380'],
  [8100, '02小时15分钟00秒', '2.3/24小时', '8100'],
])('shows the income for %s seconds offline', async (away, time, hours, income) => {
  await enter(away);
  expect(['labTime', 'labTimeValue', 'lbRewardCount'].map((name) => player.text(name))).toEqual([time, hours, income]);
});

it('calculates the time offline if the server sends the time of the logout', async () => {
  await enter(TimerUtils.serverTime - 7380 * Second);
  expect(player.text('labTime')).toBe('02小时03分钟00秒');
});

it('skips pop-ups with nothing to show, and opens only the offline income when the player logs in again', async () => {
  await enter(0);
  expect([player.screen, [...passed].sort()]).toEqual(['', [...links].sort()]);
  passed.length = 0;
  // The listener that opens the offline income stays registered, but those for the later steps
  // were removed when they first ran. So closing the dialog sends its event, and nothing follows.
  await enter(5 * HOUR);
  await player.tap('btnConfirm');
  expect([player.screen, passed]).toEqual(['', ['OFFLINE_VIEW_CLOSE']]);
});

it('opens the offline income and only one other pop-up, one after the other', async () => {
  EventCenter.ED.offAllCaller(single(OffLineUtils));
  ({ player } = await game({ player: { level: 14 }, open: 'MainCityView' }));
  OffLineUtils.init();
  await player.wait(3_000);
  const seen: string[] = [];
  const look = async () => {
    for (; player.screen !== 'MainCityView'; await player.wait(2_000)) {
      seen.push(player.screen);
      await player.close();
    }
  };
  // Closes whatever the city screen has opened by itself, so that `seen` holds only the pop-ups
  // that `enter` causes.
  await look();
  seen.length = 0;
  await enter(5 * HOUR);
  await look();
  expect(seen).toEqual(['WelfareRechargeEggLoginView', 'OffLineMainDialog']);
});

// Notices or gifts take one of the two places and the offline income takes the other, so no later
// pop-up opens. Both also skip the payment bonus.
it.each([
  ['notices', true, ['OffLineMainDialog']],
  ['welcome gifts', false, ['EnterGameDialog', 'OffLineMainDialog']],
])('counts %s as a pop-up', async (_, hasNotices, all) => {
  EventCenter.ED.offAllCaller(single(OffLineUtils));
  ({ player } = await game({ player: { level: 6 } }));
  OffLineUtils.init();
  vi.spyOn(EnterGameProxy.re, 'isClaimed').mockReturnValue(false);
  GlobalData.player.activityNoticeSwitch = hasNotices;
  await player.open('MainCityView');
  GlobalData.player.lastOfflineTime = 5 * HOUR;
  OffLineUtils.openOffLine(hasNotices);
  const seen: string[] = [];
  for (await player.wait(1_000); player.screen !== 'MainCityView'; await player.wait(2_000)) {
    seen.push(player.screen);
    await player.close();
  }
  // Sorting leaves the order of opening unchecked, so the expected names must be in alphabetical
  // order.
  expect(seen.sort()).toEqual(all);
});

it('opens no pop-ups while an app store reviews the game', async () => {
  Global.isAudit = true;
  await enter(5 * HOUR);
  // `passed` stays empty because `showOffLine` returns without sending `OFFLINE_VIEW_CLOSE`, which
  // would start the next step.
  expect([player.screen, passed]).toEqual(['', []]);
});
