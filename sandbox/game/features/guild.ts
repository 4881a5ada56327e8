/** Server side of guilds (商会): players create, join, manage and leave guilds. Simulated players can be members, too. */
import { Day, Minute, Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eGuildInfo } from '../../../src/core/defs/eGuildInfo';
import { eGuildLog } from '../../../src/core/defs/eGuildLog';
import { eItem } from '../../../src/core/defs/eItem';
import { StringUtil } from '../../../src/core/util/StringUtil';
import type { CmdGuildBaseInfo, CmdGuildInfo } from '../../../src/gen/proto/guild_pb';
import type { GuildBadgeRef } from '../../../src/model/guild/config/GuildBadgeRefMgr';
import type { GuildConfigRef } from '../../../src/model/guild/config/GuildConfigRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdApplyAction, CmdMemberType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import {
  addGuild,
  allGuilds,
  dayRecord,
  describeMember,
  dissolve,
  dropApplicant,
  enter,
  GUILD_GONE,
  type Guild,
  guildById,
  guildIdOf,
  guildOf,
  isFull,
  isOfficer,
  lastSeen,
  leave,
  ledGuild,
  levelOf,
  log,
  logRecord,
  type Member,
  memberOf,
  NO_MEMBER,
  NO_RIGHT,
  ownGuild,
  peopleOf,
  person,
  playersOf,
  presidentOf,
  tellApplicants,
  tellChange,
  tellGuild,
  todayOf,
} from '../guilds';
import type { Player } from '../Player';
import { USED_UP } from '../refusals';
import { isThere, standing } from '../standing';
import { sayAs } from './chat';
import { sendLetter } from './email';
import { showToday } from './guildConstruction';
import { hostOf } from './guildFeast';
import { recallTeams } from './invest';

/**
 * Answers the guild requests of players and also plays the part of simulated presidents and
 * applicants. An application either leads straight to `admit` or waits in the guild's `applicants`
 * after `ask`, until an officer or `due.decides` answers it. Scheduled steps carry only ids, so
 * they look everything up again when they run, because the guild may have changed by then.
 * Requests that cost something finish their checks before they take the price, and change the
 * guild only afterwards. Each player's `until` time, set on leaving, holds back their next
 * application or founding.
 */
const HAS_GUILD = 2905;
const FULL = 2906;
const WAITS = 2907;
const ASKED = 2908;
const NONE_OPEN = 2909;
const NAME_TAKEN = 2910;
const BAD_TEXT = 2911;
const VIP_TOO_LOW = 2912;
const LOCKED_BADGE = 2913;
const NO_PLACE = 2914;
const STILL_HERE = 2915;
const TOO_LONG_GONE = 2916;
const GONE = 2917;

/**
 * The comparisons in `below` and `GuildNominate` rely on the order of these values: a smaller
 * number is a higher post.
 */
const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = CmdMemberType;

/**
 * Time after which a guild's president answers an application, if the president is a simulated player: `QUICK` in one
 * guild, `SLOW` in all others.
 */
const [QUICK, SLOW] = [12 * Second, 4 * Minute];
/** Id of the guild whose simulated president answers applications quickly. */
const QUICK_GUILD = 1;
/** Time from founding or advertising a guild until the first simulated player applies. */
const FIRST_COMES = 20 * Second;
/** How many simulated players apply after a player has founded or advertised a guild. */
const COMERS = 4;
/** How recently a vice-president must have been online to become president. */
const SEEN = 3 * Day;

const badges = new Map(table<GuildBadgeRef>('GuildBadgeRef').map((row) => [row.refId, row]));
/**
 * Only the first row is used. `dhLeaderTime` is the number of seconds that a president must have
 * been away before a member can replace them, and `dhLeaderItem` is what that costs.
 */
const { dhLeaderTime, dhLeaderItem } = table<GuildConfigRef>('GuildConfigRef')[0];

/** Returns the time (`until`) before which the player can't join or found a guild, because they have just left one. */
const waitOf = (server: GameServer, player: Player) => server.stateOf(player, 'guild', () => ({ until: 0 }));

/**
 * Creates the guilds of simulated players when the server starts. Otherwise they would be created by the first function
 * that reads them, even if that function mustn't change any data.
 */
