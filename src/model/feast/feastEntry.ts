/**
 * Opens the welcome feast (接风宴) from a button on the city screen, and from links on other screens. The feast is only
 * for guild members, who find ingredients and lay tables for it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { Lang } from '../../core/text/Lang';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, inGuild, open } from '../jump/ways';

export const feastEntry = new ActivityEntry({
  kind: Kind.reception,
  functions: [eFnId.Feast],
  face: 'first',
  ways: {
    [eGetWay.Feast]: during(
      Kind.reception,
      inGuild(open('FeastMain'), () => Lang.p176),
    ),
  },
});
