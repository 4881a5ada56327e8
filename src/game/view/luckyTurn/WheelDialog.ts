/** Base of dialogs with a prize wheel. It shows the slots, the prices and the daily free spin, and turns the hand. */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type CheckBox, type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import type { WheelUI } from '../../../gen/ui/ui/luckyTurn/WheelUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import type { WheelResult } from '../../../model/luckyTurn/LuckyTurnProxy';
import type { WheelPrices, WheelPrize } from '../../../model/luckyTurn/LuckyTurnRefMgr';
import { CmdBuyType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import type { LuckyTurnItem } from './item/LuckyTurnItem';
import { WheelSpin } from './WheelSpin';

/**
 * The parts that a layout must have to work with this base. Subclasses can add more of their own.
 */
type WheelView = Node &
  Pick<WheelUI, 'box' | 'imgHand' | 'imgHand1'> &
  Record<'lblTime' | 'lblFreeTime' | 'lblFree' | 'lblOne' | 'lblTen', Label> &
  Record<'btnOne' | 'btnTen' | 'boxOne', Node> &
  Record<'imgOne' | 'imgTen', Image> & { check: CheckBox };

/**
 * A tap runs `turn`, which checks the price and calls the subclass's `send`. The subclass must
 * pass the server's reply to `onTurned`, which shows the gains, at once or after the hand has
 * stopped.
 */
export abstract class WheelDialog<View extends WheelView> extends BaseActivityMediator<View> {
  /**
   * Created in `onInitUI`, because it needs the nodes of the view.
   */
  private spin!: WheelSpin;

  protected abstract get activity(): DynamicActivityVO | null | undefined;
  protected abstract get prices(): WheelPrices | undefined;
  protected abstract get prizes(): readonly WheelPrize[];
  /**
   * How many free spins the player has used today. Return 1 until the server has sent the number, so that no spin looks
   * free.
   */
  protected abstract get freeCount(): number;
  /** Key of the player's setting for skipping the animation. The server stores this setting. */
  protected abstract readonly skipKey: string;
  /**
   * Only sends the request. The result comes back through `onTurned`.
   */
  protected abstract send(activityId: string, buyType: CmdBuyType): unknown;

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  /**
   * Subclasses that override this must call it, because it creates the spin, attaches the handlers
   * and draws the wheel for the first time.
   */
  override onInitUI() {
    const { view } = this;
    this.spin = new WheelSpin(view.imgHand, view.imgHand1);
    // Set before the handler is attached, so that restoring the stored setting can't save it
    // again. The setting is stored as text, and anything but 'true' leaves the box unchecked.
    view.check.selected = CommonProxy.re.getValue(this.skipKey) === 'true';
    view.check.on(NodeEvent.Change, this, () =>
      CommonProxy.re.sendPlayerAppendInfoSave(this.skipKey, String(view.check.selected)),
    );
    view.btnOne.on(NodeEvent.Tap, this, (event: PointerEvent) => this.turn(CmdBuyType.One_Times, event));
    view.btnTen.on(NodeEvent.Tap, this, (event: PointerEvent) => this.turn(CmdBuyType.Ten_Times, event));
    this.showTimes();
    this.update();
  }

  override onClose() {
    // Without this, the animation would go on after closing, block taps until its end and then
    // show the gains.
    this.spin.stop();
    super.onClose();
  }

  // ---- prize wheel's slots and prices

  protected update() {
    const { view, prizes } = this;
    // The number of slots comes from the layout. If there are fewer prizes, the remaining slots
    // get undefined and hide themselves.
    for (const [index, slot] of (view.box.children as LuckyTurnItem[]).entries()) slot.setData(prizes[index]);
    this.showPrice(view.imgOne, view.lblOne, CmdBuyType.One_Times);
    this.showPrice(view.imgTen, view.lblTen, CmdBuyType.Ten_Times);
    this.showFree();
  }

  /** Price of one or ten spins: in the wheel's own items if the player has enough of them, otherwise in diamonds. */
  protected priceOf(buyType: CmdBuyType): ItemVO | null {
    // If ten spins cost 10 items and the player has 7, the result is the price from `tenCost`.
    // With 10 or more it is the items. There is no mixed payment, and a missing or zero item price
    // also leads to the second price.
    const { prices } = this;
    if (!prices) return null;
    const isTen = buyType === CmdBuyType.Ten_Times;
    const [item] = ItemUtils.design2itemList(isTen ? prices.tenItemCost : prices.oneItemCost);
    if (item?.count && item.isEnough) return item;
    return ItemUtils.design2itemList(isTen ? prices.tenCost : prices.oneCost)[0] ?? null;
  }

  private showPrice(icon: Image, label: Label, buyType: CmdBuyType) {
    const price = this.priceOf(buyType);
    icon.skin = price?.getItemIcon() ?? '';
    label.text = MathUtil.brief(price?.count ?? 0);
  }

  /**
   * The player has one free spin a day: 0 used means free, and 1 or more means paid. Without an
   * activity, no spin is free.
   */
  private get isFree() {
    return !!this.activity && this.freeCount <= 0;
  }

  /**
   * The free label and the badge on the button exclude the price box and the countdown, so one of
   * the two pairs is visible at a time.
   */
  private showFree() {
    const { lblFree, boxOne, lblFreeTime, btnOne } = this.view;
    lblFree.visible = this.isFree;
    boxOne.visible = lblFreeTime.visible = !this.isFree;
    RPMgr.setIcon(this.isFree, btnOne);
  }

  private showTimes() {
    const { lblTime, lblFreeTime } = this.view;
    countDown(lblTime, () => this.activity?.endTime ?? 0, Lang.p181);
    // Passed as a function and not as a fixed time, so the countdown can move on to the following
    // day while the dialog is open.
    const midnight = () => TimerUtils.getDayAfter(1);
    countDown(lblFreeTime, midnight, '', (left) => TimerUtils.leftTime(left) + Lang.p906);
  }

  // ---- spins of the prize wheel

  private turn(buyType: CmdBuyType, event: PointerEvent) {
    // Even a free spin needs loaded prices, so a tap before that does nothing.
    const price = this.priceOf(buyType);
    if (!price) return;
    // The free spin covers only a single spin. Ten spins are paid in full, even if the free one is
    // unused.
    const isFree = this.isFree && buyType === CmdBuyType.One_Times;
    if (!isFree && !ItemUtils.checkAndShowConsumeEnoughWithLog([price], event)) return;
    this.send(this.getActivityId(), buyType);
  }

  /**
   * Shows the result of a spin. The free label is updated first, so the button doesn't offer a
   * used free spin while the hand turns.
   */
  protected onTurned({ activityId, reward, buyType, refs }: WheelResult) {
    // The reply can belong to another wheel, whose prizes this dialog doesn't show.
    if (activityId !== this.getActivityId()) return;
    this.showFree();
    const show = () => showGains(reward, { sort: false, queued: false });
    // Ten spins have no single slot to stop at, so their gains appear at once, as they do when the
    // player skips the animation.
    if (this.view.check.selected || buyType === CmdBuyType.Ten_Times) return show();
    // `update` puts the prizes into the slots in this same order, so the index of a prize is also
    // its slot. Index 3, for example, stops the hand at 90 degrees. An unknown prize gives -1, and
    // the hand ends where it started.
    this.spin.turnTo(
      this.prizes.findIndex(({ refId }) => refId === refs[0]),
      show,
    );
  }
}
