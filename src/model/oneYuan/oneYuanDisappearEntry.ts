/** Where players find one-yuan offers that go. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('OneYuanDisappearProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const oneYuanDisappearEntry = new ActivityEntry({
  kind: Kind.OneYuanDisappear,
  functions: [eFnId.OneYuanDisappear],
  find,
  ways: { [eGetWay.OneYuanDisappear]: openFound(find, 'OneYuanDisappearMainView') },
});
