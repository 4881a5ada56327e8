/**
 * Sample data with which `npm run shot` draws the screens of the travelling merchant, who sells packs, and the pop-up
 * that recommends current activities.
 */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const LimitCaravanView = () => undefined;
export const ActivityPumpDialog = () => [
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.activityPump)?.rows('activityPumpRef') ?? [],
];
