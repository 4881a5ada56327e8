/**
 * Opens the screen of a one-yuan gift for VIPs (一元尊礼) from a button on the city screen, and from links on other
 * screens. Players pay one yuan there, and get rewards on several days.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { OneYuanNobleProxy } from './OneYuanNobleProxy';

const find = (fnId: number) => OneYuanNobleProxy.re.getAcviyityVo(fnId);

export const oneYuanNobleEntry = new ActivityEntry({
  kind: Kind.OneYuanNoble,
  functions: [eFnId.OneYuanNoble],
  find,
  ways: { [eGetWay.OneYuanNoble]: openFound(find, 'OneYuanNobleMainView') },
});
