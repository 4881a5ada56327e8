/** Button on the city screen for the mansion wheel (豪宅转盘), a prize wheel, and links from other screens to it. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, withExtra } from '../jump/ways';

export const houseTurntableEntry = new ActivityEntry({
  kind: Kind.HouseTurntable,
  functions: [eFnId.HouseTurntable],
  ways: { [eGetWay.HouseTurntable]: open('HouseTurntableDialog', withExtra) },
});