export const begin: Feature['begin'] = (server) => {
  allGuilds(server);
};

/**
 * A player without a guild gets level 0, and one who has never left a guild gets the time 0.
 */
export const record: Feature['record'] = (player, server) => ({
  guildId: BigInt(guildIdOf(server, player)),
  guildLevel: guildOf(server, player)?.level ?? 0,
  nextCanCreateGuildTime: BigInt(waitOf(server, player).until),
});

export const known: Feature['known'] = (server, player) => ({ guildName: guildOf(server, player)?.name });

export const unlocks: Feature['unlocks'] = {
  // A player without a guild counts as having a guild of level 0.
  3: (server, player, level) => (guildOf(server, player)?.level ?? 0) >= Number(level),
};

// ---- data for the client

const powerOf = (server: GameServer, guild: Guild) =>
  Math.floor(peopleOf(server, guild).reduce((sum, player) => sum + standing(server, player, 'power'), 0));

/**
 * Here `player` is the one who looks at the guild, not necessarily a member: `nextCanApplyTime` is
 * their own waiting time. `powerOf` rounds its sum down because `BigInt` throws on fractions.
 */
function baseRecord(server: GameServer, guild: Guild, player: Player): Init<CmdGuildBaseInfo> {
  const { guildId, serverId, name, level, badgeRefId, declaration, autoApply, members, exp } = guild;
  return {
    guildId,
    serverId,
    name,
    level,
    badgeRefId,
    declaration,
    autoApply,
    memberCount: members.length,
    guildExp: BigInt(exp),
    power: BigInt(powerOf(server, guild)),
    nextCanApplyTime: BigInt(waitOf(server, player).until),
    presidentName: person(server, presidentOf(guild)?.playerId ?? 0).nickname,
  };
}

/**
 * Extends the base record with details for the guild's own members. The fields of `dayRecord`
 * depend on the player as well as on the guild.
 */
function infoRecord(server: GameServer, guild: Guild, player: Player): Init<CmdGuildInfo> {
  return {
    baseInfo: baseRecord(server, guild, player),
    bulletin: guild.bulletin,
    recruitCount: todayOf(server, guild).recruits,
    ...dayRecord(server, guild, player),
  };
}

const memberRecord = (server: GameServer, { playerId, type }: Member) => {
  const player = person(server, playerId);
  const guildContribution = BigInt(player.items[eItem.GUILD_CONTRIBUTION] ?? 0);
  return { type, baseInfo: describeMember(server, player), guildContribution };
};

/**
 * Searches the applicant lists of all guilds, so the player's open applications aren't stored a
 * second time with the player and can't disagree with those lists.
 */
const appliedTo = (server: GameServer, { playerId }: Player) =>
  allGuilds(server).flatMap(({ guildId, applicants }) => (applicants.includes(playerId) ? [guildId] : []));

// ---- joining a guild

function checkFree({ server, player, now }: Call) {
  requireLevelOf(player, eFnId.guild);
  if (guildIdOf(server, player)) throw error(HAS_GUILD);
  // The wait is over at exactly `until`. Players who have never left a guild have 0 there, so they
  // don't wait.
  if (waitOf(server, player).until > now) throw error(WAITS);
}

/**
 * Adds a member, and tells the guild. The officer `by` doesn't get the new number of members, because their client
 * updates it itself.
 */
function admit(server: GameServer, guild: Guild, player: Player, by?: Player) {
  // Simulated players have no `openId`, so this runs only for real players, and while the player
  // isn't a member yet.
  if (player.openId) showToday(server, guild);
  // Must come before the messages below, so that the number of members they report includes the
  // new one.
  enter(server, guild, player);
  const news = { guildId: guild.guildId, targetId: player.playerId, type: MEMBER };
  tellGuild(server, guild, CmdCode.GuildMemberTypeBc, news);
  tellMembers(server, guild, by);
  log(server, guild, eGuildLog.Joined, player.nickname);
}

const tellMembers = (server: GameServer, guild: Guild, except?: Player) =>
  tellChange(server, guild, { memberCount: guild.members.length }, except);

/**
 * Puts the player on the guild's waiting list. A simulated president who was seen within the last
 * day gets a scheduled answer; otherwise the application stays until an officer answers it through
 * `GuildProcessApply` or the player withdraws it.
 */
