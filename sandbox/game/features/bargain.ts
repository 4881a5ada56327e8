/**
 * Server side of bargaining (带货): in each stage, the player pays for sales tricks to sell products, and then fights a
 * rich buyer. A good grade opens the next stage.
 */
import { BargainStar } from '../../../src/core/defs/BargainStar';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdBargainStageInfo } from '../../../src/gen/proto/bargain_pb';
import type {
  BargainScoreRef,
  BargainStageRef,
  BargainTypeLevelRef,
  BargainTypeRandomRef,
} from '../../../src/model/bargain/BargainRefMgr';
import { gradeScores } from '../../../src/model/bargain/gradeScores';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, table } from '../../tables';
import { RewardGroup } from '../../tables/support/RewardGroup';
import { stack } from '../../tables/support/stacks';
import { enemySide, fight, sideOf } from '../battle';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { CLOSED } from '../refusals';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts how often the player has beaten a rich buyer in the bargaining feature. */
    bargain: true;
  }
}

const UNKNOWN = 3601;
const LOCKED = 3602;
const OTHER_RUN = 3603;
const NO_RUN = 3604;
const NOT_OFFERED = 3605;
const NO_BOSS_YET = 3606;
const NOT_SS = 3607;
const TOO_WEAK = 3608;
const NOBODY = 3609;
const LEVEL_TOO_LOW = 3610;

const { C, S, SS } = BargainStar;

/** An unfinished attempt at a stage. */
interface Run {
  stage: number;
  score: number;
  /** IDs of the sales tricks from which the player can choose the next one. */
  tricks: number[];
  played: number;
  extra: number;
}

interface Trade {
  /** Best grade that the player has reached in each unlocked stage. The first entry is for stage 1. */
  stars: number[];
  run: Run | null;
}

const stages = table<BargainStageRef>('BargainStageRef');
const tricks = table<BargainTypeRandomRef>('BargainTypeRandomRef');
const scores = table<BargainScoreRef>('BargainScoreRef');
const prices = table<BargainTypeLevelRef>('BargainTypeLevelRef');
const sweepVip = constant('AcquisitionQuickNeedVipLevel');

const own = (call: Call) => call.state<Trade>('bargain', () => ({ stars: [0], run: null }));
const oneRun = [[eItem.BargainNum, 1]] as const;

export const handlers: Handlers = {
  [CmdCode.BargainInfo]: (_, call) => ({ currStageRefId: own(call).run?.stage ?? 0 }),

  [CmdCode.BargainStageList]: (_, call) => ({
    stage: own(call).stars.map((star, index) => ({ stageRefId: index + 1, star })),
  }),

  /** Begins an attempt at a stage, or continues an unfinished one. Only new attempts cost something. */
  [CmdCode.BargainIntoStage]({ stageRefId }, call) {
    const trade = own(call);
    if (trade.run && trade.run.stage !== stageRefId) throw error(OTHER_RUN);
    if (!trade.run) {
      const { refId } = playable(call, stageRefId);
      call.take(oneRun);
      trade.run = { stage: refId, score: 0, tricks: offer(), played: 0, extra: 0 };
    }
    return { stageInfo: infoOf(trade.run) };
  },

  [CmdCode.BargainSelectTrick]({ trickRefId = 0 }, call) {
    const run = present(call);
    const trick = tricks.find(({ refId }) => refId === trickRefId);
    if (!trick || !run.tricks.includes(trickRefId) || tricksLeft(run) <= 0) throw error(NOT_OFFERED);
    call.take(prices.find((row) => row.stageRefId === run.stage && row.level === trick.level)?.cost ?? '');
    run.score += trick.share;
    run.played++;
    // A sales trick with a `desc` allows the player to use one more trick.
    if (trick.desc) run.extra++;
    run.tricks = offer();
    return { stageInfo: infoOf(run) };
  },

  /**
   * Ends an attempt. Players who don't fight the rich buyer get the lowest grade. Players who lose the fight can try
   * again.
   */
  [CmdCode.BargainFinish]({ attackBoss }, call) {
    const run = present(call);
    if (!attackBoss) return finish(call, run.stage, run.score, C);
    const { bossEnemyGroupRefId, bossScore, bossCost } = stageOf(run.stage);
    if (tricksLeft(run) > 0) throw error(NO_BOSS_YET);
    const self = sideOf(call.server, call.player);
    if (!self.fighters.length) throw error(NOBODY);
    call.take(bossCost);
    const result = fight(self, enemySide(bossEnemyGroupRefId));
    if (!result.isVictory) return { result, stageRefId: run.stage, score: run.score };
    call.server.count(call.player, 'bargain');
    const bossReward = call.give([[eItem.GOLD, 100 + 20 * run.stage]]);
    return { ...finish(call, run.stage, run.score + bossScore), result, bossReward };
  },

  /** Plays a stage automatically with random sales tricks. The player always gets a grade that opens the next stage. */
  [CmdCode.BargainOneKeyPass]({ stageRefId }, call) {
    if (!isOpen(call.server, call.player, eFnId.bargainAuto)) throw error(CLOSED);
    if (own(call).run) throw error(OTHER_RUN);
    const { refId, recommendPower, count, bossScore } = playable(call, stageRefId);
    if (call.server.sum(call.player, 'power') < recommendPower) throw error(TOO_WEAK);
    call.take(oneRun);
    call.server.count(call.player, 'bargain');
    const sold = Array.from({ length: count }, () => any(tricks).share).reduce((sum, share) => sum + share, bossScore);
    return finish(call, refId, Math.max(sold, scoresOf(refId)[S - 1]));
  },

  [CmdCode.BargainFastFinish]({ stageRefId = 0, count = 1 }, call) {
    const { server, player } = call;
    if (!isOpen(server, player, eFnId.BargainQuick) && player.vipLevel < sweepVip) throw error(CLOSED);
    const { refId, targetLevel } = stageOf(stageRefId);
    if ((own(call).stars[refId - 1] ?? 0) < SS) throw error(NOT_SS);
    if (player.level < targetLevel) throw error(LEVEL_TOO_LOW);
    call.take(oneRun, count);
    server.count(player, 'bargain', count);
    const run = () => ({ reward: call.give(goodsOf(refId, S)), starReward: call.give(starGoods) });
    return { reward: Array.from({ length: count }, run) };
  },
};

