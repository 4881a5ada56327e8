/**
 * Server side of soulmate chapters (蜜会): players read story scenes about a soulmate, a character whose affection they
 * win, and pass outfit contests between the scenes.
 */
import type { ClothingStageRef } from '../../../src/core/config/ClothingStageRefMgr';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { eSoulmateStageType } from '../../../src/core/defs/eSoulmateStageType';
import { eStars } from '../../../src/core/defs/eStars';
import type { CmdSoulmateChapterVO } from '../../../src/gen/proto/soulmate_pb';
import { thresholdsOf } from '../../../src/model/dress/judge';
import type { SoulmateChapterRef } from '../../../src/model/soulmate/config/SoulmateChapterRefMgr';
import type { SoulmateStageRef } from '../../../src/model/soulmate/config/SoulmateStageRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, table } from '../../tables';
import { starReward } from '../../tables/honeyClub';
import { intimacyOf } from '../../tables/soulmate';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { clothingStageRef, judgeOutfit } from '../judge';
import type { Player } from '../Player';
import { CLAIMED } from '../refusals';
import { circleOf, findSoulmate, soulmateOf } from '../soulmates';
import { destiny } from './destiny';
import { checkLook } from './dress';
import { entry } from './rank';

/**
 * Decides which chapters and stages a player may enter, plays them, and pays stage and chapter
 * rewards. One Clubs record per player holds the best results, the claimed chapter rewards and the
 * chapters already announced. Whether something is open is worked out afresh from that record and
 * the soulmate's intimacy. Playing a stage or claiming its reward starts in openStage, which
 * supplies the progress entry that the handler then changes. Reading a scene can raise intimacy
 * and complete a chapter, so announce runs afterwards.
 */
declare global {
  interface Deeds {
    /**
     * Number of times that the player has played a stage of a soulmate's chapters: a story scene or an outfit contest.
     */
    club: true;
  }
}

const CLOSED_STAGE = 1965;
const NOTHING_TO_CLAIM = 1966;
const FEW_STARS = 1967;
const UNKNOWN = 1968;

/** Intimacy gained with the soulmate when the player reads a story scene for the first time. */
const SCENE_INTIMACY = 30;
/** How many simulated players are on the leaderboard of each outfit contest. */
const RIVALS = 24;
/**
 * Number of places sent when the client doesn't ask for the complete leaderboard.
 */
const PODIUM = 3;

/** Best result of a player in one stage. */
interface Progress {
  passed: boolean;
  /**
   * Only contests raise this; it stays 0 for story scenes.
   */
  stars: number;
  /**
   * Kept separately from the stars, so the two bests may come from different attempts.
   */
  score: number;
  /** True if the reward for three stars has been claimed. */
  claimed: boolean;
}

interface Clubs {
  stages: Record<number, Progress>;
  /** Ids of the chapters whose reward has been claimed. */
  claimed: number[];
  /** Ids of the open chapters that the client has been told about, so that each is announced only once. */
  known: number[];
}

const chapters = table<SoulmateChapterRef>('SoulmateChapterRef');
const stages = table<SoulmateStageRef>('SoulmateStageRef');
const { Privige1, Privige3, Privige4 } = eDestinyPrivigeEffect;
const DAILY = constant('SOULMATE_STAGE_DAILY_COUNT');
const SWEEP_STARS = constant('SOULMATE_QUICK_PASS_STAR');

/**
 * Callers change the returned object in place and never save it, so they depend on stateOf handing
 * back the stored object.
 */
const clubsOf = (server: GameServer, player: Player) =>
  server.stateOf<Clubs>(player, 'honeyClub', () => ({ stages: {}, claimed: [], known: [] }));

const stagesOf = (chapterRefId: number) => stages.filter((stage) => stage.chapterRefId === chapterRefId);
const isContest = ({ type }: SoulmateStageRef) => type === eSoulmateStageType.reloading;
/**
 * Key of a stage's play counter. Playing and listing must use the same key, and each stage has its
 * own, so its daily limit is separate.
 */
const playsName = (stageRefId: number) => `club${stageRefId}`;

// ---- soulmate chapters

function isPassed({ stages: known }: Clubs, chapterRefId: number) {
  // A stage that was never tried has no entry and keeps the chapter unpassed. A chapter without
  // stages counts as passed.
  return stagesOf(chapterRefId).every(({ refId }) => known[refId]?.passed);
}

