/** List entry for a reward that the player can claim for their total score as an actor in this week's theatre play. */
import { NodeEvent } from '../../../../engine';
import { BuildingStarScoreRewardItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingStarScoreRewardItemUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import type { BuildingStarNewScoreRewardRef } from '../../../../model/buildingStar/BuildingStarNewScoreRewardRefMgr';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState } from '../../activity/claimRow';

/**
 * Compares the player's total score with the score this reward needs and passes the outcome to the
 * shared helpers for claim rows. `setData` also stores the reward's ID, which the take button
 * reads when tapped, so one handler serves whichever reward the entry shows.
 */
export class BuildingStarScoreRewardItem extends BuildingStarScoreRewardItemUI {
  override $varName = 'BuildingStarScoreRewardItem';
  private rewardId = 0;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, () => {
      void BuildingStarNewProxy.re.sendBuildingStarNewPlayScoreReward(this.rewardId);
    });
  }

  setData({ refId, score, reward }: BuildingStarNewScoreRewardRef) {
    const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
    // Without a current play, the total counts as 0.
    const total = play?.getTotalScore() ?? 0;
    this.rewardId = refId;
    showReward(this, `总得分达到${score}`, reward);
    showProgress(this, total, score);
    const isReached = total >= score ? TaskState.Achieved : TaskState.Accepted;
    // A claimed reward is finished whatever the score. With 300 needed, a total of 350 gives
    // `Achieved` until the reward is claimed, and 250 gives `Accepted`.
    showState(this, play?.isAlready(refId) ? TaskState.Finished : isReached);
  }
}
