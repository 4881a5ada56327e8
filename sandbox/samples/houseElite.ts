/** The house elite's pages, as if she had paid some. */
import { eFnId } from '../../src/core/defs/eFnId';
import { HouseEliteProxy } from '../../src/model/houseElite/HouseEliteProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { TaskState } from '../../src/runtime/net/protocol/enums';

export const meant = {
  // Pages of the house elite's screen.
  HouseEliteAccountbookSub: { stays: true },
  HouseEliteClothingSub: { stays: true },
  HouseEliteHaoliSub: { stays: true },
};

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
