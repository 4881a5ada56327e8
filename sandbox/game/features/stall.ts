/**
 * Server side of stalls: players take a market stall with a team of talents (staff members), earn coins there, and
 * defend the stall against others.
 */
import { Hour, Minute } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdStallDetails, CmdStallEntry } from '../../../src/gen/proto/stall_pb';
import type { StallAreaRef } from '../../../src/model/stall/StallAreaRefMgr';
import type { StallRef } from '../../../src/model/stall/StallRefMgr';
import { lootOf } from '../../../src/model/stall/stallIncome';
import { isAreaOpen } from '../../../src/model/stall/stallRules';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdKfRankType, CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../../tables';
import { type BattleResult, enemySide, fight, fightersOf, powerOf, type Side } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { allGuilds, guildIdOf, guildOf, peopleOf, person, presidentOf } from '../guilds';
import type { Player } from '../Player';
import { type Place, placeAmong, ranking } from '../ranking';
import { BAD_REQUEST, CLOSED } from '../refusals';
import { tellAttack, tellEnd } from '../stallNews';
import {
  beginRun,
  bestOf,
  coins,
  delay,
  earnedBy,
  earnedIn,
  finish,
  guardsOf,
  healthLeft,
  OWN_STALL,
  ownRun,
  pay,
  type Run,
  runsOf,
  scaled,
  sendTeam,
  stallRows,
  standsAs,
  strengthOf,
  TEAM_SIZE,
  TRADES_FROM,
  teamRecord,
  teamRows,
  teamsOut,
  townTraders,
} from '../stalls';
import { sayAs } from './chat';
import { isOpen } from './funcOpen';
import { entry, placesOf } from './rank';

/** How long a team can stay at a stall. */
const RUN = 4 * Hour;
/**
 * Smallest number of stalls that are taken in each street. Simulated players take stalls until this number is reached.
 */
const TAKEN = 7;
/** Shortest time before a simulated player attacks a stall that a player has just taken. */
const FIRST = 3 * Minute;
/** Shortest time between two attacks by simulated players on the same stall. */
const NEXT = 40 * Minute;
/** A team whose power is this many times that of its opponents always wins. */
const SURE = 1.2;

const rows = [...stallRows.values()];
const areas = table<StallAreaRef>('StallAreaRef');

export const startItems: Feature['startItems'] = { [eItem.STALL_STRENGTH]: 10 };

/**
 * Conditions for buying certain items in the item shop: access to a trading area, or a good enough rank of the player
 * or their guild by last week's income from stalls.
 */
export const unlocks: Feature['unlocks'] = {
  // The keys are the `purchaseAuthority` values of shop items. The store passes the item's
  // `parameter` text as the last argument, hence `Number(area)`, and refuses the purchase if the
  // condition returns false.
  5: (_, { level, vipLevel }, area) =>
    areas.some((row) => row.stallAreaRefId === Number(area) && isAreaOpen(row, level, vipLevel)),
  // Conditions 6 and 7 rank by market income, 8 and 9 by income from the stalls of this feature. 6
  // and 8 look at the player's own place, 7 and 9 at that of the guild.
  6: (server, player, rank) => isWithin(placeAmong(marketPlaces(server, CmdKfRankType.kfStallLastRank), player), rank),
  7: (server, player, rank) => isWithin(guildPlace(server, player, true), rank),
  8: (server, player, rank) => isWithin(placeAmong(placesOf(server, player, CmdRankType.stallLastRank), player), rank),
  9: (server, player, rank) => isWithin(guildPlace(server, player, false), rank),
};

/**
 * Place 0 stands for "not ranked", as `guildPlace` returns it for a player without a guild.
 * Without the first test, 0 would pass as better than first place.
 */
const isWithin = (place: number, rank: string) => place > 0 && place <= Number(rank);

// ---- streets and their stalls

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.stall)) throw error(CLOSED);
}

function rowOf(stallRefId: number | undefined): StallRef {
  const row = stallRows.get(stallRefId ?? 0);
  if (!row) throw error(BAD_REQUEST);
  return row;
}

/**
 * Also true if the world doesn't know the holder, so such a run is replaced once its time is over,
 * just like that of a simulated player.
 */
