/** Dialog with the total of a vehicle's active echoes (共鸣), which are bonuses for upgrading all its inscriptions. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleEchoValueViewUI } from '../../../gen/ui/ui/vehicle/VehicleEchoValueViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { VehicleInscriptionRefMgr } from '../../../model/vehicle/config/VehicleInscriptionRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { echoRows, VehicleEchoAttrItem } from './item/VehicleEchoAttrItem';

declare global {
  interface ScreenArgs {
    VehicleEchoValueView: { readonly vo: CmdVehicleInfoVO };
  }
}

/**
 * The list is filled once, when the dialog opens. The class declares no reactions of its own, so a
 * later change of the vehicle doesn't redraw it.
 */
export class VehicleEchoValueView extends BaseMediator<VehicleEchoValueViewUI> {
  static override readonly NAME = 'VehicleEchoValueView';
  override readonly layout = VehicleEchoValueViewUI;

  override onInitUI() {
    const { vo } = this.getArgs<'VehicleEchoValueView'>();
    const stages = VehicleInscriptionRefMgr.it.getListByVehicleId(vo.itemRefId);
    // Adds up the effects of all stages for this kind of vehicle, whether the player has activated
    // them or not. What this one vehicle has is passed to echoRows separately, as the second
    // argument.
    const every = FightAttributionVO.sum(stages.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
    GameUtil.setList(this.view.list, echoRows(every, VehicleProxy.re.getVehicleInsGmAttr(vo)), VehicleEchoAttrItem);
    this.view.btn.on(NodeEvent.Tap, this, () => this.destroy());
  }
}
