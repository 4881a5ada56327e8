/**
 * Screen of the fortune festival (四海招福), where players do tasks, exchange items, and claim rewards for days with
 * payments.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShzfType } from '../../../core/defs/eShzfType';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ShzfMainViewUI } from '../../../gen/ui/ui/shzf/ShzfMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import type { ShzfActivityVO } from '../../../model/shzf/ShzfActivityVO';
import { ShzfProxy } from '../../../model/shzf/ShzfProxy';
import type { ShzfExchangeRef, ShzfRechargeCountRef, ShzfTaskRef, ShzfTypeRef } from '../../../model/shzf/shzfTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { ShzfBottomItem } from './item/ShzfBottomItem';
import { ShzfItem } from './item/ShzfItem';

/**
 * Draws one activity, whose id is the screen's argument, as tabs above a single shared list. The
 * selected tab and kind are kept as indexes; `choose` changes them and calls `show`, and the
 * server messages in `reactions` call `show` too. `show` reads the activity's current state and
 * decides whether exchanges, tasks or milestones fill the list. The sorting is done anew on each
 * drawing, so a claimed row moves down as soon as the state says so.
 */
declare global {
  interface ScreenArgs {
    ShzfMainView: string;
  }
}

/** Top of the list in layout pixels: below a row of buttons, or without these buttons. */
const TOP = { below: 454, alone: 378 };
/**
 * Larger than any id of a task or milestone. The sort key of an open one is this number minus its id, so that small ids
 * come first.
 */
const [TASKS, MILESTONES] = [200, 20_000];

/** Returns the sort key of a task or milestone. The highest comes first: claimable, then open, then claimed. */
const placeOf = (state: TaskState, refId: number, base: number) => {
  // Infinity beats the key of any open row. With a base of 200, open tasks 3 and 10 get 197 and
  // 190, and a claimed one gets 0. Any state other than these two counts as open.
  if (state === TaskState.Achieved) return Number.POSITIVE_INFINITY;
  return state === TaskState.Finished ? 0 : base - refId;
};

export class ShzfMainView extends BaseActivityMediator<ShzfMainViewUI> {
  static override readonly NAME = 'ShzfMainView';
  static override readonly fnId = eFnId.Shzf;
  override readonly layout = ShzfMainViewUI;
  override readonly opensAnew = true;

  private tabs: ShzfTypeRef[] = [];
  /**
   * Index into the sorted `tabs`, not a `refId`.
   */
  private tab = 0;
  /**
   * Index into the activity's recharge rows. Choosing a tab sets it back to 0.
   */
  private kind = 0;

  override getActivityType() {
    return CmdEnumActivityType.Shzf;
  }

  override getActivityId() {
    return this.getArgs<'ShzfMainView'>() ?? '';
  }

  /**
   * Looked up on each use and can be empty, so callers check it or use `?.`.
   */
  private get state() {
    return ShzfProxy.re.getShzfActivityVO(this.getActivityId());
  }

  override onInitUI() {
    const { view, state } = this;
    // The activity has ended.
    if (!state?.info) return this.destroy();
    view.titleName.text = state.info.activityName;
    view.viewRes1.dataSource = eItem.DIAMONDS;
    // Sorted once when the screen opens. `tab` and the tab cells depend on this order staying the
    // same.
    this.tabs = state.getShzfTypeRefs().sort((a, b) => a.order - b.order);
    GameUtil.setSelectableList(
      view.listTab,
      this.tabs,
      ShzfBottomItem,
      (index: number) => this.choose(index, 0),
      (index: number) => index === this.tab,
      (cell: ShzfBottomItem, index: number) => RPMgr.setIcon(!!this.state?.isWaiting(this.tabs[index].refId), cell),
    );
    view.listKind.itemRender = CommonTagBtn9;
    view.listKind.renderHandler = (button: CommonTagBtn9, index: number) => this.drawKind(button, index);
    // Choosing a kind keeps the current tab, while choosing a tab resets the kind.
    hearChoices(view.listKind, (index) => this.choose(this.tab, index));
    this.show();
    // A function and not a value, so that the end time can be read again if the activity's data
    // changes.
    const end = () => this.state?.info?.endTime ?? 0;
    countDown(view.lbTime, end, () => closeWithDialogs(this), TimerUtils.leftTime1);
    // The list has been drawn by now. `ProductInfo` is among the messages in `reactions`, so it is
    // drawn again when the products arrive.
    RechargeProxy.re.requestRechargeProducts();
  }

