/** Tests the top-up screen (充值), lifetime card (终身特权), and rewards for payments. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { recordOf, rounds } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import type { List, Tab } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';

/**
 * Drives the real screens as a test player connected to a simulated game server, and compares what
 * the player sees, owns and is told before and after payments. The tests start from a new game
 * with no diamonds or soul jade, so a balance afterwards is exactly what a purchase gave. Orders
 * are paid through `SdkForTest`. They take effect only when the server's messages arrive, so the
 * tests wait after a tap, and close the windows that a purchase opened before they read the screen
 * below.
 */
const SCREEN = 'RechargeDiamondView';
const at = (data: eFnId) => TabArgs.create({ data });

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 0, [eItem.SOUL_JADE]: 0 } } }));
  SdkPlatform.instance = new SdkForTest();
  // Products come from the server and are looked up by id afterwards. They must be there before a
  // test reads a price or places an order.
  await RechargeProxy.re.requestRechargeProducts();
});

// Undoes the replaced getters, such as `hideRecharge`. Otherwise the tests that follow would run
// with real-money offers hidden.
afterEach(() => vi.restoreAllMocks());

/**
 * Closes the top screen again and again until the named one is on top. That screen must already be
 * open below, because the loop has no other way to end.
 */
const backTo = async (screen: string) => {
  while (player.screen !== screen) await player.close();
};
/**
 * A tab's name is `tabFuncId` followed by the number of its function. Cutting off the text leaves
 * a number that can be compared with `eFnId`.
 */
const tabs = () => player.find<Tab>('tab').items.map(({ $varName }) => Number($varName?.slice('tabFuncId'.length)));
const { dyOneYuanBuy, dyLimitBuyGift, dyRechargeActivity, diamondsRecharge, SoulJadeRecharge } = eFnId;

describe('top-up screen', () => {
  it('opens on the requested tab, and shows only diamonds if real-money offers are hidden', async () => {
    await player.open(SCREEN, at(diamondsRecharge));
    expect([tabs(), player.text('titleName')]).toEqual([
      [dyOneYuanBuy, dyLimitBuyGift, dyRechargeActivity, diamondsRecharge, SoulJadeRecharge],
      '钻石充值',
    ]);
    await player.open(SCREEN, at(SoulJadeRecharge));
    expect(player.text('titleName')).toBe('魂玉充值');
    await player.close();
    // Set after the screen has been closed, so that the next opening builds its tabs with the new
    // value.
    vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
    // Asks for the tab of soul jade, which is now missing. The screen must fall back to diamonds
    // instead of showing an empty page.
    await player.open(SCREEN, at(SoulJadeRecharge));
    expect([tabs(), player.text('titleName')]).toEqual([[diamondsRecharge], '钻石充值']);
  });

  it('opens the tab for diamonds if a link leads there', async () => {
    GetWayMgr.it.pushMediatorOfId(eGetWay.RECHARGE_DIAMOND, 'MainCityView');
    await player.wait(500);
    expect(player.text('titleName')).toBe('钻石充值');
  });

  it('gives the diamonds of a product, and ignores another tap for some seconds', async () => {
    await player.open(SCREEN, at(diamondsRecharge));
    // The second tap follows at once and falls into the three seconds in which `ProductPage`
    // ignores taps. If it placed an order too, the player would own 240 diamonds below instead of
    // 120.
    for (const _ of [1, 2]) await player.choose('listDiamond', 0);
    await player.wait(500);
    await backTo(SCREEN);
    expect([player.owns(eItem.DIAMONDS), player.text('lbExp')]).toEqual([120, '60/300']);
    // Together with the 500 ms above, this is 3.5 seconds since the taps, so the lock of three
    // seconds is over and the next tap counts.
    await player.wait(3000);
    await player.choose('listDiamond', 0);
    await player.wait(500);
    expect(player.owns(eItem.DIAMONDS)).toBe(240);
    // Simulated players don't take part in the prize draw `rechargeEgg`, because the player hasn't opened its screen.
    expect(server.neighbours.act(101, 'rechargeEgg')).toBe(false);
  });

  it('shows the extra items of soul jade until the product has been bought once', async () => {
    await player.open(SCREEN, at(SoulJadeRecharge));
    // `viewInfo` is hidden here because the page for soul jade has `bringsExp` set to false.
    expect([player.sees('boxExtra', { row: 0 }), player.sees('viewInfo')]).toEqual([true, false]);
    await player.choose('listDiamond', 0);
    await player.wait(500);
    // Reads the list in the window with the received items, so this must happen before `backTo`
    // closes it.
    const shown = player.find<List>('listItem').array.map(({ itemRefId, count }) => [itemRefId, count]);
    expect(shown).toEqual([
      [eItem.SOUL_JADE, 600],
      [eItem.ZhaoMuQuan, 1],
    ]);
    await backTo(SCREEN);
    // The extra items are counted for each product: buying the one in row 0 removes its mark,
    // while row 1 keeps its own.
    expect([
      player.owns(eItem.SOUL_JADE),
      player.sees('boxExtra', { row: 0 }),
      player.sees('boxExtra', { row: 1 }),
    ]).toEqual([600, false, true]);
  });

  it('shows the list price if the platform gives a discount', async () => {
    const config = GameConfig.gameConfig();
    // Copies the other settings, so that only the channel's discount differs from a normal start.
    vi.spyOn(GameConfig, 'gameConfig').mockReturnValue({ ...config, channelJsonConfigs: { quDaoDiscount: '1' } });
    await player.open(SCREEN, at(diamondsRecharge));
    expect(['lbPrice', 'lbListPrice'].map((name) => player.text(name, { row: 0 }))).toEqual(['￥6', '￥600']);
  });
});

