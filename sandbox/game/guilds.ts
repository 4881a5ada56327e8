/** Guilds and their members, for all features that need them. Some guilds of simulated players exist from the start. */
import { Day, Minute } from '../../src/core/defs/Constants';
import { eGuildLog } from '../../src/core/defs/eGuildLog';
import type { CmdGuildOptInfo, CmdGuildPlayerInfo } from '../../src/gen/proto/guild_pb';
import type { GuildLevelRef } from '../../src/model/guild/config/GuildLevelRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdMemberType } from '../../src/runtime/net/protocol/enums';
import type { Init, PushTypes } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import { townGuilds } from '../tables/support/townGuilds';
import type { Call } from './Call';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { introduce } from './introduce';
import type { Player } from './Player';
import { dayOf } from './serverZone';
import { isThere, standing } from './standing';

export const NO_GUILD = 2901;
export const NO_RIGHT = 2902;
export const GUILD_GONE = 2903;
export const NO_MEMBER = 2904;

/** Lowest level of simulated players in a guild. Guilds are closed to players below this level. */
const MEMBERS_FROM = 7;
/** Maximum number of entries in a guild's log. */
const LOGS = 50;

export interface Member {
  playerId: number;
  type: CmdMemberType;
  joined: number;
}

export interface GuildLog {
  refId: eGuildLog;
  time: number;
  content: string[];
}

export interface Guild {
  guildId: number;
  serverId: number;
  name: string;
  badgeRefId: number;
  declaration: string;
  /** Notice that only members can read. */
  bulletin: string;
  autoApply: boolean;
  level: number;
  exp: number;
  supplies: number;
  members: Member[];
  /** Ids of the players who have applied, the oldest application first. */
  applicants: number[];
  logs: GuildLog[];
  today: GuildDay;
}

/** Changes in the guild on one day, such as the experience it has gained and the members who have donated. */
interface GuildDay {
  day: number;
  exp: number;
  supplies: number;
  donors: number[];
  recruits: number;
}

const levels = new Map(table<GuildLevelRef>('GuildLevelRef').map((row) => [row.refId, row]));
export const levelOf = ({ level }: Pick<Guild, 'level'>) => levels.get(level) as GuildLevelRef;

// ---- guilds and their members

const guildsOf = (server: GameServer) => server.world.state<Record<number, Guild>>('guilds', () => found(server));

/**
 * Guild id of each player, by player id. Avoids a search through all guilds, because the guild id is needed very often.
 */
const placesOf = (server: GameServer) =>
  server.world.state<Record<number, number>>('guildPlaces', () =>
    Object.fromEntries(
      allGuilds(server).flatMap(({ guildId, members }) => members.map(({ playerId }) => [playerId, guildId])),
    ),
  );

export const allGuilds = (server: GameServer): readonly Guild[] => Object.values(guildsOf(server));

export const guildById = (server: GameServer, guildId: number): Guild | undefined => guildsOf(server)[guildId];

/** Returns the id of the player's guild, or 0 without one. */
export const guildIdOf = (server: GameServer, { playerId }: Player): number => placesOf(server)[playerId] ?? 0;

export const guildOf = (server: GameServer, player: Player) => guildById(server, guildIdOf(server, player));

/** Returns the guild of the player who sent the request. Refuses the request if they have none. */
export function ownGuild({ server, player }: Call): Guild {
  const guild = guildOf(server, player);
  if (!guild) throw error(NO_GUILD);
  return guild;
}

export const memberOf = ({ members }: Guild, playerId: number) => members.find((one) => one.playerId === playerId);

export const isOfficer = (member: Member | undefined) => !!member && member.type <= CmdMemberType.VICE_PRESIDENT;

/**
 * Returns the guild of the player who sent the request. Refuses the request unless the player is its president or vice
 * president.
 */
export function ledGuild(call: Call): Guild {
  const guild = ownGuild(call);
  if (!isOfficer(memberOf(guild, call.player.playerId))) throw error(NO_RIGHT);
  return guild;
}

export const presidentOf = ({ members }: Guild) => members.find(({ type }) => type === CmdMemberType.PRESIDENT);

export const isFull = (guild: Guild) => guild.members.length >= levelOf(guild).memberLimit;

// ---- player data of guild members

