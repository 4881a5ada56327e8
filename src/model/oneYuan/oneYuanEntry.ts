/**
 * Opens the screen of a one-yuan gift (一元好礼) from a button on the city screen, and from links on other screens. Players
 * pay one yuan there, and get rewards on several days.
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
