/**
 * Leaderboard of the silk road, where players trade between cities. Shows the highest profits of this week and last
 * week.
 */
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SilkRankDialogUI } from '../../../gen/ui/ui/silkRoad/SilkRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { opens } from '../../../mg/view/common/opens';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { placeText } from '../common/showRank';
import { SilkRankItem } from './item/SilkRankItem';

/**
 * Shows the profit ranking of this week or last week, together with the player's own place and
 * score. Both weeks are requested when the dialog opens, and each reply makes `draw` read the
 * proxy again for the selected tab. Because drawing uses the stored data and not the reply itself,
 * an answer about the other week does not replace the visible one.
 */
export class SilkRankDialog extends BaseMediator<SilkRankDialogUI> {
  static override readonly NAME = 'SilkRankDialog';
  override readonly layout = SilkRankDialogUI;

  override onInitUI() {
    const { tab, list, btnReward } = this.view;
    // Starts with a single tab; the second label is added only when a reply has brought entries
    // for last week.
    tab.labels = Lang.w27;
    tab.selectedIndex = 0;
    tab.selectHandler = () => this.draw();
    list.itemRender = SilkRankItem;
    // Places count from 1 while list indexes start at 0, so the entries must already be in ranking
    // order.
    list.renderHandler = (cell: SilkRankItem, index: number) => cell.setPlace(list.array[index], index + 1);
    // Reaching the end of the list sends a further request for the week on display.
    list.on(NodeEvent.ReachEnd, this, () => SilkRoadProxy.re.send7012(this.isLastWeek));
    opens(btnReward, 'SilkRankRewardDialog');
    countDown(this.view.lblTime, TimerUtils.getNextMondayZeroTime, '', TimerUtils.leftTime1);
    this.askAnew();
  }

  private askAnew() {
    // Last week is requested even while its tab is hidden, because its entries decide whether the
    // tab appears at all.
    for (const lastWeek of [false, true]) SilkRoadProxy.re.send7012(lastWeek, true);
  }

  private get isLastWeek() {
    return this.view.tab.selectedIndex === 1;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.SilkRoadProfitRank]: () => {
      const { tab } = this.view;
      const labels = SilkRoadProxy.re.getRankInfos(true).length ? `${Lang.w27},${Lang.w28}` : Lang.w27;
      // Replies also arrive while the player scrolls, so the labels are replaced only when they
      // really differ.
      if (tab.labels !== labels) tab.labels = labels;
      this.draw();
    },
    [CmdCode.HourRefreshBc]: (hour) => {
      // A new week may have begun at midnight.
      if (hour === 0) this.askAnew();
    },
  };

  private draw() {
    const { list, lblRank, lblScore } = this.view;
    const { isLastWeek } = this;
    const mine = SilkRoadProxy.re.getMyRank(isLastWeek);
    lblRank.text = placeText(mine?.myRank);
    lblScore.text = TextFormatUtil.brief(longToNumber(mine?.myScore));
    // Gives the list its own array, separate from the one that the proxy returned.
    list.array = [...SilkRoadProxy.re.getRankInfos(isLastWeek)];
    EmptyTip.checkTip(!list.array.length, '本周还没有人开张', list);
  }
}
