/** A contest's milestone as a tier to claim: how far she is, and what it brings. */
import { Lang } from '../../../core/text/Lang';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { RankStageRewardProxy } from '../../../model/rankActivity/RankStageRewardProxy';
import type { RankStageRef } from '../../../model/rankActivity/rankActivityTables';
import type { TierRow } from './item/TierItem';

export interface Milestone {
  activityId: string;
  stage: RankStageRef;
  score: number;
  isReached: boolean;
  isClaimed: boolean;
}

const CHAPTERS = 2;
/** Scores are levels, such as 305 for the fifth of chapter 3. */
const LEVELS = 100;

export function milestoneRow(milestone: Milestone): TierRow {
  const { activityId, stage, isReached, isClaimed } = milestone;
  return {
    isReached,
    isClaimed,
    desc: stage.desc,
    count: progressOf(milestone).join('/'),
    reward: stage.reward,
    labels: { claim: Lang.p200, go: Lang.a33 },
    claim: () => RankStageRewardProxy.re.sendRankStageReward(activityId, stage.refId),
  };
}

function progressOf({ stage, score, isReached }: Milestone): [number, number] {
  if (stage.type !== CHAPTERS) return [score, stage.process];
  const target = Math.floor(stage.process / LEVELS);
  const { re } = MainlineProxy;
  const done = re.getCurrentChapterId() - (re.isAllFinished() ? 0 : 1);
  // The chapter's last level is still ahead.
  return [!isReached && done === target ? target - 1 : done, target];
}
