/**
 * Server side of the star tower (造星楼): each week, players let their outfits compete in duels to win a role in a theatre
 * play, and then act in this play.
 */
import { Day, Hour } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { ePlotTalent } from '../../../src/core/defs/ePlotTalent';
import type {
  CmdBuildingStarNewGlobalInfo,
  CmdBuildingStarNewPlay,
  CmdBuildingStarNewPlayerInfo,
  CmdBuildingStarNewRankPlayer,
  CmdBuildingStarNewSide,
  CmdBuildingStarNewTarget,
  CmdBuildingStarNewTopHistory,
} from '../../../src/gen/proto/buildingStarNew_pb';
import type { BuildingStarNewRankRewardRef } from '../../../src/model/buildingStar/BuildingStarNewRankRewardRefMgr';
import type { BuildingStarNewScoreRewardRef } from '../../../src/model/buildingStar/BuildingStarNewScoreRewardRefMgr';
import type { BuildingStarNewPlayRef } from '../../../src/model/buildingStar/newStarTables';
import { totalOf } from '../../../src/model/dress/judge';
import type { DialogueRef } from '../../../src/model/plot/config/DialogueRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdBuildingStarNewPKResult, CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { acts, buffs, costumes, scripts, stories } from '../../tables/support/newStarPlays';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { judgeOutfit, outfitJudge } from '../judge';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOBODY, NOT_DONE } from '../refusals';
import { weekdayOf } from '../serverZone';
import {
  AUDITION,
  addHeat,
  type Contender,
  clothingScoreOf,
  contendersIn,
  fix,
  HEAT,
  isTime,
  PLACES,
  PLAY,
  placeIn,
  type Report,
  roleOf,
  type Scheme,
  type Star,
  scriptOf,
  seasonAt,
  settings,
  starIn,
  starOf,
  starPlaces,
  totalScoreOf,
  windowOf,
} from '../stars';
import { findTalent } from '../talents';
import { fameOf } from './buildingStar';
import { checkLook } from './dress';
import { sendLetter } from './email';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the outfit duels that the player has fought in the star tower. */
    audition: true;
    /** Counts the acts that the player has performed in theatre plays. */
    perform: true;
  }
}

const UNDRESSED = 9871;
const AUDITIONS_OVER = 9872;
const BAD_TEAM = 9873;
const NO_PLAY = 9874;
const NO_ROLE = 9875;
const LATER_STAGE = 9876;
const NO_REPORT = 9877;
const NO_PLACE = 9879;

const { TYPE_PK_WIN: WON, TYPE_PK_LOST: LOST, TYPE_PK_DRAW: DRAW } = CmdBuildingStarNewPKResult;
const { AUDITION_NUM: ATTEMPT, ZI_MING: FAME } = eItem;

/**
 * Heat and fame that the player gets for a duel, by its result. Heat is the score of the week: players with the most
 * heat get the best roles. Fame lasts.
 */
const gains = { [WON]: [100, 12], [DRAW]: [50, 8], [LOST]: [-10, 5] } as const;
/**
 * Number of easy duels at the beginning of each season, which is a week. Opponents are weaker, and even a lost duel
 * increases the player's heat, the week's score.
 */
const EASY = 5;
/** Number of contenders of similar strength from whom the opponent is drawn: in easy duels, and in all other duels. */
const [EASY_CHOICE, CHOICE] = [4, 8];
const REPORTS = 20;
/** Shortest time between two messages that tell a player that others have overtaken them. */
const QUIET = 3 * Hour;
/** How many duels a day each simulated player starts against real players. */
const CHALLENGES = 2;
/** How many past plays the theatre lists. */
const HISTORY = 12;
const MINUTES = 120;
/** Score for a theatre act that consists of a story scene only, without an outfit contest. */
const STORY_SCORE = 100;
const [BETTER_STARS, OTHER_STARS] = [3, 2];

const SMALLEST = roleOf(PLACES)?.heat ?? 0;
const tiers = table<BuildingStarNewRankRewardRef>('BuildingStarNewRankRewardRef');
const scoreRewards = table<BuildingStarNewScoreRewardRef>('BuildingStarNewScoreRewardRef');
const lines = table<DialogueRef>('DialogueOtherRef');

export const startItems: Feature['startItems'] = { [ATTEMPT]: settings.pkCount };

