/**
 * Contests, in which players or guilds compete for ranks: scores, leaderboards, milestones and packs.
 * A timed activity with the field `contest` is a contest. `acrossServers.ts` defines contests between several servers.
 * Features that do something when a contest ends export `contestEnded`.
 */
import type { RankStageRef } from '../../src/model/rankActivity/rankActivityTables';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { CmdKfRankType, CmdRankType } from '../../src/runtime/net/protocol/enums';
import { stacks } from '../tables/support/stacks';
import { type Activity, doneIn, type Round, rounds, stateIn } from './activities';
import type { GameServer } from './GameServer';
import type { Deed } from './kinds';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { type Place, ranking } from './ranking';
import type { GrowingFigure } from './records';

export interface Contest {
  /** Leaderboard of the contest. Contests that run at the same time need different leaderboards. */
  board: CmdRankType | CmdKfRankType;
  /** Source of the score: something that players do (`counts`), or the growth of a value such as power (`gains`). */
  by: { counts: readonly [Deed] } | { gains: readonly [GrowingFigure] };
  /**
   * If set, only actions with this detail add to the score, for example only the use of one kind of item. See `doneIn`.
   */
  detail?: number | string;
  /** Average score of a simulated player of level 10 at the end of the contest. */
  pace: number;
  /** True if each server has its own leaderboard. Otherwise all servers share one. */
  isOfOne?: boolean;
  /** True if guilds compete, not single players. */
  ofGuilds?: boolean;
  /**
   * Last rank of each group of ranks that get the same reward, the best group first. [1, 3] means rank 1, and ranks 2
   * to 3.
   */
  tiers: readonly number[];
}

export type ContestRound = Round & { activity: { contest: Contest } };

const isContest = (round: Round): round is ContestRound => !!round.activity.contest;

export const contestRounds = (server: GameServer) => rounds(server).filter(isContest);

/**
 * Returns the contest, or undefined if it has closed. Use this for requests that clients send automatically, because
 * those must not fail after the contest.
 */
export const findContest = (server: GameServer, activityId: string | undefined) =>
  contestRounds(server).find((round) => round.activityId === activityId);

// ---- scores and leaderboards

const kindOf = ({ by }: Contest) => ('gains' in by ? by.gains[0] : by.counts[0]);

export function scoreIn(
  server: GameServer,
  player: Pick<Player, 'playerId' | 'level' | 'openId'>,
  round: ContestRound,
) {
  const { contest } = round.activity;
  if (player.openId) return Math.max(0, doneIn(server, player as Player, round, kindOf(contest), contest.detail));
  // Simulated players gain score steadily, each at a different speed.
  const part = (Math.min(server.now(), round.endTime) - round.startTime) / (round.endTime - round.startTime);
  const luck = 0.4 + ((player.playerId * 53) % 61) / 50;
  return Math.max(0, Math.floor(((contest.pace * player.level) / 10) * part * luck));
}

interface Board {
  activityId: string;
  places: readonly Place[];
}

/** Final leaderboards of contests that have ended. They are saved here because they don't change any more. */
const final = new WeakMap<GameServer, Map<string, Board>>();

/**
 * Returns the contest's leaderboard: everybody who has scored, the best first. `serverId` matters only if each server
 * has its own leaderboard.
 */
export function placesIn(server: GameServer, round: ContestRound, serverId: number): readonly Place[] {
  const { activityId, endTime } = round;
  const { board, isOfOne } = round.activity.contest;
  const places = () => ranking(server, isOfOne ? [serverId] : SERVERS, (_, player) => scoreIn(server, player, round));
  if (server.now() < endTime) return places();
  const boards = final.get(server) ?? new Map<string, Board>();
  final.set(server, boards);
  const name = `${board} ${isOfOne && serverId}`;
  if (boards.get(name)?.activityId !== activityId) boards.set(name, { activityId, places: places() });
  return boards.get(name)!.places;
}

// ---- purchases and milestone rewards

interface Taken {
  /** How many of each pack or special item the player has bought, by id. */
  bought: Record<number, number>;
  /** Ids of the milestones whose rewards the player has claimed. */
  stages: number[];
  /** True once the player has claimed the reward for their rank. */
  hasReward: boolean;
  /**
   * True once the player has claimed the reward for their server's rank. In a cross-server contest between guilds, it
   * is the reward for their guild's rank.
   */
  hasServerReward?: boolean;
  /** True once the player has claimed the reward for their rank among the members of their guild. */
  hasMemberReward?: boolean;
  /**
   * How often the player has exchanged points for each reward, by the reward's key, such as "1_3". Only used in
   * contests where players use special items to score.
   */
  exchanged?: Record<string, number>;
  /**
   * Points that the player can still exchange for rewards. Only used in contests where players use special items to
   * score.
   */
  points?: number;
}

export const takenIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Taken>(server, player, round, () => ({ bought: {}, stages: [], hasReward: false }));

/**
 * Called when the player has scored. Tells the client to load the leaderboard again, and saves that the player takes
 * part in the contest.
 */
export const counted: NonNullable<Activity['counted']> = (server, player, round) => {
  server.tell(player, CmdCode.DynamicRankActivityBc, { activityId: round.activityId });
  takenIn(server, player, round);
};

/** Makes the data rows of a contest's milestones, the scores at which players get a reward. */
export const stagesOf = (title: string, stages: readonly number[]): RankStageRef[] =>
  stages.map((process, index) => ({
    refId: index + 1,
    process,
    type: 1,
    desc: `${title}达到${process}`,
    reward: stacks([100005, (index + 1) * 300], [200011, index + 1]),
  }));

/** Returns the milestones that the player has reached. */
export const reachedIn = (server: GameServer, player: Player, round: ContestRound) =>
  (round.activity.tables.rankStageRef ?? []).filter(({ process }) => scoreIn(server, player, round) >= process);

/** Claims the rewards of all milestones that the player has reached, and returns these rewards as an item string. */
export function takeStages(server: GameServer, player: Player, round: ContestRound) {
  const { stages } = takenIn(server, player, round);
  const open = reachedIn(server, player, round).filter(({ refId }) => !stages.includes(refId));
  stages.push(...open.map(({ refId }) => refId));
  return open.map(({ reward }) => reward).join(',');
}

// ---- end of a contest

/**
 * Returns the contests between players (not guilds) that have ended, but stay open so that players can claim rewards.
 */
export const endedContests = (server: GameServer) =>
  contestRounds(server).filter(({ activity, endTime }) => !activity.contest.ofGuilds && endTime <= server.now());

/** Returns all leaderboards of the contest: one for each server, or a single one if the servers share it. */
export function boardsOf(server: GameServer, round: ContestRound): (readonly Place[])[] {
  return (round.activity.contest.isOfOne ? SERVERS : SERVERS.slice(0, 1)).map((id) => placesIn(server, round, id));
}
