/** Tests the first-payment packs (首充豪礼), from the purchase to the reward of the third day. */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import type { Tab } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { DyFirstChargeProxy } from '../../../model/firstCharge/DyFirstChargeProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Plays the whole life of one pack in a single game, so each step depends on those before it: the
 * purchase, the claim of day 1, and the claims of two later days. At the end it buys another
 * product without the dialog.
 */
const SCREEN = 'DyFirstChargeDialog';

it('sells a pack once, and gives its rewards on three days', async () => {
  const { player } = await game({ player: { level: 8, items: { 130001: 0 } }, open: 'MainCityView' });
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const backToDialog = async () => {
    // Closes whatever lies on top, such as a display of received rewards, until the dialog is
    // reached. The dialog has to be open underneath.
    while (player.screen !== SCREEN) await player.close();
  };
  await player.open(SCREEN);
  expect(player.text('btnAction')).toBe('￥6购买');
  await player.choose('listTier', 2);
  // The refused tap leaves the first pack selected, so the purchase below still concerns that
  // pack.
  expect(player.tip()).toBe('开服2天后开启');
  const tab = player.find<Tab>('tab');
  tab.selectedIndex = 1;
  await player.choose('list', 0);
  const above = player.screen;
  await player.close();
  // After the player has looked at an item's details, the same day is still selected.
  expect([above, tab.selectedIndex]).toEqual(['ItemInfoDialog', 1]);
  tab.selectedIndex = 0;
  await player.tap('btnAction');
  await player.wait(1000);
  await backToDialog();
  expect([player.text('btnAction'), RPMgr.isShow(RPPathMgr.prePath(eFnId.dyFirstCharge))]).toEqual(['领取', true]);
  await player.tap('btnAction');
  await backToDialog();
  // The next day is selected, but its reward can't be claimed yet.
  expect([tab.selectedIndex, player.find('btnAction').gray]).toEqual([1, true]);
  const state = DyFirstChargeProxy.re.findFirstOpenActivity()!;
  // The gray button would not send this claim, so the request is made directly to check that it is
  // rejected before the day has come.
  await expect(DyFirstChargeProxy.re.sendFirstChargeDailyReward(state.activityId, 1, 2)).rejects.toBeTruthy();
  await player.close();
  for (const day of [2, 3]) {
    await player.wait(Day);
    // No tab is chosen here: the dialog selects the first unclaimed day by itself, which is day 2
    // in the first pass and day 3 in the second.
    await player.open(SCREEN);
    await player.tap('btnAction');
    await backToDialog();
    expect(state.getFirstChargeInfo(1)?.receivedDays).toContain(day);
    await player.close();
  }
  const product = RechargeProxy.re.getRechargeVOByProductId(5601);
  RechargeProxy.re.requestGetGameOrderId(product);
  await player.wait(1000);
  expect(product?.payTimes).toBe(1);
});
