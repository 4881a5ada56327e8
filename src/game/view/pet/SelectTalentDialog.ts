/** Dialog where the player chooses which talent (staff member) gets a pet. */
import { Lang } from '../../../core/text/Lang';
import { Compare } from '../../../core/util/Compare';
import { type Callback, NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdPetInfoVO } from '../../../gen/proto/pet_pb';
import { SelectTalentDialogUI } from '../../../gen/ui/ui/pet/SelectTalentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { PetProxy } from '../../../model/pet/PetProxy';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { VehicleRowsTitle } from '../vehicle/item/VehicleRowsTitle';
import { showPetHead } from './item/petHead';
import { SelectTalentItem } from './item/SelectTalentItem';

declare global {
  interface ScreenArgs {
    SelectTalentDialog: readonly [pet: CmdPetInfoVO, chosen: Callback | null];
  }
}

const KEY = 'PetSelectIsAll';

/** Sorts talents (staff members): those without a pet come first, and within each group the strongest come first. */
const inOrder = Compare.start(({ petUniqueId }: TalentInfoVO) => (petUniqueId ? 1 : 0))
  .then(({ power }) => power)
  .reverse()
  .then(({ order }) => order)
  .reverse()
  .then(({ talentRefId }) => talentRefId)
  .end();

/**
 * draw rebuilds the rows from TalentProxy, first for the battle team and, if the player wants, for
 * the other talents. A tap on a row's button goes to choose, which asks first if that talent
 * already has a pet, then closes the dialog and hands the talent's id to the opener.
 */
export class SelectTalentDialog extends BaseMediator<SelectTalentDialogUI> {
  static override readonly NAME = 'SelectTalentDialog';
  override readonly layout = SelectTalentDialogUI;

  /**
   * Whether talents outside the battle team are listed too. The player's choice is kept in their
   * saved data under KEY.
   */
  private showsAll = false;

  override onInitUI() {
    // A player who has never used the switch has nothing saved and gets false, so just the battle
    // team is listed.
    this.showsAll = !!CommonProxy.re.getJson(KEY, false);
    this.view.boxAll.on(NodeEvent.Tap, this, this.switchAll);
    this.draw();
  }

  private switchAll() {
    this.showsAll = !this.showsAll;
    // Saved as JSON text, true or false, to match getJson in onInitUI.
    CommonProxy.re.sendPlayerAppendInfoSave(KEY, JSON.stringify(this.showsAll));
    this.draw();
  }

  private draw() {
    const { imgCheck, boxRows, panel } = this.view;
    const [pet] = this.getArgs<'SelectTalentDialog'>();
    showPetHead(this.view, pet);
    imgCheck.selected = this.showsAll;
    // draw runs again after each switch, so the old rows must go first or the talents would be
    // listed twice.
    boxRows.destroyChildren();
    this.addRows(true);
    // The title is left out if there is nobody to put under it.
    if (this.showsAll && TalentProxy.re.getTypeTalentInfoVOs1(false).length) {
      boxRows.addChild(new VehicleRowsTitle('未上阵门客'));
      this.addRows(false);
    }
    // The number of rows may have changed, so the list goes back to the top instead of keeping an
    // old position.
    panel.scrollTo(0, 0);
  }

  private addRows(onBattle: boolean) {
    const [pet] = this.getArgs<'SelectTalentDialog'>();
    // sort works in place, so it is given a copy. Otherwise it would reorder the array that
    // TalentProxy returned.
    for (const talent of [...TalentProxy.re.getTypeTalentInfoVOs(onBattle)].sort(inOrder)) {
      const row = this.view.boxRows.addChild(new SelectTalentItem());
      row.setData(talent);
      // Marks the talents for whom this pet's skill counts; the others remain selectable.
      row.lbSkill.visible = PetProxy.re.isSkillFor(pet, talent);
      row.btnEquip.on(NodeEvent.Tap, this, (event: PointerEvent) => this.choose(talent, event));
    }
  }

  private choose({ talentRefId, petUniqueId }: TalentInfoVO, { target }: PointerEvent) {
    const choose = () => {
      // The callback is read before destroy and run after it, so the opener acts when this dialog
      // has already gone.
      const [, chosen] = this.getArgs<'SelectTalentDialog'>();
      this.destroy();
      this.runForOpener(chosen, talentRefId);
    };
    // A talent without a pet loses nothing, so the choice takes effect at once. Otherwise it waits
    // for the player's confirmation, and this dialog stays open until then.
    if (!petUniqueId) return choose();
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(Lang.w271, choose);
  }
}
