/**
 * Opens the mansion wheel (豪宅转盘) from a button on the city screen, and from links on other screens. Players spin this
 * wheel for prizes.
 */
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
