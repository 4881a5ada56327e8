/** Server side of guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
import { Second } from '../../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import type { CmdGuildPublicityPlayerVO, CmdPlayerGuildPublicityVO } from '../../../src/gen/proto/guildPublicity_pb';
import type { GuildPublicityConfigRef } from '../../../src/model/guild/config/GuildPublicityConfigRefMgr';
import type { GuildPublicityRef } from '../../../src/model/guild/config/GuildPublicityRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdPlayerGuildPublicityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { allGuilds, type Guild, guildOf, memberOf, ownGuild, person, playersOf, tellGuild } from '../guilds';
import { collectIncome } from '../income';
import type { Player } from '../Player';
import { dayOf, weekdayOf } from '../serverZone';
import { sayAs } from './chat';

declare global {
  interface Deeds {
    /** Number of times that the player has advertised the guild. */
    publicity: true;
  }
}

const FINISHED = 2971;
const BEGUN = 2972;
const TAKEN = 2973;
const NO_WAY = 2974;

const {
  GuildPublicityType_None: NONE,
  GuildPublicityType_Single: SINGLE,
  GuildPublicityType_Coop: COOP,
} = CmdPlayerGuildPublicityType;

const streets = table<GuildPublicityRef>('GuildPublicityRef');
const [config] = table<GuildPublicityConfigRef>('GuildPublicityConfigRef');

/** How far a guild has got with its advertising on one day. */
interface Street {
  day: number;
  progress: number;
  /** Ids of the members who are looking for a partner to advertise the guild with. */
  hall: number[];
}

/** How a member advertises the guild on one day: alone, or with a partner. */
interface Praise {
  day: number;
  type: CmdPlayerGuildPublicityType;
  partner: number;
}

function streetOf(server: GameServer, { guildId }: Guild): Street {
  const all = server.world.state<Record<number, Street>>('guildStreets', () => ({}));
  const day = dayOf(server.now());
  if (all[guildId]?.day !== day) all[guildId] = { day, progress: 0, hall: [] };
  return all[guildId];
}

function praiseOf(server: GameServer, player: Player): Praise {
  const day = dayOf(server.now());
  const praise = server.stateOf<Praise>(player, 'guildPraise', () => ({ day, type: NONE, partner: 0 }));
  if (praise.day !== day) Object.assign(praise, { day, type: NONE, partner: 0 });
  return praise;
}

const rowOf = (server: GameServer) => streets[weekdayOf(server.now()) - 1];
const isOver = (server: GameServer, guild: Guild) => streetOf(server, guild).progress >= rowOf(server).count;
const hasBegun = ({ type, partner }: Praise) => type === SINGLE || partner > 0;

// ---- data for the client

function describe({ playerId, nickname, personality }: Player): Init<CmdGuildPublicityPlayerVO> {
  return { playerId, nickname, playerPersonality: personality };
}

const guildInfo = (server: GameServer, guild: Guild) => ({
  publicityId: rowOf(server).refId,
  progress: streetOf(server, guild).progress,
});

function playerInfo(server: GameServer, player: Player): Init<CmdPlayerGuildPublicityVO> {
  const { type, partner } = praiseOf(server, player);
  return {
    type,
    coopPlayer: partner ? describe(person(server, partner)) : undefined,
    freeUseCount: server.used(player, 'guildPraise'),
    publicityGuildId: guildOf(server, player)?.guildId,
  };
}

// ---- members who promote in pairs

function invite(server: GameServer, guild: Guild, player: Player) {
  const { hall } = streetOf(server, guild);
  if (!hall.includes(player.playerId)) hall.push(player.playerId);
  sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildPublicity, []);
  // A simulated member accepts the invitation after some time. This takes longer while other players are online, so
  // that they can accept first.
  const isAlone = !playersOf(server, guild).some((one) => one !== player && server.isOnline(one.playerId));
  server.later(server.now() + (isAlone ? 15 : 90) * Second, 'guildPublicity.accepts', player);
}

function withdraw(server: GameServer, guild: Guild, { playerId }: Player) {
  const street = streetOf(server, guild);
  street.hall = street.hall.filter((id) => id !== playerId);
}

function pair(server: GameServer, guild: Guild, player: Player, other: Player) {
  for (const [one, partner] of [
    [player, other],
    [other, player],
  ]) {
    Object.assign(praiseOf(server, one), { type: COOP, partner: partner.playerId });
    withdraw(server, guild, one);
  }
  server.tell(other, CmdCode.PlayerGuildPublicityInfoBc, { playerInfo: playerInfo(server, other) });
}

function advance(server: GameServer, guild: Guild, runs: number, except?: Player) {
  const street = streetOf(server, guild);
  street.progress = Math.min(rowOf(server).count, street.progress + runs);
  tellGuild(server, guild, CmdCode.GuildPublicityInfoChangeBc, { guildInfo: guildInfo(server, guild) }, except);
}

