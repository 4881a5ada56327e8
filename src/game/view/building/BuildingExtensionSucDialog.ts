/** Dialog that opens after a shop has been extended: shows the old and the new level and income. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { BuildingExtensionSucDialogUI } from '../../../gen/ui/ui/building/BuildingExtensionSucDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Shows a shop before and after its extension. The opener passes the old level and the old income,
 * because the models can't supply them once the extension has been applied. The new level is
 * derived from the old one, and the new income is calculated when the dialog opens, so the models
 * must be up to date by then. A tap on the view closes the dialog, which is then announced by its
 * name.
 */
declare global {
  interface ScreenArgs {
    BuildingExtensionSucDialog: readonly [buildingRefId: number, oldLevel: number, oldProfit: number];
  }
}

export class BuildingExtensionSucDialog extends BaseMediator<BuildingExtensionSucDialogUI> {
  static override readonly NAME = 'BuildingExtensionSucDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = BuildingExtensionSucDialogUI;

  override onInitUI() {
    const { view } = this;
    const [refId, oldLevel, oldProfit] = this.getArgs<'BuildingExtensionSucDialog'>();
    const row = BuildingRefMgr.it.getBuildingRefById(refId);
    const { imgBuilding, boxPicture } = view;
    // The listener is added before the skin is set, so that a picture that loads at once isn't
    // missed. The width is known only after loading. The factor is fixed: in a box 400 wide, a
    // picture of 500 shrinks to 400, and one of 380 keeps its size.
    imgBuilding.on(NodeEvent.Loaded, this, () => imgBuilding.scale.set(imgBuilding.width > boxPicture.width ? 0.8 : 1));
    imgBuilding.skin = PathUtil.getBuildingIcon(row?.imgBuilding ?? '');
    view.labName.text = row?.name ?? '';
    view.labOldLv.text = `LV.${oldLevel}`;
    // Assumes that one extension adds exactly one level: 4 becomes 5.
    view.labNewLv.text = `LV.${oldLevel + 1}`;
    view.labOldProfit.text = MathUtil.brief(oldProfit) + Lang.b30;
    view.labNewProfit.text = MathUtil.brief(BuildingProfit.ofBuilding(refId)) + Lang.b30;
    view.labRenown.text = '';
    view.on(NodeEvent.Tap, this, this.destroy);
    MusicManager.ins().playSound('29kuojianchenggong');
  }

  override finalClose() {
    EventCenter.event(NotifyName.DIALOG_CLOSE, BuildingExtensionSucDialog.NAME);
  }
}