export const refills: Feature['refills'] = { [ATTEMPT]: { minutes: MINUTES, most: () => settings.pkCount } };

/** The star tower is a timed activity whose rounds last a year. `stars.ts` divides the year into weekly seasons. */
export const activities: Feature['activities'] = {
  newStars: {
    type: CmdEnumActivityType.BuildingStarNew,
    shown: { activityName: '造星楼' },
    played: 365 * Day,
    tables: {
      buildingStarNewStyleRef: scripts,
      buildingStarNewPlayRef: acts,
      buildingStarNewPlayBuffRef: buffs,
      buildingStarNewClothingStageRef: costumes,
    },
  },
};

/** Allows players to buy certain items in the item shop if they had a good rank in last week's auditions. */
export const unlocks: Feature['unlocks'] = {
  11: (server, player, parameter) =>
    (placeIn(server, player, seasonAt(server) - 1)?.rank ?? PLACES + 1) <= Number(parameter),
};

// ---- data for the client

const globalInfo = (server: GameServer): Init<CmdBuildingStarNewGlobalInfo> => {
  const season = seasonAt(server);
  return { season, status: 1, refId: scriptOf(season).refId, serverIds: [...SERVERS] };
};

const playerInfo = ({ look, partners, hasReward, season }: Star): Init<CmdBuildingStarNewPlayerInfo> => ({
  clothingRefIds: look,
  partners,
  rankReward: hasReward,
  clothingScore: look.length ? clothingScoreOf(look, season) : 0,
});

function rankPlayer(
  server: GameServer,
  player: Player,
  { rank, heat }: { rank: number; heat: number },
): Init<CmdBuildingStarNewRankPlayer> {
  const { playerId, serverId, nickname: playerName, personality: playerPersonality, vipLevel } = player;
  return {
    rank,
    playerId,
    serverId,
    playerName,
    playerPersonality,
    vipLevel,
    score: heat,
    popularityLevel: fameOf(server, player).level,
    difficulty: roleOf(rank)?.difficulty ?? 0,
  };
}

function side({ nickname, serverId, personality, vipLevel }: Player, rank: number, scheme: Scheme) {
  return {
    serverId,
    playerName: nickname,
    playerPersonality: personality,
    vipLevel,
    rank,
    totalScore: totalScoreOf(scheme),
    clothingScore: scheme.clothingScore,
    partnerPercent: Math.round(scheme.percent * 100),
    clothingRefId: scheme.look,
  } satisfies Init<CmdBuildingStarNewSide>;
}

const target = (player: Player, scheme: Scheme): Init<CmdBuildingStarNewTarget> => ({
  playerName: player.nickname,
  serverId: player.serverId,
  totalScore: totalScoreOf(scheme),
  clothingScore: scheme.clothingScore,
  clothingRefIds: scheme.look,
  partners: scheme.partners,
});

const canClaim = (server: GameServer, player: Player) =>
  isTime(server, PLAY) && !starOf(server, player).hasReward && !!placeIn(server, player);

function opened({ server, player }: Call): Star {
  if (!isOpen(server, player, eFnId.BuildingStar)) throw error(CLOSED);
  return starOf(server, player);
}

// ---- outfit duels

/** Draws an opponent of similar strength. In the first duels of a season, the opponent is weaker if possible. */
function opponentOf(contenders: readonly Contender[], own: Contender, { duels, reports }: Star) {
  const strength = ({ scheme }: Contender) => totalScoreOf(scheme);
  const distance = (other: Contender) => Math.abs(strength(other) - strength(own));
  const others = contenders.filter(
    ({ player }) => player !== own.player && player.playerId !== reports.at(-1)?.enemyId,
  );
  const near = others.sort((a, b) => distance(a) - distance(b));
  const weaker = near.filter((other) => strength(other) < strength(own));
  const choice = duels < EASY && weaker.length ? weaker.slice(0, EASY_CHOICE) : near.slice(0, CHOICE);
  return choice[Math.floor(Math.random() * choice.length)];
}

const resultOf = (own: number, other: number) => (own > other ? WON : own < other ? LOST : DRAW);
const turned = { [WON]: LOST, [LOST]: WON, [DRAW]: DRAW };

