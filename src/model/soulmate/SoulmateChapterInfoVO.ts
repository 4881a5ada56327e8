/** The player's stars and rewards in a soulmate chapter (蜜会), which consists of story scenes and outfit contests. */
import type { CmdSoulmateChapterVO } from '../../gen/proto/soulmate_pb';

export class SoulmateChapterInfoVO {
  chapterRefId = 0;
  starCount = 0;
  /** True if the reward for all stars of the chapter can be claimed. */
  chapterReward = false;
  /** IDs of the stages whose reward can be claimed. */
  stageRewardIds: number[] = [];
  private data: CmdSoulmateChapterVO | null = null;

  setSoulmateChapterInfoVO(message: CmdSoulmateChapterVO): this {
    this.data = message;
    this.chapterRefId = message.chapterRefId;
    this.starCount = message.starCount;
    this.chapterReward = message.chapterReward;
    this.stageRewardIds = [...message.stageReward];
    return this;
  }

  getData() {
    return this.data;
  }

  /** Saves whether the reward of a stage can be claimed. */
  updateStageReward(stageRefId: number, isWaiting: boolean) {
    const others = this.stageRewardIds.filter((id) => id !== stageRefId);
    this.stageRewardIds = isWaiting ? [...others, stageRefId] : others;
  }
}
