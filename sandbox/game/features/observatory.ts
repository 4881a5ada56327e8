/**
 * Server side of the observatory (观星): players do tasks and pass outfit contests for stars, with which they win a suit.
 * There are several skies. Each is a timed activity with its own stars and suit.
 */
import type { ClothingStageRef } from '../../../src/core/config/ClothingStageRefMgr';
import { Day, Hour, Minute } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import type { CmdObservatoryFeastInfo, CmdObsInfo } from '../../../src/gen/proto/observatory_pb';
import type { ObservatoryShopRef, ObservatoryStageRef } from '../../../src/model/observatory/observatoryTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { IN_TURN, type Sky, skies } from '../../tables/support/skies';
import { fitOf, isPass, productsOf, tablesOf } from '../../tables/support/skyRound';
import { stack, stackOf, stacks } from '../../tables/support/stacks';
import { type Activity, checkRound, findRound, phaseOf, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import { describePlayer } from '../describePlayer';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { clothingStageRef, judgeOutfit } from '../judge';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, USED_UP } from '../refusals';
import { claimIn, kindsOf, leftOf, taskIn } from '../roundTasks';
import { sayAs } from './chat';
import { checkLook } from './dress';
import { entry } from './rank';

declare global {
  interface Deeds {
    /**
     * Counts the star readings (fortunes told from the stars) that the player has given to guests of the observatory.
     */
    reading: true;
    /**
     * Counts the stars that the player has won in outfit contests of the observatory: in total, and separately for new
     * and for repeated activities.
     */
    starlight: true;
  }
}

// Error codes. The data table `ResultCodeRef` has their texts.
const [SIGNED, FEW_STARS, UNPAID, LOCKED, UNWON] = [2121, 2122, 2123, 2124, 2125];
const [ENDED, NO_GIFTS, HAD_ONE, HAD_ALL, INCOMPLETE, HELD, INVITED] = [2126, 2127, 2128, 2129, 2130, 2131, 2132];

const { observatory } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;

const SIGN_DAYS = 7;
/**
 * Daily limits: free attempts at stages, free star readings (an astrology quiz), and additional star readings that can
 * be bought.
 */
const [CHALLENGES, READINGS, MORE_READINGS] = [5, 3, 3];
/**
 * Quick clear gives the rewards of a passed stage again without playing it. This is the maximum number of times
 * per request.
 */
const MOST_SWEEPS = 10;
const WHOLE = 10_000;
/**
 * Results of a star reading (an astrology quiz), by the number of right answers. Each lists the change to the number of
 * stars won in later stages (1000 means 10 % more), the stars that the player gets at once, and other items.
 */
const readings = [
  [-1000, 10, '1_100005_100'],
  [1000, 15, '1_100005_200'],
  [3000, 25, '1_100005_300,1_200011_1'],
] as const;
const FEAST_STARS = 12;
/** Milliseconds between two simulated guests at a feast. */
const GUEST_EVERY = 6 * Minute;
/** Greatest share of a feast's gifts that simulated guests take. */
const TOWN_TAKES = 0.5;
/** How many simulated players of each server hold feasts. They take turns. */
const HOSTS = 90;

interface Own {
  signDays: number;
  claimed: number[];
  /** Task progress that was last sent to the client, by the task's id. */
  told: Record<number, number>;
  hasPass: boolean;
  /** Levels of the star track (rewards for collecting stars) whose reward the player has claimed. */
  levels: number[];
  /** How often the player has bought each shop item that has no daily limit, by its id. */
  bought: Record<number, number>;
  stages: Record<number, { passed: boolean; stars: number; score: number }>;
  /** Change to the number of stars won in stages, from the player's last astrology quiz: 1000 means 10 % more. */
  addition: number;
  /** Ids of the players at whose feasts the player has taken a gift. */
  gifts: number[];
}

const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({
    signDays: 0,
    claimed: [],
    told: {},
    hasPass: false,
    levels: [],
    bought: {},
    stages: {},
    addition: 0,
    gifts: [],
  }));

const tableIn = <Name extends keyof ActivityTables>({ activity }: Round, name: Name) =>
  (activity.tables[name] ?? []) as readonly ActivityTables[Name][];
