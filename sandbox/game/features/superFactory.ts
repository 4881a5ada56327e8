/**
 * Server side of the factories: players send talents (staff members) to make items, and rob the factories of rivals.
 */
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { Second } from '../../../src/core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdSuperFactoryInfo, CmdSuperFactoryPlunderInfo } from '../../../src/gen/proto/superFactory_pb';
import { boosted, boostOf, earlyYield, runLength, wholeYield } from '../../../src/model/superFactory/factoryYield';
import type {
  SuperFactoryRef as Factory,
  SuperFactoryPlunderRewardRef as Grade,
  SuperFactoryRewardRef as Yield,
} from '../../../src/model/superFactory/SuperFactoryRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { SuperFactoryState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../../tables';
import { type Fighter, fight, fightersOf, powerOf } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import { guildOf } from '../guilds';
import type { Player } from '../Player';
import { BAD_REQUEST, CLOSED, NOTHING_READY } from '../refusals';
import { bestOf, forward, scaled, standsAs, townTraders } from '../stalls';
import { raisedFigures } from '../talents';
import { destiny } from './destiny';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts how often the player has sent a team to a factory. */
    factory: true;
    /** Counts how often the player has tried to rob a rival. */
    plunder: true;
  }
}

const AT_WORK = 4001;
const NOT_FIVE = 4002;
const OUT = 4003;
const TIRED = 4004;
const GONE = 4005;
const OWN = 4006;
const NO_BOOST = 4007;
const ALL_FRESH = 4008;

const TEAM_SIZE = 5;
/** How many simulated players the player can choose from when they rob a factory. */
const RIVALS = 20;
/**
 * Power of rivals, from the weakest grade to the strongest, as a multiple of the power of the player's five best
 * talents.
 */
const strengths = [0.5, 0.8, 1.05, 1.4];
/**
 * Lowest and highest power of simulated players who rob the player, as a multiple of the power of the player's five
 * best talents.
 */
const [WEAKEST, STRONGEST] = [0.5, 1.4];
/** Shortest and longest time between two attacks on a factory, as a part of its production time. */
const [SOONEST, LATEST] = [0.1, 0.3];

interface Run {
  startTime: number;
  lastTime: number;
  /** The player's level when the production began. It decides how many items are made. */
  level: number;
  talents: number[];
  /** Names of the players who have robbed this factory. */
  raiders: string[];
}

/** Simulated player who can be robbed. */
interface Rival {
  playerId: number;
  /** How strong the rival is, from 1 for the weakest. */
  grade: number;
  power: number;
  endTime: number;
  /** How often the rival has been robbed already. */
  raids: number;
}

interface Factories {
  /** The player's current productions, by factory id. */
  runs: Record<number, Run>;
  /** Simulated players who can be robbed, by factory id. */
  rivals: Record<number, Rival[]>;
  /** How often the player has paid to strengthen their team for the next robbery. */
  boosts: number;
  /** How often each talent has taken part in a robbery today, by talent id. */
  trips: Record<number, number>;
  /** Factory whose rivals the player last looked at. */
  street?: number;
}

const factories = table<Factory>('SuperFactoryRef');
const yields = new Map(table<Yield>('SuperFactoryRewardRef').map((row) => [`${row.level}_${row.productId}`, row]));
const grades = table<Grade>('SuperFactoryPlunderRewardRef');
const levels = new Map(table<PlayerLevelRef>('PlayerLevelRef').map((row) => [row.level, row]));

const LEAST_LEVEL = constant('superFactoryTalentMinLevel');
const LOSS = constant('plunderLossExt');
const MOST_RAIDS = Number.parseInt(constantText('canPlunderCount'), 10);
const MOST_PLUNDERS = constant('plunderOtherCount');
const MOST_TRIPS = constant('plunderMaxCount');
const MOST_BOOSTS = constant('superFactoryPlunderAddAtkMaxCount');

const factoriesOf = (server: GameServer, player: Player) =>
  server.stateOf<Factories>(player, 'superFactory', () => ({ runs: {}, rivals: {}, boosts: 0, trips: {} }));

/** Returns the player's data about factories. Refuses the request if the feature isn't open for the player yet. */
function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.supper)) throw error(CLOSED);
  return factoriesOf(server, player);
}

/** Returns a factory. Refuses the request if the player's level is too low for it. */
function factoryOf({ player }: Call, refId: number | undefined) {
  const row = factories.find((one) => one.refId === refId && one.level <= player.level);
  if (!row) throw error(BAD_REQUEST);
  return row;
}

function yieldOf(level: number, { product1 }: Factory) {
  const row = yields.get(`${level}_${product1}`);
  if (!row) throw new Error(`SuperFactoryRewardRef has no data row for item ${product1} at level ${level}`);
  return row;
}

