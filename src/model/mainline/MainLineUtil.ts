/** Opens the current stage of the story (故事): the map, an outfit contest or a story scene. */
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../core/defs/MainlineLevelType';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { StageRef } from './config/StageRefMgr';
import { MainlineEventClothes } from './events/MainlineEventClothes';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';
import { MainlineEventInfo } from './MainlineEventInfo';
import { MainlineProxy } from './MainlineProxy';

export class MainLineUtil {
  static showMapView() {
    const stage = MainlineProxy.re.getCurrentChapterRef();
    if (!stage) return;
    MainlineProxy.re.requestMainBeginStage(stage.stageRefId);
    if (stage.type === MainlineLevelType.Clothes) startContest(stage);
    else if (stage.type === MainlineLevelType.Dialog) passDialogue(stage);
    else ViewMgr.it.pushByName('MainlineMapView');
    EventCenter.eventAll(NotifyName.MAINLINE_START_LEVEL);
  }
}

/**
 * Finishes a stage that is only a story scene, even if the player has left the chapter screen. Otherwise pop-ups, which
 * wait for the end of the stage, would never appear.
 */
async function passDialogue({ stageRefId }: StageRef) {
  try {
    await MainlineProxy.re.requestMainDialogStage();
  } catch {
    return MainLineAutoFightMgr.it.onRefused();
  }
  return MainlineProxy.re.checkShowEndDialog(stageRefId);
}

/** Opens the outfit contest of the stage. If the player loses, they stay in this stage. */
function startContest({ stageRefId }: StageRef) {
  const info = MainlineEventInfo.create(MainlineEventType.CLOTHES, 0);
  new MainlineEventClothes().start(info, (hasWon: boolean) => {
    if (hasWon) MainlineProxy.re.checkShowEndDialog(stageRefId);
  });
}
