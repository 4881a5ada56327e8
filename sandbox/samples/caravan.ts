/** Sample data for `npm run shot`, which draws the screens of the travelling merchant and the activity pop-up. */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const LimitCaravanView = () => undefined;
export const ActivityPumpDialog = () => [
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.activityPump)?.rows('activityPumpRef') ?? [],
];
