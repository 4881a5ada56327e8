/**
 * Opens the furniture draw (家具赏), a lottery where players win furniture. Players tap a button on the city screen, or a
 * link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, withExtra } from '../jump/ways';

export const furnitureLotteryEntry = new ActivityEntry({
  kind: Kind.FurnitureLottery,
  functions: [eFnId.FurnitureLottery],
  face: 'own',
  ways: { [eGetWay.FurnitureLottery]: open('FurnitureLotteryMainView', withExtra) },
});
