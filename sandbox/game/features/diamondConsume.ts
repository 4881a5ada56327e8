/**
 * Server side of the diamond spending rewards (千金散尽): players claim rewards for the diamonds that they spend anywhere
 * in the game.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import type { DiamondConsumeRewardRef } from '../../../src/model/diamondConsume/DiamondConsumeRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { checkRound, doneIn, findRound, type Round, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';

const { DiamondConsume } = CmdEnumActivityType;

/**
 * IDs follow from the position, from 1 to 5, and players' claims are stored by these IDs. A row
 * inserted in the middle would shift the later IDs and attach old claims to other tiers. `Number`
 * and `String` are there because TypeScript sees each cell of the mixed rows as text or number.
 */
const tiers: DiamondConsumeRewardRef[] = [
  [100, '1_200118_1,1_100005_500'],
  [500, '1_200118_3,1_100005_1500'],
  [1_000, '1_200118_5,1_200011_5'],
  [3_000, '1_200118_12,1_200011_10'],
  [8_000, '1_200118_30,1_200127_10'],
].map(([costNum, reward], index) => ({ refId: index + 1, costNum: Number(costNum), reward: String(reward) }));

/**
 * Reading the claims also creates an empty list for a player who has none yet. Callers push into
 * the returned list directly.
 */
const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);
const spentIn = (server: GameServer, player: Player, round: Round) =>
  doneIn(server, player, round, 'spend', eItem.DIAMONDS);

/**
 * Returns the tiers that are paid for but unclaimed. With 1,200 diamonds spent and tier 1 claimed,
 * these are tiers 2 and 3 (500 and 1,000).
 */
const openIn = (server: GameServer, player: Player, round: Round) => {
  const claimed = claimedIn(server, player, round);
  return tiers.filter(({ refId, costNum }) => !claimed.includes(refId) && costNum <= spentIn(server, player, round));
};

export const activities: Feature['activities'] = {
  diamonds: {
    type: DiamondConsume,
    shown: {
      activityName: '千金散尽',
      buttonIcon1: 'harbour',
      buttonIcon2: 'spending',
      buttonIcon3: '活动期间在任何地方花费钻石，累计达到数额即可领取奖励。<br/>忘了领的奖励，活动结束时随信寄到。',
    },
    played: 3 * Day,
    counts: ['spend'],
    counted(server, player, round) {
      // Once a player has spent diamonds, `claimedIn` is called to create their state. Players without a state don't
      // get unclaimed rewards by mail.
      if (!spentIn(server, player, round)) return;
      claimedIn(server, player, round);
      // Sends the total for the round, not the amount just spent.
      server.tell(player, CmdCode.DiamondConsumeBc, { totalCount: BigInt(spentIn(server, player, round)) });
    },
    // Marks the open tiers as claimed while collecting them, so a second call finds nothing left.
    // Rewards are joined with the same comma that separates items within one reward: open tiers 2
    // and 3 yield a single list of four items.
    unclaimed(server, player, round) {
      const open = openIn(server, player, round);
      claimedIn(server, player, round).push(...open.map(({ refId }) => refId));
      return open.map(({ reward }) => reward).join(',');
    },
    tables: { diamondConsumeRewardRef: tiers },
  },
};

export const handlers: Handlers = {
  [CmdCode.DiamondConsumeInfo]({ activityId }, { server, player }) {
    const round = findRound(server, DiamondConsume, activityId);
    // Asking for information without a matching round gets an empty answer instead of an error.
    if (!round) return {};
    return { totalCount: BigInt(spentIn(server, player, round)), rewardIds: claimedIn(server, player, round) };
  },

  [CmdCode.DiamondConsumeProcessReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, DiamondConsume, activityId);
    // A request without `refId` falls back to 0, which matches no tier because the IDs start at 1.
    const tier = tiers.find((one) => one.refId === refId);
    if (!tier) throw error(BAD_REQUEST);
    // `openIn` leaves out claimed tiers too, so without this earlier test a repeated claim would
    // be answered with `NOT_DONE`.
    if (claimedIn(server, player, round).includes(refId)) throw error(CLAIMED);
    // `includes` compares by identity, which works because `openIn` filters the same `tiers` array
    // and returns its original objects.
    if (!openIn(server, player, round).includes(tier)) throw error(NOT_DONE);
    claimedIn(server, player, round).push(refId);
    return { refId, reward: call.give(tier.reward) };
  },
};