function note(star: Star, report: Omit<Report, 'id'>) {
  star.reports.push({ id: ++star.lastReport, ...report });
  if (star.reports.length > REPORTS) star.reports.shift();
}

/** Adds a duel to the reports of the challenged player. Only the challenger gains or loses heat, the week's score. */
function noteChallenge(server: GameServer, player: Player, by: Contender, result: CmdBuildingStarNewPKResult) {
  const rank = placeIn(server, by.player)?.rank ?? -1;
  const heat = player.items[HEAT] ?? 0;
  const { scheme } = by;
  note(starOf(server, player), {
    result,
    enemyId: by.player.playerId,
    rank,
    heat,
    change: 0,
    time: server.now(),
    scheme,
  });
}

function duel(call: Call) {
  const { server, player, now } = call;
  const star = opened(call);
  if (!isTime(server, AUDITION)) throw error(AUDITIONS_OVER);
  if (!star.look.length) throw error(UNDRESSED);
  const contenders = contendersIn(server, star.season);
  const own = contenders.find((one) => one.player === player) as Contender;
  const enemy = opponentOf(contenders, own, star);
  if (!enemy) throw error(NOBODY);
  call.take([[ATTEMPT, 1]]);

  const [before, enemyRank] = [player, enemy.player].map((one) => placeIn(server, one)?.rank ?? -1);
  const result = resultOf(totalScoreOf(own.scheme), totalScoreOf(enemy.scheme));
  const [heat, fame] = gains[result];
  const originHeat = own.heat;
  // Once the player's heat (the week's score) is high enough for the smallest role, lost duels don't reduce it below
  // that limit.
  const floor = originHeat >= SMALLEST ? SMALLEST : 0;
  const changeHeat = star.duels < EASY ? Math.abs(heat) : Math.max(heat, floor - originHeat);
  const reward = call.give([...(changeHeat > 0 ? [[HEAT, changeHeat] as const] : []), [FAME, fame]]);
  if (changeHeat < 0) server.stack(player, HEAT, changeHeat);
  star.duels++;
  server.count(player, 'audition');
  note(star, {
    result,
    enemyId: enemy.player.playerId,
    rank: enemyRank,
    heat: originHeat,
    change: changeHeat,
    time: now,
    scheme: enemy.scheme,
  });
  if (enemy.player.openId) noteChallenge(server, enemy.player, own, turned[result]);

  const rank = placeIn(server, player)?.rank ?? -1;
  star.place = Math.max(0, rank);
  const from = (place: number) => (place > 0 ? place : PLACES + 1);
  return {
    self: side(player, rank, own.scheme),
    enemy: side(enemy.player, enemyRank, enemy.scheme),
    result,
    originHeat,
    changeHeat,
    rankChange: from(rank) - from(before),
    reward,
  };
}

/** Tells a player that others have overtaken them in the auditions since the client last got the player's rank. */
function tellPassed(server: GameServer, player: Player) {
  const star = starOf(server, player);
  if (!star.place || !isTime(server, AUDITION)) return;
  const places = starPlaces(server);
  const rank = places.find(({ playerId }) => playerId === player.playerId)?.rank ?? PLACES + 1;
  if (rank <= star.place) {
    star.place = rank;
    return;
  }
  if (server.now() < star.toldAt + QUIET) return;
  const ahead = places.findLast((place) => place.rank < rank);
  // 0 means that the player isn't ranked any more. Then no more messages about lost ranks are sent.
  star.place = rank > PLACES ? 0 : rank;
  star.toldAt = server.now();
  const playerName = ahead && server.world.byId(ahead.playerId)?.nickname;
  server.tell(player, CmdCode.BuildingStarNewHeatRankDownBc, { rank, playerName });
}

/**
 * Lets a simulated player challenge an online player to an outfit duel. Only the simulated player can gain heat, the
 * week's score.
 */
export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  if (!isTime(server, AUDITION) || server.used(neighbour, 'audition') >= CHALLENGES) return false;
  const contenders = contendersIn(server, seasonAt(server));
  const own = contenders.find((one) => one.player === neighbour);
  const guests = server.neighbours.guests();
  const guest = own && contenders.find((one) => guests.includes(one.player));
  if (!guest) return false;
  server.use(neighbour, 'audition', CHALLENGES);
  const result = resultOf(totalScoreOf(own.scheme), totalScoreOf(guest.scheme));
  addHeat(server, neighbour, Math.max(0, gains[result][0]));
  noteChallenge(server, guest.player, own, turned[result]);
  tellPassed(server, guest.player);
  return true;
};

