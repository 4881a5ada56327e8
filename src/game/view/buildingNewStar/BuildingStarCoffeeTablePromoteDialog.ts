/** Dialog that appears when the player has reached a new fame level in the star tower. */
import { BuildingStarCoffeeTablePromoteDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarCoffeeTablePromoteDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { MusicManager } from '../../../runtime/assets/MusicManager';

export class BuildingStarCoffeeTablePromoteDialog extends BaseMediator<BuildingStarCoffeeTablePromoteDialogUI> {
  static override readonly NAME = 'BuildingStarCoffeeTablePromoteDialog';
  override readonly layout = BuildingStarCoffeeTablePromoteDialogUI;

  override onInitUI() {
    MusicManager.ins().playSound('5huodejiangli');
    this.view.list.visible = false;
    this.view.viewTitle.setData();
  }
}
