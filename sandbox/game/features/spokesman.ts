/**
 * Server side of the spokesman, a title for the wealthiest player: its holder gives out red packets (gifts of diamonds)
 * and bans other players. Players also get rewards for their rank by wealth.
 */
import type { InteractionOptionRef } from '../../../src/core/config/InteractionOptionRefMgr';
import { CHALLENGE_RANK_TYPE } from '../../../src/core/defs/CHALLENGE_RANK_TYPE';
import { eGameServerMsgRefId as Kind } from '../../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdSpokesmanPlayer, CmdSpokesmanRankRow } from '../../../src/gen/proto/spokesman_pb';
import type { SpokesmanCountRef } from '../../../src/model/spokesman/SpokesmanCountRefMgr';
import type { SpokesmanRankRef } from '../../../src/model/spokesman/SpokesmanRankRefMgr';
import type { SpokesmanRewardRef } from '../../../src/model/spokesman/SpokesmanRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { stacks } from '../../tables/support/stacks';
import type { Call, Handlers } from '../Call';
import type { Contest } from '../contests';
import type { Feature } from '../Feature';
import { areFriends } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { guildIdOf } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import type { Place } from '../ranking';
import { BAD_REQUEST, CLAIMED, NOBODY, NOT_DONE } from '../refusals';
import { dayOf } from '../serverZone';
import {
  ALONE,
  addWealth,
  type Ban,
  banOn,
  heldTerms,
  holderOf,
  nextSettlement,
  officeOf,
  SILENT,
  settings,
  spokesmanOf,
  type Term,
  termsOf,
  wealthiest,
  wealthOf,
} from '../spokesmen';
import { lookOf } from './dress';
import { sendLetter } from './email';
import { award } from './identity';
import { handOutAs } from './redPacket';

const NOT_HERS = 3302;
const NO_FRIEND = 3303;
const SERVED = 3304;
const PUNISHED = 3305;
const FREE = 3306;
const VACANT = 3307;
const GONE = 3308;
const NO_GUILD = 3309;

/**
 * How often the spokesman can use each power in a day: red packets for a friend, for everybody and for the guild, and
 * two kinds of bans.
 */
const MOST = { rp: settings.exclusiveC, global: 1, guild: 1, silence: 3, restrict: 3 } as const;
type Power = keyof typeof MOST;

const GIFT = stacks([eItem.DIAMONDS, 30], [eItem.DOLLAR, 500]);
const LIKE = stacks([eItem.DIAMONDS, 10], [eItem.DOLLAR, 200]);
const THANKS = '代言人的红包收到啦，多谢多谢！';
/** Ids of the spokesman's red packets for all players and for the guild, in `RedPacketRef`. */
const [TO_ALL, TO_GUILD] = [11, 12];
/** Hours of the day at which a simulated spokesman bans another simulated player. */
const ROUNDS = [10, 20];
/** Hour at which the new spokesman gets the title. */
const HANDOVER = 6;
/** Players whom the spokesman has banned can take revenge with pranks: how many in a day, and of which types. */
const [TRICKS, FOR_SPOKESMAN] = [3, [3, 4]];

const wealth = table<SpokesmanRankRef>('SpokesmanRankRef');
const tiers = table<SpokesmanRewardRef>('SpokesmanRewardRef');
const services = table<SpokesmanCountRef>('SpokesmanCountRef');
const tricks = table<InteractionOptionRef>('InteractionOptionRef').filter(({ refId }) => FOR_SPOKESMAN.includes(refId));

interface Own {
  packets: { id: number; from: number; taken: boolean }[];
  lastPacket: number;
  /** Ids of the claimed rewards. For each reward, the player must have been spokesman a certain number of times. */
  rewards: number[];
  /** How many red packets the player, as spokesman, has given each friend, by the friend's player id. */
  given: Record<number, number>;
}

const packetFor = ({ playerId }: Player) => `packet${playerId}`;

const ownOf = (server: GameServer, player: Player) =>
  server.stateOf<Own>(player, 'spokesman', () => ({ packets: [], lastPacket: 0, rewards: [], given: {} }));

const powerOf = (power: Power) => `spokesman_${power}`;
const leftOf = (server: GameServer, player: Player, power: Power) =>
  spokesmanOf(server) === player ? MOST[power] - server.used(player, powerOf(power)) : 0;

