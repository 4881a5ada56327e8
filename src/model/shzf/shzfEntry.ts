/** Where players find hubs of offers. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('ShzfProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const shzfEntry = new ActivityEntry({
  kind: Kind.Shzf,
  functions: [eFnId.Shzf],
  find,
  face: 'own',
  ways: { [eGetWay.Shzf]: openFound(find, 'ShzfMainView') },
});
