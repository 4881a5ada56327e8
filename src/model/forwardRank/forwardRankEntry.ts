/** Where players find the rank of what is spent; it has a tab of its own in the city in place of an icon. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const forwardRankEntry = new ActivityEntry({
  kind: Kind.ForwardRank,
  functions: [eFnId.ForwardRank],
  isShown: () => false,
  face: 'first',
  ways: { [eGetWay.ForwardRank]: during(Kind.ForwardRank, open('ActivityRankMain')) },
});
