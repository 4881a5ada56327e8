/** Button on the city screen for the glazed pagoda (琉璃宝塔), and links from other screens to it. */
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
