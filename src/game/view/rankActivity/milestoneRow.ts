/** Converts a milestone of a ranking contest into the data of a list entry. */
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

/** Type of milestones that are reached by finishing chapters of the story. */
const CHAPTERS = 2;
/** Milestones for chapters store a story stage as one number: 305 is stage 5 of chapter 3. */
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
  // The server's score decides if the milestone is reached. If the score is behind `done`, shows one chapter less.
  return [!isReached && done === target ? target - 1 : done, target];
}
