/** A card on the board: its back, or the reward that lay under it. */
import { Tween } from '../../../../engine';
import { FlopRewardItemUI } from '../../../../gen/ui/ui/flop/item/FlopRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';

const TURN = 160;

export class FlopRewardItem extends FlopRewardItemUI {
  override $varName = 'FlopRewardItem';
  private isDealt = false;

  /** Null for a card that lies face down. */
  setData(row: { reward: string } | null) {
    const isOpen = !!row;
    // Just turned: it opens from its middle.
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
