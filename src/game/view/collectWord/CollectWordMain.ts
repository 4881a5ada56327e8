/** Screen for the word collection (集字纳福): the player collects words, and exchanges complete phrases for rewards. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { drawsAt, onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import { CollectWordMainUI } from '../../../gen/ui/ui/collectWord/CollectWordMainUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { CollectWordMainItem, leftOf } from './item/CollectWordMainItem';
import { exchangePath, firstLookKey } from './RPCollectWordCtrl';

/**
 * Draws the phrase list, banner, countdown and dot of one activity from the data in
 * CollectWordProxy. onInitUI attaches the badge, the taps and the countdown once, then calls draw
 * with whatever is already loaded, and sends a request only if the activity has no data yet. Later
 * notifications run draw again, or update just the dot or the list entries. Everything depends on
 * the activity found when the screen object is created: without one, the setup stops early and
 * notifications are ignored.
 */
export class CollectWordMain extends BaseActivityMediator<CollectWordMainUI> {
  static override readonly NAME = 'CollectWordMain';
  static override readonly fnId = eFnId.CollectWord;
  override readonly layout = CollectWordMainUI;

  /**
   * Read once, when the screen object is created, so the screen keeps the same activity for its
   * whole life. It can be missing.
   */
  private readonly activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.CollectWord);

  override getActivityType() {
    return CmdEnumActivityType.CollectWord;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { activity, view } = this;
    // Hidden before the early return, because draw may not run at all, or may stop before it
    // reaches showNew.
    view.boxRed.visible = false;
    if (!activity) return;
    const { activityId } = activity;
    // Marks today's first look under the key that RPCollectWordCtrl.throttleEveryDay reads, which
    // ends the daily badge.
    CommonProxy.re.dayFirstUpdate(firstLookKey(activityId));
    RPMgr.setNode(view.boxExchange, exchangePath(activityId));
    view.boxExchange.on(NodeEvent.Tap, this, this.openExchange);
    view.btnBag.on(NodeEvent.Tap, this, () =>
      EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.Bag, CollectWordMain.NAME),
    );
    const ended = () => closeWithDialogs(this);
    const textOf = (left: number) => Lang.y173 + TimerUtils.leftTime4(left, `d${Lang.p71} hh:mm:ss`);
    // The end time is passed as a function that reads it from the activity, not as a number copied
    // now.
    countDown(view.lbTime, () => activity.endTime, ended, textOf);
    this.draw();
    // Requests the activity's data if it isn't loaded, for example after the server has changed the activity.
    if (!CollectWordProxy.re.getCollectWordVO(activityId)) void CollectWordProxy.re.sendCollectWordInfo(activityId);
  }

  /**
   * The activity is certain here: onInitUI calls this after its own check, and handleNotification
   * drops notifications if there is no activity.
   */
  private draw() {
    const { activityId } = this.activity!;
    const refMgr = CollectWordProxy.re.getRefMgr(activityId);
    if (!refMgr) return;
    const { bg = '', desc = '' } = refMgr.getConfigRef() ?? {};
    this.view.imgBanner.skin = bg && `single/collectWord/${bg}.png`;
    ToolHtmlText.setHtml(this.view.lbDesc, desc);
    const sets = refMgr.getExchangeRefs().map((row) => ({ activityId, row }));
    // Gives 0 or 1, so that phrases with no exchanges left sort last, and refId orders the rest.
    // If phrases 1, 2 and 3 have 0, 3 and 1 exchanges left, the list shows 2, 3, 1.
    const isDone = (set: (typeof sets)[number]) => Number(leftOf(set) <= 0);
    sets.sort((a, b) => isDone(a) - isDone(b) || a.row.refId - b.row.refId);
    GameUtil.setList(this.view.list, sets, CollectWordMainItem);
    this.showNew();
  }

  private showNew() {
    this.view.boxRed.visible = CollectWordProxy.re.getSwapLogUids(this.getActivityId()).length > 0;
  }

  /**
   * Keeps the reactions from reaching draw without an activity, where reading activityId would
   * throw.
   */
  override handleNotification(notification: Notification) {
    if (this.activity) super.handleNotification(notification);
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.CollectWordInfo, CmdCode.CollectWordExchange, CmdCode.ItemBc], () => this.draw()),
    ...onAny([CmdCode.CollectWordReceiveBc, NotifyName.CollectWordRecordSee], () => this.showNew()),
    // Muting a phrase changes neither its remaining exchanges nor its place in the order, so the
    // entries are refreshed without building and sorting the list again.
    [CmdCode.CollectWordExchangeTips]: () => this.view.list.refresh(),
  };

  private openExchange({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'CollectWordExchange', TabArgs.create({ tabIndex: 0, subArgs: this.getActivityId() }));
  }
}