/**
 * Returns the player's talents with these ids as a team. Refuses the request unless there are five different ones with
 * a high enough level.
 */
function teamOf({ server, player }: Call, ids: readonly number[] = [], figures?: Parameters<typeof fightersOf>[2]) {
  const team = fightersOf(server, player, figures).filter(
    ({ talentRefId, level }) => ids.includes(talentRefId) && level >= LEAST_LEVEL,
  );
  if (ids.length !== TEAM_SIZE || team.length !== TEAM_SIZE) throw error(NOT_FIVE);
  return forward(team);
}

const bestPower = (server: GameServer, player: Player) =>
  powerOf({ fighters: bestOf(fightersOf(server, player), TEAM_SIZE) });

const between = (from: number, to: number) => from + Math.random() * (to - from);

// ---- production, and attempts to rob it

function record(server: GameServer, player: Player, row: Factory): Init<CmdSuperFactoryInfo> {
  const run = factoriesOf(server, player).runs[row.refId];
  if (!run) return { refId: row.refId, state: SuperFactoryState.free, level: player.level };
  const isOver = run.lastTime <= server.now();
  return {
    refId: row.refId,
    state: isOver ? SuperFactoryState.canReceived : SuperFactoryState.producing,
    startTime: BigInt(run.startTime),
    lastTime: BigInt(run.lastTime),
    level: run.level,
    productId: row.product1,
    plunderedCount: run.raiders.length,
    talentRefId: run.talents,
    plunderName: run.raiders,
  };
}

const tripsLeft = ({ trips }: Factories) =>
  Object.entries(trips).map(([id, count]) => ({ talentRefId: Number(id), surplusCount: MOST_TRIPS - count }));

/** Plans the next attempt by a simulated player to rob this factory. */
const awaitRaid = (server: GameServer, player: Player, refId: number, { startTime, lastTime }: Run) =>
  server.later(
    server.now() + Math.floor((lastTime - startTime) * between(SOONEST, LATEST)),
    'superFactory.raid',
    player,
    { refId, startTime },
  );

/** Returns true if the factory can still be robbed. */
const isThere = ({ lastTime, raiders }: Run, now: number) => lastTime > now && raiders.length < MOST_RAIDS;

export const due: Feature['due'] = {
  raid(server, player, { refId, startTime }: { refId: number; startTime: number }) {
    const run = factoriesOf(server, player).runs[refId];
    if (run?.startTime !== startTime || !isThere(run, server.now())) return;
    const town = townTraders(server);
    const rival = town[Math.floor(Math.random() * town.length)];
    const raiders = scaled(
      fightersOf(server, rival),
      bestPower(server, player) * between(WEAKEST, STRONGEST),
      TEAM_SIZE,
    );
    if (fight({ fighters: raiders }, { fighters: guardsOf(server, player, run) }).isVictory) {
      run.raiders.push(rival.nickname);
      server.tell(player, CmdCode.SuperFactoryPlunderRefreshBc, {});
    }
    awaitRaid(server, player, refId, run);
  },
};

/** Resets how often each talent has taken part in robberies, because this is limited per day. */
export const daily: Feature['daily'] = (server, player) => {
  if (!player.features.superFactory) return;
  factoriesOf(server, player).trips = {};
  server.tell(player, CmdCode.SuperFactoryPlunderRefreshBc, {});
};

const guardsOf = (server: GameServer, player: Player, { talents }: Run) =>
  forward(fightersOf(server, player).filter(({ talentRefId }) => talents.includes(talentRefId)));

// ---- rivals who can be robbed

/** Simulated or real player who can be robbed. */
interface Target {
  player: Player;
  grade: Grade;
  fighters: readonly Fighter[];
  endTime: number;
  raids: number;
  /**
   * Player level that decides how many items can be robbed: the robber's if the target is a simulated player, otherwise
   * the target's own when their production began.
   */
  level: number;
  /** The target's entry in the robber's list of rivals. Only set if the target is a simulated player. */
  rival?: Rival;
  /** Current production. Only set for real players. */
  run?: Run;
}

/**
 * Returns the simulated players who can be robbed at a factory. Each of them stays on the list until their production
 * ends or they have been robbed too often. Then another one replaces them.
 */
