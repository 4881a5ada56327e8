/**
 * State of the star tower's theatre play, which follows the auditions: the acts that the player has performed this
 * week, and their scores.
 */
import type { CmdBuildingStarNewPlay, CmdBuildingStarNewStage } from '../../gen/proto/buildingStarNew_pb';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarNewScoreRewardRefMgr } from './BuildingStarNewScoreRewardRefMgr';
import { BuildingStarUtil } from './BuildingStarUtil';

export class BuildingStarNewPlayVO {
  /** True if the player has performed all acts of the play. */
  end = false;
  /** Id of the act that the player is performing, 0 for none. */
  curStage = 0;
  /** True if the player has read the dialogue of the current act. */
  passPlot = false;
  /** Id of the player's role in the theatre play, 0 for none. The server calls it `difficulty`. */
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

  /** Returns the next act that the player hasn't performed, or undefined if there is none. */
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

  /**
   * Returns a reward that can be claimed at this score. If there is none, returns the next reward, or the last one if
   * the player has claimed all rewards.
   */
  getPlayStageRewardRefByScore(score: number) {
    const rows = BuildingStarNewScoreRewardRefMgr.it.getRefs();
    const waiting = rows.find((row) => row.score <= score && !this.isAlready(row.refId));
    return waiting ?? rows.find((row) => row.score > score) ?? rows.at(-1);
  }

  isAlready(rewardId: number) {
    return this.scoreRewards.includes(rewardId);
  }
}
