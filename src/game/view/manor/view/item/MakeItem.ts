/**
 * List entry for a furniture suit in the workshop, with its pieces. Pieces that the player can now learn to make come
 * first.
 */
import { Lang } from '../../../../../core/text/Lang';
import { hearChoices } from '../../../../../core/util/listBinding';
import { timer } from '../../../../../engine';
import { MakeItemUI } from '../../../../../gen/ui/ui/manor/item/MakeItemUI';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { MakeItemCell } from './MakeItemCell';

/**
 * Shows one suit's pieces in a grid that grows with their number. `setData` stores the rows,
 * connects taps to `choose` and calls `update`, which can also be called alone to redraw after a
 * change. Both `first` and the tap handler read `rows`, which `update` sorts in place, so they
 * follow the displayed order.
 */
const REVEAL = 50;
const COLUMNS = 4;
const CELL = 170;

export class MakeItem extends MakeItemUI {
  choose: (row: FurnitureRef) => void = () => {};
  private suitRefId = 0;
  private rows: FurnitureRef[] = [];

  get first(): FurnitureRef | undefined {
    return this.rows[0];
  }

  setData(suitRefId: number, rows: readonly FurnitureRef[]) {
    this.suitRefId = suitRefId;
    // Copied because `update` sorts in place and must not reorder the caller's array.
    this.rows = [...rows];
    this.alpha = 0;
    timer.once(REVEAL, this, () => {
      this.alpha = 1;
    });
    // `choose` and `rows` are read at the time of the tap, so a callback assigned later and a new
    // sort order both take effect.
    hearChoices(this.list, (index) => this.choose(this.rows[index]));
    this.update();
  }

  /**
   * `chosen` is the `refId` of the piece to highlight.
   */
  update(chosen = 0) {
    const known = ManorProxy.re.getUnlockFormual();
    // A piece without a formula is looked up as 0.
    const isKnown = ({ refId }: FurnitureRef) => known.includes(ManorRefMgr.it.getFormulaRef(refId)?.refId ?? 0);
    const isReady = (row: FurnitureRef) =>
      !isKnown(row) && ItemUtils.isCostEnough(ManorRefMgr.it.getFormulaRef(row.refId)?.unlockCost);
    // Worked out once before sorting, so that the comparisons don't repeat the cost checks.
    const ready = new Set(this.rows.filter(isReady));
    this.rows.sort((a, b) => Number(ready.has(b)) - Number(ready.has(a)) || b.order - a.order || a.refId - b.refId);
    this.txtName.text = ManorRefMgr.it.getFurnitureSuitRefById(this.suitRefId)?.name ?? Lang.w231;
    this.txtCount.text = `(${this.rows.filter(isKnown).length}/${this.rows.length})`;
    const lines = Math.ceil(this.rows.length / COLUMNS);
    // With 5 pieces and a `spaceY` of 10 there are 2 lines: 2 * 170 + 10 = 350.
    this.list.height = lines * CELL + (lines - 1) * this.list.spaceY;
    this.height = this.list.y + this.list.height;
    this.list.itemRender = MakeItemCell;
    this.list.renderHandler = (cell: MakeItemCell, index: number) => {
      cell.setData(this.rows[index]);
      cell.update(chosen);
    };
    this.list.array = this.rows;
  }
}
