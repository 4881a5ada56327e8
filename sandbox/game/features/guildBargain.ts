/** Server side of the guild discount (众人砍价): a seller visits each guild, and members lower the price of a pack. */
import { Day, Hour, Minute } from '../../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdGuildBargainActivityVO } from '../../../src/gen/proto/guildBargain_pb';
import type { GuildBargainRef } from '../../../src/model/guild/config/GuildBargainRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import {
  allGuilds,
  type Guild,
  guildOf,
  lastSeen,
  ownGuild,
  person,
  playersOf,
  presidentOf,
  tellGuild,
} from '../guilds';
import type { Player } from '../Player';
import { ZONE } from '../serverZone';
import { sayAs } from './chat';

const GONE = 2951;
const BARGAINED = 2952;
const NO_MORE = 2953;
const BOUGHT = 2954;

const [pack] = table<GuildBargainRef>('GuildBargainRef');
const STAYS = pack.duration * 1000;
/** Time between the arrivals of two sellers. Each stays longer than this, so two can be there at the same time. */
const EVERY = 6 * Hour;

interface Visit {
  start: number;
  /** How much each member has lowered the price, in the order in which they bargained. */
  cuts: { playerId: number; count: number }[];
  /** Ids of the players who have bought the pack. */
  buyers: number[];
}

/** Returns the sellers' visits that haven't ended yet, sorted by arrival. */
function visitsOf(server: GameServer, { guildId }: Guild): Visit[] {
  const all = server.world.state<Record<number, Visit[]>>('guildBargains', () => ({}));
  const now = server.now();
  const latest = Math.floor((now + ZONE * Hour) / EVERY) * EVERY - ZONE * Hour;
  const starts = [latest - EVERY, latest].filter((start) => start + STAYS > now);
  const known = new Map((all[guildId] ?? []).map((visit) => [visit.start, visit]));
  all[guildId] = starts.map((start) => known.get(start) ?? { start, cuts: [], buyers: [] });
  return all[guildId];
}

const record = (
  server: GameServer,
  { start, cuts, buyers }: Visit,
  player: Player,
): Init<CmdGuildBargainActivityVO> => ({
  startTime: BigInt(start),
  info: cuts.map(({ playerId, count }) => ({ playerId, count, playerName: person(server, playerId).nickname })),
  buy: buyers.includes(player.playerId),
});

function tell(server: GameServer, guild: Guild, visit: Visit, except?: Player) {
  const info = (player: Player) => ({ info: record(server, visit, player) });
  tellGuild(server, guild, CmdCode.GuildBargainActivityBc, info, except);
}

function find(call: Call, startTime = 0n) {
  const guild = ownGuild(call);
  const visit = visitsOf(call.server, guild).find(({ start }) => start === Number(startTime));
  if (!visit) throw error(GONE);
  return { guild, visit };
}

const priceOf = ({ cuts }: Visit) => pack.price - cuts.reduce((sum, { count }) => sum + count, 0);
const hasSpoken = ({ cuts }: Visit, { playerId }: Player) => cuts.some((cut) => cut.playerId === playerId);

/** Lowers the price of the seller's pack by a random amount. */
function cut(visit: Visit, { playerId }: Player) {
  visit.cuts.push({ playerId, count: Math.round(pack.price * (0.04 + 0.06 * Math.random())) });
}

export const handlers: Handlers = {
  [CmdCode.GuildBargainActivityInfo](_, call) {
    const { server, player } = call;
    return { infos: visitsOf(server, ownGuild(call)).map((visit) => record(server, visit, player)) };
  },

  [CmdCode.GuildBargainActivity]({ startTime }, call) {
    const { server, player } = call;
    const { guild, visit } = find(call, startTime);
    if (hasSpoken(visit, player)) throw error(BARGAINED);
    if (visit.cuts.length >= pack.limit) throw error(NO_MORE);
    cut(visit, player);
    tell(server, guild, visit, player);
    return { startTime, info: record(server, visit, player).info };
  },

  /** Clients send this when the player closes the screen. It always succeeds, so that no error message appears then. */
  [CmdCode.GuildBargainActivityExit]: () => ({}),

  [CmdCode.GuildBargainActivityBuy]({ startTime }, call) {
    const { visit } = find(call, startTime);
    if (visit.buyers.includes(call.player.playerId)) throw error(BOUGHT);
    call.take([[eItem.DIAMONDS, priceOf(visit)]]);
    visit.buyers.push(call.player.playerId);
    return { startTime, reward: call.give(pack.reward) };
  },
};

// ---- simulated players

function speak(server: GameServer, guild: Guild, player: Player) {
  const visit = visitsOf(server, guild).find((one) => !hasSpoken(one, player) && one.cuts.length < pack.limit - 1);
  if (!visit) return false;
  player.lastSeenTime = server.now();
  cut(visit, player);
  tell(server, guild, visit);
  return true;
}

export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const guild = guildOf(server, neighbour);
  const isSeen = !!guild && playersOf(server, guild).some(({ playerId }) => server.isOnline(playerId));
  return isSeen && places.includes('guild') && speak(server, guild, neighbour);
};

export const due: Feature['due'] = {
  speaks(server, player) {
    const guild = guildOf(server, player);
    if (guild) speak(server, guild, player);
  },
};

/** Announces a new seller in the guild chat, and lets the simulated members bargain one after another. */
export const hourly: Feature['hourly'] = (server, hour) => {
  if (hour % 6) return;
  for (const guild of allGuilds(server)) {
    if (!playersOf(server, guild).length) continue;
    const visit = visitsOf(server, guild).at(-1);
    const president = presidentOf(guild);
    if (!visit || !president) continue;
    tell(server, guild, visit);
    const link = { startTime: visit.start };
    const crier = person(server, president.playerId);
    sayAs(server, crier, ChatChannel.Guild, eGameServerMsgRefId.guildBargain, [], link);
    guild.members.forEach(({ playerId }, index) => {
      const member = person(server, playerId);
      // Skips members who have been offline for days, because bargaining marks a member as online. Players can replace
      // an absent president, but not one who seems to be online.
      const isAround = !member.openId && server.now() - lastSeen(server, member) < 5 * Day;
      if (isAround) server.later(server.now() + (5 + 17 * index) * Minute, 'guildBargain.speaks', member);
    });
  }
};
