/** Dialog about a guild building in the guild war (商会争锋): its level, and the items that members can donate to it. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { drawsAt } from '../../../framework/Mediator';
import { InvestBuildingMsgViewUI } from '../../../gen/ui/ui/invest/InvestBuildingMsgViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import type { InvestGuildPointRef } from '../../../model/invest/InvestTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestDonateItem } from './item/InvestDonateItem';
import { levelState } from './item/levelState';

/**
 * Shows a building's current and next level, and a list of the items to donate. `draw` rebuilds
 * everything from the building passed as the argument and the level that `levelState` reports. It
 * runs on opening and again after each of the listed server messages, so it must be repeatable and
 * keep no state of its own.
 */
declare global {
  interface ScreenArgs {
    InvestBuildingMsgView: InvestGuildPointRef;
  }
}

export class InvestBuildingMsgView extends BaseMediator<InvestBuildingMsgViewUI> {
  static override readonly NAME = 'InvestBuildingMsgView';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestBuildingMsgViewUI;
  override readonly opensAnew = true;

  override onInitUI() {
    this.draw();
  }

  /** Loads the scores of the player and the guild again, because donations change them and other screens show them. */
  override onClose() {
    void InvestProxy.re.sendInvestRankInfo();
    void InvestProxy.re.sendInvestGuildRankInfo();
    super.onClose();
  }

  /**
   * Item messages are included because the bag can change without a change to the building.
   */
  protected override readonly reactions = drawsAt(
    [CmdCode.InvestGuildInfo, CmdCode.InvestGuildPointBc, CmdCode.InvestDonate, CmdCode.ItemBc],
    () => this.draw(),
  );

  private draw() {
    const { view } = this;
    const building = this.getArgs<'InvestBuildingMsgView'>();
    const { pointId, name, minIcon } = building;
    const { level, current, next, isTop } = levelState(pointId);
    view.lblName.text = name;
    view.imgIcon.skin = `icon/invest/${minIcon}.png`;
    view.lblLevel.text = String(level);
    view.lblValue.text = `+${MathUtil.brief(current?.prosperity ?? 0)}`;
    // The next level needs both tests: the building is below the top and there is an entry for
    // that level. At the top, `lblMax` shows instead.
    view.boxNext.visible = !isTop && !!next;
    view.lblMax.visible = isTop;
    view.lblNextLevel.text = String(next?.level ?? '');
    view.lblNextValue.text = `+${MathUtil.brief(next?.prosperity ?? 0)}`;
    view.lblTips.text = isTop ? Lang.c88 : Lang.c87;
    // If the current level has no cost, the items come from the entry for level 0, so the list and
    // the counters still know which items belong to the building.
    const cost = current?.cost || InvestRefMgr.it.getGuildPointLevelRef(pointId, 0)?.cost;
    const items = ItemUtils.design2itemList(cost);
    // At the top level the items stay in the list, but with a required count of 0.
    if (isTop) for (const item of items) item.count = 0;
    const counters = [view.viewRes0, view.viewRes1];
    // Fills the counters in swapped order: index 0 gives (0 + 1) % 2 = 1, so the first item goes
    // to `viewRes1` and the second to `viewRes0`.
    for (const [index, { itemRefId }] of items.entries()) counters[(index + 1) % 2].dataSource = itemRefId;
    view.list.itemRender = InvestDonateItem;
    // The handler holds the `items` of this draw, so it has to be replaced together with the
    // array. An old handler would fill the rows from the previous items.
    view.list.renderHandler = (row: InvestDonateItem, index: number) => row.setData(building, items[index]);
    view.list.array = items;
  }
}
