/** Portrait and name of a talent (staff member). Both are grey if the player doesn't have the talent. */
import { TalentHeadItemUI } from '../../../../gen/ui/ui/talent/item/TalentHeadItemUI';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class TalentHeadItem extends TalentHeadItemUI {
  override $varName = 'TalentHeadItem';

  setData(talentRefId: number) {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    this.imgHead.skin = PathUtil.getPaintingHeadBg(row);
    this.imgQuality.skin = `ui/common/q${Math.min(6, row?.order ?? 1)}.png`;
    this.lbName.text = row?.name ?? '';
    this.gray = !TalentProxy.re.getTalentInfoVO(talentRefId);
  }
}
