/** Tests the item counters at the top of screens, and the dialogs where players refill resources such as stamina. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../../sandbox/game/GameServer';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { clock, type Label } from '../../../../engine';
import { tap } from '../../../../engine/testing/pointer';
import { AppFacade } from '../../../../framework/AppFacade';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ItemVO } from '../../../../model/item/ItemVO';
import { PrivilegeProxy } from '../../../../model/privilege/PrivilegeProxy';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { isShown } from '../../../../testing/controls';
import { game } from '../../../../testing/game';
import type { TestPlayer } from '../../../../testing/TestPlayer';
import type { LeafEventView } from '../../leafEvent/LeafEventView';
import { ItemCountChangedFlyItem } from './ItemCountChangedFlyItem';
import { TitleResInfoItem } from './TitleResInfoItem';

let player: TestPlayer;
let server: GameServer;
/**
 * The stub in `beforeEach` reads this variable on each call, so a test can change it while a
 * dialog is open.
 */
let buysLeft = 3;
const send2402 = vi.fn(async () => {});

// Puts the stubs on the proxies again before each test, which also undoes a replacement made by
// the previous test.
beforeEach(async () => {
  ({ player, server } = await game());
  buysLeft = 3;
  // Every privilege adds 2. `limitOf` adds it to the postcard limit of 5, which gives the 7 in
  // "3/7"; the other refilling items used here have no privilege call.
  Object.assign(PrivilegeProxy.re, { getPrivigeNum: () => 2 });
  send2402.mockClear();
  Object.assign(VipProxy.re, {
    getModuleLeftBuyCount: () => ({ count: buysLeft, cost: [new ItemVO(eItem.DIAMONDS, 50)] }),
    // Only postcards have a refill time, 61 seconds ahead, which the counter shows as "01:01". The
    // 0 for other items stands for no countdown.
    getModuleLeftRestoreTime: (refId: number) => (refId === eItem.POSTCARD ? clock.now() + 61_000 : 0),
    send2402,
  });
});

/**
 * Assigning `dataSource` runs its setter, which fills the counter at once. Counts must therefore
 * be received before this call if the first text is to show them.
 */
const counterOf = (refId: number) =>
  LayerMgr.it.uiLayer.addChild(Object.assign(new TitleResInfoItem(), { dataSource: refId }));

/**
 * `count` is the new total, not a difference: receiving 10 and then 110 ends at 110. The short
 * wait lets the client handle the message.
 */
async function receive(itemRefId: number, count: number) {
  server.push(player.id, CmdCode.ItemBc, { itemList: [{ itemRefId, count: BigInt(count) }] });
  await player.wait(20);
}

// The first number is divided by 10,000 and cut, not rounded: 123.4567 becomes 123.4, where
// rounding would give 123.5.
it.each([
  ['shortens a number without a limit', eItem.DIAMONDS, 1_234_567, '123.4万'],
  ['shows the limit of an item that refills', eItem.HOUSE_CONTRACT, 3, '3/5'],
  ['adds privileges to the limit', eItem.POSTCARD, 3, '3/7'],
])('a counter %s', async (_, refId, count, text) => {
  await receive(refId, count);
  expect(counterOf(refId).lbCount.text).toBe(text);
});

it('a counter counts up to the new number when its own item changes', async () => {
  await receive(eItem.HOUSE_CONTRACT, 10);
  const counter = counterOf(eItem.HOUSE_CONTRACT);
  await receive(eItem.DIAMONDS, 1);
  // Taken after the message about diamonds, to prove that another item's change leaves this
  // counter at "10/5".
  const texts = [counter.lbCount.text];
  await receive(eItem.HOUSE_CONTRACT, 110);
  await player.wait(100);
  // Parsing stops at the slash, so only the count is compared. It must lie strictly between 10 and
  // 110, which shows that the number runs instead of jumping.
  const onItsWay = Number.parseInt(counter.lbCount.text, 10);
  await player.wait(700);
  expect([...texts, counter.lbCount.text]).toEqual(['10/5', '110/5']);
  expect(onItsWay).toBeGreaterThan(10);
  expect(onItsWay).toBeLessThan(110);
  counter.dataSource = 0;
  expect(counter.visible).toBe(false);
});

it('a counter shows the time until its item refills by itself', () => {
  const times = [eItem.POSTCARD, eItem.HOUSE_CONTRACT].map((refId) => {
    const time = counterOf(refId).findByName<Label>('lbTime');
    // Gives false both for a missing label and for a hidden one, so the test doesn't depend on how
    // the counter leaves out the time.
    return !!time && isShown(time) && time.text;
  });
  expect(times).toEqual(['01:01', false]);
});

it.each([
  [1, 'CommonVipBuyCountDialog', undefined],
  [0, undefined, Lang.p121],
])('with %i left to buy, the counter opens the dialog %s and shows the tip %s', async (count, dialog, tip) => {
  const open = vi.spyOn(ViewMgr.it, 'pushByName');
  buysLeft = count;
  tap(counterOf(eItem.HOUSE_CONTRACT));
  await player.wait(20);
  // If no dialog was opened, the optional access gives undefined, which matches the second row of
  // the table.
  expect([open.mock.calls[0]?.[0], player.tip()]).toEqual([dialog, tip]);
});

