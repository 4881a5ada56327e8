/**
 * Button on the city screen for the guild discount (众人砍价), where guild members lower the price of a pack one by one,
 * then buy it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';

export const guildBargainEntry = new ActivityEntry({
  kind: Kind.guildBargain,
  functions: [eFnId.guildBargain],
  isShown: () => true,
  face: 'first',
});
