/** Tests of the battle pass: its tasks, levels, rewards and shop, and the change to the next pass. */
import { beforeEach, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { PassTab } from './EasyPassView';

/**
 * Plays through the battle pass with a simulated server: the tests tap buttons as a player would,
 * then compare the proxy's state, the player's items and the texts on screen. Some steps change
 * the server's counters or clock directly, or make a request fail. Each test starts with a new
 * game from beforeEach, which sets the shared player and server. The expected numbers build on one
 * another within a test, so changing one step affects the later checks.
 */
const SCREEN = 'EasyPassView';
const COINS = eItem.EASY_PASS_EXCHANGE;

let player: TestPlayer;
let server: GameServer;

/**
 * Level and experience as a pair: [5, 20] is level 5 with 20 experience towards the next.
 */
const state = () => [EasyPassProxy.re.getLevel(), EasyPassProxy.re.getExp()];
const hasBadge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.easyPass));

/** Moves the server's clock ahead, then waits for the heartbeat that informs the client. */
async function pass(days: number) {
  server.ahead(days * Day);
  await player.wait(40_000);
}

/**
 * Closes dialogs, such as the one showing received rewards, until the battle pass is on top. The
 * battle pass must already be open below them.
 */
async function back() {
  while (player.screen !== SCREEN) await player.close();
}

// The totals of diamonds in the tests start from the 1000 given here.
beforeEach(async () => {
  const items = { [eItem.DIAMONDS]: 1000, 130001: 0 };
  ({ player, server } = await game({ player: { level: 10, items }, open: 'MainCityView' }));
});

it('gives levels for tasks, rewards for levels, and items for tokens, all without payment', async () => {
  expect(hasBadge()).toBe(true);
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.Easy_Pass);
  await player.wait(500);
  await player.tap('btnTake', { list: 'listReward', row: 0 });
  await back();
  // The basic reward of level 1 gives 20 tokens. The same button then leads to the sale of the
  // advanced pass.
  expect([player.owns(COINS), player.text('btnTake', { list: 'listReward', row: 0 })]).toEqual([20, '继续领取']);
  await player.tap('btnTake', { list: 'listReward', row: 0 });
  expect(player.screen).toBe('EasyPassBuyPassView');
  await back();
  await player.tap('btnTake', { list: 'listReward', row: 1 });
  // Row 1 belongs to level 2, which a player at level 1 hasn't reached.
  expect(player.tip()).toBe('等级不足');

  await player.choose('listTab', PassTab.Tasks);
  const flown = vi.spyOn(GameUtil, 'customItemCountFlyEffect');
  // The claim fails until the answer is reset to null. It must neither add experience nor play the
  // animation.
  server.answer(CmdCode.DynamicTaskReward, error(1));
  await player.tap('btnTake', { list: 'listTask', row: 0 });
  server.answer(CmdCode.DynamicTaskReward, null);
  expect([state(), flown.mock.calls.length]).toEqual([[1, 0], 0]);
  await player.tap('btnTake', { list: 'listTask', row: 0 });
  expect(state()).toEqual([1, 20]);
  // Raises the counters on the server directly, so that several tasks are finished at once for the
  // button that claims them all.
  server.count(player.record, 'visit', 2);
  server.count(player.record, 'visitor', 20);
  await player.wait(500);
  await player.tap('btnClaimAll');
  // Claiming a single task plays the animation in which experience flies to the level. Claiming all tasks doesn't.
  expect(flown).toHaveBeenCalledTimes(1);
  // The tasks gave 180 experience in total. Four levels cost 40 each, so 20 are left.
  expect([state(), player.text('lbLevel'), player.find('btnClaimAll').gray]).toEqual([[5, 20], 'LV5', true]);
  await player.tap('btnClaimAll');
  expect(player.tip()).toBe('当前暂无可领奖励');

  await player.choose('listTab', PassTab.Rewards);
  await player.tap('btnTakeAll');
  await back();
  // Levels 2 to 5 bring 40 tokens more, 20 + 40 = 60. No level rewards are left, but the badge
  // stays on because the tokens can be spent in the shop.
  expect([player.owns(COINS), EasyPassProxy.re.hasRewardToTake(), hasBadge()]).toEqual([60, false, true]);

  await player.choose('listTab', PassTab.Exchange);
  await player.wait(500);
  // Opening the shop tab is enough to remove the badge, without buying anything.
  expect(hasBadge()).toBe(false);
  await player.tap('btnExchange', { list: 'listExchange', row: 2 });
  await player.tap('btnPlus');
  const before = player.owns(eItem.ZhaoMuQuan);
  await player.tap('btnConfirm');
  await back();
  const left = player.text('lbLeft', { list: 'listExchange', row: 2 });
  // The dialog starts at 1 and btnPlus makes it 2. Two items at 25 tokens cost 50, so 10 of the 60
  // tokens remain, and 8 of 10 exchanges.
  expect([player.owns(COINS), player.owns(eItem.ZhaoMuQuan) - before, left]).toEqual([10, 2, '剩余8次']);
  // The first item of the shop costs more tokens than the player has left.
  await player.tap('btnExchange', { list: 'listExchange', row: 0 });
  expect([player.owns(COINS), player.tip()]).toEqual([10, '锦程令不足']);
});