const isTown = (server: GameServer, { playerId }: Run) => !server.world.byId(playerId)?.openId;

/**
 * Returns the team that holds a stall. If the time of a simulated player's team is over, first gives the stall to
 * another simulated player.
 */
function holderOf(server: GameServer, stallRefId: number): Run | undefined {
  const run = runsOf(server)[stallRefId];
  // A real player's run is left alone even when its time is over. The `ends` handler below has to
  // find it in order to pay the income, and `settle` would delete it unpaid.
  if (run && run.endTime <= server.now() && isTown(server, run)) settle(server, stallRefId);
  // Has to read the runs again, because `settle` may have put a new run here, or have left the
  // stall empty.
  return runsOf(server)[stallRefId];
}

/** Returns the simulated players of this server who are strong enough to hold a stall. */
function traders(server: GameServer) {
  const known = server.neighbours.of('stalls').filter(({ level }) => level >= TRADES_FROM);
  return [...known, ...townTraders(server)].filter(({ serverId }) => serverId === 1);
}

/** Gives a stall to a random simulated player, as if they had taken it some time ago. */
function settle(server: GameServer, stallRefId: number) {
  const runs = runsOf(server);
  // The old run goes first, so that this stall doesn't count towards its holder's limit of two
  // stalls below. If nobody is idle, the stall stays empty.
  delete runs[stallRefId];
  const busy = Object.values(runs).map(({ playerId }) => playerId);
  const idle = traders(server).filter(({ playerId }) => busy.filter((id) => id === playerId).length < 2);
  const trader = idle[Math.floor(Math.random() * idle.length)];
  if (!trader) return;
  // Moves the start and the end back by the same time, so the length of the run doesn't change. A
  // random value of 0.5 gives 108 of the 240 minutes, which leaves 132. At least a tenth of the
  // run, 24 minutes, is left.
  const gone = Math.floor(Math.random() * 0.9 * RUN);
  const run = beginRun(server, trader, RUN / Minute);
  runs[stallRefId] = { ...run, since: run.since - gone, endTime: run.endTime - gone };
}

/** Lets simulated players take stalls until enough stalls of the street are taken. */
function fill(server: GameServer, street: readonly StallRef[]) {
  // `holderOf` also replaces simulated holders whose time is over, so this line alone can change
  // who holds stalls.
  const free = street.filter(({ stallRefId }) => !holderOf(server, stallRefId));
  // The difference is the number of taken stalls: with 10 stalls of which 5 are free, two more get
  // a holder. `splice` shortens `free` even if `settle` finds nobody, so the loop ends. It relies
  // on streets having at least `TAKEN` stalls, otherwise `free` runs out first.
  while (street.length - free.length < TAKEN) {
    const [chosen] = free.splice(Math.floor(Math.random() * free.length), 1);
    settle(server, chosen.stallRefId);
  }
}

/**
 * Groups the stalls by `stallPage` alone, once when the module loads. `fill` counts taken stalls
 * per group.
 */
const streets = [...new Set(rows.map(({ stallPage }) => stallPage))].map((page) =>
  rows.filter(({ stallPage }) => stallPage === page),
);

/** Fills the streets with simulated players when the first player looks at a street. */
function open(server: GameServer) {
  // The flag belongs to the world's state and not to this module, so each world gets its own first
  // filling. Handlers that show or attack stalls call this before they read any holder.
  const shared = server.world.state('stallTown', () => ({ isThere: false }));
  if (shared.isThere) return;
  shared.isThere = true;
  for (const street of streets) fill(server, street);
}

export const hourly: Feature['hourly'] = (server) => {
  // As long as there are no runs, nobody has opened the streets yet, and the first filling is left
  // to `open`.
  if (!Object.keys(runsOf(server)).length) return;
  for (const street of streets) fill(server, street);
  tellStreets(server);
};

/**
 * The message is empty: it says that something has changed, but not what. Callers therefore send
 * it after they have changed the runs.
 */
function tellStreets(server: GameServer) {
  for (const player of server.world.players) {
    if (server.hears(player.playerId) && isOpen(server, player, eFnId.stall))
      server.tell(player, CmdCode.StallStreetUpdateBc, {});
  }
}

