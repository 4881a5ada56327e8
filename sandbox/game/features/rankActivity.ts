/** Server side of ranking contests (有奖冲榜): players of one server compete for ranks, and reach milestones on the way. */
import { CHALLENGE_RANK_TYPE } from '../../../src/core/defs/CHALLENGE_RANK_TYPE';
import { Day, Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { ERankActivityType } from '../../../src/core/defs/ERankActivityType';
import type { RankGiftRef, RankRewardRef } from '../../../src/model/rankActivity/rankActivityTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, type CmdRankType } from '../../../src/runtime/net/protocol/enums';
import { banquetTitleOf } from '../../tables/support/banquetTitles';
import { contestNames } from '../../tables/support/contestNames';
import { priced } from '../../tables/support/priced';
import { type Activity, checkRound, findRound, OVER, phaseOf, type Round, roundsOf } from '../activities';
import type { Handlers } from '../Call';
import {
  type Contest,
  type ContestRound,
  contestRounds,
  counted,
  findContest,
  placesIn,
  reachedIn,
  scoreIn,
  stagesOf,
  takenIn,
  takeStages,
} from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { hersAmong, hersIn, membersIn, placedIn, placesOfHers, rowOf, standingsIn } from '../guildContests';
import { person } from '../guilds';
import type { Player } from '../Player';
import { placeAmong } from '../ranking';
import { mostOf } from '../records';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';

const { RankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/**
 * The contest at index i in `contests` sells its paid gift as product 2400 + i, so `starRace` at
 * index 2 has product 2402. `activityOf` and `offers` both derive the id from the order of the
 * entries, so an entry inserted before others shifts the product ids of those after it.
 */
const PRODUCTS = 2400;

/**
 * Settings that differ between the contests below. `activityOf` turns each entry into an
 * `Activity` with its data tables, while the leaderboards, rosters and own entries further down
 * read `type`, `by` and `ofGuilds` directly.
 */
interface OwnContest {
  /** Name of the value that is ranked, for example "recruited talents". */
  title: string;
  desc: string;
  /** Id of the type of contest. `CHALLENGE_RANK_TYPE` has the leaderboard for each id. */
  type: number;
  /**
   * What raises the score: gains in a figure such as power, or counts of an action. `activityOf`
   * puts this both into the activity itself and into its `contest`, and `ownPlace` tests for
   * `gains` to decide whether there is a record to show.
   */
  by: Contest['by'];
  detail?: Contest['detail'];
  /**
   * Makes guilds compete instead of single players. Then `rosters` supplies the leaderboard,
   * `rewardOf` picks from `guildRewards`, and members can claim a second reward for their rank
   * within the guild.
   */
  ofGuilds?: boolean;
  /**
   * `played`, `awarded` and `pause` add up to one cycle. For `powerRace` that is 18 + 6 + 24 = 48
   * hours, hence a contest every other day.
   */
  played: number;
  awarded: number;
  /**
   * Shifts the start of the cycle. `guildRace` has the same 48-hour cycle as `powerRace`, and its
   * shift of one day puts it on the days when the other one pauses.
   */
  since?: number;
  pause: number;
  /** Average score of a simulated player of level 10 at the end of the contest. */
  pace: number;
  /** Ids of links to the screens where players can raise their score. */
  ways: string;
  /** Scores at which the milestones are reached. */
  stages: readonly number[];
}

/**
 * The order of the entries sets both the display order and the product ids. Each entry also needs
 * a `type` whose leaderboard no other entry uses, because `roundOf` identifies a round by its
 * leaderboard and takes the first match.
 */
const contests: Record<string, OwnContest> = {
  /** Takes place every other day. */
  powerRace: {
    title: '势力增长',
    desc: '活动期间提升门客势力即可冲榜：升级门客、配上好座驾、提升练技，样样都算数。',
    type: 2,
    by: { gains: ['power'] },
    played: 18 * Hour,
    awarded: 6 * Hour,
    pause: Day,
    pace: 640,
    ways: '1',
    stages: [80, 240, 480, 960],
  },
  recruitRace: {
    title: '招贤次数',
    desc: '活动期间每招募一次门客记一次。招募令可在商城购买，也可从冲榜礼包中获得。',
    type: 17,
    by: { counts: ['recruit'] },
    played: 20 * Hour,
    awarded: 4 * Hour,
    pause: 0,
    pace: 60,
    ways: '165',
    stages: [5, 10, 30, 60],
  },
  /** Takes place at the same time as the observatory, a timed activity whose screen has a link to this contest. */
  starRace: {
    title: '赢得星数',
    desc: '活动期间在星图中每赢得一颗星记一次，挑战与扫荡都算数。',
    type: ERankActivityType.type24,
    by: { counts: ['starlight'] },
    detail: 0,
    played: 7 * Day,
    awarded: Day,
    pause: 0,
    pace: 120,
    ways: '',
    stages: [15, 45, 90, 150],
  },
  /** Takes place on the days between two `powerRace` contests. */
  guildRace: {
    title: '势力增长',
    desc: '活动期间会中众人增长的门客势力合在一处，与本城商会一较高下。',
    type: 13,
    by: { gains: ['power'] },
    ofGuilds: true,
    played: 18 * Hour,
    awarded: 6 * Hour,
    since: Day,
    pause: Day,
    pace: 640,
    ways: '1',
    stages: [80, 240, 480, 960],
  },
};

/**
 * Looks up the name by type, for example `rank2` for `powerRace` and `rank13` for `guildRace`. The
 * title can't tell these two apart, as they share the same one.
 */
const nameOf = ({ type }: OwnContest) => contestNames[`rank${type}`];

/**
 * The ranges include both ends and join without gaps from 1 to 100, so each of these ranks has
 * exactly one row, and lower ranks get nothing. `activityOf` also passes the upper ends (1, 2, 3,
 * 10, 30, 100) to the contest as `tiers`.
 */
export const rewards: RankRewardRef[] = [
  { refId: 1, rank1: 1, rank2: 1, reward: '1_100002_300,1_200118_10', designation: '1_1900003_1' },
  { refId: 2, rank1: 2, rank2: 2, reward: '1_100002_240,1_200118_8' },
  { refId: 3, rank1: 3, rank2: 3, reward: '1_100002_200,1_200118_6' },
  { refId: 4, rank1: 4, rank2: 10, reward: '1_100002_120,1_200118_3' },
  { refId: 5, rank1: 11, rank2: 30, reward: '1_100002_60,1_200118_1' },
  { refId: 6, rank1: 31, rank2: 100, reward: '1_100002_30' },
];

/** Rewards for the ranks of guilds: `reward` is for the president, `reward1` for each of the other members. */
const guildRewards: RankRewardRef[] = [
  { refId: 1, rank1: 1, rank2: 1, reward: '1_100002_300,1_200118_10', reward1: '1_100002_150,1_200118_5' },
  { refId: 2, rank1: 2, rank2: 2, reward: '1_100002_240,1_200118_8', reward1: '1_100002_120,1_200118_4' },
  { refId: 3, rank1: 3, rank2: 3, reward: '1_100002_200,1_200118_6', reward1: '1_100002_100,1_200118_3' },
  { refId: 4, rank1: 4, rank2: 10, reward: '1_100002_100,1_200118_2', reward1: '1_100002_50,1_200118_1' },
].map((row, index) => ({ ...row, designation: index ? '' : '1_1900003_1' }));

/**
 * Rewards for a member's rank within their own guild, claimed separately from the reward for the
 * guild's rank. Ranks 2 and 3 share the second row. The president isn't excluded.
 */
const memberRewards: RankRewardRef[] = [
  { refId: 1, rank1: 1, rank2: 1, reward: '1_100002_80,1_100005_2000' },
  { refId: 2, rank1: 2, rank2: 3, reward: '1_100002_60,1_100005_1500' },
  { refId: 3, rank1: 4, rank2: 10, reward: '1_100002_40,1_100005_1000' },
  { refId: 4, rank1: 11, rank2: 100, reward: '1_100002_20' },
];

/**
 * The gifts differ in how they are paid: the first is free (no cost, product 0), the second costs
 * items, and the third needs a payment for `product`. `count` is the limit per player and round.
 * The same `refId` values occur in each contest, which works because purchases are recorded per
 * round.
 */
const giftsOf = (product: number): RankGiftRef[] => [
  { refId: 1, name: '助力小包', cost: '', productId: 0, count: 1, reward: '1_100005_300' },
  {
    refId: 2,
    name: '助力银包',
    cost: '1_100002_80',
    productId: 0,
    count: 5,
    reward: '1_100005_1500,1_200118_1',
  },
  {
    refId: 3,
    name: '助力金包',
    cost: '',
    productId: product,
    count: 3,
    reward: '1_100005_5000,1_200118_5',
  },
];

/**
 * `index` follows the order of `Object.entries`, which equals the order of `Object.values` in
 * `offers`. If the two differed, a payment would lead to another contest's gift.
 */
export const activities: Feature['activities'] = Object.fromEntries(
  Object.entries(contests).map(([key, contest], index) => [key, activityOf(key, contest, index)]),
);

/**
 * Combines the schedule, the scoring rule and the data tables of one contest. In a contest between
 * guilds, `tiers` is empty, the main reward table holds `guildRewards`, and the table for members
 * is filled; in the others, that last table is empty.
 */
function activityOf(key: string, contest: OwnContest, index: number): Activity {
  const { title, desc, type, by, detail, ofGuilds, played, awarded, since, pause, ways, stages, pace } = contest;
  const name = nameOf(contest);
  return {
    type: RankActivity,
    shown: { activityName: name, order: index },
    played,
    awarded,
    since,
    pause,
    ...by,
    contest: {
      board: CHALLENGE_RANK_TYPE[type],
      isOfOne: true,
      by,
      detail,
      ofGuilds,
      pace,
      tiers: ofGuilds ? [] : rewards.map(({ rank2 }) => rank2),
    },
    counted,
    // Collects what the player can still claim as one item string: the reward for the rank, the
    // one for guild members, and open milestones. The result is an empty string if nothing is
    // left. This marks the rank rewards as taken but doesn't hand out anything; that is up to the
    // caller.
    unclaimed(server, player, round) {
      const taken = takenIn(server, player, round);
      // Each entry is false if the reward was taken before, undefined if the rank earns nothing,
      // and otherwise an item string. The filter at the end drops the first two.
      const left = [!taken.hasReward && rewardOf(server, player, round)];
      left.push(!taken.hasMemberReward && memberRewardOf(server, player, round));
      // Has to come after both checks above, because they read these marks. The marks are set even
      // if there was no reward, so a later call finds nothing to add for ranks.
      taken.hasReward = taken.hasMemberReward = true;
      const contest = findContest(server, round.activityId);
      if (contest) left.push(takeStages(server, player, contest));
      return left.filter(Boolean).join(',');
    },
    tables: {
      rankActivityRef: [
        {
          refId: 1,
          type,
          name,
          title,
          desc,
          getAway: ways,
          resources: `rank${type}`,
          systemDesc: 0,
          rankActivitytitleRefId: banquetTitleOf(key),
        },
      ],
      rankActivityRewardRef: ofGuilds ? guildRewards : rewards,
      rankActivityGuildRewardRef: ofGuilds ? memberRewards : [],
      rankStageRef: stagesOf(title, stages),
      rankActivityGiftRef: giftsOf(PRODUCTS + index),
    },
  };
}

// ---- scores and leaderboards

const roundOf = (server: GameServer, board: CmdRankType) =>
  contestRounds(server).find(({ activity }) => activity.type === RankActivity && activity.contest.board === board);

const ownBoards = Object.values(contests).map(({ type }) => CHALLENGE_RANK_TYPE[type] as CmdRankType);

/**
 * Provides the score functions that `scorerOf` in `rank.ts` looks up. Without a round the score is
 * 0, so the list of contests sent at login skips the ranking for that contest.
 */
export const boards: Feature['boards'] = Object.fromEntries(
  ownBoards.map((board) => [
    board,
    (server: GameServer, player: Player) => {
      // Looked up in each call, because this function is created once at load, while rounds come
      // and go.
      const round = roundOf(server, board);
      return round ? scoreIn(server, player, round) : 0;
    },
  ]),
);

/**
 * Leaderboards that rank guilds. Each entry shows the guild's president, but the entry of the player's own guild shows
 * the player instead, so that the player's rank can be found.
 */
export const rosters: Feature['rosters'] = Object.fromEntries(
  Object.values(contests)
    .filter(({ ofGuilds }) => ofGuilds)
    .map(({ type }) => [
      CHALLENGE_RANK_TYPE[type],
      (server: GameServer, player: Player) => {
        const round = roundOf(server, CHALLENGE_RANK_TYPE[type]);
        const standings = round ? placedIn(standingsIn(server, player, round)) : [];
        // Must be an element of `standings` itself, not a copy, since the comparison below is by
        // identity.
        const own = hersAmong(standings, player);
        // `map` builds a new array, so `here` in `rank.ts` can sort it in place without reordering
        // `standings`. `board` there finds the player's rank by comparing player objects, and
        // sends `row` as it is instead of building an entry for the president.
        return standings.map((standing) => ({
          player: standing === own ? player : person(server, standing.presidentId),
          score: standing.score,
          row: rowOf(server, standing),
        }));
      },
    ]),
);

/**
 * Data for the player's own entry on the leaderboard: rewards to claim, their guild, and, in contests for power, the
 * highest power that the player has ever had.
 */
export const ownPlace: Feature['ownPlace'] = Object.fromEntries(
  Object.values(contests).map(({ type, by }) => [
    CHALLENGE_RANK_TYPE[type],
    (server: GameServer, player: Player) => {
      const round = roundOf(server, CHALLENGE_RANK_TYPE[type]);
      // Uses just the first figure in `gains`. Contests that count actions have no such record, so
      // the field is left out.
      const most = 'gains' in by ? { dyExtInfo: String(mostOf(server, player, by.gains[0])) } : {};
      const guild = round?.activity.contest.ofGuilds && hersIn(server, player, round);
      // Without a guild, these three values are undefined. `rank.ts` turns the result into JSON,
      // which drops undefined fields.
      const { playerName: guildName, presidentName, badgeRefId } = guild ? rowOf(server, guild) : {};
      const known = { ...most, guildName, presidentName, badgeRefId };
      // Rank rewards can be claimed only in the rewarding phase, so the flags about them are left
      // out before that.
      if (!round || phaseOf(server, round) !== rewarding) return known;
      const { canReceivedReward, alreadyReceived, guildMemberReward } = claimOf(server, player, round);
      return {
        ...known,
        dyCanReceivedReward: canReceivedReward,
        dyAlreadyReceived: alreadyReceived,
        dyGuildMemberReward: guildMemberReward,
      };
    },
  ]),
);

// ---- requests

const infosOf = (server: GameServer, player: Player, round: Round) =>
  Object.entries(takenIn(server, player, round).bought).map(([refId, buyCount]) => ({
    refId: Number(refId),
    buyCount,
  }));

/**
 * Also narrows the type for the compiler, so that callers can pass the round on to the functions
 * for guild contests.
 */
const isOfGuilds = (round: Round): round is ContestRound => !!round.activity.contest?.ofGuilds;

/**
 * Both ends of a range count: rank 7 falls into the row for 4 to 10. A missing place becomes 0,
 * which matches no row because the ranges start at 1, so unranked players get undefined.
 */
const tierOf = (tiers: readonly RankRewardRef[], place = 0) =>
  tiers.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);

/** Returns the reward for the player's rank among the members of their guild. */
const memberRewardOf = (server: GameServer, player: Player, round: Round) =>
  isOfGuilds(round) ? tierOf(memberRewards, placesOfHers(server, player, round)?.ofMember)?.reward : undefined;

/** Returns the reward for the player's own rank or, in a contest between guilds, for the rank of their guild. */
function rewardOf(server: GameServer, player: Player, round: Round) {
  if (isOfGuilds(round)) {
    // Undefined places lead to `tierOf` with place 0, and so to no reward.
    const places = placesOfHers(server, player, round);
    const tier = tierOf(guildRewards, places?.ofGuild);
    // For the first rank, the president gets `1_100002_300,1_200118_10` plus the designation
    // `1_1900003_1`, and each other member gets `1_100002_150,1_200118_5`. The filter removes the
    // empty designation of lower ranks, which would otherwise leave a trailing comma.
    return places?.isPresident ? tier && [tier.reward, tier.designation].filter(Boolean).join(',') : tier?.reward1;
  }
  const place = placeAmong(placesIn(server, round as ContestRound, player.serverId), player);
  const row = tierOf(rewards, place);
  return row && [row.reward, row.designation].filter(Boolean).join(',');
}

/**
 * Reports what is claimable without marking anything. It doesn't look at the phase, so callers
 * first check that the round is in the rewarding phase.
 */
function claimOf(server: GameServer, player: Player, round: Round) {
  const { hasReward: alreadyReceived, hasMemberReward } = takenIn(server, player, round);
  const guildMemberReward = !hasMemberReward && !!memberRewardOf(server, player, round);
  const canReceivedReward = !alreadyReceived && !!rewardOf(server, player, round);
  return { canReceivedReward, alreadyReceived, guildMemberReward };
}

export const handlers: Handlers = {
  [CmdCode.DynamicRankActivityBuyInfo]({ activityId }, { server, player }) {
    const round = findRound(server, RankActivity, activityId);
    return { activityId, infos: round ? infosOf(server, player, round) : [] };
  },

  /**
   * Returns the ranks of the members of the player's guild. The reply is empty if the contest doesn't rank guilds,
   * because the client sends this request for every contest.
   */
  [CmdCode.DynamicGuildMemberRank]({ activityId }, { server, player }) {
    const round = findRound(server, RankActivity, activityId);
    // The type guard comes before `membersIn`, which needs a round of a guild contest.
    if (!round || !isOfGuilds(round)) return {};
    const { rankInfos, place, score, historyMax } = membersIn(server, player, round);
    // A place of 0 means unranked, and is sent as -1.
    return { rankInfos, curRank: place || -1, score, historyMax };
  },

  [CmdCode.DynamicRankActivityInfo]: (_, { server, player }) => ({
    list: roundsOf(server, RankActivity)
      .filter((round) => phaseOf(server, round) === rewarding)
      .map((round) => {
        // `claim` keeps the other two flags. The client gets `guildMemberReward` on its own as
        // well as merged into `canReceivedReward`.
        const { canReceivedReward, ...claim } = claimOf(server, player, round);
        return {
          activityId: round.activityId,
          ...claim,
          // True if the player can claim the reward for the rank or the reward for guild members.
          canReceivedReward: canReceivedReward || claim.guildMemberReward,
        };
      }),
  }),

  [CmdCode.DynamicRankActivityReward]({ activityId, guildReward }, call) {
    const { server, player } = call;
    const round = checkRound(server, RankActivity, activityId, [rewarding]);
    const taken = takenIn(server, player, round);
    // One request serves both rewards: `guildReward` selects the function here and the matching
    // mark below, so claiming one leaves the other open.
    const reward = (guildReward ? memberRewardOf : rewardOf)(server, player, round);
    const mark = guildReward ? 'hasMemberReward' : 'hasReward';
    if (!reward) throw error(NOT_DONE);
    if (taken[mark]) throw error(CLAIMED);
    // Changes the stored record, so a repeated request ends in `CLAIMED`.
    taken[mark] = true;
    return { activityId, reward: call.give(reward) };
  },

  [CmdCode.DynamicRankActivityBuy]({ activityId, refId = 0, buyCount = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, RankActivity, activityId);
    const gift = round.activity.tables.rankActivityGiftRef?.find((gift) => gift.refId === refId);
    // A gift with a product id has to be paid for through `offers`, and is refused here.
    if (!gift || gift.productId) throw error(BAD_REQUEST);
    // The limit is checked before the price is taken, and `hand` counts the purchase last. A
    // refusal at either step therefore leaves the count unchanged.
    checkLimit(server, player, round, gift, buyCount);
    if (gift.cost) call.take(gift.cost, buyCount);
    return hand(server, player, round, gift, buyCount);
  },

  // ---- milestones, including those of cross-server contests

  [CmdCode.RankStageInfo]({ activityId }, { server, player }) {
    const round = findStaged(server, activityId);
    return { activityId, rewardIds: round ? takenIn(server, player, round).stages : [] };
  },

  [CmdCode.RankStageReward]({ activityId, rewardId = 0 }, call) {
    const round = checkContest(call.server, activityId);
    const { stages } = takenIn(call.server, call.player, round);
    // Searches only the milestones that the score has reached, so an unknown id and one that is
    // still out of reach both end in `NOT_DONE`.
    const stage = reachedIn(call.server, call.player, round).find(({ refId }) => refId === rewardId);
    if (!stage) throw error(NOT_DONE);
    if (stages.includes(rewardId)) throw error(CLAIMED);
    // `stages` is the stored list, so pushing to it is what records the claim.
    stages.push(rewardId);
    return { activityId, rewardId, reward: call.give(stage.reward) };
  },

  [CmdCode.RankStageAllReward]({ activityId }, call) {
    const round = checkContest(call.server, activityId);
    // Has to run before the reply is built, because `rewardIds` should include the milestones
    // claimed just now. An empty result means that none was open.
    const open = takeStages(call.server, call.player, round);
    if (!open) throw error(NOT_DONE);
    return { activityId, rewardIds: takenIn(call.server, call.player, round).stages, reward: call.give(open) };
  },
};

/** Finds a contest that has milestones. */
function findStaged(server: GameServer, activityId: string | undefined) {
  const round = findContest(server, activityId);
  return round?.activity.tables.rankStageRef && round;
}

/** Finds a contest with milestones. Refuses the request if the contest has closed. */
function checkContest(server: GameServer, activityId: string | undefined) {
  const round = findStaged(server, activityId);
  // Milestones stay claimable in the rewarding phase, after play has ended.
  if (!round || ![ongoing, rewarding].includes(phaseOf(server, round))) throw error(OVER);
  return round;
}

/**
 * A purchase may reach the limit exactly. With a limit of 5 and 3 bought, 2 more pass, but 3 more
 * give 6 and are refused.
 */
function checkLimit(server: GameServer, player: Player, round: Round, gift: RankGiftRef, count: number) {
  if ((takenIn(server, player, round).bought[gift.refId] ?? 0) + count > gift.count) throw error(USED_UP);
}

/**
 * Records the purchase, gives the items, and returns the reply with the new counts. It neither
 * checks the limit nor takes a price, so callers have to do that beforehand.
 */
function hand(server: GameServer, player: Player, round: Round, gift: RankGiftRef, count: number) {
  const { bought } = takenIn(server, player, round);
  bought[gift.refId] = (bought[gift.refId] ?? 0) + count;
  const reward = server.give(player, gift.reward, count);
  return { activityId: round.activityId, infos: infosOf(server, player, round), reward };
}

/**
 * Finds the contest that a product belongs to. For product 2401, that is the round of
 * `recruitRace` and the gift with `refId` 3. The gift is always found, because `giftsOf` puts the
 * given id into its third row; the round can be undefined.
 */
function soldBy(server: GameServer, productId: number) {
  const round = roundsOf(server, RankActivity).find(({ activity }) =>
    activity.tables.rankActivityGiftRef?.some((gift) => gift.productId === productId),
  );
  const gift = giftsOf(productId).find((gift) => gift.productId === productId) as RankGiftRef;
  return { round, gift };
}

export const offers: Feature['offers'] = {
  [CmdPayType.DynamicRankActivityType]: {
    products: Object.values(contests).map((contest, index) =>
      priced(PRODUCTS + index, `${nameOf(contest)}助力金包`, 1200),
    ),
    check(server, player, { id }) {
      const { round, gift } = soldBy(server, id);
      // Stricter than the milestones: paid gifts are sold only while the contest is still being
      // played.
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      checkLimit(server, player, round, gift, 1);
    },
    deliver(server, player, { id }) {
      const { round, gift } = soldBy(server, id);
      // A payment has no request to reply to, so the result is pushed to the client. It has the
      // same content as the reply to `DynamicRankActivityBuy`.
      if (round) server.tell(player, CmdCode.DynamicRankActivityBuyBc, hand(server, player, round, gift, 1));
    },
  },
};
