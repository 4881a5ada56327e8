/**
 * Daily pop-up for the payment multiplier (充值扭蛋), a prize draw that multiplies the diamonds of the next payment.
 * Several features have such pop-ups: closing this one opens the next, unless the player goes to the prize draw.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { WelfareRechargeEggLoginViewUI } from '../../../gen/ui/ui/rechargeEgg/WelfareRechargeEggLoginViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { eggDates } from './eggDates';

export class WelfareRechargeEggLoginView extends BaseActivityMediator<WelfareRechargeEggLoginViewUI> {
  static override readonly NAME = 'WelfareRechargeEggLoginView';
  static override readonly fnId = eFnId.rechargeEgg;
  override readonly layout = WelfareRechargeEggLoginViewUI;

  private hasEntered = false;

  override getActivityType() {
    return CmdEnumActivityType.rechargeEgg;
  }

  override onInitUI() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.rechargeEgg);
    this.view.lbDates.text = activity ? eggDates(activity) : '';
    this.view.imgEnter.on(NodeEvent.Tap, this, this.enter);
  }

  private enter({ target }: PointerEvent) {
    this.hasEntered = true;
    ViewMgr.it.pushFrom(target, 'WelfareRechargeEggView');
    this.destroy();
  }

  override finalClose() {
    if (this.hasEntered) return;
    this.sendNotification(NotifyName.ACTIVITY_VIEW_CLOSE, this.mediatorName);
    EventCenter.event(NotifyName.ACTIVITY_VIEW_CLOSE);
  }
}