/** Returns true if the player has enough intimacy with the chapter's soulmate, and has passed the previous chapter. */
function isOpen(
  server: GameServer,
  player: Player,
  { soulmateRefId, targetIntimacy, preChapterRefId }: SoulmateChapterRef,
) {
  const soulmate = findSoulmate(server, player, soulmateRefId);
  if (!soulmate || soulmate.intimacy < targetIntimacy) return false;
  // Reaching targetIntimacy exactly is enough: with a target of 100, 99 is refused and 100 gets
  // here. A chapter without a preChapterRefId needs nothing more.
  return !preChapterRefId || isPassed(clubsOf(server, player), preChapterRefId);
}

function chapterRecord(clubs: Clubs, { refId }: SoulmateChapterRef): Init<CmdSoulmateChapterVO> {
  const contests = stagesOf(refId).filter(isContest);
  const starCount = starsOf(clubs, refId);
  // Scenes earn no stars, so only contests count towards full marks: a chapter with two contests
  // needs twice eStars.three.
  const isFull = starCount === eStars.three * contests.length;
  const waiting = contests.filter((stage) => isWaiting(clubs.stages[stage.refId]));
  return {
    chapterRefId: refId,
    pass: isPassed(clubs, refId),
    starCount,
    chapterReward: isFull && !clubs.claimed.includes(refId),
    stageReward: waiting.map((stage) => stage.refId),
  };
}

const starsOf = ({ stages: known }: Clubs, chapterRefId: number) =>
  stagesOf(chapterRefId).reduce((sum, { refId }) => sum + (known[refId]?.stars ?? 0), 0);

/**
 * A missing entry gives false, so callers can pass the lookup of an untried stage directly.
 */
const isWaiting = (progress?: Progress) => progress?.stars === eStars.three && !progress.claimed;

/** Tells the player which chapters have opened since the last call. */
function announce(server: GameServer, player: Player) {
  const clubs = clubsOf(server, player);
  for (const row of chapters) {
    // Chapters already known are skipped before isOpen does its lookups.
    if (clubs.known.includes(row.refId) || !isOpen(server, player, row)) continue;
    clubs.known.push(row.refId);
    const chapter = chapterRecord(clubs, row);
    server.tell(player, CmdCode.SoulmateChapterUnlockBc, { soulmateRefId: row.soulmateRefId, chapter });
  }
}

/**
 * Intimacy is one of the conditions for opening a chapter, so a count of it triggers a new check.
 * Other kinds are ignored.
 */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind === 'intimacy') announce(server, player);
};

// ---- story scenes and outfit contests

/** Returns a stage and the player's results. Refuses the request if the stage isn't open yet. */
function openStage({ server, player }: Call, stageRefId: number | undefined) {
  requireLevelOf(player, eFnId.mihui);
  const stage = stages.find(({ refId }) => refId === stageRefId);
  const chapter = chapters.find(({ refId }) => refId === stage?.chapterRefId);
  // Without a stage the chapter lookup finds nothing either, so an unknown id ends here and not as
  // a closed stage.
  if (!stage || !chapter) throw error(UNKNOWN);
  const clubs = clubsOf(server, player);
  const isNext = !stage.preStageRefId || clubs.stages[stage.preStageRefId]?.passed;
  if (!isNext || !isOpen(server, player, chapter)) throw error(CLOSED_STAGE);
  // Created only after the checks, so a refused request leaves no empty entry. Callers update this
  // object directly.
  clubs.stages[stage.refId] ??= { passed: false, stars: 0, score: 0, claimed: false };
  return { stage, chapter, clubs, progress: clubs.stages[stage.refId] };
}

/**
 * Charges for contest plays: count tries from today's limit and count units of PHYSICAL. If DAILY
 * were 5 and the privilege added 2, the limit would be 7, and a quick clear with count 3 would use
 * three of them.
 */
function play(call: Call, stage: SoulmateStageRef, count = 1) {
  const more = destiny(call.server, call.player, Privige1);
  call.use(playsName(stage.refId), DAILY + more, 'day', count);
  call.take([[eItem.PHYSICAL, count]]);
}

