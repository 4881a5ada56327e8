/** Screen that sells a pack for each VIP level (尊享礼包) for real money. Players can buy each pack once. */
import { VipLevelRefMgr, type VipLimitGiftRef } from '../../../core/config/VipLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearTaps } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, timer } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { VipChargeGiftUI } from '../../../gen/ui/ui/vip/VipChargeGiftUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { VipProxy } from '../../../model/vip/VipProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { ItemNameBox } from '../item/item/ItemNameBox';
import { VipChargeGiftTab } from './item/VipChargeGiftTab';

declare global {
  interface ScreenArgs {
    /** VIP level whose pack is shown first. By default, this is the player's own level. */
    VipChargeGift: number | undefined;
  }
}

/**
 * Arrows, tabs, the first frame and the two server messages all end in select, which draws the
 * whole screen from the chosen pack.
 */
export class VipChargeGift extends BaseMediator<VipChargeGiftUI> {
  static override readonly NAME = 'VipChargeGift';
  static override readonly fnId = eFnId.VipChargeGift;
  override readonly layout = VipChargeGiftUI;

  /**
   * Position in gifts, not a VIP level. The two differ as soon as some level has no pack.
   */
  private _curIndex = 0;
  private gifts: readonly VipLimitGiftRef[] = [];

  /**
   * Compares by VIP level, because callers don't know positions in gifts. The answer is false
   * while gifts is still empty.
   */
  override shows(level: number) {
    return level === this.gifts[this._curIndex]?.vipLevel;
  }

  override onInitUI() {
    const { viewRes, btnLeft, btnRight, btnBuy } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    btnLeft.on(NodeEvent.Tap, this, () => this.select(this._curIndex - 1));
    btnRight.on(NodeEvent.Tap, this, () => this.select(this._curIndex + 1));
    btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    this.gifts = VipLevelRefMgr.it.getVipLimitGiftRefs();
    // With ||, an argument of 0 counts as no argument too and gives the player's own level.
    const level = this.getArgs<'VipChargeGift'>() || GlobalData.player.vipLevel;
    // findIndex returns -1 if no pack has this level, and the outer max turns that into 0, so the
    // first pack is shown.
    this._curIndex = Math.max(
      0,
      this.gifts.findIndex(({ vipLevel }) => vipLevel === level),
    );
    this.fillTabs();
    // The tabs get their rows in fillTabs, and scrolling and the first drawing follow one frame
    // later. The scroll stops one row early so that the tab before the chosen one stays in sight:
    // position 5 scrolls to 4, position 0 to 0.
    timer.frameOnce(1, this, () => {
      this.view.listTab.scrollTo(Math.max(0, this._curIndex - 1));
      this.select(this._curIndex);
    });
    this.noteLook();
  }

  /**
   * Selecting the same position again redraws it in place. The bought state and the price are read
   * afresh each time, so a finished purchase or a newly arrived price list shows up without
   * reopening the screen.
   */
  protected override readonly reactions = onAny([CmdCode.VipChargeGiftBc, CmdCode.ProductInfo], () =>
    this.select(this._curIndex),
  );

  private fillTabs() {
    const { listTab } = this.view;
    listTab.itemRender = VipChargeGiftTab;
    // Runs for a tab whenever the list draws it, and reads _curIndex at that moment. The highlight
    // therefore moves only when the list is refreshed after _curIndex has changed.
    listTab.renderHandler = (tab: VipChargeGiftTab, index: number) => {
      tab.setData(this.gifts[index]);
      tab.setSelected(index === this._curIndex);
    };
    hearTaps(listTab, (index) => this.select(index));
    // The list gets a copy, so the array in gifts, which came straight from the config manager,
    // isn't shared with it.
    listTab.array = [...this.gifts];
  }

  /** Switches off the badge for this screen until tomorrow. */
  private noteLook() {
    CommonProxy.re.dayFirstUpdate(CommonName.VipChargeGiftRP);
  }

  /**
   * Makes the pack at this position the current one. A position outside gifts is ignored and
   * leaves the screen as it was, so callers may pass _curIndex - 1 or + 1 unchecked.
   */
  private select(index: number) {
    const gift = this.gifts[index];
    if (!gift) return;
    const { btnLeft, btnRight, listTab, listReward, lbTitle, lbShow, boxBuy, imgSoldOut } = this.view;
    const goods = ItemUtils.design2itemList(gift.reward, VipChargeGift.NAME);
    const isBought = VipProxy.re.isBuyChargeGift(gift.vipLevel);
    // Must come before listTab.refresh(), because the render handler compares each tab with
    // _curIndex. Set later, the old tab would keep the highlight.
    this._curIndex = index;
    btnLeft.visible = index > 0;
    btnRight.visible = index < this.gifts.length - 1;
    listTab.refresh();
    GameUtil.setList(listReward, goods, ItemNameBox);
    GameUtil.setListItemMiddle(listReward, goods.length, 4);
    lbTitle.text = StringUtil.format(Lang.m82, gift.vipLevel);
    lbShow.text = `VIP${gift.vipLevel}`;
    boxBuy.visible = !isBought;
    imgSoldOut.visible = isBought;
    this.showPrice(gift);
  }

  /** Shows the price of a pack, or no price if the price list doesn't contain the pack. */
  private showPrice({ productId, oldPrice }: VipLimitGiftRef) {
    const { lbOldPrice, btnBuy, lbVipExp } = this.view;
    // A product missing from the list and a product without payConfig are treated alike: all three
    // texts become empty.
    const config = RechargeProxy.re.getRechargeVOByProductId(productId)?.payConfig;
    const money = Lang.local_money_signal;
    lbOldPrice.text = config ? Lang.y194 + money + oldPrice : '';
    btnBuy.label = config ? money + config.price + Lang.p118 : '';
    lbVipExp.text = config ? StringUtil.format(Lang.m76, config.vipExp ?? 0) : '';
  }

  /**
   * Checks the level first and the product second, and each failed check ends with its own tip.
   * Nothing is redrawn here: the sold-out mark appears when VipChargeGiftBc arrives and the pack
   * is selected again.
   */
  private onBuy() {
    const { vipLevel, productId } = this.gifts[this._curIndex];
    // A player of level 3 who taps the pack of level 5 gets a tip that names level 5. Packs of
    // lower levels remain open to purchase.
    if (GlobalData.player.vipLevel < vipLevel) return UIHelper.showTips(StringUtil.format(Lang.m84, vipLevel));
    const product = RechargeProxy.re.getRechargeVOByProductId(productId);
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.vipChargeGift);
  }
}
