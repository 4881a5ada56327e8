/** List of clothes on the dress-up screen: clothes of one wardrobe tab, the player's suits, or a search result. */
import type { ClothingRef } from '../../../core/config/ClothingRefMgr';
import type { ClothingSuitRef } from '../../../core/config/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '../../../core/config/ClothingTypeRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Callback, type Node, runCallback } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { DressClothesSelectViewUI } from '../../../gen/ui/ui/dress/DressClothesSelectViewUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DressClothesSelectItem, type DressRow, isSuitRow } from './item/DressClothesSelectItem';
import { DressClothesSelectSubTypeItem } from './item/DressClothesSelectSubTypeItem';
import { inOrder } from './rowOrder';

type Ids = readonly number[];

export class DressClothesSelectView extends DressClothesSelectViewUI {
  override $varName = 'DressClothesSelectView';

  /** Clothes by garment type. Suits have the key `DressUtil.suitType`. */
  private readonly clothesDic = new Map<number, readonly DressRow[]>();
  /** Garments that the character wears. The dress-up screen owns this array and keeps it up to date. */
  private clothesList: Ids | null = null;
  private curSubType = 0;
  private stageId = 0;
  private isShown = false;
  private itemCallback: Callback | null = null;

  constructor() {
    super();
    this.mouseThrough = this.listTab.mouseThrough = true;
    this.listTab.itemRender = DressClothesSelectSubTypeItem;
    this.listTab.renderHandler = this.drawTab.bind(this);
    this.listTab.selectEnable = true;
    this.listTab.selectHandler = (index: number) => this.choose(index);
    this.listTab.scrollBar.changeHandler = () => this.showArrows();
    this.list.itemRender = DressClothesSelectItem;
    this.list.renderHandler = (cell: DressClothesSelectItem, index: number) => {
      cell.setData(this.list.array[index], this.stageId);
      cell.select(this.isWorn(this.list.array[index]));
    };
    EventCenter.ED.on(NotifyName.DRESS_CLICK_CLOTH_ITEM, this, this.onClothes);
    EventCenter.ED.on(NotifyName.DRESS_CLOTH_NEW_UPDATE, this, this.refreshTabs);
  }

  /** `chosen` runs when the player taps a garment or a suit. Its arguments are the garment IDs, and true for a suit. */
  setItemCallback(chosen: Callback) {
    this.itemCallback = chosen;
  }

  setClothesList(look: Ids) {
    this.clothesList = look;
    this.refresh();
    if (this.isShown) this.open();
  }

  // ---- filling the list

  show(clothes: readonly ClothingRef[]) {
    const byType = [...clothes].sort((a, b) => a.typeRefId - b.typeRefId);
    this.fill(Object.entries(DressUtil.getSubTypeByClothes(byType)));
  }

  showByType(tabId: number, clothes: readonly ClothingRef[], stageId = 0) {
    this.stageId = stageId;
    const types = DressProxy.re.getSubTypeList(tabId);
    const groups = DressUtil.getSubTypeByClothes(clothes, types);
    this.fill(types.map(({ refId }) => [refId, groups[refId]]));
  }

  showBySuit(suits: readonly ClothingSuitRef[]) {
    this.fill([[DressUtil.suitType, suits]]);
  }

  private fill(groups: readonly (readonly [typeId: number | string, rows: readonly DressRow[]])[]) {
    this.clothesDic.clear();
    for (const [typeId, rows] of groups) this.clothesDic.set(Number(typeId), rows);
    this.isShown = true;
    // If the outfit isn't loaded yet, `setClothesList` opens the list later.
    if (this.clothesList) this.open();
  }

  hide() {
    this.visible = false;
    this.isShown = false;
  }

  private open() {
    const types = [...this.clothesDic.keys()];
    this.visible = true;
    this.listTab.visible = types.length > 1;
    this.listTab.selectedIndex = -1;
    this.listTab.array = types;
    const first = types.findIndex((type) => this.clothesDic.get(type)?.length);
    this.listTab.selectedIndex = Math.max(0, first);
    this.showArrows();
  }

  // ---- tabs of garment types

  private drawTab(cell: DressClothesSelectSubTypeItem, index: number) {
    const type: number = this.listTab.array[index];
    cell.setData({
      name: ClothingTypeRefMgr.it.getClothingTypeRefById(type)?.name ?? Lang.p318,
      isCurrent: type === this.curSubType,
      isEmpty: !this.clothesDic.get(type)?.length,
      hasNew: DressProxy.re.checkSubTypeHasNewClothes(type),
      hasBest: this.stageId > 0 && DressProxy.re.getBestList().some(({ typeRefId }) => typeRefId === type),
    });
  }

  private choose(index: number) {
    const type: number | undefined = this.listTab.array[index];
    if (type === undefined || !this.clothesList) return;
    const rows = this.clothesDic.get(type) ?? [];
    if (!rows.length) {
      UIHelper.showTips(Lang.languageDress.dressNoClothes);
      return;
    }
    const before = this.curSubType;
    this.curSubType = type;
    // The player has seen the clothes of the previous tab, so they don't count as new any more.
    if (before && before !== type) DressProxy.re.setSubTypeClothesChecked(before);
    this.listTab.refresh();
    this.list.array = inOrder(rows, this.stageId);
    this.list.scrollBar.value = 0;
  }

  private showArrows() {
    const { value, min, max } = this.listTab.scrollBar;
    this.imgUp.visible = this.listTab.visible && value > min;
    this.imgDown.visible = this.listTab.visible && value < max;
  }

  getCurSubType() {
    return this.curSubType;
  }

  /** Opens a tab and returns one entry of its list, so that the new-player guide can point at this entry. */
  getClothesItem(tab: number, cell: number): Node | null {
    if (this.listTab.selectedIndex !== tab) this.listTab.selectedIndex = tab;
    return this.list.getCell(cell);
  }

  // ---- worn clothes

  private isWorn(row: DressRow) {
    const look = this.clothesList ?? [];
    if (!isSuitRow(row)) return look.includes(row.refId);
    return row.clothingRefIds.length === look.length && row.clothingRefIds.every((id) => look.includes(id));
  }

  private onClothes(row: DressRow) {
    if (isSuitRow(row)) runCallback(this.itemCallback, row.clothingRefIds, true);
    else runCallback(this.itemCallback, [row.refId], false);
  }

  /** Updates which clothes in the list are marked as worn. */
  refresh() {
    this.list.refresh();
    this.refreshTabs();
  }

  private refreshTabs() {
    this.listTab.refresh();
  }

  // ---- closing

  dispose() {
    this.itemCallback = null;
    this.isShown = false;
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    this.dispose();
    this.clothesDic.clear();
    this.clothesList = null;
    super.onDestroy();
  }
}
