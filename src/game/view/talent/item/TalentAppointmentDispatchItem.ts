/** List entry for a talent (staff member) that the player can send on a mission, with the chance of success. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { TalentAppointmentDispatchItemUI } from '../../../../gen/ui/ui/common/item/TalentAppointmentDispatchItemUI';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class TalentAppointmentDispatchItem extends TalentAppointmentDispatchItemUI {
  setData({ ref, order, level, successRate }: TalentInfoVO) {
    this.imgQualityBg.skin = PathUtil.getCharacterQualityBg(order);
    this.imgCharacter.skin = PathUtil.getPaintingBgOfCfg(ref);
    this.lbName.text = ref.name;
    this.lbName.color = TalentNameOrderColor[order];
    this.lbLevel.text = level + Lang.t43;
    this.lbRate.text = `${successRate}%`;
  }
}
