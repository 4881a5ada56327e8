/** Tests the dividend funds (商股分红): players buy a fund with real money, and claim a reward every day. */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestFundProxy } from '../../../model/investFund/InvestFundProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Plays through fund 1 in the dialog: buying it, claiming on two days, then jumping to the last
 * reward. The steps build on each other, because each claim needs the purchase and a day that is
 * still unclaimed.
 */
const SCREEN = 'InvestFundDialog';

it('gives a reward each day after the purchase, and offers the next fund after the last reward', async () => {
  const { player } = await game({
    player: { level: 10, items: { [eItem.DIAMONDS]: 0 } },
    open: 'MainCityView',
  });
  SdkPlatform.instance = new SdkForTest();
  const offered = () => InvestFundProxy.re.getCurInvestFundTypeRefs().map(({ refId }) => refId);
  // Other screens may lie on top after a purchase or a reward. They are closed until the dialog is
  // back.
  const back = async () => {
    while (player.screen !== SCREEN) await player.close();
  };
  await player.open(SCREEN);
  await player.wait(500);
  expect([offered(), player.text('lbConfirm'), player.text('lbDay')]).toEqual([[1], '￥30', '今日可领(共7天)']);
  const second = { payType: CmdPayType.investFund, productId: 1352 };
  // While only fund 1 is offered, an order for this other product is refused.
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, second)).rejects.toBe(103);

  await player.tap('btnConfirm');
  await player.wait(500);
  await back();
  const badge = RPPathMgr.p2(RPPathMgr.prePath(eFnId.InvestFund), 1);
  expect([player.text('lbConfirm'), RPMgr.isShow(badge)]).toEqual(['领 取', true]);
  for (const day of [1, 2]) {
    await player.tap('btnConfirm');
    await back();
    // Diamonds start at 0, so 100 and then 200 show that each claim pays once.
    expect([player.text('lbConfirm'), player.owns(eItem.DIAMONDS)]).toEqual(['已领取', 100 * day]);
    // A second tap on the same day must give a tip instead of a reward.
    await player.tap('btnConfirm');
    expect(player.tip()).toBe('今日已领取');
    await player.wait(Day);
    // The open screens may differ after a day has passed, so this stops at either known screen and
    // reopens the dialog if needed.
    while (player.screen !== 'MainCityView' && player.screen !== SCREEN) await player.close();
    if (player.screen !== SCREEN) await player.open(SCREEN);
  }
  // Marks all rewards except the last one as claimed.
  Object.assign(player.record.features.investFunds[1], { day: 6 });
  // With six days claimed, this is the seventh and last reward.
  await InvestFundProxy.re.sendInvestFundReward(1);
  await player.wait(500);
  await back();
  expect([offered(), player.text('lbDay'), RPMgr.isShow(badge)]).toEqual([[2], '今日可领(共10天)', false]);
});
