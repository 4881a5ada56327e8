/** Sign that shows how many stars a talent (staff member) has, and in which kind of shop the talent works best. */
import { TalentDetailItemUI } from '../../../../gen/ui/ui/talent/item/TalentDetailItemUI';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class TalentDetailItem extends TalentDetailItemUI {
  setData(talentId: number, stars = 0) {
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    if (!row) return;
    this.lbName1.text = '擅长';
    this.lbName2.text = BuildingRefMgr.it.getBuildingRefById(row.recommendBuild)?.name ?? '各行';
    this.imgBg.skin = PathUtil.getTalentDetailItemBg(row.order);
    this.imgBuilding.skin = `ui/building/${row.recommendBuildPic}.png`;
    this.boxStar.visible = stars > 0;
    this.lbStar.text = `x${stars}`;
  }
}
