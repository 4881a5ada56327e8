/**
 * List entry that shows an attribute bonus of a vehicle. Such bonuses are called echoes (共鸣) and require upgraded
 * inscriptions on all parts of the vehicle.
 */
import { VehicleEchoAttrItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleEchoAttrItemUI';
import { CurrShowVO } from '../../../../model/talent/CurrShowVO';
import type { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../../model/talent/FightUtil';

const GREEN = '#3c8a4a';

export class VehicleEchoAttrItem extends VehicleEchoAttrItemUI {
  setData({ name }: CurrShowVO) {
    this.htmlValue.html = name;
  }
}

/** Returns a list entry for each attribute in `set`, with its value from `values`. */
export const echoRows = (set: FightAttributionVO, values = set) =>
  set
    .getNotEmptyAttributions()
    .filter(({ isFilter }) => !isFilter)
    .map(({ attrRefId }) => {
      const value = values.getAttrVOByType(attrRefId).getShowValue();
      const text = `${FightUtil.type2ChineseName(attrRefId)}&nbsp;<font color="${GREEN}">+${value}</font>`;
      return new CurrShowVO('', '', '', text);
    });