export const handlers: Handlers = {
  [CmdCode.SoulmateChapterList]({ soulmateRefId }, { server, player }) {
    const clubs = clubsOf(server, player);
    const wanted = soulmateRefId ? [soulmateOf(server, player, soulmateRefId)] : circleOf(server, player).soulmates;
    const vos = wanted.map(({ refId }) => {
      const open = chapters.filter((row) => row.soulmateRefId === refId && isOpen(server, player, row));
      // Chapters listed here reach the client in this reply, so they are marked as known and
      // announce won't report them again.
      clubs.known = [...new Set([...clubs.known, ...open.map((row) => row.refId)])];
      return { soulmateRefId: refId, chapter: open.map((row) => chapterRecord(clubs, row)) };
    });
    return { vos };
  },

  [CmdCode.SoulmateStageList]({ soulmateRefId, chapterRefId = 0 }, call) {
    const { stages: known } = clubsOf(call.server, call.player);
    const chapter = chapters.find(({ refId }) => refId === chapterRefId);
    // An unknown or closed chapter gives an empty list, not an error.
    const all = chapter && isOpen(call.server, call.player, chapter) ? stagesOf(chapterRefId) : [];
    const open = all.filter(({ preStageRefId }) => !preStageRefId || known[preStageRefId]?.passed);
    const stage = open.map(({ refId }) => ({
      stageRefId: refId,
      passed: known[refId]?.passed,
      starCount: known[refId]?.stars,
      stageReward: isWaiting(known[refId]),
      dailyPassedCount: call.used(playsName(refId)),
    }));
    return { soulmateRefId, chapterRefId, stage };
  },

  /** Plays a stage. Story scenes are always passed; outfit contests only if the clothes get at least one star. */
  [CmdCode.SoulmateStageBattle]({ stageRefId, clothingRefId = [], quickBattle }, call) {
    const { stage, chapter, clubs, progress } = openStage(call, stageRefId);
    const chapterRefId = chapter.refId;
    call.server.count(call.player, 'club');
    if (!isContest(stage)) {
      // Must be read before passed is set below; otherwise the intimacy would never be given.
      // Scenes don't go through play, so rereading costs no try and no PHYSICAL.
      const isFirst = !progress.passed;
      progress.passed = true;
      const reward = isFirst ? call.give([[intimacyOf(chapter.soulmateRefId), SCENE_INTIMACY]]) : [];
      // Runs after both the pass and the intimacy are recorded, because either one can open a
      // chapter.
      announce(call.server, call.player);
      return { stageRefId, starCount: starsOf(clubs, chapterRefId), quickBattle, reward };
    }
    // Checked before play, so that an outfit refused here costs nothing.
    checkLook(call.player, clothingRefId);
    play(call, stage);
    const battleInfo = judgeOutfit(clothingRefId, clothingStageRef(stage.conditionRefId) as ClothingStageRef);
    // The total is the sum of the judge's parts: 120 and 80 make 200. A part without a score adds
    // 0.
    const score = (battleInfo.scoreInfo ?? []).reduce((sum, part) => sum + Number(part.score ?? 0), 0);
    const star = battleInfo.star ?? 0;
    // A later attempt without stars doesn't take away an earlier pass.
    progress.passed ||= star > 0;
    progress.stars = Math.max(progress.stars, star);
    progress.score = Math.max(progress.score, score);
    call.server.count(call.player, 'contest');
    // The reward follows the stars of this attempt, not the best result: two stars after an
    // earlier three still pay for two.
    const reward = star ? call.give(starReward, star) : [];
    return { stageRefId, starCount: starsOf(clubs, chapterRefId), battleInfo, quickBattle, reward };
  },

  /**
   * Quick clear (扫荡): gives the rewards of a contest several times without playing it again. They depend on the
   * player's best result so far.
   */
  [CmdCode.SoulmateStageQuickBattle]({ stageRefId, count = 1 }, call) {
    const { stage, progress } = openStage(call, stageRefId);
    if (!isContest(stage) || progress.stars < SWEEP_STARS) throw error(FEW_STARS);
    play(call, stage, count);
    // Each round is given separately, so the client gets one reward list per round. With count 2
    // and a best of three stars, starReward is given twice, each time with factor 3.
    const battleInfos = Array.from({ length: count }, () => ({ reward: call.give(starReward, progress.stars) }));
    return { stageRefId, battleInfos };
  },

  [CmdCode.SoulmateStageReward]({ stageRefId }, call) {
    const { stage, progress } = openStage(call, stageRefId);
    // Has to come before the next check, because isWaiting is also false for a claimed reward and
    // would lead to the wrong error.
    if (progress.claimed) throw error(CLAIMED);
    if (!isWaiting(progress)) throw error(NOTHING_TO_CLAIM);
    progress.claimed = true;
    // Without the privilege, destiny's 0 becomes 1, so the reward is given once.
    const times = destiny(call.server, call.player, Privige3) || 1;
    return { stageRefId, reward: call.give(stage.reward, times) };
  },

  [CmdCode.SoulmateChapterReward]({ soulmateRefId, chapterRefId = 0 }, call) {
    const clubs = clubsOf(call.server, call.player);
    const row = chapters.find(({ refId }) => refId === chapterRefId);
    if (clubs.claimed.includes(chapterRefId)) throw error(CLAIMED);
    // Uses the same record that the client sees, so a reward can be claimed exactly when the
    // chapter list would show it as ready.
    if (!row || !chapterRecord(clubs, row).chapterReward) throw error(NOTHING_TO_CLAIM);
    clubs.claimed.push(chapterRefId);
    const times = destiny(call.server, call.player, Privige4) || 1;
    return { soulmateRefId, chapterRefId, reward: call.give(row.reward, times) };
  },

  [CmdCode.SoulmateStageScoreRank]({ stageRefId = 0, completeRank }, { server, player }) {
    const places = ranking(server, stageRefId);
    const own = places.findIndex((place) => place.player === player);
    const shown = completeRank ? places : places.slice(0, PODIUM);
    // Players without a score aren't in the ranking, so myRank is left out for them. Otherwise the
    // index from 0 becomes a rank from 1.
    return {
      rank: shown.map((place) => entry(server, place)),
      ...(own >= 0 && { myRank: { myRank: own + 1, myScore: BigInt(places[own].score) } }),
    };
  },

  [CmdCode.SoulmateStageItemStage]({ itemId }, { server, player }) {
    const { stages: known } = clubsOf(server, player);
    const drops = stages.filter(({ chapterRefId, starReward3 }) => {
      const { soulmateRefId } = chapters.find(({ refId }) => refId === chapterRefId) as SoulmateChapterRef;
      // The underscores on both sides make the id match as a whole: item 12 isn't found in
      // "_112_".
      return starReward3.includes(`_${itemId}_`) && findSoulmate(server, player, soulmateRefId);
    });
    // The double negation turns a missing entry into false, so untried stages are listed as not
    // passed.
    const ids = (isWanted: boolean) =>
      drops.filter(({ refId }) => !!known[refId]?.passed === isWanted).map(({ refId }) => refId);
    return { passStages: ids(true), notPassStages: ids(false) };
  },
};

