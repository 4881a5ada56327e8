/** Dialog where the player combines unused vehicles into better ones, several kinds at once. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { VehicleQuickProduceViewUI } from '../../../gen/ui/ui/vehicle/VehicleQuickProduceViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { bbLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

declare global {
  interface ScreenArgs {
    /**
     * `made` runs after the server has answered, once the dialog is closed.
     */
    VehicleQuickProduceView: readonly [made: Callback | null];
  }
}

/**
 * Matched by position with `boxes`, so both lists need the same length and order, with the lower
 * order first.
 */
const ORDERS = [2, 3];

/**
 * Turns the qualities ticked in the two boxes into a plan of what to make. Each change of a tick
 * runs `reckon`, which rebuilds the plan through `add` and redraws. `produce` sends only the
 * kinds; the reply closes the dialog.
 */
export class VehicleQuickProduceView extends BaseMediator<VehicleQuickProduceViewUI> {
  static override readonly NAME = 'VehicleQuickProduceView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleQuickProduceViewUI;

  /**
   * Maps the ID of each kind of vehicle to how many the player gets. Leaves out vehicles that are used up for better
   * ones.
   */
  private readonly plan = new Map<number, number>();
  /**
   * Coins for all planned steps, including vehicles that are used up again later. A value above 0
   * also means that there is a plan.
   */
  private totalPrice = 0;

  override onInitUI() {
    this.boxes.forEach((box, index) => {
      box.init(ORDERS[index]);
      box.on(NotifyName.VEHICLE_QUICK_PRODUCE_SELECT_ORDER, this, this.reckon);
    });
    this.view.btnProduce.on(NodeEvent.Tap, this, this.produce);
    this.draw();
  }

  private get boxes() {
    return [this.view.viewOrder2, this.view.viewOrder3];
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.VehicleQuickCompose]: () => {
      const [made] = this.getArgs<'VehicleQuickProduceView'>();
      this.destroy();
      runCallback(made);
    },
  };

  /** Plans which vehicles can be made. Starts with simple kinds, because better kinds need them as material. */
  private reckon() {
    // `add` builds on the amounts and the price already there, so both must start from nothing.
    this.plan.clear();
    this.totalPrice = 0;
    for (const box of this.boxes) {
      for (const quality of box.getSelectedQuality())
        this.add(VehicleProxy.re.getRefByOrderAndQuality(box.getOrder(), quality)?.id ?? 0);
    }
    this.draw();
  }

  private add(target: number) {
    const { re } = VehicleProxy;
    const { id: part, num, money } = re.getProduceNeedVehicle(target);
    // Without a recipe there is nothing to divide by or to use up, so the kind is logged and left
    // out.
    if (!part) return bbLog.warn(`座驾合成表缺少配置，座驾id:${target}`);
    const idle = re.getIdleVehicleNum(part);
    const planned = this.plan.get(part) ?? 0;
    // Material is what the player has idle plus what earlier steps of this plan make. With 4 idle,
    // 3 planned and 3 needed for each, the count is 7 / 3 rounded down, so 2.
    const count = Math.floor((idle + planned) / num);
    if (!count) return;
    this.plan.set(target, count);
    this.totalPrice += money * count;
    // Idle vehicles are used first and planned ones cover the rest. In the example above 6 are
    // needed, 4 are idle, so 2 of the 3 planned go and 1 is left. An entry that drops to 0 stays
    // in the map, because that kind still has to be made on the way.
    if (planned) this.plan.set(part, planned - Math.max(0, count * num - idle));
  }

  private draw() {
    const { boxProcude, imgNone, btnProduce, txtCost, list } = this.view;
    const hasPlan = this.totalPrice > 0;
    boxProcude.visible = hasPlan;
    imgNone.visible = !hasPlan;
    btnProduce.disabled = btnProduce.gray = !hasPlan;
    txtCost.text = MathUtil.brief(this.totalPrice);
    // Hides kinds whose amount fell to 0, since the player doesn't end up with them. `produce`
    // still sends them.
    const made = this.kinds.filter((id) => this.plan.get(id)).map((id) => new ItemVO(id, this.plan.get(id)));
    listGoods(list, made);
  }

  private get kinds() {
    // Compares as numbers; the default sort compares as text and would put 10 before 9.
    return [...this.plan.keys()].sort((a, b) => a - b);
  }

  private produce(event: PointerEvent) {
    if (this.totalPrice <= 0 || !this.plan.size) return;
    const coins = [new ItemVO(eItem.DOLLAR, this.totalPrice)];
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(coins, event)) return;
    VehicleProxy.re.requestVehicleQuickCompose(this.kinds);
  }
}
