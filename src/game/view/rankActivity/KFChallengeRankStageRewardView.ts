/** Screen with the milestones of a ranking contest. The player claims a reward for each milestone they have reached. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { StageRewardViewUI } from '../../../gen/ui/ui/rankActivity/StageRewardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { RankStageRewardProxy } from '../../../model/rankActivity/RankStageRewardProxy';
import type { RankStageRef } from '../../../model/rankActivity/rankActivityTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { TierItem } from './item/TierItem';
import { type Milestone, milestoneRow } from './milestoneRow';
import { openStrategy } from './strategy';

declare global {
  interface ScreenArgs {
    /** `score` is the player's own score, even if guilds compete. */
    KFChallengeRankStageRewardView: readonly [
      activity: DynamicActivityVO,
      stages: readonly RankStageRef[],
      score: number,
    ];
  }
}

/**
 * The list stays empty until the server says which rewards are claimed. Every reply then rebuilds
 * the rows and the "claim all" button together, so the two can't disagree.
 */
export class KFChallengeRankStageRewardView extends BaseMediator<StageRewardViewUI> {
  static override readonly NAME = 'KFChallengeRankStageRewardView';
  override readonly layout = StageRewardViewUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const { btnWay, btnAll } = this.view;
    btnWay.on(NodeEvent.Tap, this, this.showStrategy);
    btnAll.on(NodeEvent.Tap, this, this.claimAll);
    // Turns the button off until the reply arrives, since nothing is known to be claimable yet.
    this.showClaimAll([]);
    RankStageRewardProxy.re.sendRankStageInfo(this.activity.activityId);
  }

  private get activity() {
    return this.getArgs<'KFChallengeRankStageRewardView'>()[0];
  }

  /**
   * The replies to claims are handled like the first one: the claimed ids are read again from the
   * proxy, and a claimed row moves to the end.
   */
  protected override readonly reactions = onAny(
    [CmdCode.RankStageInfo, CmdCode.RankStageReward, CmdCode.RankStageAllReward],
    () => this.showMilestones(),
  );

  private showMilestones() {
    // The stages and the score come from the arguments, so points gained while the screen is open
    // don't count until it is opened again with a new score.
    const [{ activityId }, stages, score] = this.getArgs<'KFChallengeRankStageRewardView'>();
    const claimed = RankStageRewardProxy.re.getIds(activityId);
    // A reply about another contest may arrive before the client knows which rewards of this contest are claimed.
    if (!claimed) return;
    // `map` creates a new array, so the sorting below leaves the caller's `stages` in order. A
    // score equal to `process` is enough to reach a milestone.
    const milestones = stages.map((stage) => ({
      activityId,
      stage,
      score,
      isReached: score >= stage.process,
      isClaimed: claimed.includes(stage.refId),
    }));
    // Equal places are ordered by `refId`. With a score of 50, take milestones 1 (needs 20,
    // claimed), 2 (needs 40, unclaimed) and 3 (needs 60). Their places are 1, -1 and 0, so the
    // list shows 2, 3, 1.
    milestones.sort((a, b) => place(a) - place(b) || a.stage.refId - b.stage.refId);
    GameUtil.setList(this.view.list, milestones.map(milestoneRow), TierItem);
    this.showClaimAll(milestones);
  }

  /**
   * Look, `disabled` and badge all follow from the same condition. An empty list has nothing to
   * claim, so it turns all three off.
   */
  private showClaimAll(milestones: readonly Milestone[]) {
    const { btnAll } = this.view;
    const canClaim = milestones.some(isOpen);
    dressButton(btnAll, canClaim ? 'main' : 'off');
    btnAll.disabled = !canClaim;
    RPMgr.setIcon(canClaim, btnAll);
  }

  /**
   * One request covers all open milestones. The rows change only when the reply comes in.
   */
  private claimAll() {
    RankStageRewardProxy.re.sendRankStageAllReward(this.activity.activityId);
  }

  /**
   * Each type of contest keeps its settings in a different table, so the type decides which rows
   * are read and who opens the strategy.
   */
  private showStrategy() {
    const { activity } = this;
    switch (activity.activityType) {
      case CmdEnumActivityType.RankActivity:
        return openStrategy(activity.rows('rankActivityRef')[0]);
      case CmdEnumActivityType.kfGuildRankActivity:
        return KFChallengeGuildRankProxy.re.showStrategyView(activity);
      default: {
        const [settings] = activity.rows('kfRankActivityConfigRef');
        // `type` is undefined if the activity has no settings row.
        return KFChallengeRankProxy.re.showStrategyView(activity, settings?.type);
      }
    }
  }
}

/**
 * The list's order and the "claim all" button share this test, so the button is on exactly when a
 * claimable row is at the top.
 */
const isOpen = ({ isReached, isClaimed }: Milestone) => isReached && !isClaimed;

/** Sort key: first milestones with a reward to claim, then those not reached yet, then the claimed ones. */
const place = (milestone: Milestone) => (isOpen(milestone) ? -1 : milestone.isReached ? 1 : 0);
