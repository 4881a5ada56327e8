/**
 * Sample data with which `npm run shot` draws the screens of the club for paying players, where they claim rewards for
 * their payments.
 */
import { eFnId } from '../../src/core/defs/eFnId';
import { HouseEliteProxy } from '../../src/model/houseElite/HouseEliteProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { TaskState } from '../../src/runtime/net/protocol/enums';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These pages are shown inside a larger screen, so they have no close button.
  HouseEliteAccountbookSub: { stays: true },
  HouseEliteClothingSub: { stays: true },
  HouseEliteHaoliSub: { stays: true },
};

/** Prepares a tab page of the club for a player who has made some payments. */
const page = (fnId: eFnId) => () => {
  GlobalData.player.accCharge = 50;
  const info = HouseEliteProxy.re.getInfo();
  const { Finished, Achieved } = TaskState;
  const states: [number, TaskState][] = [
    [10, Finished],
    [11, Achieved],
    [20, Achieved],
    [30, Finished],
    [31, Achieved],
    [40, Achieved],
  ];
  if (info) info.tasks = states.map(([refId, state]) => ({ refId, state }) as never);
  return [fnId];
};

export const HouseEliteMainView = page(eFnId.HouseEliteAccountbookSub);
export const HouseEliteMainView$clothes = page(eFnId.HouseEliteClothing);
export const HouseEliteMainView$gifts = page(eFnId.HouseEliteHaoli);
