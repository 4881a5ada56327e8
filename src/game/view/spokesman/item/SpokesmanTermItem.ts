/** List entry for one of the three wealthiest players, in the dialog that announces the new spokesman (代言人). */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdSpokesmanRankRow } from '../../../../gen/proto/spokesman_pb';
import { SpokesmanTermItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanTermItemUI';

export class SpokesmanTermItem extends SpokesmanTermItemUI {
  override $varName = 'SpokesmanTermItem';

  setData({ rank, playerInfo, score }: CmdSpokesmanRankRow) {
    this.lblRank.text = String(rank);
    this.lblName.text = playerInfo?.playerName ?? '';
    this.lblScore.text = MathUtil.brief(longToNumber(score));
  }
}