it('sells the advanced pass once, then sells levels, and gives the rewards of both at once', async () => {
  SdkPlatform.instance = new SdkForTest();
  await player.open(SCREEN);
  await player.wait(500);
  expect([player.text('btnBuy'), player.text('lbPrice')]).toEqual(['开启专属通行证', '￥68']);
  // The first tap opens the sale dialog, and the second taps the button of the same name inside
  // it.
  await player.tap('btnBuy');
  await player.tap('btnBuy');
  await player.wait(1000);
  await back();
  // Buying the pass brings the player to 100 tokens, and the button on the main screen now sells
  // levels.
  expect([EasyPassProxy.re.isBuyPass(), player.owns(COINS), player.text('btnBuy')]).toEqual([true, 100, '购买等级']);
  await player.tap('btnBuy');
  await player.tap('btnPlus');
  await player.tap('btnConfirm');
  await back();
  // The player had 100 tokens and 1000 diamonds. The two new levels cost 200 diamonds, and gave 40 tokens and 80
  // diamonds.
  expect([state(), player.owns(COINS), player.owns(eItem.DIAMONDS)]).toEqual([[3, 0], 140, 880]);
  // The server must refuse too many levels, a negative number, the rewards of level 3, which were
  // already given, and those of level 4, which isn't reached yet.
  await expect(EasyPassProxy.re.sendDynamicEasyPassBuyLevel(28)).rejects.toBeTruthy();
  await expect(EasyPassProxy.re.sendDynamicEasyPassBuyLevel(-1)).rejects.toBeTruthy();
  await expect(EasyPassProxy.re.sendDynamicEasyPassTakeLevelReward(3)).rejects.toBeTruthy();
  await expect(EasyPassProxy.re.sendDynamicEasyPassTakeLevelReward(4)).rejects.toBeTruthy();
  const product = RechargeProxy.re.getRechargeVOByProductId(2901);
  // Orders the pass a second time, past the screen, which no longer offers it. The count of
  // payments stays at 1 and no diamonds are added.
  RechargeProxy.re.requestGetGameOrderId(product, undefined, true);
  await player.wait(1000);
  expect([product?.payTimes, player.owns(eItem.DIAMONDS)]).toEqual([1, 880]);
});

it('keeps the shop open for two days after the pass ends, then starts anew with the next pass', async () => {
  // Makes this the last day of the pass.
  Object.defineProperty(server.world, 'openTime', { value: server.world.openTime - 27 * Day });
  // Logging in again lets the client load the pass with the changed opening time.
  await player.leave();
  await player.enter('tester');
  server.give(player.record, [[COINS, 50]]);
  // Finishes tasks before the pass ends. They are claimed only after the end.
  server.count(player.record, 'visit', 2);
  const { activityId } = EasyPassProxy.re.info!;
  await pass(1);
  await player.open(SCREEN, [PassTab.Exchange]);
  await player.wait(500);
  await player.tap('btnBuy');
  // The screen still opens for the shop, but the sale of the pass is over.
  expect(player.tip()).toBe('活动已结束');
  // Exchanging must still succeed at this point, since the shop closes later than the pass.
  await EasyPassProxy.re.sendDynamicEasyPassExchange(3);
  // Tasks that were finished in time can still be claimed, but later progress doesn't count.
  server.count(player.record, 'visitor', 20);
  await back();
  await player.choose('listTab', PassTab.Tasks);
  await player.tap('btnClaimAll');
  // The claim gives 60 experience: 40 for level 2, and 20 left over. The visitors counted after
  // the end add nothing, so the next claim is refused.
  expect(state()).toEqual([2, 20]);
  await expect(EasyPassProxy.re.sendDynamicTaskReward()).rejects.toBeTruthy();
  await player.choose('listTab', PassTab.Rewards);
  await player.tap('btnTakeAll');
  await back();
  // This button would now sell the advanced pass. It is hidden, because the sale has ended.
  expect(player.sees('btnTake', { list: 'listReward', row: 0 })).toBe(false);
  await back();
  await pass(2);
  const next = EasyPassProxy.re.info?.activityId;
  // After the shop closes, a pass with another id runs. Level, experience, tokens and the record
  // of exchanges all start again.
  expect([next === activityId, state(), player.owns(COINS), EasyPassProxy.re.getExchangeInfo(3)]).toEqual([
    false,
    [1, 0],
    0,
    undefined,
  ]);
});

it('loads a page of the leaderboard again after a failed request', async () => {
  await player.open('EasyPassRankDialog');
  const list = player.find<List>('list');
  // Keeps the number itself, because the list is filled again later.
  const [first] = [list.array.length];
  server.answer(CmdCode.DynamicEasyPassRankListInfo, error(1));
  await EasyPassProxy.re.sendDynamicEasyPassRankListInfo(false).catch(() => {});
  server.answer(CmdCode.DynamicEasyPassRankListInfo, null);
  await EasyPassProxy.re.sendDynamicEasyPassRankListInfo(false);
  // Compares player ids to find duplicates: after the failed request, the retry must add new
  // players, not repeat those of the first page.
  const ids = list.array.map(({ info }) => info.playerId);
  expect([first, ids.length > first, new Set(ids).size, player.text('lbRank')]).toEqual([
    20,
    true,
    ids.length,
    '暂未上榜',
  ]);
});