/** Refuses the request if the player isn't the spokesman. */
function checkHolder({ server, player }: Call) {
  if (spokesmanOf(server) !== player) throw error(NOT_HERS);
}

/**
 * Counts one use of a power, and returns how often the spokesman can still use this power today. Refuses the request if
 * the limit is reached.
 */
const spend = (call: Call, power: Power) => MOST[power] - call.use(powerOf(power), MOST[power]);

export const known: Feature['known'] = (server, player, viewer) => {
  const given: Own['given'] | undefined = viewer.features.spokesman?.given;
  return { rpRecord: given?.[player.playerId] ?? 0, rpIsSend: server.used(viewer, packetFor(player)) > 0 };
};

function tellAll<C extends Parameters<GameServer['tell']>[1]>(
  server: GameServer,
  code: C,
  body: Parameters<typeof server.tell<C>>[2],
) {
  for (const player of server.world.players) if (server.hears(player.playerId)) server.tell(player, code, body);
}

// ---- records for the client

function person(server: GameServer, player: Player): Init<CmdSpokesmanPlayer> {
  const { playerId, nickname: playerName, serverId, vipLevel, identityRefId, personality } = player;
  const wears = (type: CmdPlayerPersonalityType) => personality.find((worn) => worn.type === type)?.refId;
  return {
    playerId,
    playerName,
    serverId,
    vipLevel,
    identityRefId,
    clothingRefIds: lookOf(server, player),
    avatar: wears(CmdPlayerPersonalityType.avatar),
    avatarFrame: wears(CmdPlayerPersonalityType.avatarFrame),
  };
}

const row = (server: GameServer, player: Player, rank: number, score: number): Init<CmdSpokesmanRankRow> => ({
  rank,
  score: BigInt(score),
  playerInfo: person(server, player),
});

/** Returns one page of a leaderboard, and the player's own rank. */
function page(
  { server, player }: Call,
  places: readonly Place[],
  { index = 1, pageSize = 20 }: { index?: number; pageSize?: number },
  own: number,
) {
  const first = (index - 1) * pageSize;
  const rank = places.findIndex((place) => place.player === player) + 1 || -1;
  return {
    playerInfo: places
      .slice(first, first + pageSize)
      .map((place, at) => row(server, place.player, first + at + 1, place.score)),
    myInfo: row(server, player, rank, own),
  };
}

const ban = (server: GameServer, { id, targetId, time, type }: Ban) => ({
  uuid: String(id),
  targetId,
  type,
  time: BigInt(time),
  targetName: server.world.byId(targetId)?.nickname,
});

const packetRecord = (server: GameServer, { id, from, taken }: Own['packets'][number]) => ({
  uuid: String(id),
  playerId: from,
  reward: taken,
  playerName: server.world.byId(from)?.nickname,
});

// ---- red packets

function offer(server: GameServer, from: Player, to: Player) {
  const own = ownOf(server, to);
  const packet = { id: ++own.lastPacket, from: from.playerId, taken: false };
  own.packets = [...own.packets.filter(({ taken }) => !taken), packet];
  return packet;
}

/** If a simulated player is spokesman, they give every player one red packet a day. */
function expectPacket(server: GameServer, player: Player) {
  const holder = spokesmanOf(server);
  if (!holder || holder.openId || server.used(player, 'packetOfTown')) return;
  server.use(player, 'packetOfTown', 1);
  offer(server, holder, player);
}

// ---- bans

function punish(server: GameServer, target: Player, type: number) {
  const office = officeOf(server);
  const given = { id: ++office.lastBan, targetId: target.playerId, time: server.now(), type };
  office.bans.push(given);
  tellAll(server, CmdCode.SpokesmanPermissionBc, { vo: ban(server, given) });
}

function punishFor(call: Call, targetId: number | undefined, type: number, power: Power) {
  const { server, player } = call;
  checkHolder(call);
  const target = server.world.byId(targetId ?? 0);
  if (!target || target === player) throw error(NOBODY);
  if (banOn(server, target, type)) throw error(PUNISHED);
  const dailyCount = spend(call, power);
  punish(server, target, type);
  return { dailyCount };
}

// ---- requests

