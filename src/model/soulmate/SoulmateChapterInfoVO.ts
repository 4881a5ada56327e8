/** How far the player is in a chapter of a honey club. */
import type { CmdSoulmateChapterVO } from '../../gen/proto/soulmate_pb';

export class SoulmateChapterInfoVO {
  chapterRefId = 0;
  starCount = 0;
  /** The chapter's reward waits. */
  chapterReward = false;
  /** Stages whose reward waits. */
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

  updateStageReward(stageRefId: number, isWaiting: boolean) {
    const others = this.stageRewardIds.filter((id) => id !== stageRefId);
    this.stageRewardIds = isWaiting ? [...others, stageRefId] : others;
  }
}
