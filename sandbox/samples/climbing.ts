/** The climbing tower at its gate, on its way and at its top. */
import { ClimbingProxy } from '../../src/model/climbing/ClimbingProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';

/** With so many stages passed. */
const climb = (passed: number) => () => {
  const { re } = ClimbingProxy;
  const tower = re.getClimbingVO();
  re.sendClimbingInfo = async () => {
    tower.refIds = Array.from({ length: passed }, (_, index) => index + 1);
    re.sendNotification(CmdCode.ClimbingInfo);
  };
};

export const ClimbingMainView = climb(0);
export const ClimbingMainView$way = climb(5);
export const ClimbingMainView$top = climb(19);
