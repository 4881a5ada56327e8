/** Screen that shows both players of an outfit duel in their clothes for a moment, before the result. */
import type { Label, Node } from '../../../engine';
import type { CmdBuildingStarNewPkMatchRspMsg, CmdBuildingStarNewSide } from '../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarAuditionFightLoadingViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionFightLoadingViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { serverName } from '../../../model/kfRankActivity/serverName';
import { CmdBuildingStarNewPKResult } from '../../../runtime/net/protocol/enums';

/**
 * Shows both sides of a matched duel for a while and then hands the same match message on to a
 * result dialog. The declaration below gives this screen and the two dialogs one argument type, so
 * the message can be passed along unchanged. On opening, the texts of both sides are filled in,
 * the player's model is dressed before the enemy's, and the closing timer starts. The dialog is
 * chosen on destruction, which both ways of closing pass through.
 */
declare global {
  interface ScreenArgs {
    BuildingNewStarAuditionFightLoadingView: CmdBuildingStarNewPkMatchRspMsg;
    BuildingNewStarSucDialog: CmdBuildingStarNewPkMatchRspMsg;
    BuildingNewStarLoseDialog: CmdBuildingStarNewPkMatchRspMsg;
  }
}

const { TYPE_PK_WIN, TYPE_PK_LOST, TYPE_PK_DRAW } = CmdBuildingStarNewPKResult;
/**
 * A draw shares the dialog of a loss, which looks at the result again to tell the two apart. A
 * result with no entry here opens no dialog.
 */
const results = {
  [TYPE_PK_WIN]: 'BuildingNewStarSucDialog',
  [TYPE_PK_LOST]: 'BuildingNewStarLoseDialog',
  [TYPE_PK_DRAW]: 'BuildingNewStarLoseDialog',
} as const;
const SHOWN = 1500;

export class BuildingNewStarAuditionFightLoadingView extends BaseMediator<BuildingNewStarAuditionFightLoadingViewUI> {
  static override readonly NAME = 'BuildingNewStarAuditionFightLoadingView';
  override readonly layout = BuildingNewStarAuditionFightLoadingViewUI;

  private get duel() {
    return this.getArgs<'BuildingNewStarAuditionFightLoadingView'>();
  }

  override onInitUI() {
    const { view, duel } = this;
    const { self, enemy } = duel;
    if (self) introduce(self, view.lbSelfServer, view.lbSelfName, view.lbSelfTotal);
    if (enemy) introduce(enemy, view.lbEnemyServer, view.lbEnemyName, view.lbEnemyTotal);
    // The enemy's model is started from the callback of the player's own model, so the two are not
    // set up at once. The screen may have closed by then, and the check keeps a model from being
    // put into a closed screen.
    dress(view.boxSelf, self, () => !this._isClose && dress(view.boxEnemy, enemy));
    this.autoClose(SHOWN);
  }

  /** Opens the dialog with the duel's result, no matter whether the player or the timer closes this screen. */
  override destroy() {
    const { duel } = this;
    const result = results[duel?.result as keyof typeof results];
    if (result) ViewMgr.it.pushByName(result, duel);
    super.destroy();
  }
}

function introduce(side: CmdBuildingStarNewSide, server: Label, name: Label, total: Label) {
  server.text = serverName(side.serverId);
  name.text = side.playerName;
  total.text = String(side.totalScore);
}

/**
 * With no side or an empty clothes list, no model is placed and `ended` is not called.
 */
function dress(box: Node, side: CmdBuildingStarNewSide | undefined, ended?: () => void) {
  if (side?.clothingRefId.length) DressHelper.putModelWithClothes(box, side.clothingRefId, ended, true);
}
