/** List entry for a reward that players can win in the lucky draw. Clothes that the player already has are marked. */
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { LuckyDrawPrizeItemUI } from '../../../../gen/ui/ui/luckyDraw/item/LuckyDrawPrizeItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export class LuckyDrawPrizeItem extends LuckyDrawPrizeItemUI {
  override $varName = 'LuckyDrawPrizeItem';

  setData({ reward }: { reward: string }) {
    const [item] = ItemUtils.design2itemList(reward);
    this.item.setData(item);
    this.imgHad.visible = item?.type === eITEM_TYPE.clothes && ItemUtils.getResItemNum(item.itemRefId) > 0;
  }
}
