/** Where players find the activity of tasks for treasure. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('ZhouTianProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const zhouTianEntry = new ActivityEntry({
  kind: Kind.ZhouTianJinBao,
  functions: [eFnId.ZhouTian],
  find,
  face: 'own',
  ways: { [eGetWay.ZhouTian]: openFound(find, 'ZhouTianMainView') },
});
