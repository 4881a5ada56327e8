/**
 * Dialog that asks whether the player wants to keep the better bonuses from a vehicle's last refit (洗炼), before the
 * next refit replaces them.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { type Callback, type Image, type Label, NodeEvent, runCallback } from '../../../engine';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleRefinementDialogUI } from '../../../gen/ui/ui/vehicle/VehicleRefinementDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { drawnRefits } from '../../../model/vehicle/refits';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import type { Refinement } from '../../../model/vehicle/VehicleStrength';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { vehicleRules } from '../../../model/vehicle/vehicleRules';
import { CmdVehicleRefinementAttrType } from '../../../runtime/net/protocol/enums';

declare global {
  interface ScreenArgs {
    /**
     * `cancel` runs when the player declines the drawn bonuses. It isn't run on confirming.
     */
    VehicleRefinementDialog: readonly [title: string, vehicle: CmdVehicleInfoVO, cancel: Callback | null];
  }
}

const { OPE } = CmdVehicleRefinementAttrType;
const [BETTER, WORSE] = ['#1ea009', '#ee423f'];

/**
 * Compares the bonuses drawn last with those the vehicle has now, and shows the change in power
 * and in the `OPE` value. Everything is worked out once on opening, from the vehicle in the
 * arguments. Confirming sends the request to keep the drawn bonuses, and declining only informs
 * the caller.
 */
export class VehicleRefinementDialog extends BaseMediator<VehicleRefinementDialogUI> {
  static override readonly NAME = 'VehicleRefinementDialog';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleRefinementDialogUI;

  override onInitUI() {
    const { title, btnConfirm, btnCancel, lbPower, powerImg, lbOpe, opeImg } = this.view;
    const [text, vehicle, cancel] = this.getArgs<'VehicleRefinementDialog'>();
    const { itemRefId, level, refinementVO, inscriptions, inscriptionEffectLevel, uniqueId } = vehicle;
    const results = drawnRefits(vehicle);
    title.text = text;
    const drawn = (attr: number) => results.find((line) => line.attr === attr)?.value ?? 0;
    // Change in percentage points, with a missing bonus counted as 0: drawn 12 against kept 8
    // gives 4.
    const more = (attr: number) => drawn(attr) - (refinementVO.find((line) => line.attr === attr)?.value ?? 0);
    // Only the bonuses differ between the two calls below. Level and inscriptions are the same, so
    // the difference in power comes from the refit alone.
    const powerWith = (refits: readonly Refinement[]) =>
      vehicleRules().power(itemRefId, { itemRefId, level, inscriptions, inscriptionEffectLevel, refinementVO: refits });
    const power = powerWith(results) - powerWith(refinementVO);
    // Each side is rounded down before subtracting: 12.1 against 10.9 gives 12 - 10 = 2, where
    // rounding the difference would give 1.
    const operate =
      Math.floor(VehicleUtil.getNewMgr(drawn(OPE), itemRefId, level)) -
      Math.floor(VehicleUtil.getMgrByLv(itemRefId, level, vehicle));
    tell(lbPower, powerImg, power, power > 0);
    // Judged by the percentage rather than by `operate`, because rounding can hide a small gain.
    // Going from 10.2 to 10.7 gives 0, but is still shown as better, as "+0".
    tell(lbOpe, opeImg, operate, more(OPE) > 0);
    btnConfirm.on(NodeEvent.Tap, this, () => {
      this.destroy();
      VehicleProxy.re.requestVehicleRefinementConfirm(uniqueId);
    });
    btnCancel.on(NodeEvent.Tap, this, () => {
      // The callback runs while this dialog is still open, and the dialog closes afterwards.
      runCallback(cancel);
      this.destroy();
    });
  }
}

function tell(label: Label, arrow: Image, change: number, isBetter: boolean) {
  // A negative number brings its own minus sign, so only gains need a sign added. No change at
  // all, with `isBetter` false, shows as "0" in the colour for worse.
  label.text = isBetter ? `+${change}` : String(change);
  label.color = isBetter ? BETTER : WORSE;
  arrow.skin = `ui/common/gg_215${isBetter ? '' : '_1'}.png`;
  arrow.scaleY = isBetter ? 1 : -1;
}
