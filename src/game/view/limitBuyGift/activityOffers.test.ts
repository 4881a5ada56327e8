/**
 * Tests three activities: packs that can be bought only a few times, small packs that are sold every day, and rewards
 * for payments.
 */
import { beforeEach, expect, it } from 'vitest';
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { DyRechargeActivityProxy } from '../../../model/rechargeActivity/DyRechargeActivityProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';

/**
 * Checks the rules of the activities mostly through their proxies, and opens dialogs only where a
 * button or gift has to be seen. Each test gets a new game with a level 10 player, 1000 diamonds
 * and the loaded products. Real-money purchases go through `pay`, and `player.wait` moves the
 * game's time forward, by whole days where a daily limit or reward matters. The numbers expected
 * below therefore depend on these starting values.
 */
let player: TestPlayer;

/**
 * Asks the icon check directly, so no test has to open the city screen. A null from the lookup is
 * passed on as undefined.
 */
const hasIcon = (fnId: eFnId) =>
  MainCityIconCustomChecker.isShowIcon(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId) ?? undefined);

// The products are requested last and awaited, because `pay` looks them up by id.
beforeEach(async () => {
  ({ player } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 1000 } } }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
});

/**
 * The order request isn't awaited. The wait gives the payment time to arrive, and closing all
 * screens afterwards lets a test open its own dialog next.
 */
async function pay(productId: number, payType: CmdPayType) {
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(productId), payType, true);
  await player.wait(1000);
  while (player.screen) await player.close();
}

it('gives a reward for each of seven days, even if claimed late, and then sells the pack again', async () => {
  const { re } = DyLimitBuyGiftProxy;
  const state = re.findFirstOpenActivity()!;
  await pay(2702, CmdPayType.LimitBuyGiftActivityType);
  const [gift] = state.refs.filter(({ refId }) => refId === 2);
  // One purchase brings seven daily rewards, and the first can be claimed at once.
  expect([state.getBuyCount(2), state.getDayCount(gift), state.getCanGet(2)]).toEqual([1, 7, true]);
  const before = player.owns(eItem.DIAMONDS);
  await re.sendLimitBuyGiftActivityDayReward(state, 2);
  expect([player.owns(eItem.DIAMONDS) - before, state.getCanGet(2)]).toEqual([30, false]);
  await expect(re.sendLimitBuyGiftActivityDayReward(state, 2)).rejects.toBeTruthy();
  // Nothing is claimed for six days. The loop then claims days 2 to 7 in a row, which works only
  // if missed days stay available.
  await player.wait(6 * Day);
  for (let day = 2; day <= 7; day++) await re.sendLimitBuyGiftActivityDayReward(state, 2);
  await player.wait(0);
  // Seven rewards of 30 make 210. The buy count is back at 0, which is what puts the pack on sale
  // again.
  expect([player.owns(eItem.DIAMONDS) - before, state.getBuyCount(2), state.getDayCount(gift)]).toEqual([210, 0, 0]);
});

it('unlocks a pack when another was bought often enough, and refuses purchases above the limit', async () => {
  const { re } = DyLimitBuyGiftProxy;
  const state = re.findFirstOpenActivity()!;
  // `getGifts` leaves out packs that are still locked, so pack 22 is missing until pack 21 was
  // bought twice.
  const listed = () => state.getGifts(2).map(({ refId }) => refId);
  expect(listed()).toEqual([21]);
  await expect(re.sendLimitBuyGiftBuy(state, 22, 1)).rejects.toBeTruthy();
  // Two purchases at 50 each leave 900 of the 1000 diamonds. Three more leave 750 and reach the
  // limit of five, so pack 21 moves behind pack 22.
  await re.sendLimitBuyGiftBuy(state, 21, 2);
  expect([listed(), player.owns(eItem.DIAMONDS)]).toEqual([[21, 22], 900]);
  await re.sendLimitBuyGiftBuy(state, 21, 3);
  expect(listed()).toEqual([22, 21]);
  await expect(re.sendLimitBuyGiftBuy(state, 21, 1)).rejects.toBeTruthy();
  // The refused sixth purchase must not cost anything.
  expect(player.owns(eItem.DIAMONDS)).toBe(750);
});

it('shows only one button for small daily packs, and offers the whole set until one of them is bought', async () => {
  const { re } = DyOneYuanBuyProxy;
  // The second offer follows the first, so its button stays hidden until the pack of the first is
  // bought.
  expect([eFnId.DyOneYuanBuy70, eFnId.DyOneYuanBuy71].map(hasIcon)).toEqual([true, false]);
  const morning = re.getActivityDyOneYuanBuyVO(eFnId.DyOneYuanBuy70);
  // An activity with only one pack has no button that buys all packs.
  const ids = [re.findFirstOpenActivity()?.activityId, morning?.activityId];
  const sellsAll: boolean[] = [];
  for (const id of ids) {
    await player.open('DyOneYuanBuyNewDialog', id);
    sellsAll.push(player.sees('btnAll'));
    await player.close();
  }
  expect(sellsAll).toEqual([true, false]);
  await pay(2521, CmdPayType.DynamicOneYuanBuy);
  expect([eFnId.DyOneYuanBuy70, eFnId.DyOneYuanBuy71].map(hasIcon)).toEqual([false, true]);
  // The activity's button has disappeared from the city screen, so there must be no badge for it.
  expect(morning?.hasRedPoint()).toBe(false);
  // From here on the other activity is tested, the one with several packs. After one single
  // purchase the set is no longer offered, but it doesn't count as bought either.
  const state = re.findFirstOpenActivity()!;
  await pay(2511, CmdPayType.DynamicOneYuanBuy);
  expect([state.isAllowBuyAll(), state.isBuyAll(), state.hasRedPoint()]).toEqual([false, false, true]);
  const tickets = player.owns(eItem.DIAMONDS);
  // Pays for the set although it isn't offered today. The payment must neither mark the set as
  // bought nor change the number of diamonds, which `tickets` holds.
  await pay(2519, CmdPayType.DynamicOneYuanAllBuy);
  expect([state.isBuyAll(), player.owns(eItem.DIAMONDS)]).toEqual([false, tickets]);
  // The single purchase counts only for its own day, so the same payment succeeds on the next one.
  await player.wait(Day);
  expect(state.isAllowBuyAll()).toBe(true);
  await pay(2519, CmdPayType.DynamicOneYuanAllBuy);
  expect(state.isBuyAll()).toBe(true);
});

