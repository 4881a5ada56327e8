/**
 * Opens the egg machine (幸运扭蛋机) from a button on the city screen, and from links on other screens. Players draw prizes
 * from the machine.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, withExtra } from '../jump/ways';

export const eggMachineEntry = new ActivityEntry({
  kind: Kind.EggMachine,
  functions: [eFnId.EggMachine],
  ways: { [eGetWay.EggMachine]: open('EggMachineView', withExtra) },
});
