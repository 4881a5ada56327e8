/**
 * List entry for an attribute: how much the stars on star maps raise it for a talent (staff member), and what the next
 * star adds.
 */
import { TalentPotentialEffectItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialEffectItemUI';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { potentialLabel } from './potentialLabel';

export class TalentPotentialEffectItem extends TalentPotentialEffectItemUI {
  setData([now, next]: readonly [now: FightAttrVO, next?: FightAttrVO | null]) {
    this.lbName.text = potentialLabel(now);
    this.lbValue.text = now.getShowValue();
    this.lbAdd.text = next && next.attrRefId === now.attrRefId ? added(next) : '';
  }
}

function added({ attrRefId, attrNum, tenThousand }: FightAttrVO) {
  const value = tenThousand > 0 ? tenThousand / 10_000 : attrNum;
  return value > 0 ? ` +${FightUtil.getAttrShowValue(attrRefId, value)}` : '';
}
