/** Name plate with two lines of text about a player's fame as an actor in the star tower. */
import { EventCenter } from '../../../../framework/EventCenter';
import { BuildingStarCommonTwoTitleItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingStarCommonTwoTitleItemUI';
import { BuildingStarLevelRefMgr } from '../../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { bindPlate, dressPlate } from './famePlate';

export class BuildingStarCommonTwoTitleItem extends BuildingStarCommonTwoTitleItemUI {
  override $varName = 'BuildingStarCommonTwoTitleItem';
  /** True if the name plate shows the logged-in player's fame level, so it must be updated when that level changes. */
  private isOwn = false;

  constructor() {
    super();
    bindPlate(this, () => this.isOwn && this.setData());
  }

  setData() {
    this.isOwn = true;
    this.draw(BuildingStarNewProxy.re.getBuildingNewStarMainVO().popularityLevel);
  }

  setOtherData(level: number) {
    this.isOwn = false;
    this.draw(level);
  }

  private draw(level: number) {
    const row = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level);
    dressPlate(this, level, row?.name ?? '', [row?.imgBG, row?.imgItem, row?.labStrokeColor]);
  }

  protected override onDestroy() {
    super.onDestroy();
    EventCenter.ED.offAllCaller(this);
  }
}
