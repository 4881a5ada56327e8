/** Screen that sells custom packs (随心礼匣): the player chooses what is in a pack, and then buys it. */
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { SelectShopViewUI } from '../../../gen/ui/ui/selectShop/SelectShopViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { SelectShopNewProxy } from '../../../model/selectShop/SelectShopNewProxy';
import type { SelectShopRef } from '../../../model/selectShop/selectShopTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { SelectViewItem } from './item/SelectViewItem';

/**
 * Opening the screen requests the state of the packs and the recharge products, and each of the
 * replies redraws the list. Drawing sorts the packs, fills one cell for each, and stacks the cells
 * by their own heights. The total height is kept, because the frame around the list must be fitted
 * again whenever the page changes its size. The screen closes once its activity is removed.
 */
declare global {
  interface ScreenArgs {
    SelectShopView: DynamicActivityVO | null;
  }
}

const GAP = 12;
const BELOW = 24;
const isSoldOut = (pack: SelectShopRef) => !SelectShopNewProxy.re.getLeft(pack);

export class SelectShopView extends BaseActivityMediator<SelectShopViewUI> {
  static override readonly NAME = 'SelectShopView';
  override readonly layout = SelectShopViewUI;
  override readonly opensAnew = true;

  /**
   * Cells are kept and filled again on each redraw, and more are added only when there are more
   * packs than before.
   */
  private cells: SelectViewItem[] = [];
  /**
   * Height of the stacked packs with the gap after each. Zero means that none have been drawn yet.
   */
  private packsHeight = 0;

  override getActivityType() {
    return CmdEnumActivityType.selectShop;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  private get activity() {
    return this.getArgs<'SelectShopView'>();
  }

  override onInitUI() {
    const { view, activity } = this;
    // The arguments may be null. The rest of the setup reads the activity, so it must not run
    // without one.
    if (!activity) return this.destroy();
    const date = (time: number) => TimerUtils.timeFormat(time, `MM${Lang.p45}dd${Lang.p46}`);
    view.titleName.text = activity.activityName;
    view.lbDate.text = `${Lang.y60}${date(activity.startTime)}-${date(activity.closeTime)}`;
    const caption = `${Lang.p361}:`;
    const textOf = (left: number) => caption + TimerUtils.leftTime(left, `d${Lang.p71} hh:mm:ss`);
    countDown(view.lbTime, () => activity.closeTime, caption + Lang.p362, textOf);
    // The frame's lower margin is computed from the height of the page, so it is out of date after
    // a resize, such as when the phone is turned.
    view.boxPage.on(NodeEvent.Resize, this, this.fitFrame);
    SelectShopNewProxy.re.sendSelectShopInfo(activity.activityId);
    // The cells show no slots while a price is unknown. The reply, ProductInfo, is therefore among
    // the messages that redraw the list.
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SelectShopInfo, CmdCode.SelectShopConfirm, CmdCode.SelectShopBuyBc, CmdCode.ProductInfo], () =>
      this.show(),
    ),
    [DynamicActivityNames.ACTIVITY_REMOVE]: () => {
      // Other activities may be removed while this screen is open, so it only closes if its own
      // one is gone.
      if (!DynamicActivityProxy.re.getActivityVOById(this.getActivityId())) this.destroy();
    },
  };

  private show() {
    const { view } = this;
    const activityId = this.getActivityId();
    const [config] = SelectShopNewProxy.re.getRef('configRef', activityId);
    if (config?.bg) view.imgBg.skin = config.bg;
    if (config?.desc) view.lbDesc.text = config.desc;
    // The filter returns a new array, so the sorting below doesn't reorder the array that the
    // proxy returned.
    const packs = SelectShopNewProxy.re.getRef('selectShopRef', activityId).filter(({ open }) => open > 0);
    // Sold-out packs go last, and the configured order decides within both groups. If packs 1, 2
    // and 3 are sorted by these numbers and pack 1 is sold out, the result is 2, 3, 1.
    packs.sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.sort - b.sort);
    while (this.cells.length < packs.length) this.cells.push(view.panel.addChild(new SelectViewItem()));
    let y = 0;
    for (const [index, pack] of packs.entries()) {
      const cell = this.cells[index];
      // Must come before the height is read, as the number of slots decides how high the cell is.
      // Two cells of 280 pixels end with y = 2 * (280 + 12) = 584.
      cell.setData(pack, activityId);
      cell.pos(0, y);
      y += cell.height + GAP;
    }
    this.packsHeight = y;
    this.fitFrame();
  }

  /** Fits the frame around the list to the height of the packs. Before they are there, keeps its full height. */
  private fitFrame() {
    const { boxPage, imgPanel, panel } = this.view;
    if (!this.packsHeight) return;
    // Ends the frame 24 pixels below the last gap. With a page of 1000, a panel top of 100 and
    // packs of 584, the bottom margin is 1000 - 100 - 584 - 24 = 292. If the packs are higher than
    // the page, the margin stays at 24.
    imgPanel.bottom = Math.max(BELOW, boxPage.height - (panel.top ?? 0) - this.packsHeight - BELOW);
  }
}
