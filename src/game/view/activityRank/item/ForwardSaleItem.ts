/** List entry for a discounted pack: contents, old price, new price, and how many the player can still buy. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { ForwardSaleItemUI } from '../../../../gen/ui/ui/activityRank/item/ForwardSaleItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { ForwardSaleRef } from '../../../../model/forwardRank/forwardRankTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { listGoods } from '../../item/item/listGoods';

/**
 * Data for one entry. The pages that show packs build it again on each draw, so `bought` is a
 * snapshot from that moment.
 */
export interface ForwardSale {
  row: ForwardSaleRef;
  bought: number;
  /**
   * New price in tenths of the old price, such as 8 for 80 %. If this is missing, it is calculated from both prices.
   */
  ratio?: number;
  /**
   * Called with `row.refId` after the player confirms the purchase. `buy` takes it out of the
   * object and calls it without a receiver, so pass an arrow function and not a method that needs
   * `this`.
   */
  send(refId: number): unknown;
}

export class ForwardSaleItem extends ForwardSaleItemUI {
  override $varName = 'ForwardSaleItem';
  /**
   * Has no value until `setData` runs. `buy` reads it at the time of the tap, so an entry that
   * gets new data sells the new pack.
   */
  private sale!: ForwardSale;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, () => this.buy());
  }

  setData(sale: ForwardSale) {
    this.sale = sale;
    const { row, bought } = sale;
    // The labels use only the first item of each price, while the cost check and the confirmation
    // get the whole `nowPrice` text.
    const [former] = ItemUtils.design2itemList(row.originPrice);
    const [price] = ItemUtils.design2itemList(row.nowPrice);
    const left = Math.max(0, row.buyLimit - bought);
    // Rounds up to whole tenths: a new price of 25 and an old price of 100 give 2.5, shown as 3.
    const ratio = sale.ratio ?? Math.ceil((10 * price.count) / former.count);
    this.lbName.text = row.name;
    this.lbVip.text = row.vipLevel > 0 ? `VIP${row.vipLevel}${Lang.xf57}` : '';
    this.lblNum.text = `${left}/${row.buyLimit}`;
    this.lblNum.color = JudgeColor(left > 0);
    listGoods(this.listReward, row.reward);
    this.boxPrice.visible = left > 0;
    this.imgOver.visible = left <= 0;
    this.lbFormer.text = `原价${former.count}`;
    this.lbRatio.text = ratio + Lang.p662;
    this.btnBuy.label = `${price.count}${price.itemName}`;
  }

  private buy() {
    const { row, send } = this.sale;
    // The VIP level is checked before the cost, so a player who lacks both sees the tip about the
    // level.
    if (row.vipLevel > GlobalData.player.vipLevel) return UIHelper.showTips(Lang.p168);
    if (!ItemUtils.isCostEnough(row.nowPrice)) return ItemUtils.showDiamondNotEnoughTips();
    UIHelper.showBuyPackConfirmView(
      StringUtil.format(Lang.languageStable.confirmBuyYoung, row.name),
      row.nowPrice,
      () => send(row.refId),
    );
  }
}
