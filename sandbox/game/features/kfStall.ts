/**
 * Server side of the cross-server market (南唐商圈): each stall has several slots. Players fight for them with teams of
 * talents (staff members), and earn coins while they hold a slot. Also answers requests about attacks on stalls outside
 * this market, on the player's own server.
 */
import { Minute } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdBattlePlayerVO } from '../../../src/gen/proto/battle_pb';
import type { CmdKFStallInfo, CmdKFStallPoint, CmdKFStallTeamInfo } from '../../../src/gen/proto/kfStall_pb';
import type { KFStallRef } from '../../../src/model/stall/KFStallMgr';
import { lootOf } from '../../../src/model/stall/stallIncome';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText } from '../../tables';
import { type BattleResult, enemySide, type Fighter, fight, fightersOf, healthAfter, powerOf } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { guildOf } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { BAD_REQUEST, CLOSED, NOBODY } from '../refusals';
import { foeRecord, foes, reports, takeTips, tellAttack, tellEnd } from '../stallNews';
import {
  beginRun,
  coins,
  delay,
  earnedBy,
  finish,
  guardsOf,
  marketRows,
  OWN_STALL,
  ownRun,
  pay,
  type Run,
  type Seat,
  scaled,
  seatsOf,
  sendTeam,
  standsAs,
  strengthOf,
  TRADES_FROM,
  teamRecord,
  teamsOut,
} from '../stalls';
import { lookOf } from './dress';
import { isOpen } from './funcOpen';
import { guildPlaces, marketPlaces, pageOf, searchHome } from './stall';

const ONE_EACH = 9701;
/**
 * Guards hold every n-th slot of the stalls until a player takes it, where n is `KEPT`. Simulated players hold the
 * other slots.
 */
const KEPT = 3;
/** How many simulated players of each server can hold slots in stalls. */
const TRADERS = 60;
/** Shortest time after which a simulated player attacks a stall slot that a player has just taken. */
const FIRST = 3 * Minute;
/** Shortest time between two attacks by simulated players on the same slot in a stall. */
const NEXT = 50 * Minute;
/** How many of last week's best players the market shows. */
const GREETED = 3;

const rows = [...marketRows.values()];
const seatNumbers = ({ maxPlayers }: KFStallRef) => Array.from({ length: maxPlayers }, (_, index) => index + 1);
const isKeepers = ({ stallRefId }: KFStallRef, index: number) => !((stallRefId + index) % KEPT);
const keyOf = (stallRefId: number, index: number) => `${stallRefId}_${index}`;

// ---- slots

/**
 * Simulated players who can hold slots in the cross-server market. Most of this game server's simulated players are
 * left out, because they hold stalls outside this market.
 */
const traders = (server: GameServer) =>
  SERVERS.flatMap((serverId) =>
    server.neighbours
      .strangers(TRADERS, serverId)
      .filter(({ level, playerId }) => level >= TRADES_FROM && (serverId > 1 || playerId % 4 === 0)),
  );

const kept = (row: KFStallRef): Seat => ({ run: null, health: {}, stars: row.redStar });

/**
 * Returns the state of a slot in a stall. When a simulated player's time in the slot has ended, another simulated
 * player takes it.
 */
function seatOf(server: GameServer, row: KFStallRef, index: number): Seat {
  const seats = seatsOf(server);
  const key = keyOf(row.stallRefId, index);
  const now = server.now();
  const isBegun = key in seats;
  seats[key] ??= kept(row);
  const { run } = seats[key];
  const isOver = run && run.endTime <= now && !server.world.byId(run.playerId)?.openId;
  if (isOver || (!isBegun && !isKeepers(row, index))) seats[key] = { ...kept(row), run: visitor(server, row) };
  return seats[key];
}

/** Heals the guards of all stall slots that nobody holds. Simulated players take some of these slots. */
export const hourly: Feature['hourly'] = (server) => {
  const seats = seatsOf(server);
  for (const row of rows) {
    for (const index of seatNumbers(row)) {
      const key = keyOf(row.stallRefId, index);
      if (!seats[key] || seats[key].run) continue;
      seats[key] = { ...kept(row), run: isKeepers(row, index) ? null : visitor(server, row) };
    }
  }
  if (Object.keys(seats).length) tellMarket(server, rows);
};

/**
 * Returns data for a slot in a stall, as if a simulated player had taken the slot some time ago. Returns null if all
 * simulated players hold other slots.
 */
function visitor(server: GameServer, row: KFStallRef): Run | null {
  const busy = new Set(Object.values(seatsOf(server)).map(({ run }) => run?.playerId));
  const idle = traders(server).filter(({ playerId }) => !busy.has(playerId));
  const trader = idle[Math.floor(Math.random() * idle.length)];
  if (!trader) return null;
  const gone = Math.floor(Math.random() * 0.9 * row.minutes) * Minute;
  const run = beginRun(server, trader, row.minutes);
  return { ...run, since: run.since - gone, endTime: run.endTime - gone };
}

