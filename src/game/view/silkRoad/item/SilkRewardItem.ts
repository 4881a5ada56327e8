/** What some of the places on the board are worth. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { SilkRewardItemUI } from '../../../../gen/ui/ui/silkRoad/SilkRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { numbersIn } from '../../../../model/silkRoad/bands';
import type { SilkRoadRankRewardRef } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { showRank } from '../../common/showRank';
import { ItemBox } from '../../item/item/ItemBox';

export class SilkRewardItem extends SilkRewardItemUI {
  override $varName = 'SilkRewardItem';

  setData({ rank, desc, reward }: SilkRoadRankRewardRef) {
    const [first, last] = numbersIn(rank, '_');
    showRank(this.imgRank, this.lbRank, first === last ? first : 0, { guildMedals: true, name: desc });
    GameUtil.setList(this.listItem, ItemUtils.design2itemList(reward), ItemBox);
  }
}
