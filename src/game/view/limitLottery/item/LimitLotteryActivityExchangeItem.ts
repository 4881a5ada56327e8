/** List entry for a reward that costs pearls, which players win at the magpie tree (鹊桥许愿). */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ConsumeGoodsItemUI } from '../../../../gen/ui/ui/limitTimeConsume/item/ConsumeGoodsItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { LimitLotteryProxy } from '../../../../model/limitLottery/LimitLotteryProxy';
import type { LimitLotteryExchangeRef } from '../../../../model/limitLottery/limitLotteryTables';
import { showStack } from '../../common/component/showStack';

/**
 * setData keeps the row and the remaining stock, and a later tap on the button reads both, so an
 * entry must be filled before it can be tapped. The tap itself spends nothing: it opens a
 * confirmation dialog and hands it a callback that sends the request.
 */
export class LimitLotteryActivityExchangeItem extends ConsumeGoodsItemUI {
  override $varName = 'LimitLotteryActivityExchangeItem';
  private row!: LimitLotteryExchangeRef;
  private stock = 0;

  constructor() {
    super();
    this.btnAct.label = Lang.p351;
    this.btnAct.on(NodeEvent.Tap, this, this.exchange);
  }

  /**
   * Shows just the first item of the reward and the first item of the cost, even if the table
   * lists more.
   */
  setData(row: LimitLotteryExchangeRef) {
    this.row = row;
    const done = LimitLotteryProxy.re.getLimitLotteryVO().getExchangInfo(row.refId);
    const [reward] = ItemUtils.design2itemList(row.reward);
    const [cost] = ItemUtils.design2itemList(row.cost);
    // With a limit of 5 and 2 exchanges done, the stock is 3 and the label reads "3/5". The
    // confirmation dialog gets the same number.
    this.stock = row.count - done;
    this.item.setData(reward);
    this.lbName.text = reward.itemName;
    this.lbName.color = reward.orderColor;
    this.lbAside.text = `${this.stock}/${row.count}`;
    this.lbAside.color = done ? ColorConsts.GREEN10 : ColorConsts.RED8;
    showStack(this.imgPrice, this.lbPrice, cost);
    this.imgDone.visible = this.stock <= 0;
    this.btnAct.visible = this.boxPrice.visible = this.stock > 0;
  }

  private exchange(event: PointerEvent) {
    const { refId, reward, cost } = this.row;
    const activity = LimitLotteryProxy.re.getLimitLotteryVO().getDynamicVO();
    // The list can stay open past the end of the activity, so the tap checks this again instead of
    // relying on what setData showed.
    if (!activity?.isOpen || activity.closeTime < TimerUtils.serverTime) return UIHelper.showTips(Lang.p510);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event)) return;
    // The check before the dialog names no count, so the cost is checked again here for the count
    // that is really sent.
    const send = (count: number) => {
      if (!ItemUtils.checkAndShowConsumeEnough(cost, count)) return;
      void LimitLotteryProxy.re.sendLimitLotteryExchange(activity.activityId, refId, count);
    };
    const [[goods], [price]] = [reward, cost].map((text) => ItemUtils.design2itemList(text));
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [goods, price, send, null, this.stock, false, Lang.p345]);
  }
}
