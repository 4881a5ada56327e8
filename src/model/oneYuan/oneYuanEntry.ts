/**
 * Button on the city screen for the one-yuan gift with rewards on several days (一元好礼), and links from other screens to
 * it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { OneYuanProxy } from './OneYuanProxy';

const find = (fnId: number) => OneYuanProxy.re.getAcviyityVo(fnId);

export const oneYuanEntry = new ActivityEntry({
  kind: Kind.OneYuan,
  functions: [eFnId.OneYuan],
  find,
  ways: { [eGetWay.OneYuan]: openFound(find, 'OneYuanMainView') },
});
