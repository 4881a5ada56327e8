/** Star that the player unlocks to raise a talent's (staff member's) attributes. More valuable stars are larger. */
import { eTalentPotentialType } from '../../../../core/defs/eTalentPotentialType';
import { TalentPotentialStarItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarItemUI';
import type { TalentProficiencyRef } from '../../../../model/talent/config/TalentProficiencyRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Chooses a star's image from two independent flags: size, which comes from the configuration row,
 * and brightness, which the owner sets through `lightUp`. Each change redraws with the stored
 * value of the other flag, so the two can be set in either order.
 */
export class TalentPotentialStarItem extends TalentPotentialStarItemUI {
  override $varName = 'TalentPotentialStarItem';
  private isLarge = false;
  private isLit = false;

  setData({ type }: TalentProficiencyRef) {
    // Every type other than `STAR` counts as large.
    this.isLarge = type !== eTalentPotentialType.STAR;
    this.draw();
  }

  set lightUp(flag: boolean) {
    this.isLit = flag;
    this.draw();
  }

  private draw() {
    const { isLarge, isLit } = this;
    this.imgStar.skin = isLarge ? PathUtil.getTalentPotentialBigStar(isLit) : PathUtil.getTalentPotentialStar(isLit);
  }
}
