/**
 * What all contests share, those of one server and those across servers: scores, places, milestones and packs. A feature
 * that has one of its own puts it among its `activities`, made by `acrossServers.ts`; who rewards the places in another way
 * exports `contestEnded`.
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
  /** What is ranked; no two contests that run at once have the same. */
  board: CmdRankType | CmdKfRankType;
  /** What is done or gained. */
  by: { counts: readonly [Deed] } | { gains: readonly [GrowingFigure] };
  /** Which of these deeds count: see `doneIn`. */
  detail?: number | string;
  /** What a townsman of level 10 gathers in the whole time. */
  pace: number;
  /** Each server has a board of its own. */
  isOfOne?: boolean;
  /** Guilds compete: the places of single players decide nothing. */
  ofGuilds?: boolean;
  /** The last place of each tier of rewards, the best first. */
  tiers: readonly number[];
}

export type ContestRound = Round & { activity: { contest: Contest } };

const isContest = (round: Round): round is ContestRound => !!round.activity.contest;

export const contestRounds = (server: GameServer) => rounds(server).filter(isContest);

/** For what clients ask by themselves: one that is over gets an empty answer. */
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
  // The towns' people get on steadily, each at her own pace.
  const part = (Math.min(server.now(), round.endTime) - round.startTime) / (round.endTime - round.startTime);
  const luck = 0.4 + ((player.playerId * 53) % 61) / 50;
  return Math.max(0, Math.floor(((contest.pace * player.level) / 10) * part * luck));
}

interface Board {
  activityId: string;
  places: readonly Place[];
}

/** The last ones whose time was over: nothing counts there any more. */
const final = new WeakMap<GameServer, Map<string, Board>>();

/** Everybody with a place in it, the first one first; contests of one server are held on each. */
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

// ---- what she has in it

interface Taken {
  /** How many of each pack. */
  bought: Record<number, number>;
  stages: number[];
  /** The reward of her own place. */
  hasReward: boolean;
  /** That of her city. */
  hasServerReward?: boolean;
  /** That of her place among the members of her guild. */
  hasMemberReward?: boolean;
  /** In consumption ranks: what she has exchanged, and the points that are left. */
  exchanged?: Record<string, number>;
  points?: number;
}

export const takenIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Taken>(server, player, round, () => ({ bought: {}, stages: [], hasReward: false }));

/** Tells her that the board has changed. From now on she takes part. */
export const counted: NonNullable<Activity['counted']> = (server, player, round) => {
  server.tell(player, CmdCode.DynamicRankActivityBc, { activityId: round.activityId });
  takenIn(server, player, round);
};

export const stagesOf = (title: string, stages: readonly number[]): RankStageRef[] =>
  stages.map((process, index) => ({
    refId: index + 1,
    process,
    type: 1,
    desc: `${title}达到${process}`,
    reward: stacks([100005, (index + 1) * 300], [200011, index + 1]),
  }));

/** The milestones that she has reached. */
export const reachedIn = (server: GameServer, player: Player, round: ContestRound) =>
  (round.activity.tables.rankStageRef ?? []).filter(({ process }) => scoreIn(server, player, round) >= process);

/** Takes all milestones that she has reached and not claimed; answers them. */
export function takeStages(server: GameServer, player: Player, round: ContestRound) {
  const { stages } = takenIn(server, player, round);
  const open = reachedIn(server, player, round).filter(({ refId }) => !stages.includes(refId));
  stages.push(...open.map(({ refId }) => refId));
  return open.map(({ reward }) => reward).join(',');
}

// ---- its end

/** Contests whose time was over when this was last asked, by their ids. */
export const endedContests = (server: GameServer) =>
  contestRounds(server).filter(({ activity, endTime }) => !activity.contest.ofGuilds && endTime <= server.now());

/** One entry for each board: every server has one of its own contests. */
export function boardsOf(server: GameServer, round: ContestRound): (readonly Place[])[] {
  return (round.activity.contest.isOfOne ? SERVERS : SERVERS.slice(0, 1)).map((id) => placesIn(server, round, id));
}
