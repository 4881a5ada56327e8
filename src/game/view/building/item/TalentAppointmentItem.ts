/** List entry for a talent (staff member): shows how much they would earn in this shop, and where they work now. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { eUP_AND_DOWN } from '../../../../core/defs/eUP_AND_DOWN';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { TalentAppointmentItemUI } from '../../../../gen/ui/ui/building/item/TalentAppointmentItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../../model/building/BuildingUtil';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { EMPTY_SEAT } from '../../../../model/building/IndustryInfoVO';
import { FightUtil } from '../../../../model/talent/FightUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/**
 * Shows a talent as a candidate for one shop, and sends a request to assign or remove them when
 * the entry is tapped. `setData` stores the talent and the shop, so it must run before a tap. Both
 * the look and the tap depend on where the talent is now: in this shop, elsewhere, or free. The
 * entry doesn't change the talent itself, so it needs `setData` again to show the result.
 */
export class TalentAppointmentItem extends TalentAppointmentItemUI {
  private talent!: TalentInfoVO;
  /**
   * Id of the shop that the list is about, which may differ from the shop where the talent works.
   */
  private building = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.choose);
  }

  setData(talent: TalentInfoVO, [building]: readonly [number]) {
    this.talent = talent;
    this.building = building;
    const { ref, order, buildingRefId, oldCityIndex, talentRefId } = talent;
    const isHere = buildingRefId === building;
    // In the list for shop 3, a talent with `buildingRefId` 5 is away and one with 0 is free,
    // unless `oldCityIndex` is set, which also means away.
    const isAway = !!oldCityIndex || (buildingRefId > 0 && !isHere);
    this.imgQualityBg.skin = PathUtil.getCharacterQualityBg(order);
    this.imgCharacter.skin = PathUtil.getPaintingBgOfCfg(ref);
    this.imgBottomBg.skin = PathUtil.getCharacterBottomQualityBg(order);
    this.labName.text = ref.name;
    this.labName.color = TalentNameOrderColor[order];
    // A talent without a recommended shop gets `cyjz_all_1.png`.
    this.imgBuilding.skin = `ui/building/cyjz_${ref.recommendBuild || 'all'}_1.png`;
    this.boxBuilding.visible = isAway;
    this.labIndustrialName.text = this.place() + Lang.p266;
    this.btnLeaveOffice.visible = isHere;
    this.lbEnter.visible = !isHere && !isAway;
    // Calculated for this shop even if the talent works elsewhere, so the entries of a list can be
    // compared.
    this.lbAddition.text = `+${MathUtil.brief(FightUtil.getTalentDollarProfit(building, talentRefId))}/${Lang.p159}`;
  }

  /**
   * The old city takes precedence over a shop. If the shop has no row, the name is empty.
   */
  private place() {
    const { oldCityIndex, buildingRefId } = this.talent;
    return oldCityIndex ? Lang.y49 : (BuildingRefMgr.it.getBuildingRefById(buildingRefId)?.name ?? '');
  }

  /** Assigns the talent to the first free slot of this shop, or removes them if they already work here. */
  private choose({ target }: PointerEvent) {
    const { talent, building } = this;
    const { talentRefId, buildingRefId, oldCityIndex } = talent;
    // Looked up at the time of the tap, so the seats below are the current ones and not those from
    // `setData`.
    const shop = BuildingProxy.re.getIndustryInfoVO(building);
    if (!shop) return UIHelper.showTips(Lang.p267);
    const send = (index: number, type: eUP_AND_DOWN) => {
      const seat = BuildingUtil.cmdPositionVO(index, talentRefId);
      BuildingProxy.re.sendIndustryTalentOpera(building, seat, type);
    };
    // Comes before the search for a free seat, so a talent can be removed from a full shop too.
    if (buildingRefId === building) return send(shop.getTalentIndexInfo(talentRefId), eUP_AND_DOWN.down);
    // Takes the first match in the order of `talentInfo`. A seat that is empty but still locked is
    // passed over.
    const free = shop.talentInfo.find((seat) => seat.unlock && seat.refId === EMPTY_SEAT);
    if (!free) return UIHelper.showTips(Lang.p267);
    const enter = () => send(free.index, eUP_AND_DOWN.up);
    // A free talent is assigned at once. One who works elsewhere would be pulled away from there,
    // so the player has to confirm first, and `enter` runs only after that.
    if (!buildingRefId && !oldCityIndex) return enter();
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(`${StringUtil.format(Lang.p268, this.place())}？`, enter);
  }
}
