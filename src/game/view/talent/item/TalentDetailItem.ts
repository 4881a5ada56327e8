/** A talent's name plate, with the shop that she does best in. */
import { TalentDetailItemUI } from '../../../../gen/ui/ui/talent/item/TalentDetailItemUI';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class TalentDetailItem extends TalentDetailItemUI {
  setData(talentId: number, stars = 0) {
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    if (!row) return;
    this.lbName1.text = row.name.slice(0, 1);
    this.lbName2.text = row.name.slice(1);
    this.imgBg.skin = PathUtil.getTalentDetailItemBg(row.order);
    this.imgBuilding.skin = `ui/building/${row.recommendBuildPic}.png`;
    this.boxStar.visible = stars > 0;
    this.lbStar.text = `x${stars}`;
  }
}
