/** One line of a shop's income. */
import { BuildingProfitDetailsItemUI } from '../../../../gen/ui/ui/building/item/BuildingProfitDetailsItemUI';
import type { ProfitRow } from '../../../../model/building/BuildingUtil';

export class BuildingProfitDetailsItem extends BuildingProfitDetailsItemUI {
  setData({ title, value }: ProfitRow) {
    this.labTitle.text = title;
    this.labValue.text = value;
  }
}
