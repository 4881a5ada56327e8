/** Dialog where the player extends a shop to the next level: compares both levels and shows the price. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_SHOW_COUNT_TYPE } from '../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingExtensionDialogUI } from '../../../gen/ui/ui/building/BuildingExtensionDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import { IndustryRefMgr } from '../../../model/building/config/IndustryRefMgr';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemBox } from '../item/item/ItemBox';

/**
 * Compares the shop's present level with the next one, shows the price, and requests the
 * extension. Shop id, level and price are getters, so each use reads the current state and nothing
 * has to be kept in step. `onInitUI` draws the comparison once, while the price list is drawn
 * again when a certain item changes. A tap on the button runs `extend`, which checks the level and
 * then the price, sends the request and closes the dialog without waiting for the answer.
 */
declare global {
  interface ScreenArgs {
    BuildingExtensionDialog: readonly [buildingRefId: number];
  }
}

export class BuildingExtensionDialog extends BaseMediator<BuildingExtensionDialogUI> {
  static override readonly NAME = 'BuildingExtensionDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = BuildingExtensionDialogUI;

  private get refId() {
    return this.getArgs<'BuildingExtensionDialog'>()[0];
  }

  /**
   * Counts as level 0 while the proxy has no entry for this shop, so the config lookups below
   * still get a number.
   */
  private get level() {
    return BuildingProxy.re.getIndustryInfoVO(this.refId)?.level ?? 0;
  }

  override onInitUI() {
    const { view, level } = this;
    const row = BuildingProxy.re.getIndustryInfoVO(this.refId)?.buildBaseInfoVO.ref;
    view.imgBuilding.skin = PathUtil.getBuildingIcon(row?.imgBuilding ?? '');
    view.labName.text = `${row?.name ?? ''}LV.${level}`;
    const multiple = IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.buffMultiple ?? 1;
    const next = IndustryLevelRefMgr.it.getIndustryLevelRefById(level + 1);
    // `||` instead of `??` also turns a privilege value of 0 into the factor 1; otherwise both
    // multipliers would be shown as 0. With a level multiplier of 1.5 and a privilege of 1.2, the
    // label shows 1.8.
    const privilege = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige15) || 1;
    const textOf = (times: number) => `x${MathUtil.toFixed(times * privilege, 2)}${Lang.p82}`;
    view.labCurMultiple.text = textOf(multiple);
    // The highest level has no following config row, so the second multiplier and its image are
    // hidden.
    view.imgMultiple.visible = view.labNextMultiple.visible = !!next;
    view.labNextMultiple.text = next ? textOf(next.buffMultiple) : '';
    view.lblUnlock.visible = IndustryRefMgr.it.getNextLevelUnlockArea(this.refId, level);
    view.btnExtension.on(NodeEvent.Tap, this, this.extend);
    this.showCost();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid50, this.view.btnExtension);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: (items) => {
      // Other item changes are ignored. Only the price is drawn again, as the comparison of levels
      // doesn't depend on items.
      if (items?.includes(eItem.OLD_CITY_ITEM2)) this.showCost();
    },
  };

  /**
   * The price is in the row of the level that the shop has now, not of the level it will get:
   * extending from 3 to 4 costs what row 3 says.
   */
  private get cost() {
    return IndustryLevelRefMgr.it.getIndustryLevelRefById(this.level)?.cost ?? '';
  }

  private showCost() {
    const { listCost } = this.view;
    listCost.itemRender = ItemBox;
    listCost.renderHandler = (cell: ItemBox, index: number) => {
      cell.setData(listCost.array[index]);
      cell.showCountType = eITEM_SHOW_COUNT_TYPE.consume;
    };
    const items = ItemUtils.design2itemList(this.cost);
    // Keeps at least one column, even if the price is an empty list.
    listCost.repeatX = Math.max(1, items.length);
    listCost.array = items;
  }

  private extend() {
    // The level is checked first, so that at the highest level the player gets this tip and no
    // message about missing items.
    if (!IndustryLevelRefMgr.it.getIndustryLevelRefById(this.level + 1)) return UIHelper.showTips(Lang.p275);
    if (!ItemUtils.checkAndShowConsumeEnough(this.cost)) return;
    BuildingProxy.re.sendBuildingLevelUp(this.refId);
    this.destroy();
  }
}
