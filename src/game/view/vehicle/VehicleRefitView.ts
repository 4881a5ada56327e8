/**
 * Screen where the player refits a vehicle (洗炼). Each refit draws new bonuses, which the player can keep or draw again.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import {
  type Image,
  type Label,
  type Node,
  NodeEvent,
  type PointerEvent,
  type ProgressBar,
  timer,
} from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import type { CmdVehicleInfoVO, CmdVehicleRefinementRandomRspMsg } from '../../../gen/proto/vehicle_pb';
import { VehicleRefitViewUI } from '../../../gen/ui/ui/vehicle/VehicleRefitViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { VehicleRefinementWeightRefMgr } from '../../../model/vehicle/config/VehicleRefinementWeightRefMgr';
import { type VehicleRef, VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { BEST_REFIT, canImprove, drawnRefits } from '../../../model/vehicle/refits';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import type { Refinement } from '../../../model/vehicle/VehicleStrength';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdVehicleRefinementAttrType } from '../../../runtime/net/protocol/enums';
import { ItemCountChangedFlyItem } from '../common/item/ItemCountChangedFlyItem';
import { showVehiclePlate } from './vehiclePlate';

declare global {
  interface ScreenArgs {
    /**
     * The configuration row and the player's own vehicle of that kind. `open` closes the screen if
     * either has no ID.
     */
    VehicleRefitView: readonly [row: VehicleRef, vehicle: CmdVehicleInfoVO];
  }
}

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
const REFITS_AT_ONCE = 10;
/**
 * There are three bonuses, so a limit of two leaves at least one that a refit can change.
 */
const MOST_LOCKS = 2;
/** Milliseconds between the results of several refits, and between the messages about the items spent. */
const [RESULT_MS, COST_MS] = [500, 100];
const [NARROW, WIDE] = [320, 660];
const UNLOCKED = 0.3;

/**
 * One bonus with the nodes that show it: `kept` and `keptBar` for the present value, `row`,
 * `drawn`, `drawnBar` and `arrow` for the last result.
 */
interface Line {
  attr: CmdVehicleRefinementAttrType;
  name: string;
  lock: Image;
  kept: Label;
  keptBar: ProgressBar;
  row: Node;
  drawn: Label;
  drawnBar: ProgressBar;
  arrow: Image;
}

/**
 * A bonus that isn't in the list counts as 0, so vehicles without refits need no special case.
 */
const valueOfLine = (lines: readonly Refinement[], attr: number) =>
  lines.find((line) => line.attr === attr)?.value ?? 0;
const total = (lines: readonly Refinement[]) => lines.reduce((sum, { value }) => sum + value, 0);
/**
 * The percentage itself is the key into the weight table. A value without an entry counts as order
 * 1, and green is used if no colour comes back.
 */
const colorOf = (value: number) =>
  GameUtil.getOrderColor(VehicleRefinementWeightRefMgr.it.getVehicleRefById(value)?.order ?? 1) ||
  ColorConsts.QUALITY_GREEN;

/**
 * Shows the kept bonuses beside the last drawn ones for a single vehicle, and lets the player
 * lock, draw and keep. `show` sets the vehicle and redraws all parts. Taps only send requests, and
 * `reactions` redraws from `vo` when the replies arrive. While several results play one after
 * another, `playAni` blocks stepping, locking, drawing and keeping.
 */
export class VehicleRefitView extends BaseMediator<VehicleRefitViewUI> {
  static override readonly NAME = 'VehicleRefitView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleRefitViewUI;

  private ref!: VehicleRef;
  /**
   * Set together with `ref` in `show`. Replies don't replace it: the reactions read it again, so
   * they count on this same object having been updated.
   */
  private vo!: CmdVehicleInfoVO;
  private lines: Line[] = [];
  /** True while the results of several refits are shown one after another. */
  private playAni = false;
  /** ID of the vehicle whose last refit result the player doesn't want to keep, or 0. */
  private givenUp = 0;

