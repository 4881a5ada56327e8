/** An icon of the city: a function, with the id of the activity behind it where that has one of its own. */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { attempt } from '../../../framework/attempt';
import { ActivityEntry } from '../../../model/activity/ActivityEntry';

export type CityIcon = readonly [row: FunctionOpenRef, activityId?: string];

export function cityIcon(row: FunctionOpenRef): CityIcon {
  const activity = attempt(() => ActivityEntry.of(row.refId)?.place.find?.(row.refId));
  return activity ? [row, activity.activityId] : [row];
}
