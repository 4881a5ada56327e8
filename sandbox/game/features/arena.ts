/**
 * Server side of the arena (竞技场): all players share one leaderboard. A player who beats somebody with a better rank
 * takes that rank.
 */
import type { VipLevelRef } from '../../../src/core/config/VipLevelRefMgr';
import { Hour, Minute } from '../../../src/core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdArenaHistoryVO } from '../../../src/gen/proto/arena_pb';
import type { ArenaPartitionRef, ArenaRankRef } from '../../../src/model/arena/ArenaRankRefMgr';
import { pendingReward } from '../../../src/model/arena/hourlyReward';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { stack, stackOf, stacks } from '../../tables/support/stacks';
import { type BattleResult, fight, sideOf, turned } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { standing } from '../standing';
import { dataOf } from '../Watch';
import { keepBattle } from './battleReport';
import { destiny } from './destiny';
import { lookOf } from './dress';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the battles that the player has started in the arena. */
    arenaFight: true;
  }
}

const STRANGER = 2111;
const ABOVE_HER = 2112;
const NOTHING_YET = 2113;
const TOO_MANY = 2114;
const LEFT_BEHIND = 2115;

/** Number of simulated players who are created for the leaderboard. */
const TOWN = 60;
/** Number of simulated players who are ranked below a new player. */
const BELOW_NEWCOMER = 5;
const OPPONENTS = 6;
/** How many of the offered opponents have a better rank than the player. */
const ABOVE = 4;
/**
 * How many ranks ahead of the player an opponent can be: `SIGHT`, or the share `SIGHT_SHARE` of the player's own rank
 * if that is more.
 */
const [SIGHT, SIGHT_SHARE] = [5, 0.2];
const SWEEPS = 5;
const REPORTS = 20;
/** Milliseconds after an attack on a player during which no simulated player attacks them again. */
const PEACE = 45 * Minute;
/**
 * Interval in hours at which players are attacked by the simulated player ranked right behind them. This also happens
 * while they are offline.
 */
const DARE = 4;

const WON = stacks([eItem.ARENA_CURR, 20], [eItem.GOLD, 100]);
const LOST = stack(eItem.ARENA_CURR, 5);
/** Reward for each rank group (`ArenaPartitionRef`) that the player reaches for the first time. */
const PROMOTED = stacks([eItem.DIAMONDS, 40], [eItem.ARENA_CURR, 100]);

interface Report {
  battleId: number;
  battleTime: number;
  isHost: boolean;
  isVictory: boolean;
  oldRank: number;
  newRank: number;
  rivalId: number;
}

interface Contestant {
  lastRewardTime: number;
  autoRewardTime: number;
  autoRewardsCount: number;
  best: number;
  /** IDs of the opponents that the player can challenge now. */
  opponents: number[];
  reports: Report[];
}

const ranks = table<ArenaRankRef>('ArenaRankRef');
const partitions = table<ArenaPartitionRef>('ArenaPartitionRef');
const vipLevels = new Map(table<VipLevelRef>('VipLevelRef').map((row) => [row.refId, row]));

// ---- leaderboard

/** Player IDs, the best rank first. The list is empty until somebody opens the arena or its leaderboard. */
const ladderOf = (server: GameServer) => server.world.state<{ ids: number[] }>('arena', () => ({ ids: [] }));
const rankOf = (server: GameServer, { playerId }: Player) => dataOf(ladderOf(server).ids).indexOf(playerId) + 1;
const partitionOf = (rank: number) => partitions.find((row) => rank <= row.rankLowLimit)?.refId ?? partitions.length;

/** Fills an empty leaderboard with simulated players, the strongest first. */
function settleTown(server: GameServer) {
  if (ladderOf(server).ids.length) return;
  const strangers = server.neighbours.strangers(TOWN);
  const people = [...server.neighbours.of('arena'), ...strangers.filter(({ level }) => level > 2)];
  const powers = new Map(people.map((player) => [player, standing(server, player, 'power')]));
  const best = people.sort((a, b) => (powers.get(b) ?? 0) - (powers.get(a) ?? 0));
  ladderOf(server).ids = best.map(({ playerId }) => playerId);
}

