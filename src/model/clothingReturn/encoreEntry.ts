/** Where players find the encore of clothes. */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';

export const encoreEntry = new ActivityEntry({
  kind: Kind.EncoreActivity,
  functions: [eFnId.EncoreActivity],
  face: 'first',
});
