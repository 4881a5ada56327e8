/** Where players find one-yuan offers for nobles. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('OneYuanNobleProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const oneYuanNobleEntry = new ActivityEntry({
  kind: Kind.OneYuanNoble,
  functions: [eFnId.OneYuanNoble],
  find,
  ways: { [eGetWay.OneYuanNoble]: openFound(find, 'OneYuanNobleMainView') },
});
