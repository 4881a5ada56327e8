/** How far the player is with a stage of a honey club. */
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
  /** Its reward waits. */
  stageReward = false;
  isUnlock = false;
  private stars = 0;

  /** Plays of each stage a day. */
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

  /** The most that she ever got. */
  get starCount() {
    return this.stars;
  }

  set starCount(count: number) {
    this.stars = Math.max(this.stars, count);
  }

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
