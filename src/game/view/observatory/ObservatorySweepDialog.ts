/**
 * Dialog where the player gets the rewards of a passed stage several times, without playing it again. It belongs to the
 * observatory (观星), an activity where players collect stars.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ObservatorySweepDialogUI } from '../../../gen/ui/ui/observatory/ObservatorySweepDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import type { ObservatoryStageRef } from '../../../model/observatory/observatoryTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { growWith } from '../common/component/growWith';
import { ObservatoryAutoRewardItem } from './item/ObservatoryAutoRewardItem';
import { challengesOf, ticketOf } from './RPObservatoryCtrl';

/**
 * Lets the player pick a number of repeats, shows how many are free and what the rest cost, and
 * sends the request. Every change of the number goes through choose, which limits it and then
 * calls showCost. The results come back as a notification that fills the list, while commands that
 * can change the attempts or tickets run choose again with the current number.
 */
declare global {
  interface ScreenArgs {
    ObservatorySweepDialog: readonly [stage: ObservatoryStageRef, activityId: string];
  }
}

/** How many times a stage can be repeated at once. */
const MOST = 10;

export class ObservatorySweepDialog extends BaseMediator<ObservatorySweepDialogUI> {
  static override readonly NAME = 'ObservatorySweepDialog';
  override readonly layout = ObservatorySweepDialogUI;

  private count = 1;

  private get stage() {
    return this.getArgs<'ObservatorySweepDialog'>()[0];
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getArgs<'ObservatorySweepDialog'>()[1]);
  }

  /**
   * The smaller of the fixed limit and the attempts the player has. With 3 free attempts and 4
   * tickets it is 7, with 20 tickets it is 10, and without a state it is 0.
   */
  private get most() {
    return this.state ? Math.min(MOST, challengesOf(this.state)) : 0;
  }

  override onInitUI() {
    const { view } = this;
    growWith(view, view.boxParts);
    view.lbStage.text = this.stage.barrierName;
    view.btnMinus.on(NodeEvent.Tap, this, () => this.choose(this.count - 1));
    view.btnPlus.on(NodeEvent.Tap, this, () => this.choose(this.count + 1));
    view.btnMax.on(NodeEvent.Tap, this, () => this.choose(this.most));
    view.btnStart.on(NodeEvent.Tap, this, this.start);
    // Starts with all free attempts selected, or with 1 if there are none. choose still applies
    // the limit, so 15 free attempts give 10.
    this.choose(Math.max(this.state?.stageCount ?? 0, 1));
  }

  private choose(count: number) {
    // The lower bound is applied last, so the number stays at 1 even when most is 0. If most is 7,
    // asking for 9 gives 7 and asking for 0 gives 1.
    this.count = Math.max(1, Math.min(this.most, count));
    this.showCost();
  }

  private showCost() {
    const { view, state, count } = this;
    if (!state) return;
    const ticket = ticketOf(state);
    const free = Math.max(state.stageCount, 0);
    // Free attempts are used up first. With 3 free, a count of 5 shows 3/3 and leaves 2 to pay,
    // while a count of 2 shows 2/3 and hides the cost.
    const paid = Math.max(count - free, 0);
    view.lbCount.text = String(count);
    view.lbFree.text = `${Math.min(count, free)}/${free}`;
    view.boxCost.visible = paid > 0 && !!ticket;
    if (!ticket) return;
    const owned = ItemUtils.getResItemNum(ticket.itemRefId);
    view.imgCost.skin = ticket.getItemIcon();
    view.lbCost.text = `${paid * ticket.count}`;
    // The colour changes when the player owns fewer tickets than the whole cost.
    view.lbCost.color = owned >= paid * ticket.count ? '#5a3a22' : '#b23a22';
  }

  private start(event: PointerEvent) {
    const { state, count, stage } = this;
    if (!state?.isActivity()) return UIHelper.showTips(Lang.p510);
    const paid = Math.max(count - Math.max(state.stageCount, 0), 0);
    const ticket = ticketOf(state);
    // Runs only if some repeats have to be paid for, and stops the request when the tickets don't
    // suffice.
    if (paid && ticket && !ItemUtils.checkAndShowConsumeEnough([ticket], paid, 1, event)) return;
    // Sends the whole count, free repeats included, not just the paid ones.
    ObservatoryProxy.re.sendObservatoryStageBattle(state.activityId, stage.refId, [], count);
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.ObservatoryAutoReward]: (plays) => {
      this.view.boxResult.visible = plays.length > 0;
      this.view.lbEmpty.visible = !plays.length;
      GameUtil.setList(this.view.list, plays, ObservatoryAutoRewardItem);
      // Goes back to the top, so that a new set of results is read from its first entry.
      this.view.list.scrollTo(0);
    },
    ...onAny([CmdCode.ObservatoryInfo, CmdCode.ObservatoryStageBattle, CmdCode.ItemBc], () => this.choose(this.count)),
  };
}