function entryOf(server: GameServer, stallRefId: number): Init<CmdStallEntry> {
  const run = holderOf(server, stallRefId);
  const holder = run && server.world.byId(run.playerId);
  // A stall without a holder is reported by its id alone, which is how the client gets to know
  // that it is free or held by guards.
  if (!run || !holder) return { stallRefId };
  const guild = guildOf(server, holder);
  return {
    stallRefId,
    playerId: holder.playerId,
    playerName: holder.nickname,
    guildId: guild?.guildId,
    guildName: guild?.name,
    stallInfo: { endTime: BigInt(run.endTime), addition: run.addition },
  };
}

function detailsOf(server: GameServer, viewer: Player, stallRefId: number): Init<CmdStallDetails> {
  const run = holderOf(server, stallRefId);
  const holder = run && server.world.byId(run.playerId);
  if (!run || !holder) return { stallRefId };
  const guards = guardsOf(server, holder, run, strengthOf(stallRefId));
  // Holders get the ids of their own talents, other viewers get level, star and power of each
  // guard. The comparison is by object, so `world.byId` has to return the same object as
  // `call.player`. `BigInt` throws on fractions, hence the rounding of the total power above.
  const isHers = holder === viewer;
  return {
    stallRefId,
    playerId: holder.playerId,
    playerName: holder.nickname,
    GuildName: guildOf(server, holder)?.name,
    power: BigInt(Math.floor(powerOf({ fighters: guards }))),
    talentRefId: isHers ? run.talents : [],
    talents: isHers
      ? []
      : guards.map(({ talentRefId, level, star, power }) => ({ talentRefId, level, star, power: BigInt(power) })),
    addition: run.addition,
    endTime: BigInt(run.endTime),
    showTime: BigInt(run.since),
    reward: coins(0),
  };
}

// ---- battles

/** Returns who defends a stall: the talents of the player who holds it, or guards from the data tables. */
function defence(server: GameServer, { stallRefId, groupId }: StallRef): Side {
  const run = holderOf(server, stallRefId);
  const holder = run && server.world.byId(run.playerId);
  if (!run || !holder) return enemySide(groupId);
  return { fighters: guardsOf(server, holder, run, strengthOf(stallRefId)), player: standsAs(server, holder) };
}

/**
 * If the attacker has won, gives them the stall. Returns the part of the old holder's income that the attacker gets.
 */
function settleBattle(server: GameServer, attacker: Player, stallRefId: number, result: BattleResult, next: () => Run) {
  const run = holderOf(server, stallRefId);
  const isWon = !!result.isVictory;
  const holder = run && server.world.byId(run.playerId);
  // The income is worked out before `next` replaces the run, because afterwards the old holder's
  // run can no longer be found.
  const earned = run ? earnedBy(server, { stallRefId }, run) : 0;
  const share = constant('successLootPercent');
  const loot = run && isWon ? lootOf(earnedBy(server, { stallRefId }, run, attacker), share) : 0;
  // `next` is called on a win only. It is a function and not a finished run because `hold` also
  // plans timers and counts the deed, which must not happen after a defeat.
  if (isWon) runsOf(server)[stallRefId] = next();
  // Guards from the data tables earn nothing, so a win against them brings no loot, and there is
  // nobody to pay or to tell.
  if (!holder) return 0;
  // The old holder keeps what the attacker doesn't get: of 1000 earned with a loot of 300, 700 are
  // paid here. The caller pays the loot. After a failed attack nothing is paid, and the run goes
  // on.
  if (isWon) pay(server, holder, earned - loot, stallRefId);
  const left = healthLeft(result, true);
  tellAttack(server, {
    stallRefId,
    isMarket: false,
    attacker: attacker.playerId,
    defender: holder.playerId,
    isWon,
    loot,
    earned,
    left,
    lost: 100 - left,
    time: server.now(),
  });
  // Only real players have an `openId`, so the guild chat gets no messages about simulated
  // holders.
  if (isWon && holder.openId && guildIdOf(server, holder)) {
    const { stallPageName } = rowOf(stallRefId);
    const values = [holder.nickname, stallPageName, attacker.nickname];
    sayAs(server, holder, ChatChannel.Guild, eGameServerMsgRefId.stallGuild, values, { stallRefId });
  }
  return loot;
}