const configIn = (round: Round) => tableIn(round, 'observatoryConfigRef')[0];

// ---- schedule of the activity rounds

const [PLAYED, AWARDED] = [7 * Day, Day];
/** Schedule of observatory activities that repeat earlier ones. All of them take place at the same time. */
const encore = { played: 3 * Day, pause: 4 * Day };

const activityOf = (sky: Sky): Activity => {
  const tables = tablesOf(sky);
  const turn = PLAYED + AWARDED;
  const inTurn = { played: PLAYED, awarded: AWARDED, pause: (IN_TURN - 1) * turn, since: (sky.type - 1) * turn };
  return {
    type: observatory,
    shown: {
      activityName: `观星·${sky.title}`,
      description: `循着星轨，集齐「${sky.suit.name}」的各个部件。`,
    },
    ...(sky.type > IN_TURN ? encore : inTurn),
    currency: [sky.starId],
    counts: kindsOf(tables.observatoryTaskRef),
    counted: tellTasks,
    unclaimed,
    tables,
  };
};

export const activities: Feature['activities'] = Object.fromEntries(
  skies.map((sky) => [`observatory${sky.type}`, activityOf(sky)]),
);

/** Finds the activity round of a request. Refuses the request if the round is over or the player's level is too low. */
function openRound({ server, player }: Call, activityId: string | undefined, phases = [ongoing]) {
  const round = checkRound(server, observatory, activityId, phases);
  requireLevelOf(player, configIn(round).fnId);
  return round;
}

const askedFor = (server: GameServer, activityId: string | undefined) => {
  const asked = findRound(server, observatory, activityId);
  return activityId ? (asked ? [asked] : []) : roundsOf(server, observatory);
};

// ---- the player's counters and state

const signName = ({ activityId }: Round) => `observatory sign ${activityId}`;
const challengeName = ({ activityId }: Round) => `observatory stage ${activityId}`;
const readingName = ({ activityId }: Round) => `observatory reading ${activityId}`;
const moreName = ({ activityId }: Round) => `observatory more readings ${activityId}`;
const shopName = ({ activityId }: Round, refId: number) => `observatory shop ${activityId} ${refId}`;

const challengesLeft = (server: GameServer, player: Player, round: Round) =>
  CHALLENGES - server.used(player, challengeName(round));
const readingsLeft = (server: GameServer, player: Player, round: Round) =>
  READINGS + server.used(player, moreName(round)) - server.used(player, readingName(round));

function boughtOf(server: GameServer, player: Player, round: Round, { refId, resetType }: ObservatoryShopRef) {
  return resetType ? server.used(player, shopName(round, refId)) : (ownIn(server, player, round).bought[refId] ?? 0);
}

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdObsInfo> {
  const own = ownIn(server, player, round);
  return {
    activityId: round.activityId,
    sign: !server.used(player, signName(round)),
    signDays: own.signDays,
    tasks: tableIn(round, 'observatoryTaskRef').map((task) => taskOf(server, player, round, task.refId)),
    easyPassActive: own.hasPass,
    easyPassRewardLevels: own.levels,
    shops: tableIn(round, 'observatoryShopRef').map((row) => ({
      refId: row.refId,
      count: boughtOf(server, player, round, row),
    })),
    stages: Object.keys(own.stages).map((refId) => stageOf(own, Number(refId))),
    stageCount: challengesLeft(server, player, round),
    astrologyCount: readingsLeft(server, player, round),
    astrologyBuyCount: MORE_READINGS - server.used(player, moreName(round)),
    addition: own.addition,
    feastOpen: feastsIn(server, round, player.serverId).some(({ host }) => host === player.playerId),
    feastGiftCount: own.gifts.length,
  };
}

// ---- tasks

function taskOf(server: GameServer, player: Player, round: Round, refId: number) {
  const row = tableIn(round, 'observatoryTaskRef').find((task) => task.refId === refId);
  if (!row) throw error(BAD_REQUEST);
  const { taskId, ...task } = taskIn(server, player, round, row, ownIn(server, player, round).claimed);
  return { ...task, taskRefId: taskId };
}

