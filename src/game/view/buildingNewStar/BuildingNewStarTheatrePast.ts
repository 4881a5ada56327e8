/** Dialog that lists the theatre's past plays. After a tap on a play, the theatre screen shows its best player. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdBuildingStarNewTopHistory } from '../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarTheatrePastUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarTheatrePastUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingNewStarTheatrePastItem } from './item/BuildingNewStarTheatrePastItem';

declare global {
  interface NewsBodies {
    /** Index of the selected play in the list of past plays. */
    [NotifyName.BuildingStarNewTheatrePast]: number;
  }
}

declare global {
  interface ScreenArgs {
    BuildingNewStarTheatrePast: readonly CmdBuildingStarNewTopHistory[];
  }
}

export class BuildingNewStarTheatrePast extends BaseMediator<BuildingNewStarTheatrePastUI> {
  static override readonly NAME = 'BuildingNewStarTheatrePast';
  override readonly layout = BuildingNewStarTheatrePastUI;

  override onInitUI() {
    const plays = this.getArgs<'BuildingNewStarTheatrePast'>();
    GameUtil.setMouseHandlerList(this.view.list, plays, BuildingNewStarTheatrePastItem, (index: number) => {
      this.sendNotification(NotifyName.BuildingStarNewTheatrePast, index);
      this.destroy();
    });
  }
}
