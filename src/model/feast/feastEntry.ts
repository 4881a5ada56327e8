/**
 * Opens the welcome feast (接风宴), for which guild members find ingredients and lay tables. Players tap a button on the
 * city screen, or a link on another screen. Only members of a guild can open the feast.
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