function townTargets(server: GameServer, player: Player, refId: number): Target[] {
  const { rivals } = factoriesOf(server, player);
  const now = server.now();
  const present = (rivals[refId] ?? []).filter(({ endTime, raids }) => endTime > now && raids < MOST_RAIDS);
  if (present.length < RIVALS) {
    const known = new Set(present.map(({ playerId }) => playerId));
    const idle = townTraders(server).filter(({ playerId }) => !known.has(playerId));
    const best = bestPower(server, player);
    const { time } = yieldOf(player.level, factories.find((row) => row.refId === refId) as Factory);
    while (present.length < RIVALS && idle.length) {
      const [rival] = idle.splice(Math.floor(Math.random() * idle.length), 1);
      const grade = rarest(present);
      present.push({
        playerId: rival.playerId,
        grade,
        raids: Math.floor(between(0, MOST_RAIDS - 1)),
        power: Math.max(1, Math.round(best * strengths[grade - 1] * between(0.9, 1.1))),
        endTime: now + Math.floor(time * Second * between(0.2, 1)),
      });
    }
  }
  rivals[refId] = present;
  return present.flatMap((rival) => {
    const one = server.world.byId(rival.playerId);
    if (!one) return [];
    const { grade, power, endTime, raids } = rival;
    const fighters = scaled(fightersOf(server, one), power, TEAM_SIZE);
    return { player: one, grade: grades[grade - 1], fighters, endTime, raids, level: player.level, rival };
  });
}

/**
 * Returns the grade that the fewest rivals have. The next new rival gets this grade, so that the player can always
 * choose between all grades.
 */
function rarest(present: readonly Rival[]) {
  const counts = grades.map(({ refId }) => present.filter(({ grade }) => grade === refId).length);
  return grades[counts.indexOf(Math.min(...counts))].refId;
}

/** Returns the real players who can be robbed at a factory. */
function playersTargets(server: GameServer, player: Player, refId: number): Target[] {
  const best = bestPower(server, player);
  return server.world.players.flatMap((other) => {
    const run: Run | undefined = other.features.superFactory?.runs[refId];
    if (!run || other === player || !isThere(run, server.now())) return [];
    const fighters = guardsOf(server, other, run);
    const ratio = powerOf({ fighters }) / Math.max(1, best);
    const place = strengths.findLastIndex((strength) => ratio >= strength);
    const { lastTime: endTime, raiders, level } = run;
    return { player: other, grade: grades[Math.max(0, place)], fighters, endTime, raids: raiders.length, level, run };
  });
}

const targetsOf = (server: GameServer, player: Player, refId: number) => [
  ...playersTargets(server, player, refId),
  ...townTargets(server, player, refId),
];

function lootOf({ grade, level }: Target, row: Factory): [refId: number, count: number][] {
  const share = Math.max(1, Math.floor((yieldOf(level, row).resources * grade.share) / 10_000));
  return [
    [row.product1, share],
    [eItem.RENOWN, grade.renown],
  ];
}

function targetRecord(server: GameServer, target: Target, row: Factory): Init<CmdSuperFactoryPlunderInfo> {
  const { player, grade, fighters, endTime, raids } = target;
  const { playerId, nickname, personality } = player;
  return {
    playerInfo: { playerId, nickname, playerPersonality: personality, guildName: guildOf(server, player)?.name },
    name: `${nickname}的${row.name}`,
    talents: fighters.map(({ talentRefId, level, star, power }) => ({
      talentRefId,
      level,
      star,
      power: BigInt(Math.floor(power)),
    })),
    power: BigInt(Math.floor(powerOf({ fighters }))),
    endTime: BigInt(endTime),
    plunderedCount: raids,
    rewardRefId: grade.refId,
    reward: lootOf(target, row).map(([refId, count]) => itemRecord(refId, count)),
  };
}

/**
 * Tells a player that a rival on their list has been robbed. If this rival can't be robbed any more, the client reloads
 * the list.
 */
function tellRaid(server: GameServer, seer: Player, target: Target | undefined, row: Factory) {
  if (!target || target.raids >= MOST_RAIDS) server.tell(seer, CmdCode.SuperFactoryPlunderRefreshBc, {});
  else server.tell(seer, CmdCode.SuperFactoryPlunderBc, { info: targetRecord(server, target, row) });
}

/**
 * Returns the players online whose latest list of rivals was the one for this factory. `player` may be on this list.
 */
const seersOf = (server: GameServer, player: Player, { refId }: Factory) =>
  server.world.players.filter(
    (seer) => seer !== player && server.hears(seer.playerId) && seer.features.superFactory?.street === refId,
  );

function takeFrom(server: GameServer, player: Player, target: Target, row: Factory) {
  const { run, rival } = target;
  if (rival) {
    rival.raids++;
    return tellRaid(server, player, { ...target, raids: rival.raids }, row);
  }
  if (!run) return;
  run.raiders.push(player.nickname);
  server.tell(target.player, CmdCode.SuperFactoryPlunderRefreshBc, {});
  for (const seer of seersOf(server, target.player, row)) {
    // Each player sees a different grade and loot for the same rival, so every player gets their own data.
    const seen = playersTargets(server, seer, row.refId).find((one) => one.run === run);
    tellRaid(server, seer, seen, row);
  }
}

// ---- requests

