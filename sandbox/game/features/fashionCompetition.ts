/**
 * Server side of the fashion competition (时装大赛): each week, players enter an outfit for a theme, and vote for the
 * outfits of others.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdRankInfoVO } from '../../../src/gen/proto/rank_pb';
import type { FashionCompetitionRef } from '../../../src/model/fashionCompetition/FashionCompetitionRefMgr';
import type { FashionCompetitionRoundRef } from '../../../src/model/fashionCompetition/FashionCompetitionRoundRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { DRAWING } from '../../tables/support/drawing';
import { stacks } from '../../tables/support/stacks';
import { VipLevelRef } from '../../tables/vip';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { circleOf } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { clothingStageRef, judgeOutfit } from '../judge';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { dayOf, weekdayOf, weekOf } from '../serverZone';
import { checkLook, lookOf } from './dress';
import { sendLetter } from './email';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Number of weeks in which the player has entered an outfit in the fashion competition. */
    compete: true;
  }
}

const UNKNOWN = 7201;
const NO_PAIR = 7202;
const LIKED = 7203;
const NOT_YET = 7204;
const FULL = 7205;
const NOT_IN_TIME = 7206;

/** How many past competitions a new server can show. Their results contain only simulated players. */
const EARLIER = 2;
/** Number of simulated players who are created for the competition. */
const TOWN = 40;
const BOARD = 50;
const [VOTE, FRIEND] = [1, 2];
const REWARD = stacks([eItem.DIAMONDS, 20], [eItem.NEEDLEWORK, 5], [DRAWING, 2]);

interface Entry {
  round: number;
  look: number[];
  score: number;
}

interface Contestant {
  entry: Entry;
  past: Entry[];
  /** IDs of the two players whose outfits the player sees now, to vote for one of them. */
  pair: number[];
  likes: number;
  today: { day: number; liked: number[]; friends: number };
}

const [settings] = table<FashionCompetitionRef>('FashionCompetitionRef');
const rounds = new Map(table<FashionCompetitionRoundRef>('FashionCompetitionRoundRef').map((row) => [row.refId, row]));
/** Highest number of stars that an outfit can get for a theme. */
const STARS = 3;

const roundAt = (server: GameServer) => weekOf(server.now()) - weekOf(server.world.openTime) + 1 + EARLIER;

function contestantOf(server: GameServer, player: Player): Contestant {
  const round = roundAt(server);
  const contestant = server.stateOf<Contestant>(player, 'competition', () => ({
    entry: { round, look: [], score: 0 },
    past: [],
    pair: [],
    likes: 0,
    today: { day: 0, liked: [], friends: 0 },
  }));
  if (contestant.entry.round !== round) {
    if (contestant.entry.look.length) contestant.past.push(contestant.entry);
    contestant.entry = { round, look: [], score: 0 };
  }
  const day = dayOf(server.now());
  if (contestant.today.day !== day) contestant.today = { day, liked: [], friends: 0 };
  return contestant;
}

/**
 * Returns how many votes a simulated player has got from other simulated players. The number is calculated, so that
 * everybody sees the same one. `part` is the part of the week that has passed.
 */
const ownLikes = ({ playerId, level }: Player, round: number, part: number) =>
  Math.floor((20 + ((playerId * 37 + round * 101) % 60) + level * 3) * part);

/** Returns a player's entry in a week's competition, if there is one. Simulated players enter what they wear. */
function entryIn(server: GameServer, player: Player, round: number): Entry | undefined {
  const { entry, past } = contestantOf(server, player);
  const own = entry.round === round ? entry : past.find((one) => one.round === round);
  if (player.openId) return own?.look.length ? own : undefined;
  const passed = round < roundAt(server) ? 1 : weekdayOf(server.now()) / 7;
  const look = lookOf(server, player);
  return { round, look, score: ownLikes(player, round, passed) + (own?.score ?? 0) };
}

export const entryOf = (server: GameServer, player: Player) => entryIn(server, player, roundAt(server))?.look ?? [];

export const boards: Feature['boards'] = {
  [CmdRankType.fashionCompetition]: (server, player) => entryIn(server, player, roundAt(server))?.score ?? 0,
};

