/**
 * Base class of dialogs that sell triggered packs (机缘礼包). These packs are offered for a short time, for example after a
 * lost battle.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { drawsAt } from '../../../framework/Mediator';
import { LimitGiftDialogUI } from '../../../gen/ui/ui/limitGift/LimitGiftDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { LimitGiftProxy } from '../../../model/limitGift/LimitGiftProxy';
import type { LimitGiftVO } from '../../../model/limitGift/LimitGiftVO';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { countDown } from '../common/countDown';
import { listGoods } from '../item/item/listGoods';
import { LimitGiftItem } from './item/LimitGiftItem';

/** Radius of the wheel on which the player selects a pack, in layout pixels. */
const WHEEL = 514;
/** Centre and size of the list of items, in layout pixels. If the items don't fit, all of them are smaller. */
const GOODS = { x: 365, y: 486, width: 614, height: 188 };
const CELL = 128;

export abstract class LimitGiftBase extends BaseMediator<LimitGiftDialogUI> {
  override readonly layout = LimitGiftDialogUI;
  /** The dialog offers the packs whose data row has this number as `showView`. */
  protected abstract readonly showView: number;
  /** How many items of a pack the dialog shows at most. */
  protected readonly most: number = 5;
  /** How many items fit into one row. */
  protected readonly perRow: number = 3;
  private gifts: LimitGiftVO[] = [];
  private shown: LimitGiftVO | undefined;
  private wheel!: CircularSelector;

  override onInitUI() {
    const { view } = this;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.wheel = CircularComponentBuilder.build(view, WHEEL, new LimitGiftItem());
    this.wheel.renderHander = (cell: LimitGiftItem, index: number) => cell.setData(this.gifts[index]);
    this.wheel.selectHander = (index: number) => this.show(this.gifts[index]);
    RechargeProxy.re.requestRechargeProducts();
    this.refresh(this.getArgs<readonly [index?: number] | undefined>()?.[0] ?? 0);
  }

  /** Updates the list of packs. The selected pack stays selected while it is still offered. */
  protected override readonly reactions = drawsAt(
    [CmdCode.LimitGiftBc, CmdCode.LimitGiftBuy, CmdCode.ProductInfo, NotifyName.LIMIT_GIFT_REMOVE],
    () => this.refresh(),
  );

  private refresh(index = 0) {
    this.gifts = LimitGiftProxy.re.getGifts(this.showView);
    const gift = this.gifts.find((gift) => gift === this.shown) ?? this.gifts[index] ?? this.gifts[0];
    if (!gift) return this.destroy();
    this.wheel.visible = this.view.imgLine.visible = this.gifts.length > 1;
    this.wheel.array = this.gifts;
    this.wheel.selectedIndex = this.gifts.indexOf(gift);
    this.show(gift);
  }

  protected show(gift: LimitGiftVO | undefined) {
    const { view } = this;
    const row = gift?.limitGiftRef;
    this.shown = gift;
    if (!gift || !row) return;
    view.lbTitle.text = row.name;
    const items = ItemUtils.design2itemList(row.reward).slice(0, this.most);
    this.showGoods(items);
    const config = RechargeProxy.re.getRechargeVOByProductId(row.productId)?.payConfig;
    const [cost] = ItemUtils.design2itemList(row.cost);
    const [old] = ItemUtils.design2itemList(row.oldPrice);
    const isSold = row.productId > 0;
    const money = config ? `${Lang.local_money_signal}${config.price}` : '';
    view.btnBuy.label = isSold ? money : `${cost?.count ?? ''}${cost?.itemName ?? ''}`;
    view.price.setImgZh(isSold && !!config);
    view.lbVip.text = isSold && config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    const listPrice = row.price ? `${Lang.local_money_signal}${row.price}` : '';
    view.lbOld.text = isSold ? listPrice : String(old?.count ?? '');
    view.imgOld.visible = !!view.lbOld.text;
    view.imgMore.visible = row.discounts > 0;
    view.lbMore.text = row.discounts ? `价值${row.discounts}%+` : '';
    view.imgFigure.skin = row.icon || 'single/limitGift/figure.png';
    view.imgHeading.skin = row.desc || 'single/limitGift/heading.png';
    const textOf = (left: number) => StringUtil.format(Lang.p505, TimerUtils.leftTime(left));
    countDown(view.lbTime, gift.endTime, textOf(0), textOf);
  }

  private showGoods(items: readonly ItemVO[]) {
    const { list } = this.view;
    list.repeatX = Math.min(this.perRow, items.length);
    const width = list.repeatX * (CELL + list.spaceX) - list.spaceX;
    const height = Math.ceil(items.length / this.perRow) * (CELL + list.spaceY) - list.spaceY;
    const scale = Math.min(1, GOODS.width / width, GOODS.height / height);
    // New cells are needed for another scale, because a cell only sets the size of its number when it is created.
    if (list.scaleX !== scale) list.itemRender = null;
    list.width = GOODS.width / scale;
    list.scale.set(scale);
    list.pos(GOODS.x - GOODS.width / 2, GOODS.y - height * (scale / 2));
    listGoods(list, items);
    GameUtil.setListItemMiddle(list, items.length, this.perRow);
  }

  private buy() {
    const row = this.shown?.limitGiftRef;
    if (!row) return this.destroy();
    if (row.productId > 0) {
      const product = RechargeProxy.re.getRechargeVOByProductId(row.productId);
      if (!product) return void RechargeProxy.re.requestRechargeProducts();
      return void RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitGift);
    }
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost)) return;
    UIHelper.showBuyPackConfirmView(Lang.p118 + row.name, row.cost, () =>
      LimitGiftProxy.re.sendLimitGiftBuy(row.refId),
    );
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, this.getMediatorName());
  }
}
