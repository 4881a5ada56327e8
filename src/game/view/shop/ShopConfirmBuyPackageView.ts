/** Dialog that asks for confirmation before the player buys a pack in the item shop. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { ShopConfirmBuyPackageViewUI } from '../../../gen/ui/ui/shop/ShopConfirmBuyPackageViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ShopItemRef } from '../../../model/shop/ShopItemRefMgr';
import { purchase } from './buying';

declare global {
  interface ScreenArgs {
    ShopConfirmBuyPackageView: ShopItemRef;
  }
}

export class ShopConfirmBuyPackageView extends BaseMediator<ShopConfirmBuyPackageViewUI> {
  static override readonly NAME = 'ShopConfirmBuyPackageView';
  override readonly layout = ShopConfirmBuyPackageViewUI;

  override onInitUI() {
    const { imgIcon, txtContent, btnCancel, btnConfirm } = this.view;
    const row = this.getArgs<'ShopConfirmBuyPackageView'>();
    const [price] = ItemUtils.design2itemList(row.price);
    imgIcon.skin = price?.getItemIcon() ?? '';
    txtContent.text = `${price?.count ?? 0}${Lang.p118}${row.name}?`;
    btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    // The dialog stays open if nothing was bought, for example because the player can't pay.
    btnConfirm.on(NodeEvent.Tap, this, () => purchase(row) && this.destroy());
  }
}
