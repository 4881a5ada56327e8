/** Server side of limited-time goals (限时活动): players claim rewards for what they gain or spend within some days. */
import { Day } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdDyLimitRewardVO } from '../../../src/gen/proto/limitReward_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { type Activity, checkRound, doneIn, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { mostOf } from '../records';
import { CLAIMED, NOT_DONE } from '../refusals';

const { DyLimitRewardActivity } = CmdEnumActivityType;

/**
 * Holds what sets one kind of goal apart. Both the activity and its leaderboard are built from it,
 * so a new entry in measures gets both.
 */
interface Measure {
  name: string;
  /** Id of this kind of goal in the client's data table. */
  type: number;
  /**
   * Used as the key in boards. It must be unique among the measures, because a later entry with
   * the same key would replace the earlier one.
   */
  board: CmdRankType;
  /**
   * Spread into the activity as it is. infoOf also tests for gains to decide whether to send the
   * player's highest power.
   */
  by: Pick<Activity, 'counts' | 'gains'>;
  done(server: GameServer, player: Player, round: Round): number;
  /**
   * A goal's id is its position plus 1, and claimed ids are stored, so reordering targets changes
   * which goals count as claimed.
   */
  targets: readonly number[];
  desc: string;
  /** Average score of a simulated player of level 10 at the end of the activity. */
  pace: number;
}

/**
 * measureOf finds an entry by the activity id without its number, so these keys must match the
 * start of the ids.
 */
const measures: Record<string, Measure> = {
  limitPower: {
    name: '势力提升',
    type: 7,
    board: CmdRankType.limitRewardAddPower,
    by: { gains: ['power'] },
    done: (server, player, round) => doneIn(server, player, round, 'power'),
    targets: [50, 150, 300, 600, 1_000],
    desc: '门客势力累计提升',
    pace: 400,
  },
  limitSpend: {
    name: '铜钱花费',
    type: 2,
    board: CmdRankType.limitRewardGoldConsume,
    by: { counts: ['spend'] },
    done: (server, player, round) => doneIn(server, player, round, 'spend', eItem.DOLLAR),
    targets: [2_000, 10_000, 50_000, 200_000, 1_000_000],
    desc: '累计花费铜钱',
    pace: 60_000,
  },
};

/**
 * Takes a position from 0, not a goal id; callers that have an id subtract 1. Position 0 gives 300
 * of item 100005 and one of item 200118, position 4 gives 1500 and five.
 */
const rewardOf = (index: number) => `1_100005_${(index + 1) * 300},1_200118_${index + 1}`;

/**
 * Runs activityOf while the module loads, so rewardOf must be defined above this line.
 */
export const activities: Feature['activities'] = Object.fromEntries(
  Object.entries(measures).map(([key, measure]) => [key, activityOf(measure)]),
);

function activityOf({ name, type, board, by, targets, desc }: Measure): Activity {
  return {
    type: DyLimitRewardActivity,
    shown: { activityName: name },
    played: 3 * Day,
    ...by,
    counted(server, player, round) {
      server.tell(player, CmdCode.DyLimitRewardActivityUpdateBc, { infos: [infoOf(server, player, round)] });
    },
    // Lists the rewards of reached goals without marking them as claimed.
    unclaimed: (server, player, round) =>
      openIn(server, player, round)
        .map((refId) => rewardOf(refId - 1))
        .join(','),
    tables: {
      limitRewardTypeRef: [{ refId: type, name, rankType: board }],
      limitRewardRef: targets.map((target, index) => ({
        refId: index + 1,
        target,
        desc: `${desc}${target}`,
        reward: rewardOf(index),
      })),
    },
  };
}

/**
 * Cuts off the trailing number: 'limitPower_12' leads to the entry limitPower.
 */
const measureOf = ({ activityId }: Round) => measures[activityId.replace(/_\d+$/, '')];
/**
 * Returns the stored list itself, which the reward handler extends in place.
 */
const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);

/**
 * Real players have an openId and get their actual result, with negative values raised to 0.
 * Others get a made-up score that grows evenly with time. Halfway through limitPower, a level 10
 * player with id 1 has luck 0.4 + 29 / 50 = 0.98 and scores 400 * 0.5 * 0.98 = 196.
 */
function scoreIn(server: GameServer, player: Player, round: Round) {
  const { done, pace } = measureOf(round);
  if (player.openId) return Math.max(0, done(server, player, round));
  const part = (server.now() - round.startTime) / (round.endTime - round.startTime);
  // Ranges from 0.4 to 1.6 and averages 1 over 61 consecutive ids, which makes pace the average.
  // It depends on the id alone, so a simulated player's score doesn't jump between calls.
  const luck = 0.4 + ((player.playerId * 29) % 61) / 50;
  return Math.floor(((pace * player.level) / 10) * part * luck);
}

export const boards: Feature['boards'] = Object.fromEntries(
  Object.values(measures).map((measure) => [
    measure.board,
    (server: GameServer, player: Player) => {
      // Comparing by identity works because measureOf returns the very objects of measures.
      // Without a running round, the score is 0.
      const round = roundsOf(server, DyLimitRewardActivity).find((round) => measureOf(round) === measure);
      return round ? scoreIn(server, player, round) : 0;
    },
  ]),
);

/** Returns the ids of goals that the player has reached, but whose rewards they haven't claimed. */
function openIn(server: GameServer, player: Player, round: Round) {
  const score = scoreIn(server, player, round);
  const claimed = claimedIn(server, player, round);
  // An empty array drops a goal from the result. With limitPower, score 320 and goal 1 claimed,
  // the result is [2, 3].
  return measureOf(round).targets.flatMap((target, index) =>
    score >= target && !claimed.includes(index + 1) ? index + 1 : [],
  );
}

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdDyLimitRewardVO> {
  const { activityId } = round;
  return {
    activityId,
    progress: BigInt(scoreIn(server, player, round)),
    rewardIds: claimedIn(server, player, round),
    extInfo: measureOf(round).by.gains ? String(mostOf(server, player, 'power')) : '',
  };
}

export const handlers: Handlers = {
  [CmdCode.DyLimitRewardActivityInfo]: ({ activityId }, { server, player }) => ({
    infos: roundsOf(server, DyLimitRewardActivity)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => infoOf(server, player, round)),
  }),

  // Claims one goal if giftId is given, otherwise all open goals at once.
  [CmdCode.DyLimitRewardActivityReward]({ activityId, giftId }, call) {
    const { server, player } = call;
    const round = checkRound(server, DyLimitRewardActivity, activityId);
    const claimed = claimedIn(server, player, round);
    // Tested before openIn, which leaves out claimed goals, so that a repeated claim gets CLAIMED
    // rather than NOT_DONE.
    if (giftId && claimed.includes(giftId)) throw error(CLAIMED);
    const open = openIn(server, player, round).filter((refId) => !giftId || giftId === refId);
    if (!open.length) throw error(NOT_DONE);
    // Must come before infoOf, so that the reply lists the new ids as claimed.
    claimed.push(...open);
    const reward = call.give(open.map((refId) => rewardOf(refId - 1)).join(','));
    return { info: infoOf(server, player, round), reward };
  },
};
