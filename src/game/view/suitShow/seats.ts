/** Shows the suits in the slots of the suit show one after another, so that only one character loads at a time. */
import type { CmdClothingSuitShowSeat } from '../../../gen/proto/suitShow_pb';
import type { ClothingSuitShowSeatItem } from './item/ClothingSuitShowSeatItem';

/** Latest call of `fillSeats` for each screen, so that earlier calls stop. The key is the screen's first slot. */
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
    // Stops if `fillSeats` has been called again for the same slots.
    if (filling.get(cells[0]) !== turn) return;
    if (cell && !cell.destroyed) cell.setData(themeId, seatOf(index + 1), () => fill(index + 1), !isVisit, !isVisit);
  };
  fill(0);
}
