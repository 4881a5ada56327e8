/**
 * Dialog with the reports of all battles for stalls (摆摊), and a list of the opponents who took the player's stalls most
 * often.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { StallHistoryViewUI } from '../../../gen/ui/ui/stall/StallHistoryViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';
import { RPStallPath } from '../../../model/stall/RPStallPath';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { StallHistoryItem } from './item/StallHistoryItem';

/**
 * Requests one of two lists and draws the reply in a single shared list control. Choosing a tab
 * only sends a request; the rows change when the matching reply reaches `reactions`. Each reply is
 * first compared with the tab selected at that moment, so a late reply cannot overwrite the other
 * tab's rows.
 */
const [REPORTS, ENEMIES] = [0, 1];
const TAB_BADGE = 4;

export class StallHistoryView extends BaseMediator<StallHistoryViewUI> {
  static override readonly NAME = 'StallHistoryView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallHistoryViewUI;

  override onInitUI() {
    const { tab } = this.view;
    RPMgr.setNode(tab.items[REPORTS], RPStallPath.historyPath(TAB_BADGE));
    tab.selectHandler = (index: number) => this.ask(index);
    tab.selectedIndex = REPORTS;
    this.ask(REPORTS);
  }

  private ask(index: number) {
    if (index === ENEMIES) void KFStallProxy.re.sendKFStallEnemyList();
    else void KFStallProxy.re.sendKFStallBattleReport();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.KfStallBattleReport]: ({ reports }) => {
      if (this.view.tab.selectedIndex === ENEMIES) return;
      // The spread makes a copy because `sort` reorders in place. Newest comes first: for times
      // 100 and 250 the comparator gives 150, which moves 250 up.
      this.show(
        [...reports].sort((a, b) => Number(b.time - a.time)),
        '还没有战报，去抢个摊位吧',
      );
    },
    [CmdCode.KfStallEnemyList]: ({ enemies }) => {
      if (this.view.tab.selectedIndex !== ENEMIES) return;
      // Empty entries have to go before the sort, which reads `count` from each one. Counts of 2
      // and 5 end up as 5, 2.
      const rows = enemies.filter(Boolean).sort((a, b) => b.count - a.count);
      this.show(rows, '还没有人抢过您的摊位');
    },
  };

  private show(rows: object[], empty: string) {
    const { list } = this.view;
    list.visible = rows.length > 0;
    list.itemRender = StallHistoryItem;
    // Reads the row from `list.array` when a cell is drawn, so cells follow whichever list was
    // assigned last.
    list.renderHandler = (cell: StallHistoryItem, index: number) => cell.setData(list.array[index], index);
    list.array = rows;
    list.scrollTo(0);
    EmptyTip.checkTip(!rows.length, empty, list);
  }
}