  /**
   * These redraw everything but leave the scroll position alone. Only `choose` moves the list to
   * the top.
   */
  protected override readonly reactions = drawsAt(
    [
      CmdCode.ShzfInfo,
      CmdCode.ShzfBuy,
      CmdCode.ShzfTaskReward,
      CmdCode.ShzfRechargeCount,
      CmdCode.ShzfTaskBc,
      CmdCode.ShzfRechargeCountTaskBc,
      CmdCode.ShzfBuyBc,
      CmdCode.ProductInfo,
    ],
    () => this.show(),
  );

  private choose(tab: number, kind: number) {
    this.tab = tab;
    this.kind = kind;
    // All tabs and kinds share this list, so the position from the previous one would otherwise
    // carry over.
    this.view.list.scrollTo(0);
    this.show();
  }

  private drawKind(button: CommonTagBtn9, index: number) {
    const { state } = this;
    const row = state?.getShzfRechargeRefs()[index];
    // Skips a cell whose index has no row, and also the case that the activity is gone.
    if (!row) return;
    button.setData(row.name, index === this.kind, state.isKindWaiting(row.refId));
  }

  private show() {
    const { view, state } = this;
    const tab = this.tabs.at(this.tab);
    if (!state || !tab) return;
    // The marks for the selection and for waiting rewards are drawn by the cells, so the tabs are
    // drawn again as well.
    view.listTab.refresh();
    view.imgTop.skin = tab.iconTop;
    view.lbDesc.text = tab.desc;
    const hasKinds = tab.refId === eShzfType.shzfType4;
    view.listKind.visible = hasKinds;
    view.listKind.array = hasKinds ? [...state.getShzfRechargeRefs()] : [];
    view.list.top = hasKinds ? TOP.below : TOP.alone;
    // Types 3 and 4 have their own rows. Any other type is treated as a list of tasks of that
    // type.
    if (hasKinds) this.fill(this.milestones(state), (cell, row, id) => cell.setRechargeCountData(row, id));
    else if (tab.refId === eShzfType.shzfType3)
      this.fill(this.exchanges(state), (cell, row, id) => cell.setExchangeData(row, id));
    else this.fill(this.tasks(state, tab.refId), (cell, row, id) => cell.setTaskData(row, id));
  }

  private fill<Row>(rows: readonly Row[], draw: (cell: ShzfItem, row: Row, activityId: string) => void) {
    const { list } = this.view;
    list.itemRender = ShzfItem;
    // Set before `array`, because a cell drawn in between would still use the handler of the
    // previous tab. The handler keeps `rows`, so the index always matches the rows it was made
    // for.
    list.renderHandler = (cell: ShzfItem, index: number) => draw(cell, rows[index], this.getActivityId());
    list.array = [...rows];
  }

  // ---- sorted exchanges, tasks and milestones

  private exchanges(state: ShzfActivityVO): ShzfExchangeRef[] {
    // `num` is the purchase limit. With a limit of 3, an offer bought twice gives 0 and stays in
    // front, and one bought three times gives 1 and goes behind. Offers with the same result keep
    // their order, because the sort is stable.
    const isSoldOut = ({ refId, num }: ShzfExchangeRef) => num <= state.getExchangePurchaseCount(refId);
    return state.getFilteredShzfExchangeRefs().sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)));
  }

  private tasks(state: ShzfActivityVO, type: eShzfType): ShzfTaskRef[] {
    const place = ({ refId }: ShzfTaskRef) => placeOf(state.getShzfTaskInfoState(refId), refId, TASKS);
    return sortDown(state.getShzfTaskRefTypes(type), place);
  }

  private milestones(state: ShzfActivityVO): ShzfRechargeCountRef[] {
    // Turns the selected index into a row, whose `refId` picks the milestones. Without such a row,
    // 0 is used.
    const kind = state.getShzfRechargeRefs().at(this.kind);
    const place = (row: ShzfRechargeCountRef) => placeOf(state.getRechargeCountState(row), row.refId, MILESTONES);
    return sortDown(state.getShzfRechargeCountRefTypes(kind?.refId ?? 0), place);
  }
}

/** Sorts by `place`, the highest first. Checks first if two places are equal, because Infinity - Infinity is NaN. */
function sortDown<Row>(rows: Row[], place: (row: Row) => number): Row[] {
  // Sorts the given array itself and returns it. Two claimable rows compare as 0 and keep their
  // order. A claimable row against an open one with 197 gives 197 - Infinity, which puts the
  // claimable one first.
  return rows.sort((a, b) => (place(a) === place(b) ? 0 : place(b) - place(a)));
}
