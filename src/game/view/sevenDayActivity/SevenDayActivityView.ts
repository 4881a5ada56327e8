/** Screen of the seven-day festival (七日庆典). Each day has tasks and packs; they give points, which unlock a suit. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import { SevenDayActivityViewUI } from '../../../gen/ui/ui/sevenDayActivity/SevenDayActivityViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SevenDayActivityDyProxy } from '../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayVO } from '../../../model/sevenDayActivity/SevenDayVO';
import type {
  SevenDayActiveRewardRef,
  SevenDayGoalShopRef,
  SevenDayGoalTypeRef,
} from '../../../model/sevenDayActivity/sevenDayTables';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { SevenDayActivityDayTabItem } from './item/SevenDayActivityDayTabItem';
import { SevenDayActivityPackageItem } from './item/SevenDayActivityPackageItem';
import { SevenDayActivityTaskItem, type SevenDayTaskRow } from './item/SevenDayActivityTaskItem';
import { SevenDayActivityTaskTabItem } from './item/SevenDayActivityTaskTabItem';

/**
 * Without a running festival, `onInitUI` shows a tip and closes the screen. Otherwise it shows the
 * suit and the remaining times, then requests the festival's data, and `build` fills the lists
 * once the data arrives or the request fails. Selection runs downwards from there: a day
 * determines the tabs, and a tab determines the tasks or packs. The lists read the shared
 * `SevenDayVO`, while the screen's own fields hold only the round and the selection. Server
 * messages redraw just the parts they affect.
 */
declare global {
  interface ScreenArgs {
    /** `source` is the screen from which the player came. */
    SevenDayActivityView: readonly [source?: unknown] | undefined;
  }
}

/** Order of the tasks in the list: tasks with a reward to claim are first, claimed ones last. */
const order = [TaskState.Achieved, TaskState.UnAccepted, TaskState.Accepted, TaskState.Finished];

export class SevenDayActivityView extends BaseActivityMediator<SevenDayActivityViewUI> {
  static override readonly NAME = 'SevenDayActivityView';
  static override readonly fnId = eFnId.sevenDayActivity;
  override readonly layout = SevenDayActivityViewUI;

  override readonly outlasts = true;

  private activity: DynamicActivityVO | null = null;
  /** The selected day, beginning with 1. It is 0 until the server has sent the festival's data. */
  private curDay = 0;
  /**
   * Type of the selected tab within the day. `chooseTab` sets it, and the task and pack lists are
   * looked up with it.
   */
  private curTaskType = 1;
  /**
   * The reward that `showPhase` displays. Claiming and the item details both use it, and do
   * nothing while it is null.
   */
  private curPhaseRewardRef: SevenDayActiveRewardRef | null = null;