/** Adds a new player near the end of the leaderboard, below all real players, so that none of them loses a rank. */
function join(server: GameServer, { playerId }: Player) {
  settleTown(server);
  const { ids } = ladderOf(server);
  if (ids.includes(playerId)) return;
  const lastPlayer = ids.findLastIndex((id) => server.world.byId(id)?.openId);
  ids.splice(Math.max(lastPlayer + 1, ids.length - BELOW_NEWCOMER), 0, playerId);
}

function contestantOf(server: GameServer, player: Player): Contestant {
  join(server, player);
  const now = server.now();
  return server.stateOf<Contestant>(player, 'arena', () => ({
    lastRewardTime: now,
    autoRewardTime: now,
    autoRewardsCount: 0,
    best: rankOf(server, player),
    opponents: [],
    reports: [],
  }));
}

/** Returns the player's arena state, or refuses the request if the arena isn't open to them yet. */
function opened({ server, player }: Call): Contestant {
  if (!isOpen(server, player, eFnId.arena)) throw error(CLOSED);
  return contestantOf(server, player);
}

/** Returns the best arena rank that the player has ever had, 0 if they have none. */
const bestRankOf = ({ features }: Player): number => features.arena?.best ?? 0;

export const record: Feature['record'] = (player) => ({ arenaMaxRank: bestRankOf(player) });

/** Allows players to buy certain items in the item shop if they have once reached a certain arena rank. */
export const unlocks: Feature['unlocks'] = {
  4: (_, player, rank) => bestRankOf(player) > 0 && bestRankOf(player) <= Number(rank),
};

export const boards: Feature['boards'] = {
  [CmdRankType.arena](server, player) {
    settleTown(server);
    const rank = rankOf(server, player);
    return rank && ladderOf(server).ids.length + 1 - rank;
  },
};

// ---- hourly reward

const perHour = (rank: number) => stackOf(ranks[Math.min(rank, ranks.length) - 1].minRwd)[1];
const windowOf = ({ vipLevel }: Player) => (vipLevels.get(vipLevel)?.arenaPointCanRewardMaxMinutes ?? 0) * Minute;

const pending = (server: GameServer, player: Player, contestant: Contestant) =>
  pendingReward(
    contestant,
    perHour(rankOf(server, player)) * (destiny(server, player, eDestinyPrivigeEffect.Privige2) || 1),
    windowOf(player),
    server.now(),
  );

/**
 * Saves the reward for all full hours so far. Call this before a player's rank changes, because the reward depends on
 * the rank.
 */
function settle(server: GameServer, player: Player) {
  const contestant = contestantOf(server, player);
  const { left, amount } = pending(server, player, contestant);
  if (!left) return;
  contestant.autoRewardTime += Math.floor((server.now() - contestant.autoRewardTime) / Hour) * Hour;
  contestant.autoRewardsCount = amount;
}

// ---- battles

/** Fights a battle, and reports it to both players. If the attacker wins and had the worse rank, the two swap ranks. */
function meet(server: GameServer, attacker: Player, defender: Player) {
  const result = fight(sideOf(server, attacker), sideOf(server, defender));
  const { ids } = ladderOf(server);
  const [from, to] = [ids.indexOf(attacker.playerId), ids.indexOf(defender.playerId)];
  const rises = !!result.isVictory && to < from;
  if (rises) {
    for (const player of [attacker, defender]) if (player.openId) settle(server, player);
    [ids[from], ids[to]] = [ids[to], ids[from]];
  }
  report(server, attacker, defender, { isHost: true, oldRank: from + 1, newRank: (rises ? to : from) + 1 }, result);
  const defended = { isHost: false, oldRank: to + 1, newRank: (rises ? from : to) + 1 };
  report(server, defender, attacker, defended, turned(result));
  return { result, oldRank: from + 1, newRank: (rises ? to : from) + 1, enemyRank: (rises ? from : to) + 1 };
}

