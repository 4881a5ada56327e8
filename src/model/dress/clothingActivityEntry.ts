/**
 * Button on the city screen for timed activities in which players get clothes. Only for activities of the type
 * `ClothingActivity`: newer types have their own files.
 */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';

export const clothingActivityEntry = new ActivityEntry({
  kind: Kind.ClothingActivity,
  functions: [eFnId.CLOTHING_ACTIVITY1],
  face: 'first',
});
