/** Dialog that opens after the player has bought a shop: shows its name and income. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { BuildingBuySucDialogUI } from '../../../gen/ui/ui/building/BuildingBuySucDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Reads the shop's id from the screen arguments when the dialog opens, fills in the picture, name
 * and income from it, and plays a sound. The id then stays in a field, because closing the dialog
 * sends it as the body of BUILDING_BUY_SUC_CLOSE.
 */
declare global {
  interface NewsBodies {
    [NotifyName.BUILDING_BUY_SUC_CLOSE]: number;
  }
}

declare global {
  interface ScreenArgs {
    BuildingBuySucDialog: readonly [buildingRefId: number, from?: string];
  }
}

export class BuildingBuySucDialog extends BaseMediator<BuildingBuySucDialogUI> {
  static override readonly NAME = 'BuildingBuySucDialog';
  override readonly layout = BuildingBuySucDialogUI;

  private refId = 0;

  override onInitUI() {
    [this.refId] = this.getArgs<'BuildingBuySucDialog'>();
    // A missing config row doesn't stop the dialog: picture and name use their fallbacks, and the
    // income is still asked for by id.
    const row = BuildingRefMgr.it.getBuildingRefById(this.refId);
    this.view.imgBuilding.skin = PathUtil.getBuildingIcon(row?.imgBuilding ?? '');
    this.view.labName.text = row?.name ?? '';
    this.view.labProfit.text = `进账 ${MathUtil.brief(BuildingProfit.ofBuilding(this.refId))}${Lang.b30}`;
    MusicManager.ins().playSound('29kuojianchenggong');
  }

  override finalClose() {
    // Listeners get the id that `onInitUI` stored, which would still be 0 if that had not run.
    this.sendNotification(NotifyName.BUILDING_BUY_SUC_CLOSE, this.refId);
  }
}
