/** List entry for a player who has bargained with the merchant of the welcome feast: rank, score and reward. */
import { Lang } from '../../../../core/text/Lang';
import type { CmdReceptionBossScore } from '../../../../gen/proto/reception_pb';
import { BossRankItemUI } from '../../../../gen/ui/ui/feast/item/BossRankItemUI';
import { showRank } from '../../common/showRank';
import { nameOf, showGoods } from '../rankFace';

const A_ROW = 3;

export class BossRankItem extends BossRankItemUI {
  override $varName = 'BossRankItem';

  setData({ rival, reward }: { rival: CmdReceptionBossScore; reward: string | undefined }) {
    const { rank, serverId, playerName, score } = rival;
    showRank(this.imgRank, this.lblRank, rank);
    this.lblName.text = nameOf(serverId, playerName);
    this.lblScore.text = `${Lang.p19}:${score}`;
    showGoods(this.listReward, reward, A_ROW);
  }
}
