/**
 * Screen where the player opens mystery boxes (奇趣盲盒). It also shows who has found rare rewards.
 *
 * Once all boxes are open, the next round begins with new boxes.
 */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { escapeMarkup, NodeEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdPuckySummonRspMsg } from '../../../gen/proto/pucky_pb';
import { PuckyViewUI } from '../../../gen/ui/ui/pucky/PuckyViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { showGains } from '../../../model/item/showGains';
import { PuckyProxy } from '../../../model/pucky/PuckyProxy';
import { ResManager } from '../../../runtime/assets/ResManager';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PuckyBoxItem } from './item/PuckyBoxItem';

/**
 * Draws the attempts, the winners and the boxes of the current round from the state in
 * `PuckyProxy`, and keeps only the activity itself. Opening the screen draws what is already known
 * and asks the server for fresh data. A tap on the button sends a request; its reply starts the
 * animation in the boxes, then the list of gains, and the boxes are redrawn when that list is
 * closed. The other messages redraw just the parts they affect, except `PuckyInfo`, which redraws
 * everything.
 */
const OPENING = 2000;
const NAME = '#ffed99';
const ANIMATION = 'ani/puckyAni.ani';

export class PuckyView extends BaseActivityMediator<PuckyViewUI> {
  static override readonly NAME = 'PuckyView';
  static override readonly fnId = eFnId.Pucky;
  override readonly layout = PuckyViewUI;

  /**
   * Set at the start of `onInitUI`, and null if the activity isn't running.
   */
  private activity: DynamicActivityVO | null = null;

  override getActivityType() {
    return CmdEnumActivityType.Pucky;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    this.activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Pucky);
    ResManager.ins().addCite(ANIMATION, 'res/atlas/effect/oneYuanBuy/add.atlas');
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.rules.sysId = eSysType.pucky;
    view.btnOpen.on(NodeEvent.Tap, this, this.open);
    opens(view.btnReward, 'PuckyRewardDialog');
    this.showAll();
    // Without an activity, the screen still shows the proxy's state, but no period or description,
    // and asks the server for nothing.
    if (!this.activity) return;
    const { startTime, endTime, description, activityId } = this.activity;
    const pattern = `MM${Lang.p45}dd${Lang.p46}hh:mm:ss`;
    view.lbTime.text = Lang.y60 + [startTime, endTime].map((time) => TimerUtils.timeFormat(time, pattern)).join('-');
    view.lbDesc.text = Lang.y61 + description;
    // The reply arrives as `PuckyInfo` and draws everything again with the server's data.
    PuckyProxy.re.sendCmdPuckyInfoReqMsg(activityId);
  }

  /**
   * Tells the server that the player has left, and releases the animation that `onInitUI`
   * registered. Keep the two calls paired.
   */
  override onClose() {
    PuckyProxy.re.sendCmdPuckyExitReqMsg();
    ResManager.ins().removeCite(ANIMATION);
    super.onClose();
  }

  // ---- attempts, winners and boxes

  private showAll() {
    this.showCount();
    this.showHistory();
    this.showBoxes();
  }

  private showCount() {
    const { lbCount, lbRound, btnOpen } = this.view;
    const { free, count, round, isDone } = PuckyProxy.re;
    // A free attempt takes precedence: while there is one, the number of other attempts isn't
    // shown.
    lbCount.text = free ? Lang.y57 : StringUtil.format(Lang.y56, count);
    lbRound.text = StringUtil.format(Lang.y58, GameUtil.numberToChinese(round));
    // With 2 attempts left the badge shows, but not once all boxes are open, even if attempts
    // remain.
    RPMgr.setIcon(!isDone && (free || count > 0), btnOpen);
  }

  private showHistory() {
    const found = PuckyProxy.re.history.map(({ playerName, itemRefId }) => {
      // The name was chosen by a player and goes into HTML, so it is escaped before the color tags
      // are added. Escaping afterwards would turn the tags into visible text.
      const name = HtmlTextUtil.color(escapeMarkup(playerName), NAME);
      const thing = HtmlTextUtil.color(ItemRefMgr.it.getItemRef(itemRefId)?.name ?? '', NAME);
      const spaced = [name, thing].map((word) => HtmlTextUtil.blank(HtmlTextUtil.blankFront(word)));
      return StringUtil.format(Lang.y59, ...spaced);
    });
    ToolHtmlText.setHtml(this.view.lbHistory, found.join('<br/>'));
  }

  private showBoxes() {
    const { list } = this.view;
    const { re } = PuckyProxy;
    // Only rows of the current round are kept, so an index in `rows` is a box's position within
    // the round. `opened` and `newBox` in the proxy use the same positions.
    const rows = re.getRef().filter(({ round }) => round === re.round);
    list.itemRender = PuckyBoxItem;
    list.renderHandler = (cell: PuckyBoxItem, index: number) => cell.setData(rows[index], index);
    list.array = rows;
  }

  // ---- opening boxes

  private open() {
    const { re } = PuckyProxy;
    // If all boxes are open, lets the server refuse the request, instead of asking the player to pay for more boxes.
    if (re.free || re.count > 0 || re.isDone) re.sendCmdPuckySummonReqMsg();
    else UIHelper.showConfirmView(Lang.y62, () => UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge));
  }

  /**
   * Updates the attempts at once but leaves the list of boxes alone, because a redraw would stop
   * the animations. It would also replace the boxes too early if the proxy has already moved on to
   * the next round.
   */
  private onOpened({ reward }: CmdPuckySummonRspMsg) {
    this.showCount();
    const cells = this.view.list.cells as PuckyBoxItem[];
    // Each entry pairs a box's position with the reward found in it. Positions without a cell are
    // skipped.
    for (const [index, refId] of PuckyProxy.re.newBox) cells[index]?.playOpen(refId);
    const show = () => showGains(reward, { closed: () => this.showAgain() });
    // The box takes 700 ms to fade in `PuckyBoxItem`, so the item stays in view for about 1,300 ms
    // before the gains appear.
    timer.once(OPENING, this, show, [], false);
  }

  private showAgain() {
    // The gains can be closed after this screen is gone, and then there are no boxes to draw.
    if (this.viewComponent && !this.view.destroyed) this.showBoxes();
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.PuckyInfo]: () => this.showAll(),
    [CmdCode.PuckySummon]: (reply) => this.onOpened(reply),
    // Redraws only the winners, so news that arrives during an opening doesn't disturb the boxes.
    [CmdCode.PuckyPushBc]: () => this.showHistory(),
    [CmdCode.PuckyCountChangeBc]: () => this.showCount(),
  };
}
