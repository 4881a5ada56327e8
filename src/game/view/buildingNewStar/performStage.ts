/** A stage of the play, from its start to what it is judged by: the story with its choice, then the costume. */
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import type { BuildingStarNewPlayRef } from '../../../model/buildingStar/newStarTables';
import { DressUtil } from '../../../model/dress/DressUtil';
import { PlotUtil } from '../../../model/plot/PlotUtil';

const ORIGIN = 'BuildingNewStarAuditionAction';

/** Goes on where she left it; a tap on another stage begins that one. */
export async function performStage(stage: BuildingStarNewPlayRef) {
  const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
  const isGoingOn = play?.curStage === stage.stageId;
  if (isGoingOn && play.passPlot) return dressUp(stage);
  if (!isGoingOn) await BuildingStarNewProxy.re.sendBuildingStarNewPlayStart(stage.stageId);
  return tellStory(stage);
}

function tellStory(stage: BuildingStarNewPlayRef) {
  const { re } = BuildingStarNewProxy;
  /** The server knows of the story's end by its choice. */
  let told: Promise<void> | null = null;
  const chosen = (lineId: number) => {
    told = re.sendBuildingStarNewPlayProcess(lineId);
  };
  const ended = async () => {
    await (told ?? re.sendBuildingStarNewPlayProcess());
    dressUp(stage);
  };
  PlotUtil.openPlotDialogView2(stage.plotId, eBackgroundMusic.Building, ended, 0, 0, false, '', true, chosen);
}

export function dressUp({ clothingStageRefId }: BuildingStarNewPlayRef) {
  if (clothingStageRefId <= 0) return;
  const judge = (look: readonly number[]) => void BuildingStarNewProxy.re.sendBuildingStarNewPlayBattle(look);
  DressUtil.openDressBuildingStarLevelView(clothingStageRefId, judge, ORIGIN);
}