it('shows the gift that comes with a purchase, even if only one small daily pack is for sale', async () => {
  const morning = DyOneYuanBuyProxy.re.getActivityDyOneYuanBuyVO(eFnId.DyOneYuanBuy70)!;
  // The gift is put into the config before the dialog opens, so that it is there when the dialog
  // is built.
  morning.config!.reward = '1_200118_1';
  await player.open('DyOneYuanBuyNewDialog', morning.activityId);
  expect([player.sees('itemGift'), player.sees('btnAll')]).toEqual([true, false]);
});

it('opens only the first of three small daily offers that follow one another', async () => {
  const morning = DyOneYuanBuyProxy.re.getActivityDyOneYuanBuyVO(eFnId.DyOneYuanBuy70);
  // Makes the second offer wait for the first. The third already waits for the second, so the
  // three form a chain and only its head may be open.
  morning!.config!.uPunlockFnRefid = eFnId.dyOneYuanBuy;
  const offers = [eFnId.dyOneYuanBuy, eFnId.DyOneYuanBuy70, eFnId.DyOneYuanBuy71];
  expect(offers.map((fnId) => DyOneYuanBuyProxy.re.isOpen(fnId))).toEqual([true, false, false]);
});

it("shows badges for free packs on the activity's own button or on the top-up screen", async () => {
  const [{ re: gifts }, { re: packs }] = [DyLimitBuyGiftProxy, DyOneYuanBuyProxy];
  const holiday = gifts.getActivityDyDyLimitBuyGiftVO(eFnId.dyLimitBuyGift3680)!;
  // The two badges sit at different places in the tree: one under the activity's own button, the
  // other nested under the top-up screen.
  const icon = RPPathMgr.p2(RPPathMgr.prePath(eFnId.dyLimitBuyGift3680), holiday.activityId);
  const inRecharge = RPPathMgr.p2(RPPathMgr.prePath(eFnId.diamondsRecharge), RPPathMgr.fnId(eFnId.dyOneYuanBuy));
  // Badges don't change at once after a reply, so each reading waits a second first.
  const lit = async () => {
    await player.wait(1000);
    return [icon, inRecharge].map((path) => RPMgr.isShow(path));
  };
  // Collects one pair of readings per step. Claiming pack 51 puts out only the first badge, and
  // claiming the daily reward then puts out the second.
  const seen = [await lit()];
  await gifts.sendLimitBuyGiftBuy(holiday, 51, 1);
  seen.push(await lit());
  const packId = packs.findFirstOpenActivity()?.activityId ?? '';
  await packs.requestOneYuanBuyReward(packId, 1);
  await expect(packs.requestOneYuanBuyReward(packId, 1)).rejects.toBeTruthy();
  seen.push(await lit());
  expect(seen).toEqual([
    [true, true],
    [false, true],
    [false, false],
  ]);
});

it("rewards the total of today's payments, and the number of days on which the player paid", async () => {
  const { re } = DyRechargeActivityProxy;
  const [daily, signIn] = re.getActivitySorted();
  expect([daily.hasRedPoint(), signIn.hasRedPoint()]).toEqual([false, false]);
  await pay(1001, CmdPayType.DoubleDiamond);
  expect([daily.getRecharge(), signIn.signRechargeVO?.continuityDays]).toEqual([60, 1]);
  // One payment of 60 counts towards all three goals at once, but reaches only the first.
  expect(daily.getListData().map((row) => row.getProgressBarProgressStr())).toEqual(['60/60', '60/300', '60/680']);
  await re.sendDailyRechargeReward(daily.activityId, 1);
  await re.sendSignInRechargeReward(signIn.activityId, 1);
  expect([daily.hasRedPoint(), signIn.hasRedPoint()]).toEqual([false, false]);
  // The second reward needs 300 and only 60 were paid today, so the claim is refused.
  await expect(re.sendDailyRechargeReward(daily.activityId, 2)).rejects.toBeTruthy();
  await player.wait(Day);
  await pay(1001, CmdPayType.DoubleDiamond);
  // The daily badge is lit by another 60, which shows that yesterday's total and claim no longer
  // count. The number of days goes on to 2 instead.
  expect([daily.hasRedPoint(), signIn.signRechargeVO?.continuityDays]).toEqual([true, 2]);
});
