/** Dialog where the player opens chests and chooses one of the gifts in them. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { ItemChooseGiftDialogUI } from '../../../gen/ui/ui/item/ItemChooseGiftDialogUI';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { ItemNumChangeBase } from './ItemNumChangeBase';
import { ItemChooseItem, type RewardChoice } from './item/ItemChooseItem';

declare global {
  interface ScreenArgs {
    ItemChooseGiftDialog: [itemRefId: number];
  }
}

/** Height of a gift in the list, in layout pixels. */
const ROW = 142;
/** Maximum number of visible gifts. The half gift at the bottom shows players that the list scrolls. */
const MOST_ROWS = 4.5;
/** Height of the number field and the button below the list, in layout pixels. */
const BELOW = 300;

export class ItemChooseGiftDialog extends ItemNumChangeBase<ItemChooseGiftDialogUI> {
  static override readonly NAME = 'ItemChooseGiftDialog';
  override readonly layout = ItemChooseGiftDialogUI;

  private choices: RewardChoice[] = [];
  private chosen = 1;

  override dealArgs([item]: [number | ItemVO]) {
    return [typeof item === 'number' ? new ItemVO(item, 1) : item];
  }

  override onInitUI() {
    super.onInitUI();
    const gifts = ItemUtils.design2itemList(this.useItemVO.useEffect);
    this.choices = gifts.map(({ itemRefId, count }, index) => ({ id: index + 1, rewardId: itemRefId, max: count }));
    const { listGifts } = this.view;
    listGifts.height = Math.min(this.choices.length, MOST_ROWS) * ROW;
    this.view.height = listGifts.y + listGifts.height + BELOW - ROW / 2;
    listGifts.itemRender = ItemChooseItem;
    listGifts.renderHandler = (row: ItemChooseItem, index: number) =>
      row.setData(this.choices[index], this.choices[index].id === this.chosen);
    listGifts.array = this.choices;
    EventCenter.ED.on(NotifyName.ITEM_SELECT, this, this.choose);
  }

  override onClose() {
    EventCenter.ED.off(NotifyName.ITEM_SELECT, this, this.choose);
    super.onClose();
  }

  private choose(id: number) {
    this.chosen = id;
    this.view.listGifts.refresh();
  }

  protected override btnUse() {
    // If the request fails, the player sees an error message, and the dialog stays open.
    ItemProxy.re
      .sendItemUse(this.useItemVO.itemRefId, this.changeNum, `{id:${this.chosen}}`)
      .then(() => this.destroy());
  }
}
