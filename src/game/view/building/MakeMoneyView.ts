/** Screen that lists ways to earn more coins. Each list entry opens the screen where the player can do so. */
import { eFnId } from '../../../core/defs/eFnId';
import { eShopId } from '../../../core/defs/eShopId';
import type { PointerEvent } from '../../../engine';
import { MakeMoneyViewUI } from '../../../gen/ui/ui/building/MakeMoneyViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { MakeMoneyItem } from './item/MakeMoneyItem';
import { type MoneyWay, moneyWays } from './moneyWays';

export class MakeMoneyView extends BaseMediator<MakeMoneyViewUI> {
  static override readonly NAME = 'MakeMoneyView';
  static override readonly fnId = eFnId.makeMoney;
  override readonly layout = MakeMoneyViewUI;

  /** Shows the list even if the request to the item shop fails, because only one list entry needs the reply. */
  override async onInitUI() {
    if (OpenMgr.checkOpenId(eFnId.shop)) await ShopProxy.re.requestShopInfo(eShopId.HundredGoodsShop).catch(() => {});
    this.show();
  }

  private show() {
    const { view } = this;
    if (!view || view.destroyed) return;
    view.panel.destroyChildren();
    moneyWays
      .filter(({ isHidden }) => !isHidden?.())
      .forEach((way, index) => {
        const item = this.rowOf(way);
        view.panel.addChild(item.pos(0, index * item.height));
      });
  }

  private rowOf({ name, caption, icon, advice, figure, progress, hasNews, go }: MoneyWay) {
    const item = new MakeMoneyItem();
    item.$varName = name;
    item.setIcon(caption(), icon);
    item.setTitle(advice());
    item.setFigure(figure?.() ?? '');
    if (progress) item.setProgress(...progress());
    item.setRed(!!hasNews?.());
    item.setClickHandler((event: PointerEvent) => {
      go(event);
      ViewMgr.it.popByName(MakeMoneyView.NAME);
    });
    return item;
  }
}
