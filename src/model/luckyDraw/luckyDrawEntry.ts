/** Where players find the lucky draw. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('LuckyDrawProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const luckyDrawEntry = new ActivityEntry({
  kind: Kind.LuckyDraw,
  functions: [eFnId.LuckyDraw],
  find,
  face: 'own',
  ways: { [eGetWay.LuckyDraw]: openFound(find, 'LuckyDrawMainView') },
});
