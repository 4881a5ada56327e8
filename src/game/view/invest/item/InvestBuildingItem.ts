/** List entry for a guild building in the guild war (商会争锋), with its level and the items that it needs. */
import { Image } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { InvestBuildingItemUI } from '../../../../gen/ui/ui/invest/item/InvestBuildingItemUI';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import type { InvestGuildPointRef } from '../../../../model/invest/InvestTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { RPInvestPath } from '../RPInvestPath';
import { levelState } from './levelState';

/**
 * Width and height of each icon in the list of costs.
 */
const ICON = 60;

/**
 * Combines the building's table row with the result of `levelState`. The entry stores neither of
 * them, so a change of level shows up only when `setData` runs again.
 */
export class InvestBuildingItem extends InvestBuildingItemUI {
  override $varName = 'InvestBuildingItem';

  setData({ pointId, name, icon }: InvestGuildPointRef) {
    const { level, current, isTop } = levelState(pointId);
    this.lblName.text = name;
    this.imgBg.skin = `ui/investBuild/${icon}.png`;
    this.lblLevel.text = `${level}/${InvestRefMgr.it.getGuildPointMaxLevel(pointId)}`;
    this.lblMax.visible = isTop;
    // The costs and the mark for the highest level exclude each other, because both depend on
    // `isTop`.
    this.boxCost.visible = !isTop;
    const costs = ItemUtils.design2itemList(current?.cost);
    this.listCost.itemRender = () => new Image().size(ICON, ICON);
    // The handler reads this call's `costs` by index, so it is replaced together with the data,
    // and before the array is assigned.
    this.listCost.renderHandler = (cell: Image, index: number) => {
      cell.skin = costs[index].getItemIcon();
    };
    this.listCost.array = costs;
    // Uses the same path that `checkBuilding` in `InvestCtrl` switches, so the entry's badge
    // follows the donations possible for this building.
    RPMgr.rebind(this, RPInvestPath.buildingItemPath(pointId));
  }
}
