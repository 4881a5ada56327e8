/** Tests the payment puzzle (良辰拼图): a payment on each of six days uncovers a whole picture. */
import { beforeEach, expect, it } from 'vitest';
import { recordOf, roundsOf } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { PayPuzzleProxy } from '../../../model/payPuzzle/PayPuzzleProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the payment puzzle with a new player and server for each test, shared through these two
 * variables. The helpers pay for a product and then return to the puzzle's screen, because the
 * checks and taps need that screen in front. The first test goes through the screen for six days,
 * while the other two use the proxy or messages from the server to reach cases that taps don't
 * cover.
 */
let player: TestPlayer;
let server: GameServer;
/**
 * Waits first, so that windows opened by the last action have appeared, and then closes whatever
 * lies above the puzzle. It would not end if the puzzle itself were closed.
 */
const back = async () => {
  await player.wait(500);
  while (player.screen !== 'PayPuzzleMain') await player.close();
};
const recharge = async () => {
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1001));
  await back();
};

beforeEach(async () => {
  // Starts with none of the reward item, so the amounts checked later come from the puzzle alone.
  ({ player, server } = await game({ player: { level: 14, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  // The products must be loaded before a test calls recharge, which looks up product 1001 among
  // them.
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(eGetWay.PayPuzzle);
  await player.wait(500);
});

it('uncovers one piece a day, and gives a reward for the whole picture', async () => {
  await player.tap('img0');
  expect([player.tip(), player.text('lbPaid', { row: 0 })]).toEqual([
    '可以通过完成每日累充目标解锁更多的拼图',
    '已充值：0/60VIP经验',
  ]);
  // Each round pays, claims the reward, uncovers that day's piece and moves on a day. The claim is
  // in row 0 each time, because the screen sorts tasks with a waiting reward to the top. After day
  // 6 there is no wait, so the big reward is claimed on the same day.
  for (let day = 1; day <= 6; day++) {
    await recharge();
    await player.tap('btnTake', { row: 0 });
    await back();
    await player.tap(`img${day - 1}`);
    await player.wait(500);
    if (day < 6) await player.wait(Day);
    await back();
  }
  expect([player.owns(eItem.ZhaoMuQuan), PayPuzzleProxy.re.getPieces(1)]).toEqual([12, [1, 2, 3, 4, 5, 6]]);
  await player.tap('btnBig');
  await back();
  // The six tasks gave 12 items, and the big reward adds 20.
  expect([player.owns(eItem.ZhaoMuQuan), player.sees('btnBig')]).toEqual([32, false]);
});

it('shows a badge after a payment, and saves several puzzle pieces that are uncovered at once', async () => {
  const root = RPPathMgr.prePath(eFnId.PayPuzzle);
  expect(RPMgr.isShow(root)).toBe(false);
  await recharge();
  // The payment must light the badge of tab 1, not just the root of the puzzle.
  expect(RPMgr.isShow(RPPathMgr.p2(root, 1))).toBe(true);
  const { re } = PayPuzzleProxy;
  // Sends the requests without waiting in between, so a save that overwrote another would lose a
  // piece. They go to the proxy directly, since a tap on the screen would first ask for a payment
  // for each piece.
  await Promise.all([re.uncover(1, 1), re.uncover(1, 2), re.uncover(3, 1)]);
  expect([re.getPieces(1), re.getPieces(2), re.getPieces(3)]).toEqual([[1, 2], [], [1]]);
});

it('hides the badge when the puzzle is removed, and loads a new puzzle only at its start time', async () => {
  await recharge();
  const [round] = roundsOf(server, CmdEnumActivityType.PayPuzzle);
  const { activityId } = round;
  const lit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.PayPuzzle));
  // Read before the removal, so that the check below shows a change and not a badge that was never
  // lit.
  const wasLit = lit();
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId });
  await player.wait(500);
  expect([wasLit, lit()]).toEqual([true, false]);
  // Sends the same activity again, but with a start one hour ahead.
  const startTime = BigInt(TimerUtils.serverTime + Hour);
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, {
    dynamicActivityInfo: { ...recordOf(round), startTime },
  });
  await player.wait(500);
  // Kept from before the start time, when the info must still be null although the message has
  // arrived.
  const early = PayPuzzleProxy.re.info;
  await player.wait(Hour);
  expect([early, PayPuzzleProxy.re.info?.activityId]).toEqual([null, activityId]);
});
