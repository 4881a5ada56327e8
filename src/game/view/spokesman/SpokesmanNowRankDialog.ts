/**
 * Screen with the current leaderboard by wealth. Players earn wealth in contests, and the wealthiest player becomes the
 * next spokesman (代言人). Shows the character of the selected player.
 */
import { eItem } from '../../../core/defs/eItem';
import { hearTaps } from '../../../core/util/listBinding';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { SpokesmanNowRankDialogUI } from '../../../gen/ui/ui/spokesman/SpokesmanNowRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import type { SpokesmanRankVO } from '../../../model/spokesman/SpokesmanRankVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SpokesmanNowRankItem } from './item/SpokesmanNowRankItem';

const LABEL = '财富';

export class SpokesmanNowRankDialog extends BaseMediator<SpokesmanNowRankDialogUI> {
  static override readonly NAME = 'SpokesmanNowRankDialog';
  override readonly layout = SpokesmanNowRankDialogUI;

  private selected = -1;
  private rank: SpokesmanRankVO | null = null;

  override onInitUI() {
    const { listRank, viewDiamond } = this.view;
    viewDiamond.dataSource = eItem.DIAMONDS;
    listRank.itemRender = SpokesmanNowRankItem;
    listRank.renderHandler = (cell: SpokesmanNowRankItem, index: number) => {
      cell.setData(listRank.array[index], LABEL);
      cell.select(index === this.selected);
    };
    hearTaps(listRank, (index) => this.select(index));
    listRank.on(NodeEvent.ReachEnd, this, () => void SpokesmanProxy.re.sendSpokesmanRank(false));
    if (SpokesmanProxy.re.rankVO) this.draw();
    else void SpokesmanProxy.re.sendSpokesmanRank();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.SpokesmanRank], () => this.draw());

  /**
   * Shows the part of the leaderboard that has loaded so far. When more players are added, the selected player stays
   * selected.
   */
  private draw() {
    const { listRank, viewSelf } = this.view;
    const { rankVO } = SpokesmanProxy.re;
    const { playerInfo = [], myInfo } = rankVO ?? {};
    // Selects the first player again if a new leaderboard has loaded, for example for a new term.
    if (rankVO !== this.rank) this.selected = -1;
    this.rank = rankVO;
    listRank.array = [...playerInfo];
    viewSelf.visible = !!myInfo;
    if (myInfo) viewSelf.setData(myInfo, LABEL);
    if (this.selected < 0 && playerInfo.length) this.select(0);
  }

  private select(index: number) {
    const row = SpokesmanProxy.re.rankVO?.playerInfo[index];
    if (!row || index === this.selected) return;
    this.selected = index;
    this.view.listRank.refresh();
    this.view.stand.setLook(row.playerInfo?.clothingRefIds ?? []);
  }
}
