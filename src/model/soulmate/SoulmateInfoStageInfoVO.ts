/** The player's progress in one stage of a soulmate's story (蜜会). A stage is a story scene or an outfit contest. */
import { eDestinyPrivigeEffect } from '../../core/defs/eDestinyPrivigeEffect';
import { GameUtil } from '../../core/util/GameUtil';
import type { CmdSoulmateStageVO } from '../../gen/proto/soulmate_pb';
import { DestinyProxy } from '../destiny/DestinyProxy';
import { SoulmateChapterRefMgr } from './config/SoulmateChapterRefMgr';
import { type SoulmateStageRef, SoulmateStageRefMgr } from './config/SoulmateStageRefMgr';

export class SoulmateInfoStageInfoVO {
  stageRefId = 0;
  passed = false;
  dailyPassedCount = 0;
  /** True if the reward for three stars can be claimed. */
  stageReward = false;
  isUnlock = false;
  private stars = 0;

  /**
   * How many times a day the player can play each stage. The destiny feature (天命) sells a bonus that increases this
   * number.
   */
  static get dailyCount() {
    const more = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige1);
    return GameUtil.getConstantRefNumber('SOULMATE_STAGE_DAILY_COUNT') + more;
  }

  setSoulmateInfoStageInfoVO(message: CmdSoulmateStageVO): this {
    this.stageRefId = message.stageRefId;
    this.passed = message.passed;
    this.dailyPassedCount = message.dailyPassedCount;
    if (message.starCount) this.starCount = message.starCount;
    if (message.stageReward) this.stageReward = true;
    return this;
  }

  initSoulmateInfoStageInfoVO({ refId }: SoulmateStageRef): this {
    this.stageRefId = refId;
    return this;
  }

  /** Highest number of stars that the player has ever got in this stage. */
  get starCount() {
    return this.stars;
  }

  set starCount(count: number) {
    this.stars = Math.max(this.stars, count);
  }

  /** How often the player can still play the stage today. */
  get surplusDailyCount() {
    return SoulmateInfoStageInfoVO.dailyCount - this.dailyPassedCount;
  }

  get ref() {
    return SoulmateStageRefMgr.it.getSoulmateStageRefById(this.stageRefId);
  }

  get soulmateRefId() {
    return SoulmateChapterRefMgr.it.getSoulmateChapterRefById(this.ref?.chapterRefId ?? 0)?.soulmateRefId ?? 0;
  }
}
