/** Dialog that sells the advanced battle pass, which gives extra rewards: some at once, others at later levels. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { EasyPassBuyPassViewUI } from '../../../gen/ui/ui/easyPass/EasyPassBuyPassViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { levelRewards } from './levelRewards';
import { passProduct, showPassPrice } from './passPrice';

declare global {
  interface ScreenArgs {
    /** Argument of this dialog: the name of the screen from which the player opened it. */
    EasyPassBuyPassView: string;
  }
}

export class EasyPassBuyPassView extends BaseMediator<EasyPassBuyPassViewUI> {
  static override readonly NAME = 'EasyPassBuyPassView';
  static override readonly fnId = eFnId.easyPass;
  override readonly layout = EasyPassBuyPassViewUI;

  override onInitUI() {
    const { listNow, listLater, btnBuy } = this.view;
    const { re } = EasyPassProxy;
    const now = ItemUtils.getPreviewItem(re.getTypeRef()?.reward ?? '');
    const later = levelRewards(re.getRewardRefs(), ['advancedReward']).sort((a, b) => b.order - a.order);
    listGoods(listNow, now);
    listGoods(listLater, later);
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.showPrice();
    // Shows the price again, because loading the product list doesn't always send a notification.
    RechargeProxy.re.requestRechargeProducts().then(() => this._isClose || this.showPrice());
  }

  override getOpenTime() {
    return 0;
  }

  private showPrice() {
    showPassPrice(this.view.lbPrice, this.view.lbVip);
  }

  private buy() {
    const product = passProduct();
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.PaySuccess]: () => this.destroy(),
    [CmdCode.ProductInfo]: () => this.showPrice(),
  };
}