export const handlers: Handlers = {
  [CmdCode.SpokesmanInfo](_, { server, player }) {
    expectPacket(server, player);
    const own = ownOf(server, player);
    const holder = spokesmanOf(server);
    const [term] = heldTerms(server).slice(-1);
    const last = term && holderOf(server, term);
    const count = (power: Power) => leftOf(server, player, power);
    return {
      curInfo: holder && person(server, holder),
      lastInfo: last && person(server, last),
      nextSettlementTime: BigInt(nextSettlement(server)),
      countRefs: own.rewards,
      serveCount: termsOf(server, player),
      rps: own.packets.map((packet) => packetRecord(server, packet)),
      dailyRPCount: count('rp'),
      dailyGlobalCount: count('global'),
      dailyGuildCount: count('guild'),
      dailyShutupCount: count('silence'),
      dailyRestrictionCount: count('restrict'),
      wish: server.used(player, 'likedSpokesman') > 0,
      permissions: officeOf(server).bans.map((given) => ban(server, given)),
      serverIds: [...SERVERS],
      rpReward: GIFT,
      desc: THANKS,
    };
  },

  [CmdCode.SpokesmanHistory](_, { server }) {
    const holder = spokesmanOf(server);
    const terms = heldTerms(server);
    return {
      historyInfos: terms.flatMap((term) => {
        const player = holderOf(server, term);
        if (!player) return [];
        const cur = term === terms.at(-1) && player === holder;
        return { playerInfo: person(server, player), time: BigInt(term.time), cur };
      }),
    };
  },

  [CmdCode.SpokesmanRank]: (asked, call) =>
    page(call, wealthiest(call.server), asked, wealthOf(call.server, call.player)),

  [CmdCode.SpokesmanHistoryRank]({ time, ...asked }, call) {
    const { server, player } = call;
    const term = heldTerms(server).find((one) => one.time === Number(time));
    const places = (term?.places ?? []).flatMap(({ playerId, score }) => {
      const other = server.world.byId(playerId);
      return other ? { player: other, score } : [];
    });
    return page(call, places, asked, places.find((place) => place.player === player)?.score ?? 0);
  },

  [CmdCode.SpokesmanReward]({ refId = 0 }, call) {
    const { server, player } = call;
    const { rewards } = ownOf(server, player);
    const service = services.find((one) => one.refId === refId);
    if (!service || termsOf(server, player) < service.count) throw error(NOT_DONE);
    if (rewards.includes(refId)) throw error(CLAIMED);
    rewards.push(refId);
    return { rewards: call.give(service.reward) };
  },

  [CmdCode.SpokesmanWish](_, call) {
    const holder = spokesmanOf(call.server);
    if (!holder) throw error(VACANT);
    if (holder === call.player) throw error(BAD_REQUEST);
    call.use('likedSpokesman', 1);
    return { rewards: call.give(LIKE) };
  },

  // ---- red packets

  [CmdCode.SpokesmanRedPackage]({ targetId = 0 }, call) {
    const { server, player } = call;
    checkHolder(call);
    const friend = server.world.byId(targetId);
    if (!friend || !areFriends(server, player, friend)) throw error(NO_FRIEND);
    if (call.used(packetFor(friend))) throw error(SERVED);
    const dailyCount = spend(call, 'rp');
    call.use(packetFor(friend), 1);
    const { given } = ownOf(server, player);
    given[targetId] = (given[targetId] ?? 0) + 1;
    server.tell(friend, CmdCode.SpokesmanRedPacketBc, { rp: packetRecord(server, offer(server, player, friend)) });
    return { dailyCount, targetId };
  },

  [CmdCode.SpokesmanGlobalRedPackage](_, call) {
    checkHolder(call);
    const dailyCount = spend(call, 'global');
    handOutAs(call.server, call.player, TO_ALL, Kind.redpacketWorldSpokesman);
    return { dailyCount };
  },

  [CmdCode.SpokesmanGuildRedPackage](_, call) {
    const { server, player } = call;
    checkHolder(call);
    const guildId = guildIdOf(server, player);
    if (!guildId) throw error(NO_GUILD);
    const dailyCount = spend(call, 'guild');
    handOutAs(server, player, TO_GUILD, Kind.redpacketGuildSpokesman, guildId);
    return { dailyCount };
  },

  [CmdCode.SpokesmanRedPacketGet]({ uuid }, call) {
    const packet = ownOf(call.server, call.player).packets.find(({ id }) => String(id) === uuid);
    if (!packet) throw error(GONE);
    if (packet.taken) throw error(CLAIMED);
    packet.taken = true;
    return { rewards: call.give(GIFT) };
  },

  // ---- bans

  [CmdCode.SpokesmanShutup]: ({ targetPlayerId }, call) => punishFor(call, targetPlayerId, SILENT, 'silence'),
  [CmdCode.SpokesmanRestriction]: ({ targetPlayerId }, call) => punishFor(call, targetPlayerId, ALONE, 'restrict'),

  [CmdCode.SpokesmanPermissionCancel]({ targetPlayerId = 0, type = 0 }, call) {
    const { server } = call;
    checkHolder(call);
    const target = server.world.byId(targetPlayerId);
    const lifted = target && banOn(server, target, type);
    if (!lifted) throw error(FREE);
    const office = officeOf(server);
    office.bans = office.bans.filter((given) => given !== lifted);
    tellAll(server, CmdCode.SpokesmanPermissionCancelBc, { uuid: String(lifted.id) });
    return {};
  },

  /** Plays a prank on the spokesman. Only players whom a spokesman has banned can do this. */
  [CmdCode.SpokesmanPrankOther]({ targetPlayerId, prankOptId = 0 }, call) {
    const { server, player } = call;
    const holder = spokesmanOf(server);
    if (!holder || holder.playerId !== targetPlayerId) throw error(VACANT);
    if (![SILENT, ALONE].some((type) => banOn(server, player, type))) throw error(FREE);
    if (!tricks.some(({ optionId }) => optionId === prankOptId)) throw error(BAD_REQUEST);
    call.use('trickOnSpokesman', TRICKS);
    server.tell(holder, CmdCode.SpokesmanPrankOtherBc, { prankOptId });
    return {};
  },
};