type Moved = Pick<Report, 'isHost' | 'oldRank' | 'newRank'>;

function report(server: GameServer, player: Player, rival: Player, moved: Moved, result: BattleResult) {
  if (!player.openId) return;
  const contestant = contestantOf(server, player);
  const battleId = keepBattle(server, player, result);
  const entry = { ...moved, battleId, battleTime: server.now(), isVictory: !!result.isVictory };
  contestant.reports = [{ ...entry, rivalId: rival.playerId }, ...contestant.reports].slice(0, REPORTS);
  const playerVO = rewardRecord(contestant);
  server.tell(player, CmdCode.ArenaRankBc, { currRank: moved.newRank, playerVO, topInfo: topOf(server) });
}

/** Lets a simulated player attack an online player who is ranked a little above them. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const rank = rankOf(server, neighbour);
  if (!places.includes('arena') || !rank) return false;
  const guest = server.neighbours.guests().find((one) => {
    const place = rankOf(server, one);
    return place && place < rank && rank - place <= sightFrom(rank) && isRested(server, one);
  });
  if (guest) meet(server, neighbour, guest);
  return !!guest;
};

export const hourly: Feature['hourly'] = (server, hour) => {
  if (hour % DARE) return;
  const { ids } = ladderOf(server);
  for (const player of server.world.players) {
    const rank = player.openId && rankOf(server, player);
    const rival = rank && server.world.byId(ids[rank]);
    if (rival && !rival.openId && isRested(server, player)) meet(server, rival, player);
  }
};

function isRested(server: GameServer, player: Player) {
  const last = contestantOf(server, player).reports.find(({ isHost }) => !isHost);
  return !last || server.now() - last.battleTime >= PEACE;
}

// ---- opponents

const sightFrom = (rank: number) => Math.max(SIGHT, Math.ceil(rank * SIGHT_SHARE));

/** Chooses random opponents: some with a better rank than the player, and some with a worse one. */
function drawOpponents(server: GameServer, player: Player): number[] {
  const { ids } = ladderOf(server);
  const place = ids.indexOf(player.playerId);
  const sight = sightFrom(place + 1);
  const above = some(ids.slice(Math.max(0, place - sight), place), ABOVE);
  const below = some(ids.slice(place + 1, place + 1 + SIGHT), OPPONENTS - above.length);
  return [...above, ...below].sort((a, b) => ids.indexOf(a) - ids.indexOf(b));
}

function some<T>(list: readonly T[], count: number): T[] {
  const rest = [...list];
  while (rest.length > count) rest.splice(Math.floor(Math.random() * rest.length), 1);
  return rest;
}

function opponentOf(server: GameServer, { opponents }: Contestant, playerId = 0) {
  const opponent = opponents.includes(playerId) && server.world.byId(playerId);
  if (!opponent) throw error(STRANGER);
  return opponent;
}

// ---- requests

