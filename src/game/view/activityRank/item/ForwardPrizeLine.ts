/** A prize with what there is to say about it. */
import { ForwardPrizeLineUI } from '../../../../gen/ui/ui/activityRank/item/ForwardPrizeLineUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class ForwardPrizeLine extends ForwardPrizeLineUI {
  override $varName = 'ForwardPrizeLine';

  setData({ prize, value }: { prize: ItemVO; value: string }) {
    this.item.setData(prize);
    this.lbName.text = prize.itemName;
    this.lbValue.text = value;
  }
}
