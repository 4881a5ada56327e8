/**
 * Tab page of the welcome feast where the player searches for ingredients. Each search leads to somebody who sells
 * chests, needs help or bargains.
 */
import { Minute, Second } from '../../../../core/defs/Constants';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Node, NodeEvent, type PointerEvent, Tween, timer } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SubSearchUI } from '../../../../gen/ui/ui/feast/sub/SubSearchUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import { isStaying } from '../../../../model/feast/isStaying';
import { ReceptionEvent } from '../../../../model/feast/receptionTables';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { GlobalData } from '../../../../model/player/GlobalData';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown } from '../../common/countDown';
import { askPrice } from '../askPrice';
import { feastPath } from '../RPFeastCtrl';

/**
 * Runs the search page: a tap on the search button either resumes an open event or asks the server
 * for a new one, and the reply leads through an animation to the matching dialog. Opening the tab
 * starts a countdown for the feast and two checks per second, one for the recovery of searches and
 * one for waiting suppliers. These read FeastProxy each time, so the page keeps no copy of the
 * state. Server replies refresh the counters, and a local notification starts the portrait's
 * flight.
 */
const FLIGHT = 1000;

/**
 * Limits the names that the helper in onInitUI() accepts, so a misspelt dialog fails when
 * compiling.
 */
type Dialog = 'FeastRank' | 'FeastRankReward' | 'FeastReward' | 'FeastShop' | 'InfoDialog';

export class SubSearch extends BaseSubMediator<SubSearchUI> {
  static override readonly NAME = 'SubSearch';
  override readonly layout = SubSearchUI;

  private get isRunning() {
    return FeastProxy.re.getTime() > 0;
  }

  /**
   * Each entry holds a button, the path of its badge and, optionally, the badge's position. It is
   * a getter because the buttons exist only once the view does; onInitUI() reads it.
   */
  private get badges(): readonly (readonly [Node, string, object?])[] {
    const { btnSearch, btnReward, btnInfo, btnRankReward, btnShop } = this.view;
    return [
      [btnSearch, feastPath('event', 'event'), { right: 150, top: 20 }],
      [btnReward, feastPath('event', 'infoReward')],
      [btnInfo, feastPath('event', 'info')],
      [btnRankReward, feastPath('event', 'rankReward')],
      [btnShop, feastPath('event', 'shop')],
    ];
  }