export const handlers: Handlers = {
  [CmdCode.ArenaInfo](_, { server, player }) {
    if (!isOpen(server, player, eFnId.arena)) return { open: false };
    const contestant = contestantOf(server, player);
    const vo = { ...playerRecord(server, player), ...rewardRecord(contestant), historyRank: contestant.best };
    const lastHistory = BigInt(contestant.reports[0]?.battleTime ?? 0);
    return { open: true, info: { vo, topInfo: topOf(server), lastHistory } };
  },

  [CmdCode.ArenaTakeReward](_, call) {
    const { server, player, now } = call;
    const contestant = opened(call);
    const { left, amount } = pending(server, player, contestant);
    if (!amount) throw error(NOTHING_YET);
    // The reward grows every hour, up to a limit. If it hasn't reached the limit, the minutes since the last full hour
    // count towards the next reward.
    const begun = left ? (now - contestant.autoRewardTime) % Hour : 0;
    Object.assign(contestant, { lastRewardTime: now, autoRewardTime: now - begun, autoRewardsCount: 0 });
    return { playerVO: rewardRecord(contestant), reward: call.give([[eItem.ARENA_CURR, amount]]) };
  },

  [CmdCode.ArenaMatch]({ refresh }, call) {
    const { server, player } = call;
    const contestant = opened(call);
    if (refresh || !contestant.opponents.length) contestant.opponents = drawOpponents(server, player);
    const opponents = contestant.opponents.flatMap((id) => server.world.byId(id) ?? []);
    return { items: opponents.map((opponent) => playerRecord(server, opponent)) };
  },

  [CmdCode.ArenaChallenge]({ playerId }, call) {
    const { server, player } = call;
    const contestant = opened(call);
    const opponent = opponentOf(server, contestant, playerId);
    // Refuses the battle if the opponent's rank is now worse than the player's: there is no better rank to win.
    if (rankOf(server, opponent) > rankOf(server, player)) throw error(LEFT_BEHIND);
    call.take([[eItem.HOUSE_CONTRACT, 1]]);
    const { result, ...moved } = meet(server, player, opponent);
    server.count(player, 'arenaFight');
    const refId = partitionOf(moved.newRank);
    const partitionsRisen = Math.max(0, partitionOf(contestant.best) - refId);
    contestant.best = Math.min(contestant.best, moved.newRank);
    return {
      rank: { ...moved, reward: partitionsRisen ? call.give(PROMOTED, partitionsRisen) : [] },
      refId,
      historyRank: contestant.best,
      result,
      reward: call.give(result.isVictory ? WON : LOST),
    };
  },

  [CmdCode.ArenaFastChallenge]({ playerId, count = 0 }, call) {
    const { server, player } = call;
    const opponent = opponentOf(server, opened(call), playerId);
    if (rankOf(server, opponent) < rankOf(server, player)) throw error(ABOVE_HER);
    if (count < 1 || count > SWEEPS) throw error(TOO_MANY);
    call.take([[eItem.HOUSE_CONTRACT, 1]], count);
    server.count(player, 'arenaFight', count);
    return { playerId, reward: Array.from({ length: count }, () => ({ reward: call.give(WON) })) };
  },

  [CmdCode.ArenaChallengeList]: (_, call) => ({
    items: opened(call).reports.map((report) => reportRecord(call.server, report)),
  }),
};

// ---- data for the client

function playerRecord(server: GameServer, player: Player) {
  const { playerId, nickname, level, vipLevel, identityRefId, personality: playerPersonality } = player;
  return {
    playerId,
    nickname,
    level,
    vipLevel,
    identityRefId,
    playerPersonality,
    currRank: rankOf(server, player),
    power: BigInt(Math.floor(standing(server, player, 'power'))),
    arenaCoin: BigInt(player.items[eItem.ARENA_CURR] ?? 0),
  };
}

const rewardRecord = ({ lastRewardTime, autoRewardTime, autoRewardsCount }: Contestant) => ({
  lastRewardTime: BigInt(lastRewardTime),
  autoRewardTime: BigInt(autoRewardTime),
  autoRewards: autoRewardsCount ? [itemRecord(eItem.ARENA_CURR, autoRewardsCount)] : [],
});

function topOf(server: GameServer) {
  const first = server.world.byId(ladderOf(server).ids[0]);
  return first ? { nickName: first.nickname, clothingRefId: lookOf(server, first) } : undefined;
}

function reportRecord(server: GameServer, { rivalId, battleId, battleTime, ...own }: Report): Init<CmdArenaHistoryVO> {
  const rival = server.world.byId(rivalId);
  return {
    ...own,
    battleId: BigInt(battleId),
    battleTime: BigInt(battleTime),
    vo: rival ? playerRecord(server, rival) : undefined,
  };
}
