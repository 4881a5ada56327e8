/** Tab page of the destiny screen (天命) with an item shop. */
import { eShopId } from '../../../../core/defs/eShopId';
import { GameUtil } from '../../../../core/util/GameUtil';
import { onAny } from '../../../../framework/Mediator';
import { DestinyShowSubUI } from '../../../../gen/ui/ui/destiny/sub/DestinyShowSubUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ShopExchangeFixedItem } from '../../shopExchange/item/ShopExchangeFixedItem';

/**
 * Requests the shop's data when the page opens and fills the list when messages arrive. The page
 * keeps no goods of its own: at each of the listed messages it reads them again from `ShopProxy`
 * and sets the whole list anew.
 */
export class DestinyShowSub extends BaseMediator<DestinyShowSubUI> {
  static override readonly NAME = 'DestinyShowSub';
  override readonly layout = DestinyShowSubUI;

  override onInitUI() {
    // Nothing is drawn at this point. Without the request, the list would stay empty until one of
    // the messages below happened to arrive.
    ShopProxy.re.requestShopInfo(eShopId.DestinyShop);
  }

  protected override readonly reactions = onAny(
    [CmdCode.ShopInfo, CmdCode.ShopRefresh, CmdCode.ShopPurchaseItem, CmdCode.ItemBc],
    () => {
      const goods = ShopProxy.re.getShopExchangeVO(eShopId.DestinyShop).getCmdShopItemVOs();
      GameUtil.setList(this.view.list, goods, ShopExchangeFixedItem);
    },
  );
}