/** Tells the client about tasks whose progress has changed. */
function tellTasks(server: GameServer, player: Player, round: Round) {
  const { told } = ownIn(server, player, round);
  for (const { refId } of tableIn(round, 'observatoryTaskRef')) {
    const info = taskOf(server, player, round, refId);
    if ((told[refId] ?? 0) === Number(info.progress)) continue;
    told[refId] = Number(info.progress);
    server.tell(player, CmdCode.ObservatoryTaskBc, { activityId: round.activityId, info });
  }
}

// ---- star track: rewards for collecting stars

const reachedBy = (player: Player, round: Round, more = 0) => {
  const stars = (player.items[configIn(round).itemRefId] ?? 0) + more;
  return tableIn(round, 'observatoryEasyPassRef').filter(({ needExp }) => needExp <= stars);
};

/**
 * Returns the unclaimed rewards for tasks and for collecting stars. Stars that the player could still claim for tasks
 * are counted as collected, but aren't returned.
 */
function unclaimed(server: GameServer, player: Player, round: Round) {
  const own = ownIn(server, player, round);
  const tasks = leftOf(server, player, round, tableIn(round, 'observatoryTaskRef'), own.claimed).split(',');
  const isStars = (gift: string) => gift.startsWith(`1_${configIn(round).itemRefId}_`);
  const stars = tasks.filter(isStars).reduce((sum, gift) => sum + stackOf(gift)[1], 0);
  const levels = reachedBy(player, round, stars).filter(
    ({ level, active }) => !own.levels.includes(level) && (!active || own.hasPass),
  );
  const gifts = [...levels.map(({ reward }) => reward), ...tasks.filter((gift) => !isStars(gift))];
  const left = gifts.filter(Boolean).join(',');
  own.levels.push(...levels.map(({ level }) => level));
  return left || undefined;
}

// ---- stages

const stageOf = ({ stages }: Own, refId: number) => ({
  refId,
  starCount: stages[refId]?.stars ?? 0,
  passed: stages[refId]?.passed ?? false,
});

/** Returns a stage. Refuses the request if the player hasn't passed the stage before it. */
function openStage(call: Call, round: Round, refId: number) {
  const rows = tableIn(round, 'observatoryStageRef');
  const stage = rows.find((row) => row.refId === refId);
  const before = rows.find((row) => row.refId === stage?.preStageRefId);
  if (!stage) throw error(BAD_REQUEST);
  const own = ownIn(call.server, call.player, round);
  const known = own.stages[before?.refId ?? 0];
  const isOpen = !before || (before.preStageRefId ? (known?.stars ?? 0) > 0 : !!known?.passed);
  if (!isOpen) throw error(LOCKED);
  return { stage, own };
}

const isStory = ({ preStageRefId, nextStageRefId }: ObservatoryStageRef) => !preStageRefId || !nextStageRefId;

/** Pays for attempts at a stage: uses up the day's free attempts first, then takes items for the others. */
function challenge(call: Call, round: Round, { cost }: ObservatoryStageRef, count: number) {
  const free = Math.min(count, Math.max(0, challengesLeft(call.server, call.player, round)));
  if (count > free) call.take(cost, count - free);
  if (free) call.use(challengeName(round), CHALLENGES, 'day', free);
}

/**
 * Gives the rewards of a stage. They depend on the result of the outfit contest (`stars`, 1 to 3) and on the `addition`
 * that the player won in the last astrology quiz.
 */
function drop(call: Call, round: Round, stage: ObservatoryStageRef, stars: number) {
  const { addition } = ownIn(call.server, call.player, round);
  const count = Math.round((stage.starCount * stars * (WHOLE + addition)) / WHOLE);
  return [...call.give([[configIn(round).itemRefId, count]]), ...call.give(stage.reward, stars)];
}

/**
 * Counts the stars that the player has won. They are also the score in a ranking contest, unless this activity only
 * repeats an earlier one (`feedback` is 1).
 */
function won({ server, player }: Call, round: Round, stars: number) {
  server.count(player, 'starlight', stars, configIn(round).feedback);
}

/**
 * Quick clear: gives the rewards for the player's best result in a passed stage several times, without a new contest.
 */
