/**
 * Server side of the climbing tower (凌云塔), a timed activity: players beat guards and take treasures, stage by stage.
 * Each time that the activity opens, they begin at the bottom again.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { climbingRef } from '../../tables/climbing';
import { checkRound, findRound, stateIn } from '../activities';
import { enemySide, fight, sideOf } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { requireLevelOf } from '../gates';

declare global {
  interface Deeds {
    /** Counts the stages that the player has passed in the climbing tower. */
    climb: true;
  }
}

const NOT_NEXT = 4501;
const NOBODY = 4502;

export const activities: Feature['activities'] = {
  climbing: {
    type: CmdEnumActivityType.Climbing,
    shown: { activityName: '凌云塔', description: '一层一关，胜过守塔人，取走塔中宝。' },
    played: 7 * Day,
    tables: { climbingRef },
  },
};

/** Returns the player's progress: `passed` is the number of stages passed so far. Stages must be passed in order. */
function climbed({ server, player }: Call, activityId: string | undefined) {
  const round = checkRound(server, CmdEnumActivityType.Climbing, activityId);
  return stateIn(server, player, round, () => ({ passed: 0 }));
}

export const handlers: Handlers = {
  [CmdCode.ClimbingInfo]({ activityId }, call) {
    if (!findRound(call.server, CmdEnumActivityType.Climbing, activityId)) return {};
    const { passed } = climbed(call, activityId);
    return { rewardIds: climbingRef.slice(0, passed).map(({ refId }) => refId) };
  },

  [CmdCode.Climbing]({ activityId, refId }, call) {
    requireLevelOf(call.player, eFnId.Climbing);
    const progress = climbed(call, activityId);
    const stage = climbingRef[progress.passed];
    if (!stage || stage.refId !== refId) throw error(NOT_NEXT);
    const pass = () => {
      progress.passed++;
      call.server.count(call.player, 'climb');
    };
    if (!stage.monsterRefId) {
      pass();
      return { reward: call.give(stage.reward.join(',')) };
    }
    const self = sideOf(call.server, call.player);
    if (!self.fighters.length) throw error(NOBODY);
    const result = fight(self, enemySide(stage.monsterRefId));
    if (result.isVictory) pass();
    return { result };
  },
};
