/** Opens the treasure hunt (寻宝), a tab page of the rewards screen where players draw rewards from a ring of slots. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, push } from '../jump/ways';

export const treasureHuntEntry = new ActivityEntry({
  kind: Kind.Treasure,
  functions: [eFnId.DynamicTreasure],
  isShown: () => true,
  face: 'first',
  ways: {
    [eGetWay.DynamicTreasure]: during(
      Kind.Treasure,
      push('WelfareDialog', () => [eFnId.DynamicTreasure]),
    ),
  },
});