function ask(server: GameServer, guild: Guild, player: Player) {
  guild.applicants.push(player.playerId);
  tellApplicants(server, guild);
  const president = person(server, presidentOf(guild)?.playerId ?? 0);
  const isAway = server.now() - lastSeen(server, president) > Day;
  // A president with an `openId` is a real player and decides personally. A simulated one who has
  // been away for more than a day doesn't answer, as if they were really absent.
  if (president.openId || isAway) return;
  const thinks = guild.guildId === QUICK_GUILD ? QUICK : SLOW;
  // Leads to `due.decides` with the applicant as its player, after 12 seconds in the quick guild
  // and after 4 minutes elsewhere.
  server.later(server.now() + thinks, 'guild.decides', player, guild.guildId);
}

/** Lets simulated players without a guild apply to a player's guild, one after another. */
function callPeople(server: GameServer, guild: Guild) {
  // With the factors 1, 3, 5 and 7, the four visits come 20, 60, 100 and 140 seconds from now. The
  // player is null because `due.comes` only chooses the applicant when it runs.
  for (let turn = 0; turn < COMERS; turn++)
    server.later(server.now() + FIRST_COMES * (1 + 2 * turn), 'guild.comes', null, guild.guildId);
}

export const due: Feature['due'] = {
  decides(server, player, guildId: number) {
    const guild = guildById(server, guildId);
    // Does nothing if the guild has been disbanded, or if the application was withdrawn or
    // answered in the meantime.
    if (!guild?.applicants.includes(player.playerId)) return;
    // A simulated president accepts everyone while there is room, and turns applicants down once
    // the guild is full.
    if (isFull(guild)) dropApplicant(server, guild, player);
    else admit(server, guild, player);
  },

  comes(server, _, guildId: number) {
    const guild = guildById(server, guildId);
    if (!guild || isFull(guild)) return;
    // Takes the first stranger who has no guild and hasn't applied here yet, then stops, so each
    // visit brings at most one applicant. If nobody fits, the visit passes without effect.
    for (const id of server.neighbours.strangersFrom(7)) {
      const stranger = person(server, id);
      if (guildIdOf(server, stranger) || guild.applicants.includes(id)) continue;
      // Someone who applies now must appear to have been online just now. Without this, `hourly`
      // would pass over a new member whose last visit was more than 5 days ago.
      stranger.lastSeenTime = server.now();
      // Takes the same two paths as a real player's application in `GuildApply`.
      if (guild.autoApply) admit(server, guild, stranger);
      else ask(server, guild, stranger);
      return;
    }
  },
};

// ---- guild name and other texts

function checkText(typed: string, kind: 'NAME' | 'DECLARATION' | 'BULLETIN') {
  // Spreading the text counts whole code points, so an emoji that takes two UTF-16 units counts as
  // one character. Spaces at both ends don't count.
  const { length } = [...typed.trim()];
  if (length < constant(`GUILD_${kind}_MIN_LEN`) || length > constant(`GUILD_${kind}_MAX_LEN`)) throw error(BAD_TEXT);
  // Returns the text as typed, including outer spaces. `checkName` trims its text beforehand
  // because names are compared and stored without them.
  return typed;
}

function checkName(server: GameServer, typed: string) {
  const name = checkText(typed.trim(), 'NAME');
  if (StringUtil.isSpecialChar(name)) throw error(BAD_TEXT);
  // Compares with the guilds of all servers and with the player's own guild, so changing a name to
  // the same name is refused, too.
  if (allGuilds(server).some((guild) => guild.name === name)) throw error(NAME_TAKEN);
  return name;
}

