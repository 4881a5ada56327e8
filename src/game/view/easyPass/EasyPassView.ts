/**
 * Screen of the battle pass (通行证), where players do tasks to reach levels, and get rewards for each level. Has tabs for
 * rewards, tasks and a shop.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import { EasyPassViewUI } from '../../../gen/ui/ui/easyPass/EasyPassViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { easyPassCtrl } from './easyPassCtrl';
import { flightPoint } from './flightPoint';
import { EasyPassDailyTaskItem } from './item/EasyPassDailyTaskItem';
import { EasyPassExchangeItem } from './item/EasyPassExchangeItem';
import { EasyPassRewardItem } from './item/EasyPassRewardItem';
import { EasyPassTabItem } from './item/EasyPassTabItem';
import { EasyPassWeeklyTaskItem } from './item/EasyPassWeeklyTaskItem';
import { showPassPrice } from './passPrice';

/**
 * Draws the battle pass from the data in EasyPassProxy and sends the player's actions to it.
 * Opening the screen attaches the listeners and requests tasks and level, but the tabs appear only
 * at the first update, which sets isSetUp. From then on, server notifications redraw the parts
 * they affect, and the buttons only send requests or open dialogs. The fields tabType and taskType
 * decide which content showContent and showTasks draw. If the proxy loses its pass info, the next
 * notification closes the screen.
 */
declare global {
  interface ScreenArgs {
    /** Tab to select first, and the name of the screen that opens the battle pass. */
    EasyPassView: readonly [tab?: PassTab, source?: unknown] | undefined;
  }
}

/**
 * The values are indexes: selectTab compares them with the positions of the three boxes, and setUp
 * with the rows of listTab. A new tab must be added in the same position in both places.
 */
export enum PassTab {
  Rewards,
  Tasks,
  Exchange,
}

/**
 * Duration of the move of the mark between the daily and weekly buttons.
 */
const SLIDE = 150;
/** Height of the space below the list of rewards where the next special reward is shown, in layout pixels. */
const SPECIAL_ROOM = 215;

/** Lists of daily and weekly tasks. */
const taskTabs = [
  { type: CmdTaskType.dynamicEasyPassDaily, Item: EasyPassDailyTaskItem, columns: 2, gap: 0, note: 'p359' },
  { type: CmdTaskType.dynamicEasyPassWeekly, Item: EasyPassWeeklyTaskItem, columns: 1, gap: 10, note: 'p360' },
] as const;

/** Sort key of a task: tasks with a reward to claim come first, claimed ones last. */
const rank = (state: TaskState) => (state === TaskState.Achieved ? 0 : state === TaskState.Finished ? 2 : 1);

export class EasyPassView extends BaseActivityMediator<EasyPassViewUI> {
  static override readonly NAME = 'EasyPassView';
  static override readonly fnId = eFnId.easyPass;
  override readonly layout = EasyPassViewUI;

  /**
   * Before the set-up this only remembers the requested tab; setUp then selects it.
   */
  private tabType = PassTab.Rewards;
  /**
   * Index into taskTabs, and also into the pair of daily and weekly buttons.
   */
  private taskType: 0 | 1 = 0;
  /** True once the tabs and the character have been created. */
  private isSetUp = false;

  override getActivityType() {
    return CmdEnumActivityType.EasyPassActivity;
  }

  override getActivityId() {
    return EasyPassProxy.re.info?.activityId ?? '';
  }

  /**
   * Prepares what needs no reply from the server. The boxes of all tabs stay hidden until
   * selectTab shows one, so the player doesn't see lists without data.
   */
  override onInitUI() {
    const { view } = this;
    this.tabType = this.getArgs<'EasyPassView'>()?.[0] ?? PassTab.Rewards;
    view.boxReward.visible = view.boxTask.visible = view.boxExchange.visible = false;
    // Without pass info there is no activity to follow and no end time to show, so the screen
    // closes before it adds listeners or sends requests.
    if (!EasyPassProxy.re.info) return this.destroy();
    closeWithActivity(this, this.getActivityId());
    this.listen();
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.viewCoin.dataSource = eItem.EASY_PASS_EXCHANGE;
    this.showTimeLeft();
    this.setOpenTime();
    void this.ask();
  }

