/** Enters the present level of the story: the town, a contest or a dialogue. */
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../core/defs/MainlineLevelType';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { StageRef } from './config/StageRefMgr';
import { MainlineEventClothes } from './events/MainlineEventClothes';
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

/** The level ends whether or not she is still among the chapters: what it unlocks waits for that. */
async function passDialogue({ stageRefId }: StageRef) {
  await MainlineProxy.re.requestMainDialogStage();
  MainlineProxy.re.checkShowEndDialog(stageRefId);
}

/** A lost one leaves the level as it is. */
function startContest({ stageRefId }: StageRef) {
  const info = MainlineEventInfo.create(MainlineEventType.CLOTHES, 0);
  new MainlineEventClothes().start(info, (hasWon: boolean) => {
    if (hasWon) MainlineProxy.re.checkShowEndDialog(stageRefId);
  });
}