const holderOf = (server: GameServer, { run }: Seat) => (run && server.world.byId(run.playerId)) || null;

/** Returns the talents (staff members) or guards who defend a slot in a stall, with their remaining health. */
function defenders(server: GameServer, { stallRefId, groupId }: KFStallRef, seat: Seat): Fighter[] {
  const holder = holderOf(server, seat);
  const guards =
    seat.run && holder ? guardsOf(server, holder, seat.run, strengthOf(stallRefId)) : enemySide(groupId).fighters;
  return guards.map((guard) => ({ ...guard, health: seat.health[guard.talentRefId] ?? 1 }));
}

const talentRecord = ({ talentRefId, hp, health = 1, power }: Fighter) => ({
  talentRefId,
  hp: BigInt(Math.round(hp * health)),
  maxHp: BigInt(hp),
  power: BigInt(Math.round(power)),
});

function pointRecord(server: GameServer, row: KFStallRef, index: number): Init<CmdKFStallPoint> {
  const seat = seatOf(server, row, index);
  const { run } = seat;
  const holder = holderOf(server, seat);
  const own = { index, rank: index, talents: defenders(server, row, seat).map(talentRecord) };
  if (!run || !holder) return own;
  const guild = guildOf(server, holder);
  return {
    ...own,
    playerId: holder.playerId,
    serverId: holder.serverId,
    playerName: holder.nickname,
    guildId: guild?.guildId,
    guildName: guild?.name,
    personality: holder.personality,
    clothingRefIds: lookOf(server, holder),
    reward: [coins(earnedBy(server, { stallRefId: row.stallRefId, index }, run))],
    endTime: BigInt(run.endTime),
    totalMin: Math.round((run.endTime - run.since) / Minute),
  };
}

const stallRecord = (server: GameServer, row: KFStallRef): Init<CmdKFStallInfo> => ({
  refId: row.stallRefId,
  points: seatNumbers(row).map((index) => pointRecord(server, row, index)),
});

function tellMarket(server: GameServer, changed: readonly KFStallRef[]) {
  const { players } = server.world;
  const there = players.filter((one) => server.hears(one.playerId) && isOpen(server, one, eFnId.kfStall));
  if (!there.length) return;
  const stallInfos = changed.map((row) => stallRecord(server, row));
  for (const player of there) server.tell(player, CmdCode.KfStallUpdateBc, { stallInfos });
}

// ---- battles

interface Attack {
  results: BattleResult[];
  isWon: boolean;
  stars: number;
}

/**
 * Fights for a slot in a stall until the attackers win it or lose. Each star of the slot lets the defenders recover
 * once after a lost battle.
 */
function storm(server: GameServer, row: KFStallRef, seat: Seat, attacker: Player, team: readonly Fighter[]): Attack {
  const holder = holderOf(server, seat);
  const keeper: Init<CmdBattlePlayerVO> = { ...enemySide(row.groupId).player, title: `${row.name}摊主` };
  const results: BattleResult[] = [];
  let fighters = team;
  for (let stars = 0; ; stars++) {
    const guards = defenders(server, row, seat).filter(({ health }) => health);
    const enemy = { fighters: guards, player: holder ? standsAs(server, holder) : keeper, yields: !holder };
    const result = fight({ fighters, player: standsAs(server, attacker) }, enemy);
    results.push(result);
    if (!result.isVictory) {
      Object.assign(seat.health, Object.fromEntries(healthAfter(result, true)));
      return { results, isWon: false, stars };
    }
    if (!seat.stars) return { results, isWon: true, stars };
    seat.stars--;
    seat.health = {};
    const left = healthAfter(result, false);
    fighters = fighters
      .map((fighter) => ({ ...fighter, health: left.get(fighter.talentRefId) ?? 0 }))
      .filter(({ health }) => health);
  }
}

/** Returns how much health all defenders have left together, in percent. */
function healthOf(server: GameServer, row: KFStallRef, seat: Seat) {
  const guards = defenders(server, row, seat);
  const left = guards.reduce((all, { hp, health = 1 }) => all + Math.round(hp * health), 0);
  const whole = guards.reduce((all, { hp }) => all + hp, 0);
  return Math.round((100 * left) / Math.max(1, whole));
}

