/**
 * Script for steps of the new-player guide: scrolls the city to a building, and closes screens that cover the step's
 * control.
 */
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
