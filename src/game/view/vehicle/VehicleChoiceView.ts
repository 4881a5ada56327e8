/** Dialog where the player chooses which talent (staff member) gets a vehicle. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Compare } from '../../../core/util/Compare';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleChoiceViewUI } from '../../../gen/ui/ui/vehicle/VehicleChoiceViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleChiceItem } from './item/VehicleChiceItem';
import { VehicleRowsTitle } from './item/VehicleRowsTitle';
import { showVehicleHead } from './item/vehicleHead';

declare global {
  interface ScreenArgs {
    VehicleChoiceView: readonly [vehicle: CmdVehicleInfoVO];
  }
}

const [ON_BATTLE, ALL] = [0, 1];

/** Sorts talents without a vehicle before those with one. Within both groups, the most powerful talents come first. */
const inOrder = Compare.start(({ carUniqueId }: TalentInfoVO) => (carUniqueId ? 1 : 0))
  .then(({ power }) => power)
  .reverse()
  .then(({ ref }) => ref.order)
  .reverse()
  .then(({ talentRefId }) => talentRefId)
  .end();

export class VehicleChoiceView extends BaseMediator<VehicleChoiceViewUI> {
  static override readonly NAME = 'VehicleChoiceView';
  override readonly layout = VehicleChoiceViewUI;

  override onInitUI() {
    this.view.boxAll.on(NodeEvent.Tap, this, this.switchAll);
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  private get vehicle() {
    return this.getArgs<'VehicleChoiceView'>()[0];
  }

  private switchAll() {
    UserLocalStore.setVehicleChoice2(!UserLocalStore.getVehicleChoice2());
    this.draw();
  }

  private draw() {
    const { check, boxRows, panel } = this.view;
    showVehicleHead(this.view, this.vehicle);
    check.selected = UserLocalStore.getVehicleChoice2();
    const talents = [...TalentProxy.re.getCarListByType(check.selected ? ALL : ON_BATTLE)].sort(inOrder);
    const resting = talents.filter(({ onBattle }) => !onBattle);
    boxRows.destroyChildren();
    this.addRows(talents.filter(({ onBattle }) => onBattle));
    if (resting.length) boxRows.addChild(new VehicleRowsTitle('未上阵门客'));
    this.addRows(resting);
    panel.scrollTo(0, 0);
  }

  private addRows(talents: readonly TalentInfoVO[]) {
    for (const talent of talents)
      this.view.boxRows.addChild(new VehicleChiceItem()).setData(talent, (talentRefId: number) => {
        void this.choose(talentRefId);
      });
  }

  /** Gives the vehicle to the talent. If the server accepts, the screen about the vehicle is updated. */
  private async choose(talentRefId: number) {
    const { uniqueId } = this.vehicle;
    this.destroy();
    try {
      if (uniqueId > 0) await VehicleProxy.re.requestVehiclePutOnOrTakeOff(talentRefId, uniqueId, true);
    } catch {
      // The request has failed, and the player has already seen a message with the reason.
      return;
    }
    EventCenter.eventAll(NotifyName.CloseVehicleDetailView);
  }
}