/** Returns true if two outfits have at least half of their clothes in common. */
const isAlike = (look: readonly number[], other: readonly number[]) =>
  2 * look.filter((refId) => other.includes(refId)).length >= Math.min(look.length, other.length);

function entrants(server: GameServer, player: Player, round: number) {
  server.neighbours.strangers(TOWN);
  return server.world.players
    .filter(({ serverId }) => serverId === player.serverId)
    .flatMap((one) => {
      const entry = entryIn(server, one, round);
      return entry?.look.length ? { one, entry } : [];
    });
}

function record({ one, entry }: { one: Player; entry: Entry }): Init<CmdRankInfoVO> {
  const { playerId, nickname: playerName, serverId, level, vipLevel, identityRefId, personality } = one;
  return {
    playerId,
    playerName,
    serverId,
    level,
    vipLevel,
    identityRefId,
    playerPersonality: personality,
    playerScore: BigInt(entry.score),
    look: { clothingRefId: entry.look },
  };
}

const ranked = (list: ReturnType<typeof entrants>) =>
  list.sort((a, b) => b.entry.score - a.entry.score || a.one.playerId - b.one.playerId);

const best = (list: ReturnType<typeof entrants>) => ranked(list).slice(0, BOARD).map(record);

const countInfo = ({ likes, today }: Contestant) => ({
  totalLikeCount: likes,
  friendLikeCount: Math.min(today.friends, settings.friendLikeLimit),
  friendVipLikeCount: Math.max(0, today.friends - settings.friendLikeLimit),
});

export const handlers: Handlers = {
  [CmdCode.FashionCompetitionInfo]: (_, { server, player }) => {
    const contestant = contestantOf(server, player);
    return {
      round: roundAt(server),
      baseInfo: { clothingRefId: contestant.entry.look },
      countInfo: countInfo(contestant),
      dailyLikePlayers: contestant.today.liked,
    };
  },

  /** Enters an outfit in this week's competition. It replaces the player's earlier outfit, and begins with 0 votes. */
  [CmdCode.FashionCompetitionDress]({ clothingRefId = [] }, call) {
    const contestant = opened(call);
    checkLook(call.player, clothingRefId);
    if (!contestant.entry.look.length)
      for (const deed of ['contest', 'compete'] as const) call.server.count(call.player, deed);
    contestant.entry = { round: roundAt(call.server), look: [...clothingRefId], score: 0 };
    return { baseInfo: { clothingRefId } };
  },

  [CmdCode.FashionCompetitionQuery](_, call) {
    const { server, player } = call;
    const contestant = opened(call);
    const others = entrants(server, player, roundAt(server)).filter(
      ({ one }) => one !== player && !contestant.today.liked.includes(one.playerId),
    );
    // Each request gets another pair of outfits. The two must differ enough to choose between them.
    const turn = contestant.likes + contestant.today.liked.length + Math.floor(server.now() / Second);
    const first = others[(turn * 7) % (others.length || 1)];
    const rivals = others.filter((other) => !isAlike(other.entry.look, first.entry.look));
    const second = rivals[(turn * 13) % (rivals.length || 1)];
    contestant.pair = first && second ? [first.one.playerId, second.one.playerId] : [];
    if (!contestant.pair.length) return {};
    return { clothingRefId1: first.entry.look, clothingRefId2: second.entry.look };
  },

  [CmdCode.FashionCompetitionLike]({ type = 0, targetIndex = 0, targetId = 0 }, call) {
    const contestant = opened(call);
    return type === FRIEND ? likeFriend(call, contestant, targetId) : vote(call, contestant, targetIndex);
  },

  [CmdCode.FashionCompetitionLikeReward](_, call) {
    const contestant = opened(call);
    if (contestant.likes < settings.likeRewardCount) throw error(NOT_YET);
    contestant.likes -= settings.likeRewardCount;
    return { totalLikeCount: contestant.likes, reward: call.give(REWARD) };
  },

  [CmdCode.FashionCompetitionRankQuery]: ({ round = 0 }, { server, player }) => {
    if (round < 1 || round > roundAt(server)) throw error(UNKNOWN);
    return { rank: best(entrants(server, player, round)) };
  },

  [CmdCode.FashionCompetitionFriendRank]: (_, { server, player }) => {
    const { friends } = circleOf(server, player);
    return { rank: best(entrants(server, player, roundAt(server)).filter(({ one }) => friends[one.playerId])) };
  },
};

