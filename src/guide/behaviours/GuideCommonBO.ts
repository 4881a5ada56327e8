/** Clears the way to the step's target: scrolls the city to a building, closes what lies over it. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GuideBehaviour } from './GuideBehaviour';

declare global {
  interface NewsBodies {
    [NotifyName.SceneBuildingScroll]: string;
  }
}

export class GuideCommonBO extends GuideBehaviour {
  override exeUI() {
    const { buildingName, closeAllMediatorName } = this.info;
    if (buildingName) EventCenter.eventAll(NotifyName.SceneBuildingScroll, String(buildingName));
    if (closeAllMediatorName === 'All') ViewMgr.it.popAllWithoutMainUI();
  }

  override timeExeUI() {
    this.closeScreen();
  }
}
