/** What comes by itself after the login. */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const LimitCaravanView = () => undefined;
export const ActivityPumpDialog = () => [
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.activityPump)?.rows('activityPumpRef') ?? [],
];
