/**
 * Pieces of one furniture suit (matching set) in the handbook, the best quality first. New pieces count as seen once
 * they are shown.
 */
import { eFnId } from '../../../../../core/defs/eFnId';
import { RPMgr } from '../../../../../framework/RPMgr';
import { ExpandItemUI } from '../../../../../gen/ui/ui/manor/item/ExpandItemUI';
import { type FurnitureSuitRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { markSeen } from '../../../../../model/manor/seenFurniture';
import { suitState } from '../../../../../model/manor/suitState';
import { RPPathMgr } from '../../../../../redpoint/RPPathMgr';
import { ExpandCell } from './ExpandCell';

/**
 * Lays out a suit's pieces as a grid that is tall enough to need no scrolling of its own. `update`
 * turns the ids into rows, sorts them, sizes the list and the entry, and binds each cell to its
 * row and red point.
 */
const COLUMNS = 4;
const EDGE = 10;
const CELL = 166;

export class ExpandItem extends ExpandItemUI {
  update(suit: FurnitureSuitRef) {
    const { pieces, owned } = suitState(suit);
    // An id without a furniture row becomes an empty array, which `flatMap` drops.
    const rows = pieces.flatMap((refId) => ManorRefMgr.it.getFurnitureRefById(refId) ?? []);
    rows.sort((a, b) => b.order - a.order || a.type - b.type || a.refId - b.refId);
    const path = RPPathMgr.p4(RPPathMgr.prePath(eFnId.manor), 'book', 'suit', suit.refId);
    const lines = Math.ceil(rows.length / COLUMNS);
    // Gaps lie only between lines: 9 pieces with a `spaceY` of 10 take 3 lines, so 3 * 166 + 2 *
    // 10 = 518, and the entry is 528 high.
    this.list.height = lines * CELL + (lines - 1) * this.list.spaceY;
    this.height = EDGE + this.list.height;
    this.list.itemRender = ExpandCell;
    this.list.renderHandler = (cell: ExpandCell, index: number) => {
      cell.setData(rows[index]);
      // Bound on every render, because the same cell can be given another row.
      RPMgr.rebind(cell, RPPathMgr.p2(path, rows[index].refId));
    };
    this.list.array = rows;
    void markSeen('manorNewSuit', owned);
  }
}
