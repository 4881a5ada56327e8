/** Tests the club for paying players (贵客雅集): payments unlock its tab pages, and earn daily and one-time rewards. */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { HouseEliteProxy } from '../../../model/houseElite/HouseEliteProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

// Plays through two days of the activity with the same small payment on each. The first payment
// makes one reward claimable for the day and one for the total, and opens the second tab page.
// Repeated claims must fail, both on the same day and on the next. At the end, the server removes
// the activity while a badge is lit.
it("gives each reward for today's payments and for the total of all payments only once", async () => {
  const { player, server } = await game({
    player: { level: 13, items: { [eItem.ZhaoMuQuan]: 0 } },
    open: 'MainCityView',
  });
  SdkPlatform.instance = new SdkForTest();
  // The orders below look up product 1001, so the products are loaded first.
  await RechargeProxy.re.requestRechargeProducts();
  // Waits for windows to appear, such as those for rewards, then closes screens until the club is
  // on top.
  const back = async () => {
    await player.wait(500);
    while (player.screen !== 'HouseEliteMainView') await player.close();
  };
  const cards = () => player.owns(eItem.ZhaoMuQuan);
  // Sends the claim straight to the server. The buttons check the state first and wouldn't send a
  // second claim, so tapping them couldn't show that the server refuses it.
  const claim = async (refId: number) => {
    const activityId = HouseEliteProxy.re.getHouseEliteActivityVO()?.activityId;
    return SocketClient.it.send(CmdCode.HouseEliteReward, { activityId, refId });
  };
  GetWayMgr.it.pushMediatorOfId(eGetWay.HouseElite);
  await player.wait(500);
  // Nothing is paid yet, so the second tab shows the lock message and the first page stays open.
  await player.choose('listTab', 1);
  expect([player.tip(), player.text('titleName'), player.text('lbSum')]).toEqual([
    '完成前一档页签可开启',
    '贵客账本',
    '实付:0元',
  ]);
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1001));
  await back();
  const badge = RPPathMgr.prePath(eFnId.HouseEliteAccountbookSub);
  // The large picture shows the first claimable reward, here 银两, although the test then claims the
  // one in the second slot.
  expect([player.text('lbItem'), RPMgr.isShow(badge)]).toEqual(['银两', true]);
  await player.tap('uiItem2');
  await back();
  expect(cards()).toBe(1);
  await expect(claim(11)).rejects.toBeTruthy();
  await player.wait(1000);
  await player.choose('listBook', 1);
  await player.tap('uiItem1');
  await back();
  // One card came from the daily reward, and the first reward for the total adds two.
  expect(cards()).toBe(3);
  await player.choose('listTab', 1);
  await player.wait(500);
  // The tab that was locked before now opens. The progress of 600 is shown as 6 yuan.
  expect([player.text('titleName'), player.text('lbTotal')]).toEqual(['贵客锦衣', '6元']);
  await player.wait(Day);
  await back();
  // On the next day, the sum of the day's payments is 0 again. The sum of all payments stays.
  expect([HouseEliteProxy.re.getInfo()?.dailyProgress, HouseEliteProxy.re.getInfo()?.totalProgress]).toEqual([0, 600]);
  // Yesterday's payment must not count for today's reward.
  await expect(claim(11)).rejects.toBeTruthy();
  // When the activity ends, the badges of unclaimed rewards disappear.
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1001));
  await back();
  // Read before the activity is deleted, because a badge that was never lit would also be hidden
  // at the end.
  const wasLit = RPMgr.isShow(badge);
  const { activityId } = HouseEliteProxy.re.getHouseEliteActivityVO()!;
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId });
  await player.wait(500);
  expect([wasLit, RPMgr.isShow(badge)]).toEqual([true, false]);
});
