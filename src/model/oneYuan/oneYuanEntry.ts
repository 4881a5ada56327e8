/**
 * Opens a one-yuan gift (一元好礼), where players pay one yuan for rewards on several days. Players tap a button on the
 * city screen, or a link on another screen.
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
