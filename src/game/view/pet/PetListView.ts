/** Dialog where the player chooses a pet for a talent (staff member). Pets that no talent has are listed first. */
import { GetAwayRefMgr } from '../../../core/config/GetAwayRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Callback, NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdPetInfoVO } from '../../../gen/proto/pet_pb';
import { PetListViewUI } from '../../../gen/ui/ui/pet/PetListViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { byPower } from '../../../model/pet/petPower';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemFucitem1 } from '../item/item/ItemFucitem1';
import { VehicleRowsTitle } from '../vehicle/item/VehicleRowsTitle';
import { PetListItem } from './item/PetListItem';
import { showPetHead } from './item/petHead';

declare global {
  interface ScreenArgs {
    /**
     * `chosen` gets the unique id of the pet and may be null. `equipMode` changes only the text on
     * the buttons of the rows.
     */
    PetListView: readonly [talentRefId: number, chosen: Callback | null, equipMode?: unknown];
  }
}

export class PetListView extends BaseMediator<PetListViewUI> {
  static override readonly NAME = 'PetListView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetListViewUI;

  override onInitUI() {
    // Ways to get pets that have no config row are left out of the list.
    const sources = [eGetWay.PET_LOTTERY, eGetWay.SilkRoad].filter((way) => GetAwayRefMgr.it.getGetAwayRefById(way));
    GameUtil.setList(this.view.listChannel, sources, ItemFucitem1);
    this.view.boxAll.on(NodeEvent.Tap, this, this.switchAll);
    this.draw();
  }

  override onReopen() {
    // `talentRefId`, `chosen` and `equipMode` are read from the arguments when needed, so drawing
    // again is enough to switch to another talent.
    this.draw();
  }

  private get talentRefId() {
    return this.getArgs<'PetListView'>()[0];
  }

  private switchAll() {
    // The choice is kept in the local store, not in this class, and `draw` reads it back from
    // there. It therefore outlasts the dialog.
    UserLocalStore.setPetSelect(!UserLocalStore.getPetSelect());
    this.draw();
  }

  // ---- list of pets

  private draw() {
    const { boxInfo, lblTip, imgCheck, panel, imgEmpty, boxRows } = this.view;
    const { re } = PetProxy;
    // Pet that the talent has now. It fills the box at the top, and its power is passed to the
    // rows of free pets. Without one, a tip replaces the box.
    const own = re.getPetInfoByTalentId(this.talentRefId);
    boxInfo.visible = !!own;
    lblTip.visible = !own;
    if (own) {
      showPetHead(this.view, own);
      this.view.txtOwner.text = Lang.Lang.lb38 + VehicleUtil.getOwnerName(own.talentRefId);
    }
    const showsAll = UserLocalStore.getPetSelect();
    imgCheck.selected = showsAll;
    // The switch decides between the pet list for this talent and just the unclaimed pets. Sorting
    // comes before the split below, so both groups keep the order of `byPower`.
    const pets = byPower(showsAll ? re.getPetList(this.talentRefId) : re.getUnclaimedPetList());
    panel.visible = pets.length > 0;
    imgEmpty.visible = !pets.length;
    // The rows are built anew on each draw. Without this, each tap on the switch would add a
    // second set below the old one.
    boxRows.destroyChildren();
    this.addRows(
      pets.filter(({ talentRefId }) => !talentRefId),
      own && PetUtil.getPetPower(own.itemRefId, own),
    );
    // Pets of talents follow under a title of their own, which is added only if there are any.
    // Their rows get no power to compare with.
    const worn = pets.filter(({ talentRefId }) => talentRefId);
    if (worn.length) boxRows.addChild(new VehicleRowsTitle('其他门客的灵宠'));
    this.addRows(worn);
    panel.scrollTo(0, 0);
  }

  private addRows(pets: readonly CmdPetInfoVO[], power?: number) {
    const [, , equipMode] = this.getArgs<'PetListView'>();
    const talent = TalentProxy.re.getTalentInfoVO(this.talentRefId);
    for (const pet of pets) {
      const row = this.view.boxRows.addChild(new PetListItem());
      row.setData(pet, power);
      // The skill label appears only if the talent is known and the pet's skill is meant for this
      // talent.
      row.lbSkill.visible = !!talent && PetProxy.re.isSkillFor(pet, talent);
      row.lbBtnName.text = equipMode ? Lang.p803 : Lang.p802;
      row.on(NodeEvent.Tap, this, (event: PointerEvent) => this.choose(pet, event));
    }
  }

  // ---- choosing a pet

  private choose({ uniqueId }: CmdPetInfoVO, { target }: PointerEvent) {
    const choose = () => {
      // The callback is read from the arguments before `destroy` closes the dialog. It then runs
      // for the opener, after the dialog has gone.
      const [, chosen] = this.getArgs<'PetListView'>();
      BeMgr.it.bindCode(target, CmdCode.PetPutOnOrTakeOff);
      this.destroy();
      this.runForOpener(chosen, uniqueId);
    };
    const owner = PetProxy.re.getPetOwner(uniqueId);
    // A pet that nobody has is chosen at once. If another talent has it, the player must first
    // confirm a question that names the owner, and the dialog stays open until then.
    if (!owner) return choose();
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(`${StringUtil.format(Lang.p813, owner.ref.name)}？`, choose);
  }
}
