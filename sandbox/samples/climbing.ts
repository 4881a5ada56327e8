/**
 * Sample data with which `npm run shot` draws the climbing tower, where players beat guards stage by stage. The
 * pictures show a player at the first stage, half way up, and at the top.
 */
import { ClimbingProxy } from '../../src/model/climbing/ClimbingProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';

/** Sets how many stages of the tower the player has passed. */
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