/** Changes that officers can make to the guild, such as a new name. Each returns the new value for the reply. */
const changes: Record<eGuildInfo, (call: Call, guild: Guild, param: string) => string> = {
  [eGuildInfo.Badge]({ server, player }, guild, param) {
    const badge = badges.get(Number(param));
    // An unknown id and text that isn't a number find no badge, and get the same error as a badge
    // above the guild's level.
    if (!badge || badge.guildLevel > guild.level) throw error(LOCKED_BADGE);
    guild.badgeRefId = badge.refId;
    // The officer who made the change is left out because the reply already brings them the new
    // value.
    tellChange(server, guild, { badgeRefId: badge.refId }, player);
    return param;
  },
  [eGuildInfo.Name](call, guild, param) {
    // Checks the name before taking the price, so a name that is refused costs nothing.
    const name = checkName(call.server, param);
    call.take(constantText('GUILD_CHANGE_NAME_COST'));
    guild.name = name;
    return name;
  },
  [eGuildInfo.Declaration]({ server, player }, guild, param) {
    guild.declaration = checkText(param, 'DECLARATION');
    tellChange(server, guild, { declaration: param }, player);
    return param;
  },
  [eGuildInfo.Announcement](_, guild, param) {
    guild.bulletin = checkText(param, 'BULLETIN');
    return param;
  },
  [eGuildInfo.AutoApply]({ server, player }, guild, param) {
    // Any text other than 'true' switches this off. The reply reports the stored value instead of
    // the text sent, so 'yes' comes back as 'false'.
    guild.autoApply = param === 'true';
    tellChange(server, guild, { autoApply: guild.autoApply }, player);
    return String(guild.autoApply);
  },
};

// ---- posts of members, such as president

const places = (guild: Guild, type: number) => {
  const { vicePresidentLimit, eliteLimit, memberLimit } = levelOf(guild);
  // Any post other than vice-president and elite gets the limit for the whole guild.
  return type === VICE_PRESIDENT ? vicePresidentLimit : type === ELITE ? eliteLimit : memberLimit;
};

function appoint(server: GameServer, guild: Guild, member: Member, type: CmdMemberType) {
  member.type = type;
  tellGuild(server, guild, CmdCode.GuildMemberTypeBc, { guildId: guild.guildId, targetId: member.playerId, type });
  const player = server.world.byId(member.playerId);
  // Tells new officers how many applicants are waiting.
  if (player && isOfficer(member)) server.tell(player, CmdCode.GuildApplyBc, { count: guild.applicants.length });
}

/** Makes a member president. The old president gets the post that this member had. */
function enthrone(server: GameServer, guild: Guild, next: Member) {
  const old = presidentOf(guild);
  // Must be read before `appoint` overwrites it. If an ordinary member takes over by impeachment,
  // the old president becomes an ordinary member; after a handover, they become vice-president.
  const post = next.type;
  // The old president steps down first, so the guild doesn't have two presidents in between.
  if (old) appoint(server, guild, old, post);
  appoint(server, guild, next, PRESIDENT);
}

function handOver({ server, player, now }: Call, guild: Guild, target: Member) {
  // Only the president can hand over the post, and only to a vice-president, although other
  // officers can give out lower posts.
  if (memberOf(guild, player.playerId)?.type !== PRESIDENT || target.type !== VICE_PRESIDENT) throw error(NO_RIGHT);
  const heir = person(server, target.playerId);
  // An heir who is online always qualifies. Otherwise they must have been seen less than 3 days
  // ago; exactly 3 days is already too long.
  if (!isThere(server, heir) && now - lastSeen(server, heir) >= SEEN) throw error(TOO_LONG_GONE);
  enthrone(server, guild, target);
  log(server, guild, eGuildLog.HandedOver, player.nickname, heir.nickname);
}

/** Returns another member of the guild. Refuses the request unless that member has a lower post than the player. */
function below(call: Call, guild: Guild, playerId: number): Member {
  const [own, target] = [memberOf(guild, call.player.playerId), memberOf(guild, playerId)];
  if (!target) throw error(NO_MEMBER);
  // Equal posts are refused as well, so officers can't act on their peers, and nobody can act on
  // themselves.
  if (!own || target.type <= own.type) throw error(NO_RIGHT);
  return target;
}

// ---- leaving or disbanding a guild

/** Takes away some guild contribution, a currency that members earn, because the player leaves the guild. */
function loseContribution(server: GameServer, player: Player) {
  // The constant is a percentage, and the loss is rounded down in the player's favour. At 50
  // percent, a player with 125 would lose 62 and keep 63.
  const count = Math.floor(((player.items[eItem.GUILD_CONTRIBUTION] ?? 0) * constant('GUILD_EXIT_LOSS')) / 100);
  if (count) server.take(player, [[eItem.GUILD_CONTRIBUTION, count]]);
}

