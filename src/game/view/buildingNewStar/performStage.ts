/**
 * Lets the player act in one stage (part) of a theatre play: first a dialogue with a choice, then in some stages an
 * outfit contest.
 */
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import type { BuildingStarNewPlayRef } from '../../../model/buildingStar/newStarTables';
import { DressUtil } from '../../../model/dress/DressUtil';
import { PlotUtil } from '../../../model/plot/PlotUtil';

const ORIGIN = 'BuildingNewStarAuditionAction';

/** Continues the stage if the player has begun it already. Otherwise, starts it. */
export async function performStage(stage: BuildingStarNewPlayRef) {
  const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
  const isGoingOn = play?.curStage === stage.stageId;
  if (isGoingOn && play.passPlot) return dressUp(stage);
  if (!isGoingOn) await BuildingStarNewProxy.re.sendBuildingStarNewPlayStart(stage.stageId);
  return tellStory(stage);
}

function tellStory(stage: BuildingStarNewPlayRef) {
  const { re } = BuildingStarNewProxy;
  /** Request that sends the player's choice to the server. Null if the dialogue ends without a choice. */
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
