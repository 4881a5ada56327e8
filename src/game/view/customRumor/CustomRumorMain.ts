/** Screen of the payment titles (名动江湖): payments unlock titles, and each title gives a daily reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { CustomRumorMainUI } from '../../../gen/ui/ui/customRumor/CustomRumorMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CustomRumorProxy } from '../../../model/customRumor/CustomRumorProxy';
import type { CustomRumorRef } from '../../../model/customRumor/CustomRumorRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { listGoods } from '../item/item/listGoods';
import { CustomRumorItem } from './item/CustomRumorItem';

/** Radius of the circle of titles from which the player chooses, in layout pixels. */
const WHEEL = 494;

/**
 * The wheel picks a title, and `show` draws everything that depends on it. `chosen` remembers the
 * index, so that a message from the server can redraw the same title. A claim changes nothing on
 * the screen directly: it sends the command, and the reactions below do the redrawing.
 */
export class CustomRumorMain extends BaseMediator<CustomRumorMainUI> {
  static override readonly NAME = 'CustomRumorMain';
  static override readonly fnId = eFnId.CustomRumor;
  override readonly layout = CustomRumorMainUI;

  private wheel!: CircularSelector;
  private chosen = 0;

  override onInitUI() {
    const { view } = this;
    // Wheel indexes are indexes into this list. The getter `row` reads the list from the proxy
    // again with the same index, so the order of the rows has to stay the same while the screen is
    // open.
    const { rows } = CustomRumorProxy.re;
    view.btnTake.on(NodeEvent.Tap, this, this.claim);
    this.wheel = CircularComponentBuilder.build(view, WHEEL, new CustomRumorItem());
    this.wheel.renderHander = (cell: CustomRumorItem, index: number) => {
      cell.showTitle(rows[index]);
      // A cell can be filled again for another title, so its badge is bound anew each time. The
      // path ends in the `refId`, as it does where `RumorFn` toggles the badges.
      RPMgr.rebind(cell, RPPathMgr.p2(this.preRPPath(), rows[index].refId));
    };
    this.wheel.selectHander = (index: number) => this.show(index);
    // Both handlers are set before the rows and the selection, so they are in place whenever the
    // wheel calls them.
    this.wheel.array = rows;
    this.wheel.selectedIndex = 0;
    this.wheel.visible = rows.length > 1;
    CommonProxy.re.saveSameDayFirst(CommonName.CustomRumorLogin);
  }

  /**
   * `PlayerBc` is included because `show` also reads the nickname and `accCharge` of the player.
   */
  protected override readonly reactions = onAny(
    [CmdCode.CustomRumorDailyReward, CmdCode.CustomRumorInfo, CmdCode.PlayerBc],
    () => this.show(this.chosen),
  );

  /**
   * Undefined if there are no rows, so callers check it before they use it.
   */
  private get row(): CustomRumorRef | undefined {
    return CustomRumorProxy.re.rows[this.chosen];
  }

  private show(index: number) {
    // Has to come before `row` is read, because the getter uses `chosen`.
    this.chosen = index;
    const { view, row } = this;
    if (!row) return;
    const { re } = CustomRumorProxy;
    // The three states differ: `isActive` decides which rewards are listed, `isEarned` whether
    // progress is still shown, and `canClaim` whether the button works.
    const isActive = !!re.getInfo(row.refId)?.active;
    const canClaim = re.canClaim(row);
    const isEarned = re.isEarned(row);
    view.imgName.skin = PathUtil.getTitleUrl(row.title);
    view.lbPlayer.text = GlobalData.player.nickname;
    view.lbDesc.text = row.desc;
    // Rounding down keeps the text from showing the goal too early: 29.9 of 30 reads as 29.
    view.lbProgress.text = isEarned
      ? ''
      : StringUtil.format(Lang.m292, Math.floor(GlobalData.player.accCharge), row.payAmount);
    // Until the title is active, the list shows the title itself and its one-time reward. For
    // title 1900101 the string starts with `1_1900101_1,` and `targetReward` follows.
    const rewards = isActive ? row.dailyReward : `1_${row.title}_1,${row.targetReward}`;
    listGoods(view.listReward, rewards);
    // An earned title that can't be claimed has had its reward today, and gets its own label. An
    // unearned title keeps the normal label on a disabled button.
    view.btnTake.label = isEarned && !canClaim ? Lang.m293 : Lang.y165;
    view.btnTake.disabled = view.btnTake.gray = !canClaim;
    RPMgr.setIcon(canClaim, view.btnTake);
  }

  private claim() {
    const { row } = this;
    if (!row) return;
    void CustomRumorProxy.re.sendCustomRumorDailyReward(row.refId);
  }
}
