/**
 * Opens the club for paying players (贵客雅集), where players claim rewards for their payments. Players tap a button on the
 * city screen, or a link on another screen.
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
