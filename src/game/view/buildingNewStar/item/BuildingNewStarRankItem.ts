/** List entry for one of the best roles in a theatre play: shows who has it now, or the heat (score) that it needs. */
import { Lang } from '../../../../core/text/Lang';
import { BuildingNewStarRankItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarRankItemUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import type { BuildingStarNewRankRef } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';

const [HELD, HEAT, VACANT] = ['#d1763e', '#57a74f', '#E55946'];

export class BuildingNewStarRankItem extends BuildingNewStarRankItemUI {
  override $varName = 'BuildingNewStarRankItem';

  setData(role: BuildingStarNewRankRef, place: number) {
    const holder = BuildingStarNewProxy.re.getCmdBuildingStarNewRankPlayer(place);
    this.imgMedal.skin = `ui/rank/phb_pm_0${place}.png`;
    this.lbRole.text = role.name;
    this.lbName.text = holder?.playerName ?? Lang.zz54;
    this.lbCaption.text = holder ? Lang.x181 : Lang.x182;
    this.lbHeat.text = String(holder?.score ?? role.heat);
    this.lbName.color = this.lbCaption.color = holder ? HELD : VACANT;
    this.lbHeat.color = holder ? HEAT : VACANT;
  }
}
