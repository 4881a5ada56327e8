/** Links to the token contest (进取榜). It has no icon, but a button of its own on the city screen (`TabActivityRank`). */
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