function sweep(call: Call, round: Round, stage: ObservatoryStageRef, { stages }: Own, times: number) {
  const { stars = 0 } = stages[stage.refId] ?? {};
  if (!stars) throw error(UNWON);
  if (times > MOST_SWEEPS) throw error(BAD_REQUEST);
  challenge(call, round, stage, times);
  const rewards = Array.from({ length: times }, (_, index) => ({
    count: index + 1,
    reward: drop(call, round, stage, stars),
  }));
  won(call, round, stars * times);
  return rewards;
}

/** Enters an outfit in the contest of a stage, and saves the result if it is the player's best. */
function compete(call: Call, round: Round, stage: ObservatoryStageRef, { stages }: Own, clothes: number[]) {
  const { server, player } = call;
  checkLook(player, clothes);
  challenge(call, round, stage, 1);
  const battleInfo = judgeOutfit(clothes, clothingStageRef(stage.conditionRefId) as ClothingStageRef);
  const star = battleInfo.star ?? 0;
  const score = (battleInfo.scoreInfo ?? []).reduce((sum, part) => sum + Number(part.score ?? 0), 0);
  const best = stages[stage.refId];
  stages[stage.refId] = {
    passed: star > 0 || !!best?.passed,
    stars: Math.max(star, best?.stars ?? 0),
    score: Math.max(score, best?.score ?? 0),
  };
  server.count(player, 'contest');
  const rewards = star ? drop(call, round, stage, star) : [];
  if (star) won(call, round, star);
  return { battleInfo, rewards };
}

