/**
 * Tests the payment multiplier (充值扭蛋), where players draw a ball that multiplies the diamonds of their next payment.
 */
import { expect, it, vi } from 'vitest';
import { Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { DyRechargeEggProxy } from '../../../model/rechargeEgg/DyRechargeEggProxy';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RPProxy } from '../../../redpoint/RPProxy';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Plays the feature through its screens against a simulated server: `game` starts both, taps and
 * waits drive them, and the checks read the screen as well as the proxies. The first test follows
 * one ball from the change of prizes to the reward. The second follows the price of changes into
 * the next day. The last two cover when the pop-up appears and what follows when it closes.
 */
const SCREEN = 'WelfareRechargeEggView';
const FIRST_CHARGE = 5601;

const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.rechargeEgg));

it('multiplies the diamonds of the next payment by the factor of the drawn ball', async () => {
  const { player, server } = await game({
    player: { level: 9, items: { [eItem.DIAMONDS]: 100, [eItem.SOUL_JADE]: 0 } },
    open: 'MainCityView',
  });
  SdkPlatform.instance = new SdkForTest();
  // The products have to be loaded before `getRechargeVOByProductId` looks one up further down.
  await RechargeProxy.re.requestRechargeProducts();
  await RPProxy.re.sendRedPointList();
  await player.open(SCREEN);
  const { re } = DyRechargeEggProxy;
  expect([re.curBallIds.length, isLit()]).toEqual([10, true]);
  // While the screen is open, it shows the draws of simulated players.
  server.neighbours.act(101, 'rechargeEgg');
  await player.wait(100);
  // The other player's prize arrives as a broadcast and goes straight to the ticker, so the list
  // has one row more than the proxy's log.
  expect(player.find('boxLog').children.length).toBe(re.lotteryLog.length + 1);
  // A value just below 1 turns all the new balls into number 5. The mock can be removed before the
  // draw, as whichever ball is drawn then has the same factor.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await player.tap('btnChange');
  vi.restoreAllMocks();
  expect([new Set(re.curBallIds), re.changeCount]).toEqual([new Set([5]), 1]);
  await player.tap('btnAction');
  expect([player.text('btnAction'), re.curBallId, isLit()]).toEqual(['前往充值', 5, false]);
  // A ball is drawn but nothing is paid yet, so the server must refuse both the reward and a
  // second draw.
  await expect(re.requestRechargeEggTake()).rejects.toBeTruthy();
  await expect(re.requestRechargeEggLottery()).rejects.toBeTruthy();
  // The order isn't awaited; the wait below gives the payment time to reach the server and come
  // back as a message.
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(FIRST_CHARGE));
  await player.wait(1_000);
  // The payment was worth 60 diamonds. The ball triples them, so the player gets another 120.
  expect([player.text('lbReward'), isLit()]).toEqual(['领取 120', true]);
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnAction');
  // Taking the reward also clears the drawn ball, which brings its id back to 0.
  expect([player.owns(eItem.DIAMONDS) - before, re.curBallId]).toEqual([120, 0]);
});

it('charges diamonds for new balls once the free ones of the day are used up', async () => {
  const { player, server } = await game({ player: { level: 9, items: { [eItem.DIAMONDS]: 70 } }, open: SCREEN });
  // The first two changes are free, so the price label reads 0 before each of them.
  for (const price of ['0', '0']) {
    expect(player.text('lbPrice')).toBe(price);
    await player.tap('btnChange');
  }
  // The third change costs 30 and needs a confirmation: 70 diamonds become 40, and the next price
  // is 50.
  await player.tap('btnChange');
  await player.tap('btnConfirm');
  expect([player.owns(eItem.DIAMONDS), player.text('lbPrice')]).toEqual([40, '50']);
  // With 40 diamonds against a price of 50, the tip comes instead of the confirmation, and the
  // count stays at 3.
  await player.tap('btnChange');
  expect([player.tip(), DyRechargeEggProxy.re.changeCount]).toEqual(['钻石不足', 3]);
  // Moves the server into a new day, which sets the count back to 0 and makes changes free again.
  server.ahead(12 * Hour);
  await player.wait(400);
  expect([player.sees('lbFree'), DyRechargeEggProxy.re.changeCount]).toEqual([true, 0]);
});

it('waits with the pop-up until the player is back in the city', async () => {
  const { player } = await game({ player: { level: 9 }, open: 'MainCityView' });
  // Not awaited yet, so that the bag opens while the pop-up is still on its way. The promise
  // settles without the pop-up on screen; it appears after the return to the city.
  const late = WelfareProxy.re.openWelfRechargeEggLoginView();
  await player.open('BagView');
  await late;
  expect(player.screen).toBe('BagView');
  await player.close();
  await player.wait(1000);
  expect(player.screen).toBe('WelfareRechargeEggLoginView');
});

it('opens the next pop-up if the player closes the invitation, but not if they accept it', async () => {
  const { player } = await game({ player: { level: 9 }, open: 'MainCityView' });
  const goesOn = vi.fn();
  EventCenter.ED.on(NotifyName.ACTIVITY_VIEW_CLOSE, goesOn, goesOn);
  await WelfareProxy.re.openWelfRechargeEggLoginView();
  expect([player.screen, goesOn.mock.calls.length]).toEqual(['WelfareRechargeEggLoginView', 0]);
  await player.wait(500);
  // Entering sets `hasEntered` before the pop-up is destroyed, so its `finalClose` sends nothing.
  await player.tap('imgEnter');
  expect([player.screen, goesOn.mock.calls.length]).toEqual([SCREEN, 0]);
  await player.close();
  await player.open('WelfareRechargeEggLoginView');
  await player.close();
  // Counts over the whole test: the visit that led to the draw adds nothing, and the plain close
  // adds one.
  expect(goesOn).toHaveBeenCalledOnce();
});
