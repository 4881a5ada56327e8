/** Screen of the furniture draw (家具赏): the player chooses a pool of furniture, and draws from it once or ten times. */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FurnitureLotteryMainViewUI } from '../../../gen/ui/ui/furnitureLottery/FurnitureLotteryMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { toAlertArgs } from '../../../mg/view/tips/alertArgs';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { FurniturePool } from '../../../model/furnitureLottery/FurnitureLotteryVO';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { FurnitureCommonAlertDialog } from './FurnitureCommonAlertDialog';
import { openFurnitureGifts, tellFurnitureShortage } from './furnitureGifts';
import { furnitureLotteryCtrl } from './furnitureLotteryCtrl';
import { FurnitureLotteryMainItem } from './item/FurnitureLotteryMainItem';

/**
 * Shows the prize pools of all running furniture activities in one list and keeps the chosen one
 * in `pool`, which the buttons, the prices and the activity id depend on. Notifications drive the
 * screen: pool data leads to `showPools`, which ends in `choose`, and that in `showPrices`. A draw
 * goes from `ask`, which requests confirmation, to `draw`, which checks the price and the tickets
 * again before it sends the request or offers the gift shop.
 */
const { FurnitureLottery } = CmdEnumActivityType;
/**
 * Colours of the price label: the first if the player can pay for the draw, the second if not.
 */
const [ENOUGH, SHORT] = ['#35ab25', '#eb3434'];
/** The list can be scrolled if there are more prize pools than this. */
const IN_SIGHT = 2;
/** For `setListItemMiddle`, which centres a short list: maximum number of cells in a row, and width of a cell. */
const [MOST, CELL] = [3, 348];

export class FurnitureLotteryMainView extends BaseActivityMediator<FurnitureLotteryMainViewUI> {
  static override readonly NAME = 'FurnitureLotteryMainView';
  static override readonly fnId = eFnId.FurnitureLottery;
  override readonly layout = FurnitureLotteryMainViewUI;

  private _selectIndex = 0;
  /**
   * Null until `choose` has run for the first time. Code that can run earlier, such as
   * `showPrices` and the button handlers, has to check it.
   */
  private pool: FurniturePool | null = null;

  private get state() {
    return FurnitureLotteryProxy.re.getFurnitureLotteryVO();
  }

  override getActivityType() {
    return FurnitureLottery;
  }

  /**
   * Several activities of this type can run at once, so the chosen pool decides which one the
   * screen belongs to. Before a choice, the proxy's activity for this type is used, or an empty
   * string if there is none.
   */
  override getActivityId() {
    return this.pool?.ActivityId ?? DynamicActivityProxy.re.getActivityVO(FurnitureLottery)?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    // Without an activity the view is hidden and closed, and the early return leaves the buttons
    // without handlers.
    if (!DynamicActivityProxy.re.getActivityVOs(FurnitureLottery).length) {
      view.visible = false;
      UIHelper.showTips(Lang.xf93);
      this.autoClose(0);
      return;
    }
    view.rules.sysId = eSysType.furnitureLottery;
    view.listItem.scrollBar.changeHandler = () => this.showArrows();
    this.onPool(view.btnPreview, () => this.preview());
    this.onPool(view.btnPublicity, ({ desc }) => UIHelper.showDescView(Lang.z8, desc));
    this.onPool(view.btnGift, ({ ActivityId, refId }, target) => openFurnitureGifts(ActivityId, refId, target));
    this.onPool(view.btnOne, (pool, target) => this.ask(pool, true, target));
    this.onPool(view.btnTen, (pool, target) => this.ask(pool, false, target));
    opens(view.btnIllustrated, 'ManorBookMain');
    opens(view.btnHome, 'ManorMain');
    // The list isn't filled here: `showPools` runs when one of the notifications in `reactions`
    // arrives.
    void FurnitureLotteryProxy.re.takeActivities();
  }

