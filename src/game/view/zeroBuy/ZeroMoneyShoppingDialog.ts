/**
 * Screen for refunded packs (零元购). Some days after the purchase, players get the price back, or ten times its value in
 * diamonds.
 */
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ZeroMoneyShoppingDialogUI } from '../../../gen/ui/ui/rechargeActivity/zeroMoneyShopping/ZeroMoneyShoppingDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { ZeroBuyProxy } from '../../../model/zeroBuy/ZeroBuyProxy';
import { type ZeroBuyRef, ZeroBuyRefMgr } from '../../../model/zeroBuy/ZeroBuyRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../common/countDown';
import { listGoods } from '../item/item/listGoods';
import { moneyPrice, orderProduct } from '../recharge/moneyPrice';
import { ZeroMoneyTab } from './item/ZeroMoneyTab';
import { zeroBuySeen } from './zeroBuyCtrl';

/** Id of the pack whose countdown promises a free reward. The countdowns of the other packs promise a refund. */
const FREE_PACK = 1;
/**
 * Packs sold for real money are refunded in diamonds, with this many times what the same money buys. 600 diamonds are
 * shown as "60*10".
 */
const TIMES = 10;

/**
 * Shows one pack at a time, chosen by `index`, with its goods, its price, its refund and a single
 * button. `choose` changes the index and redraws, and messages from the server redraw the same
 * pack. The button has two jobs: without a purchase record it buys the pack, and with one it
 * claims the refund. `showButton` and `act` both make this choice from the record in
 * `ZeroBuyProxy`, so they have to be changed together.
 */
export class ZeroMoneyShoppingDialog extends BaseMediator<ZeroMoneyShoppingDialogUI> {
  static override readonly NAME = 'ZeroMoneyShoppingDialog';
  static override readonly fnId = eFnId.zeroBuy;
  override readonly layout = ZeroMoneyShoppingDialogUI;

  private readonly packs = ZeroBuyRefMgr.it.getZeroBuyRefs();
  private index = 0;

  /**
   * Undefined if the table has no packs, so the methods that use it return early.
   */
  private get pack(): ZeroBuyRef | undefined {
    return this.packs[this.index];
  }

  override onInitUI() {
    const { view } = this;
    view.btnOk.on(NodeEvent.Tap, this, this.act);
    GameUtil.setSelectableList(
      view.listTab,
      this.packs,
      ZeroMoneyTab,
      (index: number) => this.choose(index),
      (index: number) => index === this.index,
    );
    this.choose(0);
    // If these requests fail, the screen shows the data that the client already has.
    void ZeroBuyProxy.re.sendZeroBuyInfo();
    RechargeProxy.re.requestRechargeProducts();
  }

  /**
   * Any of these messages can change the price, the button or the countdown. `ProductInfo` is
   * among them because `moneyPrice` supplies the price text of packs sold for real money. The
   * redraw is left to `callLater` instead of running inside the message handler.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.ZeroBuyInfo,
      CmdCode.ZeroBuy,
      CmdCode.ZeroBuyDailyReward,
      CmdCode.ZeroBuyReturnReward,
      CmdCode.ZeroBuyPayBc,
      CmdCode.ProductInfo,
    ],
    () => timer.callLater(this, this.show),
  );

  /**
   * The index has to be set first, because `pack` is looked up through it.
   */
  private choose(index: number) {
    this.index = index;
    const { pack } = this;
    if (!pack) return;
    const key = zeroBuySeen(pack.refId);
    // Records once per pack that the player has looked at it. Only null counts as not yet
    // recorded, so the stored string 'false' is enough to prevent another save.
    if (CommonProxy.re.getValue(key) === null) CommonProxy.re.sendPlayerAppendInfoSave(key, 'false', true);
    this.show();
  }

  private show() {
    const { view, pack } = this;
    if (!pack) return;
    const items = ItemUtils.design2itemList(pack.reward);
    listGoods(view.listReward, items);
    GameUtil.setListItemMiddle(view.listReward, items.length, 4);
    view.imgPack.skin = pack.img;
    view.imgHeading.skin = pack.title;
    view.boxVip.visible = pack.vipLevel > 0;
    view.lbVip.text = `VIP${pack.vipLevel}`;
    this.showRefund(pack);
    this.showButton(pack);
  }

  // ---- price and refund

