/**
 * Opens the club for paying players (贵客雅集) from a button on the city screen, and from links on other screens. In this
 * club, players claim rewards for their payments.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';
import { HouseEliteProxy } from './HouseEliteProxy';

export const houseEliteEntry = new ActivityEntry({
  kind: Kind.HouseElite,
  functions: [eFnId.HouseElite],
  isShown: () => !!HouseEliteProxy.re.getHouseEliteActivityVO(),
  ways: { [eGetWay.HouseElite]: open('HouseEliteMainView') },
});
