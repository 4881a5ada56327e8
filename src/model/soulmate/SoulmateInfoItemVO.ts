/**
 * Stage in a soulmate's story (蜜会) where players can get a certain item. Soulmates are characters whose affection
 * players win.
 */
import { SoulmateChapterRefMgr } from './config/SoulmateChapterRefMgr';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';
import { SoulmateStageRefMgr } from './config/SoulmateStageRefMgr';

/**
 * Resolves a stage ID to the chapter and soulmate it belongs to. The setter must run first,
 * because the getters look up their config rows by the stored IDs on each call.
 */
export class SoulmateInfoItemVO {
  stageRefId = 0;
  soulmateRefId = 0;
  chapterRefId = 0;
  isPass = false;

  setSoulmateInfoItemVO(stageRefId: number, isPass: boolean): this {
    this.stageRefId = stageRefId;
    this.isPass = isPass;
    // Must be stored before the next line, whose lookup reads `chapterRefId`. For a stage without
    // a config row this gives 0, and the soulmate is then looked up through chapter 0.
    this.chapterRefId = this.getSoulmateStageRef()?.chapterRefId ?? 0;
    this.soulmateRefId = this.getSoulmateChapterRef()?.soulmateRefId ?? 0;
    return this;
  }

  getSoulmateStageRef() {
    return SoulmateStageRefMgr.it.getSoulmateStageRefById(this.stageRefId);
  }

  getSoulmateChapterRef() {
    return SoulmateChapterRefMgr.it.getSoulmateChapterRefById(this.chapterRefId);
  }

  getSoulmateRef() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.soulmateRefId);
  }

  getName() {
    const stage = this.getSoulmateStageRef();
    return `${this.getSoulmateRef()?.name}-${stage?.name} ${stage?.barrierName}`;
  }
}