// ---- theatre play

/** Returns the player's state in this week's theatre play, or refuses the request if they have no role in it. */
function playing(call: Call) {
  const star = opened(call);
  if (!isTime(call.server, PLAY)) throw error(NO_PLAY);
  const stages = stagesFor(call.server, call.player);
  if (!stages.length) throw error(NO_ROLE);
  return { star, play: star.play, stages };
}

/** Returns the acts of this week's theatre play for the player's role. The list is empty if the player has no role. */
function stagesFor(server: GameServer, player: Player): BuildingStarNewPlayRef[] {
  const role = roleOf(placeIn(server, player)?.rank ?? 0)?.difficulty;
  const { refId } = scriptOf(seasonAt(server));
  return acts.filter((act) => act.refId === refId && act.difficulty === role);
}

function playRecord(server: GameServer, player: Player, buffIds: number[] = []): Init<CmdBuildingStarNewPlay> {
  const { play } = starOf(server, player);
  const stages = stagesFor(server, player);
  // `difficulty` stands for the player's role. Roles are assigned when the auditions are over.
  const difficulty = isTime(server, PLAY) ? (stages[0]?.difficulty ?? 0) : 0;
  return {
    difficulty,
    curStage: play.current,
    passPlot: play.hasHeard,
    buffIds,
    scoreRewards: play.rewards,
    end: !!difficulty && stages.every(({ stageId }) => play.stages[stageId]),
    stages: Object.entries(play.stages).map(([stageId, stage]) => ({ stageId: Number(stageId), ...stage })),
  };
}

/** Saves the result of a theatre act. If the player has performed this act before, the better score counts. */
function perform(call: Call, stageId: number, star: number, score: number) {
  const { play } = starOf(call.server, call.player);
  const percent = play.buffs.reduce((sum, id) => sum + (buffs.find(({ refId }) => refId === id)?.effect ?? 0), 0);
  const whole = Math.floor((score * (100 + percent)) / 100);
  const before = play.stages[stageId];
  play.stages[stageId] = { star: Math.max(star, before?.star ?? 0), score: Math.max(whole, before?.score ?? 0) };
  Object.assign(play, { current: 0, hasHeard: false, buffs: [] });
  call.server.count(call.player, 'perform');
}

const totalScore = ({ play }: Star) => Object.values(play.stages).reduce((sum, { score }) => sum + score, 0);

/** Returns the IDs of the dialogue lines that the player can choose in a story scene. */
const choicesOf = (storyId: number) =>
  lines
    .filter(({ dialogueGroupId, talentPos }) => dialogueGroupId === storyId && talentPos === ePlotTalent.option)
    .flatMap(({ optionIds }) => optionIds.split(',').map(Number));

// ---- requests