// ---- wealth and the next spokesman

/** Returns the number that identifies a ranking contest in the data table `SpokesmanRankRef`. */
const typeOf = ({ board, isOfOne }: Contest) =>
  isOfOne
    ? Number(Object.keys(CHALLENGE_RANK_TYPE).find((type) => CHALLENGE_RANK_TYPE[Number(type)] === board))
    : board;

/**
 * Gives real players wealth for their rank in a ranking contest. The wealthiest player becomes spokesman.
 * `spokesmen.ts` calculates the wealth of simulated players.
 */
export const contestEnded: Feature['contestEnded'] = (server, { activity: { contest } }, places) => {
  const rows = wealth.filter(({ newType }) => newType === typeOf(contest));
  places.forEach(({ player }, index) => {
    const found = rows.find(({ rank1, rank2 }) => rank1 <= index + 1 && index + 1 <= rank2);
    if (found && player.openId) addWealth(server, player, found.sc);
  });
};

/**
 * Announces the new spokesman some hours after a term begins, and gives the wealthiest players their rewards. Also lets
 * a simulated spokesman ban somebody at certain hours.
 */
export const hourly: Feature['hourly'] = (server, hour) => {
  const term = officeOf(server).terms.at(-1);
  if (term && hour === HANDOVER && dayOf(term.time) === dayOf(server.now())) handOver(server, term);
  if (ROUNDS.includes(hour)) keepOrder(server);
};

function handOver(server: GameServer, { places }: Term) {
  places.forEach(({ playerId }, index) => {
    const player = server.world.byId(playerId);
    const tier = tiers.find(({ rank1, rank2 }) => rank1 <= index + 1 && index + 1 <= rank2);
    if (!player?.openId || !tier) return;
    if (tier.designation) award(server, player, tier.designation, nextSettlement(server));
    for (const refId of [tier.avatarFrame, tier.chatFace]) if (refId) server.give(player, [[refId, 1]]);
    const text = '财富榜已经揭晓，您名列第{0}，奖励随信奉上。';
    sendLetter(server, player, { title: '财富榜来信', text, values: [String(index + 1)], goods: tier.reward });
  });
  const holder = spokesmanOf(server);
  if (holder) tellAll(server, CmdCode.SpokesmanSettlementBc, { curInfo: person(server, holder) });
}

/** If a simulated player is spokesman, they ban another simulated player. They never ban real players. */
function keepOrder(server: GameServer) {
  const holder = spokesmanOf(server);
  if (!holder || holder.openId) return;
  const { lastBan } = officeOf(server);
  const townspeople = server.neighbours.strangers(40).filter((player) => player !== holder);
  punish(server, townspeople[(lastBan * 7) % townspeople.length], lastBan % 2 ? ALONE : SILENT);
}
