/** Tests the daily payment goal (今日豪礼): players who pay the day's sum get a reward, once a day. */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { ActivityEntry } from '../../../model/activity/ActivityEntry';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { StochasticRechargeProxy } from '../../../model/stochasticRecharge/StochasticRechargeProxy';
import { StochasticRechargeRefMgr } from '../../../model/stochasticRecharge/StochasticRechargeRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Plays through the daily payment goal against the sandbox server: unlocking it, paying, claiming,
 * and the change to the next day. The first test is one long story in which each step needs the
 * state left by the one before. The others cover a failed request at midnight and a player who
 * hasn't unlocked the goal yet.
 */
const SIX_YUAN = 5240;
const DIALOG = 'StochasticRechargeMain';
/**
 * Builds the same paths as the badge controller, so Other stands for the first visit of the day
 * and ComBtn for a reward that can be claimed.
 */
const pathOf = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.StochasticRecharge), part);
const isLit = (part: string) => RPMgr.isShow(pathOf(part));

it("opens the top-up screen, gives the reward once the day's sum is paid, and sets a new sum the next day", async () => {
  const { player } = await game({ player: { level: 15, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' });
  // Replaces the platform's SDK, so that the purchase further down runs within the test.
  SdkPlatform.instance = new SdkForTest();
  const isShown = () =>
    ActivityEntry.of(eFnId.StochasticRecharge)!.isShown({ refId: eFnId.StochasticRecharge } as never);
  // Paying and claiming can open further dialogs on top. This closes them until the goal's dialog
  // is in front again.
  const back = async () => {
    await player.wait(500);
    while (player.screen !== DIALOG) await player.close();
  };
  await player.wait(500);
  expect([isLit(RPPathMgr.Other), isLit(RPPathMgr.ComBtn), isShown()]).toEqual([true, false, true]);
  GetWayMgr.it.pushMediatorOfId(eGetWay.StochasticRecharge);
  await player.wait(300);
  // Opening the dialog counts as the day's visit, which puts out the first badge.
  expect([player.text('btnAction'), isLit(RPPathMgr.Other)]).toEqual(['前往充值', false]);

  await RechargeProxy.re.requestRechargeProducts();
  const product = RechargeProxy.re.getRechargeVOByProductId(SIX_YUAN);
  RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitBenefitsActivityType);
  await back();
  expect([player.text('btnAction'), isLit(RPPathMgr.ComBtn)]).toEqual(['领取', true]);
  await player.tap('btnAction');
  await back();
  // The player started with none of this item, so 2 is the whole reward. With the reward claimed,
  // the button and the entry in the menu disappear.
  expect([player.owns(eItem.ZhaoMuQuan), player.sees('btnAction'), isShown()]).toEqual([2, false, false]);
  // Sends a second claim past the hidden button, since the server itself has to refuse it.
  await expect(StochasticRechargeProxy.re.sendStochasticRechargeReward('', 1)).rejects.toBeTruthy();

  await player.wait(Day);
  // The dialog has stayed open overnight, so the label also shows that it draws the new day's goal
  // without being reopened.
  expect([StochasticRechargeRefMgr.it.getRef()?.target, isShown(), player.text('btnAction')]).toEqual([
    30,
    true,
    '前往充值',
  ]);
});

it("shows the new day's sum although the server has refused to send it at midnight", async () => {
  const { player, server } = await game({ player: { level: 15 }, open: 'MainCityView' });
  // Makes the requests for the day's sum fail, including the one at midnight, so the client enters
  // the new day without it.
  server.answer(CmdCode.StochasticRechargeInfo, error(1));
  await player.wait(Day);
  // Ends the prepared error, so that the request sent when the dialog opens can succeed.
  server.answer(CmdCode.StochasticRechargeInfo, null);
  await player.open(DIALOG);
  expect(player.text('lbTarget')).toBe('今日充值满30元可领');
});

it('shows no badge until the player unlocks the daily payment goal', async () => {
  const { player, server } = await game({ player: { level: 14 }, open: 'MainCityView' });
  await player.wait(500);
  expect(isLit(RPPathMgr.Other)).toBe(false);
  // Gives enough renown for the player to pass the level at which the goal unlocks. The badge then
  // has to appear without a new login.
  server.give(player.record, [[eItem.RENOWN, 10_000_000]]);
  await player.wait(2000);
  expect(isLit(RPPathMgr.Other)).toBe(true);
});
