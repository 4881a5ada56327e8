/** Base class of the tab pages that sell diamonds or soul jade on the top-up screen (充值). */
import { Second } from '../../../../core/defs/Constants';
import { GameUtil } from '../../../../core/util/GameUtil';
import { timer } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { DiamondViewUI } from '../../../../gen/ui/ui/recharge/DiamondViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import type { RechargeVO } from '../../../../model/recharge/RechargeVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RechargeDiamondItem } from '../item/RechargeDiamondItem';

export abstract class ProductPage extends BaseSubMediator<DiamondViewUI> {
  override readonly layout = DiamondViewUI;
  /** True if purchases give VIP experience at once. */
  protected abstract readonly bringsExp: boolean;
  /** Seconds after a tap in which other taps are ignored, because the platform needs time to open the payment. */
  protected abstract readonly pause: number;
  private isLocked = false;

  protected abstract getProducts(): RechargeVO[];
  protected abstract buy(product: RechargeVO): void;

  override onInitUI() {
    this.view.viewInfo.visible = this.bringsExp;
    this.view.imgVipDesc.visible = !this.bringsExp;
    this.view.viewInfo.update();
  }

  override byTabChanged() {
    this.showProducts();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.PlayerBc]: () => this.view.viewInfo.update(),
    ...onAny(
      [CmdCode.ProductInfo, CmdCode.PaySuccess, CmdCode.DyRechargeEggInfo, CmdCode.DyRechargeEggRechargeBc],
      () => this.refresh(),
    ),
  };

  private refresh() {
    this.view.viewInfo.update();
    this.showProducts();
  }

  protected showProducts() {
    const { listDiamond } = this.view;
    const products = this.getProducts();
    const click = (index: number) => this.onProduct(products[index]);
    GameUtil.setMouseHandlerList(listDiamond, products, RechargeDiamondItem, click, this.bringsExp);
  }

  private onProduct(product: RechargeVO) {
    if (this.isLocked) return;
    this.isLocked = true;
    timer.once(this.pause * Second, this, () => {
      this.isLocked = false;
    });
    this.buy(product);
  }
}
