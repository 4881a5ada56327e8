/**
 * Opens the lucky wheels (幸运转盘, 名士转盘) from buttons on the city screen, and from links on other screens. Players spin
 * these wheels for prizes.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound, same } from '../jump/ways';
import { LuckyTurnProxy } from './LuckyTurnProxy';

const find = (fnId: number) => LuckyTurnProxy.re.getAcviyityVo(fnId);

export const luckyTurnEntry = new ActivityEntry({
  kind: Kind.LuckyTurn,
  functions: [eFnId.LuckyTurn, eFnId.LuckyTurn159],
  find,
  isShown: ({ refId }) => LuckyTurnProxy.re.isOpen(refId),
  face: 'own',
  ways: same([eGetWay.LuckyTurn, eGetWay.LuckyTurn476], openFound(find, 'LuckyTurnMain')),
});
