/** Button on the city screen for the clothing rerun (旧梦重裳), where players open earlier clothing activities again. */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';

export const encoreEntry = new ActivityEntry({
  kind: Kind.EncoreActivity,
  functions: [eFnId.EncoreActivity],
  face: 'first',
});
