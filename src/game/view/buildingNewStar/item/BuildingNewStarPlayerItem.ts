/** List entry for a talent (staff member) whom the player can choose as a partner for the star tower's auditions. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { BuildingNewStarPlayerItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarPlayerItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { BuildingStarNewConfigRefMgr } from '../../../../model/buildingStar/BuildingStarNewConfigRefMgr';
import { BuildingStarNewPartnerEffectRefMgr } from '../../../../model/buildingStar/BuildingStarNewPartnerEffectRefMgr';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

/**
 * Shows a talent's card with the bonus they would bring, and adds or removes them when tapped. The
 * choice isn't stored here but in the list of the shared main VO, which each entry reads again to
 * draw its own mark. After a change, an event tells other listeners to refresh.
 */
export class BuildingNewStarPlayerItem extends BuildingNewStarPlayerItemUI {
  override $varName = 'BuildingNewStarPlayerItem';
  private talent: TalentInfoVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.choose);
  }

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  setData(talent: TalentInfoVO) {
    const { main } = this;
    const { partnerLabel } = talent.ref;
    this.talent = talent;
    TalentUtil.setBase(this.card, talent, talent.star);
    this.lbLevel.text = talent.level + Lang.t43;
    this.viewLabels.setData(partnerLabel, main.getCurBuildingStarNewStyleRef()?.partnerLables ?? '');
    // The bonus depends on how well the talent's labels match the current script, and on their
    // star and order. It can therefore differ between seasons for the same talent.
    const bonus = BuildingStarNewPartnerEffectRefMgr.it.getAddition(
      main.labelMateNum(partnerLabel),
      talent.star,
      talent.order,
    );
    this.lbBonus.text = `+${bonus}%`;
    this.showChoice();
  }

  private showChoice() {
    this.imgSelect.visible = !!this.talent && this.main.getSelectBehindTalents().includes(this.talent.talentRefId);
  }

  private choose() {
    if (!this.talent) return;
    // The code below changes this array in place and `showChoice` then fetches it again, so the
    // getter has to return the live list and not a copy.
    const chosen = this.main.getSelectBehindTalents();
    const place = chosen.indexOf(this.talent.talentRefId);
    // If the config row is missing, the limit is 0 and nobody can be added.
    const most = BuildingStarNewConfigRefMgr.it.getBuildingStarNewConfigRefDicttRefById(1)?.partner ?? 0;
    // The limit applies only to additions. With 3 of 3 chosen, a fourth talent is refused, but
    // tapping a chosen one still removes them.
    if (place < 0 && chosen.length >= most) return UIHelper.showTips(Lang.x163);
    if (place < 0) chosen.push(this.talent.talentRefId);
    else chosen.splice(place, 1);
    this.showChoice();
    // Sent after the list has changed, so that listeners read the new choice.
    EventCenter.eventAll(NotifyName.BUILDING_NEW_STAR_AUDITION_SELECT);
  }
}
