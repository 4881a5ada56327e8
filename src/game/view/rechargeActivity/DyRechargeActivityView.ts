/**
 * Tab page of the top-up screen for the payment rewards (充值有礼). Lists the current activities, and shows the rewards of
 * the selected one.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { hearChoices } from '../../../core/util/listBinding';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DyRechargeActivityViewUI } from '../../../gen/ui/ui/rechargeActivity/DyRechargeActivityViewUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import { DyRechargeActivityProxy } from '../../../model/rechargeActivity/DyRechargeActivityProxy';
import type { DyRechargeActivityVO } from '../../../model/rechargeActivity/DyRechargeActivityVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { dyRechargeActivityCtrl } from './dyRechargeActivityCtrl';
import { DyRechargeActivityDailyView } from './sub/DyRechargeActivityDailyView';
import { DyRechargeActivitySignInView } from './sub/DyRechargeActivitySignInView';

/**
 * Keeps three things in the same order: the activities in `states`, the entries of `listActivity`,
 * and the pages in the stack. One index therefore selects in all of them. `byTabChanged` builds
 * the three together, and `choose` only moves the selection. When the badges change, the page is
 * built again, but only if the set of activities differs.
 */
export class DyRechargeActivityView extends BaseSubMediator<DyRechargeActivityViewUI> {
  static override readonly NAME = 'DyRechargeActivityView';
  static readonly fnId = eFnId.dyRechargeActivity;
  override readonly layout = DyRechargeActivityViewUI;

  private readonly pages = new CommonStackView();
  private states: DyRechargeActivityVO[] = [];
  private selected = 0;

  override onInitUI() {
    const { boxPages, listActivity } = this.view;
    boxPages.addChild(this.pages);
    listActivity.itemRender = CommonTagBtn2;
    listActivity.renderHandler = (entry: CommonTagBtn2, index: number) => this.drawEntry(entry, index);
    hearChoices(listActivity, (index) => this.choose(index));
  }

  /**
   * Also called when activities begin or end, so the player then returns to the first entry.
   */
  override byTabChanged() {
    this.selected = 0;
    // Removes the pages of the previous build before new ones are added, so that indexes in the
    // stack start again at the first activity.
    this.pages.close();
    this.states = DyRechargeActivityProxy.re.getActivitySorted();
    for (const state of this.states) {
      const isSignIn = state.activityType === CmdEnumActivityType.SignInRecharge;
      const page = isSignIn ? DyRechargeActivitySignInView : DyRechargeActivityDailyView;
      // Several activities can share a page class, so the id is part of the name and keeps their
      // pages apart.
      this.pages.addViewClsAndData(page, `${page.NAME}_${state.activityId}`, [state]);
    }
    const { listActivity } = this.view;
    listActivity.array = this.states;
    this.pages.changeTab(0);
  }

  override onClose() {
    this.pages.close();
  }

  /** Rebuilds the page if an activity has begun or ended while it is open. */
  protected override readonly reactions: Reactions = {
    [NotifyName.DyRechargeRP]: () => {
      // The notice also comes when only a badge has changed. Building again each time would throw
      // the player back to the first entry, for example after claiming a reward on the second. The
      // comparison ignores the order, but a new object for the same activity counts as a change.
      const running = DyRechargeActivityProxy.re.getActivitySorted();
      const isSame = running.length === this.states.length && running.every((state) => this.states.includes(state));
      if (!isSame) this.byTabChanged();
    },
  };

  private drawEntry(entry: CommonTagBtn2, index: number) {
    const { activityId, activityName } = this.states[index];
    entry.setVarNameAndData(`ChargeActivityItem__${activityId}`, activityName, index === this.selected);
    // Binds the badge at each drawing, because a row may have shown another activity before.
    RPMgr.rebind(entry, dyRechargeActivityCtrl.getRpPath(activityId));
  }

  private choose(index: number) {
    if (index === this.selected) return;
    this.selected = index;
    // Must follow the new value of `selected`, which `drawEntry` reads to highlight the entry.
    this.view.listActivity.refresh();
    this.pages.changeTab(index);
  }
}
