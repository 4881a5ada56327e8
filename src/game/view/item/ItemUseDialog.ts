/** Dialog where the player chooses how many copies of an item to use or to sell. */
import { eUSE_DECOMPOSE } from '../../../core/defs/eUSE_DECOMPOSE';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { ItemUseDialogUI } from '../../../gen/ui/ui/item/ItemUseDialogUI';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { growWith } from '../common/component/growWith';
import { ItemNumChangeBase } from './ItemNumChangeBase';

type Args = [item: ItemVO, mode: eUSE_DECOMPOSE, target?: string | number];

declare global {
  interface ScreenArgs {
    ItemUseDialog: Args;
  }
}

export class ItemUseDialog extends ItemNumChangeBase<ItemUseDialogUI> {
  static override readonly NAME: string = 'ItemUseDialog';
  override readonly layout = ItemUseDialogUI;

  // ---- overridden by similar dialogs

  /** Returns the title, the label of the number field, and the text on the button. */
  protected get texts(): string[] {
    return this.givesGoods ? [Lang.p502, Lang.p503, Lang.p493] : [Lang.p499, Lang.p500, Lang.p501];
  }

  /** True if the player sells the item. The dialog then shows what they get for it. */
  protected get givesGoods() {
    return this.getArgs<'ItemUseDialog'>()[1] === eUSE_DECOMPOSE.decompose;
  }

  protected send(itemRefId: number, count: number): Promise<void> {
    if (this.givesGoods) return ItemProxy.re.sendItemSale(itemRefId, count);
    const target = this.getArgs<'ItemUseDialog'>()[2];
    return ItemProxy.re.sendItemUse(itemRefId, count, target ? `{id:${target}}` : '');
  }

  // ---- item, amount and button

  override onInitUI() {
    const { lbTitle, lblDesc, btnUse, boxParts } = this.view;
    [lbTitle.text, lblDesc.text, btnUse.label] = this.texts;
    super.onInitUI();
    this.showItem();
    growWith(this.view, boxParts);
  }

  private showItem() {
    const { uiItem, lblName, lblNum } = this.view;
    uiItem.showTipsEnable = false;
    uiItem.setData(this.useItemVO);
    uiItem.setLabNum('');
    lblName.text = this.useItemVO.itemName;
    lblNum.text = `${Lang.p492}: ${MathUtil.brief(ItemUtils.getResItemNum(this.useItemVO.itemRefId))}`;
  }

  protected override onCount(count: number) {
    const { boxGain, imgGain, lblGain } = this.view;
    const [price] = this.givesGoods ? ItemUtils.design2itemList(this.useItemVO.getItemConfig()?.price) : [];
    boxGain.visible = !!price;
    if (!price) return;
    imgGain.skin = price.getItemIcon();
    lblGain.text = MathUtil.brief(price.count * count);
  }

  protected override btnUse() {
    // If the request fails, the player sees an error message, and keeps the items.
    this.send(this.useItemVO.itemRefId, this.changeNum);
    this.destroy();
  }
}
