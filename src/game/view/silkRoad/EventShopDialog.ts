/** Dialog for an event that the player's caravan meets on the silk road: a pedlar sells one item at a reduced price. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdSilkRoadDealEventRspMsg, CmdSilkRoadEventVO } from '../../../gen/proto/silkRoad_pb';
import { EventShopDialogUI } from '../../../gen/ui/ui/silkRoad/EventShopDialogUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showGains } from '../../../model/item/showGains';
import type { SilkRoadRewardRef } from '../../../model/silkRoad/SilkRoadRefMgr';
import { RoadEventDialog } from './RoadEventDialog';

/**
 * Shows one discounted item with its old and new price, and sends the purchase when the player can
 * afford it. `tell` takes the goods from the server's record but both prices from the reward row.
 * The buy button hands the same cost text to `buy`, so the amount checked is the amount displayed.
 * After the reply, the gains are shown and the dialog closes at once.
 */
declare global {
  interface ScreenArgs {
    EventShopDialog: CmdSilkRoadEventVO;
  }
}

export class EventShopDialog extends RoadEventDialog<EventShopDialogUI> {
  static override readonly NAME = 'EventShopDialog';
  override readonly layout = EventShopDialogUI;

  protected override tell({ cost, originalCost }: SilkRoadRewardRef) {
    const { view } = this;
    // Only the first entry of each list is used. An empty list gives undefined, which the
    // fallbacks below turn into empty texts and zero.
    const [goods] = ItemUtils.server2itemList(this.record.shopReward);
    const [price] = ItemUtils.design2itemList(cost);
    const [before] = ItemUtils.design2itemList(originalCost);
    view.uiItem.setData(goods);
    view.lbName.text = goods?.itemName ?? '';
    view.lbName.color = goods?.orderColor ?? '';
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.lbCost.text = MathUtil.brief(price?.count ?? 0);
    view.imgOld.skin = before?.getItemIcon() ?? '';
    view.lbOld.text = MathUtil.brief(before?.count ?? 0);
    view.viewRes.dataSource = price?.itemRefId ?? 0;
    view.btnBuy.on(NodeEvent.Tap, this, (click: PointerEvent) => this.buy(click, cost));
  }

  private buy(click: PointerEvent, cost: string) {
    // This check comes first, so the reserve rule below is tested only for a player who can pay.
    if (!ItemUtils.checkAndShowConsumeEnough(cost, 1, 1, click)) return;
    const [{ itemRefId, count }] = ItemUtils.design2itemList(cost);
    const left = ItemUtils.getResItemNum(itemRefId) - count;
    // Purchases in this coin must leave a reserve; other currencies skip the rule. With a reserve
    // of 100 and 150 coins held, a price of 50 leaves exactly 100 and passes, while 60 leaves 90
    // and is refused.
    if (itemRefId === eItem.SILK_ROAD_COIN && left < GameUtil.getConstantRefNumber('SILK_ROAD_RETAIN_MONEY'))
      return UIHelper.showTips(Lang.w56);
    // The defaults of `deal` mean that the event is accepted, not given up.
    this.deal();
  }

  protected override showOutcome({ reward }: CmdSilkRoadDealEventRspMsg) {
    showGains(reward);
    this.destroy();
  }
}
