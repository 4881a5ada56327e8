/** Contests of guilds across servers: what all members bring together ranks the guild, and her own part ranks her among them. */
import { Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type { CmdRankInfoVO } from '../../../src/gen/proto/rank_pb';
import type {
  KfGuildRankActivityRewardRef,
  KfRankActivityServerRewardRef,
} from '../../../src/model/kfRankActivity/kfRankActivityTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { contestNames } from '../../tables/support/contestNames';
import { giftsOf, sell } from '../acrossServers';
import { checkRound, type Round } from '../activities';
import type { Call, Handlers } from '../Call';
import {
  type ContestRound,
  contestRounds,
  counted,
  findContest,
  scoreIn,
  stagesOf,
  takenIn,
  takeStages,
} from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { guestGuilds, guestsOf } from '../guestGuilds';
import { allGuilds, type Guild, guildOf, NO_GUILD, peopleOf, person, presidentOf } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { mostOf } from '../records';
import { CLAIMED, NOT_DONE } from '../refusals';
import { entry } from './rank';

const { kfGuildRankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
const group = 1;

const rewards: KfGuildRankActivityRewardRef[] = [
  { rank: '1_1', reward: '1_100002_500,1_200118_12', reward1: '1_100002_250,1_200118_6' },
  { rank: '2_2', reward: '1_100002_400,1_200118_10', reward1: '1_100002_200,1_200118_5' },
  { rank: '3_3', reward: '1_100002_300,1_200118_8', reward1: '1_100002_150,1_200118_4' },
  { rank: '4_10', reward: '1_100002_200,1_200118_5', reward1: '1_100002_100,1_200118_2' },
  { rank: '11_50', reward: '1_100002_100', reward1: '1_100002_50' },
].map((row, index) => ({ group, refId: index + 1, ...row, designation: index ? '' : '1_1900003_1', designation1: '' }));

const memberRewards: KfRankActivityServerRewardRef[] = [
  { group, refId: 1, rank: '1_1', reward: '1_100002_100,1_100005_3000' },
  { group, refId: 2, rank: '2_2', reward: '1_100002_80,1_100005_2500' },
  { group, refId: 3, rank: '3_3', reward: '1_100002_60,1_100005_2000' },
  { group, refId: 4, rank: '4_10', reward: '1_100002_40,1_100005_1000' },
  { group, refId: 5, rank: '11_999', reward: '1_100002_20' },
];

const title = '赚速增长';

export const activities: Feature['activities'] = {
  guildsIncome: {
    type: kfGuildRankActivity,
    shown: { activityName: contestNames.kfRank118, order: 3 },
    played: 44 * Hour,
    awarded: 4 * Hour,
    gains: ['income'],
    contest: {
      board: CmdKfRankType.kfActivityGuildMakeMoney,
      by: { gains: ['income'] },
      pace: 3000,
      tiers: [],
      ofGuilds: true,
    },
    counted,
    unclaimed: leftIn,
    tables: {
      kfGuildRankActivityConfigRef: [
        { refId: 1, open: 1, rewardGroup: group, serverRewardGroup: group, giftGroup: group },
      ],
      kfGuildRankActivityRef: [
        {
          refId: 1,
          title,
          name: contestNames.kfRank118,
          resources: 'kfRank118',
          getAway: '1',
          showHistory: 1,
          sort: 3,
          desc: '会中众人的赚速增长合在一处，与三城商会一较高下。',
        },
      ],
      kfGuildRankActivityRewardRef: rewards,
      kfGuildRankActivityMemberRewardRef: memberRewards,
      kfGuildRankActivityGiftRef: giftsOf(),
      rankStageRef: stagesOf(title, [100, 500, 2000, 6000]),
    },
  },
};

// ---- who stands where

interface Standing {
  guildId: number;
  serverId: number;
  name: string;
  badgeRefId: number;
  presidentId: number;
  score: number;
  /** The best first; nobody asks for those of guests from elsewhere. */
  members: { playerId: number; score: number }[];
}

/** Of a town's member whom nobody has met yet. */
const TYPICAL = 9;

const sumOf = (scores: readonly { score: number }[]) => scores.reduce((sum, { score }) => sum + score, 0);

function standingNow(server: GameServer, guild: Guild, round: ContestRound): Standing {
  const { guildId, serverId, name, badgeRefId } = guild;
  const members = guild.members
    .map(({ playerId }) => {
      const member = server.world.byId(playerId) ?? { playerId, level: TYPICAL, openId: '' };
      return { playerId, score: scoreIn(server, member, round) };
    })
    .sort((a, b) => b.score - a.score);
  const presidentId = presidentOf(guild)?.playerId ?? guild.members[0].playerId;
  return { guildId, serverId, name, badgeRefId, presidentId, score: sumOf(members), members };
}

function standingsNow(server: GameServer, round: ContestRound): Standing[] {
  const others = guestGuilds.map(({ guildId, serverId, name, badgeRefId }, index) => {
    const people = guestsOf(server, guestGuilds[index]);
    const score = sumOf(people.map((one) => ({ score: scoreIn(server, one, round) })));
    return { guildId, serverId, name, badgeRefId, presidentId: people[people.length - 1].playerId, score, members: [] };
  });
  const own = allGuilds(server).map((guild) => standingNow(server, guild, round));
  return [...own, ...others].sort((a, b) => b.score - a.score);
}

/** As they were when a round's time was over, by its id: whoever leaves or comes later changes nothing. */
const lastStandings = (server: GameServer) =>
  server.world.state<Record<string, Standing[]>>('guildContests', () => ({}));

function standingsIn(server: GameServer, round: ContestRound): readonly Standing[] {
  if (server.now() < round.endTime) return standingsNow(server, round);
  const last = lastStandings(server);
  last[round.activityId] ??= standingsNow(server, round);
  return last[round.activityId];
}

/** Its time ends with an hour. */
export const hourly: Feature['hourly'] = (server) => {
  const listed = rounds(server);
  for (const round of listed) if (round.endTime <= server.now()) standingsIn(server, round);
  const last = lastStandings(server);
  for (const id of Object.keys(last)) if (!listed.some(({ activityId }) => activityId === id)) delete last[id];
};

/** Those with a place. */
const placedIn = (standings: readonly Standing[]) => standings.filter(({ score }) => score > 0);

function rowOf(server: GameServer, { serverId, name, badgeRefId, presidentId, score }: Standing): Init<CmdRankInfoVO> {
  const president = person(server, presidentId);
  return {
    ...entry(server, { player: president, score }),
    serverId,
    playerName: name,
    badgeRefId,
    presidentName: president.nickname,
    presidentId,
  };
}

/** The guild for which she counts. */
const hersAmong = (standings: readonly Standing[], { playerId }: Player) =>
  standings.find(({ members }) => members.some((member) => member.playerId === playerId));

/** Without a look at the others, as every client asks for it. */
function hersIn(server: GameServer, player: Player, round: ContestRound) {
  if (server.now() >= round.endTime) return hersAmong(standingsIn(server, round), player);
  const guild = guildOf(server, player);
  // Those whom she reads of have a level of their own.
  if (guild) peopleOf(server, guild);
  return guild && standingNow(server, guild, round);
}

const placeIn = (members: Standing['members'], { playerId }: Player) =>
  members.findIndex((member) => member.playerId === playerId) + 1;

const rounds = (server: GameServer, activityId?: string) =>
  contestRounds(server).filter(
    (round) => round.activity.type === kfGuildRankActivity && (!activityId || round.activityId === activityId),
  );

const check = ({ server }: Call, activityId: string | undefined, phase: DynamicActivityState) =>
  checkRound(server, kfGuildRankActivity, activityId, [phase]) as ContestRound;

/** Who joined a guild after the end has nothing left to claim there. */
function claimedIn(server: GameServer, player: Player, round: ContestRound) {
  const { hasReward, hasServerReward } = takenIn(server, player, round);
  const isLate = server.now() >= round.endTime && !hersIn(server, player, round);
  const memberRankReward = hasReward || isLate;
  return { activityId: round.activityId, rankReward: !!hasServerReward, memberRankReward };
}

const tierOf = <Row extends { rank: string }>(rows: readonly Row[], place: number) =>
  rows.find(({ rank }) => {
    const [first, last] = rank.split('_').map(Number);
    return first <= place && place <= last;
  });

/** Her own place among the members brings one reward, her guild's another. */
function rewardIn(server: GameServer, player: Player, round: ContestRound, isOwn: boolean) {
  const standings = standingsIn(server, round);
  const guild = hersAmong(standings, player);
  if (!guild) return undefined;
  if (isOwn) return tierOf(memberRewards, placeIn(guild.members, player))?.reward;
  const tier = tierOf(rewards, placedIn(standings).indexOf(guild) + 1);
  const isPresident = guild.presidentId === player.playerId;
  return (
    tier && (isPresident ? [tier.reward, tier.designation] : [tier.reward1, tier.designation1]).filter(Boolean).join()
  );
}

function leftIn(server: GameServer, player: Player, { activityId }: Round) {
  const round = findContest(server, activityId);
  if (!round) return undefined;
  const taken = takenIn(server, player, round);
  const left = [!taken.hasReward && rewardIn(server, player, round, true)];
  left.push(!taken.hasServerReward && rewardIn(server, player, round, false));
  taken.hasReward = taken.hasServerReward = true;
  left.push(takeStages(server, player, round));
  return left.filter(Boolean).join();
}

export const handlers: Handlers = {
  [CmdCode.KfGuildRankActivityInfo]: ({ activityId }, { server, player }) => ({
    rewardInfo: rounds(server, activityId).map((round) => claimedIn(server, player, round)),
  }),

  [CmdCode.KfGuildRankActivityRankList]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    if (!round) return {};
    const standings = standingsIn(server, round);
    const placed = placedIn(standings);
    const guild = hersAmong(standings, player);
    return {
      serverIds: [...SERVERS],
      rankInfos: placed.map((standing) => rowOf(server, standing)),
      myRankInfo: { myRank: guild ? placed.indexOf(guild) + 1 : 0, myScore: BigInt(guild?.score ?? 0) },
    };
  },

  /** Without a guild she has nobody to be compared with, but her milestones all the same. */
  [CmdCode.KfGuildRankActivityGuildMemberRank]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    if (!round) return {};
    const { members = [] } = hersIn(server, player, round) ?? {};
    return {
      rankInfos: members.map(({ playerId, score }) => entry(server, { player: person(server, playerId), score })),
      myRankInfo: { myRank: placeIn(members, player), myScore: BigInt(scoreIn(server, player, round)) },
      historyMax: BigInt(Math.floor(mostOf(server, player, 'income'))),
    };
  },

  [CmdCode.KfGuildRankActivityRankReward]({ activityId, isSelfGuild = false }, call) {
    const { server, player } = call;
    const round = check(call, activityId, rewarding);
    const taken = takenIn(server, player, round);
    if (!hersIn(server, player, round)) throw error(NO_GUILD);
    const reward = rewardIn(server, player, round, isSelfGuild);
    if (!reward) throw error(NOT_DONE);
    const mark = isSelfGuild ? 'hasReward' : 'hasServerReward';
    if (taken[mark]) throw error(CLAIMED);
    taken[mark] = true;
    return { rewardInfo: claimedIn(server, player, round), reward: call.give(reward) };
  },

  [CmdCode.KfGuildRankActivityGiftList]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    const bought = round ? Object.entries(takenIn(server, player, round).bought) : [];
    return { activityId, gifts: bought.map(([giftId, buyCount]) => ({ giftId: Number(giftId), buyCount })) };
  },

  [CmdCode.KfGuildRankActivityGiftBuy]({ activityId, giftId = 0 }, call) {
    const round = check(call, activityId, ongoing);
    const reward = sell(call, round, round.activity.tables.kfGuildRankActivityGiftRef ?? [], giftId, 1);
    return { activityId, gift: { giftId, buyCount: takenIn(call.server, call.player, round).bought[giftId] }, reward };
  },
};
