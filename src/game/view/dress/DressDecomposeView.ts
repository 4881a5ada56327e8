/** Screen where the player takes apart clothes that they own more than once, to get materials. */
import type { ClothingRef } from '../../../core/config/ClothingRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DressDecomposeViewUI } from '../../../gen/ui/ui/dress/DressDecomposeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { materials } from './DressDecomposeTipsView';
import { dressCtrl } from './dressCtrl';
import { DressDecomposeItem, surplusOf } from './item/DressDecomposeItem';
import { DressShopClothTypeItem } from './item/DressShopClothTypeItem';
import { DressSuitUpgradeNeedItem2 } from './item/DressSuitUpgradeNeedItem2';

/**
 * Collects the garments with surplus copies, lets the player choose how many of each to give up,
 * and sends that choice to the server. Selecting a tab leads to `showClothes`, which drops the old
 * choice and refills the grid. Changed counts arrive as events, and `onCount` stores them in
 * `curSelect`, the source for both the displayed total and the request. When the server then
 * reports changed clothes, `redraw` selects the current tab again and the cycle restarts.
 */
const COLUMNS = 4;
/**
 * Neighbouring cells in a row overlap by this width.
 */
const OVERLAP = 4;
/** How many icons of materials fit in a row, and the width of an icon. */
const [MATERIALS, MATERIAL] = [3, 160];

export class DressDecomposeView extends BaseMediator<DressDecomposeViewUI> {
  static override readonly NAME = 'DressDecomposeView';
  override readonly layout = DressDecomposeViewUI;

  private totalRef: ClothingRef[] = [];
  /**
   * Sum of the surplus copies on the current tab. The selection is complete when it reaches this
   * number.
   */
  private totalNum = 0;
  /** How many of each garment the player has selected, by garment ID. */
  private readonly curSelect = new Map<number, number>();
  /**
   * Cells now in the grid, in the order of `totalRef`.
   */
  private cells: DressDecomposeItem[] = [];
  /**
   * Cells taken out of the grid and kept for reuse. They have no parent, so `onClose` must destroy
   * them itself.
   */
  private readonly pool: DressDecomposeItem[] = [];

  override onInitUI() {
    const { view } = this;
    [view.viewRes1, view.viewRes2, view.viewRes3].forEach((counter, index) => {
      counter.dataSource = [eItem.NEEDLEWORK, eItem.CLOTH, eItem.FLARESTAR][index];
    });
    EventCenter.ED.on(NotifyName.DRESS_DECOMPOSE_CHANGE_SELECT_NUM, this, this.onCount);
    view.boxAll.on(NodeEvent.Tap, this, this.onAll);
    view.btnDecompose.on(NodeEvent.Tap, this, this.onDecompose);
    opens(view.btnTips, 'DressDecomposeTipsView');
    GameUtil.setList(view.listCost, materials(), DressSuitUpgradeNeedItem2);
    GameUtil.setListItemMiddle(view.listCost, materials().length, MATERIALS, MATERIAL);
    this.showTypes();
  }

  private showTypes() {
    const { listType } = this.view;
    const mark = (cell: DressShopClothTypeItem) => RPMgr.setNode(cell, pathOf(cell.typeId));
    // The leading null stands for the tab with all types: it has no `refId`, so `showClothes` gets
    // undefined and goes through every type.
    const types = [null, ...DressProxy.re.getTypeList()];
    const choose = (index: number) => this.showClothes(types[index]?.refId);
    GameUtil.setSelectableList(listType, types, DressShopClothTypeItem, choose, null, mark);
    // Also fills the grid for the first time, because selecting a tab is what calls `showClothes`.
    listType.selectedIndex = 0;
  }

  override onClose() {
    super.onClose();
    for (const cell of this.pool.splice(0)) cell.destroy();
    this.curSelect.clear();
  }

  // ---- clothes to take apart

