/** List entry for an attribute of a vehicle, and how much the next level adds to it. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { VehicleAttrItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleAttrItemUI';
import type { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../../model/talent/FightUtil';

export interface AttributeRow {
  name: string;
  value: string;
  add: string;
}

export class VehicleAttrItem extends VehicleAttrItemUI {
  setData({ name, value, add }: AttributeRow) {
    this.lblName.text = name;
    this.lblValue.text = value;
    this.lblAdd.text = add;
  }
}

/**
 * Returns a list entry for each attribute, with the increase from `now` to `next`. For a range such as "5-8", this is
 * the increase of the lower number.
 */
export function attributeRows(now: FightAttributionVO, next = now): AttributeRow[] {
  const value = (set: FightAttributionVO, type: number) => set.getAttrVOByType(type).attrNum;
  return now.attrs
    .filter((entry) => !entry.isEmpty() && !entry.isFilter)
    .map(({ attrRefId, minRefId }) => {
      const shown = minRefId || attrRefId;
      const lower = minRefId ? `${MathUtil.brief(value(now, minRefId))}-` : '';
      const grows = value(next, attrRefId) > value(now, attrRefId);
      return {
        name: `${FightUtil.type2ChineseName(attrRefId)}：`,
        value: lower + MathUtil.brief(value(now, attrRefId)),
        add: grows ? `+${MathUtil.brief(value(next, shown) - value(now, shown))}` : '',
      };
    });
}