function stageOf(stageRefId: number | undefined) {
  const stage = stages.find(({ refId }) => refId === stageRefId);
  if (!stage) throw error(UNKNOWN);
  return stage;
}

/** Returns a stage, or refuses the request if the player can't play it yet. */
function playable(call: Call, stageRefId: number | undefined) {
  if (!isOpen(call.server, call.player, eFnId.Bargain)) throw error(CLOSED);
  const stage = stageOf(stageRefId);
  const { stars } = own(call);
  const isNext = !stage.preStageRefId || stars[stage.preStageRefId - 1] >= S;
  if (stage.refId > stars.length || !isNext) throw error(LOCKED);
  return stage;
}

/** Returns the player's unfinished attempt, or refuses the request if there is none. */
function present(call: Call) {
  const { run } = own(call);
  if (!run) throw error(NO_RUN);
  return run;
}

const tricksLeft = ({ stage, played, extra }: Run) => stageOf(stage).count + extra - played;

const infoOf = ({ stage, score, tricks, played, extra }: Run): Init<CmdBargainStageInfo> => ({
  stageRefId: stage,
  score,
  trickRefId: tricks,
  count: played,
  addCount: extra,
});

const any = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

/** Chooses four random sales tricks to offer to the player, from cheap to expensive. */
function offer() {
  const chosen: number[] = [];
  for (const levels of [[1], [1, 2], [2, 3], [3, 4]]) {
    const left = tricks.filter(({ refId, level }) => levels.includes(level) && !chosen.includes(refId));
    chosen.push(any(left).refId);
  }
  return chosen;
}

// ---- grades and rewards of attempts

const scoresOf = (stageRefId: number) =>
  gradeScores(scores.find(({ refId }) => refId === stageOf(stageRefId).scoreRefId));

/** Ends an attempt, grades it and gives the reward. Grade S or better opens the next stage. */
function finish(call: Call, stageRefId: number, score: number, best: number = SS) {
  const trade = own(call);
  const star = Math.min(best, Math.max(C, scoresOf(stageRefId).filter((least) => score >= least).length));
  trade.run = null;
  trade.stars[stageRefId - 1] = Math.max(trade.stars[stageRefId - 1], star);
  const next = stageRefId + 1;
  const unlockStage = star >= S && trade.stars.length < next && next <= stages.length;
  if (unlockStage) {
    trade.stars.push(-1);
    call.tell(CmdCode.BargainStageUnlockBc, { stageRefId: [next] });
  }
  const goods = goodsOf(stageRefId, star) + (star === SS ? `,${starGoods}` : '');
  return { stageRefId, star, score, reward: call.give(goods), unlockStage };
}

/** Additional reward for finishing a stage with grade SS. */
const starGoods = '1_200010_1';

/**
 * Returns the reward for a stage. Strong medicines, vehicles and diamonds are added by chance, more often for a better
 * grade (`star`).
 */
function goodsOf(stageRefId: number, star: number) {
  const found = (chance: number, goods: string) => (Math.random() < chance ? [goods] : []);
  return [
    stack(eItem.GOLD, star * (40 + 10 * stageRefId)),
    stack(eItem.ALUMINIUM, star + Math.floor(stageRefId / 3)),
    `2_${RewardGroup.Medicines}_1`,
    ...found(star / 20, `2_${RewardGroup.StrongMedicines}_1`),
    ...found(star / 20, `2_${RewardGroup.PlainVehicles}_1`),
    ...found(star / 20, stack(eItem.DIAMONDS, 10)),
  ].join(',');
}