/** Returns a player by id. Simulated players are created when they are first needed. */
export function person(server: GameServer, playerId: number): Player {
  const known = server.world.byId(playerId);
  if (known) return known;
  const settled = server.neighbours.stranger(playerId);
  settled.lastSeenTime = server.now() - ((playerId * 37) % 40) * 17 * Minute;
  return settled;
}

/** Returns when the player was last online. For players who were never online, this is when the server opened. */
export const lastSeen = (server: GameServer, { lastSeenTime }: Player) => lastSeenTime || server.world.openTime;

export const peopleOf = (server: GameServer, { members }: Guild) =>
  members.map(({ playerId }) => person(server, playerId));

/** Returns the members who are real players, not simulated ones. */
export const playersOf = (server: GameServer, { members }: Guild) =>
  members.flatMap(({ playerId }) => {
    const player = server.world.byId(playerId);
    return player?.openId ? [player] : [];
  });

/** Returns the simulated members who have been active in the last few days. */
export const townsfolkOf = (server: GameServer, guild: Guild) =>
  peopleOf(server, guild).filter((member) => !member.openId && server.now() - lastSeen(server, member) < 5 * Day);

/** Returns true if both players are in the same guild. */
export function areFellows(server: GameServer, player: Player, other: Player) {
  const guildId = guildIdOf(server, player);
  return guildId > 0 && guildId === guildIdOf(server, other);
}

export function describeMember(server: GameServer, player: Player): Init<CmdGuildPlayerInfo> {
  return {
    ...introduce(player),
    online: isThere(server, player),
    offlineTime: BigInt(lastSeen(server, player)),
    makeMoneySpeed: BigInt(Math.floor(server.income(player))),
    power: BigInt(Math.floor(standing(server, player, 'power'))),
  };
}

// ---- pushes to all members

export function tellGuild<C extends keyof PushTypes>(
  server: GameServer,
  guild: Guild,
  code: C,
  body: Init<PushTypes[C]> | ((player: Player) => Init<PushTypes[C]>),
  except?: Player,
) {
  for (const player of playersOf(server, guild))
    if (player !== except) server.tell(player, code, typeof body === 'function' ? body(player) : body);
}

/**
 * Sends changed fields of the guild to its members. Leaves out the player `except`, who gets the changes in the reply
 * to their own request.
 */
export function tellChange(server: GameServer, guild: Guild, guildOptInfo: Init<CmdGuildOptInfo>, except?: Player) {
  tellGuild(server, guild, CmdCode.GuildChangeBaseInfoBc, { guildOptInfo }, except);
}

export function log(server: GameServer, guild: Guild, refId: eGuildLog, ...content: (string | number)[]) {
  const entry = { refId, time: server.now(), content: content.map(String) };
  guild.logs.push(entry);
  if (guild.logs.length > LOGS) guild.logs.shift();
  tellGuild(server, guild, CmdCode.GuildLogInfoBc, { logInfo: logRecord(entry) });
}

export const logRecord = ({ refId, time, content }: GuildLog) => ({ refId, createTime: BigInt(time), content });

// ---- daily values and guild level

export function todayOf(server: GameServer, guild: Guild): GuildDay {
  const day = dayOf(server.now());
  if (guild.today.day !== day) guild.today = { day, exp: 0, supplies: 0, donors: [], recruits: 0 };
  return guild.today;
}

/** Adds experience to the guild, and raises its level when it has enough. */
export function raise(server: GameServer, guild: Guild, exp: number) {
  guild.exp += exp;
  todayOf(server, guild).exp += exp;
  while (guild.exp >= (levels.get(guild.level + 1)?.guildExp ?? Number.POSITIVE_INFINITY)) {
    guild.level++;
    log(server, guild, eGuildLog.LevelUp, guild.level);
    for (const player of playersOf(server, guild)) server.figure(player, 'guildLevel', guild.level);
  }
  tellFigures(server, guild);
}

/** Sends all members the guild's level and experience, and how much the guild has gained today. */
function tellFigures(server: GameServer, guild: Guild) {
  tellGuild(server, guild, CmdCode.GuildChangeBaseInfoBc, (player) => ({
    guildOptInfo: { level: guild.level, guildExp: BigInt(guild.exp), ...dayRecord(server, guild, player) },
  }));
}

