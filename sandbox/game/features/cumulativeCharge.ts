/**
 * Server side of the total payment rewards (累充豪礼), a timed activity: the more players pay in total, the more rewards
 * they can claim.
 */
import { Day } from '../../../src/core/defs/Constants';
import type { CumulativeTier } from '../../../src/model/cumulativeCharge/DyCumulativeChargeProxy';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { checkRound, doneIn, findRound, type Round, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';

/**
 * Compares what a player has paid in a round of this activity with a fixed list of tiers and gives
 * out each tier's reward once. The paid total comes from the round's `pay` counter and is
 * converted again on every read, so the only state kept here is the list of claimed tier IDs.
 * Claims by request and the collection of unclaimed rewards both work from these two values.
 */
const { DyCumulativeCharge } = CmdEnumActivityType;

const tier = (refId: number, vipExp: number, reward: string, maxShowLevel = 0): CumulativeTier => ({
  refId,
  desc: `累计充值${vipExp}点VIP经验`,
  vipExp,
  reward,
  maxShowLevel,
});

/**
 * The claim checks and the table under `activities` share this list. Claims are stored by `refId`,
 * so renumbering a row would change which tier counts as claimed.
 */
const tiers = [
  tier(1, 60, '1_200118_1,1_100005_1000'),
  tier(2, 300, '1_200118_3,1_200012_1,1_100005_3000'),
  tier(3, 980, '1_200118_5,1_200012_2,1_200158_5'),
  tier(4, 1_980, '1_200118_10,1_200012_3,1_200158_10'),
  tier(5, 3_280, '1_200118_15,1_200012_5,1_200116_3', 300),
  tier(6, 6_480, '1_200118_30,1_200012_10,1_200116_5', 980),
];

export const activities: Feature['activities'] = {
  cumulativeCharge: {
    type: DyCumulativeCharge,
    shown: { activityName: '累充豪礼', title: '累充豪礼' },
    played: 14 * Day,
    counts: ['pay'],
    counted(server, player, round) {
      server.tell(player, CmdCode.DyCumulativeChargeBc, {
        activityId: round.activityId,
        ...chargedIn(server, player, round),
      });
    },
    // With 1,000 points and tier 1 claimed, this joins the rewards of tiers 2 and 3 (300 and 980
    // points). If no tier is left, the empty join becomes undefined.
    unclaimed(server, player, round) {
      const { chargeVipExp } = chargedIn(server, player, round);
      const claimed = claimedIn(server, player, round);
      const left = tiers.filter(({ refId, vipExp }) => vipExp <= chargeVipExp && !claimed.includes(refId));
      return left.map(({ reward }) => reward).join(',') || undefined;
    },
    tables: { DyCumulativeChargeRef: tiers, dyCumulativeChargeConfigRef: [{ refId: 1, type: 1 }] },
  },
};

export const handlers: Handlers = {
  // Without a matching round, the answer is an empty object instead of an error.
  [CmdCode.DyCumulativeChargeInfo]({ activityId }, { server, player }) {
    const round = findRound(server, DyCumulativeCharge, activityId);
    return round ? { ...chargedIn(server, player, round), chargeReward: claimedIn(server, player, round) } : {};
  },

  [CmdCode.DyCumulativeChargeTakeReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, DyCumulativeCharge, activityId);
    const tier = tiers.find((row) => row.refId === refId);
    const claimed = claimedIn(server, player, round);
    if (!tier) throw error(BAD_REQUEST);
    if (chargedIn(server, player, round).chargeVipExp < tier.vipExp) throw error(NOT_DONE);
    if (claimed.includes(refId)) throw error(CLAIMED);
    // `claimed` is the stored array itself, so this push is what makes a second request for the
    // tier fail.
    claimed.push(refId);
    return { chargeReward: [refId], reward: call.give(tier.reward) };
  },
};

const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn(server, player, round, () => [] as number[]);

/**
 * Returns how much the player has paid, as VIP experience and in yuan. `paid` is in hundredths of a yuan; ten of them
 * give one point of VIP experience.
 */
function chargedIn(server: GameServer, player: Player, round: Round) {
  const paid = doneIn(server, player, round, 'pay');
  // Rounding applies to the whole total, so small payments add up: 2,995 gives 299 points, just
  // short of tier 2, and 5 more reach it.
  return { chargeVipExp: Math.floor(paid / 10), rechargeCount: Math.floor(paid / 100) };
}
