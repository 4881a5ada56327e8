/** List entry for a talent (staff member) in another player's battle team. Selecting it shows the details. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import type { CmdOtherTalentVO } from '../../../../gen/proto/friend_pb';
import { OtherBattleTalentItemUI } from '../../../../gen/ui/ui/friend/item/OtherBattleTalentItemUI';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Combines what the server sent about the talent (order, level, star) with the name and picture
 * from the talent table. If the table lacks the talent, the name stays empty and the rest is still
 * shown.
 */
export class OtherBattleTalentItem extends OtherBattleTalentItemUI {
  setData({ talentRefId, order, level, star }: CmdOtherTalentVO) {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    // Keeps the number in the picture's path between 1 and 6: order 0 gives card_q1, and order 8
    // gives card_q6.
    this.imgBg.skin = `ui/common/card_q${Math.max(1, Math.min(6, order))}.png`;
    this.imgHead.skin = PathUtil.getPaintingHeadBg(row && { imgTalentBg: row.imgTalentBg, sex: row.sex });
    this.lbName.text = row?.name ?? '';
    // Uses the order without that limit, so an order that has no colour needs the fallback.
    this.lbName.color = TalentNameOrderColor[order] ?? '#5a3a22';
    this.lbLevel.text = level + Lang.t43;
    this.lbStar.text = String(star);
  }

  select(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }
}
