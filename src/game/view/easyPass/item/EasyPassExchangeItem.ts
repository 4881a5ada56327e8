/** List entry for an item that the battle pass gives in exchange for tokens. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EasyPassExchangeItemUI } from '../../../../gen/ui/ui/easyPass/item/EasyPassExchangeItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import type { EasyPassExchangeRef } from '../../../../model/easyPass/easyPassTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { showStack } from '../../common/component/showStack';

/**
 * Shows one row of the shop table with its price and the number of exchanges left, and starts the
 * exchange. The list calls setData, which stores the row that the later methods read. A tap leads
 * to send, directly or through a dialog for choosing a number, and send checks the tokens before
 * it asks the proxy. The entry doesn't update its numbers itself: they change when the list is
 * filled or refreshed.
 */
export class EasyPassExchangeItem extends EasyPassExchangeItemUI {
  override $varName = 'EasyPassExchangeItem';
  private row!: EasyPassExchangeRef;

  constructor() {
    super();
    this.btnExchange.on(NodeEvent.Tap, this, this.exchange);
  }

  setData(row: EasyPassExchangeRef) {
    // Must come first, because countLeft reads the stored row.
    this.row = row;
    const count = this.countLeft;
    const [goods] = ItemUtils.design2itemList(row.reward);
    const [price] = ItemUtils.design2itemList(row.cost);
    this.item.setData(goods);
    this.lbName.text = goods.itemName;
    this.lbLeft.text = `剩余${count}次`;
    showStack(this.imgPrice, this.lbPrice, price);
    this.lbPrice.color = price.isEnough ? '#5a3a22' : ColorConsts.RED;
    this.btnExchange.disabled = this.btnExchange.gray = count <= 0;
    this.btnExchange.label = count > 0 ? Lang.p351 : Lang.p344;
  }

  /**
   * A row without a record hasn't been used yet and counts as 0 exchanges. With a limit of 10 and
   * 2 exchanges made, 8 are left.
   */
  private get countLeft() {
    return this.row.count - (EasyPassProxy.re.getExchangeInfo(this.row.sort)?.exchangeCount ?? 0);
  }

  private exchange(event: PointerEvent) {
    const { row, countLeft } = this;
    // With one left there is no number to choose, so the dialog is skipped. With none left,
    // neither branch runs.
    if (countLeft === 1) {
      this.send(row, 1, event);
    } else if (countLeft > 1) {
      const [goods] = ItemUtils.design2itemList(row.reward);
      const [price] = ItemUtils.design2itemList(row.cost);
      const confirm = (count: number) => this.send(row, count);
      ViewMgr.it.pushFrom(event.target, 'CommonBuyConfirmDialog2', [
        goods,
        price,
        confirm,
        null,
        countLeft,
        true,
        Lang.p345,
      ]);
    }
  }

  /** Exchanges tokens for the item. Does nothing if the screen was closed while the player chose the number. */
  private send({ sort, cost }: EasyPassExchangeRef, count: number, event?: PointerEvent) {
    if (this.destroyed || !ItemUtils.checkAndShowConsumeEnough(cost, count, 1, event)) return;
    EasyPassProxy.re.sendDynamicEasyPassExchange(sort, count);
  }
}
