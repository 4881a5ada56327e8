/** Base class of the screens that sell rewards for one yuan. Players claim these rewards at once or day by day. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { OneYuanMainViewUI } from '../../../gen/ui/ui/oneYuan/OneYuanMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity, closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { OneYuanOfferProxy } from '../../../model/oneYuan/OneYuanOfferProxy';
import type { OneYuanState } from '../../../model/oneYuan/OneYuanState';
import { GlobalData } from '../../../model/player/GlobalData';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { placePicture } from '../activity/placePicture';
import { countDown } from '../common/countDown';
import { dressButton } from '../common/dressButton';
import { listGoods } from '../item/item/listGoods';
import { OneYuanMainItem } from './item/OneYuanMainItem';

const LOW = 570;
const POSTER = 244;
/** Place of the first line if there is no countdown below it. */
const ALONE = 92;

export abstract class OneYuanOfferView extends BaseMediator<OneYuanMainViewUI> {
  override readonly layout = OneYuanMainViewUI;
  protected abstract readonly proxy: OneYuanOfferProxy;
  /** Request that claims the rewards of a day, or null if the purchase gives everything at once. */
  protected readonly claimCode: string | null = null;
  /** True if the screen shows a countdown to the activity's end, after which the offer can't be bought. */
  protected readonly hasCountdown: boolean = false;

  override init() {
    super.init();
    // If the purchase gives all rewards at once, the screen has only one row of items.
    if (!this.claimCode) this.view.height = LOW;
    if (!this.hasCountdown) this.view.lbReminder.top = ALONE;
    this.placePoster();
  }

  /** If the offer has a large picture, adds it at the top of the screen and makes the screen taller. */
  private placePoster() {
    const { view } = this;
    const { spine = '', pos = '', desc1 = '', desc2 = '' } = this.config ?? {};
    view.boxPoster.visible = !!spine;
    if (!spine) return;
    view.height += POSTER;
    view.boxOffer.top = POSTER;
    placePicture(view.imgSpine, spine, pos);
    view.lbDesc1.text = desc1;
    view.lbDesc2.text = desc2;
  }

  private get state(): OneYuanState | null {
    return this.proxy.getOneYuanGiftInfo(this.getArgs<string | undefined>() ?? '');
  }

  private get config() {
    return this.state?.getOneYuanPurchaseConfigRef();
  }

  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.config?.productId ?? 0);
  }

  private get isVipTooLow() {
    return (this.config?.vipLevel ?? 0) > GlobalData.player.vipLevel;
  }

  override onInitUI() {
    const { state } = this;
    if (!state?.info) return this.destroy();
    closeWithActivity(this, state.activityId);
    this.view.btnBuy.on(NodeEvent.Tap, this, this.act);
    this.show();
    if (this.hasCountdown) this.showTime();
    RechargeProxy.re.requestRechargeProducts();
  }

  private showTime() {
    const { lbTime } = this.view;
    const end = () => this.state?.info?.endTime ?? 0;
    const ended = () => {
      lbTime.text = Lang.p510;
      // Players who have bought the offer can claim its rewards until the activity closes.
      if (this.state?.isBought) return;
      closeWithDialogs(this);
      UIHelper.showTips(Lang.p510);
      EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
    };
    countDown(lbTime, end, ended, (left) => Lang.y173 + TimerUtils.leftTime1(left));
  }

  protected show() {
    const { view, state, config, product } = this;
    if (!state?.info) return this.destroy();
    const rows = state.getChaseRefs();
    view.lbTitle.text = config?.displayName || state.info.activityName;
    view.lbReminder.text = config?.reminder ?? '';
    view.lbOld.text = config?.originalPrice ? `${Lang.y194}${config.originalPrice}${Lang.local_money_name}` : '';
    const hasDays = !!this.claimCode;
    GameUtil.setList(view.list, hasDays ? rows.map((row) => ({ state, row })) : [], OneYuanMainItem);
    listGoods(view.listItem, hasDays ? [] : ItemUtils.design2itemList(rows[0]?.reward));
    view.lbVip.text = !state.isBought && product ? StringUtil.format(Lang.xf71, product.payConfig.vipExp ?? 0) : '';
    this.showButton(
      state,
      rows.some(({ refId }) => state.isDue(refId)),
    );
  }

  private showButton({ isBought }: OneYuanState, isDue: boolean) {
    const { btnBuy, price } = this.view;
    const { product, isVipTooLow } = this;
    const isSold = !isBought && !isVipTooLow;
    price.setImgZh(isSold && !!product);
    btnBuy.gray = isBought ? !this.claimCode || !isDue : isVipTooLow;
    RPMgr.setIcon(!!this.claimCode && isDue, btnBuy);
    dressButton(btnBuy, isBought ? 'main' : 'way');
    if (isBought) btnBuy.label = this.claimCode ? Lang.x203 : Lang.y42;
    else if (isVipTooLow) btnBuy.label = this.vipText;
    else btnBuy.label = product ? `${Lang.local_money_signal}${product.payConfig.price}` : '';
  }

  private get vipText() {
    return StringUtil.format(Lang.w22, this.config?.vipLevel ?? 0);
  }

  private act() {
    const { state } = this;
    if (!state) return;
    if (state.isBought) {
      if (!this.claimCode) return;
      this.proxy.claim(state.activityId);
      return;
    }
    if (this.isVipTooLow) return UIHelper.showTips(this.vipText);
    RechargeProxy.re.requestGetGameOrderId(this.product);
  }
}