describe('the dialog where players refill stamina', () => {
  // The first item is used up to refill the second one. The purchase request names the second.
  const [CARD, COUNTED] = [eItem.SILVER_SURFACE, eItem.PHYSICAL];
  const open = async (owned: number) => {
    await receive(CARD, owned);
    await player.open('CommonBuySelectDialog', [CARD, COUNTED]);
  };

  it.each([
    [1, [[CmdCode.ItemUse]], undefined, ''],
    [0, [], Lang.p852, 'ItemInfoDialog'],
  ])('uses the item if the player has %i of them', async (owned, sent, tip, screen) => {
    await open(owned);
    const requests = vi.fn();
    // Records the request and answers it with an empty result, so the dialog can finish. With no
    // item owned, the list of requests must stay empty.
    server.answer(CmdCode.ItemUse, () => {
      requests(CmdCode.ItemUse);
      return {};
    });
    await player.tap('btn');
    expect([requests.mock.calls, player.tip(), player.screen]).toEqual([sent, tip, screen]);
  });

  it('lets the player buy stamina until the daily limit is reached', async () => {
    await open(2);
    await player.tap('btn1');
    // The stub doesn't count purchases itself, so the test lowers the number by hand. The
    // notification, one of `buysLeftNews`, then makes the dialog read it again. The second tap
    // must show the tip and send nothing, which leaves one recorded purchase.
    buysLeft = 0;
    AppFacade.it.sendNotification(CmdCode.VipBuyModuleChallengeCount);
    await player.tap('btn1');
    expect([send2402.mock.calls, player.text('lblCount'), player.tip()]).toEqual([
      [[COUNTED, 1]],
      '今日还可购买0次',
      Lang.p121,
    ]);
  });

  it('offers no purchase if the price is unknown', async () => {
    // Replaced before the dialog opens. The empty `cost` means that no price is known, and only
    // the part for using the item remains.
    Object.assign(VipProxy.re, { getModuleLeftBuyCount: () => ({ count: 0, cost: [] }) });
    await open(2);
    expect([player.sees('boxUse'), player.sees('boxBuy')]).toEqual([true, false]);
  });
});

describe('a number that flies to its counter', () => {
  // The sign is written apart from the number, so -20 becomes "- 20" with one minus. Zero has
  // neither a sign nor a signal color.
  it.each([
    [12_800, '+ 12800', '#66c784'],
    [-20, '- 20', '#ee423f'],
    [0, '0', '#ffffff'],
  ])('shows %i as %s', async (value, text, color) => {
    const item = new ItemCountChangedFlyItem();
    void item.fly(eItem.DIAMONDS, value, { x: 0, y: 0 });
    // `fly` sets the text only after the icon has loaded, hence the wait.
    await player.wait(20);
    expect([item.txtValue.text, item.txtValue.color]).toEqual([text, color]);
  });

  it('the flying number waits, rises, flies at the given speed, and disappears once', async () => {
    const complete = vi.fn();
    const item = Object.assign(new ItemCountChangedFlyItem(), { complete });
    void item.fly(eItem.DIAMONDS, 5, { x: 375, y: 197 }, 500);
    const stations: [number, boolean, number][] = [];
    // The number waits for 500 ms, rises by 70 layout pixels in 1000 ms, then flies up 400 pixels to its target.
    for (const ms of [480, 1000, 240, 240]) {
      // The checks fall at about 480, 1480, 1720 and 1960 ms. The number enters at 500, ends its
      // rise at 1500, and needs 400 ms for 400 pixels at speed 1000, so it is gone after 1900.
      await player.wait(ms);
      stations.push([ms, !!item.parent, Math.round(item.y)]);
    }
    expect(stations.map(([, flies]) => flies)).toEqual([false, true, true, false]);
    // The rise ends 400 pixels below the target, at 197 + 400 = 597. Shortly before that, the
    // number must already be above 610.
    expect(stations[1][2]).toBeLessThan(610);
    expect(complete.mock.calls).toEqual([[eItem.DIAMONDS]]);
  });

  it('a number on its way to a counter disappears when the player leaves the screen', async () => {
    await player.open('MainCityView');
    await player.open('LeafEventView');
    // One number is already visible when the screen closes, and the other still waits for its
    // delay without a parent. Both must be destroyed. They are created after the screen has
    // opened, because the constructor remembers the page in sight.
    const [flying, waiting] = [0, 2_000].map((delay) => {
      const item = new ItemCountChangedFlyItem();
      void item.fly(eItem.DIAMONDS, 5, { x: 375, y: 197 }, delay);
      return item;
    });
    await player.wait(100);
    const seen = !!flying.parent;
    await player.close();
    await player.wait(100);
    expect([seen, flying.destroyed, waiting.destroyed]).toEqual([true, true, true]);
  });

  it('the flying number reaches its counter on a display that is wider than the game', async () => {
    // Spies on the prototype, because `GameUtil` creates the flying number itself.
    const fly = vi.spyOn(ItemCountChangedFlyItem.prototype, 'fly');
    await player.open('LeafEventView');
    const { viewMoney } = ViewMgr.it.getMediator<LeafEventView>('LeafEventView')!.view;
    const { container } = LayerMgr.it;
    const { x } = container;
    // Moves the game's container only while the target is calculated, as side margins on a wide
    // display would. The target must be relative to the container, so the shift of 500 may not
    // appear in it.
    container.x = x + 500;
    GameUtil.showItemCountFlyEffectByItemVO([new ItemVO(eItem.DOLLAR, 500)]);
    container.x = x;
    const [, , target] = fly.mock.calls[0];
    // Computed after the container is back at `x`. Subtracting `x` turns the global middle of the
    // counter into a position inside the container.
    expect(target.x).toBe(viewMoney.toGlobal({ x: viewMoney.width / 2, y: 0 }).x - x);
  });
});
