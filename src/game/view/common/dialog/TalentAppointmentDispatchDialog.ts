/**
 * Dialog where the player chooses a talent (staff member) for a mission. The best chance of success comes first.
 * If no talent is available, the dialog shows links to features where the player gets talents.
 */
import { ConstantRefMgr } from '../../../../core/config/ConstantRefMgr';
import { REQ } from '../../../../core/defs/classes';
import { eFnId } from '../../../../core/defs/eFnId';
import { type CellClass, setList, setMouseHandlerList } from '../../../../core/util/listBinding';
import { type Callback, runCallback } from '../../../../engine';
import { drawsAt, type Reactions } from '../../../../framework/Mediator';
import { TalentAppointmentDispatchDialogUI } from '../../../../gen/ui/ui/common/TalentAppointmentDispatchDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { type Candidate, PositionVO } from '../../../../model/talent/PositionVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ItemFucitem1 } from '../../item/item/ItemFucitem1';

/**
 * `candidates` returns the talents (staff members) to choose from. The dialog calls it again when the player gets a new
 * talent. `select` gets the chosen talent.
 */
type PickerArgs = [candidates: () => Candidate[], select: Callback];

declare global {
  interface ScreenArgs {
    TalentAppointmentDispatchDialog: PickerArgs;
  }
}

export class TalentAppointmentDispatchDialog extends BaseMediator<TalentAppointmentDispatchDialogUI> {
  static override readonly NAME = 'TalentAppointmentDispatchDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = TalentAppointmentDispatchDialogUI;

  override onInitUI() {
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.TalentActiveBc], () => this.draw());

  private draw() {
    const { listTalent, listChannel, boxChannel } = this.view;
    const [find] = this.getArgs<'TalentAppointmentDispatchDialog'>();
    const candidates = find().sort((a, b) => Number(b.successRate) - Number(a.successRate));
    listTalent.visible = candidates.length > 0;
    boxChannel.visible = !candidates.length;
    if (!candidates.length) {
      const ways = ConstantRefMgr.it.getConstantRefById('talentAcquisition')?.value.split(',') ?? [];
      setList(listChannel, ways, ItemFucitem1);
      return;
    }
    const Row = REQ('TalentAppointmentDispatchItem') as CellClass<Candidate>;
    setMouseHandlerList(listTalent, candidates, Row, (index: number) => this.choose(candidates[index]));
  }

  private choose(candidate: Candidate) {
    const [, select] = this.getArgs<'TalentAppointmentDispatchDialog'>();
    runCallback(select, PositionVO.of(candidate));
    this.destroy();
  }
}