  override getActivityType() {
    return CmdEnumActivityType.SevenDayActivity;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  /**
   * Returns true, so that this screen isn't built again if a link leads to it while it is open. Its content never
   * depends on the link.
   */
  override shows() {
    return true;
  }

  override onInitUI() {
    const { view } = this;
    this.activity = this.running;
    // Hides the empty layout before the screen is destroyed.
    view.visible = !!this.activity;
    if (!this.activity) {
      UIHelper.showTips(Lang.t23);
      this.destroy();
      return;
    }
    view.titleName.text = this.activity.activityName;
    view.viewRes.dataSource = eItem.DIAMONDS;
    // `build` shows the content box again, once there is data to fill it.
    view.boxContent.visible = view.listDay.visible = false;
    view.btnClaim.on(NodeEvent.Tap, this, this.claimPhase);
    view.btnAll.on(NodeEvent.Tap, this, this.openAllGifts);
    view.imgItem.on(NodeEvent.Tap, this, this.showFeatured);
    view.btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.sevenDayActivity));
    this.showLook();
    this.showTimes();
    // If the request fails, shows the data that the client already has.
    SevenDayActivityDyProxy.re.sendCmdSevenDayActivityInfoReqMsg(this.activity.activityId).catch(() => this.build());
  }

  override onClose() {
    // From here on `handleNotification` ignores messages, so none can redraw a closed screen.
    this.activity = null;
    super.onClose();
  }

  /**
   * Looks the festival up anew each time, whereas `activity` holds the round that this screen
   * displays. `build` compares the two to notice a new round.
   */
  private get running() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.SevenDayActivity);
  }

  private get state(): SevenDayVO {
    return SevenDayActivityDyProxy.re.getSevenDayVO();
  }

  /** Shows a character who wears the whole suit that the points unlock. */
  private showLook() {
    const { boxModel, boxPage } = this.view;
    // Takes one piece of clothing from each reward row, namely the row's first item.
    const clothesIds = this.state.getSevenDayActiveRewardRefs().map((row) => featuredOf(row).itemRefId);
    clothesIds.sort((a, b) => a - b);
    this.setFemaleBg(clothesIds, this.view.getChildIndex(boxPage));
    DressHelper.putModelWithClothes(boxModel, clothesIds);
  }

  private showTimes() {
    const show = (label: Label, name: string, left: () => number) => {
      // The getters passed in give the time left, not a moment, so the server's time is added.
      // With 5000 ms left at server time 1000000, the end is 1005000.
      const end = () => TimerUtils.serverTime + left();
      const textOf = (ms: number) => `${name} ${TimerUtils.leftTime(ms, `d${Lang.p71}hh:mm:ss`)}`;
      countDown(label, end, `${name} ${Lang.p181}`, textOf);
    };
    show(this.view.lbTaskTime, '任务', () => this.state.getActivityTaskEndTime());
    show(this.view.lbRewardTime, '领奖', () => this.state.getActivityRewardEndTime());
  }

  // ---- days of the festival

  /** Fills the list of days. Selects the first day with a reward to claim, otherwise the latest unlocked day. */
  private build() {
    // The request may finish or fail after the player has closed the screen.
    if (this._isClose) return;
    // If no festival is running any more, the old `activity` stays and requests keep using its id.
    const { running } = this;
    // If the festival's next round has begun while this screen was open, dresses the character in the new round's suit.
    if (running && running.activityId !== this.activity?.activityId) {
      this.activity = running;
      this.showLook();
    }
    const { boxContent, listDay } = this.view;
    const { state } = this;
    boxContent.visible = true;
    const days = Array.from({ length: state.getTotalDay() }, (_, index) => index + 1);
    const open = days.slice(0, state.getDayNum());
    // With four days unlocked and a reward waiting on day 2, this gives 2; with no reward waiting,
    // it gives 4.
    const first = open.find((day) => state.checkDayTabCanReward(day)) ?? state.getDayNum();
    GameUtil.setSelectableList(
      listDay,
      days,
      SevenDayActivityDayTabItem,
      (index: number) => this.chooseDay(days[index]),
      (index: number) => days[index] === this.curDay,
    );
    // Set before `selectedIndex`, so that `chooseDay` returns early if the selection calls it. The
    // tabs are then built once, by the call below.
    this.curDay = first;
    listDay.selectedIndex = first - 1;
    // Leaves two earlier days in view above or beside the selected one. Day 5 scrolls to index 2,
    // which is day 3, and days 1 to 3 scroll to the start.
    listDay.scrollTo(Math.max(0, first - 3));
    this.buildTabs();
    this.showPhase();
  }

  private chooseDay(day: number) {
    if (day === this.curDay) return;
    // A locked day only produces a tip; `curDay` and the lists below stay as they are.
    if (day > this.state.getDayNum()) {
      UIHelper.showTips(StringUtil.format(Lang.p659, GameUtil.numberToChinese(day)));
      return;
    }
    this.curDay = day;
    this.buildTabs();
  }

  // ---- tabs of the selected day

  private buildTabs(type = 1) {
    const { listTab } = this.view;
    const tabs = this.state.getTaskDayRefs(this.curDay);
    GameUtil.setSelectableList(
      listTab,
      tabs,
      SevenDayActivityTaskTabItem,
      (index: number) => this.chooseTab(tabs[index]),
      (index: number) => tabs[index].type === this.curTaskType,
    );
    const tab = tabs.find((row) => row.type === type) ?? tabs[0];
    if (!tab) return;
    // `chooseTab` isn't called directly. It runs through the callback given to
    // `setSelectableList`, and it fills the list of tasks or packs.
    listTab.selectedIndex = tabs.indexOf(tab);
    if (type === 1) listTab.tweenTo(0);
  }

  private chooseTab(tab: SevenDayGoalTypeRef) {
    const { boxTask, boxPack, listTask, listPack } = this.view;
    this.curTaskType = tab.type;
    // A tab whose `canPayCount` isn't 0 holds packs; the others hold tasks. Exactly one of the two
    // boxes is visible.
    boxPack.visible = tab.canPayCount !== 0;
    boxTask.visible = !boxPack.visible;
    if (boxPack.visible) {
      GameUtil.setList(listPack, this.packs(), SevenDayActivityPackageItem);
      listPack.scrollTo(0);
      return;
    }
    const rows = this.showTasks();
    const first = rows.findIndex(({ task }) => task.state !== TaskState.Finished);
    // `findIndex` gives -1 if all tasks are finished or there are none; the list then scrolls to
    // the start.
    listTask.scrollTo(Math.max(0, first));
  }

  private showTasks() {
    const tasks = this.state.getTabTasks(this.curDay, this.curTaskType);
    // Drops tasks that have no entry in the client's table, since a row needs both parts.
    const rows = tasks.flatMap((task): SevenDayTaskRow[] => {
      const ref = this.state.getSevenDayGoalTaskRef(task.taskRefId);
      return ref ? [{ ref, task }] : [];
    });
    // The sort is stable, so tasks in the same state keep the order in which they came.
    rows.sort((a, b) => order.indexOf(a.task.state) - order.indexOf(b.task.state));
    GameUtil.setList(this.view.listTask, rows, SevenDayActivityTaskItem);
    return rows;
  }

  /** Returns the packs of the selected tab. Sold-out packs are last. */
  private packs() {
    // Gives 1 when the limit is used up and 0 otherwise: with a limit of 3, two purchases give 0
    // and three give 1.
    const isSold = (row: SevenDayGoalShopRef) =>
      Number(row.canPayCount <= this.state.getPackageBuyCount(row.sevenDayGoalShopRefId));
    const rows = this.state.getPackageRefs(this.curDay, this.curTaskType);
    return rows.sort((a, b) => isSold(a) - isSold(b) || a.sevenDayGoalShopRefId - b.sevenDayGoalShopRefId);
  }

  // ---- next reward for points

  private showPhase() {
    const { imgQuality, imgItem, lbItem, bar, lbScore, btnClaim, btnAll } = this.view;
    const { state } = this;
    const { score } = state;
    const rows = state.getSevenDayActiveRewardRefs();
    // Picks the first reward that is out of reach or unclaimed, and the last one when all are
    // claimed. Take needs of 10, 20 and 30 and a score of 25, with the first claimed: the second
    // is shown, and after it is claimed, the third.
    const row = rows.find((row) => state.getNeed(row) > score || !state.isTakePhaseReward(row.refId)) ?? rows.at(-1);
    if (!row) return;
    this.curPhaseRewardRef = row;
    const need = state.getNeed(row);
    const featured = featuredOf(row);
    imgQuality.skin = PathUtil.getItemQualityBg(featured.order);
    imgItem.skin = featured.getItemIcon();
    lbItem.text = featured.itemName;
    bar.value = score / need;
    lbScore.text = `${score}/${need}`;
    const isTaken = state.isTakePhaseReward(row.refId);
    const canTake = !isTaken && score >= need;
    // The label also serves as state: `claimPhase` compares it with `Lang.p200` to decide whether
    // a claim may be sent.
    btnClaim.label = isTaken ? Lang.p201 : canTake ? Lang.p200 : '未达成';
    btnClaim.disabled = btnClaim.gray = !canTake;
    RPMgr.setIcon(canTake, btnClaim);
    RPMgr.setIcon(state.checkHasPhaseReward(), btnAll);
  }

  private claimPhase() {
    // Must test for the same text that `showPhase` sets for a claimable reward, or taps on the
    // button would have no effect.
    if (!this.curPhaseRewardRef || this.view.btnClaim.label !== Lang.p200) return;
    SevenDayActivityDyProxy.re.sendCmdSevenDayActivityActiveRewardReqMsg(
      this.getActivityId(),
      this.curPhaseRewardRef.refId,
    );
  }

  private openAllGifts({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'SevenDayActivityAllGiftView');
  }

  private showFeatured(event: PointerEvent) {
    if (!this.curPhaseRewardRef) return;
    ItemUtils.showCustomItemDetailFrom(featuredOf(this.curPhaseRewardRef), SevenDayActivityView.NAME, event);
  }

  // ---- notifications

  override handleNotification(notification: Notification) {
    // `activity` is null when no festival was found or the screen has closed, and the reactions
    // below expect a filled screen.
    if (this.activity) super.handleNotification(notification);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => {
      this.view.viewRes.dataSource = eItem.DIAMONDS;
      this.showPhase();
    },
    // Handles the normal answer to the request in `onInitUI`, which itself calls `build` only on
    // failure.
    [CmdCode.SevenDayActivityInfo]: () => this.build(),
    [CmdCode.SevenDayActivityPurchaseGift]: () => {
      // Redraws the existing rows without sorting them, so a pack that has just sold out keeps its
      // place until its tab is filled again.
      for (const list of [this.view.listDay, this.view.listTab, this.view.listPack]) list.refresh();
    },
    [CmdCode.SevenDayActivityTaskReward]: () => {
      // Builds the tabs and tasks again, which moves the claimed task to the end of its list.
      this.buildTabs(this.curTaskType);
      this.view.listDay.refresh();
    },
    [CmdCode.SevenDayActivityTaskBc]: () => {
      // While packs are shown, `curTaskType` belongs to a pack tab, so there is no task list to
      // refresh. Choosing a task tab later reads the current states anyway.
      if (this.view.boxTask.visible) this.showTasks();
    },
    [CmdCode.SevenDayActivityActiveReward]: () => this.showPhase(),
  };
}

/**
 * The first item represents the whole reward on this screen. Each reward must contain at least one
 * item, because the callers read the result's fields without a check.
 */
const featuredOf = ({ reward }: SevenDayActiveRewardRef) => ItemUtils.design2itemList(reward)[0];
