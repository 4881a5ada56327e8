/** Tests the main city with a new player: name, items, income and tabs. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Minute } from '../../../core/defs/Constants';
import { eBUILDING_INDUSTRY_STATE } from '../../../core/defs/eBUILDING_INDUSTRY_STATE';
import { eItem } from '../../../core/defs/eItem';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { clock, NodeEvent, stage, timer } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { textOf } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';

/** Milliseconds until the animated counters show their final numbers. */
const NUMBERS_RUN = 700;

let player: TestPlayer;
let server: GameServer;

// Assigns both variables anew for each test, so helpers such as `staff` must read them when
// called.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

/**
 * The order follows the items that `MainCityView` assigns to the four boxes: diamonds come first
 * and coins second. Tests rely on this when they read `bars()[0]` and `bars()[1]`.
 */
const bars = () =>
  ['viewRes', 'viewRes2', 'viewRes3', 'viewRes4'].map((name) => textOf(player.find<TitleResInfoItem>(name).lbCount));

/** Gives the player's first shop this number of workers. Each worker earns three coins a minute. */
const staff = (workerNum: number) =>
  server.push(player.id, CmdCode.IndustryInfoBc, {
    industry: [{ baseInfo: { refId: 1, level: 1 }, state: eBUILDING_INDUSTRY_STATE.isUnlock, workerNum }],
  });

it('shows name, level, income and items of the player, and updates them', async () => {
  const shown = () => ['txtUserName', 'lbLv', 'txtIdentityName', 'txtProfit'].map((name) => player.text(name));
  // Copies the texts now, because the controls show other values by the time of the comparison.
  const before = [...shown(), ...bars()];
  await PlayerProxy.re.playerRename('掌柜10001', '沈娘子');
  server.push(player.id, CmdCode.PlayerBc, {
    attr: [{ key: 'level', type: 'int', intValue: 2 }],
  });
  // 40,000 workers at three coins each make 120,000 a minute, shown as 12万.
  staff(40_000);
  // 1,234,567 is 123.4567万. The expected 123.4万 shows that the number is cut off and not rounded.
  server.push(player.id, CmdCode.ItemBc, { itemList: [{ itemRefId: eItem.DIAMONDS, count: 1_234_567n }] });
  await player.wait(NUMBERS_RUN);
  expect([before, [...shown(), bars()[0]]]).toEqual([
    ['掌柜10001', '1', '货郎', '60/分', '500', '300', '30', '8'],
    ['沈娘子', '2', '货郎', '12万/分', '123.4万'],
  ]);
});

it('shows the VIP button as soon as VIP levels are unlocked', async () => {
  const button = player.find('boxVIP');
  // Reads the value before the gift, since `button` is a live control whose `visible` changes
  // later.
  const before = button.visible;
  server.give(player.record, [[eItem.RENOWN, 150]]);
  await player.wait(NUMBERS_RUN);
  expect([before, button.visible]).toEqual([false, true]);
});

it('keeps the old name if the server refuses the new one', async () => {
  server.answer(CmdCode.PlayerRename, error(101, '名字已被使用'));
  // A rejected request must not end the test here, because the name on the screen is still to be
  // checked.
  await PlayerProxy.re.playerRename('掌柜10001', '沈娘子').catch(() => {});
  await player.wait(20);
  expect(player.text('txtUserName')).toBe('掌柜10001');
});

describe('income of a shop in five seconds', () => {
  // Income for five seconds is workers × 3 / 60 × 5, rounded down. Three workers earn 0.75 and so
  // get nothing, four earn exactly 1, and 42 earn 10.5, of which 10 count.
  it.each([
    [0, 0],
    [3, 0],
    [4, 1],
    [42, 10],
  ])('%i workers earn %i coins', async (workers, growth) => {
    staff(workers);
    // Lets the push with the new number of workers arrive before the coins are counted.
    await player.wait(20);
    const before = player.owns(eItem.DOLLAR);
    // Covers a five-second update of the coins, and then the time the counter needs to reach its
    // final number.
    await player.wait(5000 + NUMBERS_RUN);
    expect([player.owns(eItem.DOLLAR) - before, bars()[1]]).toEqual([growth, String(before + growth)]);
  });
});

it('adds the income for the time in the background, but only since the server last sent the number of coins', async () => {
  const gains: number[] = [];
  // Spends ten minutes in the background and notes the gain. With `toldAfter`, that much time
  // passes first, and then the server reports 1000 coins more than before.
  const sleep = async (toldAfter?: number) => {
    const before = player.owns(eItem.DOLLAR);
    if (toldAfter) {
      clock.move(toldAfter);
      server.push(player.id, CmdCode.ItemBc, { itemList: [{ itemRefId: eItem.DOLLAR, count: BigInt(before + 1000) }] });
      // The view must have handled the message before the clock moves on, because it counts income
      // from the moment the message arrives.
      await vi.waitUntil(() => player.owns(eItem.DOLLAR) > before);
    }
    clock.move(10 * Minute);
    // One step is enough: the next update turns the whole gap into ticks, here 600 s / 5 s = 120
    // ticks of 5 coins each.
    stage.step();
    gains.push(player.owns(eItem.DOLLAR) - before);
  };
  await sleep();
  await sleep(20 * Minute);
  // A new player earns 60 coins a minute, so ten minutes bring 600. The second time, the server's
  // 1000 is added, but nothing for the 20 minutes before its message.
  expect(gains).toEqual([600, 1600]);
});

