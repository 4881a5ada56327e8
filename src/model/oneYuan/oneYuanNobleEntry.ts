/**
 * Button on the city screen for the one-yuan gift that needs a VIP level (一元尊礼), and links from other screens to it.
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
