/** Dialog where the player refills a resource, such as stamina: with an item from the bag, or by buying more. */
import { eUSE_DECOMPOSE } from '../../../../core/defs/eUSE_DECOMPOSE';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { drawsAt } from '../../../../framework/Mediator';
import { CommonBuySelectDialogUI } from '../../../../gen/ui/ui/common/CommonBuySelectDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { buysLeftNews, buysLeftOf } from './itemLimits';

const BELOW = 50;

declare global {
  interface ScreenArgs {
    /** `use` is the item that refills the resource, `counted` is the resource. */
    CommonBuySelectDialog: [use: number, counted: number];
  }
}

export class CommonBuySelectDialog extends BaseMediator<CommonBuySelectDialogUI> {
  static override readonly NAME: string = 'CommonBuySelectDialog';
  override readonly layout = CommonBuySelectDialogUI;

  private get useRefId(): number {
    return this.getArgs<'CommonBuySelectDialog'>()[0];
  }

  private get countedRefId(): number {
    return this.getArgs<'CommonBuySelectDialog'>()[1];
  }

  override onInitUI() {
    this.view.btn.on(NodeEvent.Tap, this, this.onClickUse);
    this.view.btn1.on(NodeEvent.Tap, this, this.onClickBuy);
    this.view.boxRows.on(NodeEvent.Resize, this, this.fitRows);
    this.draw();
    // Called here because `boxRows` sends no resize event if all rows are visible.
    this.fitRows();
  }

  /** Hides the row for watching an advertisement. `CommonBuySelectAdDialog` overrides this method and shows the row. */
  protected showBoxAd() {
    this.view.boxWatchAd.visible = false;
  }

  private fitRows() {
    const { boxRows } = this.view;
    this.view.height = boxRows.y + boxRows.height + BELOW;
  }

  protected override readonly reactions = drawsAt([...buysLeftNews, CmdCode.ItemBc, CmdCode.AdRewardBc], () =>
    this.draw(),
  );

  private draw() {
    const { item, lblName, lblNum } = this.view;
    const used = new ItemVO(this.useRefId, 1);
    item.setData(used);
    lblName.text = Lang.BtnText.Use + used.itemName;
    lblNum.text = `${Lang.p210}${used.itemName}:${used.getBagCount()}`;
    this.drawBuying();
    this.showBoxAd();
  }

  private drawBuying() {
    const { boxBuy, item1, lblName1, lblNum1, lblCount, btn1 } = this.view;
    const { count, cost } = buysLeftOf(this.countedRefId);
    const [price] = cost;
    boxBuy.visible = !!price;
    if (!price) return;
    item1.setData(price);
    lblName1.text = price.itemName + Lang.BtnText.Buy;
    lblNum1.text = `${StringUtil.format(Lang.kk80, price.itemName)}:${price.getBriefBagCount()}`;
    lblCount.text = StringUtil.format(Lang.y164, Math.max(0, count));
    btn1.gray = count <= 0;
  }

  private onClickBuy(event: PointerEvent) {
    const { count, cost } = buysLeftOf(this.countedRefId);
    if (count <= 0) return UIHelper.showTips(Lang.p121);
    if (!ItemUtils.checkAndShowConsumeEnough(cost, 1, 1, event)) return;
    // If the request fails, an error message appears, and the player can tap the button again.
    VipProxy.re.send2402(this.countedRefId, 1);
  }

  private onClickUse(event: PointerEvent) {
    const item = new ItemVO(this.useRefId, 1);
    const owned = item.getBagCount();
    if (!owned) {
      UIHelper.showTips(Lang.p852);
      UIHelper.showItemGetWay(item);
      return;
    }
    if (owned === 1) {
      // If the request fails, an error message appears by itself.
      ItemProxy.re.sendItemUse(item.itemRefId, 1);
    } else {
      ViewMgr.it.pushFrom(event.target, 'ItemUseDialog', [item, eUSE_DECOMPOSE.use]);
    }
    this.destroy();
  }
}
