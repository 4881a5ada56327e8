/**
 * Checks whether features are unlocked, and tells the player how to unlock them. Also checks conditions from data
 * tables, such as a minimum level.
 */
import { FunctionOpenRefMgr, type OpenCondition } from '../../core/config/FunctionOpenRefMgr';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import type { PointerEvent } from '../../engine';
import { callByName } from '../../framework/callByName';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { SdkUtils } from '../../sdk/SdkUtils';
import { GlobalData } from '../player/GlobalData';
import { FuncOpenProxy } from './FuncOpenProxy';

interface ConditionType {
  holds(condition: OpenCondition): boolean;
  /** Returns a text with the player's progress. */
  progress?(condition: OpenCondition): string;
  /** Returns a text that describes the condition, such as "Reach level 10". */
  requirement?(condition: OpenCondition): string;
}

const conditionTypes: Partial<Record<string, ConditionType>> = {
  targetLevel: {
    holds: ({ target }) => GlobalData.player.level >= target,
    progress: () => StringUtil.format(Lang.w173, GlobalData.player.level),
    requirement: ({ target }) => StringUtil.format(Lang.w180, target),
  },
  passThisChapter: {
    holds: ({ target }) => chapter() > target,
    progress: ({ target }) => StringUtil.format(Lang.w174, passedChapters(), target),
    requirement: ({ target }) => StringUtil.format(Lang.w178, target),
  },
  finishStage: {
    holds: ({ condition }) => stage() >= condition,
    progress: () => StringUtil.format(Lang.w175, stageName(lastStage())),
    requirement: ({ condition }) => StringUtil.format(Lang.w179, stageName(condition)),
  },
  vipLevel: { holds: ({ target }) => GlobalData.player.vipLevel >= target },
  homeAreaUnlock: { holds: ({ condition }) => !!callByName('ManorProxy', 'isMyAreaUnlock', condition) },
  prosperity: {
    holds: ({ target }) => (callByName('ManorProxy', 'getMyProsperity') ?? 0) >= target,
  },
};

export class OpenMgr {
  /**
   * Returns an empty text if the feature is unlocked or unknown. Otherwise returns a text that says how to unlock it.
   */
  static checkOpen(id: number): string {
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(id);
    const isClosed = !FuncOpenProxy.re?.isInOpenList(id) || (row?.wxGameHide && SdkUtils.hideRecharge);
    return isClosed ? (row?.desc ?? '') : '';
  }

  /** Returns true if the feature is unlocked and the platform doesn't hide it. */
  static checkOpenId(id: number) {
    return !FuncOpenProxy.re?.getFnBlackList().includes(id) && !OpenMgr.checkOpen(id);
  }

  /** Returns true if the feature is unlocked. Otherwise tells the player how to unlock it. */
  static checkTipsOpen(id: number, click?: PointerEvent | null) {
    const text = OpenMgr.checkOpen(id);
    if (!text) return true;
    callByName('VipProxy', 'openVipDialog', id, click);
    UIHelper.showTips(text);
    return false;
  }

  // ---- conditions in data tables

  static checkClientIsOpen(condition: OpenCondition) {
    return conditionTypes[condition.type]?.holds(condition) ?? true;
  }

  static checkClientIsOpens(conditions: readonly OpenCondition[]) {
    return conditions.every(OpenMgr.checkClientIsOpen);
  }

  static curStateByCondition(condition: OpenCondition) {
    return conditionTypes[condition.type]?.progress?.(condition) ?? '';
  }

  static conditionDesc(condition: OpenCondition) {
    return conditionTypes[condition.type]?.requirement?.(condition) ?? '';
  }
}

// ---- progress in the story, as numbers: 305 is stage 5 of chapter 3

function chapter() {
  return callByName('MainlineProxy', 'getCurrentChapterId') ?? 0;
}

function stage() {
  return 100 * chapter() + (callByName('MainlineProxy', 'getCurrentLevelId') ?? 0);
}

function passedChapters() {
  return callByName('MainlineProxy', 'isAllFinished') ? chapter() : Math.max(chapter() - 1, 0);
}

/** Returns the stage before the current one, or the current one if it is the first of the story. */
function lastStage() {
  const row = callByName('StageRefMgr', 'getStageRefByNextId', stage());
  return row?.stageRefId ?? stage();
}

function stageName(code: number) {
  return `${Math.floor(code / 100)}-${code % 100}`;
}