export const handlers: Handlers = {
  [CmdCode.GuildPublicityInfo](_, call) {
    const guild = ownGuild(call);
    return { guildInfo: guildInfo(call.server, guild), playerInfo: playerInfo(call.server, call.player) };
  },

  [CmdCode.GuildPublicityTypeChoose]({ type = NONE }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    const praise = praiseOf(server, player);
    if (isOver(server, guild)) throw error(FINISHED);
    if (hasBegun(praise)) throw error(BEGUN);
    if (type !== SINGLE && type !== COOP) throw error(NO_WAY);
    praise.type = type;
    if (type === COOP) invite(server, guild, player);
    else withdraw(server, guild, player);
    return { playerInfo: playerInfo(server, player) };
  },

  [CmdCode.GuildPublicityInvite](_, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    if (hasBegun(praiseOf(server, player))) throw error(BEGUN);
    invite(server, guild, player);
    return {};
  },

  [CmdCode.GuildPublicityInviteCancel](_, call) {
    withdraw(call.server, ownGuild(call), call.player);
    const praise = praiseOf(call.server, call.player);
    // Keeps the pair together if another member accepted the invitation just before it was cancelled.
    if (!hasBegun(praise)) praise.type = NONE;
    return {};
  },

  [CmdCode.GuildPublicityHallInfo](_, call) {
    const guild = ownGuild(call);
    const waiting = streetOf(call.server, guild).hall.filter((id) => memberOf(guild, id));
    return { infos: waiting.map((id) => ({ player: describe(person(call.server, id)) })) };
  },

  [CmdCode.GuildPublicityCoChoose]({ targetId = 0 }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    if (isOver(server, guild)) throw error(FINISHED);
    if (hasBegun(praiseOf(server, player))) throw error(BEGUN);
    const isWaiting = streetOf(server, guild).hall.includes(targetId) && !!memberOf(guild, targetId);
    if (!isWaiting || targetId === player.playerId) throw error(TAKEN);
    pair(server, guild, player, person(server, targetId));
    return { playerInfo: playerInfo(server, player) };
  },

  /**
   * Advertises the guild once. With `isOneKey`, repeats this until the player's free turns for today are used up. If
   * there are none left, repeats it as long as the player can pay.
   */
  [CmdCode.GuildPublicityStart]({ isOneKey = false }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    const praise = praiseOf(server, player);
    const row = rowOf(server);
    if (!hasBegun(praise)) throw error(NO_WAY);
    const left = row.count - streetOf(server, guild).progress;
    if (left <= 0) throw error(FINISHED);
    const free = config.freeCount - call.used('guildPraise');
    collectIncome(server, player);
    const cost = praise.type === SINGLE ? row.singleCost : row.coopCost;
    const [coin, price] = stackOf(cost);
    const owned = Math.min(player.items[config.costItemId] ?? 0, Math.floor((player.items[coin] ?? 0) / price));
    const runs = Math.min(left, isOneKey ? Math.max(1, free > 0 ? free : owned) : 1);
    if (free > 0) call.use('guildPraise', config.freeCount, 'day', runs);
    else {
      call.take([[config.costItemId, 1]], runs);
      call.take(cost, runs);
    }
    advance(server, guild, runs, player);
    server.count(player, 'publicity', runs);
    const reward = call.give(row.publicityReward, runs * (praise.type === COOP ? 2 : 1));
    return { guildInfo: guildInfo(server, guild), playerInfo: playerInfo(server, player), reward };
  },
};

export const startItems: Feature['startItems'] = { [config.costItemId]: config.costCount };
export const refills: Feature['refills'] = { [config.costItemId]: { minutes: 120, most: () => config.costCount } };

// ---- simulated players

export const due: Feature['due'] = {
  accepts(server, player) {
    const guild = guildOf(server, player);
    if (!guild || !streetOf(server, guild).hall.includes(player.playerId) || isOver(server, guild)) return;
    const partner = guild.members
      .map(({ playerId }) => person(server, playerId))
      .find((member) => !member.openId && !hasBegun(praiseOf(server, member)));
    if (!partner) return;
    pair(server, guild, partner, player);
  },
};

/**
 * Lets some simulated members advertise their guild each hour. One of them joins `hall`, the list of members who look
 * for a partner.
 */
export const hourly: Feature['hourly'] = (server, hour) => {
  for (const guild of allGuilds(server)) {
    if (!playersOf(server, guild).length || isOver(server, guild)) continue;
    const busy = guild.members.filter(({ playerId }) => (playerId * 11 + hour) % 9 === 0);
    const people = busy.map(({ playerId }) => person(server, playerId)).filter(({ openId }) => !openId);
    if (people.length) advance(server, guild, people.length);
    const [lonely] = people.filter((member) => !hasBegun(praiseOf(server, member)));
    const { hall } = streetOf(server, guild);
    if (lonely && hall.length < 3 && !hall.includes(lonely.playerId)) hall.push(lonely.playerId);
  }
};

export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const guild = guildOf(server, neighbour);
  const isSeen = !!guild && playersOf(server, guild).some(({ playerId }) => server.isOnline(playerId));
  if (!isSeen || !places.includes('guild') || isOver(server, guild)) return false;
  if (server.used(neighbour, 'guildPraise') >= config.freeCount) return false;
  server.use(neighbour, 'guildPraise', config.freeCount);
  advance(server, guild, 1);
  return true;
};
