/**
 * Opens the treasure pot (聚宝盆) from a button on the city screen, and from links on other screens. The pot fills with
 * diamonds when players spend diamonds or real money.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, when } from '../jump/ways';
import { CornucopiaProxy } from './CornucopiaProxy';

const pot = () => CornucopiaProxy.re.findFirstOpenActivity();

export const cornucopiaEntry = new ActivityEntry({
  kind: Kind.treasure_Pot,
  functions: [eFnId.Cornucopia],
  ways: {
    [eGetWay.Cornucopia]: when(
      pot,
      open('ComucopiaView', () => [pot()?.activityId]),
    ),
  },
});