/** Leaderboard of an outfit contest. The scores of simulated players depend on their level. */
function ranking(server: GameServer, stageRefId: number) {
  const stage = stages.find(({ refId }) => refId === stageRefId);
  const contest = stage && isContest(stage) ? clothingStageRef(stage.conditionRefId) : undefined;
  if (!contest) throw error(UNKNOWN);
  const best = Math.max(...thresholdsOf(contest));
  // A set, because scoreOf looks up simulated players while going through everyone in the world.
  const town = new Set(server.neighbours.strangers(RIVALS));
  const scoreOf = (player: Player) => {
    if (player.openId) return clubsOf(server, player).stages[stageRefId]?.score ?? 0;
    // Depends only on the player and the stage, so places don't shuffle between requests. It
    // ranges from 0 to 0.55: player 100 on stage 7 gives 3107 % 23 = 2, so 0.05. At level 10 the
    // factor is 0.4 + 0.4 + 0.05 = 0.85, or 850 points if the top threshold is 1000.
    const luck = ((player.playerId * 31 + stageRefId) % 23) / 40;
    return town.has(player) ? Math.round(best * (0.4 + 0.04 * player.level + luck)) : 0;
  };
  // Dropping zero scores removes players who never scored and simulated ones outside the chosen
  // group. The sort works on a new array, so the world's player order stays untouched.
  return server.world.players
    .map((player) => ({ player, score: scoreOf(player) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}