/** Begins the player's time at a stall, and plans its end and the first attack by a simulated player. */
function hold(server: GameServer, player: Player, stallRefId: number, own: Partial<Run>) {
  const run = beginRun(server, player, RUN / Minute, own);
  // Timers aren't cancelled when a run ends early or gets longer. The end time travels with the
  // timer so that `ends` can tell whether it is still about this run.
  server.later(run.endTime, 'stall.ends', player, { stallRefId, endTime: run.endTime });
  awaitRival(server, player, stallRefId, run.since, FIRST);
  server.count(player, 'stall');
  return run;
}

/**
 * The delay is between one and two times `pause`: 3 to 6 minutes for `FIRST`, 40 to 80 minutes for
 * `NEXT`.
 */
const awaitRival = (server: GameServer, player: Player, stallRefId: number, since: number, pause: number) =>
  server.later(server.now() + Math.floor(pause * (1 + Math.random())), 'stall.rival', player, { stallRefId, since });

/**
 * Handlers of the timers `stall.ends` and `stall.rival`. Each first checks that the stall still
 * has the run for which the timer was set, and otherwise does nothing.
 */
export const due: Feature['due'] = {
  ends(server, player, { stallRefId, endTime }: { stallRefId: number; endTime: number }) {
    const run = runsOf(server)[stallRefId];
    // Drops timers of runs that were lost or given up, and the earlier timer of a run whose end
    // has moved. `StallDelayBuy` sets another timer for the new end.
    if (run?.playerId !== player.playerId || run.endTime !== endTime) return;
    const earned = finish(server, player, { stallRefId }, () => delete runsOf(server)[stallRefId], run);
    tellEnd(server, player, stallRefId, false, earned);
    tellStreets(server);
  },

  /** A simulated player attacks the player's stall. */
  rival(server, player, { stallRefId, since }: { stallRefId: number; since: number }) {
    const run = runsOf(server)[stallRefId];
    // Compares the start and not the end, so that a run with a new end time still gets attacked.
    if (run?.playerId !== player.playerId || run.since !== since) return;
    const guards = guardsOf(server, player, run, 0);
    const trading = new Set(Object.values(runsOf(server)).map(({ playerId }) => playerId));
    // Rivals have to hold a stall somewhere already. If there are none, no other attack is planned
    // for this run.
    const rivals = traders(server).filter(({ playerId }) => trading.has(playerId));
    const rival = rivals[Math.floor(Math.random() * rivals.length)];
    if (!rival) return;
    // With guards of power 1000, the value is between 400 and 850. By the rule at `SURE`, the
    // guards are certain to win up to about 833, so just the top of the range gives the rival a
    // chance.
    const strength = powerOf({ fighters: guards }) * (0.4 + Math.random() * 0.45);
    const attackers = scaled(fightersOf(server, rival), strength);
    const result = fight(
      { fighters: attackers, player: standsAs(server, rival) },
      { fighters: guards, player: standsAs(server, player) },
    );
    // Uses `beginRun` instead of `hold`, because a simulated holder needs no timers: `holderOf`
    // replaces them once their time is over. The returned loot isn't paid to anyone.
    settleBattle(server, rival, stallRefId, result, () => beginRun(server, rival, RUN / Minute));
    if (result.isVictory) tellStreets(server);
    else awaitRival(server, player, stallRefId, since, NEXT);
  },
};

// ---- requests

/**
 * Finds a stall that no player holds, only guards: the best one that the player's idle talents (staff members) are sure
 * to win, otherwise the one with the weakest guards.
 */
