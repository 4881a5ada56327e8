/**
 * Dialog with extra rewards for spinning the token contest's prize wheel. Each spin gives points; certain numbers of
 * points give a reward.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { TreasureDailyRewardDialogUI } from '../../../gen/ui/ui/treasure/TreasureDailyRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TierItem, type TierRow } from '../rankActivity/item/TierItem';

export class TurnRewardDialog extends BaseMediator<TreasureDailyRewardDialogUI> {
  static override readonly NAME = 'TurnRewardDialog';
  override readonly layout = TreasureDailyRewardDialogUI;

  /**
   * Also runs after each claim, so it must stay repeatable: it rebuilds all rows from the proxy's
   * current data.
   */
  override onInitUI() {
    const { re } = ActivityRankProxy;
    // Without wheel data, the rows show 0 points and nothing claimed.
    const { totalCount = 0, processIds = [] } = re.getlotteryInfo() ?? {};
    this.view.lbTitle.text = Lang.w24;
    // The total isn't capped at the threshold. With 60 points, the tier for 50 shows `60/50` and
    // counts as reached, while the tier for 100 shows `60/100` and doesn't.
    GameUtil.setList(
      this.view.listItem,
      re.getLotteryProcessRef().map(
        ({ refId, needScore, reward }): TierRow => ({
          reward,
          desc: `夺宝积分达到${needScore}`,
          count: `${totalCount}/${needScore}`,
          isReached: totalCount >= needScore,
          isClaimed: processIds.includes(refId),
          labels: { claim: Lang.p200, go: Lang.m6 },
          // Just sends the request. The row changes when the reply triggers the reaction below, so
          // a failed claim doesn't mark the reward as claimed.
          claim: () => re.sendForwardRankLotteryProcessReward(refId),
        }),
      ),
      TierItem,
    );
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ForwardRankLotteryProcessReward]: () => this.onInitUI(),
  };
}