  override onInitUI() {
    const { view } = this;
    // The position in each tuple must match the names taken out below, because the cast to `Line`
    // hides a mix-up from the type checker.
    this.lines = [
      [OPE, Lang.p404, view.imgLock1, view.lbOpe, view.pb1, view.boxNew1, view.lbNewOpe, view.pbNew1, view.imgArrow1],
      [ATK, Lang.p405, view.imgLock2, view.lbAtk, view.pb2, view.boxNew2, view.lbNewAtk, view.pbNew2, view.imgArrow2],
      [HP, Lang.p406, view.imgLock3, view.lbHp, view.pb3, view.boxNew3, view.lbNewHp, view.pbNew3, view.imgArrow3],
    ].map(([attr, name, lock, kept, keptBar, row, drawn, drawnBar, arrow]) => {
      return { attr, name, lock, kept, keptBar, row, drawn, drawnBar, arrow } as Line;
    });
    for (const line of this.lines) line.lock.on(NodeEvent.Tap, this, () => this.switchLock(line.attr));
    view.viewRes.dataSource = eItem.RefitItem;
    view.viewRes2.dataSource = eItem.DIAMONDS;
    view.boxTen.on(NodeEvent.Tap, this, () => {
      // The visibility of the check mark is itself the setting for several refits at once.
      // `showCost` and `draw` read it from there, so the price has to be redrawn on each change.
      view.imgCheck.visible = !view.imgCheck.visible;
      this.showCost();
    });
    view.btnRefinement.on(NodeEvent.Tap, this, this.draw);
    view.btnconfirm.on(NodeEvent.Tap, this, this.keep);
    view.imgLeft.on(NodeEvent.Tap, this, () => this.step(-1));
    view.imgRight.on(NodeEvent.Tap, this, () => this.step(1));
    this.open();
  }

  override onReopen() {
    // The screen may be reopened with another vehicle, so the arguments are read again.
    this.open();
  }

  private open() {
    const [row, vehicle] = this.getArgs<'VehicleRefitView'>();
    if (!row?.id || !vehicle?.uniqueId) return this.destroy();
    this.show(row, vehicle);
    VehicleProxy.re.deleteFirstGet(vehicle.uniqueId);
  }