export const handlers: Handlers = {
  [CmdCode.BuildingStarNewInfo]: (_, { server, player }) => {
    const fame = fameOf(server, player);
    return {
      globalInfo: globalInfo(server),
      playerInfo: playerInfo(starOf(server, player)),
      canRankReward: canClaim(server, player),
      curRank: placeIn(server, player)?.rank ?? -1,
      popularityLevel: fame.level,
      levelRewardRefIds: fame.rewards,
    };
  },

  [CmdCode.BuildingStarNewHeatRankInfo]({ season: asked }, { server, player }) {
    const season = asked || seasonAt(server);
    const places = starPlaces(server, season);
    const own = places.find(({ playerId }) => playerId === player.playerId);
    const heat = season === seasonAt(server) ? (player.items[HEAT] ?? 0) : 0;
    return {
      season,
      players: places.flatMap((place) => {
        const one = server.world.byId(place.playerId);
        return one ? rankPlayer(server, one, place) : [];
      }),
      myInfos: rankPlayer(server, player, own ?? { rank: -1, heat }),
    };
  },

  /**
   * Saves the clothes and the partners (talents) that a player has chosen for the duels. The clothes can be missing,
   * because players may choose partners first.
   */
  [CmdCode.BuildingStarNewLineUpSave]({ playerInfo: wanted }, call) {
    const { server, player } = call;
    const star = opened(call);
    const { clothingRefIds: look = [], partners = [] } = wanted ?? {};
    if (!isTime(server, AUDITION)) throw error(AUDITIONS_OVER);
    const isTeam = partners.length <= settings.partner && new Set(partners).size === partners.length;
    if (!isTeam || !partners.every((id) => findTalent(server, player, id))) throw error(BAD_TEAM);
    if (look.length) checkLook(player, look);
    Object.assign(star, { look: [...look], partners: [...partners] });
    return { playerInfo: playerInfo(star) };
  },

  [CmdCode.BuildingStarNewPkMatch]: (_, call) => duel(call),

  [CmdCode.BuildingStarNewBattleReport]: (_, { server, player }) => ({
    reports: starOf(server, player)
      .reports.toReversed()
      .flatMap((report) => {
        const enemy = server.world.byId(report.enemyId);
        if (!enemy) return [];
        return {
          uniqueId: report.id,
          pkResult: report.result,
          enemy: side(enemy, report.rank, report.scheme),
          originHeat: report.heat,
          changeHeat: report.change,
          time: BigInt(report.time),
          difficulty: roleOf(report.rank)?.difficulty ?? 0,
        };
      }),
  }),

  [CmdCode.BuildingStarNewViewReportTarget]({ uniqueId }, { server, player }) {
    const report = starOf(server, player).reports.find(({ id }) => id === uniqueId);
    const enemy = report && server.world.byId(report.enemyId);
    if (!enemy) throw error(NO_REPORT);
    return { target: target(enemy, report.scheme) };
  },

  /**
   * Returns the outfit and partners of a ranked player: from this season's auditions or, if the player has no rank
   * there, from last season's.
   */
  [CmdCode.BuildingStarNewViewRankPlayer]({ playerId = 0 }, { server }) {
    const player = server.world.byId(playerId);
    const season = seasonAt(server);
    const place = player && (placeIn(server, player, season) ?? placeIn(server, player, season - 1));
    if (!place) throw error(NOBODY);
    return { target: target(player, place.scheme) };
  },

  [CmdCode.BuildingStarNewGainRankReward](_, call) {
    const { server, player } = call;
    const star = opened(call);
    if (!isTime(server, PLAY)) throw error(NO_PLAY);
    if (star.hasReward) throw error(CLAIMED);
    const reward = placeReward(placeIn(server, player)?.rank);
    if (!reward) throw error(NO_PLACE);
    star.hasReward = true;
    return { playerInfo: playerInfo(star), reward: call.give(reward) };
  },

  [CmdCode.BuildingStarNewRankTopHistory]({ season: asked }, { server }) {
    const last = seasonAt(server) - 1;
    const seasons = Array.from({ length: last }, (_, index) => index + 1).slice(-HISTORY);
    return { infos: seasons.filter((season) => !asked || season === asked).map((season) => pastPlay(server, season)) };
  },

  // ---- theatre play

  [CmdCode.BuildingStarNewPlayInfo]: (_, { server, player }) => ({ play: playRecord(server, player) }),

  [CmdCode.BuildingStarNewPlayStart]({ stageId = 0 }, call) {
    const { play, stages } = playing(call);
    if (!stages.some((stage) => stage.stageId === stageId)) throw error(BAD_REQUEST);
    const next = stages.find((stage) => !play.stages[stage.stageId]);
    if (!play.stages[stageId] && next?.stageId !== stageId) throw error(LATER_STAGE);
    Object.assign(play, { current: stageId, hasHeard: false, buffs: [] });
    return { play: playRecord(call.server, call.player) };
  },

  [CmdCode.BuildingStarNewPlayProcess]({ chooseId = 0 }, call) {
    const { play, stages } = playing(call);
    const stage = stages.find(({ stageId }) => stageId === play.current);
    if (!stage || play.hasHeard) throw error(NOT_DONE);
    const choice = choicesOf(stage.plotId).indexOf(chooseId) + 1;
    if (chooseId && !choice) throw error(BAD_REQUEST);
    const isBetter = choice > 0 && choice === stories.find(({ id }) => id === stage.plotId)?.better;
    const [better, other] = buffs;
    if (choice) play.buffs.push((isBetter ? better : other).refId);
    const gained = [...play.buffs];
    play.hasHeard = true;
    if (stage.clothingStageRefId <= 0) perform(call, stage.stageId, isBetter ? BETTER_STARS : OTHER_STARS, STORY_SCORE);
    return { play: playRecord(call.server, call.player, gained) };
  },

  /** Scores the player's outfit for an act. If the outfit wins no star, the player can change it and try again. */
  [CmdCode.BuildingStarNewPlayBattle]({ clothingRefId = [] }, call) {
    const { play, stages } = playing(call);
    const stage = stages.find(({ stageId }) => stageId === play.current);
    const costume = costumes.find(({ refId }) => refId === stage?.clothingStageRefId);
    if (!stage || !costume || !play.hasHeard) throw error(NOT_DONE);
    checkLook(call.player, clothingRefId);
    const info = judgeOutfit(clothingRefId, costume);
    call.server.count(call.player, 'contest');
    if (info.star) perform(call, stage.stageId, info.star, totalOf(outfitJudge.judge(clothingRefId, costume)));
    return { play: playRecord(call.server, call.player), clothesStageRefId: costume.refId, info };
  },

  [CmdCode.BuildingStarNewPlayScoreReward]({ rewardId = 0 }, call) {
    const { star, play } = playing(call);
    const row = scoreRewards.find(({ refId }) => refId === rewardId);
    if (!row || totalScore(star) < row.score) throw error(NOT_DONE);
    if (play.rewards.includes(rewardId)) throw error(CLAIMED);
    play.rewards.push(rewardId);
    const reward = call.give(row.reward);
    return { play: playRecord(call.server, call.player), reward };
  },
};