  /** Runs if the screen is opened again while it is open: selects the requested tab. */
  override onReopen() {
    const tab = this.getArgs<'EasyPassView'>()?.[0] ?? PassTab.Rewards;
    // Before the set-up, the tab list has no entries yet, so the tab is only stored, and setUp
    // selects it later.
    if (this.isSetUp) this.selectTab(tab);
    else this.tabType = tab;
  }

  /**
   * Requests the player's tasks and level. If a request fails, the screen shows the data that the client already has.
   */
  private async ask() {
    const { re } = EasyPassProxy;
    RechargeProxy.re.requestRechargeProducts();
    // Waits for both requests, whether they succeed or fail, and doesn't throw if one is rejected.
    await Promise.allSettled([re.sendDynamicTaskInfoList(), re.sendDynamicEasyPassInfo()]);
    // After a successful level request, the notification may have set up the screen already, and
    // then nothing is left to do. This call matters when that didn't happen, for example because
    // the request failed.
    if (!this.isSetUp && !this._isClose) this.update();
  }

  private listen() {
    const { view } = this;
    view.btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.easyPass));
    view.btnTakeAll.on(NodeEvent.Tap, this, this.takeAll);
    view.btnClaimAll.on(NodeEvent.Tap, this, this.claimAll);
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    opens(view.btnPreview, 'EasyPassRewardPreviewView');
    opens(view.btnRank, 'EasyPassRankDialog');
    view.boxSuit.on(NodeEvent.Tap, this, this.showSuit);
    view.btnDaily.on(NodeEvent.Tap, this, () => this.selectTasks(0));
    view.btnWeekly.on(NodeEvent.Tap, this, () => this.selectTasks(1));
  }

  // ---- notifications

  override handleNotification(notification: Notification) {
    // The info can disappear while the screen is open. Checking it here, before any reaction runs,
    // spares each reaction its own check.
    if (EasyPassProxy.re.info) super.handleNotification(notification);
    else this.destroy();
  }

  /**
   * Creates the tabs and the character when the reply with the player's level arrives. Until then, only updates the
   * price.
   */
  protected override readonly reactions: Reactions = {
    // The only reaction that may run the first update. The others check isSetUp, because they
    // would otherwise draw lists before the tabs exist.
    [CmdCode.DynamicEasyPassInfo]: () => this.update(),
    ...onAny(
      [
        CmdCode.DynamicEasyPassTakeLevelReward,
        CmdCode.DynamicEasyPassBuyLevel,
        CmdCode.DynamicEasyPassExchange,
        CmdCode.DynamicTaskReward,
      ],
      () => this.isSetUp && this.update(),
    ),
    ...onAny([CmdCode.ProductInfo, CmdCode.DynamicEasyPassBuyBc], () =>
      this.isSetUp ? this.update() : this.showPrice(),
    ),
    ...onAny([CmdCode.DynamicTaskInfoList, CmdCode.DynamicTaskInfoVobc], () => this.isSetUp && this.showTasks()),
    [CmdCode.ItemBc]: (changed) => this.isSetUp && this.onItems(changed),
  };

  /**
   * A change in the number of tokens affects only the tab badges and the shop's prices, so other
   * items are ignored and the rest of the screen isn't redrawn.
   */
  private onItems(changed: readonly number[]) {
    if (!changed.includes(eItem.EASY_PASS_EXCHANGE)) return;
    this.view.listTab.refresh();
    this.view.listExchange.refresh();
  }

  private update() {
    const { view, isSetUp } = this;
    // The old value was read above, so setUp runs only in the first update, while later
    // notifications already find the flag set.
    this.isSetUp = true;
    if (!isSetUp) this.setUp();
    // Stores where the flying experience should arrive. It is measured again at each update, from
    // the current position of the bar.
    EasyPassProxy.re.proPoint = flightPoint(view.barExp);
    view.listTab.refresh();
    this.showLevel();
    this.showPrice();
    this.showTime();
    this.showContent();
  }

  private setUp() {
    const { listTab, lbSuit, boxModel } = this.view;
    // If the pass has no suit, the id is 0, and the label stays empty when no suit is found for
    // it.
    const suitId = EasyPassProxy.re.getTypeRef()?.suitId ?? 0;
    lbSuit.text = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)?.name ?? '';
    DressHelper.putModelWithSuit(boxModel, suitId);
    const select = (index: number) => this.selectTab(index);
    const isSelected = (index: number) => index === this.tabType;
    const tabs = [PassTab.Rewards, PassTab.Tasks, PassTab.Exchange];
    GameUtil.setSelectableList(listTab, tabs, EasyPassTabItem, select, isSelected);
    this.selectTab(this.tabType);
  }

  // ---- level, price and time

  private showLevel() {
    const { re } = EasyPassProxy;
    const { lbLevel, lbExp, barExp } = this.view;
    const [level, exp] = [re.getLevel(), re.getExp()];
    // The row of the current level holds the experience needed for the next one. With 20
    // experience at a level that needs 40, the label shows 20/40 and the bar is at 0.5. At the
    // highest level the need is 0, so the label shows only the experience, the bar is empty, and
    // there is no division by zero.
    const need = level < re.getMaxLevel() ? (re.getRewardRef(level)?.needExp ?? 0) : 0;
    lbLevel.text = `LV${level}`;
    lbExp.text = need ? `${exp}/${need}` : String(exp);
    barExp.value = need ? exp / need : 0;
  }

  private showPrice() {
    const { btnBuy, boxPrice, lbPrice, lbVip } = this.view;
    const isBought = EasyPassProxy.re.isBuyPass();
    btnBuy.label = isBought ? Lang.p357 : Lang.p358;
    boxPrice.visible = !isBought;
    showPassPrice(lbPrice, lbVip);
  }

  private showTime() {
    const { info } = EasyPassProxy.re;
    if (!info) return;
    const date = (time: number) => TimerUtils.timeFormat(time, `MM${Lang.p45}dd${Lang.p46} hh:mm:ss`);
    this.view.lbTime.text = `${Lang.p44}:${date(info.startTime)}-${date(info.endTime)}`;
  }

  /**
   * The pass and its shop end at different times, so each has its own countdown. Missing info
   * counts as an end time of 0.
   */
  private showTimeLeft() {
    const { re } = EasyPassProxy;
    const { lbPassLeft, lbExchangeLeft } = this.view;
    showLeft(lbPassLeft, () => re.info?.endTime ?? 0, Lang.y41, Lang.p362);
    showLeft(lbExchangeLeft, () => re.info?.awardEndTime ?? 0, `${Lang.p361}:`, `${Lang.p361}:${Lang.p362}`);
  }

  private showSuit({ target }: PointerEvent) {
    // Unlike setUp, which falls back to 0, this stops if there is no suit, because there would be
    // no details to open.
    const suitId = EasyPassProxy.re.getTypeRef()?.suitId;
    if (!suitId) return;
    BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
    DressUtil.openDressSuitDetailView(suitId, EasyPassView.NAME);
  }

  /**
   * One button has two uses: it sells the pass until the player owns it, and levels afterwards.
   * The end time is checked first because it stops both sales, and it is compared with the
   * server's time, not the device's.
   */
  private buy(event: PointerEvent) {
    const { re } = EasyPassProxy;
    if (!re.info || re.info.endTime <= TimerUtils.serverTime) return UIHelper.showTips(Lang.p510);
    if (!re.isBuyPass()) return ViewMgr.it.pushFrom(event.target, 'EasyPassBuyPassView', EasyPassView.NAME);
    if (re.getLevel() >= re.getMaxLevel()) return UIHelper.showTips(Lang.p352);
    ViewMgr.it.pushFrom(event.target, 'EasyPassBuyLevelView', EasyPassView.NAME);
  }

  // ---- tabs

  private selectTab(tab: PassTab) {
    const { listTab, boxReward, boxTask, boxExchange } = this.view;
    this.tabType = tab;
    for (const [index, box] of [boxReward, boxTask, boxExchange].entries()) box.visible = index === tab;
    // Opening this tab always starts with the daily tasks. If they were selected already,
    // selectTasks returns at once, and showContent below draws the list.
    if (tab === PassTab.Tasks) this.selectTasks(0);
    if (tab === PassTab.Exchange) {
      // The visit is stored before the badge is checked again, so that the check can take it into
      // account and drop the hint about the shop.
      UserLocalStore.setIsCheckEasyPassExchange();
      easyPassCtrl.init();
    }
    listTab.refresh();
    this.showContent();
  }

  private showContent() {
    if (this.tabType === PassTab.Rewards) this.showRewards();
    else if (this.tabType === PassTab.Tasks) this.showTasks();
    else GameUtil.setList(this.view.listExchange, EasyPassProxy.re.getExchangeRefs(), EasyPassExchangeItem);
  }

  // ---- rewards

  private showRewards() {
    const { re } = EasyPassProxy;
    const { btnTakeAll, listReward, boxSpecial, itemSpecial } = this.view;
    const rows = re.getRewardRefs();
    // The first special row above the player's level. With special rows at levels 5 and 10, a
    // player at level 5 sees the one for level 10.
    const next = rows.find(({ level, special }) => level > re.getLevel() && special === 1);
    btnTakeAll.gray = !re.hasRewardToTake();
    RPMgr.setIcon(!btnTakeAll.gray, btnTakeAll);
    boxSpecial.visible = !!next;
    if (next) itemSpecial.setData(next);
    // Leaves room for the special reward, or lets the list reach the bottom when no special level
    // lies ahead.
    listReward.bottom = next ? SPECIAL_ROOM : 0;
    GameUtil.setList(listReward, rows, EasyPassRewardItem);
    // Scrolls to the first level whose basic reward can be claimed. If there is none, findIndex
    // gives -1, which Math.max turns into the first row.
    listReward.scrollTo(
      Math.max(
        0,
        rows.findIndex((row) => re.canTakeBaseReward(row)),
      ),
    );
  }

  private takeAll() {
    // The button is only coloured gray, not disabled, so a tap can still arrive here and has to be
    // answered with a tip.
    if (!EasyPassProxy.re.hasRewardToTake()) return UIHelper.showTips(Lang.Lang.l10);
    EasyPassProxy.re.sendDynamicEasyPassTakeLevelReward();
  }

  // ---- tasks

  private selectTasks(taskType: 0 | 1) {
    const { imgMark, btnDaily, btnWeekly, listTask } = this.view;
    // Nothing to move or clear when the type stays the same. Callers that need a redraw anyway
    // must call showTasks or showContent themselves.
    if (taskType === this.taskType) return;
    this.taskType = taskType;
    // Daily and weekly tasks use different entry classes, so the old rows are removed before
    // showTasks sets the list up for the other type.
    listTask.array = [];
    Tween.to(imgMark, { x: (taskType ? btnWeekly : btnDaily).x }, SLIDE);
    this.showTasks();
  }

  private showTasks() {
    const { re } = EasyPassProxy;
    const { listTab, listTask, btnDaily, btnWeekly, btnClaimAll, lbRefresh } = this.view;
    const { type, Item, columns, gap, note } = taskTabs[this.taskType];
    listTab.refresh();
    for (const [index, button] of [btnDaily, btnWeekly].entries()) {
      button.color = index === this.taskType ? '#fff3d6' : '#5a3a22';
      // Both buttons get their badge, so the player also sees rewards waiting in the list that
      // isn't selected.
      RPMgr.setIcon(re.hasTaskRewardToTake(taskTabs[index].type), button);
    }
    btnClaimAll.gray = !re.hasTaskRewardToTakeAll();
    RPMgr.setIcon(!btnClaimAll.gray, btnClaimAll);
    lbRefresh.text = Lang[note];
    // Sorting changes an array in place, so a copy is sorted and the proxy's list keeps its order.
    // Tasks with equal keys keep their relative order.
    const rows = [...re.getActivityTaskInfoList(type)].sort((a, b) => rank(a.state) - rank(b.state));
    // The number of columns and the gap depend on the task type, so they are set again each time
    // before the list is filled.
    Object.assign(listTask, { repeatX: columns, spaceY: gap });
    GameUtil.setList(listTask, rows, Item);
    EmptyTip.checkTip(!rows.length, '暂无任务，稍后再来看看', listTask);
  }

  private claimAll() {
    if (!EasyPassProxy.re.hasTaskRewardToTakeAll()) return UIHelper.showTips(Lang.Lang.l10);
    EasyPassProxy.re.sendDynamicTaskReward();
  }
}

/** Shows a countdown in a label, and the text `over` once the time is up. */
function showLeft(label: Label, end: () => number, caption: string, over: string) {
  countDown(label, end, over, (left) => caption + TimerUtils.leftTime(left, `d${Lang.p71} hh:mm:ss`));
}
