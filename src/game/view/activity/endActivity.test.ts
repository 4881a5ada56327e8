/** Tests what happens when a timed activity ends while the player is looking at it. */
import { expect, it } from 'vitest';
import { recordOf, rounds } from '../../../../sandbox/game/activities';
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';

it('closes the screen of an activity that ends, and dialogs above it, but not a dialog that shows rewards', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 14 } });
  const closeTime = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Flop)?.closeTime ?? 0;
  // Opens the screens only ten seconds before the end, so that they are still open when the
  // activity closes.
  await player.wait(closeTime - TimerUtils.serverTime - 10 * Second);
  // Removes whatever has popped up during the long wait, so that the lists compared below contain
  // just the screens opened here.
  ViewMgr.it.popAllWithoutMainUI();
  await player.open('FlopMainView');
  UIHelper.showConfirmView('再翻一张？', () => {});
  UIHelper.showRewardView(ItemUtils.design2itemList('1_100002_5'));
  await player.wait(400);
  // Taken before the end, to prove that all three were open. Without it the test would also pass
  // if the screen had never opened.
  const before = ViewMgr.it.getNameList();
  await player.wait(closeTime - TimerUtils.serverTime + Second);
  expect([before, ViewMgr.it.getNameList()]).toEqual([
    'MainCityView,FlopMainView,CommonAlertDialog,ItemRewardDialog',
    'MainCityView,ItemRewardDialog',
  ]);
  expect(player.tip()).toBe('活动已结束');
});

it.each([
  'LimitLotteryView',
  'LimitLotteryTreeView',
  'DynamicTreasureView',
  'GuildNameView',
  'EasyPassView',
  'HouseEliteMainView',
])('closes %s when its activity round ends, even if the next round is already in the list', async (open) => {
  const { player, server } = await game({ open, player: { level: 16 } });
  // Asks the open screen for its id, so the round deleted below is the one that the screen really
  // shows.
  const activityId = ViewMgr.it.getMediator<BaseActivityMediator>(open)!.getActivityId();
  const round = rounds(server).find((one) => one.activityId === activityId)!;
  // A copy of the running round under another id, so both have the same type and times.
  const dynamicActivityInfo = { ...recordOf(round), activityId: 'next' };
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  // Sent after the new round, so at this moment the list still has a running activity of the same
  // type. A screen that looked only at the type would wrongly stay open.
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId });
  await player.wait(400);
  // Checks only that the screen is gone, because what lies beneath differs between the screens in
  // the table.
  expect([player.screen === open, player.tip()]).toEqual([false, '活动已结束']);
});
