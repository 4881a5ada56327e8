/**
 * Server side of payment rewards, two timed activities: players get rewards for the sum they pay in a day, and for the
 * number of days on which they pay.
 */
import { Day } from '../../../src/core/defs/Constants';
import type { CmdDailyRechargeVO } from '../../../src/gen/proto/dailyRecharge_pb';
import type { CmdSignRechargeVO } from '../../../src/gen/proto/signInRecharge_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';
import { dayOf } from '../serverZone';
import { diamondsToday, paidToday } from './recharge';

/**
 * Both activities react to the `pay` count, but they track progress differently. The daily one
 * keeps no state of its own: it compares the day's diamonds with the tiers, and a use counter per
 * tier marks what was claimed. The other one stores the days with a payment and the claimed rows
 * in the state of the activity round. In both, the claim request checks the round, the row, the
 * progress and earlier claims before it gives anything.
 */
const { DailyRecharge, SignInRecharge } = CmdEnumActivityType;

/**
 * `target` is in diamonds, as it's compared with `diamondsToday`. Each `refId` is also part of the
 * tier's use counter, so a changed id would detach a tier from the claims already made.
 */
const tiers = [
  { refId: 1, target: 60, reward: '1_100005_500,1_200011_2' },
  { refId: 2, target: 300, reward: '1_200118_1,1_100005_1500' },
  { refId: 3, target: 680, reward: '1_200118_2,1_200012_1' },
  { refId: 4, target: 1280, reward: '1_200118_5,1_200012_1', maxShowLevel: 300 },
];

const days = [
  { refId: 1, days: 1, title: '首日充值', reward: '1_200118_1' },
  { refId: 2, days: 3, title: '累计3天充值', reward: '1_200118_3,1_200012_1' },
  { refId: 3, days: 5, title: '累计5天充值', reward: '1_200118_5,1_200012_2' },
];

export const activities: Feature['activities'] = {
  dailyRecharge: {
    type: DailyRecharge,
    shown: { activityName: '每日充值' },
    played: 7 * Day,
    counts: ['pay'],
    counted(server, player, round) {
      server.tell(player, CmdCode.DailyRechargeBc, { rechargeInfos: [todayIn(server, player, round)] });
    },
    // Joins the rewards of all tiers that are reached but not claimed. With 700 diamonds and tier
    // 1 claimed, these are the rewards of tiers 2 and 3. If nothing is left, the empty string
    // turns into `undefined`.
    unclaimedToday(server, player) {
      const reached = tiers.filter(({ target }) => target <= diamondsToday(server, player));
      const left = reached.filter(({ refId }) => !server.used(player, tierUse(refId)));
      return left.map(({ reward }) => reward).join(',') || undefined;
    },
    tables: { dailyRechargeGiftRef: tiers },
  },
  signInRecharge: {
    type: SignInRecharge,
    shown: { activityName: '连日充值' },
    played: 7 * Day,
    counts: ['pay'],
    // Adds the current day once, however often the player pays on it. This has to come before
    // `signInOf`, which takes the day count from the same array.
    counted(server, player, round) {
      const { paidOn } = daysIn(server, player, round);
      const today = dayOf(server.now());
      if (!paidOn.includes(today)) paidOn.push(today);
      server.tell(player, CmdCode.SignInRechargeBc, { info: signInOf(server, player, round) });
    },
    unclaimed(server, player, round) {
      const { paidOn, claimed } = daysIn(server, player, round);
      const left = days.filter((row) => row.days <= paidOn.length && !claimed.includes(row.refId));
      return left.map(({ reward }) => reward).join(',') || undefined;
    },
    tables: { signInRechargeCountRef: days },
  },
};

export const handlers: Handlers = {
  [CmdCode.DailyRechargeInfo]: ({ activityId }, { server, player }) => ({
    rechargeInfo: asked(server, DailyRecharge, activityId).map((round) => todayIn(server, player, round)),
  }),

  // A request without `refId` falls back to 0, which matches no tier and is refused.
  [CmdCode.DailyRechargeReward]({ activityId, refId = 0 }, call) {
    checkRound(call.server, DailyRecharge, activityId);
    const tier = tiers.find((row) => row.refId === refId);
    if (!tier) throw error(BAD_REQUEST);
    if (diamondsToday(call.server, call.player) < tier.target) throw error(NOT_DONE);
    if (call.used(tierUse(refId))) throw error(CLAIMED);
    call.use(tierUse(refId), 1);
    return { reward: call.give(tier.reward) };
  },

  [CmdCode.SignInRechargeInfo]: ({ activityId }, { server, player }) => ({
    info: asked(server, SignInRecharge, activityId).map((round) => signInOf(server, player, round)),
  }),

  // The claim is stored before the reply is built, so `signInOf` already lists the new id.
  [CmdCode.SignInCountReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, SignInRecharge, activityId);
    const tier = days.find((row) => row.refId === refId);
    const { paidOn, claimed } = daysIn(server, player, round);
    if (!tier) throw error(BAD_REQUEST);
    if (paidOn.length < tier.days) throw error(NOT_DONE);
    if (claimed.includes(refId)) throw error(CLAIMED);
    claimed.push(refId);
    return { info: [signInOf(server, player, round)], reward: call.give(tier.reward) };
  },
};

/**
 * Without an id, returns all rounds of the type; an id that matches none gives an empty list, not
 * an error.
 */
const asked = (server: GameServer, type: CmdEnumActivityType, activityId?: string) =>
  roundsOf(server, type).filter((round) => !activityId || round.activityId === activityId);

/**
 * The key contains no round id, so a claim counts for the tier in whichever round is asked about.
 */
const tierUse = (refId: number) => `daily recharge ${refId}`;

/**
 * `count` is in the same unit as the tier targets. `rechargeCount` is rounded down: a paid sum of
 * 1299 gives 12.
 */
function todayIn(server: GameServer, player: Player, round: Round): Init<CmdDailyRechargeVO> {
  const claimed = tiers.filter(({ refId }) => server.used(player, tierUse(refId)));
  return {
    activityId: round.activityId,
    count: diamondsToday(server, player),
    rechargeCount: Math.floor(paidToday(server, player) / 100),
    rewardIds: claimed.map(({ refId }) => refId),
  };
}

const daysIn = (server: GameServer, player: Player, round: Round) =>
  stateIn(server, player, round, () => ({ paidOn: [] as number[], claimed: [] as number[] }));

/**
 * `continuityDays` is the number of different days with a payment, and gaps don't reset it:
 * payments on days 100, 101 and 104 give 3, enough for the second row.
 */
function signInOf(server: GameServer, player: Player, round: Round): Init<CmdSignRechargeVO> {
  const { paidOn, claimed } = daysIn(server, player, round);
  return { activityId: round.activityId, continuityDays: paidOn.length, rewardedCountIds: claimed };
}
