/**
 * List entry for an item in an item contest. Depending on the list, players buy the item, choose it for use, or get it
 * in exchange for points.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { ConsumeGoodsItemUI } from '../../../../gen/ui/ui/limitTimeConsume/item/ConsumeGoodsItemUI';
import type { ConsumeLine } from '../ConsumeRank';

/** Pixels between the name and the score. */
const GAP = 10;

export class ConsumeGoodsItem extends ConsumeGoodsItemUI {
  override $varName = 'ConsumeGoodsItem';

  setData({ goods, aside, score, price, button, isDone, hasBadge = false, act }: ConsumeLine) {
    this.item.setData(goods);
    this.lbName.text = goods.itemName;
    this.lbName.color = goods.orderColor;
    this.lbScore.text = score ? `${Lang.p18}+${score}` : '';
    this.lbName.width = this.lbScore.x - this.lbName.x - GAP;
    this.lbAside.html = aside;
    this.boxPrice.visible = !!price && !isDone;
    if (price) {
      this.imgPrice.skin = price.icon;
      this.lbPrice.text = String(price.count);
    }
    this.btnAct.label = button;
    this.btnAct.visible = !isDone;
    this.imgDone.visible = isDone;
    RPMgr.setIcon(hasBadge && !isDone, this.btnAct);
    this.btnAct.offAllCaller(this);
    this.btnAct.on(NodeEvent.Tap, this, () => act());
  }
}
