/** Dialog that sells the newcomer pack (新手大礼). It shows how much VIP experience players need to buy the pack. */
import { Hour, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { NewHandGiftViewUI } from '../../../gen/ui/ui/newHandGift/NewHandGiftViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { NewHandGiftMgr, type NewHandGiftRef } from '../../../model/newHandGift/NewHandGiftMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { NetLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { moneyPrice, orderProduct } from '../recharge/moneyPrice';
import { showNamedItems } from '../soulmate/showNamedItems';

/**
 * Draws the goods and terms of the pack once, when the dialog opens, and then keeps its price and
 * countdown current as messages arrive. The price and time can be redrawn at any moment, since
 * they read the pack and its manager afresh. A tap on the buy button goes through `buy`, which
 * repeats the checks before it places an order, because the button can be tapped even while it is
 * gray.
 */
const [ENOUGH, TOO_LITTLE] = ['#39DC00', '#FF2323'];

export class NewHandGiftView extends BaseMediator<NewHandGiftViewUI> {
  static override readonly NAME = 'NewHandGiftView';
  static override readonly fnId = eFnId.NewHandGift;
  override readonly layout = NewHandGiftViewUI;

  /**
   * Looked up on each access, because the pack can be gone by the time a message or a tap arrives.
   * Callers therefore handle a missing pack.
   */
  private get gift() {
    return NewHandGiftMgr.it.getNewHandGiftRef();
  }

  override onInitUI() {
    const { view, gift } = this;
    if (!gift) return this.destroy();
    this.showGoods(gift);
    this.showTerms(gift);
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.showTime();
    this.showPrice();
    // Not awaited: the dialog first shows the price known so far, and the reaction to
    // `ProductInfo` shows the new one.
    void this.fetchPrice();
  }

  private async fetchPrice() {
    await RechargeProxy.re.requestRechargeProducts();
    // Reads the pack again after the wait, since it may have gone meanwhile. A missing price is
    // only logged.
    const { gift } = this;
    if (gift && !moneyPrice(gift.productId)) NetLog.error(`The newcomer pack has no price: product ${gift.productId}`);
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.NewHandGiftInfo, CmdCode.ProductInfo], () => {
      this.showPrice();
      this.showTime();
    }),
    [CmdCode.NewHandGiftActiveBc]: () => this.destroy(),
  };

  private showGoods({ reward }: NewHandGiftRef) {
    const { view } = this;
    const items = ItemUtils.design2itemList(reward);
    showNamedItems(view.listReward, items);
    // The first item goes to the right button and the second to the left one. A pack with a single
    // item hides the left button and clears its name.
    const praised = [
      { button: view.imgBtnRight, name: view.lblRight, item: items.at(0) },
      { button: view.imgBtnLeft, name: view.lblLeft, item: items.at(1) },
    ];
    for (const { button, name, item } of praised) {
      button.visible = !!item;
      name.text = item ? `${item.itemName}*${MathUtil.brief(item.count)}` : '';
      if (!item) continue;
      button.skin = item.getItemIcon();
      button.on(NodeEvent.Tap, this, (event: PointerEvent) => ItemUtils.showCustomItemDetailWithLog(item, event));
    }
  }

  private showTerms({ needVipExp, time }: NewHandGiftRef) {
    const { view } = this;
    const { isEarned } = NewHandGiftMgr.it;
    view.lbTerm.text = StringUtil.format(Lang.x198, needVipExp);
    // Caps the progress at the goal: with 75 points and a goal of 60 it reads (60/60).
    view.lbProgress.text = `(${Math.min(GlobalData.player.vipExp, needVipExp)}/${needVipExp})`;
    view.lbProgress.color = isEarned ? ENOUGH : TOO_LITTLE;
    // The pack gives its time in seconds, and the label shows hours, rounded up: 172800 makes 48,
    // and 5400 makes 1.5, shown as 2.
    view.lbHours.text = time > 0 ? StringUtil.format(Lang.x199, Math.ceil((time * Second) / Hour)) : '';
    // Only grays the button. A tap must still reach `buy`, which tells the player how much VIP
    // experience is needed.
    view.btnBuy.gray = !isEarned;
  }

  private showPrice() {
    // Product 0 stands for a pack that is gone. Without a price the label of the button stays as
    // it is.
    const price = moneyPrice(this.gift?.productId ?? 0);
    if (price) this.view.btnBuy.label = price;
    this.view.price.setImgZh(!!price);
  }

  /** Shows how long the player can still buy the pack. This time begins only when they have enough VIP experience. */
  private showTime() {
    const { it } = NewHandGiftMgr;
    const textOf = (left: number) => Lang.kk107 + TimerUtils.leftTime(left, 'hh:mm:ss');
    // The end is 0, a moment long past, until the player has earned the pack, so no time is shown
    // before then.
    countDown(this.view.lbTime, () => (it.isEarned ? it.endTime : 0), '', textOf);
  }

  private buy() {
    const { gift } = this;
    if (!gift) return;
    // Checked before the end time, which means something only once the pack is earned. Otherwise a
    // player with too little experience would be told that the time is over.
    if (!NewHandGiftMgr.it.isEarned) return UIHelper.showTips(StringUtil.format(Lang.x200, gift.needVipExp));
    // Compares with the server's time, so a wrong clock on the device doesn't matter.
    if (NewHandGiftMgr.it.endTime <= TimerUtils.serverTime) return UIHelper.showTips(Lang.c78);
    orderProduct(gift.productId, CmdPayType.newHandGiftType);
  }
}
