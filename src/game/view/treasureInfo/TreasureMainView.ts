/** Screen that sells treasure packs (聚宝礼包) for real money, one on each tab. A button buys all of them at once. */
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TreasureMainViewUI } from '../../../gen/ui/ui/treasureInfo/TreasureMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { TreasureInfoProxy } from '../../../model/oneYuan/TreasureInfoProxy';
import type { TreasureBuyRef } from '../../../model/oneYuan/TreasureInfoState';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { listGoods } from '../item/item/listGoods';

/**
 * Draws the pack on the chosen tab from live proxy data and turns taps into orders or claims.
 * onInitUI builds the tabs once; after that, show redraws everything else on each tab choice and
 * on each listed message, and leaves the buy button to showPack. A tap changes nothing on the
 * screen itself: act and order only send requests, and the new state appears when a message leads
 * back to show. The chosen index is the one piece of state kept here.
 */
declare global {
  interface ScreenArgs {
    TreasureMainView: string;
  }
}

const { UnAccepted, Accepted, Achieved, Finished } = TaskState;
/**
 * A missing id is looked up as 0. The result can be empty, for example before the products have
 * loaded, so the drawing code reads it with a fallback.
 */
const productOf = (id: number | undefined) => RechargeProxy.re.getRechargeVOByProductId(id ?? 0);

export class TreasureMainView extends BaseMediator<TreasureMainViewUI> {
  static override readonly NAME = 'TreasureMainView';
  static override readonly fnId = eFnId.TreasureInfo;
  override readonly layout = TreasureMainViewUI;

  /**
   * Position of the chosen tab, both in the list and in packs. The two must keep the same order.
   */
  private index = 0;

  /**
   * Looked up again on each access, since the activity can end while the screen is open. Methods
   * that need it several times take it into a local constant first.
   */
  private get state() {
    return TreasureInfoProxy.re.getTreasureInfoActivityVO(this.getArgs<'TreasureMainView'>() ?? '');
  }

  /**
   * Empty once the activity is gone, which makes the lookup by index fail and show close the
   * screen.
   */
  private get packs() {
    return this.state?.getChaseRefs() ?? [];
  }

  override onInitUI() {
    const { listTab, btnBuy, btnAll } = this.view;
    // Closes the screen if the activity is over or has no packs.
    if (!this.state?.info || !this.packs.length) return this.destroy();
    listTab.itemRender = CommonTagBtn9;
    listTab.renderHandler = (tab: CommonTagBtn9, index: number) => {
      // Reads the pack from the list: `this.packs` is already empty if the list is drawn again after the activity has
      // ended.
      const { refId, name } = listTab.array[index] as TreasureBuyRef;
      // The last argument is true while the pack is paid for but not yet claimed.
      tab.setData(name, index === this.index, this.state?.stateOf(refId) === Achieved);
    };
    // Gives the list its own copy, filled only here. Later redraws refresh the tabs without
    // replacing them.
    listTab.array = [...this.packs];
    hearChoices(listTab, (index) => {
      this.index = index;
      this.show();
    });
    btnBuy.on(NodeEvent.Tap, this, this.act);
    // Looks up the product at the time of the tap, not when the screen opens.
    btnAll.on(NodeEvent.Tap, this, () => this.order(this.state?.getTreasureBuyConfigRef()?.productId));
    this.show();
    // The screen is drawn first, without waiting for prices. ProductInfo is among the reactions,
    // so prices are filled in when it arrives.
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.TreasureActivityInfo,
      CmdCode.Treasureclaim,
      CmdCode.TreasureBuyBc,
      CmdCode.ProductInfo,
      DynamicActivityNames.ACTIVITY_REMOVE,
    ],
    () => this.show(),
  );

  private show() {
    const { view, state } = this;
    const pack = this.packs.at(this.index);
    // Also covers an activity that ends while the player is looking at the screen.
    if (!state?.info || !pack) return this.destroy();
    const config = state.getTreasureBuyConfigRef();
    view.listTab.refresh();
    view.lbTitle.text = state.info.activityName;
    view.lbReminder.text = config?.reminder ?? '';
    view.lbReminder1.text = config?.reminder1 ?? '';
    const items = ItemUtils.design2itemList(pack.reward);
    listGoods(view.list, items);
    GameUtil.setListItemMiddle(view.list, items.length, 4);
    this.showPack(state.stateOf(pack.refId), pack.productId);
    // Without product data, the button shows its name with no price, and the VIP points read 0.
    const all = productOf(config?.productId);
    view.lbAllVip.text = StringUtil.format(Lang.xf71, all?.payConfig.vipExp ?? 0);
    view.btnAll.label = all ? `${Lang.w278} ${Lang.local_money_signal}${all.payConfig.price}` : Lang.w278;
    view.btnAll.disabled = view.btnAll.gray = state.isPur();
    // Follows the pack on the chosen tab, so a switch of tabs can change it.
    view.btnAll.visible = view.lbAllVip.visible = state.stateOf(pack.refId) !== UnAccepted;
  }

  /**
   * The state of the pack decides what the button offers: Achieved means claim, Accepted means buy
   * at the price, and in other states the button is disabled. The conditions must match those in
   * act.
   */
  private showPack(packState: TaskState, productId: number) {
    const { btnBuy, price, lbVip } = this.view;
    const config = productOf(productId)?.payConfig;
    const labels: Partial<Record<TaskState, string>> = {
      [Finished]: Lang.Lang.l6,
      [Achieved]: Lang.Lang.l7,
      [Accepted]: config ? `${Lang.local_money_signal}${config.price}` : '',
    };
    // An Accepted pack without product data has an empty label on purpose of the lookup: ??
    // replaces only a missing entry, so the text p703 appears just for states that are not in the
    // table.
    dressButton(btnBuy, packState === Accepted ? 'way' : 'main', labels[packState] ?? Lang.p703);
    btnBuy.disabled = btnBuy.gray = packState !== Achieved && packState !== Accepted;
    price.setImgZh(packState === Accepted && !!config);
    lbVip.text = config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    RPMgr.setIcon(packState === Achieved, btnBuy);
  }

  /**
   * Reads the state again at the tap instead of relying on what was last drawn. Accepted leads to
   * an order, Achieved to a claim, and anything else to nothing.
   */
  private act() {
    const { state } = this;
    const pack = this.packs.at(this.index);
    if (!state || !pack) return;
    const packState = state.stateOf(pack.refId);
    if (packState === Accepted) return this.order(pack.productId);
    if (packState !== Achieved) return;
    TreasureInfoProxy.re.sendTreasureclaim(state.activityId, pack.refId);
  }

  private order(productId: number | undefined) {
    RechargeProxy.re.requestGetGameOrderId(productOf(productId));
  }
}
