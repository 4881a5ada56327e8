/** Screen where somebody offers the player two chests during a search for ingredients. The player can buy one. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { EventSelectUI } from '../../../gen/ui/ui/feast/EventSelectUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { EventSelectItem } from './item/EventSelectItem';

/**
 * Shows the two offers of the current event and remembers which one the player has selected. The
 * index in `chosen` links the list, the prices in `costs` and the message to the server, so all
 * three must keep the same order. Confirming checks the selection and the price before it sends
 * anything; declining sends at once. The screen closes only when the server replies.
 */
export class EventSelect extends BaseMediator<EventSelectUI> {
  static override readonly NAME = 'EventSelect';
  override readonly layout = EventSelectUI;

  /** Index of the selected chest, or -1 if the player hasn't selected one. */
  private chosen = -1;
  /**
   * Prices by chest index: 0 holds the first item of `costA`, 1 that of `costB`. An entry is
   * undefined if its cost lists no item.
   */
  private costs: readonly (ItemVO | undefined)[] = [];

  override onInitUI() {
    const { view } = this;
    const event = FeastProxy.re.getEventRef(FeastProxy.re.getEventId());
    view.btnConfirm.on(NodeEvent.Tap, this, this.confirm);
    view.btnCancel.on(NodeEvent.Tap, this, this.cancel);
    if (!event) return;
    view.imgWho.skin = PathUtil.getPaintingLargeBase(event.imgTalentBg);
    view.lbName.text = event.name;
    view.lbDesc.text = event.desc;
    view.btnConfirm.label = event.desc2;
    this.costs = [event.costA, event.costB].map((cost) => ItemUtils.design2itemList(cost)[0]);
    // The list gets a copy of the prices, the handler that stores a new selection, and the test
    // that tells which row is selected.
    GameUtil.setSelectableList(
      view.list,
      [...this.costs],
      EventSelectItem,
      (index: number) => {
        this.chosen = index;
      },
      (index: number) => index === this.chosen,
    );
  }

  private confirm() {
    // While `chosen` is -1 this reads undefined, which does no harm because the next line returns.
    const price = this.costs[this.chosen];
    if (this.chosen < 0) return UIHelper.showTips(Lang.w141);
    // With a price of 50, owning 49 shows the tip and owning 50 goes on. A chest without a price
    // skips this check.
    if (price && ItemProxy.re.getCount(price.itemRefId) < price.count) return UIHelper.showTips(Lang.w142);
    // The first flag names the chest: true for index 0, false for index 1. The second flag is true
    // only when declining.
    FeastProxy.re.sendReceptionEventChoose(this.chosen === 0, false);
  }

  private cancel() {
    FeastProxy.re.sendReceptionEventChoose(this.chosen === 0, true);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionEventChoose]: (rewards) => {
      if (rewards.length) showGains(rewards);
      // Sent even if the rewards are empty, and before the screen is destroyed.
      this.sendNotification(NotifyName.FeastReward);
      this.destroy();
    },
    [CmdCode.ReceptionNegotiaveClose]: () => this.destroy(),
  };
}
