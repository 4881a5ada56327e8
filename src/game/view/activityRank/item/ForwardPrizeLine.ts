/** A prize with what there is to say about it. */
import { ForwardPrizeLineUI } from '../../../../gen/ui/ui/activityRank/item/ForwardPrizeLineUI';

export class ForwardPrizeLine extends ForwardPrizeLineUI {
  override $varName = 'ForwardPrizeLine';

  setData({ name, value }: { name: string; value: string }) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
