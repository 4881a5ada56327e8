/** Dialog with the leaderboard by wealth that decided who became the current spokesman (代言人). */
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SpokesmanRankDialogUI } from '../../../gen/ui/ui/spokesman/SpokesmanRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeText } from '../common/showRank';
import { SpokesmanPastRankItem } from './item/SpokesmanPastRankItem';

/**
 * Shows the ranks of a single term, chosen on opening. Opening only prepares the list and sends
 * the first request, and reaching the end of the list sends another for the same term. Each
 * SpokesmanHistoryRank reply leads to showRanks, which redraws the rows and the player's own line
 * from what the proxy holds by then.
 */
export class SpokesmanRankDialog extends BaseMediator<SpokesmanRankDialogUI> {
  static override readonly NAME = 'SpokesmanRankDialog';
  override readonly layout = SpokesmanRankDialogUI;

  override onInitUI() {
    const { list } = this.view;
    const { re } = SpokesmanProxy;
    // The entry marked as current wins, and the last history entry is used only if no entry has
    // that mark.
    const term = [...re.historyVOs.values()].find(({ cur }) => cur) ?? re.lastHistoryVO;
    list.itemRender = SpokesmanPastRankItem;
    // The handler looks up list.array at the time of rendering, so it also serves the new arrays
    // that showRanks assigns later.
    list.renderHandler = (cell: SpokesmanPastRankItem, index: number) => cell.setData(list.array[index]);
    if (!term) return;
    list.on(NodeEvent.ReachEnd, this, () => void re.sendSpokesmanHistoryRank(term.time, false));
    void re.sendSpokesmanHistoryRank(term.time);
  }

  protected override readonly reactions: Reactions = { [CmdCode.SpokesmanHistoryRank]: () => this.showRanks() };

  private showRanks() {
    const { view } = this;
    const own = SpokesmanProxy.re.getMyLastRank();
    // The copy gives the list an array of its own, separate from the proxy's.
    view.list.array = [...SpokesmanProxy.re.getLastRanks()];
    view.lblRank.text = placeText(own?.rank);
    view.lblScore.text = MathUtil.brief(longToNumber(own?.score));
    // The player may have no entry. Rank and score are drawn before this check because their
    // helpers are called with undefined in that case, while name and head need the player's data.
    if (!own?.playerInfo) return;
    view.lblName.text = own.playerInfo.playerName;
    view.viewHead.setDataById(own.playerInfo.avatar, own.playerInfo.avatarFrame);
    view.viewHead.setVip(own.playerInfo.vipLevel, own.playerInfo.playerId);
  }
}
