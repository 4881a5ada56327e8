/** Screen of the glazed pagoda (琉璃宝塔), a prize draw: players win all rewards of a floor to reach the next one. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Image, type List, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdGlazedPagodaSummonRspMsg } from '../../../gen/proto/glazedPagoda_pb';
import { GlazedPagodaViewUI } from '../../../gen/ui/ui/glazedPagoda/GlazedPagodaViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import type { PlainScreen } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { GlazedPagodaProxy } from '../../../model/glazedPagoda/GlazedPagodaProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showGains } from '../../../model/item/showGains';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { GlazedPagodaRewardItem } from './item/GlazedPagodaRewardItem';
import { sweep } from './sweep';

/**
 * Shows the floors with their rewards and runs the draws. A tap on the summon button only sends a
 * request. The reply reaches `onDrawn`, which lets a light run over the entries of the floor and,
 * once it has stopped, redraws the screen and shows the gains. `isRolling` is true from the start
 * of that animation to its end and blocks further draws meanwhile. `update` redraws everything
 * from the proxy, while `showBadges` covers just the badges.
 */
const LAYERS = [1, 2, 3, 4, 5, 6];
/**
 * Key of the player's choice to skip the animation. Loading, saving and recognising the reply must
 * all use the same key.
 */
const { GLAZED_PAGODA_AUTO } = TEMP_DATA_KEY;

export class GlazedPagodaView extends BaseActivityMediator<GlazedPagodaViewUI> {
  static override readonly NAME = 'GlazedPagodaView';
  static override readonly fnId = eFnId.GlazedPagoda;
  override readonly layout = GlazedPagodaViewUI;

  /**
   * Looked up once, when the screen opens. It stays null if the activity is not found, and
   * `isOver` then counts the activity as ended.
   */
  private activity: DynamicActivityVO | null = null;
  private isRolling = false;