/**
 * Call this after `leave`, because the number of members it sends is read from the guild at that
 * moment. An officer who expelled the player is passed as `by` and gets neither message.
 */
function tellGone(server: GameServer, guild: Guild, player: Player, by?: Player) {
  tellGuild(server, guild, CmdCode.GuildExitBc, { targetPlayerId: player.playerId }, by);
  tellMembers(server, guild, by);
  // Chooses a new host for the guild feast if this player was the host.
  hostOf(server, guild);
}

function disband(server: GameServer, guild: Guild, president: Player) {
  // Collects the players first, because the messages below are sent after the guild has been
  // dissolved.
  const players = playersOf(server, guild);
  for (const player of players) loseContribution(server, player);
  // Needs the guild's list of people, so it must run before `dissolve`. It covers all of them, not
  // only those in `players`.
  recallTeams(server, peopleOf(server, guild));
  dissolve(server, guild);
  for (const player of players) {
    // The president made the request and gets its reply, so they need neither the message nor the
    // letter. Their contribution was still reduced above.
    if (player === president) continue;
    server.tell(player, CmdCode.GuildExit, {});
    tellWhy(server, player, '会长{1}解散了“{0}”，会中贡献随之折半。', guild.name, president.nickname);
  }
}

/** Tells a player by mail why they are no longer in a guild. They may have been offline when it happened. */
function tellWhy(server: GameServer, player: Player, text: string, ...values: string[]) {
  sendLetter(server, player, { title: '商会来信', text: `${text}<br><br>城中商会众多，随时可以另投一家。`, values });
}

