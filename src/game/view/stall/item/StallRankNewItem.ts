/** List entry on the leaderboards of income from stalls (摆摊). Also shows the player's own rank, below the list. */
import type { CommonMyRankVO } from '../../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { RankItem } from '../../rank/item/RankItem';

const INCOME = '收益';

export class StallRankNewItem extends RankItem {
  override $varName = 'StallRankNewItem';

  override setData(place: CommonRankVO | CommonMyRankVO, isMarket: boolean | string = false) {
    super.setData(place, INCOME, isMarket === true);
  }
}
