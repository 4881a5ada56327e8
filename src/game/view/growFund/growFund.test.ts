/**
 * Tests growth funds (成长基金): players buy a fund, and get a reward for each goal that they reach. The first fund costs
 * diamonds, the next one real money. Some rewards are free.
 */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { type GrowFundItemVO, GrowFundState } from '../../../model/growFund/GrowFundItemVO';
import { GrowFundProxy } from '../../../model/growFund/GrowFundProxy';
import { GrowFundUtil } from '../../../model/growFund/GrowFundUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Plays through the fund screen with a simulated player and checks the text on screen, the
 * diamonds owned and the state of the steps. The first two tests follow the first fund of the
 * level type, once with too few diamonds and once with enough to buy it and move on to the second.
 * The last one asks the proxy directly which types are unlocked. Each test starts its own game, so
 * none depends on another's purchases.
 */
const SCREEN = 'GrowFundView';
const LEVEL = 1;
const [CLOTHES, STORY] = [3, 4];

const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.growFund));
/**
 * Reads the steps anew on each call, so a check after an action sees the new states.
 */
const steps = (page = 1): GrowFundItemVO[] => GrowFundUtil.getPageListData(LEVEL).get(page) ?? [];

it('gives free rewards without a purchase, and refuses to sell a fund that is too expensive or still locked', async () => {
  // 400 diamonds are too few on purpose, because the fund costs 500.
  const { player } = await game({ player: { level: 20, items: { [eItem.DIAMONDS]: 400, [eItem.SOUL_JADE]: 0 } } });
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const backToScreen = async () => {
    // Ends only if the fund screen lies below the open dialogs.
    while (player.screen !== SCREEN) await player.close();
  };
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
  expect(isLit()).toBe(true);
  await player.tap(`MainCityIconItem${eFnId.SuperOneyuan}`);
  await player.tap(`MainCitySmallIconItem${eFnId.growFund}`);
  expect([player.screen, player.text('titleName'), player.text('btnBuy')]).toEqual([SCREEN, '角色等级', '500投资']);
  await player.tap('btnTake');
  // The dialog shows the free reward, and what the fund would add for the eight milestones that the player has reached.
  expect([player.screen, player.text('txtExtraTitle')]).toEqual(['ItemRewardExtraDialog', '购买基金后可立即获得']);
  await backToScreen();
  // The free reward is taken, and the diamonds are still 400.
  expect([steps()[0].state, player.owns(eItem.DIAMONDS)]).toEqual([GrowFundState.FreeTaken, 400]);

  await player.tap('btnBuy');
  // The tip says that there are not enough diamonds, and the fund stays unbought.
  expect([player.tip(), GrowFundProxy.re.getFundInfos(LEVEL)[0].buy]).toEqual(['钻石不足', false]);
  ItemProxy.re.setItemNum(eItem.DIAMONDS, 200);
  const [first, second] = GrowFundProxy.re.getFundInfos(LEVEL).map(({ activityId }) => activityId);
  // Calls the proxy directly, without the screen's own checks, so the refusals must come from
  // behind it: one for a price of 500 with 200 diamonds, one for a reward of the second fund,
  // which was not bought.
  await expect(GrowFundProxy.re.sendDynamicGrowFundBuy(first, 1)).rejects.toBeTruthy();
  await expect(GrowFundProxy.re.sendDynamicGrowFundReward(second, 201)).rejects.toBeTruthy();
});

it('offers the next fund for real money once all rewards of the first one are claimed', async () => {
  const { player } = await game({ player: { level: 20, items: { [eItem.DIAMONDS]: 600, [eItem.SOUL_JADE]: 0 } } });
  SdkPlatform.instance = new SdkForTest();
  await player.open(SCREEN);
  await player.tap('btnBuy');
  await player.tap('btnConfirm');
  // 600 diamonds less the price of 500 leave 100.
  expect([player.owns(eItem.DIAMONDS), steps()[0].state]).toEqual([100, GrowFundState.Claimable]);
  await player.tap('btnOnce');
  // Claiming every step at once adds 2,000 diamonds to the 100 left.
  expect([player.owns(eItem.DIAMONDS), steps().every(({ state }) => state === GrowFundState.Taken)]).toEqual([
    2_100,
    true,
  ]);
  // Closing the reward dialog is what makes the screen offer the next fund.
  await player.close();
  expect(player.text('htmlContent')).toContain('您购买的角色等级基金第1期奖励已全部领完');
  await player.tap('btnConfirm');
  expect([player.text('btnBuy'), isLit(), steps(2)[0].state]).toEqual(['￥68投资', false, GrowFundState.UnderWay]);
  await player.tap('btnOnce');
  expect(player.tip()).toBe('当前暂无可领奖励');
  await player.tap('btnBuy');
  await player.wait(1_000);
  // The purchase for money takes no diamonds but adds 680, from 2,100 to 2,780. Index 1 is the
  // second fund.
  expect([player.owns(eItem.DIAMONDS), GrowFundProxy.re.getFundInfos(LEVEL)[1].buy]).toEqual([2_780, true]);
});

it('offers only growth funds that the player has unlocked', async () => {
  await game({ player: { level: 10 } });
  const { re } = GrowFundProxy;
  // At level 10 the level type offers one fund.
  expect([re.getTypes(), re.getActivityIdsByType(LEVEL).length]).toEqual([[LEVEL, CLOTHES], 1]);
  expect(re.getTypes()).not.toContain(STORY);
});
