/**
 * Opens the activities that sell big packs of items (锦绣大礼, 驰骋大礼). They have buttons on the city screen, and links on
 * other screens.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, same, through } from '../jump/ways';
import { BigGiftProxy } from './BigGiftProxy';

const find = (fnId: number) => BigGiftProxy.re.getRefMgrByfnId(fnId);

export const bigGiftEntry = new ActivityEntry({
  kind: Kind.BigGift,
  functions: [eFnId.BigGift, ...through(eFnId.BigGift1, eFnId.BigGift158)],
  find,
  isShown: ({ refId }) => BigGiftProxy.re.isOpen(refId),
  face: 'own',
  ways: same(
    [
      eGetWay.BigGift,
      ...through(eGetWay.BigGift1, eGetWay.BigGift3),
      ...through(eGetWay.BigGift449, eGetWay.BigGift458),
    ],
    open('BigGiftView', ({ fnId }) => fnId),
  ),
});
