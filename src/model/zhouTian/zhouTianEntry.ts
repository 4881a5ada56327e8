/**
 * Opens the treasure tasks (周天进宝), which players do for rewards. Players tap a button on the city screen, or a link on
 * another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { ZhouTianProxy } from './ZhouTianProxy';

const find = (fnId: number) => ZhouTianProxy.re.getAcviyityVo(fnId);

export const zhouTianEntry = new ActivityEntry({
  kind: Kind.ZhouTianJinBao,
  functions: [eFnId.ZhouTian],
  find,
  face: 'own',
  ways: { [eGetWay.ZhouTian]: openFound(find, 'ZhouTianMainView') },
});
