/** Screen where somebody asks the player for help during a search for ingredients. Helping has a price and a reward. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { EventHelpUI } from '../../../gen/ui/ui/feast/EventHelpUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemNameBox } from '../item/item/ItemNameBox';

/**
 * Fills the screen once from the table row of the current event, then waits for the player's
 * answer. Tapping a button only sends the choice to the server; the screen stays open until a
 * reply comes. The reply to the choice opens the reward dialog if there are rewards and then
 * closes the screen, while the other reply closes it directly.
 */
export class EventHelp extends BaseMediator<EventHelpUI> {
  static override readonly NAME = 'EventHelp';
  override readonly layout = EventHelpUI;

  /**
   * Read once on opening and kept for the reply handler, which passes it to the reward dialog so
   * that it shows the same person.
   */
  private eventRefId = 0;

  override onInitUI() {
    const { view } = this;
    this.eventRefId = FeastProxy.re.getEventId();
    const event = FeastProxy.re.getEventRef(this.eventRefId);
    this.fitItemsTopHeight = [view.boxMoney];
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    // The two flags are opposites: confirming sends (true, false) and declining sends (false,
    // true).
    const choose = (isHelping: boolean) => () => FeastProxy.re.sendReceptionEventChoose(isHelping, !isHelping);
    view.btnConfirm.on(NodeEvent.Tap, this, choose(true));
    view.btnCancel.on(NodeEvent.Tap, this, choose(false));
    // The buttons get their handlers before this return, so the player can still answer if the
    // event has no row.
    if (!event) return;
    view.imgWho.skin = PathUtil.getPaintingLargeBase(event.imgTalentBg);
    view.lbName.text = event.name;
    view.lbDesc.text = event.desc;
    view.btnConfirm.label = event.desc2;
    const rewards = ItemUtils.design2itemList(event.accReward);
    GameUtil.setList(view.list, rewards, ItemNameBox);
    GameUtil.setListItemMiddle(view.list, rewards.length);
    // Only the first item of the cost is shown. Without one, the icon is cleared and the price
    // reads 0.
    const [price] = ItemUtils.design2itemList(event.costA);
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.lbCost.text = String(price?.count ?? 0);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionEventChoose]: (rewards) => {
      if (rewards.length) ViewMgr.it.pushByName('FeastHelpRewardDialog', [rewards, this.eventRefId]);
      this.destroy();
    },
    [CmdCode.ReceptionNegotiaveClose]: () => this.destroy(),
  };
}