  /** Calls `act` with the selected prize pool when the button is tapped. */
  private onPool(button: Node, act: (pool: FurniturePool, target: Node) => unknown) {
    // `pool` is read at the time of the tap, not when the handler is attached. One handler
    // therefore serves every later choice, and a tap before the first choice does nothing.
    button.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => this.pool && act(this.pool, target));
  }

  private preview() {
    // The cast holds because `onPool` calls this only when a pool is chosen.
    const { ActivityId, refId } = this.pool as FurniturePool;
    const itemList = this.state.getAllReward(ActivityId, refId);
    ViewMgr.it.pushByName('CommonRewardPreviewDialog', { desc: '', itemList, double: false, title: Lang.xf94 });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // A change of items affects only whether the player can pay, so the prices are refreshed
    // without rebuilding the list.
    [CmdCode.ItemBc]: () => this.showPrices(),
    ...onAny([CmdCode.FurnitureLotteryInfo, NotifyName.FurnitureLotteryTime], () => this.showPools()),
    [CmdCode.DynamicActivityDelete]: () => this.dropEnded(),
  };

  // ---- prize pools

  /**
   * Updates the list only if a prize pool has ended, because an update can change the selection. After the last pool
   * has ended, the base class closes the screen.
   */
  private dropEnded() {
    const { length } = this.state.getFurnitureLotteryTimeRefs();
    // If the list shows 4 pools and 2 remain, 2 < 4 rebuilds it. If an unrelated activity ends,
    // the two numbers are equal and the list stays as it is.
    if (length && length < this.view.listItem.length) this.showPools();
  }

  private showPools() {
    const { listItem } = this.view;
    const pools = this.state.getFurnitureLotteryTimeRefs();
    // Must return before `choose`, which would read a pool from an empty list.
    if (!pools.length) {
      UIHelper.showTips(Lang.x189);
      this.destroy();
      return;
    }
    if (pools.length <= IN_SIGHT) GameUtil.setListItemMiddle(listItem, pools.length, MOST, CELL);
    // Reads the field on each call, so the same callbacks give the right answer after `choose` has
    // changed the index.
    const isChosen = (index: number) => index === this._selectIndex;
    const mark = (cell: FurnitureLotteryMainItem, index: number) => {
      cell.setSelect(isChosen(index));
      // Binds the badge again for each cell drawn, since a cell can come to show a different pool
      // after an update.
      RPMgr.rebind(cell, furnitureLotteryCtrl.pathOf(pools[index]), null, { top: 4, right: 8 });
    };
    const choose = (index: number) => this.choose(index);
    this._selectIndex = this._selectIndex < pools.length - 1 ? this._selectIndex : 0;
    GameUtil.setSelectableList(listItem, pools, FurnitureLotteryMainItem, choose, isChosen, mark);
    // Sets the pool, background and prices from the new rows. The list must have been filled
    // before, because `choose` takes the pool from `listItem.array`.
    this.choose(this._selectIndex);
    this.showArrows();
  }

  private choose(index: number) {
    const { listItem, imgSelectBg } = this.view;
    const pool: FurniturePool = listItem.array[index];
    this._selectIndex = index;
    this.pool = pool;
    // Remembers that the player has seen this pool, before the refresh, so that the cells drawn by
    // it can already take this into account.
    UserLocalStore.setGetFurnitureLottery(pool.ActivityId, pool.refId);
    listItem.refresh();
    imgSelectBg.skin = `ui/furnitureLottery/${pool.imgBigBg}.png`;
    this.showPrices();
  }

  private showArrows() {
    const { listItem, boxLeftArrow, boxRightArrow } = this.view;
    const { value, min, max } = listItem.scrollBar;
    // The list has no array before the first pools arrive; that counts as 0 and hides both arrows.
    // With 3 pools and the list at its start, only the right arrow shows.
    const isLong = (listItem.array?.length ?? 0) > IN_SIGHT;
    boxLeftArrow.visible = isLong && value > min;
    boxRightArrow.visible = isLong && value < max;
  }

  private showPrices() {
    if (!this.pool) return;
    const { view, state } = this;
    const { ActivityId, refId } = this.pool;
    // The flag in each row is true for a single draw and false for ten. It selects the price and
    // the check that belong to the row's icon, label and mark.
    for (const [once, icon, label, mark] of [
      [true, view.imgOneItem, view.labOne, view.imgOneRed],
      [false, view.imgTenItem, view.labTen, view.imgTenRed],
    ] as const) {
      const price = state.getPrice(ActivityId, refId, once);
      const isEnough = state.getJackpotDrawRed(ActivityId, refId, once);
      // Without a price the icon is empty and the label reads ×0.
      icon.skin = price?.getItemIcon() ?? '';
      label.text = `×${price?.count ?? 0}`;
      label.color = isEnough ? ENOUGH : SHORT;
      mark.visible = isEnough;
      // The resource display has room for one item, so it takes the one that a single draw costs.
      if (once) view.viewRes.dataSource = price?.itemRefId ?? 0;
    }
  }

  // ---- prize draws

  private ask(pool: FurniturePool, isSingle: boolean, target: Node) {
    // Only the price is needed here. Whether the player has enough tickets is checked in `draw`,
    // after the confirmation.
    const price = this.state.getPrice(pool.ActivityId, pool.refId, isSingle);
    if (!price) return;
    const rest = Lang.p848 + (isSingle ? Lang.m96 : Lang.m97) + Lang.x187;
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(
      Lang.p117 + price.count + price.itemName + rest,
      () => this.draw(pool, isSingle, target),
      null,
      NotifyName.DIAMOND_BUY,
      [Lang.p117, price.getItemIcon(), price.count + rest],
    );
  }

  private draw({ ActivityId, refId }: FurniturePool, isSingle: boolean, target: Node) {
    const price = this.state.getPrice(ActivityId, refId, isSingle);
    // There is no price if the activity has ended while the player was confirming.
    if (!price) return UIHelper.showTips(Lang.x189);
    // Checked at the last moment, since the number of tickets can change while the confirmation is
    // open.
    if (this.state.getJackpotDrawRed(ActivityId, refId, isSingle))
      return void FurnitureLotteryProxy.re.sendFurnitureLottery(ActivityId, refId, isSingle);
    const confirmCallback = () => openFurnitureGifts(ActivityId, refId, target);
    // This runs from the callback of a `CommonAlertDialog`, so the second question can't use
    // `showConfirmView` as the first one did.
    ViewMgr.it.push(
      FurnitureCommonAlertDialog,
      toAlertArgs({ content: tellFurnitureShortage(price), confirmCallback }),
    );
  }
}
