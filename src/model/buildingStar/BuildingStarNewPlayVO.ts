/** Her part in this week's play: the stages that she has performed, the one in progress, and what the score has brought. */
import type { CmdBuildingStarNewPlay, CmdBuildingStarNewStage } from '../../gen/proto/buildingStarNew_pb';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarNewScoreRewardRefMgr } from './BuildingStarNewScoreRewardRefMgr';
import { BuildingStarUtil } from './BuildingStarUtil';

export class BuildingStarNewPlayVO {
  /** All stages have been performed. */
  end = false;
  /** The stage in progress, 0 for none. */
  curStage = 0;
  /** Its story has been told. */
  passPlot = false;
  /** The role, 0 for none. */
  difficulty = 0;
  private stages: readonly CmdBuildingStarNewStage[] = [];
  private scoreRewards: readonly number[] = [];

  setData(play: CmdBuildingStarNewPlay | undefined) {
    if (!play) return;
    this.end = play.end;
    this.curStage = play.curStage;
    this.passPlot = play.passPlot;
    this.difficulty = play.difficulty;
    this.stages = play.stages;
    this.scoreRewards = play.scoreRewards;
  }

  isPlayTime() {
    return BuildingStarUtil.isPlayTime();
  }

  getCurPlayList() {
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return main.buildingStarNewPlayRefs(`${main.getBackstageRefId()}_${this.difficulty}`);
  }

  /** The stage to be performed next; none once all have been. */
  getLatestRef() {
    return this.getCurPlayList().find(({ stageId }) => !this.getStage(stageId));
  }

  getStage(stageId: number) {
    return this.stages.find((stage) => stage.stageId === stageId);
  }

  getTotalScore() {
    return this.stages.reduce((sum, { score }) => sum + score, 0);
  }

  getTotalStar() {
    return this.stages.reduce((sum, { star }) => sum + star, 0);
  }

  /** The reward that this score leads to: one that is reached and not taken, else the next one, else the last. */
  getPlayStageRewardRefByScore(score: number) {
    const rows = BuildingStarNewScoreRewardRefMgr.it.getRefs();
    const waiting = rows.find((row) => row.score <= score && !this.isAlready(row.refId));
    return waiting ?? rows.find((row) => row.score > score) ?? rows.at(-1);
  }

  isAlready(rewardId: number) {
    return this.scoreRewards.includes(rewardId);
  }
}
