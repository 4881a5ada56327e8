/** Name plate with the player's fame level as an actor in the star tower, and the fame that the next level needs. */
import { eItem } from '../../../../core/defs/eItem';
import { EventCenter } from '../../../../framework/EventCenter';
import { BuildingStarCommonTitleItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingStarCommonTitleItemUI';
import { BuildingStarLevelRefMgr } from '../../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { bindPlate, dressPlate } from './famePlate';

/**
 * Draws the plate from the player's current level and the rows of the level table. `bindPlate`
 * connects the tap and redraws the plate through `setData` on each level-up event, while
 * `dressPlate` fills in the shared parts. `setData` then adds the item count and the amount
 * needed, which read together as, for example, 30/50.
 */
export class BuildingStarCommonTitleItem extends BuildingStarCommonTitleItemUI {
  override $varName = 'BuildingStarCommonTitleItem';

  constructor() {
    super();
    bindPlate(this, () => this.setData());
  }

  setData() {
    const { popularityLevel: level } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    const { it } = BuildingStarLevelRefMgr;
    const row = it.getBuildingStarLevelRefDictRefById(level);
    // At the highest level there is no next row, so the current row's requirement is shown
    // instead.
    const next = it.getBuildingStarLevelRefDictRefById(level + 1) ?? row;
    dressPlate(this, level, row?.name ?? '', [row?.imgBG1, row?.imgItem1, row?.labStrokeColor1]);
    this.lbCount.text = String(ItemProxy.re.getCount(eItem.ZI_MING));
    this.lbNeed.text = `/${next?.needCount ?? 0}`;
    // Must come after `dressPlate`, which may have just changed the stroke colour that is copied
    // here.
    for (const label of [this.lbCount, this.lbNeed]) label.strokeColor = this.lbName.strokeColor;
  }

  protected override onDestroy() {
    super.onDestroy();
    // Removes the level-up listener that `bindPlate` registered with this plate as caller, so that
    // the event centre no longer redraws a destroyed plate.
    EventCenter.ED.offAllCaller(this);
  }
}
