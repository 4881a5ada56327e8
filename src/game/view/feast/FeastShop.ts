/** Shop of the welcome feast: sells items for coins or other items, and packs for real money. */
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FeastShopUI } from '../../../gen/ui/ui/feast/FeastShopUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { ReceptionShop } from '../../../model/feast/receptionTables';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GoodsItem } from './item/GoodsItem';
import { PackItem } from './item/PackItem';
import { feastPath } from './RPFeastCtrl';

/**
 * Shows two lists, goods and packs, of which one is visible at a time. Opening the shop selects a
 * tab, which draws it, and then requests the products for real money. Replies about the feast,
 * purchases and products each draw both lists anew, so stock and prices follow the data in the
 * proxies.
 */
declare global {
  interface ScreenArgs {
    /** Index of the tab to open. */
    FeastShop: number | undefined;
  }
}

/**
 * Tab indexes, in the order of the labels. `PACKS` is exported so that other views can open the
 * shop at that tab.
 */
const GOODS = 0;
export const PACKS = 1;

export class FeastShop extends BaseMediator<FeastShopUI> {
  static override readonly NAME = 'FeastShop';
  override readonly layout = FeastShopUI;

  /**
   * Compares the wanted tab with the selected one, so the answer changes as the player switches
   * tabs.
   */
  override shows(tab: number) {
    return tab === this.view.list.selectedIndex;
  }

  override onInitUI() {
    const { list } = this.view;
    list.labels = '商铺,直购';
    // Badges count from 1 but children from 0: badge 2 belongs to `children[1]`. The children are
    // looked up after the labels have been set.
    for (const badge of [1, 2]) RPMgr.setNode(list.children[badge - 1], feastPath('event', 'shop', badge));
    list.selectHandler = () => this.draw();
    // Opens the goods if the caller named no tab. This needs the handler from the line above,
    // which does the first drawing.
    list.selectedIndex = this.getArgs<'FeastShop'>() ?? GOODS;
    RechargeProxy.re.requestRechargeProducts();
  }

  private draw() {
    const { list, list1, list2 } = this.view;
    const { re } = FeastProxy;
    GameUtil.setList(list1, re.getShopRefs(ReceptionShop.Goods), GoodsItem);
    GameUtil.setList(list2, re.getShopRefs(ReceptionShop.Packs), PackItem);
    list1.visible = list.selectedIndex === GOODS;
    list2.visible = list.selectedIndex === PACKS;
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ReceptionInfo, CmdCode.ReceptionShopBuy, CmdCode.ReceptionShopChargeBc, CmdCode.ProductInfo],
    () => this.draw(),
  );
}
