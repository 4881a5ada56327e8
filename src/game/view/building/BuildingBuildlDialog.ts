/**
 * Dialog about a shop that the player doesn't own yet. It has a button to buy the shop, or a link to whatever the
 * player must do before that.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { ColorConsts } from '../../../core/defs/Colors';
import { eBUILDING_INDUSTRY_STATE } from '../../../core/defs/eBUILDING_INDUSTRY_STATE';
import { eFnId } from '../../../core/defs/eFnId';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { BuildingBuildlDialogUI } from '../../../gen/ui/ui/building/BuildingBuildlDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { type BuildingRef, BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/**
 * Draws the shop whose ID is in the screen arguments, and offers one of two actions. `onInitUI`
 * keeps the shop's data in `row`, which both tap handlers use later, and compares the shop's state
 * once to decide which button is visible. `goto` leads to the place where the condition can be met
 * and closes the dialog, while `buy` checks the price and sends the request.
 */
declare global {
  interface ScreenArgs {
    BuildingBuildlDialog: readonly [buildingRefId: number, from?: string];
  }
}

export class BuildingBuildlDialog extends BaseMediator<BuildingBuildlDialogUI> {
  static override readonly NAME = 'BuildingBuildlDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = BuildingBuildlDialogUI;

  private row!: BuildingRef;

  override onInitUI() {
    const [refId] = this.getArgs<'BuildingBuildlDialog'>();
    // The ID must belong to an existing shop, because the lines below read the row without
    // checking it.
    this.row = BuildingRefMgr.it.getBuildingRefById(refId) as BuildingRef;
    const { view, row } = this;
    view.lbTitle.text = row.name;
    view.labBuildName.text = row.desc;
    view.labCondition.text = row.taskDesc;
    view.imgBuilding.skin = PathUtil.getBuildingIcon(row.imgBuilding);
    // Shows just the first item of the price, while `buy` checks the whole `cost`. If the cost
    // lists no items, `price` is undefined, and the number and icon stay empty.
    const [price] = ItemUtils.design2itemList(row.cost);
    view.labNum.text = price ? MathUtil.brief(price.count) : '';
    view.imgNum.skin = price?.getItemIcon() ?? '';
    // Just the state `notUnlock` counts as locked. If there is no info about the shop, the
    // comparison is false, so the button to buy is shown and the condition is green.
    const isLocked = BuildingProxy.re.getIndustryInfoVO(refId)?.state === eBUILDING_INDUSTRY_STATE.notUnlock;
    view.labCondition.color = isLocked ? ColorConsts.RED : ColorConsts.QUALITY_GREEN;
    view.btnGoto.visible = isLocked;
    view.btnBuild.visible = !isLocked;
    view.btnGoto.on(NodeEvent.Tap, this, this.goto);
    view.btnBuild.on(NodeEvent.Tap, this, this.buy);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid18, this.view.btnBuild);
  }

  private goto(event: PointerEvent) {
    GetWayMgr.it.pushMediatorOfId(this.row.targetLocation, BuildingBuildlDialog.NAME, event);
    this.destroy();
  }

  private buy({ target }: PointerEvent) {
    // Binds the tapped button to `ItemInfoDialog` before the check, so that this is done by the
    // time the check finds that something is missing.
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
    if (!ItemUtils.checkAndShowConsumeEnough(this.row.cost)) return;
    // Sends just the ID of the shop, not the price. Unlike `goto`, this method doesn't close the
    // dialog.
    BuildingProxy.re.sendUnlockIndustry(this.row.refId);
  }
}
