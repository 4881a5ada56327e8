/**
 * State and requests of payments (充值): the price list, and orders for everything that players buy with real money or
 * soul jade.
 */
import { eItem } from '../../core/defs/eItem';
import { Global } from '../../core/defs/Global';
import { isIOSAndMiniGame } from '../../core/defs/HostConstants';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { meansToPay } from '../../core/util/meansToPay';
import { StringUtil } from '../../core/util/StringUtil';
import { clock } from '../../engine';
import { attempt } from '../../framework/attempt';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type {
  CmdGetGameOrderIdRspMsg,
  CmdPaySuccessBC,
  CmdProductInfoRspMsg,
  CmdProductPayInfo,
} from '../../gen/proto/recharge_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { NetLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { Http } from '../../runtime/net/Http';
import { CmdPayType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { SdkUtils } from '../../sdk/SdkUtils';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { openPayStation, signForPartner } from './payProviders';
import { RechargeVO, TokenType } from './RechargeVO';

type Id = number | string | bigint;

/** Milliseconds before the price list is requested again after a failure. Each later pause is twice as long. */
const FIRST_PAUSE = 10_000;

export class RechargeProxy extends BaseProxy {
  static override readonly NAME = 'RechargeProxy';

  static get re() {
    return registered(this);
  }

  /** All products of the operator's price list. */
  private products: RechargeVO[] = [];
  private isLoading = false;
  /** If the price list couldn't be loaded, it isn't requested again before this time. */
  private nextReload = 0;
  private pause = FIRST_PAUSE;
  /** How often the player has bought each product. This may arrive before or after the price list. */
  private cmdProduct: CmdProductInfoRspMsg | null = null;
  /**
   * Identifies the current login. It is replaced at logout, so that replies to orders of an earlier login are ignored.
   */
  private session = {};

  override onRegister() {
    SocketClient.it.on(CmdCode.PaySuccess, this, this.onPaySuccess);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ProductInfo, fn: (reply: CmdProductInfoRspMsg) => this.takeCounts(reply) };
  }

  override clear() {
    this.products = [];
    this.isLoading = false;
    this.nextReload = 0;
    this.pause = FIRST_PAUSE;
    this.cmdProduct = null;
    this.session = {};
  }

  // ---- products sold for real money

  getRechargeDatas(): readonly RechargeVO[] {
    return this.products;
  }

  /**
   * Returns the product, or null if the price list doesn't contain it. If the price list is missing, starts to load it.
   * The event `ProductInfo` is sent when the list is loaded.
   */
  getRechargeVOByProductId(productId: Id) {
    if (!this.products.length) this.reload();
    return this.products.find(({ payConfig }) => Number(payConfig.rechargeId) === Number(productId)) ?? null;
  }

  /**
   * Requests the price list, unless the last request was too recent. While the list is missing, each search for a
   * product calls this method.
   */
  private reload() {
    const now = clock.now();
    if (this.isLoading || now < this.nextReload) return;
    this.nextReload = now + this.pause;
    this.pause *= 2;
    void this.requestRechargeProducts();
  }

  getRechargeVO(id: Id) {
    return this.products.find((product) => Number(product.id) === Number(id)) ?? null;
  }

  /**
   * Returns the products of one kind, such as diamonds or monthly cards, in the order that the operator has set. In the
   * price list, diamonds have the type `DoubleDiamond`.
   */
  getRechargeVOByPayType(payType: CmdPayType) {
    const type = payType === CmdPayType.Diamond ? CmdPayType.DoubleDiamond : payType;
    const order = ({ payConfig }: RechargeVO) => payConfig.order ?? 0;
    return this.getRechargeVOByPayType1(type).sort((a, b) => order(a) - order(b));
  }

  /** Returns the products of one kind, such as monthly cards, the cheapest first. */
  getRechargeVOByPayType1(payType: CmdPayType) {
    const products = this.products.filter((product) => product.payType === payType);
    return products.sort((a, b) => a.payConfig.price - b.payConfig.price);
  }

  isFirstRecharge({ payTimes }: RechargeVO) {
    return payTimes <= 0;
  }

  /** Loads the price list, unless it is loaded already. */
  async requestRechargeProducts() {
    if (this.products.length) return;
    const { session } = this;
    this.isLoading = true;
    const fields = { channelKey: GameConfig.smallChannelSimpleName };
    const records = await Http.post<{ payConfig: string }[]>(GameConfig.payChargingUrl, fields).catch(() => null);
    if (session !== this.session) return;
    this.isLoading = false;
    if (!Array.isArray(records) || !records.length) return;
    // Leaves out products that can't be parsed.
    this.products = records.flatMap((record) => attempt(() => RechargeVO.create(record)) ?? []);
    this.applyCounts();
  }

  async requestProductInfo() {
    this.takeCounts(await SocketClient.it.send(CmdCode.ProductInfo, {}));
  }

  private takeCounts(reply: CmdProductInfoRspMsg) {
    this.cmdProduct = reply;
    this.applyCounts();
  }

  private applyCounts() {
    if (!this.cmdProduct || !this.products.length) return;
    for (const info of this.cmdProduct.infos) this.setCount(info);
    this.sendNotification(CmdCode.ProductInfo);
  }

  private setCount({ key, payTimes }: CmdProductPayInfo) {
    const product = this.getRechargeVOByProductId(key);
    if (product) product.payTimes = Number(payTimes);
    else NetLog.warn(`the operator's price list has no product ${key}`);
    return product;
  }

  // ---- purchases

  /**
   * Buys a product. `payType` replaces the product's own pay type. If the player could choose between money and soul
   * jade, `direct` chooses money without asking.
   */
  requestGetGameOrderId(product: RechargeVO | null | undefined, payType?: CmdPayType, direct = false) {
    if (!product || !meansToPay('money')) return;
    const payMoney = () => void this.order(product, payType ?? product.payType);
    const payJade = () => this.payJade(product);
    if (isIOSAndMiniGame) {
      if (payType === CmdPayType.soulJadePay) payMoney();
      else payJade();
      return;
    }
    switch (product.payConfig.tokenType || TokenType.Choice) {
      case TokenType.Choice:
        if (direct || !jadeFor(product).isEnough) payMoney();
        else askForJade(product, payJade, payMoney);
        break;
      case TokenType.Money:
        payMoney();
        break;
      case TokenType.SoulJade:
        payJade();
        break;
    }
  }

  private payJade(product: RechargeVO) {
    if (!ItemUtils.checkAndShowConsumeEnough([jadeFor(product)])) return;
    this.sendPaySoulJade(product.payType, product.payConfig.rechargeId);
  }

  async sendPaySoulJade(payType: CmdPayType, productId: Id) {
    const reply = await SocketClient.it.send(CmdCode.PaySoulJade, { payType, productId: Number(productId) });
    this.sendNotification(CmdCode.PaySoulJade);
    return reply;
  }

  private async order(product: RechargeVO, payType: CmdPayType) {
    const { session } = this;
    const { rechargeId } = product.payConfig;
    const request = { payType, productId: Number(rechargeId), payChannelId: String(product.id), param: '' };
    // If the server refuses the order, the player has already seen its error message.
    const reply = await SocketClient.it.send(CmdCode.GetGameOrderId, request).catch(() => null);
    if (reply && session === this.session) await this.pay(product, reply);
  }

  /**
   * Starts the payment of an order. Some platforms have their own way to pay. On all others, the platform's SDK takes
   * the payment.
   */
  private async pay(product: RechargeVO, reply: CmdGetGameOrderIdRspMsg) {
    const { isXsolla, fakePay } = GameConfig.gameConfig().channelJsonConfigs ?? {};
    if (!Global.isOpenRecharge) return UIHelper.showTips(Global.payReason);
    if (String(isXsolla) === '1') return openPayStation(product, reply.gameOrderId);
    if (fakePay === '1') {
      ViewMgr.it.pushByName('FakePayView', product.payConfig.price);
      return;
    }
    if (WindowMgr.ins().urlParams.params !== GameConfig.teShanChannl) return this.recharge(product, reply);
    const { session } = this;
    const sign = await signForPartner(product, reply.gameOrderId);
    if (session !== this.session) return;
    if (sign === null) UIHelper.showTips(Lang.p1);
    else this.recharge(product, reply, sign);
  }

  private recharge(product: RechargeVO, reply: CmdGetGameOrderIdRspMsg, sign = '') {
    const { payConfig, name, remark, exchangeRate } = product;
    const request = {
      amount: product.listPrice,
      productId: payConfig.appProductId ?? '',
      channelRechargeId: payConfig.channelRechargeId ?? '',
      productName: name,
      productDesc: remark,
      exchange: exchangeRate,
      gameOrderId: reply.gameOrderId,
      notifyUrl: GameConfig.notifyUrl,
      sign,
    };
    const handOver = () => SdkPlatform.instance.recharge(request);
    if (Global.showPayTips) ViewMgr.it.pushByName('PayTipsDialog', ['', handOver]);
    else handOver();
    this.sendNotification(CmdCode.GetGameOrderId, reply);
  }

  // ---- after a payment

  private onPaySuccess(push: CmdPaySuccessBC) {
    const product = push.payChannelInfo && this.setCount(push.payChannelInfo);
    if (product) this.tellGains(product);
    this.sendNotification(CmdCode.PaySuccess, push);
  }

  private tellGains(product: RechargeVO) {
    const { payConfig, payGift, payType, payTimes } = product;
    const diamonds = (payConfig.priceDiamond ?? 0) + payGift;
    if (diamonds) UIHelper.showTips(String(diamonds));
    const isJade = payType === CmdPayType.soulJadePay;
    // Soul jade comes with extra items only at the first purchase.
    const extra = !isJade || payTimes === 1 ? ItemUtils.design2itemList(payConfig.extraReward) : [];
    const gains = [...(isJade ? [jadeFor(product)] : []), ...extra];
    if (gains.length) showGains(gains);
  }

  openMonthCardDialog(args: ScreenArgs['MonthCardPushDialog']) {
    if (!SdkUtils.hideRecharge) ViewMgr.it.pushByName('MonthCardPushDialog', args);
  }
}

const jadeFor = ({ listPrice }: RechargeVO) => new ItemVO(eItem.SOUL_JADE, listPrice);

function askForJade(product: RechargeVO, payJade: () => void, payMoney: () => void) {
  const jade = jadeFor(product);
  UIHelper.showGameTipsDialog({
    content: StringUtil.format(Lang.m297, jade.itemName, product.listPrice),
    from: NotifyName.COST_ITEM,
    ext: [Lang.z23, jade.getItemIcon(), `*${product.listPrice}`],
    hideClose: true,
    isCloseOnSide: false,
    confirmCallback: payJade,
    cancelCallback: payMoney,
    cancelTitle: Lang.x227,
    confirmTitle: StringUtil.format(Lang.x228, jade.itemName, ItemUtils.getResItemNum(eItem.SOUL_JADE)),
  });
}
