/**
 * Button on the city screen for the treasure tasks (周天进宝), a timed activity with a reward for each task. Also links
 * from other screens to this activity.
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
