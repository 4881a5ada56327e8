/** Server side of leaderboards (排行): players compare ranks, and greet the best player once a day for a reward. */
import { eRankType } from '../../../src/core/defs/eRankType';
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../../src/gen/proto/rank_pb';
import type { RankSortRef } from '../../../src/model/rank/RankRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { serverList } from '../../backend/samples';
import { table } from '../../tables';
import { each } from '../allFeatures';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Figure } from '../kinds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { type Place, placeAmong, ranking } from '../ranking';
import { standing } from '../standing';
import { fameOf } from './buildingStar';
import { lookOf } from './dress';
import { entryOf } from './fashionCompetition';

declare global {
  interface Deeds {
    /** Counts how often the player has greeted the best player of a leaderboard. */
    worship: true;
  }
}

// Error codes. The data table `ResultCodeRef` has their texts.
const UNKNOWN = 2201;
const DONE = 2202;
const EMPTY = 2203;

const PAGE = 100;
const REWARD = '1_100002_10,1_100005_100';

const by = (figure: Figure) => (server: GameServer, player: Player) => Math.floor(standing(server, player, figure));

export const boards: Feature['boards'] = {
  [CmdRankType.makeMoney]: by('income'),
  [CmdRankType.power]: by('power'),
  [CmdRankType.clothingCount]: by('clothes'),
  [CmdRankType.charmRank]: by('charm'),
  [CmdRankType.soulmateIntimacy]: by('intimacy'),
  [CmdRankType.vehicleScore]: by('vehicleScore'),
  [CmdRankType.petPower]: by('petPower'),
};

function scorerOf(type: CmdRankType) {
  const scoreOf = each('boards')
    .map((own) => own[type])
    .find(Boolean);
  if (!scoreOf) throw error(UNKNOWN);
  return scoreOf;
}

/** Returns a leaderboard of the player's own server. */
export const placesOf = (server: GameServer, player: Player, type: CmdRankType) =>
  ranking(server, [player.serverId], scorerOf(type));

/** Returns the player's rank on a leaderboard of their own server, or 0 if they aren't listed there. */
export const placeOf = (server: GameServer, player: Player, type: CmdRankType) =>
  placeAmong(placesOf(server, player, type), player);

/**
 * Returns a leaderboard. Some types only rank a group, such as the members of the player's guild; all others rank the
 * players of one server.
 */
function here({ server, player }: Call, type: CmdRankType): readonly Place[] {
  const roster = each('rosters')
    .map((own) => own[type])
    .find(Boolean);
  if (roster) return roster(server, player).sort((a, b) => b.score - a.score);
  return placesOf(server, player, type);
}
const everywhere = ({ server }: Call, type: CmdRankType) => ranking(server, SERVERS, scorerOf(type));

/** Leaderboards on the main leaderboard screen. Players can greet the best player only there. */
const ownBoards = table<RankSortRef>('RankSortRef')
  .filter(({ type }) => type === eRankType.None)
  .map(({ refId }) => refId);
const worshipped = { here: (type: number) => `worship${type}`, everywhere: (type: number) => `worshipAll${type}` };

export const handlers: Handlers = {
  [CmdCode.RankInfo]: ({ type = 0, index = 0 }, call) => ({
    type,
    ...board(call, type, here(call, type), 'here', index),
  }),

  /**
   * Returns the requested leaderboards. Without `reqInfo`, as at login, returns the player's own ranks in all contests.
   */
  [CmdCode.RankListInfo]: ({ reqInfo = [] }, call) => ({
    rspInfo: reqInfo.length
      ? reqInfo.map(({ type = 0, index = 0, pageSize }) => ({
          type,
          ...board(call, type, here(call, type), 'here', index, pageSize),
        }))
      : contests().map((type) => ({ type, ...board(call, type, ifBegun(call, type), 'here', 1, 1) })),
  }),

  [CmdCode.RemoteSystemRankInfo]: ({ type = 0, index = 0, pageSize }, call) =>
    board(call, type, everywhere(call, type), 'everywhere', index, pageSize),

  [CmdCode.RankDailyRewardInfo]: (_, call) => ({ type: waiting(call, 'here') }),
  [CmdCode.RemoteSystemRankDailyRewardInfo]: (_, call) => ({ type: waiting(call, 'everywhere') }),

  [CmdCode.RankDailyReward]: ({ type = 0 }, call) => worship(call, type, here(call, type), 'here'),
  [CmdCode.RemoteSystemRankDailyReward]: ({ type = 0 }, call) =>
    worship(call, type, everywhere(call, type), 'everywhere'),
};

type Scope = keyof typeof worshipped;

const contests = () => each('ownPlace').flatMap((boards) => Object.keys(boards).map(Number));

/** Returns the ranks on a leaderboard, or none if the player hasn't scored yet. This avoids slow calculations. */
const ifBegun = (call: Call, type: CmdRankType) =>
  scorerOf(type)(call.server, call.player) > 0 ? here(call, type) : [];

const waiting = (call: Call, scope: Scope) => ownBoards.filter((type) => !call.used(worshipped[scope](type)));

function board(call: Call, type: number, places: readonly Place[], scope: Scope, page = 1, pageSize = PAGE) {
  const { server, player } = call;
  const start = Math.max(0, page - 1) * pageSize;
  const own = places.findIndex((place) => place.player === player);
  const myRank: Init<CmdMyRankInfoVO> = {
    myRank: own + 1,
    myScore: BigInt(places[own]?.score ?? 0),
    dailyReward: ownBoards.includes(type) && !call.used(worshipped[scope](type)),
    extInfo: scope === 'here' ? besides(call, type) : '',
  };
  return {
    rankInfos: places.slice(start, start + pageSize).map((place) => place.row ?? entry(server, place, type)),
    myRank,
  };
}

function besides({ server, player }: Call, type: CmdRankType) {
  const tell = each('ownPlace')
    .map((own) => own[type])
    .find(Boolean);
  return tell ? JSON.stringify(tell(server, player)) : '';
}

function worship(call: Call, type: number, places: readonly Place[], scope: Scope) {
  if (!ownBoards.includes(type)) throw error(UNKNOWN);
  const [first] = places;
  if (!first) throw error(EMPTY);
  if (call.used(worshipped[scope](type))) throw error(DONE);
  call.use(worshipped[scope](type), 1);
  call.server.count(call.player, 'worship');
  const { nickname: playerName } = first.player;
  const show = { playerName, look: { clothingRefId: lookOf(call.server, first.player) } };
  return { type, show, reward: call.give(REWARD) };
}

const serverNames = new Map(serverList('', 0, 0).map(({ id, name }) => [id, name]));

export function entry(server: GameServer, { player, score, besides }: Place, type?: number): Init<CmdRankInfoVO> {
  const { playerId, serverId, nickname, personality, level, vipLevel, identityRefId } = player;
  return {
    playerId,
    serverId,
    level,
    vipLevel,
    identityRefId,
    serverName: serverNames.get(serverId),
    playerName: nickname,
    playerScore: BigInt(score),
    playerPersonality: personality,
    popularityLevel: fameOf(server, player).level,
    extInfo: besides && JSON.stringify(besides),
    look: { clothingRefId: type === CmdRankType.fashionCompetition ? entryOf(server, player) : lookOf(server, player) },
  };
}
