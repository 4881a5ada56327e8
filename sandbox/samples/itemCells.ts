/** Sample picture for `npm run shot`: items of every kind, side by side, as `ItemBox` shows them. */
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { eITEM_SHOW_COUNT_TYPE } from '../../src/core/defs/eITEM_SHOW_COUNT_TYPE';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { Image, Label } from '../../src/engine';
import { ItemBox } from '../../src/game/view/item/item/ItemBox';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ItemVO } from '../../src/model/item/ItemVO';

/**
 * Runs after the box has its item, so it can change how the box shows that item. Entries without
 * it keep what `setData` set up.
 */
type Change = (cell: ItemBox) => unknown;

/** Returns an item with changed values in its data row, because the sample tables don't have items of every kind. */
function stackOf(row: Partial<ItemRef>, count = 1) {
  // Items start from one base item. The spread copies its row first, so the changes stay on this
  // item and don't reach the row that `getItemConfig` returned.
  const item = new ItemVO(200011, count);
  return Object.assign(item, { row: { ...item.getItemConfig(), ...row } });
}

/**
 * The six counts are powers of 12, from 12 up to 2,985,984, so the boxes show both short and long
 * numbers.
 */
const cells = (): [string, ItemVO | null, Change?][] => [
  ...[1, 2, 3, 4, 5, 6].map((order): [string, ItemVO] => [`品质${order}`, stackOf({ order }, 12 ** order)]),
  ['座驾', stackOf({ type: eITEM_TYPE.vehicle, star: 3, order: 4 })],
  ['套装', stackOf({ type: eITEM_TYPE.suit, order: 5 })],
  ['碎片', stackOf({ type: eITEM_TYPE.vehicleFragment, star: 2, order: 3 }, 30)],
  ['称号', new ItemVO(1900002, 1)],
  ['特权', Object.assign(new ItemVO(100001, 800), { privilege: true })],
  ['赠送', new ItemVO(100002, 20), (cell) => cell.showGive(true)],
  ['不足', new ItemVO(200012, 1200), (cell) => Object.assign(cell, { showCountType: eITEM_SHOW_COUNT_TYPE.consume })],
  ['足够', new ItemVO(200011, 0), (cell) => Object.assign(cell, { showCountType: eITEM_SHOW_COUNT_TYPE.consume })],
  ['空位', null],
];

const PER_ROW = 5;

export const ItemBox$kinds = () => {
  const paper = new Image('ui/common/frame.png');
  Object.assign(paper, { sizeGrid: '40,40,40,40', x: 20, y: 240, width: 710, height: 600 });
  for (const [index, [name, item, change]] of cells().entries()) {
    // Fills rows from left to right. For example, index 7 gives column 2 and row 1, so x is 30 +
    // 264 = 294 and y is 50 + 172 = 222.
    const cell = new ItemBox().pos(30 + (index % PER_ROW) * 132, 50 + Math.floor(index / PER_ROW) * 172);
    cell.setData(item);
    change?.(cell);
    const label = Object.assign(new Label(), { text: name, fontSize: 20, color: '#8a6a4a' }).pos(
      cell.x + 44,
      cell.y + 128,
    );
    paper.addChild(cell, label);
  }
  LayerMgr.it.uiLayer.addChild(paper);
};
