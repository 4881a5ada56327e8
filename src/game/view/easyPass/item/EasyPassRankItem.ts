/** A place on the pass's board. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdRankInfoVO } from '../../../../gen/proto/rank_pb';
import { EasyPassRankItemUI } from '../../../../gen/ui/ui/easyPass/item/EasyPassRankItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const medals = ['#dda569', '#a78ccb', '#65aad2'];
const OTHERS = '#d9c09a';

export interface Place {
  /** From 1. */
  rank: number;
  info: CmdRankInfoVO;
}

export class EasyPassRankItem extends EasyPassRankItemUI {
  override $varName = 'EasyPassRankItem';

  setData({ rank, info }: Place) {
    const hasMedal = rank <= medals.length;
    this.imgRank.skin = hasMedal ? PathUtil.getRankIcon2(rank) : '';
    this.lbRank.text = hasMedal ? '' : String(rank);
    this.lbName.text = info.playerName;
    this.lbValue.text = MathUtil.brief(longToNumber(info.playerScore));
    this.lbName.color = this.lbValue.color = medals[rank - 1] ?? OTHERS;
  }
}
