/** One attribute that echoes give. */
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

/** The attributes of a set, with the values of another one where that is given. */
export const echoRows = (set: FightAttributionVO, values = set) =>
  set
    .getNotEmptyAttributions()
    .filter(({ isFilter }) => !isFilter)
    .map(({ attrRefId }) => {
      const value = values.getAttrVOByType(attrRefId).getShowValue();
      const text = `${FightUtil.type2ChineseName(attrRefId)}&nbsp;<font color="${GREEN}">+${value}</font>`;
      return new CurrShowVO('', '', '', text);
    });
