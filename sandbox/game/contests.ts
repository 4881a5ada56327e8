/**
 * Contests, in which players or guilds compete for ranks: scores, leaderboards, milestones and packs.
 * A timed activity becomes a contest by its field `contest`; `acrossServers.ts` makes cross-server ones. Features that
 * do something when a contest ends export `contestEnded`.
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
  /** Leaderboard of the contest. Contests that run at the same time need different ones. */
  board: CmdRankType | CmdKfRankType;
  /** A deed that adds to the score, or a value whose growth does, such as power. */
  by: { counts: readonly [Deed] } | { gains: readonly [GrowingFigure] };
  /** Only deeds with this detail count, for example with this item id: see `doneIn`. */
  detail?: number | string;
  /** Average score of a simulated player of level 10 at the end of the contest. */
  pace: number;
  /** True if each server has its own leaderboard. Otherwise all servers share one. */
  isOfOne?: boolean;
  /** True if guilds compete, not single players. */
  ofGuilds?: boolean;
  /** Last rank of each reward tier, the best tier first. */
  tiers: readonly number[];
}

export type ContestRound = Round & { activity: { contest: Contest } };

const isContest = (round: Round): round is ContestRound => !!round.activity.contest;

export const contestRounds = (server: GameServer) => rounds(server).filter(isContest);

/**
 * Finds a contest for requests that clients send by themselves. If it is over, they need an empty reply, not an error.
 */
export const findContest = (server: GameServer, activityId: string | undefined) =>
  contestRounds(server).find((round) => round.activityId === activityId);

// ---- scores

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

/** Final leaderboards of the last contests, which don't change any more. */
const final = new WeakMap<GameServer, Map<string, Board>>();

/** Returns everybody who has scored, the best first. `serverId` matters only if each server has its own leaderboard. */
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

// ---- what a player has bought and claimed

interface Taken {
  /** How many of each pack or special item the player has bought, by id. */
  bought: Record<number, number>;
  /** Ids of the milestones whose rewards the player has claimed. */
  stages: number[];
  /** True once the player has claimed the reward for their rank. */
  hasReward: boolean;
  /** True once the reward for the rank of the player's server (or guild, in cross-server contests) is claimed. */
  hasServerReward?: boolean;
  /** True once the player has claimed the reward for their rank among the members of their guild. */
  hasMemberReward?: boolean;
  /** Exchanges that the player has made in an item contest, by the key of the reward. */
  exchanged?: Record<string, number>;
  /** Points that the player can still exchange in an item contest. */
  points?: number;
}

export const takenIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Taken>(server, player, round, () => ({ bought: {}, stages: [], hasReward: false }));

/** Tells the client that the leaderboard has changed. From then on, the player takes part in the contest. */
export const counted: NonNullable<Activity['counted']> = (server, player, round) => {
  server.tell(player, CmdCode.DynamicRankActivityBc, { activityId: round.activityId });
  takenIn(server, player, round);
};

/** Makes the data rows of a contest's milestones. */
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

/** Claims all milestones that the player has reached, and returns their rewards as an item string. */
export function takeStages(server: GameServer, player: Player, round: ContestRound) {
  const { stages } = takenIn(server, player, round);
  const open = reachedIn(server, player, round).filter(({ refId }) => !stages.includes(refId));
  stages.push(...open.map(({ refId }) => refId));
  return open.map(({ reward }) => reward).join(',');
}

// ---- end of a contest

/** Returns the contests of single players that have ended, but haven't closed yet. */
export const endedContests = (server: GameServer) =>
  contestRounds(server).filter(({ activity, endTime }) => !activity.contest.ofGuilds && endTime <= server.now());

/** Returns the leaderboard of each server, or only one if all servers share it. */
export function boardsOf(server: GameServer, round: ContestRound): (readonly Place[])[] {
  return (round.activity.contest.isOfOne ? SERVERS : SERVERS.slice(0, 1)).map((id) => placesIn(server, round, id));
}
