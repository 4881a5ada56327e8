/** Gift shop of the furniture draw (家具赏): sells tickets and other items on one tab, and packs on the other. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CellClass } from '../../../core/util/listBinding';
import type { List, Node } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { FurnitureLotteryShopRef } from '../../../model/furnitureLottery/furnitureLotteryTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { NormalClothingPackageGiftItem } from '../normalClothing/item/NormalClothingPackageGiftItem';
import { NormalClothingShopItem } from '../normalClothing/item/NormalClothingShopItem';
import { NormalClothingGiftDialog } from '../normalClothing/NormalClothingGiftDialog';

/**
 * Fills the two tabs of the inherited shop dialog with the goods of a single prize pool. The
 * screen's arguments name the activity and the pool, and both tabs go through `showGoods`, which
 * differs only in list, row type and cell class. Notifications about the draw, purchases or
 * products call `update`, and the dialog is tied to its activity from the start.
 */
declare global {
  interface ScreenArgs {
    FurnitureLotteryGiftDialog: readonly [activityId: string, refId: number];
  }
}

interface ShelfCell extends Node {
  setData2(activityId: string, row: FurnitureLotteryShopRef, index: number): void;
}

/**
 * Row types in the shop table: 1 goes to `listItem1`, 2 to `listItem2`.
 */
const [GOODS, PACKS] = [1, 2];

export class FurnitureLotteryGiftDialog extends NormalClothingGiftDialog {
  static override readonly NAME = 'FurnitureLotteryGiftDialog';

  override onInitUI() {
    closeWithActivity(this, this.getArgs<'FurnitureLotteryGiftDialog'>()[0]);
    const { listItem1, listItem2, btnUse, viewRes } = this.view;
    for (const node of [listItem1, listItem2, btnUse]) node.visible = false;
    // The lists also fill the space of `btnUse`, which is hidden.
    listItem1.bottom = listItem2.bottom = 40;
    this.setTitle('礼品坊');
    viewRes.dataSource = eItem.DIAMONDS;
    this.buildTabs();
  }

  protected override showType1() {
    this.showGoods(this.view.listItem1, GOODS, NormalClothingShopItem);
  }

  protected override showType2() {
    this.showGoods(this.view.listItem2, PACKS, NormalClothingPackageGiftItem);
  }

  /**
   * Reads the rows again on each call, so purchase counts and limits aren't kept here between
   * updates.
   */
  private showGoods(list: List, type: number, cellClass: new () => ShelfCell) {
    const [activityId, refId] = this.getArgs<'FurnitureLotteryGiftDialog'>();
    const rows = FurnitureLotteryProxy.re.getFurnitureLotteryVO().getFurnitureLotteryShopS(activityId, refId, type);
    list.itemRender = cellClass as unknown as CellClass;
    // The handler captures `rows`, so it is replaced together with them and before the list is
    // filled. An older handler would pair new cells with old rows.
    list.renderHandler = (cell: ShelfCell, index: number) => cell.setData2(activityId, rows[index], index);
    GameUtil.setList(list, rows);
  }

  protected override readonly reactions = onAny(
    [CmdCode.FurnitureLotteryInfo, CmdCode.FurnitureLotteryBuy, CmdCode.FurnitureLotteryBuyBc, CmdCode.ProductInfo],
    () => this.update(),
  );
}
