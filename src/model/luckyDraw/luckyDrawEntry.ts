/**
 * Opens the lucky draw (鸿运大抽奖) from a button on the city screen, and from links on other screens. Players draw rewards
 * with tickets there.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { LuckyDrawProxy } from './LuckyDrawProxy';

const find = (fnId: number) => LuckyDrawProxy.re.getAcviyityVo(fnId);

export const luckyDrawEntry = new ActivityEntry({
  kind: Kind.LuckyDraw,
  functions: [eFnId.LuckyDraw],
  find,
  face: 'own',
  ways: { [eGetWay.LuckyDraw]: openFound(find, 'LuckyDrawMainView') },
});