  private showClothes(tabId?: number) {
    const { imgNone, boxItems, imgBotom } = this.view;
    const tabs = tabId ? [tabId] : DressProxy.re.getTypeList().map(({ refId }) => refId);
    this.curSelect.clear();
    EventCenter.event(NotifyName.DRESS_DECOMPOSE_CHANGE_TYPE);
    this.totalRef = tabs.flatMap((id) => DressProxy.re.getMyClothesByType(id)).filter((row) => surplusOf(row) > 0);
    this.totalNum = this.totalRef.reduce((sum, row) => sum + surplusOf(row), 0);
    // `onAll` later reads this visibility to tell whether the tab is empty.
    imgNone.visible = !this.totalRef.length;
    boxItems.visible = imgBotom.visible = !imgNone.visible;
    this.drawCells();
    this.showCount();
  }

  private drawCells() {
    const { listItem } = this.view;
    // Returns all cells to the pool before any is taken out. Going from 10 garments to 6 leaves 4
    // cells in the pool, and a later tab with 12 then needs only 2 new ones.
    for (const cell of this.cells) {
      cell.removeFromParent();
      this.pool.push(cell);
    }
    this.cells = this.totalRef.map((row, index) => {
      const cell = this.pool.pop() ?? new DressDecomposeItem();
      cell.setData(row);
      listItem.addChild(cell);
      // Fills the grid row by row. Index 5 lands in column 1 of row 1, at x = width - 4 and y =
      // height.
      return cell.pos((index % COLUMNS) * (cell.width - OVERLAP), Math.floor(index / COLUMNS) * cell.height);
    });
  }

  private get selected() {
    return [...this.curSelect.values()].reduce((sum, count) => sum + count, 0);
  }

  private showCount() {
    const { txtSelected, imgSelectAll } = this.view;
    txtSelected.text = String(this.selected);
    // Without the first condition an empty tab would show the mark, because 0 >= 0 is true.
    imgSelectAll.visible = this.totalNum > 0 && this.selected >= this.totalNum;
  }

  private onCount(clothingRefId: number, count: number) {
    // A count of 0 removes the entry, so that an empty map means nothing is selected.
    // `onDecompose` relies on this.
    if (count) this.curSelect.set(clothingRefId, count);
    else this.curSelect.delete(clothingRefId);
    this.showCount();
  }

  private onAll() {
    if (this.view.imgNone.visible) {
      UIHelper.showTips(Lang.p321);
      return;
    }
    // Read once before the loop, because the cells' reports reach `showCount`, which can hide or
    // show this mark halfway through. Later cells would then be switched the other way.
    const isAll = this.view.imgSelectAll.visible;
    for (const cell of this.cells) isAll ? cell.selectNone() : cell.selectAll();
  }

  private onDecompose() {
    if (!this.curSelect.size) {
      UIHelper.showTips(Lang.w83);
      return;
    }
    // The map keeps the order in which garments were selected, so the entries are sorted by ID
    // before they are sent. The selection stays until the server reports the change.
    const entries = [...this.curSelect].map(([refId, count]) => ({ refId, count }));
    ItemProxy.re.sendItemSplit(entries.sort((a, b) => a.refId - b.refId));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Updates the list only if clothes have changed, because an update clears the player's selection.
    [CmdCode.ItemBc]: (changed) => {
      if (changed.some((refId) => ItemRefMgr.it.getItemRef(refId)?.type === eITEM_TYPE.clothes)) this.redraw();
    },
  };

  /** Reloads the list of the current tab, and clears the player's selection. */
  private redraw() {
    const { listType } = this.view;
    const { selectedIndex } = listType;
    // Leaves the tab and returns to it, because selecting the tab that is already selected
    // wouldn't count as a change and `showClothes` wouldn't run.
    listType.selectedIndex = -1;
    listType.selectedIndex = selectedIndex;
    listType.refresh();
  }
}

/**
 * Defined below the class that uses it, which works because it is first called when a screen
 * opens, after the module has loaded.
 */
const pathOf = (typeId: number) => RPPathMgr.p3(dressCtrl.getDressBoxPath(), 'decompose', typeId);