/** Attacks a slot in a market stall, and tells the slot's holder. If the attackers win, they take the slot. */
function attack(
  server: GameServer,
  row: KFStallRef,
  index: number,
  attacker: Player,
  team: readonly Fighter[],
  next: () => Run,
) {
  const { stallRefId } = row;
  const seat = seatOf(server, row, index);
  const holder = holderOf(server, seat);
  const before = healthOf(server, row, seat);
  const earned = seat.run ? earnedBy(server, { stallRefId, index }, seat.run) : 0;
  const { results, isWon, stars } = storm(server, row, seat, attacker, team);
  const loot = isWon ? lootOf(earned, constant('kfSuccessLootPercent')) : 0;
  const left = isWon ? 0 : healthOf(server, row, seat);
  if (isWon) seatsOf(server)[keyOf(stallRefId, index)] = { ...kept(row), run: next() };
  if (holder) {
    if (isWon) pay(server, holder, earned - loot, stallRefId);
    tellAttack(server, {
      stallRefId,
      isMarket: true,
      attacker: attacker.playerId,
      defender: holder.playerId,
      isWon,
      loot,
      earned,
      left,
      lost: Math.max(0, before - left),
      time: server.now(),
    });
  }
  pay(server, attacker, loot, stallRefId);
  tellMarket(server, [row]);
  return { results, isWon, stars };
}

function hold(server: GameServer, player: Player, row: KFStallRef, index: number, own: Partial<Run>) {
  const run = beginRun(server, player, row.minutes, own);
  awaitEnd(server, player, row.stallRefId, index, run);
  awaitRival(server, player, { stallRefId: row.stallRefId, index, since: run.since }, FIRST);
  server.count(player, 'stall');
  return run;
}

interface Place {
  stallRefId: number;
  index: number;
}

const awaitEnd = (server: GameServer, player: Player, stallRefId: number, index: number, { endTime }: Run) =>
  server.later(endTime, 'kfStall.ends', player, { stallRefId, index, endTime });

const awaitRival = (server: GameServer, player: Player, place: Place & { since: number }, pause: number) =>
  server.later(server.now() + Math.floor(pause * (1 + Math.random())), 'kfStall.rival', player, place);

/** Removes the player from a slot in a stall. From then on, only guards defend the slot. */
const leave = (server: GameServer, { stallRefId, index }: Place) => {
  seatsOf(server)[keyOf(stallRefId, index)] = kept(rowOf(stallRefId));
};

export const due: Feature['due'] = {
  ends(server, player, { stallRefId, index, endTime }: Place & { endTime: number }) {
    const run = seatsOf(server)[keyOf(stallRefId, index)]?.run;
    if (run?.playerId !== player.playerId || run.endTime !== endTime) return;
    const earned = finish(server, player, { stallRefId, index }, () => leave(server, { stallRefId, index }), run);
    tellEnd(server, player, stallRefId, true, earned);
    tellMarket(server, [rowOf(stallRefId)]);
  },

  /** Lets a simulated player from another server attack the player's slot in a market stall. */
  rival(server, player, place: Place & { since: number }) {
    const { stallRefId, index, since } = place;
    const row = rowOf(stallRefId);
    const run = seatsOf(server)[keyOf(stallRefId, index)]?.run;
    if (run?.playerId !== player.playerId || run.since !== since) return;
    const sitting = new Set(Object.values(seatsOf(server)).map((seat) => seat.run?.playerId));
    const rivals = traders(server).filter((one) => one.serverId !== player.serverId && sitting.has(one.playerId));
    const rival = rivals[Math.floor(Math.random() * rivals.length)];
    if (!rival) return;
    const strength = powerOf({ fighters: guardsOf(server, player, run, 0) }) * (0.4 + Math.random() * 0.4);
    const team = scaled(fightersOf(server, rival), strength);
    const { isWon } = attack(server, row, index, rival, team, () => beginRun(server, rival, row.minutes));
    if (!isWon) awaitRival(server, player, place, NEXT);
  },
};

// ---- requests

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.kfStall)) throw error(CLOSED);
}

function rowOf(stallRefId: number | undefined): KFStallRef {
  const row = marketRows.get(stallRefId ?? 0);
  if (!row) throw error(BAD_REQUEST);
  return row;
}

function teamInfo(server: GameServer, player: Player, stallRefId: number, index: number): Init<CmdKFStallTeamInfo> {
  const row = rowOf(stallRefId);
  const seat = seatOf(server, row, index);
  const run = seat.run as Run;
  const talents = defenders(server, row, seat);
  return {
    stallRefId,
    index,
    power: BigInt(Math.floor(powerOf({ fighters: guardsOf(server, player, run, strengthOf(stallRefId)) }))),
    endTime: BigInt(run.endTime),
    showTime: BigInt(run.since),
    reward: [coins(0)],
    talents: talents.map(talentRecord),
  };
}

