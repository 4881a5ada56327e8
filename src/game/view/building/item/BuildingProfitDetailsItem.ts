/** List entry for one source of a shop's income, with its amount. */
import { BuildingProfitDetailsItemUI } from '../../../../gen/ui/ui/building/item/BuildingProfitDetailsItemUI';
import type { ProfitRow } from '../../../../model/building/BuildingUtil';

export class BuildingProfitDetailsItem extends BuildingProfitDetailsItemUI {
  setData({ title, value }: ProfitRow) {
    this.labTitle.text = title;
    this.labValue.text = value;
  }
}