export function dayRecord(server: GameServer, guild: Guild, { playerId }: Player) {
  const { exp, supplies, donors } = todayOf(server, guild);
  return {
    dailyGuildExp: exp,
    guildSupplies: BigInt(guild.supplies),
    dailyGuildSupplies: supplies,
    constructPeopleNum: donors.length,
    isConstruct: donors.includes(playerId),
  };
}

// ---- joining, leaving and founding guilds

export function enter(server: GameServer, guild: Guild, player: Player, type = CmdMemberType.MEMBER) {
  guild.members.push({ playerId: player.playerId, type, joined: server.now() });
  placesOf(server)[player.playerId] = guild.guildId;
  for (const other of allGuilds(server)) dropApplicant(server, other, player);
  if (player.openId) server.figure(player, 'guildLevel', guild.level);
}

export function dropApplicant(server: GameServer, guild: Guild, { playerId }: Player) {
  if (!guild.applicants.includes(playerId)) return;
  guild.applicants = guild.applicants.filter((id) => id !== playerId);
  tellApplicants(server, guild);
}

/** Tells the guild's leaders how many players are waiting to join. */
export function tellApplicants(server: GameServer, guild: Guild) {
  for (const player of playersOf(server, guild))
    if (isOfficer(memberOf(guild, player.playerId)))
      server.tell(player, CmdCode.GuildApplyBc, { count: guild.applicants.length });
}

export function leave(server: GameServer, guild: Guild, player: Player) {
  guild.members = guild.members.filter(({ playerId }) => playerId !== player.playerId);
  delete placesOf(server)[player.playerId];
  if (player.openId) server.figure(player, 'guildLevel', 0);
}

/** Removes all members from the guild, and deletes it. */
export function dissolve(server: GameServer, guild: Guild) {
  for (const { playerId } of [...guild.members]) leave(server, guild, person(server, playerId));
  delete guildsOf(server)[guild.guildId];
}

export function addGuild(server: GameServer, own: Partial<Guild>) {
  const guilds = guildsOf(server);
  // Ids of deleted guilds are never used again, because other features may still have data for them.
  const numbers = server.world.state('guildNumbers', () => ({ last: 0 }));
  const guildId = Math.max(numbers.last, ...Object.keys(guilds).map(Number)) + 1;
  numbers.last = guildId;
  guilds[guildId] = newGuild(guildId, own);
  return guilds[guildId];
}

const newGuild = (guildId: number, own: Partial<Guild> = {}): Guild => ({
  guildId,
  serverId: 1,
  name: '',
  badgeRefId: 1,
  declaration: '',
  bulletin: '',
  autoApply: false,
  level: 1,
  exp: 0,
  supplies: 0,
  members: [],
  applicants: [],
  logs: [],
  today: { day: 0, exp: 0, supplies: 0, donors: [], recruits: 0 },
  ...own,
});

/**
 * Creates the guilds of simulated players. Only chooses the ids of the members; `person` creates these players when
 * they are needed.
 */
function found(server: GameServer): Record<number, Guild> {
  const strangers = server.neighbours.strangersFrom(MEMBERS_FROM);
  const next = () => strangers.next().value as number;
  const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = CmdMemberType;
  const posts = [PRESIDENT, VICE_PRESIDENT, ELITE];
  const guilds = townGuilds.map((row, index) => {
    const { name, level, badge: badgeRefId, declaration, autoApply = false, daysAway = 0 } = row;
    const { memberLimit, guildExp } = levels.get(level) as GuildLevelRef;
    const others = row.others ?? [];
    const count = row.members === 'full' ? memberLimit : row.members + 1;
    const ids = [row.president ?? next(), ...others];
    while (ids.length < count) ids.push(next());
    const joined = server.now() - 30 * Day;
    const members = ids.map((playerId, place) => ({ playerId, type: posts[place] ?? MEMBER, joined }));
    if (daysAway) person(server, ids[0]).lastSeenTime = server.now() - daysAway * Day;
    const bulletin = '每日记得捐献，晚上一起逛夜市。';
    const exp = guildExp + index * 7;
    return newGuild(index + 1, { name, level, badgeRefId, declaration, autoApply, bulletin, exp, members });
  });
  return Object.fromEntries(guilds.map((guild) => [guild.guildId, guild]));
}
