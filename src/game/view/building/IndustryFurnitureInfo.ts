/** Dialog about one piece of shop furniture: shows how much income it adds. The player can buy it here. */
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { IndustryFurnitureInfoUI } from '../../../gen/ui/ui/building/IndustryFurnitureInfoUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { FurnitureRef } from '../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { showStack } from '../common/component/showStack';
import { buyFurniture } from './buyFurniture';

declare global {
  interface ScreenArgs {
    IndustryFurnitureInfo: FurnitureRef | null;
  }
}

/**
 * The dialog starts at the `own` height and grows to `forSale` only when the price and the buy
 * button are shown.
 */
const HEIGHT = { own: 460, forSale: 570 };

export class IndustryFurnitureInfo extends BaseMediator<IndustryFurnitureInfoUI> {
  static override readonly NAME = 'IndustryFurnitureInfo';
  override readonly layout = IndustryFurnitureInfoUI;

  /**
   * Null is a legal argument, so each reader of this getter copes with a missing row.
   */
  private get row() {
    return this.getArgs<'IndustryFurnitureInfo'>();
  }

  override onInitUI() {
    const { view, row } = this;
    // Everything that depends on ownership starts hidden, and each path below turns on only what
    // it needs. Without a row, the dialog stays in this state.
    for (const part of [view.btnBuy, view.imgUsed, view.imgUsed1, view.imgCost, view.lblCost]) part.visible = false;
    view.height = HEIGHT.own;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    if (!row) return;
    view.imgOrder.skin = PathUtil.getItemQualityBg(row.order);
    // `resUrl` may list several pictures separated by commas. The first one serves as the icon, so
    // "a,b" gives "a".
    view.imgIcon.skin = PathUtil.getFurniture(row.resUrl.split(',')[0]);
    view.lblSpeed.text = StringUtil.format(Lang.m25, row.attr);
    view.lblName.text = row.name;
    view.lblName.color = GameUtil.getOrderColor(row.order);
    view.lblDesc.text = row.desc;
    view.lblCondition1.text = this.condition;
    // An owned piece shows exactly one of two marks: `imgUsed` if it stands in its slot now,
    // `imgUsed1` if the slot holds something else. The early return keeps the price and the button
    // hidden.
    if (IndustryProxy.re.isFurnitureUnlock(row.refId)) {
      const isUsed = IndustryProxy.re.getSlotFurnitureId(row.slotId) === row.refId;
      view.imgUsed.visible = isUsed;
      view.imgUsed1.visible = !isUsed;
      return;
    }
    // Only the first item of the cost is displayed. If the cost yields no items, `price` is
    // undefined and both the icon and the number stay hidden, though the button remains.
    const [price] = ItemUtils.design2itemList(row.cost);
    view.height = HEIGHT.forSale;
    view.btnBuy.visible = true;
    view.imgCost.visible = view.lblCost.visible = !!price;
    showStack(view.imgCost, view.lblCost, price);
    view.lblCondition1.color = this.isOpen ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
  }

  private get condition() {
    return StringUtil.format(Lang.m24, this.row?.playerLevel);
  }

  /**
   * Reaching the required level exactly is enough: level 5 passes a requirement of 5, level 4 does
   * not.
   */
  private get isOpen() {
    return GlobalData.player.level >= (this.row?.playerLevel ?? 0);
  }

  /** Buys the furniture. The dialog closes after the purchase, or immediately if the player can't pay. */
  private buy({ target }: PointerEvent) {
    const { row } = this;
    if (!row) return;
    // A player whose level is too low sees the condition as a tip, and the dialog stays open.
    if (!this.isOpen) UIHelper.showTips(this.condition);
    else if (!buyFurniture(row, target, () => this.destroy())) this.destroy();
  }
}