export const handlers: Handlers = {
  [CmdCode.ObservatoryInfo]: ({ activityId }, { server, player }) => ({
    infos: askedFor(server, activityId).map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.ObservatorySign]({ activityId }, call) {
    const round = openRound(call, activityId);
    const own = ownIn(call.server, call.player, round);
    if (own.signDays >= SIGN_DAYS || call.used(signName(round))) throw error(SIGNED);
    call.use(signName(round), 1);
    own.signDays++;
    const row = tableIn(round, 'observatorySignRef').find(({ day }) => day === own.signDays);
    return { activityId, signDays: own.signDays, rewards: call.give(row?.reward ?? '') };
  },

  [CmdCode.ObservatoryTaskReward]({ activityId, taskRefId = 0 }, call) {
    const { server, player } = call;
    const round = openRound(call, activityId, [ongoing, rewarding]);
    const task = tableIn(round, 'observatoryTaskRef').find(({ refId }) => refId === taskRefId);
    const reward = claimIn(server, player, round, task, ownIn(server, player, round).claimed);
    return { activityId, info: taskOf(server, player, round, taskRefId), rewards: call.give(reward) };
  },

  [CmdCode.ObservatoryEasyPassReward]({ activityId, level = 0 }, call) {
    const round = openRound(call, activityId, [ongoing, rewarding]);
    const own = ownIn(call.server, call.player, round);
    const row = reachedBy(call.player, round).find((one) => one.level === level);
    if (own.levels.includes(level)) throw error(CLAIMED);
    if (!row) throw error(FEW_STARS);
    if (row.active && !own.hasPass) throw error(UNPAID);
    own.levels.push(level);
    return { activityId, level, rewards: call.give(row.reward) };
  },

  [CmdCode.ObservatoryShopBuy]({ activityId, refId = 0, count = 1 }, call) {
    const round = openRound(call, activityId);
    const row = tableIn(round, 'observatoryShopRef').find((one) => one.refId === refId);
    if (!row || row.productId) throw error(BAD_REQUEST);
    if (boughtOf(call.server, call.player, round, row) + count > row.count) throw error(USED_UP);
    if (row.cost) call.take(row.cost, count);
    buy(call.server, call.player, round, row, count);
    const rewards = call.give(row.reward, count);
    return { activityId, refId, count: boughtOf(call.server, call.player, round, row), rewards };
  },

  // ---- stages

  /** Marks a story scene as passed. The client also sends this request when the player watches a passed scene again. */
  [CmdCode.ObservatoryStagePass]({ activityId, refId = 0 }, call) {
    const round = openRound(call, activityId);
    const { stage, own } = openStage(call, round, refId);
    if (!isStory(stage)) throw error(BAD_REQUEST);
    own.stages[refId] = { passed: true, stars: 0, score: 0 };
    return { activityId, stageInfo: stageOf(own, refId) };
  },

  [CmdCode.ObservatoryStageBattle]({ activityId, refId = 0, clothingRefId = [], quickCount = 0 }, call) {
    const round = openRound(call, activityId);
    const { stage, own } = openStage(call, round, refId);
    if (isStory(stage)) throw error(BAD_REQUEST);
    const outcome = quickCount
      ? { quickReward: sweep(call, round, stage, own, quickCount) }
      : compete(call, round, stage, own, clothingRefId);
    const left = challengesLeft(call.server, call.player, round);
    return { activityId, stageInfo: stageOf(own, refId), quickCount: left, ...outcome };
  },

  [CmdCode.ObservatoryStageRank]({ activityId, stageRefId = 0 }, { server, player }) {
    const round = findRound(server, observatory, activityId);
    if (!round) return {};
    const places = server.world.players
      .filter(({ openId, serverId }) => openId && serverId === player.serverId)
      .map((one) => ({ player: one, score: ownIn(server, one, round).stages[stageRefId]?.score ?? 0 }))
      .filter(({ score }) => score > 0);
    return { infos: places.sort((a, b) => b.score - a.score).map((place) => entry(server, place)) };
  },

  // ---- star readings for guests

  [CmdCode.ObservatoryAstrology]({ activityId, chooseParam = '' }, call) {
    const round = openRound(call, activityId);
    const fit = fitOf(chooseParam);
    if (fit === undefined) throw error(BAD_REQUEST);
    if (readingsLeft(call.server, call.player, round) <= 0) throw error(USED_UP);
    call.use(readingName(round), Infinity);
    const [addition, stars, gifts] = readings[fit];
    ownIn(call.server, call.player, round).addition = addition;
    call.server.count(call.player, 'reading');
    return { activityId, addition, rewards: call.give(`${stack(configIn(round).itemRefId, stars)},${gifts}`) };
  },

  [CmdCode.ObservatoryAstrologyBuyCount]({ activityId, count = 1 }, call) {
    const round = openRound(call, activityId);
    if (call.used(moreName(round)) + count > MORE_READINGS) throw error(USED_UP);
    call.take(configIn(round).astrologyCost, count);
    call.use(moreName(round), MORE_READINGS, 'day', count);
    return { activityId, count: readingsLeft(call.server, call.player, round) };
  },

  // ---- feasts

  [CmdCode.ObservatoryFeastList]: ({ activityId }, { server, player }) => ({
    feastInfos: askedFor(server, activityId).map((round) => ({
      activityId: round.activityId,
      feastInfos: feastsIn(server, round, player.serverId).map((feast) => feastOf(server, player, round, feast)),
    })),
  }),

  [CmdCode.ObservatoryFeastStart]({ activityId, clothingRefIds = [] }, call) {
    const { server, player } = call;
    const round = openRound(call, activityId);
    if (configIn(round).feedback) throw error(BAD_REQUEST);
    if (feastsIn(server, round, player.serverId).some(({ host }) => host === player.playerId)) throw error(HELD);
    const { suitRefId } = configIn(round);
    const suit = skies.find((sky) => sky.suit.id === suitRefId)?.suit;
    if (!suit?.garments.every(({ refId }) => player.items[refId])) throw error(INCOMPLETE);
    checkLook(player, clothingRefIds);
    const feast: Feast = { host: player.playerId, opened: call.now, look: [...clothingRefIds], takers: 0, invited: 0 };
    heldIn(server, round).push(feast);
    tellOthers(server, round, feast);
    server.later(call.now + GUEST_EVERY, 'observatory.guest', player, round.activityId);
    return { activityId, feastInfo: feastOf(server, player, round, feast) };
  },

  [CmdCode.ObservatoryFeastInvite]({ activityId }, call) {
    const { server, player } = call;
    const round = openRound(call, activityId);
    const feast = openFeast(server, round, player, player.playerId);
    if (call.now < feast.invited + configIn(round).inviteTime * Minute) throw error(INVITED);
    feast.invited = call.now;
    const link = { activityId: round.activityId, playerId: player.playerId };
    sayAs(server, player, ChatChannel.World, eGameServerMsgRefId.observatoryFeast, [player.nickname], link);
    return {};
  },

  [CmdCode.ObservatoryFeastGetGift]({ activityId, targetPlayerId = 0 }, call) {
    const { server, player } = call;
    const round = openRound(call, activityId);
    const feast = openFeast(server, round, player, targetPlayerId);
    const { giftCount, giftGetCount, itemRefId } = configIn(round);
    const { gifts } = ownIn(server, player, round);
    if (feast.host === player.playerId) throw error(BAD_REQUEST);
    if (gifts.includes(feast.host)) throw error(HAD_ONE);
    if (gifts.length >= giftGetCount) throw error(HAD_ALL);
    if (takenFrom(server, round, feast) >= giftCount) throw error(NO_GIFTS);
    feast.takers++;
    gifts.push(feast.host);
    tellTaken(server, round, feast);
    const rewards = call.give(stacks([itemRefId, FEAST_STARS], [100005, 200]));
    return { activityId, feastInfo: feastOf(server, player, round, feast), rewards };
  },
};

// ---- shop

function buy(server: GameServer, player: Player, round: Round, row: ObservatoryShopRef, count: number) {
  if (boughtOf(server, player, round, row) + count > row.count) throw error(USED_UP);
  if (row.resetType) return server.use(player, shopName(round, row.refId), row.count, 'day', count);
  const { bought } = ownIn(server, player, round);
  bought[row.refId] = (bought[row.refId] ?? 0) + count;
}

const skyOf = (product: number) => skies.find((sky) => productsOf(sky).some(({ id }) => id === product)) as Sky;

function soldIn(server: GameServer, product: number) {
  const { type } = skyOf(product);
  const round = roundsOf(server, observatory).find((one) => configIn(one).type === type);
  const row = round && tableIn(round, 'observatoryShopRef').find(({ productId }) => productId === product);
  return { round, row };
}

export const offers: Feature['offers'] = {
  [CmdPayType.observatoryType]: {
    products: skies.flatMap(productsOf),
    check(server, player, { id }) {
      const { round, row } = soldIn(server, id);
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      const isGone = row ? boughtOf(server, player, round, row) >= row.count : ownIn(server, player, round).hasPass;
      if (isGone) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const { round, row } = soldIn(server, id);
      if (!round) return;
      const { activityId } = round;
      if (isPass(id)) {
        ownIn(server, player, round).hasPass = true;
        server.tell(player, CmdCode.ObservatoryEasyPassActiveBc, { activityId });
      } else if (row) {
        buy(server, player, round, row, 1);
        const count = boughtOf(server, player, round, row);
        const rewards = server.give(player, row.reward);
        server.tell(player, CmdCode.ObservatoryShopChargeBc, { activityId, refId: row.refId, count, rewards });
      }
    },
  },
};

// ---- feasts

/** Feast where other players can take gifts. Players can hold a feast when they own the whole suit of the activity. */
interface Feast {
  host: number;
  opened: number;
  look: number[];
  /** How many real players have taken a gift. The number of simulated guests is calculated from the time instead. */
  takers: number;
  /** When the host last invited everybody in the chat, or 0 for never. */
  invited: number;
}

const feastTime = (round: Round) => configIn(round).feastTime * Minute;

/** Returns the stored feasts of an activity round, and deletes those of rounds that have closed. */
function heldIn(server: GameServer, { activityId }: Round) {
  const feasts = server.world.state<Record<string, Feast[]>>('observatoryFeasts', () => ({}));
  if (!feasts[activityId]) {
    for (const other of Object.keys(feasts)) if (!findRound(server, observatory, other)) delete feasts[other];
    feasts[activityId] = [];
  }
  return feasts[activityId];
}

/** Returns the feasts of a server. Simulated players hold feasts one after another, so that one is always open. */
function feastsIn(server: GameServer, round: Round, serverId: number): Feast[] {
  if (configIn(round).feedback) return [];
  const held = heldIn(server, round);
  const hostOf = (feast: Feast) => server.world.byId(feast.host);
  const now = Math.min(server.now(), round.endTime - 1);
  const slot = Math.floor((now - round.startTime) / feastTime(round));
  const { playerId: host } = server.neighbours.strangers(HOSTS, serverId)[slot % HOSTS];
  if (!held.some((feast) => feast.host === host)) {
    const look = configIn(round).suitRefId;
    const garments = skies.find(({ suit }) => suit.id === look)?.suit.garments ?? [];
    held.push({
      host,
      opened: round.startTime + slot * feastTime(round),
      takers: 0,
      invited: 0,
      look: garments.map(({ refId }) => refId),
    });
  }
  // Feasts of simulated players are only listed for some hours.
  const isKept = (feast: Feast) => hostOf(feast)?.openId || feast.opened > server.now() - 12 * Hour;
  return held.filter((feast) => hostOf(feast)?.serverId === serverId && isKept(feast));
}

const isOpen = (server: GameServer, round: Round, { opened }: Feast) => server.now() < opened + feastTime(round);

function openFeast(server: GameServer, round: Round, { serverId }: Player, host: number) {
  const feast = feastsIn(server, round, serverId).find((one) => one.host === host);
  if (!feast || !isOpen(server, round, feast)) throw error(ENDED);
  return feast;
}

/** Returns how many gifts of a feast have been taken. */
function takenFrom(server: GameServer, round: Round, { opened, takers }: Feast) {
  const until = Math.min(server.now(), opened + feastTime(round));
  const town = Math.min(Math.floor((until - opened) / GUEST_EVERY), configIn(round).giftCount * TOWN_TAKES);
  return Math.min(configIn(round).giftCount, takers + town);
}

function feastOf(server: GameServer, viewer: Player, round: Round, feast: Feast): Init<CmdObservatoryFeastInfo> {
  const host = server.world.byId(feast.host) as Player;
  return {
    playerDesc: describePlayer(server, host),
    clothingRefIds: feast.look,
    giftCount: takenFrom(server, round, feast),
    canReward: host !== viewer && !ownIn(server, viewer, round).gifts.includes(feast.host),
    openTime: BigInt(feast.opened),
    lastSendInvitedTime: BigInt(host === viewer ? feast.invited : 0),
  };
}

/** Returns all connected players who are on the same game server as the feast's host, except the host. */
const othersAt = (server: GameServer, { host }: Feast) =>
  server.world.players.filter(
    ({ openId, playerId, serverId }) =>
      openId && playerId !== host && serverId === server.world.byId(host)?.serverId && server.hears(playerId),
  );

function tellOthers(server: GameServer, round: Round, feast: Feast) {
  for (const player of othersAt(server, feast)) {
    const feastInfo = feastOf(server, player, round, feast);
    server.tell(player, CmdCode.ObservatoryFeastStartBc, { activityId: round.activityId, feastInfo });
  }
}

function tellTaken(server: GameServer, round: Round, feast: Feast) {
  const news = { activityId: round.activityId, playerId: feast.host, giftCount: takenFrom(server, round, feast) };
  const host = server.world.byId(feast.host);
  for (const player of [...(host ? [host] : []), ...othersAt(server, feast)])
    server.tell(player, CmdCode.ObservatoryFeastGetBc, news);
}

/** Called when a simulated guest comes to a player's feast. Tells all players how many gifts have been taken. */
export const due: Feature['due'] = {
  guest(server, host, activityId: string) {
    const round = findRound(server, observatory, activityId);
    const feast = round && heldIn(server, round).find((one) => one.host === host.playerId);
    if (!feast || !isOpen(server, round, feast)) return;
    tellTaken(server, round, feast);
    server.later(server.now() + GUEST_EVERY, 'observatory.guest', host, activityId);
  },
};

/** Starts the next feast of a simulated player if it is time for it, and tells all players. */
export const hourly: Feature['hourly'] = (server) => {
  for (const round of roundsOf(server, observatory)) {
    if (phaseOf(server, round) !== ongoing || configIn(round).feedback) continue;
    const known = heldIn(server, round).length;
    for (const serverId of SERVERS) feastsIn(server, round, serverId);
    for (const feast of heldIn(server, round).slice(known)) tellOthers(server, round, feast);
  }
};
