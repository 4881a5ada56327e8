/**
 * Screen that shows all fame levels that players can reach in the star tower, with their rewards. The levels are
 * arranged along a winding road.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingStarBecomeFamousMainViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarBecomeFamousMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarLevelRefMgr } from '../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingStarBecomeFamousMainItem } from './item/BuildingStarBecomeFamousMainItem';

const [RIGHT, LEFT] = [540, 210];
const GAP = 10;
/** When the screen opens, the list entry for the player's fame level is this many layout pixels below the top. */
const IN_SIGHT = 500;
/** Frames until the panel knows the height of its content and can scroll. */
const BUILT = 3;
/** Scale of the list entry at the top of the panel. */
const SMALLEST = 0.5;

export class BuildingStarBecomeFamousMainView extends BaseMediator<BuildingStarBecomeFamousMainViewUI> {
  static override readonly NAME = 'BuildingStarBecomeFamousMainView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingStarBecomeFamousMainViewUI;

  private rows: BuildingStarBecomeFamousMainItem[] = [];
  private ownY = 0;

  override onInitUI() {
    const { panel, lbName, lbFame } = this.view;
    lbName.text = GlobalData.player.nickname;
    lbFame.text = String(ItemProxy.re.getCount(eItem.ZI_MING));
    this.build();
    panel.vScrollBar.changeHandler = () => this.scale();
    timer.frameOnce(BUILT, this, () => {
      panel.vScrollBar.value = Math.max(0, this.ownY - IN_SIGHT);
      this.scale();
    });
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarLevelReward]: () => {
      for (const row of this.rows) row.refreshData();
    },
  };

  /** Adds an entry for each fame level to the panel, the highest level at the top. */
  private build() {
    const { popularityLevel } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    const levels = [...BuildingStarLevelRefMgr.it.getBuildingStarLevelRefs()].sort((a, b) => b.refId - a.refId);
    let bottom = -GAP;
    this.rows = levels.map((level, index) => {
      const row = this.view.panel.addChild(new BuildingStarBecomeFamousMainItem());
      bottom += GAP + row.height;
      row.anchorX = 0.5;
      row.anchorY = 1;
      row.pos(index % 2 ? LEFT : RIGHT, bottom);
      row.setData(level);
      if (level.refId === popularityLevel) this.ownY = bottom;
      return row;
    });
  }

  /** Makes the list entries smaller towards the top, so that the road seems to lead into the distance. */
  private scale() {
    const { panel } = this.view;
    for (const row of this.rows) {
      const below = Math.max(0, row.y - panel.vScrollBar.value);
      const scale = Math.min(1, SMALLEST + (below / panel.height) * SMALLEST);
      row.scale.set(scale);
    }
  }
}
