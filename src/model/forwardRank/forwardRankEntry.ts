/**
 * Links from other screens to the token contest (进取榜), where players use tokens to score points. For the contest's
 * button on the city screen, see `TabActivityRank`.
 */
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
