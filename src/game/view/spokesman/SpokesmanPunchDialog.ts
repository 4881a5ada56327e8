/**
 * Dialog that announces who has become spokesman (代言人), a title for the wealthiest player. It shows the three
 * wealthiest players and the dates of the last term.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SpokesmanPunchDialogUI } from '../../../gen/ui/ui/spokesman/SpokesmanPunchDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SpokesmanTermItem } from './item/SpokesmanTermItem';
import { startOfTerm } from './startOfTerm';

/**
 * Presents the last term in two steps. Opening fills in the dates, name and look from the proxy's
 * last history entry and asks the server for the ranks of that term. The list is filled only when
 * the SpokesmanHistoryRank reply arrives and the reaction reads the rows back from the proxy.
 */
const SHOWN = 3;
const DATE = 'yyyy-MM-dd';

export class SpokesmanPunchDialog extends BaseMediator<SpokesmanPunchDialogUI> {
  static override readonly NAME = 'SpokesmanPunchDialog';
  override readonly layout = SpokesmanPunchDialogUI;

  override onInitUI() {
    const { view } = this;
    const last = SpokesmanProxy.re.lastHistoryVO;
    view.btnRank.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      ViewMgr.it.pushFrom(event.target, 'SpokesmanRankDialog');
      this.destroy();
    });
    // The rank button is wired before this check, so it works even when there is no last term to
    // show.
    if (!last) return;
    // The history entry's time is the end of the term, and the start is derived from it.
    const [start, end] = [startOfTerm(last.time), last.time].map((time) => TimerUtils.timeFormat(time, DATE));
    view.lblTime.text = `${start}-${end}`;
    view.lblName.text = last.playerInfo?.playerName ?? '';
    view.stand.setLook(last.playerInfo?.clothingRefIds ?? []);
    void SpokesmanProxy.re.sendSpokesmanHistoryRank(last.time);
  }

  protected override readonly reactions: Reactions = {
    // With fewer rows than SHOWN, slice returns just those, and the proxy's own list is not
    // shortened.
    [CmdCode.SpokesmanHistoryRank]: () =>
      GameUtil.setList(this.view.list, SpokesmanProxy.re.getLastRanks().slice(0, SHOWN), SpokesmanTermItem),
  };
}