export function searchHome(call: Call): Init<CmdStallEntry> | undefined {
  const { server, player } = call;
  opened(call);
  open(server);
  // Talents that are out with a team can't be sent again, so they don't count towards the
  // strength.
  const busy = teamsOut(server, player).flatMap(({ talents }) => talents);
  const idle = fightersOf(server, player).filter(({ talentRefId }) => !busy.includes(talentRefId));
  const strength = powerOf({ fighters: bestOf(idle, TEAM_SIZE) });
  const free = rows
    .filter(({ stallRefId }) => !holderOf(server, stallRefId))
    .map(({ stallRefId }) => ({ stallRefId, asked: strengthOf(stallRefId) }))
    .sort((a, b) => a.asked - b.asked);
  // The list goes from weak to strong, so `findLast` returns the strongest stall that qualifies.
  // For strengths 100, 200 and 300 and a team of 250, 300 would need 360 but 200 needs 240, so 200
  // is chosen. A team of 100 gets the first stall. With no free stall the result is undefined.
  const found = free.findLast(({ asked }) => asked * SURE <= strength) ?? free[0];
  return found && entryOf(server, found.stallRefId);
}

export const handlers: Handlers = {
  [CmdCode.StallBattleInfo]({ playerId }, call) {
    const { server, player } = call;
    const owner = playerId ? server.world.byId(playerId) : player;
    if (!owner) throw error(BAD_REQUEST);
    // Looking at a player who hasn't unlocked stalls isn't an error. The reply then has no teams.
    if (!isOpen(server, owner, eFnId.stall)) return { playerId: owner.playerId };
    const out = teamsOut(server, owner);
    const info = teamRows.map(({ stallTeamRefId }) => {
      const team = out.find(({ teamRefId }) => teamRefId === stallTeamRefId);
      return team ? teamRecord(server, owner, team) : { teamRefId: stallTeamRefId };
    });
    return { playerId: owner.playerId, info };
  },

  [CmdCode.StallPageInfo]({ stallArenaRefId = 0, stallPage = 0 }, call) {
    opened(call);
    // Area and page have to match the same rows, so a page of another area is refused.
    const street = rows.filter((row) => row.stallAreaRefId === stallArenaRefId && row.stallPage === stallPage);
    if (!street.length) throw error(BAD_REQUEST);
    open(call.server);
    return { stallArenaRefId, stallPage, infos: street.map(({ stallRefId }) => entryOf(call.server, stallRefId)) };
  },

  [CmdCode.StallInfo]({ stallRefId }, call) {
    opened(call);
    const row = rowOf(stallRefId);
    open(call.server);
    return { info: detailsOf(call.server, call.player, row.stallRefId) };
  },

  [CmdCode.StallBattle]({ stallRefId, talentRefId }, call) {
    opened(call);
    const { server, player } = call;
    const row = rowOf(stallRefId);
    open(server);
    if (holderOf(server, row.stallRefId)?.playerId === player.playerId) throw error(OWN_STALL);
    // The team is checked before the cost is taken, so a refused team costs nothing. From here on
    // the cost is due whether the battle is won or lost.
    const { teamRefId, fighters } = sendTeam(call, talentRefId);
    call.take(constantText('stallPowerConsume'));
    server.count(player, 'stallFight');
    const result = fight({ fighters, player: standsAs(server, player) }, defence(server, row));
    // The defence has been read by now, so `hold` may replace the run. The talent ids are copied
    // to keep the run independent of the request.
    const loot = settleBattle(server, player, row.stallRefId, result, () =>
      hold(server, player, row.stallRefId, { teamRefId, talents: [...(talentRefId ?? [])] }),
    );
    pay(server, player, loot, row.stallRefId);
    if (!result.isVictory) return { result };
    tellStreets(server);
    // Finds the run that `hold` has just begun, so this has to come after `settleBattle`.
    const info = teamRecord(server, player, ownRun(call, row.stallRefId, false));
    return { result, info, reward: loot ? coins(loot) : undefined };
  },

  [CmdCode.StallReward]({ stallRefId = 0, finish: isEarly }, call) {
    // Runs that last until their end are paid by the `ends` timer, so this request is just for
    // leaving early. That timer later finds no matching run and does nothing.
    if (!isEarly) throw error(BAD_REQUEST);
    const { server, player } = call;
    const run = ownRun(call, stallRefId, false);
    const earned = finish(server, player, { stallRefId }, () => delete runsOf(server)[stallRefId], run);
    tellStreets(server);
    return { stallRefId, reward: coins(earned) };
  },

  [CmdCode.StallDelayBuy]({ type, teamRefId }, call) {
    const { server, player } = call;
    const out = teamsOut(server, player).find((one) => one.teamRefId === teamRefId && !one.index);
    // Takes the run from the shared record, so that `delay` works on the one that the other
    // methods read.
    const run = out && runsOf(server)[out.stallRefId];
    if (!out || !run) throw error(BAD_REQUEST);
    delay(call, run, type);
    server.later(run.endTime, 'stall.ends', player, { stallRefId: out.stallRefId, endTime: run.endTime });
    tellStreets(server);
    // The fields of `run` come last and win over those of `out`, so the reply shows the new end
    // time.
    return { info: teamRecord(server, player, { ...out, ...run }) };
  },

  [CmdCode.StallRankInfo]({ rankType = 0, index = 1, pageSize = 200 }, { server, player }) {
    const isGuilds = rankType in (rosters as object);
    if (!isGuilds && !(rankType in (boards as object))) throw error(BAD_REQUEST);
    // `boards` hold a score per player, which `placesOf` turns into places. Guild lists are built
    // here directly, because their entries depend on who is asking.
    const places = isGuilds ? guildPlaces(server, player, false, isLast(rankType)) : placesOf(server, player, rankType);
    return pageOf(server, player, places, index, pageSize);
  },
};

