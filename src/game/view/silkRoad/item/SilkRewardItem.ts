/**
 * List entry with the weekly rewards for a range of ranks on the silk road's leaderboard, which ranks players by
 * profit.
 */
import { SilkRewardItemUI } from '../../../../gen/ui/ui/silkRoad/SilkRewardItemUI';
import { numbersIn } from '../../../../model/silkRoad/bands';
import type { SilkRoadRankRewardRef } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { showRank } from '../../common/showRank';
import { listGoods } from '../../item/item/listGoods';

export class SilkRewardItem extends SilkRewardItemUI {
  override $varName = 'SilkRewardItem';

  setData({ rank, desc, reward }: SilkRoadRankRewardRef) {
    const [first, last] = numbersIn(rank, '_');
    showRank(this.imgRank, this.lbRank, first === last ? first : 0, { guildMedals: true, name: desc });
    listGoods(this.listItem, reward);
  }
}
