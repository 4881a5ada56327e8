/** The Dream Pavilion: suits to collect piece by piece, each after the one before it; a page of the contests' hub. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { DreamTypeEnum } from '../../../core/defs/DreamTypeEnum';
import { eShopId } from '../../../core/defs/eShopId';
import type { Notification } from '../../../framework/Notification';
import { DreamMainViewUI } from '../../../gen/ui/ui/dream/DreamMainViewUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { markGlazeSeen, readGlazeSeen } from './glazeSeen';
import { DreamSuits } from './sub/DreamSuits';

export class DreamMainView extends BaseSubMediator<DreamMainViewUI> {
  static override readonly NAME = 'DreamMainView';

  private suits!: DreamSuits;

  override init() {
    this.setViewComponent(new DreamMainViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid211, this.view.viewAttribute.btnBuy);
  }

  override onInitUI() {
    this.suits = new DreamSuits(this.view, DreamTypeEnum.DedeCms);
    this.suits.build();
    ShopProxy.re.requestShopInfo(eShopId.ColouredGlaze);
    markGlazeSeen();
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerSaveTempData, CmdCode.ItemBc, CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === CmdCode.PlayerSaveTempData) readGlazeSeen();
    else if (name === CmdCode.ShopInfo) this.suits.selectAgain();
    else if (name === CmdCode.ShopPurchaseItem) this.suits.purchased();
    else this.suits.itemsChanged(notification.getBody());
  }
}
