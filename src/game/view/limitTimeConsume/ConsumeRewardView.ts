/**
 * Base of the dialog that lists the rewards for ranks in an item contest, where players score by using special items.
 * They claim their reward here after the contest.
 */
import { Lang } from '../../../core/text/Lang';
import { Handler, NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitTimeConsumeRankRewardDialogUI } from '../../../gen/ui/ui/limitTimeConsume/LimitTimeConsumeRankRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { RankTierItem } from '../rankActivity/item/RankTierItem';
import { type ConsumeRank, shortLeftText } from './ConsumeRank';

const GAP = 12;
/** Layout pixels by which the list moves up if there are no tabs above it. */
const WITHOUT_TABS = 52;

export abstract class ConsumeRewardView extends BaseMediator<LimitTimeConsumeRankRewardDialogUI> {
  override readonly layout = LimitTimeConsumeRankRewardDialogUI;
  override readonly opensAnew = true;
  protected abstract get rank(): ConsumeRank;
  /** True if there is also a leaderboard of servers. Each leaderboard then has its own tab. */
  protected abstract readonly hasTabs: boolean;
  private tab = 0;

  override onInitUI() {
    const { tab, btnClaim, imgPanel, panel } = this.view;
    closeWithActivity(this, this.rank.activityId);
    tab.visible = this.hasTabs;
    if (!this.hasTabs) {
      imgPanel.top = (imgPanel.top ?? 0) - WITHOUT_TABS;
      panel.top = (panel.top ?? 0) - WITHOUT_TABS;
    }
    tab.selectHandler = Handler.build(this, (index: number) => {
      this.tab = index;
      this.draw();
    });
    tab.selectedIndex = 0;
    btnClaim.on(NodeEvent.Tap, this, () => this.rank.claim(this.tab));
    this.showTime();
    this.draw();
    this.rank.fetch();
  }

  /** Counts down to the end of the contest, and then to the end of the time in which rewards can be claimed. */
  private showTime() {
    const { rank } = this;
    const end = () => (rank.hasEnded ? rank.activity?.closeTime : rank.activity?.endTime) ?? 0;
    const textOf = (left: number) => `${rank.hasEnded ? '领奖截止' : '冲榜剩余'} ${shortLeftText(left)}`;
    countDown(this.view.lbTime, end, Lang.p181, textOf);
  }

  private draw() {
    const { panel } = this.view;
    panel.destroyChildren();
    let y = 0;
    for (const tier of this.rank.tiers(this.tab)) {
      const cell = new RankTierItem();
      cell.setData(tier);
      panel.addChild(cell).pos(0, y);
      y += cell.height + GAP;
    }
    this.showClaim();
  }

  private showClaim() {
    const { btnClaim, lbRank, tab } = this.view;
    const { place, isVisible, isOpen, label } = this.rank.claimOf(this.tab);
    lbRank.text = place || Lang.p174;
    btnClaim.visible = isVisible;
    btnClaim.gray = !isOpen;
    btnClaim.label = label;
    RPMgr.setIcon(isOpen, btnClaim);
    if (this.hasTabs) for (const index of [0, 1]) RPMgr.setIcon(this.rank.claimOf(index).isOpen, tab.items[index]);
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.LimitRankActivityRankInfo,
      CmdCode.KfLimitScoreRank,
      CmdCode.LimitRankActivityReward,
      CmdCode.KfLimitRankReward,
    ],
    () => this.draw(),
  );
}
