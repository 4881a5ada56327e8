/** Dialog that tells the player that they can buy another shop now. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { NodeEvent } from '../../../engine';
import { IndustryUnlockTipsUI } from '../../../gen/ui/ui/building/IndustryUnlockTipsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

declare global {
  interface ScreenArgs {
    /** Id of the shop that can be bought. */
    IndustryUnlockTips: number;
  }
}

export class IndustryUnlockTips extends BaseMediator<IndustryUnlockTipsUI> {
  static override readonly NAME = 'IndustryUnlockTips';
  override readonly layout = IndustryUnlockTipsUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    const refId = this.getArgs<'IndustryUnlockTips'>();
    const row = BuildingRefMgr.it.getBuildingRefById(refId);
    this.view.labName.text = row?.name ?? '';
    this.view.imgBuilding.skin = PathUtil.getBuildingIcon(row?.imgBuilding ?? '');
    // `enterShop` switches to the shopping street, which also closes this dialog.
    this.view.btnConfirm.on(NodeEvent.Tap, this, () => BuildingProxy.re.enterShop(refId));
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid147, this.view.btnConfirm);
    this.setGuideUI(CGuideUid.uid148, this.view.btnClose);
  }
}
