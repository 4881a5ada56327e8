/** List entry for a rank on the leaderboard of the battle pass. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdRankInfoVO } from '../../../../gen/proto/rank_pb';
import { EasyPassRankItemUI } from '../../../../gen/ui/ui/easyPass/item/EasyPassRankItemUI';
import { showRank } from '../../common/showRank';

const medals = ['#dda569', '#a78ccb', '#65aad2'];
const OTHERS = '#d9c09a';

export interface Place {
  /** Rank on the leaderboard; 1 is the best. */
  rank: number;
  info: CmdRankInfoVO;
}

export class EasyPassRankItem extends EasyPassRankItemUI {
  override $varName = 'EasyPassRankItem';

  setData({ rank, info }: Place) {
    showRank(this.imgRank, this.lbRank, rank);
    this.lbName.text = info.playerName;
    this.lbValue.text = MathUtil.brief(longToNumber(info.playerScore));
    this.lbName.color = this.lbValue.color = medals[rank - 1] ?? OTHERS;
  }
}
