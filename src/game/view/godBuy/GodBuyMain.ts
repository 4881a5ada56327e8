/**
 * Screen that sells a god (恭请财神) for real money, with the god's skill, the items in the pack and the price. Gods
 * strengthen the player's shops and talents (staff members).
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GodBuyMainUI } from '../../../gen/ui/ui/godBuy/GodBuyMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { type TempleBuyRef, TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';
import { orderProduct } from '../recharge/moneyPrice';
import { showStatue } from '../temple/item/showStatue';

export class GodBuyMain extends BaseMediator<GodBuyMainUI> {
  static override readonly NAME = 'GodBuyMain';
  override readonly layout = GodBuyMainUI;

  private offer: TempleBuyRef | null = null;
  /** Offer for which the player has started a payment. */
  private ordered: TempleBuyRef | null = null;

  override onInitUI() {
    const { view } = this;
    opens(view.btnDetail, 'GodBuyDetailDialog', () => this.offer?.godId ?? 0);
    opens(view.imgSkill, 'GodBuySkillPreDialog', () => this.offer?.godId ?? 0);
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.show();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ProductInfo]: () => this.show(),
    [NotifyName.DIALOG_CLOSE]: (closed) => {
      if (closed === 'ItemRewardDialog') this.leave();
    },
  };

  private show() {
    const { view } = this;
    this.offer = TempleRefMgr.it.getBuyRef(TempleProxy.re.getBuyInfo()?.curRefId ?? 0);
    const { offer } = this;
    if (!offer) return this.destroy();
    void this.noteVisit(offer);
    const items = ItemUtils.design2itemList(offer.reward);
    listGoods(view.listReward, items);
    GameUtil.setListItemMiddle(view.listReward, items.length, 4);
    view.lbName.text = offer.name;
    view.imgSkill.skin = `ui/skill/${offer.icon}.png`;
    const product = RechargeProxy.re.getRechargeVOByProductId(offer.productId);
    view.price.setImgZh(!!product);
    if (!product) return void RechargeProxy.re.requestRechargeProducts();
    const { price, vipExp = 0 } = product.payConfig;
    view.btnBuy.label = `${Lang.local_money_signal}${price}${Lang.p118}`;
    view.lbVip.text = StringUtil.format(Lang.xf71, vipExp);
    showStatue(view, offer);
    view.lbLevel.text = MathUtil.brief(offer.desc1);
    view.lbStamina.text = MathUtil.brief(offer.desc2);
  }

  /** Saves the time at which the player saw this offer, so that its badge stays off for the rest of the day. */
  private async noteVisit({ functionId }: TempleBuyRef) {
    await CommonProxy.re.sendPlayerAppendInfoSave(`GodBuy${functionId}`, String(TimerUtils.serverTime), true);
    this.sendNotification(NotifyName.TempleRP);
  }

  private buy() {
    if (!this.offer) return;
    this.ordered = this.offer;
    orderProduct(this.offer.productId, CmdPayType.fiveGodsDirectBuy);
  }

  /** Closes the screen after the purchase, and presents the new god if the payment has succeeded. */
  private leave() {
    const { ordered } = this;
    const god = ordered && TempleProxy.re.hasBuy(ordered.refId) && TempleRefMgr.it.getRef(ordered.godId);
    this.destroy();
    if (god) ViewMgr.it.pushByName('GodBuyTip', god);
  }
}
