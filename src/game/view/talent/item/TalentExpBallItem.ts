/** Ball that fills up as an attribute of a talent (staff member) is trained. */
import type { eAttributeType } from '../../../../core/defs/eAttributeType';
import { Shape } from '../../../../engine';
import { TalentExpBallItemUI } from '../../../../gen/ui/ui/talent/item/TalentExpBallItemUI';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class TalentExpBallItem extends TalentExpBallItemUI {
  override $varName = 'TalentExpBallItem';
  private level: Shape | null = null;

  /** `share` is the progress, from 0 to 1. */
  setData(attrType: eAttributeType, share: number) {
    const { imgFull, lbName, width, height } = this;
    imgFull.skin = PathUtil.getAttributeBall(attrType);
    // The first character is enough to tell the attributes apart: 经, 武 or 体.
    lbName.text = FightUtil.type2ChineseName(attrType).slice(0, 1);
    const top = height * (1 - Math.min(1, Math.max(0, share)));
    this.level ??= this.addChild(new Shape());
    this.level.clear().drawRect(0, top, width, height - top, { fill: '#ffffff' });
    imgFull.mask = this.level;
  }
}
