/**
 * Icon on the city screen: its feature, and the timed activity's id if several activities of the same kind can take
 * place at once.
 */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { attempt } from '../../../framework/attempt';
import { ActivityEntry } from '../../../model/activity/ActivityEntry';

export type CityIcon = readonly [row: FunctionOpenRef, activityId?: string];

export function cityIcon(row: FunctionOpenRef): CityIcon {
  const activity = attempt(() => ActivityEntry.of(row.refId)?.place.find?.(row.refId));
  return activity ? [row, activity.activityId] : [row];
}
