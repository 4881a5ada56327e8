/**
 * Dialog where the player chooses partners for the star tower's auditions: talents (staff members) who add to the
 * score. The score changes with each choice. Closing the dialog without saving undoes the choices.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingNewStarBackstageSelectDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarBackstageSelectDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewConfigRefMgr } from '../../../model/buildingStar/BuildingStarNewConfigRefMgr';
import { BuildingStarNewPartnerEffectRefMgr } from '../../../model/buildingStar/BuildingStarNewPartnerEffectRefMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { buildingNewStarCtrl } from './buildingNewStarCtrl';
import { BuildingNewStarPlayerItem } from './item/BuildingNewStarPlayerItem';

/**
 * Lets the player put together a team of partners and sends it to the server together with the
 * chosen clothes and rank reward. The choices live in the shared main model, not in this dialog: a
 * selection event only makes `showTeam` read them again. `showSeason` therefore takes a snapshot
 * before any choice is made, and `onClose` writes it back unless `isSaved` is set. Closing also
 * tells the rest of the game to look at the choices again.
 */
export class BuildingNewStarBackstageSelectDialog extends BaseMediator<BuildingNewStarBackstageSelectDialogUI> {
  static override readonly NAME = 'BuildingNewStarBackstageSelectDialog';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarBackstageSelectDialogUI;

  /**
   * Ids of the partners as they were when the season was last shown.
   */
  private before: readonly number[] = [];
  private isSaved = false;

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  /**
   * The largest number of partners, read from the first config row. Without that row it is 0.
   */
  private get most() {
    return BuildingStarNewConfigRefMgr.it.getBuildingStarNewConfigRefDicttRefById(1)?.partner ?? 0;
  }

  override onInitUI() {
    this.view.btnSave.on(NodeEvent.Tap, this, this.onSave);
    this.showSeason();
  }

  /** Lists the player's talents as possible partners, and shows which personalities suit the current theatre play. */
  private showSeason() {
    const { view, main } = this;
    // A copy is needed here. If the field held the model's own list, changes made to that list
    // would also change the snapshot.
    this.before = [...main.getSelectBehindTalents()];
    view.viewLabels.setData(main.getCurBuildingStarNewStyleRef()?.partnerLables);
    GameUtil.setList(view.list, this.talents(), BuildingNewStarPlayerItem);
    this.showTeam();
  }

  protected override readonly reactions: Reactions = {
    // Only the totals are updated, and the list is not sorted again. The talents keep their places
    // while the player is choosing.
    [NotifyName.BUILDING_NEW_STAR_AUDITION_SELECT]: () => this.showTeam(),
    [CmdCode.BuildingStarNewInfoBc]: () => this.showSeason(),
  };

  /** Returns the player's talents: chosen partners first, then those who add the most to the score. */
  private talents(): TalentInfoVO[] {
    const { main } = this;
    // The bonus of each talent is worked out once before sorting, not in every comparison. It
    // depends on how many labels match the play, and on the talent's star and order.
    const entries = TalentProxy.re.talentInfoVOs.map((talent) => ({
      talent,
      isChosen: main.getSelectBehindTalents().includes(talent.talentRefId),
      bonus: BuildingStarNewPartnerEffectRefMgr.it.getAddition(
        main.labelMateNum(talent.ref.partnerLabel),
        talent.star,
        talent.order,
      ),
    }));
    // A chosen partner with a bonus of 5 comes before an unchosen one with 20. If both are equal,
    // the higher `order` comes first, and then the lower id, so the result does not depend on the
    // order of the input.
    entries.sort(
      (a, b) =>
        Number(b.isChosen) - Number(a.isChosen) ||
        b.bonus - a.bonus ||
        b.talent.ref.order - a.talent.ref.order ||
        a.talent.talentRefId - b.talent.talentRefId,
    );
    return entries.map(({ talent }) => talent);
  }

  private showTeam() {
    this.view.lbBonus.text = `${this.main.getTalentInfoTotal()}%`;
    this.view.lbCount.text = `${this.main.getSelectBehindTalents().length}/${this.most}`;
  }

  private onSave() {
    this.isSaved = true;
    const save = () => void this.save();
    // A team below the limit needs a confirmation: with a limit of 5, 3 partners bring up the
    // question, while 5 are saved at once.
    if (this.main.getSelectBehindTalents().length < this.most) UIHelper.showConfirmView(Lang.x164, save);
    else save();
  }

  private async save() {
    const { main } = this;
    // The request is built before the dialog closes, while the model still holds the new choices.
    const saved = BuildingStarNewProxy.re.sendBuildingStarNewLineUpSave(
      main.getSelectClothingRefIds(),
      main.getSelectBehindTalents(),
      main.getRankReward(),
    );
    // The dialog does not wait for the server. The tip follows after the reply, and does not
    // appear if the request is rejected.
    this.destroy();
    await saved;
    UIHelper.showTips(Lang.p326);
  }

  override onClose() {
    super.onClose();
    // The choices must be restored before the calls below, so that whatever reads the model in
    // response finds the final team.
    if (!this.isSaved) this.main.setSelectBehindTalents(this.before);
    buildingNewStarCtrl.throttleAuditionBattle();
    buildingNewStarCtrl.throttleAuditionPk();
    EventCenter.eventAll(NotifyName.BUILDING_NEW_STAR_AUDITION_PRESERVE);
  }
}
