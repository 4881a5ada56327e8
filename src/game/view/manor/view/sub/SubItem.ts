/**
 * Tab page of the furniture handbook. It lists furniture by type, or the results of a search by name. Pieces that the
 * player owns come first.
 */
import { eFnId } from '../../../../../core/defs/eFnId';
import { hearChoices } from '../../../../../core/util/listBinding';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SubItemUI } from '../../../../../gen/ui/ui/manor/SubItemUI';
import { BaseSubMediator } from '../../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../../mg/view/common/EmptyTip';
import { opens } from '../../../../../mg/view/common/opens';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { markSeen, seenIn } from '../../../../../model/manor/seenFurniture';
import { RPPathMgr } from '../../../../../redpoint/RPPathMgr';
import { ExpandCell } from '../item/ExpandCell';
import { ManorTabItem } from '../item/ManorTabItem';

/**
 * Badge path of a single piece. The three numbers are the parent type, the type and the piece's
 * refId, in this order.
 */
const pathOf = (...parts: [number, number, number]) =>
  RPPathMgr.p6(RPPathMgr.prePath(eFnId.manor), 'book', 'new', ...parts);
const isOwned = ({ refId }: FurnitureRef) => ItemUtils.getResItemNum(refId) > 0;

export class SubItem extends BaseSubMediator<SubItemUI> {
  static override readonly NAME = 'SubItem';
  override readonly layout = SubItemUI;

  private parentType = 1;
  /**
   * Text of the current search. Empty means no search. Otherwise it takes precedence over
   * parentType, which is kept for later.
   */
  private searched = '';
  private rows: FurnitureRef[] = [];

  override onInitUI() {
    const { listType, list, btnSearch } = this.view;
    listType.itemRender = ManorTabItem;
    // A tab is highlighted only outside a search, since search results come from all parent types.
    listType.renderHandler = (cell: ManorTabItem, index: number) => {
      const parentType: number = listType.array[index];
      cell.setData(ManorProxy.re.getFurnitureParentTypeName(parentType));
      cell.select(!this.searched && parentType === this.parentType);
    };
    hearChoices(listType, (index) => this.choose(listType.array[index]));
    list.itemRender = ExpandCell;
    // Cells find their piece by index in rows, so rows must be replaced before list.array is set.
    // Otherwise cells could draw pieces of the previous selection.
    list.renderHandler = (cell: ExpandCell, index: number) => this.drawCell(cell, this.rows[index]);
    opens(btnSearch, 'SearchDialog', () => (text: string) => this.search(text));
  }

  override byTabChanged() {
    this.refresh();
  }

  /**
   * Choosing a tab also ends a search. If the text stayed, refresh would go on filtering by name.
   */
  private choose(parentType: number) {
    this.parentType = parentType;
    this.searched = '';
    this.refresh();
  }

  private search(text: string) {
    // The search dialog holds this callback and may answer after the page has gone, when there is
    // no view left to fill.
    if (!this.viewComponent) return;
    // An empty text brings back the furniture of the tab that was chosen before the search.
    this.searched = text;
    this.refresh();
  }

  private refresh() {
    const { listType, list, lbFound } = this.view;
    // The tabs' highlight depends on searched and parentType, so callers set both before they call
    // refresh.
    listType.array = ManorProxy.re.getFurnitureParentTypeIds(false);
    // Pieces without isShow are dropped first, so they appear neither in the list nor in the
    // totals.
    const all = ManorRefMgr.it.getFurnitureRefs().filter(({ isShow }) => isShow);
    // A search matches any part of the name. Without one, a piece belongs to the tab if the config
    // row of its type names the chosen parent type.
    const shown = all.filter((row) =>
      this.searched
        ? row.name.includes(this.searched)
        : ManorRefMgr.it.getFurnitureTypeRefById(row.type)?.type === this.parentType,
    );
    const owned = shown.filter(isOwned);
    // The two groups are joined without further sorting, so each keeps the config order. With 2 of
    // 5 pieces owned, the label reads 2/5.
    this.rows = [...owned, ...shown.filter((row) => !isOwned(row))];
    lbFound.text = `${this.searched ? `“${this.searched}”　` : ''}${owned.length}/${shown.length}`;
    list.array = this.rows;
    EmptyTip.checkTip(!this.rows.length, '没有叫这个名字的家具', list);
    // Covers all owned pieces of the current selection, including those further down the list.
    // Pieces not owned are left out, so they can still count as new once the player gets them.
    this.see(owned);
  }

  private drawCell(cell: ExpandCell, row: FurnitureRef) {
    cell.setData(row);
    // Bound at every draw, because the badge must follow the piece that the cell shows now. A type
    // without a config row gives 0 as the parent type.
    RPMgr.rebind(cell, pathOf(ManorRefMgr.it.getFurnitureTypeRefById(row.type)?.type ?? 0, row.type, row.refId));
  }

  /** Marks new pieces as seen. Their badges disappear only when the handbook's badges are next updated. */
  private see(owned: readonly FurnitureRef[]) {
    const seen = seenIn('manorNew');
    const news = owned.map(({ refId }) => refId).filter((refId) => !seen.includes(refId));
    // Opening the same tab again finds nothing new and makes no call.
    if (news.length) void markSeen('manorNew', news);
  }
}
