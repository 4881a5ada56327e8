/** Card of the card flip: shows its back, or the reward that was under it. */
import { Tween } from '../../../../engine';
import { FlopRewardItemUI } from '../../../../gen/ui/ui/flop/item/FlopRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';

const TURN = 160;

export class FlopRewardItem extends FlopRewardItemUI {
  override $varName = 'FlopRewardItem';
  /** True once `setData` has been called. If the card is already turned over at the first call, it isn't animated. */
  private isDealt = false;

  /** `row` is null while the card isn't turned over. */
  setData(row: { reward: string } | null) {
    const isOpen = !!row;
    // The back was visible until now, so the card has just been turned over.
    if (isOpen && this.isDealt && this.boxBack.visible) this.turn();
    this.isDealt = true;
    const [item] = ItemUtils.design2itemList(row?.reward);
    this.item.setData(item ?? null);
    this.item.visible = isOpen;
    this.boxBack.visible = !isOpen;
  }

  private turn() {
    const { item } = this;
    Tween.clearAll(item);
    item.scaleX = 0;
    item.x = this.width / 2;
    Tween.to(item, { scaleX: 1, x: 0 }, TURN);
  }
}
