/** Whether a function is open for the player, and what to tell her if not; also the conditions that the client checks by itself. */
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
  /** How far the player is. */
  progress?(condition: OpenCondition): string;
  /** What it asks for. */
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
  /** Empty when the function is open, else what opens it. One that the table doesn't know is open. */
  static checkOpen(id: number): string {
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(id);
    const isClosed = !FuncOpenProxy.re?.isInOpenList(id) || (row?.wxGameHide && SdkUtils.hideRecharge);
    return isClosed ? (row?.desc ?? '') : '';
  }

  /** Open, and shown by the channel. */
  static checkOpenId(id: number) {
    return !FuncOpenProxy.re?.getFnBlackList().includes(id) && !OpenMgr.checkOpen(id);
  }

  /** Tells the player what opens the function when it is closed. */
  static checkTipsOpen(id: number, click?: PointerEvent | null) {
    const text = OpenMgr.checkOpen(id);
    if (!text) return true;
    callByName('VipProxy', 'openVipDialog', id, click);
    UIHelper.showTips(text);
    return false;
  }

  // ---- conditions in tables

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

// ---- the story's stages: 305 is level 5 of chapter 3

function chapter() {
  return callByName('MainlineProxy', 'getCurrentChapterId') ?? 0;
}

function stage() {
  return 100 * chapter() + (callByName('MainlineProxy', 'getCurrentLevelId') ?? 0);
}

function passedChapters() {
  return callByName('MainlineProxy', 'isAllFinished') ? chapter() : Math.max(chapter() - 1, 0);
}

/** The stage before the current one, where the story has one. */
function lastStage() {
  const row = callByName('StageRefMgr', 'getStageRefByNextId', stage());
  return row?.stageRefId ?? stage();
}

function stageName(code: number) {
  return `${Math.floor(code / 100)}-${code % 100}`;
}