  private showRefund(pack: ZeroBuyRef) {
    const { view } = this;
    // A product id above 0 means that the pack is paid for with real money. Otherwise the price is
    // the first item in `cost`, shown with its icon.
    const isSold = pack.productId > 0;
    const [refund] = ItemUtils.design2itemList(pack.returnReward);
    const [cost] = ItemUtils.design2itemList(pack.cost);
    view.imgPrice.visible = !isSold;
    view.imgPrice.skin = isSold ? '' : (cost?.getItemIcon() ?? '');
    view.lbPrice.text = isSold ? moneyPrice(pack.productId) : MathUtil.brief(cost?.count ?? 0);
    view.lbRefund.text = isSold ? Lang.w276 : Lang.w277;
    // A pack without a refund item counts as 0 here, in both forms of the text.
    view.lbAmount.text = isSold ? `${(refund?.count ?? 0) / TIMES}*${TIMES}` : MathUtil.brief(refund?.count ?? 0);
    view.lbAmount.color = isSold ? '#df4545' : '#a6825f';
    view.imgRefund.skin = refund?.getItemIcon() ?? '';
    view.lbName.text = pack.name;
    // The number shown is one less than `days`: 3 gives "2" in front of `Lang.p854`. For 1 or less
    // there is no number, only `Lang.p853`.
    view.lbDay.text = pack.days > 1 ? `${pack.days - 1}${Lang.p854}` : Lang.p853;
  }

  /**
   * Draws the button for the pack's stage: not bought, waiting for the refund, refund due, or
   * refund received. A countdown is added only while days are left after a purchase.
   */
  private showButton(pack: ZeroBuyRef) {
    const { btnOk, price, boxTime, lbTime } = this.view;
    const { re } = ZeroBuyProxy;
    const record = re.getZeroBuyInfo(pack.refId);
    const money = pack.productId > 0 ? moneyPrice(pack.productId) : '';
    // The label may still be counting for the pack chosen before. Its `ended` would then redraw
    // the button for that pack instead of the current one.
    stopCountDown(lbTime);
    boxTime.visible = false;
    price.setImgZh(!record && !!money);
    RPMgr.setIcon(re.isRefundDue(pack), btnOk);
    // Before the purchase only a level that is too low grays the button. A VIP level that is too
    // low doesn't, and shows up as a tip in `act`.
    btnOk.gray = record ? !re.isRefundDue(pack) : GlobalData.player.level < pack.limit;
    if (record) btnOk.label = record.receivedReturnReward ? Lang.p201 : Lang.p200;
    else btnOk.label = pack.productId > 0 ? money : Lang.w51;
    if (!record || re.getDaysLeft(pack) <= 0) return;
    boxTime.visible = true;
    // Midnight at the beginning of the day on which the player can claim the refund.
    const end = TimerUtils.getDayAfter(re.getDaysLeft(pack));
    // Runs this method again at the end, so the badge, the gray state and the label are worked out
    // anew from the days that are left then.
    const ended = () => this.showButton(pack);
    countDown(lbTime, end, ended, (left) => refundText(pack, left));
  }

  // ---- buying the pack, claiming the refund

  private act() {
    const { pack } = this;
    if (!pack) return;
    const { re } = ZeroBuyProxy;
    // The record is checked first, so a pack that has been bought can't be bought again from here.
    // The level and VIP conditions apply only to the purchase, not to the refund.
    if (re.getZeroBuyInfo(pack.refId)) {
      // A tap during the waiting time does nothing, as the button is gray and the countdown
      // already tells when to come back.
      if (!re.isRefundDue(pack)) return;
      return void re.sendZeroBuyReturnReward(pack.refId);
    }
    if (GlobalData.player.level < pack.limit) return UIHelper.showTips(StringUtil.format(Lang.p851, pack.limit));
    if (GlobalData.player.vipLevel < pack.vipLevel) return UIHelper.showTips(Lang.p168);
    // Packs for real money leave here for the payment order, so only packs with a cost in items
    // reach `spend`.
    if (pack.productId > 0) return orderProduct(pack.productId, CmdPayType.zeroBuy);
    this.spend(pack);
  }

  private spend({ refId, name, cost }: ZeroBuyRef) {
    // If the player can't pay the cost, the purchase ends here and nothing is sent.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost)) return;
    const [price] = ItemUtils.design2itemList(cost);
    const question = StringUtil.format(Lang.Lang.lb74, price.count, price.itemName, name);
    UIHelper.showConfirmView(question, () => ZeroBuyProxy.re.sendZeroBuy(refId));
  }
}

/**
 * Less than a day is shown as hours only, such as "05:00:00". From one day on, the days come
 * first: 30 hours give "1", then `Lang.p71`, then "06:00:00". The free pack uses the default
 * format of `leftTime` and its own ending.
 */
function refundText({ refId }: ZeroBuyRef, left: number) {
  if (refId === FREE_PACK) return TimerUtils.leftTime(left) + Lang.p855;
  return TimerUtils.leftTime(left, left < Day ? 'hh:mm:ss' : `d${Lang.p71}hh:mm:ss`) + Lang.p856;
}