  private step(direction: number) {
    // The waiting timers draw whatever `vo` is at that moment. Changing the vehicle midway would
    // mix results of two vehicles.
    if (this.playAni) return;
    const next = VehicleProxy.re.getNearbyRefitVehicle(this.vo, direction);
    const row = VehicleRefMgr.it.getVehicleRefById(next.itemRefId);
    // Stays on the present vehicle if the next one has no configuration.
    if (row) this.show(row, next);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.VehicleRefinementRandom]: (reply) => {
      // A new result deserves a new question, so an earlier refusal no longer counts.
      this.givenUp = 0;
      this.showKept();
      // For a single refit `showKept` has already shown the result and `play` returns at once. For
      // several, the timers replace it step by step.
      this.play(reply);
    },
    [CmdCode.VehicleRefinementConfirm]: (before) => {
      this.givenUp = 0;
      this.showKept();
      // Only keeping changes the vehicle's own bonuses, which its power depends on. A draw
      // therefore doesn't need this call.
      this.showPower();
      BuildingUtil.showMakeMoneySpeedUpper(before, incomePerMinute(), Lang.p541);
    },
    [CmdCode.VehicleRefinementLock]: () => {
      this.showCost();
      // The check leaves a result hidden that the player has given up. Without it, switching a
      // lock would bring that result back.
      if (this.view.box2.visible) this.showDrawn(drawnRefits(this.vo));
    },
    // The price for several refits depends on how many the player can afford, so it changes with
    // the items.
    [CmdCode.ItemBc]: () => this.showCost(),
  };

  // ---- power, price and bonuses

  private show(row: VehicleRef, vehicle: CmdVehicleInfoVO) {
    const { view } = this;
    // Both fields must be set before the calls below, since `showPower`, `showCost` and `showKept`
    // read them instead of taking arguments.
    this.ref = row;
    this.vo = vehicle;
    view.titleName.text = Lang.Lang.lb42;
    showVehiclePlate(view, row);
    view.txtOwner.text = Lang.Lang.lb38 + (VehicleUtil.getOwnerName(vehicle.talentRefId) || Lang.Lang.lb35);
    view.imgLeft.visible = view.imgRight.visible = VehicleProxy.re.getCanRefitVehicleList().length > 1;
    this.showPower();
    this.showCost();
    this.showKept();
    // The button is reused for each vehicle, so the red dot of the one before has to be released
    // first. A vehicle without a talent then ends up with none.
    RPMgr.release(view.btnRefinement);
    if (!vehicle.talentRefId) return;
    const base = RPTalentPath.talentOnBattleVehiclePath(vehicle.talentRefId);
    RPMgr.setNode(view.btnRefinement, RPPathMgr.p3(base, 'Refit', RPPathMgr.ComBtn));
  }

  private showPower() {
    const power = MathUtil.brief(VehicleUtil.getVehiclePower(this.ref.id, this.vo));
    this.view.txtPower.text = StringUtil.format(Lang.Lang.lb36, power);
  }

  /**
   * Shows which bonuses are locked, and the price of the next refit. If the player has chosen several refits at once,
   * the price includes all that they can afford.
   */
  private showCost() {
    const { view, vo } = this;
    for (const { attr, lock } of this.lines) lock.alpha = this.isLocked(attr) ? 1 : UNLOCKED;
    const costs = VehicleProxy.re.getRefinementCostItem(vo);
    const most = view.imgCheck.visible ? REFITS_AT_ONCE : 1;
    // Number of refits that each kind of cost allows. With 35 items at 10 each and 500 diamonds at
    // 100 each this is 3 and 5, so ten chosen refits are priced as 3. If the player can't afford
    // even one, the price of one is shown.
    const affordable = costs.map(({ itemRefId, count }) => Math.floor(ItemUtils.getResItemNum(itemRefId) / count));
    const draws = Math.max(1, Math.min(most, ...affordable));
    const [first, second] = costs;
    // The number of costs switches the layout, since some refits are paid with one kind of item
    // and others with two.
    view.boxCost1.visible = !!second;
    view.lbCostName1.visible = !second;
    const places = [
      [view.imgCost4, view.lbCost4, first],
      [view.imgCost3, view.lbCost3, second],
    ] as const;
    for (const [icon, label, cost] of places) {
      // Clearing the icon and text matters because the same nodes still hold the second cost of an
      // earlier price.
      icon.skin = cost ? PathUtil.getItem(cost.itemRefId) : '';
      label.text = cost ? MathUtil.brief(draws * cost.count) : '';
    }
  }

  private isLocked(attr: number) {
    return !!this.vo.refinementVO.find((line) => line.attr === attr)?.lock;
  }

  private showKept() {
    const { refinementVO } = this.vo;
    // Redraws the drawn side too, because its arrows compare with the kept values and would be out
    // of date otherwise.
    const drawn = drawnRefits(this.vo);
    for (const { attr, name, kept, keptBar } of this.lines) {
      const value = valueOfLine(refinementVO, attr);
      kept.text = `${name}${value}%`;
      kept.color = colorOf(value);
      // The bar takes a fraction, so it is full when the bonus reaches `BEST_REFIT`.
      keptBar.value = value / BEST_REFIT;
    }
    this.view.btnconfirm.gray = !drawn.length;
    this.showDrawn(drawn);
  }

  private showDrawn(drawn: readonly Refinement[]) {
    const { box1, box2 } = this.view;
    // An empty list hides the drawn side and lets the kept side take the full width. `giveUp` uses
    // this to hide a result without changing the vehicle.
    box2.visible = drawn.length > 0;
    box1.width = drawn.length ? NARROW : WIDE;
    for (const { attr, name, row, drawn: label, drawnBar, arrow } of this.lines) {
      const value = valueOfLine(drawn, attr);
      // Decides the arrow: kept 8 and drawn 5 gives -3, so the "_1" picture is used and turned
      // upside down. Equal values show no arrow.
      const more = value - valueOfLine(this.vo.refinementVO, attr);
      // Hides a bonus that the result doesn't contain, so the fallback of 0 is never shown as if
      // it had been drawn.
      row.visible = drawn.some((line) => line.attr === attr);
      label.text = `${name}${value}%`;
      label.color = colorOf(value);
      drawnBar.value = value / BEST_REFIT;
      arrow.skin = more ? `ui/common/gg_215${more > 0 ? '' : '_1'}.png` : '';
      arrow.scaleY = more < 0 ? -0.8 : 0.8;
    }
  }

  // ---- locking, drawing and keeping bonuses

  private switchLock(attr: CmdVehicleRefinementAttrType) {
    if (this.playAni) return;
    const isLocked = this.isLocked(attr);
    const locks = this.vo.refinementVO.filter(({ lock }) => lock).length;
    // Only adding a lock is limited. Removing one is possible even when the limit is reached.
    if (!isLocked && locks >= MOST_LOCKS) return UIHelper.showTips(Lang.y96);
    // The lock's look doesn't change here, but in `showCost` once the reply has arrived.
    VehicleProxy.re.requestVehicleRefinementLock(this.vo.uniqueId, attr, !isLocked);
  }

  private draw(event: PointerEvent) {
    const { vo } = this;
    if (this.playAni) return;
    // Comes before the check of the costs, so a player whose bonuses can't get better isn't asked
    // for items first.
    if (!canImprove(vo.refinementVO)) return UIHelper.showTips(Lang.y100);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(VehicleProxy.re.getRefinementCostItem(vo), event)) return;
    const drawn = drawnRefits(vo);
    // Compares the sums, and a tie counts as better. Kept 5, 5 and 5 against drawn 9, 4 and 2 is
    // 15 to 15, so the player is asked before the result is lost.
    const isBetter = drawn.length > 0 && total(drawn) >= total(vo.refinementVO);
    // `givenUp` holds an ID rather than a flag, so a refusal for one vehicle doesn't skip the
    // question for another.
    if (isBetter && this.givenUp !== vo.uniqueId) {
      BeMgr.it.bindView('VehicleRefinementDialog', BeTransVO.create(event.target));
      return ViewMgr.it.pushByName('VehicleRefinementDialog', [Lang.w52, vo, () => this.giveUp()]);
    }
    const count = this.view.imgCheck.visible ? REFITS_AT_ONCE : 1;
    // Sends the chosen number even if the player can afford fewer, as the check above covers one
    // refit only. The `count` in the reply is what `play` and `endPlay` go by.
    VehicleProxy.re.requestVehicleRefinementRandom(vo.uniqueId, count);
  }

  /**
   * Hides the refit result that the player doesn't want to keep. The next refit of this vehicle then needs no
   * confirmation.
   */
  private giveUp() {
    this.givenUp = this.vo.uniqueId;
    this.showDrawn([]);
  }

  private play({ count, temporary }: CmdVehicleRefinementRandomRspMsg) {
    // A single result is already on the screen, so there is nothing to play and `playAni` stays
    // false.
    if (count <= 1) return;
    this.playAni = true;
    temporary.forEach(({ refinementVO }, index) => {
      // The first result comes without delay and the others follow at equal steps. Three results
      // appear at 0, 500 and 1000 ms, and `endPlay` runs at 1500 ms, so the last one is seen as
      // long as the others.
      timer.once(RESULT_MS * index, this, this.showDrawn, [refinementVO], false);
    });
    timer.once(RESULT_MS * temporary.length, this, this.endPlay, [count], false);
  }

  private endPlay(count: number) {
    // Goes back to the result stored in the vehicle, which is the one that `keep` works with.
    this.showDrawn(drawnRefits(this.vo));
    // Price of one refit, multiplied below by the number made: 2 items and 10 refits show as -20.
    // Locks can't be switched from this screen during play, so they don't alter the price in
    // between.
    const costs = VehicleProxy.re.getRefinementCostItem(this.vo);
    costs.forEach((cost, index) => {
      void new ItemCountChangedFlyItem().flyAndFadeOut(
        cost.itemRefId,
        -cost.count * count,
        ScreenAdapter.middle,
        COST_MS * index,
      );
    });
    timer.once(COST_MS * costs.length, this, () => {
      UIHelper.showTips(StringUtil.format(Lang.y99, count));
      // Released only after the last message about costs, so taps stay blocked for the whole
      // sequence. An early return added before this point would leave the screen blocked.
      this.playAni = false;
    });
  }

  private keep() {
    const { refinementVO, uniqueId } = this.vo;
    const drawn = drawnRefits(this.vo);
    if (this.playAni || !drawn.length) return;
    // One higher bonus is enough, even if the sum falls: drawn 9, 2 and 1 can replace 8, 6 and 5.
    // This differs from `draw`, which compares sums to decide whether to ask.
    const isAnyBetter = this.lines.some(({ attr }) => valueOfLine(drawn, attr) > valueOfLine(refinementVO, attr));
    if (!isAnyBetter) return UIHelper.showTips(Lang.y97);
    VehicleProxy.re.requestVehicleRefinementConfirm(uniqueId);
  }
}
