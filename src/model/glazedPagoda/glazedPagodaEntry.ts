/**
 * Opens the glazed pagoda (琉璃宝塔), where players win all prizes of a floor to reach the next one. Players tap a button
 * on the city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const glazedPagodaEntry = new ActivityEntry({
  kind: Kind.GlazedPagoda,
  functions: [eFnId.GlazedPagoda],
  ways: { [eGetWay.GLAZED_PAGODA]: during(Kind.GlazedPagoda, open('GlazedPagodaView')) },
});
