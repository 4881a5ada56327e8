/**
 * Tests the gifts that players can claim at certain hours (名士速递), the weekend rewards, and the pop-up for the seven-day
 * sign-in.
 */
import { expect, it } from 'vitest';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { clock } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { daysUntil } from '../../../model/welfare/rewardTimes';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

const isLit = (fnId: eFnId) => RPMgr.isShow(RPPathMgr.prePath(fnId));

it('gives a gift once during its hours, and then counts down to the next one', async () => {
  const { player } = await game({ player: { level: 5 }, open: 'WelfareDialog', args: [eFnId.giftExpress] });
  const silver = player.owns(eItem.GOLD);
  const seen = [isLit(eFnId.giftExpress)];
  // Players can claim the gift with a tap on its list entry or on the large picture.
  await player.tap('imgRow', { row: 1 });
  expect([player.text('lbGift'), player.owns(eItem.GOLD) - silver]).toEqual(['银两 x500', 500]);
  await player.tap('boxGift');
  expect(player.tip()).toBe('没有可签收的速递');
  await expect(WelfareProxy.re.sendGlobalTalentSignFor(2)).rejects.toBe(1403);
  await expect(WelfareProxy.re.sendGlobalTalentSignFor(3)).rejects.toBe(2507);
  seen.push(isLit(eFnId.giftExpress), player.sees('boxTime'));
  // The open screen updates by itself when this gift's time is over, and again when the next gift can be claimed.
  await player.wait(TimerUtils.getNowZeroPoint() + 14 * Hour - TimerUtils.serverTime);
  await player.wait(1000);
  seen.push(player.sees('boxTime'));
  expect(player.text('lbTime')).toMatch(/^03:59:/);
  await player.wait(4 * Hour);
  await player.wait(400);
  seen.push(player.sees('boxTime'), isLit(eFnId.giftExpress));
  expect(seen).toEqual([true, false, false, true, false, true]);
});

it.each([
  // Weekday (1 is Monday), then the days until the rewards for Saturday, Sunday and Monday.
  [1, [5, 6, 0]],
  [3, [3, 4, 5]],
  [6, [0, 1, 2]],
  [7, [6, 0, 1]],
])('returns how many days are left until each weekend reward on weekday %i', (weekday, expected) => {
  expect([1, 2, 3].map((sort) => daysUntil(sort, weekday))).toEqual(expected);
});

it('gives each weekend reward only on its own day', async () => {
  const { player, server } = await game({ player: { level: 5 } });
  await expect(WelfareProxy.re.requestWeekendRewardTakeReqMsg(1)).rejects.toBe(2507);
  // Moves the server's clock from Thursday to Saturday. The client learns the new time from the next heartbeat.
  server.ahead(2 * Day);
  await player.wait(31_000);
  await player.open('WelfareDialog', [eFnId.weekendReward]);
  const waits = [0, 1, 2].map((row) => player.text('lbWait', { list: 'list', row }));
  expect([isLit(eFnId.weekendReward), ...waits]).toEqual([true, '', '1天后领取', '2天后领取']);
  await player.tap('btnGet', { list: 'list', row: 0 });
  await player.close();
  expect([isLit(eFnId.weekendReward), player.sees('btnGet', { list: 'list', row: 0 })]).toEqual([false, false]);
  await expect(WelfareProxy.re.requestWeekendRewardTakeReqMsg(1)).rejects.toBe(1403);
});

it('reminds the player of the seven-day sign-in until they mute the pop-up or have claimed the second reward', async () => {
  const { player } = await game({ player: { level: 5 } });
  const heard: number[] = [];
  EventCenter.ED.on(NotifyName.WELFARE_SEVEN_DAY_SIGN, heard, () => heard.push(clock.now()));
  SevenDaySignProxy.re.getSlap();
  await player.open('WelfareSevenDayPushDialog');
  await player.tap('boxMute');
  SevenDaySignProxy.re.getSlap();
  expect(heard.length).toBe(1);
  await player.tap('boxMute');
  SevenDaySignProxy.re.getSlap();
  expect(heard.length).toBe(2);
  await player.tap('imgPicture');
  expect([player.screen, player.text('titleName')]).toEqual(['WelfareDialog', '七日签到']);
  SevenDaySignProxy.re.receivedRefId = [2];
  SevenDaySignProxy.re.getSlap();
  expect(heard.length).toBe(2);
});