export const handlers: Handlers = {
  /**
   * Replies with nothing if the feature isn't open for the player yet, because the client sends this request at startup
   * even then.
   */
  [CmdCode.SuperFactoryInfo](_, { server, player }) {
    if (!isOpen(server, player, eFnId.supper)) return {};
    const own = factoriesOf(server, player);
    return {
      addAtkCount: own.boosts,
      plunderedCount: server.used(player, 'plunder'),
      talentInfo: tripsLeft(own),
      info: factories.filter(({ level }) => level <= player.level).map((row) => record(server, player, row)),
    };
  },

  [CmdCode.SuperFactoryStart]({ refId, talentRefId = [], productId }, call) {
    const { server, player, now } = call;
    const { runs } = opened(call);
    const row = factoryOf(call, refId);
    if (productId !== row.product1) throw error(BAD_REQUEST);
    if (runs[row.refId]) throw error(AT_WORK);
    teamOf(call, talentRefId);
    const busy = Object.values(runs).flatMap(({ talents }) => talents);
    if (talentRefId.some((id) => busy.includes(id))) throw error(OUT);
    const seconds = runLength(
      yieldOf(player.level, row).time,
      destiny(server, player, eDestinyPrivigeEffect.Privige10),
    );
    const run = {
      startTime: now,
      lastTime: now + seconds * Second,
      level: player.level,
      talents: [...talentRefId],
      raiders: [],
    };
    runs[row.refId] = run;
    awaitRaid(server, player, row.refId, run);
    server.count(player, 'factory');
    return { info: record(server, player, row) };
  },

  [CmdCode.SuperFactoryComplete]({ refId, fastComplete }, call) {
    const { server, player, now } = call;
    const { runs } = opened(call);
    const row = factoryOf(call, refId);
    const run = runs[row.refId];
    const isOver = run?.lastTime <= now;
    if (!run || (!isOver && !fastComplete)) throw error(NOTHING_READY);
    const whole = yieldOf(run.level, row);
    const plunderedCount = run.raiders.length;
    if (!isOver) call.take(constantText('superFactoryFastCompleteCost'));
    const made = isOver
      ? wholeYield(whole, plunderedCount, LOSS)
      : Math.floor(earlyYield(whole, { ...run, plunderedCount }, now));
    delete runs[row.refId];
    if (!isOver)
      for (const seer of seersOf(server, player, row)) server.tell(seer, CmdCode.SuperFactoryPlunderRefreshBc, {});
    return { info: record(server, player, row), reward: made ? call.give([[row.product1, made]]) : [] };
  },

  [CmdCode.SuperFactoryPlunderList]({ refId }, call) {
    if (!isOpen(call.server, call.player, eFnId.supper)) return {};
    const row = factoryOf(call, refId);
    factoriesOf(call.server, call.player).street = row.refId;
    const targets = targetsOf(call.server, call.player, row.refId);
    return { info: targets.map((target) => targetRecord(call.server, target, row)) };
  },

  [CmdCode.SuperFactoryPlunder]({ refId, targetPlayerId, talentRefId = [] }, call) {
    const { server, player } = call;
    const own = opened(call);
    const row = factoryOf(call, refId);
    if (targetPlayerId === player.playerId) throw error(OWN);
    const target = targetsOf(server, player, row.refId).find((one) => one.player.playerId === targetPlayerId);
    if (!target) throw error(GONE);
    const { boosts, trips } = own;
    const team = teamOf(call, talentRefId, raisedFigures(server, player, boostOf(boosts)));
    if (talentRefId.some((id) => (trips[id] ?? 0) >= MOST_TRIPS)) throw error(TIRED);
    call.use('plunder', MOST_PLUNDERS);
    own.boosts = 0;
    for (const id of talentRefId) trips[id] = (trips[id] ?? 0) + 1;
    server.count(player, 'plunder');
    const fighters = team.map((fighter) => ({ ...fighter, power: boosted([fighter.power], boosts) }));
    const result = fight(
      { fighters, player: standsAs(server, player) },
      { fighters: target.fighters, player: standsAs(server, target.player) },
    );
    const reward = result.isVictory ? call.give(lootOf(target, row)) : [];
    if (result.isVictory) takeFrom(server, player, target, row);
    return { result, reward, talentPlunder: tripsLeft(own) };
  },

  [CmdCode.SuperFactoryAddAtk](_, call) {
    const own = opened(call);
    if (own.boosts >= MOST_BOOSTS) throw error(NO_BOOST);
    call.take(levels.get(call.player.level)?.superFactoryAddAtkCost ?? '');
    own.boosts++;
    return { addAtkCount: own.boosts };
  },

  [CmdCode.SuperFactoryPlunderBuyCount](_, call) {
    const own = opened(call);
    if (!Object.keys(own.trips).length) throw error(ALL_FRESH);
    call.take(constantText('plunderBuyCost'));
    own.trips = {};
    return { talentInfo: [] };
  },
};