export const handlers: Handlers = {
  [CmdCode.GuildInfoList]({ searchKey }, { server, player }) {
    // Lists only guilds on the player's own server. A search key matches any part of a name but
    // only a complete id: '12' finds guild 12, but not guild 123 unless its name contains '12'.
    // Without a key, all of them are listed.
    const listed = allGuilds(server).filter(
      ({ serverId, name, guildId }) =>
        serverId === player.serverId && (!searchKey || name.includes(searchKey) || String(guildId) === searchKey),
    );
    return {
      searchKey,
      guildInfos: listed.map((guild) => baseRecord(server, guild, player)),
      appliedGuildIds: appliedTo(server, player),
    };
  },

  [CmdCode.GuildDetailedInfo]({ guildId }, { server, player }) {
    const guild = guildById(server, guildId ?? 0);
    if (!guild) throw error(GUILD_GONE);
    const president = person(server, presidentOf(guild)?.playerId ?? 0);
    return {
      guildId: guild.guildId,
      info: baseRecord(server, guild, player),
      president: describeMember(server, president),
      appliedGuildIds: appliedTo(server, player),
    };
  },

  [CmdCode.GuildApply]({ guildId }, call) {
    const { server, player } = call;
    checkFree(call);
    // Used when the request names no guild: the player then joins the first one on their server
    // that has room and admits people without asking.
    const isOpen = (guild: Guild) => guild.autoApply && !isFull(guild) && guild.serverId === player.serverId;
    const guild = guildId ? guildById(server, guildId) : allGuilds(server).find(isOpen);
    if (!guild) throw error(guildId ? GUILD_GONE : NONE_OPEN);
    if (isFull(guild)) throw error(FULL);
    // Matters only while the guild examines applications. If it has switched to automatic
    // admission since the player applied, applying again lets them in at once.
    if (!guild.autoApply && guild.applicants.includes(player.playerId)) throw error(ASKED);
    if (guild.autoApply) admit(server, guild, player);
    else ask(server, guild, player);
    return { guildId: guild.guildId, applying: !guild.autoApply };
  },

  [CmdCode.GuildCancelApply]({ guildId = 0 }, { server, player }) {
    const guild = guildById(server, guildId);
    // Also covers a guild that no longer exists.
    if (!guild?.applicants.includes(player.playerId)) throw error(GONE);
    dropApplicant(server, guild, player);
    return { guildId };
  },

  [CmdCode.GuildCreate]({ badgeRefId = 0, name = '', declaration = '', autoApply = false }, call) {
    const { server, player } = call;
    checkFree(call);
    if (player.vipLevel < constant('CREATE_GUILD_VIP_LEVEL')) throw error(VIP_TOO_LOW);
    // Founders can choose only among badges for guild level 1. An unknown id gives undefined here,
    // and is refused as well.
    if (badges.get(badgeRefId)?.guildLevel !== 1) throw error(LOCKED_BADGE);
    // Keeps the trimmed name that `checkName` returns, not the text from the request.
    const own = { badgeRefId, autoApply, name: checkName(server, name) };
    checkText(declaration, 'DECLARATION');
    call.take(constantText('CREATE_GUILD_COST'));
    const guild = addGuild(server, { ...own, declaration, serverId: player.serverId });
    // Makes the founder a member with the post of president, which the log entry and the reply
    // below build on.
    enter(server, guild, player, PRESIDENT);
    log(server, guild, eGuildLog.Founded, player.nickname);
    callPeople(server, guild);
    return { guildInfo: infoRecord(server, guild, player), type: PRESIDENT };
  },

  [CmdCode.GuildInfo](_, call) {
    const guild = ownGuild(call);
    const type = memberOf(guild, call.player.playerId)?.type;
    return { guildInfo: infoRecord(call.server, guild, call.player), type };
  },

  [CmdCode.GuildMemberList](_, call) {
    const memberInfos = ownGuild(call).members.map((member) => memberRecord(call.server, member));
    return { memberInfos };
  },

  [CmdCode.GuildLogInfoList]: (_, call) => ({ logInfos: ownGuild(call).logs.map(logRecord) }),

  [CmdCode.GuildChangeBaseInfo]({ type = 0, param = '' }, call) {
    const guild = ledGuild(call);
    const change = changes[type as eGuildInfo];
    // A type without an entry in `changes` ends here, before anything is changed.
    if (!change) throw error(BAD_TEXT);
    // Sends back what the change returned, which can differ from the text received: a new name,
    // for example, comes back trimmed.
    return { type, param: change(call, guild, param) };
  },

  // ---- applicants

  [CmdCode.GuildApplyList](_, call) {
    const { server } = call;
    return { applies: ledGuild(call).applicants.map((id) => describeMember(server, person(server, id))) };
  },

  [CmdCode.GuildProcessApply]({ type = 0, targetId = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    const isAll = type === CmdApplyAction.ALLOW_ALL || type === CmdApplyAction.REJECT_ALL;
    // A single applicant may have withdrawn, or another officer may have answered already. For the
    // two actions on all applicants, `targetId` plays no part.
    if (!isAll && !guild.applicants.includes(targetId)) throw error(GONE);
    const meant = isAll ? guild.applicants : [targetId];
    // `map` builds a new array before the loop starts, so taking people off `guild.applicants`
    // inside the loop doesn't make it skip anyone.
    for (const applicant of meant.map((id) => person(server, id))) {
      const isAllowed = type === CmdApplyAction.ALLOW || type === CmdApplyAction.ALLOW_ALL;
      // Checked again for each applicant, because every admission uses up a place. With two places
      // and five applicants, two are admitted and the loop ends, leaving the other three on the
      // list. For a single applicant, a full guild is an error instead.
      if (isAllowed && isFull(guild)) {
        if (!isAll) throw error(FULL);
        break;
      }
      // After accepting a single applicant, the officer's client updates the number of members itself. After accepting
      // all, it needs the new number from the server.
      if (isAllowed) admit(server, guild, applicant, isAll ? undefined : player);
      else dropApplicant(server, guild, applicant);
    }
    return { type, targetId };
  },

  [CmdCode.GuildRecruit](_, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    // Refuses before the price is taken, because a full guild couldn't admit those who answer the
    // advertisement.
    if (isFull(guild)) throw error(FULL);
    const today = todayOf(server, guild);
    if (today.recruits >= constant('GUILD_RECRUIT_MAX_COUNT')) throw error(USED_UP);
    call.take(constantText('GUILD_RECRUIT_COST'));
    today.recruits++;
    sayAs(server, player, ChatChannel.World, eGameServerMsgRefId.guildRecruit, [guild.name], {
      guildId: guild.guildId,
    });
    // Schedules another four visits, in addition to any still to come from an earlier call.
    callPeople(server, guild);
    return { recruitCount: today.recruits };
  },

  // ---- posts of members, such as president

  [CmdCode.GuildNominate]({ targetId = 0, type = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    const target = below(call, guild, targetId);
    // Must come before the check of `type` below, which refuses any post that isn't lower than the
    // player's own. `handOver` has its own rules.
    if (type === PRESIDENT) {
      handOver(call, guild, target);
      return { targetId, type };
    }
    // The cast holds because `below` has already refused players who aren't members of the guild.
    const own = memberOf(guild, player.playerId) as Member;
    // Officers can only give posts below their own, so a vice-president can't appoint another
    // vice-president.
    if (type <= own.type || type > MEMBER) throw error(NO_RIGHT);
    const holders = guild.members.filter((member) => member.type === type);
    // A member who already has this post needs no further place, so confirming them works even if
    // all places are taken.
    if (target.type !== type && holders.length >= places(guild, type)) throw error(NO_PLACE);
    appoint(server, guild, target, type);
    log(server, guild, eGuildLog.Appointed, person(server, targetId).nickname, type);
    return { targetId, type };
  },

  [CmdCode.GuildImpeachment](_, call) {
    const { server, player, now } = call;
    const guild = ownGuild(call);
    const [own, old] = [memberOf(guild, player.playerId), presidentOf(guild)];
    // Any member can do this, whatever their post, except the president.
    if (!own || !old || own === old) throw error(NO_RIGHT);
    const president = person(server, old.playerId);
    // The president must be offline and have been away for at least `dhLeaderTime` seconds. Being
    // online now is enough to refuse.
    if (isThere(server, president) || now - lastSeen(server, president) < dhLeaderTime * Second)
      throw error(STILL_HERE);
    call.take(dhLeaderItem);
    enthrone(server, guild, own);
    log(server, guild, eGuildLog.Impeached, player.nickname, president.nickname);
    return {};
  },

  // ---- removing members and leaving

  [CmdCode.GuildKickMember]({ targetPlayerId = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    // Called only for its checks: the target must be a member with a lower post than the player.
    below(call, guild, targetPlayerId);
    const target = person(server, targetPlayerId);
    // Recalls the teams before the membership ends, as `disband` and `GuildExit` do.
    recallTeams(server, [target]);
    leave(server, guild, target);
    if (target.openId) {
      // The target has already left, so the messages to the guild in `tellGone` no longer include
      // them. They are told separately, with a letter in case they are offline.
      server.tell(target, CmdCode.GuildExitBc, { targetPlayerId });
      tellWhy(server, target, '“{0}”的{1}请您离会了。', guild.name, player.nickname);
    }
    tellGone(server, guild, target, player);
    log(server, guild, eGuildLog.Expelled, target.nickname);
    return { targetPlayerId };
  },

  [CmdCode.GuildExit](_, call) {
    const { server, player, now } = call;
    const guild = ownGuild(call);
    // Set before the two cases part, so a president who disbands the guild must wait a day, too.
    // The kick handler and `disband` don't set this time for the people they remove.
    waitOf(server, player).until = now + Day;
    if (memberOf(guild, player.playerId)?.type === PRESIDENT) {
      // `disband` reduces the contribution of all players, including the president, and recalls
      // the teams. Returning here keeps the steps below from doing this a second time.
      disband(server, guild, player);
      return {};
    }
    loseContribution(server, player);
    recallTeams(server, [player]);
    leave(server, guild, player);
    tellGone(server, guild, player);
    log(server, guild, eGuildLog.Left, player.nickname);
    return {};
  },
};

// ---- when simulated members are online

/**
 * Marks some simulated members as online each hour. Leaves out those who have been offline for days, so that players
 * can replace an absent president.
 */
export const hourly: Feature['hourly'] = (server, hour) => {
  // Goes through all guilds, but changes only simulated members, because real players have an
  // `openId` and are skipped.
  for (const guild of allGuilds(server))
    for (const { playerId } of guild.members) {
      const player = server.world.byId(playerId);
      if (!player || player.openId || server.now() - lastSeen(server, player) > 5 * Day) continue;
      // Spreads the visits so that about a fifth of the members appear each hour. Member 12 gives
      // 84 + hour, which is divisible by 5 at hours 1, 6 and 11; member 13 gives 91 + hour, and
      // appears at 4, 9 and 14.
      if ((playerId * 7 + hour) % 5 === 0) player.lastSeenTime = server.now();
    }
};
