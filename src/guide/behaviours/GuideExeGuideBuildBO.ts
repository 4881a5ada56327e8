/** Scrolls the city to the building that the step points at. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { UserLocalStore } from '../../model/player/UserLocalStore';
import { GuideBehaviour } from './GuideBehaviour';

const WISH_TREE = 'boxWishTree';

export class GuideExeGuideBuildBO extends GuideBehaviour {
  override exeUI() {
    const { buildingName } = this.info;
    if (!buildingName) return;
    // The tree's long animation would keep the player from the next step.
    if (buildingName === WISH_TREE) UserLocalStore.setSkipWishAni(true);
    EventCenter.eventAll(NotifyName.SceneBuildingScroll, String(buildingName));
  }
}
