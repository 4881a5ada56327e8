/** Texts for the scores in ranking contests (有奖冲榜). */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { StageRefMgr } from '../../../model/mainline/config/StageRefMgr';
import type { RankActivityRef } from '../../../model/rankActivity/rankActivityTables';
import { CmdRankType } from '../../../runtime/net/protocol/enums';

// Types of ranking contests in which the score is a story stage, or the player's charm.
const STORY = 18;
const CHARM = 25;

export const valueName = ({ type, title }: Pick<RankActivityRef, 'type' | 'title'>) =>
  type === CHARM ? Lang.x197 : title;

/** Returns the name of a story stage, such as "1-3" for stage 3 of chapter 1. */
function stageText(stageRefId: number) {
  const stage = StageRefMgr.it.getStageRefById(stageRefId);
  return stage && `${stage.chapterRefId}-${stage.levelId}`;
}

export function ownScore(activity: RankActivityRef, score: number) {
  const stage = activity.type === STORY && score > 0 ? stageText(score) : undefined;
  return `${valueName(activity)}:${stage ?? MathUtil.activityBrief(score)}`;
}

export function scoreOf(place: CommonRankVO) {
  const value = place.getValue();
  const stage = place.getType() === CmdRankType.activityStage && value > 0 ? stageText(value) : undefined;
  return stage ?? MathUtil.brief(value);
}
