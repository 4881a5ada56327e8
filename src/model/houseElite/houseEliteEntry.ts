/**
 * Opens the club for paying players (贵客雅集), where players claim rewards for their payments: its button on the city
 * screen, and links from other screens.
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
