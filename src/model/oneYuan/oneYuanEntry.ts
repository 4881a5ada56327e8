/** Where players find one-yuan offers. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('OneYuanProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const oneYuanEntry = new ActivityEntry({
  kind: Kind.OneYuan,
  functions: [eFnId.OneYuan],
  find,
  ways: { [eGetWay.OneYuan]: openFound(find, 'OneYuanMainView') },
});