// ---- leaderboards

const { stallRank, stallLastRank, stallGuildRank, stallGuildLastRank } = CmdRankType;
/**
 * Covers the types of both kinds of ranking, because `marketPlaces` passes its own types. Any type
 * that isn't listed counts as the current week.
 */
const isLast = (type: number) =>
  [stallLastRank, stallGuildLastRank, CmdKfRankType.kfStallLastRank, CmdKfRankType.kfStallGuildLastRank].includes(type);

export const boards: Feature['boards'] = {
  [stallRank]: (server, player) => earnedIn(server, player, false, false),
  [stallLastRank]: (server, player) => earnedIn(server, player, false, true),
};

export const rosters: Feature['rosters'] = {
  [stallGuildRank]: (server, player) => guildPlaces(server, player, false, false),
  [stallGuildLastRank]: (server, player) => guildPlaces(server, player, false, true),
};

export const marketPlaces = (server: GameServer, type: CmdKfRankType) =>
  ranking(server, [1, 2, 3], (_, player) => earnedIn(server, player, true, isLast(type)));

/**
 * Ranks guilds by their members' income from stalls. The entry of the player's own guild shows the player, all others
 * show the guild's president.
 */
export function guildPlaces(server: GameServer, player: Player, isMarket: boolean, isLastWeek: boolean): Place[] {
  const own = guildIdOf(server, player);
  const places = allGuilds(server).flatMap((guild) => {
    const members = peopleOf(server, guild);
    const score = members.reduce((sum, member) => sum + earnedIn(server, member, isMarket, isLastWeek), 0);
    const president = presidentOf(guild);
    // Showing the player in their own guild's entry lets `placeAmong` find the guild's place by
    // that player. Guilds without income, or without anybody to show, are left out.
    const first = guild.guildId === own ? player : president && person(server, president.playerId);
    return first && score > 0 ? [{ player: first, score, besides: { guildName: guild.name } }] : [];
  });
  return places.sort((a, b) => b.score - a.score);
}

const guildPlace = (server: GameServer, player: Player, isMarket: boolean) =>
  guildIdOf(server, player) ? placeAmong(guildPlaces(server, player, isMarket, true), player) : 0;

export function pageOf(server: GameServer, player: Player, places: readonly Place[], index: number, pageSize: number) {
  // Pages start at 1: page 3 with 200 entries begins at position 400. Index 0 gives the first page
  // too.
  const start = Math.max(0, index - 1) * pageSize;
  const own = placeAmong(places, player);
  // The player's own place comes from the whole list, not from the page. For place 0 the lookup at
  // -1 finds nothing, and the score becomes 0.
  return {
    rankInfos: places.slice(start, start + pageSize).map((place) => entry(server, place)),
    myRank: { myRank: own, myScore: BigInt(places[own - 1]?.score ?? 0) },
  };
}
