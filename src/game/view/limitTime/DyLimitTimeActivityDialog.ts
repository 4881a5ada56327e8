/**
 * Screen where players claim rewards for limited-time goals (限时活动), such as spending coins. Each activity has a tab.
 */
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { DyLimitTimeActivityDialogUI } from '../../../gen/ui/ui/limitTime/DyLimitTimeActivityDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import type { DyLimitTimeActivityVO } from '../../../model/limitTime/DyLimitTimeActivityVO';
import { LimitRewardState } from '../../../model/limitTime/DyLimitTimeRewardVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { DyLimitTimeActivityRewardItem } from './item/DyLimitTimeActivityRewardItem';
import { DyLimitTimeActivityTypeItem } from './item/DyLimitTimeActivityTypeItem';

/** Sort position of activities with an unknown type: after all others. */
const LAST = 99;

/**
 * update is the centre of this screen: it reloads the activities, settles which one is chosen, and
 * redraws the tabs, the rewards and the countdown. It runs once at the start and again after each
 * notification about rewards or progress. Choosing a tab changes only the chosen activity and its
 * rewards, without reloading the list. The screen closes itself when the countdown ends or an
 * activity of this type is removed.
 */
export class DyLimitTimeActivityDialog extends BaseMediator<DyLimitTimeActivityDialogUI> {
  static override readonly NAME = 'DyLimitTimeActivityDialog';
  static override readonly fnId = eFnId.limitActivity;
  override readonly layout = DyLimitTimeActivityDialogUI;

  private states: DyLimitTimeActivityVO[] = [];
  /**
   * One of the objects in states, compared by identity, or null if there are no activities.
   */
  private chosen: DyLimitTimeActivityVO | null = null;

  override onInitUI() {
    const { btnAll, btnRank } = this.view;
    btnAll.on(NodeEvent.Tap, this, this.claimAll);
    btnRank.on(NodeEvent.Tap, this, this.openRank);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === CmdEnumActivityType.DyLimitRewardActivity) this.leave();
    });
    this.update();
  }

  /** Closes this screen, and the rewards screen if this screen is a tab page of it. */
  private leave() {
    ViewMgr.it.popByName('WelfareDialog');
    this.destroy();
  }

  private update() {
    const place = ({ typeRef }: DyLimitTimeActivityVO) => typeRef?.refId ?? LAST;
    // Activities are ordered by the refId of their type. Types 7, unknown and 3 end up as 3, 7,
    // unknown, because the unknown one counts as 99.
    this.states = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO().sort((a, b) => place(a) - place(b));
    // The choice survives an update only while it still has something to claim. After its last
    // reward is claimed, the screen moves on to the first activity with a claimable reward, or to
    // the first tab if there is none.
    const isSame = !!this.chosen && this.states.includes(this.chosen) && hasReward(this.chosen);
    if (!isSame) this.chosen = this.states.find(hasReward) ?? this.states[0] ?? null;
    this.showTypes();
    this.showRewards();
    const end = () => DyLimitTimeActivityProxy.re.getStartAndEndTime()[1];
    const ended = () => this.leave();
    countDown(this.view.lbTime, end, ended, (left) => Lang.y173 + TimerUtils.leftTime(left));
  }

  private showTypes() {
    const { listType } = this.view;
    listType.itemRender = DyLimitTimeActivityTypeItem;
    listType.renderHandler = (cell: DyLimitTimeActivityTypeItem, index: number) => {
      cell.setData(this.states[index]);
      cell.setSelect(this.states[index] === this.chosen);
    };
    hearChoices(listType, (index) => {
      // Choosing the current tab again does nothing, which keeps the reward list from jumping back
      // to its scroll position.
      if (this.states[index] === this.chosen) return;
      this.chosen = this.states[index];
      // The highlight is set while cells are rendered, so the tabs must be redrawn to move it.
      listType.refresh();
      this.showRewards();
    });
    // Assigned last, so that the renderer and the listener are already in place when the list gets
    // its data.
    listType.array = this.states;
  }

  private showRewards() {
    const { list, btnAll } = this.view;
    const rewards = this.rewards;
    GameUtil.setList(list, rewards, DyLimitTimeActivityRewardItem);
    // Scrolls to the first reward not yet claimed. With two claimed ones ahead of it, that is
    // index 2. If all are claimed, findIndex gives -1, and the list goes to the top instead.
    const first = rewards.findIndex((reward) => reward.getState() !== LimitRewardState.Claimed);
    if (rewards.length) list.scrollTo(Math.max(0, first));
    btnAll.gray = !this.chosen || !hasReward(this.chosen);
  }

  private get rewards() {
    return this.chosen ? DyLimitTimeActivityProxy.re.getLimitTimeActivityRewardVO(this.chosen.activityId) : [];
  }

  // ---- buttons

  private claimAll() {
    if (!this.chosen) return UIHelper.showTips(Lang.p510);
    if (!hasReward(this.chosen)) return UIHelper.showTips(Lang.p506);
    // Sends no gift id, unlike the button of a single reward, so the request is for the activity
    // as a whole.
    DyLimitTimeActivityProxy.re.sendLimitRewardActivityRewardReqMsg(this.chosen.activityId);
  }

  private openRank() {
    const { chosen } = this;
    if (!chosen) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushByName('DyLimitTimeActivityRankDialog', [chosen.rankType, chosen]);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.DyLimitRewardActivityReward, CmdCode.DyLimitRewardActivityInfo, CmdCode.DyLimitRewardActivityUpdateBc],
      () => this.update(),
    ),
    // Hour 0 is the start of a new day, when the shown progress may be out of date. The replies
    // arrive as DyLimitRewardActivityInfo and cause the update, so nothing is redrawn here.
    [CmdCode.HourRefreshBc]: (hour) => {
      const { re } = DyLimitTimeActivityProxy;
      if (Number(hour) !== 0 || !re.checkIsShowUI()) return;
      for (const { activityId } of this.states) re.sendLimitRewardActivityInfoReqMsg(activityId);
    },
  };
}

/**
 * Declared below the class that uses it. That works because it is called from methods, which run
 * after the whole module has been evaluated.
 */
const hasReward = (state: DyLimitTimeActivityVO) =>
  state.getRewards().some((reward) => reward.getState() === LimitRewardState.Claimable);
