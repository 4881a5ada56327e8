/**
 * List entry for a talent (staff member) who defends a slot in the cross-server market, with the health that is left.
 */
import { KFStallTalentItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallTalentItemUI';
import type { SeatTalent } from '../../../../model/stall/KFStallPointVO';

export class KFStallTalentItem extends KFStallTalentItemUI {
  setData({ talentRefId, hp, maxHp }: SeatTalent) {
    const isDead = hp <= 0;
    this.viewTalent.setSuperFactory(talentRefId);
    this.viewTalent.gray = isDead;
    this.imgDead.visible = isDead;
    this.bar.visible = !isDead;
    this.bar.value = maxHp > 0 ? hp / maxHp : 0;
  }
}
