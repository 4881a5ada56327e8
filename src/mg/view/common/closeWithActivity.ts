/** Closes a screen as soon as the activity that it shows has left the list: what follows it is another one, with other rows. */
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { EventCenter } from '../../../framework/EventCenter';
import type { BaseMediator } from './BaseMediator';

/** The screen stops listening by itself when it closes. */
export function closeWithActivity(screen: BaseMediator<any>, activityId: string) {
  EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REMOVE, screen, (removed: { activityId: string }) => {
    if (removed.activityId === activityId) screen.destroy();
  });
}
