/** Dialog that lists the player's arena battles, including attacks by others. */
import type { Reactions } from '../../../framework/Mediator';
import { ArenaWarreportDialogUI } from '../../../gen/ui/ui/arena/ArenaWarreportDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { lastLook, noteLook } from '../../../model/arena/lastLook';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ArenaWarreportItem } from './item/ArenaWarreportItem';

/**
 * Requests the battle reports on opening and fills the list when `ArenaChallengeList` arrives. The
 * time of the last look is read once, when the dialog is created, and `noteLook` replaces it only
 * on closing. The marks for new battles therefore stay the same while the dialog is open, even if
 * the list is drawn again.
 */
export class ArenaWarreportDialog extends BaseMediator<ArenaWarreportDialogUI> {
  static override readonly NAME = 'ArenaWarreportDialog';
  override readonly layout = ArenaWarreportDialogUI;

  /** Time when the player last closed this dialog. Later battles are marked as new. */
  private readonly since = lastLook();

  override onInitUI() {
    ArenaProxy.re.send2107();
  }

  protected override readonly reactions: Reactions = { [CmdCode.ArenaChallengeList]: () => this.showReports() };

  private showReports() {
    const { list } = this.view;
    const reports = ArenaProxy.re.arenaChallengeHistoryVOs;
    list.itemRender = ArenaWarreportItem;
    list.renderHandler = (cell: ArenaWarreportItem, index: number) => {
      cell.setData(reports[index]);
      // Runs at every rendering, since a cell can be used again for a different report.
      cell.updateWatchRp(this.since);
    };
    list.array = [...reports];
    EmptyTip.checkTip(!reports.length, '还没有交过手，去递一张切磋帖吧', list);
  }

  override finalClose() {
    noteLook();
  }
}
