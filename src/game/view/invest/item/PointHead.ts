/** Top of the dialogs about a location in the guild war (商会争锋): shows its name, its costs and what it produces. */
import { PointHeadUI } from '../../../../gen/ui/ui/invest/item/PointHeadUI';
import type { InvestPointRef } from '../../../../model/invest/InvestTables';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { costText, showOutput } from './perMinute';

export class PointHead extends PointHeadUI {
  override $varName = 'PointHead';

  setData(point: InvestPointRef) {
    const { refId, cityId, type } = point;
    this.imgCity.skin = InvestUtils.getCityIcon(cityId);
    this.lblName.text = `${InvestUtils.getCityPointName(refId)}  ${InvestUtils.getPointTypeName(type)}`;
    this.lblName.color = InvestUtils.getPointTypeColor(type);
    showOutput(this, point);
    this.lblCost.text = costText(refId);
  }
}
