/** Dialog after a won outfit duel in the star tower's auditions. */
import { eItem } from '../../../core/defs/eItem';
import { NodeEvent } from '../../../engine';
import { BuildingNewStarSucDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarSucDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { showRewards } from './duelRewards';

/**
 * Presents the duel result passed as the screen argument, without asking the server for anything.
 * The heat and rank labels come straight from that object, while the fame label is taken from the
 * reward entries that showRewards returns.
 */
export class BuildingNewStarSucDialog extends BaseMediator<BuildingNewStarSucDialogUI> {
  static override readonly NAME = 'BuildingNewStarSucDialog';
  override readonly layout = BuildingNewStarSucDialogUI;

  override onInitUI() {
    const { view } = this;
    const duel = this.getArgs<'BuildingNewStarSucDialog'>();
    const { self, enemy, originHeat, changeHeat, rankChange } = duel;
    MusicManager.ins().playSound('zhandoushengli');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    if (self) view.viewSelf.setData(self);
    if (enemy) view.viewEnemy.setData(enemy);
    view.lbHeat.text = String(originHeat);
    view.lbChange.text = ` +${changeHeat}`;
    // A negative rankChange means a better place, as smaller ranks are higher. A change of -5
    // shows the arrow and 5, a change of 3 shows -3 without the arrow, and 0 shows a plain 0.
    view.imgUp.visible = rankChange < 0;
    view.lbRank.text = rankChange > 0 ? `-${rankChange}` : String(Math.abs(rankChange));
    const fame = showRewards(view.list, duel).find(({ itemRefId }) => itemRefId === eItem.ZI_MING);
    // Without a fame entry among the rewards the label reads 0, and fractions are cut off.
    view.lbFame.text = String(Math.floor(fame?.count ?? 0));
  }
}
