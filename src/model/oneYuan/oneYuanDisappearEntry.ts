/**
 * Opens the screen of a one-yuan gift (一元转瞬) from a button on the city screen, and from links on other screens. Players
 * pay one yuan there, and get all rewards at once.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { OneYuanDisappearProxy } from './OneYuanDisappearProxy';

const find = (fnId: number) => OneYuanDisappearProxy.re.getAcviyityVo(fnId);

export const oneYuanDisappearEntry = new ActivityEntry({
  kind: Kind.OneYuanDisappear,
  functions: [eFnId.OneYuanDisappear],
  find,
  ways: { [eGetWay.OneYuanDisappear]: openFound(find, 'OneYuanDisappearMainView') },
});
