/** Group of income sources in the dialog about a shop's income, for example all income from talents (staff members). */
import { Lang } from '../../../../core/text/Lang';
import { BuildingProfitItemUI } from '../../../../gen/ui/ui/building/item/BuildingProfitItemUI';
import type { ProfitRow } from '../../../../model/building/BuildingUtil';
import { BuildingProfitDetailsItem } from './BuildingProfitDetailsItem';

const ROW = 60;
const HEAD = 62;
const titles = ['p262', 'p263', 'p264', 'w62'] as const;

export class BuildingProfitItem extends BuildingProfitItemUI {
  setData(rows: readonly ProfitRow[]) {
    this.height = ROW * rows.length + HEAD;
    this.lblTitle.text = Lang[titles[Number.parseInt(rows[0]?.name, 10)]] ?? '';
    this.listBasics.itemRender = BuildingProfitDetailsItem;
    this.listBasics.renderHandler = (cell: BuildingProfitDetailsItem, index: number) => {
      cell.setData(rows[index]);
      cell.lineBox.visible = index < rows.length - 1;
    };
    this.listBasics.array = [...rows];
  }
}
