/** Where players find the lucky wheels, each with a function of its own. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound, same } from '../jump/ways';

const find = (fnId: number) => callByName('LuckyTurnProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const luckyTurnEntry = new ActivityEntry({
  kind: Kind.LuckyTurn,
  functions: [eFnId.LuckyTurn, eFnId.LuckyTurn159],
  find,
  isShown: ({ refId }) => !!callByName('LuckyTurnProxy', 'isOpen', refId),
  face: 'own',
  ways: same([eGetWay.LuckyTurn, eGetWay.LuckyTurn476], openFound(find, 'LuckyTurnMain')),
});
