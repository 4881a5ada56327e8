/** List entry for one of the small daily packs (一元特惠). */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { host } from '../../../../framework/host';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyOneYuanBuyItemUI } from '../../../../gen/ui/ui/oneYuanBuy/item/DyOneYuanBuyItemUI';
import { WxAndIosScript } from '../../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ADProxy } from '../../../../model/ad/ADProxy';
import { DyOneYuanBuyProxy } from '../../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import type { DyOneYuanBuyVO } from '../../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';

/**
 * Draws one pack and handles its button, which claims a free pack or orders a paid one. setData()
 * stores the state and the pack, and the getters and the tap handler read them later, so it must
 * run before either is used. Free packs have no product, and in the mini game some need an ad
 * first. After a claim or purchase, the entry changes when setData() runs again.
 */
type Pack = DyOneYuanBuyVO['refs'][number];

export interface PackRow {
  state: DyOneYuanBuyVO;
  pack: Pack;
}

export class DyOneYuanBuyItem extends DyOneYuanBuyItemUI {
  override $varName = 'DyOneYuanBuyItem';
  private readonly marker = this.boxMark.addComponent(WxAndIosScript);
  private state!: DyOneYuanBuyVO;
  private pack!: Pack;

  constructor() {
    super();
    this.btnGo.visible = false;
    // Bound once, so an entry can be filled again with another pack without claiming or ordering
    // twice.
    this.btnTake.on(NodeEvent.Tap, this, this.onClick);
  }

  /**
   * Null for free packs, which is why setData() shows them no price and no VIP points.
   */
  private get product() {
    return this.pack.free ? null : RechargeProxy.re.getRechargeVOByProductId(this.pack.productId);
  }

  /**
   * The ad is required only if all three hold: the pack is free, the game runs as a mini game, and
   * the proxy marks the pack as an ad gift.
   */
  private get needsAd() {
    return this.pack.free && host.isMiniGame && DyOneYuanBuyProxy.re.isAdFreeGift(this.pack);
  }

  setData({ state, pack }: PackRow) {
    this.state = state;
    this.pack = pack;
    // Also undefined for a paid pack whose product isn't loaded yet; its label is then Lang.p118
    // without a price.
    const config = this.product?.payConfig;
    const isTaken = state.isTakeReward(pack.refId);
    this.lbName.text = pack.name;
    listGoods(this.listReward, pack.reward);
    this.btnTake.visible = !isTaken;
    this.imgDone.visible = isTaken;
    this.marker.setImgZh(!!config);
    this.lbVip.text = config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    this.imgAd.visible = this.needsAd && !isTaken;
    const price = config ? `${Lang.local_money_signal}${config.price}${Lang.p118}` : Lang.p118;
    const label = pack.free ? Lang.p612 : price;
    // The ad icon takes the place of the label, so the text is left empty while the icon shows.
    dressButton(this.btnTake, pack.free ? 'main' : 'way', this.imgAd.visible ? '' : label);
    // Only free packs get a badge, and only until they are taken.
    RPMgr.setIcon(pack.free && !isTaken, this.btnTake);
  }

  private onClick() {
    const { state, pack, product } = this;
    if (pack.free) {
      const take = () => DyOneYuanBuyProxy.re.requestOneYuanBuyReward(state.activityId, pack.refId);
      // The claim is passed as a callback, so it is left to watchAD2() to send it.
      if (this.needsAd) ADProxy.re.watchAD2(take);
      else take();
      return;
    }
    // Without a product there is nothing to order, so the player gets a tip instead.
    if (!product) return UIHelper.showTips(Lang.p615);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.DynamicOneYuanBuy);
  }
}
