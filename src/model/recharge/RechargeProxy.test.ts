/** Tests of payments with real money and with soul jade, from the price list to the delivery. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { orderOf, pay } from '../../../sandbox/game/features/recharge';
import { error } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { eItem } from '../../core/defs/eItem';
import { fixHostConstants } from '../../core/defs/HostConstants';
import type { Button } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { Http } from '../../runtime/net/Http';
import { CmdPayType } from '../../runtime/net/protocol/enums';
import { SdkForTest } from '../../sdk/SdkForTest';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { EmailProxy } from '../email/EmailProxy';
import { GlobalData } from '../player/GlobalData';
import { RechargeProxy } from './RechargeProxy';

let player: TestPlayer;
let server: GameServer;

/**
 * Starts a game with the given soul jade. The new SDK object discards any `recharge` function that
 * an earlier test put in, and the price list must be loaded before `product` can find anything.
 */
async function enter(jade: number) {
  ({ player, server } = await game({ open: 'MainCityView', player: { items: { [eItem.SOUL_JADE]: jade } } }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
}

/**
 * Diamonds come first and soul jade second, in each expectation that uses this pair.
 */
const owns = () => [eItem.DIAMONDS, eItem.SOUL_JADE].map((id) => player.owns(id));
const product = (id: number) => RechargeProxy.re.getRechargeVOByProductId(id);

describe('with too little soul jade for the price', () => {
  // Product 1001 costs 600 soul jade, so with 30 the player isn't asked how to pay, and orders for
  // diamonds go straight to the SDK.
  beforeEach(() => enter(30));

  it('a payment gives diamonds and VIP experience only once, even if it is reported twice', async () => {
    const orders: string[] = [];
    // The original function is kept because the replacement calls it. Reading it from the SDK
    // later would find the replacement and recurse.
    const pay = SdkPlatform.instance.recharge;
    // Some platforms report a payment twice.
    SdkPlatform.instance.recharge = (request) => {
      orders.push(request.gameOrderId);
      pay(request);
      pay(request);
    };
    // The second order is requested without waiting for the first, so two orders are in progress
    // together.
    RechargeProxy.re.requestGetGameOrderId(product(1002));
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    const { accCharge, vipExp } = GlobalData.player;
    // The player starts with 500 diamonds; product 1002 adds 600 and product 1001 adds 120. The
    // charges are 30 and 6, which makes 36, with ten times as much VIP experience. A second
    // delivery would raise each of these sums.
    expect({ owns: owns(), accCharge, vipExp, times: product(1002)?.payTimes, orders: new Set(orders).size }).toEqual({
      owns: [500 + 600 + 120, 30],
      accCharge: 36,
      vipExp: 360,
      times: 1,
      orders: 2,
    });
  });

  it("a payment without an order number pays for the player's oldest open order of this product", async () => {
    // With an SDK that does nothing, both orders stay open until the test reports payments itself.
    SdkPlatform.instance.recharge = () => {};
    for (const _ of [1, 2]) RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    const { openId } = player.record;
    // Letters stand for payment ids. The first "a" takes the oldest order and the second "a" finds
    // the same one again, "b" takes the other order, and nothing is left for "c".
    const orders = ['a', 'a', 'b', 'c'].map((payment) => {
      const order = orderOf(server, { payment, openId, goodsId: 'sandbox.1001' });
      if (order) pay(server, order, 600);
      return order;
    });
    await player.wait(400);
    // The set has three elements because the undefined result of "c" counts beside the two orders.
    // Diamonds reach 500 + 2 × 120 = 740, although `pay` ran three times.
    expect([orders[0] === orders[1], new Set(orders).size, orders[3], owns()[0]]).toEqual([true, 3, undefined, 740]);
  });

  it('an order whose delivery fails stays open, and the next report of its payment delivers it once', async () => {
    const orders: string[] = [];
    SdkPlatform.instance.recharge = ({ gameOrderId }) => orders.push(gameOrderId);
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    // Makes the server fail in the middle of a delivery. The player must then have no diamonds
    // from it, and the order must not count as paid.
    const count = vi.spyOn(server, 'count').mockImplementation(() => {
      throw new Error('broken');
    });
    expect(() => pay(server, orders[0], 600)).toThrow('broken');
    expect(owns()[0]).toBe(500);
    // The server works again from here. Two further reports of the payment add 120 diamonds once,
    // and the charge total is 6, so the failed attempt left nothing behind.
    count.mockRestore();
    for (const _ of [1, 2]) pay(server, orders[0], 600);
    await player.wait(400);
    expect([owns()[0], GlobalData.player.accCharge]).toEqual([620, 6]);
  });

  it('soul jade costs real money, and gives extra items with the first purchase', async () => {
    // The loop buys twice to show that the extra items come with the first purchase alone, while
    // each purchase adds 600 soul jade: 30 + 2 × 600 = 1230.
    for (const _ of [1, 2]) {
      RechargeProxy.re.requestGetGameOrderId(product(1101), CmdPayType.soulJadePay, true);
      await player.wait(400);
    }
    expect([owns(), player.owns(eItem.ZhaoMuQuan)]).toEqual([[500, 30 + 1200], 3 + 1]);
  });

  it('an order that is refused or cancelled changes nothing', async () => {
    // The first half covers a refused order. Its tip is read before the second half begins, and
    // passing null below lets the server answer normally again.
    server.answer(CmdCode.GetGameOrderId, error(2301));
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    const tip = player.tip();
    server.answer(CmdCode.GetGameOrderId, null);
    // This SDK never reports a payment, as when the player cancels. The order exists by then, yet
    // nothing is delivered and `payTimes` stays 0.
    SdkPlatform.instance.recharge = () => {};
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    expect([tip, owns(), product(1001)?.payTimes]).toEqual(['此商品现在不能购买', [500, 30], 0]);
  });

  it('the overseas payment page accepts only the right token, and delivers an order once', async () => {
    // The address of the payment page is the second argument of `pushByName`, so the spy gives the
    // test access to the token in it.
    const open = vi.spyOn(ViewMgr.it, 'pushByName');
    vi.stubGlobal('location', { href: 'http://localhost/' });
    // The spread is evaluated while the spy still calls the real function, so the other settings
    // keep their values and only the channel settings change.
    vi.spyOn(GameConfig, 'gameConfig').mockReturnValue({
      ...GameConfig.gameConfig(),
      channelJsonConfigs: { isXsolla: 1 },
    });
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    vi.unstubAllGlobals();
    const address = new URL(String(open.mock.lastCall?.[1]));
    const payWith = (access_token: string | null) => Http.post<{ code: number }>(address.pathname, { access_token });
    const token = address.searchParams.get('access_token');
    // The three requests run one after another. The wrong token gets -100. The right one gets 200
    // both times, so a repeated report is accepted, but the diamonds rise by 120 just once.
    const codes = [await payWith('1'), await payWith(token), await payWith(token)].map((reply) => reply?.code);
    await player.wait(400);
    vi.restoreAllMocks();
    expect([codes, owns()[0]]).toEqual([[-100, 200, 200], 620]);
  });

  // Each row sets up a way of paying that needs an answer from another server first: one through
  // the channel settings, the other through the address parameters.
  it.each([
    ["the provider's payment page", { isXsolla: 1 }, ''],
    ["the partner's signature", {}, GameConfig.teShanChannl],
  ])("a purchase shows an error if it can't get %s", async (_, channelJsonConfigs, params) => {
    vi.spyOn(GameConfig, 'gameConfig').mockReturnValue({ ...GameConfig.gameConfig(), channelJsonConfigs });
    vi.spyOn(WindowMgr.ins(), 'urlParams', 'get').mockReturnValue({ params });
    // Only the next request fails, which is the one that this way of paying depends on. The
    // purchase must end there with a tip, without reaching the SDK.
    vi.spyOn(Http, 'post').mockRejectedValueOnce(undefined);
    const recharge = vi.spyOn(SdkPlatform.instance, 'recharge');
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
    vi.restoreAllMocks();
    expect([player.tip(), recharge.mock.calls]).toEqual(['网络不通畅，请重试', []]);
  });

  it('a pack with a limit of one is delivered once, and the payment for a second order is refunded', async () => {
    // Payments are collected as functions instead of being carried out, so that both orders exist
    // before either is paid.
    const payments: (() => void)[] = [];
    const pay = SdkPlatform.instance.recharge;
    SdkPlatform.instance.recharge = (request) => payments.push(() => pay(request));
    for (const _ of [1, 2]) {
      RechargeProxy.re.requestGetGameOrderId(product(5601));
      await player.wait(400);
    }
    // Each payment is reported twice, four reports in total. The first order is delivered once and
    // the second refunded once, which leaves a charge of 6 and a single letter.
    for (const open of [...payments, ...payments]) {
      open();
      await player.wait(400);
    }
    const letters = EmailProxy.re.getEmailList().filter(({ vo }) => vo.title === '退款通知');
    expect([payments.length, GlobalData.player.accCharge, product(5601)?.payTimes, letters.length]).toEqual([
      2, 6, 1, 1,
    ]);
  });

  it('an order is refused if its pay type is wrong for the product', async () => {
    // Product 1001 gives diamonds, whereas `soulJadePay` belongs to products that give soul jade,
    // such as 1101.
    RechargeProxy.re.requestGetGameOrderId(product(1001), CmdPayType.soulJadePay);
    await player.wait(400);
    expect([player.tip(), owns()]).toEqual(['此商品现在不能购买', [500, 30]]);
  });
});

// Confirming pays 600 of the 1000 soul jade and leaves 400. Cancelling pays with real money, so
// all 1000 remain. Both ways add 120 diamonds to the initial 500.
it.each([
  ['btnConfirm', [620, 400]],
  ['btnCancel', [620, 1000]],
])('with enough soul jade, the player chooses how to pay: %s', async (button, expected) => {
  await enter(1000);
  RechargeProxy.re.requestGetGameOrderId(product(1001));
  await player.wait(400);
  await player.tap(button);
  await player.wait(400);
  expect(owns()).toEqual(expected);
});

it('the button for soul jade is wide enough for its label, however much the player owns', async () => {
  // A ten-digit amount gives a long label, which is then measured against the button's width.
  await enter(2_000_000_000);
  RechargeProxy.re.requestGetGameOrderId(product(1001));
  await player.wait(400);
  const { label, text, width } = player.find<Button>('btnConfirm');
  expect([label, text.textWidth < width]).toEqual(['剩余魂玉:2000000000', true]);
});

it('on iOS, diamonds are paid for with soul jade, at the listed price', async () => {
  // The setting is global, so `finally` resets it even when the purchase throws. Otherwise later
  // tests would run as if on iOS.
  fixHostConstants(true);
  try {
    await enter(700);
    RechargeProxy.re.requestGetGameOrderId(product(1001));
    await player.wait(400);
  } finally {
    fixHostConstants(false);
  }
  // No button is tapped here, unlike in the test with a choice: 700 - 600 leaves 100 soul jade.
  expect([product(1001)?.payConfig.price, owns()]).toEqual([600, [620, 100]]);
});

it.each([
  ['VipChargeGift', 1, 'btnBuy'],
  ['DyFirstChargeDialog', undefined, 'btnAction'],
  ['LuckyCatUnlock', 2, 'btnBuy'],
] as const)('%s loads the price list that failed to load at the login', async (screen, args, button) => {
  ({ player } = await game({ open: 'MainCityView', player: { level: 8 } }));
  // The failed request leaves the game without prices. Requests work again before the screen
  // opens, so a price on its button shows that the list was requested once more.
  const post = vi.spyOn(Http, 'post').mockRejectedValue(undefined);
  await RechargeProxy.re.requestRechargeProducts();
  post.mockRestore();
  await player.open(screen, args);
  await player.wait(400);
  expect(player.text(button)).toMatch(/^￥\d/);
});

// An empty list must be treated like a failure here: if it merely counted as not loaded, each
// lookup would send another request.
it.each([
  ['the request fails', () => Promise.reject()],
  ['the operator sells nothing', async () => []],
])('rarely requests the price list for a screen that redraws each second while %s', async (_, reply) => {
  ({ player } = await game({ open: 'MainCityView' }));
  const { re } = RechargeProxy;
  // Forgets the price list from the login, so that the lookups below have nothing to find.
  re.clear();
  const post = vi.spyOn(Http, 'post').mockImplementation(reply);
  // Simulates ten minutes with one lookup per second. Of these 600 lookups, at most seven may lead
  // to a request.
  for (let second = 0; second < 600; second++) {
    product(1001);
    await player.wait(1000);
  }
  const requests = post.mock.calls.length;
  post.mockRestore();
  expect(requests).toBeLessThan(8);
});
