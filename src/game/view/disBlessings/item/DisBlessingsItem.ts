/**
 * List entry for a blessing pack (福泽特惠), sold for real money. Some packs are locked until the player has bought another
 * one.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { DisBlessingsItemUI } from '../../../../gen/ui/ui/disBlessings/item/DisBlessingsItemUI';
import { WxAndIosScript } from '../../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DisBlessingsProxy } from '../../../../model/disBlessings/DisBlessingsProxy';
import { type DisBlessingsRef, DisBlessingsRefMgr } from '../../../../model/disBlessings/DisBlessingsRefMgr';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';
import { orderProduct, showPrice } from '../../recharge/moneyPrice';

/**
 * Draws one pack and starts its purchase. `setData` stores the row, which `isBought` and `buy`
 * read later, so it has to run before a tap can be handled. Whether the pack is bought or unlocked
 * comes from `DisBlessingsProxy`.
 */
export class DisBlessingsItem extends DisBlessingsItemUI {
  override $varName = 'DisBlessingsItem';
  private readonly marker = this.boxMark.addComponent(WxAndIosScript);
  private row!: DisBlessingsRef;

  constructor() {
    super();
    // Registered once here and not in `setData`, which may run many times for the same entry and
    // would add a handler each time.
    this.btnTake.on(NodeEvent.Tap, this, this.buy);
  }

  /**
   * Asks the proxy each time, so a tap sees the current state and not the one at the last drawing.
   */
  private get isBought() {
    return DisBlessingsProxy.re.isBought(this.row.refId);
  }

  setData(row: DisBlessingsRef) {
    this.row = row;
    const isOpen = DisBlessingsProxy.re.opens(row.lockRefId);
    this.lbName.text = row.name;
    listGoods(this.listReward, row.reward);
    showPrice(this.btnTake, this.marker, row.productId, this.isBought);
    // The buy button and the lock text share one condition, so exactly one of them is visible.
    this.btnTake.visible = isOpen;
    this.lbLock.visible = !isOpen;
    this.lbLock.text = `购买${DisBlessingsRefMgr.it.getBlessingsRef(row.lockRefId)?.name ?? ''}\n后解锁`;
  }

  private buy() {
    // A bought pack keeps its button, so the tap has to be stopped here before an order is made.
    if (this.isBought) return UIHelper.showTips(Lang.y42);
    orderProduct(this.row.productId, CmdPayType.disBlessings);
  }
}
