/** Dialog that shows how the income of one shop is calculated. */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { BuildingProfitDetailsDialogUI } from '../../../gen/ui/ui/building/BuildingProfitDetailsDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingUtil, type ProfitRow } from '../../../model/building/BuildingUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { BuildingProfitItem } from './item/BuildingProfitItem';

/**
 * Breaks the income of one shop down into blocks of rows and shows the resulting income as well.
 * Two `BuildingUtil` calls supply the rows, which are sorted into groups by the number at the
 * start of their names, and each group with content becomes one list entry. Everything is drawn
 * once, when the dialog opens.
 */
declare global {
  interface ScreenArgs {
    BuildingProfitDetailsDialog: readonly [buildingRefId: number];
  }
}

export class BuildingProfitDetailsDialog extends BaseMediator<BuildingProfitDetailsDialogUI> {
  static override readonly NAME = 'BuildingProfitDetailsDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = BuildingProfitDetailsDialogUI;

  override onInitUI() {
    const [refId] = this.getArgs<'BuildingProfitDetailsDialog'>();
    const groups: ProfitRow[][] = [[], [], [], []];
    const rows = [...BuildingUtil.buildingBasicsProfit(refId), ...BuildingUtil.buildingIncreaseNum(refId)];
    // `parseInt` reads only the leading digits, so a name that begins with "2" goes to the group
    // with index 2. A name without a leading number gives NaN, and one with 4 or more has no
    // group; `?.` leaves such rows out without an error. Within a group, basic rows stay ahead of
    // increases.
    for (const row of rows) groups[Number.parseInt(row.name, 10)]?.push(row);
    for (const group of groups) {
      // Empty groups are skipped, so they leave no blank entry in the list.
      if (group.length) this.view.listBasics.addChild(new BuildingProfitItem()).setData(group);
    }
    this.view.labProfitSpeed.text = `${MathUtil.brief(BuildingProfit.ofBuilding(refId))}/${Lang.p159}`;
    this.view.btnHelp.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
      UIHelper.showSysDescView(eSysType.income);
    });
  }
}
