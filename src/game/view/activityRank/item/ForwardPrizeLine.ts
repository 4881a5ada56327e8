/**
 * List entry with a prize of the token contest's prize wheel, and a text such as its chance or the time when it was
 * won.
 */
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
