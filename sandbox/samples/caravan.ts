/** Sample data with which `npm run shot` opens the travelling merchant and the activity pop-up. */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const LimitCaravanView = () => undefined;
export const ActivityPumpDialog = () => [
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.activityPump)?.rows('activityPumpRef') ?? [],
];
