/**
 * Dialog for automatic trade on the silk road: the caravan trades in one city after another until it is tired or the
 * player stops it.
 */
import { Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, Tween, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SilkRoadAutoDialogUI } from '../../../gen/ui/ui/silkRoad/SilkRoadAutoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { dressButton } from '../common/dressButton';
import { feedCamels } from './feedCamels';
import type { EndKind } from './item/SilkRoadAutoEndItem';
import { type TradeLine, TradeRow } from './item/TradeRow';

/**
 * Runs a loop of requests and answers. `start` sends the first request through `step` and `ask`,
 * the `SilkRoadOneKeyDeal` notification passes the answer to `takeResults`, and a timer of one
 * `Second` leads back to `step`. The loop stops in `end`, or after a failed request. `isPaused`
 * decides whether an answer starts another round, and `isAsking` prevents two requests at once.
 */
const { SILK_ROAD_COIN2: STAMINA, SILK_ROAD_COIN1: MONEY, SILK_ROAD_COIN: COIN } = eItem;
const [TIRED, STOPPED] = [0, 1] as const;
/** Milliseconds in which the list scrolls by one line. */
const SCROLL = 400;

export class SilkRoadAutoDialog extends BaseMediator<SilkRoadAutoDialogUI> {
  static override readonly NAME = 'SilkRoadAutoDialog';
  override readonly layout = SilkRoadAutoDialogUI;

  private isPaused = false;
  /** True while a request for the next automatic trade is running. */
  private isAsking = false;
  /**
   * Totals of all answers since the dialog opened. A pause does not reset them.
   */
  private money = 0;
  private coins = 0;
  /**
   * Read once when the dialog is created, so that every line gets the same starting city, even
   * after the current city changes.
   */
  private readonly startCity = SilkRoadProxy.re.getCurCity();

  override onInitUI() {
    const { view } = this;
    view.viewStamina.dataSource = STAMINA;
    view.viewMoney.dataSource = MONEY;
    view.viewCoin.dataSource = COIN;
    view.imgGet1.skin = new ItemVO(MONEY).getItemIcon();
    view.imgGet2.skin = new ItemVO(COIN).getItemIcon();
    view.panel.itemRender = TradeRow;
    view.panel.enableAutoCellSize(TradeRow.heightOf);
    view.panel.renderHandler = (cell: TradeRow, index: number) => cell.setData(view.panel.array[index]);
    view.btn.visible = false;
    view.btnStart.on(NodeEvent.Tap, this, this.start);
    view.btn.on(NodeEvent.Tap, this, this.pauseOrGoOn);
    view.btnBuy.on(NodeEvent.Tap, this, feedCamels);
  }

  /**
   * The scroll animation runs on the scroll bar, so it is cleared there.
   */
  override onClose() {
    Tween.clearAll(this.view.panel.scrollBar);
    super.onClose();
  }

  /**
   * The comparison is strict: if the smallest cost is 6, a stamina of 6 still allows a trip, but 5
   * does not.
   */
  private get isTired() {
    return ItemUtils.getResItemNum(STAMINA) < SilkRoadRefMgr.it.getMinMoveCost();
  }

  // ---- running and pausing the automatic trade

  private start() {
    const { imgBg, btnStart, btn } = this.view;
    imgBg.visible = btnStart.visible = false;
    btn.visible = true;
    // Must come before `step`, because `step` may call `end` at once, which sets the pause again.
    this.setPaused(false);
    this.step(true);
  }

  private step(isFirst = false) {
    if (this.isTired) this.end(TIRED);
    else this.ask(isFirst);
  }

  /**
   * Turns a failed request into a pause, so the player can go on with the same button. `finally`
   * releases the lock in both cases, otherwise no further request could be sent.
   */
  private async ask(isFirst: boolean) {
    if (this.isAsking) return;
    this.isAsking = true;
    try {
      await SilkRoadProxy.re.send6900(isFirst);
    } catch {
      // The dialog may have been closed while the request was running.
      if (!this.view.destroyed) this.setPaused(true);
    } finally {
      this.isAsking = false;
    }
  }

  /**
   * One fixed function, so that `timer.clear` gets the same reference as `timer.once`. It passes
   * no argument, so `isFirst` stays false.
   */
  private readonly goOn = () => this.step();

  /**
   * Cancels the round that waits for the timer. A request already running still delivers its
   * results, but with `isPaused` set they start no new round.
   */
  private end(kind: EndKind) {
    timer.clear(this, this.goOn);
    this.setPaused(true);
    this.tell([{ end: kind, fresh: 0 }]);
  }

  private setPaused(isPaused: boolean) {
    this.isPaused = isPaused;
    dressButton(this.view.btn, isPaused ? 'way' : 'on', isPaused ? Lang.c129 : Lang.c33);
  }

  private pauseOrGoOn() {
    if (!this.isPaused) return this.end(STOPPED);
    if (this.isTired) {
      this.end(TIRED);
      UIHelper.showTips(Lang.w268);
      feedCamels();
      return;
    }
    // Clears the pause before asking. If a request from before the pause is still running, `ask`
    // returns at once, and the answer to that request carries the loop on.
    this.setPaused(false);
    this.ask(false);
  }

  // ---- results of the automatic trade

  protected override readonly reactions: Reactions = { [CmdCode.SilkRoadOneKeyDeal]: () => this.takeResults() };

  private takeResults() {
    const results = SilkRoadProxy.re.getResults();
    const { startCity, view } = this;
    for (const { sale } of results) {
      this.money += longToNumber(sale?.saleReward);
      this.coins += longToNumber(sale?.rewardSilkCoin);
    }
    view.lbGet1.text = MathUtil.brief(this.money);
    view.lbGet2.text = MathUtil.brief(this.coins);
    // `fresh` is the position of a line among those that arrived together, starting at 0.
    this.tell(results.map((result, fresh) => ({ step: { result, startCity }, fresh })));
    if (!this.isPaused) timer.once(Second, this, this.goOn);
  }

  private tell(lines: readonly TradeLine[]) {
    const { panel } = this.view;
    panel.array = [...panel.array, ...lines];
    timer.frameOnce(1, this, this.scrollToEnd, [lines.length]);
  }

  /** Scrolls as slowly as the new lines slide in. If the list scrolled faster, the player would see empty lines. */
  private scrollToEnd(lines: number) {
    const { scrollBar } = this.view.panel;
    // Stops the previous scroll, so that two animations don't compete for the same value. Three
    // new lines then take 3 * 400 = 1200 ms.
    Tween.clearAll(scrollBar);
    Tween.to(scrollBar, { value: scrollBar.max }, SCROLL * lines);
  }
}