it('sells the lifetime card once, and then removes its icon from the city', async () => {
  // A function, because the icon is checked both before and after the purchase. A missing table
  // row is passed on as `undefined` rather than null.
  const icon = () =>
    MainCityIconCustomChecker.isShowIcon(
      FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.LifelongPrivilege) ?? undefined,
    );
  // Keeps the state before the purchase. It is compared at the end, together with the state after
  // it.
  const seen = [icon()];
  await player.open('RechargeCardView', at(eFnId.LifelongPrivilege));
  expect([player.text('btnBuy'), player.text('lbVipExp')]).toEqual(['￥98', 'VIP经验+980']);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo('RechargeCardView');
  expect([player.text('btnBuy'), player.owns(eItem.DIAMONDS), player.owns(1600010)]).toEqual(['已开通', 980, 1]);
  // The button of an owned card is gray but still takes taps. This second tap must end in a tip
  // and not in another order.
  await player.tap('btnBuy');
  expect([player.tip(), ...seen, icon()]).toEqual(['已开通该特权!', true, false]);
});

it("gives rewards for today's payments and for all payments, with a badge while one can be claimed", async () => {
  const isLit = (path: string) => RPMgr.isShow(path);
  // The first badge belongs to the tab of payment rewards inside the top-up screen, the second to
  // the separate screen for the sum of all payments.
  const badges = () => [
    isLit(RPPathMgr.p2(RPPathMgr.prePath(diamondsRecharge), RPPathMgr.fnId(dyRechargeActivity))),
    isLit(RPPathMgr.prePath(eFnId.DyCumulativeCharge)),
  ];
  await player.open(SCREEN, at(dyRechargeActivity));
  expect([player.text('btnTake'), ...badges()]).toEqual(['前往充值', false, false]);
  // Nothing can be claimed yet, so the same button leads to the top-up screen, which opens on soul
  // jade.
  await player.tap('btnTake');
  expect(player.text('titleName')).toBe('魂玉充值');
  await player.open(SCREEN, at(diamondsRecharge));
  await player.choose('listDiamond', 0);
  await player.wait(1000);
  await backTo(SCREEN);
  expect(badges()).toEqual([true, true]);
  // The sum of today's payments is counted in diamonds: six yuan are 60.
  expect(Number(GlobalData.player.cumulativeChargeDaily)).toBe(60);

  await player.open(SCREEN, at(dyRechargeActivity));
  // Rewards are measured as a difference from this amount, because the player may own some
  // already.
  const silver = player.owns(eItem.GOLD);
  await player.tap('btnTake');
  await backTo(SCREEN);
  expect(player.owns(eItem.GOLD) - silver).toBe(500);
  // Selects the second activity in the list, whose reward is claimed with the button of the same
  // name.
  await player.choose('listActivity', 1);
  await player.tap('btnTake');
  await backTo(SCREEN);
  await player.close();

  await player.open('DyCumulativeChargeView');
  expect(player.text('lbName', { row: 0 })).toBe('累计充值60点VIP经验(60/60)');
  await player.tap('btnTake', { row: 0 });
  await backTo('DyCumulativeChargeView');
  await player.wait(1000);
  // The difference still counts from before the first claim, so 1500 includes the 500 checked
  // above. Both badges must go out once the rewards have been taken.
  expect([player.owns(eItem.GOLD) - silver, player.text('btnTake', { row: 0 }), ...badges()]).toEqual([
    1500,
    '前往充值',
    false,
    false,
  ]);
});

it('updates its list when activities end and begin while the screen is open', async () => {
  await player.open(SCREEN, at(dyRechargeActivity));
  // Takes the two activities whose ids begin with `daily` or `cumulative`. The comparison below
  // also checks that there are two, so the test can't pass without removing anything.
  const turning = rounds(server).filter(({ activityId }) => /^(daily|cumulative)/.test(activityId));
  const shown = () => player.find<List>('listActivity').array.length;
  for (const { activityId } of turning) server.push(player.id, CmdCode.DynamicActivityDelete, { activityId });
  await player.wait(100);
  const left = shown();
  for (const round of turning)
    server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: recordOf(round) });
  await player.wait(100);
  // Only one of the two removed activities belongs to this list, so it shrinks from two entries to
  // one, and returns to two when both begin again.
  expect([turning.length, left, shown()]).toEqual([2, 1, 2]);
  // Orders directly, because the open tab has no products to tap. The badge checked below proves
  // that an activity that has begun again still counts payments.
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1001));
  await player.wait(1000);
  expect(RPMgr.isShow(RPPathMgr.prePath(eFnId.DyCumulativeCharge))).toBe(true);
});
