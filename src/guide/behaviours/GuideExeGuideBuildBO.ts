/** Script for steps of the new-player guide: scrolls the city to the building that the step points at. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { UserLocalStore } from '../../model/player/UserLocalStore';
import { GuideBehaviour } from './GuideBehaviour';

const WISH_TREE = 'boxWishTree';

export class GuideExeGuideBuildBO extends GuideBehaviour {
  override exeUI() {
    const { buildingName } = this.info;
    if (!buildingName) return;
    // Turns off the wish tree's long animation, because it would delay the next step.
    if (buildingName === WISH_TREE) UserLocalStore.setSkipWishAni(true);
    EventCenter.eventAll(NotifyName.SceneBuildingScroll, String(buildingName));
  }
}