it('changes tabs, highlights the current one, and hides the top bar at home', async () => {
  // Notes the state at each stage, as `Global.curMainCityTab` changes with every tap. The city
  // opens on the `mainShop` tab by default.
  const seen = [Global.curMainCityTab, player.sees('boxTop')];
  await player.tap('btnHome');
  seen.push(Global.curMainCityTab, player.sees('boxTop'), player.sees('homeBg'));
  await player.tap('btnMainCity');
  seen.push(Global.curMainCityTab, player.sees('boxTop'), player.sees('homeBg'));
  expect(seen).toEqual([MainCityTab.mainShop, true, MainCityTab.Home, false, true, MainCityTab.Building, true, false]);
});

it("places no button or banner under the panel of the story's automatic play", async () => {
  MainLineAutoFightMgr.it.autoFight = true;
  await player.wait(NUMBERS_RUN);
  // Uses global coordinates, because the controls can have different parents.
  const edges = (name: string) => {
    const node = player.find(name);
    const { x, y } = node.toGlobal({ x: 0, y: 0 });
    return { left: x, right: x + node.width, top: y, bottom: y + node.height };
  };
  const run = edges('MainLineAutoView');
  const covered = ['viewTask', 'uiRolling', 'viewRedpacket', 'viewGuildFeast', 'boxFuncForeshow'].filter((name) => {
    const { left, right, top, bottom } = edges(name);
    // Two rectangles overlap only if they do so both horizontally and vertically. The strict
    // comparisons allow edges that just touch.
    return left < run.right && right > run.left && top < run.bottom && bottom > run.top;
  });
  // Also checks that the panel is visible, since an empty list would prove little without it.
  expect([player.sees('MainLineAutoView'), covered]).toEqual([true, []]);
});

describe('a request blocks taps', () => {
  /** Notes for each request whether it has shown the loading mask. */
  let blocked: Record<string, boolean>;

  /** Returns a function that sends a request, and notes under a name whether it blocks taps. */
  const ask = (name: string) => () => {
    const mask = vi.spyOn(ViewMgr.it, 'showLoading');
    const reply = SocketClient.it.send(CmdCode.FriendList, {});
    // Read right after sending and before the reply, so it tells only whether this request raised
    // the mask.
    blocked[name] = mask.mock.calls.length > 0;
    // Removes the spy before the reply arrives, so that the next request starts with a count of
    // its own.
    mask.mockRestore();
    return reply;
  };

  beforeEach(async () => {
    blocked = {};
    // Lets some time pass after the opening, so that a request before any tap does not block.
    await player.wait(3000);
  });

  it('only if the player has tapped just before', async () => {
    await ask('before')();
    await player.tap('btnBag');
    await ask('after')();
    expect(blocked).toEqual({ before: false, after: true });
  });

  it('if it follows a reply for which the player has waited for a long time', async () => {
    server.answer(CmdCode.FriendList, () => {
      // Moves the clock while the request is being answered, so the second request comes five
      // seconds after the tap and still has to block.
      clock.move(5000);
      return {};
    });
    // The second request is sent from the reply to the first, which ties it to the same tap.
    player.find('btnBag').on(NodeEvent.Tap, blocked, () => ask('first')().then(ask('second')));
    await player.tap('btnBag');
    expect(blocked).toEqual({ first: true, second: true });
  });

  it('unless it follows a push or a timer, even if the player has just tapped', async () => {
    SocketClient.it.on(CmdCode.HourRefreshBc, blocked, () => ask('push')().then(ask('after the push')));
    // Set before the tap, so that the wait of 500 ms after the tap is long enough for it to fire.
    timer.once(500, blocked, ask('timer'));
    // The tap itself makes the server send the push, so the push arrives just after a tap and
    // still must not block.
    player.find('btnBag').on(NodeEvent.Tap, blocked, () => server.push(player.id, CmdCode.HourRefreshBc, { hour: 7 }));
    await player.tap('btnBag');
    await player.wait(500);
    expect(blocked).toEqual({ push: false, 'after the push': false, timer: false });
  });
});

it('opens after a quick login without requests that block taps', async () => {
  await player.leave();
  stage.hooks.event('release');
  // Watches from before the login until the city is open. Any further request that blocks taps
  // would add a call and break the exact comparison below.
  const mask = vi.spyOn(ViewMgr.it, 'showLoading');
  await player.enter('tester');
  await player.open('MainCityView');
  // Only the login itself shows the loading mask.
  expect(mask.mock.calls).toEqual([[true], [false]]);
});
