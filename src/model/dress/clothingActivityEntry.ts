/** Where players find the oldest activity for clothes, which only a few rows still name. */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';

export const clothingActivityEntry = new ActivityEntry({
  kind: Kind.ClothingActivity,
  functions: [eFnId.CLOTHING_ACTIVITY1],
  face: 'first',
});
