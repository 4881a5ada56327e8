/** Link to the treasure hunt (寻宝), which is a tab page of the rewards screen. */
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