  override onInitUI() {
    const { view } = this;
    view.btnSearch.on(NodeEvent.Tap, this, this.search);
    view.btnAdd.on(NodeEvent.Tap, this, this.buySearches);
    const open = (button: Node, name: Dialog, needsTime: boolean) =>
      button.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
        // Tested at each tap, not when the button is set up, because the feast can end while the
        // page is open. The leaderboard and the rewards stay open after that.
        if (needsTime && !this.isRunning) return UIHelper.showTips(Lang.p510);
        ViewMgr.it.pushFrom(target, name);
      });
    open(view.btnRank, 'FeastRank', false);
    open(view.btnRankReward, 'FeastRankReward', false);
    open(view.btnReward, 'FeastReward', false);
    open(view.btnShop, 'FeastShop', true);
    open(view.btnInfo, 'InfoDialog', true);
    for (const [node, path, options] of this.badges) RPMgr.setNode(node, path, null, options);
  }

  override onClose() {
    // Stops a portrait still in flight, which would otherwise go on changing a picture of a closed
    // page.
    Tween.clearAll(this.view.imgMarker);
  }

  override byTabChanged() {
    const { view } = this;
    view.lbServers.text = `${Lang.p995}${FeastProxy.re.getServerIds().map(serverName).join(',')}`;
    // A scale of 0 hides the portrait. share() raises it to 1 for the flight, which ends at 0
    // again.
    view.imgMarker.scale.set(0);
    this.showTime();
    this.showCount();
    // Repeats each second because a supplier can leave simply by time passing, without any
    // notification.
    timer.loop(Second, this, this.showWaiting);
    this.showWaiting();
  }

  // ---- remaining time and searches

  private showTime() {
    const { lbTime, btnSearch, boxCount } = this.view;
    // Sets the button, the search counter and the text together, so they can't disagree about
    // whether the feast is over. It returns the text because the countdown takes its label from
    // textOf().
    const show = (isOver: boolean, text: string) => {
      btnSearch.gray = isOver;
      boxCount.visible = !isOver;
      lbTime.text = text;
      return text;
    };
    // getTime() is the time left, not a moment, so the server time is added to get the end. As a
    // function, it can be evaluated again when the remaining time changes.
    const end = () => TimerUtils.serverTime + FeastProxy.re.getTime();
    const textOf = (left: number) => show(false, Lang.w121 + TimerUtils.leftTime1(left));
    countDown(lbTime, end, () => show(true, Lang.p510), textOf);
  }

  private showCount() {
    const { re } = FeastProxy;
    this.view.lbSearches.text = `${re.getCount()}/${re.getConfigRef()?.searchCountMax ?? 0}`;
    // Started again on each refresh, because showRecovery() stops its own loop when nothing is
    // recovering or the wait is over.
    timer.loop(Second, this, this.showRecovery);
    this.showRecovery();
  }

  private showRecovery() {
    const { re } = FeastProxy;
    const { boxRecovery, lbRecovery } = this.view;
    const since = re.getSearchTime();
    // searchCD is in minutes: with 30 and a start 10 minutes ago, 20 minutes are left. A start of
    // 0 means that no search is recovering.
    const left = since + (re.getConfigRef()?.searchCD ?? 0) * Minute - TimerUtils.serverTime;
    boxRecovery.visible = since > 0;
    lbRecovery.text = since > 0 ? TimerUtils.leftTime(Math.max(0, left)) : '';
    // Goes on ticking only while a recovery is running. Both a missing start and a time that has
    // run out stop the loop below.
    if (since && left >= 0) return;
    timer.clear(this, this.showRecovery);
    // Asks only once, because the server may refuse. Its reply starts the next countdown.
    if (since) void re.sendReceptionInfo();
  }

  /** Shows the number of suppliers with whom the player hasn't bargained yet. */
  private showWaiting() {
    const { re } = FeastProxy;
    // The guild's list can contain suppliers that the player has shared. They are left out here
    // because the player's own list is added in the next step, and they would count twice.
    const shared = re.getGuilds().filter(({ player }) => player?.playerId !== GlobalData.player.playerId);
    // With 2 own suppliers, one of them already bargained with, and 3 from other members, all
    // still staying and untouched, the number is 1 + 3 = 4.
    const count = [...re.getSelf(), ...shared].filter((one) => !one.joinCount && isStaying(one)).length;
    this.view.boxNumber.visible = count > 0;
    this.view.lbNumber.text = String(count);
  }

  // ---- buttons

  private search() {
    const { re } = FeastProxy;
    if (!this.isRunning) return UIHelper.showTips(Lang.p510);
    if (!re.getCount()) return UIHelper.showTips(Lang.p728);
    // An event that is still open is entered again, so a new search is sent only when there is
    // none. The feast's time and the remaining searches are checked before that.
    if (re.getEventId()) return this.enter();
    re.sendReceptionEventSearch();
  }

  private enter() {
    const { re } = FeastProxy;
    // A running bargain takes precedence over the event's type. Without one, the type picks the
    // dialog, and an id with no matching row opens nothing.
    if (re.getNegotiave()) return ViewMgr.it.pushByName('EventBattle');
    const event = re.getEventRef(re.getEventId());
    if (event) ViewMgr.it.pushByName(event.type === ReceptionEvent.Choice ? 'EventSelect' : 'EventHelp');
  }

  private buySearches(event: PointerEvent) {
    // Keeps the tap from also reaching handlers on the nodes around this button.
    event.stopPropagation();
    const { re } = FeastProxy;
    // The price depends on earlier purchases: after 2 of them, row 3 gives both the cost and the
    // number of searches named in the question.
    const row = re.getSearchCountRef(re.getBuyCount() + 1);
    askPrice(row?.cost, StringUtil.format(Lang.w140, row?.search ?? 0), () => re.sendReceptionBuySearchCount());
  }

  /**
   * Moves a supplier's portrait to the button for the list of suppliers, after the player has asked the guild to help
   * bargain with this supplier.
   */
  private share() {
    const { view } = this;
    const { imgMarker, btnInfo } = view;
    const supplier = FeastProxy.re.getNegotiaveRef(FeastProxy.re.getNegotiave()?.refId ?? 0);
    imgMarker.skin = PathUtil.getPaintingHeadBase(supplier?.imgTalentBg);
    // The button's centre is taken in global coordinates. Subtracting the page's global origin
    // below turns it into a position within the page: a centre at (600, 900) and an origin at (0,
    // 100) give (600, 800).
    const { x, y } = GameUtil.localToGlobal(btnInfo, btnInfo.width / 2, btnInfo.height / 2);
    const origin = GameUtil.localToGlobal(view);
    // Puts the portrait in the middle at full size before the flight, since the previous one left
    // it at the button with a scale of 0.
    imgMarker.pos(view.width / 2, view.height / 2).scale.set(1);
    Tween.to(imgMarker, { x: x - origin.x, y: y - origin.y, scaleX: 0, scaleY: 0 }, FLIGHT);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionEventSearch]: () => {
      // enter() is passed as a callback, so the event's dialog is left to the animation dialog to
      // trigger, while the counter is refreshed at once.
      ViewMgr.it.pushByName('FeastAniDialog', () => this.enter());
      this.showCount();
    },
    ...onAny([CmdCode.ReceptionInfo, CmdCode.ReceptionBuySearchCount], () => this.showCount()),
    // Updates the number as soon as the list changes, without waiting for the next tick.
    [CmdCode.ReceptionNegotiaveList]: () => this.showWaiting(),
    [NotifyName.FeastBattle]: () => this.share(),
  };
}