function placeReward(rank = 0) {
  const tier = tiers.find((row) => {
    const [first, last] = row.rank.split('#').map(Number);
    return first <= rank && rank <= last;
  });
  return tier && [tier.reward, tier.designation].filter(Boolean).join();
}

function pastPlay(server: GameServer, season: number): Init<CmdBuildingStarNewTopHistory> {
  const [first] = starPlaces(server, season);
  const top = first?.rank === 1 && server.world.byId(first.playerId);
  const [openTime, closeTime] = [windowOf(server, AUDITION, season).start, windowOf(server, PLAY, season).end - 1];
  return {
    season,
    playName: scriptOf(season).scriptName,
    openTime: BigInt(openTime),
    closeTime: BigInt(closeTime),
    top: top ? { playerName: top.nickname, serverId: top.serverId, clothingRefId: first.scheme.look } : undefined,
  };
}

// ---- weekly schedule

const MONDAY = 1;

export const hourly: Feature['hourly'] = (server, hour) => {
  const season = seasonAt(server);
  if (hour === 0 && weekdayOf(server.now()) === MONDAY) fix(server, season - 1);
  else if (windowOf(server, AUDITION).end <= server.now()) fix(server, season);
  for (const player of server.neighbours.guests()) if (starIn(player, season)) tellPassed(server, player);
};

/**
 * At the beginning of each weekly season, mails the player last season's unclaimed rewards, and resets their heat, the
 * week's score.
 */
export const daily: Feature['daily'] = (server, player) => {
  if (weekdayOf(server.now()) !== MONDAY || !player.openId) return;
  const season = seasonAt(server);
  const last = starIn(player, season - 1);
  const goods = last && leftIn(server, player, last);
  if (goods) {
    const text = '《{0}》已经落幕，您还没有领取的奖励随信奉上。新的剧本，正在等人来演。';
    sendLetter(server, player, { title: '戏班来信', text, values: [scriptOf(season - 1).scriptName], goods });
  }
  const heat = player.items[HEAT] ?? 0;
  if (heat) server.stack(player, HEAT, -heat);
  if (last || server.hears(player.playerId)) {
    const star = starOf(server, player);
    server.tell(player, CmdCode.BuildingStarNewInfoBc, {
      globalInfo: globalInfo(server),
      playerInfo: playerInfo(star),
    });
  }
};

function leftIn(server: GameServer, player: Player, star: Star) {
  const left = [star.hasReward ? undefined : placeReward(placeIn(server, player, star.season)?.rank)];
  const score = totalScore(star);
  for (const row of scoreRewards)
    if (row.score <= score && !star.play.rewards.includes(row.refId)) left.push(row.reward);
  return left.filter(Boolean).join();
}