/** On Monday, mails players their result in last week's competition. */
export const daily: Feature['daily'] = (server, player) => {
  const round = roundAt(server) - 1;
  const entry = player.openId && weekdayOf(server.now()) === 1 && entryIn(server, player, round);
  if (!entry) return;
  const place = ranked(entrants(server, player, round)).findIndex(({ one }) => one === player) + 1;
  sendLetter(server, player, {
    title: '时装大赛揭晓',
    text: '上期“{0}”已经落幕，您的穿搭得赞{1}，名列第{2}。<br><br>新一期的主题已经挂出，盼您再添一身新妆。',
    values: [rounds.get(round)?.title, entry.score, place],
  });
};

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.FashionCompetition)) throw error(CLOSED);
  return contestantOf(server, player);
}

function give(server: GameServer, playerId: number) {
  const player = server.world.byId(playerId);
  if (!player) throw error(UNKNOWN);
  contestantOf(server, player).entry.score++;
  if (player.openId) server.tell(player, CmdCode.FashionCompetitionFriendLikeBc, {});
}

function vote(call: Call, contestant: Contestant, index: number) {
  const { server } = call;
  const targetId = contestant.pair[index];
  if (!targetId) throw error(NO_PAIR);
  if (!hasOpened(server)) throw error(NOT_IN_TIME);
  call.take([[eItem.FASHION_COMPETITION_LIKE_COUNT, 1]]);
  give(server, targetId);
  const [player1, player2] = contestant.pair.map((playerId) => {
    const one = server.world.byId(playerId) as Player;
    return { playerId, playerName: one.nickname, score: entryIn(server, one, roundAt(server))?.score };
  });
  contestant.likes++;
  contestant.today.liked.push(targetId);
  contestant.pair = [];
  return { type: VOTE, targetId, countInfo: countInfo(contestant), player1, player2 };
}

function likeFriend({ server, player }: Call, contestant: Contestant, targetId: number) {
  const { today } = contestant;
  const level = VipLevelRef.find(({ refId }) => refId === player.vipLevel);
  if (!circleOf(server, player).friends[targetId]) throw error(UNKNOWN);
  if (today.liked.includes(targetId)) throw error(LIKED);
  if (today.friends >= settings.friendLikeLimit + (level?.fashionCompetitionLikeLimit ?? 0)) throw error(FULL);
  give(server, targetId);
  today.friends++;
  today.liked.push(targetId);
  return { type: FRIEND, targetId, countInfo: countInfo(contestant) };
}

/**
 * Lets a simulated player judge the outfit of an online player, but only once a day for the same player. The better the
 * outfit suits the theme, the more likely it gets a vote.
 */
export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  const theme = clothingStageRef(rounds.get(roundAt(server))?.clothingStageRefId ?? 0);
  const { today } = contestantOf(server, neighbour);
  const isNew = (guest: Player) => !today.liked.includes(guest.playerId) && entryOf(server, guest).length > 0;
  const guest = theme && hasOpened(server) && server.neighbours.guests().find(isNew);
  if (!guest) return false;
  today.liked.push(guest.playerId);
  const { star = 0 } = judgeOutfit(entryOf(server, guest), theme);
  if (Math.random() * (STARS + 1) < star + 1) give(server, guest.playerId);
  return true;
};

/**
 * Returns true if voting has begun this week. It begins a fixed time after the start of Monday. In the server's first
 * week, it begins a fixed time after the start of the day on which the server opened.
 */
function hasOpened(server: GameServer) {
  const [now, first] = [server.now(), server.world.openTime];
  const isFirstWeek = weekOf(now) === weekOf(first);
  const wait = isFirstWeek ? settings.likeTime2 : settings.likeTime;
  const days = isFirstWeek ? dayOf(now) - dayOf(first) : weekdayOf(now) - 1;
  const ofDay = (now / Second + 8 * 3600) % 86_400;
  return days * 86_400 + ofDay >= wait;
}