export const handlers: Handlers = {
  /** This request is never refused, because players can look at the market before it opens for them. */
  [CmdCode.KfStallInfo]: (_, { server }) => ({
    stallInfos: rows.map((row) => stallRecord(server, row)),
    serverIds: [...SERVERS],
    weekTips: {
      players: marketPlaces(server, CmdKfRankType.kfStallLastRank)
        .slice(0, GREETED)
        .map(({ player, score }, index) => ({
          rank: index + 1,
          score: BigInt(score),
          serverId: player.serverId,
          playerName: player.nickname,
          clothingRefIds: lookOf(server, player),
        })),
    },
  }),

  [CmdCode.KfStallBattle]({ refId, index = 0, talentRefId }, call) {
    opened(call);
    const { server, player } = call;
    const row = rowOf(refId);
    if (!seatNumbers(row).includes(index)) throw error(BAD_REQUEST);
    if (seatOf(server, row, index).run?.playerId === player.playerId) throw error(OWN_STALL);
    if (teamsOut(server, player).some(({ stallRefId }) => stallRefId === row.stallRefId)) throw error(ONE_EACH);
    const { teamRefId, fighters } = sendTeam(call, talentRefId);
    call.take(constantText('kfStallPowerConsume'));
    server.count(player, 'stallFight');
    const { results, isWon, stars } = attack(server, row, index, player, fighters, () =>
      hold(server, player, row, index, { teamRefId, talents: [...(talentRefId ?? [])] }),
    );
    return { results, occupy: isWon, decRedStars: stars, stallInfo: stallRecord(server, row) };
  },

  [CmdCode.KfStallReward]({ stallRefId = 0 }, call) {
    const { server, player } = call;
    const out = ownRun(call, stallRefId, true);
    const earned = finish(server, player, out, () => leave(server, out), out);
    tellMarket(server, [rowOf(stallRefId)]);
    return { reward: earned ? [coins(earned)] : [] };
  },

  [CmdCode.KfStallDelayBuy]({ type, teamRefId }, call) {
    const { server, player } = call;
    const out = teamsOut(server, player).find((one) => one.teamRefId === teamRefId && one.index);
    const run = out && seatsOf(server)[keyOf(out.stallRefId, out.index)]?.run;
    if (!out || !run) throw error(BAD_REQUEST);
    delay(call, run, type);
    awaitEnd(server, player, out.stallRefId, out.index, run);
    tellMarket(server, [rowOf(out.stallRefId)]);
    return { teamInfo: teamInfo(server, player, out.stallRefId, out.index) };
  },

  /** Searches for a free stall: first on the player's own server, then in the cross-server market. */
  [CmdCode.KfStallSearch](_, call) {
    const { server, player } = call;
    const info = searchHome(call);
    if (info) return { info };
    if (!isOpen(server, player, eFnId.kfStall)) return {};
    const out = teamsOut(server, player);
    const free = rows.find(
      (row) =>
        !out.some(({ stallRefId }) => stallRefId === row.stallRefId) &&
        seatNumbers(row).some((index) => !seatOf(server, row, index).run),
    );
    return free ? { kfInfo: stallRecord(server, free) } : {};
  },

  [CmdCode.KfStallTips]: (_, { server, player }) => ({ tips: takeTips(server, player) }),
  [CmdCode.KfStallBattleReport]: (_, { server, player }) => ({ reports: reports(server, player) }),
  [CmdCode.KfStallEnemyList]: (_, { server, player }) => ({ enemies: foes(server, player) }),

  [CmdCode.KfStallEnemyInfo]({ targetId = 0 }, { server, player }) {
    const foe = server.world.byId(targetId);
    if (!foe) throw error(NOBODY);
    const out = teamsOut(server, foe);
    return {
      enemy: foeRecord(server, player, foe),
      localTeams: out
        .filter(({ index }) => !index)
        .map((team) => teamRecord(server, foe, withTalents(server, foe, team))),
      kuafuTeams: out.filter(({ index }) => index).map((team) => teamInfo(server, foe, team.stallRefId, team.index)),
    };
  },

  [CmdCode.KfStallRankInfo]({ type = 0, index = 1, pageSize = 200 }, { server, player }) {
    const { kfStallRank, kfStallLastRank, kfStallGuildRank, kfStallGuildLastRank } = CmdKfRankType;
    const places = {
      [kfStallRank]: () => marketPlaces(server, kfStallRank),
      [kfStallLastRank]: () => marketPlaces(server, kfStallLastRank),
      [kfStallGuildRank]: () => guildPlaces(server, player, true, false),
      [kfStallGuildLastRank]: () => guildPlaces(server, player, true, true),
    }[type];
    if (!places) throw error(BAD_REQUEST);
    return pageOf(server, player, places(), index, pageSize);
  },
};

/** Adds the talents (staff members) to a simulated player's team, which is stored without them. */
const withTalents = <T extends Run & { stallRefId: number }>(server: GameServer, player: Player, team: T): T => ({
  ...team,
  talents: guardsOf(server, player, team, strengthOf(team.stallRefId)).map(({ talentRefId }) => talentRefId),
});
