/** Dialog after a lost or drawn outfit duel in the star tower's auditions. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { BuildingNewStarLoseDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarLoseDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { CmdBuildingStarNewPKResult } from '../../../runtime/net/protocol/enums';
import { showRewards } from './duelRewards';

/**
 * Shows the outcome of a duel that was not won: marks for both sides, the change in heat and rank,
 * and the rewards. One dialog serves two outcomes, and the `drawn` and `lost` records hold
 * everything that differs in their look.
 */
const mark = (name: string) => `ui/arena/arena_img_${name}.png`;
const drawn = { result: 'draw', own: mark('draw'), other: mark('draw'), color: '#FFe581' };
const lost = { result: 'fail', own: mark('defeat'), other: mark('win'), color: '#c0c0c0' };

export class BuildingNewStarLoseDialog extends BaseMediator<BuildingNewStarLoseDialogUI> {
  static override readonly NAME = 'BuildingNewStarLoseDialog';
  override readonly layout = BuildingNewStarLoseDialogUI;

  override onInitUI() {
    const { view } = this;
    const duel = this.getArgs<'BuildingNewStarLoseDialog'>();
    const { self, enemy, result, originHeat, changeHeat, rankChange } = duel;
    // Anything other than a draw is shown as a loss.
    const look = result === CmdBuildingStarNewPKResult.TYPE_PK_DRAW ? drawn : lost;
    MusicManager.ins().playSound('zhandoushibai');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    view.imgResult.skin = `ui/common/fontui_com_img_${look.result}.png`;
    if (self) view.viewSelf.setData(self, look.own, look.color);
    if (enemy) view.viewEnemy.setData(enemy, look.other);
    view.lbHeat.text = String(originHeat);
    // A change of -12 becomes " -12" and 12 becomes " +12". No change is shown as " +0".
    view.lbChange.text = changeHeat < 0 ? ` -${-changeHeat}` : ` +${changeHeat}`;
    const way = rankChange < 0 ? Lang.x184 : Lang.x186;
    // The direction is told by the word, so the number loses its sign: -3 gives the first wording
    // with 3. A change of 0 has its own text without a number.
    view.lbRank.text = rankChange ? `${way}:${Math.abs(rankChange)}` : Lang.x185;
    showRewards(view.list, duel);
  }
}
