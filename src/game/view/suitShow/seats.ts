/** Fills the seats one after the other, so that no two figures are dressed at once. */
import type { CmdClothingSuitShowSeat } from '../../../gen/proto/suitShow_pb';
import type { ClothingSuitShowSeatItem } from './item/ClothingSuitShowSeatItem';

const filling = new WeakMap<ClothingSuitShowSeatItem, object>();

export function fillSeats(
  cells: readonly ClothingSuitShowSeatItem[],
  themeId: number,
  seatOf: (seatRefId: number) => CmdClothingSuitShowSeat | undefined,
  isVisit = false,
) {
  const turn = {};
  filling.set(cells[0], turn);
  const fill = (index: number) => {
    const cell = cells[index];
    // Once others are to sit there, these no longer do.
    if (filling.get(cells[0]) !== turn) return;
    if (cell && !cell.destroyed) cell.setData(themeId, seatOf(index + 1), () => fill(index + 1), !isVisit, !isVisit);
  };
  fill(0);
}
