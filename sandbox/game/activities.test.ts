/** What is left of an activity once it has closed. */
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../src/core/defs/Constants';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import { roundsOf } from './activities';
import { pay } from './features/recharge';
import { GameServer } from './GameServer';

let server: GameServer;
let ning: Awaited<ReturnType<GameServer['join']>>;
beforeEach(async () => {
  server = new GameServer();
  ning = await server.join('ning', { level: 8 });
});

it('sends the daily rewards that are left by letter', async () => {
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.LimitBuyGiftActivity);
  await ning.ask(CmdCode.LimitBuyGiftActivityBuy, { activityId, refId: 1, buyCount: 1 });
  await ning.ask(CmdCode.LimitBuyGiftActivityDayReward, { activityId, refId: 1 });
  server.ahead(28 * Day);
  await ning.ask(CmdCode.HeartBeat);
  const letters = ning.heard(CmdCode.EmailAddBc).map(({ email }) => email?.attachment);
  expect(letters).toContain('1_100005_600');
});

it('sends at midnight what a payment of the day has earned, unless it was claimed', async () => {
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.DailyRecharge);
  const { gameOrderId } = await ning.ask(CmdCode.GetGameOrderId, {
    payType: CmdPayType.DoubleDiamond,
    productId: 1002,
  });
  pay(server, gameOrderId, 3_000);
  await ning.ask(CmdCode.DailyRechargeReward, { activityId, refId: 1 });
  server.ahead(2 * Day);
  await ning.ask(CmdCode.HeartBeat);
  const letters = ning.heard(CmdCode.EmailAddBc).filter(({ email }) => email?.content.includes('每日充值'));
  expect(letters.map(({ email }) => email?.attachment)).toEqual(['1_200118_1,1_100005_1500']);
});

it('writes to who stayed away only of what she had seen begin', async () => {
  server.ahead(7 * Day);
  await ning.ask(CmdCode.HeartBeat);
  const letters = ning.heard(CmdCode.EmailAddBc).filter(({ email }) => email?.title?.endsWith('活动奖励'));
  // One a kind at most: some begin anew every hour.
  expect(letters.length).toBeLessThan(12);
});

/** Clients ask these at every midnight, for what was there the day before: a refusal would greet the player. */
it.each([
  'ClimbingInfo',
  'DailyRechargeInfo',
  'DyCumulativeChargeInfo',
  'DyLimitRewardActivityInfo',
  'DynamicFirstChargeInfoList',
  'DynamicOneYuanBuyInfoList',
  'DynamicRankActivityBuyInfo',
  'DyRechargeEggInfo',
  'LimitBuyGiftActivityInfo',
  'RankStageInfo',
  'SignInRechargeInfo',
  'TreasurePotInfo',
] as const)('still answers %s', async (name) => {
  await expect(ning.ask(CmdCode[name], { activityId: 'gone_1' })).resolves.toBeTruthy();
});