  override getActivityType() {
    return CmdEnumActivityType.GlazedPagoda;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    this.activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.GlazedPagoda);
    view.rules.sysId = eSysType.GlazedPagoda;
    view.viewItem.dataSource = GlazedPagodaProxy.itemId;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnTask.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openPage('GlazedPagodaTaskView', event));
    view.btnGift.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openPage('GlazedPagodaGiftView', event));
    view.btnSummon.on(NodeEvent.Tap, this, this.summon);
    view.boxSkip.on(NodeEvent.Tap, this, this.switchSkip);
    // Draws what the proxy holds already. The reply to `sendInfo` below triggers `update` again
    // with the server's data.
    this.update();
    // The answer arrives later, as `PlayerGetTempData`, and sets the check box in `reactions`.
    PlayerProxy.re.sendPlayerGetTempData(GLAZED_PAGODA_AUTO);
    if (!this.activity) return;
    view.titleName.text = this.activity.activityName;
    this.showTime(this.activity);
    GlazedPagodaProxy.re.sendInfo(this.activity.activityId);
  }

  private get isOver() {
    return !this.activity || this.activity.getSurplusTime <= 0;
  }

  /**
   * Writes the activity's first and last day, followed by the time left. When the countdown ends,
   * `ended` writes the same dates with a fixed text in place of the time. `end` is a function that
   * reads `endTime` from the activity object whenever it is called.
   */
  private showTime(activity: DynamicActivityVO) {
    const { lbTime } = this.view;
    const date = (time: number) => TimerUtils.timeFormat(time, 'MM/dd');
    const textOf = (left: string) => `${date(activity.startTime)}-${date(activity.endTime)} ${left}`;
    const ended = () => Object.assign(lbTime, { text: textOf(Lang.Lang.l5) });
    const end = () => activity.endTime;
    countDown(lbTime, end, ended, (left) => textOf(TimerUtils.leftTime(left, `dd${Lang.p71}hh:mm:ss`)));
  }

  // ---- floors of the pagoda

  private listOf(layer: number) {
    // Floor 3, for example, is the control named `listItem3`. The layout must have a list and an
    // `imgLayer` frame for each number in `LAYERS`.
    return controlOf<List>(this.view, `listItem${layer}`);
  }

  private update() {
    const { view } = this;
    const { re } = GlazedPagodaProxy;
    const { price } = re;
    // The price is null once the player has won all rewards.
    view.boxCost.visible = !!price;
    view.btnSummon.disabled = view.btnSummon.gray = !price;
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.lbCost.text = MathUtil.brief(price?.count ?? 0);
    for (const layer of LAYERS) {
      const rows = re.getRewardRefsByLayer(layer);
      const list = this.listOf(layer);
      GameUtil.setList(list, rows, GlazedPagodaRewardItem);
      const frame = controlOf<Image>(view, `imgLayer${layer}`);
      // Just the floor that the player is on gets the highlighted frame.
      frame.skin = layer === re.layer ? 'ui/common/row_on.png' : 'ui/common/row.png';
    }
    this.showBadges();
  }

  private showBadges() {
    const { btnTask, btnGift, btnSummon } = this.view;
    const { re } = GlazedPagodaProxy;
    // Without a price there is nothing left to draw, so the badge is off.
    RPMgr.setIcon(!!re.price?.isEnough, btnSummon);
    RPMgr.setIcon(!this.isOver && re.hasGiftRed(), btnGift);
    RPMgr.setIcon(!this.isOver && re.hasTaskRed(), btnTask);
  }

  // ---- prize draws

  private summon(event: PointerEvent) {
    const { price } = GlazedPagodaProxy.re;
    // The check of the player's items comes last because it can show a message. A tap during the
    // animation, or after the last reward is won, is ignored silently.
    if (this.isRolling || !price || !ItemUtils.checkAndShowConsumeEnoughWithLog([price], event)) return;
    GlazedPagodaProxy.re.sendSummon();
  }

  /**
   * Finds the floor of the drawn reward in the reward table, then its entry among the cells of
   * that floor's list. The animation works on these cells directly, so it needs the list as it was
   * drawn before the result is shown.
   */
  private onDrawn({ summonRefId, reward }: CmdGlazedPagodaSummonRspMsg) {
    const rows = GlazedPagodaProxy.re.getRef(GlazedPagodaProxy.glazedPagodaRewardRef);
    // No floor has number 0. If the reward is not in the table, no entry is found, `at` is -1, and
    // the gains are shown without an animation.
    const layer = rows.find(({ refId }) => refId === summonRefId)?.layer ?? 0;
    const cells = (this.listOf(layer)?.cells ?? []) as GlazedPagodaRewardItem[];
    const at = cells.findIndex((cell) => cell.getRefId() === summonRefId);
    // Holds back the redraw until the animation is over. An earlier `update` would draw the
    // entries from the proxy's current data and could mark the drawn reward as owned while the
    // light is still running.
    const finish = () => {
      this.isRolling = false;
      this.update();
      showGains(reward);
    };
    if (this.view.check.selected || at < 0) return finish();
    this.isRolling = true;
    // `showNotHas` tells what the entry showed when it was last drawn, so the reward just won
    // still counts as open here and the light can stop on it.
    const isOpen = cells.map((cell) => !cell.showNotHas());
    // With three open rewards and `at` 1, the light visits 0, 1, 2, 1, 0, 1, 2 at 300 ms each,
    // reaches 1 again at 2100 and stops there at 2300. The flashes take another 800 ms, so the
    // gains appear after 3100 ms.
    const { steps, end } = sweep(isOpen, at);
    for (const { index, time } of steps) timer.once(time, this, () => cells[index].showSelect(), [], false);
    const flash = () =>
      cells[at].showSlah(true, () => {
        // Comes before `showSelect`, because it redraws the lists. The drawn entry then lights up
        // once more on the updated floor.
        finish();
        cells[at].showSelect();
      });
    timer.once(end, this, flash, [], false);
  }

  private switchSkip() {
    const { check } = this.view;
    check.selected = !check.selected;
    // The reaction to `PlayerGetTempData` converts the saved text with `!!`, so saving 'false'
    // would tick the box again.
    PlayerProxy.re.sendPlayerSaveTempData(GLAZED_PAGODA_AUTO, check.selected ? 'true' : '');
  }

  private openPage(name: PlainScreen, { target }: PointerEvent) {
    // Checked at the time of the tap, since the activity can end while the screen is open.
    if (this.isOver) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushFrom(target, name);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.GlazedPagodaInfo]: () => this.update(),
    [CmdCode.GlazedPagodaSummon]: (reply) => this.onDrawn(reply),
    ...onAny(
      [
        CmdCode.GlazedPagodaTakeTaskReward,
        CmdCode.GlazedPagodaBuyGift,
        CmdCode.GlazedPagodaTaskUpdateBc,
        CmdCode.PlayerBc,
        CmdCode.ItemBc,
      ],
      () => this.showBadges(),
    ),
    [CmdCode.PlayerGetTempData]: (reply) => {
      // The reply names the key it belongs to. Values stored under other keys must not change this
      // check box.
      if (reply?.dataName === GLAZED_PAGODA_AUTO) this.view.check.selected = !!reply.data;
    },
  };
}
